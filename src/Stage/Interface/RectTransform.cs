using System.Numerics;

namespace Stage;

/// <summary>
/// The place of an interface piece: a rectangle tied to the one around it. Its anchors are shares of that one; where the two anchors
/// differ, it grows and shrinks along.
/// </summary>
public sealed class RectTransform : Transform
{
    [Authored] private Vector2 anchorMin, anchorMax, pivot, sizeDelta;

    public RectTransform()
        : this(0)
    {
    }

    /// <param name="anchor">Where in the rectangle around it x and y begin.</param>
    /// <param name="pivot">The point of its own that stands there; if none is given, a corner piece hangs in its corner.</param>
    public RectTransform(
        float x,
        float y = 0,
        float width = 0,
        float height = 0,
        Vector2? anchor = null,
        Vector2? pivot = null,
        float angle = 0,
        float scale = 1)
    {
        anchorMin = anchorMax = anchor ?? Anchor.Center;
        this.pivot = pivot ?? anchorMin;
        sizeDelta = new(width, height);
        LocalPosition = new(x, y, 0);
        LocalEulerAngles = new(0, 0, angle);
        LocalScale = new(scale, scale, 1);
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(value, anchorMax, pivot, sizeDelta);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(anchorMin, value, pivot, sizeDelta);
    }

    /// <summary>The point that is placed, scaled and turned about, as a share of the rectangle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(anchorMin, anchorMax, value, sizeDelta);
    }

    /// <summary>The size, or what the rectangle has beyond the span of its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(anchorMin, anchorMax, pivot, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => new Vector2(LocalPosition.X, LocalPosition.Y) - AnchorIn(RectOf(Parent));
        set => LocalPosition = new(AnchorIn(RectOf(Parent)) + value, LocalPosition.Z);
    }

    /// <summary>The rectangle around the pivot.</summary>
    public Rect Rect => RectIn(RectOf(Parent));

    /// <summary>Covers the rectangle around it, but for a margin.</summary>
    public static RectTransform Fill(float margin = 0) =>
        new(0, 0, -2 * margin, -2 * margin) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };

    /// <param name="point">Of the window, counted from its upper left.</param>
    internal bool IsAt(Vector2 point) => Rect.Contains(FromWindow(point));

    internal Vector2 FromWindow(Vector2 point) => FromWorld(FindAbove<Canvas>()?.ToWorld(point) ?? default).AsVector2();

    internal override void Leave(Transform? before) => Follow(RectOf(before), RectOf(Parent));

    private static Rect RectOf(Transform? transform) => transform is RectTransform rectangle ? rectangle.Rect : default;

    private Vector2 AnchorIn(Rect around) => around.Min + around.Size * (anchorMin + (anchorMax - anchorMin) * pivot);

    private Rect RectIn(Rect around)
    {
        var size = around.Size * (anchorMax - anchorMin) + sizeDelta;
        return Rect.Around((Anchor.Center - pivot) * size, size);
    }

    private void Change(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 sizeDelta)
    {
        if ((anchorMin, anchorMax, pivot, sizeDelta) == (this.anchorMin, this.anchorMax, this.pivot, this.sizeDelta))
            return;
        var (anchored, before) = (AnchoredPosition, Rect);
        (this.anchorMin, this.anchorMax, this.pivot, this.sizeDelta) = (anchorMin, anchorMax, pivot, sizeDelta);
        AnchoredPosition = anchored;
        TellChildren(before);
    }

    /// <summary>The rectangle around this one became another; the distance to the anchors stays.</summary>
    private void Follow(Rect before, Rect now)
    {
        if (before == now)
            return;
        LocalPosition += new Vector3(AnchorIn(now) - AnchorIn(before), 0);
        TellChildren(RectIn(before));
    }

    private void TellChildren(Rect before)
    {
        var now = Rect;
        foreach (var child in ChildList)
            if (child is RectTransform rectangle)
                rectangle.Follow(before, now);
    }
}
