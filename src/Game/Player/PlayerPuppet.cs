using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the heroes act on foot. Both drawings have the same parts, so one script plays both.</summary>
internal static class PlayerPuppet
{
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
                Turn("body", -8), Bob("body", 6, times: 2), Step("foot-front foot-back", 40, 14),
                Move("hand-front", -20, 6), Move("hand-back", 24, 6), Swing("hand-back hand-front", 24),
                Sway("cap-tip", 10, times: 2), Sway("ear", 8, times: 2)),
            On("MoveX = 0", "Idle")
        },
    };

    public static SceneObject Brimble() => new("Brimble") { new Puppet("Player/brimble.svg"), new Animator(Script) };

    public static SceneObject Tolvar() => new("Tolvar") { new Puppet("Player/tolvar.svg"), new Animator(Script) };
}
