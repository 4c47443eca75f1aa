namespace Game.Tests;

public enum Partner
{
    Plays,
    Slow,
    Idle,
    Dead,
}

/// <summary>A test player for everybody who plays, in whichever level comes on.</summary>
/// <param name="hintsFor">Asked whenever a level begins.</param>
public sealed class Troupe(Func<Scenes, Hints> hintsFor)
{
    private readonly Understudy?[] cast = new Understudy?[2];
    private readonly AbstractPlayerController?[] known = new AbstractPlayerController?[2];
    private Level? level;
    private Route route = null!;
    private bool wereTwo;
    private int frames;

    public event Action<Level>? LevelBegan;

    /// <summary>With the name of what did it.</summary>
    public event Action<string>? PlayerWasHit;

    /// <summary>Otherwise lost hearts come back.</summary>
    public bool IsMortal { get; set; }

    public bool IsIdle { get; set; }

    public Partner Partner { get; init; }

    /// <summary>Where everybody is held.</summary>
    public Post? Post { get; init; }

    /// <summary>Those of the last level; none before the first.</summary>
    public Hints? Hints { get; private set; }

    public Eyes? Eyes { get; private set; }

    /// <summary>What they shoot at.</summary>
    public DamageReceiver? Target => cast.Select(static player => player?.Target).FirstOrDefault(static target => target.IsAlive);

    /// <summary>A slow one stands still for two seconds of every four.</summary>
    private bool IsPartnerResting => Partner == Partner.Slow ? frames * Clock.Delta % 4 < 2 : Partner != Partner.Plays;

    /// <summary>Once between two frames.</summary>
    public void Act()
    {
        if (Level.Current is { } current && current != level)
            Meet(current);
        if (wereTwo != PlayerManager.Multiplayer)
            LetGoOfTheKeys();
        ReadTheMoves();
        if (level is not { IsAlive: true, Started: true, Ending: false } || ControllerDisconnectedPrompt.Instance is { Visible: true })
            return;

        frames++;
        var isRunning = PauseManager.state == PauseManager.State.Unpaused;
        if (isRunning)
            Eyes!.Watch();
        for (var seat = 0; seat < cast.Length; seat++)
        {
            Attend(seat, PlayerManager.GetPlayer(PlayerManager.ids[seat]));
            if (seat == 1 && Partner == Partner.Dead && known[1] is { IsDead: false, CanTakeDamage: true } victim)
            {
                victim.Kill();
            }
            if (IsIdle || (seat == 1 && IsPartnerResting) || (known[seat] is { IsDead: false } player && Hints!.LetsGo(player)))
                cast[seat]?.Rest();
            else
                cast[seat]?.Act(isRunning);
        }
    }

    /// <summary>Whoever joins at the keyboard is shown his half of it, and both press a key.</summary>
    public static void ReadTheMoves()
    {
        if (MovesPrompt.Current is { Visible: true } && PlayerManager.ShareTheKeyboard)
            Array.ForEach(PlayerManager.ids, static player => PlayerManager.GetPlayerInput(player).Tap(BrimbleButton.MenuUp));
    }

    public override string ToString() => string.Join('\n', cast.OfType<Understudy>());

    /// <summary>When the keyboard is dealt anew, what one held may be the other's.</summary>
    public void LetGoOfTheKeys()
    {
        wereTwo = PlayerManager.Multiplayer;
        foreach (var binding in Input.Players.SelectMany(static player => player.BindingsOn(Input.Keyboard)).ToArray())
            Input.Keyboard.Release(binding.Key);
    }

    private void Meet(Level next)
    {
        level = next;
        Hints = hintsFor(next.CurrentScene);
        Hints.IsLeftAlone = Partner != Partner.Plays;
        (Eyes, route) = (new(Hints), new(Hints));
        LetGoOfTheKeys();
        next.OnLevelEndEvent += LetGoOfTheKeys;
        LevelBegan?.Invoke(next);
    }

    private void Attend(int seat, AbstractPlayerController? player)
    {
        if (player != known[seat])
        {
            known[seat] = player;
            cast[seat] = player is not null && (Post?.Hold(player) ?? Hints!.BodyOf(player)) is { } body
                ? new(player, body, Eyes!, Hints!, route)
                : null;
            player?.damageReceiver.OnDamageTaken += info => Blame(player, info);
        }
        if (!IsMortal && player is { IsDead: false, SceneObject.Active: true } && player.stats.Health < player.stats.HealthMax)
            player.stats.SetHealth(player.stats.HealthMax);
    }

    private void Blame(AbstractPlayerController player, DamageDealer.DamageInfo info)
    {
        if (info.damage > 0 && level is { Ending: false })
            PlayerWasHit?.Invoke((info.damageSource == DamageDealer.DamageSource.Pit ? "the pit" : Eyes!.Blame(player.collider.Bounds))
                + (Partner != Partner.Plays && player.id == PlayerId.PlayerTwo ? " (partner)" : ""));
    }
}
