/*
 * Runs the falling-block game on the rack. GameSetup has to come before StartGame, whose timer
 * needs the patterns and the grid. A piece then passes from SpawnColumn, which deals it, to
 * horizontal_moving_column, which slides it towards a player, and to vertical_moving_column, which
 * drops its blocks and settles the grid. These routines can overlap, and share the grid,
 * currentHeight, targetPos and the two flags. In a cell, hasBlock is set as soon as a block is
 * bound for it, blockHeld only when that block has landed.
 */
using System.Numerics;

namespace Game;

/// <summary>
/// The rack, which stands where its lowest left cell is. Pieces slide in above a player and drop into it; it sinks as the stack grows, and
/// is tipped out when that reaches the top.
/// </summary>
public sealed class VizePalaceCardGameManager : AbstractPausableComponent
{
    private const float Edge = 640, Top = 360, SinkingSpeed = 200;

    /// <summary>A piece that has passed its player's column by more than this no longer follows.</summary>
    private const float Overshoot = 20;

    public VizePalaceCardLevelBlock hearts = null!, spades = null!, clubs = null!, diamonds = null!;
    public Animator dealer = null!;

    private LevelProperties.VizePalaceCard.Blocks properties = null!;
    private PatternCursor typePattern = null!, amountPattern = null!;
    private VizePalaceCardLevelBlock selectedTemplate = null!;
    private float startingPos, targetPos;
    /// <summary>
    /// Starts at -1 so that a first block in row 0 counts as a change.
    /// </summary>
    private int currentHeight = -1;
    private bool doneDropping, checkAgain;

    public VizePalaceCardLevelGrid gridBlocks { get; private set; } = null!;

    private int GridDimX => properties.gridWidth;

    private int GridDimY => properties.gridHeight;

    private float GridSpacing => properties.blockSize;

    public void GameSetup(LevelProperties.VizePalaceCard.Blocks blocks)
    {
        (properties, selectedTemplate) = (blocks, hearts);
        (typePattern, amountPattern) = (PatternCursor.AtRandom(blocks.cardTypeString), PatternCursor.AtRandom(blocks.cardAmountString));
        transform.SetPosition(GridSpacing - Edge, startingPos = Top - GridSpacing);
        gridBlocks = new(GridDimX, GridDimY);
    }

    public void StartGame() => Every(properties.attackDelayRange, SpawnColumn, atOnce: true);

    private float XOf(int column) => transform.Position.X + GridSpacing * column;

    // Pieces

    private void SpawnColumn()
    {
        var piece = new VizePalaceCardLevelBlock[amountPattern.Next().Int];
        for (var k = 0; k < piece.Length; k++)
        {
            // Any other letter repeats the last suit used, or hearts if there was none.
            selectedTemplate = typePattern.Next().Letter switch
            {
                'H' => hearts,
                'S' => spades,
                'D' => diamonds,
                'C' => clubs,
                _ => selectedTemplate,
            };
            // Blocks spread out from the middle: k from 0 to 4 gives 0, 1, -1, 2, -2. The last one
            // is therefore an outermost one, which horizontal_moving_column relies on.
            var offset = k % 2 == 1 ? (k + 1) / 2 : -k / 2;
            piece[k] = selectedTemplate.CopyAt(new(Edge + GridSpacing * offset, Top - GridSpacing / 2));
            piece[k].stopOffsetX = offset;
        }
        dealer.Play("Deal");
        // An amount of 0 must stop here, because the routine reads the last block of the piece.
        if (piece.Length > 0)
            StartRoutine(horizontal_moving_column(piece));
    }

    private IEnumerator<Wait> horizontal_moving_column(VizePalaceCardLevelBlock[] piece)
    {
        var (target, x, stop) = (new PlayerTarget(), Edge, 0);
        // Comparing floats exactly works here because MoveTowards returns the target itself once
        // it is within a step.
        while (x != XOf(stop))
        {
            var playerX = target.Position.X;
            var column = Math.Clamp((int)MathF.Round((playerX - XOf(0)) / GridSpacing), 0, GridDimX - 1);
            // Near a side the piece is set flush with it. Three blocks end with offset -1: on the
            // left |-1 - 1| - 1 = 1 fills columns 0 to 2, and on the right of a grid 8 wide 8 - 1
            // - 1 = 6 fills columns 5 to 7.
            if (XOf(column) - x < Overshoot)
                stop = playerX < XOf(1) ? Math.Abs(piece[^1].stopOffsetX - piece.Length % 2) - 1
                    : column + piece.Length > GridDimX ? GridDimX - Math.Abs(piece[^1].stopOffsetX) - 1
                    : column;
            x = MathUtils.MoveTowards(x, XOf(stop), properties.blockSpeed * BrimbleTime.Delta);
            foreach (var block in piece)
                block.transform.SetPosition(x + GridSpacing * block.stopOffsetX);
            yield return Wait.Frame;
        }
        StartRoutine(vertical_moving_column(piece, stop));
    }

    private IEnumerator<Wait> vertical_moving_column(VizePalaceCardLevelBlock[] piece, int stop)
    {
        var blockCounter = 0;
        foreach (var block in piece)
            StartRoutine(drop_block_cr(block, stop + block.stopOffsetX, () => blockCounter++));
        yield return WaitUntil(() => blockCounter == piece.Length);

        doneDropping = checkAgain = false;
        CheckToDropBlocks();
        yield return WaitUntil(() => doneDropping);
        gridBlocks.CheckFullGrid();
        ScaleCheck();
        CheckForTop();
        CheckToDropBlocks();
        gridBlocks.CheckFullGrid();
        ScaleCheck();
    }

    private IEnumerator<Wait> drop_block_cr(VizePalaceCardLevelBlock block, int x, Action landed)
    {
        var row = gridBlocks.LowestFreeRow(x);
        if (row < 0)
            block.DestroyBlock();
        else
        {
            // Taken before the fall, so that another block coming down this column meanwhile gets
            // a higher row.
            gridBlocks[x, row].hasBlock = true;
            // The rack may move during the fall, so the landing height is worked out anew each
            // frame.
            while (block.transform.Position.Y > transform.Position.Y + GridSpacing * row)
            {
                block.transform.AddPosition(y: -properties.blockDropSpeed * BrimbleTime.Delta);
                yield return Wait.Frame;
            }
            // From here on the block moves with the rack. The last step may have gone too far, so
            // it is also set exactly on its cell.
            block.transform.SetParent(transform);
            block.transform.LocalPosition = new Vector3(x, row, 0) * GridSpacing;
            gridBlocks[x, row].blockHeld = block;
        }
        // Called for a destroyed block too, or vertical_moving_column would wait for it forever.
        landed();
    }

    // Gaps

    private void CheckToDropBlocks()
    {
        for (var x = 0; x < GridDimX; x++)
            for (var y = GridDimY - 1; y > 0; y--)
            {
                if (!gridBlocks[x, y].hasBlock)
                    continue;
                checkAgain = !gridBlocks[x, y - 1].hasBlock;
                if (!checkAgain)
                    continue;
                gridBlocks.CheckFullGrid();
                // The lower block goes first, because drop_current_cr gives up while the cell
                // beneath is taken.
                StartRoutine(drop_current_cr(x, y));
                if (y + 1 < GridDimY && gridBlocks[x, y + 1].hasBlock)
                    StartRoutine(drop_current_cr(x, y + 1));
            }
        // Once true, this stays so until vertical_moving_column clears it for a later piece. With
        // no block above row 0, checkAgain is still false from that reset and the wait ends at
        // once.
        doneDropping |= !checkAgain;
    }

    /// <summary>
    /// Moves a block down by one row and then checks the grid again, so a fall from row 3 to row 1
    /// takes two of these routines.
    /// </summary>
    private IEnumerator<Wait> drop_current_cr(int x, int y)
    {
        var (from, to) = (gridBlocks[x, y], gridBlocks[x, y - 1]);
        // An empty blockHeld fails this pattern as well, so a cell whose block is still on its way
        // in is left alone.
        if (from.blockHeld is not { IsFalling: false } block || to.hasBlock)
            yield break;
        (from.hasBlock, to.hasBlock, block.IsFalling) = (false, true, true);

        // It may be matched away on its way, and the rack may move meanwhile.
        var goal = GridSpacing * (y - 1);
        while (from.blockHeld == block && block.transform.LocalPosition.Y != goal)
        {
            var step = properties.blockDropSpeed * BrimbleTime.Delta;
            block.transform.SetLocalPosition(y: MathUtils.MoveTowards(block.transform.LocalPosition.Y, goal, step));
            yield return Wait.Frame;
        }
        // If the old cell has lost the block, nothing will land, and the cell reserved below must
        // be given up.
        if (from.blockHeld == block)
            (from.blockHeld, to.blockHeld, block.IsFalling) = (null, block, false);
        else
            to.hasBlock = false;
        gridBlocks.CheckFullGrid();
        CheckToDropBlocks();
        ScaleCheck();
    }

    // The rack

    private void ScaleCheck()
    {
        var moves = false;
        // Rows are read upwards, so currentHeight ends as the highest row that holds a block. If
        // none does, it keeps its value and the rack stays put.
        for (var row = 0; row < GridDimY; row++)
            if (row != currentHeight && gridBlocks.RowHoldsBlock(row))
                (currentHeight, moves) = (row, true);
        if (moves)
            StartRoutine(move_scale_cr(currentHeight));
    }

    private IEnumerator<Wait> move_scale_cr(int row)
    {
        // The highest filled row so comes to rest one cell below startingPos: for row 3 the rack
        // sinks 4 cells, and that row stands 3 above its foot. The loop reads the shared field
        // each frame, so an earlier routine still running turns to the newest goal.
        targetPos = startingPos - GridSpacing * (row + 1);
        while (!transform.MoveTowards(transform.Position2D with { Y = targetPos }, SinkingSpeed * BrimbleTime.Delta))
            yield return Wait.Frame;
    }

    private void CheckForTop()
    {
        if (gridBlocks.ReachesTop())
        {
            gridBlocks.KillAllBlocks();
            // Setting targetPos as well keeps a move_scale_cr still under way from pulling the
            // emptied rack down again.
            transform.SetPosition(y: targetPos = startingPos);
        }
        checkAgain = false;
    }
}
