using SkiaSharp;

namespace Stage;

/// <content>What is drawn for a while within an area only, or on a layer that fades as a whole.</content>
public sealed partial class Batch
{
    private readonly Stack<(SKCanvas Below, RenderSurface? Layer, float Opacity)> begun = [];

    /// <summary>How many of them have not ended yet.</summary>
    internal int Depth => begun.Count;

    internal void BeginClip(Rect area)
    {
        Flush();
        begun.Push((canvas, null, 1));
        canvas.Save();
        canvas.ClipRect(ToSkia(area));
    }

    /// <summary>
    /// Skia's own layers are made to measure, and what grows as it fades would stop the game for each new size. This is a part of the same
    /// spare picture every time.
    /// </summary>
    internal void BeginLayer(Rect area, float opacity)
    {
        Flush();
        var (matrix, seen) = (canvas.TotalMatrix, canvas.DeviceClipBounds);
        var layer = RenderSurface.Take(Math.Max(seen.Right, (int)View.Size.X), Math.Max(seen.Bottom, (int)View.Size.Y));
        begun.Push((canvas, layer, opacity));
        canvas = layer.Canvas;
        canvas.Save();
        canvas.ClipRect(SKRectI.Intersect(SKRectI.Ceiling(matrix.MapRect(ToSkia(area)), outwards: true), seen));
        canvas.Clear();
        canvas.SetMatrix(matrix);
    }

    internal void End()
    {
        Flush();
        var (below, layer, opacity) = begun.Pop();
        var part = canvas.DeviceClipBounds;
        canvas.Restore();
        canvas = below;
        layer?.LayOver(below, part, opacity);
        layer?.Dispose();
    }

    private static SKRect ToSkia(Rect area) => new(area.MinX, area.MinY, area.MaxX, area.MaxY);
}
