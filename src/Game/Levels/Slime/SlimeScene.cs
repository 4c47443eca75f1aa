/*
 * Assembles the slime fight: the level, camera, backdrop, both slimes, the tombstone and the
 * sounds. Both slimes come from one builder and differ in limits, drawing, animation script and
 * size. All three boss objects exist from the start and are linked in the order they take over,
 * small to big to tombstone, with the tombstone also pointing back to the big slime. The static
 * builders share no state, so each call makes a fresh object.
 */
namespace Game;

/// <summary>A clearing in the forest at dusk.</summary>
public sealed class SlimeScene() : Scene(nameof(Scenes.scene_level_slime))
{
    private const float Ground = -200;

    /// <summary>Whoever only brushes against a boss is not hurt.</summary>
    private const float Forgiving = 0.9f;

    private static readonly Color Jelly = Color.Hex("#a98bd0");

    protected override IEnumerable<SceneObject> Objects()
    {
        // All three are built and linked before the first object is yielded, so that none is
        // handed out with a link missing.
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

    /// <summary>
    /// The root stands at Ground, and the limits that follow are x positions, except shadowMaxY.
    /// Compare them with the big slime's when changing one.
    /// </summary>
    internal static SceneObject SmallSlime() => Slime(
        new("Small slime", 420, Ground),
        new()
        {
            punchMinX = -450, punchMaxX = 0, maxX = 520, shadowMaxY = 420,
            explosionTemplate = Effects.Splash(2, Jelly),
            dustTemplate = Effects.Dust(1.4f),
        },
        "small-slime",
        SlimePuppet.Small,
        size: 1);

    /// <summary>
    /// The size of 2 is for shadow and explosions only; the drawing's own scale is BigSize in
    /// SlimePuppet. It stands at x 0 and its script keeps it hidden until it jumps.
    /// </summary>
    internal static SceneObject BigSlime() => Slime(
        new("Big slime", 0, Ground),
        new()
        {
            isBig = true,
            punchMinX = -470, punchMaxX = 50, maxX = 470, shadowMaxY = 550,
            explosionTemplate = Effects.Splash(4, Jelly),
            dustTemplate = Effects.Dust(2.6f),
        },
        "big-slime",
        SlimePuppet.Big,
        size: 2);

    /// <summary>
    /// Puts together what both slimes have in common. The slime component comes with its limits
    /// set, and gets its shadow and question marks here.
    /// </summary>
    private static SceneObject Slime(SceneObject root, SlimeLevelSlime slime, string drawing, AnimatorScript acting, float size)
    {
        var shadow = Shadow(size);
        // Makes the places -1, 0 and 1. ToArray matters: the marks are gone through twice, and a
        // lazy query would build a second set, leaving the slime linked to marks that aren't in
        // the scene.
        var marks = Enumerable.Range(-1, 3).Select(QuestionMark).ToArray();
        slime.shadow = shadow.Get<Renderer>()!;
        slime.questionMarks = [.. marks.Select(static mark => mark.Get<SlimeLevelQuestionMark>()!)];

        root.Add(slime);
        root.Add(new DamageReceiver());
        root.Add(new Body { Kinematic = true });
        // Each name must be a part of the drawing. The three colliders are triggers and shrunk by
        // Forgiving.
        foreach (var part in new[] { "skin", "arm", "fist" })
            root.Add(new PartCollider(part) { IsTrigger = true, Share = Forgiving });
        root.Add(new Puppet($"Levels/Slime/{drawing}.svg") { SortingLayer = nameof(SpriteLayer.Enemies) });
        root.Add(new Animator(acting));
        root.Add(new AnimationHelper());
        root.Add(new HitFlash());
        // Grows with the slime: 45 up and 45 around for the small one, 90 and 90 for the big one.
        root.Add(new LevelBossDeathExploder { offset = new(0, 45 * size), radius = 45 * size });
        root.Add(shadow);
        foreach (var mark in marks)
            root.Add(mark);
        return root;
    }

    /// <summary>
    /// Hangs at y 700, far above the ground at -200, until it is wanted.
    /// </summary>
    internal static SceneObject Tombstone()
    {
        // Made ahead of the tombstone because each is needed twice, as a link in its component and
        // as a child of its object.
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
            new PartCollider("stone") { IsTrigger = true, Share = Forgiving },
            new PartCollider("base") { IsTrigger = true, Share = Forgiving },
            new SceneObject("Look", y: -120) { new Puppet("Levels/Slime/tombstone.svg") { SortingLayer = nameof(SpriteLayer.Enemies) } },
            new Animator(TombstonePuppet.Script),
            new AnimationHelper(),
            new HitFlash(),
            new LevelBossDeathExploder { radius = 110 },
            dirt,
            dust,
            dust2,
        };

        // The side is -1 or 1 and puts the cloud 130 left or right of the stone. It starts
        // inactive, so it isn't seen until something switches it on.
        static SceneObject Thrown(string name, int side) => new(name, 130 * side, -112, active: false)
        {
            new SpriteRenderer { Sprite = new("Effects/dust.svg", "dust-2"), SortingLayer = nameof(SpriteLayer.Effects) },
        };
    }

    /// <summary>
    /// Back to front by order: the rays have 3, which leaves them between the middle layer at 2 and
    /// the near one at 4. The front is on the foreground layer instead and needs no order.
    /// </summary>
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

    /// <summary>
    /// Additive, so a ray brightens what lies behind it instead of covering it.
    /// </summary>
    private static SceneObject Ray(float x, bool startVisible) => new("ray", x, -260)
    {
        new SpriteRenderer { Sprite = new("Levels/Slime/ray.svg"), SortingLayer = nameof(SpriteLayer.Background), Order = 3, Material = Material.Additive },
        new SlimeLevelLightRay { startVisible = startVisible },
    };

    /// <summary>
    /// Shares the backdrop's sorting layer, so its order has to be above the ground's 5.
    /// </summary>
    private static SceneObject Shadow(float size) => new("Shadow", scale: size)
    {
        new SpriteRenderer { Sprite = new("Player/shadow.svg"), SortingLayer = nameof(SpriteLayer.Background), Order = 100 },
    };

    /// <summary>
    /// Side marks hang lower than the middle one: place -1 gives (-62, 150), 0 gives (0, 190) and 1
    /// gives (62, 150). The slime's size plays no part, so both slimes have them at the same spots.
    /// </summary>
    private static SceneObject QuestionMark(int place) => new("?", place * 62, 190 - MathF.Abs(place) * 40, tag: nameof(Tags.EnemyProjectile))
    {
        new SlimeLevelQuestionMark { CanParry = true, DestroyDistance = 0, CollisionDeath = new AbstractProjectile.CollisionProperties().None() },
        new CircleCollider { Radius = 24, IsTrigger = true },
        new Puppet("Levels/Slime/question-mark.svg") { SortingLayer = nameof(SpriteLayer.Projectiles) },
        new Animator(QuestionMarkPuppet.Script),
        new AnimationHelper(),
    };
}
