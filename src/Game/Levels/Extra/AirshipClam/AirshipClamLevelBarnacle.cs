/*
 * Moves a plain barnacle in two stages that share one velocity: an arc under gravity, then a level
 * roll in the opposite direction once it touches the ground. InitBarnacle must be called after the
 * copy is made, as it sets the velocity and starts the movement.
 */
using System.Numerics;

namespace Game;

/// <summary>Comes down in an arc and rolls back the way it came, to the far rail.</summary>
public sealed class AirshipClamLevelBarnacle : AbstractProjectile
{
    private LevelProperties.AirshipClam.Barnacles properties = null!;
    private int direction;
    private Vector2 velocity;
    private bool rolling;

    public Vector2 Velocity => velocity;

    public void InitBarnacle(int direction, LevelProperties.AirshipClam.Barnacles properties)
    {
        (this.direction, this.properties) = (direction, properties);
        velocity = new(properties.initialArcMovementX * direction, properties.initialArcMovementY);

        // Mirrored, it spins the way it will roll.
        transform.SetScale(properties.barnacleScale * -direction, properties.barnacleScale);
        EveryStep(seconds =>
        {
            transform.Position2D += velocity * seconds;
            // Gravity isn't scaled by the step's length, so a different step rate would change the
            // arc.
            velocity.Y += rolling ? 0 : properties.parryGravity;
        });
    }

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase)
    {
        // Further ground contacts would otherwise replay the landing sound.
        if (rolling || dead)
            return;
        (rolling, velocity) = (true, new(properties.rollingSpeed * -direction, 0));
        // The collider's radius is unscaled, so it is multiplied to rest the barnacle on the
        // ground rather than in it.
        transform.SetPosition(y: Level.Current!.Ground + Get<CircleCollider>()!.Radius * properties.barnacleScale);
        PlayHere("airship_clam_land");
    }
}
