/*
 * Describes how the sea's creatures, shots and splashes move, as small state machines. Each script
 * lists its states with a clip and the ways out: a trigger sent by the creature's code, the clip's
 * "end", or "any", which applies whatever state is playing. Some clips call back into their owner
 * at a set second. The readonly scripts are built once and shared, while the properties and
 * methods build a new script each time they are used. Flight makes the simple shots, and Looks
 * adds a layer that picks one drawing out of several.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How everything else in this sea acts.</summary>
internal static class FlyingMermaidCreaturePuppets
{
    /// <summary>
    /// Part names parted by spaces, so that one Sway bends the whole neck. The attack turns neck-1
    /// and neck-2 separately.
    /// </summary>
    private const string Spine = "neck-3 neck-2 neck-1";

    /// <summary>
    /// Ends the lunge of Spit_Start and underlies the whole of Spit, so the spout runs on from one
    /// to the other without a jump. It must stay above Seahorse, because static fields are filled
    /// in the order they are written.
    /// </summary>
    private static readonly Gesture Spouting = Pose(Show("jet"), Swap("eye", "shut"), Turn("head", -62), Show("cheek"));

    /// <summary>
    /// Rises until Continue, then goes by itself through Intro and Spit_Start into Spit. SprayDeath
    /// is answered only while spitting and leads to Dry, where the seahorse stays until OnDeath.
    /// OnDeath is answered anywhere, and nothing leads out of Death.
    /// </summary>
    public static readonly AnimatorScript Seahorse = new("Seahorse", "Continue SprayDeath OnDeath")
    {
        { "Rise", Loop(0.4, Sway("fin", 18, times: 2)), On("Continue", "Intro") },
        {
            "Intro", Once(0.6, WindUp(0.5, Turn("head", 22), Show("cheek"), Scale("belly", 1.2, 1)), Hold(0.6), Shiver("head")),
            On("end", "Spit_Start")
        },
        {
            "Spit_Start", Once(0.25, Cut(0, Spouting, Scale("jet", 0.6, 0.15)), Lunge(0.25, Spouting)).Briskly(), On("end", "Spit")
        },
        {
            "Spit", Loop(0.3, Spouting, Sway("fin", 20), Shiver("head", 1.5), Drift("gush", 0, 70), Breathe("crest", 0.12)).Briskly(),
            On("SprayDeath", "Dry")
        },
        { "Dry", Loop(0.4, Sway("horse", 6), Sway("fin", 20, times: 2)) },
        { "Death", Loop(0.6, Swap("eye", "out"), Turn("head", 35), Dizzy("horse", 5)) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// Shoot is answered only from Idle. The wind-up takes 0.4 seconds and OnShootFX comes at the
    /// very start of Shoot_B, so the shot follows the order by 0.4 seconds, and the turtle idles
    /// again after 0.75. Changing the length of Shoot_A changes when it fires.
    /// </summary>
    public static readonly AnimatorScript Turtle = new("Turtle", "Continue Shoot OnDeath")
    {
        { "Rise", Loop(1, Move("head", 50), Move("telescope", 0, -40)), On("Continue", "Intro") },
        { "Intro", Once(0.5, Lunge(0.2, Move("head", -10), Move("telescope", 0, -40)), Lunge(0.4), Hold(0.5)), On("end", "Idle") },
        { "Idle", Loop(0.7, Sway("turtle", 3), Sway("paddle rudder", 22), Bob("head", 5)), On("Shoot", "Shoot_A") },
        {
            "Shoot_A", Once(0.4, WindUp(0.4, Scale("telescope", 1.35, 0.7), Move("head", 40), Swap("eye", "shut"), Squash("turtle", 0.08))),
            On("end", "Shoot_B")
        },
        {
            "Shoot_B", Once(0.35, Lunge(0.08, Scale("telescope", 0.85, 1.3), Move("turtle", 0, -16), Swap("eye", "shut")), Settle(0.35)),
            At<FlyingMermaidLevelTurtle>(0, turtle => turtle.OnShootFX()), On("end", "Idle")
        },
        { "Death", Loop(0.5, Show("flag"), Swap("eye", "out"), Turn("head", 25), Turn("turtle", 7), Sway("flag", 14)) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// Has no triggers, so the eel's code must name the state to play: Spawn, Straighten,
    /// Attack_Start or Leave_Start. Only the single clips lead on by themselves. An attack takes
    /// 0.65 and then 0.45 seconds, 1.1 in all, before Idle returns.
    /// </summary>
    public static readonly AnimatorScript Eel = new("Eel")
    {
        { "Hidden", Loop(1) },
        { "Spawn", Loop(0.4, Turn("head", -60), Swap("eye", "shut"), Sway(Spine, 7)) },
        { "Straighten", Once(0.3, Lunge(0.15, Turn("head", 14)), Settle(0.3)), On("end", "Idle") },
        { "Idle", Loop(1, Sway(Spine, 5), Sway("head", -7), Sway("jaw", 5, times: 2)) },
        {
            "Attack_Start",
            Once(0.65,
                WindUp(0.55, Turn("neck-1", -22), Turn("neck-2", -8), Scale("head", 1.2), Swap("eye", "shut"), Show("charge")),
                Lunge(0.65, Turn("jaw", 38), Turn("head", -15)),
                Shiver("charge", 4)),
            On("end", "Attack_End")
        },
        { "Attack_End", Once(0.45, Pose(0.2, Turn("jaw", 42), Turn("head", -15)), Settle(0.45)), On("end", "Idle") },
        { "Leave_Start", Once(0.3, WindUp(0.3, Turn("head", -55), Swap("eye", "shut"))), On("end", "Leave") },
        { "Leave", Loop(0.3, Turn("head", -60), Swap("eye", "shut"), Sway(Spine, 5)) },
    };

    public static readonly AnimatorScript Segment = new("Segment") { { "Idle", Loop(0.6, Spin("all")).Briskly() } };

    public static readonly AnimatorScript Spark = Flight("Spark", Loop(0.25, Spin("points", 0.4), Breathe("points", 0.12)));

    public static readonly AnimatorScript Grape = Flight("Grape", Loop(0.4, Spin("points", 0.5), Sway("wake", 6, times: 2)));

    public static readonly AnimatorScript Ball = Flight("Ball", Loop(0.6, Spin("all", 0.5), Breathe("fuse", 0.3, times: 4)));

    public static readonly AnimatorScript Skull = Flight("Skull", Loop(0.7, Breathe("skin", 0.07), Sway("bones", 14)));

    public static readonly AnimatorScript Blast = Flight("Blast", Loop(0.25, Breathe("front", 0.04), Drift("ripples", 22, 0)));

    /// <summary>
    /// Nothing here leads from flying to Death, so the puffer's code must play it by name. The same
    /// goes for the later states of Spinner and Homer.
    /// </summary>
    public static AnimatorScript Puffer => Flight(
        "Puffer", Loop(0.7, Breathe("body", 0.06), Sway("puffer", 8), Sway("fins", 10, times: 3)),
        "Death", Loop(0.25, Scale("puffer", 0.9, 0.45), Spin("all")));

    /// <summary>
    /// The spokes are hidden for the whole flight and pop out only in Tails, which plays once and
    /// leads nowhere.
    /// </summary>
    public static AnimatorScript Spinner => Flight("Spinner", Loop(1, Hide("spokes")), "Tails", Once(0.3, Pop("spokes", 0.5)));

    public static AnimatorScript Homer => Flight(
        "Homer", Loop(0.3, Sway("needle", 16), Breathe("halo", 0.1)), "Straight", Loop(0.3, Hide("halo"), Spin("needle")));

    /// <summary>
    /// Variant 0 shows the north curls, 1 the west and 2 the south. They sit on a layer of their
    /// own, so the choice holds through both flying and blowing.
    /// </summary>
    public static AnimatorScript Wind()
    {
        var script = Flight(
            "Wind", Loop(0.3, Sway("wind", 8), Breathe("face", 0.08)),
            "Blow", Loop(0.17, Show("gust"), Scale("wind", 1.1, 0.92), Shiver("gust", 4)));
        script.Add(Looks("curls", "Variant", "north west south"));
        return script;
    }

    /// <summary>
    /// Variant 0 is amber and 1 is lemon.
    /// </summary>
    public static AnimatorScript Spit()
    {
        var script = Flight("Spit", Loop(0.25, Breathe("all", 0.1)));
        script.Add(Looks("drop", "Variant", "amber lemon"));
        return script;
    }

    /// <summary>
    /// The kind is the name of a drawing inside the fish's picture, and it is fixed for the life of
    /// the script, so each kind needs its own.
    /// </summary>
    public static AnimatorScript ThrownFish(string kind) => Flight("Fish", Loop(0.25, Swap("catch", kind), Sway("all", 10)));

    /// <summary>
    /// PillarType goes up in quarters: 0 is sprig, 0.25 tuft, 0.5 roots, 0.75 bare and 1 both. The
    /// shot is told that its death is over only when Burst has ended, so it is not cleared away
    /// before it has vanished.
    /// </summary>
    public static AnimatorScript Pillar() => new("Urchin", "OnDeath", "Parry", "Variant MaxVariants", "PillarType")
    {
        { "Pillar", Loop(0.6, Sway("spines", 9), Breathe("shell", 0.06), Sway("end", 8)) },
        { "Burst", Once(0.15, Vanish("all")), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
        Looks("trim", "PillarType", "sprig tuft roots bare both", step: 0.25f),
    };

    public static readonly AnimatorScript Ripple = new("Ripple", ints: "Effect Count=1")
    {
        {
            "A",
            Once(1.3,
                During(0, 0.9, Breathe("outer", 0.12, times: 3), Breathe("inner", 0.3, times: 3), Bob("bubbles", 9, times: 5)),
                During(0.9, 1.3, Vanish("outer inner bubbles"))),
            GoneAtEnd()
        },
    };

    /// <summary>
    /// Its moments are shares of the length given. Over 1 second the crown is tallest at 0.3,
    /// LayerUp comes at 0.5, drops and foam fade from 0.6, and the effect is gone at 1. The Count
    /// of 3 in Spray below matches its three shapes, so the two must change together.
    /// </summary>
    public static AnimatorScript Splash(double seconds) => new("Splash", ints: "Effect Count=1")
    {
        {
            "A",
            Once(seconds,
                Cut(0, Scale("crown", 0.5, 0.15)), Lunge(seconds * 0.3, Scale("crown", 0.9, 1.05)),
                Pose(seconds, Scale("crown", 1.25, 0.05)),
                Drift("drops", 0, 90, 0.5), During(seconds * 0.6, seconds, Vanish("drops foam"))).Briskly(),
            At<FlyingMermaidLevelSplashEffect>((float)seconds / 2, splash => splash.LayerUp()), GoneAtEnd()
        },
    };

    /// <summary>Where the spout meets an aeroplane's belly.</summary>
    public static AnimatorScript Spray() => new("Spray", ints: "Effect Count=3")
    {
        {
            "A",
            Once(0.3, During(0, 0.12, Pop("spray")), Drift("spray", 0, 14, 0.2), During(0.17, 0.3, Vanish("spray"))).Briskly(),
            GoneAtEnd()
        },
        Looks("shape", "Effect", "fan scrolls froth"),
    };

    /// <summary>A layer that shows the choice of a part which a parameter counts out.</summary>
    public static AnimatorLayer Looks(string part, string parameter, string choices, float step = 1)
    {
        // The layer takes the part's name, and each choice names both a state and the drawing it
        // swaps in, so a choice must be spelt as in the picture and hold no spaces.
        var layer = new AnimatorLayer(part);
        var names = choices.Split(' ');
        foreach (var name in names)
            layer.Add(name, Loop(1, Swap(part, name)));
        // For "Variant" and a step of 1 the conditions read "Variant = 0", "Variant = 1" and so
        // on, in the order of the choices, so reordering them changes which number shows what.
        // Invariant keeps the point in "0.25" on machines that write a comma. Quarters are exact
        // in a float, so testing for equality works.
        layer.Add("any", [.. names.Select((name, i) => On(FormattableString.Invariant($"{parameter} = {i * step}"), name))]);
        return layer;
    }

    private static AnimatorScript Flight(string name, Clip fly) => Shots.Flight(name, fly.Briskly());

    /// <summary>
    /// Adds the second state with no way into it. Whoever owns the shot has to play it by name.
    /// </summary>
    private static AnimatorScript Flight(string name, Clip fly, string later, Clip then)
    {
        var script = Flight(name, fly);
        script.Add(later, then.Briskly());
        return script;
    }
}
