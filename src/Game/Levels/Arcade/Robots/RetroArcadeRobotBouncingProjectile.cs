/*
 * Moves as a BasicProjectile does and then, if bounce is set, mirrors its heading at the walls and
 * the ground and writes it back as the transform's angle.
 */
namespace Game;

/// <summary>If it bounces, then off walls and floor; it leaves by the top.</summary>
public sealed class RetroArcadeRobotBouncingProjectile : BasicProjectile
{
    public bool bounce;

    protected override float DestroyLifetime => -1;

    protected override void Move()
    {
        base.Move();
        if (!bounce)
            return;
        var (level, radius, place, way) = (Level.Current!, Get<CircleCollider>()!.Radius, transform.Position, transform.Right);
        // Turned just when heading outwards, so a shot still past the edge one step later is not
        // turned back again.
        if (way.X < 0 ? place.X < level.Left + radius : place.X > level.Right - radius)
            way.X = -way.X;
        if (way.Y < 0 && place.Y < level.Ground + radius)
            way.Y = -way.Y;
        transform.Angle = MathUtils.DirectionToAngle(way.AsVector2());
    }
}
