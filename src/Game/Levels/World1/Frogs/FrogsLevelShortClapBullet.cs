/*
 * Flies at a constant velocity in fixed steps, turning its vertical part round at the ground and
 * at MAX_Y, until it is past MaxX and dies.
 */
namespace Game;

/// <summary>A folded lantern that bounces between the raft and the top of the picture.</summary>
public sealed class FrogsLevelShortClapBullet : AbstractProjectile
{
    private const float MAX_Y = 360, MaxX = 690;

    public Effect bounceEffect = null!;

    private Vector2 velocity;

    public void Create(Vector2 position, Vector2 velocity) =>
        ((FrogsLevelShortClapBullet)Create(position, MathUtils.DirectionToAngle(velocity))).velocity = velocity;

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        // Only the edge it is heading for is tested. At 365 and rising it turns down, and although
        // still above 360 in the next step, it doesn't turn again.
        if (velocity.Y < 0 ? transform.Position.Y <= Level.Current!.Ground : transform.Position.Y >= MAX_Y)
        {
            velocity.Y = -velocity.Y;
            transform.Angle = MathUtils.DirectionToAngle(velocity);
            PlayHere("level_frogs_short_clap_bounce");
            bounceEffect.Create(transform.Position, new(1, MathF.Sign(velocity.Y), 1));
        }
        transform.Position2D += velocity * BrimbleTime.FixedDelta;
        if (transform.Position.X > MaxX)
            Die();
    }
}
