namespace Game;

internal sealed class GardenCanteenLines() : NeighbourLines(Dialogues.Canteen_W1, "CanteenGardenHome", "CanteenGarden1", "CanteenFlown1")
{
    // Set by the bridge that the flying lesson opens
    private const int Variable = 5;

    protected override IEnumerable<DialogueLine> Talk() => Dialogue.Get(Variable) == 0
        ? [Say("CanteenGarden1"), Say("CanteenGarden2")]
        : [Say("CanteenFlown1"), Say("CanteenFlown2")];
}
