namespace Game;

/// <summary>Four sides; whether they are distances or coordinates is up to whoever holds them.</summary>
public sealed class BrimbleBounds(float left, float right, float top, float bottom)
{
    public float left = left;
    public float right = right;
    public float top = top;
    public float bottom = bottom;

    public BrimbleBounds()
        : this(0, 0, 0, 0) { }

    /// <summary>Distances from the middle of the rectangle.</summary>
    public BrimbleBounds(Rect rect)
        : this(rect.Width / 2, rect.Width / 2, rect.Height / 2, rect.Height / 2) { }

    public static implicit operator BrimbleBounds(Rect rect) => new(rect);

    public BrimbleBounds Copy() => new(left, right, top, bottom);
}
