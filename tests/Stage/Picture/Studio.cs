/*
 * Lends a test a folder for its drawings, a batch to draw with and a way to read single pixels
 * back. While it lives, Drawing.Folder points to its own folder and the log goes to Lines; Dispose
 * puts both back.
 */
using SkiaSharp;

namespace Stage.Tests;

/// <summary>A folder of pictures and a small canvas with its zero in the middle, y up.</summary>
internal sealed class Studio : IDisposable
{
    private const int Size = 200;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pictures");
    /// <summary>
    /// Field initialisers run before the constructor's body, so this and sinkBefore hold the values
    /// from before the change.
    /// </summary>
    private readonly string folderBefore = Drawing.Folder;
    private readonly Action<LogLevel, string> sinkBefore = Log.Sink;
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888));

    public Studio()
    {
        Drawing.Folder = folder.FullName;
        Log.Sink = (_, line) => Lines.Add(line);
        surface.Canvas.Translate(Size / 2, Size / 2);
        surface.Canvas.Scale(1, -1);
        Batch.Begin(surface.Canvas);
    }

    public Batch Batch { get; } = new();

    public List<string> Lines { get; } = [];

    public void File(string name, string content) => System.IO.File.WriteAllText(Path.Combine(folder.FullName, name), content);

    public string ColourAt(int x, int y)
    {
        // Draws may still wait in the batch and would be missing from the pixel.
        Batch.Flush();
        using var bitmap = new SKBitmap(new SKImageInfo(1, 1, SKColorType.Rgba8888));
        // Rows count downwards from the top, so y = 0 is row 99, the first one above the middle.
        surface.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, Size / 2 + x, Size / 2 - y - 1);
        var colour = bitmap.GetPixel(0, 0);
        return $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}{colour.Alpha:x2}";
    }

    public void Dispose()
    {
        Log.Sink = sinkBefore;
        Drawing.Folder = folderBefore;
        folder.Delete(true);
        surface.Dispose();
        Batch.Dispose();
    }
}
