/*
 * Makes the tail stab upwards at a player's position. TailStart runs one stab from warning to
 * withdrawal, and state stays Tail until it is hidden again. TailStart doesn't check state, so the
 * caller must wait for Idle.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The far end of him: it peeps out under a player, and then stabs up through the clouds.</summary>
public sealed class DragonLevelTail : LevelProperties.Dragon.Entity
{
    internal const float OUT_Y = -1210;

    private const float START_Y = -1045, IN_Y = -465;
    private const float START_TIME = 0.3f;

    public enum State { Idle, Tail }

    public State state { get; private set; }

    public void TailStart(LevelProperties.Dragon.Tail stab) => StartRoutine(go_cr(stab));

    protected override void OnBossDeath()
    {
        base.OnBossDeath();
        // Starts from wherever the tail is, so a death in mid-stab lowers it without a jump.
        TweenPositionY(transform.Position.Y, OUT_Y, 1, EaseType.easeInSine);
    }

    private IEnumerator<Wait> go_cr(LevelProperties.Dragon.Tail stab)
    {
        state = State.Tail;
        // The player's position is read once, so the peep and warningTime give time to step aside.
        transform.SetPosition(x: new PlayerTarget().Position.X);
        PlayHere("level_dragon_left_dragon_tail_appear");
        animator!.Play("Warning");
        yield return TweenPositionY(OUT_Y, START_Y, START_TIME, EaseType.easeOutSine);
        yield return WaitFor(stab.warningTime);
        PlayHere("level_dragon_left_dragon_tail_attack");
        animator.Play("Stab");
        // The stab rises 580 units, from -1045 to -465, and the camera shakes when it reaches the
        // top.
        yield return TweenPositionY(START_Y, IN_Y, stab.inTime, EaseType.easeInSine);
        ShakeCamera(20, 0.4f);
        yield return WaitFor(stab.holdTime);
        yield return TweenPositionY(IN_Y, OUT_Y, stab.outTime, EaseType.easeInSine);
        state = State.Idle;
    }
}
