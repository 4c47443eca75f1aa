/*
 * Puts together the boss, his templates and the moving racecourse. Hobby builds a present and
 * three runners as fields, which the horse copies during the fight; MiniHorse pairs a runner with
 * its jockey. The racecourse moves by its own speeds and takes nothing from the horse.
 */
using static Game.VizePalaceFlyingHorsePuppet;
using static Stage.Clip;

namespace Game;

/// <summary>A race game by lantern light: three lanes of baize, and beside them a building from every box in the games cupboard.</summary>
public sealed class VizePalaceFlyingHorseScene() : LevelScene(Levels.VizePalaceFlyingHorse)
{
    internal const string Art = "Levels/Palace/FlyingHorse/Art/";

    protected override IEnumerable<SceneObject> Objects()
    {
        // Made first, because the level's field and the object list must hold the same horse.
        var horse = Hobby();
        return InTheAir(
            new VizePalaceFlyingHorseLevel { horse = horse }, VizePalaceFlyingHorseSounds.All, PalaceSet.Waltz, Racecourse(), horse);
    }

    private static VizePalaceFlyingHorseLevelHorse Hobby()
    {
        var horse = new VizePalaceFlyingHorseLevelHorse
        {
            projectileRoot = Cast.Spot(-220, -20),
            presentTemplate = Cast.Shot(new VizePalaceFlyingHorseLevelPresent { bullet = Shoe() }, Art + "present.svg", Present(), "box"),
            miniHorse1Template = MiniHorse("jockey.svg", Jockey),
            miniHorse2Template = MiniHorse("jockey.svg", Jockey),
            miniHorse3Template = MiniHorse("cloaked.svg", Cloaked)
                .With(new SceneObject("Spring", 4, 38) { Prop.Still(SpriteLayer.Enemies, Art + "spring.svg", 11) }),

            // Low, since the jockeys stop shots; the lowest sweeps the picture's edge.
            topLine = -205,
            middleLine = -252,
            bottomLine = -300,
        };
        // The throwing spot is attached to him, so its (-220, -20) lands at (240, 20) in the
        // picture and follows him if he moves.
        return Cast.BossPart(horse, Art + "hobby.svg", Script, "skull neck stick", new() { radius = 130 }).Lamplit()
            .With(horse.projectileRoot).At(460, 40);
    }

    private static VizePalaceFlyingHorseLevelMiniHorse MiniHorse(string rider, AnimatorScript riding)
    {
        var look = Prop.On(SpriteLayer.Enemies, Art + rider, order: 12);
        var jockey = Cast.Enemy(new VizePalaceFlyingHorseLevelJockey(), look, riding, "trunk").Lamplit().At(4, 20);
        var runner = new VizePalaceFlyingHorseLevelMiniHorse { jockey = jockey, bullet = Shoe(), pinkBullet = Shoe().Pink() };
        var barrel = new BoxCollider { Size = new(104, 40), Offset = new(-6, 2) };
        // Attaching the jockey puts him under the runner, which is what IsRidden tests; left
        // loose, he would get no cue to shoot or leap.
        return Cast.Shot(runner, Prop.On(SpriteLayer.Enemies, Art + "runner.svg", order: 10), Runner, barrel).With(jockey);
    }

    private static BasicProjectile Shoe() => Cast.Shot(new BasicProjectile(), Art + "horseshoe.svg", Horseshoe, 17);

    /// <summary>
    /// The garlands wrap from -1140 to 1140, which is 640 plus their size of 500. That span of 2280
    /// is three times the 760 between them, so the three stay evenly spaced; another spacing or
    /// number calls for another size. Track, stands and lanterns move at 150, 45 and 30, which
    /// gives the view its depth.
    /// </summary>
    private static SceneObject Racecourse()
    {
        var glow = new AnimatorScript("Lanterns") { { "Swing", Loop(3, Sway(Several("lantern", 5), 6)) } };
        return new("Racecourse")
        {
            PalaceSet.Wall(new(0.24f, 0.29f, 0.46f)),
            Scenery.Strip(Art + "stands.svg", 1, speed: 45, y: -40),
            Scenery.Strip(Art + "track.svg", 2, speed: 150, y: -260),
            Lights(-760), Lights(0), Lights(760),
            Scenery.Vignette(),
        };

        SceneObject Lights(float x) => new("Lights", x, 310)
        {
            new VizePalaceFlyingHorseLevelLights(), Cast.Acting(Prop.On(SpriteLayer.Background, Art + "lights.svg", order: 3), glow),
        };
    }
}
