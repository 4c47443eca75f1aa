/*
 * Builds the animator scripts of two birds from one shared set of states. Acting takes only the
 * idle loop as a difference: beating wings for Flying, folded wings and breathing for Perched.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

internal static class TestLevelPibbetPuppet
{
    /// <summary>
    /// Has to stay above the two scripts: static fields are initialised in textual order, and
    /// Acting reads this one while building them.
    /// </summary>
    private static readonly Gesture Squawk = Pose(Swap("eyes", "hurt"), Swap("beak", "beak-2"), Turn("head", -16), Scale("crest", 1.3));

    public static readonly AnimatorScript Flying =
        Acting(Loop(0.5, Turn("wing", -25), Sway("wing", 45), Sway("tail crest", 8), Blink("eyes")));

    public static readonly AnimatorScript Perched =
        Acting(Loop(1.6, Turn("wing", -70), Breathe("body"), Sway("head tail", 6), Blink("eyes")));

    private static AnimatorScript Acting(Clip idle) => new("Pibbet", "OnHit")
    {
        { "Idle", idle, On("OnHit", "Hit") },
        { "Hit", Once(0.25, Squawk, Recoil("bird", 10, -8), Sway("wing", 40)), On("end", "Idle", clears: "OnHit") },
        { "Beaten", Loop(0.6, Squawk, Turn("wing", -110), Turn("tail", -30), Dizzy("head")) },
    };
}
