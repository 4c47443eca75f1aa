/*
 * Holds the chomper's animation table, timed against the movement in
 * ForestPlatformingLevelChomper. No edge leads into Peek or Up, which the enemy plays by name; the
 * trigger Bite leads from Up to Bite, whose end leads to Down. Peek lasts exactly PeekTime, so it
 * is over as the leap begins.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A pea pod with a mouthful of peas for teeth.</summary>
internal static class ForestChomperPuppet
{
    /// <summary>
    /// The lunge of Bite ends at 0.5, the same as the enemy's BiteBeforeApex, so the snap falls at
    /// the top of the leap; change one with the other.
    /// </summary>
    public static readonly AnimatorScript Script = new("Chomper", "Bite")
    {
        { "Down", Loop(0.3, Sway("tendril", 22), Sway("sepals", 6), Swap("eyes", "blink")) },
        {
            "Peek",
            Once(ForestPlatformingLevelChomper.PeekTime,
                Lunge(0.18, Move("all", 0, 150), Gape(12), Swap("eyes", "wide")),
                Pose(0.45, Move("all", 0, 140), Gape(3)),
                WindUp(ForestPlatformingLevelChomper.PeekTime, Squash("pod", 0.25)),
                Sway("pod", 7, 2)).Briskly()
        },
        { "Up", Loop(1 / 3.0, Stretch("pod", 0.12), Gape(6), Sway("tendril", 18, times: 2)), On("Bite", "Bite") },
        {
            "Bite",
            Once(0.85,
                WindUp(0.3, Gape(34), Scale("eyes", 1.2)),
                Hold(0.42),
                Lunge(0.5, Squash("pod", 0.16), Swap("eyes", "blink"), Turn("tendril", 30)),
                Settle(0.85)).Briskly(),
            On("end", "Down")
        },
    };

    /// <summary>
    /// Opens the jaws evenly by turning them opposite ways: 34 turns the left by 34 and the right
    /// by -34.
    /// </summary>
    private static Gesture Gape(double degrees) => Pose(Turn("jaw-left", degrees), Turn("jaw-right", -degrees));
}
