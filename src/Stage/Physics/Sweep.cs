using System.Numerics;

namespace Stage;

/// <summary>
/// One convex piece moving in a straight line until it touches another; without a direction it tells whether they touch where they are.
/// No physics library is behind this: they keep a margin between shapes that suits one size of world, while a fight is measured in
/// pixels, a map is thirteen units wide, and feet are put exactly on what a sweep has found.
/// </summary>
internal ref struct Sweep
{
    /// <summary>The two overlapped from the beginning. Moving the mover by Depth along Normal would part them.</summary>
    public bool StartedInside { get; private set; }
    public float Depth { get; private set; } = float.MaxValue;

    /// <summary>How far the mover came, and the point of the target's surface that it touched.</summary>
    public float Distance { get; private set; }
    public Vector2 Point { get; private set; }

    /// <summary>Out of the target, towards the mover.</summary>
    public Vector2 Normal { get; private set; }

    private readonly Convex mover;
    private readonly Convex target;
    private readonly Vector2 direction;
    private readonly float skin;
    private float enter = float.NegativeInfinity;
    private float leave;

    private Sweep(Convex mover, Vector2 direction, float distance, Convex target, bool grazes)
    {
        this.mover = mover;
        this.target = target;
        this.direction = direction;
        leave = distance;
        skin = mover.Rounding + target.Rounding;
        if (!grazes)
            skin = -skin;
    }

    public static bool Touch(Convex one, Convex other) => Cast(one, Vector2.Zero, 0, other, true, out _);

    /// <param name="direction">Of length 1, or none.</param>
    /// <param name="grazes">
    /// Whether passing along a surface touches it. For a ray it does, or it would slip between two tiles; a body slides along its floor.
    /// </param>
    public static bool Cast(Convex mover, Vector2 direction, float distance, Convex target, bool grazes, out Sweep sweep)
    {
        sweep = new Sweep(mover, direction, distance, target, grazes);
        return mover.Radius > 0 || target.Radius > 0 ? sweep.Round() : sweep.Straight();
    }

    // Shapes with corners touch while their shadows touch on every axis that could part them.
    private bool Straight()
    {
        // The axes of the world settle upright boxes, and give edges their ends.
        if (!Meet(Vector2.UnitX) || !Meet(Vector2.UnitY) || !MeetAcrossSides(mover.Points) || !MeetAcrossSides(target.Points))
            return false;
        StartedInside = enter <= 0;
        if (StartedInside)
            return true;

        var (face, min, max) = target.Side(Normal);
        var (_, right, left) = mover.Side(-Normal);
        var tangent = Convex.Perpendicular(Normal);
        var moved = Vector2.Dot(direction, tangent) * Distance;
        var middle = (MathF.Max(min, moved - left) + MathF.Min(max, moved - right)) / 2;
        Point = tangent * middle + Normal * face;
        return true;
    }

    private bool MeetAcrossSides(ReadOnlySpan<Vector2> points)
    {
        for (var i = 0; i < points.Length; i++)
        {
            var side = points[(i + 1) % points.Length] - points[i];
            if (side.X != 0 && side.Y != 0 && !Meet(Convex.Perpendicular(Vector2.Normalize(side))))
                return false;
        }
        return true;
    }

    private bool Meet(Vector2 axis)
    {
        var speed = Vector2.Dot(direction, axis);
        if (speed < 0)
            (speed, axis) = (-speed, -axis);
        var (back, front) = mover.Extent(axis);
        var (near, far) = target.Extent(axis);
        var ahead = near - front;
        var behind = back - far;
        var overlap = -MathF.Max(ahead, behind);
        if (overlap < -skin && (speed == 0 || ahead < behind))
            return false;

        if (enter <= 0 && overlap < Depth)
        {
            Depth = overlap;
            Normal = ahead > behind ? -axis : axis;
        }
        if (speed == 0)
            return true;
        var enters = (ahead - skin) / speed;
        if (enters > enter)
        {
            enter = enters;
            if (enter > 0)
            {
                Distance = MathF.Max(0, ahead / speed);
                Normal = -axis;
            }
        }
        leave = MathF.Min(leave, (skin - behind) / speed);
        return enter <= leave;
    }

    // With a circle on either side, a point moves towards an outline that the radius has made wider.
    private bool Round()
    {
        var circleMoves = mover.Radius > 0;
        var reach = mover.Radius + target.Radius;
        var (center, travel) = circleMoves ? (mover.Points[0], direction) : (target.Points[0], -direction);
        var outline = circleMoves ? target.Points : mover.Points;

        if (!RoundOverlaps(center, outline, reach) && !RoundMeets(center, travel, outline, reach))
            return false;
        if (!circleMoves)
        {
            Normal = -Normal;
            Point = center;
        }
        Point += Normal * target.Radius;
        return true;
    }

    private bool RoundOverlaps(Vector2 center, ReadOnlySpan<Vector2> outline, float reach)
    {
        var nearest = outline[0];
        var away = float.MaxValue;
        var within = outline.Length > 2;
        var turn = 0f;
        for (var i = 0; i < outline.Length; i++)
        {
            var side = outline[(i + 1) % outline.Length] - outline[i];
            var to = center - outline[i];
            var on = outline[i] + side * Math.Clamp(Vector2.Dot(to, side) / MathF.Max(side.LengthSquared(), float.Epsilon), 0, 1);
            if (Vector2.Distance(center, on) < away)
                (nearest, away) = (on, Vector2.Distance(center, on));

            var lean = side.X * to.Y - side.Y * to.X;
            within &= lean * turn >= 0;
            turn += lean;
        }

        StartedInside = within || away <= reach + skin;
        Depth = within ? reach + away : reach - away;
        Normal = away == 0 ? Vector2.UnitY : (within ? nearest - center : center - nearest) / away;
        return StartedInside;
    }

    private bool RoundMeets(Vector2 center, Vector2 travel, ReadOnlySpan<Vector2> outline, float reach)
    {
        Distance = float.MaxValue;
        for (var i = 0; i < outline.Length; i++)
        {
            var corner = outline[i];
            var to = corner - center;
            var along = Vector2.Dot(to, travel);
            var aside = (to - travel * along).Length();
            if (along > 0 && aside <= reach + skin)
            {
                var distance = along - MathF.Sqrt(MathF.Max(0, reach * reach - aside * aside));
                if (distance < Distance)
                    Found(distance, corner, Vector2.Normalize(center + travel * distance - corner));
            }

            var side = outline[(i + 1) % outline.Length] - corner;
            var length = side.Length();
            if (length == 0)
                continue;
            side /= length;
            var normal = Convex.Perpendicular(side);
            var height = -Vector2.Dot(to, normal);
            if (height < 0)
                (height, normal) = (-height, -normal);
            var speed = -Vector2.Dot(travel, normal);
            if (speed <= 0 || height < reach - MathF.Abs(skin) || height - reach - skin > speed * leave)
                continue;
            var until = MathF.Max(0, (height - reach) / speed);
            var at = Vector2.Dot(travel * until - to, side);
            if (until < Distance && at >= 0 && at <= length)
                Found(until, corner + side * at, normal);
        }
        return Distance <= leave;
    }

    private void Found(float distance, Vector2 point, Vector2 normal)
    {
        Distance = MathF.Max(0, distance);
        Point = point;
        Normal = normal;
    }
}
