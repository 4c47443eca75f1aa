/*
 * Animates the woodpecker as a ring of states that follows the moves of
 * TreePlatformingLevelWoodpecker: movingDown leads from Idle to Down, the Continue trigger to
 * Strike, isAttacking to Drill, and the clearing of the two flags to Up and back to Idle. The
 * names must match those that move_down_cr sets.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A toy on a spring, with a carpenter's pencil for a beak and no thought but the next hole.</summary>
internal static class TreeWoodpeckerPuppet
{
    private static readonly Gesture Aiming = Pose(
        Swap("eye", "glare"), Move("head", 0, 14), Scale("crest", 1.3), Turn("wing", 55), Turn("far-wing", -45), Squash("tail", 0.2));

    /// <summary>
    /// Strike lunges into this pose and Drill is built on it, so that the two join.
    /// </summary>
    private static readonly Gesture Diving = Pose(Swap("eye", "blink"), Turn("crest", -25), Turn("wing", -12), Stretch("tail", 0.2));

    /// <summary>
    /// Down is left only by Continue, so the descent and the warning may last as long as the tuning
    /// likes.
    /// </summary>
    public static readonly AnimatorScript Script = new("Woodpecker", "Continue", bools: "movingDown isAttacking")
    {
        { "Idle", Loop(1.4, Sway("bird", 4), Sway("crest tail", 7), Sway("wing far-wing", 5, 2), Blink("eye")), On("movingDown", "Down") },
        {
            "Down",
            Once(0.9,
                Pose(0.3, Swap("eye", "glare"), Turn("wing", 20)), WindUp(0.55, Aiming), Hold(0.9), During(0.4, 0.9, Shiver("bird", 3))),
            SoundAt(0, "level_platform_woodpecker_warning"),
            On("Continue", "Strike")
        },
        { "Strike", Once(0.2, Lunge(0.12, Diving)), SoundAt(0, "level_platform_woodpecker_attack_start"), On("isAttacking", "Drill") },
        {
            "Drill",
            Loop(0.25, Diving, Show("chips"), Bob("bird", 16, 2), Sway("crest tail wing far-wing", 16, 2), Drift("chips", 0, 26, 0.6))
                .Briskly(),
            On("!isAttacking", "Up")
        },
        { "Up", Loop(0.35, Swap("eye", "dazed"), Dizzy("head", 5, 1), Sway("wing far-wing", 35)), On("!movingDown", "Idle") },
    };
}
