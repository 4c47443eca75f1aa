namespace Game;

/// <summary>A poodle on a ball. Without her the ball is faster, and nothing stops it.</summary>
public sealed class CircusPlatformingLevelBallRunner : PlatformingLevelPathMovementEnemy
{
    public CircusPlatformingLevelBallRunnerBall ball = null!;

    public void IdleSFX() => PlayIfNear("circus_ball_runner_idle");

    protected override void Die()
    {
        if (!Dead && !IsLevelOver)
            ball.RollOff((int)_direction);
        base.Die();
    }
}

public sealed class CircusPlatformingLevelBallRunnerBall : AbstractCollidableObject
{
    public float Speed = 500;

    /// <summary>0 while it is ridden.</summary>
    private int direction;

    public void RollOff(int way)
    {
        transform.SetParent(null);
        Roll(way);
    }

    protected override void WhenStarted() => animator!.SetBool("isBlue", Rand.Bool());

    protected override void EachStep() => transform.AddPosition(x: direction * Speed * BrimbleTime.FixedDelta);

    // The walls of the course have a picture; those that travel with the camera don't turn it.
    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase)
    {
        if (phase == CollisionPhase.Enter && direction != 0 && hit.Transform.FindAbove<StripRenderer>() is not null)
            Roll(-direction);
    }

    private void Roll(int way)
    {
        direction = way;
        transform.SetScale(x: -way);
    }
}
