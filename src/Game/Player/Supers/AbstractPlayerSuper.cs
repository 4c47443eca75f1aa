namespace Game;

/// <summary>A super art: it stops the whole game for its opening, then holds the player until its end.</summary>
public abstract class AbstractPlayerSuper : AbstractCollidableObject
{
    public Renderer brimble = null!;
    public Renderer tolvar = null!;

    public event Action? OnStartedEvent;
    public event Action? OnEndedEvent;

    protected LevelPlayerController player { get; private set; } = null!;

    protected DamageDealer? damageDealer { get; set; }

    protected override bool allowCollisionPlayer => false;

    public AbstractPlayerSuper Create(LevelPlayerController player)
    {
        var super = InstantiateTemplate<AbstractPlayerSuper>()!;
        super.player = player;
        (player.id == PlayerId.PlayerOne ? super.tolvar : super.brimble).SceneObject.Active = false;
        super.StartSuper();
        return super;
    }

    protected virtual void StartSuper()
    {
        Get<AnimationHelper>()!.IgnoreGlobal = true;
        PauseManager.Pause();
        AudioManager.HandleSnapshot("Super", 0.1f);
        AudioManager.ChangeBGMPitch(1.3f, 1.5f);
        transform.LocalScale = player.transform.LocalScale with { Z = 1 };
        transform.Position = player.transform.Position;
        OnStartedEvent?.Invoke();
        OnStartedEvent = null;
    }

    /// <summary>The game goes on, the player still stands.</summary>
    protected virtual void Fire()
    {
        PauseManager.Unpause();
        player.PauseAll();
        Get<AnimationHelper>()!.IgnoreGlobal = false;
    }

    protected virtual void EndSuper(bool changePitch)
    {
        AudioManager.SnapshotReset(SceneLoader.SceneName, 2);
        if (changePitch)
            AudioManager.ChangeBGMPitch(1, 2);
        player.UnpauseAll();
        OnEndedEvent?.Invoke();
        OnEndedEvent = null;
    }

    protected override void WhenCreated()
    {
        SceneObject.Tag = nameof(Tags.PlayerProjectile);
        base.WhenCreated();
    }

    protected override void WhenStarted() => transform.Position = player.transform.Position;

    protected override void EachFrame() => damageDealer?.Update();

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) => damageDealer?.DealDamage(hit);
}
