namespace Game;

/// <summary>A clearing in the forest at dusk.</summary>
public sealed class SlimeScene() : Scene(nameof(Scenes.scene_level_slime))
{
    private const float Ground = -200;
    private const float SmallSize = 1, BigSize = 1;

    protected override IEnumerable<SceneObject> Objects()
    {
        var small = SmallSlime();
        var big = BigSlime();
        var stone = Tombstone();
        var (smallSlime, bigSlime, tombStone) = (small.Get<SlimeLevelSlime>()!, big.Get<SlimeLevelSlime>()!, stone.Get<SlimeLevelTombstone>()!);
        (smallSlime.bigSlime, bigSlime.tombStone, tombStone.bigSlime) = (bigSlime, tombStone, bigSlime);

        yield return new("Level")
        {
            new SlimeLevel { LevelResources = OnFootResources.All, smallSlime = smallSlime, bigSlime = bigSlime, tombStone = tombStone },
        };
        yield return BrimbleLevelCamera.Create();
        yield return Clearing();
        yield return small;
        yield return big;
        yield return stone;
        yield return new("Sounds") { new AudioManagerComponent(SlimeSounds.All) { bgmSources = [new(new Sound("Levels/Slime/slime.ogg"))] } };
    }

    internal static SceneObject SmallSlime()
    {
        var shadow = Shadow(1);
        var marks = Enumerable.Range(-1, 3).Select(QuestionMark).ToArray();
        var slime = new SceneObject("Small slime", 420, Ground, scale: SmallSize)
        {
            new SlimeLevelSlime
            {
                punchMinX = -450, punchMaxX = 0, maxX = 520, shadowMaxY = 420,
                shadow = shadow.Get<Renderer>()!,
                questionMarks = [.. marks.Select(static mark => mark.Get<SlimeLevelQuestionMark>()!)],
                explosionTemplate = Effects.Explosion(1.5f),
                dustTemplate = Effects.Dust(1.4f),
            },
            new DamageReceiver(),
            new Body { Kinematic = true },
            new CircleCollider { Radius = 52, Offset = new(0, 50), IsTrigger = true },
            new BoxCollider { Size = default, IsTrigger = true },
            new Puppet("Levels/Slime/small-slime.svg") { SortingLayer = nameof(SpriteLayer.Enemies) },
            new Animator(SlimePuppet.Small),
            new AnimationHelper(),
            new HitFlash(),
            shadow,
        };
        foreach (var mark in marks)
            slime.Add(mark);
        return slime;
    }

    internal static SceneObject BigSlime()
    {
        var shadow = Shadow(2);
        var marks = Enumerable.Range(-1, 3).Select(QuestionMark).ToArray();
        var slime = new SceneObject("Big slime", 0, Ground, scale: BigSize)
        {
            new SlimeLevelSlime
            {
                isBig = true,
                punchMinX = -470, punchMaxX = 50, maxX = 470, shadowMaxY = 550,
                shadow = shadow.Get<Renderer>()!,
                questionMarks = [.. marks.Select(static mark => mark.Get<SlimeLevelQuestionMark>()!)],
                explosionTemplate = Effects.Splash(4, Color.Hex("#a98bd0")),
                dustTemplate = Effects.Dust(2.6f),
            },
            new DamageReceiver(),
            new Body { Kinematic = true },
            new CircleCollider { Radius = 108, Offset = new(0, 100), IsTrigger = true },
            new BoxCollider { Size = default, IsTrigger = true },
            new Puppet("Levels/Slime/big-slime.svg") { SortingLayer = nameof(SpriteLayer.Enemies) },
            new Animator(SlimePuppet.Big),
            new AnimationHelper(),
            new HitFlash(),
            new LevelBossDeathExploder { offset = new(0, 90), radius = 90 },
            shadow,
        };
        foreach (var mark in marks)
            slime.Add(mark);
        return slime;
    }

    internal static SceneObject Tombstone()
    {
        var (dirt, dust, dust2) = (Thrown("Dirt", -1), Thrown("Dust", 1), Thrown("Dust again", -1));
        return new("Tombstone", 0, 700)
        {
            new SlimeLevelTombstone
            {
                dirt = dirt, dust = dust, dust2 = dust2,
                dustTemplate = Effects.Dust(3),
                smashDustFrontTemplate = Effects.Dust(3.4f),
                smashDustBackTemplate = Effects.Smoke(3),
            },
            new DamageReceiver(),
            new Body { Kinematic = true },
            new BoxCollider { Size = new(200, 260), Offset = new(0, 20), IsTrigger = true },
            new SceneObject("Look", y: -120) { new Puppet("Levels/Slime/tombstone.svg") { SortingLayer = nameof(SpriteLayer.Enemies) } },
            new Animator(TombstonePuppet.Script),
            new AnimationHelper(),
            new HitFlash(),
            new LevelBossDeathExploder { radius = 110 },
            dirt,
            dust,
            dust2,
        };

        static SceneObject Thrown(string name, int side) => new(name, 130 * side, -112, active: false)
        {
            new SpriteRenderer { Sprite = new("Effects/dust.svg", "dust-2"), SortingLayer = nameof(SpriteLayer.Effects) },
        };
    }

    internal static SceneObject Clearing() => new("Clearing")
    {
        Layer("sky", 0),
        Layer("far", 1),
        Layer("middle", 2),
        Ray(-300, startVisible: true),
        Ray(40, startVisible: false),
        Ray(330, startVisible: true),
        Layer("near", 4),
        Layer("ground", 5),
        new SceneObject("front") { new SpriteRenderer { Sprite = new("Levels/Slime/front.svg"), SortingLayer = nameof(SpriteLayer.Foreground) } },
    };

    private static SceneObject Layer(string name, int order) => new(name)
    {
        new SpriteRenderer { Sprite = new($"Levels/Slime/{name}.svg"), SortingLayer = nameof(SpriteLayer.Background), Order = order },
    };

    private static SceneObject Ray(float x, bool startVisible) => new("ray", x, -260)
    {
        new SpriteRenderer { Sprite = new("Levels/Slime/ray.svg"), SortingLayer = nameof(SpriteLayer.Background), Order = 3, Material = Material.Additive },
        new SlimeLevelLightRay { startVisible = startVisible },
    };

    private static SceneObject Shadow(float size) => new("Shadow", scale: size)
    {
        new SpriteRenderer { Sprite = new("Player/shadow.svg"), SortingLayer = nameof(SpriteLayer.Background), Order = 100 },
    };

    private static SceneObject QuestionMark(int place) => new("?", place * 62, 190 - MathF.Abs(place) * 40, tag: nameof(Tags.EnemyProjectile))
    {
        new SlimeLevelQuestionMark { CanParry = true, DestroyDistance = 0, CollisionDeath = new AbstractProjectile.CollisionProperties().None() },
        new CircleCollider { Radius = 24, IsTrigger = true },
        new Puppet("Levels/Slime/question-mark.svg") { SortingLayer = nameof(SpriteLayer.Projectiles) },
        new Animator(QuestionMarkPuppet.Script),
        new AnimationHelper(),
    };
}
