/*
 * Shows the ribbon for about 2.4 seconds while PauseManager holds the game. Template wires up the
 * parts, WhenCreated hides the object and publishes it as Current, and Init shows it and starts
 * two routines. One fades the ribbon in and out and then hides it, the other lets the text pulse.
 */
namespace Game;

/// <summary>Tolvar jumps up behind a ribbon: player two has joined. The game waits meanwhile.</summary>
public sealed class LevelNewPlayerGUI : AbstractSceneComponent
{
    private const float FadeTime = 0.2f, HoldTime = 2, PulseTime = 0.5f;
    private const float Small = 0.9f, Large = 1.1f;

    public Transform text = null!;
    public LocalizationHelper localizationHelper = null!;

    private CanvasGroup canvasGroup = null!;

    public static LevelNewPlayerGUI? Current { get; private set; }

    internal static SceneObject Template()
    {
        // Kept in a variable because the text object and the screen need the same instance.
        var localization = new LocalizationHelper("PlayerTwoJoined");
        var text = new SceneObject("Text", new RectTransform(0, 6, 700, 80))
        {
            new Text { Size = 44, ShrinksToFit = true, Color = Color.Hex(PaperWord.Cream) },
            localization,
        };
        return new("New player", new RectTransform(0, 60))
        {
            new LevelNewPlayerGUI { text = text.Transform, localizationHelper = localization },
            new CanvasGroup(),
            new Puppet("Level/join.svg"),
            text,
        };
    }

    /// <summary>
    /// The object is activated before its routines start. The text names the user only if the
    /// platform supports several and knows player two; otherwise the template's text stays.
    /// </summary>
    public void Init()
    {
        SceneObject.Active = true;
        var platform = OnlineManager.Instance.Interface;
        if (platform.SupportsMultipleUsers && platform.GetUser(PlayerId.PlayerTwo) is { } user)
            localizationHelper.ApplyTranslation(Localization.Find("PlayerTwoJoinedWithUser"), new LocalizationHelper.LocalizationSubtext("USERNAME", user.Name, dontTranslate: true));
        StartRoutine(show_cr());
        StartRoutine(text_cr());
    }

    /// <summary>
    /// It runs on UI time and ignores the global one, or its own hold on the game could stop its
    /// fades as well.
    /// </summary>
    protected override void WhenCreated()
    {
        (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);
        Current = this;
        canvasGroup = Get<CanvasGroup>()!;
        canvasGroup.Alpha = 0;
        SceneObject.Active = false;
    }

    protected override void WhenDestroyed()
    {
        // If the screen is destroyed before show_cr ends, this still gives up the hold.
        PauseManager.LetGo(this);
        if (Current == this)
            Current = null;
    }

    /// <summary>A parry that ends meanwhile must not set the game going.</summary>
    private IEnumerator<Wait> show_cr()
    {
        // Held in the name of this object, so LetGo has to be given the same one.
        PauseManager.Hold(this);
        yield return TweenValue(0, 1, FadeTime, EaseUtils.EaseType.linear, alpha => canvasGroup.Alpha = alpha);
        yield return Wait.Seconds(HoldTime);
        yield return TweenValue(1, 0, FadeTime, EaseUtils.EaseType.linear, alpha => canvasGroup.Alpha = alpha);
        PauseManager.LetGo(this);
        SceneObject.Active = false;
    }

    /// <summary>
    /// Has no end of its own; one pulse takes a second, half of it growing from 0.9 to 1.1 and half
    /// shrinking back.
    /// </summary>
    private IEnumerator<Wait> text_cr()
    {
        while (true)
        {
            yield return TweenValue(Small, Large, PulseTime, EaseUtils.EaseType.easeInOutSine, Scale);
            yield return TweenValue(Large, Small, PulseTime, EaseUtils.EaseType.easeInOutSine, Scale);
        }

        void Scale(float scale) => text.SetScale(scale, scale);
    }
}
