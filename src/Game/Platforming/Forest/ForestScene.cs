using static Game.ForestCast;
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;

namespace Game;

/// <summary>A walk through a herbarium, from its spring pages to its autumn ones, whose specimens will not lie flat.</summary>
public sealed class ForestScene() : StageScene(Levels.Platforming_Level_1_1)
{
    internal const string Art = "Platforming/Forest/Art/";
    private const string Tune = "Platforming/Forest/Music/forest.ogg";

    /// <summary>Chompers lie in wait below the picture.</summary>
    private const float InThePit = -270;

    private static readonly Color Shade = Color.Hex("#1c302c");

    protected override IEnumerable<SceneObject> Objects()
    {
        var course = new Course(new Strip(Art + "ground-spring.svg"), new Strip(Art + "twig.svg", column: 60)) { Gloom = Shade };
        Meadow(course);
        Toadstools(course);
        Pods(course);
        Poppies(course);
        var autumn = course.End.X;
        Windfall(course);
        Mill(course);
        LastPage(course);
        course.Exit(ForestScenery.Bookmark());

        var level = new PlatformingLevel { goalTime = 90, _bossPortrait = new(Art + "portrait.svg"), _bossQuote = "ForestQuote" };
        return OnCourse(level, course, ForestSounds.All, Tune, ForestScenery.Herbarium(course.Span, autumn));
    }

    /// <summary>
    /// Nothing to fall into: one heap of leaves to shoot or jump, steps, then pansies from above. Twigs lead back to the coin.
    /// </summary>
    private static void Meadow(Course course)
    {
        course.Section("Meadow").Ground(1450).Step(60).Ground(450).Step(60).Ground(500).Slope(400, -120);
        course.Put(Blob(), 1380);
        course.Put(Blob(), 1820);

        // They would gather on the twig otherwise.
        var pansy = Grunt();
        pansy.noTurn = true;
        course.Put(new PlatformingLevelFloatingSpawner
        {
            enemyTemplate = pansy, xRange = 330, initialSpawnTime = new(0.2f, 0.4f), spawnTime = new(1.8f, 2.6f),
        }, 2350, up: 560);
        course.Platform(2150, up: 170, width: 240);
        course.Platform(1840, up: 380, width: 180);
        course.Coin("meadow", 1610, up: 530);
        course.View(2100, up: 20);
    }

    /// <summary>Things that shoot back, and the first pink: a lantern that lifts a player to the high twig.</summary>
    private static void Toadstools(Course course)
    {
        course.Section("Toadstools").Ground(700).Step(110).Ground(320).Step(-110).Ground(780).Step(80).Ground(400);
        course.Put(Mushroom(), 760);
        course.Put(Lantern(new PlatformingLevelParryObject()), 1380, up: 250);
        course.Platform(1560, up: 350, width: 240);
        course.Coin("toadstools", 1620, up: 500);
        course.View(1500, up: 50);
        course.Put(Mushroom(), 1860);
    }

    /// <summary>One pit to watch from a wide bank, then three with little room between; a burr to bounce off.</summary>
    private static void Pods(Course course)
    {
        course.Section("Pods").Ground(400).Gap(220).Ground(560).Gap(220).Ground(280).Gap(220).Ground(280).Gap(220).Ground(560);
        Chompers(course, from: -250, 510);
        Chompers(course, from: 640, 1290, 1790, 2290);
        course.Put(Spiker(new(0, -100, 0), new(0, 110, 0)), 2720, up: 160);
    }

    /// <summary>Seeds come down through twigs but burst on the leaf, below the coin; then a ride over the long drop.</summary>
    private static void Poppies(Course course)
    {
        course.Section("Poppies").Slope(300, -80).Ground(1000).Gap(200).Ground(600).Gap(700);
        course.Turf(new(Art + "ground-autumn.svg")).Ground(300);
        course.Put(Lobber(), 900);
        course.Platform(660, up: 190, width: 240);
        course.Platform(new PlatformingLevelPlatformSag { canFallThrough = false }, 1090, up: 260, width: 240, new(Art + "leaf.svg", 80));
        course.Coin("poppies", 1090, up: 540);
        course.View(1100, up: 90).View(1800, up: 20);
        course.Between(new PlatformingLevelGroundMovementEnemySpawner
        {
            enemyTemplate = Grunt(), chooseSideRandomly = false, patternString = "L", spawnDelay = new(2.2f, 3),
        }, 850, 1450);
        course.Put(PlatformingLevelJumpTrigger.For(Direction.Left), 1520);
        course.Put(Lobber(), 1880);
        course.Platform(2240, up: 30, width: 220).With(Propeller(), new PlatformingLevelMovingPlatform
        {
            path = new(new(0, 0, 0), new(420, 0, 0)), speed = 190, loopRepeatDelay = 0.4f, _easeType = EaseUtils.EaseType.easeInOutSine,
        });
    }

    /// <summary>Acorns punish standing still, and the gaps want a dash. A lantern lays a label to stand on.</summary>
    private static void Windfall(Course course)
    {
        course.Section("Windfall").Ground(500).Gap(400).Ground(440).Gap(450).Ground(810);
        course.Between(Acorns("LLRL", every: new(1.5f, 2.1f)), 0, 1800);
        var label = course.Platform(2270, up: 300, width: 240, new(Art + "label.svg", 80));
        course.Put(Lantern(new PlatformingLevelParryablePlatform { platform = label }), 2070, up: 220);
        course.Coin("windfall", 2420, up: 520);
        course.View(1800).View(2300, up: 120);
    }

    /// <summary>
    /// Where the acorns come from: fell it, or take the branch over its chimney. A look back from the twig beyond finds a coin.
    /// </summary>
    private static void Mill(Course course)
    {
        course.Section("Mill").Ground(1500).View(0, up: 80);
        course.Bar(course.Put(AcornMaker(), 1000), height: 320);
        course.Platform(700, up: 180, width: 360);
        course.Platform(980, up: 340, width: 540);
        course.Platform(1680, up: 190, width: 180);

        // Saves know it by the section where it once lay.
        course.Coin("last page", 1420, up: 500);
        course.Decor(StageFlap.Of(Art + "trees.svg", "maple", 0.6f), 1350, up: 500);
        course.View(900, up: 80);
    }

    /// <summary>All at once.</summary>
    private static void LastPage(Course course)
    {
        course.Section("Last page").Ground(400).Gap(220, 50).Ground(560).Gap(240, -50).Ground(600).Step(-40);
        course.Between(Acorns("LRL", every: new(2, 2.6f)), 100, 1600);
        Chompers(course, from: -200, 510, 1300);
        course.Put(Blob(), 1050);
        course.Put(Blob(), 1900);
    }

    /// <param name="from">They begin to leap when a player comes here.</param>
    private static void Chompers(Course course, float from, params float[] pits) => course.Put(
        new ForestPlatformingLevelChomperSpawner
        {
            startTrigger = Course.Beyond(0), chompers = [.. pits.Select(x => course.Put(Chomper(), x, InThePit))],
        },
        from);
}
