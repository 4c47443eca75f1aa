/*
 * Moves one star button leftwards on a sine wave until it passes the left edge, with the numbers
 * that Create hands to it.
 */
using System.Numerics;

namespace Game;

/// <summary>A star button off the moon. It crosses the sky in waves.</summary>
public sealed class FlyingBlimpLevelStars : AbstractProjectile
{
    private const float OffStage = -840;

    private LevelProperties.FlyingBlimp.Stars properties = null!;
    private float speed, angle;

    public FlyingBlimpLevelStars Create(Vector2 position, LevelProperties.FlyingBlimp.Stars properties)
    {
        var star = (FlyingBlimpLevelStars)Create(position, 0, new Vector2(1, Rand.PosOrNeg()));
        (star.properties, star.speed) = (properties, properties.speedX);
        return star;
    }

    protected override void EachStep()
    {
        base.EachStep();
        // The base step can end the star, and the rise below is not scaled by time, so a zero step
        // would still lift it.
        if (dead || BrimbleTime.FixedDelta == 0)
            return;
        angle += properties.speedY * BrimbleTime.FixedDelta;
        transform.AddPosition(-speed * BrimbleTime.FixedDelta, MathF.Sin(angle) * properties.sineSize);
        if (transform.Position.X <= OffStage)
            Die();
    }
}
