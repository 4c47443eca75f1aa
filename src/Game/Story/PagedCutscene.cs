/*
 * Starts the subclass's main_cr, which can wait on Read for each page and then call TurnPage to
 * move the animator on. Read raises arrowVisible while it waits for a press, and EachFrame turns
 * that flag into the opacity of arrow and hint. The three public fields must be filled before the
 * start, as StoryScene does when it builds the corners.
 */
namespace Game;

/// <summary>A cutscene whose readers turn the pages, with any button, once an arrow invites them.</summary>
public abstract class PagedCutscene : Cutscene
{
    private const float ArrowFadeSpeed = 4, NoSkipTime = 1;

    public Image arrow = null!;
    public CanvasGroup turnHint = null!;
    public SceneObject skipHint = null!;

    private BrimbleInput.AnyPlayerInput input = null!;
    private float arrowTransparency;

    public bool arrowVisible { get; private set; }

    protected virtual float ArrowStrength => 1;

    /// <summary>Not where that button skips the story.</summary>
    protected virtual bool PauseTurnsPages => true;

    protected abstract IEnumerator<Wait> main_cr();

    /// <summary>Lets the page be looked at, and then waits for a press.</summary>
    protected Routine Read(float seconds) => StartRoutine(read_cr(seconds));

    /// <summary>
    /// The name must match the trigger that StoryScene.InOrder listens for between pages.
    /// </summary>
    protected void TurnPage() => animator!.SetTrigger("Continue");

    protected void SkipWith(Action leave) => StartRoutine(skip_cr(leave));

    protected override void WhenStarted()
    {
        base.WhenStarted();
        input = new();
        CutsceneGUI.Current!.pause.pauseAllowed = false;
        StartRoutine(main_cr());
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        // Fades in over a quarter of a second (1 / 4), but drops to 0 at once when the page is
        // turned.
        arrowTransparency = arrowVisible ? MathF.Min(1, arrowTransparency + ArrowFadeSpeed * Clock.Delta) : 0;
        arrow.Color = Color.White with { A = arrowTransparency * ArrowStrength };
        turnHint.Alpha = arrow.Color.A;
    }

    private IEnumerator<Wait> read_cr(float seconds)
    {
        yield return WaitFor(seconds);
        arrowVisible = true;
        // Where Pause does not turn pages, a frame in which it is pressed keeps the reader
        // waiting, even if another button goes down with it.
        while (!input.GetAnyButtonDown() || (!PauseTurnsPages && input.GetButtonDown(BrimbleButton.Pause)))
            yield return Wait.Frame;
        arrowVisible = false;
    }

    private IEnumerator<Wait> skip_cr(Action leave)
    {
        // For the first second Pause skips nothing and no hint shows.
        yield return WaitFor(NoSkipTime);
        skipHint.Active = true;
        while (true)
        {
            if (input.GetButtonDown(BrimbleButton.Pause))
                leave();
            yield return Wait.Frame;
        }
    }
}
