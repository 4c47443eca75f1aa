using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>What an image effect reads from and draws to. Temporary ones are taken and given back within one drawing.</summary>
public sealed class RenderSurface : IDisposable
{
    private const int MostSpares = 16, MostPendingDrawings = 32;

    private static readonly List<RenderSurface> Spares = [];
    private static readonly SKPaint Veil = new();

    private readonly GRRecordingContext? device;
    private readonly SKSurface surface;
    private readonly SKPointI corner;
    private SKImage? image;

    private RenderSurface(GRRecordingContext? device, SKSurface surface, SKPointI corner, int width, int height)
    {
        (this.device, this.surface, this.corner) = (device, surface, corner);
        (Width, Height) = (width, height);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Between its pixels it mixes them, or it shows the nearest.</summary>
    public bool IsSmooth { get; set; } = true;

    /// <summary>For what has to be drawn by hand.</summary>
    public SKCanvas Canvas => Surface.Canvas;

    internal SKSurface Surface
    {
        get
        {
            ForgetImage();
            return surface;
        }
    }

    private SKImage Image => image ??= surface.Snapshot();

    /// <summary>A temporary picture with anything on it; disposing gives it back.</summary>
    public static RenderSurface Take(int width, int height)
    {
        var device = View.Device;
        var spare = Spares.FindLastIndex(spare => spare.Width == width && spare.Height == height && spare.device == device);
        if (spare >= 0)
        {
            var found = Spares[spare];
            Spares.RemoveAt(spare);
            found.IsSmooth = true;
            return found;
        }
        var info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        var surface = (device is null ? null : SKSurface.Create(device, true, info)) ?? SKSurface.Create(info);
        return new(device, surface, default, width, height);
    }

    public void CopyTo(RenderSurface destination) => DrawTo(destination, ShaderFor(destination));

    /// <summary>Through one pass of a material, which sees this picture as its "picture".</summary>
    public void DrawTo(RenderSurface destination, Material material, int pass = 0)
    {
        using var source = ShaderFor(destination);
        DrawTo(destination, material.Shade(source, new(0, 0, destination.Width, destination.Height), pass));
    }

    public void Dispose()
    {
        Spares.Add(this);
        ForgetSpares(but: MostSpares);
    }

    /// <summary>Between scenes: the spare ones go, and whatever else Skia and the driver have kept of past drawings.</summary>
    internal static void ForgetAll()
    {
        if (Window.Context is { } context && View.Device is not null)
        {
            // A driver that draws on the processor holds the pages of each drawing in its queue until another one takes that place.
            var scraps = Enumerable.Range(0, MostPendingDrawings).Select(static _ => Take(20, 20)).ToList();
            scraps.ForEach(static scrap => scrap.Canvas.Clear());
            context.Flush(submit: true, synchronous: true);
            scraps.ForEach(static scrap => scrap.Dispose());
        }
        ForgetSpares(but: 0);
        Window.Context?.PurgeUnlockedResources(false);
        View.HasSpares = false;
    }

    /// <summary>A part of the screen, only to be drawn to.</summary>
    internal static RenderSurface Of(SKSurface screen, SKRectI part) => new(View.Device, screen, part.Location, part.Width, part.Height);

    /// <summary>A part of it, pixel on pixel.</summary>
    internal void LayOver(SKCanvas below, SKRectI part, float opacity)
    {
        // For a layer that is not see-through at all Skia would stop to compile another program.
        Veil.Color = Color.White.WithAlpha(MathF.Min(opacity, 254 / 255f)).ToSkia();
        below.Save();
        below.ResetMatrix();
        below.DrawImage(Image, part, part, new SKSamplingOptions(SKFilterMode.Nearest), Veil);
        below.Restore();
    }

    private static void ForgetSpares(int but)
    {
        while (Spares.Count > but)
        {
            Spares[0].ForgetImage();
            Spares[0].surface.Dispose();
            Spares.RemoveAt(0);
        }
    }

    private SKShader ShaderFor(RenderSurface destination) => SKShader.CreateImage(
        Image,
        SKShaderTileMode.Clamp,
        SKShaderTileMode.Clamp,
        new SKSamplingOptions(IsSmooth ? SKFilterMode.Linear : SKFilterMode.Nearest),
        SKMatrix.CreateScale((float)destination.Width / Width, (float)destination.Height / Height));

    private static void DrawTo(RenderSurface destination, SKShader shader)
    {
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
        var canvas = destination.Open();
        canvas.DrawRect(0, 0, destination.Width, destination.Height, paint);
        canvas.Restore();
        shader.Dispose();
    }

    private SKCanvas Open()
    {
        var canvas = Canvas;
        canvas.Save();
        canvas.Translate(corner.X, corner.Y);
        canvas.ClipRect(new(0, 0, Width, Height));
        return canvas;
    }

    private void ForgetImage()
    {
        image?.Dispose();
        image = null;
    }
}
