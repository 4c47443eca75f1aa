using static Game.MountainCast;

namespace Game;

/// <summary>Over a pass torn from a surveyor's sugar paper, down by cable car, and away from the peak that has been watching.</summary>
public sealed class MountainScene() : StageScene(Levels.Platforming_Level_3_2)
{
    internal const string Art = "Platforming/Mountain/Art/";
    private const string Tune = "Platforming/Mountain/Music/mountain.ogg";

    // From the ground: satyrs crouch behind it, miners hang above the view.
    private const float BehindThePath = -170, Overhead = 600;

    protected override IEnumerable<SceneObject> Objects()
    {
        var course = new Course(new Strip(Art + "ground-snow.svg"), new Strip(Art + "ruler.svg", column: 60)) { IsOneWay = false };
        GoatTrack(course);
        WeighHouse(course);
        Beacons(course);
        TollTower(course);
        Rockfall(course);
        var lift = MountainCableCar.Lay(course.Section("Cable car"));
        Needles(course);
        course.Exit(MountainScenery.Piece("hut"));

        var level = new PlatformingLevel
        {
            goalTime = 130,
            _bossPortrait = new(Art + "portrait.svg"), _bossQuote = "MountainQuote",
            _bossPortraitAlt = new(Art + "portrait-cyclops.svg"), _bossQuoteAlt = "MountainCyclopsQuote",
        };
        return OnCourse(level, course, MountainSounds.All, Tune, MountainScenery.Distance(lift, course.Span));
    }

    /// <summary>Nothing to fall into: satyrs, then a miner with a coin over his head, and a peak that takes an interest.</summary>
    private static void GoatTrack(Course course)
    {
        course.Section("Goat track").Ground(1700).Step(60).Ground(1100).Slope(300, 40);
        course.Put(Satyrs("L,P,L", every: new(1.5f, 2.1f)), 1280, BehindThePath);
        course.Put(Peek(), 1950, up: -110);
        course.Put(Miners(), 2450, Overhead);
        course.Platform(2150, up: 190, width: 240);
        course.Coin("goat track", 2400, up: 420);
        Dress(course, ("signpost", 560), ("fir", 90), ("flowers", 860), ("cairn", 1600), ("cart", 2680));
    }

    /// <summary>A balance with nothing else to mind; a lion on the flat, then one who guards a gap.</summary>
    private static void WeighHouse(Course course)
    {
        course.Section("Weigh house").Ground(200).Gap(720).Ground(1250).Gap(220).Ground(610);
        course.Put(Scales(), 560);
        course.Coin("weigh house", 730, up: 370);
        Lion(course, 1680);
        Lion(course, 2760);
        Dress(course, ("pole", 1040), ("bent-fir", 1250), ("flowers", 1950), ("bent-fir", 2480));
    }

    /// <summary>One flame to time on firm ground; the bell raises the bridge, and the next flame circles its coin.</summary>
    private static void Beacons(Course course)
    {
        course.Section("Beacons").Ground(1300).Gap(1100, 100).Ground(300).View(1200).View(2200, up: 100);
        course.Put(Flamer(), 720, up: 90);
        var bell = course.Put(Bell(new ParrySwitch()), 1160, up: 230);
        course.Put(Bridge(bell, new(220, 0), new(570, 70), new(920, 90)), 1280);
        course.Put(Flamer(), 2050, up: 160);
        course.Coin("beacons", 1850, up: 390);
        Dress(course, ("brazier", 720), ("flowers", 300), ("belfry", 1160), ("cairn", 2560));
    }

    /// <summary>Shoot the keeper's face, or take the ledge over his roof.</summary>
    private static void TollTower(Course course)
    {
        course.Section("Toll tower").Ground(1500);
        var wall = course.Bar(course.Put(Wall(), 1100));
        wall.platform = course.Platform(800, up: 235, width: 180).transform;
        wall.startTrigger = course.Mark(560);
        course.Put(Satyrs("R,P,R,L", every: new(3, 3.8f)), 240, BehindThePath);
        Dress(course, ("signpost", 200), ("fir", 1400));
    }

    /// <summary>The peak gets up. Its first row of rocks comes down on open ground, the next on two balances and a lion.</summary>
    private static void Rockfall(Course course)
    {
        course.Section("Rockfall").Ground(1500).Step(50).Ground(1400).Gap(720).Ground(1060).Gap(720).Ground(1100);
        var giant = course.Put(Giant(), 420, up: -20);
        course.Put(
            new MountainPlatformingLevelCyclopsRocks
            {
                cyclopsBG = giant, onTrigger = course.Mark(-200), offTrigger = course.Mark(5000),
                walkSpeed = 260, cyclopsStopOffset = 280, attackDelayRange = new(0.5f, 0.9f),
            },
            0);
        course.Put(Scales(), 3260);
        Lion(course, 4350);
        course.Put(Scales(), 5040);
        course.Coin("rockfall", 5040, up: 380);
        course.Put(Miners(), 6200, Overhead);
        Dress(course, ("warning", 120), ("bent-fir", 1000), ("cairn", 1750), ("warning", 2300), ("pole", 2780));
        Dress(course, ("flowers", 3800), ("cart", 5750));
    }

    /// <summary>The view moves on by itself. Wide needles, then narrow ones, a dash, and a bell below the last coin.</summary>
    private static void Needles(Course course)
    {
        course.Section("Needles").Turf(new(Art + "ground-alp.svg")).Ground(1100).Gap(3700).Ground(1000);
        course.Always(Cyclops(end: course.Mark(4560)), course.At(-650));
        (float X, float Up)[] needles =
            [(1300, 0), (1640, 30), (2020, 0), (2420, 40), (2830, -20), (3400, 0), (3800, 40), (4200, -10), (4580, 20)];
        foreach (var (x, up) in needles)
            course.Put(Needle(), x, up);
        course.Put(Bell(new PlatformingLevelParryObject()), 3120, up: 190);
        course.Decor(MountainScenery.Piece("rope"), 3120, up: 190);
        course.Coin("needles", 3300, up: 360);
        Dress(course, ("warning", 300), ("green-fir", 620), ("flowers", 900), ("green-fir", 5250), ("flowers", 5500), ("cairn", 5700));
    }

    private static void Lion(Course course, float x) => course.Put(Gale(course.Put(MountainCast.Lion(), x)), x);

    private static void Dress(Course course, params (string Piece, float X)[] pieces) =>
        Array.ForEach(pieces, piece => course.Decor(MountainScenery.Piece(piece.Piece), piece.X));
}
