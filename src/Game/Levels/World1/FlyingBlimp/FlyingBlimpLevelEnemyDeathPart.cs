/*
 * Throws a copy of a piece from the wreck and pulls it down step by step until it drops below the
 * screen. CreatePart must supply the tuning, which each step reads. On the gear, parries add up in
 * parryCounter until one sets off getNewWeapon, and only then does touching a plane hand over the
 * laser.
 */
using System.Numerics;

namespace Game;

/// <summary>
/// What falls from a plane; none of it hurts. The gear bounces when it is parried, and whoever keeps it up long enough and then catches it
/// gets the laser.
/// </summary>
public sealed class FlyingBlimpLevelEnemyDeathPart : AbstractProjectile
{
    private const float VELOCITY_X_MIN = -500, VELOCITY_X_MAX = 500, VELOCITY_Y_MIN = 500, VELOCITY_Y_MAX = 1200;
    private const float GRAVITY = -100;
    private const float Bottom = -360;
    private const int FramesToArm = 5;

    public bool gear;

    private LevelProperties.FlyingBlimp.Gear properties = null!;
    private Vector2 velocity;
    /// <summary>
    /// Changes by -100 a step, whatever the step's length: thrown up at 800, a part climbs for
    /// eight steps, hangs on the ninth and then falls.
    /// </summary>
    private float accumulatedGravity;
    private int parryCounter;
    private bool getNewWeapon;

    public override float ParryMeterMultiplier => 0.25f;

    public FlyingBlimpLevelEnemyDeathPart CreatePart(Vector2 position, LevelProperties.FlyingBlimp.Gear properties)
    {
        var part = this.CopyAt(position);
        part.properties = properties;
        part.velocity = gear
            ? new(VELOCITY_X_MIN, properties.bounceHeight)
            : new(Chance.Float(VELOCITY_X_MIN, VELOCITY_X_MAX), Chance.Float(VELOCITY_Y_MIN, VELOCITY_Y_MAX));
        return part;
    }

    public override void OnParry(AbstractPlayerController player)
    {
        if (getNewWeapon)
        {
            Die();
            return;
        }
        // Gives back the full upward throw, which is the bounce.
        accumulatedGravity = 0;
        // A parryCount of 3 gives three plain bounces; the fourth parry arms the gear.
        if (++parryCounter <= properties.parryCount)
            return;
        animator!.Play("Armed");
        FrameDelayedCallback(() => getNewWeapon = true, FramesToArm);
    }

    protected override void EachStep()
    {
        base.EachStep();
        transform.Position2D += (velocity + new Vector2(-properties.bounceSpeed, accumulatedGravity)) * BrimbleTime.FixedDelta;
        accumulatedGravity += GRAVITY;
        if (transform.Position.Y < Bottom)
            Remove();
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        if (!getNewWeapon || dead || phase == CollisionPhase.Exit || hit.Transform.FindAbove<PlanePlayerController>() is not { } plane)
            return;
        plane.weaponManager.SwitchToWeapon(Weapon.plane_weapon_laser);
        PlayHere("level_flying_blimp_gear_caught");
        Die();
    }
}
