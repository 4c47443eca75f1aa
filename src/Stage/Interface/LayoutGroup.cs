using System.Numerics;

namespace Stage;

/// <summary>Lays the active rectangles under its object one after the other, each as large as it wants to be.</summary>
public abstract class LayoutGroup : Component
{
    public float PaddingLeft, PaddingRight, PaddingTop, PaddingBottom;
    public float Spacing;

    /// <summary>Makes its own rectangle as large as what is in there.</summary>
    public bool FitsContent;

    /// <summary>If that would be wider, all of it is shown smaller.</summary>
    public float MostWidth = float.PositiveInfinity;

    public float PreferredHeight => Measure().Y;

    /// <summary>(1, 0) or (0, 1).</summary>
    protected abstract Vector2 Direction { get; }

    private Vector2 Paddings => new(PaddingLeft + PaddingRight, PaddingTop + PaddingBottom);

    /// <summary>Late, so that it sees the texts of this frame.</summary>
    protected internal override void EachFrameLate() => LayOut();

    /// <summary>What is first shown in the middle of a frame is seen before its own turn comes.</summary>
    protected internal override void WhenEnabled() => StartRoutine(layOut_cr());

    private IEnumerator<Wait> layOut_cr()
    {
        yield return Wait.EndOfFrame;
        LayOut();
    }

    private void LayOut()
    {
        if (Transform is not RectTransform own)
            return;
        if (FitsContent)
        {
            own.SizeDelta = Measure();
            if (MostWidth < float.PositiveInfinity)
                own.LocalScale = new(MathF.Min(1, MostWidth / own.SizeDelta.X));
        }
        var room = own.Rect.Size - Paddings;
        var (at, across) = (new Vector2(PaddingLeft, -PaddingTop), Vector2.One - Direction);
        foreach (var child in own.ChildList)
        {
            if (child is not RectTransform piece || !piece.SceneObject.Active)
                continue;
            var size = SizeOf(piece) * Direction + room * across;
            (piece.AnchorMin, piece.AnchorMax, piece.SizeDelta) = (Anchor.TopLeft, Anchor.TopLeft, size);
            piece.AnchoredPosition = at + new Vector2(size.X * piece.Pivot.X, -size.Y * (1 - piece.Pivot.Y));
            at += (size + new Vector2(Spacing)) * Direction * new Vector2(1, -1);
        }
    }

    private static Vector2 SizeOf(RectTransform piece)
    {
        var size = piece.SceneObject switch
        {
            var o when o.Get<LayoutGroup>() is { } group => group.Measure(),
            var o when o.Get<Text>() is { } text => new(text.PreferredWidth, text.PreferredHeight),
            _ => piece.Rect.Size,
        };
        return piece.SceneObject.Get<LayoutElement>() is { Enabled: true } wish
            ? new(wish.PreferredWidth ?? size.X, wish.PreferredHeight ?? size.Y)
            : size;
    }

    private Vector2 Measure()
    {
        var (along, across, count) = (Vector2.Zero, Vector2.Zero, 0);
        foreach (var child in Transform.ChildList)
        {
            if (child is not RectTransform piece || !piece.SceneObject.Active)
                continue;
            var size = SizeOf(piece);
            (along, across, count) = (along + size, Vector2.Max(across, size), count + 1);
        }
        return (along + new Vector2(Spacing * Math.Max(0, count - 1))) * Direction + across * (Vector2.One - Direction) + Paddings;
    }
}

public sealed class VerticalLayoutGroup : LayoutGroup
{
    protected override Vector2 Direction => Vector2.UnitY;
}

public sealed class HorizontalLayoutGroup : LayoutGroup
{
    protected override Vector2 Direction => Vector2.UnitX;
}
