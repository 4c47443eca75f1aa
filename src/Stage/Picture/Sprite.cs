using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>
/// A picture for the stage, one unit per pixel of its drawing. It is turned into real pixels beside the game, as sharp as the screen needs;
/// whoever asks for its size earlier waits for its drawing to be read.
/// </summary>
public sealed class Sprite : Asset
{
    // A scene names its pictures anew each time it is built, and they should still be on their pages.
    private static readonly Shelf<Sprite> Originals = new();

    private readonly Lazy<Sketch> sketch;

    /// <summary>From an SVG file beside the code, or from the piece of it with that id.</summary>
    /// <param name="pivot">
    /// The point that stands where the object stands, from (0, 0) at the lower left to (1, 1). Without one it is the middle, or the
    /// drawing's own point 0, 0 if a whole file shows what lies around that.
    /// </param>
    /// <param name="paper">Cut from paper, with edges, grain and a shadow; or as flat as it is drawn.</param>
    /// <param name="repeats">For a material's second picture: it goes on at its edges.</param>
    public Sprite(string path, string? piece = null, Vector2? pivot = null, bool paper = true, bool repeats = false)
        : this(piece ?? Path.GetFileNameWithoutExtension(path), () => piece is null
            ? OfFile(Drawing.Load(path), pivot, paper, repeats)
            : OfPiece(Drawing.Load(path).Find(piece) ?? throw new KeyNotFoundException($"{path} has no piece {piece}"), null, pivot, paper),
            $"{Path.Combine(Drawing.Folder, path)} {piece} {pivot} {paper} {repeats}")
    {
    }

    /// <summary>What a window shows of an SVG file, cut from paper as if it went on beyond.</summary>
    /// <param name="window">In the drawing, y up.</param>
    /// <param name="origin">The point of the drawing that stands where the object stands.</param>
    public Sprite(string path, Rect window, Vector2 origin)
        : this(Path.GetFileNameWithoutExtension(path), () => OfWindow(Drawing.Load(path), window, origin),
            $"{Path.Combine(Drawing.Folder, path)} {window.Min} {window.Max} {origin}")
    {
    }

    /// <summary>One piece of a drawing, without some of those within.</summary>
    public Sprite(Piece piece, Predicate<Piece>? without = null, Vector2? pivot = null, bool paper = true)
        : this(piece.Id, () => OfPiece(piece, without, pivot, paper))
    {
    }

    /// <summary>From pixels, row by row from the top; they stay square and sharp.</summary>
    public Sprite(string name, int width, int height, Color[] pixels, Vector2? pivot = null)
        : this(name, () => OfPixels(width, height, pixels, pivot))
    {
    }

    internal Sprite(string name, Func<Sketch> read, string? identity = null)
    {
        Name = name;
        sketch = new(() =>
        {
            try
            {
                return read();
            }
            catch (Exception fault)
            {
                Log.Error($"The picture {name} can't be shown: {fault.Message}");
                return Sketch.StandIn();
            }
        });
        Original = identity is null ? this : Originals.Get(identity, _ => this);
        Atlas.Announce(Original);
    }

    public Vector2 Size => new(Sketch.Frame.Width, Sketch.Frame.Height);

    /// <summary>What it covers around its pivot.</summary>
    public Rect Bounds
    {
        get
        {
            var (frame, pivot) = (Sketch.Frame, Sketch.Pivot);
            return new(frame.Left - pivot.X, pivot.Y - frame.Bottom, frame.Right - pivot.X, pivot.Y - frame.Top);
        }
    }

    /// <summary>Where in its drawing the pivot lies, y up.</summary>
    public Vector2 Origin => new(Sketch.Pivot.X, -Sketch.Pivot.Y);

    /// <summary>A large drawing cut into squares, each with the drawing's own 0, 0 for its pivot: on one spot they are the whole.</summary>
    public static IEnumerable<Sprite> Tiles(string path, float size)
    {
        var drawing = Drawing.Load(path);
        var whole = drawing.ViewBox;
        for (var top = whole.Top; top < whole.Bottom; top += size)
            for (var left = whole.Left; left < whole.Right; left += size)
            {
                var frame = SKRect.Intersect(whole, SKRect.Create(left, top, size, size));
                var pivot = new Vector2(-frame.Left / frame.Width, frame.Bottom / frame.Height);
                yield return new(
                    drawing.Name,
                    () => new(frame, whole, pivot, canvas => drawing.Root.Draw(canvas, true)) { IsFramed = true, IsPaper = true },
                    $"{Path.Combine(Drawing.Folder, path)} {frame}");
            }
    }

    /// <summary>The points of a polygon around what it shows, for those who can be touched there.</summary>
    public Vector2[] FindOutline() => Silhouette.Of(this);

    internal Sketch Sketch => Original.sketch.Value;

    /// <summary>The first of those that show the same; the atlas deals with no other.</summary>
    internal Sprite Original { get; }

    /// <summary>Where it lies on a page, if it does yet; kept by the atlas.</summary>
    internal Slot? Slot { get; set; }

    /// <summary>The number of the last scene that named or drew it.</summary>
    internal int Scene { get; set; }

    internal Task<Raster>? Raster { get; set; }

    internal Raster Rasterise(float sharpness)
    {
        try
        {
            if (Sketch.IsTooLargeFor(sharpness))
                Log.Once(LogLevel.Warning, $"The picture {Name} is blurred: {Size.X:0} by {Size.Y:0} is too large, lay it out of pieces");
            return Sketch.Rasterise(sharpness);
        }
        catch (Exception fault)
        {
            Log.Error($"The picture {Name} can't be drawn: {fault.Message}");
            return Stage.Sketch.StandIn().Rasterise(sharpness);
        }
    }

    private static Sketch OfFile(Drawing drawing, Vector2? pivot, bool paper, bool repeats)
    {
        var frame = drawing.ViewBox;
        if (frame is { Left: < 0, Right: > 0, Top: < 0, Bottom: >= 0 })
            pivot ??= new(-frame.Left / frame.Width, frame.Bottom / frame.Height);
        return new(frame, drawing.Root.Bounds(), pivot, canvas => drawing.Root.Draw(canvas, paper))
        {
            IsFramed = true,
            IsPaper = paper,
            Repeats = repeats,
        };
    }

    private static Sketch OfWindow(Drawing drawing, Rect window, Vector2 origin)
    {
        var frame = new SKRect(window.MinX, -window.MaxY, window.MaxX, -window.MinY);
        return new(frame, drawing.Root.Bounds(), (origin - window.Min) / window.Size, canvas => drawing.Root.Draw(canvas, true))
        {
            IsFramed = true,
            IsPaper = true,
        };
    }

    private static Sketch OfPiece(Piece piece, Predicate<Piece>? without, Vector2? pivot, bool paper)
    {
        var frame = piece.Bounds(without);
        if (frame.IsEmpty)
            throw new InvalidDataException("it is empty");
        pivot ??= new(
            (MathF.Round(frame.MidX) - frame.Left) / frame.Width, (frame.Bottom - MathF.Round(frame.MidY)) / frame.Height);
        return new(frame, piece.Bounds(without, clipped: true), pivot, canvas => piece.Draw(canvas, paper, without)) { IsPaper = paper };
    }

    private static Sketch OfPixels(int width, int height, Color[] pixels, Vector2? pivot)
    {
        var frame = new SKRect(0, 0, width, height);
        return new(frame, frame, pivot, canvas =>
        {
            using var bitmap = new SKBitmap(width, height) { Pixels = Array.ConvertAll(pixels, ColorConversions.ToSkia) };
            canvas.DrawBitmap(bitmap, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest));
        })
        { IsFramed = true, IsPixels = true };
    }
}
