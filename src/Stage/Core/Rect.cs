/*
 * Holds a rectangle as its four edges and derives the rest from them; nothing sorts the edges, so
 * Contains and Overlaps rely on each minimum not exceeding its maximum.
 */
using System.Numerics;

namespace Stage;

/// <summary>An upright rectangle in a space whose y axis points up.</summary>
public readonly record struct Rect(float MinX, float MinY, float MaxX, float MaxY)
{
    public float Width => MaxX - MinX;
    public float Height => MaxY - MinY;
    public Vector2 Center => new((MinX + MaxX) / 2, (MinY + MaxY) / 2);
    public Vector2 Size => new(Width, Height);
    public Vector2 Min => new(MinX, MinY);
    public Vector2 Max => new(MaxX, MaxY);

    public static Rect Around(Vector2 center, Vector2 size) =>
        new(center.X - size.X / 2, center.Y - size.Y / 2, center.X + size.X / 2, center.Y + size.Y / 2);

    public bool Contains(Vector2 point) => point.X >= MinX && point.X <= MaxX && point.Y >= MinY && point.Y <= MaxY;

    /// <summary>
    /// Touching edges count: x from 0 to 2 overlaps x from 2 to 5.
    /// </summary>
    public bool Overlaps(Rect other) =>
        MinX <= other.MaxX && other.MinX <= MaxX && MinY <= other.MaxY && other.MinY <= MaxY;

    /// <summary>
    /// Each side moves by the amount, so a width of 4 grown by 1 becomes 6; a negative amount
    /// shrinks it.
    /// </summary>
    public Rect Grown(float by) => new(MinX - by, MinY - by, MaxX + by, MaxY + by);

    public Rect Moved(Vector2 by) => new(MinX + by.X, MinY + by.Y, MaxX + by.X, MaxY + by.Y);

    public Rect Union(Rect other) =>
        new(MathF.Min(MinX, other.MinX), MathF.Min(MinY, other.MinY), MathF.Max(MaxX, other.MaxX), MathF.Max(MaxY, other.MaxY));
}
