/*
 * Assembles the vegetable level: the level object with its potato, onion and carrot templates, the
 * sounds, the music and the scenery. Each vegetable's method creates the component with its spots,
 * shots and effects, then hands it to Cast.BossPart with a drawing, an animator script and a hit
 * shape, mostly by way of Planted. Draw orders tie the vegetables to the scenery: they use 10 to
 * 15, the bed 20, and the snail and dew 21.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A raised bed on the allotments, early in the morning.</summary>
public sealed class VeggiesScene() : LevelScene(Levels.Veggies)
{
    internal const string Art = "Levels/World1/Veggies/Art/";

    private const float Ground = -200;

    /// <summary>The vegetables stand among the scenery, so that the bed hides what is not yet out of it.</summary>
    private const int InBed = 10, Bed = 20;

    private static readonly Color Soil = new(0.72f, 0.52f, 0.36f), Juice = new(0.75f, 0.2f, 0.25f);

    protected override IEnumerable<SceneObject> Objects()
    {
        var level = new VeggiesLevel { bounds = new(620, 620, 360, 200), templates = new(Potato(), Onion(), Carrot()) };
        return OnFoot(level, VeggiesSounds.All, "Levels/World1/Veggies/Music/veggies.ogg", Allotment());
    }

    internal static VeggiesLevelPotato Potato()
    {
        var potato = new VeggiesLevelPotato
        {
            gunRoot = Cast.Spot(-170, 52),
            projectileTemplate = Spit("clod"),
            wormTemplate = Spit("worm").Pink(),
            spitEffect = Effects.Debris(0.7f, Soil),
        };
        // The potato is held in a local because its gunRoot is needed twice, as a field and here
        // in With. A second Cast.Spot call would attach a spot that the component does not know.
        return Planted(potato, "potato", VeggiesPotatoPuppet.Script, "skin pot").With(potato.gunRoot).At(430, Ground);

        // The name picks the drawing, so "clod" reads clod.svg. Every call makes a new shot, so
        // turning the worm pink leaves the clod alone.
        static VeggiesLevelSpit Spit(string what) => Cast.Shot(
            new VeggiesLevelSpit(), $"{Art}{what}.svg", Shots.Bursting(what, Loop(0.6, Spin("shot", -1)).Briskly()), 26, DiesOn.Player);
    }

    internal static VeggiesLevelOnion Onion()
    {
        // These names are used twice, to draw each veil as a layer of its own and to leave it out
        // of the base layer.
        string[] veils = ["veil-1", "veil-2", "veil-3", "veil-4"];
        var onion = new VeggiesLevelOnion
        {
            leftRoot = Cast.Spot(-72, 208), rightRoot = Cast.Spot(72, 208),
            radishRootLeft = Cast.Spot(-130, 0), radishRootRight = Cast.Spot(130, 0),
            tearStreamTemplate = Cast.Figure(new VeggiesLevelOnionTearsStream(), Art + "stream.svg", VeggiesOnionPuppet.Stream),
            projectileTemplate = Tear(),
            pinkProjectileTemplate = Tear().Pink(),
            homingHeartTemplate = Radish(),
            veils = [.. veils.Select((veil, i) => Layer(1 + i, only: veil).Get<Renderer>()!)],
            veilEffect = Effects.Make(
                new Effect(), Art + "veil.svg", "veil", "veil-1 veil-2 veil-3 veil-4 veil-5 veil-6 veil-1 veil-2 veil-4", 1,
                motions: [Drift("veil", 380, 200), During(0.6, 1, Vanish("veil"))]),
        };
        // One drawing is split over six layers: the base at order 10, the veils at 11 to 14,
        // finery and mound at 15. The parts left out here must be just those that the other layers
        // draw, or a part would show twice or not at all.
        var look = Layer(0, without: $"{string.Join(' ', veils)} finery mound");
        // The layers hang under the base look, so BossPart gets the onion as one object. The
        // renderers in onion.veils belong to these same objects, not to copies.
        look.Add([.. onion.veils.Select(static veil => veil.SceneObject), Layer(5, only: "finery mound")]);
        return Cast.BossPart(onion, look, VeggiesOnionPuppet.Script, "bulb", Bursts())
            .With(onion.leftRoot, onion.rightRoot, onion.radishRootLeft, onion.radishRootRight).At(0, Ground);

        // Depth has to stay below 10, or the layer would no longer be under the bed's order of 20.
        static SceneObject Layer(int depth, string only = "all", string without = "") =>
            Prop.On(SpriteLayer.Background, Art + "onion.svg", order: InBed + depth, only: only, without: without);

        // The circle reaches from 1 to 43 above the tear's origin (22 - 21 and 22 + 21).
        static VeggiesLevelOnionTearProjectile Tear() => Cast.Shot(
            new VeggiesLevelOnionTearProjectile(), Art + "tear.svg", Shots.Bursting("Tear", Loop(0.33, Breathe("shot", 0.08))),
            new CircleCollider { Radius = 21, Offset = new(0, 22) });
    }

    internal static VeggiesLevelCarrot Carrot()
    {
        // Shared by the homing pupil and the far one, as ring is by ringTemplate and
        // straightTemplate; a change to either clip shows in both users.
        var wriggle = Loop(0.33, Sway("tail", 14), Breathe("shot", 0.04));
        var ring = Shots.Bursting("Ring", Loop(0.5, Spin("shot", 0.25), Breathe("shot", 0.08, times: 2)).Briskly());
        // The homing roots are bare coordinate pairs, so only straightRoot, made by Cast.Spot, is
        // passed to With below.
        var carrot = new VeggiesLevelCarrot
        {
            homingRoots = [new(220, 430), new(380, 430), new(540, 430)],
            straightRoot = Cast.Spot(-42, 335),
            homingTemplate = Cast.Shot(
                new VeggiesLevelCarrotHomingProjectile { faceMoveDirection = true }, Art + "pupil.svg", Shots.Bursting("Pupil", wriggle),
                new BoxCollider { Size = new(72, 34) }, DiesOn.Player | DiesOn.Ground).Shootable(),
            bgTemplate = Cast.Figure(
                new VeggiesLevelCarrotBgCarrot(), Prop.On(SpriteLayer.Background, Art + "far-pupil.svg", angle: 90, scale: 0.9f, order: 3),
                new("Far pupil") { { "Rise", wriggle } }),
            ringTemplate = Cast.Shot(new BasicProjectile(), Art + "ring.svg", ring, 28, DiesOn.Ground),
            straightTemplate = Cast.Shot(new VeggiesLevelCarrotRegularProjectile(), Art + "ring.svg", ring, 28),
            ringEffectTemplate = Effects.Make(
                new Effect(), Art + "glare.svg", "glare", "glare-1 glare-2 glare-3 glare-4 glare-2 glare-3 glare-4 glare-5 glare-6", 0.75),
            spark = Effects.Hit(),
        };
        return Planted(carrot, "carrot", VeggiesCarrotPuppet.Script, "root").With(carrot.straightRoot).At(0, Ground);
    }

    internal static VeggiesLevelBeet Beet()
    {
        var drop = Cast.StockShot(new VeggiesLevelBeetBabyBullet(), "drop", tint: Juice, diesOn: DiesOn.Player);
        var baby = Cast.Hazard(
            new VeggiesLevelBeetBaby { bulletTemplate = drop }, Art + "beet-baby.svg", VeggiesUnderstudyPuppets.Baby, 24);
        var beet = new VeggiesLevelBeet { babyRoot = Cast.Spot(0, 240), babyTemplate = baby };
        // Centred 125 up and 170 tall, the box covers heights 40 to 210. The babies' spot at 240
        // lies above it.
        var shape = new BoxCollider { Size = new(190, 170), Offset = new(0, 125) };
        return Planted(beet, "beet", VeggiesUnderstudyPuppets.Beet, shape).With(beet.babyRoot).At(450, Ground);
    }

    internal static VeggiesLevelPeas Peas() =>
        Planted(new VeggiesLevelPeas(), "peas", VeggiesUnderstudyPuppets.Peas, "body").At(450, Ground);

    private static VeggiesLevelOnionHomingHeart Radish()
    {
        var radish = new VeggiesLevelOnionHomingHeart
        {
            deathPoof = Effects.Smoke(1.2f),
            deathPieces = [Piece("leaf"), Piece("slice"), Piece("slice"), Piece("leaf")],
        };
        var legs = new GroundHomingMovement { bounceEnabled = true, bounceRatio = 0.6f, leftPadding = 30, rightPadding = 30 };
        // The circle covers heights 18 to 86, which leaves the feet out. The death pieces are
        // placed at 50, close to its centre at 52.
        return Cast.Shot(radish, Art + "radish.svg", VeggiesRadishPuppet.Script, new CircleCollider { Radius = 34, Offset = new(0, 52) })
            .Shootable().With(legs);

        static SpriteDeathParts Piece(string what) =>
            Cast.Figure(new SpriteDeathParts(), Prop.On(SpriteLayer.Effects, Art + "radish-pieces.svg", y: 50, only: what), null);
    }

    /// <summary>
    /// For vegetables drawn from a single file; the onion, with its layers, calls Cast.BossPart
    /// itself. The shape may be part names, such as "skin pot", or a collider, as for the beet.
    /// </summary>
    private static T Planted<T>(T vegetable, string drawing, AnimatorScript acting, HitShape shape)
        where T : LevelProperties.Veggies.Entity =>
        Cast.BossPart(vegetable, Prop.On(SpriteLayer.Background, $"{Art}{drawing}.svg", order: InBed), acting, shape, Bursts());

    private static LevelBossDeathExploder Bursts() => new() { offset = new(0, 200), radius = 90 };

    /// <summary>
    /// The orders leave gaps that other objects use: the carrot's far pupil, at 3, comes between
    /// far.svg at 2 and middle.svg at 4. In Dew, i / 4 is a whole-number division that widens the
    /// gap after every fourth drop: drop 3 lies at -220 and drop 4 at 16, a step of 236 instead of
    /// 118.
    /// </summary>
    private static SceneObject Allotment() => new("Allotment")
    {
        Scenery.Layer(Art + "sky.svg", 0, distance: 0.9f),
        Cloud(-520, 120, 0.7f), Cloud(-130, 215, 1), Cloud(380, 150, 0.85f),
        Scenery.Layer(Art + "far.svg", 2, distance: 0.6f),
        Scenery.Layer(Art + "middle.svg", 4, distance: 0.35f),
        Scenery.Living(Art + "canes.svg", Breeze(), 5, distance: 0.15f),
        Scenery.Layer(Art + "bed.svg", Bed),
        Snail(),
        Enumerable.Range(0, 9).Select(Dew),
        Scenery.Layer(Art + "front.svg", 0, distance: -0.3f),
        Scenery.Vignette(),
    };

    /// <summary>
    /// Whole counts let the six-second loop end where it began: the vines swing every 3 seconds,
    /// the packets every 2.
    /// </summary>
    private static AnimatorScript Breeze() => new("Canes")
    {
        { "Breeze", Loop(6, Sway(Several("vine", 8), 0.8, times: 2), Sway(Several("packet", 9), 9, times: 3), Spin("mill", 3)) },
    };

    /// <summary>
    /// Speed follows size, so small clouds seem farther off: 0.7 drifts at 4.9, 1 at 7.
    /// </summary>
    private static SceneObject Cloud(float x, float y, float size) => new("Cloud", x, y, scale: size)
    {
        Prop.Still(SpriteLayer.Background, Art + "cloud.svg", 1),
        new Floating { speed = 7 * size, height = 3 },
    };

    private static SceneObject Snail() => new("Snail", -260, -297)
    {
        Prop.Still(SpriteLayer.Background, Art + "snail.svg", Bed + 1),
        new Floating { speed = 4, height = 0 },
    };

    /// <summary>A drop on the seedlings that catches the sun now and then.</summary>
    private static SceneObject Dew(int i) => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "dew.svg", -574 + i * 118 + i / 4 * 118, -217, order: Bed + 1),
        new("Dew")
        {
            { "Glint", Loop(2 + i * 7 % 9 * 0.3, Cut(0, Scale("glint", 0.25)), Hold(1.3), Pose(1.6), Pose(2, Scale("glint", 0.25))) },
        });
}
