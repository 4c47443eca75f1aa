namespace Game;

/// <summary>A ticket for player two, who has pressed a button and may press it again to join.</summary>
public sealed class PlayerJoinPrompt : FlashingPrompt
{
    protected override bool ShouldShow => PlayerManager.ShouldShowJoinPrompt;

    internal static SceneObject Template()
    {
        var words = new SceneObject("Text", new RectTransform(38, 0, 200, 70))
        {
            new Text { Size = 25, Color = PaperWord.Ink },
            new LocalizationHelper("JoinPrompt"),
        };
        var ticket = Ticket(words);
        ticket.Active = false;
        return new("Join prompt", new RectTransform())
        {
            new PlayerJoinPrompt { child = ticket },
            new Canvas { SortingLayer = nameof(SpriteLayer.Top) },
            ticket,
        };
    }

    /// <summary>With Tolvar's face, as it is he whom player two plays.</summary>
    internal static SceneObject Ticket(SceneObject words) =>
        new("Ticket", new RectTransform(-190, 80, anchor: Anchor.BottomRight, pivot: Anchor.Center, angle: 3))
    {
        new Image(new("Services/Players/Art/ticket.svg")),
        new SceneObject("Guest", -112, -70, scale: 0.9f) { new Puppet("Player/OnFoot/Art/tolvar.svg", only: "head") },
        words,
    };
}
