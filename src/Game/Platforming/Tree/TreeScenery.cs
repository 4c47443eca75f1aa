using static Game.TreeScene;
using static Stage.Clip;

namespace Game;

/// <summary>Crayon rubbings of bark and leaves before a sky of planed board.</summary>
internal static class TreeScenery
{
    private const string Rubbings = Art + "rubbings.svg";

    private static readonly AnimatorScript Dangling = new("Sprig")
    {
        { "Breeze", Loop(4, Sway("sprig", 2), Sway("curl-1 curl-2 acorns", 7)) },
    };

    private static readonly AnimatorScript Glowing = new("Glow-worms")
    {
        { "Glow", Loop(3, Sway("worm-1 worm-2 worm-3", 4), Breathe("halo-1 halo-3", 0.1)) },
    };

    /// <param name="crown">From here on the trunks give way to limbs and sky.</param>
    public static SceneObject Oak((float Left, float Right) span, float crown)
    {
        // The change is made behind the hollow.
        var (below, above) = ((span.Left, crown - 2200), (crown - 300, span.Right));
        return new("Oak")
        {
            Scenery.Layer(Art + "sky.svg", 0, distance: 1),
            Scenery.Scatter(Rubbings, "cloud-1 cloud-2", 1, span, 420, (60, 330), distance: 0.88f, smallest: 0.6f),
            Scenery.Tiles([Art + "far-wood.svg"], 2, span, y: -110, distance: 0.8f),
            Scenery.Scatter(Rubbings, "trunk-1 trunk-2", 3, below, 520, (-420, -390), distance: 0.55f, smallest: 0.95f),
            Scenery.Scatter(Rubbings, "bough-1 bough-2", 3, above, 640, (-230, -150), distance: 0.55f),
            Scenery.Scatter(Rubbings, "leaves-1 leaves-2", 5, below, 290, (-400, -330), distance: 0.4f),
            Scenery.Scatter(Rubbings, "leaves-2 leaves-3", 5, above, 270, (-190, -130), distance: 0.4f),
            Scenery.Scatter(Art + "limbs.svg", "nest house swing", 4, above, 1150, (-130, -110), distance: 0.45f, smallest: 1),
            Sprigs(span, crown),
            StageScenery.Adrift(Rubbings, "mote", 26, count: 18, (-100, 900), wind: 18, tilt: 180),
            Scenery.Vignette(),
        };
    }

    /// <summary>The inside of the trunk, from its floor at the way in.</summary>
    public static SceneObject Hollow(float length)
    {
        var hollow = new SceneObject("Inside the trunk")
        {
            Scenery.Tiles([Art + "hollow.svg"], 20, (0, length), y: 250),
            Prop.On(SpriteLayer.Background, Art + "jamb.svg", 0, 250, order: 30),
            Prop.On(SpriteLayer.Background, Art + "jamb.svg", length, 330, angle: 180, order: 30),
        };
        for (var x = 380; x < length - 200; x += 450)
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

    /// <summary>They hang into the view from above, however high it has climbed.</summary>
    private static SceneObject Sprigs((float Left, float Right) span, float crown)
    {
        const float Distance = 0.3f, Every = 760;
        return StageScenery.Along((span.Left + 200, span.Right), Every, Distance, x =>
        {
            var climbed = Math.Clamp(x / (1 - Distance) / (crown + 3600), 0, 1) * 600;
            var sprig = Prop.On(SpriteLayer.Background, Art + "sprig.svg", x, 385 + climbed * (1 - Distance), order: 6);
            sprig.Transform.SetScale(x: (int)(x / Every) % 2 == 0 ? 1 : -1);
            return Cast.Acting(sprig, Dangling);
        });
    }
}
