using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>What a sprite shows, in its drawing's own coordinates (y down), ready to become pixels at any sharpness.</summary>
internal sealed class Sketch
{
    private const int MostPixels = 4096;

    // That of 1,440 lines: nobody misses what a finer screen could show beyond it.
    private const float MostSharpnessMissed = 2;

    private readonly Action<SKCanvas> draw;
    private readonly SKRect drawn;

    public Sketch(SKRect frame, SKRect drawn, Vector2? pivot, Action<SKCanvas> draw)
    {
        (Frame, this.drawn, this.draw) = (frame, drawn, draw);
        var share = pivot ?? new(0.5f, 0.5f);
        Pivot = new(frame.Left + frame.Width * share.X, frame.Bottom - frame.Height * share.Y);
    }

    public SKRect Frame { get; }

    public SKPoint Pivot { get; }

    public bool IsPaper { get; init; }

    /// <summary>What is drawn up to the frame ends there with a clean cut, to be laid beside others.</summary>
    public bool IsFramed { get; init; }

    public bool Repeats { get; init; }

    /// <summary>
    /// Pixels for each that the screen needs; letters have more, because they may stand between two pixels and stay crisp.
    /// </summary>
    public float Fineness { get; init; } = 1;

    /// <summary>Pixels made by code: shown one by one, whatever the screen.</summary>
    public bool IsPixels { get; init; }

    private float MostScale => MostPixels / MathF.Max(Frame.Width, Frame.Height);

    public static Sketch StandIn()
    {
        var frame = new SKRect(-32, -32, 32, 32);
        return new(frame, frame, null, canvas => Drawing.StandIn.Root.Draw(canvas, true)) { IsPaper = true };
    }

    public bool IsTooLargeFor(float sharpness) => !IsPixels && MathF.Min(sharpness, MostSharpnessMissed) > MostScale;

    public Raster Rasterise(float sharpness)
    {
        var scale = IsPixels ? 1 : MathF.Min(sharpness * Fineness, MostScale);

        // A framed picture has a whole number of pixels from edge to edge, so that two of them laid side by side show no seam.
        // The pixels of a loose one begin at the drawing's zero, so that it stays sharp where it was drawn.
        var (width, height) = ((int)MathF.Max(1, MathF.Round(Frame.Width * scale)), (int)MathF.Max(1, MathF.Round(Frame.Height * scale)));
        var density = IsFramed ? new Vector2(width / Frame.Width, height / Frame.Height) : new(scale);
        var zero = IsFramed ? Frame.Location : SKPoint.Empty;
        var (cutLeft, cutRight) = (IsFramed && drawn.Left <= Frame.Left, IsFramed && drawn.Right >= Frame.Right);
        var (cutTop, cutBottom) = (IsFramed && drawn.Top <= Frame.Top, IsFramed && drawn.Bottom >= Frame.Bottom);
        var area = Repeats ? new(0, 0, width, height) : new SKRectI(
            cutLeft ? 0 : (int)MathF.Floor((drawn.Left - zero.X) * density.X) - 1,
            cutTop ? 0 : (int)MathF.Floor((drawn.Top - zero.Y) * density.Y) - 1,
            cutRight ? width : (int)MathF.Ceiling((drawn.Right - zero.X) * density.X) + 1,
            cutBottom ? height : (int)MathF.Ceiling((drawn.Bottom - zero.Y) * density.Y) + 1);
        var margin = Repeats ? 0 : 1;

        var picture = new SKBitmap(new SKImageInfo(area.Width + 2 * margin, area.Height + 2 * margin));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear();
            canvas.Translate(margin - area.Left, margin - area.Top);
            canvas.Scale(density.X, density.Y);
            canvas.Translate(-zero.X, -zero.Y);
            draw(canvas);
        }
        if (IsPaper)
            Paper.AddGrain(picture, scale);
        if (margin > 0)
            SpreadEdges(picture, cutLeft, cutTop, cutRight, cutBottom);

        var origin = new Vector2((Pivot.X - zero.X) * density.X, (Pivot.Y - zero.Y) * density.Y)
            - new Vector2(area.Left - margin, area.Top - margin);
        var patch = Patch.Around(new(margin, margin, margin + area.Width, margin + area.Height), origin, density);
        var castsShadow = IsPaper && !Repeats && (!IsFramed || Frame.Contains(drawn));
        return castsShadow
            ? new(sharpness, picture, patch, Paper.Shadow(picture, density, origin, out var shadowPatch), shadowPatch)
            : new(sharpness, picture, patch, null, default);
    }

    /// <summary>Where the drawing goes on to its edge, the neighbours of the outermost pixels must not shine in.</summary>
    private static unsafe void SpreadEdges(SKBitmap picture, bool left, bool top, bool right, bool bottom)
    {
        var (width, height) = (picture.Width, picture.Height);
        var pixels = new Span<uint>((void*)picture.GetPixels(), width * height);
        for (var y = 0; y < height; y++)
        {
            if (left)
                pixels[y * width] = pixels[y * width + 1];
            if (right)
                pixels[y * width + width - 1] = pixels[y * width + width - 2];
        }
        if (top)
            pixels.Slice(width, width).CopyTo(pixels);
        if (bottom)
            pixels.Slice((height - 2) * width, width).CopyTo(pixels[((height - 1) * width)..]);
    }
}
