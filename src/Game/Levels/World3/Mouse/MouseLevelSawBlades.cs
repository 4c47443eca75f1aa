/*
 * Runs the two walls of saws on three levels. The manager starts both walls with one shared order
 * and, whenever both are in their pattern, waits and sends the wall on the next player's side into
 * a full attack. A wall picks which saw strikes and when, and each saw moves, spins and turns
 * solid by itself. The levels meet through the state fields, which the upper ones poll. Begin must
 * come before any attack, since it hands down the tuning.
 */
using static Game.EaseUtils;
using static Game.LevelProperties.Mouse;

namespace Game;

/// <summary>Sharp wheels of the clock come out of both sides of its case.</summary>
public sealed class MouseLevelSawBladeManager : AbstractPausableComponent
{
    public MouseLevelSawBladeSide leftSawBlades = null!, rightSawBlades = null!;

    public void Begin(LevelProperties.Mouse properties)
    {
        var tuning = properties.CurrentState.brokenCanSawBlades;
        var pattern = tuning.patternString is [] ? "" : tuning.patternString.GetRandom();
        AudioManager.Play("level_mouse_buzzsaw_enter");
        leftSawBlades.Begin(tuning, pattern);
        rightSawBlades.Begin(tuning, pattern);
        StartRoutine(fullAttack_cr(tuning));
    }

    public void Leave()
    {
        // Ends the manager's loop, so that it cannot order a full attack from walls that are
        // withdrawing.
        StopAllRoutines();
        leftSawBlades.Leave();
        rightSawBlades.Leave();
    }

    private IEnumerator<Wait> fullAttack_cr(BrokenCanSawBlades tuning)
    {
        while (true)
        {
            // A wall in a full attack leaves Pattern, so the wait for the next one starts after
            // both have settled again.
            yield return WaitUntil(() =>
                leftSawBlades.state == MouseLevelSawBladeSide.State.Pattern && rightSawBlades.state == leftSawBlades.state);
            yield return WaitFor(tuning.fullAttackTime);
            (PlayerTarget.NextCenter().X > 0 ? rightSawBlades : leftSawBlades).FullAttack();
        }
    }
}

/// <summary>One wall. Its saws strike one by one, and now and then all together.</summary>
public sealed class MouseLevelSawBladeSide : AbstractPausableComponent
{
    public MouseLevelSawBlade[] sawBlades = [];

    private BrokenCanSawBlades tuning = null!;
    private PatternCursor pattern = null!;

    public enum State { Init, Pattern, FullAttack }

    public State state { get; private set; }

    public void Begin(BrokenCanSawBlades tuning, string order)
    {
        (this.tuning, pattern) = (tuning, PatternCursor.AtRandom(order));
        Array.ForEach(sawBlades, saw => saw.Begin(tuning));
        StartRoutine(pattern_cr());
    }

    public void FullAttack()
    {
        // Stops the single strikes of this wall but not the saws, whose routines are their own and
        // run to their end.
        StopAllRoutines();
        state = State.FullAttack;
        StartRoutine(fullAttack_cr());
    }

    public void Leave()
    {
        StopAllRoutines();
        Array.ForEach(sawBlades, static saw => saw.Leave());
    }

    private IEnumerator<Wait> pattern_cr()
    {
        // One saw can speak for all at the start: they set out together, over the same distance at
        // the same speed.
        yield return WaitUntil(() => sawBlades[0].state == MouseLevelSawBlade.State.Idle);
        state = State.Pattern;
        while (pattern.Count > 0)
        {
            yield return WaitFor(tuning.delayBeforeNextSaw);
            AudioManager.Play("level_mouse_buzzsaw_small");
            // Orders count saws from 1, so "6" means sawBlades[5]. A number outside the array
            // throws.
            sawBlades[pattern.Next().Int - 1].Attack();
        }
    }

    private IEnumerator<Wait> fullAttack_cr()
    {
        // A busy saw ignores Attack, so without this wait the wall would strike with gaps.
        yield return WaitUntil(() => Array.TrueForAll(sawBlades, static saw => saw.state == MouseLevelSawBlade.State.Idle));
        yield return Wait.Frame;
        AudioManager.Play("level_mouse_buzzsaw_wall");
        Array.ForEach(sawBlades, static saw => saw.Attack());
        StartRoutine(pattern_cr());
    }
}

/// <summary>Its places are those of the right wall; the left one is a mirror image.</summary>
public sealed class MouseLevelSawBlade : AbstractCollidableObject
{
    // Between its furthest reach and the cart there is room to stand.
    public const float InitX = 720, IdleX = 608, AttackMinX = 640, AttackMaxX = 310;

    private const float RotateSpeed = 900, CalmLeaveTime = 2;

    public Transform blade = null!;

    private BrokenCanSawBlades? tuning;

    public enum State { Init, Idle, Warning, Attack }

    public State state { get; private set; }

    public void Begin(BrokenCanSawBlades tuning)
    {
        this.tuning = tuning;
        StartRoutine(intro_cr(tuning));
    }

    public void Attack()
    {
        // Also drops a call before the entry is over, when there may be no tuning yet.
        if (state == State.Idle)
            StartRoutine(attack_cr(tuning!));
    }

    public void Leave()
    {
        // Without Begin the saw never came out, so there is nothing to withdraw.
        if (tuning is null)
            return;
        StopAllRoutines();
        // Stopping the routine leaves the warning lit, so it is put out by hand.
        if (state == State.Warning)
            Become(State.Idle);
        var x = transform.LocalPosition.X;
        // A striking saw goes back at its striking speed: from 310 at speed 300 it takes 410 /
        // 300, about 1.37 seconds.
        var time = state == State.Attack ? MathF.Abs(x - InitX) / tuning.speed : CalmLeaveTime;
        // The &= can only take solidity away: a solid saw loses it after the first quarter, and
        // one not yet solid stays so.
        TweenLocalPositionX(x, InitX, time, EaseType.linear, progress => IsSolid &= progress <= 0.25f);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsSolid = false;
    }

    private void Become(State next)
    {
        state = next;
        animator!.SetBool("Warning", next == State.Warning);
        animator.SetBool("Attacking", next == State.Attack);
    }

    /// <summary>
    /// A share of 0.5 turns the blade 450 degrees a second.
    /// </summary>
    private void Spin(float share) => blade.AddLocalEulerAngles(z: RotateSpeed * share * LocalDeltaTime);

    private IEnumerator<Wait> intro_cr(BrokenCanSawBlades saw)
    {
        // Solid for the last quarter of the way, from about 636 inwards.
        yield return TweenLocalPositionX(
            InitX, IdleX, (InitX - IdleX) / saw.entrySpeed, EaseType.linear, progress => IsSolid = progress > 0.75f);
        state = State.Idle;
    }

    private IEnumerator<Wait> attack_cr(BrokenCanSawBlades saw)
    {
        Become(State.Warning);
        // Draws back from 608 to 640, towards the wall, before it strikes.
        yield return TweenLocalPositionX(IdleX, AttackMinX, saw.delayBeforeAttack, EaseType.easeOutSine, _ => Spin(0.5f));
        Become(State.Attack);
        var oneWay = (AttackMinX - AttackMaxX) / saw.speed;
        yield return TweenLocalPositionX(AttackMinX, AttackMaxX, oneWay, EaseType.easeOutSine, _ => Spin(1));
        // The way back ends at 608, not 640, but takes as long as the strike, and the spin fades
        // to nothing on the way.
        yield return TweenLocalPositionX(AttackMaxX, IdleX, oneWay, EaseType.easeInSine, progress => Spin(EaseInOutSine(1, 0, progress)));
        Become(State.Idle);
    }
}
