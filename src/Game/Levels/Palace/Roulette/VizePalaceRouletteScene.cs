namespace Game;

/// <summary>A music hall's stage before a great slow wheel. Four counters hang a jump apart, just above the dancer's head.</summary>
public sealed class VizePalaceRouletteScene() : LevelScene(Levels.VizePalaceRoulette)
{
    internal const string Art = "Levels/Palace/Roulette/Art/";

    private const float Ground = -240, CounterHeight = 50;

    /// <summary>She dances so far before the table's middle, which brings its gilt apron into the picture.</summary>
    private const float TableBehind = 36;

    /// <summary>She stands so far right of her place that both ends of her twirl are in the picture, and alike.</summary>
    private const float Aside = 70;

    /// <summary>Her feet sweep the floor up to here: nobody can duck a twirl in a corner.</summary>
    private const int Wings = 615;

    private static readonly float[] Counters = [-390, -130, 130, 390];

    protected override IEnumerable<SceneObject> Objects()
    {
        var level = new VizePalaceRouletteLevel
        {
            roulette = Dancer(),
            platforms = [.. Counters.Select(Counter)],
            bounds = { left = Wings, right = Wings, leftEnabled = false, rightEnabled = false, bottom = (int)-Ground },
            spawns = { playerOne = new(-460, Ground), playerTwo = new(-580, Ground), playerOneSingle = new(-520, Ground) },
        };
        return OnFoot(level, VizePalaceRouletteSounds.All, PalaceSet.Waltz, [Hall(), level.roulette, .. level.platforms]);
    }

    private static SceneObject Hall() => new("Hall")
    {
        PalaceSet.Wall(new(0.21f, 0.15f, 0.24f)),
        Cast.Acting(new("Wheel", y: -130) { Prop.Still(SpriteLayer.Background, Art + "wheel.svg", 0) }, VizePalaceRoulettePuppets.Wheel),
        Scenery.Layer(Art + "drapes.svg", 5, distance: 0.2f),
        PalaceSet.Table(Ground + TableBehind),
        Scenery.Vignette(),
    };

    private static VizePalaceRouletteLevelRoulette Dancer()
    {
        var dancer = new VizePalaceRouletteLevelRoulette
        {
            // The columns are 50 apart, and one missing marble must leave room for a player.
            marble = Cast.Shot(
                new VizePalaceRouletteLevelMarble(), Prop.On(SpriteLayer.Projectiles, Art + "marble.svg", angle: 90),
                VizePalaceRoulettePuppets.Marble, 12),
            marbleLaunch = Cast.Acting(Prop.On(SpriteLayer.Default, Art + "launch.svg"), VizePalaceRoulettePuppets.Launch).Get<Animator>()!,
            marbleRoot = Cast.Spot(Aside, 200),
        };
        var shape = new PolygonCollider
        {
            Offset = new(Aside, 0),
            Points =
            [
                new(16, 0), new(24, 76), new(118, 118), new(36, 160), new(40, 272),
                new(-40, 272), new(-36, 160), new(-118, 118), new(-24, 76), new(-16, 0),
            ],
        };
        var costume = Prop.On(SpriteLayer.Enemies, Art + "dancer.svg", Aside);
        dancer.figure = costume.Transform;
        return Cast.BossPart(dancer, costume, VizePalaceRoulettePuppets.Dancing, shape, new() { offset = new(Aside, 130) })
            .Lamplit().With(dancer.marbleRoot, Spotlight()).At(490, Ground);
    }

    /// <summary>Drawn small and enlarged, which softens its edge.</summary>
    private static SceneObject Spotlight()
    {
        var light = new SceneObject("Spotlight", Aside) { Prop.Still(SpriteLayer.Background, Art + "spotlight.svg", 30, paper: false) };
        light.Transform.SetScale(4, 4);
        return light;
    }

    private static VizePalaceRouletteLevelPlatform Counter(float x, int place)
    {
        var top = Cast.Platform(160, 0);
        var sheen = new SceneObject("Sheen") { Prop.Still(SpriteLayer.Enemies, Art + "sheen.svg", 6, paper: false) };
        var counter = new VizePalaceRouletteLevelPlatform
        {
            platform = top.Get<Collider>()!, sheen = sheen.Get<Renderer>()!, isOffset = place % 2 == 1,
        };
        return Cast.Switch(counter, Prop.On(SpriteLayer.Enemies, Art + "counter.svg", order: 5), VizePalaceRoulettePuppets.Counter, 34)
            .With(top, sheen).At(x, CounterHeight);
    }
}
