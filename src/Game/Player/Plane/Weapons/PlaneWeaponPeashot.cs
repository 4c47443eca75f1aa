/*
 * Builds the aeroplane's seed gun and the worm that it sends out as an EX shot. Template puts the
 * weapon and its projectiles together, and fireBasic and fireEx set damage, speed and scoring on
 * each shot as it leaves. From then on the worm steers itself: speed and timeSinceFrozen are its
 * whole state, written by a bite in OnDealDamage and read at each step in EachStep.
 */
using static Stage.Clip;
using Tuning = Game.WeaponProperties.PlaneWeaponPeashot;

namespace Game;

/// <summary>Every aeroplane's first weapon: a stream of winged seeds, and a bookworm that eats its way through.</summary>
public sealed class PlaneWeaponPeashot : AbstractPlaneStreamWeapon
{
    private static readonly string[] Kinds = ["sycamore", "ash", "hornbeam"];

    private static readonly AnimatorScript Pip = PlaneShots.Script("pip", 0.17, Sway("vane", 16)).WithLooks("kind", Kinds);

    // Folded from a strip of a page, so that it stretches with every bite
    private static readonly AnimatorScript Bookworm = PlaneShots.Script("bookworm", 0.25,
        Pose(0.12, Turn("jaw-upper", 22), Turn("jaw-lower", -24), Scale("folds", 0.7, 1.12)),
        Lunge(0.2, Turn("jaw-upper", -4), Turn("jaw-lower", 4), Scale("folds", 1.1, 0.94)), Sway("folds", 8));

    protected override bool rapidFire => Tuning.Basic.rapidFire;

    protected override float rapidFireRate => Tuning.Basic.rapidFireRate;

    public static PlaneWeaponPeashot Template()
    {
        var worm = PlaneShots.Make(new PlaneWeaponPeashotExProjectile { chompFxTemplate = Effects.Hit(1.3f) }, Bookworm, 40);
        // The worm has to outlive what it touches, or its first bite would be its last.
        worm.CollisionDeath.None();
        return new SceneObject("Peashot")
        {
            new PlaneWeaponPeashot
            {
                basicTemplate = PlaneShots.Make(new BasicProjectile(), Pip, 16),
                shrunkTemplate = PlaneShots.Make(new BasicProjectile(), Pip, 14, size: 0.65f),
                exTemplate = worm,
                basicEffectTemplate = PlaneShots.Muzzle(),
            },
        }.Get<PlaneWeaponPeashot>()!;
    }

    protected override void fireBasic()
    {
        // One loop sounds under the whole stream; starting it again with each seed would make it
        // stutter.
        if (!AudioManager.CheckIfPlaying(weaponManager.FireLoop))
            AudioManager.PlayLoop(weaponManager.FireLoop);
        emitAudioFromObject.Add(weaponManager.FireLoop);
        if (FireStream(Tuning.Basic.speed, Tuning.Basic.damage) is not { } shot)
            return;
        shot.animator!.PlayOneOf(Kinds);
        if (player.Shrunk)
            shot.DamageSource = DamageDealer.DamageSource.SmallPlane;
    }

    protected override void fireEx()
    {
        if (fireProjectile<PlaneWeaponPeashotExProjectile>(Mode.Ex) is not { } shot)
            return;
        shot.Damage = Tuning.Ex.damage;
        // The time between bites is the halt plus the flight over damageDistance at full speed.
        // With a halt of 0.2 s, a distance of 100 and a speed of 500 it would be 0.4 s.
        shot.DamageRate = Tuning.Ex.freezeTime + Tuning.Ex.damageDistance / Tuning.Ex.maxSpeed;
        // Flying backwards counts as 0, so the worm never sets off to the rear.
        shot.speed = Math.Clamp(player.motor.Velocity.X, 0, Tuning.Ex.maxSpeed);
        new MeterScoreTracker(MeterScoreTracker.Type.Ex).Add(shot);
    }
}

/// <summary>Leaves at the aeroplane's speed and gathers more; it stalls with every bite.</summary>
public sealed class PlaneWeaponPeashotExProjectile : AbstractProjectile
{
    private static readonly Vector3 Jaws = new(44, 0, 0);

    public Effect chompFxTemplate = null!;

    /// <summary>
    /// Null while it flies; a number is the seconds since the last bite.
    /// </summary>
    private float? timeSinceFrozen;

    public float speed { get; set; }

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        var seconds = BrimbleTime.FixedDelta;
        // After a halt it goes on at full speed at once, without gathering it again. DamageRate in
        // fireEx counts on that.
        if (timeSinceFrozen is null)
            speed = MathF.Min(Tuning.Ex.maxSpeed, speed + Tuning.Ex.acceleration * seconds);
        else if ((timeSinceFrozen += seconds) > Tuning.Ex.freezeTime)
            (timeSinceFrozen, speed) = (null, Tuning.Ex.maxSpeed);
        transform.AddPosition(x: speed * seconds);
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) => damageDealer?.DealDamage(hit);

    /// <summary>
    /// A bite during a halt starts the count from 0 again.
    /// </summary>
    protected override void OnDealDamage(float damage, DamageReceiver receiver, DamageDealer dealer)
    {
        base.OnDealDamage(damage, receiver, dealer);
        chompFxTemplate.Create(transform.Position + Jaws).SceneObject.DressFor(PlayerId);
        (speed, timeSinceFrozen) = (0, 0);
        PlayHere("player_plane_weapon_ex_chomp");
    }
}
