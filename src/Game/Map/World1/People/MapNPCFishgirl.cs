using static Stage.Clip;

namespace Game;

/// <summary>A fish who fishes, and only for boots. She knows what is in the cupboards.</summary>
public sealed class MapNPCFishgirl : MapNPC
{
    public const int Variable = 12;

    internal static readonly AnimatorScript Script = PegPuppet.Script("Fisher",
        [Sway("fin", 9, times: 2), Sway("line", 5)],
        Once(1.6,
            WindUp(0.3, Turn("hand-right", -10), Turn("body", -6), Swap("mouth", "oh")),
            Lunge(0.55, Turn("hand-right", 24), Turn("line", -44), Turn("body", 8), PegPuppet.Glad),
            Pose(1, Turn("hand-right", 20), Turn("line", -14), Turn("body", 6), PegPuppet.Glad),
            Settle(1.6)));

    /// <summary>The cupboards of all maps are one level, so only its gift tells that this one was opened.</summary>
    protected override void WhenStarted() => Recall(Variable, 1, Slot.IsUnlocked(PlayerId.PlayerOne, Super.level_super_beam));
}

internal sealed class FisherLines() : NeighbourLines(Dialogues.Fisher_W1, "FisherHome", "Fisher1", "FisherAfter1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        var isOpen = Dialogue.Get(MapNPCFishgirl.Variable) != 0;
        if (AreStrangers || !isOpen)
            yield return Say("Fisher1");
        if (!isOpen)
        {
            yield return Say("Fisher2");
            yield return Say("Fisher3");
            yield break;
        }

        yield return Say("FisherAfter1");
        if (Slot.NumSupers(PlayerId.PlayerOne) < MapEquipUICardBackSelect.SUPERS.Length)
            yield return Say("FisherAfter2");
    }
}
