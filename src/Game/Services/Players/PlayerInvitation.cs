namespace Game;

/// <summary>The same ticket, for whoever plays alone and wonders whether two could.</summary>
public sealed class PlayerInvitation : Component
{
    public SceneObject ticket = null!;
    public LocalizationHelper words = null!;

    /// <summary>It may name the KEY that player two presses.</summary>
    public string textKey = "";

    internal static SceneObject Template(string textKey)
    {
        var text = new Text { Size = 18, Color = PaperWord.Ink };
        var words = new LocalizationHelper { textComponent = text };
        var ticket = PlayerJoinPrompt.Ticket(new("Text", new RectTransform(38, 0, 206, 70)) { text, words });
        return new("Invitation", RectTransform.Fill()) { new PlayerInvitation { ticket = ticket, words = words, textKey = textKey }, ticket };
    }

    protected override void WhenStarted()
    {
        Word();
        PlayerManager.OnControlsChanged += Word;
    }

    protected override void EachFrame() => ticket.Active = !PlayerManager.Multiplayer && !PlayerManager.ShouldShowJoinPrompt;

    protected override void WhenDestroyed() => PlayerManager.OnControlsChanged -= Word;

    private void Word() => words.ApplyTranslation(
        Localization.Find(textKey),
        new LocalizationHelper.LocalizationSubtext("KEY", BrimbleInput.InputDisplayForButton(BrimbleButton.None, inputPlayerId: 1), dontTranslate: true));
}
