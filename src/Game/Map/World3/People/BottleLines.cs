/*
 * Gives the bottle his looping sway, his greeting and his talk, which turns on two saved facts.
 * The coin hidden in world 3 decides between his hints and BottleFound1, and the coin hidden in
 * world 4 decides whether BottleFound2 follows. Talk is an iterator, so each line is made only
 * when the dialogue asks for the next.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A bottle who has sailed every sea, mostly by being thrown in. He has seen where the coin is.</summary>
internal sealed class BottleLines() : NeighbourLines(Dialogues.Pirate_W3, "BottleHome", "Bottle1", "BottleFound1")
{
    public static readonly AnimatorScript Script = PegPuppet.Script("Bottle",
        [Sway("body", 4), Sway("tag", 12, times: 2)],
        Once(1.4,
            WindUp(0.35, Squash("head", 0.14), Swap("eyes", "blink")),
            Lunge(0.55, Stretch("head", 0.12), Move("cork", 0, 34), Turn("cork", 40), Move("hand-right", 8, 20), Swap("mouth", "oh")),
            Lunge(0.9, Squash("head", 0.08), PegPuppet.Glad),
            Settle(1.4)));

    protected override IEnumerable<DialogueLine> Talk()
    {
        // A stranger who already has the coin hears Bottle1 and then BottleFound1; one he knows
        // starts at BottleFound1.
        var isFound = Slot.GetCoinCollected(MapCoin.HiddenOn(Scenes.scene_map_world_3));
        if (AreStrangers || !isFound)
            yield return Say("Bottle1");
        if (!isFound)
        {
            yield return Say("Bottle2");
            yield return Say("Bottle3");
            yield break;
        }

        yield return Say("BottleFound1");
        if (!Slot.GetCoinCollected(MapCoin.HiddenOn(Scenes.scene_map_world_4)))
            yield return Say("BottleFound2");
    }
}
