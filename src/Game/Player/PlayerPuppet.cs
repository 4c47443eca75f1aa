/*
 * Holds the script for standing and running and builds a scene object for each hero, with an
 * animator of its own on the shared script.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the heroes act on foot. Both drawings have the same parts, so one script plays both.</summary>
internal static class PlayerPuppet
{
    /// <summary>
    /// MoveX is only compared with 0, so both directions run alike. Grounded starts out true, which
    /// lets a figure run though nobody sets it. The body bobs twice in a loop, once for each foot.
    /// </summary>
    public static readonly AnimatorScript Script = new("Player", ints: "MoveX", bools: "Grounded=true")
    {
        {
            "Idle",
            Loop(1.2, Breathe("body"), Blink("eyes"), Sway("cap-tip", 5), Sway("hand-back hand-front", 6)),
            On("Grounded, MoveX != 0", "Run")
        },
        {
            "Run",
            Loop(0.5,
                Step("foot-front foot-back", 52, 20), Bob("all", 9, times: 2, late: 0.25), Turn("body", -10), Squash("body", -0.04),
                Move("hand-front", -22, 8), Move("hand-back", 26, 8), Swing("hand-back hand-front", 28),
                Sway("cap-tip", 12, times: 2), Sway("ear", 10, times: 2)),
            On("MoveX = 0", "Idle")
        },
    };

    public static SceneObject Brimble() => new("Brimble") { new Puppet("Player/brimble.svg"), new Animator(Script) };

    public static SceneObject Tolvar() => new("Tolvar") { new Puppet("Player/tolvar.svg"), new Animator(Script) };
}
