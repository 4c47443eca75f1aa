/*
 * Flies a boss round a drifting centre and now and then throws its eight pieces outward and back.
 * Serve starts fly_cr, which flies to the loop, leaves Circle running beside it and then
 * alternates between Move and Attack. The state field ties these together: Circle stands still
 * outside Move, and only a hit taken in Move can end the boss. Death stops those routines, then
 * death_cr scatters the pieces through the same Distance property the attack uses.
 */
namespace Game;

/// <summary>The chambermaid, a waffle. She circles a point that drifts to and fro, and goes to pieces when it is all too much.</summary>
public sealed class BaronessLevelWaffle : BaronessLevelMiniBossBase
{
    private const float LoopSize = 200, EntrySpeed = 300, ScatterSpeed = 700, ScatterDistance = 1500;

    /// <summary>The middle of her drift.</summary>
    public Vector2 pivotPoint;

    public WafflePiece[] diagonalPieces = [], straightPieces = [];
    public Effect explosion = null!, explosionReverse = null!;

    /// <summary>
    /// The centre as it is now; pivotPoint stays put, and the drift is measured from it.
    /// </summary>
    private Vector2 pivot;
    private float angle, speed;
    private bool pivotMovingLeft, onBottom;

    public enum State { Enter, Move, Attack, Dying }

    public State state { get; private set; }

    private LevelProperties.Baroness.Waffle properties => tuning.waffle;

    /// <summary>
    /// Angle 0 is the top and a growing angle goes against the clock: -π/2 gives the right side, π
    /// the bottom.
    /// </summary>
    private Vector2 OnLoop => pivot + new Vector2(-MathF.Sin(angle), MathF.Cos(angle)) * LoopSize;

    /// <summary>
    /// Joined once on first use, so both arrays must be filled before that; later changes to them
    /// are not seen here.
    /// </summary>
    private WafflePiece[] pieces => field ??= [.. diagonalPieces, .. straightPieces];

    /// <summary>She flies left along the top when she circles against the clock.</summary>
    public void Turn() => transform.Face(right: onBottom == speed > 0);

    public void switchAnimation() => ShowPieces(true);

    protected override void Serve() => StartRoutine(fly_cr());

    // Only a hit on the whole waffle ends her.
    protected override void OnBeaten() { }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        base.OnDamageTaken(info);
        // If health runs out during Enter or Attack, nothing happens until the next hit in Move.
        // Setting Dying before the death starts keeps a further hit from starting it twice.
        if (state != State.Move || !ownHealth!.IsDead)
            return;
        state = State.Dying;
        base.OnBeaten();
    }

    protected override IEnumerator<Wait> death_cr()
    {
        yield return WaitFor(1);
        animator!.Play("Waffle_Explode_Death");
        // isDying is already set here, so this shows the pieces with their colliders off.
        ShowPieces(true);
        var distance = 0f;
        // The pieces share one distance and fly together, for 1500 / 700, about 2.1 seconds.
        yield return EveryStep(
            seconds =>
            {
                distance += ScatterSpeed * seconds;
                foreach (var piece in pieces)
                    piece.Distance = distance;
            },
            until: () => distance >= ScatterDistance);
    }

    private IEnumerator<Wait> fly_cr()
    {
        // The start is either the right side going against the clock or the bottom going with it.
        // The entry speed follows the turning speed: 1.8 * 300 is 540 units a second.
        pivot = pivotPoint;
        (angle, speed) = Rand.Bool() ? (-MathF.PI / 2, properties.movementSpeed) : (MathF.PI, -properties.movementSpeed);
        yield return MoveTo(OnLoop, properties.movementSpeed * EntrySpeed);
        // Started once and not waited for; it runs on through every attack and idles by itself.
        Travel(Circle);
        while (true)
        {
            state = State.Move;
            yield return WaitFor(properties.attackDelayRange);
            state = State.Attack;
            yield return StartRoutine(attack_cr());
        }
    }

    private void Circle(float seconds)
    {
        // Angle and pivot keep their values during an attack, so the flight goes on from the same
        // spot.
        if (state != State.Move)
            return;
        var end = pivotPoint.X + (pivotMovingLeft ? -1 : 1) * properties.pivotPointMoveAmount;
        pivot.X = MathUtils.MoveTowards(pivot.X, end, properties.XAxisSpeed * seconds);
        // Flips the direction on the very step that reaches the end, so the drift swings by the
        // same amount to either side.
        pivotMovingLeft ^= pivot.X == end;
        angle += speed * seconds;
        transform.Position2D = OnLoop;
        // True while she stays in the same half of the loop, so the trigger is set once for each
        // crossing.
        if (onBottom == transform.Position.Y < pivot.Y)
            return;
        onBottom = !onBottom;
        animator!.SetTrigger("Turn");
    }

    private IEnumerator<Wait> attack_cr()
    {
        var (first, second) = Rand.Bool() ? (diagonalPieces, straightPieces) : (straightPieces, diagonalPieces);
        animator!.Play("Waffle_Tuck_Start");
        yield return WaitFor(properties.anticipation);
        yield return PlayThrough("Waffle_Split");
        // Not waited for: the second group leaves explodeTwoDuration after the first, even if the
        // first is still out.
        StartRoutine(waffle_pieces(first, isFirst: true));
        yield return WaitFor(properties.explodeTwoDuration);
        yield return StartRoutine(waffle_pieces(second, isFirst: false));
        ShowPieces(false);
        yield return PlayThrough("Waffle_Return");
    }

    /// <summary>Each piece in turn moves the group's clock on, so four fly four times as fast as one.</summary>
    private IEnumerator<Wait> waffle_pieces(WafflePiece[] group, bool isFirst)
    {
        var (outTime, backTime) = (properties.explodeSpeed, properties.explodeReturnSpeed);
        if (isFirst)
            explosion.Create(transform.Position);
        yield return Ease(outTime, (_, t) => EaseUtils.EaseOutSine(0, properties.explodeDistance, t / outTime));
        if (isFirst)
            explosionReverse.Create(transform.Position);
        // Each step eases from where the piece is now, and the clock stops at half of backTime, so
        // the pieces are still short of home. The loop below puts them there.
        yield return Ease(backTime / 2, (now, t) => EaseUtils.EaseInSine(now, 0, t / backTime));
        foreach (var piece in group)
            piece.Distance = 0;

        Routine Ease(float time, Func<float, float, float> distance)
        {
            var t = 0f;
            return Travel(
                seconds =>
                {
                    // The test for zero matters on the way back: with time held, easing from the
                    // present distance would still draw the pieces in.
                    for (var i = 0; i < group.Length && seconds > 0; i++)
                        group[i].Distance = distance(group[i].Distance, t += seconds);
                },
                until: () => t >= time);
        }
    }

    private void ShowPieces(bool shown)
    {
        foreach (var piece in pieces)
        {
            piece.SceneObject.Active = shown;
            // Colliders follow isDying, not shown, so hiding the pieces leaves them enabled on a
            // living boss.
            piece.Get<Collider>()!.Enabled = !isDying;
        }
    }

    /// <summary>One of the eight squares round her face.</summary>
    public sealed class WafflePiece : AbstractSceneComponent
    {
        public Vector2 direction;

        /// <summary>From its place in the waffle.</summary>
        public float Distance
        {
            get;
            // Direction is read only when Distance is set, so set it first.
            set => transform.LocalPosition = new(direction * (field = value), 0);
        }
    }
}
