/*
 * Animates the beetle's flight and its turn. No transition here starts Turn, so it is played by
 * name, and it returns to Fly by itself.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A stag beetle of green lacquer, who lowers his antlers before every dash.</summary>
internal static class TreeBeetlePuppet
{
    /// <summary>
    /// Flip comes at 0.15, just when the body is squeezed to 0.4 of its width, which hides the
    /// change of side.
    /// </summary>
    public static readonly AnimatorScript Script = new("Beetle")
    {
        {
            "Fly",
            Loop(0.5, Sway("wings", 22, 3), Sway("case", 5, 2), Sway("legs", 10), Sway("antler far-antler", 7), Blink("eye")).Briskly()
        },
        {
            "Turn",
            Once(0.6,
                Pose(0.15, Scale("body", 0.4, 1.05)),
                WindUp(0.45, Turn("body", -16), Move("body", 10, 4), Turn("antler", -28), Turn("far-antler", 22), Turn("case", 18)),
                Lunge(0.6, Turn("body", 14)),
                Sway("wings", 22, 4)),
            At<TreePlatformingLevelBeetle>(0.15f, static beetle => beetle.Flip()),
            On("end", "Fly")
        },
    };
}
