namespace Game;

internal sealed class GardenCanteenLines() : DialogueTree(Dialogues.Canteen_W1)
{
    // Set by the bridge that the flying lesson opens
    private const int Variable = 5;

    public override IEnumerable<DialogueLine> Lines() => Dialogue.Get(Variable) == 0
        ? [Say("CanteenGarden1"), Say("CanteenGarden2")]
        : [Say("CanteenFlown1"), Say("CanteenFlown2")];
}
