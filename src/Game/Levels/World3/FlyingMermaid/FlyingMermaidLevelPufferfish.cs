/*
 * Sends a fish up out of the sea at a partly random speed until it leaves the screen or is shot
 * down. Init gives it health, sets off the bubbles and starts the climb. When the health is gone,
 * StartDeath makes it harmless to touch and hands over to dying_cr, which drops it below the water
 * and ends it.
 */
using System.Numerics;

namespace Game;

/// <summary>So full of air that it floats up out of the sea. Shot, it goes flat and falls back.</summary>
public sealed class FlyingMermaidLevelPufferfish : AbstractProjectile
{
    public const float spawnY = -500;

    private const float BubblesY = -320, Bottom = -660;
    private const float FallSpeed = 100, GRAVITY = 300 + 100 * BrimbleStatics.FPS;

    private static readonly MinMax Buoyancy = new(0.9f, 1.1f);

    public Effect deathFX = null!, bubbles = null!;

    protected override bool DestroyedAfterLeavingScreen => true;

    public void Init(LevelProperties.FlyingMermaid.Pufferfish properties)
    {
        GiveHealth(properties.hp, StartDeath, survivesZero: true).OnDamaged +=
            static _ => AudioManager.Play("level_mermaid_gorgon_puffer_fish_hit");
        animator!.Play("Fly", 0, Chance.Value);

        // Whoever skims the water sees it coming.
        bubbles.Create(new Vector2(transform.Position.X, BubblesY));
        // A floatSpeed of 300 comes out between 270 and 330.
        var speed = properties.floatSpeed * Buoyancy.RandomFloat();
        FlyOn(new(0, speed));
    }

    private void StartDeath()
    {
        // This has to come before StartRoutine, or it would stop the fall too.
        StopAllRoutines();
        (SceneObject.Tag, HurtsOnTouch) = (nameof(Tags.EnemyProjectile), false);
        deathFX.Create(transform.Position);
        animator!.Play("Death");
        StartRoutine(dying_cr());
    }

    private IEnumerator<Wait> dying_cr()
    {
        yield return FlyInArc(new(new(0, -FallSpeed), GRAVITY), Bottom);
        Die();
    }
}
