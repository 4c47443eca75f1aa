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

    protected override void WhenStarted()
    {
        if (Slot.CheckLevelsHaveMinDifficulty([Levels.Mausoleum], Level.Mode.Easy))
            Remember(Variable);
    }
}

internal sealed class FisherLines() : DialogueTree(Dialogues.Fisher_W1)
{
    public override IEnumerable<DialogueLine> Lines() => Dialogue.Get(MapNPCFishgirl.Variable) == 0
        ? [Say("Fisher1"), Say("Fisher2"), Say("Fisher3")]
        : [Say("FisherAfter1"), Say("FisherAfter2")];
}
