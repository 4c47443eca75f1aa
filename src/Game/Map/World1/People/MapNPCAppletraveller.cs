/*
 * Runs a neighbour who waves at walkers nearby and pays three coins at the end of his first talk.
 * Every frame the distance to the nearest walker picks his state, and the animator's wave flag
 * follows it. TravellerLines chooses the talk by a dialogue variable and sends a message after the
 * last line; the neighbour answers by setting that variable and paying, so later talks take the
 * other branch.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A suitcase with an apple on its label. He waves at whoever passes, and gives the first coins of the game.</summary>
public sealed class MapNPCAppletraveller : MapNPC
{
    public const int Variable = 6;
    public const string Coins = "AppleCoin";

    private const float radiusStartWaving = 3, radiusStopWaving = 1.4f;

    internal static readonly AnimatorScript Script = Write();

    private static readonly string[] CoinIDs = ["traveller_coin_1", "traveller_coin_2", "traveller_coin_3"];

    public enum AppletravellerState { idle, wave, wait }

    public AppletravellerState state { get; private set; }

    protected override void WhenStarted() => Recall(Variable, 1, CoinIDs.All(Slot.GetCoinCollected));

    protected override void EachFrame()
    {
        // With no walker on the map this stays infinite, and he idles.
        var nearest = float.PositiveInfinity;
        foreach (var walker in Map.Current!.players)
            if (walker is not null)
                nearest = MathF.Min(nearest, Vector3.Distance(transform.Position, walker.transform.Position));

        // Once he waits he waves no more until everyone is farther off than 3. Coming near, 2
        // gives wave and 1.2 gives wait; going back to 2 he still waits, at 3.5 he idles, and only
        // then does 2 make him wave again.
        state = nearest > radiusStartWaving ? AppletravellerState.idle
            : nearest <= radiusStopWaving || state == AppletravellerState.wait ? AppletravellerState.wait
            : AppletravellerState.wave;
        animator!.SetBool("wave", state == AppletravellerState.wave);
    }

    protected override void OnDialogueMessageEvent(string message, string metadata)
    {
        // Other messages can arrive here as well, and must not pay.
        if (message != Coins)
            return;
        Dialogue.Set(Variable, 1);
        MapCoin.Pay(CoinIDs);
    }

    private static AnimatorScript Write()
    {
        var script = PegPuppet.Script("Traveller",
            [Sway("label", 6), Sway("sock", 5, late: 0.2)],
            Once(1.2,
                WindUp(0.2, Squash("body", 0.12)),
                Lunge(0.45, Move("body", 0, 10), Turn("label", -25), Turn("sock", 25), Swap("mouth", "oh")),
                Lunge(0.7, Squash("body", 0.08), Turn("label", 18)),
                Settle(1.2)),
            bools: "wave", exits: On("wave", "Wave"));
        script.Add("Wave",
            Loop(0.55, PegPuppet.Glad, Move("hand-right", 30, 50), Swing("hand-right", 9), Bob("body", 6), Sway("label sock", 12)),
            On("!wave", "Idle"));
        return script;
    }
}

internal sealed class TravellerLines() : NeighbourLines(Dialogues.Apple_W1, "TravellerHome", "TravellerPaid1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        // Set when the coins were paid, so the paying talk below isn't offered again. The second
        // line is added only while coins are left in that level.
        if (Dialogue.Get(MapNPCAppletraveller.Variable) != 0)
        {
            yield return Say("TravellerPaid1");
            if (Slot.GetNumCoinsCollectedInLevel(Levels.Platforming_Level_1_1) < LevelCoin.InAStage)
                yield return Say("TravellerPaid2");
            yield break;
        }

        yield return Say("Traveller1");
        yield return Say("Traveller2");
        yield return Say("Traveller3");
        // An iterator runs this only when asked for what follows Traveller3, so a talk broken off
        // earlier pays nothing.
        Send(MapNPCAppletraveller.Coins);
    }
}
