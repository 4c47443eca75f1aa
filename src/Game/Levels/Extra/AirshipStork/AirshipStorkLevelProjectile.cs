using System.Numerics;

namespace Game;

/// <summary>A pinwheel: it circles the place where it was let go, ever wider, until it leaves the picture above or below.</summary>
public sealed class AirshipStorkLevelProjectile : BasicProjectile
{
    private const int Clockwise = 1;
    private const float EdgeY = 360;

    private Vector2 pivot;
    private float radius, radians, radiansPerSecond;

    /// <param name="rotationSpeed">Turns a second.</param>
    public AirshipStorkLevelProjectile Create(Vector2 position, float rotation, float speed, float rotationSpeed, int direction)
    {
        var shot = (AirshipStorkLevelProjectile)Create(position, rotation, speed);
        (shot.pivot, shot.radians) = (position, float.DegreesToRadians(rotation));
        shot.radiansPerSecond = (direction == Clockwise ? -MathF.Tau : MathF.Tau) * rotationSpeed;
        return shot;
    }

    protected override void Move()
    {
        radius += Speed * BrimbleTime.FixedDelta;
        radians += radiansPerSecond * BrimbleTime.FixedDelta;
        transform.Position2D = pivot + radius * new Vector2(MathF.Cos(radians), MathF.Sin(radians));
        if (MathF.Abs(transform.Position.Y) > EdgeY)
            Die();
    }
}
