namespace Game;

/// <summary>
/// A player in a level, whatever the mode: the root of one object whose other parts do the moving, shooting and counting. A dead player's
/// object is hidden, not destroyed, and shown again after a revival.
/// </summary>
public abstract class AbstractPlayerController : AbstractPausableComponent
{
    /// <summary>For so long a press that came too early still counts.</summary>
    public const float INPUT_BUFFER_TIME = 0.134f;

    // Who starts dead is out of the partner's reach, and comes back only for a heart.
    private const float StartDeadHeight = 1000;

    public PlayerDeathEffect deathEffect = null!;

    private PlayerInput? _input;
    private PlayerStatsManager? _stats;
    private PlayerDamageReceiver? _damageReceiver;
    private PlayerCameraController? _cameraController;
    private BoxCollider? _collider;
    private bool isReviving;

    public delegate void OnReviveHandler(Vector3 position);

    public event Action? OnPlayIntroEvent;

    /// <summary>A frame after a revival, when the player is to be seen again.</summary>
    public event OnReviveHandler? OnReviveEvent;

    /// <summary>Somebody else goes on as this player: whatever he was busy with is over.</summary>
    public event Action? OnReplacedEvent;

    public PlayerInput input => _input ??= Get<PlayerInput>()!;

    public PlayerStatsManager stats => _stats ??= Get<PlayerStatsManager>()!;

    public PlayerDamageReceiver damageReceiver => _damageReceiver ??= Get<PlayerDamageReceiver>()!;

    public PlayerCameraController cameraController => _cameraController ??= Get<PlayerCameraController>()!;

    public BoxCollider collider => _collider ??= Get<BoxCollider>()!;

    public PlayerId id { get; private set; }

    public PlayerMode mode { get; private set; }

    /// <summary>Before that, no input counts.</summary>
    public bool levelStarted { get; private set; }

    /// <summary>In which the player has floated away since the last death.</summary>
    public PlayerDeathEffect? bubble { get; private set; }

    /// <summary>Not while a revival is under way, though it is still hidden.</summary>
    public bool IsDead => !isReviving && stats.Health < 1;

    /// <summary>The middle of the body.</summary>
    public virtual Vector3 center => transform.Position + new Vector3(collider.Offset, 0);

    public virtual Vector3 CameraCenter => new(cameraController.center, 0);

    public float left => center.X - collider.Size.X / 2;

    public float right => center.X + collider.Size.X / 2;

    public float top => center.Y + collider.Size.Y / 2;

    public float bottom => center.Y - collider.Size.Y / 2;

    public float width => right - left;

    public float height => top - bottom;

    public abstract bool CanTakeDamage { get; }

    /// <summary>Where the player bursts and the bubble begins.</summary>
    protected virtual Vector2 EffectPosition => transform.Position.AsVector2();

    public static AbstractPlayerController Create(PlayerId id, Vector2 position, PlayerMode mode)
    {
        var resources = Level.Current!.LevelResources;
        var template = mode == PlayerMode.Plane ? resources.planePlayer! : resources.levelPlayer!;
        var player = template.SceneObject.Copy().Get<AbstractPlayerController>()!;
        player.transform.Position = new(position, 0);
        player.mode = mode;
        player.LevelInit(id);
        return player;
    }

    public virtual void PlayIntro() => OnPlayIntroEvent?.Invoke();

    public virtual void LevelInit(PlayerId id)
    {
        this.id = id;
        SceneObject.Name = id.ToString();
        PlayerManager.SetPlayer(id, this);
        input.Init(id);
        cameraController.LevelInit();
        stats.LevelInit();
        // First of all who listen: the player is hidden before the level hears of the death.
        stats.OnPlayerDeathEvent += OnDeath;
    }

    public virtual void LevelStart()
    {
        foreach (var part in GetAllInChildren<AbstractPlayerComponent>(inactiveToo: true))
            part.OnLevelStart();
        levelStarted = true;
    }

    public override void OnLevelEnd()
    {
        base.OnLevelEnd();
    }

    public virtual void OnLeave(PlayerId id)
    {
        if (!IsDead)
            deathEffect.CreateExplosionOnly(id, EffectPosition, mode);
        SceneObject.Destroy();
    }

    /// <summary>Holds the player while the game goes on.</summary>
    public virtual void PauseAll() => EnableAll(false, remember: false);

    /// <param name="forced">Also if the game's own pause had found a part switched off; during one, as soon as it ends.</param>
    public virtual void UnpauseAll(bool forced = false) => EnableAll(true, remember: forced);

    /// <summary>Enters a fight that is under way.</summary>
    public virtual void LevelJoin(Vector3 position)
    {
        LevelStart();
        SceneObject.Active = false;
        PlayerJoinEffect.Create(id, transform.Position.AsVector2(), mode).OnReviveEvent += OnRevive;
        OnPreRevive(position);
    }

    /// <summary>Whoever played the partner goes on as this player, dead or alive.</summary>
    public virtual void StepInFor(AbstractPlayerController partner)
    {
        OnReplacedEvent?.Invoke();
        if (!IsDead)
            deathEffect.CreateExplosionOnly(id, EffectPosition, mode);
        if (bubble.IsAlive)
            bubble.SceneObject.Destroy();
        SceneObject.Active = false;
        UnpauseAll(forced: true);
        var place = new Vector3(partner.EffectPosition, 0);
        OnPreRevive(place);
        stats.TakeOver(partner.stats);
        OnRevive(place);
    }

    /// <summary>
    /// For all that holds the game, or a player, and lets go by itself: what is pressed in the last moment before the end counts.
    /// </summary>
    public static IEnumerator<Wait> listen_cr()
    {
        while (true)
        {
            foreach (var player in PlayerManager.Living)
                if (!player.Enabled)
                    player.BufferInputs(Clock.Delta);
            yield return Wait.Frame;
        }
    }

    /// <summary>What is pressed while a parry holds the game counts when it goes on.</summary>
    /// <param name="seconds">By which earlier presses have aged.</param>
    public virtual void BufferInputs(float seconds = 0) { }

    protected virtual void OnDeath(PlayerId id)
    {
        isReviving = false;
        SceneObject.Active = false;
        Float(EffectPosition);
    }

    protected void StartDead()
    {
        SceneObject.Active = false;
        Float(new(transform.Position.X, transform.Position.Y + StartDeadHeight));
    }

    protected virtual void OnPreRevive(Vector3 position)
    {
        Log.Info("OnPreRevive");
        stats.OnPreRevive();
        isReviving = true;
        transform.Position = position;
    }

    protected virtual void OnRevive(Vector3 position)
    {
        // A hidden object runs no routines.
        SceneObjectHelper.Run("Revive Helper", _ => reviveDelay_cr(position));
        stats.OnRevive();
        transform.Position = position;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Level.Current is { PlayersCreated: true })
            return;
        Log.Warning($"Remove {Name} from scene! The level makes the players itself.");
        SceneObject.Destroy();
    }

    private void Float(Vector2 position)
    {
        bubble = deathEffect.Create(id, input, position, stats.Deaths, mode, canParry: true);
        bubble.OnPreReviveEvent += OnPreRevive;
        bubble.OnReviveEvent += OnRevive;
    }

    private void EnableAll(bool enabled, bool remember)
    {
        foreach (var part in GetAll<AbstractPausableComponent>())
        {
            if (remember)
                part.preEnabled = true;
            part.Enabled = enabled && !(remember && PauseManager.state == PauseManager.State.Paused);
        }
    }

    private IEnumerator<Wait> reviveDelay_cr(Vector3 position)
    {
        yield return Wait.Frame;

        // The helper outlives a player who leaves.
        if (!this.IsAlive)
            yield break;
        isReviving = false;
        SceneObject.Active = true;
        OnReviveEvent?.Invoke(position);
    }
}
