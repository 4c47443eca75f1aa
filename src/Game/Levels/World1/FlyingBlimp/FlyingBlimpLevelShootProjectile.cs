/*
 * Flies a shot left from speedMin, faster with each step, and ends it on reaching speedMax.
 */
using System.Numerics;

namespace Game;

/// <summary>A ball of wool that gets ever faster, until there is nothing left of it.</summary>
public sealed class FlyingBlimpLevelShootProjectile : AbstractProjectile
{
    private LevelProperties.FlyingBlimp.Shoot properties = null!;
    private float velocity;

    public FlyingBlimpLevelShootProjectile Create(Vector2 position, LevelProperties.FlyingBlimp.Shoot properties)
    {
        var shot = this.CopyAt(position);
        (shot.properties, shot.velocity) = (properties, properties.speedMin);
        return shot;
    }

    protected override void EachStep()
    {
        base.EachStep();
        // A dead shot stays where it stopped.
        if (dead)
            return;
        // accelerationTime is the speed gained per second: from 100 to 500 at 200 takes two
        // seconds.
        velocity += properties.accelerationTime * BrimbleTime.FixedDelta;
        transform.AddPosition(x: -velocity * BrimbleTime.FixedDelta);
        if (velocity >= properties.speedMax)
            Die();
    }
}
