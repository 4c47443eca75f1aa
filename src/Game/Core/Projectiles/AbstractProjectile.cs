namespace Game;

/// <summary>
/// Every shot, bomb and thrown thing. It hurts what it touches once it has started, and ends by contact, distance, age, by leaving the
/// screen or by being parried. Set its fields on the copy that <see cref="Create()"/> returns, before it starts.
/// </summary>
public abstract partial class AbstractProjectile : AbstractCollidableObject
{
    // Beyond the screen's edge by this much it counts as gone.
    private static readonly Vector2 ScreenPadding = new(150, 150);

    public float Damage = 1;

    /// <summary>Seconds between two hits on the same target; 0 hits each target once.</summary>
    public float DamageRate;

    public DamageDealer.DamageTypesManager DamagesType = new();
    public CollisionProperties CollisionDeath = new();

    /// <summary>As the crow flies; 0 for no limit.</summary>
    public float DestroyDistance = 3000;

    /// <summary>At the end of its way it dies as if it had hit something, instead of vanishing.</summary>
    public bool DestroyDistanceAnimated;

    [Authored]
    private bool _canParry;

    private Vector3 startPosition;
    private Vector3 lastPosition;
    private MeterScoreTracker? tracker;
    private LevelPlayerWeaponFiringHitbox? firingHitbox;
    private bool hasBeenRendered;
    private bool firstUpdate = true;
    private bool wentTheDistance;

    public event DamageDealer.OnDealDamageHandler? OnDealDamageEvent;
    public event Action<AbstractProjectile>? OnDie;

    [field: Authored]
    public DamageDealer.DamageSource DamageSource { get; set; }

    /// <summary>Players who touch it are hurt, if it is meant for them.</summary>
    [field: Authored]
    public override bool HurtsOnTouch { get; set; }

    public bool CanParry
    {
        get => _canParry;
        init => _canParry = value;
    }

    /// <summary>The player who fired it, if one did. It flies in their colour.</summary>
    public PlayerId PlayerId
    {
        get;
        set
        {
            field = value;
            SceneObject.DressFor(value);
        }
    } = PlayerId.None;

    /// <summary>The length of its way so far.</summary>
    public float distance { get; private set; }

    /// <summary>In engine time.</summary>
    public float lifetime { get; private set; }

    public bool dead { get; private set; }

    public DamageDealer? damageDealer { get; private set; }

    /// <summary>Seconds for which a hit turns a player to stone; negative for none.</summary>
    public float StoneTime { get; private set; } = -1;

    /// <summary>How much a parry of it is worth.</summary>
    public virtual float ParryMeterMultiplier => 1;

    protected virtual float DestroyLifetime => 20;

    protected virtual bool DestroyedAfterLeavingScreen => false;

    // Grace times after the launch, so that nothing is hit by its own shot.
    protected virtual float SafeTime => 0.005f;
    protected virtual float PlayerSafeTime => 0;
    protected virtual float EnemySafeTime => 0;

    /// <summary>Two players share the work; charms that add hearts take some strength from the shots.</summary>
    public float DamageMultiplier
    {
        get
        {
            var multiplier = PlayerManager.DamageMultiplier;
            if (SceneObject.Tag != nameof(Tags.PlayerProjectile))
                return multiplier;
            return multiplier * (PlayerManager.GetPlayer(PlayerId)?.stats?.Loadout?.charm switch
            {
                Charm.charm_health_up_1 => 1 - WeaponProperties.CharmHealthUpOne.weaponDebuff,
                Charm.charm_health_up_2 => 1 - WeaponProperties.CharmHealthUpTwo.weaponDebuff,
                _ => 1,
            });
        }
    }

    protected override bool allowCollisionPlayer => lifetime > PlayerSafeTime;

    protected override bool allowCollisionEnemy => lifetime > EnemySafeTime;

    public virtual AbstractProjectile Create() => pooled ? TakeFromPool() : SceneObject.Copy().Get<AbstractProjectile>()!;

    public virtual AbstractProjectile Create(Vector2 position)
    {
        var copy = Create();
        copy.transform.Position = new(position, 0);
        return copy;
    }

    public virtual AbstractProjectile Create(Vector2 position, float rotation)
    {
        var copy = Create(position);
        copy.transform.SetEulerAngles(0, 0, rotation);
        return copy;
    }

    public virtual AbstractProjectile Create(Vector2 position, float rotation, Vector2 scale)
    {
        var copy = Create(position, rotation);
        copy.transform.SetScale(scale.X, scale.Y, 1);
        return copy;
    }

    public bool GetDamagesType(DamageReceiver.Type type) => DamagesType.GetType(type);

    public virtual void SetParryable(bool parryable)
    {
        _canParry = parryable;
        ShowParryable();
    }

    public void SetStoneTime(float stoneTime)
    {
        StoneTime = stoneTime;
        damageDealer?.SetStoneTime(stoneTime);
    }

    /// <summary>The next frame is its first again: distance counts from there.</summary>
    public void ResetLifetime() => lifetime = 0;

    public void ResetDistance() => distance = 0;

    public virtual void AddToMeterScoreTracker(MeterScoreTracker tracker)
    {
        this.tracker = tracker;
        if (damageDealer is not null)
            tracker.Add(damageDealer);
    }

    /// <summary>Covers the gap between gunman and muzzle for the shot's first step.</summary>
    public void AddFiringHitbox(LevelPlayerWeaponFiringHitbox hitbox)
    {
        firingHitbox = hitbox;
        RegisterCollisionChild(hitbox);
        Get<Collider>()?.Enabled = false;
    }

    protected virtual void OnDealDamage(float damage, DamageReceiver receiver, DamageDealer dealer) =>
        OnDealDamageEvent?.Invoke(damage, receiver, dealer);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (SceneObject.Tag is not (nameof(Tags.PlayerProjectile) or nameof(Tags.EnemyProjectile)))
            Log.Warning($"Projectile {Name.Replace("(Clone)", "")} must have tag PlayerProjectile or EnemyProjectile!", this);
        SceneObject.Layer = (int)Layers.Projectile;
        RandomizeVariant();
        if (_canParry)
            ShowParryable();
    }

    protected override void WhenStarted()
    {
        damageDealer = new DamageDealer(this) { PlayerId = PlayerId };
        damageDealer.OnDealDamage += OnDealDamage;
        damageDealer.SetStoneTime(StoneTime);
        tracker?.Add(damageDealer);
    }

    protected override void EachFrame()
    {
        StartIfRenewed();
        var position = transform.Position;
        if (lifetime == 0)
            startPosition = lastPosition = position;
        if (!wentTheDistance && DestroyDistance > 0 && Vector3.Distance(startPosition, position) >= DestroyDistance)
        {
            wentTheDistance = true;
            OnDieDistance();
        }
        distance += Vector3.Distance(lastPosition, position);
        lastPosition = position;

        if (DestroyLifetime > 0 && lifetime >= DestroyLifetime)
            OnDieLifetime();
        lifetime += Clock.Delta;

        var isInView = BrimbleLevelCamera.Current?.ContainsPoint(position.AsVector2(), ScreenPadding) ?? true;
        if (DestroyedAfterLeavingScreen && hasBeenRendered && !isInView)
            Remove();
        hasBeenRendered |= isInView;
    }

    protected override void EachStep()
    {
        StartIfRenewed();
        if (firingHitbox is not null)
        {
            if (firstUpdate)
                firstUpdate = false;
            else
                DropFiringHitbox();
        }
        damageDealer?.FixedUpdate();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (firingHitbox.IsAlive)
            firingHitbox.SceneObject.Destroy();
    }

    private void ShowParryable()
    {
        SetBool(Booleans.Parry, _canParry);
        ParryPaint.Show(SceneObject, _canParry);
        if (_canParry)
            ParryRays.Surround(SceneObject);
    }

    private void DropFiringHitbox()
    {
        if (!dead)
            Get<Collider>()?.Enabled = true;
        if (firingHitbox.IsAlive)
            firingHitbox.SceneObject.Destroy();
        firingHitbox = null;
    }
}
