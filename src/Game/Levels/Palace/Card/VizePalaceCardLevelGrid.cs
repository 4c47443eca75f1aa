using static Game.VizePalaceCardLevelBlock;

namespace Game;

public sealed class VizePalaceCardLevelGridBlock
{
    /// <summary>Occupied, or reserved for a block on its way.</summary>
    public bool hasBlock { get; set; }

    public VizePalaceCardLevelBlock? blockHeld { get; set; }
}

/// <summary>The cells of the rack, row 0 lowest, and the rule by which lines of one suit leave them.</summary>
public sealed class VizePalaceCardLevelGrid(int width, int height)
{
    private readonly VizePalaceCardLevelGridBlock[] cells =
        [.. Enumerable.Range(0, width * height).Select(static _ => new VizePalaceCardLevelGridBlock())];

    private enum Line { Row, Up, Down, Rising, Sinking }

    public VizePalaceCardLevelGridBlock this[int x, int y] => cells[y * width + x];

    /// <summary>-1 if the column is full.</summary>
    public int LowestFreeRow(int x) => Enumerable.Range(0, height).FirstOrDefault(y => !this[x, y].hasBlock, -1);

    public bool RowHoldsBlock(int y) => Enumerable.Range(0, width).Any(x => this[x, y].blockHeld is not null);

    public bool ReachesTop() => Enumerable.Range(0, width).Any(x => this[x, height - 1].hasBlock);

    public void KillAllBlocks() => Array.ForEach(cells, DeleteBlock);

    public void CheckFullGrid()
    {
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++)
                foreach (var line in (ReadOnlySpan<Line>)[Line.Rising, Line.Sinking, Line.Row, Line.Up])
                    if (this[x, y].blockHeld is { } block)
                        Check(line, (x, y), block.suit);
    }

    private static void DeleteBlock(VizePalaceCardLevelGridBlock cell)
    {
        if (cell.blockHeld is not { } block)
            return;
        block.DestroyBlock();
        cell.blockHeld = null;

        // One that falls has given up its place already, perhaps to the block above.
        cell.hasBlock &= block.IsFalling;
    }

    /// <summary>The first cell is not looked at: it may just have been emptied by a line that crosses this one.</summary>
    private void Check(Line line, (int X, int Y) first, Suit suit)
    {
        var (dx, dy) = line switch { Line.Row => (1, 0), Line.Up => (0, 1), Line.Down => (0, -1), Line.Rising => (1, 1), _ => (1, -1) };
        if (!Holds(At(1)) || !Holds(At(2)))
            return;
        (int X, int Y)[] three = [first, At(1), At(2)];
        Array.ForEach(three, Delete);

        var hasRoomRight = first.X + 2 < width - 2;
        switch (line)
        {
            case Line.Row:
                Cross(Line.Up);
                Cross(Line.Down);
                Cross(Line.Rising, hasRoomRight);
                Cross(Line.Sinking);
                break;
            case Line.Up or Line.Down:
                Cross(Line.Sinking);
                Cross(Line.Row);
                Cross(Line.Rising, Math.Max(first.Y, At(2).Y) < height - 2);
                break;
            default:
                Cross(Line.Row, hasRoomRight);
                Cross(Line.Down);
                break;
        }
        for (var i = 3; Holds(At(i)) && (line != Line.Sinking || At(i).Y > 0); i++)
            Delete(At(i));

        (int X, int Y) At(int steps) => (first.X + dx * steps, first.Y + dy * steps);

        bool Holds((int X, int Y) at) => at.X < width && at.Y >= 0 && at.Y < height && this[at.X, at.Y].blockHeld?.suit == suit;

        void Delete((int X, int Y) at) => DeleteBlock(this[at.X, at.Y]);

        void Cross(Line other, bool counts = true)
        {
            if (counts)
                Array.ForEach(three, at => Check(other, at, suit));
        }
    }
}
