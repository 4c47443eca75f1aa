/*
 * Builds the forest's enemies and props by joining an object and its settings with a picture, an
 * animation script and, for what can be touched, a body. Pieces such as shots, bursts and the
 * loose propeller are made along the way and handed to the enemy as templates. The id given to an
 * enemy is that of its row in ForestEnemies, where its health is kept. Enemies are built anew on
 * each call, while the scripts in static fields are shared.
 */
using static Game.ForestScene;
using static Game.StageCast;
using static Stage.Clip;
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;
using TriggerType = Game.PlatformingLevelShootingEnemy.TriggerType;

namespace Game;

/// <summary>The specimens, each ready to be put on the course.</summary>
internal static class ForestCast
{
    private const string Spat = "level_frogs_tall_spit_shoot";

    /// <summary>
    /// Shared by the propeller an acorn lets go and the one in the background, and built on the
    /// acorn's own Whirl, so a change there shows in all three.
    /// </summary>
    private static readonly AnimatorScript Whirling = new("Propeller") { { "Whirl", Loop(0.25, ForestAcornPuppet.Whirl).Briskly() } };

    /// <summary>
    /// The husk breathes twice in each loop of 1.8, so once every 0.9.
    /// </summary>
    private static readonly AnimatorScript Dangling = new("Lantern")
    {
        { "Hang", Loop(1.8, Sway("husk", 7), Breathe("husk", 0.04, times: 2), Sway("sprig", 5, late: 0.2)) },
    };

    /// <summary>
    /// hasTurnAnimation goes with a Turn state in the puppet's script, which the blob and the grunt
    /// both have.
    /// </summary>
    public static ForestPlatformingLevelBlobRunner Blob() => Cast.Enemy(
        new ForestPlatformingLevelBlobRunner { _id = EnemyID.blob_runner, _direction = Direction.Left, hasTurnAnimation = true },
        Art + "blob.svg", ForestBlobPuppet.Script, Standing(76, 76));

    public static ForestPlatformingLevelFlowerGrunt Grunt() => Cast.Enemy(
        new ForestPlatformingLevelFlowerGrunt
        {
            _id = EnemyID.flower_grunt, hasTurnAnimation = true, explosionTemplates = Bursts(), jumpLandEffectTemplate = Effects.Dust(0.8f),
        },
        Art + "grunt.svg", ForestGruntPuppet.Script, Standing(48, 118)).With(PlatformingLevelEnemyShadow.Of(0.8f, maxDistance: 500));

    public static ForestPlatformingLevelMushroom Mushroom()
    {
        var spore = new ForestPlatformingLevelMushroomProjectile { trailTemplate = Effects.Smoke(0.22f, Color.Hex("#ffcf8f")) };
        // Gives a trigger range of 640 and leaves _triggerType alone, unlike the lobber and the
        // acorn maker, which are set to OnScreen.
        var mushroom = new ForestPlatformingLevelMushroom
        {
            _id = EnemyID.mushroom, DeathSound = "level_mermaid_turtle_shell_pop", explosionTemplates = Bursts(),
            triggerRange = 640, _hasShootingAnimation = true, _initialShotDelay = new(0, 0.2f), _projectileRoot = Cast.Spot(-40, 44),
            ProjectileTemplate = Cast.Shot(spore, Art + "spore.svg", Tumbling("Spore"), 15, DiesOn.Player | DiesOn.Ground),
        };
        // With receives the very spot stored in _projectileRoot, so the enemy's field and the
        // point hung on it are one object.
        return Cast.Enemy(mushroom, Art + "mushroom.svg", ForestMushroomPuppet.Script, "cap stalk")
            .With(mushroom._projectileRoot);
    }

    public static ForestPlatformingLevelLobber Lobber()
    {
        var seed = new ForestPlatformingLevelLobberProjectile { explosionTemplate = SeedBurst() };
        var lobber = new ForestPlatformingLevelLobber
        {
            _id = EnemyID.lobber, DeathSound = Spat, explosionTemplates = Bursts(1.2f),
            _triggerType = TriggerType.OnScreen, _hasShootingAnimation = true, _initialShotDelay = new(0.1f, 0.3f),
            _projectileRoot = Cast.Spot(0, 150), _shootEffect = Effects.Smoke(0.4f),

            // Platforms have no body, and it must feel them.
            ProjectileTemplate = Cast.Shot(seed, Art + "seed.svg", Tumbling("Seed"), 16).With(new Body { Kinematic = true }),
        };
        return Cast.Enemy(lobber, Art + "lobber.svg", ForestLobberPuppet.Script, Standing(70, 132))
            .With(lobber._projectileRoot);
    }

    /// <summary>
    /// The speed of 1300 replaces the component's default of 1000 and sets the height of the leap:
    /// 1300 squared over twice the upward gravity of 1600 is about 528.
    /// </summary>
    public static ForestPlatformingLevelChomper Chomper() => Cast.Enemy(
        new ForestPlatformingLevelChomper { _id = EnemyID.chomper, DeathSound = Spat, explosionTemplates = Bursts(), speed = 1300 },
        Art + "chomper.svg", ForestChomperPuppet.Script, "jaw-left jaw-right");

    /// <summary>
    /// Left at their defaults both points are zero, a path without length, so a caller who wants it
    /// to travel must give them.
    /// </summary>
    public static PlatformingLevelPathMovementEnemy Spiker(Vector3 from = default, Vector3 to = default) => Cast.Enemy(
        new PlatformingLevelPathMovementEnemy
        {
            _id = EnemyID.spiker, DeathSound = Spat, explosionTemplates = Bursts(0.8f),
            path = new(from, to), _easeType = EaseUtils.EaseType.easeInOutSine, loopRepeatDelay = 0.1f,
        },
        Art + "spiker.svg", new("Spiker") { { "Roll", Loop(2.4, Spin("hooks", 0.5), Breathe("face", 0.06, 3), Blink("eyes")) } }, 36);

    /// <summary>
    /// The loose propeller is drawn from the acorn's own picture with only that part kept. When the
    /// acorn drops, its puppet hides the propeller it wore and a copy of this one takes its place.
    /// </summary>
    public static ForestPlatformingLevelAcorn Acorn() => Cast.Enemy(
        new ForestPlatformingLevelAcorn
        {
            _id = EnemyID.acorn, DeathSound = Spat, explosionTemplates = Bursts(0.8f),
            propellerTemplate = Cast.Figure(
                new ForestPlatformingLevelAcornPropeller(), Prop.On(SpriteLayer.Default, Art + "acorn.svg", only: "propeller"), Whirling),
        },
        Art + "acorn.svg", ForestAcornPuppet.Script, 30);

    /// <summary>
    /// The sides are letters without commas, such as "LLR". Acorns come in 150 or 90 below the top
    /// of the view.
    /// </summary>
    public static ForestPlatformingLevelAcornSpawner Acorns(string sides, MinMax every) =>
        new() { enemyTemplate = Acorn(), leftRightString = sides, yString = "150,90", spawnDelay = every };

    public static ForestPlatformingLevelAcornMaker AcornMaker()
    {
        // The spawn spot at 215 lies below the chimney's rim at 288, so a new acorn starts inside
        // and has to rise out.
        var maker = new ForestPlatformingLevelAcornMaker
        {
            _id = EnemyID.acornmaker, DeathSound = Spat, explosionTemplates = Bursts(2.2f),
            _triggerType = TriggerType.OnScreen, onScreenTriggerPadding = -130, _hasShootingAnimation = true,
            acornTemplate = Acorn(), spawnRoot = Cast.Spot(0, 215), explosion = Effects.Explosion(0.7f), gruntRoot = Cast.Spot(190, 60),
        };
        var look = Prop.On(SpriteLayer.Enemies, Art + "mill.svg", order: 1);
        // One outline, listed in order around the shape: the stump narrows from 176 wide at the
        // foot to 164 at height 226, then the chimney widens from 76 to 88 at height 288.
        var stumpAndChimney = new PolygonCollider
        {
            Points = [new(-88, 0), new(-82, 226), new(-38, 226), new(-44, 288), new(44, 288), new(38, 226), new(82, 226), new(88, 0)],
        };
        return Cast.Enemy(maker, look, ForestAcornMakerPuppet.Script, stumpAndChimney)
            .With(maker.spawnRoot, maker.gruntRoot);
    }

    /// <summary>
    /// Generic, so that any kind of ParrySwitch can be given the lantern's look and comes back as
    /// its own type.
    /// </summary>
    public static T Lantern<T>(T lantern)
        where T : ParrySwitch => Cast.Switch(lantern, Art + "lantern.svg", Dangling, 38);

    /// <summary>Beneath a twig that flies.</summary>
    public static SceneObject Propeller() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "acorn.svg", y: 26, angle: 180, scale: 1.3f, order: 40, only: "propeller"), Whirling);

    /// <summary>
    /// The burst can hurt as well as show: a trigger circle of radius 46, its centre raised by 10,
    /// goes with a damage dealer.
    /// </summary>
    private static ForestPlatformingLevelLobberProjectileExplosion SeedBurst() => Effects.Make(
            new ForestPlatformingLevelLobberProjectileExplosion { randomMirrorX = true },
            Art + "seed-burst.svg", "burst", "burst-1 burst-2 burst-3 burst-4", 0.35)
        .With(new CircleCollider { Radius = 46, Offset = new(0, 10), IsTrigger = true }, new BasicDamageDealingObject());

    /// <summary>
    /// Spores and seeds share this: a spin that loops every 0.6, and a clip of 0.15 in which the
    /// whole picture vanishes.
    /// </summary>
    private static AnimatorScript Tumbling(string name) => Shots.Flight(name, Loop(0.6, Spin("all")), Once(0.15, Vanish("all")));
}
