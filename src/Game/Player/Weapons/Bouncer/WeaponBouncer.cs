/*
 * Fires lobbed shots that are launched a little above the player's aim. Both kinds go through Lob,
 * which sets path and damage, and both use WeaponBouncerProjectile. On the ground a basic shot
 * loses speed and rebounds until it is too slow or has used up its bounces, while an EX shot dies
 * at the first landing. The presence of a smoke template also decides whether a shot leaves a
 * trail or starts its spin at a random point.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelWeaponBouncer;

namespace Game;

/// <summary>The Conker: a hard nut that bounces along the floor. The EX shot is a hot chestnut that bursts where it lands.</summary>
public sealed class WeaponBouncer : AbstractLevelWeapon
{
    private const string Sound = "player_weapon_bouncer", SoundOfSecond = "player_weapon_bouncer_p2";

    /// <summary>
    /// "Fly" and "Bounce" alternate: HitGround sets the trigger, and the 0.17 second squash returns
    /// to "Fly" by itself.
    /// </summary>
    private static readonly AnimatorScript Conker = new("Conker", "OnDeath Bounce", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Fly", Loop(0.5, Spin("nut")), On("Bounce", "Bounce") },
        { "Bounce", Once(0.17, Land("shot", 0.5)), On("end", "Fly") },
        { "Burst", WeaponShots.Burst(), AtEnd<AbstractProjectile>(static nut => nut.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
    };

    private static readonly AnimatorScript Chestnut =
        WeaponShots.Flying("Chestnut", 0.17, [Spin("nut", 0.3), .. WeaponShots.Flicker("flame", 0.17)]);

    protected override bool rapidFire => true;

    protected override float rapidFireRate => Tuning.Basic.fireRate;

    public static WeaponBouncer Template()
    {
        // Only the EX template gets smoke and an explosion; WhenStarted takes the smoke as its
        // sign to start a trail.
        var chestnut = new WeaponBouncerProjectile
        {
            exExplosion = WeaponShots.Blast(new WeaponArcProjectileExplosion(), "Bouncer/Art/roast.svg", 150),
            trailFxTemplate = PlayerEffects.Behind(Effects.Smoke(0.4f)),
        };
        return WeaponShots.Pod(new WeaponBouncer
        {
            basicTemplate = WeaponShots.Make(new WeaponBouncerProjectile(), "Bouncer/Art/conker.svg", Conker, 19),
            exTemplate = WeaponShots.Make(chestnut, "Bouncer/Art/chestnut.svg", Chestnut, 28),
        });
    }

    public override void BeginBasic()
    {
        BeginBasicCheckAttenuation(Sound, SoundOfSecond);
        base.BeginBasic();
    }

    public override void EndBasic()
    {
        EndBasicCheckAttenuation(Sound, SoundOfSecond);
        base.EndBasic();
    }

    protected override AbstractProjectile? fireBasic()
    {
        BasicSoundOneShot(Sound, SoundOfSecond);
        return Lob(base.fireBasic(), Tuning.Basic.damage);
    }

    protected override AbstractProjectile? fireEx() => Lob(base.fireEx(), Tuning.Ex.damage);

    /// <summary>
    /// Passes on null when the base class made no shot, so callers need no check of their own.
    /// </summary>
    private static WeaponBouncerProjectile? Lob(AbstractProjectile? shot, float damage)
    {
        if (shot is not WeaponBouncerProjectile nut)
            return null;
        nut.Launch(getAdjustedAngle(nut.Aim), Tuning.Basic.launchSpeed, Tuning.Basic.gravity);
        nut.Damage = damage;
        return nut;
    }

    /// <summary>
    /// For positive extras each listed aim is tilted upwards, with the sign reversed on the left.
    /// An extra of 10 turns 0 into 10 and 180 into 170; on the downward diagonals it turns 315 into
    /// 325 and 225 into 215, both flatter. Straight up and down stay as they are.
    /// </summary>
    private static float getAdjustedAngle(int aim) => aim + aim switch
    {
        0 => Tuning.Basic.straightExtraAngle,
        45 => Tuning.Basic.diagonalUpExtraAngle,
        135 => -Tuning.Basic.diagonalUpExtraAngle,
        180 => -Tuning.Basic.straightExtraAngle,
        225 => -Tuning.Basic.diagonalDownExtraAngle,
        315 => Tuning.Basic.diagonalDownExtraAngle,
        _ => 0,
    };
}

public sealed class WeaponBouncerProjectile : AbstractLobbedProjectile
{
    /// <summary>
    /// One frame at 24 frames a second.
    /// </summary>
    private const float bounceFreezeTime = 1 / 24f;
    private const float trailDelay = 0.05f, trailFxMaxOffset = 18;

    public Effect? trailFxTemplate;

    private int numBounces;
    private float timeUntilUnfreeze;
    private bool firstUpdate = true;

    protected override string ExplosionSound => "player_weapon_bouncer_ex_explosion";

    public override void Die()
    {
        this.TurnAnyWay();
        base.Die();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (trailFxTemplate is not null)
            StartRoutine(trail_cr(trailFxTemplate));
        else
            animator!.Play("Fly", 0, Chance.Value);
    }

    protected override void EachStep()
    {
        base.EachStep();

        // One that is thrown at the floor is seen before it gets there.
        var waits = firstUpdate && velocity.Y < 0;
        firstUpdate = false;
        if (waits || dead)
            return;
        // Just after a bounce the nut slides sideways without rising or falling, which leaves time
        // for the squash to show. UpdateInAir is skipped, so the new upward velocity takes effect
        // when the freeze ends.
        if (timeUntilUnfreeze > 0)
        {
            timeUntilUnfreeze -= BrimbleTime.FixedDelta;
            transform.AddPosition(x: velocity.X * BrimbleTime.FixedDelta);
        }
        else
            UpdateInAir();
        // The shot must fail both view tests to be removed; the second allows 300 below, so a nut
        // under the edge isn't lost at once. EX shots are not removed here.
        if (!isEx && !this.IsInView(150, 100) && !this.IsInView(150, 100, below: 300))
            SceneObject.Destroy();
    }

    protected override void HitGround(SceneObject hit)
    {
        // A nut that is already rising has bounced, and contact with the same floor must not count
        // again.
        if (velocity.Y >= 0)
            return;
        // Each bounce keeps a share of the speed and then loses a fixed amount: at 1000, a ratio
        // of 0.8 and a dampening of 100 would leave 700. A result of zero or less ends the shot,
        // which also keeps the speed below from reversing its direction.
        var speed = velocity.Length() * Tuning.Basic.bounceRatio - Tuning.Basic.bounceSpeedDampening;
        if (speed <= 0 || numBounces >= Tuning.Basic.numBounces || isEx)
        {
            Die();
            return;
        }
        // Only the vertical part is flipped, so the nut leaves at the angle it came in, at the
        // reduced speed.
        velocity = Vector2.Normalize(velocity with { Y = -velocity.Y }) * speed;
        numBounces++;
        timeUntilUnfreeze = bounceFreezeTime;
        animator!.SetTrigger("Bounce");
    }

    private IEnumerator<Wait> trail_cr(Effect smoke)
    {
        while (true)
        {
            yield return BrimbleTime.WaitForSeconds(this, trailDelay);
            // Each puff appears at a random point within 18 of the shot.
            smoke.Create(new(transform.Position2D + Chance.PointInDisc() * trailFxMaxOffset, 0));
        }
    }
}
