/*
 * Flies a stone off the edges by way of BatBilliards, counts the bounces, and at the last one puts
 * a pink core in its place.
 */
namespace Game;

/// <summary>A hailstone that goes round the roof like a billiard ball, and cracks until only its pink core is left.</summary>
public sealed class BatLevelBouncer : AbstractCollidableObject
{
    public const float Radius = 30;

    public BatLevelPinkCore pinkTemplate = null!;
    public Effect shards = null!;

    public void Init(LevelProperties.Bat.BatBouncer properties, float angle)
    {
        var (flight, counter) = (new BatBilliards(transform, Radius, angle), 0);
        EndWithBoss(Die);
        EveryStep(seconds =>
        {
            if (!flight.Bounces(properties.mainBounceSpeed * seconds))
                return;
            // With a breakCounter of 6, bounces 1 and 2 play Bounce, 3 to 5 play Cracked, and the
            // sixth breaks it.
            if (++counter < properties.breakCounter)
            {
                PlayHere("bat_orb_bounce");
                animator!.Play(counter < properties.breakCounter / 2 ? "Bounce" : "Cracked");
                return;
            }
            AudioManager.Play("bat_orb_break");
            // The core gets the angle of the first throw, not the stone's present heading.
            pinkTemplate.CopyAt(transform.Position2D).Init(properties, angle);
            Die();
        });
    }

    private void Die()
    {
        StopAllRoutines();
        shards.Create(transform.Position);
        SceneObject.Destroy();
    }
}
