namespace Game;

/// <summary>Takes the place of a player who can't be seen yet, and gives way when its clip is over.</summary>
public abstract class AbstractPlayerStandIn : AbstractSceneComponent
{
    public Renderer brimble = null!;
    public Renderer tolvar = null!;

    public event AbstractPlayerController.OnReviveHandler? OnReviveEvent;

    protected PlayerId playerId { get; private set; }

    /// <summary>It goes on behind the death screen.</summary>
    public void GameOverUnpause()
    {
        animator?.Enabled = true;
        Get<AnimationHelper>()?.IgnoreGlobal = true;
        ignoreGlobalTime = true;
    }

    protected void Init(PlayerId playerId, Vector2 position, PlayerMode mode)
    {
        this.playerId = playerId;
        animator?.SetInt("Mode", (int)mode);
        brimble.SceneObject.Active = playerId != PlayerId.PlayerTwo;
        tolvar.SceneObject.Active = playerId == PlayerId.PlayerTwo;
        transform.Position = new(position, 0);
    }

    protected void Revive()
    {
        OnReviveEvent?.Invoke(transform.Position);
        OnReviveEvent = null;
        StopAllRoutines();

        // The player is seen from the next frame on, and must not be missed in this one.
        SceneObject.Destroy(Clock.Delta / 2);
    }

    protected override void WhenCreated() => PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;

    protected override void WhenDestroyed() => PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;

    private void OnPlayerLeave(PlayerId leaving)
    {
        if (leaving == playerId)
            SceneObject.Destroy();
    }
}
