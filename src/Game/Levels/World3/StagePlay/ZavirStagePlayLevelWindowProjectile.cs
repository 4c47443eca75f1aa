/*
 * Adds a watch on height to BasicProjectile: once the projectile is at or below the ground, it
 * plays the smash sound and dies.
 */
namespace Game;

/// <summary>A bottle or a ruler.</summary>
public sealed class ZavirStagePlayLevelWindowProjectile : BasicProjectile
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        GetInChildren<Renderer>()!.Transform.Angle = 0;
        StartRoutine(on_ground_hit_cr());
    }

    private IEnumerator<Wait> on_ground_hit_cr()
    {
        yield return WaitUntil(() => transform.Position.Y <= Level.Current!.Ground);
        PlayHere("zavir_bottle_smash");
        Die();
    }
}
