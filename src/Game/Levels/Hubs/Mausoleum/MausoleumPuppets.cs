/*
 * Describes how ghosts, lamp and queen act, as scripts of named states, each with a clip and the
 * signals that lead out of it. The ghosts' check_cr sets Eager, the level sends the lamp its
 * shakes, Sparkle and Pop and sends the queen Transition, and the dialogue sets her Talking and
 * Bless. The signals are matched by name, so renaming one here means renaming it in that code as
 * well. Joints such as "captive" or "wings-left" are plain names too, and must exist in the
 * drawing.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the moths act. They are drawn flying to the right, and all have the same joints.</summary>
internal static class MausoleumMothPuppet
{
    /// <param name="beat">Seconds for one stroke of the wings.</param>
    /// <param name="call">Heard when it sets out.</param>
    /// <param name="habits">What only its kind does.</param>
    public static AnimatorScript Script(string name, double beat, string call, params Act[] habits) =>
        new(name, "OnDeath", bools: "Parry Eager", ints: "Variant MaxVariants")
    {
        { "Come", Once(4 * beat, [.. Flutter(beat), .. habits]).Briskly(), SoundAt(0.05f, call), On("end", "Fly") },
        { "Fly", Loop(4 * beat, [.. Flutter(beat), .. habits, Blink("eyes")]).Briskly(), On("Eager", "Dive") },
        {
            // Arms out, and eyes for nothing else
            "Dive",
            Loop(2.6 * beat, [.. Flutter(0.65 * beat), .. habits, Swap("eyes", "lit"), Swap("mouth", "wide"), Turn("arms", 55)]).Briskly()
        },
        { "Gone", Once(0.4, Hide("all")), AtEnd<AbstractProjectile>(static moth => moth.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Gone") },
    };

    /// <summary>
    /// Four strokes, each down at 0.45 of a beat and back at its end: with a beat of 0.2 the wings
    /// are down at 0.09, 0.29, 0.49 and 0.69. The whole takes four beats, the length of Come and
    /// Fly. Dive passes 0.65 of a beat and lasts 2.6, which is again four strokes, so change those
    /// two numbers together.
    /// </summary>
    private static Act[] Flutter(double beat) =>
    [
        .. Enumerable.Range(0, 4).SelectMany(stroke => new[]
        {
            Pose(beat * (stroke + 0.45), Scale("wing-near", 1.05, 0.45), Turn("wing-near", 26), Scale("wing-far", 1, 0.6),
                Turn("wing-far", -20), Move("moth", 0, 5)),
            Pose(beat * (stroke + 1)),
        }),
        Sway("tail", 9, times: 2), Sway("feelers", 8, times: 2, late: 0.2), Sway("arms", 10, times: 2),
    ];
}

/// <summary>How the three lamps act, with a queen inside who wants out.</summary>
internal static class MausoleumLampPuppet
{
    /// <summary>
    /// The level keeps its own list of these three names and draws one at random, so the two must
    /// agree. Here they are declared as triggers, and are also cleared when Sparkle comes, so that
    /// no leftover shake follows.
    /// </summary>
    private const string Shakes = "Shake SmallVibrate BigVibrate";

    /// <summary>
    /// Used in Pop and again in Open, since by then the queen is out and drawn as an object of her
    /// own.
    /// </summary>
    private static readonly Gesture Empty = Hide("captive");

    /// <summary>
    /// Shakes are heard only in Idle and return to it; the longest takes 0.8 seconds, well inside
    /// the 2 seconds between two of them. Sparkle cuts in from any state and loops until the level
    /// sends Pop, 2.5 seconds later, after which the lamp stays Open. No signal leads to Burst:
    /// Failure plays it by name, so the state must keep that name.
    /// </summary>
    public static readonly AnimatorScript Script = new("Lamp", triggers: $"{Shakes} Sparkle Pop")
    {
        {
            "Idle",
            Loop(2, Breathe("rays", 0.05, times: 2), Bob("captive", 5, times: 2), Sway("captive-wings", 7, times: 4)),
            On("Shake", "Shake"), On("SmallVibrate", "SmallVibrate"), On("BigVibrate", "BigVibrate")
        },
        {
            // She throws herself against one side, then the other.
            "Shake",
            Once(0.8,
                Lunge(0.15, Move("captive", -18), Turn("captive", 20), Turn("lamp", 8)),
                Lunge(0.4, Move("captive", 18), Turn("captive", -20), Turn("lamp", -8), Turn("lid", -8)),
                Settle(0.8)),
            On("end", "Idle")
        },
        { "SmallVibrate", Once(0.5, Shiver("lamp", 1.5), Shiver("captive", 3), Bob("lid", 4, times: 3)), On("end", "Idle") },
        {
            // And against the lid
            "BigVibrate",
            Once(0.8,
                WindUp(0.2, Move("captive", 0, -14), Squash("lamp", 0.08)),
                Lunge(0.35, Move("captive", 0, 18), Stretch("lamp", 0.08), Move("lid", 0, 14), Turn("lid", 9), Scale("rays", 1.15)),
                Settle(0.8), During(0.35, 0.8, Shiver("lamp", 2.5))),
            On("end", "Idle")
        },
        {
            "Sparkle",
            Loop(0.6, Show("stars"), Breathe("stars", 0.14), Sway("stars", 8), Scale("rays", 1.25), Breathe("rays", 0.1, times: 2),
                Shiver("lamp", 2), Bob("lid", 9, times: 3), Dizzy("captive", 9)),
            On("Pop", "Pop")
        },
        {
            "Pop",
            Once(0.7, Empty, Drift("lid", -170, 520), Spin("lid", -1.5), Land("lamp", 0.2), Show("stars"), Drift("stars", 0, 0, 1.2),
                During(0.4, 0.7, Vanish("stars"))).Briskly(),
            On("end", "Open")
        },
        { "Open", Loop(3, Empty, Hide("lid"), Breathe("rays", 0.04, times: 2)) },
        { "Burst", Loop(1, Hide("rays"), Swap("glass", "broken"), Move("lid", 26, -16), Turn("lid", -38), Turn("lamp", 5)) },
        { "any", On("Sparkle", "Sparkle", clears: Shakes) },
    };
}

/// <summary>How the queens act: luna moths of tracing paper, who face those who watch.</summary>
internal static class MausoleumQueenPuppet
{
    /// <summary>
    /// Two joints in one string, so that one gesture moves both wings.
    /// </summary>
    private const string Wings = "wings-left wings-right";

    /// <summary>
    /// Talk changes the mouth every 0.2 seconds, 12 times in its 2.4, which is four rounds of these
    /// three. It picks them with i % 3, so a fourth would not be used unless that number changes
    /// too.
    /// </summary>
    private static readonly string[] Syllables = ["oh", "wide", "smile"];

    // Small enough for a lamp, and a little above it
    private static readonly Gesture Folded = Pose(Scale("queen", 0.4), Move("queen", 0, 125), Swap("eyes", "blink"));
    /// <summary>
    /// Squeezes only the width and leaves the height, as for wings half closed towards the viewer.
    /// </summary>
    private static readonly Gesture Narrow = Scale(Wings, 0.4, 1);

    /// <summary>
    /// Shared by Idle and Talk, which both last 2.4 seconds, so she hovers at the same pace in
    /// either. The right wing has the opposite sign to mirror the left.
    /// </summary>
    private static readonly Act[] Hovering =
    [
        Bob("queen", 14), Sway("streamer-left streamer-right", 7, late: 0.25), Sway("feeler-left feeler-right", 5, times: 2),
        Sway("gown", 3, late: 0.15), Sway("wings-left", 4, times: 2), Sway("wings-right", -4, times: 2),
    ];

    /// <summary>
    /// She rises folded, flutters until Transition, then unfolds into Idle, and moves between Idle
    /// and Talk as Talking changes. Unfold begins with a cut to Folded, the pose Flutter holds, so
    /// nothing jumps. Bless is heard only in Talk and returns there; if Talking has ended
    /// meanwhile, Talk passes her on to Idle.
    /// </summary>
    public static readonly AnimatorScript Script = new("Queen", triggers: "Transition Bless", bools: "Talking")
    {
        {
            "Rise",
            Once(1,
                Cut(0, Scale("queen", 0.15), Scale(Wings, 0.2, 1), Swap("eyes", "blink")),
                Lunge(0.4, Folded, Move("queen", 0, 30), Scale(Wings, 0.2, 1)),
                Settle(1, Folded, Narrow)),
            On("end", "Flutter")
        },
        {
            "Flutter",
            Loop(0.34, Folded, Cut(0, Narrow), Pose(0.17, Move("queen", 0, 10)), Pose(0.34, Narrow)).Briskly(),
            On("Transition", "Unfold")
        },
        {
            "Unfold",
            Once(0.8,
                Cut(0, Folded),
                WindUp(0.15, Folded, Scale(Wings, 0.15, 1)),
                Lunge(0.45, Scale(Wings, 1.1), Swap("eyes", "happy"), Move("hand-left", -20, 50), Move("hand-right", 20, 50)),
                Settle(0.8)).Briskly(),
            On("end", "Idle")
        },
        { "Idle", Loop(2.4, [.. Hovering, Swap("eyes", "happy"), Sway("hand-left", 18, times: 4)]), On("Talking", "Talk") },
        {
            "Talk",
            Loop(2.4,
            [
                .. Hovering, Blink("eyes"), Sway("head", 4), Bob("hand-left", 22, times: 2), Sway("hand-right", 7),
                .. Enumerable.Range(0, 12).Select(i => Cut(0.2 * i, Swap("mouth", Syllables[i % 3]))),
            ]),
            On("Bless", "Bless"),
            On("!Talking", "Idle")
        },
        {
            // One beat of her wings, and the dust falls on the heroes.
            "Bless",
            Once(1.4,
                WindUp(0.2, Scale(Wings, 0.35, 1.05), Move("hand-right", 10, 50), Turn("queen", -7), Swap("eyes", "blink")),
                Lunge(0.45, Scale(Wings, 1.12), Move("hand-right", -50, 20), Turn("hand-right", 60), Turn("queen", 9),
                    Swap("eyes", "happy"), Swap("mouth", "wide")),
                Hold(1),
                Settle(1.4),
                During(0.35, 1.4, Show("dust"), Drift("dust", -290, -70, 0.8)), During(1, 1.4, Vanish("dust"))),
            On("end", "Talk")
        },
    };
}
