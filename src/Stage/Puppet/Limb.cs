/*
 * Draws a flat strip bent between two moving parts. The constructor measures the drawn path at its
 * start, middle and end, reduces it to the figures of a quadratic curve and paints its strokes as
 * a straight picture. Draw puts both ends where their parts are, Bend finds the curve between
 * them, and Unroll lays rows of corners along it, numbered as the picture's corners and the
 * triangles are. Trace ignores the bend and gives a straight outline.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>
/// A strip of paper from a point on one part to a point on another. It keeps its length as long as it can: the nearer its ends, the more it
/// bends.
/// </summary>
internal sealed class Limb
{
    /// <summary>
    /// Twelve sections have 13 rows of corners; the other two rows carry the round caps beyond the
    /// ends.
    /// </summary>
    private const int Sections = 12, Rows = Sections + 3;
    private const float ShortestPaper = 64;

    // Not quite as far as their pixels go, or the neighbours on the page would shine in.
    private const float Fringe = 0.5f, ShadowFringe = Batch.ShadowMargin - 1;

    /// <summary>
    /// Each row has its left corner at 2 * row and its right one after it, so the first two
    /// triangles are 0 1 2 and 1 3 2. Whatever fills corners must keep to this numbering.
    /// </summary>
    private static readonly ushort[] Triangles = [.. Enumerable.Range(0, Rows - 1).SelectMany(static row =>
        new[] { 2 * row, 2 * row + 1, 2 * row + 2, 2 * row + 1, 2 * row + 3, 2 * row + 2 }).Select(static corner => (ushort)corner)];

    private readonly Sprite strip;
    private readonly Vector2 start, end;
    private readonly float length, lean, side, restFold, width;
    private readonly Vector2[] paper = new Vector2[2 * Rows], shadow = new Vector2[2 * Rows];

    public Limb(Piece path, Piece? ink)
    {
        using var drawn = SvgSyntax.Shape(path)!;
        using var measure = new SKPathMeasure(drawn);
        (start, end) = (PointAt(0), PointAt(1));
        var chord = end - start;
        var across = new Vector2(-chord.Y, chord.X);
        // A quadratic curve has its middle at (start + 2 * control + end) / 4; this solves for the
        // control point, as seen from the start.
        var bend = 2 * PointAt(0.5f) - (start + end) / 2 - start;
        var distance = MathF.Max(chord.Length(), 0.01f);
        lean = Vector2.Dot(bend, chord) / (distance * distance);
        var sag = Vector2.Dot(bend, across) / distance / 2;
        side = sag < 0 ? -1 : 1;
        // The distance at which the limb is straight, not the path's measured length: a chord of
        // 60 with the control point 80 aside gives 100, and a resting fold of 0.8.
        length = MathF.Sqrt(distance * distance + 4 * sag * sag);
        restFold = 2 * MathF.Abs(sag) / length;

        var reach = MathF.Max(length, ShortestPaper);
        width = MathF.Max(path.OutlineWidth, ink?.OutlineWidth ?? 0);
        // Needs the invariant culture, as a decimal comma would split the numbers of the SVG.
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
                paper[2 * row + edge] = new Vector2(x + outward * Fringe, up * (width / 2 + Fringe)) - strip.Origin;
                // The shadow's cap rows fall onto the ends, matching the cap of 0 that Draw passes
                // to Unroll.
                shadow[2 * row + edge] = new Vector2(Math.Clamp(x, 0, reach), up * (width / 2 + ShadowFringe)) - strip.Origin;
            }

        Vector2 PointAt(float share) => measure.GetPosition(measure.Length * share, out var point) ? new(point.X, -point.Y) : default;
    }

    public Sprite Strip => strip;

    /// <summary>
    /// An index into the cutout's parts, resolved once all of them are known, so a limb may be
    /// drawn before the parts it joins.
    /// </summary>
    public required int From { get; init; }

    public required int To { get; init; }

    /// <summary>Adds the corners of the strip, pulled straight.</summary>
    public void Trace(List<Vector2> points, in Matrix3x2 from, in Matrix3x2 to)
    {
        var (a, b) = (Vector2.Transform(start, from), Vector2.Transform(end, to));
        var along = b - a;
        if (along == Vector2.Zero)
            return;
        var aside = new Vector2(-along.Y, along.X) / along.Length() * (width / 2 * MathF.Sqrt(MathF.Abs(from.GetDeterminant())));
        points.AddRange((ReadOnlySpan<Vector2>)[a - aside, a + aside, b - aside, b + aside]);
    }

    /// <param name="from">Where the part at its start is.</param>
    /// <param name="to">Where the part at its end is.</param>
    public void Draw(Batch batch, in Matrix3x2 from, in Matrix3x2 to, Color color, Material material, float darkness, bool picture)
    {
        // Taken from the area, so a part 1.3 times wider and as much lower keeps a scale of 1. A
        // mirrored part has a negative determinant and bends to the other side.
        var scale = MathF.Sqrt(MathF.Abs(from.GetDeterminant()));
        var (a, d) = (Vector2.Transform(start, from), Vector2.Transform(end, to));
        var curve = Bend(a, d, length * scale, from.GetDeterminant() < 0 ? -side : side);
        Span<Vector2> bent = stackalloc Vector2[2 * Rows];
        if (darkness > 0)
        {
            Unroll(bent, curve, (width / 2 + ShadowFringe) * scale, 0);
            batch.DrawShadow(strip, shadow, bent, Triangles, darkness, scale, material);
        }
        if (!picture)
            return;
        Unroll(bent, curve, (width / 2 + Fringe) * scale, 1);
        batch.Draw(strip, paper, bent, Triangles, color, material);
    }

    /// <summary>
    /// The four points of the curve. At rest it is the drawn one; folded further it opens into a loop, for paper has no sharp bends.
    /// </summary>
    private (Vector2 A, Vector2 B, Vector2 C, Vector2 D) Bend(Vector2 a, Vector2 d, float length, float side)
    {
        var chord = d - a;
        var distance = MathF.Max(chord.Length(), 0.001f);
        var along = chord / distance;
        var across = new Vector2(-along.Y, along.X) * side;
        // With length 100 and a resting fold of 0.8, ends 60 apart give 0.8 and no loop; 28 apart
        // give 0.96 and a loop of 28. From 100 on it is 0, and the strip stretches straight.
        var folded = MathF.Sqrt(MathF.Max(0, 1 - distance * distance / (length * length)));
        var loop = 0.35f * length * MathF.Max(0, folded - restFold) / MathF.Max(0.2f, 1 - restFold);
        var middle = chord * lean + across * (length * folded - loop);
        // Two thirds of the way to a quadratic control point give the cubic ones for the same
        // curve; the loop then pushes them apart along the chord.
        return (a, a + middle * (2 / 3f) - along * loop, d + (middle - chord) * (2 / 3f) + along * loop, d);
    }

    private static void Unroll(Span<Vector2> bent, (Vector2 A, Vector2 B, Vector2 C, Vector2 D) curve, float half, float cap)
    {
        var (a, b, c, d) = curve;
        for (var row = 0; row < Rows; row++)
        {
            // Cap rows share the curve's point with their neighbours and differ only by the shift
            // along it below.
            var t = Math.Clamp((row - 1f) / Sections, 0, 1);
            var (ab, bc, cd) = (Vector2.Lerp(a, b, t), Vector2.Lerp(b, c, t), Vector2.Lerp(c, d, t));
            var (abc, bcd) = (Vector2.Lerp(ab, bc, t), Vector2.Lerp(bc, cd, t));
            var along = bcd - abc;
            var speed = MathF.Max(along.Length(), 0.001f);
            along /= speed;
            var across = new Vector2(-along.Y, along.X);
            var point = Vector2.Lerp(abc, bcd, t) + along * half * (row == 0 ? -cap : row == Rows - 1 ? cap : 0);

            // Inside a bend there is only so much room, or the strip would fold over itself.
            var turn = 2 * Vector2.Dot(across, cd - 2 * bc + ab) / (3 * speed * speed);
            // The turn is the signed curvature, so this is the radius. With a radius of 10 and a
            // half width of 15, the inner edge stops at 10 and the outer keeps 15.
            var room = 1 / MathF.Max(MathF.Abs(turn), 0.001f);
            bent[2 * row] = point + across * (turn > 0 ? MathF.Min(half, room) : half);
            bent[2 * row + 1] = point - across * (turn < 0 ? MathF.Min(half, room) : half);
        }
    }
}
