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
            new Rect(i == 0 ? box.Left : i * column, -box.Bottom, i == count - 1 ? box.Right : (i + 1) * column, -box.Top),
            origin: new(i * column, 0)))];
    }

    internal float Column { get; }
    internal float Depth { get; }
    internal Sprite[] Columns { get; }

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
    public bool hangs;
    public Edge left, right;

    public enum Edge
    {
        End,
        Joined,

        /// <summary>It goes on for a column, behind higher ground.</summary>
        Tucked,
    }

    protected override Rect LocalBounds
    {
        get
        {
            var end = strip.Columns[0].Bounds;
            var (low, high) = (end.MinY * stretch + MathF.Min(0, rise), end.MaxY * stretch + MathF.Max(0, rise));
            var half = length / 2 + (left == Edge.Tucked || right == Edge.Tucked ? strip.Column : -end.MinX);
            return new(-half, hangs ? -high : low, half, hangs ? -low : high);
        }
    }

    protected override void Draw(Batch batch, in Matrix3x2 placement)
    {
        var count = Math.Max(2, (int)MathF.Round(length / strip.Column));
        var (across, up) = (length / count, rise / count);
        var fit = new Matrix3x2(across / strip.Column, up / strip.Column, 0, hangs ? -stretch : stretch, 0, 0);
        for (var i = left == Edge.Tucked ? -1 : 0; i < (right == Edge.Tucked ? count + 1 : count); i++)
        {
            fit.Translation = new(i * across - length / 2, i * up);
            batch.Draw(ColumnAt(i, count), fit * placement, Color, Material);
        }
    }

    private Sprite ColumnAt(int i, int count)
    {
        var all = strip.Columns;
        if (i == 0 && left == Edge.End)
            return all[0];
        if (i == count - 1 && right == Edge.End)
            return all[^1];

        // Mostly in turn, with a skip now and then, so that no pattern shows.
        var place = i + 1 + Math.Abs(seed) % 97;
        return all[1 + (place + place / 5 + place / 7) % (all.Length - 2)];
    }
}
