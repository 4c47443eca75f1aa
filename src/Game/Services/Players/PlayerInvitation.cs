/*
 * Shows a lone player a ticket with the button that brings in player two. The ticket is built once
 * by Template and is then only switched on and off each frame from PlayerManager's state.
 */
namespace Game;

/// <summary>The same ticket, for whoever plays alone and wonders whether two could.</summary>
public sealed class PlayerInvitation : Component
{
    public SceneObject ticket = null!;

    internal static SceneObject Template()
    {
        var knock = BrimbleGlyph.Hint(BrimbleButton.None, "InviteOrGamepad", PlayerId.PlayerTwo, PaperWord.Ink);
        // Some keys have long names.
        knock.Get<HorizontalLayoutGroup>()!.MostWidth = 260;
        var ticket = PlayerJoinPrompt.Ticket(new("Words", new RectTransform(34))
        {
            LocalizationHelper.Label("InviteInPause", y: 15, size: 18),
            new SceneObject("Knock", new RectTransform(0, -15, scale: 0.75f)) { knock },
        });
        return new("Invitation", RectTransform.Fill()) { new PlayerInvitation { ticket = ticket }, ticket };
    }

    /// <summary>
    /// Off too while the join prompt is up, as that shows a ticket of the same make.
    /// </summary>
    protected override void EachFrame() => ticket.Active = !PlayerManager.Multiplayer && !PlayerManager.ShouldShowJoinPrompt;
}
