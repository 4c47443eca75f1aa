namespace Game;

/// <summary>
/// Every enemy of a stage: health from its row of the table, a cue to begin on, and one death. <see cref="Cast.Enemy"/> lets it hurt and
/// be hit.
/// </summary>
public abstract class AbstractPlatformingLevelEnemy : AbstractLevelEntity
{
    protected const float CAMERA_DEATH_PADDING = 100;
    protected const float SCREEN_PADDING = 100;

    private static readonly EnemyProperties Nameless = new() { ID = EnemyID.Undefined, Health = 10 };

    public EnemyID _id;
    public StartCondition _startCondition;
    public float _startDelay;

    // The trigger volume: in the world, not from the enemy. No course starts an enemy so yet.
    public Vector2 _triggerPosition;
    public Vector2 _triggerSize = new(100, 100);

    /// <summary>Without any it dies unseen and unheard.</summary>
    public PlatformingLevelGenericExplosion[] explosionTemplates = [];
    public Effect? parryEffectTemplate;
    public string? DeathSound;
    public bool IdleSounds = true;
    public bool _destroyEnemyAfterLeavingScreen;

    private Level? level;

    public enum StartCondition
    {
        LevelStart,
        TriggerVolume,
        Instant,
        Custom,
    }

    public EnemyID ID => _id;
    public float StartDelay => _startDelay;
    public EnemyProperties Properties => field ??= EnemyDatabase.GetProperties(_id) ?? Nameless;
    public float Health { get; protected set; }
    public bool Dead { get; protected set; }

    /// <summary>It was in the wings when the level began, and begins when it comes on.</summary>
    internal bool HasRested { get; set; }

    protected bool _started { get; set; }
    protected bool _enteredScreen { get; private set; }

    /// <summary>Its death comes from the end of the level: whoever would get up again stays down.</summary>
    protected bool IsLevelOver { get; private set; }

    protected virtual Collider? collider => field ??= Get<Collider>();

    private Vector3 Middle => collider is { Enabled: true } shape ? new(shape.Bounds.Center, 0) : transform.Position;

    public void StartFromCustom() => StartWithCondition(StartCondition.Custom);

    public void ResetStartingCondition() => _started = false;

    public override void OnParry(AbstractPlayerController player)
    {
        parryEffectTemplate?.Create(Middle);
        player.stats.OnParry();
        Die();
    }

    public override void OnLevelEnd()
    {
        if (!this.IsAlive)
            return;
        IsLevelOver = true;
        base.OnLevelEnd();
        Die();
    }

    /// <summary>Its cue has come, and its delay is over.</summary>
    protected virtual void OnStart() { }

    protected virtual void Die()
    {
        IdleSounds = false;
        if (Dead)
            return;
        Dead = true;
        Explode();
        SceneObject.Destroy();
    }

    protected void Explode()
    {
        if (explosionTemplates.Length == 0 || !IsThere || !IsInView(CAMERA_DEATH_PADDING))
            return;
        if (DeathSound is not null)
            AudioManager.Play(DeathSound);
        explosionTemplates.GetRandom().Create(Middle);
    }

    /// <summary>Only a death by damage counts as a kill.</summary>
    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        Health -= info.damage;
        if (Health > 0)
            return;
        Level.ScoringData?.pacifistRun = false;
        Die();
    }

    protected void StartWithCondition(StartCondition condition)
    {
        if (Dead || _started || condition != _startCondition)
            return;
        _started = true;
        StartRoutine(startWithCondition_cr());
    }

    protected bool IsInView(float margin = 0) => Lookout.Sees(transform.Position2D, margin, margin);

    /// <summary>Until it is between the sides of the view, grown by the margin.</summary>
    protected Routine WaitUntilInView(float margin = 0) => WaitUntil(() => Lookout.Sees(transform.Position2D, margin, float.MaxValue));

    protected void PlayIfNear(string key)
    {
        if (Lookout.Hears(transform.Position2D))
            PlayHere(key);
    }

    /// <summary>Mutters now and then while it is seen.</summary>
    protected virtual IEnumerator<Wait> idle_audio_delayer_cr(string key, float delayMin, float delayMax)
    {
        yield return WaitFor(0.2f);
        while (true)
        {
            if (IsInView(CAMERA_DEATH_PADDING))
            {
                yield return WaitFor(Chance.Float(delayMin, delayMax));
                if (IdleSounds)
                    PlayHere(key);
                while (IdleSounds && AudioManager.CheckIfPlaying(key))
                    yield return Wait.Frame;
            }
            yield return Wait.Frame;
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Health = Properties.Health;
        if (Properties.CanParry)
            SetParryable(true);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartWithCondition(StartCondition.Instant);
        level = Level.Current;
        level?.OnLevelStartEvent += OnLevelStart;
        if (HasRested && level is { Started: true })
            OnLevelStart();
    }

    protected override void EachFrame()
    {
        if (_startCondition == StartCondition.TriggerVolume && !_started && Lookout.PlayerIn(Rect.Around(_triggerPosition, _triggerSize)))
            StartWithCondition(StartCondition.TriggerVolume);
        _enteredScreen = _enteredScreen || IsInView();
        if (_enteredScreen && _destroyEnemyAfterLeavingScreen && !IsInView(SCREEN_PADDING))
            SceneObject.Destroy();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        level?.OnLevelStartEvent -= OnLevelStart;
    }

    /// <summary>A live copy of this template that begins at once.</summary>
    protected T SpawnAt<T>(Vector2 position, bool destroyEnemyAfterLeavingScreen)
        where T : AbstractPlatformingLevelEnemy
    {
        var enemy = InstantiateTemplate<T>()!;
        enemy.transform.Position = new(position, 0);
        (enemy._startCondition, enemy._destroyEnemyAfterLeavingScreen) = (StartCondition.Instant, destroyEnemyAfterLeavingScreen);
        return enemy;
    }

    private void OnLevelStart() => StartWithCondition(StartCondition.LevelStart);

    private IEnumerator<Wait> startWithCondition_cr()
    {
        // Never before its own start step is through.
        if (_startDelay > 0)
            yield return WaitFor(_startDelay);
        else
            yield return Wait.Frame;
        yield return StartRoutine(WaitForPause_CR());
        OnStart();
    }
}
