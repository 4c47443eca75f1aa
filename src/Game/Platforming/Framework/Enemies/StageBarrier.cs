namespace Game;

/// <summary>
/// The heartwood of an enemy that bars the way: nobody gets through while it stands, not even untouchable after a blow. It is a little
/// narrower, so that leaning on it hurts, and stands apart, for a body like its owner's would make it stop shots.
/// </summary>
public sealed class StageBarrier : AbstractSceneComponent
{
    private const float Share = 0.7f, Thickness = 20;

    public Component owner = null!;

    /// <summary>So high it reaches at least, from the foot of its owner.</summary>
    public float height;

    private readonly BoxCollider floor = new() { IsTrigger = true }, wall = new() { IsTrigger = true };

    public bool Stands => owner is { IsAlive: true, SceneObject.ActiveInHierarchy: true }
        && owner.Get<Collider>() is { Enabled: true }
        && owner is not AbstractCollidableObject { HurtsOnTouch: false };

    public SceneObject Built() => new("Barrier")
    {
        this,
        new SceneObject("Floor", layer: (int)Layers.Bounds_Ground) { floor },
        new SceneObject("Wall", layer: (int)Layers.Bounds_Walls) { wall },
    };

    protected override void EachFrame()
    {
        if (!owner.IsAlive)
        {
            SceneObject.Destroy();
            return;
        }
        floor.Enabled = wall.Enabled = Stands;
        if (!Stands)
            return;
        var box = owner.Get<Collider>()!.Bounds;
        var (width, top) = (box.Width * Share, MathF.Max(box.MaxY, box.MinY + height));
        transform.Position2D = new(box.Center.X, top);
        (floor.Size, floor.Offset) = (new(width, Thickness), new(0, -Thickness / 2));
        (wall.Size, wall.Offset) = (new(width, top - box.MinY - Thickness), new(0, (box.MinY - top - Thickness) / 2));
    }
}
