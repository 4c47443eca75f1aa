/*
 * Offers player two a place in the game with a ticket in the bottom right corner. PlayerManager
 * decides through ShouldShow when it is due. Template builds the ticket inactive and gives the
 * same object to the prompt as child and to the tree.
 */
namespace Game;

/// <summary>A ticket for player two, who has pressed a button and may press it again to join.</summary>
public sealed class PlayerJoinPrompt : FlashingPrompt
{
    protected override bool ShouldShow => PlayerManager.ShouldShowJoinPrompt;

    internal static SceneObject Template()
    {
        var corner = new RectTransform(-190, 80, anchor: Anchor.BottomRight, pivot: Anchor.Center, angle: 3);
        var ticket = new SceneObject("Ticket", corner, active: false)
        {
            new Image(new("Services/ticket.svg")),
            new SceneObject("Guest", -112, -70, scale: 0.9f) { new Puppet("Player/tolvar.svg", only: "head") },
            new SceneObject("Text", new RectTransform(38, 0, 200, 70))
            {
                new Text { Size = 25, Color = PaperWord.Ink },
                new LocalizationHelper("JoinPrompt"),
            },
        };
        // The prompt sits on the outer object, so the ticket can be switched without it.
        return new("Join prompt", new RectTransform())
        {
            new PlayerJoinPrompt { child = ticket },
            new Canvas { SortingLayer = nameof(SpriteLayer.Top) },
            ticket,
        };
    }
}
