using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;

namespace Game;

/// <summary>Keeps enemies coming from when a player reaches one trigger until one reaches the other.</summary>
public abstract class PlatformingLevelEnemySpawner : AbstractPausableComponent
{
    /// <summary>How far outside the view they enter.</summary>
    protected const float Offstage = 50;

    public bool destroyEnemyAfterLeavingScreen = true;
    public MinMax spawnDelay = new(2, 2);
    public MinMax initalSpawnDelay;
    public TriggerProperties startTrigger = new(-200), stopTrigger = new(200);

    private Rect startRect, stopRect;

    protected bool started { get; private set; }
    protected bool ended { get; private set; }

    /// <summary>Just outside a side of the view, so far above its middle.</summary>
    protected static Vector2 Entrance(bool onTheRight, float up = 0) =>
        new(onTheRight ? Lookout.View.MaxX + Offstage : Lookout.View.MinX - Offstage, Lookout.View.Center.Y + up);

    /// <summary>From within <see cref="Spawn"/>, where a list gives the waits.</summary>
    protected void SpawnAgainIn(float seconds) => spawnDelay = new(seconds, seconds);

    protected virtual void StartSpawning() { }

    protected virtual void EndSpawning() { }

    protected virtual void Spawn() { }

    protected void OnStartTriggerHit()
    {
        if (started)
            return;
        started = true;
        StartSpawning();
        StartRoutine(loop_cr());
    }

    protected void OnStopTriggerHit()
    {
        if (!started || ended)
            return;
        ended = true;
        EndSpawning();
        StopAllRoutines();
    }

    protected override void WhenStarted() => (startRect, stopRect) = (startTrigger.Around(transform), stopTrigger.Around(transform));

    protected override void EachFrame()
    {
        if (Lookout.PlayerIn(startRect))
            OnStartTriggerHit();
        if (Lookout.PlayerIn(stopRect))
            OnStopTriggerHit();
    }

    private IEnumerator<Wait> loop_cr()
    {
        for (float delay = initalSpawnDelay; ; delay = spawnDelay)
        {
            yield return WaitFor(MathF.Max(delay, Clock.Delta));
            Spawn();
        }
    }
}

/// <summary>Walkers come in from the sides of the view.</summary>
public class PlatformingLevelGroundMovementEnemySpawner : PlatformingLevelEnemySpawner
{
    public PlatformingLevelGroundMovementEnemy enemyTemplate = null!;
    public bool chooseSideRandomly = true;

    /// <summary>"L" walks to the left, from the right edge.</summary>
    public string patternString = "LR";

    private int patternIndex;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        patternIndex = Chance.Int(0, patternString.Length);
    }

    protected override void Spawn()
    {
        var walksLeft = chooseSideRandomly ? Rand.Bool() : patternString[++patternIndex % patternString.Length] == 'L';
        var entrance = Entrance(onTheRight: walksLeft) with { Y = Lookout.View.MaxY };
        enemyTemplate.Spawn(entrance, walksLeft ? Direction.Left : Direction.Right, destroyEnemyAfterLeavingScreen).GoToGround();
    }
}

/// <summary>Sends enemies along a path from its own place. No course has one yet.</summary>
public class PlatformingLevelPathMovementEnemySpawner : PlatformingLevelEnemySpawner
{
    public PlatformingLevelPathMovementEnemy enemyTemplate = null!;
    public VectorPath path = new();
    public float startPosition = 0.5f;

    protected override void Spawn() => enemyTemplate.Spawn(transform.Position2D, path, startPosition, destroyEnemyAfterLeavingScreen);
}

/// <summary>Needs no trigger: it tries places along a band, and one that is above or below the view gets an enemy, floating down.</summary>
public class PlatformingLevelFloatingSpawner : AbstractPausableComponent
{
    // Whoever jumps out of the view must not meet one there that has only just come.
    private static readonly Vector2 Clearance = new(300, 400);

    public PlatformingLevelGroundMovementEnemy enemyTemplate = null!;
    public float xRange;
    public MinMax initialSpawnTime = new(1, 1), spawnTime = new(2, 2);

    protected virtual void Spawn(Vector2 place)
    {
        if (!Lookout.PlayerIn(Rect.Around(place, Clearance)))
            enemyTemplate.Spawn(place, Rand.Bool() ? Direction.Left : Direction.Right, true).Float();
    }

    protected override void WhenStarted() => StartRoutine(loop_cr());

    private IEnumerator<Wait> loop_cr()
    {
        for (var delay = initialSpawnTime; ;)
        {
            yield return WaitFor(MathF.Max(delay, Clock.Delta));
            var place = transform.Position2D + new Vector2(Chance.Float(-xRange, xRange), 0);
            if (!Lookout.IsAbreast(place))
                continue;
            Spawn(place);
            delay = spawnTime;
        }
    }
}
