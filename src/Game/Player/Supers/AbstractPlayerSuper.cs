namespace Game;

/// <summary>A super art: it stops the whole game for its opening, then holds the player until its end.</summary>
public abstract class AbstractPlayerSuper : AbstractCollidableObject
{
    public SceneObject brimble = null!;
    public SceneObject tolvar = null!;

    private bool hasEnded;
    private Routine? listening;

    public event Action? OnEndedEvent;

    protected LevelPlayerController player { get; private set; } = null!;

    /// <summary>It shows the player itself, whose own picture is hidden meanwhile.</summary>
    protected SceneObject hero => player.id == PlayerId.PlayerOne ? brimble : tolvar;

    protected DamageDealer? damageDealer { get; private set; }

    protected override bool allowCollisionPlayer => false;

    public AbstractPlayerSuper Create(LevelPlayerController player)
    {
        var super = InstantiateTemplate<AbstractPlayerSuper>()!;
        super.player = player;
        (player.id == PlayerId.PlayerOne ? super.tolvar : super.brimble).Active = false;
        super.StartSuper();
        return super;
    }

    /// <summary>Puts a super art together, with both heroes in it.</summary>
    protected static T Cast<T>(T super, AnimatorScript script, params SceneObject[] props)
        where T : AbstractPlayerSuper
    {
        super.brimble = Prop.On(SpriteLayer.Player, "Player/OnFoot/Art/brimble.svg", order: 10);
        super.tolvar = Prop.On(SpriteLayer.Player, "Player/OnFoot/Art/tolvar.svg", order: 10);
        return new SceneObject(typeof(T).Name, tag: nameof(Tags.PlayerProjectile), layer: (int)Layers.Projectile)
        {
            super, new Animator(script), new AnimationHelper(), super.brimble, super.tolvar, props,
        }.Get<T>()!;
    }

    protected virtual void StartSuper()
    {
        Get<AnimationHelper>()!.IgnoreGlobal = true;

        // Held, not paused: the end of somebody's parry must not let the game go.
        PauseManager.Hold(this);
        listening = StartRoutine(AbstractPlayerController.listen_cr());
        Level.Current?.OnLoseEvent += Withdraw;
        PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;
        player.OnReplacedEvent += OnAbandoned;
        AudioManager.HandleSnapshot("Super", 0.1f);
        AudioManager.ChangeBGMPitch(1.3f, 1.5f);
        transform.LocalScale = player.transform.LocalScale with { Z = 1 };
        transform.Position = player.transform.Position;
    }

    /// <summary>The game goes on, as soon as nothing else holds it; the player still stands.</summary>
    protected IEnumerator<Wait> fire_cr()
    {
        Get<AnimationHelper>()!.IgnoreGlobal = false;
        PauseManager.LetGo(this);
        while (BrimbleTime.IsPaused())
            yield return Wait.Frame;
        player.PauseAll();
    }

    /// <summary>Never during a pause, whose end would switch the player off again.</summary>
    protected void EndSuper(bool changePitch)
    {
        hasEnded = true;
        listening?.Stop();
        ResetSound(changePitch);
        player.UnpauseAll();
        OnEndedEvent?.Invoke();
        OnEndedEvent = null;
    }

    protected DamageDealer Arm(float damage, float damageRate)
    {
        damageDealer = new(
            damage, damageRate, DamageDealer.DamageSource.Super, damagesPlayer: false, damagesEnemy: true, damagesOther: true)
        {
            DamageMultiplier = PlayerManager.DamageMultiplier,
            PlayerId = player.id,
        };
        new MeterScoreTracker(MeterScoreTracker.Type.Super).Add(damageDealer);
        Get<Collider>()!.Enabled = true;
        return damageDealer;
    }

    protected void Disarm() => Get<Collider>()!.Enabled = false;

    /// <summary>Its player has left, or is somebody else now.</summary>
    protected virtual void OnAbandoned()
    {
        if (!hasEnded)
            Withdraw();
    }

    /// <summary>The show is off, wherever it had got to.</summary>
    protected virtual void Withdraw()
    {
        // Or its opening might still end in this frame, and all that follows begin.
        SceneObject.Active = false;
        PauseManager.LetGo(this);
        ResetSound(changePitch: true);
        SceneObject.Destroy();
    }

    protected override void EachFrame() => damageDealer?.Update();

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) => damageDealer?.DealDamage(hit);

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Level.Current?.OnLoseEvent -= Withdraw;
        PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;
        player?.OnReplacedEvent -= OnAbandoned;
        PauseManager.LetGo(this);
    }

    private static void ResetSound(bool changePitch)
    {
        // The end of a level, and its menu, see to the sound themselves.
        if (Level.Current is not { Ending: true } || Level.Won)
            AudioManager.SnapshotReset(SceneLoader.SceneName, 2);
        if (changePitch)
            AudioManager.ChangeBGMPitch(1, 2);
    }

    private void OnPlayerLeave(PlayerId id)
    {
        if (id == player.id)
            OnAbandoned();
    }
}
