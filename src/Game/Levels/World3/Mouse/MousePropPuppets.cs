/*
 * Describes the level's puppets as data: each script lists its parameters, its states with their
 * clips, and what leads from one state to another. The level's classes steer them by name through
 * triggers, bools and numbers, so a name changed here must change there too. Control also flows
 * back, as some states call into the game at a set time or at their end. Looks adds a second layer
 * that picks the picture apart from the movement.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The clock's works, and what he has made of them.</summary>
internal static class MousePropPuppets
{
    private const string ShotBools = "Parry", ShotInts = "Variant MaxVariants";

    /// <summary>
    /// Shared by Burst and Broken, so the hole stays when one passes into the other.
    /// </summary>
    private static readonly Gesture Fallen = Pose(Hide("clockwork"), Show("hole"));

    public static readonly AnimatorScript Spark = Shots.Flight("Spark", Loop(0.3, Spin("all")).Briskly());

    /// <summary>
    /// SpawnChildren runs at 0.12 seconds, just when the burst takes the place of the shot. Move
    /// these times together.
    /// </summary>
    public static readonly AnimatorScript Bomb = new("Watch bomb", "OnDeath OnExplode", ShotBools, ShotInts)
    {
        { "Fly", Loop(0.5, Sway("shot", 25), Spin("hand"), Breathe("fuse", 0.3, times: 3)), On("OnExplode", "Explode") },
        {
            "Explode",
            Once(0.4,
                During(0, 0.12, Scale("shot", 1.25)),
                During(0.12, 0.4, Hide("shot"), Show("burst"), Pop("burst", 3)), During(0.25, 0.4, Vanish("burst"))).Briskly(),
            SoundAt(0.1f, "level_mouse_cannon_bomb_explode"), GoneAtEnd(),
            At<MouseLevelCherryBombProjectile>(0.12f, static bomb => bomb.SpawnChildren())
        },
    };

    /// <summary>
    /// The Look layer works beside Fly and Gone, so the chosen oddment keeps its picture in both.
    /// </summary>
    public static readonly AnimatorScript Odds = new("Odds and ends", "OnDeath", ShotBools, ShotInts)
    {
        { "Fly", Loop(0.6, Spin("shot")).Briskly(), On("OnDeath", "Gone") },
        { "Gone", Once(0.15, Vanish("shot")), GoneAtEnd() },
        Looks("Variant", "odd", "bolt", "nut", "gem", "pinion", "coin"),
    };

    /// <summary>
    /// Create sets Pick on the copy, and the landing sets Death. OnDeath leads to the same smash,
    /// so either end looks alike.
    /// </summary>
    public static readonly AnimatorScript Debris = new("Debris", "OnDeath Death", ShotBools, ShotInts + " Pick")
    {
        { "Fall", Loop(0.7, Sway("shot", 25)), On("Death", "Smash"), On("OnDeath", "Smash") },
        { "Smash", Once(0.15, Melt("shot")).Briskly(), GoneAtEnd() },
        Looks("Pick", "piece", "board", "finial", "weight"),
    };

    /// <summary>
    /// Landing clears launches and deaths left over from the flight, which would otherwise go off
    /// at once. Death ends in GotRunOver, which switches the object off until LaunchSpring wakes it
    /// and plays Fly.
    /// </summary>
    public static readonly AnimatorScript Spring = new("Spring", "OnLand OnLaunch OnDeath")
    {
        { "Fly", Loop(0.6, Scale("coil", 1, 0.6), Spin("spring")).Briskly(), On("OnLand", "Land", clears: "OnLaunch OnDeath") },
        { "Land", Once(0.5, Land("standing", 0.45)), On("end", "Idle"), On("OnLaunch", "Launch"), On("OnDeath", "Death") },
        { "Idle", Loop(0.5, Breathe("standing", 0.06), Sway("standing", 3)), On("OnLaunch", "Launch"), On("OnDeath", "Death") },
        {
            "Launch", Once(0.5, Land("standing", -0.7)).Briskly(), SoundAt(0, "level_mouse_can_springboard_launch"),
            On("end", "Idle"), On("OnDeath", "Death")
        },
        { "Death", Once(0.15, Melt("standing")).Briskly(), AtEnd<MouseLevelSpring>(static spring => spring.GotRunOver()) },
    };

    /// <summary>
    /// Lit is set along with the collider, so fire is shown exactly while the flame is solid. The
    /// flip at 0.08 seconds, near the middle of the loop, makes it flicker.
    /// </summary>
    public static readonly AnimatorScript Flame = new("Flame", bools: "Lit")
    {
        { "Gas", Loop(0.3, Swap("jet", "gas"), Breathe("jet", 0.03), Shiver("jet", 2)), On("Lit", "Fire") },
        {
            "Fire", Loop(0.17, Swap("jet", "fire"), Cut(0, Scale("jet", 1, 1)), Cut(0.08, Scale("jet", 1.03, -1))).Briskly(),
            On("!Lit", "Gas")
        },
    };

    /// <summary>
    /// When a strike begins, Become sets Warning to false and Attacking to true together. The edge
    /// to Attack therefore stands before the one to Idle, which would lead the saw back although it
    /// is striking.
    /// </summary>
    public static readonly AnimatorScript Saw = new("Saw", bools: "Warning Attacking")
    {
        { "Idle", Loop(1, Hide("sparks")), On("Warning", "Warning") },
        { "Warning", Loop(0.25, Show("sparks"), Pop("sparks", 3)), On("Attacking", "Attack"), On("!Warning", "Idle") },
        { "Attack", Loop(0.2, Hide("sparks"), Shiver("all", 1)), On("!Attacking", "Idle") },
    };

    /// <summary>
    /// Three OnContinue triggers carry it on: the first drops the shelf, the second cracks it and
    /// the third bursts the wall. The platform is switched on at 0.45 seconds, when the shelf's
    /// fall ends, so nobody can stand on it in the air. The pendulum swings on a layer of its own,
    /// untouched by all this.
    /// </summary>
    public static readonly AnimatorScript Wall = new("Backboard", "OnContinue")
    {
        { "Whole", Loop(1, Move("shelf", 0, 460)), On("OnContinue", "Shelf_Drop") },
        {
            "Shelf_Drop",
            Once(0.8,
                Show("shelf"), Cut(0, Move("shelf", 0, 460)), Lunge(0.45), Pose(0.6, Move("shelf", 0, 14)), Settle(0.8)).Briskly(),
            At<Animator>(0.45f, static wall => wall.GetInChildren<LevelPlatform>(inactiveToo: true)!.SceneObject.Active = true),
            On("end", "Shelf")
        },
        { "Shelf", Loop(1, Show("shelf")), On("OnContinue", "Break") },
        {
            "Break",
            Once(0.9, Show("shelf cracks"), Shiver("cracks", 3), Pop("cracks", 1), Lunge(0.6, Move("shelf", 0, -850), Turn("shelf", 5))),
            On("OnContinue", "Burst")
        },
        { "Burst", Once(0.6, Fallen, Show("shreds"), Drift("shreds", 0, -200, 4.5)).Briskly(), On("end", "Broken") },
        { "Broken", Loop(2, Fallen) },
        new AnimatorLayer("Pendulum") { { "Swing", Loop(2.4, Sway("pendulum", 13)).Briskly() } },
    };

    /// <summary>
    /// Within 24 seconds gears 1 and 4 turn once, while 2 and 3 turn twice the other way. The
    /// weights sway every 3 seconds.
    /// </summary>
    public static readonly AnimatorScript Works = new("Works")
    {
        { "Tick", Loop(24, Spin("gear-1 gear-4"), Spin("gear-2 gear-3", -2), Sway("weight-1 weight-2", 1.2, times: 8)) },
    };

    /// <summary>A number chooses what the part shows.</summary>
    private static AnimatorLayer Looks(string number, string part, params string[] choices)
    {
        // The place in the list is the number: for Debris, Pick 0 shows the board, 1 the finial
        // and 2 the weight. Reordering the names changes what each number shows.
        var layer = new AnimatorLayer("Look");
        foreach (var choice in choices)
            layer.Add(choice, Loop(1, Swap(part, choice)));
        layer.Add("any", [.. choices.Select((choice, i) => On($"{number} = {i}", choice))]);
        return layer;
    }
}
