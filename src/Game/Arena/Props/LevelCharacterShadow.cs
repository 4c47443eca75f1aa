namespace Game;

/// <summary>The shadow on the floor beneath whatever flies, falls or jumps: the higher, the smaller.</summary>
public sealed class LevelCharacterShadow : AbstractPausableComponent
{
    public int maxDistance = 250;

    /// <summary>Whose collider looks for the floor; none means its own.</summary>
    public Transform? root;

    /// <summary>From near to far.</summary>
    public Sprite[] shadowSprites = [];

    public bool isBGLayer;
    public int groundMask = 1 << (int)Layers.Bounds_Ground;

    private SpriteRenderer shadow = null!;

    /// <summary>The usual shadows, from near to far.</summary>
    public static Sprite[] Ovals() =>
        [.. Enumerable.Range(1, 6).Select(size => new Sprite("Player/OnFoot/Art/shadows.svg", $"shadow-{size}"))];

    protected override void WhenStarted()
    {
        root ??= transform;
        shadow = new SpriteRenderer { Sprite = shadowSprites[0], Shadow = 0 };
        if (isBGLayer)
            (shadow.SortingLayer, shadow.Order) = (nameof(SpriteLayer.Background), 100);
        World.Add(new SceneObject(Name + "_Shadow", transform.Position.X, Level.Current?.Ground ?? 0) { shadow });
    }

    protected override void EachFrame()
    {
        var width = root!.SceneObject.Get<Collider>()?.Bounds.Width ?? 1;
        var hit = Queries.BoxCast(root.Position.AsVector2(), new(width, 1), -Vector2.UnitY, maxDistance, groundMask);
        shadow.Enabled = Lay(shadow, hit, transform.Position, maxDistance, shadowSprites);
    }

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

    /// <summary>Lays a shadow on the floor that was found beneath somebody's feet.</summary>
    /// <returns>Whether it is seen there.</returns>
    internal static bool Lay(SpriteRenderer shadow, Hit floor, Vector3 feet, float maxDistance, Sprite[] nearToFar)
    {
        if (floor.Collider is null || floor.Collider.Get<LevelPlatform>() is { AllowShadows: false })
            return false;
        shadow.Transform.SetPosition(feet.X, floor.Point.Y);
        var index = (int)(MathF.Abs(feet.Y - floor.Point.Y) / maxDistance * nearToFar.Length);
        if (index >= nearToFar.Length)
            return false;
        shadow.Sprite = nearToFar[index];
        return true;
    }
}
