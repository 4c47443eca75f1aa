namespace Game;

/// <summary>Small rays around whatever a parry would find just now, for eyes that can't tell its pink.</summary>
public sealed class ParryRays : Renderer
{
    private const int Count = 8;
    private const float Length = 18, Gap = 5;

    // Drawings have strings and tails, and shapes forgive a brush: rays stand where both agree that the thing ends.
    private const float Forgiven = 1.4f;

    // Room for corners.
    private const float Width = 1.1f;

    // What comes from behind something or swings into place is there by then.
    private const float OpeningTime = 0.25f;

    private const string RAY_PATH = "Effects/parry-ray";

    private readonly List<Renderer> looks = [];
    private SceneObject thing = null!;

    // From the object, but in the world's measure: however it turns and grows, its rays stay upright and of one size.
    private Vector2 middle, reach;

    // How far they have come out, and how much light falls on the thing and so on them.
    private float opening, light;

    static ParryRays() => Resources.Add(RAY_PATH, static () => new Sprite("Effects/Art/parry-ray.svg", paper: false));

    /// <summary>How clearly they are seen.</summary>
    public float Strength { get; private set; }

    private static Sprite Ray => field ??= Resources.Load<Sprite>(RAY_PATH)!;

    protected override Rect LocalBounds
    {
        get
        {
            var scale = Vector3.Abs(Transform.WorldScale);
            var radius = (middle.Length() + reach.Length() + Gap + Length) / MathF.Max(0.01f, MathF.Min(scale.X, scale.Y));
            return Rect.Around(Vector2.Zero, new(2 * radius));
        }
    }

    /// <summary>Has the ray drawn before anything can be parried.</summary>
    public static void Prepare() => _ = Ray;

    /// <summary>From now on it has them whenever it can be parried.</summary>
    public static void Surround(SceneObject thing)
    {
        foreach (var child in thing.Transform.Children)
            if (child.SceneObject.Get<ParryRays>() is not null)
                return;
        thing.Add(new SceneObject("Parry rays") { new ParryRays() });
    }

    protected override void WhenStarted()
    {
        thing = Transform.Parent!.SceneObject;
        looks.AddRange(ParryPaint.LooksOf(thing));
        looks.Remove(this);

        // Some are only a place on another's drawing.
        if (looks.Count == 0 && thing.Transform.Parent is { } drawn)
            looks.AddRange(ParryPaint.LooksOf(drawn.SceneObject));
    }

    protected override void EachFrameLate()
    {
        (Strength, light) = (0, 0);
        opening = MathF.Min(1, opening + Clock.Delta / OpeningTime);
        if (!IsOffered || thing.Get<Collider>() is not { Enabled: true } shape)
        {
            opening = 0;
            return;
        }
        Rect? drawn = null;
        foreach (var look in looks)
        {
            if (!look.IsActiveAndEnabled || look.Color.A <= 0)
                continue;
            drawn = drawn?.Union(look.Bounds) ?? look.Bounds;
            (SortingLayer, Order, Strength) = (look.SortingLayer, look.Order - 1, MathF.Max(Strength, look.Color.A));
            light = MathF.Max(light, MathF.Max(look.Color.R, MathF.Max(look.Color.G, look.Color.B)));
        }
        if (drawn is not { } all)
            return;
        var touch = Rect.Around(shape.Bounds.Center, shape.Bounds.Size * Forgiven);
        var (low, high) = (Vector2.Max(all.Min, touch.Min), Vector2.Min(all.Max, touch.Max));
        (middle, reach) = ((low + high) / 2 - Transform.Position2D, Vector2.Max(high - low, Vector2.One) / 2 * Width);
    }

    protected override void Draw(Batch batch, in Matrix3x2 placement)
    {
        for (var i = 0; Strength > 0 && i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Count);
            var way = Vector2.Normalize(new(cos / reach.X, sin / reach.Y));
            var root = placement.Translation + middle + reach * new Vector2(cos, sin) + way * Gap;
            var size = way * opening * opening;
            batch.Draw(Ray, new(size.X, size.Y, -size.Y, size.X, root.X, root.Y), new(light, light, light, Strength));
        }
    }

    private bool IsOffered =>
        thing.Get<AbstractProjectile>() is { CanParry: true, dead: false } || thing.Get<AbstractLevelEntity>() is { canParry: true }
        || thing.Get<ParrySwitch>() is { IsOffered: true } touched
            && (PauseManager.state == PauseManager.State.Paused ? touched.preEnabled : touched.Enabled);
}
