using static Stage.Clip;

namespace Game;

/// <summary>A bottle who has sailed every sea, mostly by being thrown in. He has seen where the coin is.</summary>
internal sealed class PirateLines() : DialogueTree(Dialogues.Pirate_W3)
{
    public static readonly AnimatorScript Script = PegPuppet.Script("Pirate",
        [Sway("body", 4), Sway("knot", 12, times: 2)],
        Once(1.4,
            WindUp(0.35, Squash("head", 0.14), Swap("eyes", "blink")),
            Lunge(0.55, Stretch("head", 0.12), Move("cork", 0, 34), Turn("cork", 40), Move("hand-right", 8, 20), Swap("mouth", "oh")),
            Lunge(0.9, Squash("head", 0.08), PegPuppet.Glad),
            Settle(1.4)));

    public override IEnumerable<DialogueLine> Lines() => PlayerData.Data.GetCoinCollected(MapCoin.HiddenOn(Scenes.scene_map_world_3))
        ? [Say("BottleFound1"), Say("BottleFound2")]
        : [Say("Bottle1"), Say("Bottle2"), Say("Bottle3")];
}
