/*
 * Fires a weapon's basic and EX shots through two endless routines, each with its own cool-down.
 * Initialize must come first, as it supplies the manager and player that all else relies on, and
 * starts the routines. BeginBasic, EndBasic and their EX twins only set flags; the routines read
 * these on each fixed step and call fireBasic or fireEx, which end in fireProjectile. A charge
 * weapon swaps the basic routine for chargeFireWeapon_cr. A shot needs both its mode's flag and
 * the manager's IsShooting.
 */
namespace Game;

/// <summary>
/// A weapon of the player on foot. It waits out its own cool-down all the time, and fires when the weapon manager has switched it on; a
/// weapon says how fast, and what its shots are like.
/// </summary>
public abstract partial class AbstractLevelWeapon : AbstractPausableComponent
{
    private const float ExShakeAmount = 5, ExShakeTime = 0.5f;

    public AbstractProjectile? exTemplate;
    public Effect? exEffectTemplate;
    public LevelPlayerWeaponFiringHitbox? exFiringHitboxTemplate;
    public AbstractProjectile? basicTemplate;
    public Effect? basicEffectTemplate;
    public LevelPlayerWeaponFiringHitbox? basicFiringHitboxTemplate;

    private bool isBasicOn;
    private bool isExOn;
    /// <summary>
    /// Set while the charge routine holds a charge; WhenEnabled reads it to decide whether the
    /// routines may be restarted.
    /// </summary>
    private bool charging;
    private Routine? basicFire;

    protected enum Mode
    {
        Basic,
        Ex,
    }

    public Weapon id { get; private set; } = Weapon.None;

    /// <summary>Sounds follow the player.</summary>
    public override Transform emitTransform => player.transform;

    /// <summary>Fires on while the button is held.</summary>
    protected abstract bool rapidFire { get; }

    /// <summary>Seconds between two shots, of either kind.</summary>
    protected abstract float rapidFireRate { get; }

    /// <summary>Fires when the button is let go.</summary>
    protected virtual bool isChargeWeapon => false;

    protected LevelPlayerController player { get; private set; } = null!;

    protected LevelPlayerWeaponManager weaponManager { get; private set; } = null!;

    /// <summary>
    /// Lets the firing code treat both modes alike. The setter assigns inside the conditional, so
    /// only the chosen flag changes.
    /// </summary>
    private bool this[Mode mode]
    {
        get => mode == Mode.Ex ? isExOn : isBasicOn;
        set => _ = mode == Mode.Ex ? isExOn = value : isBasicOn = value;
    }

    public virtual void Initialize(LevelPlayerWeaponManager weaponManager, Weapon id)
    {
        (this.weaponManager, player, this.id) = (weaponManager, weaponManager.player, id);
        StartRoutines();
        // Adds a handler on each call, so a weapon should be initialised once; a second call would
        // restart the routines twice on a revival.
        player.OnReviveEvent += _ => StartRoutines();
    }

    public virtual void BeginBasic() => beginFiring(Mode.Basic);

    public virtual void EndBasic()
    {
        endFiring(Mode.Basic);
        // The flag is shared by all weapons; one that is still firing raises it again in its next
        // FollowWithSound.
        ONE_PLAYER_FIRING = false;
    }

    public virtual void BeginEx() => beginFiring(Mode.Ex);

    public virtual void EndEx() => endFiring(Mode.Ex);

    protected virtual AbstractProjectile? fireBasic()
    {
        var shot = fireProjectile(Mode.Basic, createEffect: true);
        // Without a template there is no shot, and the subscription is skipped. fireEx does not
        // subscribe, so EX hits do not reach OnDealDamage from here.
        shot?.OnDealDamageEvent += OnDealDamage;
        return shot;
    }

    protected AbstractProjectile? fireBasicNoEffect()
    {
        var shot = fireProjectile(Mode.Basic, createEffect: false);
        shot?.OnDealDamageEvent += OnDealDamage;
        return shot;
    }

    protected virtual AbstractProjectile? fireEx() => fireProjectile(Mode.Ex, createEffect: true);

    protected virtual void StartCharging() { }

    /// <summary>
    /// Returns null when the template is missing, before any muzzle effect, camera shake or hitbox
    /// is made; callers must allow for that.
    /// </summary>
    protected virtual AbstractProjectile? fireProjectile(Mode mode, bool createEffect)
    {
        var isEx = mode == Mode.Ex;
        var place = isEx ? weaponManager.ExPosition : weaponManager.GetBulletPosition();
        if (!isEx)
            weaponManager.UpdateAim();
        if ((isEx ? exTemplate : basicTemplate) is not { } template)
        {
            Log.Warning($"{Name}: {mode} projectile is not set!", this);
            return null;
        }
        if (createEffect)
            ShowMuzzle(mode, place);

        // Read after UpdateAim, so a basic shot flies along the fresh aim.
        var (rotation, scale) = (weaponManager.GetBulletRotation(), weaponManager.GetBulletScale());
        var shot = template.Create(place, rotation, scale.AsVector2());
        if (isEx)
        {
            shot.DamageSource = DamageDealer.DamageSource.Ex;
            BrimbleLevelCamera.Current?.Shake(ExShakeAmount, ExShakeTime);
        }
        if ((isEx ? exFiringHitboxTemplate : basicFiringHitboxTemplate) is { } hitbox)
            shot.AddFiringHitbox(hitbox.Create(place.X, place.Y, rotation));
        shot.PlayerId = player.id;
        return shot;
    }

    /// <summary>A hit fills the super meter, if whoever fired still has one.</summary>
    protected void OnDealDamage(float damage, DamageReceiver receiver, DamageDealer dealer)
    {
        if (player.IsAlive && !player.IsDead && receiver.Enabled)
            player.stats.OnDealDamage(damage, dealer);
    }

    /// <summary>
    /// The first enabling may come before Initialize, when there is no manager yet and nothing to
    /// start. Later the routines start afresh, unless a charge is held and its routine still lives.
    /// </summary>
    protected override void WhenEnabled()
    {
        // A held charge outlasts a pause or a parry.
        if (weaponManager is not null && !(charging && basicFire is { HasEnded: false }))
            StartRoutines();
    }

    protected override void EachFrame() => FollowWithSound();

    private void beginFiring(Mode mode) => weaponManager.IsShooting = this[mode] = true;

    /// <summary>
    /// Clears IsShooting whichever mode ends, so the other mode's routine waits as well, even if
    /// its own flag is still set.
    /// </summary>
    private void endFiring(Mode mode) => weaponManager.IsShooting = this[mode] = false;

    /// <summary>Begins every cool-down anew.</summary>
    private void StartRoutines()
    {
        // Old routines must go first, or two loops would fire for the same mode. The new ones
        // begin at zero and wait out a full cool-down.
        StopAllRoutines();
        charging = false;
        basicFire = StartRoutine(isChargeWeapon ? chargeFireWeapon_cr() : fireWeapon_cr(Mode.Basic));
        StartRoutine(fireWeapon_cr(Mode.Ex));
    }

    private void ShowMuzzle(Mode mode, Vector2 place)
    {
        if (mode == Mode.Ex)
        {
            if (exEffectTemplate is not null)
                weaponManager.CreateExDust(exEffectTemplate);
            return;
        }
        // The effect is created whatever its type; only a WeaponSparkEffect is then dressed and
        // arranged around the player.
        if (basicEffectTemplate?.Create(new(place, 0), transform.LocalScale) is not WeaponSparkEffect spark)
            return;
        spark.SceneObject.DressFor(player.id);
        switch (weaponManager.GetDirectionPose())
        {
            case LevelPlayerWeaponManager.Pose.Forward or LevelPlayerWeaponManager.Pose.Up_D:
                spark.SetPlayer(player);
                break;
            case LevelPlayerWeaponManager.Pose.Down:
                spark.BringToFrontOfPlayer();
                break;
        }
    }

    /// <summary>
    /// The wait is counted in fixed steps: with a rate of 0.05 and steps of 0.02, three steps fill
    /// it and the fourth may fire. Once full it stays full, so a weapon left idle answers on the
    /// next step.
    /// </summary>
    private IEnumerator<Wait> fireWeapon_cr(Mode mode)
    {
        var sinceShot = 0f;
        while (true)
        {
            if (player.motor.Dashing || BrimbleTime.IsPaused())
            {
                // Neither fires nor cools down. A shot born in a pause would age through it.
            }
            else if (sinceShot < rapidFireRate)
                sinceShot += BrimbleTime.FixedDelta;
            else if (this[mode] && weaponManager.IsShooting)
            {
                weaponManager.TriggerWeaponFire();
                _ = mode == Mode.Ex ? fireEx() : fireBasic();
                // Reset even if no projectile came of it, so a missing template warns once per
                // cool-down and not on every step.
                sinceShot = 0;
                if (mode == Mode.Ex)
                {
                    // Held fire that a pause delayed the EX shot into goes on.
                    isExOn = false;
                    // EX fires once per request. If basic fire is still held, IsShooting stays on
                    // and the basic routine carries on without a new press.
                    weaponManager.IsShooting = isBasicOn;
                }
                else if (!rapidFire)
                    endFiring(mode);
            }
            yield return Wait.Step;
        }
    }

    /// <summary>Hold to charge; letting go, dashing, being hit or an EX shot lets it fly.</summary>
    private IEnumerator<Wait> chargeFireWeapon_cr()
    {
        var sinceShot = 0f;
        var (alreadyHeld, alreadyReleased) = (false, false);
        while (true)
        {
            var held = isBasicOn && weaponManager.IsShooting;
            // Remembers a release during the cool-down. With a rate of 0.3, a tap that ends at 0.1
            // still fires once the wait is over, even if the button is down again by then.
            alreadyReleased |= alreadyHeld && !held;
            alreadyHeld |= held;
            var motor = player.motor;
            if (sinceShot < rapidFireRate)
                sinceShot += BrimbleTime.FixedDelta;
            else if (held && !motor.Dashing && !motor.IsHit && !motor.IsUsingSuperOrEx && !alreadyReleased)
            {
                if (!charging)
                    StartCharging();
                charging = true;
            }
            else if (charging || alreadyReleased)
            {
                // Clearing all three lets the next charge begin cleanly. If a dash forced the shot
                // while the button is still held, a new charge starts after the cool-down.
                charging = alreadyHeld = alreadyReleased = false;
                weaponManager.TriggerWeaponFire();
                fireBasic();
                // Drops the held state if shooting has been switched off meanwhile, so that
                // charging needs a new press.
                isBasicOn &= weaponManager.IsShooting;
                sinceShot = 0;
            }
            yield return Wait.Step;
        }
    }
}
