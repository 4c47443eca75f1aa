/*
 * Holds two separate scripts, one for the poodle and one for the ball beneath it. The poodle runs
 * in a loop, and Turn falls back to Run when its clip ends. The ball changes colour through the
 * flag isBlue.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A poodle of paper curls, nose in the air, running backwards to go forwards.</summary>
internal static class CircusBallRunnerPuppet
{
    /// <summary>
    /// IdleSFX is called at 0.8, halfway through each round of 1.6.
    /// </summary>
    public static readonly AnimatorScript Script = new("Ball runner")
    {
        {
            "Run",
            Loop(1.6,
                Step("foot-front foot-back", 30, 10, 5), Bob("body", 5, 10), Sway("body", 7, 2), Sway("ear tail", 18, 5),
                Sway("paws", 20, 5), Turn("head", -10), Blink("eyes")),
            At<CircusPlatformingLevelBallRunner>(0.8f, static runner => runner.IdleSFX())
        },
        {
            "Turn",
            Once(0.3, WindUp(0.15, Lean("body", -20), Turn("ear", 70), Swap("eyes", "wide")), Pose(0.3, Scale("all", 0.5, 1.05))),
            On("end", "Run")
        },
    };

    /// <summary>
    /// Blue has no exit, so clearing isBlue later does not bring Red back.
    /// </summary>
    public static readonly AnimatorScript Ball = new("Ball", bools: "isBlue")
    {
        { "Red", Loop(1, Spin("ball", -1)).Briskly(), On("isBlue", "Blue") },
        { "Blue", Loop(1, Swap("ball", "blue"), Spin("ball", -1)).Briskly() },
    };
}
