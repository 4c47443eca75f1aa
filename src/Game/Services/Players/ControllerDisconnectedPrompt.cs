namespace Game;

/// <summary>Tells a player to plug the controller in again, or to go on with another.</summary>
public sealed class ControllerDisconnectedPrompt : InterruptingPrompt
{
    // The press that brought the controller back does nothing else.
    private const int FRAMES_UNTIL_DISMISSED = 2;

    public LocalizationHelper localizationHelper = new();

    public static ControllerDisconnectedPrompt? Instance { get => field.IsAlive ? field : null; private set; }

    public PlayerId currentPlayer { get; private set; }

    public bool allowedToShow { get; set; }

    public void Show(PlayerId player)
    {
        currentPlayer = player;
        localizationHelper.ApplyTranslation(Localization.Find(player == PlayerId.PlayerTwo ? "XboxPlayer2" : "XboxPlayer1"));
        PlayerManager.OnDisconnectPromptDisplayed(player);
        Show();
    }

    /// <summary>A gamepad asleep on a card, with nobody to pull the strings.</summary>
    internal static SceneObject Template()
    {
        var text = new Text { Size = 27, Color = PaperWord.Ink, Wraps = true };
        var helper = new LocalizationHelper { textComponent = text };
        return new("Controller lost", new RectTransform())
        {
            new ControllerDisconnectedPrompt { localizationHelper = helper },
            new Canvas { SortingLayer = nameof(SpriteLayer.Top) },
            new SceneObject("Shade", RectTransform.Fill()) { new Image { Color = Color.Black with { A = 0.5f } } },
            new SceneObject("Card", new RectTransform(0)) { new Image(new("Services/Players/Art/lost.svg")) },
            new SceneObject("Text", new RectTransform(0, -76, 560, 150)) { text, helper },
        };
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Instance ??= this;
    }

    /// <summary>Requests that are still waiting when it hides end with it, so it is dismissed once.</summary>
    protected override void EachFrame()
    {
        if (!PlayerManager.IsControllerDisconnected(currentPlayer))
            FrameDelayedCallback(Dismiss, FRAMES_UNTIL_DISMISSED);
    }
}
