/*
 * Moves an enemy along a path by tweening a share of its length, from 0 to 1, and placing the body
 * at the path's point for that share plus the spot where it first stood. WhenStarted fixes that
 * spot and puts the body at startPosition; OnStart then picks one of four coroutines by the row's
 * loop mode. The coroutines build their trips from Leg, which feeds MoveCallback. After each frame
 * the collider follows the picture's visibility.
 */
namespace Game;

/// <summary>Travels along a path from where it was put, in the way that its row says. It can be touched only while it is seen.</summary>
public class PlatformingLevelPathMovementEnemy : AbstractPlatformingLevelEnemy
{
    public VectorPath path = new();
    public float startPosition = 0.5f;
    public Direction _direction = Direction.Forward;
    public float loopRepeatDelay;

    /// <summary>State "Turn".</summary>
    public bool _hasTurnAnimation;
    public bool _hasFacingDirection;
    public EaseUtils.EaseType _easeType = EaseUtils.EaseType.linear;

    public enum Direction
    {
        Forward = 1,
        Back = -1,
    }

    /// <summary>Where its path is measured from.</summary>
    protected Vector2 _offset { get; set; }
    protected bool hasStarted { get; set; }

    /// <summary>The point that it is on its way to, if it stops at every one.</summary>
    protected int pathIndex { get; set; } = 1;

    protected virtual Renderer? spriteRenderer => field ??= GetInChildren<Renderer>();

    /// <summary>
    /// The end it is heading for; 1 - Goal is the end it comes from.
    /// </summary>
    private float Goal => _direction == Direction.Forward ? 1 : 0;

    public PlatformingLevelPathMovementEnemy Spawn(
        Vector2 position, VectorPath path, float startPosition, bool destroyEnemyAfterLeavingScreen)
    {
        var enemy = SpawnAt<PlatformingLevelPathMovementEnemy>(position, destroyEnemyAfterLeavingScreen);
        (enemy.path, enemy.startPosition) = (path, startPosition);
        return enemy;
    }

    protected void MoveCallback(float value) => transform.Position2D = _offset + path.Lerp(value).AsVector2();

    /// <summary>It has stopped at every point, and now at the last.</summary>
    protected virtual void EndPath() { }

    protected virtual void CalculateCollider()
    {
        // A dead one's collider stays as it was, and without a renderer nothing is switched here.
        if (!Dead && spriteRenderer is { } look)
            collider?.Enabled = look.IsVisible;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Must be read before MoveCallback moves the body, or the path's own shift would be
        // counted twice.
        _offset = transform.Position2D;
        MoveCallback(startPosition);
    }

    protected override void OnStart()
    {
        hasStarted = true;
        StartRoutine(Properties.MoveLoopMode switch
        {
            EnemyProperties.LoopMode.PingPong => pingpong_cr(),
            EnemyProperties.LoopMode.Repeat => repeat_cr(),
            EnemyProperties.LoopMode.Once => once_cr(),
            _ => delay_at_point_cr(),
        });
    }

    protected override void EachFrameLate()
    {
        CalculateCollider();
        if (_hasFacingDirection)
            transform.Face(right: _direction == Direction.Forward);
    }

    /// <summary>
    /// The time is the leg's share of the path times its length, over the speed: from 0.5 to 1 on a
    /// path of 800 at speed 200 gives 0.5 * 800 / 200 = 2.
    /// </summary>
    private Routine Leg(float from, float to, EaseUtils.EaseType? ease = null) =>
        TweenValue(from, to, MathF.Abs(to - from) * path.Distance / Properties.MoveSpeed, ease ?? _easeType, MoveCallback);

    private IEnumerator<Wait> pingpong_cr()
    {
        yield return Leg(startPosition, Goal);
        while (true)
        {
            yield return WaitFor(loopRepeatDelay);
            if (_hasTurnAnimation)
                yield return PlayThrough("Turn");
            // Turned only after the pause and the clip, so it faces the old way until then.
            // Forward becomes Back, Goal drops from 1 to 0, and the next leg runs from 1 to 0.
            _direction = (Direction)(-(int)_direction);
            yield return Leg(1 - Goal, Goal);
        }
    }

    /// <summary>No enemy's row asks for this yet.</summary>
    private IEnumerator<Wait> repeat_cr()
    {
        yield return Leg(startPosition, Goal);
        while (true)
        {
            // Starts from the opposite end again, so the body jumps there instead of travelling
            // back.
            yield return Leg(1 - Goal, Goal);
            yield return WaitFor(loopRepeatDelay);
        }
    }

    private IEnumerator<Wait> once_cr()
    {
        yield return Leg(startPosition, Goal);
        Die();
    }

    private IEnumerator<Wait> delay_at_point_cr()
    {
        // Clearing hasStarted takes effect only between legs, and EndPath still runs after it.
        for (var from = startPosition; hasStarted; pathIndex++)
        {
            // The length up to the next point as a share of the whole: with points at 0, 300 and
            // 400 on a line, index 1 gives 300 / 400 = 0.75 and index 2 gives 1.
            var to = new VectorPath([.. path.Points.Take(pathIndex + 1)]).Distance / path.Distance;
            yield return Leg(from, to, EaseUtils.EaseType.linear);
            yield return _hasTurnAnimation ? PlayThrough("Turn") : WaitFor(loopRepeatDelay);
            if (pathIndex >= path.Points.Count - 1)
                break;
            from = to;
        }
        EndPath();
    }
}
