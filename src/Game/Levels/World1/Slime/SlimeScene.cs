/*
 * Builds the slime fight: two slimes, the tombstone that comes after them, and the dusk clearing
 * behind. Objects hands the three actors and the scenery to the level, while Forms links the
 * actors to each other. The factories below assemble each actor from a drawing, an animation
 * script and hit shapes, and attach the effects it throws off as templates. Part names given here,
 * such as "skin arm fist" or "Dust again", have to agree with the drawings and the animation
 * scripts, since they are matched as plain text.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A clearing in the forest at dusk.</summary>
public sealed class SlimeScene() : LevelScene(Levels.Slime)
{
    internal const string Art = "Levels/World1/Slime/Art/";

    /// <summary>
    /// Both slimes stand at this height; the tombstone measures its own foot with ToGround instead.
    /// </summary>
    private const float Ground = -200;

    /// <summary>They stand at the edges of the picture, and nobody is hidden behind them.</summary>
    private const int TreeTrunks = 605;

    /// <summary>The tombstone's middle is this much above its foot.</summary>
    private const float ToGround = -120;

    protected override IEnumerable<SceneObject> Objects()
    {
        // The level gets the same three instances that go into the scene, so its references point
        // at the live objects and not at copies.
        var (small, big, stone) = Forms();
        var level = new SlimeLevel
        {
            bounds = { left = TreeTrunks, right = TreeTrunks }, smallSlime = small, bigSlime = big, tombStone = stone,
        };
        return OnFoot(level, SlimeSounds.All, "Levels/World1/Slime/Music/slime.ogg", Clearing(), small, big, stone);
    }

    /// <summary>The three that follow each other.</summary>
    internal static (SlimeLevelSlime Small, SlimeLevelSlime Big, SlimeLevelTombstone Stone) Forms()
    {
        // All three have to exist before the links are set, because the big slime and the
        // tombstone refer to each other and neither could be handed to the other while being
        // built. The small slime only knows the big one.
        var (small, big, stone) = (SmallSlime(), BigSlime(), Tombstone());
        (small.bigSlime, big.tombStone, stone.bigSlime) = (big, stone, big);
        return (small, big, stone);
    }

    internal static SlimeLevelSlime SmallSlime() => Slime(
        new() { punchMinX = -450, punchMaxX = 0, maxX = 560, shadowMaxY = 420, dustTemplate = Splat(1) },
        "small-slime.svg", SlimePuppet.Small, size: 1).At(420, Ground);

    internal static SlimeLevelSlime BigSlime() => Slime(
        new() { isBig = true, punchMinX = -470, punchMaxX = 50, maxX = 475, shadowMaxY = 550, dustTemplate = Splat(2.1f) },
        "big-slime.svg", SlimePuppet.Big, size: 2).At(0, Ground);

    /// <summary>
    /// Shared build for both slimes, where size scales the shadow, the splash and the hit circle
    /// together. For size 2 the shadow is 3.4, and the circle has radius 70 and sits 140 up, so its
    /// lowest point stays 70 above the origin; for size 1 that gap is 35. The question marks do not
    /// scale: both slimes carry them at the same offsets.
    /// </summary>
    private static SlimeLevelSlime Slime(SlimeLevelSlime slime, string drawing, AnimatorScript acting, float size)
    {
        slime.explosionTemplate = Splash(size);
        slime.shadow = Prop.Shadow(1.7f * size).Get<Renderer>()!;
        slime.questionMarks = [QuestionMark(-95, 205), QuestionMark(0, 255), QuestionMark(95, 205)];
        // The shadow and question marks are added as children as well as stored in fields, so they
        // have to be assigned before this line reads them.
        return Cast.BossPart(slime, Art + drawing, acting, "skin arm fist", new() { offset = new(0, 70 * size), radius = 35 * size })
            .With([slime.shadow, .. slime.questionMarks]);
    }

    internal static SlimeLevelTombstone Tombstone()
    {
        var stone = new SlimeLevelTombstone
        {
            dirt = Thrown("Dirt", "clods"), dust = Thrown("Dust", "clouds"), dust2 = Thrown("Dust again", "clouds"),
            dustTemplate = Rubble(0.8f),
            smashDustFrontTemplate = Rubble(1),
            smashDustBackTemplate = Rubble(1.3f, nameof(SpriteLayer.Default)),
        };
        // The drawing hangs 120 below the tombstone's own position, so the object moves by its
        // middle while the picture stands on its foot.
        var look = Prop.On(SpriteLayer.Enemies, Art + "tombstone.svg", y: ToGround);
        Cast.BossPart(stone, look, SlimeTombstonePuppet.Script, "stone", new() { offset = new(0, 50), radius = 110 });

        // The pedestal can be hit, but only the stone strikes.
        look.Add(Cast.HitBox(stone, new PartCollider("base")));
        // It begins high up at 700, which leaves room for the looping Fall state of its animation
        // script before it lands.
        return stone.With(stone.dirt, stone.dust, stone.dust2).At(0, 700);

        // Makes one inactive flipbook with four drawings, swapped at 0.075, 0.15, 0.225 and 0.3
        // seconds of a 0.3 second loop. The object name matters: the tombstone's animation script
        // finds these children by "Dirt", "Dust" and "Dust again" to show and hide them, so
        // renaming one here means renaming it there too.
        static SceneObject Thrown(string name, string what) => new(name, y: ToGround, active: false)
        {
            new Puppet(Art + "slide.svg", only: what) { SortingLayer = nameof(SpriteLayer.Effects) },
            new Animator(new(what)
            {
                { "Fly", Loop(0.3, [.. Enumerable.Range(1, 4).Select(drawing => Cut(drawing * 0.075, Swap(what, $"{what}-{drawing}")))]) },
            }),
            new AnimationHelper(),
        };

        // The layer is a parameter because the back dust is drawn on the Default layer while the
        // other two use Effects.
        static Effect Rubble(float size, string layer = nameof(SpriteLayer.Effects))
        {
            var rubble = Effects.Make(
                new Effect { randomMirrorX = true },
                Art + "rubble.svg", "smash", "smash-1 smash-2 smash-3 smash-4 smash-5", 0.45, size);
            // Make returns the effect, but the drawing sits in a child, so the layer and the drop
            // to the ground are set there. Doing it on the template lets its copies start out
            // right.
            var look = rubble.GetInChildren<Puppet>()!;
            look.SortingLayer = layer;
            look.Transform.SetLocalPosition(y: ToGround);
            return rubble;
        }
    }

    /// <summary>What flies to both sides when a slime lands.</summary>
    internal static Effect Splat(float size = 1) => Jelly("land-1 land-2 land-3 land-4 land-5", 0.3, size);

    /// <summary>What is left of a crushed one.</summary>
    internal static Effect Splash(float size = 1) => Jelly("burst-1 burst-2 burst-3 burst-4 burst-5", 0.45, size);

    private static Effect Jelly(string drawings, double seconds, float size) =>
        Effects.Make(new Effect { randomMirrorX = true }, Art + "jelly.svg", "jelly", drawings, seconds, size);

    /// <summary>
    /// Orders rise from the sky at 0 through far 1, middle 2, rays 3, canopy 4 and ground 5 to the
    /// motes at 6 and falling leaves at 7. A new background piece needs an order that fits this
    /// row. The front layer has a negative distance, unlike the layers behind.
    /// </summary>
    internal static SceneObject Clearing() => new("Clearing")
    {
        Scenery.Layer(Art + "sky.svg", 0, distance: 0.9f),
        Scenery.Layer(Art + "far.svg", 1, distance: 0.6f),
        Scenery.Layer(Art + "middle.svg", 2, distance: 0.4f),
        Ray(-330, startVisible: true),
        Ray(-40, startVisible: false),
        Ray(290, startVisible: true),
        Canopy(),
        Scenery.Layer(Art + "ground.svg", 5),
        Motes(),
        Scenery.Layer(Art + "front.svg", 0, distance: -0.4f),
        Scenery.Vignette(),
    };

    /// <summary>
    /// Sways gently in Breeze until the Rustle trigger, which is accepted from any state, plays
    /// Shaken once and returns to Breeze. A second Rustle during the shake leads to Shaken again.
    /// </summary>
    private static SceneObject Canopy() => new("Canopy")
    {
        new Puppet(Art + "near.svg") { SortingLayer = nameof(SpriteLayer.Background), Order = 4 },
        new Animator(new("Canopy", "Rustle")
        {
            { "Breeze", Loop(7, Sway("canopy canopy-back", 0.3)) },
            {
                "Shaken",
                Once(0.7, Sway("canopy", 0.8, times: 3), Sway("canopy-back", 0.6, times: 2), Land("all", 0.02)),
                On("end", "Breeze")
            },
            { "any", On("Rustle", "Shaken") },
        }),
        new AnimationHelper(),
        new SlimeLevelCanopy { leafTemplate = Leaf() },
        Scenery.Far(0.15f),
    };

    private static SlimeLevelLeaf Leaf() => new SlimeLevelLeaf().With(Prop.Still(SpriteLayer.Background, Art + "leaf.svg", 7));

    private static SceneObject Ray(float x, bool startVisible) => new("Ray", x)
    {
        new SpriteRenderer
        {
            Sprite = new(Art + "ray.svg", paper: false),
            SortingLayer = nameof(SpriteLayer.Background),
            Order = 3,
            Material = Material.Additive,
        },
        new SlimeLevelLightRay { startVisible = startVisible },
    };

    /// <summary>Seeds and dust in the last sun.</summary>
    private static SceneObject Motes() => new("Motes") { Enumerable.Range(0, 18).Select(Mote) };

    /// <summary>
    /// Scatters the motes by arithmetic, so the picture is the same each time. The remainder is
    /// taken before the addition, which keeps y from -140 to 239. Mote 4 lands at x -356 and y -132
    /// (388 % 380 is 8), is a flake, and floats with speed 24, height 14 and period 6. Sixths are
    /// tested before evens, or mote 0, 6 and 12 would be flakes instead of fluff.
    /// </summary>
    private static SceneObject Mote(int i) => new("Mote", -640 + i * 71, -140 + i * 97 % 380)
    {
        Prop.Still(SpriteLayer.Background, Art + "mote.svg", 6, i % 6 == 0 ? "fluff" : i % 2 == 0 ? "flake" : "speck", paper: false),
        new Floating { speed = 8 + i % 5 * 4, height = 14 + i % 4 * 6, period = 5 + i % 3 },
    };

    private static SlimeLevelQuestionMark QuestionMark(float x, float y) => Cast.Shot(
        new SlimeLevelQuestionMark { DamageRate = 0.3f, DestroyDistance = 0 },
        Art + "question-mark.svg", SlimeQuestionMarkPuppet.Script, 24).Pink().At(x, y);
}
