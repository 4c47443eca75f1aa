namespace Game.Tests;

/// <summary>Interrupts a performance as people do: they pause, join, die and leave. What goes wrong then is a warning in the log.</summary>
public sealed class Heckler
{
    private const float ShortestGap = 0.1f;

    private readonly Performance play;
    private readonly Random random;
    private readonly float longestGap;
    private float due;

    public Heckler(Performance play)
    {
        (this.play, random) = (play, play.Casting.Dice());

        // Some audiences never rest; with others, whoever began has most of the level to themselves.
        longestGap = 2 << random.Next(5);
        due = longestGap * random.NextSingle();
    }

    /// <summary>After every frame: now and then any of the interruptions, from the curtain to the next scene.</summary>
    public void Heckle()
    {
        if (Clock.Time < due || Level.Current is null)
            return;
        var roll = random.Next(20);
        if (roll < 6)
            Pause(0.1f + 3 * MathF.Pow(random.NextSingle(), 3));
        else if (roll < 8 && MayTwoGo)
            Pause(0.1f, twoLeaves: true);
        else if (roll == 8 && IsUp(PlayerId.PlayerTwo))
            Kill(play, PlayerId.PlayerOne);
        else if (roll == 9 && IsUp(PlayerId.PlayerTwo) && InterruptingPrompt.CanInterrupt())
            LoseBrimble();
        else if (MayTwoGo || !PlayerManager.Multiplayer)
            JoinDieOrLeave();

        // The first press only asks whether to join.
        due = Clock.Time + ShortestGap + (PlayerManager.ShouldShowJoinPrompt ? 1 : longestGap) * random.NextSingle();
    }

    /// <summary>Whichever player two can do just now.</summary>
    public void JoinDieOrLeave()
    {
        if (!PlayerManager.Multiplayer)
            Input.Keyboard.Tap(KeyCode.Slash);
        else if (random.Next(2) == 0 && PlayerManager.DoesPlayerExist(PlayerId.PlayerTwo))
            Kill(play, PlayerId.PlayerTwo);
        else
            PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
    }

    /// <summary>Player one's gamepad dies, dead or alive, and player two won't wait.</summary>
    public void LoseBrimble()
    {
        var pad = Input.PlugIn();
        PlayerManager.GetPlayerInput(PlayerId.PlayerOne).AddJoystick(pad.Id);
        PlayerManager.ControllerRemapped(PlayerId.PlayerOne, usingController: true, pad.Id);
        Input.PullOut(pad);
        play.Troupe.LetGoOfTheKeys();
        play.PlayUntil(InterruptingPrompt.IsInterrupting, 0.5f);
        PlayerManager.GetPlayerInput(PlayerId.PlayerTwo).Tap(BrimbleButton.Pause);

        // Whoever leaves during a load is there until it is over.
        if (!play.PlayUntil(static () => SceneLoader.CurrentlyLoading || !PlayerManager.Multiplayer, 0.5f))
            Log.Warning("Player two can't go on alone");
        else if (!play.IsOver && !IsUp(PlayerId.PlayerOne))
            Log.Warning("Player two went on as a dead player one");
    }

    /// <summary>Opens the menu, sees that nothing goes on behind it, and closes it.</summary>
    public void Pause(float seconds, bool twoLeaves = false)
    {
        var (menu, hands) = (World.Find<LevelPauseGUI>()!, PlayerManager.GetPlayerInput(PlayerId.PlayerOne));
        hands.Tap(BrimbleButton.Pause);

        // A parry or a super art may have held the game first.
        if (!play.PlayUntil(() => menu.state == AbstractPauseGUI.State.Paused, 0.5f))
            return;
        var before = Tableau();
        play.Play(seconds);
        var after = Tableau();
        var changes = before.Keys.Union(after.Keys).Where(thing => before.GetValueOrDefault(thing) != after.GetValueOrDefault(thing))
            .Select(thing => $"\n{thing.Name}: {before.GetValueOrDefault(thing)} to {after.GetValueOrDefault(thing)}").Take(8).ToList();
        if (changes.Count > 0)
            Log.Warning($"In a pause at {Level.Current?.LevelTime:0.0} s these went on:{string.Concat(changes)}");
        if (twoLeaves)
            PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        hands.Tap(BrimbleButton.Pause);
        if (!play.PlayUntil(() => menu.state == AbstractPauseGUI.State.Unpaused, 1))
            Log.Warning("The pause never ended");
    }

    /// <summary>As soon as that player can be hurt, if that is soon.</summary>
    public static void Kill(Performance play, PlayerId id) => play.PlayUntil(() =>
    {
        if (play.IsOver || PlayerManager.GetPlayer(id) is not { IsDead: false } player)
            return true;
        if (player is { CanTakeDamage: true, SceneObject.Active: true } && PauseManager.state == PauseManager.State.Unpaused)
        {
            player.Kill();
            if (player is { IsDead: false, damageReceiver.Enabled: true }
                && player.stats is { SuperInvincible: false, State: PlayerStatsManager.PlayerState.Ready })
                Log.Warning($"Nothing hurts {id}");
        }
        return player.IsDead;
    }, 5);

    /// <summary>Without losing the level.</summary>
    private static bool MayTwoGo => PlayerManager.Multiplayer && IsUp(PlayerId.PlayerOne);

    private static bool IsUp(PlayerId id) => PlayerManager.GetPlayer(id) is { IsAlive: true, IsDead: false };

    /// <summary>Where everything on stage is, and how far its animation has come. Thorns prick during a parry's freeze, and so in any other.</summary>
    private Dictionary<SceneObject, (Vector3 Place, Vector3 Angles, string? State, float Played)> Tableau() =>
        World.FindAll<Component>().Where(static part => part is Renderer or Collider or Animator)
            .Select(static part => part.SceneObject).Distinct()
            .Where(thing => thing.Transform.FindAbove<Canvas>() is null && thing.Transform.FindAbove<Camera>() is null
                && !thing.Transform.Root.SceneObject.IsKept && thing.Get<ParryAttackSpark>() is null && !play.Hints.MovesInPause(thing))
            .ToDictionary(static thing => thing, static thing => (thing.Transform.Position, thing.Transform.EulerAngles,
                thing.Get<Animator>()?.StateName(), thing.Get<Animator>()?.GetState().NormalisedTime ?? 0));
}
