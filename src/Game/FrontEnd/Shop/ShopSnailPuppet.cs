/*
 * Defines the snail's drawing, a few shared poses and the animation states built from them.
 * ShopScenePig plays Welcome, Nod and Bye by name, so those names must match its calls. Welcome,
 * Nod and Clock lead back to Idle, whose loop end calls OnIdleLoop, and that in turn may fire the
 * trigger that leads to Clock. Bye ends in Asleep.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>
/// How the snail acts, a till roll wound up like her house. She leans out between her two drawers, a hand on each, and her eyes go
/// their own ways.
/// </summary>
internal static class ShopSnailPuppet
{
    public const string Drawing = "FrontEnd/Shop/Art/snail.svg";

    private const string Eyes = "eye-left eye-right", Pupils = "pupil-left pupil-right";

    /// <summary>
    /// Glad and Shut both swap the lids, so a pose takes one or the other to change her look
    /// without touching the body.
    /// </summary>
    private static readonly Gesture Glad = Pose(Swap("lid-left", "glad-left"), Swap("lid-right", "glad-right"));
    private static readonly Gesture Shut = Pose(Swap("lid-left", "shut-left"), Swap("lid-right", "shut-right"));
    /// <summary>
    /// The resting pose with a hand on each drawer. Idle is built on it, and Welcome, Clock and Nod
    /// settle into it, so passing into Idle makes no jump.
    /// </summary>
    private static readonly Gesture Leaning = Pose(Reach("hand-left", -196, 16), Reach("hand-right", 172, 16));
    /// <summary>
    /// Places both hands itself instead of building on Leaning, because only the left one stays
    /// where it rests.
    /// </summary>
    private static readonly Gesture Waving =
        Pose(Glad, Reach("hand-left", -196, 16), Reach("hand-right", 160, 100), Turn("hand-right", 60), Turn("head", 7));

    /// <summary>
    /// Used at both ends of a visit: Asleep and the start of Welcome share it, and Bye closes with
    /// it.
    /// </summary>
    private static readonly Gesture Withdrawn = Pose(
        Scale("body", 0.8, 0.5), Move("eye-left", 30, -50), Move("eye-right", -20, -60), Scale(Eyes, 1, 1.5),
        Move("hand-left", 120, -110), Move("hand-right", -110, -110), Swap("mouth", "pursed"));

    private static readonly Gesture ArmsWide = Pose(
        Stretch("body", 0.02), Reach("hand-left", -220, 90), Turn("hand-left", -30), Reach("hand-right", 195, 90), Turn("hand-right", 30),
        Swap("mouth", "wide"));

    /// <summary>
    /// Starts from Leaning and sends only the right eye and its pupil towards the clock; the left
    /// eye gets no move of its own here.
    /// </summary>
    private static readonly Gesture AtTheClock = Pose(
        Leaning, Turn("head", -6), Reach("eye-right", 190, 150), Turn("eye-right", -25), Move("pupil-right", 14, 2),
        Swap("mouth", "pursed"));

    /// <summary>
    /// OnClock is answered only in Idle, so a look at the clock can't break into a greeting or a
    /// nod. At 1.6 for a loop, the first look comes after 35 loops, or 56, and later ones after 32
    /// at the soonest. Nod opens with a cut to Leaning because a purchase may call it during any
    /// other gesture. Bye reaches Withdrawn with shut lids at 1.4 and holds it to 1.5, which is how
    /// Asleep begins; ShopScene waits for that end before it loads the map.
    /// </summary>
    public static readonly AnimatorScript Script = new("Snail", triggers: "OnClock")
    {
        { "Asleep", Loop(2, Withdrawn, Shut, Breathe("body", 0.03)) },
        {
            // One eye first, to see who it is
            "Welcome",
            Once(1.7,
                Cut(0, Withdrawn, Shut),
                Lunge(0.2, Withdrawn, Move("eye-left", 0, 130), Swap("lid-right", "shut-right")),
                WindUp(0.36, Withdrawn, Squash("body", 0.1)),
                Lunge(0.6, ArmsWide, Move("bell", 0, 22)),
                Pose(0.85, ArmsWide, Swap("mouth", "oh"), Turn("head", 6)),
                Pose(1.25, ArmsWide, Glad, Turn("head", -5)),
                Settle(1.7, Leaning)),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.6,
                Leaning, Breathe("body", 0.012), Sway("head", 2), Dizzy(Eyes, 6, times: 1), Sway(Pupils, 40), Sway("label", 3, late: 0.2),
                Sway("hand-right", 9, times: 4), Breathe("foot", 0.03), Blink("lid-left", "shut-left"), Blink("lid-right", "shut-right")),
            AtEnd<ShopScenePig>(static snail => snail.OnIdleLoop()),
            On("OnClock", "Clock")
        },
        {
            // Only one eye goes; the other stays on the goods.
            "Clock",
            Once(2.4,
                Cut(0, Leaning),
                WindUp(0.25, Leaning, Move("eye-right", -22, -8)),
                Lunge(0.7, AtTheClock),
                Hold(1.6),
                Lunge(1.9, Leaning, Shut, Swap("mouth", "oh"), Squash("head", 0.08)),
                Settle(2.4, Leaning),
                During(0.7, 1.6, Sway("hand-left", 16, times: 5))),
            On("end", "Idle")
        },
        {
            "Nod",
            Once(1,
                Cut(0, Leaning),
                WindUp(0.15, Leaning, Move("head", 0, 12), Move(Eyes, 0, 14), Swap("mouth", "oh")),
                Lunge(0.32, Leaning, Glad, Move("head", 0, -22), Squash("head", 0.1), Move(Eyes, 0, -30), Swap("mouth", "wide")),
                Pose(0.5, Leaning, Glad, Move("head", 0, 6), Move("bell", 0, 12), Swap("mouth", "wide")),
                Lunge(0.66, Leaning, Glad, Move("head", 0, -14), Move(Eyes, 0, -20)),
                Settle(1, Leaning),
                Sway("label", 14, times: 3)),
            On("end", "Idle")
        },
        {
            "Bye",
            Once(1.5,
                Cut(0, Leaning),
                Lunge(0.2, Waving, Swap("mouth", "oh")),
                Pose(0.5, Waving, Swap("mouth", "wide")),
                Pose(0.9, Waving, Swap("mouth", "oh")),
                WindUp(1.1, ArmsWide, Shut),
                Lunge(1.4, Withdrawn, Shut),
                Hold(1.5),
                During(0.2, 0.9, Sway("hand-right", 32, times: 3), Sway(Eyes, 14, times: 3))),
            On("end", "Asleep")
        },
    };
}
