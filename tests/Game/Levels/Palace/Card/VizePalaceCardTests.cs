/*
 * Checks matching, falling and the movement of the rack in the card room. Layouts are drawn as
 * text, one letter for each suit and a slash between rows, and Lay turns them into real blocks in
 * the grid. A test then asks the grid for a check and reads the cells back, or lets time run and
 * watches the rack.
 */
namespace Game.Tests;

public sealed class VizePalaceCardTests : RoomTests<VizePalaceCardHints>
{
    private static VizePalaceCardGameManager Rack => World.Find<VizePalaceCardGameManager>()!;

    /// <summary>Rows from the top down.</summary>
    [Theory]
    [InlineData("HHHHS", "....S")]
    [InlineData("HHSHH", "HHSHH")]
    [InlineData("H/H/H/H/S", "././././S")]
    [InlineData("H../H../HHH", ".../.../...")]
    [InlineData("SSS/CSH/HSC", ".../C.H/H.C")]
    [InlineData("...H/..H./.H../H...", "..../..../..../....")]
    [InlineData("H.../.H../..H./...H", "..../..../..../...H")]
    public void LinesOfThreeOrMoreVanishWithThoseThatCrossThem(string before, string after)
    {
        using var play = Begin(Casting with { IsIdle = true });
        var rows = Lay(before);
        Rack.gridBlocks.CheckFullGrid();
        // Grid rows count from the bottom and the text from the top, hence the reversed index. In
        // "SSS/CSH/HSC" the top row and the middle column share a spade; both lines go and the
        // four corner cells below the top row stay.
        Assert.Equal(after, string.Join('/', rows.Select((row, i) =>
            string.Concat(row.Select((_, x) => Rack.gridBlocks[x, rows.Length - 1 - i].blockHeld?.suit.ToString()[0] ?? '.')))));
    }

    [Fact]
    public void BlockThatIsMatchedAwayInItsFallFreesTheCellBelow()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Lay(".......D/........");
        var grid = Rack.gridBlocks;
        Assert.True(play.PlayUntil(() => grid[7, 1].blockHeld!.IsFalling, 5));
        // Dots leave cells alone, so the diamond already falling in column 7 stays and completes a
        // row of three with the new ones in columns 5 and 6. Its match must also release cell (7,
        // 0), towards which it was falling.
        Lay(".....DD./.....SC.");
        grid.CheckFullGrid();
        play.Play(0.3f);
        Assert.Equal((false, false, 0), (grid[7, 1].hasBlock, grid[7, 0].hasBlock, grid.LowestFreeRow(7)));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void RackSinksAsItFillsAndIsTippedOutAtTheTop()
    {
        using var play = Begin(Casting with { IsIdle = true });
        // Exact comparison works because the rack comes to rest on these heights.
        Assert.True(play.PlayUntil(static () => Rack.transform.Position.Y == -130, 120));
        Assert.True(play.PlayUntil(static () => Rack.transform.Position.Y == 290, 120));
        Assert.DoesNotContain(Enumerable.Range(0, 7), Rack.gridBlocks.RowHoldsBlock);
        Assert.Empty(play.Complaints);
    }

    /// <summary>
    /// Adds blocks to the grid without clearing it, so pictures can be laid over each other.
    /// Letters other than H, S and C become diamonds.
    /// </summary>
    private static string[] Lay(string picture)
    {
        var rows = picture.Split('/');
        foreach (var (y, row) in rows.Reverse().Index())
            foreach (var (x, letter) in row.Index().Where(static cell => cell.Item != '.'))
            {
                var template = letter switch { 'H' => Rack.hearts, 'S' => Rack.spades, 'C' => Rack.clubs, _ => Rack.diamonds };
                // Cells are 70 apart, counted from the rack's position, which is that of cell (0,
                // 0).
                var block = template.CopyAt(Rack.transform.Position2D + new System.Numerics.Vector2(x, y) * 70);
                block.transform.SetParent(Rack.transform);
                (Rack.gridBlocks[x, y].hasBlock, Rack.gridBlocks[x, y].blockHeld) = (true, block);
            }
        return rows;
    }

    [Fact]
    public void RackHangsInItsPlaceFromTheFirstFrame() => AssertPlacedOnLoading(static () => Rack.transform);
}
