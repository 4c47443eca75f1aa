/*
 * Ties together the parts of a player in an aeroplane. Components derive from the abstract class
 * and reach their siblings through the controller, which finds the main ones on first use and
 * keeps them. The controller also answers questions that span several parts, such as whether the
 * player is shrunk, parrying or open to harm, and passes the stages of a level on to those
 * concerned.
 */
namespace Game;

/// <summary>A part of a player in an aeroplane.</summary>
public abstract class AbstractPlanePlayerComponent : AbstractPlayerComponent
{
    /// <summary>
    /// Null until OnAwake has run, so a component that overrides OnAwake has to call the base
    /// before it touches this. The cast there throws for any other kind of player.
    /// </summary>
    public PlanePlayerController player { get; private set; } = null!;

    protected InputPlayer actions => player.input.actions;

    protected override void OnAwake() => player = (PlanePlayerController)basePlayer;
}

/// <summary>The player in an aeroplane: ties its parts together and tells each what the others are busy with.</summary>
public sealed partial class PlanePlayerController : AbstractPlayerController
{
    private PlanePlayerMotor? _motor;
    private PlanePlayerAnimationController? _animationController;
    private PlanePlayerWeaponManager? _weaponManager;
    private PlanePlayerParryController? _parryController;

    public PlanePlayerMotor motor => _motor ??= Get<PlanePlayerMotor>()!;

    public PlanePlayerAnimationController animationController => _animationController ??= Get<PlanePlayerAnimationController>()!;

    public PlanePlayerWeaponManager weaponManager => _weaponManager ??= Get<PlanePlayerWeaponManager>()!;

    public PlanePlayerParryController parryController => _parryController ??= Get<PlanePlayerParryController>()!;

    public bool Shrunk => animationController.ShrinkState == PlanePlayerAnimationController.ShrinkStates.Shrunk;

    public bool Parrying => parryController.State == PlanePlayerParryController.ParryState.Parrying;

    public bool Stoned => stats.StoneTime > 0;

    /// <summary>During an EX shot or the super art, and before the fight.</summary>
    public bool WeaponBusy => weaponManager.state != PlanePlayerWeaponManager.State.Ready || !weaponManager.CanInterupt;

    /// <summary>
    /// With the smoke charm, a change of size shields the player for as long as the animation
    /// controller reports it.
    /// </summary>
    public override bool CanTakeDamage => damageReceiver.state == PlayerDamageReceiver.State.Vulnerable
        && !(animationController.Shrinking && stats.Loadout?.charm == Charm.charm_smoke_dash);

    /// <summary>
    /// The base and the parts are set up first, as a player may come in without a heart and is then
    /// dead from the start.
    /// </summary>
    public override void LevelInit(PlayerId id)
    {
        base.LevelInit(id);
        animationController.LevelInit();
        weaponManager.LevelInit();
        if (stats.Health == 0)
            StartDead();
    }

    public override void PlayIntro()
    {
        base.PlayIntro();
        animationController.PlayIntro();
    }

    public override void LevelStart()
    {
        base.LevelStart();
        motor.SwitchedOn = true;
    }

    /// <summary>
    /// The partner must fly an aeroplane too, for the cast throws otherwise. Its current weapon is
    /// taken over.
    /// </summary>
    public override void StepInFor(AbstractPlayerController partner)
    {
        base.StepInFor(partner);
        weaponManager.SwitchToWeapon(((PlanePlayerController)partner).weaponManager.currentWeapon);
    }

    public override void BufferInputs(float seconds = 0) => motor.BufferInputs(seconds);

    public void GetStoned(float stoneTime) => stats.GetStoned(stoneTime);

    public override void PauseAll()
    {
        base.PauseAll();
        animationController.SetSpriteVisible(false);
    }

    public override void UnpauseAll(bool forced = false)
    {
        base.UnpauseAll(forced);
        animationController.SetSpriteVisible(true);
    }

    /// <summary>
    /// Whoever joins a level under way can fly at once. Otherwise the motor stays off until
    /// LevelStart.
    /// </summary>
    protected override void WhenStarted() => motor.Enabled = levelStarted || Level.Current is { Started: true };
}
