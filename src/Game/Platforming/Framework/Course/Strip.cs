namespace Game;

/// <summary>
/// A drawing of a short piece of ground or plank, from which any length is laid. It is cut into columns: the first and the last are its
/// ends, the others are mixed. The surface is at y 0 and begins at x 0; the view box may stick out by the same on both sides.
/// </summary>
public sealed class Strip : Asset
{
    /// <param name="column">The width of one. At each multiple of it the drawing must look the same.</param>
    public Strip(string path, float column = 160)
    {
        var box = Drawing.Load(path).ViewBox;
        var count = (int)MathF.Round((box.Right + box.Left) / column);
        (Column, Depth) = (column, box.Bottom);
        Columns = [.. Enumerable.Range(0, count).Select(i => new Sprite(
            path,
            new Rect(i == 0 ? box.Left : i * column - Overlap, -box.Bottom, i == count - 1 ? box.Right : (i + 1) * column + Overlap, -box.Top),
            origin: new(i * column, 0)))];
    }

    internal float Column { get; }
    internal float Depth { get; }
    internal Sprite[] Columns { get; }

    /// <summary>Or the sky would shine through the joints.</summary>
    private static float Overlap => 2;

    /// <summary>For an object that stands at the middle of the length, at the height of its left end.</summary>
    /// <param name="depth">Stretches it to that; as drawn without.</param>
    public StripRenderer Lay(float length, float rise = 0, int seed = 0, float? depth = null) => new()
    {
        strip = this, length = length, rise = rise, seed = seed, stretch = (depth ?? Depth) / Depth,
        SortingLayer = nameof(SpriteLayer.Background), Order = StripRenderer.GroundOrder,
    };
}

public sealed class StripRenderer : Renderer
{
    /// <summary>In the background: above scenery, below shadows.</summary>
    public const int GroundOrder = 50;

    public Strip strip = null!;
    public float length, rise, stretch = 1;
    public int seed;
    public bool hasLeftEnd = true, hasRightEnd = true, hangs;

    protected override Rect LocalBounds
    {
        get
        {
            var end = strip.Columns[0].Bounds;
            var (low, high) = (end.MinY * stretch + MathF.Min(0, rise), end.MaxY * stretch + MathF.Max(0, rise));
            return new(end.MinX - length / 2, hangs ? -high : low, length / 2 - end.MinX, hangs ? -low : high);
        }
    }

    protected override void Draw(Batch batch, in Matrix3x2 placement)
    {
        var count = Math.Max(2, (int)MathF.Round(length / strip.Column));
        var (across, up) = (length / count, rise / count);
        var fit = new Matrix3x2(across / strip.Column, up / strip.Column, 0, hangs ? -stretch : stretch, 0, 0);

        // All shadows first, or each would fall on its neighbour.
        for (var pass = 0; pass < 2; pass++)
            for (var i = 0; i < count; i++)
            {
                fit.Translation = new(i * across - length / 2, i * up);
                if (pass == 0)
                    batch.DrawShadow(ColumnAt(i, count), fit * placement, Color.A);
                else
                    batch.Draw(ColumnAt(i, count), fit * placement, Color, Material);
            }
    }

    private Sprite ColumnAt(int i, int count)
    {
        var all = strip.Columns;
        if (i == 0 && hasLeftEnd)
            return all[0];
        if (i == count - 1 && hasRightEnd)
            return all[^1];

        // Mostly in turn, with a skip now and then, so that no pattern shows.
        var place = i + Math.Abs(seed) % 97;
        return all[1 + (place + place / 5 + place / 7) % (all.Length - 2)];
    }
}
