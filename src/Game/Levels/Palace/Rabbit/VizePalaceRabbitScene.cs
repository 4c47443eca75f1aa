using static Stage.Clip;

namespace Game;

/// <summary>A parlour at night, with a sheet hung up and a candle before it.</summary>
public sealed class VizePalaceRabbitScene() : LevelScene(Levels.VizePalaceRabbit)
{
    internal const string Art = "Levels/Palace/Rabbit/Art/";

    /// <summary>From here he fills the floor to the right of the row of suits.</summary>
    private const float RabbitX = 465;

    private const float Ground = -200;

    protected override IEnumerable<SceneObject> Objects()
    {
        var rabbit = Rabbit();
        (rabbit.platform1, rabbit.platform2) = (Card(), Card());
        return OnFoot(
            new VizePalaceRabbitLevel { rabbit = rabbit }, VizePalaceRabbitSounds.All, PalaceSet.Blues,
            Parlour(), rabbit, rabbit.platform1, rabbit.platform2);
    }

    internal static VizePalaceRabbitLevelRabbit Rabbit()
    {
        var ring = new VizePalaceRabbitLevelRing
        {
            // Small enough to slip between two while the ring is wide.
            orbTemplate = Cast.Shot(
                new VizePalaceRabbitLevelOrb(), Art + "orb.svg", VizePalaceRabbitPuppet.Orb,
                new CircleCollider { Radius = 28, Enabled = false }),
            explosionTemplate = Effects.Explosion(1.2f, new(1, 0.95f, 0.7f)),
        };
        new SceneObject("Ring").Add(ring);
        var rabbit = new VizePalaceRabbitLevelRabbit
        {
            ringTemplate = ring,

            // Too large to slip between: the way through is a heart.
            magicTemplate = Cast.Shot(
                new VizePalaceRabbitLevelMagic(), Art + "sign.svg", VizePalaceRabbitPuppet.Magic,
                new CircleCollider { Radius = 31, Enabled = false }),
        };
        return Cast.BossPart(rabbit, Art + "rabbit.svg", VizePalaceRabbitPuppet.Script, "foot trunk skull", new() { offset = new(0, 190) })
            .At(RabbitX, Ground);
    }

    private static FlowerLevelPlatform Card() => Cast.Figure(
        new FlowerLevelPlatform(), Art + "card.svg", new("Card") { { "Fly", Loop(0.5, Sway("wing far-wing", 25)) } },
        new BoxCollider { Size = new(160, 20), Offset = new(0, -10) }, SpriteLayer.Default);

    private static SceneObject Parlour() => new("Parlour")
    {
        PalaceSet.Wall(new(0.28f, 0.3f, 0.5f)),
        Scenery.Layer(Art + "parlour.svg", 0, distance: 0.3f),
        new SceneObject("Sheet", RabbitX - 15, Ground + 10) { Prop.Still(SpriteLayer.Background, Art + "sheet.svg", 16) },
        PalaceSet.Table(),

        // The lower row appears before this cloth: on green, a heart that is half there is grey.
        new SceneObject("Cloth", y: Ground) { Prop.Still(SpriteLayer.Background, Art + "cloth.svg", 21) },
        Cast.Acting(
            Prop.On(SpriteLayer.Foreground, Art + "candle.svg", RabbitX + 145, -345),
            new("Candle") { { "Burn", Loop(1.3, Sway("flame", 9, times: 2), Breathe("glow flame", 0.08, times: 3)) } }),
        new SceneObject("Fog's pivot", y: -340)
        {
            new SceneObject("Fog")
            {
                Prop.Still(SpriteLayer.Foreground, Art + "fog.svg", 1, paper: false), new VizePalaceRabbitLevelForegroundFog(),
            },
        },
        Scenery.Vignette(),
    };
}
