using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A specimen under a sycamore key, with its label on. The grub that bored the hole does the flying.</summary>
internal static class ForestAcornPuppet
{
    /// <summary>Seen from the side, the blades only grow short and long again.</summary>
    public static readonly Act Whirl =
        Play("blades", static (ref blades, beat) => blades.Scale.X *= MathF.Cos(MathF.Tau * beat.Share + 0.4f));

    private static readonly Gesture Diving = Pose(Hide("propeller"), Swap("mouth", "yell"), Move("pupils", 3, -4));

    public static readonly AnimatorScript Script = new("Acorn", "Drop")
    {
        { "Fly", Loop(0.25, Whirl, Turn("nut", 10), Bob("nut", 3), Sway("label", 16)).Briskly(), On("Drop", "Drop") },
        {
            "Drop",
            Once(0.3,
                Cut(0, Diving, Squash("nut", 0.25), Scale("grub", 1.25)),
                Lunge(0.3, Diving, Stretch("nut", 0.15), Turn("label", 70))),
            On("end", "Fall")
        },
        { "Fall", Loop(0.2, Diving, Stretch("nut", 0.15), Turn("label", 70), Sway("label", 14), Shiver("nut", 1.5)) },
    };
}
