using static Game.TreeCast;
using static Game.TreePlatformingLevelLogHandler.LogTypes;
using static Game.TreePlatformingLevelMosquito.Type;

namespace Game;

/// <summary>Up one great oak of bark rubbings, from its roots through its hollow to its crown, among creatures of wood shavings.</summary>
public sealed class TreeScene() : StageScene(Levels.Platforming_Level_1_2)
{
    internal const string Art = "Platforming/Tree/Art/";
    private const string Tune = "Platforming/Tree/Music/tree.ogg";

    private static readonly Color Shade = new(0.09f, 0.17f, 0.15f, 0.4f);

    protected override IEnumerable<SceneObject> Objects()
    {
        var bough = new Strip(Art + "ground-bough.svg");
        var course = new Course(new Strip(Art + "ground-roots.svg"), new Strip(Art + "shaving.svg", column: 60)) { Gloom = Shade };
        Roots(course);
        Woodpeckers(course.Turf(bough));
        Hollow(course.Turf(new(Art + "ground-hollow.svg")));
        var crown = course.End.X;
        Towers(course.Turf(bough));
        Trays(course);
        Crown(course);
        course.Exit(TreeScenery.Weathercock());

        var level = new PlatformingLevel { goalTime = 100, _bossPortrait = new(Art + "portrait.svg"), _bossQuote = "TreeQuote" };
        return OnCourse(level, course, TreeSounds.All, Tune, TreeScenery.Oak(course.Span, crown));
    }

    /// <summary>Nothing to fall into: ladybugs to shoot or jump, some to run under, and a butterfly to bounce off.</summary>
    private static void Roots(Course course)
    {
        course.Section("Roots").Ground(1300).Slope(400, 60).Ground(800).Slope(400, -40);
        course.Decor(TreeScenery.Sharpener(), 520);
        course.Always(Butterflies(), course.At(520, up: 110));
        course.Between(Ladybugs("GS,GS,GF", "L", every: new(1.1f, 1.5f)), 400, 1400);
        course.Between(Ladybugs("BS,P,BF,GS,P", "L", every: new(1.1f, 1.5f)), 1400, 2400);
        course.Put(InkedButterfly(), 2010, up: 250);
        course.Platform(2230, up: 350, width: 240);
        course.Coin("roots", 2260, up: 520);
        course.View(1300).View(2100, up: 20);
    }

    /// <summary>One to watch from a wide bough, then two out of step, with just room to wait between them.</summary>
    private static void Woodpeckers(Course course)
    {
        course.Section("Woodpeckers").Step(40).Slope(400, 60).Ground(800).Gap(220, 40).Ground(1100).Gap(200, 40);
        foreach (var (x, late) in new[] { (800, 0.2f), (1780, 0.3f), (2160, 0.5f) })
            course.Decor(TreeScenery.Pole(), x).Put(Woodpecker(late), x, Perch);
        course.View(800).View(1900);
    }

    /// <summary>
    /// Beetles come down in zigzags, and stop long enough to be shot or slipped past. From the upper shelf a look back finds the coin.
    /// </summary>
    private static void Hollow(Course course)
    {
        course.Section("Hollow").Ground(760).Step(70).Ground(500).Gap(200).Ground(500).Step(70).Ground(600);
        course.Ceiling(0, 2560, up: 620);
        course.Decor(TreeScenery.Hollow(2560), 0);
        course.Always(new TreePlatformingLevelAudioArea { startPoint = course.At(0).X, endPoint = course.End.X }, default);
        Beetles(course, from: -600, to: 1000, 550, 900, 1300);
        Beetles(course, from: 600, to: 2300, 1750, 2150, 2450);
        var fungus = new Strip(Art + "fungus.svg", column: 60);
        course.Platform(1600, up: 170, width: 180, fungus);
        course.Platform(1850, up: 320, width: 180, fungus);
        course.Coin("hollow", 1560, up: 490);
        course.Decor(StageFlap.Of(Art + "limbs.svg", "house", 1.7f), 1496, up: 490);
        course.View(1800, up: 40);
    }

    /// <summary>
    /// A short tower to learn on, and a tall one with ladybugs at one's back. Shavings lead over both, and back to the coin.
    /// </summary>
    private static void Towers(Course course)
    {
        course.Section("Towers").Step(-40).Slope(400, 100).Ground(2400);
        Bar(course, course.Put(Tower(90, A, B, F), 1000, OnLegs));
        course.Platform(740, up: 170, width: 180);
        Bar(course, course.Put(Tower(140, B, C, D, A), 2150, OnLegs));
        course.Platform(1740, up: 170, width: 240);
        course.Platform(1900, up: 340, width: 180);
        course.Between(Ladybugs("GS,P,GF,BS", "R,L,R", every: new(2.2f, 2.8f)), 1150, 2200);
        course.Platform(1630, up: 450, width: 180);
        course.Coin("towers", 1450, up: 590);
        course.View(1100, up: 20).View(1700, up: 70).View(2200, up: 70);
    }

    /// <summary>
    /// Two trays over the bough show what comes of lingering, even below a coin; four over nothing, with embers between them.
    /// </summary>
    private static void Trays(Course course)
    {
        course.Section("Trays").Ground(950).Step(200).Ground(400).Gap(1400).Ground(400);
        Hover(course, Mosquito(AA), 450, up: 170);
        Hover(course, Mosquito(BB, pencilAfter: 0.5f), 760, up: 230);
        Hover(course, Mosquito(CC, pencilAfter: 0.9f), 1550, up: 20);
        Hover(course, Mosquito(AB), 1880, up: 70);
        Hover(course, Mosquito(BC, pencilAfter: 0.9f), 2210, up: 30);
        Hover(course, Mosquito(CA, pencilAfter: 0.9f), 2540, up: 50);
        course.Between(new TreePlatformingLevelDragonflyProjectileHandler
        {
            delaySpawnString = "0.7,1.1,0.5,0.9",
            dragonflyShots = [.. Enumerable.Range(0, 3).Select(i => course.Put(Ember(Bow(i % 2 == 0 ? 50 : -50)), 1715 + i * 330, 200))],
        }, 1000, 2700);
        // Saves know it by this name.
        course.Coin("waiters", 760, up: 520);
        course.View(300).View(1100);

        static VectorPath Bow(float aside) => new(new(aside, -420, 0), new(0, -150, 0), new(0, 150, 0), new(aside, 420, 0));
    }

    /// <summary>The view stops before the middle tray. Fell the dragonfly, or stand his first salvo and slip through under him.</summary>
    private static void Crown(Course course)
    {
        const int Near = 3, Called = 3;
        course.Section("Crown").Ground(410).Gap(2520).Ground(300);
        TreePlatformingLevelMosquito[] trays =
        [
            Hover(course, Mosquito(AC), 610, up: 30),
            Hover(course, Mosquito(BA), 860, up: 60),
            Hover(course, Mosquito(CB), 1110, up: 30),
            Hover(course, Mosquito(AA), 1360, up: 0),
            Hover(course, Mosquito(BB), 1610, up: 0),
            Hover(course, Mosquito(CA), 1880, up: 40),
            Hover(course, Mosquito(AB), 2150, up: 70),
            Hover(course, Mosquito(BC), 2420, up: 40),
            Hover(course, Mosquito(CC), 2680, up: 10),

            // No way on, but to the coin.
            Hover(course, Mosquito(BA), 3070, up: 230),
        ];

        // No leap is as long as the part that he lays when he calls for it. Whom the pit throws past the mark finds the rest there.
        foreach (var tray in trays[Near..(Near + Called)])
            tray.SceneObject.Active = false;
        course.Put(Dragonfly(course.Mark(1520), trays[..(Near + Called)]), 1320, up: 280);
        course.Coin("crown", 3070, up: 510);
    }

    /// <summary>Three logs are as high as a jump: nobody shall wonder whether he might have cleared them.</summary>
    private static void Bar(Course course, TreePlatformingLevelLogHandler tower)
    {
        for (var storey = 0; storey < tower.logs.Count; storey++)
            course.Bar(tower.logs[storey], height: storey == 2 ? 140 : 0);
    }

    /// <summary>Awake from the start, so that all have flown in before anybody comes.</summary>
    private static TreePlatformingLevelMosquito Hover(Course course, TreePlatformingLevelMosquito mosquito, float x, float up) =>
        course.Always(mosquito, course.At(x, up - Tray));

    /// <param name="holes">Where they come out of the roof.</param>
    private static void Beetles(Course course, float from, float to, params float[] holes)
    {
        var zigzag = new VectorPath(new(0, 0, 0), new(-170, -250, 0), new(40, -400, 0), new(-200, -600, 0), new(0, -1000, 0));
        var beetles = Array.ConvertAll(holes, x => course.Put(Beetle(zigzag), x, up: 660));
        course.Between(new TreePlatformingLevelBeetleSpawner { beetles = beetles, spawnDelay = new(0.5f, 0.8f) }, from, to);
    }
}
