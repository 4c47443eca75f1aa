/*
 * Moves one pool ball from its drop in a corner until it has left on the far side. The boss calls
 * Create on a template and then SetVariation. Once started, jump_cr repeats its round of landing,
 * waiting, rising and turning, and moves the ball only inside Fly. It waits for animator states by
 * name, so script and coroutine must keep step. When the boss dies, EightBallDead breaks off the
 * round and flings the ball away.
 */
namespace Game;

/// <summary>Drops into a corner and somersaults across the table, landing on its head every other time.</summary>
public sealed class VizePalaceEightBallLevelPoolBall : AbstractProjectile
{
    /// <summary>
    /// A resting ball has its centre OffsetY above the ground. GoneX lies 200 beyond the 640 at
    /// which balls enter.
    /// </summary>
    private const float OffsetY = 55, GoneX = 840, ScatterSpeed = 2500;

    /// <summary>So far from the edge the warning can be seen whole.</summary>
    private const float WarningInset = 50;

    public Transform shadow = null!;
    public Effect dustTemplate = null!, warningTemplate = null!;
    public Transform[] colorVariations = [];

    private LevelProperties.VizePalaceEightBall.Jump jump;
    /// <summary>
    /// 1 for a ball that enters on the left and travels right, -1 for the other way.
    /// </summary>
    private int direction;

    private static float Floor => Level.Current!.Ground + OffsetY;

    private Vector2 Below => new(transform.Position.X, Level.Current!.Ground);

    public VizePalaceEightBallLevelPoolBall Create(Vector2 position, LevelProperties.VizePalaceEightBall.Jump jump, bool onLeft)
    {
        var ball = this.CopyAt(position);
        (ball.jump, ball.direction) = (jump, onLeft ? 1 : -1);
        return ball;
    }

    public void SetVariation(int index)
    {
        // An index outside the array leaves no colour showing.
        foreach (var (i, colour) in colorVariations.Index())
            colour.SceneObject.Active = i == index;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        EndWithBoss(EightBallDead);
        warningTemplate.Create(Below + new Vector2(direction * WarningInset, 0));
        PlayHere("vize_palace_eight_ball_drop");
        StartRoutine(jump_cr());
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        // The product lets one test serve both ways: with direction -1, x = -841 gives 841, which
        // is past 840.
        if (!dead && transform.Position.X * direction > GoneX)
            Die();
    }

    private IEnumerator<Wait> jump_cr()
    {
        // There is no sideways speed yet, so the first fall goes straight down into the corner.
        var arc = new Arc(new(0, jump.verticalSpeed), jump.gravity);
        for (var upsideDown = false; ; upsideDown = !upsideDown)
        {
            yield return Fly(arc, until: () => arc.velocity.Y < 0 && transform.Position.Y <= Floor);
            // The last step may have carried the ball below the floor, so it is set back exactly.
            transform.SetPosition(y: Floor);
            shadow.Position2D = Below;
            animator!.SetTrigger("Smash");
            dustTemplate.Create(Below);
            yield return WaitFor(jump.groundDelay);

            animator.SetTrigger("Jump");
            yield return WaitForEndOf(upsideDown ? "UpsideDownJump" : "Jump");
            // With 580 across, 2000 up and a gravity of 7000, it rises for 2000 / 7000 = 0.29
            // seconds and falls as long, which makes about 330 units a hop.
            arc.velocity = new(direction * jump.horizontalSpeed, jump.verticalSpeed);
            yield return Fly(arc, until: () => arc.velocity.Y < 0);
            // At the top nothing moves the ball until the turn has played. The next Fly then lets
            // it fall with the speed kept in arc.
            animator.SetTrigger("Turn");
            yield return WaitForEndOf(upsideDown ? "RightSideUpSmash_start" : "JumpTurn");
        }
    }

    private Routine Fly(Arc arc, Func<bool> until) => EveryStep(
        seconds =>
        {
            transform.Position2D += arc.Step(seconds);
            shadow.Position2D = Below;
        },
        until);

    private void EightBallDead()
    {
        if (dead)
            return;
        // The round must stop first, or it would go on moving the ball against FlyOn.
        StopAllRoutines();
        IsSolid = shadow.SceneObject.Active = false;
        var velocity = MathUtils.AngleToDirection(Chance.Int(0, 360)) * ScatterSpeed;
        FlyOn(velocity);
    }
}
