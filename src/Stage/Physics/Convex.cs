using System.Numerics;

namespace Stage;

/// <summary>
/// A convex piece of a collider, in the world: the hull of its points, rounded by a radius. One point is a circle, two an edge.
/// </summary>
public readonly ref struct Convex
{
    public readonly ReadOnlySpan<Vector2> Points;
    public readonly float Radius;
    public readonly Rect Bounds;

    /// <summary>How much the rounding of numbers can add up to, this far from the origin.</summary>
    public readonly float Rounding;

    public Convex(ReadOnlySpan<Vector2> points, float radius = 0)
    {
        Points = points;
        Radius = radius;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var point in points)
        {
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        Bounds = new(min.X - radius, min.Y - radius, max.X + radius, max.Y + radius);
        var farthest = Vector2.Max(Vector2.Abs(Bounds.Min), Vector2.Abs(Bounds.Max));
        Rounding = 1e-6f * MathF.Max(farthest.X, farthest.Y);
    }

    public (float Min, float Max) Extent(Vector2 axis)
    {
        float min = float.MaxValue, max = float.MinValue;
        foreach (var point in Points)
        {
            var along = Vector2.Dot(point, axis);
            min = MathF.Min(min, along);
            max = MathF.Max(max, along);
        }
        return (min, max);
    }

    /// <summary>The corner or side that looks in a direction: how far out it lies, and from where to where along its tangent.</summary>
    public (float Face, float Min, float Max) Side(Vector2 direction)
    {
        var tangent = Perpendicular(direction);
        var face = Extent(direction).Max;
        float min = float.MaxValue, max = float.MinValue;
        foreach (var point in Points)
            if (Vector2.Dot(point, direction) >= face - Rounding)
            {
                min = MathF.Min(min, Vector2.Dot(point, tangent));
                max = MathF.Max(max, Vector2.Dot(point, tangent));
            }
        return (face, min, max);
    }

    public static Vector2 Perpendicular(Vector2 direction) => new(-direction.Y, direction.X);
}
