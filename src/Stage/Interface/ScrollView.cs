using System.Numerics;

namespace Stage;

/// <summary>Shows of what is in it as much as its rectangle holds. The first child is moved up and down, by the mouse wheel too.</summary>
[OnePerObject]
public sealed class ScrollView : Component
{
    private const float WheelStep = 60;

    /// <summary>From 0, the end, to 1, the beginning.</summary>
    public float Position = 1;

    internal Rect Area
    {
        get
        {
            if (Transform is not RectTransform own)
                return default;
            var (one, other) = (own.ToWorld(new(own.Rect.Min, 0)), own.ToWorld(new(own.Rect.Max, 0)));
            return new(MathF.Min(one.X, other.X), MathF.Min(one.Y, other.Y), MathF.Max(one.X, other.X), MathF.Max(one.Y, other.Y));
        }
    }

    protected internal override void EachFrameLate()
    {
        if (Transform is not RectTransform own || own.Children.Count == 0 || own.Children[0] is not RectTransform content)
            return;
        var hidden = MathF.Max(0, content.Rect.Height - own.Rect.Height);
        if (hidden > 0 && own.IsAt(Input.MousePosition))
            Position += Input.MouseWheel * WheelStep / hidden;
        Position = Math.Clamp(Position, 0, 1);
        (content.AnchorMin, content.AnchorMax) = (content.AnchorMin with { Y = 1 }, content.AnchorMax with { Y = 1 });
        content.Pivot = content.Pivot with { Y = 1 };
        content.AnchoredPosition = content.AnchoredPosition with { Y = hidden * (1 - Position) };
    }
}
