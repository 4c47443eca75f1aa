/*
 * Outlines a rectangle centred on the offset; resizing only marks it stale, until the base class
 * next places it.
 */
using System.Numerics;

namespace Stage;

public sealed class BoxCollider : Collider
{
    [field: Authored]
    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = Vector2.One;

    private protected override void Outline(List<Vector2> points)
    {
        // Without points the collider has no pieces, so it touches and stops nothing.
        if (Size.X == 0 || Size.Y == 0)
            return;
        var half = Size / 2;
        points.Add(-half);
        points.Add(new(half.X, -half.Y));
        points.Add(half);
        points.Add(new(-half.X, half.Y));
    }
}
