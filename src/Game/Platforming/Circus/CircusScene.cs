using static Game.CircusCast;

namespace Game;

/// <summary>A walk between the tents without a ticket, past every act that has come down from the posters to ask for one.</summary>
public sealed class CircusScene() : StageScene(Levels.Platforming_Level_2_2)
{
    internal const string Art = "Platforming/Circus/Art/";
    private const string Tune = "Platforming/Circus/Music/circus.ogg";

    protected override IEnumerable<SceneObject> Objects()
    {
        var (blue, red) = (new Strip(Art + "boards-blue.svg"), new Strip(Art + "boards-red.svg"));
        var course = new Course(blue, new Strip(Art + "ledge.svg", column: 60)) { Gloom = Color.Hex("#171525") };
        Entrance(course);
        Turnstiles(course);
        Rings(course, red);
        var backLot = course.End.X;
        Conjuror(course);
        Booths(course);
        Planks(course, blue);
        var bigTops = course.End.X;
        Posts(course, red);
        Refreshments(course);
        course.Exit(CircusScenery.WayOut());

        var level = new PlatformingLevel { goalTime = 110, _bossPortrait = new(Art + "portrait.svg"), _bossQuote = "CircusQuote" };
        return OnCourse(level, course, CircusSounds.All, Tune, CircusScenery.Fairground(course.Span, backLot, bigTops));
    }

    /// <summary>
    /// Nothing to fall into: balloons, to learn where their tacks go, and a tambourine that must be led back below the coin.
    /// </summary>
    private static void Entrance(Course course)
    {
        course.Section("Entrance").Ground(1100).Step(60).Ground(350).Step(-60).Ground(1050);
        course.Between(new CircusPlatformingLevelBalloonSpawner
        {
            balloonTemplate = Balloon(), spawnDelayString = "1.1,1.5,1.2", spawnPositionString = "-110,40,-60,110",
            pinkString = "B,G,P,G,B,P",
        }, 380, 1650);
        Bounce(course, 1950, lift: 190);
        course.Coin("entrance", 1720, up: 620);
        course.View(1500).View(1950, up: 90).View(2300, up: 90);
    }

    /// <summary>Three rolls to shoot down or to jump from a ledge; then five, which only the tambourine clears.</summary>
    internal static void Turnstiles(Course course)
    {
        course.Section("Turnstiles").Ground(2000).View(0, up: 50);
        course.Platform(400, up: 170, width: 240);
        Spindle(course, 680, bots: 3, "short");
        Bounce(course, 1425, lift: 260, bounds: 130, shelf: 150);
        Spindle(course, 1700, bots: 5, "tall");
        course.View(800, up: 30).View(1300, up: 100).View(1700, up: 100);
    }

    /// <summary>One poodle, then two, where shooting makes things worse. Bells make a long gap easy and lead to the coin.</summary>
    private static void Rings(Course course, Strip farSide)
    {
        course.Section("Rings").Ground(200).Step(-80).Ground(700).Step(80).Ground(240).Step(-80).Ground(900).Step(80).Ground(320).Gap(540);
        course.Turf(farSide).Ground(200);
        course.Put(BallRunner(run: 540, startPosition: 0.6f), 280, up: BallSize);
        course.Put(BallRunner(run: 300, startPosition: 0.1f), 1220, up: BallSize);
        course.Put(BallRunner(run: 300, startPosition: 0.7f), 1660, up: BallSize);
        course.Platform(1590, up: 250, width: 180);
        course.Put(Bell(rise: 30), 2520, up: 170);
        course.Put(Bell(rise: -30), 2740, up: 230);
        course.Platform(2900, up: 350, width: 200);
        course.Coin("bells", 2900, up: 530);
        course.View(550, up: 50).View(1600, up: 50).View(2600, up: 70).View(2900, up: 70);
    }

    /// <summary>Through a tent, on firm ground, for eyes that must look up. From the ledge he can be shot at straight.</summary>
    private static void Conjuror(Course course)
    {
        course.Section("Conjuror").Ground(500).Step(70).Ground(300).Step(-70).Ground(500).View(0, up: 30);
        Vector2[] nails = [course.At(420, 400), course.At(640, 340), course.At(860, 400), course.At(1000, 380)];
        course.Put(Magician(from: course.At(150).X, to: course.At(1100).X, nails), 650);
        course.Platform(260, up: 200, width: 200);
        course.Decor(CircusScenery.Marquee(2560), 60);
    }

    /// <summary>One booth to learn the rain on; the second has balloons about it, and hides a coin from all who never look back.</summary>
    private static void Booths(Course course)
    {
        course.Section("Booths").Ground(2100);
        course.Put(Arcade(), 700);
        course.Between(new CircusPlatformingLevelBalloonSpawner
        {
            balloonTemplate = Balloon(), spawnDelayString = "2.6,3.2", spawnPositionString = "120,30", pinkString = "P,B,G",
        }, 750, 1400);
        course.Platform(1480, up: 170, width: 200);
        course.Put(Arcade(), 1750);
        course.Platform(2230, up: 200, width: 180);
        course.Coin("booths", 1960, up: 500);
        course.Decor(StageFlap.Of(Art + "banner.svg"), 1890, up: 650);
        course.View(1600, up: 40);
    }

    /// <summary>
    /// The first plank lies over firm ground, and ledges lead back from it to a coin. Then two over the drop, a rest, and three.
    /// </summary>
    private static void Planks(Course course, Strip farSide)
    {
        course.Section("Planks").Ground(200).Step(-70).Ground(320).Step(70).Ground(240).Gap(600);
        course.Turf(farSide).Ground(260).Gap(860).Ground(620);
        Plank(course, 350, MiddleLane, up: 70);
        Plank(course, 910, HighLane);
        Plank(course, 1190, MiddleLane);
        Plank(course, 1770, MiddleLane);
        Plank(course, 2040, HighLane);
        Plank(course, 2310, MiddleLane);
        course.Platform(640, up: 200, width: 180);
        course.Platform(370, up: 390, width: 180);
        course.Coin("planks", 120, up: 560);
        course.Put(Cannon(startTrigger: course.At(-950).X), 2900);
    }

    /// <summary>Room for one on each post: wait until she leaps, and pass beneath her.</summary>
    private static void Posts(Course course, Strip farSide)
    {
        const float Apart = 300, Post = 170;
        course.Section("Posts").Ground(400).Turf(new(Art + "rolls.svg", column: 80));
        for (var i = 0; i < 5; i++)
            course.Gap(Apart - Post).Ground(Post);
        course.Gap(Apart - Post).Turf(farSide).Ground(700);
        course.Between(new CircusPlatformingLevelPretzelSpawner
        {
            pretzelTemplate = Pretzel(), spawnDelay = new(1.8f, 2.4f),
            path = [.. Enumerable.Range(0, 10).Select(i => course.At(15 + i * Apart))],
        }, -100, 1800);
        course.Between(new CircusPlatformingLevelBalloonSpawner
        {
            balloonTemplate = Balloon(), spawnDelayString = "3,3.6", spawnPositionString = "130,90", spawnSideString = "R,R,L",
            spreadCount = "0,90,180,270", pinkString = "G,P,B",
        }, 900, 1800);
    }

    /// <summary>
    /// A run into the sauce, with the last coin where it flies thickest. Beat the strongman, or get thrown over his head.
    /// </summary>
    internal static void Refreshments(Course course)
    {
        course.Section("Refreshments").Ground(2400);
        var stand = course.Bar(course.Put(Hotdog(), 2050));
        course.Put(new StartHotdog { hotdog = stand }, 50);
        course.Platform(750, up: 165, width: 220);
        Bounce(course, 1710, lift: 250, bounds: 130, shelf: 150);
        course.Coin("refreshments", 750, up: 500);
        course.View(1100).View(1650, up: 100).View(2150, up: 100);
    }

    /// <summary>Where it is the only way on, it comes right up to the obstacle: a partner may have scrolled all the rest away.</summary>
    /// <param name="lift">The throw begins so high, and goes some 290 higher.</param>
    /// <param name="shelf">Whoever only walks by passes below it.</param>
    private static void Bounce(Course course, float x, float lift, float bounds = 150, float shelf = 0)
    {
        const float Tambourine = 170;
        if (shelf > 0)
            course.Platform(x, shelf, 2 * bounds + Tambourine);
        course.Put(Trampoline(course.At(x, lift).Y), x, shelf).bounds = bounds;
    }

    private static void Spindle(Course course, float x, int bots, string pole) =>
        course.Decor(CircusScenery.Pole(pole), x).Put(Pole(bots), x, up: 54);

    private static void Plank(Course course, float x, float lane, float up = 0)
    {
        var plank = course.Put(PlatformingLevelEditorPlatform.Platform(new LevelPlatform { canFallThrough = false }, 200), x, up);
        course.Put(Dunk(plank, lane), x, up);
    }
}
