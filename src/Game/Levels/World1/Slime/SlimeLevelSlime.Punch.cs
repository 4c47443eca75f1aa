namespace Game;

/// <summary>The punch: it stops, swells its fist, and lets it fly at the nearest player.</summary>
public sealed partial class SlimeLevelSlime
{
    private AbstractPlayerController? playerToPunch;
    private int jumpsBeforeFirstPunch;
    private bool firstPunch;

    private AbstractPlayerController? Target => playerToPunch is { IsDead: false } && playerToPunch.IsAlive
        ? playerToPunch
        : playerToPunch = PlayerManager.GetNext();

    /// <summary>Called in the middle of a punch to the other side.</summary>
    public void PunchTurn()
    {
        animator!.SetTrigger("Continue");
        TurnRound();
    }

    /// <summary>Grown big, it punches first after a set number of jumps, wherever it is; after that as the small one does.</summary>
    private bool WantsToPunch(ref int jumpsLeft)
    {
        if (isBig && !firstPunch)
            return firstPunch = --jumpsBeforeFirstPunch == 0;
        return --jumpsLeft <= 0 && IsInPunchPosition();
    }

    private bool IsInPunchPosition()
    {
        var way = WayToTarget();
        var x = way * transform.Position.X;
        return way != 0 && x > punchMinX && x < punchMaxX;
    }

    private int WayToTarget() => Target is { } target ? MathF.Sign(target.transform.Position.X - transform.Position.X) : 0;

    private IEnumerator<Wait> Punch()
    {
        var way = WayToTarget() > 0 ? Direction.Right : Direction.Left;
        if (!isBig)
        {
            animator!.SetTrigger("Continue");
            yield return animator.WaitForAnimationToEnd(this, "Jump_Squish_Loop");
        }
        state = State.Punch;
        StartRoutine(punch_cr(way));
    }

    private IEnumerator<Wait> punch_cr(Direction way)
    {
        var punch = CurrentPropertyState.punch;
        yield return Wait.Frame;
        animator!.SetTrigger(way == facingDirection ? "StartPunch" : "StartPunchTurn");
        yield return animator.WaitForAnimationToStart(this, "Punch_Pre_Hold");
        yield return BrimbleTime.WaitForSeconds(this, punch.preHold);
        animator.SetTrigger("Continue");
        yield return animator.WaitForAnimationToStart(this, "Punch_Hold");
        yield return BrimbleTime.WaitForSeconds(this, punch.mainHold);
        animator.SetTrigger("Continue");
        yield return animator.WaitForAnimationToStart(this, "Punch_End");
        BigPunchPlaying = false;
        StartJump();
        if (isBig)
            animator.SetBool("FirstPunch", false);
    }
}
