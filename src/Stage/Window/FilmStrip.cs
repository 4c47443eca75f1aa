/*
 * Copies a surface's picture at each Add and, on Save, lays the copies out in equal cells, row by
 * row in that order, as one PNG.
 */
using SkiaSharp;

namespace Stage;

/// <summary>Moments of a run, side by side in one picture.</summary>
public sealed class FilmStrip
{
    private const int Gap = 8, MostInRow = 4;

    private readonly List<SKBitmap> moments = [];

    public int Count => moments.Count;

    public void Add(SKSurface surface)
    {
        using var moment = surface.Snapshot();
        moments.Add(SKBitmap.FromImage(moment));
    }

    /// <summary>Writes a PNG, in rows like a page of a comic.</summary>
    public void Save(string path)
    {
        // The largest picture sets the cell, as the window may change size between moments. Max
        // throws on an empty list; Rehearsal.End saves only when Count is above 0.
        var (width, height) = (moments.Max(static moment => moment.Width) + Gap, moments.Max(static moment => moment.Height) + Gap);
        var columns = Math.Min(moments.Count, MostInRow);
        // Rounds up: 6 moments in 4 columns make (6 + 3) / 4 = 2 rows.
        var rows = (moments.Count + columns - 1) / columns;
        using var strip = SKSurface.Create(new SKImageInfo(columns * width - Gap, rows * height - Gap));
        for (var i = 0; i < moments.Count; i++)
            strip.Canvas.DrawBitmap(moments[i], i % columns * width, i / columns * height, SKSamplingOptions.Default);
        using var picture = strip.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        // A bare "shots.png" has an empty directory name, which CreateDirectory rejects, hence the
        // full path first.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        png.SaveTo(file);
    }
}
