/*
 * Init starts a routine that flies the fan in a straight line to the ground, leaves it there for
 * groundDuration and then triggers its death clip; a fan that strays past OffStage is destroyed
 * instead.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Her fan: it sticks in the boards, and hurts there too.</summary>
public sealed class ZavirStagePlayLevelProjectile : AbstractCollidableObject
{
    private const float OffStage = 800;

    /// <summary>
    /// The length of direction multiplies the speed, so it should be 1.
    /// </summary>
    public void Init(Vector2 direction, Projectile fan) => StartRoutine(move_cr(direction * fan.projectileSpeed, fan.groundDuration));

    private IEnumerator<Wait> move_cr(Vector2 velocity, float groundDuration)
    {
        PlayHere("zavir_fan_shoot");
        PlayLoopHere("zavir_fan_shoot_loop");
        while (transform.Position.Y > Level.Current!.Ground)
        {
            transform.Position2D += velocity * LocalDeltaTime;

            // Thrown level or upwards, it never lands.
            if (MathF.Abs(transform.Position.X) > OffStage || transform.Position.Y > OffStage)
                SceneObject.Destroy();
            yield return Wait.Frame;
        }
        animator!.SetTrigger("OnLand");
        PlayHere("zavir_fan_stick");
        // The flight sound loops until it is stopped, so it has to end here, on landing.
        StopLoop("zavir_fan_shoot_loop");
        yield return WaitFor(groundDuration);
        animator.SetTrigger("OnDeath");
    }
}
