/*
 * Takes what Dialogue plays and gives the player's answer back. Show fills the card and starts
 * show_cr, which leads displayState from FadeIn to Showing. From then on EachFrame moves the
 * cursor and hands the marked index to Dialogue.Continue, and EachFrameLate hides the bubble once
 * Dialogue has stopped. Buttons count only while IsListening, so a wait message or a map
 * notification holds them back as well.
 */
using System.Globalization;

namespace Game;

/// <summary>The one bubble of a scene. It shows what <see cref="Dialogue"/> plays, and either player presses on.</summary>
public sealed partial class SpeechBubble : AbstractPausableComponent
{
    private const float FADE_TIME = 0.07f, ARROW_WAIT_TIME = 0.125f;

    /// <summary>Where the tip of the tail is.</summary>
    public Vector2 basePosition;

    /// <summary>The bubble then reaches to the right of its speaker.</summary>
    public bool tailOnTheLeft;

    /// <summary>A longer text is set smaller; -1 for any number.</summary>
    public int maxLines = -1;

    /// <summary>The last line stays up.</summary>
    public bool preventQuit;

    private BrimbleInput.AnyPlayerInput input = null!;
    private Routine? showRoutine;
    private string[] listItems = [];
    private float waitLeft;

    public enum DisplayState
    {
        Hidden,
        FadeIn,
        Showing,
    }

    public static SpeechBubble? Instance { get => field.IsAlive ? field : null; private set; }

    /// <summary>Buttons belong to the bubble, also in the frame whose press closes it: Escape must not open the pause as well.</summary>
    public static bool IsUp => Instance is { displayState: not DisplayState.Hidden };

    public DisplayState displayState { get; private set; }

    /// <summary>The marked answer; -1 for a line.</summary>
    public int currentChoiceIndex { get; private set; } = -1;

    private bool IsListening => displayState == DisplayState.Showing && Dialogue.IsRunning && waitLeft <= 0
        && MapEventNotification.Current is not { showing: true };

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // A second bubble goes before it subscribes, or each line would be shown twice.
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }
        Instance = this;
        Dialogue.OnTextPhase += Show;
        Dialogue.OnMessageEvent += OnMessage;
    }

    protected override void WhenStarted() => input = new();

    protected override void EachFrame()
    {
        // This runs before the check for a hidden bubble, so a wait also passes while nothing is
        // shown.
        waitLeft -= BrimbleTime.Delta;
        if (displayState == DisplayState.Hidden)
            return;
        // The cursor moves before Animate, so the arrow is at the new answer in the same frame,
        // and Continue gets the index that is seen.
        if (IsListening && currentChoiceIndex >= 0)
            MoveCursor();
        Animate();
        if (IsListening && (input.GetButtonDown(BrimbleButton.Accept) || input.GetButtonDown(BrimbleButton.Cancel)))
            Dialogue.Continue(currentChoiceIndex);
    }

    protected override void EachFrameLate()
    {
        // A bubble still fading in is left to finish, and goes afterwards if Dialogue has ended
        // meanwhile.
        if (displayState == DisplayState.Showing && !Dialogue.IsRunning && !preventQuit)
            (displayState, canvasGroup.Alpha) = (DisplayState.Hidden, 0);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Dialogue.OnTextPhase -= Show;
        Dialogue.OnMessageEvent -= OnMessage;
        // A surplus bubble must not end the dialogue of the one that stays. Null counts too,
        // because Instance reads as null once its bubble is no longer alive.
        if (Instance is null || Instance == this)
            Dialogue.Forget();
    }

    private static string Words(string key) => Localization.Find(key)?.translation.SanitizedText() ?? "";

    private void OnMessage(string message, string metadata)
    {
        // The invariant culture reads "0.5" alike on every machine. NaN and infinity are refused
        // because they would never run down to zero.
        if (message == Dialogue.WaitMessage && float.TryParse(metadata, CultureInfo.InvariantCulture, out var time) && float.IsFinite(time))
            waitLeft = time;
    }

    private void Show(DialogueLine line)
    {
        listItems = line.Choices;
        currentChoiceIndex = listItems.Length > 0 ? 0 : -1;
        if (listItems.Length > 0)
            SetChoices();
        else
            SetLine(Words(line.Text));
        // An old fade left running would go on setting the alpha and displayState against the new
        // one.
        showRoutine?.Stop();
        showRoutine = StartRoutine(show_cr());
    }

    private IEnumerator<Wait> show_cr()
    {
        displayState = DisplayState.FadeIn;
        for (var t = 0f; t < FADE_TIME; t += BrimbleTime.Delta)
        {
            canvasGroup.Alpha = t / FADE_TIME;
            yield return Wait.Frame;
        }
        // The loop stops short of full alpha, so it is set here.
        canvasGroup.Alpha = 1;
        yield return BrimbleTime.WaitForSeconds(this, ARROW_WAIT_TIME);
        displayState = DisplayState.Showing;
    }

    private void MoveCursor()
    {
        // Answers count down the first column, then the second. With 7 there are 4 rows: down from
        // 6 leads to 3, right from 3 leads to 6, and down from 3 or up from 4 stays put.
        var (count, rows, i) = (listItems.Length, choicesPerColumn, currentChoiceIndex);
        if (input.GetButtonDown(BrimbleButton.MenuDown))
        {
            // Below the short second column, the first goes on.
            if (i + 1 != rows && i < count - 1)
                i++;
            else if (i >= rows && count < 2 * rows)
                i += 1 - rows;
        }
        if (input.GetButtonDown(BrimbleButton.MenuUp) && i != rows && i > 0)
            i--;
        if (input.GetButtonDown(BrimbleButton.MenuRight) && i < rows && count > rows)
            i = Math.Min(i + rows, count - 1);
        if (input.GetButtonDown(BrimbleButton.MenuLeft) && i >= rows)
            i -= rows;
        currentChoiceIndex = i;
    }
}
