/*
 * StartAliens builds the block above the screen, slides it into place and sets going an edge check
 * and three routines, for patterned shots, random shots and the bonus. The aliens move themselves:
 * they read direction and moveSpeed from here and report each death to OnAlienDie. That count,
 * numDied, quickens both the march and the patterned shots, and the last death ends the wave.
 */
namespace Game;

/// <summary>A block of them marches from side to side, a row lower at each turn and faster for each that has died.</summary>
public sealed class RetroArcadeAlienManager : LevelProperties.RetroArcade.Entity
{
    private const float TOP_ROW_Y = 230, MIN_Y = -40, OFFSCREEN_MOVE_Y = 170;
    private const float COLUMN_SPACING = 50, ROW_SPACING = 40, TURNAROUND_X = 320;

    /// <summary>One for each row, from the top.</summary>
    public RetroArcadeAlien[] alienTemplates = [];
    public RetroArcadeBonusAlien bonusAlien = null!;

    private LevelProperties.RetroArcade.Aliens p = null!;
    private RetroArcadeAlien[][] columns = [];
    private int numDied;
    private float currentTopRowY;

    public int direction { get; private set; }

    /// <summary>
    /// Crosses 640 units in moveTime less a cut for each death: with 4 seconds, a cut of 0.1 and 10
    /// dead, 640 / 3 is about 213 a second. The time must stay above zero up to the last death.
    /// </summary>
    public float moveSpeed => 2 * TURNAROUND_X / (p.moveTime - p.moveTimeDecrease * numDied);

    public void StartAliens()
    {
        p = properties.CurrentState.aliens;
        (direction, numDied, currentTopRowY) = (Rand.PosOrNeg(), 0, TOP_ROW_Y);
        columns = [.. Enumerable.Range(0, p.numColumns).Select(CreateColumn)];
        AudioManager.Play("arcade_aliens_enter");
        EveryStep(_ => TurnAtTheEdge());
        StartRoutine(shoot_cr());
        StartRoutine(randomShot_cr());
        StartRoutine(bonus_cr());
    }

    public void OnAlienDie(RetroArcadeAlien dead)
    {
        numDied++;
        var column = columns[dead.ColumnIndex];

        // A row higher than it came from, or its lowest would peep out beneath the cabinet's front.
        if (!isColumnAlive(column))
            Shift(column, TOP_ROW_Y + OFFSCREEN_MOVE_Y + ROW_SPACING - column[0].transform.Position.Y);
        if (numDied < columns.Length * alienTemplates.Length)
            return;
        // The edge check and the shooters all count on a living column, and from here on there is
        // none.
        StopAllRoutines();
        properties.DealDamageToNextNamedState();
        var fallen = columns.SelectMany(static aliens => aliens).ToList();
        DoAfter(1, () => fallen.ForEach(static alien => alien.SceneObject.Destroy()));
    }

    private static bool isColumnAlive(RetroArcadeAlien[] column) => Array.Exists(column, static alien => !alien.IsDead);

    /// <summary>
    /// Rows are stored from the top, so the last one living is the lowest. A dead column gives
    /// null, so callers pass a living one.
    /// </summary>
    private static RetroArcadeAlien getBottommostInColumn(RetroArcadeAlien[] column) =>
        Array.FindLast(column, static alien => !alien.IsDead)!;

    private static void Shift(RetroArcadeAlien[] column, float y) => Array.ForEach(column, alien => alien.MoveY(y));

    private RetroArcadeAlien[] CreateColumn(int index)
    {
        // Centres the block on zero: five columns stand at -100, -50, 0, 50 and 100.
        var x = (index - (p.numColumns - 1) / 2f) * COLUMN_SPACING;
        var column = alienTemplates
            .Select((kind, row) => kind.CopyAt(new(x, TOP_ROW_Y + OFFSCREEN_MOVE_Y - ROW_SPACING * row)).Init(this, index, p)).ToArray();
        Shift(column, -OFFSCREEN_MOVE_Y);
        return column;
    }

    private void TurnAtTheEdge()
    {
        var foremost = direction > 0 ? Array.FindLast(columns, isColumnAlive) : Array.Find(columns, isColumnAlive);
        // Multiplying by direction lets one test serve both edges: at -325 going left it gives
        // 325, past 320. After the turn the other end of the block is foremost, so it does not
        // turn straight back.
        if (getBottommostInColumn(foremost!).transform.Position.X * direction <= TURNAROUND_X)
            return;
        direction = -direction;
        // Tests where the lowest row would stand after one more drop. With three rows the top goes
        // 230, 190, 150, 110, 70; from 70 the lowest would reach -50, under MIN_Y, so the block
        // rises 160 to the start instead.
        var step = currentTopRowY - ROW_SPACING * alienTemplates.Length < MIN_Y ? TOP_ROW_Y - currentTopRowY : -ROW_SPACING;
        foreach (var column in columns.Where(isColumnAlive))
            Shift(column, step);
        currentTopRowY += step;
        AudioManager.Play("arcade_aliens_turn");
    }

    private RetroArcadeAlien[] AnyLivingColumn() => Array.FindAll(columns, isColumnAlive).GetRandom();

    private IEnumerator<Wait> shoot_cr()
    {
        var order = PatternCursor.AtRandom(p.shotColumnPattern);
        while (true)
        {
            yield return WaitFor(p.shotRate.RandomFloat() - p.shotRateDecrease * numDied);

            // A pattern need not name every column, and the last one standing may be the one that it leaves out.
            var lap = Enumerable.Range(0, order.Count).Select(_ => columns[order.Next().Int - 1]);
            // The lap is lazy, so the cursor moves only as far as the first living column and the
            // next shot goes on from there. Run to its end each time, it would come back to the
            // same place and favour the same column. The pattern counts columns from 1.
            getBottommostInColumn(lap.FirstOrDefault(isColumnAlive) ?? AnyLivingColumn()).Shoot(p.bulletSpeed);
        }
    }

    private IEnumerator<Wait> randomShot_cr()
    {
        while (true)
        {
            yield return WaitFor(MathUtils.ExpRandom(p.randomShotAverageTime));
            getBottommostInColumn(AnyLivingColumn()).Shoot(p.bulletSpeed);
        }
    }

    private IEnumerator<Wait> bonus_cr()
    {
        for (var i = 0; i < p.bonusAppearCount; i++)
        {
            yield return WaitFor(p.bonusAppearTime);
            bonusAlien.CopyAt(default).Init(Rand.PosOrNeg(), p);
        }
    }
}
