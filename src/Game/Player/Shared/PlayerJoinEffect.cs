namespace Game;

/// <summary>How a second player enters a fight that is under way.</summary>
public sealed partial class PlayerJoinEffect : AbstractPlayerStandIn
{
    public static PlayerJoinEffect Create(PlayerId playerId, Vector2 position, PlayerMode mode)
    {
        var effect = Level.Current!.LevelResources.joinEffect.InstantiateTemplate<PlayerJoinEffect>()!;
        effect.Init(playerId, position, mode);
        return effect;
    }

    /// <summary>The end of its clip.</summary>
    public void OnReviveStealAnimComplete() => Revive();
}
