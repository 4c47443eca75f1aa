/*
 * Shows the best run of parries as a number of juggled balls and pays one coin for a run of four.
 * WhenStarted turns the saved record into an animator trigger and a dialogue variable, and
 * JugglerLines reads that variable and a second one for the payment. The coin is paid when the
 * last line of applause sends its message.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A juggling club. He keeps up a ball for each parry of the best jump ever made, and pays for four.</summary>
public sealed class MapNPCJuggler : MapNPC
{
    public const int Variable = 8, PaidVariable = 9;
    public const string Coin = "JugglerCoin";

    private const string coinID = "juggler_coin";
    private const int Feat = 4;

    /// <summary>
    /// He starts with one ball, and only that state listens for the triggers. Two and Three have no
    /// way on to each other, so the count chosen at the start stays.
    /// </summary>
    internal static readonly AnimatorScript Script = new("Juggler", "two three")
    {
        { "One", Juggle("ball-1", Hide("ball-2 ball-3")), On("two", "Two"), On("three", "Three") },
        { "Two", Juggle("ball-1 ball-2", Hide("ball-3")) },
        { "Three", Juggle("ball-1 ball-2 ball-3", Swap("eyes", "happy")) },
        PegPuppet.Speech(),
    };

    protected override void WhenStarted()
    {
        Recall(PaidVariable, 1, Slot.GetCoinCollected(coinID));
        var best = Slot.GetNumParriesInRow(PlayerId.Any);
        if (best >= Feat)
            Remember(Variable);
        // A record of 0 or 1 sets no trigger and leaves one ball, 2 gives two, and 3 or more gives
        // three. Thus 3 looks like 4 but does not earn the coin. A feat already remembered also
        // shows three.
        if (best >= 3 || Dialogue.Get(Variable) != 0)
            animator!.SetTrigger("three");
        else if (best == 2)
            animator!.SetTrigger("two");
    }

    protected override void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message == Coin)
            MapCoin.Pay(coinID);
    }

    private static Clip Juggle(string balls, Gesture and) =>
        Loop(1.3, and, Play(balls, Throw), Bob(PegPuppet.Hands, 9, times: 3), Sway("head", 5), Breathe("body", 0.03, times: 3)).Briskly();

    /// <summary>High over his head from one hand, and low back to it.</summary>
    private static void Throw(ref Stance ball, Beat beat)
    {
        const float aloft = 0.78f;
        var share = (beat.Share + beat.Turn) % 1;
        // Way runs from 0 at the left hand (-42) to 1 at the right (42), then back. At share 0.39
        // it is 0.5 and the ball is 112 up in the middle; at 0.78 both branches give 1, so nothing
        // jumps; at 0.89 it is 0.5 again, 14 below the hands.
        var (way, height) = share < aloft ? (share / aloft, 112) : ((1 - share) / (1 - aloft), -14);
        ball.Move += new Vector2(-42 * MathF.Cos(MathF.PI * way), 4 * height * way * (1 - way));
    }
}

internal sealed class JugglerLines() : NeighbourLines(Dialogues.Juggler_W2, "JugglerHome", "Juggler1")
{
    /// <summary>
    /// Payment is asked about first, because the variable for the feat stays set after it.
    /// </summary>
    protected override IEnumerable<DialogueLine> Talk() =>
        Dialogue.Get(MapNPCJuggler.PaidVariable) != 0 ? [Say("JugglerPaid1"), Say("JugglerPaid2")]
        : Dialogue.Get(MapNPCJuggler.Variable) != 0 ? Applause()
        : [Say("Juggler1"), Say("Juggler2"), Say("Juggler3")];

    private IEnumerable<DialogueLine> Applause()
    {
        if (AreStrangers)
        {
            yield return Say("Juggler1");
            yield return Say("Juggler2");
        }

        yield return Say("JugglerFour1");
        yield return Say("JugglerFour2");
        // Set before the message goes out, so that the next talk takes the paid branch and cannot
        // send for the coin again.
        Dialogue.Set(MapNPCJuggler.PaidVariable, 1);
        Send(MapNPCJuggler.Coin);
    }
}
