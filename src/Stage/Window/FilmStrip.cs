using SkiaSharp;

namespace Stage;

/// <summary>Moments of a run, side by side in one picture.</summary>
public sealed class FilmStrip
{
    private const int Gap = 8;

    private readonly List<SKBitmap> moments = [];

    public int Count => moments.Count;

    public void Add(SKSurface surface)
    {
        using var moment = surface.Snapshot();
        moments.Add(SKBitmap.FromImage(moment));
    }

    /// <summary>Writes a PNG.</summary>
    public void Save(string path)
    {
        var width = moments.Sum(moment => moment.Width + Gap) - Gap;
        using var strip = SKSurface.Create(new SKImageInfo(width, moments.Max(moment => moment.Height)));
        var x = 0;
        foreach (var moment in moments)
        {
            strip.Canvas.DrawBitmap(moment, x, 0, SKSamplingOptions.Default);
            x += moment.Width + Gap;
        }
        using var picture = strip.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        png.SaveTo(file);
    }
}
