using static Game.TreeScene;
using static Stage.Clip;

namespace Game;

/// <summary>Crayon rubbings of bark and leaves before a sky of planed board.</summary>
internal static class TreeScenery
{
    private const string Rubbings = Art + "rubbings.svg", Limbs = Art + "limbs.svg", Leaves = "leaves-1 leaves-2";

    private static readonly Color Dappled = new(0.66f, 0.78f, 0.66f), Shaded = new(0.26f, 0.42f, 0.42f);

    private static readonly AnimatorScript Dangling = new("Sprig")
    {
        { "Breeze", Loop(4, Sway("sprig", 2), Sway("curl-1 curl-2 acorns", 7)) },
    };

    private static readonly AnimatorScript Glowing = new("Glow-worms")
    {
        { "Glow", Loop(3, Sway("worm-1 worm-2 worm-3", 4), Breathe("halo-1 halo-3", 0.1)) },
    };

    /// <param name="crown">From here on the trunks give way to limbs, and the fields show far below.</param>
    public static SceneObject Oak((float Left, float Right) span, float crown)
    {
        // The change is made behind the hollow.
        var (below, above) = ((span.Left, crown - 2600), (crown - 300, span.Right));
        return new("Oak")
        {
            Scenery.Layer(Art + "sky.svg", 0, distance: 1),
            Scenery.Tiles([Art + "far-fields.svg"], 1, span, y: -10, distance: 0.85f),
            Scenery.Scatter(Rubbings, "cloud-1 cloud-2", 2, span, 420, (0, 260), distance: 0.8f, smallest: 0.6f),
            Scenery.Scatter(Rubbings, "saplings", 3, (span.Left, crown - 3400), 330, (-330, -300), distance: 0.65f, smallest: 0.95f),
            Scenery.Scatter(Rubbings, Leaves, 4, (span.Left, crown - 3400), 250, (-300, -190), distance: 0.65f),
            Foliage(span, 4, every: 290, height: 300, distance: 0.65f, Color.White),
            Scenery.Scatter(Limbs, "bole", 5, below, 900, (-400, -380), distance: 0.5f, smallest: 1),
            Climbing(above, every: 820, height: -440, distance: 0.5f, Limb),
            Foliage(span, 6, every: 400, height: 375, distance: 0.42f, Dappled),
            Foliage(below, 6, every: 330, height: -250, distance: 0.42f, Dappled),
            Foliage(below, 8, every: 300, height: -310, distance: 0.2f, Shaded),
            Foliage(above, 6, every: 640, height: -370, distance: 0.42f, Dappled),
            Climbing(span, every: 760, height: 350, distance: 0.25f, Sprig),
            Foliage(span, 8, every: 330, height: 430, distance: 0.2f, Shaded),
            StageScenery.Adrift(Rubbings, "mote", 26, count: 18, (-100, 900), wind: 18, tilt: 180),
            Scenery.Vignette(),
        };
    }

    /// <summary>The inside of the trunk, from its floor at the way in. The bark stands on that: in the gap it looked like ground.</summary>
    public static SceneObject Hollow(float length)
    {
        const float Bark = 118;
        var hollow = new SceneObject("Inside the trunk")
        {
            Scenery.Tiles([Art + "hollow.svg"], 20, (Bark, length), y: 270),
            Prop.On(SpriteLayer.Background, Art + "jamb.svg", Bark, 250, order: 30),
            Prop.On(SpriteLayer.Background, Art + "jamb.svg", length, 330, angle: 180, order: 30),
        };
        foreach (var (x, y) in new[] { (250, 390), (900, 460), (2170, 500) })
            hollow.Add(new SceneObject("Knothole", x, y) { Prop.Still(SpriteLayer.Background, Art + "knothole.svg", 22) });
        for (var x = 480; x < length - 200; x += 470)
            hollow.Add(Cast.Acting(Prop.On(SpriteLayer.Background, Art + "glow-worms.svg", x, 630 + x % 4 * 25, order: 25), Glowing));
        return hollow;
    }

    /// <summary>Where the butterflies come from.</summary>
    public static SceneObject Sharpener() => Prop.On(SpriteLayer.Background, Art + "sharpener.svg", order: 40);

    /// <summary>What a woodpecker slides on, and the dent that shows where it strikes.</summary>
    public static SceneObject Pole() => Prop.On(SpriteLayer.Background, Art + "pole.svg", order: 70);

    /// <summary>Marks the exit.</summary>
    public static SceneObject Weathercock() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "weathercock.svg", order: 40),
        new("Weathercock") { { "Wind", Loop(2, Spin("wheel", 2), Sway("arrow", 4), Sway("streamer", 12, 2)) } });

    /// <summary>Two shapes take turns, and somebody lives on every third.</summary>
    private static SceneObject Limb(int i)
    {
        var (shape, home) = i % 2 == 0 ? ("fork", "house") : ("arm", "nest");
        var limb = Prop.On(SpriteLayer.Background, Limbs, i * 97 % 240, i * 53 % 90 - 45, order: 5, only: shape);
        if (i % 3 == 0)
            limb.Add(Prop.On(SpriteLayer.Background, Limbs, order: 6, only: home));
        return limb;
    }

    private static SceneObject Sprig(int _) => Cast.Acting(Prop.On(SpriteLayer.Background, Art + "sprig.svg", order: 7), Dangling);

    /// <summary>The same two pale masses of leaves serve in every plane, dyed darker the nearer it is.</summary>
    private static SceneObject Foliage((float Left, float Right) span, int order, float every, float height, float distance, Color dye)
    {
        Sprite[] masses = [.. Leaves.Split(' ').Select(static id => new Sprite(Rubbings, id, pivot: new(0.5f, 0.5f)))];
        return Climbing(span, every, height, distance, i => new("Leaves", y: i * 37 % 70 - 35, angle: i * 13 % 30 - 15)
        {
            new SpriteRenderer { Sprite = masses[i % 3 / 2], Color = dye, SortingLayer = nameof(SpriteLayer.Background), Order = order },
        });
    }

    /// <summary>A row that keeps its height in the view, however far that has climbed. Some pieces are mirrored.</summary>
    private static SceneObject Climbing(
        (float Left, float Right) span, float every, float height, float distance, Func<int, SceneObject> make)
    {
        const float Beyond = 700, ClimbFrom = 2400, ClimbTo = 12000, Climb = 600;
        var (kept, count) = (1 - distance, 0);
        return StageScenery.Along((span.Left * kept - Beyond * distance, span.Right), every, distance, x =>
        {
            var climbed = Math.Clamp((x / kept - ClimbFrom) / (ClimbTo - ClimbFrom), 0, 1) * Climb;
            var piece = make(count++);
            piece.Transform.LocalPosition += new Vector3(x, height + climbed * kept, count % 3);
            piece.Transform.SetScale(x: count % 5 % 2 == 0 ? 1 : -1);
            return piece;
        });
    }
}
