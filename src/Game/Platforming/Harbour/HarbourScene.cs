using static Game.HarbourCast;
using static Game.HarbourScenery;
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;
using Twine = Game.HarbourPlatformingLevelUrchin.Type;

namespace Game;

/// <summary>Down the piers at low sun, through all that travellers have left behind, and over the water on the ferryman's parcel.</summary>
public sealed class HarbourScene() : StageScene(Levels.Platforming_Level_3_1)
{
    internal const string Art = "Platforming/Harbour/Art/";
    internal const float WaterLine = -1200, LowPier = -1120;
    private const string Tune = "Platforming/Harbour/Music/harbour.ogg";

    /// <summary>From the low pier: out of sight.</summary>
    private const float Submerged = -380;

    protected override IEnumerable<SceneObject> Objects()
    {
        var course = new Course(new Strip(Art + "pier.svg"), new Strip(Art + "label.svg", column: 80)) { IsOneWay = false };
        HighPier(course);
        Steps(course);
        Buoys(course);
        Trunks(course);
        Gangways(course);
        Ferry(course);
        course.Exit(WayOut()).Decor(Quay("luggage"), 700).Decor(Quay("lamp"), 1000);

        var level = new PlatformingLevel { goalTime = 120, _bossPortrait = new(Art + "portrait.svg"), _bossQuote = "HarbourQuote" };
        return OnCourse(level, course, HarbourSounds.All, Tune, Seafront(course.Span));
    }

    /// <summary>Firm boards: urchins to shoot or jump, then a barnacle with a coin above its spout.</summary>
    private static void HighPier(Course course)
    {
        course.Section("High pier").Ground(1300).Step(70).Ground(480).Step(-70).Ground(800).Gap(200).Ground(480);
        course.Put(Urchin(Twine.A, Direction.Right), 850);
        course.Put(Urchin(Twine.B), 1700);
        course.Platform(2190, up: 190, width: 240);
        course.Put(Barnacle(), 2330);
        course.Coin("high pier", 2430, up: 510);
        course.Put(Urchin(Twine.A), 3150);
        course.Decor(Quay("luggage"), 110).Decor(Quay("board"), 620).Decor(Quay("lamp"), 1020).Decor(Quay("bollard"), 2490);
        course.Decor(Bunting(), -60, 560).Decor(Bunting(), 840, 560).Decor(Quay("lamp"), 2900);
    }

    /// <summary>Flight by flight down to the water, against the fish. A look back up finds the coin.</summary>
    private static void Steps(Course course)
    {
        course.Section("Steps").Step(-50).Ground(160).Slope(480, -150).Ground(320).Step(-130).Ground(320).Gap(220, -130).Ground(320);
        course.Slope(480, -200).Ground(320).Step(-130).Ground(320).Step(-130).Ground(320);
        course.View(640, up: -30).View(1600).View(2300, up: 30).View(3000);
        course.Between(Fish("R,R,R,L", heights: "-150,-20,-190,-80,40", delays: "1.1,1.5,0.9"), 100, 2700);
        course.Platform(2760, up: 340, width: 180);
        course.Coin("steps", 2430, up: 490);
        course.Decor(StageFlap.Of(Art + "tides.svg"), 2360, up: 640);
        course.Put(Urchin(Twine.B), 2560);
        course.Decor(Quay("bollard"), 780).Decor(Quay("lamp"), 1640).Decor(Quay("luggage"), 2780);
    }

    /// <summary>A bell to bounce off, a tentacle that won't wait, then both among starfish.</summary>
    private static void Buoys(Course course)
    {
        course.Section("Buoys").Ground(320).Gap(540).Ground(640).Gap(600).Ground(480).Gap(960).Ground(480);
        course.Put(Buoy(), 590, up: 130);
        course.Between(Krill(delays: "1.0,1.4,0.8"), 860, 1600);
        course.Put(Tentacle(), 1840, up: 70);
        course.Put(Tentacle(), 2790, up: 70);
        course.Put(Buoy(isTall: true), 3060, up: 230);
        course.Put(Tentacle(), 3330, up: 70);
        course.Put(Starfish(xRange: 420), 3060, Submerged);
        course.Coin("buoys", 3080, up: 470);
        course.Decor(Quay("bollard"), 200).Decor(Quay("board"), 1180).Decor(Quay("bollard"), 2300).Decor(Quay("lamp"), 3720);
    }

    /// <summary>Over the crates, and on the crabs' own lids where those give out. Only a lid gets near the coin.</summary>
    private static void Trunks(Course course)
    {
        var crate = new Strip(Art + "crate.svg", column: 80);
        course.Section("Trunks").Gap(160).Ground(2400).Gap(160).Ground(320);
        course.Put(Crab(Direction.Right), 600);
        course.Put(Crab(Direction.Left), 2120);
        course.Platform(160, up: 220, width: 240, crate);
        course.Platform(520, up: 250, width: 240, crate);
        course.Platform(1440, up: 240, width: 240, crate);
        course.Platform(2200, up: 250, width: 240, crate);
        course.Platform(2560, up: 220, width: 240, crate);
        course.Coin("trunks", 1080, up: 500);
        course.View(300, up: 60).View(2600, up: 60).Decor(Quay("luggage"), 2900);
    }

    /// <summary>The pier is the lobster's, and the gangways are the barnacles'.</summary>
    private static void Gangways(Course course)
    {
        var gangway = new Strip(Art + "gangway.svg", column: 80);
        course.Section("Gangways").Ground(2560).View(0, up: 50).View(2400, up: 50);
        course.Put(Lobster(on: course.Mark(100), off: course.Mark(2200), course.Mark(-60), course.Mark(2440)), 1200, Submerged);
        foreach (var x in (float[])[380, 980, 1580, 2180])
            course.Platform(x, up: 200, width: 400, gangway);
        course.Put(Barnacle(), 1110, up: 200);
        course.Put(Barnacle(), 2180, up: 200);
        course.Decor(Bunting(), 200, 620).Decor(Bunting(), 1100, 620);
    }

    /// <summary>A breather, then the crossing: ice ahead and the clam astern, then fish, and at last krill as well.</summary>
    private static void Ferry(Course course)
    {
        const float Deck = 130, LowView = -20, Landing = 7400;
        course.Section("Ferry").Ground(640).Gap(Landing - 640).Ground(300).View(560, LowView).View(Landing + 200, LowView);
        var octopus = course.Put(Octopus(end: course.Mark(Landing - 300)), 940, Deck);

        // Deep enough for a dive, and no deeper: who falls in must bounce as high as the parcel.
        foreach (var (x, offset) in ((float, float)[])[(300, 0), (700, -100), (Landing + 200, 0)])
            course.Put(new PlatformingLevelPitMoveTrigger { trigger = Course.Beyond(0), pitOffset = offset }, x);
        course.Between(Icebergs(), 1300, Landing - 2400);
        course.Put(Clam(octopus, off: course.Mark(Landing - 1900)), 940, Submerged);
        course.Between(Fish("R", heights: "-10,130,20", delays: "2.2,1.4,1.8"), 2400, Landing - 1100);
        course.Between(Krill(delays: "2.6,2,2.9"), 4500, Landing - 900);
        course.Coin("ferry", 6100, up: 440);
        course.Decor(Quay("board"), 220).Decor(Quay("bollard"), 520).Decor(Quay("lamp"), Landing + 90);
    }
}
