/*
 * Swings the bell gently in Idle while opposite signs mirror its wings, and widely in Ring, which
 * returns to Idle when its clip ends.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The interval bell, on two pennants for wings.</summary>
internal static class CircusBellPuppet
{
    public static readonly AnimatorScript Script = new("Bell")
    {
        { "Idle", Loop(1.2, Sway("bell clapper", 6), Sway("wing-left", 22, 3), Sway("wing-right", -22, 3), Blink("eyes")) },
        { "Ring", Once(0.45, Sway("bell", 32, 2), Sway("clapper", -30, 2), Swap("eyes", "wide")).Briskly(), On("end", "Idle") },
    };
}
