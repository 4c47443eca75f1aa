namespace Game;

/// <summary>One piece that stands up on a page, hinged at its own 0, 0.</summary>
/// <param name="Acting">What it does for as long as its page is open.</param>
public sealed record PopUp(string Drawing, float X, float Y, float Scale = 1, Clip? Acting = null)
{
    private const float LineWidth = 870, LineHeight = 76;

    public string Only { get; init; } = "all";

    public string Without { get; init; } = "";

    public float Angle { get; init; }

    /// <summary>The height at which it folds, if it is printed on a piece that is hinged there.</summary>
    public float? Foot { get; init; }

    public Color Tint { get; init; } = Color.White;

    /// <summary>For one whom the story directs while its page is open.</summary>
    public Animator? Animator { get; init; }

    public PopUp Mirrored => this with { IsMirrored = true };

    public PopUp ByNight => this with { Tint = Color.Hex("#9ba3cf") };

    private bool IsMirrored { get; init; }

    private (string Part, PopUp Prop)[] Props { get; init; } = [];

    private (string Key, float Size, Color Color)? Print { get; init; }

    private float AboveFoot => Y - (Foot ?? Y);

    public static PopUp Words(string key, float x, float y, float size = 27, Color? color = null) =>
        new("", x, y) { Print = (key, size, color ?? PaperWord.Ink) };

    /// <param name="prop">Where it lies in this drawing while that is at rest.</param>
    public PopUp With(string part, PopUp prop) => this with { Props = [.. Props, (part, prop)] };

    /// <param name="order">Its props take the one below.</param>
    public SceneObject Build(int order) =>
        new("Hinge", X, Foot ?? Y) { Print is var (key, size, color) ? Line(key, size, color) : Look(order) };

    private SceneObject Line(string key, float size, Color color) => new(key, new RectTransform(0, AboveFoot, LineWidth, LineHeight))
    {
        new Text { Size = size, Color = color, Wraps = true, ShrinksToFit = true, SortingLayer = nameof(SpriteLayer.Enemies) },
        new LocalizationHelper(key),
    };

    private SceneObject Look(int order)
    {
        var look = new SceneObject(Path.GetFileNameWithoutExtension(Drawing), y: AboveFoot, angle: Angle)
        {
            new Puppet(Drawing, Only, Without) { Order = order, Color = Tint },
            Animator ?? new(new("Pop-up") { { "Act", Acting ?? Clip.Loop(1) } }),
            new AnimationHelper(),
        };
        look.Transform.SetScale(IsMirrored ? -Scale : Scale, Scale);
        foreach (var (part, prop) in Props)
            look.Add(new SceneObject("Prop", prop.X, prop.Y) { new Pin(part), prop.Look(order - 1) });
        return look;
    }
}
