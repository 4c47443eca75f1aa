/*
 * Covers the dragons of the cable car ride, from spawning to their shots. The spawner picks a
 * point from its list, copies a dragon above it and calls Init, which starts the flight. The
 * dragon glides in, shoots, waits, and flies back along the same line before it dies. A second
 * routine ends it early when the car stops. The projectile counts shots across all dragons to
 * choose the pink ones.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Glides down beside the cable car, spits once, and leaves the way it came.</summary>
public sealed class MountainPlatformingLevelDragon : PlatformingLevelShootingEnemy
{
    private Vector2 startPos, endPos;

    private static MountainEnemies.DragonRow Row => MountainEnemies.Dragon;

    /// <summary>
    /// Must be called after copying, since both routines start here and the flight needs its two
    /// end points.
    /// </summary>
    public void Init(Vector2 startPos, Vector2 endPos)
    {
        (this.startPos, this.endPos) = (startPos, endPos);
        StartRoutine(move_to_pos_cr());
        StartRoutine(check_cr());
    }

    public void ActivateTail() => animator!.Play("Tail", 1);

    public override void Shoot()
    {
        base.Shoot();
        PlayHere("castle_dragon_attack");
        // Leaving hangs on the shot itself, so a dragon that has not fired stays at endPos.
        StartRoutine(leave_cr());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        PlayHere("castle_dragon_spawn");
    }

    /// <summary>
    /// Without an effect the whole chain is skipped, the turning towards the target included.
    /// </summary>
    protected override void SpawnShootEffect() => _shootEffect?.Create(Muzzle).transform.SetEulerAngles(z: Muzzle.AngleTo(TargetCenter));

    protected override void Die()
    {
        PlayHere("castle_dragon_death");
        base.Die();
    }

    /// <summary>
    /// Runs beside the flight and kills the dragon at whatever stage it is once elevatorIsMoving is
    /// false.
    /// </summary>
    private IEnumerator<Wait> check_cr()
    {
        yield return WaitUntil(static () => !MountainPlatformingLevelElevatorHandler.elevatorIsMoving);
        Die();
    }

    private IEnumerator<Wait> move_to_pos_cr()
    {
        _target = PlayerManager.GetNext();
        yield return TweenPosition(startPos, endPos, Row.dragonTimeIn, EaseType.easeInOutSine);
        StartShoot();
    }

    private IEnumerator<Wait> leave_cr()
    {
        yield return WaitFor(Row.dragonLeaveDelay);
        yield return TweenPosition(endPos, startPos, Row.dragonTimeOut, EaseType.easeInOutSine);
        Die();
    }
}

/// <summary>The first is pink, and then every few, whichever dragon spat it and in whichever try.</summary>
public sealed class MountainPlatformingLevelDragonProjectile : BasicProjectile
{
    public Effect trailTemplate = null!;
    public Transform trailRoot = null!;
    public MinMax trailPeriod = new(0.08f, 0.14f);
    public float trailMaxOffset = 12;

    internal static int numUntilPink { get; set; }

    protected override float DestroyLifetime => -1;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DestroyDistance = -1;
        // The count starts at 0, so the first shot takes it to -1 and is pink. If 3 is then drawn,
        // the next shots take it to 2, 1 and 0, and the third of them is pink.
        SetParryable(--numUntilPink < 1);
        if (CanParry)
            numUntilPink = MountainEnemies.Dragon.MushroomPinkNumber.RandomInt();
        Every(trailPeriod, () => trailTemplate.Create(trailRoot.Position2D + trailMaxOffset * Chance.PointInDisc()));
    }
}

/// <summary>Sends dragons to its left, middle and right point, which its list calls 1, 2 and 3.</summary>
public sealed class MountainPlatformingLevelDragonSpawner : AbstractPausableComponent
{
    private const float GlideHeight = 500;

    public bool isElevator;
    public Transform[] spawnPoints = [];
    public MountainPlatformingLevelDragon dragonMiddleTemplate = null!, dragonSideTemplate = null!;
    public string spawnString = "";
    public float spawnDelay;

    /// <summary>
    /// With isElevator unset, being abreast of the view is enough; with it set, the car must be
    /// moving too.
    /// </summary>
    private bool IsAtWork =>
        Lookout.IsAbreast(transform.Position2D) && (!isElevator || MountainPlatformingLevelElevatorHandler.elevatorIsMoving);

    protected override void WhenStarted() => StartRoutine(spawn_cr());

    private IEnumerator<Wait> spawn_cr()
    {
        var points = PatternCursor.AtRandom(spawnString);
        while (true)
        {
            yield return WaitUntil(() => IsAtWork);
            var number = points.Next().Int;
            // The list counts from 1 and the array from 0, so a number must lie between 1 and the
            // length of spawnPoints.
            var end = spawnPoints[number - 1].Position2D;
            var dragon = (number == 2 ? dragonMiddleTemplate : dragonSideTemplate).CopyAt(end + new Vector2(0, GlideHeight));
            // Points 1 and 3 share the side template, and 3 gets it mirrored.
            dragon.transform.SetScale(x: number == 3 ? -1 : 1);
            dragon.Init(dragon.transform.Position2D, end);
            yield return WaitFor(spawnDelay);
            // Lets a frame pass between dragons even when spawnDelay is 0.
            yield return Wait.Frame;
        }
    }
}
