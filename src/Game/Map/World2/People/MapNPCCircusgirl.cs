/*
 * Runs the gingerbread dancer's errand, whose state is one dialogue variable: 0 before the passage
 * is found, then Walked, then Paid. WhenStarted brings it up to date from the coin and the
 * achievement, CircusgirlLines picks the talk by it, and the last line of thanks sends the message
 * on which the coin is paid.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A rope dancer, a gingerbread biscuit in her doilies, who pays to be told the way through the tents.</summary>
public sealed class MapNPCCircusgirl : MapNPC
{
    public const int Variable = 7, Walked = 1, Paid = 2;
    public const string Coin = "GingerbreadCoin";

    private const string coinID = "circus_girl_coin";

    private static readonly Gesture OnTiptoe =
        Pose(Move("body", 0, 8), Move("hand-left", 4, 34), Scale("doily", 1.25, 0.8), PegPuppet.Glad);

    /// <summary>
    /// Her turn on tiptoe is a mirroring: the body's width goes to -1 at 0.7 and is back at 1 by
    /// 0.95.
    /// </summary>
    internal static readonly AnimatorScript Script = PegPuppet.Script("Gingerbread",
        [Sway("body", 4), Sway("hand-right", 6, late: 0.3), Sway("doily", 5, late: 0.2)],
        Once(1.4,
            WindUp(0.25, Squash("body", 0.15)),
            Pose(0.45, OnTiptoe),
            Pose(0.7, OnTiptoe, Scale("body", -1, 1)),
            Pose(0.95, OnTiptoe),
            Settle(1.4)));

    protected override void WhenStarted()
    {
        Recall(Variable, Paid, Slot.GetCoinCollected(coinID));
        // The walk itself is not recorded on this map object; it is told from the achievement, and
        // only inside the callback, once the answer has come.
        OnlineManager.Instance.Interface.GetAchievement(PlayerId.PlayerOne, "FoundSecretPassage", static achievement =>
        {
            if (achievement.IsUnlocked)
                Remember(Variable, Walked);
        });
    }

    protected override void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message != Coin)
            return;
        Dialogue.Set(Variable, Paid);
        MapCoin.Pay(coinID);
    }
}

internal sealed class CircusgirlLines() : NeighbourLines(Dialogues.Gingerbread_W2, "GingerbreadHome", "Gingerbread1")
{
    /// <summary>
    /// The order of the arms matters: 0 and Walked are taken first, so the last two are for Paid.
    /// Of those, the second line drops out once this map's hidden coin has been collected.
    /// </summary>
    protected override IEnumerable<DialogueLine> Talk() => Dialogue.Get(MapNPCCircusgirl.Variable) switch
    {
        0 => [Say("Gingerbread1"), Say("Gingerbread2"), Say("Gingerbread3")],
        MapNPCCircusgirl.Walked => Thanks(),
        _ when Slot.GetCoinCollected(MapCoin.HiddenOn(Scenes.scene_map_world_2)) => [Say("GingerbreadPaid1")],
        _ => [Say("GingerbreadPaid1"), Say("GingerbreadPaid2")],
    };

    private IEnumerable<DialogueLine> Thanks()
    {
        if (AreStrangers)
            yield return Say("Gingerbread1");
        // A stranger who has already found the way hears Gingerbread1, GingerbreadUnasked,
        // GingerbreadFound2; an acquaintance hears GingerbreadFound1, GingerbreadFound2. Both end
        // in the payment.
        yield return Say(AreStrangers ? "GingerbreadUnasked" : "GingerbreadFound1");
        yield return Say("GingerbreadFound2");
        Send(MapNPCCircusgirl.Coin);
    }
}
