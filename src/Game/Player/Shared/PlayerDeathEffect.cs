namespace Game;

/// <summary>
/// The bubble in which a dead player floats away. The partner brings the player back by parrying its heart; once it has left the picture,
/// the dead player can take a heart from the partner instead, with the button that would otherwise open the menu.
/// </summary>
public partial class PlayerDeathEffect : AbstractPlayerStandIn
{
    // Each death of a level leaves less time for the rescue.
    public static readonly float[] FLOAT_SPEEDS = [125, 200, 275];

    private static readonly Vector2 OutOfFrame = new(1000, 10);

    public PlayerDeathParrySwitch parrySwitch = null!;
    public Effect explosionTemplate = null!;

    private PlayerInput? playerInput;
    private int deathCount;

    public event AbstractPlayerController.OnReviveHandler? OnPreReviveEvent;

    /// <summary>It has left the picture, and the partner can't parry it any more.</summary>
    public bool IsOutOfReach => !exiting && BrimbleLevelCamera.Current?.ContainsPoint(Place, OutOfFrame) == false;

    /// <summary>The partner has one to spare.</summary>
    public bool CanTakeHeart => Giver is not null;

    /// <summary>The rescue has begun.</summary>
    protected bool exiting { get; private set; }

    private Vector2 Place => transform.Position.AsVector2();

    private AbstractPlayerController? Giver =>
        PlayerManager.Multiplayer && PlayerManager.GetPartner(playerId) is { IsDead: false, stats.PartnerCanSteal: true } partner ? partner : null;

    public PlayerDeathEffect Create(PlayerId playerId, PlayerInput input, Vector2 position, int deathCount, PlayerMode mode, bool canParry)
    {
        var bubble = InstantiateTemplate<PlayerDeathEffect>()!;
        bubble.Init(playerId, input, position, deathCount, mode, canParry);
        return bubble;
    }

    /// <summary>For a living player who leaves.</summary>
    public void CreateExplosionOnly(PlayerId playerId, Vector2 position, PlayerMode mode)
    {
        if (mode is PlayerMode.Level or PlayerMode.Plane)
            Explode(playerId, position);
    }

    /// <summary>The end of the death clip.</summary>
    public void OnAnimationComplete()
    {
        Explode(playerId, Place);
        StartRoutine(float_cr());
    }

    public virtual void OnReviveParryAnimComplete() => Revive();

    public void OnReviveStealAnimComplete() => Revive();

    /// <summary>A fresh bubble, though nobody has died.</summary>
    protected void FloatFrom(PlayerId hero, Vector2 place)
    {
        StopAllRoutines();
        Init(hero, place, PlayerMode.Level);
        (exiting, parrySwitch.SceneObject.Active) = (false, true);
        animator?.Play("Swell");
        StartRoutine(float_cr());
    }

    protected virtual void OnParrySwitch()
    {
        if (exiting)
            return;
        StopAllRoutines();
        parrySwitch.SceneObject.Active = false;
        BeginRevival(transform.Position, "OnParry");
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        parrySwitch.OnActivate += OnParrySwitch;
    }

    protected override void WhenStarted() => StartRoutine(checkOutOfFrame_cr());

    protected virtual IEnumerator<Wait> checkOutOfFrame_cr()
    {
        while (true)
        {
            if (IsOutOfReach && playerInput!.actions.GetButtonDown(BrimbleButton.Pause))
            {
                yield return Wait.Seconds(0.1f);
                ReviveOutOfFrame();
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>The burst is always upright: under a ceiling its shadow would hang in the air.</summary>
    private static bool IsGrounded(PlayerId player) =>
        PlayerManager.GetPlayer(player) is LevelPlayerController { motor: { Grounded: true, GravityReversed: false } };

    private void Init(PlayerId playerId, PlayerInput input, Vector2 position, int deathCount, PlayerMode mode, bool canParry)
    {
        Init(playerId, position, mode);
        (playerInput, this.deathCount) = (input, deathCount);
        animator?.SetBool("CanParry", canParry);
        parrySwitch.SceneObject.Active = canParry;
    }

    private void Explode(PlayerId player, Vector2 position) =>
        (explosionTemplate.Create(new(position, 0)) as LevelPlayerDeathEffect)?.Init(position, player, IsGrounded(player));

    private void ReviveOutOfFrame()
    {
        // Behind the partner's menu nobody loses a heart.
        if (exiting || PauseManager.IsHeld || Giver is not { } partner)
            return;
        partner.stats.OnPartnerStealHealth();
        StopAllRoutines();
        BeginRevival(partner.center, "OnSteal");
        transform.Position = partner.center;
    }

    private void BeginRevival(Vector3 place, string trigger)
    {
        exiting = true;
        OnPreReviveEvent?.Invoke(place);
        AudioManager.Play(Sfx.Player_Revive);
        AudioManager.Play("player_revive_thank_you");
        animator?.SetTrigger(trigger);
    }

    private IEnumerator<Wait> float_cr()
    {
        animator?.SetTrigger("OnIdle");
        var speed = FLOAT_SPEEDS[Math.Clamp(deathCount, 0, FLOAT_SPEEDS.Length - 1)];
        while (!exiting)
        {
            transform.AddPosition(y: speed * LocalDeltaTime);
            yield return Wait.Frame;
        }
    }
}

/// <summary>The heart in the bubble.</summary>
public sealed class PlayerDeathParrySwitch : ParrySwitch
{
    public override void OnParryPrePause(AbstractPlayerController player)
    {
        base.OnParryPrePause(player);
        player.stats.OnParry();
    }
}
