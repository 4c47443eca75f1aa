namespace Game;

/// <summary>A stray ember on a path of its own, from either end. It is never used up.</summary>
public sealed class TreePlatformingLevelDragonflyShot : PlatformingLevelPathMovementEnemy
{
    public bool isActivated { get; private set; }

    public void Activate()
    {
        (startPosition, _direction) = Rand.Bool() ? (0, Direction.Forward) : (1, Direction.Back);

        // Or it would flash up where it was shot last time.
        MoveCallback(startPosition);
        spriteRenderer!.Enabled = isActivated = true;
        PlayIfNear("level_platform_ember_whistle");
        StartFromCustom();
    }

    public void Deactivate()
    {
        StopAllRoutines();
        IsSolid = spriteRenderer!.Enabled = isActivated = false;
        ResetStartingCondition();
    }

    protected override void Die() => Deactivate();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Deactivate();
    }
}

public sealed class TreePlatformingLevelDragonflyProjectileHandler : PlatformingLevelEnemySpawner
{
    public string delaySpawnString = "";
    public TreePlatformingLevelDragonflyShot[] dragonflyShots = [];

    private PatternCursor delays = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        delays = PatternCursor.AtRandom(delaySpawnString);
    }

    protected override void Spawn()
    {
        SpawnAgainIn(delays.Next().Number);
        if (dragonflyShots.GetRandom() is { isActivated: false } shot)
            shot.Activate();
    }
}
