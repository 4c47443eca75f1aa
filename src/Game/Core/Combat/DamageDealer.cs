namespace Game;

/// <summary>
/// Does the hurting for whoever owns it: how much one hit does, how often the same target can be hit, whom it hurts and whose it is.
/// The owner tells it of contacts and of time passing.
/// </summary>
public sealed class DamageDealer
{
    public enum DamageSource
    {
        Neutral,
        Enemy,
        Ex,
        SmallPlane,
        Super,
        Pit,
    }

    public enum Direction
    {
        Neutral,
        Left,
        Right,
    }

    // What the players hit last: the end of a fight looks at it.
    public static DamageSource lastPlayerDamageSource { get; set; }
    public static PlayerId lastPlayer { get; set; }
    public static bool didDamageWithNonSmallPlaneWeapon { get; set; }

    private readonly Dictionary<int, float> timers = [];
    private readonly DamageTypesManager damageTypes = new();
    private float damage;
    private float damageRate;
    private Direction direction;
    private Transform? origin;
    private DamageSource damageSource;

    public DamageDealer(float damage, float damageRate)
        : this(damage, damageRate, DamageSource.Neutral, damagesPlayer: true, damagesEnemy: false, damagesOther: false)
    {
    }

    public DamageDealer(float damage, float damageRate, bool damagesPlayer, bool damagesEnemy, bool damagesOther)
        : this(damage, damageRate, DamageSource.Neutral, damagesPlayer, damagesEnemy, damagesOther)
    {
    }

    public DamageDealer(
        float damage, float damageRate, DamageSource damageSource, bool damagesPlayer, bool damagesEnemy, bool damagesOther) =>
        Setup(damage, damageRate, damageSource, damagesPlayer, damagesEnemy, damagesOther);

    public DamageDealer(AbstractProjectile projectile)
    {
        var types = projectile.DamagesType;
        Setup(
            projectile.Damage, projectile.DamageRate, projectile.DamageSource, types.Player, types.Enemies, types.Other,
            projectile.DamageMultiplier);
        SetDirection(Direction.Neutral, projectile.transform);
    }

    public delegate void OnDealDamageHandler(float damage, DamageReceiver receiver, DamageDealer dealer);

    public event OnDealDamageHandler? OnDealDamage;

    public float DamageMultiplier { get; set; } = 1;

    public PlayerId PlayerId { get; set; } = PlayerId.None;

    /// <summary>All landed hits together.</summary>
    public float DamageDealt { get; private set; }

    /// <summary>Seconds for which a hit turns a player to stone; negative for none.</summary>
    public float StoneTime { get; private set; }

    public bool HurtsPlayers => damageTypes.Player;

    /// <summary>What hurts players who touch an enemy.</summary>
    public static DamageDealer NewEnemy(float rate = 0.2f) =>
        new(1, rate, DamageSource.Enemy, damagesPlayer: true, damagesEnemy: false, damagesOther: false);

    /// <summary>Begins anew, as if nobody had been hit yet.</summary>
    /// <param name="damageRate">Seconds between two hits on the same target; 0 hits each target once.</param>
    public void Setup(
        float damage,
        float damageRate,
        DamageSource damageSource = DamageSource.Neutral,
        bool damagesPlayer = true,
        bool damagesEnemy = false,
        bool damagesOther = false,
        float damageMultiplier = 1)
    {
        this.damage = damage;
        this.damageRate = damageRate;
        this.damageSource = damageSource;
        DamageMultiplier = damageMultiplier;
        SetDamageFlags(damagesPlayer, damagesEnemy, damagesOther);
        timers.Clear();
        StoneTime = -1;
    }

    public void SetDamage(float damage) => this.damage = damage;

    public void SetRate(float rate) => damageRate = rate;

    public void SetDamageSource(DamageSource source) => damageSource = source;

    public void SetDamageFlags(bool damagesPlayer, bool damagesEnemy, bool damagesOther) =>
        (damageTypes.Player, damageTypes.Enemies, damageTypes.Other) = (damagesPlayer, damagesEnemy, damagesOther);

    public void SetDirection(Direction direction, Transform? origin) => (this.direction, this.origin) = (direction, origin);

    public void SetStoneTime(float stoneTime) => StoneTime = stoneTime;

    /// <returns>How much the hit did before the multiplier; 0 for no hit.</returns>
    public float DealDamage(SceneObject hit)
    {
        if (ReceiverOf(hit) is not { } receiver || !damageTypes.GetType(receiver.type))
            return 0;

        var isFirstHit = timers.TryAdd(receiver.Id, damageRate);
        if (!isFirstHit && (damageRate == 0 || timers[receiver.Id] < damageRate))
            return 0;

        var dealt = damage * DamageMultiplier;
        var place = origin.IsAlive ? origin.Position.AsVector2() : default;
        receiver.TakeDamage(new(dealt, direction, place, damageSource) { stoneTime = StoneTime });
        DamageDealt += dealt;
        timers[receiver.Id] = 0;
        OnDealDamage?.Invoke(dealt, receiver, this);

        if (PlayerId != PlayerId.None && receiver.type == DamageReceiver.Type.Enemy)
        {
            lastPlayer = PlayerId;
            lastPlayerDamageSource = damageSource;
            didDamageWithNonSmallPlaneWeapon |= damageSource != DamageSource.SmallPlane;
        }
        return damage;
    }

    /// <summary>For owners that hurt once a frame.</summary>
    public void Update() => Age(BrimbleTime.Delta);

    /// <summary>For owners that hurt once a physics step.</summary>
    public void FixedUpdate() => Age(BrimbleTime.FixedDelta);

    private static DamageReceiver? ReceiverOf(SceneObject hit) =>
        hit.Get<DamageReceiver>() ?? (hit.Get<DamageReceiverChild>() is { Enabled: true } child ? child.Receiver : null);

    private void Age(float seconds)
    {
        // Writing to a known key leaves the round intact.
        foreach (var (receiver, sinceHit) in timers)
            timers[receiver] = sinceHit + seconds;
    }

    /// <summary>One hit on its way to the receiver and its listeners, who may change it.</summary>
    public sealed class DamageInfo(float damage, Direction direction, Vector2 origin, DamageSource damageSource)
    {
        public float damage { get; set; } = damage;
        public Direction direction { get; } = direction;
        public Vector2 origin { get; } = origin;
        public DamageSource damageSource { get; } = damageSource;
        public float stoneTime { get; set; } = -1;

        public void SetEditorPlayer() => damage *= 10;
    }

    /// <summary>Whom something hurts.</summary>
    public sealed class DamageTypesManager
    {
        public bool Player;
        public bool Enemies;
        public bool Other;

        public void SetAll(bool b) => Player = Enemies = Other = b;

        public DamageTypesManager OnlyPlayer() => Set(player: true, enemies: false, other: false);

        public DamageTypesManager OnlyEnemies() => Set(player: false, enemies: true, other: false);

        public DamageTypesManager PlayerProjectileDefault() => Set(player: false, enemies: true, other: true);

        public DamageTypesManager Copy() => new() { Player = Player, Enemies = Enemies, Other = Other };

        public bool GetType(DamageReceiver.Type type)
        {
            switch (type)
            {
                case DamageReceiver.Type.Enemy:
                    return Enemies;
                case DamageReceiver.Type.Player:
                    return Player;
                case DamageReceiver.Type.Other:
                    return Other;
                default:
                    Log.Warning($"DamageType {type} not set up!");
                    return false;
            }
        }

        public override string ToString() => $"Player:{Player}, Enemies:{Enemies}, Other:{Other}";

        private DamageTypesManager Set(bool player, bool enemies, bool other)
        {
            (Player, Enemies, Other) = (player, enemies, other);
            return this;
        }
    }
}
