/*
 * Draws the ladybug in states that her own code plays by name, so the names here and the strings
 * there must agree. The running states are built by Scurry, and the rolling ones share the Rolled
 * gesture. A second layer, Knock, rests in Air, plays Bounce at a jump, and goes back by itself.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A red pencil's shaving with a temper. She tucks herself in to bounce.</summary>
internal static class TreeLadybugPuppet
{
    private static readonly Gesture Rolled = Swap("form", "ball");

    public static readonly AnimatorScript Script = new("Ladybug")
    {
        { "Run", Scurry(0.5) },
        { "Slow_Ground", Scurry(0.5) },
        { "Fast_Ground", Scurry(0.25, Pose(Show("hurry"), Lean("body", 10), Turn("feelers", -40), Swap("eyes", "cross"))).Briskly() },
        { "Slow_Bounce", Loop(1, Rolled, Spin("rosette", -1)) },
        { "Fast_Bounce", Loop(0.5, Rolled, Show("scowl"), Spin("rosette", -1)).Briskly() },
        { "Pink_Slow_Ground", Loop(1, Rolled, Spin("rosette", -1), Sway("peep", 12)) },
        new AnimatorLayer("Knock") { { "Air", Loop(1) }, { "Bounce", Once(0.3, Land("all", 0.35)).Briskly(), On("end", "Air") } },
    };

    private static Clip Scurry(double seconds, params Act[] more) => Loop(
        seconds, [Step("foot-1 foot-2 foot-3", -18, 8), Bob("body", 3, 2), Sway("shell", 3), Sway("feelers", 9), Blink("eyes"), .. more]);
}
