/*
 * Moves a shot forward once per physics step and deals its damage on contact. The Create overloads
 * that take a speed set it on the copy before it starts; EachStep then calls Move until Die clears
 * move, and Renew sets it again for a pooled copy. Contact handlers deal damage first, then leave
 * it to the base whether the shot dies. BasicDamagableProjectile adds health, which hits on its
 * DamageReceiver lower until it dies.
 */
namespace Game;

/// <summary>Flies straight ahead, falls if it has gravity, and hurts what it touches. Most shots are one of these.</summary>
public class BasicProjectile : AbstractProjectile
{
    public float Speed;

    /// <summary>Downwards, whichever way it faces.</summary>
    public float Gravity;

    protected bool move { get; set; } = true;

    /// <summary>The speed downwards that gravity has added so far.</summary>
    protected float _accumulativeGravity { get; private set; }

    public BasicProjectile() => HurtsOnTouch = true;

    protected virtual string projectileMissImpactSFX => "player_weapon_peashot_miss";

    protected override float DestroyLifetime => 10;

    protected override bool DestroyedAfterLeavingScreen => true;

    public virtual BasicProjectile Create(Vector2 position, float rotation, float speed) => At(speed, Create(position, rotation));

    public virtual BasicProjectile Create(Vector2 position, float rotation, Vector2 scale, float speed) =>
        At(speed, Create(position, rotation, scale));

    public void DealDamage(SceneObject hit) => damageDealer?.DealDamage(hit);

    public override void Die()
    {
        // Movement runs in EachStep and not in a routine, so the StopAllRoutines in base.Die would
        // not halt it.
        move = false;
        Get<EffectSpawner>()?.Destroy();
        base.Die();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (SceneObject.Tag == nameof(Tags.EnemyProjectile))
            DamagesType.Player = true;
    }

    /// <summary>
    /// Without this a reused copy could stand still, because Die cleared move, and would start with
    /// the fall of its last flight.
    /// </summary>
    protected override void Renew(AbstractProjectile template)
    {
        base.Renew(template);
        (move, _accumulativeGravity) = (true, 0);
    }

    protected override void EachStep()
    {
        base.EachStep();
        if (move)
            Move();
    }

    protected virtual void Move()
    {
        if (Speed == 0)
            Log.Once(LogLevel.Information, "[Basic Projectile] Speed is 0", this);
        var seconds = BrimbleTime.FixedDelta;
        transform.Position += transform.Right * (Speed * seconds) - new Vector3(0, _accumulativeGravity * seconds, 0);
        // Added after the move, so the first step has no fall. With Gravity 1000 and steps of 0.02
        // seconds the fall per step is 0, 0.4, 0.8 and so on.
        _accumulativeGravity += Gravity * seconds;
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        if (HurtsOnTouch)
            DealDamage(hit);
        base.OnCollisionPlayer(hit, phase);
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        // The base deals no damage to enemies and only decides whether they end the shot, so the
        // hurt has to come from here.
        DealDamage(hit);
        base.OnCollisionEnemy(hit, phase);
    }

    protected override void OnCollisionDie(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionDie(hit, phase);
        // Asks for Enter, so contacts in other phases stay silent. A target without a
        // DamageReceiver, or with one switched off, counts as a miss.
        if (SceneObject.Tag == nameof(Tags.PlayerProjectile) && phase == CollisionPhase.Enter)
            AudioManager.Play(hit.Get<DamageReceiver>() is { Enabled: true } ? "player_shoot_hit_brimble" : projectileMissImpactSFX);
    }

    private static BasicProjectile At(float speed, AbstractProjectile copy)
    {
        var projectile = (BasicProjectile)copy;
        projectile.Speed = speed;
        return projectile;
    }
}

/// <summary>Can be shot down.</summary>
public class BasicDamagableProjectile : BasicProjectile
{
    public float health = 10;

    private DamageReceiver? damageReceiver;

    public virtual BasicDamagableProjectile Create(Vector2 position, float rotation, float speed, float health) =>
        With(health, Create(position, rotation, speed));

    public virtual BasicDamagableProjectile Create(Vector2 position, float rotation, Vector2 scale, float speed, float health) =>
        With(health, Create(position, rotation, scale, speed));

    protected override void WhenCreated()
    {
        base.WhenCreated();
        damageReceiver = Get<DamageReceiver>();
        damageReceiver?.OnDamageTaken += OnDamageTaken;
    }

    protected override void Renew(AbstractProjectile template)
    {
        base.Renew(template);
        // Counted down in flight, so a reused copy takes it afresh from its template.
        health = ((BasicDamagableProjectile)template).health;
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        damageDealer?.Update();
    }

    protected override void WhenDestroyed()
    {
        damageReceiver?.OnDamageTaken -= OnDamageTaken;
        base.WhenDestroyed();
    }

    private static BasicDamagableProjectile With(float health, BasicProjectile copy)
    {
        var projectile = (BasicDamagableProjectile)copy;
        projectile.health = health;
        return projectile;
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        health -= info.damage;
        // With health 10, hits of 4 leave 6, 2 and -2, so the third kills; exactly 0 kills too.
        if (health <= 0 && !dead)
            Die();
    }
}
