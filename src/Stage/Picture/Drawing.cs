using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;

namespace Stage;

/// <summary>
/// An SVG file, read once for all who hold it.
/// It knows what our drawings use: groups, shapes, gradients, clips and "use"; no text, filters or style sheets.
/// A reader of our own because it is ready half a second sooner than a complete one, and because paper and puppets need the single shapes.
/// </summary>
public sealed class Drawing
{
    private static readonly Shelf<Drawing> Files = new();

    /// <summary>Shown where a drawing is missing.</summary>
    internal static readonly Drawing StandIn = Parse(
        """
        <svg viewBox="-32 -32 64 64" stroke="#20303f" stroke-width="5" stroke-linecap="round">
          <rect x="-28" y="-28" width="56" height="56" rx="6" fill="#f3c04b"/><path d="M-14 -14 L14 14 M14 -14 L-14 14"/>
        </svg>
        """);

    private readonly Dictionary<string, Piece> pieces = [];

    private Drawing(string name, XElement svg)
    {
        Name = name;
        Root = new Piece(this, null, svg);
        var box = Numbers((string?)svg.Attribute("viewBox"));
        ViewBox = box.Length == 4
            ? SKRect.Create(box[0], box[1], box[2], box[3])
            : SKRect.Create(Number((string?)svg.Attribute("width"), 100), Number((string?)svg.Attribute("height"), 100));
    }

    /// <summary>Where the pictures stand: beside the program, in the folders they have beside the code.</summary>
    public static string Folder { get; set; } = AppContext.BaseDirectory;

    public string Name { get; }

    public Piece Root { get; }

    /// <summary>The part of the plane that the file shows; its y axis points down.</summary>
    public SKRect ViewBox { get; }

    /// <summary>Throws what reading a file can throw; a <see cref="Sprite"/> turns that into a log line and a stand-in.</summary>
    public static Drawing Load(string path) => Files.Get(Path.Combine(Folder, path), static path =>
    {
        using var file = File.OpenRead(path);
        return new Drawing(Path.GetFileNameWithoutExtension(path), XElement.Load(file));
    });

    public static Drawing Parse(string svg, string name = "drawing") => new(name, XElement.Parse(svg));

    /// <summary>The first piece with that id; a hand and a mouth may both be "open".</summary>
    public Piece? Find(string id) => pieces.GetValueOrDefault(id);

    /// <summary>
    /// The edges of the area that the shapes with one attribute cover, less what later ones with another take away; y is up.
    /// A line counts with its width.
    /// </summary>
    /// <param name="step">How far apart their points are at most.</param>
    public List<Vector2[]> Outlines(string with, string? without, float step)
    {
        using var area = new SKPath();
        Gather(Root);
        var outlines = new List<Vector2[]>();
        using var measure = new SKPathMeasure(area, forceClosed: true);
        do
        {
            var count = (int)MathF.Ceiling(measure.Length / step);
            var points = Enumerable.Range(0, count).Select(i => measure.GetPosition(measure.Length * i / count));
            if (count > 2)
                outlines.Add([.. points.Select(static point => new Vector2(point.X, -point.Y))]);
        }
        while (measure.NextContour());
        return outlines;

        void Gather(Piece piece)
        {
            var adds = piece[with] is not null;
            if (adds || (without is not null && piece[without] is not null))
            {
                using var covered = piece.Cover();
                area.Op(covered, adds ? SKPathOp.Union : SKPathOp.Difference, area);
            }

            foreach (var child in piece.Children)
                Gather(child);
        }
    }

    internal void Register(Piece piece) => pieces.TryAdd(piece.Id, piece);

    internal static float Number(string? text, float otherwise) => text is null ? otherwise : Number(text);

    internal static float[] Numbers(string? text) =>
        text is null ? [] : Array.ConvertAll(text.Split([' ', ',', '\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries), Number);

    private static float Number(string text) =>
        text.EndsWith('%')
            ? float.Parse(text.AsSpan(0, text.Length - 1), CultureInfo.InvariantCulture) / 100
            : float.Parse(text.AsSpan().TrimEnd("px"), CultureInfo.InvariantCulture);
}
