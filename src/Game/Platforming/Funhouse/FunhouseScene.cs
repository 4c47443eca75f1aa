using static Game.FunhouseCast;

namespace Game;

/// <summary>A hall of mirrors, one long corridor whose ceiling is as good a floor as its floor. An hourglass turns a player over.</summary>
public sealed class FunhouseScene() : StageScene(Levels.Platforming_Level_2_1)
{
    internal const string Art = "Platforming/Funhouse/Art/";
    private const string Tune = "Platforming/Funhouse/Music/funhouse.ogg";

    /// <summary>From the floor to the ceiling, and to where both reach an hourglass.</summary>
    internal const float Height = 540, Middle = Height / 2;

    /// <summary>The camera keeps to the middle.</summary>
    private const float Raised = Middle + Course.Floor;

    /// <summary>Jacks are tossed from out of sight.</summary>
    private const float Cellar = -150, Attic = Height - Cellar;

    protected override IEnumerable<SceneObject> Objects()
    {
        // The walls draw the camera towards them.
        var course = new Course(new Strip(Art + "boards.svg")) { IsOneWay = false };
        var skylights = new List<(float From, float To)>();
        Foyer(course, skylights);
        Dodgems(course, skylights);
        Card(course, "Knave", Knave());
        var gilded = course.End.X;
        Belts(course);
        Fireworks(course, skylights);
        Bandstand(course);
        Card(course, "Queen", Queen());
        course.Exit(FunhouseScenery.WayOut()).View(0, Raised).View(1200, Raised);
        Roof(course, skylights);

        var level = new PlatformingLevel { goalTime = 110, _bossPortrait = new(Art + "portrait.svg"), _bossQuote = "FunhouseQuote" };
        return OnCourse(level, course, FunhouseSounds.All, Tune, FunhouseScenery.Hall(course.Span, gilded));
    }

    /// <summary>Nobody else is here: a gap too wide to jump asks for the ceiling, and a hole in that for the floor again.</summary>
    private static void Foyer(Course course, List<(float, float)> skylights)
    {
        course.Section("Foyer").Ground(1350).Gap(760).Ground(1090).View(-Course.Start, Raised);
        course.Decor(FunhouseScenery.Footprints(), 1000, Middle);
        course.Put(Hourglass(), 1000, Middle);
        course.Put(Hourglass(), 2330, Middle);
        skylights.Add((course.At(2500).X, course.At(2980).X));
    }

    /// <summary>
    /// Ducks can be shot and cars cannot: the wise keep changing to the ducks' side. Who turns at once and goes back falls into a niche.
    /// </summary>
    private static void Dodgems(Course course, List<(float, float)> skylights)
    {
        const float From = 20, To = 220, Deep = Height + 130;
        Room(course, "Dodgems").Ground(2800);
        skylights.Add((course.At(From).X, course.At(To).X));
        course.Ceiling(From, To, Deep);

        // Saves know it by the room where it once lay.
        course.Coin("foyer", (From + To) / 2, Deep - 70);
        course.Between(Traffic(), 0, 2150);
        for (var x = 350; x < 2800; x += 700)
            course.Put(Hourglass(), x, Middle);
        course.Coin("dodgems", 1400, up: 470);
    }

    private static void Card(Course course, string name, FunhousePlatformingLevelWall wall)
    {
        Room(course, name).Ground(1600);
        course.Put(Hourglass(), 520, Middle);
        course.Put(wall, 1200, Middle);
        course.Put(Passage(wall), 1200, Middle);
    }

    /// <summary>One belt to feel, one under the box; the ceiling's run the right way. A star of steel circles the coin.</summary>
    private static void Belts(Course course)
    {
        Room(course, "Belts").Ground(3450);
        var plinth = new Strip(Art + "plinth.svg", column: 80);
        course.Put(Belt(runsRight: false), 330);
        course.Put(Hourglass(), 620, Middle);
        course.Put(Belt(runsRight: false), 1080);
        course.Put(Hanging(Belt(runsRight: true)), 1080, Height);
        course.Put(JackinBox(), 1080, Middle);
        course.Block(1540, up: 120, width: 240, height: 120, plinth);
        course.Put(StarCannon(new(new(0, -90, 0), new(0, 90, 0))), 1880, Middle);
        course.Block(2140, up: Height, width: 240, height: 120, plinth);
        course.Put(Belt(runsRight: true), 2560);
        course.Put(StarCannon(Round(150), isArmoured: true), 2600, Middle + 30);
        course.Coin("belts", 2600, Middle + 30);
        course.Put(Whirligig(), 3130, Middle);
    }

    /// <summary>
    /// Rockets on firm ground first, then jacks from a hole; then the long gap, and a hole to be dashed over upside down. Whoever
    /// has turned over again finds the coin behind him.
    /// </summary>
    private static void Fireworks(Course course, List<(float, float)> skylights)
    {
        Room(course, "Fireworks").Ground(900).Gap(220).Ground(520).Gap(800).Ground(560);
        course.Between(Rockets("B,T", "R", every: new(1.2f, 1.6f)), 0, 900);
        course.Put(Jacks(isBottom: true), 1010, Cellar);
        course.Put(Hourglass(), 1400, Middle);
        course.Between(Rockets("T,B,T", "R,R,L", every: new(1.5f, 2)), 1200, 2400);
        skylights.Add((course.At(1930).X, course.At(2150).X));
        course.Put(Jacks(isBottom: false), 2040, Attic);
        course.Put(Hourglass(), 2700, Middle);
        course.Coin("fireworks", 2540, up: 280);
    }

    /// <summary>One tuba to learn from, then one that hangs, with a box before it, and the last coin a full leap away.</summary>
    private static void Bandstand(Course course)
    {
        Room(course, "Bandstand").Ground(2500);
        course.Put(Tuba(), 700);
        course.Put(Hourglass(), 1000, Middle);

        // Who turns over at a run is carried some way, and must not end on the jack.
        course.Put(JackinBox(), 1700, Middle);
        course.Coin("bandstand", 2040, up: 170);
        course.Put(Hanging(Tuba()), 2300, Height);
    }

    private static Course Room(Course course, string name) => course.Section(name).View(0, Raised);

    /// <summary>To beyond the exit, for one may leave upside down.</summary>
    private static void Roof(Course course, List<(float From, float To)> skylights)
    {
        var (origin, from) = (course.At(0).X, Course.Start - 200);
        foreach (var hole in skylights.Append((From: course.End.X, To: 0)))
        {
            course.Ceiling(from - origin, hole.From - origin, Height);
            from = hole.To;
        }
    }

    private static T Hanging<T>(T actor)
        where T : Component
    {
        actor.Transform.SetScale(y: -1);
        return actor;
    }

    private static VectorPath Round(float radius) =>
        new([.. Enumerable.Range(0, 25).Select(i => new Vector3(MathUtils.AngleToDirection(15 * i - 90) * radius, 0))]);
}
