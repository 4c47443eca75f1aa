/*
 * Builds the animator script that the radish shot is cast with: it comes up in Radish_Intro, loops
 * in Run, and drops into Death from any state once the OnDeath trigger is set. Burst is called
 * from the end of the half-second Death clip, not when the trigger is set.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

internal static class VeggiesRadishPuppet
{
    /// <summary>
    /// The intro opens with the body scaled to zero height, so it starts flat and unseen.
    /// </summary>
    public static readonly AnimatorScript Script = new("Radish", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        {
            "Radish_Intro",
            Once(1.1,
                Cut(0, Scale("body", 0.6, 0)),
                Pose(0.5, Scale("body", 0.9, 0.3), Swap("eyes", "shut")),
                Lunge(0.7, Move("body", 0, 60), Stretch("body", 0.2)),
                Lunge(0.95, Squash("body", 0.2)),
                Settle(1.1),
                Sway("leaves", 20, times: 4)),
            SoundAt(0.5f, "level_veggies_radish_rise"),
            On("end", "Run")
        },
        { "Run", Loop(0.33, Step("foot-left foot-right", 34, 14), Bob("body", 6, times: 2), Sway("leaves", 16)).Briskly() },
        {
            "Death",
            Once(0.5, Swap("eyes", "dizzy"), Pose(0.5, Scale("body", 1.3)), Shiver("body", 3)),
            SoundAt(0, "level_veggies_radish_die"),
            AtEnd<VeggiesLevelOnionHomingHeart>(static radish => radish.Burst())
        },
        { "any", On("OnDeath", "Death") },
    };
}
