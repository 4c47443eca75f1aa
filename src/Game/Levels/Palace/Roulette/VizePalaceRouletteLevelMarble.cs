/*
 * A marble that falls until it first touches the ground, then stops, loses its solidity and plays
 * a splat that ends by removing it.
 */
namespace Game;

/// <summary>Falls straight down, and shatters harmlessly where it lands.</summary>
public sealed class VizePalaceRouletteLevelMarble : BasicProjectile
{
    private const int VariationCount = 3;

    public void OnAnimEnd()
    {
        PlayHere("vize_palace_roulette_balls_splat");
        Remove();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        animator!.Play("Fall", 0, Chance.Value);
    }

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Enter)
            return;
        // Variation goes in before the trigger, because the way out of Fall tests both together.
        animator!.SetInt("Variation", Chance.Int(0, VariationCount));
        animator.SetTrigger("Ground");
        IsSolid = move = false;
    }
}
