/*
 * Builds the matchbox room: three boxes and a die to copy are wired into VizePalaceTestLevelTest,
 * which goes to OnFoot with the level, the sounds and the backdrop. Once the level starts, that
 * object creates the dice and plays Spit, whose time marks call up the two sounds. States and
 * sounds are matched by plain strings, so a name must be changed on both sides.
 */
using static Game.Cues;
using static Stage.Clip;

namespace Game;

/// <summary>A table under a work light, behind other rooms' walls, and three matchboxes on strings.</summary>
public sealed class VizePalaceTestScene() : LevelScene(Levels.VizePalaceTest)
{
    internal const string Art = "Levels/Palace/Test/Art/";

    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "vize_palace_test_rattle", Noise.Rattle(.55f, 4, 1500).Softer(8) },
        { "vize_palace_test_spit", Noise.Cork(340).Softer(3) },
    };

    /// <summary>
    /// Spit names no state to follow it. It lasts 2, just like Delay in VizePalaceTestLevelTest, so
    /// the next volley starts it afresh as it ends; change the two together.
    /// </summary>
    private static readonly AnimatorScript Acting = new("Matchboxes")
    {
        { "Idle", Loop(2, Sway("box", 3), Blink("eyes")) },
        {
            "Spit",
            Once(2, Cut(0, Move("box", -16), Move("drawer", 44)), Settle(0.5), Hold(1.3),
                WindUp(2, Swap("eyes", "blink"), Move("drawer", -14), Squash("box", 0.06)), During(1.4, 2, Shiver("box", 3))),
            SoundAt(0, "vize_palace_test_spit"), SoundAt(1.4f, "vize_palace_test_rattle")
        },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var test = new VizePalaceTestLevelTest
        {
            basic = Cast.Shot(new BasicProjectile(), Art + "die.svg", Shots.Flight("Die", Loop(1.2, Spin("shot"))), 16),

            // The low one can't be ducked or got behind, and a hop over it stays below the others.
            shoot1 = Matchbox(-570, 120),
            shoot2 = Matchbox(570, -165),
            shoot3 = Matchbox(-570, 250),
        };
        // One animator sits beside all three boxes, so a single Play moves them together.
        return OnFoot(
            new VizePalaceTestLevel { test = test, bounds = { right = 600, rightEnabled = false } }, Sounds, PalaceSet.Rag,
            Backstage(), PalaceSet.Table(), Scenery.Vignette(),
            new SceneObject("Matchboxes")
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

    /// <summary>Its drawer opens there, towards the middle.</summary>
    private static Transform Matchbox(float x, float y)
    {
        // The height doubles as the sorting order, cut to a whole number.
        var box = Prop.On(SpriteLayer.Enemies, Art + "matchbox.svg", x, y, order: (int)y).Transform;
        // At x = -570 the scale is 1 and the drawing stays as it is; at 570 it is -1 and mirrored.
        // An x of 0 would flatten the box to nothing.
        box.SetScale(x: -Math.Sign(x));
        return box;
    }
}
