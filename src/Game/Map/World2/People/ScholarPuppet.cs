/*
 * Animates the scholar and chooses his talk by whether the figure in the mirror has been seen.
 * MapNPCTetragon writes that variable; nothing here changes it.
 */
using static Stage.Clip;

namespace Game;

/// <summary>An open book, who has proved that the figure in the mirror exists and has never thought of looking.</summary>
internal static class ScholarPuppet
{
    private static readonly Gesture Eureka =
        Pose(Move("hand-right", 20, 50), Stretch("body", 0.08), Swap("mouth", "oh"), Turn("ribbon", 40));

    /// <summary>
    /// After his discovery he half shuts like a book: the head narrows to 0.35 of its width at 1.4,
    /// stays so until 1.8, and is open again at 2.2.
    /// </summary>
    public static readonly AnimatorScript Script = PegPuppet.Script("Scholar",
        [Sway("ribbon", 10, late: 0.2)],
        Once(2.2,
            WindUp(0.3, Squash("body", 0.08)),
            Lunge(0.5, Eureka),
            Hold(1.1),
            Pose(1.4, Scale("head", 0.35, 1), Swap("eyes", "blink")),
            Hold(1.8),
            Settle(2.2)));
}

internal sealed class ScholarLines() : NeighbourLines(Dialogues.Scholar_W2, "ScholarHome")
{
    /// <summary>
    /// Once the figure is seen, an acquaintance goes straight to the two new lines, while a
    /// stranger hears Scholar1 first as an introduction.
    /// </summary>
    protected override IEnumerable<DialogueLine> Talk() => Dialogue.Get(MapNPCTetragon.dialogueScholarVariableID) != MapNPCTetragon.Seen
        ? [Say("Scholar1"), Say("Scholar2"), Say("Scholar3")]
        : AreStrangers ? [Say("Scholar1"), Say("ScholarSeen1"), Say("ScholarSeen2")]
        : [Say("ScholarSeen1"), Say("ScholarSeen2")];
}
