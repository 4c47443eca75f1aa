/*
 * Shows a dead player's way back as a note on the ticket, with either an offer to take a heart or
 * a refusal. EachFrame works it out anew from the bubble, the partner and the level, so no event
 * has to open or close it. Init has to come first, as it sets the player.
 */
namespace Game;

/// <summary>A slip pinned on a torn ticket: how its player comes back, once nobody can reach the bubble any more.</summary>
public sealed class LevelHUDPlayerReturn : AbstractLevelHUDComponent
{
    private const float Size = 0.75f, Rim = 14;

    public SceneObject note = null!;
    public SceneObject offer = null!;
    public SceneObject refusal = null!;

    internal static SceneObject Template(float x, float y)
    {
        var offer = BrimbleGlyph.Hint(BrimbleButton.Pause, "HudTakeHeart", color: PaperWord.Ink);
        var refusal = LocalizationHelper.Label("HudNoHeart", size: 24);
        var note = new SceneObject("Note", new RectTransform(0, pivot: Anchor.Left, scale: Size), active: false)
        {
            new HorizontalLayoutGroup { FitsContent = true, PaddingLeft = 10, PaddingRight = 14, PaddingTop = 5, PaddingBottom = 5 },
            new Image(new("Arena/Hud/Art/return.svg"), Rim),
            offer,
            refusal,
        };
        // The component sits on the outer object, so it can hide the note without switching off
        // its own object.
        return new("Return", x, y) { new LevelHUDPlayerReturn { note = note, offer = offer, refusal = refusal }, note };
    }

    public override void Init(LevelHUDPlayer hud)
    {
        base.Init(hud);
        offer.GetInChildren<BrimbleGlyph>(inactiveToo: true)!.inputPlayerId = (int)player.id;
        // Held by its right edge, the note grows to the left as its text gets longer, away from
        // the screen's edge.
        if (player.id == PlayerId.PlayerTwo)
            (note.Transform as RectTransform)!.Pivot = Anchor.Right;
    }

    protected override void EachFrame()
    {
        note.Active = player.bubble is { IsAlive: true, IsOutOfReach: true } && PlayerManager.GetPartner(player.id) is { IsDead: false }
            && Level.Current is { Ending: false };
        // One of the two at a time; the bubble cannot be null here, as note.Active has just
        // required it.
        if (note.Active)
            (offer.Active, refusal.Active) = (player.bubble!.CanTakeHeart, !player.bubble.CanTakeHeart);
    }
}
