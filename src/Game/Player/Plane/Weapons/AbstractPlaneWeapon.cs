namespace Game;

/// <summary>A weapon of an aeroplane. It cools down all the time, and fires when the weapon manager has switched it on.</summary>
public abstract class AbstractPlaneWeapon : AbstractPausableComponent
{
    // A single shot counts as shooting for so long.
    private const float AfterShotTime = 10 / 60f;

    private const float MuzzleBack = 10, Scatter = 5;
    private const float ExShakeAmount = 5, ExShakeTime = 0.5f;
    private const float WaveDelay = 0.1f;

    public AbstractProjectile? basicTemplate;
    public AbstractProjectile? shrunkTemplate;
    public AbstractProjectile? exTemplate;
    public Effect? basicEffectTemplate;

    private Trigger basic, ex;
    private Routine? firing, afterShot;

    protected enum Mode
    {
        Basic,
        Ex,
    }

    /// <summary>Fires on while the button is held.</summary>
    protected abstract bool rapidFire { get; }

    /// <summary>Seconds between two shots, of either kind.</summary>
    protected abstract float rapidFireRate { get; }

    protected PlanePlayerWeaponManager weaponManager { get; private set; } = null!;

    protected PlanePlayerController player => weaponManager.player;

    public void Initialize(PlanePlayerWeaponManager weaponManager)
    {
        this.weaponManager = weaponManager;
        player.OnReviveEvent += _ => basic = ex = default;
    }

    public void BeginBasic() => beginFiring(ref basic);

    public void EndBasic() => weaponManager.IsShooting = basic.IsOn = false;

    public void BeginEx() => beginFiring(ref ex);

    public void EndEx() => weaponManager.IsShooting = ex.IsOn = false;

    protected abstract void fireBasic();

    protected abstract void fireEx();

    protected T? fireProjectile<T>(Mode mode)
        where T : AbstractProjectile
    {
        if ((mode == Mode.Ex ? exTemplate : player.Shrunk ? shrunkTemplate : basicTemplate) is not { } template)
        {
            Log.Warning($"{Name}: {mode} projectile is not set!", this);
            return null;
        }
        var muzzle = weaponManager.GetBulletPosition() - new Vector2(MuzzleBack, 0);
        var place = muzzle + new Vector2(Chance.Float(-Scatter, Scatter), Chance.Float(-Scatter, Scatter));
        var shot = (T)template.Create(place);
        shot.PlayerId = player.id;
        if (mode == Mode.Ex)
        {
            shot.DamageSource = DamageDealer.DamageSource.Ex;
            ShakeCamera(ExShakeAmount, ExShakeTime);
        }
        else
        {
            shot.OnDealDamageEvent += OnDealDamage;
            if (basicEffectTemplate?.Create(new(place, 0), Vector3.One * (player.Shrunk ? 0.5f : 1)) is { } flash)
            {
                flash.transform.SetParent(transform);
                flash.SceneObject.DressFor(player.id);
            }
        }
        return shot;
    }

    /// <summary>Fans of EX shots, one after another, that open from straight down and stop short of their angle.</summary>
    /// <param name="launch">Gets all shots of a fan.</param>
    protected IEnumerator<Wait> waves_cr<T>(int[] counts, float[] angles, Action<List<T>> launch)
        where T : AbstractProjectile
    {
        foreach (var (count, angle) in counts.Zip(angles))
        {
            var fan = new List<T>(count);
            for (var i = 0; i < count && fireProjectile<T>(Mode.Ex) is { } shot; i++)
            {
                shot.transform.SetEulerAngles(0, 0, angle * i / count - 90);
                fan.Add(shot);
            }
            launch(fan);
            yield return WaitFor(WaveDelay);
        }
    }

    protected override void WhenEnabled() => firing = StartRoutine(firing_cr());

    protected override void WhenDisabled() => firing?.Stop();

    /// <summary>After every step, so that a shot leaves in the very frame of the press.</summary>
    private IEnumerator<Wait> firing_cr()
    {
        while (true)
        {
            yield return Wait.Step;
            if (IsDue(ref basic, repeats: rapidFire))
                fireBasic();
            if (IsDue(ref ex, repeats: false))
                fireEx();
        }
    }

    private bool IsDue(ref Trigger trigger, bool repeats)
    {
        if (trigger.SinceShot < rapidFireRate)
        {
            trigger.SinceShot += BrimbleTime.FixedDelta;
            return false;
        }
        if (!trigger.IsOn)
            return false;
        (trigger.SinceShot, trigger.IsOn) = (0, repeats);
        if (!repeats)
            afterShot = StartRoutine(afterShot_cr());
        return true;
    }

    private void beginFiring(ref Trigger trigger)
    {
        afterShot?.Stop();
        weaponManager.IsShooting = trigger.IsOn = true;
    }

    /// <summary>A hit fills the super meter, if whoever fired still has one.</summary>
    private void OnDealDamage(float damage, DamageReceiver receiver, DamageDealer dealer)
    {
        if (player.IsAlive && !player.IsDead && receiver.Enabled)
            player.stats.OnDealDamage(damage, dealer);
    }

    private IEnumerator<Wait> afterShot_cr()
    {
        yield return WaitFor(AfterShotTime);
        weaponManager.IsShooting = false;
    }

    private struct Trigger
    {
        public bool IsOn;
        public float SinceShot;
    }
}

/// <summary>Fires a straight stream at two heights in turn. Shrunk, the stream is narrower, weaker and short.</summary>
public abstract class AbstractPlaneStreamWeapon : AbstractPlaneWeapon
{
    private const float Y_POS = 20;
    private const float ShrunkDamageMultiplier = 0.5f;
    private static readonly MinMax ShrunkReach = new(200, 350);

    private bool isLow;

    protected BasicProjectile? FireStream(float speed, float damage)
    {
        if (fireProjectile<BasicProjectile>(Mode.Basic) is not { } shot)
            return null;
        (shot.Speed, shot.Damage) = (speed, damage);
        shot.transform.AddPosition(y: (isLow ? -Y_POS : Y_POS) * (player.Shrunk ? 0.5f : 1));
        isLow = !isLow;
        if (player.Shrunk)
        {
            shot.Damage *= ShrunkDamageMultiplier;
            (shot.DestroyDistance, shot.DestroyDistanceAnimated) = (ShrunkReach.RandomInt(), true);
        }
        return shot;
    }
}
