namespace Game;

/// <summary>A note over a torn ticket: how its player comes back, once nobody can reach the bubble any more.</summary>
public sealed class LevelHUDPlayerReturn : AbstractLevelHUDComponent
{
    private const float TextSize = 22, Growth = 0.25f;

    public SceneObject note = null!;
    public SceneObject offer = null!;
    public SceneObject refusal = null!;

    internal static SceneObject Template(float x, float y)
    {
        var offer = new SceneObject("Offer", new RectTransform())
        {
            new HorizontalLayoutGroup { Spacing = 10, FitsContent = true },
            BrimbleGlyph.Template(BrimbleButton.Pause),
            LocalizationHelper.Label("HudTakeHeart", size: TextSize),
        };
        var refusal = LocalizationHelper.Label("HudNoHeart", size: TextSize);
        var note = new SceneObject("Note", active: false) { new Puppet("Arena/Hud/Art/return.svg"), offer, refusal };
        return new("Return", x, y) { new LevelHUDPlayerReturn { note = note, offer = offer, refusal = refusal }, note };
    }

    public override void Init(LevelHUDPlayer hud)
    {
        base.Init(hud);
        offer.GetInChildren<BrimbleGlyph>(inactiveToo: true)!.inputPlayerId = (int)player.id;
    }

    protected override void EachFrame()
    {
        var bubble = player.bubble is { IsAlive: true, IsOutOfReach: true } lost && Level.Current is { Ending: false } ? lost : null;
        note.Active = bubble is not null;
        if (bubble is null)
            return;
        (offer.Active, refusal.Active) = (bubble.CanTakeHeart, !bubble.CanTakeHeart);
        var size = 1 + Growth * bubble.Insistence;
        note.Transform.SetScale(size, size);
    }
}
