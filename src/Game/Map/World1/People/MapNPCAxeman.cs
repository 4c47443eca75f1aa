using static Stage.Clip;

namespace Game;

/// <summary>
/// A matchstick with an axe, who can't bear to strike a log. When the garden's five have signed, he comes to the gate to wave.
/// </summary>
public sealed class MapNPCAxeman : MapNPC
{
    public const int Variable = 3;

    internal static readonly AnimatorScript Script = PegPuppet.Script("Axeman", [],
        Once(2,
            WindUp(0.5, Turn("body", -16), Turn("head", -18), Move(PegPuppet.Hands, 0, 22), Turn("hand-right", -24), Swap("mouth", "oh")),
            Lunge(0.7, Turn("body", 22), Turn("head", 14), Turn("hand-right", -30), Swap("eyes", "blink"), Squash("log", 0.3)),
            Hold(1.1),
            Pose(1.4, Turn("body", 10), Reach("hand-left", -48, 34), PegPuppet.Glad),
            Settle(2)));

    public Vector2 positionAfterWorld1;

    protected override void WhenStarted()
    {
        if (!Slot.CheckLevelsCompleted(Level.world1BossLevels))
            return;
        Remember(Variable);
        var talk = Get<MapDialogueInteraction>()!;
        (talk.Position, talk.tailOnTheLeft) = (positionAfterWorld1, positionAfterWorld1.X < 0);
    }
}

internal sealed class AxemanLines() : NeighbourLines(Dialogues.Axeman_W1, "AxemanHome")
{
    protected override IEnumerable<DialogueLine> Talk() => IsTheatreOpen ? []
        : Dialogue.Get(MapNPCAxeman.Variable) == 0 ? [Say("Axeman1"), Say("Axeman2")]
        : [Say("AxemanAtGate1"), Say("AxemanAtGate2")];
}
