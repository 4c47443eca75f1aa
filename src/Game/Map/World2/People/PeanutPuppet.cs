/*
 * Animates the peanut at the penny machine and gives him his three lines, which depend on no saved
 * state.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A peanut with one penny left, at the penny machine.</summary>
internal static class PeanutPuppet
{
    /// <summary>
    /// Must stay above Script, since static fields are initialised in the order they are written
    /// and Script uses this one. It holds him at the slot until he springs back at 1.4.
    /// </summary>
    private static readonly Gesture AtTheSlot = Pose(Move("hand-right", 22, 6), Turn("body", -10), Look("eyes mouth", 7));

    public static readonly AnimatorScript Script = PegPuppet.Script("Peanut",
        [Bob("body", 3, times: 2)],
        Once(2,
            Pose(0.5, AtTheSlot, Swap("mouth", "oh")),
            During(0.5, 1.2, Shiver("hand-right", 2)),
            Hold(1.2),
            Lunge(1.4, Move("hand-right", -22), Turn("body", 8), Swap("eyes", "happy")),
            Settle(2)));
}

internal sealed class PeanutLines() : NeighbourLines(Dialogues.Arcade_W2, "PeanutHome", "Peanut1")
{
    protected override IEnumerable<DialogueLine> Talk() => [Say("Peanut1"), Say("Peanut2"), Say("Peanut3")];
}
