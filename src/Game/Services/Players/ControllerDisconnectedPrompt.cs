namespace Game;

/// <summary>Tells a player to plug the controller in again, or to go on with another.</summary>
public sealed class ControllerDisconnectedPrompt : InterruptingPrompt
{
    // Whoever fights on with the keys takes a moment to see what happened.
    private const float DeafTime = 1;

    public LocalizationHelper localizationHelper = new();

    /// <summary>How the other one goes on alone.</summary>
    public SceneObject partnerHint = new("Partner");

    private float hearsKeysFrom;

    public static ControllerDisconnectedPrompt? Instance { get => field.IsAlive ? field : null; private set; }

    public PlayerId currentPlayer { get; private set; }

    public bool allowedToShow { get; set; }

    /// <summary>A key means to go on at the keyboard, and not to fight.</summary>
    public bool HearsKeys => Clock.Time >= hearsKeysFrom;

    public void Show(PlayerId player)
    {
        (currentPlayer, hearsKeysFrom) = (player, Clock.Time + DeafTime);
        Show();
        partnerHint.Active = PlayerManager.CanGoOnWithout(player);
        if (partnerHint.GetInChildren<BrimbleGlyph>(inactiveToo: true) is { } glyph)
        {
            glyph.inputPlayerId = PlayerManager.IndexOf(PlayerManager.PartnerOf(player));
            glyph.Init();
        }
        localizationHelper.ApplyTranslation(Localization.Find(player == PlayerId.PlayerTwo ? "XboxPlayer2" : "XboxPlayer1"));
        PlayerManager.OnDisconnectPromptDisplayed(player);
    }

    /// <summary>A gamepad asleep on a card, with nobody to pull the strings.</summary>
    internal static SceneObject Template()
    {
        var text = new Text { Size = 27, Color = PaperWord.Ink, Wraps = true };
        var helper = new LocalizationHelper { textComponent = text };
        var partnerHint = BrimbleGlyph.Strip(BrimbleGlyph.Hint(BrimbleButton.Pause, "GoOnAlone"));
        return new("Controller lost", new RectTransform())
        {
            new ControllerDisconnectedPrompt { localizationHelper = helper, partnerHint = partnerHint },
            new Canvas { SortingLayer = nameof(SpriteLayer.Top) },
            new SceneObject("Shade", RectTransform.Fill()) { new Image { Color = Color.Black with { A = 0.5f } } },
            new SceneObject("Card", new RectTransform(0)) { new Image(new("Services/Players/Art/lost.svg")) },
            new SceneObject("Text", new RectTransform(0, -76, 560, 150)) { text, helper },
            partnerHint,
        };
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Instance ??= this;
    }

    protected override void EachFrame()
    {
        if (!PlayerManager.IsControllerDisconnected(currentPlayer))
            DismissSoon();
        else
            partnerHint.Active = PlayerManager.CanGoOnWithout(currentPlayer);
    }
}
