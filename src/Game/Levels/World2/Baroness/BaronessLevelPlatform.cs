/*
 * Moves a wafer between two edges at a steady speed and lets its clips follow the castle's state.
 * getProperties places it and starts the endless routine, so a second call would set two routines
 * on one transform. SweatCounter is driven by the wing clip, not by time.
 */
namespace Game;

/// <summary>A wafer that flies to and fro on its wrapper. In the chase it has to work against the pull, and rests with it.</summary>
public sealed class BaronessLevelPlatform : PlatformingLevelPlatformSag
{
    private const float Speed = 200, LeftEdge = -640;

    private int untilSweat;

    public void getProperties(LevelProperties.Baroness.Platform properties, BaronessLevelCastle castle)
    {
        transform.SetPosition(y: localPosY = properties.YPosition);
        untilSweat = Chance.Int(4, 9);
        StartRoutine(move_cr(properties.LeftBoundaryOffset + LeftEdge, Level.Current!.Right - properties.RightBoundaryOffset, castle));
    }

    public void SweatCounter()
    {
        // A draw of 4 lets four calls pass and sweats on the fifth.
        if (untilSweat-- > 0)
            return;
        untilSweat = Chance.Int(4, 9);
        animator!.Play("Sweat", 1);
    }

    private IEnumerator<Wait> move_cr(float left, float right, BaronessLevelCastle castle)
    {
        var goal = left;
        while (true)
        {
            yield return Wait.Frame;
            // This equality relies on MoveTowards ending exactly on the goal.
            if (transform.Position.X == goal)
                goal = goal == left ? right : left;
            transform.SetPosition(x: MathUtils.MoveTowards(transform.Position.X, goal, Speed * BrimbleTime.Delta));
            var pace = goal == left ? "Fast" : "Slow";
            // The IsIn test keeps the clip from starting over each frame.
            if (castle.state == BaronessLevelCastle.State.Chase && !animator!.IsIn(pace))
                animator.Play(pace, 0);
        }
    }
}
