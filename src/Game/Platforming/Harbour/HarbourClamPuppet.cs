/*
 * Plays the clam through a cue-driven script: OnPopup lifts it from Off into Rise, Shoot gapes the
 * shell and calls the clam's own Shoot at 0.52, and OnSlowdown or the end of that shot leads to
 * Sink.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A pleated tide table with the clasp of a purse.</summary>
internal static class HarbourClamPuppet
{
    /// <summary>
    /// Leaving Off clears Shoot and OnSlowdown, so a cue left over from one rise cannot act on the
    /// next.
    /// </summary>
    public static readonly AnimatorScript Script = new("Clam", "OnPopup OnSlowdown Shoot")
    {
        { "Off", Loop(1, Hide("body")), On("OnPopup", "Rise", clears: "Shoot OnSlowdown") },
        { "Rise", Loop(0.3, Turn("body", 30), Sway("lid", 6), Sway("cup", -6)), On("Shoot", "Shoot"), On("OnSlowdown", "Sink") },
        {
            "Shoot",
            Once(0.85,
                WindUp(0.3, Gape(30), Show("pearl"), Turn("body", 10), Swap("eyes", "wide")),
                Hold(0.48),
                Lunge(0.56, Gape(-2), Turn("body", -20), Move("body", -12), Swap("eyes", "blink")),
                Settle(0.85)).Briskly(),
            At<HarbourPlatformingLevelClam>(0.52f, static clam => clam.Shoot()),
            On("end", "Sink")
        },
        { "Sink", Loop(0.4, Gape(6), Turn("body", -14), Sway("lid", 5), Blink("eyes")) },
    };

    private static Gesture Gape(double degrees) => Pose(Turn("lid", degrees), Turn("cup", -degrees));
}
