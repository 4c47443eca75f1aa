namespace Game;

/// <summary>Her head: marzipan is soon kneaded again. It darts at where a player stood, takes aim anew, and at last flies on.</summary>
public sealed class BaronessLevelFollowingProjectile : AbstractProjectile
{
    private readonly PlayerTarget player = new();

    public void Init(LevelProperties.Baroness.BaronessLady tuning)
    {
        EndWithBoss(Die);
        StartRoutine(move_cr(tuning));
    }

    private IEnumerator<Wait> move_cr(LevelProperties.Baroness.BaronessLady tuning)
    {
        for (var count = 1; ; count++)
        {
            var (goal, time) = (player.Position, 0f);
            Dart(goal);
            yield return EveryStep(
                seconds =>
                {
                    transform.MoveTowards(goal, tuning.finalProjectileSpeed * seconds);
                    time += seconds;
                },
                until: () => time >= tuning.finalProjectileMoveDuration);
            player.PickNext();
            if (count > tuning.finalProjectileRedirectCount)
                break;
            animator!.Play("Aim");
            yield return WaitFor(tuning.finalProjectileRedirectDelay);
        }

        // Right on top of a player it has no way to go, and would stay.
        var way = transform.Position2D.DirectionTo(player.Position);
        if (way == Vector2.Zero)
            way = -Vector2.UnitX;
        Dart(transform.Position2D + way * DestroyDistance);
        EveryStep(seconds => transform.Position2D += way * tuning.finalProjectileSpeed * seconds);
    }

    private void Dart(Vector2 goal)
    {
        transform.Face(right: goal.X > transform.Position.X);
        animator!.Play("Fly");
    }
}
