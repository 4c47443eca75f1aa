namespace Game.Tests;

/// <summary>It remembers every card, but its first guess is wrong, so that each fight sees the rage.</summary>
public sealed class VizePalaceFlyingMemoryHints() : RoomHints(Scenes.scene_level_vize_palace_flying_memory)
{
    private bool hasErred;
    private Errand? errand;

    /// <summary>A card ends its spin, and the banner plays on as it does in every level.</summary>
    public override bool MovesInPause(SceneObject thing) =>
        thing.Name == "Picture" || (thing.Get<LevelIntroAnimation>() ?? thing.Transform.FindAbove<LevelIntroAnimation>()) is not null;

    /// <summary>Whoever stands still is about to fly on.</summary>
    public override IEnumerable<Rect> Announced() =>
        InState<VizePalaceFlyingMemoryLevelStuffedToy>("Open_Attack_A", "Open_Attack_B", "Rage_Start")
            .Select(static owl => Rect.Around(owl.transform.Position2D, new(420)));

    public override Errand? Now(AbstractPlayerController player)
    {
        var level = (VizePalaceFlyingMemoryLevel)Level.Current!;
        hasErred |= level.stuffedToy.guessedWrong;

        // Two who both turn cards only spoil each other's pairs.
        if (PlayerManager.GetPartner(player.id) is { IsDead: false } && player.id != PlayerId.PlayerOne)
            return null;
        var cards = level.gameManager.cards;
        var first = cards.Find(static card => card.IsGuess);
        var wanted = cards.FindAll(card => card.Get<Collider>()!.Enabled && (first is null || card.card == first.card == hasErred));
        if (errand?.Thing is not VizePalaceFlyingMemoryLevelCard chosen || !wanted.Contains(chosen))
            errand = wanted.MinBy(card => (card.transform.Position - player.center).Length()) is { } next ? Errand.Parry(next) : null;
        return errand;
    }
}
