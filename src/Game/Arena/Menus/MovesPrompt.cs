namespace Game;

/// <summary>
/// Two have come to share the keyboard, and player one's keys are no longer where they were: the game waits until each has pressed one.
/// </summary>
public sealed class MovesPrompt : InterruptingPrompt
{
    // Long enough to see that this press isn't meant for the fight
    private const float FadeTime = 0.2f, DeafTime = 1;

    public MovesCard[] cards = [];

    private float hearsKeysFrom;

    public static MovesPrompt? Current { get => field.IsAlive ? field : null; private set; }

    internal static SceneObject Template(bool isInTheAir = false)
    {
        MovesCard[] cards =
            [MovesCard.Template(PlayerId.PlayerOne, -308, isInTheAir), MovesCard.Template(PlayerId.PlayerTwo, 308, isInTheAir)];
        return new("Moves", RectTransform.Fill())
        {
            new MovesPrompt { cards = cards },
            new CanvasGroup(),
            new SceneObject("Shade", RectTransform.Fill(-200)) { new Image { Color = PaperWord.Ink with { A = 0.45f } } },
            cards.Select(static card => card.SceneObject),
            LocalizationHelper.Label("MovesWait", y: -166, size: 26, color: PaperWord.Cream),
        };
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);
        Current = this;
    }

    protected override void WhenEnabled()
    {
        hearsKeysFrom = Clock.Time + DeafTime;
        Array.ForEach(cards, static card => card.Show());
        TweenValue(0, 1, FadeTime, EaseUtils.EaseType.linear, alpha => Get<CanvasGroup>()!.Alpha = alpha);
    }

    protected override void EachFrame()
    {
        if (Clock.Time >= hearsKeysFrom)
            Array.ForEach(cards, static card => card.Listen());
        if (!PlayerManager.ShareTheKeyboard || Array.TrueForAll(cards, static card => card.IsSeen))
            DismissSoon();
    }

    protected override void WhenDestroyed() => PauseManager.LetGo(this);
}
