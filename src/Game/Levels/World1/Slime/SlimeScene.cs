using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A clearing in the forest at dusk.</summary>
public sealed class SlimeScene() : Scene(nameof(Scenes.scene_level_slime))
{
    private const float Ground = -200;

    /// <summary>They stand at the edges of the picture, and nobody is hidden behind them.</summary>
    private const int TreeTrunks = 605;

    /// <summary>The tombstone's middle is this much above its foot.</summary>
    private const float ToGround = -120;

    /// <summary>Whoever only brushes against a boss is not hurt.</summary>
    private const float Forgiving = 0.9f;

    protected override IEnumerable<SceneObject> Objects()
    {
        var (small, big, stone) = Cast();
        yield return new("Level")
        {
            new SlimeLevel
            {
                LevelResources = LevelResources.OnFoot(),
                bounds = new(TreeTrunks, TreeTrunks, 360, 200),
                smallSlime = small,
                bigSlime = big,
                tombStone = stone,
            },
        };
        yield return BrimbleLevelCamera.Template();
        yield return Clearing();
        yield return small.SceneObject;
        yield return big.SceneObject;
        yield return stone.SceneObject;
        yield return new("Sounds")
        {
            new AudioManagerComponent(SlimeSounds.All) { bgmSources = [new(new Sound("Levels/World1/Slime/Music/slime.ogg"))] },
        };
    }

    /// <summary>The three that follow each other.</summary>
    internal static (SlimeLevelSlime Small, SlimeLevelSlime Big, SlimeLevelTombstone Stone) Cast()
    {
        var (small, big) = (SmallSlime().Get<SlimeLevelSlime>()!, BigSlime().Get<SlimeLevelSlime>()!);
        var stone = Tombstone().Get<SlimeLevelTombstone>()!;
        (small.bigSlime, big.tombStone, stone.bigSlime) = (big, stone, big);
        return (small, big, stone);
    }

    internal static SceneObject SmallSlime()
    {
        var slime = new SlimeLevelSlime
        {
            punchMinX = -450, punchMaxX = 0, maxX = 560, shadowMaxY = 420,
            explosionTemplate = Splash(1),
            dustTemplate = Splat(1),
        };
        return Slime("Small slime", 420, slime, "small-slime", SlimePuppet.Small, size: 1);
    }

    internal static SceneObject BigSlime()
    {
        var slime = new SlimeLevelSlime
        {
            isBig = true,
            punchMinX = -470, punchMaxX = 50, maxX = 475, shadowMaxY = 550,
            explosionTemplate = Splash(2),
            dustTemplate = Splat(2.1f),
        };
        return Slime("Big slime", 0, slime, "big-slime", SlimePuppet.Big, size: 2);
    }

    private static SceneObject Slime(string name, float x, SlimeLevelSlime slime, string drawing, AnimatorScript acting, float size)
    {
        var shadow = Shadow(1.7f * size);
        SceneObject[] marks = [QuestionMark(-95, 205), QuestionMark(0, 255), QuestionMark(95, 205)];
        slime.shadow = shadow.Get<Renderer>()!;
        slime.questionMarks = [.. marks.Select(static mark => mark.Get<SlimeLevelQuestionMark>()!)];
        return new(name, x, Ground)
        {
            slime,
            new DamageReceiver(),
            new BasicDamageDealingObject(),
            new Body { Kinematic = true },
            new PartCollider("skin") { IsTrigger = true, Share = Forgiving },
            new PartCollider("arm") { IsTrigger = true, Share = Forgiving },
            new PartCollider("fist") { IsTrigger = true, Share = Forgiving },
            new Puppet($"Levels/World1/Slime/Art/{drawing}.svg") { SortingLayer = nameof(SpriteLayer.Enemies) },
            new Animator(acting),
            new AnimationHelper(),
            new HitFlash(),
            new LevelBossDeathExploder { offset = new(0, 70 * size), radius = 35 * size },
            shadow,
            marks,
        };
    }

    internal static SceneObject Tombstone()
    {
        SceneObject dirt = Thrown("Dirt", "clods"), dust = Thrown("Dust", "clouds"), dust2 = Thrown("Dust again", "clouds");
        var receiver = new DamageReceiver();
        var look = new Puppet("Levels/World1/Slime/Art/tombstone.svg") { SortingLayer = nameof(SpriteLayer.Enemies) };
        return new("Tombstone", 0, 700)
        {
            new SlimeLevelTombstone
            {
                dirt = dirt, dust = dust, dust2 = dust2,
                dustTemplate = Rubble(0.8f),
                smashDustFrontTemplate = Rubble(1),
                smashDustBackTemplate = Rubble(1.3f, nameof(SpriteLayer.Default)),
            },
            receiver,
            new Body { Kinematic = true },
            new PartCollider("stone") { IsTrigger = true, Share = Forgiving },
            new SceneObject("Look", y: ToGround)
            {
                look,

                // The pedestal can be hit, but only the stone strikes.
                new SceneObject("Pedestal")
                {
                    new PartCollider("base") { IsTrigger = true }, new DamageReceiverChild { receiver = receiver },
                },
            },
            new Animator(SlimeTombstonePuppet.Script),
            new AnimationHelper(),
            new HitFlash { otherRenderers = [look] },
            new LevelBossDeathExploder { offset = new(0, 50), radius = 110 },
            dirt,
            dust,
            dust2,
        };

        static SceneObject Thrown(string name, string what) => new(name, y: ToGround, active: false)
        {
            new Puppet("Levels/World1/Slime/Art/slide.svg", only: what) { SortingLayer = nameof(SpriteLayer.Effects) },
            new Animator(new(what)
            {
                { "Fly", Loop(0.3, [.. Enumerable.Range(1, 4).Select(drawing => Cut(drawing * 0.075, Swap(what, $"{what}-{drawing}")))]) },
            }),
            new AnimationHelper(),
        };

        static Effect Rubble(float size, string layer = nameof(SpriteLayer.Effects))
        {
            var rubble = Effects.Make(
                new Effect { randomMirrorX = true },
                "Levels/World1/Slime/Art/rubble.svg", "smash", "smash-1 smash-2 smash-3 smash-4 smash-5", 0.45, size);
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
        Effects.Make(new Effect { randomMirrorX = true }, "Levels/World1/Slime/Art/jelly.svg", "jelly", drawings, seconds, size);

    internal static SceneObject Clearing() => new("Clearing")
    {
        Scenery.Layer("Levels/World1/Slime/Art/sky.svg", 0, distance: 0.9f),
        Scenery.Layer("Levels/World1/Slime/Art/far.svg", 1, distance: 0.6f),
        Scenery.Layer("Levels/World1/Slime/Art/middle.svg", 2, distance: 0.4f),
        Ray(-330, startVisible: true),
        Ray(-40, startVisible: false),
        Ray(290, startVisible: true),
        Canopy(),
        Scenery.Layer("Levels/World1/Slime/Art/ground.svg", 5),
        Motes(),
        Scenery.Layer("Levels/World1/Slime/Art/front.svg", 0, distance: -0.4f),
        Scenery.Vignette(),
    };

    private static SceneObject Canopy() => new("Canopy")
    {
        new Puppet("Levels/World1/Slime/Art/near.svg") { SortingLayer = nameof(SpriteLayer.Background), Order = 4 },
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

    private static SlimeLevelLeaf Leaf() => new SceneObject("Leaf")
    {
        new SlimeLevelLeaf(),
        new SpriteRenderer { Sprite = new("Levels/World1/Slime/Art/leaf.svg"), SortingLayer = nameof(SpriteLayer.Background), Order = 7 },
    }.Get<SlimeLevelLeaf>()!;

    private static SceneObject Ray(float x, bool startVisible) => new("Ray", x)
    {
        new SpriteRenderer
        {
            Sprite = new("Levels/World1/Slime/Art/ray.svg", paper: false),
            SortingLayer = nameof(SpriteLayer.Background),
            Order = 3,
            Material = Material.Additive,
        },
        new SlimeLevelLightRay { startVisible = startVisible },
    };

    /// <summary>Seeds and dust in the last sun.</summary>
    private static SceneObject Motes() => new("Motes") { Enumerable.Range(0, 18).Select(Mote) };

    private static SceneObject Mote(int i) => new("Mote", -640 + i * 71, -140 + i * 97 % 380)
    {
        new SpriteRenderer
        {
            Sprite = new("Levels/World1/Slime/Art/mote.svg", i % 6 == 0 ? "fluff" : i % 2 == 0 ? "flake" : "speck", paper: false),
            SortingLayer = nameof(SpriteLayer.Background),
            Order = 6,
        },
        new Floating { speed = 8 + i % 5 * 4, height = 14 + i % 4 * 6, period = 5 + i % 3 },
    };

    private static SceneObject Shadow(float size) => new("Shadow", scale: size)
    {
        new SpriteRenderer { Sprite = new("Player/Shared/Art/shadow.svg"), SortingLayer = nameof(SpriteLayer.Background), Order = 100 },
    };

    private static SceneObject QuestionMark(float x, float y) => new("?", x, y, tag: nameof(Tags.EnemyProjectile))
    {
        new SlimeLevelQuestionMark
        {
            CanParry = true,
            DamageRate = 0.3f,
            DamagesType = new DamageDealer.DamageTypesManager().OnlyPlayer(),
            DestroyDistance = 0,
            CollisionDeath = new AbstractProjectile.CollisionProperties().None(),
        },
        new CircleCollider { Radius = 24, IsTrigger = true },
        new Puppet("Levels/World1/Slime/Art/question-mark.svg") { SortingLayer = nameof(SpriteLayer.Projectiles) },
        new Animator(SlimeQuestionMarkPuppet.Script),
        new AnimationHelper(),
    };
}
