/*
 * Ties the player's motor, animation, weapons, parry and colliders together, so that levels call
 * here and the call is passed on to the parts. LevelInit readies them before play, and StepInFor
 * takes over gravity and weapons from a partner. On a win, TellAllOfWin leads to OnLevelWin, which
 * takes away weapons and collider and, in platforming stages, starts the motor's walk-off. The
 * parts are looked up on first use and then kept.
 */
namespace Game;

/// <summary>The player on foot: ties its parts together and tells levels, exits and super arts how to hold it.</summary>
public partial class LevelPlayerController : AbstractPlayerController
{
    // Run-and-shoot stages look ahead of a runner.
    private const float PLATFORMING_CAMERA_DISTANCE_RUNNING = 250;
    private const float PLATFORMING_CAMERA_TIME_RUNNING = 1.2f;

    private LevelPlayerMotor? _motor;
    private LevelPlayerAnimationController? _animationController;
    private LevelPlayerWeaponManager? _weaponManager;
    private LevelPlayerParryController? _parryController;
    private LevelPlayerColliderManager? _colliderManager;
    private float cameraCenterPosition;

    public LevelPlayerMotor motor => _motor ??= Get<LevelPlayerMotor>()!;

    public LevelPlayerAnimationController animationController => _animationController ??= Get<LevelPlayerAnimationController>()!;

    public LevelPlayerWeaponManager weaponManager => _weaponManager ??= Get<LevelPlayerWeaponManager>()!;

    public LevelPlayerParryController parryController => _parryController ??= Get<LevelPlayerParryController>()!;

    public LevelPlayerColliderManager colliderManager => _colliderManager ??= Get<LevelPlayerColliderManager>()!;

    public bool Ducking => motor.Ducking;

    /// <summary>
    /// Gravity mirrors the offset: with an offset of 50 the middle lies 50 above the feet, or 50
    /// below them when gravity is reversed.
    /// </summary>
    public override Vector3 center =>
        transform.Position + new Vector3(collider.Offset.X, collider.Offset.Y * motor.GravityReversalMultiplier, 0);

    public override Vector3 CameraCenter
    {
        get
        {
            if (Level.Current is not { LevelType: Level.Type.Platforming })
                return base.CameraCenter;
            var ahead = motor.TrueLookDirection.x * PLATFORMING_CAMERA_DISTANCE_RUNNING;
            // Reading this property moves the lead, so its pace depends on how often it is read.
            // At a Delta of 1/60 the share is 0.02: from 0 towards 250, the first read gives 5.
            // The clamp keeps a long frame from overshooting.
            var share = Math.Clamp(BrimbleTime.Delta * PLATFORMING_CAMERA_TIME_RUNNING, 0, 1);
            cameraCenterPosition = float.Lerp(cameraCenterPosition, ahead, share);
            return center + new Vector3(cameraCenterPosition, 0, 0);
        }
    }

    public override bool CanTakeDamage =>
        damageReceiver.state == PlayerDamageReceiver.State.Vulnerable && !(motor.Dashing && stats.Loadout?.charm == Charm.charm_smoke_dash);

    /// <summary>Where the feet would be if gravity pulled down.</summary>
    protected override Vector2 EffectPosition
    {
        get
        {
            var feet = transform.Position;
            // Feet at 300 and a middle at 250 under reversed gravity give 200, the other end of
            // the body.
            return new(feet.X, motor.GravityReversed ? 2 * center.Y - feet.Y : feet.Y);
        }
    }

    /// <summary>In the middle of a fight it cuts an EX shot or a dash short, which would otherwise hold the player in the air.</summary>
    public override void PlayIntro()
    {
        weaponManager._WeaponEndEx();
        if (motor.Dashing)
            motor.DashComplete();
        base.PlayIntro();
    }

    public override void LevelInit(PlayerId id)
    {
        base.LevelInit(id);
        animationController.LevelInit();
        weaponManager.LevelInit(id);
        // Comes last, so that animation and weapons are initialised even for a player who enters
        // with no health.
        if (stats.Health == 0)
            StartDead();
    }

    public override void StepInFor(AbstractPlayerController partner)
    {
        base.StepInFor(partner);
        // The partner must be on foot as well, or this cast throws.
        var other = (LevelPlayerController)partner;
        motor.SetGravityReversed(other.motor.GravityReversed);
        weaponManager.TakeOver(other.weaponManager);
    }

    /// <summary>Also whoever comes back to life only afterwards.</summary>
    public static void TellAllOfWin()
    {
        foreach (var player in PlayerManager.OnStage)
        {
            if (player is not LevelPlayerController winner)
                continue;
            // The handler stays attached, so someone inactive now gets the win on revival, while
            // the active are told at once below.
            winner.OnReviveEvent += _ => winner.OnLevelWin();
            if (winner.SceneObject.Active)
                winner.OnLevelWin();
        }
    }

    public override void BufferInputs(float seconds = 0) => motor.BufferInputs(seconds);

    public void OnPitKnockUp(float y, float velocityScale)
    {
        // A pit that the partner has dragged someone into costs nothing.
        if (damageReceiver.state == PlayerDamageReceiver.State.Vulnerable && !motor.IsTakenAlong)
            stats.OnPitKnockUp();
        Log.Info("PlayerController: OnPitKnockUp");
        // Runs whether or not health was charged, so an invulnerable player is thrown up too.
        motor.OnPitKnockUp(y, velocityScale);
    }

    public void DisableInput()
    {
        motor.DisableInput();
        weaponManager.DisableInput();
    }

    public virtual void OnLevelWin()
    {
        // Undoes the PauseAll of OnLevelWinPause before the win animation starts.
        UnpauseAll();
        animationController.OnLevelWin();
        weaponManager.DisableInput();
        collider.Enabled = false;
        if (Level.Current is { LevelType: Level.Type.Platforming })
            motor.OnPlatformingLevelExit();
    }

    public void OnLevelWinPause()
    {
        PauseAll();
        collider.Enabled = false;
    }
}
