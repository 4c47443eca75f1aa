/*
 * Animates the acorn maker and times its deeds, for the table's cues call back into
 * ForestPlatformingLevelAcornMaker. The trigger Shoot takes the puppet from Idle through one crank
 * and back, and the acorn leaves during that crank. Death can cut in from any state and has no way
 * out; the end of its clip calls OnDeathAnimationEnd, which finishes the dying that the maker's
 * Die began.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A stump who would rather sleep, and the fir cone who will not let him.</summary>
internal static class ForestAcornMakerPuppet
{
    /// <summary>
    /// Named in all three poses of the Death clip, so that the worker stays hidden throughout.
    /// </summary>
    private static readonly Gesture Felled = Pose(Hide("worker"), Swap("eyes", "out"), Swap("mouth", "open"));

    /// <summary>
    /// The shot's cue at 0.45 falls inside the lunge, between the end of the wind-up at 0.4 and the
    /// lunge's own end at 0.52; retime them together.
    /// </summary>
    public static readonly AnimatorScript Script = new("Mill", "Shoot Death")
    {
        {
            "Idle",
            Loop(1.2, Spin("wheel"), Breathe("stump", 0.02), Sway("worker", 9), Bob("cone", 5, 2), Sway("sprig", 6), Blink("eyes")),
            At<ForestPlatformingLevelAcornMaker>(0, static maker => maker.PlayIdleSFX()),
            On("Shoot", "Shoot")
        },
        {
            "Shoot",
            Once(0.9,
                WindUp(0.4,
                    Squash("stump", 0.12), Swap("eyes", "blink"), Swap("mouth", "full"), Squash("chimney", 0.3), Turn("worker", 14)),
                Lunge(0.52,
                    Stretch("stump", 0.08), Swap("eyes", "wide"), Swap("mouth", "open"), Stretch("chimney", 0.2), Turn("worker", -16)),
                Settle(0.9),
                Spin("wheel", 2)),
            At<ForestPlatformingLevelAcornMaker>(0, static maker => maker.PlayGruntSFX()),
            At<ForestPlatformingLevelAcornMaker>(0.45f, static maker => maker.Shoot()),
            On("end", "Idle")
        },
        {
            "Death",
            Once(1.2,
                Cut(0, Felled, Stretch("stump", 0.1)),
                Pose(0.5, Felled, Lean("stump", 6), Turn("chimney", 25), Turn("sprig", 50)),
                Lunge(1.1, Felled, Squash("stump", 0.35), Turn("chimney", 70), Turn("sprig", 80)),
                Shiver("stump", 4), Spin("wheel", 3), Drift("wheel", 150, -40)),
            At<ForestPlatformingLevelAcornMaker>(0, static maker => maker.PlayDeathSFX()),
            AtEnd<ForestPlatformingLevelAcornMaker>(static maker => maker.OnDeathAnimationEnd())
        },
        { "any", On("Death", "Death") },
    };
}
