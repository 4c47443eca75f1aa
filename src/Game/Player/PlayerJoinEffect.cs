namespace Game;

/// <summary>How a second player enters a fight that is under way. The player is seen when its clip is over.</summary>
public sealed partial class PlayerJoinEffect : AbstractSceneComponent
{
    public Renderer brimble = null!;
    public Renderer tolvar = null!;

    private PlayerId playerId;

    public event AbstractPlayerController.OnReviveHandler? OnReviveEvent;

    public static PlayerJoinEffect Create(PlayerId playerId, Vector2 position, PlayerMode mode)
    {
        var effect = Level.Current!.LevelResources.joinEffect.InstantiateTemplate<PlayerJoinEffect>()!;
        effect.playerId = playerId;
        effect.animator?.SetInt("Mode", (int)mode);
        effect.brimble.SceneObject.Active = playerId != PlayerId.PlayerTwo;
        effect.tolvar.SceneObject.Active = playerId == PlayerId.PlayerTwo;
        effect.transform.Position = new(position, 0);
        return effect;
    }

    /// <summary>The end of its clip.</summary>
    public void OnReviveStealAnimComplete()
    {
        OnReviveEvent?.Invoke(transform.Position);
        OnReviveEvent = null;

        // The player is seen from the next frame on, and must not be missed in this one.
        SceneObject.Destroy(Clock.StepDelta / 2);
    }

    protected override void WhenCreated() => PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;

    protected override void WhenDestroyed() => PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;

    private void OnPlayerLeave(PlayerId leaving)
    {
        if (leaving == playerId)
            SceneObject.Destroy();
    }
}
