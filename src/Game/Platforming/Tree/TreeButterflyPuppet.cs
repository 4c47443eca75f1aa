/*
 * Gives the butterflies four wing beats that differ in speed and tilt, with a call to Counter in
 * each.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Four ways to beat a pair of wings.</summary>
internal static class TreeButterflyPuppet
{
    /// <summary>
    /// Stands above Script, which would otherwise be filled before it.
    /// </summary>
    private static readonly Cue Beat = At<TreePlatformingLevelButterfly>(0.1f, static butterfly => butterfly.Counter());

    public static readonly Clip Hover = Flap(0.4, tilt: -15);

    public static readonly AnimatorScript Script = new("Butterfly")
    {
        { "P1", Flap(0.33, tilt: -25), Beat },
        { "P2", Flap(0.25, tilt: -45), Beat },
        { "P3", Flap(0.5, tilt: -10), Beat },
        { "P4", Flap(0.42, tilt: -60), Beat },
    };

    /// <summary>
    /// Wings close at half time and are open again at the end, so the loop joins.
    /// </summary>
    private static Clip Flap(double seconds, double tilt) => Loop(
        seconds, Turn("body", tilt), Pose(seconds / 2, Scale("wings", 0.3, 1.05)), Pose(seconds, Scale("wings", 1)), Bob("body", 5))
        .Briskly();
}
