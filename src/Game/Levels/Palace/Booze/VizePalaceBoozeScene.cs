/*
 * Builds the bar and its cast. Objects makes the level, hands it the lamps and glasses it works
 * with, and lists them for the stage along with the backdrop. Each glass has a method that first
 * makes its weapons, because the boss holds them in its fields, and then calls Glass for its look,
 * animation, death bursts and place. What is attached by With is placed relative to its glass.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The palace's bar after hours. A pop-up menu stands open at its right end.</summary>
public sealed class VizePalaceBoozeScene() : LevelScene(Levels.VizePalaceBooze)
{
    internal const string Art = "Levels/Palace/Booze/Art/";

    /// <summary>Low, so that the olives stay in the picture.</summary>
    private const int Ground = -296;

    /// <summary>
    /// The jet sits 146 to the left of the tumbler's foot and 88 above it; from 190, -296 that is
    /// 44, -208.
    /// </summary>
    private const float TumblerX = 190, FunnelTip = 146, FunnelHeight = 88;

    protected override IEnumerable<SceneObject> Objects()
    {
        // The bottom bound is a depth, and so positive, 296, while the spawn points take the
        // height itself, -296.
        var level = new VizePalaceBoozeLevel
        {
            bounds = { bottom = -Ground },
            spawns = { playerOne = new(-340, Ground), playerTwo = new(-460, Ground), playerOneSingle = new(-380, Ground) },
            lamps = [Lamp(-385), Lamp(-155), Lamp(75)],
            decanter = Decanter(),
            martini = Martini(),
            tumbler = Tumbler(),
        };
        // These are the same objects that the level holds, not copies, so what the level does to
        // them shows on the stage.
        return OnFoot(
            level, VizePalaceBoozeSounds.All, PalaceSet.Blues,
            [Bar(), .. level.lamps, level.decanter, level.martini, level.tumbler]);
    }

    private static SceneObject Bar() => new("Bar")
    {
        PalaceSet.Wall(new(0.16f, 0.33f, 0.37f)),
        Scenery.Layer(Art + "shelves.svg", 0, distance: 0.4f),
        Regular(1, -510), Regular(2, -290), Regular(3, -70),
        Scenery.Layer(Art + "counter.svg", 8, distance: 0.2f),
        PalaceSet.Table(Ground),
        Scenery.Layer(Art + "menu.svg", 21),
        Scenery.Vignette(),
    };

    /// <summary>
    /// The guests share one drawing, from which seat picks a part, so it must match both a guest
    /// and a toast there. The period grows with the seat, to 2.4, 2.8 and 3.2 s, which keeps the
    /// three out of step.
    /// </summary>
    private static SceneObject Regular(int seat, float x) => Cast.Figure(
        new VizePalaceBoozeLevelCharacterFader(), Prop.On(SpriteLayer.Background, Art + "regulars.svg", order: 5, only: $"guest-{seat}"),
        new("Regular") { { "Tipple", Loop(2 + seat * 0.4, Sway($"guest-{seat}", 3), Sway($"toast-{seat}", 14)) } }).At(x, -160).SceneObject;

    private static Transform Lamp(float x) => Prop.On(SpriteLayer.Background, Art + "lamp.svg", x, 375, order: 10).Transform;

    /// <summary>
    /// Here name is also the drawing's file name, and middle is how far above the foot the death
    /// bursts are centred. The glasses overlap by order: the tumbler has 2, the martini 1 and the
    /// decanter 0.
    /// </summary>
    private static T Glass<T>(T glass, string name, AnimatorScript script, string parts, float x, float middle, int order)
        where T : VizePalaceBoozeLevelBossBase
    {
        var look = Prop.On(SpriteLayer.Enemies, $"{Art}{name}.svg", order: order);

        // Small bursts, for the fight goes on beside them.
        var bursts = new LevelBossDeathExploder { offset = new(0, middle), radius = 50, ExplosionTemplateOverride = Effects.Explosion() };
        return Cast.BossPart(glass, look, script, parts, bursts).Lamplit().At(x, Ground);
    }

    private static VizePalaceBoozeLevelDecanter Decanter()
    {
        var decanter = new VizePalaceBoozeLevelDecanter
        {
            sprayYRoot = Cast.Spot(0, 0),
            sprayTemplate = Cast.Hazard(
                new BasicDamageDealingObject(), Prop.On(SpriteLayer.Projectiles, Art + "downpour.svg"), VizePalaceBoozePuppets.Downpour,
                "column"),
        };
        return Glass(decanter, "decanter", VizePalaceBoozePuppets.Decanter, "skin neck", 548, 320, 0).With(decanter.sprayYRoot);
    }

    private static VizePalaceBoozeLevelMartini Martini()
    {
        var pimento = Cast.Shot(new BasicProjectile(), Art + "pimento.svg", VizePalaceBoozePuppets.Pimento, 17, DiesOn.Ground);
        // The olive is a template that LevelInit copies, so it is not attached to the glass as
        // spawnPoint is. That point, -150, 420 from a martini at 356, -296, comes to 206, 124.
        var martini = new VizePalaceBoozeLevelMartini
        {
            spawnPoint = Cast.Spot(-150, 420),
            olive = Cast.Enemy(
                new VizePalaceBoozeLevelOlive { pimentoTemplate = pimento }, Prop.On(SpriteLayer.Enemies, Art + "olive.svg", order: 10),
                VizePalaceBoozePuppets.Olive, new CircleCollider { Radius = 30, Offset = new(0, -8) }),
        };
        return Glass(martini, "martini", VizePalaceBoozePuppets.Martini, "skin stem", 356, 290, 1).With(martini.spawnPoint);
    }

    private static VizePalaceBoozeLevelTumbler Tumbler()
    {
        var jet = Cast.Hazard(
            new BasicDamageDealingObject(), Prop.On(SpriteLayer.Projectiles, Art + "jet.svg"), VizePalaceBoozePuppets.Jet, "jet");
        // The tumbler keeps only the jet's animator, so the object itself has to be attached
        // below. It is one lasting object that changes state, not a template to copy.
        var tumbler = new VizePalaceBoozeLevelTumbler { spray = jet.LetsShotsPass().At(-FunnelTip, FunnelHeight).animator! };
        return Glass(tumbler, "tumbler", VizePalaceBoozePuppets.Tumbler, "skin", TumblerX, 110, 2).With(jet);
    }
}
