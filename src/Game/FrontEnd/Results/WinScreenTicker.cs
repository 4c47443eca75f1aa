/*
 * Counts one line of the sheet in a way chosen by tickerType. WhenStarted launches the routine,
 * which idles until WinScreen calls StartCounting; then it counts with step_cr as its clock and
 * sets FinishedCounting, the sign for WinScreen to go on. Lines with text show an opening value
 * while they wait, and a score line needs its MaxValue for that already.
 */
namespace Game;

/// <summary>A line of the sheet that counts up once it is its turn. Accept brings it to its end at once.</summary>
public sealed class WinScreenTicker : AbstractSceneComponent
{
    private const float TIME_COUNTER_TIME = 0.03f;
    private const float STAR_COUNTER_TIME = 0.5f;

    public TickerType tickerType;

    /// <summary>Its animator makes it jump when the sum is done.</summary>
    public Text? valueText;

    /// <summary>The first one is for those who played on hard.</summary>
    public Animator[] stars = [];

    private BrimbleInput.AnyPlayerInput input = null!;
    private bool startedCounting;
    /// <summary>
    /// Once true it stays true, as step_cr no longer enters the loop that sets it, and later steps
    /// of this line take no time.
    /// </summary>
    private bool isSkipped;

    public enum TickerType { Time, Health, Score, Stars }

    public int TargetValue { get; set; }

    /// <summary>The best that can be reached.</summary>
    public int MaxValue { get; set; }

    public bool FinishedCounting { get; private set; }

    public void StartCounting() => startedCounting = true;

    protected override void WhenCreated()
    {
        input = new();
        // A line of stars has no text, hence the null check. The characters are those that Minutes
        // and the score lines can write.
        valueText?.Expect("0123456789:/", WinScreen.GoldOutline);
    }

    protected override void WhenStarted() => StartRoutine(tickerType switch
    {
        TickerType.Time => time_cr(),
        TickerType.Stars => stars_cr(),
        _ => score_cr(),
    });

    /// <summary>
    /// 125 gives 02:05, and from 100 minutes on the first part grows to three digits.
    /// </summary>
    private static string Minutes(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    private IEnumerator<Wait> time_cr()
    {
        Write(Minutes(0));
        while (!startedCounting)
            yield return Wait.Frame;
        AudioManager.PlayLoop("win_time_ticker_loop");
        // Stops one short of the target because Finish writes the last value. With a target of 0
        // or 1 it does not run.
        for (var seconds = 1; seconds < TargetValue && !isSkipped; seconds++)
        {
            Write(Minutes(seconds));
            yield return StartRoutine(step_cr(TIME_COUNTER_TIME));
        }
        AudioManager.Stop("win_time_ticker_loop");
        AudioManager.Play("win_time_ticker_loop_end");
        // A time is best at or below its maximum, whereas a score has to equal it.
        Finish(Minutes(TargetValue), TargetValue <= MaxValue);
        FinishedCounting = true;
    }

    private IEnumerator<Wait> score_cr()
    {
        Write($"0/{MaxValue}");
        while (!startedCounting)
            yield return Wait.Frame;
        for (var count = 1; count <= TargetValue; count++)
        {
            yield return StartRoutine(step_cr(TIME_COUNTER_TIME));
            // Leaves before the tick and the write, since Finish puts down the full count anyway.
            if (isSkipped)
                break;
            AudioManager.Play("win_score_tick");
            Write($"{count}/{MaxValue}");
        }
        Finish($"{TargetValue}/{MaxValue}", TargetValue == MaxValue);
        yield return Wait.Frame;
        FinishedCounting = true;
    }

    /// <summary>Whoever skips them has earned them all the same.</summary>
    private IEnumerator<Wait> stars_cr()
    {
        while (!startedCounting)
            yield return Wait.Frame;
        // A target of 0 shows star 1 alone, 1 shows stars 1 and 2, and 2 shows all three from star
        // 0. A higher target would run past the three stars.
        var first = TargetValue == 2 ? 0 : 1;
        for (var star = first; star <= first + TargetValue; star++)
        {
            stars[star].SetTrigger("OnAppear");
            AudioManager.Play("win_skill_lvl");
            if (!isSkipped)
                yield return StartRoutine(step_cr(STAR_COUNTER_TIME));
        }
        FinishedCounting = true;
    }

    private IEnumerator<Wait> step_cr(float seconds)
    {
        for (var t = 0f; t < seconds && !isSkipped; t += BrimbleTime.Delta)
        {
            yield return Wait.Frame;
            isSkipped = input.GetButtonDown(BrimbleButton.Accept);
        }
    }

    private void Write(string value) => valueText!.Value = value;

    private void Finish(string value, bool isBest)
    {
        Write(value);
        valueText!.Get<Animator>()?.SetTrigger("MakeBigTally");
        if (!isBest)
            return;
        AudioManager.Play("win_score_tick");
        valueText.Color = WinScreen.Gold;
        (valueText.Outline, valueText.OutlineColor) = (WinScreen.GoldOutline, WinScreen.GoldRim);
    }
}
