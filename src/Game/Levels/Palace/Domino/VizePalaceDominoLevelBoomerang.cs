/*
 * Flies a bird along three sides of a box. Create copies the template and gives the copy its speed
 * and health; once started, move_cr takes it left to DiveX and then down. It waits there until
 * ChangeDirection sends it right to GoneX, where it dies.
 */
namespace Game;

/// <summary>The bird from under the hat: over the players' heads, down, and home along the floor.</summary>
public sealed class VizePalaceDominoLevelBoomerang : AbstractProjectile
{
    private const float DiveX = -440, GoneX = 840;

    public Effect deathPoof = null!;

    private float speed;

    public VizePalaceDominoLevelBoomerang Create(Vector2 position, LevelProperties.VizePalaceDomino.Boomerang properties)
    {
        var bird = this.CopyAt(position);
        bird.speed = properties.boomerangSpeed;
        bird.GiveHealth(properties.health, bird.Killed);
        return bird;
    }

    public void ChangeDirection() => StartRoutine(fly_right_cr());

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(move_cr());
    }

    private IEnumerator<Wait> move_cr()
    {
        // One collider height above the ground, so that the body doesn't sink into the floor.
        var dropPoint = Level.Current!.Ground + Get<Collider>()!.Bounds.Height;
        yield return MoveTo(new(DiveX, transform.Position.Y), speed);
        animator!.SetTrigger("OnDrop");
        // The fall and its sound wait for the animation to reach the dive.
        yield return WaitForState("Fly_Drop_Start");
        PlayHere("vize_palace_domino_bird_dive");
        yield return MoveTo(new(DiveX, dropPoint), speed);
        animator.SetTrigger("OnStop");
    }

    private IEnumerator<Wait> fly_right_cr()
    {
        yield return MoveTo(new(GoneX, transform.Position.Y), speed);
        Die();
    }

    private void Killed()
    {
        Die();
        PlayHere("vize_bird_die");
        deathPoof.Create(transform.Position);
    }
}
