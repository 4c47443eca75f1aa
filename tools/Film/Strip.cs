/*
 * Collects pictures of the stage and lays them out in a grid on numbered PNG pages. Add draws into
 * one reused surface and keeps a snapshot with its caption; Save later cuts the snapshots into
 * pages. The snapshots stay alive until Dispose, so saving has to be finished by then.
 */
using SkiaSharp;

namespace Tools;

/// <summary>Pictures of the stage with a line under each, on pages that fit a screen.</summary>
internal sealed class Strip(int width) : IDisposable
{
    private const int PageWidth = 1920, PageHeight = 1200, CaptionHeight = 22, Gap = 4;

    private readonly SKSurface screen = SKSurface.Create(new SKImageInfo(width, width * 9 / 16));
    private readonly List<(SKImage Picture, string Caption)> moments = [];

    public bool IsEmpty => moments.Count == 0;

    public void Add(string caption, Action<SKCanvas>? drawOver)
    {
        View.Draw(screen);
        drawOver?.Invoke(screen.Canvas);
        moments.Add((screen.Snapshot(), caption));
    }

    /// <returns>The files.</returns>
    public IEnumerable<string> Save(string path)
    {
        // Being an iterator, this writes each page only as the caller asks for the next file name;
        // without enumeration nothing is saved.
        using var typeface = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Interface/Fonts/Fraunces-SemiBold.ttf"));
        using var font = new SKFont(typeface, 15);
        using var chalk = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var (across, down) = (width + Gap, width * 9 / 16 + CaptionHeight);
        // At least one moment is needed, or the chunk size below is zero and Chunk throws. With a
        // width of 480, a page holds 4 columns and 1200 / 292 = 4 rows, so 16 pictures.
        var columns = Math.Min(moments.Count, PageWidth / width);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        foreach (var (number, page) in moments.Chunk(columns * (PageHeight / down)).Index())
        {
            // Rows are rounded up: 5 pictures in 4 columns make (5 + 3) / 4 = 2.
            using var sheet = SKSurface.Create(new SKImageInfo(columns * across - Gap, (page.Length + columns - 1) / columns * down));
            sheet.Canvas.Clear(SKColors.Black);
            foreach (var (i, (picture, caption)) in page.Index())
            {
                var (x, y) = (i % columns * across, i / columns * down);
                sheet.Canvas.DrawImage(picture, x, y, SKSamplingOptions.Default);
                sheet.Canvas.DrawText(caption[..font.BreakText(caption, width - 8)], x + 4, y + down - 6, SKTextAlign.Left, font, chalk);
            }
            // The first page keeps the path as given; for strip.png the second becomes
            // strip-2.png.
            var file = number == 0 ? path : $"{Path.ChangeExtension(path, null)}-{number + 1}.png";
            using var whole = sheet.Snapshot();
            using var png = whole.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(file, png.ToArray());
            yield return file;
        }
    }

    public void Dispose()
    {
        screen.Dispose();
        foreach (var (picture, _) in moments)
            picture.Dispose();
    }
}
