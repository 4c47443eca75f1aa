/*
 * Three routines run side by side. credits_cr waits, scrolls, waits again and leaves;
 * fastForward_cr sets timeMultiplier, which quickens the first through Delta; skip_cr leaves at a
 * press of Pause. The content and the durations and speed must be set before WhenStarted.
 */
namespace Game;

/// <summary>Winds the roll of the credits on, faster while a button is held, and then goes back to the title.</summary>
public sealed class CreditsScreen : AbstractSceneComponent
{
    private const float Step = 1 / 24f;
    private const float FastForward = 8, PitchTime = 0.125f, DeafTime = 1;

    public RectTransform content = null!;
    public float introDuration, scrollSpeed, outroDuration;

    private BrimbleInput.AnyPlayerInput input = null!;
    private bool doneScrolling;
    private float timeMultiplier = 1;

    public static bool goodEnding { get; set; }

    private float Delta => BrimbleTime.Delta * timeMultiplier;

    /// <summary>
    /// How far the column rises until its end meets the window's lower edge. It is zero or less for
    /// a column no taller than the window, and then nothing scrolls.
    /// </summary>
    private float LastHeight => content.SceneObject.Get<VerticalLayoutGroup>()!.PreferredHeight - ((RectTransform)Transform).Rect.Size.Y;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        input = new();
        StartRoutine(credits_cr());
        StartRoutine(skip_cr());
        StartRoutine(fastForward_cr());
    }

    private static void Leave()
    {
        // Both credits_cr and skip_cr come here, and Pause may be pressed again; a load under way
        // is not started twice.
        if (SceneLoader.CurrentlyLoading)
            return;
        PlayerManager.ResetPlayers();
        SceneLoader.LoadScene(Scenes.scene_title, SceneLoader.Transition.Iris, SceneLoader.Transition.Fade, SceneLoader.Icon.None);
    }

    private IEnumerator<Wait> credits_cr()
    {
        for (var left = introDuration; left > 0; left -= Delta)
            yield return Wait.Frame;

        // In whole steps, like a film.
        for (var owed = 0f; content.AnchoredPosition.Y < LastHeight;)
        {
            // owed keeps what a frame leaves over. At 60 frames a second the column stands still
            // for a frame or two, until more than 1/24 has gathered, and then jumps 60 / 24 = 2.5
            // units.
            for (owed += Delta; owed > Step; owed -= Step)
                content.AnchoredPosition = new(0, content.AnchoredPosition.Y + scrollSpeed * Step);
            yield return Wait.Frame;
        }
        // Brings the speed back to 1 even with a button held, so the outro is not rushed.
        doneScrolling = true;

        for (var left = outroDuration; left > 0; left -= Delta)
            yield return Wait.Frame;
        Leave();
    }

    private IEnumerator<Wait> fastForward_cr()
    {
        // A button still held from the scene before does nothing in the first second.
        yield return BrimbleTime.WaitForSeconds(this, DeafTime);
        while (true)
        {
            var wanted = input.GetAnyButtonHeld() && !input.GetButtonDown(BrimbleButton.Pause) && !doneScrolling ? FastForward : 1;
            // Only a change reaches the music, so the glide in pitch is not begun again each
            // frame.
            if (wanted != timeMultiplier)
                AudioManager.ChangeBGMPitch(timeMultiplier = wanted, PitchTime);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> skip_cr()
    {
        yield return BrimbleTime.WaitForSeconds(this, DeafTime);
        while (true)
        {
            if (input.GetButtonDown(BrimbleButton.Pause))
                Leave();
            yield return Wait.Frame;
        }
    }
}
