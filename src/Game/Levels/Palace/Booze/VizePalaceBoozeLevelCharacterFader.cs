/*
 * Fades a figure in and out for as long as it runs, holding each state for 3 to 6 seconds.
 */
namespace Game;

/// <summary>A regular at the bar, who comes and goes.</summary>
public sealed class VizePalaceBoozeLevelCharacterFader : AbstractPausableComponent
{
    private const float FadeTime = 0.5f, ShortestStay = 3, LongestStay = 6;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(main_cr());
    }

    private IEnumerator<Wait> main_cr()
    {
        // A fade of no length hides the figure at once, so the first wait is spent unseen and the
        // first real fade brings it in.
        yield return FadeTo(0, 0);
        for (var fadingOut = false; ; fadingOut = !fadingOut)
        {
            yield return WaitFor(Chance.Float(ShortestStay, LongestStay));
            yield return FadeTo(fadingOut ? 0 : 1, FadeTime);
        }
    }
}
