namespace Game;

/// <summary>Goes from corner to corner. What is left of a step counts for the next leg, so a row of them keeps its spacing.</summary>
public abstract class RetroArcadeCrawler : RetroArcadeShooter
{
    public const float TURNAROUND_X = 320;

    protected const float OFFSCREEN_Y = 300;

    protected Vector2 targetPos { get; set; }

    protected abstract float Speed { get; }

    /// <summary>Time for the next target.</summary>
    protected abstract void Arrive();

    protected override void EachStep()
    {
        if (movingY)
            return;
        var (step, left) = (Speed * BrimbleTime.FixedDelta, Vector2.Distance(transform.Position2D, targetPos));
        if (step >= left)
        {
            transform.Position2D = targetPos;
            Arrive();
            step -= left;
        }
        transform.MoveTowards(targetPos, step);
    }
}
