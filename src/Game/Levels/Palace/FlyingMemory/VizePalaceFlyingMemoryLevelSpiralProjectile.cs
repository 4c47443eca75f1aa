using System.Numerics;

namespace Game;

/// <summary>Winds outwards round the place where it was sung.</summary>
public sealed class VizePalaceFlyingMemoryLevelSpiralProjectile : BasicProjectile
{
    private Vector2 rotationBase;
    private float degreesASecond, radius;

    /// <param name="rotationSpeed">Turns a second.</param>
    /// <param name="direction">1 is with the clock.</param>
    public void Create(Vector2 position, float rotation, float speed, float rotationSpeed, int direction)
    {
        var shot = (VizePalaceFlyingMemoryLevelSpiralProjectile)Create(position, rotation, speed);
        (shot.rotationBase, shot.degreesASecond) = (position, rotationSpeed * (direction == 1 ? -360 : 360));
    }

    protected override void Move()
    {
        if (Speed == 0)
            Log.Once(LogLevel.Information, "[Basic Projectile] Speed is 0", this);
        radius += Speed * BrimbleTime.FixedDelta;
        transform.Angle += degreesASecond * BrimbleTime.FixedDelta;
        transform.Position2D = rotationBase + transform.Right.AsVector2() * radius;
    }
}
