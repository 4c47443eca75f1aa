/*
 * Runs the acorn's flight, its loose propeller and the spawner that sends acorns in from the
 * sides. Spawn is called on a template and sets up a copy, whose routine rises first if it has a
 * maker, flies level until it reaches its player, then drops. The propeller is launched at the
 * drop or at an earlier death, and flies on by itself. While an acorn is still in the chimney, its
 * maker's death kills it too.
 */
namespace Game;

/// <summary>Flies in until it is above its player, lets go of its propeller and drops.</summary>
public sealed class ForestPlatformingLevelAcorn : AbstractPlatformingLevelEnemy
{
    private const float DROP_EASE_TIME = 0.5f;
    private const float BelowTop = 100;

    /// <summary>For so long it is still inside its maker.</summary>
    private const float InTheChimney = 0.2f;
    private const string Hum = "level_acorn_fly";

    public ForestPlatformingLevelAcornPropeller propellerTemplate = null!;

    private PlayerTarget _player = null!;
    private Direction _direction;
    private bool _hasDropped;

    public enum Direction
    {
        Left,
        Right,
    }

    private static ForestEnemies.AcornRow Row => ForestEnemies.Acorn;

    /// <param name="parent">One that has a maker rises first, and hunts whom the maker has seen.</param>
    public void Spawn(Vector2 position, Direction direction, ForestPlatformingLevelAcornMaker? parent = null)
    {
        // The fields are set on the copy, not on this template, and before main_cr starts, since
        // the routine reads them.
        var acorn = SpawnAt<ForestPlatformingLevelAcorn>(position, destroyEnemyAfterLeavingScreen: true);
        (acorn._direction, acorn._player) = (direction, new(parent is null ? PlayerManager.GetNextOf(this) : parent._target));
        acorn.transform.Face(right: direction == Direction.Right);
        acorn.PlayLoopHere(Hum);
        acorn.StartRoutine(acorn.main_cr(moveUpFirst: parent is not null));
        if (parent is null)
            return;
        parent.killAcorns += acorn.Kill;
        // At a speed of 500 these 0.2 seconds lift the acorn by 100, from the spawn spot at 215 to
        // 315, past the chimney's rim at 288. After that the maker's death no longer takes it
        // along.
        acorn.DoAfter(InTheChimney, () => parent.killAcorns -= acorn.Kill);
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (Level.Current is { } level
            && (transform.Position.X < level.Left - SCREEN_PADDING || transform.Position.X > level.Right + SCREEN_PADDING))
            SceneObject.Destroy();
    }

    protected override void Die()
    {
        // The flag keeps an acorn shot in its fall from launching a second propeller.
        if (!_hasDropped)
            LaunchPropeller();
        base.Die();
    }

    private IEnumerator<Wait> main_cr(bool moveUpFirst)
    {
        // Rise
        while (moveUpFirst && transform.Position.Y < Lookout.View.MaxY - BelowTop)
        {
            // Delta goes with Wait.Frame and FixedDelta with Wait.Step; a wrong pair would change
            // the speed.
            transform.AddPosition(y: Row.AcornFlySpeed * BrimbleTime.Delta);
            yield return Wait.Frame;
        }

        // Hunt
        var way = _direction == Direction.Right ? 1 : -1;
        // Multiplying by the way makes one test do for both directions. Flying left, an acorn at
        // 800 with its player at 300 gives (300 - 800) * -1 = 500 and flies on; at 290 it gives
        // -10 and drops. If the player is already behind, it drops at once.
        while ((_player.Center.X - transform.Position.X) * way > 0)
        {
            transform.AddPosition(x: way * Row.AcornFlySpeed * BrimbleTime.FixedDelta);
            yield return Wait.Step;
        }

        // Drop
        animator!.SetTrigger("Drop");
        PlayHere("level_acorn_drop");
        LaunchPropeller();
        for (var t = 0f; ; t += BrimbleTime.FixedDelta)
        {
            // The fall gathers speed evenly: 250 after 0.25 seconds, the full 500 from 0.5 on. The
            // loop has no exit of its own and runs until the acorn is gone.
            transform.AddPosition(y: -Row.AcornDropSpeed * MathF.Min(1, t / DROP_EASE_TIME) * BrimbleTime.FixedDelta);
            yield return Wait.Step;
        }
    }

    private void LaunchPropeller()
    {
        _hasDropped = true;
        StopLoop(Hum);
        propellerTemplate.SceneObject.Copy(transform.Position);
    }

    /// <summary>
    /// Calls base.Die past the override above, so an acorn that ends in the chimney launches no
    /// propeller.
    /// </summary>
    private void Kill()
    {
        if (this.IsAlive)
            base.Die();
    }
}

public sealed class ForestPlatformingLevelAcornPropeller : AbstractPausableComponent
{
    /// <summary>
    /// At a speed of 300 it climbs 1500 before it is removed.
    /// </summary>
    private const float LIFETIME = 5;

    protected override void WhenStarted() => DoAfter(LIFETIME, () => SceneObject.Destroy());

    protected override void EachFrame() => transform.AddPosition(y: ForestEnemies.Acorn.AcornPropellerSpeed * BrimbleTime.Delta);
}

/// <summary>Sends acorns in from the sides of the view.</summary>
public sealed class ForestPlatformingLevelAcornSpawner : PlatformingLevelEnemySpawner
{
    public ForestPlatformingLevelAcorn enemyTemplate = null!;

    /// <summary>"L" flies to the left.</summary>
    public string leftRightString = "LR";

    /// <summary>How far below the top of the view.</summary>
    public string yString = "150,50";

    private PatternCursor sides = null!, depths = null!;

    /// <summary>
    /// The cursor is given a list with commas, so "LR" is first turned into "L,R".
    /// </summary>
    protected override void WhenCreated()
    {
        base.WhenCreated();
        (sides, depths) = (PatternCursor.AtRandom(string.Join(',', leftRightString.ToCharArray())), PatternCursor.AtRandom(yString));
    }

    protected override void Spawn()
    {
        // Any letter but L flies right. One that flies left has to enter on the right.
        var fliesLeft = sides.Next().Letter == 'L';
        enemyTemplate.Spawn(
            Entrance(onTheRight: fliesLeft) with { Y = Lookout.View.MaxY - depths.Next().Number },
            fliesLeft ? ForestPlatformingLevelAcorn.Direction.Left : ForestPlatformingLevelAcorn.Direction.Right);
    }
}
