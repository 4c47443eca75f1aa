using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>
/// A strip of paper from a point on one part to a point on another. It keeps its length as long as it can: the nearer its ends, the more it bends.
/// </summary>
internal sealed class Limb
{
    private const int Sections = 8, Rows = Sections + 3;
    private const float ShortestPaper = 64;

    private static readonly ushort[] Triangles = [.. Enumerable.Range(0, Rows - 1).SelectMany(static row =>
        new[] { 2 * row, 2 * row + 1, 2 * row + 2, 2 * row + 1, 2 * row + 3, 2 * row + 2 }).Select(static corner => (ushort)corner)];

    private readonly Sprite strip;
    private readonly Vector2 start, end;
    private readonly float length, lean, side, width;
    private readonly Vector2[] paper = new Vector2[2 * Rows], shadow = new Vector2[2 * Rows];

    public Limb(Piece path, Piece? ink)
    {
        using var drawn = SvgSyntax.Shape(path)!;
        using var measure = new SKPathMeasure(drawn);
        (start, end) = (PointAt(0), PointAt(1));
        var chord = end - start;
        var across = new Vector2(-chord.Y, chord.X);
        var bend = 2 * PointAt(0.5f) - (start + end) / 2 - start;
        var distance = MathF.Max(chord.Length(), 0.01f);
        lean = Vector2.Dot(bend, chord) / (distance * distance);
        var sag = Vector2.Dot(bend, across) / distance / 2;
        side = sag < 0 ? -1 : 1;
        length = MathF.Sqrt(distance * distance + 4 * sag * sag);

        var reach = MathF.Max(length, ShortestPaper);
        width = MathF.Max(path.OutlineWidth, ink?.OutlineWidth ?? 0);
        strip = new Sprite(Drawing.Parse(string.Create(CultureInfo.InvariantCulture, $"""
            <svg fill="none" stroke-linecap="round">
              <path d="M0 0 H{reach}" stroke="{ink?.Inherited("stroke") ?? "none"}" stroke-width="{width}"/>
              <path d="M0 0 H{reach}" stroke="{path.Inherited("stroke")}" stroke-width="{path.OutlineWidth}"/>
            </svg>
            """)).Root);
        for (var row = 0; row < Rows; row++)
            for (var edge = 0; edge < 2; edge++)
            {
                var x = row == 0 ? -width / 2 : row == Rows - 1 ? reach + width / 2 : reach * (row - 1) / Sections;
                var outward = row == 0 ? -1 : row == Rows - 1 ? 1 : 0;
                var up = edge == 0 ? 1 : -1;
                paper[2 * row + edge] = new Vector2(x + outward, up * (width / 2 + 1)) - strip.Origin;
                shadow[2 * row + edge] = new Vector2(x + outward * Batch.ShadowMargin, up * (width / 2 + Batch.ShadowMargin)) - strip.Origin;
            }

        Vector2 PointAt(float share) => measure.GetPosition(measure.Length * share, out var point) ? new(point.X, -point.Y) : default;
    }

    public required int From { get; init; }

    public required int To { get; init; }

    /// <param name="from">Where the part at its start is.</param>
    /// <param name="to">Where the part at its end is.</param>
    public void Draw(Batch batch, in Matrix3x2 from, in Matrix3x2 to, Color color, Material material, float darkness, bool picture)
    {
        var (a, c) = (Vector2.Transform(start, from), Vector2.Transform(end, to));
        var scale = MathF.Sqrt(MathF.Abs(from.GetDeterminant()));
        var chord = c - a;
        var across = new Vector2(-chord.Y, chord.X) * (from.GetDeterminant() < 0 ? -side : side);
        var distance = chord.Length();
        if (distance < 0.01f)
            return;
        var slack = length * length * scale * scale - distance * distance;
        var b = a + chord * lean + across * (slack > 0 ? MathF.Sqrt(slack) / distance : 0);

        Span<Vector2> bent = stackalloc Vector2[2 * Rows];
        if (darkness > 0)
        {
            Bend(bent, a, b, c, scale, Batch.ShadowMargin);
            batch.DrawShadow(strip, shadow, bent, Triangles, darkness, scale, material);
        }
        if (!picture)
            return;
        Bend(bent, a, b, c, scale, 1);
        batch.Draw(strip, paper, bent, Triangles, color, material);
    }

    private void Bend(Span<Vector2> bent, Vector2 a, Vector2 b, Vector2 c, float scale, float margin)
    {
        var half = (width / 2 + margin) * scale;
        for (var row = 0; row < Rows; row++)
        {
            var t = Math.Clamp((row - 1f) / Sections, 0, 1);
            var along = Vector2.Lerp(b - a, c - b, t);
            along *= half / MathF.Max(along.Length(), 0.001f);
            var point = Vector2.Lerp(Vector2.Lerp(a, b, t), Vector2.Lerp(b, c, t), t);
            if (row == 0)
                point -= along;
            else if (row == Rows - 1)
                point += along;
            var across = new Vector2(-along.Y, along.X);
            bent[2 * row] = point + across;
            bent[2 * row + 1] = point - across;
        }
    }
}
