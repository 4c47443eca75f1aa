using static Stage.Clip;

namespace Game;

/// <summary>What all the vegetables do alike. Each is a "body" in a "mound", and what is below the ground is behind the bed.</summary>
internal static class VeggiesActing
{
    public static readonly Gesture Levelled = Scale("mound", 0.5, 0);

    public static Gesture Buried(double depth) => Move("body", 0, -depth);
}
