using System.Numerics;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Stage;

/// <summary>What a font file knows about its letters. Widths and heights are those of a text of size 1.</summary>
internal sealed class FontFile
{
    private const int Em = 1000;

    // What the file doesn't have is shown as a crossed box.
    private const float BoxAdvance = 0.62f, BoxWidth = 0.5f, BoxHeight = 0.7f, BoxLine = 0.06f;

    private static readonly Feature NoLigatures = new(new Tag('l', 'i', 'g', 'a'), 0);

    private readonly SKTypeface face;
    private readonly Lazy<HarfBuzzSharp.Font> spacing;

    public FontFile(string path)
    {
        var found = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, path));
        if (found is null)
            Log.Error($"The font {path} can't be read");
        face = found ?? SKTypeface.Empty;
        spacing = new(OpenSpacing);
        using var font = Sized(1);
        (Ascent, Descent) = found is null ? (1, 0.25f) : (-font.Metrics.Ascent, font.Metrics.Descent);
    }

    /// <summary>How far letters reach above the line on which they stand.</summary>
    public float Ascent { get; }

    /// <summary>And below it.</summary>
    public float Descent { get; }

    public bool Has(int letter)
    {
        using var font = Sized(1);
        return font.ContainsGlyph(letter);
    }

    /// <summary>From a letter's beginning to that of the next: "A" and "V" lean into each other.</summary>
    public float Advance(int letter, int next)
    {
        if (!Has(letter))
            return BoxAdvance;
        using var pair = new HarfBuzzSharp.Buffer();
        pair.AddCodepoints([(uint)letter, (uint)next]);
        pair.GuessSegmentProperties();
        spacing.Value.Shape(pair, NoLigatures);
        return (float)pair.GetGlyphPositionSpan()[0].XAdvance / Em;
    }

    /// <summary>In white, with its zero where the letter begins on its line, and with room for the outline.</summary>
    public Sketch Draw(int letter, int size, float outline)
    {
        using var font = Sized(size);
        var shape = Has(letter) ? font.GetGlyphPath(font.GetGlyph(letter)) : Box(size);
        var frame = shape.TightBounds;
        frame.Inflate(MathF.Ceiling(outline) + 1, MathF.Ceiling(outline) + 1);
        var pivot = new Vector2(-frame.Left / frame.Width, frame.Bottom / frame.Height);
        return new(frame, frame, pivot, canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            if (outline > 0)
                (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, 2 * outline, SKStrokeJoin.Round);
            canvas.DrawPath(shape, paint);
        })
        { Fineness = 2 };
    }

    private static SKPath Box(float size)
    {
        using var box = new SKPathBuilder();
        var (left, right, top) = ((BoxAdvance - BoxWidth) / 2 * size, (BoxAdvance + BoxWidth) / 2 * size, -BoxHeight * size);
        box.AddRect(new(left, top, right, 0));
        box.MoveTo(left, top);
        box.LineTo(right, 0);
        box.MoveTo(right, top);
        box.LineTo(left, 0);
        using var lines = box.Detach();
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = BoxLine * size, StrokeJoin = SKStrokeJoin.Round };
        return pen.GetFillPath(lines)!;
    }

    private HarfBuzzSharp.Font OpenSpacing()
    {
        using var data = face.OpenStream(out var index).ToHarfBuzzBlob();
        using var lines = new Face(data, index);
        var font = new HarfBuzzSharp.Font(lines);
        font.SetScale(Em, Em);
        return font;
    }

    private SKFont Sized(float size) => new(face, size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
}
