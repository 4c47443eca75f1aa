/*
 * Raises walking enemies from numbered points while the lift moves, and melts them when it stops.
 * The spawner's spawn_cr draws a size, then a group of points for that size, and Raise copies the
 * template to each point and calls Init. A mudman rises in come_up_cr while check_cr waits for
 * elevatorIsMoving to turn false; he ends either by Melt or by Die, and isBursting keeps a melt
 * from interrupting a burst.
 */
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;

namespace Game;

/// <summary>Rises from the floor of the cable car, plods straight on, and melts where another would turn.</summary>
public sealed class MountainPlatformingLevelMudman : PlatformingLevelGroundMovementEnemy
{
    public Effect splash = null!, otherExplosion = null!;
    public Transform[] explodeSpawns = [];
    public bool isBig;

    /// <summary>
    /// True from the start, so EachStep does nothing until come_up_cr has finished the rise.
    /// </summary>
    private bool melting = true, isBursting;

    public void Init(Direction direction) => transform.Face(right: (_direction = direction) == Direction.Right);

    protected override void CalculateDirection() { }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsSolid = false;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(come_up_cr());
        StartRoutine(check_cr());
    }

    protected override void EachStep()
    {
        if (!melting)
            base.EachStep();
    }

    protected override Routine Turn()
    {
        melting = true;
        Melt();
        return WaitForState("Outro");
    }

    protected override void Die()
    {
        if (isBursting)
            return;
        isBursting = true;
        StopAllRoutines();
        Array.ForEach(explodeSpawns, spot => splash.Create(spot.Position));
        PlayHere(isBig ? "castle_mudman_large_death" : "castle_mudman_small_death");
        // base.Die comes a frame after the splashes, and isBursting covers that frame, in which a
        // second Die would repeat them.
        FrameDelayedCallback(Burst, 1);

        void Burst()
        {
            otherExplosion.Create(collider!.Bounds.Center);
            base.Die();
        }
    }

    private void Melt()
    {
        if (isBursting)
            return;
        // Also ends come_up_cr, which would otherwise make him solid again if he melts while
        // rising.
        StopAllRoutines();
        IsSolid = false;
        animator!.SetTrigger("Outro");
    }

    private IEnumerator<Wait> come_up_cr()
    {
        animator!.SetTrigger("Intro");
        yield return WaitForEndOf("Intro");
        (IsSolid, melting) = (true, false);
    }

    private IEnumerator<Wait> check_cr()
    {
        yield return WaitUntil(static () => !MountainPlatformingLevelElevatorHandler.elevatorIsMoving);
        Melt();
    }
}

/// <summary>Raises groups of mudmen, such as "1-3", for as long as the ride lasts. Those of points 1 and 2 walk to the right.</summary>
public sealed class MountainPlatformingLevelMudmanSpawner : AbstractPausableComponent
{
    public Transform[] spawnPoints = [];
    public MountainPlatformingLevelMudman bigMudman = null!, smallMudman = null!;
    public MinMax initialDelayRange, spawnDelayRange;
    public string mudmanSizeString = "", mudmanBigSpawnString = "", mudmanSmallSpawnString = "";

    public void SpawnMudmen() => StartRoutine(spawn_cr());

    /// <summary>
    /// The points are counted from 1: "1-3" puts one copy at spawnPoints[0], facing right, and one
    /// at spawnPoints[2], facing left.
    /// </summary>
    private void Raise(MountainPlatformingLevelMudman template, PatternCursor groups)
    {
        foreach (var point in groups.Next().Group)
            template.CopyAt(spawnPoints[point.Int - 1].Position2D).Init(point.Int < 3 ? Direction.Right : Direction.Left);
    }

    private IEnumerator<Wait> spawn_cr()
    {
        var sizes = PatternCursor.AtRandom(mudmanSizeString);
        var (big, small) = (PatternCursor.AtRandom(mudmanBigSpawnString), PatternCursor.AtRandom(mudmanSmallSpawnString));
        yield return WaitFor(initialDelayRange);
        // The ride must be under way when initialDelayRange has passed, or the loop ends before
        // its first group. A 'B' moves only the cursor for big groups on, an 'S' only that for
        // small ones.
        while (MountainPlatformingLevelElevatorHandler.elevatorIsMoving)
        {
            var size = sizes.Next().Letter;
            if (size == 'B')
                Raise(bigMudman, big);
            else if (size == 'S')
                Raise(smallMudman, small);
            yield return WaitFor(spawnDelayRange);
        }
    }
}
