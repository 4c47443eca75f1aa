using System.Numerics;

namespace Stage;

/// <summary>
/// Carries the interface: all renderers below its object are drawn with it, one sibling after the other, the first behind.
/// It lies over the whole window, or before one camera, or somewhere in the world.
/// </summary>
[OnePerObject]
public sealed class Canvas : Renderer
{
    /// <summary>Shows the canvas over the whole of its view, effects included; without one it lies over the window.</summary>
    public Camera? Camera;

    /// <summary>It stays where its object stands, and all cameras show it, or only its own.</summary>
    public bool IsInWorld;

    // From back to front. A group that fades or is cut off has its opacity or its edge in place of its first piece, and 0 behind its last.
    private readonly List<(Renderer? Piece, float Opacity, ScrollView? Edge)> pieces = [];

    protected internal override Rect LocalBounds => (Transform as RectTransform)?.Rect ?? default;

    internal bool IsOverlay => !IsInWorld && !Camera.IsAlive;

    internal override bool IsShownBy(Camera camera) =>
        !IsOnCanvas && (Camera.IsAlive ? Camera == camera : IsInWorld && (camera.Layers & (1u << SceneObject.Layer)) != 0);

    /// <summary>From a point of the window, counted from its upper left.</summary>
    internal Vector3 ToWorld(Vector2 point)
    {
        var camera = Camera.IsAlive ? Camera : IsInWorld ? Stage.Camera.Main : null;
        if (camera is not null)
            return camera.ScreenToWorld(new(point.X, Window.Height - point.Y));
        var place = (point - new Vector2(Window.Width, Window.Height) / 2) * LocalBounds.Height / Window.Height;
        return new(place.X, -place.Y, 0);
    }

    protected internal override void WhenCreated()
    {
        base.WhenCreated();
        if (Transform is not RectTransform)
            Log.Error("A canvas needs an interface rectangle for its object", this);
        Fit();
    }

    protected internal override void Draw(Batch batch, in Matrix3x2 placement)
    {
        for (var i = 0; i < pieces.Count; i++)
        {
            var (piece, opacity, edge) = pieces[i];
            if (piece is not null)
                piece.DrawOn(batch);
            else if (opacity == 0)
                batch.End();
            else if (edge is not null)
                batch.BeginClip(edge.Area);
            else
                batch.BeginLayer(AreaOfGroup(i), opacity);
        }
    }

    /// <summary>Follows the window or the camera.</summary>
    internal void Fit()
    {
        if (IsInWorld || Transform is not RectTransform rectangle || Transform.Parent?.FindAbove<Canvas>() is not null)
            return;
        var size = new Vector2(Window.DesignWidth, Window.DesignHeight);
        var (place, scale) = (Vector2.Zero, 1f);
        if (Camera.IsAlive)
            (place, scale) = (Camera.Bounds.Center, Camera.Bounds.Height / size.Y);
        else
        {
            // What fits into the main picture fits in here, however wide the bars around that are.
            var window = new Vector2(Window.Width, Window.Height);
            size = window * size.Y / (Stage.Camera.Main?.PixelsOn(window).Height ?? MathF.Min(window.Y, window.X / Stage.Camera.Aspect));
        }

        (rectangle.AnchorMin, rectangle.AnchorMax, rectangle.SizeDelta) = (Anchor.Center, Anchor.Center, size);
        rectangle.Position = new(place + (rectangle.Pivot - Anchor.Center) * size * scale, rectangle.Position.Z);
        var around = rectangle.Parent?.WorldScale ?? Vector3.One;
        rectangle.LocalScale = new(scale / around.X, scale / around.Y, 1);
    }

    /// <summary>Finds what is to be drawn on it.</summary>
    internal void Gather()
    {
        pieces.Clear();
        if (SceneObject.ActiveInHierarchy)
            Gather(Transform, true);
    }

    private void Gather(Transform from, bool shown)
    {
        var alpha = from.SceneObject.Get<CanvasGroup>() is { Enabled: true } group ? group.Alpha : 1;
        shown &= alpha > 0;
        var fades = shown && alpha < 1;
        if (fades)
            pieces.Add((null, alpha, null));
        foreach (var component in from.SceneObject.Components)
        {
            if (component is Canvas canvas)
                shown &= canvas.Enabled;
            if (component == this || component is not Renderer piece)
                continue;
            piece.MarkOnCanvas();
            if (shown && piece.Enabled && piece is not Canvas)
                pieces.Add((piece, 1, null));
        }
        var edge = shown ? from.SceneObject.Get<ScrollView>() : null;
        if (edge is not null)
            pieces.Add((null, 1, edge));
        foreach (var child in from.ChildList)
            if (child.SceneObject.ActiveInHierarchy)
                Gather(child, shown);
        if (edge is not null)
            pieces.Add((null, 0, null));
        if (fades)
            pieces.Add((null, 0, null));
    }

    private Rect AreaOfGroup(int begin)
    {
        Rect? area = null;
        for (var (i, depth) = (begin + 1, 1); depth > 0; i++)
            if (pieces[i].Piece is { } piece)
                area = area?.Union(piece.Area) ?? piece.Area;
            else
                depth += pieces[i].Opacity > 0 ? 1 : -1;
        return area ?? default;
    }
}
