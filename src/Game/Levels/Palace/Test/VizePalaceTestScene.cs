using static Game.Cues;
using static Stage.Clip;

namespace Game;

/// <summary>A table under a work light, behind other rooms' walls, and three dice cups on strings.</summary>
public sealed class VizePalaceTestScene() : LevelScene(Levels.VizePalaceTest)
{
    internal const string Art = "Levels/Palace/Test/Art/";

    private const string Teeth = "teeth-up teeth-down";

    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "vize_palace_test_rattle", Noise.Rattle(.55f, 4, 1500).Softer(8) },
        { "vize_palace_test_spit", Noise.Cork(340).Softer(3) },
    };

    private static readonly AnimatorScript Acting = new("Cups")
    {
        { "Idle", Loop(2, Sway("cup", 3), Blink("eye")) },
        {
            "Spit",
            Once(2, Cut(0, Move("cup", -16), Scale("cup", 0.85, 1.1), Scale(Teeth, 1, 0.4)), Settle(0.4), Hold(1.3),
                WindUp(2, Swap("eye", "blink"), Scale("cup", 0.9, 1.2)), During(1.4, 2, Shiver("cup", 3), Shiver(Teeth, 3))),
            SoundAt(0, "vize_palace_test_spit"), SoundAt(1.4f, "vize_palace_test_rattle")
        },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var test = new VizePalaceTestLevelTest
        {
            basic = Cast.StockShot(new BasicProjectile(), "ball"),

            // The low one can't be ducked or got behind, and a hop over it stays below the others.
            shoot1 = Cup(-570, 120),
            shoot2 = Cup(570, -165),
            shoot3 = Cup(-570, 250),
        };
        return OnFoot(
            new VizePalaceTestLevel { test = test, bounds = { right = 600, rightEnabled = false } }, Sounds, PalaceSet.Rag,
            Backstage(), PalaceSet.Table(), Scenery.Vignette(),
            new SceneObject("Cups")
            {
                test, new Animator(Acting), new AnimationHelper(),
                test.shoot1.SceneObject, test.shoot2.SceneObject, test.shoot3.SceneObject,
            });
    }

    private static SceneObject Backstage() => new("Backstage")
    {
        PalaceSet.Wall(new(0.34f, 0.31f, 0.42f)),
        Scenery.Layer(Art + "backstage.svg", 0, distance: 0.2f),
        Scenery.Living(Art + "lamp.svg", new("Lamp") { { "Swing", Loop(5, Sway("lamp", 1.5)) } }, 1, distance: 0.1f),
    };

    /// <summary>Its mouth is there, and faces the middle.</summary>
    private static Transform Cup(float x, float y)
    {
        var cup = Prop.On(SpriteLayer.Enemies, Art + "cup.svg", x, y, order: (int)y).Transform;
        cup.SetScale(x: -Math.Sign(x));
        return cup;
    }
}
