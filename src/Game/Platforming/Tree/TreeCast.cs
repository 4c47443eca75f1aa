/*
 * Builds the creatures and moving platforms of the tree stage and hands them back for the caller
 * to place. Most are made alike: a behaviour gets its numbers, a Cast method joins it to a
 * picture, a script and a body, and With hangs further parts on it. Tower makes its logs through
 * Log, which makes their splinters, and AllBut works out what a shared picture must leave out.
 * Scripts and clips in static fields are shared, while the objects are made anew on each call.
 * Mosquitoes must be built before the dragonfly that takes them.
 */
using static Game.Cues;
using static Game.StageCast;
using static Game.TreeScene;
using static Stage.Clip;
using LogTypes = Game.TreePlatformingLevelLogHandler.LogTypes;
using StartCondition = Game.AbstractPlatformingLevelEnemy.StartCondition;
using TriggerType = Game.PlatformingLevelShootingEnemy.TriggerType;

namespace Game;

/// <summary>What fell from the joiner's bench, each ready to be put on the course.</summary>
internal static class TreeCast
{
    /// <summary>A tower stands so high, on the legs of its lowest log.</summary>
    public const float OnLegs = 58;

    /// <summary>A mosquito's tray is so far above it.</summary>
    public const float Tray = 70;

    /// <summary>A woodpecker waits so high above its mark.</summary>
    public const float Perch = 310;

    private const float TrayWidth = 170;

    /// <summary>
    /// The tower's own trigger and the collider of each log both take this size, so one change
    /// reaches the two.
    /// </summary>
    private static readonly Vector2 LogSize = new(116, 80);
    private static readonly Color Sawdust = Color.Hex("#f3d9a4");

    private static readonly AnimatorScript Tumbling = new("Splinter") { { "Tumble", Loop(0.5, Spin("all")) } };
    /// <summary>
    /// Shared by the ember that follows a path and the one the dragonfly shoots, so a change here
    /// shows on both.
    /// </summary>
    private static readonly Clip Burning = Loop(0.5, Spin("flames", -1), Breathe("curl", 0.1, 2)).Briskly();

    /// <summary>
    /// Launch sounds once and gives way to Fly after 0.1, so the loop does not repeat the sound.
    /// </summary>
    private static readonly AnimatorScript Rising = new("Pencil", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Launch", Once(0.1), SoundAt(0, "level_platform_pencil_launch"), StateNote.On("end", "Fly") },
        { "Fly", Loop(0.25, Sway("pencil", 2), Breathe("exhaust", 0.2)).Briskly() },
    };

    /// <summary>
    /// The box is centred 35 above the ladybug's own place and is 62 high, so it reaches from 4 to
    /// 66 above it.
    /// </summary>
    public static TreePlatformingLevelLadyBug Ladybug() => Cast.Enemy(
        new TreePlatformingLevelLadyBug { _id = EnemyID.ladybug, explosionTemplates = Bursts(0.8f) },
        Art + "ladybug.svg", TreeLadybugPuppet.Script, new BoxCollider { Size = new(64, 62), Offset = new(0, 35) })
        .With(PlatformingLevelEnemyShadow.Of(0.8f, maxDistance: 400));

    /// <summary>
    /// Each spawner gets a template of its own, so a change to one leaves the others alone.
    /// </summary>
    public static TreePlatformingLevelLadybugSpawner Ladybugs(string kinds, string ways, MinMax every) =>
        new() { ladybugTemplate = Ladybug(), typeString = kinds, sideString = ways, spawnDelay = every };

    /// <param name="late">Before its first peck.</param>
    public static TreePlatformingLevelWoodpecker Woodpecker(float late = 0)
    {
        // Both ends of the first delay are the same, which makes it exact instead of random. The
        // end position lies 310 below the bird, so a bird set down Perch above its mark comes down
        // right on it.
        var bird = new TreePlatformingLevelWoodpecker
        {
            _id = EnemyID.woodpecker, explosionTemplates = Bursts(1.6f),
            triggerRange = 760, _initialShotDelay = new(late, late), setEndPos = Cast.Spot(0, -Perch),
        };
        return Cast.Enemy(bird, Art + "woodpecker.svg", TreeWoodpeckerPuppet.Script, "beak skull trunk").With(bird.setEndPos);
    }

    /// <param name="route">Its first leg goes left, and it turns at every point.</param>
    public static TreePlatformingLevelBeetle Beetle(VectorPath route) => Cast.Enemy(
        new TreePlatformingLevelBeetle
        {
            _id = EnemyID.beetle, _startCondition = StartCondition.Custom, explosion = PlatformingLevelGenericExplosion.Template(0.9f),
            path = route, startPosition = 0, _hasTurnAnimation = true,
        },
        Art + "beetle.svg", TreeBeetlePuppet.Script, 33);

    /// <param name="logOrder">From the bottom up.</param>
    public static TreePlatformingLevelLogHandler Tower(float health, params LogTypes[] logOrder)
    {
        // Select passes the index along as the storey, so the first log given is storey 0, the one
        // that keeps its legs. Health belongs to the tower as a whole: the logs pass their hits on
        // to its receiver, which is fetched after Shootable for that reason.
        var tower = new TreePlatformingLevelLogHandler { maxHP = health, logs = [.. logOrder.Select(Log)], effect = Effects.Dust(1.3f) };
        tower.With(new BoxCollider { Size = LogSize, IsTrigger = true }).With(tower.logs).Shootable();

        // A seed ends on the first thing it meets, and that is as often a log as the tower.
        tower.logs.ForEach(log => log.With(new DamageReceiverChild { receiver = tower.Get<DamageReceiver>() }));
        return tower;
    }

    /// <param name="pencilAfter">Seconds from a step on its tray until a pencil is fired at it from below; never without.</param>
    public static TreePlatformingLevelMosquito Mosquito(TreePlatformingLevelMosquito.Type type, float? pencilAfter = null)
    {
        var platform = Cast.Platform(TrayWidth, Tray);
        var mosquito = new TreePlatformingLevelMosquito
        {
            platform = platform.Get<LevelPlatform>()!, explosion = PlatformingLevelGenericExplosion.Template(), reappearDelay = 0.5f,
        };
        // Null leaves the mosquito without a projectile, but 0 counts as a given time and arms it.
        if (pencilAfter is { } seconds)
        {
            mosquito.projectile = Cast.Shot(new BasicProjectile(), Art + "pencil.svg", Rising, "pencil");
            (mosquito.projectileShootUpTime, mosquito.projectileSpeed) = (seconds, 480);
        }
        // The type holds two choices, body by division and hat by remainder. Type 4 gives 1 and 1,
        // so "round lid cap shaving" is left out and the ruler with the thimble remains.
        // Reordering the enum or either list changes the looks.
        var others = $"{AllBut((int)type / 3, "round", "ruler", "lid")} {AllBut((int)type % 3, "cap", "thimble", "shaving")}";
        var look = Prop.On(SpriteLayer.Default, Art + "mosquito.svg", without: others);
        return Cast.Figure(mosquito, look, TreeMosquitoPuppet.Script, 46).With(platform);
    }

    public static TreePlatformingLevelDragonflyShot Ember(VectorPath path) => Cast.Enemy(
        new TreePlatformingLevelDragonflyShot
        {
            _id = EnemyID.dragonflyshot, _startCondition = StartCondition.Custom, path = path, startPosition = 0,
        },
        Prop.On(SpriteLayer.Projectiles, Art + "ember.svg"), new("Ember") { { "Burn", Burning } }, 20);

    /// <summary>
    /// Pass the very mosquitoes that stand on the course, not fresh ones, since the dragonfly keeps
    /// these references.
    /// </summary>
    public static TreePlatformingLevelDragonfly Dragonfly(Transform pass, params TreePlatformingLevelMosquito[] mosquitos)
    {
        var ember = new TreePlatformingLevelDragonflyProjectile { bulletFX = Effects.Smoke(0.28f, Color.Hex("#ffcf8f")) };
        var dragonfly = new TreePlatformingLevelDragonfly
        {
            _id = EnemyID.dragonfly, _triggerType = TriggerType.OnScreen, passDistance = pass, mosquitos = mosquitos,

            // He aims from his chin and always a little low: from here that still finds a mosquito, near or far.
            _projectileRoot = Cast.Spot(-30, 40),

            // The body is the shot's: a mosquito with one would swallow the players' seeds.
            projectile = Cast.Shot(ember, Art + "ember.svg", Shots.Flight("Ember", Burning), 20)
                .With(new Body { Kinematic = true }),
        };
        // The root is set in the field and hung on the dragonfly too, so that the shots start from
        // a spot that goes with him.
        return Cast.BossPart(dragonfly, Art + "dragonfly.svg", TreeDragonflyPuppet.Script, "skull thorax", Wreckage(70, 60, aside: 80))
            .With(dragonfly._projectileRoot);
    }

    /// <summary>One that stays in its place, to be bounced off.</summary>
    public static PlatformingLevelParryObject InkedButterfly() => Cast.Switch(
        new PlatformingLevelParryObject(), Art + "butterfly-inked.svg",
        new("Inked butterfly") { { "Hover", TreeButterflyPuppet.Hover } }, 38);

    public static TreePlatformingLevelButterflySpawner Butterflies()
    {
        var pink = Cast.Switch(new ParrySwitch(), Prop.On(SpriteLayer.Default, Art + "butterfly-inked.svg"), null, 34);
        // Green and blue are plain pictures in the background, while the third is the pink one
        // with the ParrySwitch. The animator sits on their common parent and its clips move "body"
        // and "wings", so each picture needs parts of those names.
        var butterfly = new TreePlatformingLevelButterfly
        {
            sprite1 = Prop.On(SpriteLayer.Background, Art + "butterfly-green.svg", order: 60),
            sprite2 = Prop.On(SpriteLayer.Background, Art + "butterfly-blue.svg", order: 60),
            sprite3 = pink.SceneObject, sinMinMax = new(1, 4),
        };
        butterfly.With(new Animator(TreeButterflyPuppet.Script), new AnimationHelper());
        return new() { butterflySmall = butterfly.With(butterfly.sprite1, butterfly.sprite2, butterfly.sprite3) };
    }

    /// <summary>Three woods, each awake and asleep.</summary>
    private static TreePlatformingLevelLog Log(LogTypes type, int storey)
    {
        // Types three apart share a wood, and with it the delay and the pattern of pinks. Those up
        // to C can shoot, so the order of the enum decides who is awake.
        var wood = (int)type % 3;
        var (delay, pinks) = wood switch { 0 => (1.9f, "N,N,P"), 1 => (1.6f, "N,P"), _ => (1.4f, "N,N,N,P") };
        var chip = Shots.Flight("Chip", Loop(0.4, Spin("all")).Briskly());
        var log = new TreePlatformingLevelLog
        {
            _id = EnemyID.log, explosionTemplates = Bursts(), canShoot = type <= LogTypes.C, shootDelay = delay, pinkString = pinks,
            root = Cast.Spot(-62, -19), projectilePuff = Effects.Smoke(0.35f, Sawdust),
            projectile = Cast.Shot(new BasicProjectile(), Art + "chip.svg", chip, 17, DiesOn.Player),
            parts = [Splinter("stave"), Splinter("slice"), Splinter("shaving")],
        };
        // Lists what is not drawn. An awake birch on storey 2 leaves out "oak cherry sleeper
        // legs", and on storey 0 the legs stay.
        var others = $"{AllBut(wood, "oak", "birch", "cherry")} {(log.canShoot ? "sleeper" : "face")}{(storey == 0 ? "" : " legs")}";
        var look = Prop.On(SpriteLayer.Enemies, Art + "log.svg", order: storey, without: others);
        return Cast.Hazard(log, look, TreeLogPuppet.Script, new BoxCollider { Size = LogSize }).With(log.root);
    }

    private static SpriteDeathParts Splinter(string piece) =>
        Cast.Figure(new SpriteDeathParts(), Prop.On(SpriteLayer.Effects, Art + "splinters.svg", only: piece), Tumbling);

    /// <summary>
    /// AllBut(1, "oak", "birch", "cherry") gives "oak cherry". An index outside the list keeps
    /// nothing back, so all the parts would be hidden.
    /// </summary>
    private static string AllBut(int kept, params string[] parts) => string.Join(' ', parts.Where((_, i) => i != kept));
}
