/*
 * Walks the lobster to and fro by a chain of routines. start_trigger_cr starts main_cr when the
 * player passes onTrigger, and sets isGone at offTrigger. Each pass of main_cr turns him round,
 * brings him in from behind the view, walks him across with one attack_cr near the far edge, and
 * hides him. Die and the end of the pier both lead to pop_down_cr, which sinks him, refills his
 * health and starts main_cr afresh. isGone cuts nothing short: he finishes what he is at and then
 * leaves.
 */
namespace Game;

/// <summary>
/// Patrols his stretch of pier from one side of the view to the other, and snips at the gangways before he leaves. Beaten, he only goes
/// under for a while.
/// </summary>
public sealed class HarbourPlatformingLevelLobster : PlatformingLevelShootingEnemy
{
    /// <summary>
    /// Attack and exit are measured from the edge ahead, along his way: at -250 he is still 250
    /// short of it and attacks, at 350 he is that far beyond and the pass ends.
    /// </summary>
    private const float OffScreenPadding = 350, attackPadding = -250;
    private const float RiseTime = 0.6f, BurstTime = 1, SinkTime = 1.5f;
    private const float Nowhere = -5000;
    private const string Patter = "harbour_lobster_idle";

    public Transform onTrigger = null!, offTrigger = null!;
    public Transform leftBoundary = null!, rightBoundary = null!;
    public Effect splashTemplate = null!;

    /// <summary>
    /// Turned before each pass, so the first one comes in from the right and goes left.
    /// </summary>
    private Direction direction = Direction.Right;
    private Routine? mainRoutine;
    private bool isGone;
    private float startPositionY;

    /// <summary>He hurts only then: he may come up right under a player's feet.</summary>
    public bool poppedUp { get; private set => HurtsOnTouch = field = value; }

    private static HarbourEnemies.LobsterRow Row => HarbourEnemies.Lobster;

    /// <summary>
    /// Lets one set of tests serve both ways: walking left from 900 towards 700, Past(700) is (900
    /// - 700) * -1 = -200, so 200 are left to go.
    /// </summary>
    private int Way => direction == Direction.Right ? 1 : -1;
    private float EdgeAhead => Way > 0 ? Lookout.View.MaxX : Lookout.View.MinX;
    private float EdgeBehind => Way > 0 ? Lookout.View.MinX : Lookout.View.MaxX;
    private float BoundaryAhead => (Way > 0 ? rightBoundary : leftBoundary).Position.X;
    private float BoundaryBehind => (Way > 0 ? leftBoundary : rightBoundary).Position.X;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (startPositionY, poppedUp) = (transform.Position.Y, false);
        StartRoutine(start_trigger_cr());
    }

    /// <summary>
    /// Leaves out the base call, since he has to come back. The test of poppedUp also keeps a
    /// second pop_down_cr from running beside the first. StopNested takes a running attack_cr down
    /// with main_cr, or he would walk on while he sinks.
    /// </summary>
    protected override void Die()
    {
        if (!poppedUp)
            return;
        mainRoutine?.StopNested();
        StartRoutine(pop_down_cr(dead: !IsLevelOver));
    }

    /// <summary>How far he is beyond an x, the way he walks.</summary>
    private float Past(float x) => (transform.Position.X - x) * Way;

    private IEnumerator<Wait> start_trigger_cr()
    {
        yield return WaitUntil(() => TargetCenter.X >= onTrigger.Position.X);
        mainRoutine = StartRoutine(main_cr());
        yield return WaitUntil(() => TargetCenter.X >= offTrigger.Position.X);
        isGone = true;
    }

    private IEnumerator<Wait> main_cr()
    {
        while (!isGone)
        {
            // Enter
            setDirection(direction = direction == Direction.Right ? Direction.Left : Direction.Right);
            // The pier decides how he enters. Walking right with the view from 1000 to 2000 he
            // starts at 650: with the left boundary at 900 he emerges there, with one at 500 he
            // just walks in. If he starts beyond the boundary ahead, poppedUp stays false, the
            // crossing is skipped, and he tries from the other side after the pause.
            transform.SetPosition(EdgeBehind - Way * OffScreenPadding, Row.lobsterY);
            if (Past(BoundaryBehind) < 0)
                yield return StartRoutine(pop_up_cr());
            else if (Past(BoundaryAhead) <= 0)
            {
                animator!.Play("Idle");
                poppedUp = true;
            }

            // Cross
            if (poppedUp)
                PlayLoopHere(Patter);
            for (var hasAttacked = false; poppedUp && Past(EdgeAhead) < OffScreenPadding;)
            {
                if (!hasAttacked && Past(EdgeAhead) >= attackPadding)
                {
                    hasAttacked = true;
                    yield return StartRoutine(attack_cr());
                }
                transform.AddPosition(x: Way * Row.lobsterSpeed * BrimbleTime.Delta);
                if (Past(BoundaryAhead) > 0)
                {
                    // Not waited for: pop_down_cr starts a new main_cr, so this one must end or
                    // two would steer him.
                    StartRoutine(pop_down_cr(dead: false));
                    yield break;
                }
                yield return Wait.Frame;
            }

            // Hide
            poppedUp = false;
            StopLoop(Patter);
            transform.SetPosition(y: Nowhere);
            yield return WaitFor(Row.lobsterOffscreenTime);
        }
        // Also his way out after a sinking: with isGone set, the main_cr that pop_down_cr starts
        // skips its loop and comes straight here.
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> attack_cr()
    {
        animator!.SetTrigger("OnAttackStart");
        yield return WaitForState("Warning_Loop");
        yield return WaitFor(Row.lobsterWarningTime);
        animator.SetTrigger("Attack");
        PlayHere("harbour_lobster_attack");
        yield return WaitForState("Attack_Trans_Idle");
    }

    private IEnumerator<Wait> pop_up_cr()
    {
        transform.SetPosition(BoundaryBehind, startPositionY);
        animator!.SetTrigger("OnEmerge");
        PlayHere("harbour_lobster_emerge");
        yield return StartRoutine(close_in_cr(Row.lobsterY, RiseTime, EaseUtils.EaseType.easeInOutSine));
        poppedUp = true;
    }

    private IEnumerator<Wait> pop_down_cr(bool dead)
    {
        poppedUp = false;
        StopLoop(Patter);
        PlayHere("harbour_lobster_sink");
        // An attack broken off may leave its triggers set, and they would go off in the next pass.
        animator!.ResetTrigger("OnAttackStart");
        animator.ResetTrigger("Attack");
        animator.Play(dead ? "Beaten" : "Tuck");
        if (dead)
        {
            Get<LevelBossDeathExploder>()!.ExplodeFor(BurstTime);
            yield return WaitFor(BurstTime);
        }
        yield return StartRoutine(close_in_cr(startPositionY, SinkTime, EaseUtils.EaseType.easeInSine));
        if (IsLevelOver)
            yield break;
        if (!isGone)
            yield return WaitFor(dead ? Row.lobsterTuckTime : Row.lobsterOffscreenTime);
        Health = Properties.Health;
        mainRoutine = StartRoutine(main_cr());
    }

    /// <summary>Each frame a growing share of what is left, with a splash on the way down.</summary>
    private IEnumerator<Wait> close_in_cr(float y, float seconds, EaseUtils.EaseType ease)
    {
        for (var t = 0f; t < seconds; t += BrimbleTime.Delta)
        {
            // Ease starts from where he is now, so half way through easeInOutSine a single frame
            // covers half of what is left. A frame without time would move him too, hence the test
            // of Delta.
            var previousY = transform.Position.Y;
            if (BrimbleTime.Delta > 0)
                transform.SetPosition(y: EaseUtils.Ease(ease, previousY, y, t / seconds));
            if (previousY > HarbourScene.WaterLine && transform.Position.Y <= HarbourScene.WaterLine)
                splashTemplate.Create(transform.Position with { Y = HarbourScene.WaterLine });
            yield return Wait.Frame;
        }
        transform.SetPosition(y: y);
    }
}
