/*
 * Keeps a shadow in a scene object of its own, which WhenStarted adds to the world and not to the
 * player. EachFrame decides whether it shows, and a cast from the feet finds the floor for it. As
 * it stands apart, WhenDisabled must hide it and WhenDestroyed must remove it.
 */
namespace Game;

/// <summary>The shadow on the floor beneath a player who jumps or dashes: the higher, the smaller.</summary>
public sealed class LevelPlayerShadow : AbstractLevelPlayerComponent
{
    public int maxDistance = 250;

    /// <summary>From near to far.</summary>
    public Sprite[] shadowSprites = [];

    private SpriteRenderer shadow = null!;

    public Vector3 ShadowPosition => shadow.Transform.Position;

    /// <summary>
    /// A dash along the ground casts one too; with the smoke dash charm no dash does, not even in
    /// the air.
    /// </summary>
    private bool IsWanted =>
        !player.IsDead && (!player.motor.Grounded || player.motor.Dashing)
        && !(player.motor.Dashing && player.stats.Loadout?.charm == Charm.charm_smoke_dash);

    protected override void WhenStarted()
    {
        // Needs at least one sprite, or the start fails here.
        shadow = new SpriteRenderer { Sprite = shadowSprites[0], Shadow = 0, SortingLayer = nameof(SpriteLayer.Player), Order = -100 };
        World.Add(new SceneObject(Name + "_Shadow", transform.Position.X, Level.Current?.Ground ?? 0) { shadow });
    }

    /// <summary>
    /// The cast is skipped while no shadow is wanted.
    /// </summary>
    protected override void EachFrame() => shadow.Enabled = IsWanted && FallsOnFloor();

    // A dead player is hidden, and hidden objects cast nothing.
    protected override void WhenDisabled()
    {
        if (!SceneObject.ActiveInHierarchy && shadow.IsAlive)
            shadow.Enabled = false;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (shadow.IsAlive)
            shadow.SceneObject.Destroy();
    }

    private bool FallsOnFloor()
    {
        var reversed = player.motor.GravityReversed;
        var feet = transform.Position.AsVector2();
        // One unit high and as wide as the collider; under reversed gravity it goes up and looks
        // for the ceiling instead.
        var hit = Queries.BoxCast(
            feet, new(player.collider.Size.X, 1), reversed ? Vector2.UnitY : -Vector2.UnitY, maxDistance,
            1 << (int)(reversed ? Layers.Bounds_Ceiling : Layers.Bounds_Ground));
        return LevelCharacterShadow.Lay(shadow, hit, transform.Position, maxDistance, shadowSprites);
    }
}
