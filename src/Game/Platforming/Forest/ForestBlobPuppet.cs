/*
 * Holds the blob's animation table, which ForestPlatformingLevelBlobRunner steers. No edge leads
 * into Turn or Melt, so code has to play them by name, as the runner's Die does with Melt. From
 * there the trigger Continue is needed twice, once from Melted to Stir and once from Stir to
 * Unmelt. The runner also waits for the ends of Melt and Unmelt by name, so a state renamed here
 * must be renamed there.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A heap of leaves in a hurry, that nothing holds together but temper.</summary>
internal static class ForestBlobPuppet
{
    private const string Leaves = "leaf-1 leaf-2 leaf-3";

    /// <summary>
    /// The lunge of Melt ends in this pose, and Melted, Stir and Unmelt start from it, so the heap
    /// does not jump between states.
    /// </summary>
    private static readonly Gesture Strewn = Pose(
        Scale("heap", 1.4, 0.36), Hide("foot-left foot-right"), Move("body", 0, -8), Hide("mouth"), Move("face", 0, -26),
        Move("leaf-1", -58, -52), Turn("leaf-1", 50), Move("leaf-2", 4, -54), Turn("leaf-2", -80), Move("leaf-3", 50, -50),
        Turn("leaf-3", -40));

    public static readonly AnimatorScript Script = new("Blob", "Continue")
    {
        {
            "Run",
            Loop(0.42, Step("foot-left foot-right", -34, 12), Bob("body", 7, times: 2), Lean("body", 7), Sway(Leaves, 14, 2), Blink("eyes"))
        },
        {
            "Turn",
            Once(0.3, WindUp(0.12, Lean("body", -16), Squash("body", 0.15), Swap("eyes", "wide")), Pose(0.3, Scale("body", 0.6, 1.1))),
            On("end", "Run")
        },
        {
            "Melt",
            Once(0.42,
                Cut(0, Stretch("body", 0.2), Swap("eyes", "wide"), Move(Leaves, 0, 34)),
                Lunge(0.33, Strewn, Swap("eyes", "blink"))),
            On("end", "Melted")
        },
        { "Melted", Loop(1, Strewn, Swap("eyes", "blink"), Breathe("heap", 0.04)), On("Continue", "Stir") },
        { "Stir", Loop(0.25, Strewn, Swap("eyes", "wide"), Shiver("heap", 3), Bob(Leaves, 22)), On("Continue", "Unmelt") },
        {
            "Unmelt",
            Once(0.45, Cut(0, Strewn), Lunge(0.2, Stretch("body", 0.25), Move(Leaves, 0, 26)), Settle(0.45)),
            On("end", "Run")
        },
    };
}
