using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A hill of the map in wet pulp, one height on top of the other, with its chapel still on.</summary>
internal static class MountainMudmanPuppet
{
    private static readonly Gesture Flat = Pose(Scale("body", 1.1, 0.08), Hide("face arm-front arm-back"));

    // The deep gurgle is the one under the key for small.
    public static readonly AnimatorScript Big = Script(0.9, "castle_mudman_small_spawn"), Small = Script(0.5, "castle_mudman_large_spawn");

    private static AnimatorScript Script(double stride, string gurgle) => new("Mudman", "Intro Outro")
    {
        { "Puddle", Loop(1, Hide("all")), On("Intro", "Intro") },
        {
            "Intro",
            Once(1.1,
                Cut(0, Flat, Scale("all", 0.3)), Pose(0.25, Flat), Pose(0.6, Scale("body", 1.2, 0.3)),
                Lunge(0.9, Stretch("body", 0.15), Swap("mouth", "moan"), Turn("arm-front arm-back", -50)), Settle(1.1),
                During(0.2, 0.65, Shiver("body", 3))),
            SoundAt(0, gurgle),
            On("Outro", "Outro"),
            On("end", "Walk")
        },
        {
            "Walk",
            Loop(stride,
                Breathe("body", 0.07, times: 2), Sway("waist head", 6), Sway("arm-front arm-back", 16),
                Sway("top", 9, late: 0.2), Blink("eyes")),
            On("Outro", "Outro")
        },
        {
            "Outro",
            Once(0.7, Swap("mouth", "moan"), Swap("eyes", "blink"), Melt("body", 0.9), During(0.5, 0.7, Vanish("all"))),
            GoneAtEnd()
        },
    };
}
