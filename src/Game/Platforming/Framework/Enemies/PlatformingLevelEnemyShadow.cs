/*
 * Casts a ray down from an airborne walker's feet each frame and puts a shadow where it meets the
 * ground. It takes the walker's state and ground mask from the PlatformingLevelGroundMovementEnemy
 * on its own object.
 */
namespace Game;

/// <summary>Shows where a walker in the air will come down.</summary>
public sealed class PlatformingLevelEnemyShadow : AbstractPausableComponent
{
    public int maxDistance = 250;
    public float size = 1;
    public Sprite? shadowSprite;

    private SpriteRenderer shadow = null!;
    private PlatformingLevelGroundMovementEnemy enemy = null!;

    public Vector3 ShadowPosition => shadow.Transform.Position;

    public static PlatformingLevelEnemyShadow Of(float size, int maxDistance = 250) =>
        new() { shadowSprite = new("Player/Shared/Art/shadow.svg"), size = size, maxDistance = maxDistance };

    protected override void WhenStarted()
    {
        enemy = Get<PlatformingLevelGroundMovementEnemy>()!;
        shadow = new() { Sprite = shadowSprite, SortingLayer = nameof(SpriteLayer.Background), Order = 100, Shadow = 0, Enabled = false };
        World.Add(new SceneObject(Name + "_Shadow") { shadow });
    }

    protected override void EachFrame()
    {
        var feet = transform.Position2D;
        // Grounded or dead, it gets a default hit without a collider, which hides the shadow.
        var floor = enemy.Grounded || enemy.Dead ? default : Queries.RayCast(feet, -Vector2.UnitY, maxDistance, enemy.groundMask);
        shadow.Enabled = floor.Collider is { } ground && ground.Get<LevelPlatform>() is not { AllowShadows: false };
        shadow.Transform.Position2D = floor.Point;
        // Shrinks with height: full size at distance 0, 0.7 at 125 of 250, 0.4 at the limit.
        shadow.Transform.LocalScale = new(new Vector2(size * (1 - 0.6f * floor.Distance / maxDistance)), 1);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // The shadow is a separate object in the world, so it is removed by hand.
        if (shadow.IsAlive)
            shadow.SceneObject.Destroy();
    }
}
