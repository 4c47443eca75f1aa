/*
 * Describes the animation of the stork, her babies and the cradle as three tables of named states,
 * with their clips, sounds and exits. The entities enter most states by name through Play; Shot is
 * reached through the OnShot trigger, which only Hover answers. The names are plain strings, so
 * renaming one here means renaming it in the entity that plays it.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A nurse of a lantern, with fans for wings and a string of small lanterns for a neck; and her nursery.</summary>
internal static class AirshipStorkPuppet
{
    private const string Wings = "wing wing-back", Feet = "foot-1 foot-2";

    /// <summary>
    /// Intro, Shot and Hurt all lead back to Hover. Hurt clears OnShot on its way out, or a
    /// pinwheel let go in the meantime would get its gesture too late.
    /// </summary>
    public static readonly AnimatorScript Script = new("Stork", "OnShot")
    {
        { "Hover", Loop(1.4, [.. Flying(2), Swap("eyes", "smug"), Sway("neck", 3), Blink("eyes")]), On("OnShot", "Shot") },
        {
            "Intro",
            Once(2.1,
            [
                Pose(0.4, Turn("neck", 16), Turn("head", -8), Swap("eyes", "open")),
                Lunge(0.6, Turn("neck", -10), Swap("eyes", "shocked"), Turn("jaw", 16)),
                Pose(0.9, Turn("neck", 8), Swap("eyes", "angry"), Turn("jaw", 8)),
                Hold(1.7),
                Settle(2.1),
                During(0.9, 1.7, Sway("jaw", 8, times: 4)),
                .. Flying(3),
            ]),
            SoundAt(0.9f, "airship_stork_clatter"),
            On("end", "Hover")
        },
        {
            "Shot",
            Once(0.7,
            [
                Lunge(0.12, Scale("flame", 1.7), Turn("neck", -14), Turn("head", -12), Turn("jaw", 20), Swap("eyes", "angry")),
                Hold(0.4),
                Settle(0.7, Swap("eyes", "angry")),
                .. Flying(1),
            ]),
            SoundAt(0, "airship_stork_shot"),
            On("end", "Hover")
        },
        {
            "Hurt",
            Once(1,
                Cut(0, Turn("neck", -22), Turn("head", -26), Turn("jaw", 26), Scale("flame", 0.4), Swap("eyes", "shocked")),
                Pose(0.5, Turn("neck", -12), Turn("jaw", 14), Swap("eyes", "dizzy"), Move(Feet, -30, 20)),
                Settle(1, Swap("eyes", "dizzy")),
                Sway(Wings, 26, times: 4), Sway("tail", 14, times: 4), Shiver("body", 2)),
            SoundAt(0, "airship_stork_hurt"),
            On("end", "Hover", clears: "OnShot")
        },
        {
            "Death",
            Once(0.7, Cut(0, Turn("neck", -24), Turn("jaw", 28), Turn(Wings, 30), Swap("eyes", "shocked")), Hold(0.3), Lunge(0.7, Limp)),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.2, Limp, Sway("head", 7), Sway(Wings, 6, times: 3), Bob("body", 6), Sway(Feet, 14)) },
    };

    /// <summary>
    /// Crouch has no exit and holds until the next hop. Hop loops because flights differ in length,
    /// 0.97 s or 0.74 s, and is cut off by Crouch on landing.
    /// </summary>
    public static readonly AnimatorScript Baby = new("Baby")
    {
        {
            "Crouch",
            Once(0.5,
                Cut(0, Move("body", 0, -8), Scale("body", 1, 0.7), Swap("eyes", "blink")),
                Pose(0.2, Swap("eyes", "angry")),
                WindUp(0.5, Move("body", 0, -8), Scale("body", 1, 0.75), Swap("eyes", "angry")))
        },
        { "Hop", Loop(0.2, Swap("eyes", "shocked"), Sway("wing", 11), Sway("wing-front", -11), Sway(Feet, 25)).Briskly() },
    };

    /// <summary>
    /// Rock lasts 0.9 s, as long as CradleWarning in the stork, so the rocking ends just as the
    /// baby appears. Change the two together.
    /// </summary>
    public static readonly AnimatorScript Cradle = new("Cradle")
    {
        { "Rest", Loop(2.5, Sway("cradle", 2)) },
        {
            "Rock",
            Once(0.9, Show("peek"), Pop("peek"), Sway("cradle", 13, times: 3)),
            SoundAt(0, "airship_stork_cradle"),
            On("end", "Rest")
        },
    };

    /// <summary>
    /// This is computed at each use, because static fields are set in the order of the text: a
    /// field down here would still be unset while Script is built. Death ends in this pose and
    /// Death_Loop sways around it, so the one passes into the other without a jump.
    /// </summary>
    private static Gesture Limp => Pose(
        Move("body", 0, -30), Turn("neck", 52), Turn("head", 8), Turn("jaw", 18), Turn(Wings, -45), Turn("tail", -30), Hide("flame"),
        Move(Feet, -40, -40), Move("hook", 0, -220), Swap("eyes", "dizzy"));

    /// <summary>
    /// Beats are counted per clip, so each caller picks the number that keeps a beat at 0.7 s: 2 in
    /// 1.4 s, 3 in 2.1 s, 1 in 0.7 s.
    /// </summary>
    private static Act[] Flying(int beats) =>
    [
        Sway(Wings, 20, beats), Bob("body", 8, beats), Sway("tail tie", 7, beats), Sway(Feet, 12, beats), Breathe("flame", 0.1, 2 * beats),
    ];
}
