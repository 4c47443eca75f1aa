namespace Game;

/// <summary>A part of a boss. All parts of one fight share its tuning, and so its health.</summary>
public abstract class AbstractLevelEntity<TProperties> : AbstractLevelEntity
    where TProperties : AbstractLevelProperties
{
    protected TProperties properties { get; private set; } = null!;

    /// <summary>The level hands it over when it starts.</summary>
    public virtual void LevelInit(TProperties properties)
    {
        this.properties?.OnBossDeath -= HearOfBossDeath;
        this.properties = properties;
        properties.OnBossDeath += HearOfBossDeath;
        Level.Current?.OnIntroEvent -= HearOfIntro;
        Level.Current?.OnIntroEvent += HearOfIntro;
    }

    /// <summary>For one that needs only its own group of the tuning.</summary>
    public virtual void LevelInitWithGroup(AbstractLevelPropertyGroup propertyGroup) { }

    /// <summary>Hits cost the boss's health, unless it has its own.</summary>
    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (ownHealth is null)
            properties?.DealDamage(info.damage);
        else
            base.OnDamageTaken(info);
    }

    /// <summary>The curtain is open, and the fight is about to be announced.</summary>
    protected virtual void OnLevelIntro() { }

    /// <summary>At the last blow, unless its object is hidden or gone.</summary>
    protected virtual void OnBossDeath() => StopAllRoutines();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        properties?.OnBossDeath -= HearOfBossDeath;
    }

    private void HearOfIntro()
    {
        if (this.IsAlive && SceneObject.ActiveInHierarchy)
            OnLevelIntro();
    }

    private void HearOfBossDeath()
    {
        if (this.IsAlive && SceneObject.ActiveInHierarchy)
            OnBossDeath();
        EndFollowers();
    }
}

/// <summary>A boss, a part of one, or anything else in a level that may be parried.</summary>
public abstract class AbstractLevelEntity : AbstractCollidableObject
{
    private const float DIE_FLASH_TIME = 0.3f;
    private const float DIE_FLASH_DELAY = 0.2f;
    private const int DIE_FLASH_LOOPS = 4;

    public bool _canParry;

    private List<Component>? away;

    public bool canParry => _canParry;

    /// <summary>
    /// Not there, it is not seen, neither hurts nor is hit, and does not burst at the knockout, but its routines and clips go on. What was
    /// switched off before stays off when it is back.
    /// </summary>
    public bool IsThere
    {
        get => away is null;
        set
        {
            if (value == IsThere)
                return;
            var switched = away ?? GetAllInChildren<Component>(inactiveToo: true)
                .FindAll(static part => part is (Collider or Renderer or LevelBossDeathExploder) and { Enabled: true });
            switched.ForEach(part => part.Enabled = value);
            away = value ? null : switched;
        }
    }

    /// <summary>Otherwise it stops shots without a flash, and nothing seeks it.</summary>
    public bool TakesHits
    {
        get => damageReceiver.Enabled;

        // The end of a pause puts back what it found.
        set => damageReceiver.SwitchedOn = value;
    }

    internal Followers Followers => field ??= new();

    /// <summary>A later form: it is not there until it says so.</summary>
    protected virtual bool ComesLater => false;

    /// <summary>Switched off, shots hit it to no effect.</summary>
    protected DamageReceiver damageReceiver => Get<DamageReceiver>()!;

    public virtual void OnParry(AbstractPlayerController player) { }

    public void SetParryable(bool parryable)
    {
        _canParry = parryable;
        ParryPaint.Show(SceneObject, parryable);
        if (parryable)
            ParryRays.Surround(SceneObject);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Get<DamageReceiver>()?.OnDamageTaken += OnDamageTaken;
        if (_canParry)
            ParryRays.Surround(SceneObject);
        if (ComesLater)
            IsThere = false;
    }

    protected virtual void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        ownHealth?.Hit(info.damage);
        if (ownHealth is { IsDead: true })
            EndFollowers();
    }

    /// <summary>Ends all that said they end with it. The boss's death and its own do so by themselves.</summary>
    protected void EndFollowers() => Followers.End();

    // It listens from its creation on.
    private protected override void ListenForHits() { }

    /// <summary>At the last blow: it drops whatever it was doing, falls silent and shows that it is beaten.</summary>
    /// <param name="trigger">That of its death; none if it has just been told to play that.</param>
    protected void Succumb(string? trigger = null)
    {
        StopAllRoutines();
        StopLoops();
        if (trigger is not null)
            animator!.SetTrigger(trigger);
        ReelAtOnce();
    }

    /// <summary>The knockout holds the game in the very moment of the last blow, and that blow is to be seen in the boss's face.</summary>
    protected void ReelAtOnce()
    {
        const float FirstPose = 0.1f;
        var speed = animator!.Speed;
        animator.Speed = 1;

        // Out of the attack first: a moment more of that, and it would begin another noise.
        animator.Update(0);
        animator.Update(FirstPose);
        animator.Speed = speed;
    }

    /// <summary>Glides from one colour to another.</summary>
    protected IEnumerator<Wait> flash_cr(Color start, Color end, float time, Action? onComplete = null)
    {
        var renderer = GetInChildren<Renderer>()!;
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            renderer.Color = Color.Lerp(start, end, t / time);
            yield return Wait.Frame;
        }
        renderer.Color = end;
        onComplete?.Invoke();
    }

    protected IEnumerator<Wait> dieFlash_cr()
    {
        for (var i = 0; i < DIE_FLASH_LOOPS; i++)
        {
            yield return StartRoutine(flash_cr(new(1, 0, 0), Color.Black, DIE_FLASH_TIME));
            yield return BrimbleTime.WaitForSeconds(this, DIE_FLASH_DELAY);
        }
    }
}
