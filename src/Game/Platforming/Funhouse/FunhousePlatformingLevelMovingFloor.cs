/*
 * Builds one ground force at creation, from the velocity and the floor's mirroring, lends it to a
 * player's motor on each Stay contact, and withdraws that same force on any other phase.
 */
using Force = Game.LevelPlayerMotor.VelocityManager.Force;

namespace Game;

/// <summary>Carries whoever stands on it to the left; mirrored, to the right.</summary>
public sealed class FunhousePlatformingLevelMovingFloor : AbstractCollidableObject
{
    public float velocity;

    private Force scrollForce = null!;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        scrollForce = new(Force.Type.Ground, transform.LocalScale.X == 1 ? -velocity : velocity);
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        if (phase == CollisionPhase.Stay)
            hit.Get<LevelPlayerMotor>()?.AddForce(scrollForce);
        else
            hit.Get<LevelPlayerMotor>()?.RemoveForce(scrollForce);
    }
}
