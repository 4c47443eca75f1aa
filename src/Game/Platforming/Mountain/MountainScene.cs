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
        var course = new Course(new Strip(Art + "ground-snow.svg"), new Strip(Art + "ruler.svg", column: 60))
        {
            IsOneWay = false,

            // Cloud alone would pass for firm snow.
            Gloom = Color.Hex("#3a466b"),
        };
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
        SceneObject[] landmarks = [Landmark("observatory", 3700), Landmark("dividers", 8700), Landmark("globe", 20500)];
        return OnCourse(level, course, MountainSounds.All, Tune, MountainScenery.Distance(lift, course.Span, landmarks));

        SceneObject Landmark(string piece, float x) => MountainScenery.Landmark(piece, course.Above(x, -60));
    }

    /// <summary>
    /// Nothing to fall into: satyrs, then a miner, a coin for those who look back at him, and a peak that takes an interest.
    /// </summary>
    private static void GoatTrack(Course course)
    {
        course.Section("Goat track").Ground(1700).Step(60).Ground(1100).Slope(300, 40);
        course.Put(Satyrs("L,P,L", every: new(1.5f, 2.1f)), 1280, BehindThePath);
        course.Put(Peek(), 1950, up: -110);
        course.Put(Miners(), 2450, Overhead);
        course.Platform(2150, up: 190, width: 240);
        course.Coin("goat track", 1880, up: 500);
        course.Decor(StageFlap.Of(Art + "rockfall.svg"), 1810, up: 650);
        Dress(course, ("signpost", 560), ("fir", 90), ("flowers", 860), ("cairn", 1600), ("cart", 2680));
    }

    /// <summary>
    /// A balance over firm ground, and a coin to leap back for before the pan has sunk; a lion on the flat, then one who guards a gap.
    /// </summary>
    private static void WeighHouse(Course course)
    {
        course.Section("Weigh house").Ground(200).Step(-180).Ground(720).Step(180).Ground(1250).Gap(220).Ground(610);
        course.View(150).View(560, up: 90).View(1000);
        course.Put(Scales(), 560, up: 180);
        course.Coin("weigh house", 750, up: 550);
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
        course.Put(Bridge(bell, new(220, 0), new(570, 140), new(920, 90)), 1280);
        course.Put(Flamer(), 2050, up: 160);
        course.Coin("beacons", 1850, up: 500);
        Dress(course, ("brazier", 720), ("flowers", 300), ("belfry", 1160), ("cairn", 2560));
    }

    /// <summary>Shoot the keeper's face, or take the ledge over his roof.</summary>
    private static void TollTower(Course course)
    {
        course.Section("Toll tower").Ground(1500);
        var wall = course.Bar(course.Put(Wall(), 1100));
        wall.platform = course.Platform(800, up: 235, width: 180).transform;
        wall.startTrigger = course.Mark(560);
        course.Put(Satyrs("R,P,R,L", every: new(2.2f, 3)), 240, BehindThePath);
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
        foreach (var x in (float[])[900, 1800])
            course.Put(Satyrs("L,P,L,R", every: new(1.8f, 2.4f)), x, BehindThePath);
        course.Put(Scales(), 3260);
        Lion(course, 4350);
        course.Put(Scales(), 5040);
        course.Platform(4480, up: 200, width: 180);
        course.Platform(4210, up: 390, width: 180);
        course.Coin("rockfall", 3950, up: 550);
        course.Put(Miners(), 6200, Overhead);
        Dress(course, ("warning", 120), ("bent-fir", 1000), ("cairn", 1750), ("warning", 2300), ("pole", 2780));
        Dress(course, ("flowers", 3800), ("cart", 5750));
    }

    /// <summary>
    /// The view moves on by itself, over needles, and past a balance and two flames that are known by now. A bell is below the last coin.
    /// </summary>
    private static void Needles(Course course)
    {
        course.Section("Needles").Turf(new(Art + "ground-alp.svg")).Ground(1100).Gap(3700);
        course.Always(Cyclops(end: course.Mark(4560)), course.At(-650)).autoScrollMultiplier = 1.5f;
        (float X, float Up)[] needles =
            [(1300, 0), (1640, 30), (2020, 0), (2830, -20), (3400, 0), (3800, 40), (4200, -10), (4580, 20)];
        foreach (var (x, up) in needles)
            course.Put(Needle(), x, up);
        course.Put(Flamer(), 1640, up: 170);
        course.Put(Scales(), 2420, up: 20);
        course.Put(Bell(new PlatformingLevelParryObject()), 3040, up: 200);
        course.Decor(MountainScenery.Piece("rope"), 3040, up: 200);
        course.Coin("needles", 3000, up: 430);
        Dress(course, ("warning", 300), ("green-fir", 620), ("flowers", 900));

        // Flames make for the players as soon as they burn: this one shall not have been there before.
        course.Section("Last needles").Ground(1000).Put(Flamer(), -800, up: 170);
        Dress(course, ("green-fir", 450), ("flowers", 700), ("cairn", 900));
    }

    private static void Lion(Course course, float x) => course.Put(Gale(course.Put(MountainCast.Lion(), x)), x);

    private static void Dress(Course course, params (string Piece, float X)[] pieces) =>
        Array.ForEach(pieces, piece => course.Decor(MountainScenery.Piece(piece.Piece), piece.X));
}
