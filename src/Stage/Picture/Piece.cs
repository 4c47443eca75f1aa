/*
 * Builds a tree of pieces from a drawing's XML and measures, traces and draws any branch of it.
 * The constructor reads transforms and shapes from the parent down, since each Placement builds on
 * the one above. Bounds, Cover and Trace move copies of the shape by that Placement, whereas
 * DrawHere descends the tree and lets the canvas gather the transforms step by step. Clip paths,
 * gradients and the targets of "use" are looked up by id in the shared Drawing when they are
 * needed, not while the tree is built.
 */
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Stage;

/// <summary>One element of a drawing, with what it inherits from those around it.</summary>
public sealed class Piece
{
    private const int PointsOnEdge = 24;

    private readonly XElement element;
    private readonly Drawing drawing;
    private readonly List<Piece> children = [];
    private readonly SKMatrix placement = SKMatrix.Identity;
    /// <summary>
    /// In the piece's own coordinates and used again by each drawing, so code that needs it
    /// elsewhere must transform a copy.
    /// </summary>
    private readonly SKPath? shape;
    private readonly float opacity;

    internal Piece(Drawing drawing, Piece? parent, XElement element)
    {
        this.drawing = drawing;
        this.element = element;
        Parent = parent;
        Id = this["id"] ?? "";
        if (Id.Length > 0)
            drawing.Register(this);
        opacity = Drawing.Number(this["opacity"], 1);
        if (this["transform"] is { } transform)
            placement = SvgSyntax.Transform(transform);
        // The piece's own transform acts first, then the parent's: with scale(2) here and a parent
        // moved by 10, x = 3 becomes 6 and then 16.
        Placement = parent is null ? placement : parent.Placement.PreConcat(placement);
        shape = SvgSyntax.Shape(this);
        if (shape is not null && Inherited("fill-rule") == "evenodd")
            shape.FillType = SKPathFillType.EvenOdd;
        // Comes last, because children read this piece's Placement and attributes while they are
        // built.
        foreach (var child in element.Elements())
            children.Add(new Piece(drawing, this, child));
    }

    public string Id { get; }

    public string Kind => element.Name.LocalName;

    public Piece? Parent { get; }

    public IReadOnlyList<Piece> Children => children;

    /// <summary>From this piece's own coordinates to those of the whole drawing.</summary>
    public SKMatrix Placement { get; }

    /// <summary>An attribute as it is written, also our own ones ("data-...").</summary>
    public string? this[string attribute] => (string?)element.Attribute(attribute);

    /// <summary>What this piece covers in the drawing, outlines included; empty if it shows nothing.</summary>
    /// <param name="clipped">Only as far as clip paths let it be seen.</param>
    public SKRect Bounds(Predicate<Piece>? without = null, bool clipped = false)
    {
        var bounds = SKRect.Empty;
        // Half of the outline lies outside the shape's edge. Both the box and OutlineWidth are in
        // the drawing's units by now.
        if (shape is { IsEmpty: false })
            Add(SKRect.Inflate(BoxOf(shape), OutlineWidth / 2, OutlineWidth / 2));
        // The target's box lies where the target was defined, so that place is undone before this
        // one applies. In a group moved by 100, a box at 105 goes back to 5, and a "use" at x = 10
        // without transforms puts it at 15.
        if (Kind == "use" && Target() is { } target)
            Add(UsePlacement().PreConcat(target.ParentPlacement.Invert()).MapRect(target.Bounds(without, clipped)));
        foreach (var child in Drawn(without))
            Add(child.Bounds(without, clipped));
        if (clipped)
            foreach (var clip in Clips())
                bounds.Intersect(BoxOf(clip));
        return bounds;

        // Empty boxes are passed over, as a union with one would stretch the result to the
        // drawing's zero point.
        void Add(SKRect box) => bounds = bounds.IsEmpty ? box : box.IsEmpty ? bounds : SKRect.Union(bounds, box);

        SKRect BoxOf(SKPath path)
        {
            using var placed = new SKPath(path);
            placed.Transform(Placement);
            return placed.TightBounds;
        }
    }

    /// <summary>The area of its own shape in the drawing's coordinates; that of its stroke, if it is only a line.</summary>
    internal SKPath Cover()
    {
        // A copy that the caller owns and has to dispose. Children are not part of it.
        var area = shape is null ? new SKPath() : new SKPath(shape);
        area.Transform(Placement);
        if (Inherited("fill") != "none" || OutlineWidth == 0)
            return area;
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = OutlineWidth, StrokeCap = SKStrokeCap.Round };
        using (area)
            return pen.GetFillPath(area) ?? new();
    }

    /// <summary>Adds points on the edges of all shapes that it fills, in the drawing's coordinates.</summary>
    internal void Trace(List<SKPoint> points, Predicate<Piece>? without = null)
    {
        if (shape is not null && Inherited("fill") != "none")
        {
            using var placed = new SKPath(shape);
            placed.Transform(Placement);
            using var measure = new SKPathMeasure(placed);
            // The measure sees one contour at a time, beginning with the first. On one 240 long
            // the points lie at 0, 10 and so on to 230; the end is left out, since on a closed
            // contour it is the start again.
            do
                for (var i = 0; i < PointsOnEdge; i++)
                    if (measure.GetPosition(measure.Length * i / PointsOnEdge, out var point))
                        points.Add(point);
            while (measure.NextContour());
        }
        foreach (var child in Drawn(without))
            child.Trace(points, without);
    }

    /// <summary>Draws the piece in the drawing's coordinates, even if the drawing itself hides it.</summary>
    public void Draw(SKCanvas canvas, bool paper, Predicate<Piece>? without = null)
    {
        var saved = canvas.Save();
        // DrawHere adds only the piece's own transform, so those above it must be on the canvas
        // first. Clips and opacity of the pieces above are not applied.
        canvas.Concat(ParentPlacement);
        DrawHere(canvas, paper, without);
        canvas.RestoreToCount(saved);
    }

    /// <summary>Width of the outline in the drawing's units; 0 without one.</summary>
    internal float OutlineWidth => Inherited("stroke") is null or "none"
        ? 0
        : Drawing.Number(Inherited("stroke-width"), 1)
            * MathF.Sqrt(MathF.Abs(Placement.ScaleX * Placement.ScaleY - Placement.SkewX * Placement.SkewY));

    /// <summary>A single layer of colour can be transparent by itself, which is far cheaper than as a group.</summary>
    private bool IsOneStroke => shape is not null && (Inherited("fill") == "none" || Inherited("stroke") is null or "none");

    private SKMatrix ParentPlacement => Parent?.Placement ?? SKMatrix.Identity;

    /// <summary>
    /// A child left out here takes all that is below it along. Definitions and clip paths are
    /// skipped as children but can still be reached by their id.
    /// </summary>
    private IEnumerable<Piece> Drawn(Predicate<Piece>? without)
    {
        foreach (var child in children)
            if (child["display"] != "none" && child.Kind is not ("defs" or "clipPath") && without?.Invoke(child) != true)
                yield return child;
    }

    /// <summary>
    /// Read from this piece alone, not inherited. The paths still belong to the outline's parts, so
    /// callers must not dispose them.
    /// </summary>
    private IEnumerable<SKPath> Clips() => this["clip-path"] is { } clip && drawing.Find(SvgSyntax.Reference(clip)) is { } outline
        ? outline.children.Select(static part => part.shape).OfType<SKPath>()
        : [];

    private void DrawHere(SKCanvas canvas, bool paper, Predicate<Piece>? without)
    {
        var saved = canvas.Save();
        // Before the clips, because their paths are taken in this piece's coordinates.
        canvas.Concat(placement);
        foreach (var clip in Clips())
            canvas.ClipPath(clip, antialias: true);
        // Fill, outline and children are drawn opaque into a layer that fades as a whole; faded
        // one by one, they would show through where they overlap. A single stroke or fill gets its
        // opacity in Colour instead.
        if (opacity < 1 && !IsOneStroke)
        {
            using var veil = new SKPaint { Color = SKColors.White.WithAlpha((byte)(opacity * 255)) };
            canvas.SaveLayer(veil);
        }
        if (shape is not null)
            DrawShape(canvas, shape, paper && Inherited("data-flat") is null && opacity == 1);
        if (Kind == "use" && Target() is { } target)
        {
            canvas.Translate(Drawing.Number(this["x"], 0), Drawing.Number(this["y"], 0));
            target.DrawHere(canvas, paper, without);
        }
        foreach (var child in Drawn(without))
            child.DrawHere(canvas, paper, without);
        // Also closes the layer, if one was opened, and so puts it on the canvas.
        canvas.RestoreToCount(saved);
    }

    private void DrawShape(SKCanvas canvas, SKPath shape, bool paper)
    {
        using var paint = new SKPaint { IsAntialias = true };
        if (Colour(paint, "fill", "black", shape))
        {
            canvas.DrawPath(shape, paint);
            if (paper && paint.Shader is null && paint.Color.Alpha == 255)
                Paper.DrawEdges(canvas, shape, OutlineWidth);
        }
        if (Colour(paint, "stroke", "none", shape))
        {
            paint.IsStroke = true;
            // Not OutlineWidth, which has the scale in it already: the canvas applies that here.
            paint.StrokeWidth = Drawing.Number(Inherited("stroke-width"), 1);
            paint.StrokeCap = Inherited("stroke-linecap") switch
            {
                "round" => SKStrokeCap.Round,
                "square" => SKStrokeCap.Square,
                _ => SKStrokeCap.Butt,
            };
            paint.StrokeJoin = Inherited("stroke-linejoin") switch
            {
                "round" => SKStrokeJoin.Round,
                "bevel" => SKStrokeJoin.Bevel,
                _ => SKStrokeJoin.Miter,
            };
            // Skia takes only an even number of lengths, so an odd pattern is doubled: 4 2 1
            // becomes 4 2 1 4 2 1.
            if (Drawing.Numbers(Inherited("stroke-dasharray") is { } dashes and not "none" ? dashes : null) is { Length: > 0 } pattern)
                paint.PathEffect = SKPathEffect.CreateDash(pattern.Length % 2 == 0 ? pattern : [.. pattern, .. pattern], 0);
            canvas.DrawPath(shape, paint);
        }
    }

    private bool Colour(SKPaint paint, string what, string otherwise, SKPath shape)
    {
        var text = Inherited(what) ?? otherwise;
        if (text == "none")
            return false;
        // Takes over the opacity for which DrawHere opened no layer: 0.5 with a fill-opacity of
        // 0.5 gives 0.25, an alpha of 64 for an opaque colour.
        var alpha = Drawing.Number(Inherited(what + "-opacity"), 1) * (IsOneStroke ? opacity : 1);
        // The outline uses the same paint after the fill and would otherwise keep its gradient.
        paint.Shader = null;
        if (text.StartsWith("url(", StringComparison.Ordinal))
        {
            var gradient = drawing.Find(SvgSyntax.Reference(text)) ?? throw new XmlException($"no gradient {text}");
            paint.Shader = SvgSyntax.Gradient(gradient, shape.TightBounds);
            // Of this colour only the alpha counts, as the shader brings its own colours.
            paint.Color = SKColors.Black.WithAlpha((byte)MathF.Round(alpha * 255));
        }
        else
        {
            var colour = SvgSyntax.Colour(text);
            paint.Color = colour.WithAlpha((byte)MathF.Round(colour.Alpha * alpha));
        }
        return true;
    }

    private Piece? Target()
    {
        var link = this["href"] ?? (string?)element.Attribute(XName.Get("href", "http://www.w3.org/1999/xlink"));
        return drawing.Find((link ?? "").TrimStart('#'));
    }

    private SKMatrix UsePlacement() =>
        Placement.PreConcat(SKMatrix.CreateTranslation(Drawing.Number(this["x"], 0), Drawing.Number(this["y"], 0)));

    /// <summary>An attribute of this piece or else of the nearest around it that has one.</summary>
    internal string? Inherited(string attribute)
    {
        // Starts at the piece itself; "inherit" counts as not written, so the search goes on
        // outwards.
        for (var piece = this; piece is not null; piece = piece.Parent)
            if (piece[attribute] is { } value && value != "inherit")
                return value;
        return null;
    }
}
