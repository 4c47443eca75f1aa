/*
 * Describes the clam's drawing as a set of animation states and the exits between them.
 * AirshipClamLevelClam drives it by name, through two triggers and two flags, so those names must
 * agree with the ones she sets. Shut states can lead to Gasp and then Open, where each OnAim plays
 * one shot; clearing OnStringShot leads through Shut back to Idle. Throw clears its own flag as it
 * starts, so one request gives one throw.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Two pleated shells with a concertina between them, and a pearl for a bulb.</summary>
internal static class AirshipClamPuppet
{
    /// <summary>
    /// Each shell moves this far, so the gap between them is twice as wide, 84.
    /// </summary>
    private const double Wide = 42;
    /// <summary>
    /// The pearl must shrink just as the real one is fired, so the clip takes its timing from the
    /// clam's own wait. It lasts 0.3 seconds longer, which fits in the 0.6 that pass before the
    /// next aim when pearls are a second apart.
    /// </summary>
    private const float Aim = AirshipClamLevelClam.AimTime;

    private static readonly string Tassels = Several("tassel", 3);

    /// <summary>
    /// Death ends in this pose and Death_Loop holds it, so there is no jump between them.
    /// </summary>
    private static readonly Gesture Beaten = Pose(
        Gape(Wide), Turn("lid", -7), Turn("bowl", 12), Hide("pearl"), Swap("eyes", "dizzy"));

    public static readonly AnimatorScript Script = new("Clam", "OnPearlShot OnAim", bools: "OnStringShot OnBarnacles")
    {
        {
            "Idle",
            Loop(1.2, Swap("eyes", "smug"), Blink("eyes"), Breathe("lid bowl", 0.02), Sway(Tassels, 18), Bob("face", 2)),
            Opens, On("OnBarnacles", "Throw"), On("OnPearlShot", "Purse")
        },
        {
            "Intro",
            Once(1.8,
                Pose(0.3, Swap("eyes", "blink")),
                Pose(0.8, Gape(30), Swap("eyes", "blink")),
                Hold(1.1),
                Lunge(1.25, Swap("eyes", "shocked"), Look("face", -14, -5)),
                Settle(1.8, Swap("eyes", "smug"), Look("face", -14, -5)),
                Sway(Tassels, 18, times: 2)),
            SoundAt(0.35f, "airship_clam_yawn"), SoundAt(1.2f, "airship_clam_shut"),
            On("end", "Idle")
        },
        {
            "Throw",
            Once(0.5,
                Lunge(0.08, Move("lid", 0, 22), Swap("eyes", "angry"), Move(Tassels, 0, 4)),
                Hold(0.2),
                Lunge(0.32, Swap("eyes", "blink")),
                Settle(0.5),
                Sway(Tassels, 30, times: 2)),
            At<Animator>(0, static animator => animator.SetBool("OnBarnacles", false)),
            Opens, On("end", "Idle")
        },
        { "Purse", Loop(0.3, Gape(12), Swap("eyes", "angry"), Shiver("pearl lid", 2)), On("OnPearlShot", "Spit") },
        { "Spit", Once(0.4, Lunge(0.08, Gape(28), Swap("eyes", "blink")), Settle(0.4)), On("end", "Idle") },
        { "Gasp", Once(0.1, Lunge(0.1, Gape(Wide + 8), Swap("eyes", "shocked"))), On("end", "Open") },
        {
            "Open",
            Loop(0.6, Gape(Wide), Swap("eyes", "shocked"), Breathe("pearl", 0.06), Sway(Tassels, 24), Shiver("face", 1)),
            Shuts, On("OnAim", "Aim")
        },
        {
            "Aim",
            Once(Aim + 0.3,
                WindUp(Aim - 0.04, Gape(Wide), Scale("pearl", 1.45), Swap("eyes", "angry"), Look("face", 0, -5)),
                Cut(Aim, Gape(Wide + 6), Scale("pearl", 0.3), Swap("eyes", "angry")),
                Settle(Aim + 0.3, Gape(Wide), Swap("eyes", "angry")),
                Sway(Tassels, 24)),
            SoundAt(0, "airship_clam_aim"),
            Shuts, On("end", "Open")
        },
        {
            "Shut",
            Once(AirshipClamLevelClam.ShutTime, Lunge(0.15, Swap("eyes", "blink"))),
            SoundAt(0.12f, "airship_clam_shut"),
            Opens, On("end", "Idle")
        },
        {
            "Death",
            Once(0.6, Cut(0, Gape(Wide + 10), Swap("eyes", "shocked")), Hold(0.3), Lunge(0.6, Beaten)),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.4, Beaten, Sway("bowl", 4), Dizzy("face", 3), Sway(Tassels, 20)) },
    };

    /// <summary>
    /// Drops an OnAim left over from an earlier burst, which would otherwise start Aim as soon as
    /// she is open.
    /// </summary>
    private static Exit Opens => On("OnStringShot", "Gasp", clears: "OnAim");

    /// <summary>
    /// Leaves when the flag is off, so Open and Aim last only as long as the clam keeps it set.
    /// </summary>
    private static Exit Shuts => On("!OnStringShot", "Shut");

    /// <summary>
    /// Moves the lid and the bowl by equal amounts in opposite directions, so the opening stays
    /// centred.
    /// </summary>
    private static Gesture Gape(double each) => Pose(Move("lid", 0, each), Move("bowl", 0, -each));
}
