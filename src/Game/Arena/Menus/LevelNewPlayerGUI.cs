/*
 * Announces the second player and holds the game meanwhile. Template builds the hidden sign, and
 * Init wakes it, chooses between the paper word and a user's name, and starts the routines.
 * show_cr owns the timing: it takes the hold, fades the sign in and out, waits for prompts, then
 * lets the game go and hides the object, while text_cr only pulses the text.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Tolvar jumps up behind a ribbon: player two has joined. The game waits while he stays, and until no prompt is up.</summary>
public sealed class LevelNewPlayerGUI : AbstractSceneComponent
{
    private const string Key = "PlayerTwoJoined";
    private const float FadeTime = 0.2f, HoldTime = 2, PulseTime = 0.5f;
    private const float Small = 0.9f, Large = 1.1f;

    /// <summary>
    /// Translated once, when the class is set up. It has to stand above Script, as static fields
    /// are set in the order they are written and the clip asks word for its jump.
    /// </summary>
    private static readonly PaperWord word = new(Localization.Translate(Key).text, onCards: false);

    private static readonly AnimatorScript Script = new("New player")
    {
        {
            "Join",
            Once(0.9, During(0, 0.35, Pop("ribbon")), During(0.15, 0.5, Play("tolvar", JumpUp)), word.JumpIn(0.1, 0.03)).Briskly(),
            On("end", "Wave")
        },
        { "Wave", Loop(0.8, Sway("tolvar", 5), Bob("tolvar", 10, 2)) },
    };

    public Transform text = null!;
    public SceneObject paperWord = null!;

    /// <summary>In its place for names, which may have letters that nobody cut from paper.</summary>
    public LocalizationHelper localizationHelper = null!;

    private CanvasGroup canvasGroup = null!;

    public static LevelNewPlayerGUI? Current { get => field.IsAlive ? field : null; private set; }

    internal static SceneObject Template()
    {
        var localization = new LocalizationHelper();
        var paperWord = new SceneObject("Word", scale: 0.54f) { new Puppet(word.Drawing) };
        var text = new SceneObject("Text", y: 6)
        {
            paperWord,
            new SceneObject("Name", new RectTransform(0, 0, 700, 80), active: false)
            {
                new Text { Size = 44, ShrinksToFit = true, Color = PaperWord.Cream },
                localization,
            },
        };
        return new("New player", new RectTransform(0, 60))
        {
            new LevelNewPlayerGUI { text = text.Transform, paperWord = paperWord, localizationHelper = localization },
            new CanvasGroup(),
            new Animator(Script),
            new Puppet("Arena/Menus/Art/join.svg"),
            text,
        };
    }

    public void Init()
    {
        SceneObject.Active = true;
        var platform = OnlineManager.Instance.Interface;
        // The name is shown only where the platform supports several users and has one for player
        // two; otherwise the paper word, active from the template, stays.
        if (platform.SupportsMultipleUsers && platform.GetUser(PlayerId.PlayerTwo) is { } user)
        {
            (paperWord.Active, localizationHelper.SceneObject.Active) = (false, true);
            var name = new LocalizationHelper.LocalizationSubtext("USERNAME", user.Name, dontTranslate: true);
            localizationHelper.ApplyTranslation(Localization.Find("PlayerTwoJoinedWithUser"), name);
        }
        StartRoutine(AbstractPlayerController.listen_cr());
        StartRoutine(show_cr());
        StartRoutine(text_cr());
    }

    protected override void WhenCreated()
    {
        (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);
        Current = this;
        canvasGroup = Get<CanvasGroup>()!;
        canvasGroup.Alpha = 0;
        SceneObject.Active = false;
    }

    /// <summary>
    /// If the scene goes before show_cr is through, its own LetGo is never reached, and the hold
    /// has to be dropped here.
    /// </summary>
    protected override void WhenDestroyed() => PauseManager.LetGo(this);

    /// <summary>A parry that ends meanwhile must not set the game going.</summary>
    private IEnumerator<Wait> show_cr()
    {
        PauseManager.Hold(this, inSilence: true);
        yield return TweenValue(0, 1, FadeTime, EaseUtils.EaseType.linear, alpha => canvasGroup.Alpha = alpha);
        // Cut short if player two leaves again. Undisturbed, the sign takes 0.2 + 2 + 0.2 = 2.4
        // seconds.
        for (var t = 0f; t < HoldTime && PlayerManager.Multiplayer; t += Clock.Delta)
            yield return Wait.Frame;
        yield return TweenValue(1, 0, FadeTime, EaseUtils.EaseType.linear, alpha => canvasGroup.Alpha = alpha);
        if (PlayerManager.ShareTheKeyboard)
            MovesPrompt.Current?.Show();
        while (InterruptingPrompt.IsInterrupting())
            yield return Wait.Frame;
        PauseManager.LetGo(this);
        SceneObject.Active = false;
    }

    /// <summary>
    /// Has no end of its own; each round goes from 0.9 to 1.1 and back in one second.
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

    /// <summary>
    /// Multiplies the pose rather than replacing it. Growth starts at a fifth of the height, and
    /// the back easing shoots past full height before it settles.
    /// </summary>
    private static void JumpUp(ref Stance tolvar, Beat beat) => tolvar.Scale.Y *= EaseUtils.EaseOutBack(0.2f, 1, beat.Share);
}
