namespace Game;

/// <summary>Lets the heroes blink: now the one, now the other, and rarely both at once.</summary>
public sealed class WinScreenCharacterAnimation : AbstractSceneComponent
{
    private const int SingleBlink = 4, SingleBlinkSpread = 4;
    private const int DoubleBlink = 16, DoubleBlinkSpread = 10;

    public Animator results = null!;

    /// <summary>Only there if two have won.</summary>
    public Animator? second;

    private bool is2Player;
    private int singleBlinkAmount, singleCount;
    private int doubleBlinkAmount, doubleCount;

    /// <summary>The end of each round of the heroes' acting.</summary>
    public void EndCycle()
    {
        if (singleCount++ == singleBlinkAmount)
        {
            (is2Player && second is not null ? second : results).SetTrigger("Blink");
            is2Player = !is2Player;
            (singleCount, singleBlinkAmount) = (0, SingleBlink + Chance.Int(0, SingleBlinkSpread));
        }
        if (second is null || doubleCount++ < doubleBlinkAmount)
            return;
        results.SetTrigger("Blink");
        second.SetTrigger("Blink");
        (doubleCount, doubleBlinkAmount) = (0, DoubleBlink + Chance.Int(0, DoubleBlinkSpread));
    }

    protected override void WhenStarted()
    {
        results.SetBool("pickedA", Rand.Bool());
        singleBlinkAmount = SingleBlink + Chance.Int(0, SingleBlinkSpread);
        doubleBlinkAmount = DoubleBlink + Chance.Int(0, DoubleBlinkSpread);
    }
}
