using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>A letter of a <see cref="Text"/> where it stands, for effects that move single letters.</summary>
public struct Character
{
    /// <summary>Its four corners around the object, in turn; 0 and 2 lie opposite each other.</summary>
    public Corners Corners;

    /// <summary>The height on which it stands.</summary>
    public float Baseline;

    internal Color? Color;
    internal Sprite? Picture, Outline;

    /// <summary>Blanks and line breaks are letters too, but there is nothing to see.</summary>
    public readonly bool IsVisible => Picture is not null;

    public readonly Vector2 Center => (Corners[0] + Corners[2]) / 2;

    public void Move(Vector2 by)
    {
        foreach (ref var corner in (Span<Vector2>)Corners)
            corner += by;
    }

    public void Turn(float degrees, Vector2 about)
    {
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), about);
        foreach (ref var corner in (Span<Vector2>)Corners)
            corner = Vector2.Transform(corner, turn);
    }
}

[InlineArray(4)]
public struct Corners
{
    private Vector2 first;

    internal static Corners Of(Rect frame)
    {
        var corners = default(Corners);
        (corners[0], corners[1], corners[2], corners[3]) = (frame.Min, new(frame.MinX, frame.MaxY), frame.Max, new(frame.MaxX, frame.MinY));
        return corners;
    }
}
