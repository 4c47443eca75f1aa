/*
 * Makes one strike for each accepted Shoot: down to a point above the target, a pause as warning,
 * the blow, a shaking stay, and the way back up. isDown is set for the whole trip, so a Shoot that
 * comes meanwhile is dropped, not queued. The animator's flags are set in step with the moves.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Slides down its pole, takes aim, and drills the spot below. It cannot be hurt, only timed.</summary>
public sealed class TreePlatformingLevelWoodpecker : PlatformingLevelShootingEnemy
{
    private const float WarningHeight = 200, Shake = 10;

    // The strike is seen to begin, and then it has happened.
    private const float StrikeTime = 0.2f, StrikeSeen = 0.4f;

    public Transform setEndPos = null!;

    private Vector2 startPos, endPos;
    private bool isDown;

    public override void Shoot()
    {
        if (!isDown)
            StartRoutine(move_down_cr());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (startPos, endPos) = (transform.Position2D, setEndPos.Position2D);
        TakesHits = false;
    }

    private IEnumerator<Wait> move_down_cr()
    {
        var row = TreeEnemies.Woodpecker;
        var midPos = endPos + new Vector2(0, WarningHeight);
        animator!.SetBool("movingDown", isDown = true);
        yield return TweenPosition(transform.Position2D, midPos, row.WoodpeckermoveDownTime, EaseType.easeInOutSine);
        yield return WaitFor(row.WoodpeckerWarningDuration);

        animator.SetTrigger("Continue");
        // midPos is 200 above endPos, so this covers 80 in 0.2 s and the next line jumps the other
        // 120.
        yield return TweenPosition(midPos, Vector2.Lerp(midPos, endPos, StrikeSeen), StrikeTime, EaseType.linear);
        transform.Position2D = endPos;
        animator.SetBool("isAttacking", true);
        ShakeCamera(Shake, row.WoodpeckerAttackDuration);
        yield return WaitFor(row.WoodpeckerAttackDuration);

        animator.SetBool("isAttacking", false);
        yield return TweenPosition(endPos, startPos, row.WoodpeckermoveUpTime, EaseType.easeInOutSine);
        // Only now, back at startPos, can Shoot start another trip.
        animator.SetBool("movingDown", isDown = false);
    }
}
