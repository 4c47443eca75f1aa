/*
 * Homes on a player until the timer set in Create switches the homing off, after which EachStep
 * takes over and flies the star straight on along its last heading.
 */
using System.Numerics;

namespace Game;

/// <summary>One of the archer's stars. It hunts a player until it is shot down, or tires and flies straight on.</summary>
public sealed class FlyingBlimpLevelArrowProjectile : HomingProjectile
{
    private const float TrailsPerSecond = 10;

    public Effect trailTemplate = null!;

    private float speed;

    /// <summary>
    /// While it hunts, a star may leave the screen and come back; afterwards leaving is final.
    /// </summary>
    protected override bool DestroyedAfterLeavingScreen => !HomingEnabled;

    public FlyingBlimpLevelArrowProjectile Create(Vector2 position, float angle, LevelProperties.FlyingBlimp.Sagittarius tuning)
    {
        // Turned into one number here, so that the homing and the timer below share it.
        float timeToDeath = tuning.homingDurationRange;
        var star = (FlyingBlimpLevelArrowProjectile)Create(
            position, angle, tuning.arrowInitialSpeed, tuning.homingSpeed, tuning.homingRotation, timeToDeath, tuning.homingDelay,
            PlayerManager.GetNext());
        star.speed = tuning.homingSpeed;
        star.GiveHealth(tuning.arrowHP, star.Die);
        star.DoAfter(timeToDeath, () => star.HomingEnabled = false);
        return star;
    }

    protected override void WhenDead() => transform.Angle = -90;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        EveryTick(TrailsPerSecond, _ => trailTemplate.Create(transform.Position));
    }

    protected override void EachStep()
    {
        base.EachStep();
        // speed is the homing speed again, so the star keeps its pace when the hunt ends.
        if (!HomingEnabled && !dead)
            transform.Position += transform.Right * (speed * BrimbleTime.FixedDelta);
    }
}
