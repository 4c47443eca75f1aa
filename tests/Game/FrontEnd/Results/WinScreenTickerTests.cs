/*
 * Checks the lines and stars of the results screen, both when they count to their end and when
 * Enter cuts them short. Count runs one ticker frame by frame and hands back its text and the
 * frames it took, so that a patient and a hasty run can be compared.
 */
using static Game.WinScreenTicker;

namespace Game.Tests;

public sealed class WinScreenTickerTests : StageTest
{
    private static readonly AnimatorScript Star = new("Star", triggers: "OnAppear")
    {
        { "Away", StateNote.On("OnAppear", "There") },
        { "There" },
    };

    public WinScreenTickerTests() => PlayerManager.Seat(1);

    /// <summary>
    /// For time, less is better: 75 against 120 is gold and 121 is not. Health at 0 of 3 earns
    /// none, a score of 6 of 6 does.
    /// </summary>
    [Theory]
    [InlineData(TickerType.Time, 75, 120, "01:15", true)]
    [InlineData(TickerType.Time, 121, 120, "02:01", false)]
    [InlineData(TickerType.Health, 0, 3, "0/3", false)]
    [InlineData(TickerType.Score, 6, 6, "6/6", true)]
    public void LinesCountToTheirSumAndCanBeSkipped(TickerType type, int target, int max, string sum, bool isGold)
    {
        // The patient run never presses Enter, because Count gives up at 1000 frames, long before
        // int.MaxValue.
        var (patient, hasty) = (Count(type, target, max, skipAfter: int.MaxValue), Count(type, target, max, skipAfter: 4));
        Assert.Equal((sum, isGold), (patient.Text.Value, patient.Text.Color == WinScreen.Gold));
        Assert.Equal((sum, isGold), (hasty.Text.Value, hasty.Text.Color == WinScreen.Gold));
        // Enter falls at frame 4, so at most four frames may pass until the end.
        Assert.True(hasty.Frames <= Math.Min(8, patient.Frames), $"{hasty.Frames} frames");
    }

    [Theory]
    [InlineData(Level.Mode.Easy, "1")]
    [InlineData(Level.Mode.Normal, "1 2")]
    [InlineData(Level.Mode.Hard, "0 1 2")]
    public void SkippedStarsAreStillEarned(Level.Mode mode, string expected)
    {
        Animator[] stars = [.. Enumerable.Range(0, 3).Select(static _ => Place(new Animator(Star)))];
        var ticker = Place(new WinScreenTicker { tickerType = TickerType.Stars, stars = stars, TargetValue = (int)mode });
        ticker.StartCounting();
        Frames(5);
        Input.Keyboard.Tap(KeyCode.Enter);
        Frames(3);
        Assert.True(ticker.FinishedCounting);
        // The numbers are places in the row: Easy fills the middle star, Normal adds the right
        // one, Hard the left.
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 3).Where(i => stars[i].IsIn("There"))));
    }

    private static (Text Text, int Frames) Count(TickerType type, int target, int max, int skipAfter)
    {
        var text = Place(new Text());
        var ticker = Place(new WinScreenTicker { tickerType = type, valueText = text, TargetValue = target, MaxValue = max });
        ticker.StartCounting();
        var frames = 0;
        for (; !ticker.FinishedCounting && frames < 1000; frames++)
        {
            if (frames == skipAfter)
                Input.Keyboard.Tap(KeyCode.Enter);
            Frames(1);
        }
        return (text, frames);
    }
}
