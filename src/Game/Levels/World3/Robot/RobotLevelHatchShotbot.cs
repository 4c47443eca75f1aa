/*
 * Flies a pencil that moves wherever it points, so steering it means changing its angle and
 * nothing else. InitShotbot starts four routines that run side by side: move_cr pushes it forward,
 * intro_cr and then rotate_cr turn it, and fire_cr shoots. It ends in Dead when its health runs
 * out or the boss falls, but leaves without smoke or sound once it is above MAX_HEIGHT.
 */
namespace Game;

/// <summary>A clockwork pencil that hatches the sky: left, up, right, up, and out at the top.</summary>
public sealed class RobotLevelHatchShotbot : AbstractCollidableObject
{
    private const float MAX_HEIGHT = 460;

    // Its way is measured in strokes of this length, so that it is the same at any speed.
    private const float Stroke = 200;
    /// <summary>
    /// In strokes. The opening dip is over after 0.5 + 0.15 + 0.15 = 0.8, well before RunUp ends at
    /// 1.8, so intro_cr and rotate_cr don't fight over the angle. Keep that order if these change.
    /// </summary>
    private const float BeforeTheDip = 0.5f, Dip = 0.15f, RunUp = 1.8f, Corner = 0.45f;

    public Effect smokeEffect = null!, deathParts = null!;
    public BasicProjectile projectile = null!;

    /// <summary>Strokes across and up.</summary>
    public Vector2 time;

    /// <summary>
    /// Seconds per stroke: at a flight speed of 400 it is 0.5, so a wait of 1.8 strokes takes 0.9
    /// seconds. The speed must be above zero.
    /// </summary>
    private float speedPCT;
    private int health;

    public void InitShotbot(LevelProperties.Robot.ShotBot tuning)
    {
        (health, speedPCT) = (tuning.shotbotHealth, Stroke / tuning.shotbotFlightSpeed);
        transform.Angle = 180;
        PlayHere("robot_shotbot_launch");
        EndWithBoss(Dead);
        StartRoutine(rotate_cr());
        StartRoutine(move_cr(tuning.shotbotFlightSpeed));
        StartRoutine(intro_cr());
        StartRoutine(fire_cr(tuning));
    }

    protected override void OnCollisionPlayerProjectile(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Enter)
            return;
        Get<HitFlash>()!.Flash();
        // Testing for exactly zero means that further hits can't call Dead a second time.
        if (--health == 0)
            Dead();
    }

    private void Dead()
    {
        PlayHere("robot_shotbot_death");
        smokeEffect.Create(transform.Position);
        deathParts.Create(transform.Position);
        SceneObject.Destroy();
    }

    private Routine Steer(float from, float to, float strokes) =>
        TweenValue(from, to, strokes * speedPCT, EaseUtils.EaseType.linear, angle => transform.Angle = angle);

    private IEnumerator<Wait> move_cr(float speed)
    {
        yield return EveryStep(
            seconds => transform.Position += transform.Right * (speed * seconds), until: () => transform.Position.Y > MAX_HEIGHT);
        SceneObject.Destroy();
    }

    /// <summary>
    /// A small bob: the nose swings from left (180) to straight down (270) and back.
    /// </summary>
    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(BeforeTheDip * speedPCT);
        yield return Steer(180, 270, Dip);
        yield return Steer(270, 180, Dip);
    }

    private IEnumerator<Wait> rotate_cr()
    {
        yield return WaitFor(RunUp * speedPCT);
        // Heading alternates between 180 and 0, so the corners run 180 to 90, 90 to 0, 0 to 90, 90
        // to 180. The loop has no end of its own and stops when the pencil is destroyed.
        for (var heading = 180; ; heading = 180 - heading)
        {
            yield return WaitFor(time.X * speedPCT);
            yield return Steer(heading, 90, Corner);
            yield return WaitFor(time.Y * speedPCT);
            yield return Steer(90, 180 - heading, Corner);
        }
    }

    private IEnumerator<Wait> fire_cr(LevelProperties.Robot.ShotBot tuning)
    {
        // Drawn once per pencil, and gives the number of plain shots between pink ones: with 3,
        // shots 4, 8 and 12 can be parried; with 0, every shot can.
        var pinkBulletCount = tuning.pinkBulletCount.RandomInt();
        for (var shotsFired = 1; ; shotsFired++)
        {
            yield return WaitFor(tuning.shotbotShootDelay);
            PlayHere("robot_shotbot_shoot");
            projectile.Create(transform.Position2D, transform.Position2D.AngleTo(PlayerTarget.NextCenter()), tuning.bulletSpeed)
                .SetParryable(shotsFired % (pinkBulletCount + 1) == 0);
            yield return Wait.Frame;
        }
    }
}
