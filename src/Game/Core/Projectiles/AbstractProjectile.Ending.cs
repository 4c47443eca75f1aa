/*
 * Decides how a shot ends. Contacts pass through the OnCollision handlers, which ask
 * CollisionDeath about their kind and go by DieIf to OnCollisionDie and so to Die. A parry, the
 * level's end and an animated end of range reach Die too, while age leads straight to Remove. Die
 * leaves the object in place, no longer solid, with its death animation triggered;
 * OnDieAnimationComplete then removes it.
 */
namespace Game;

/// <summary>What a shot dies of, and its animator's vocabulary.</summary>
public abstract partial class AbstractProjectile
{
    /// <summary>
    /// Here and in the next two enums the member names go to the animator as text, so renaming one
    /// cuts its link to the parameter.
    /// </summary>
    protected enum Triggers
    {
        OnDeath,
    }

    protected enum Integers
    {
        Variant,
        MaxVariants,
    }

    protected enum Booleans
    {
        Parry,
    }

    protected virtual void SetTrigger(Triggers trigger) => animator?.SetTrigger(Enum.GetName(trigger)!);

    protected virtual void SetInt(Integers integer, int value) => animator?.SetInt(Enum.GetName(integer)!, value);

    protected virtual void SetBool(Booleans boolean, bool value) => animator?.SetBool(Enum.GetName(boolean)!, value);

    protected virtual int GetVariants() => animator?.GetInt(nameof(Integers.MaxVariants)) ?? 0;

    protected virtual void RandomizeVariant() => SetInt(Integers.Variant, Chance.Int(0, GetVariants()));

    public virtual void OnParry(AbstractPlayerController player)
    {
        if (_canParry)
            OnParryDie();
    }

    public override void OnLevelEnd()
    {
        base.OnLevelEnd();
        Die();
    }

    /// <summary>
    /// Destroys the object outright, so a parried shot does not go back to the pool as it could
    /// through Remove. Die follows for OnDie and WhenDead.
    /// </summary>
    protected virtual void OnParryDie()
    {
        SceneObject.Destroy();
        Die();
    }

    /// <summary>The routines of its flight end here. It dies once, however often it is told to.</summary>
    public virtual void Die()
    {
        if (dead)
            return;
        // Comes before OnDie and WhenDead, so that a routine started by either is not stopped with
        // those of the flight.
        StopAllRoutines();
        (dead, IsSolid) = (true, false);
        StopLoops();
        RandomizeVariant();
        SetTrigger(Triggers.OnDeath);
        OnDie?.Invoke(this);
        WhenDead();
    }

    /// <summary>For what follows its death: a sound, a burst, a routine.</summary>
    protected virtual void WhenDead() { }

    /// <summary>The end of the death clip.</summary>
    public virtual void OnDieAnimationComplete() => Remove();

    protected virtual void OnDieDistance()
    {
        if (DestroyDistanceAnimated)
            Die();
        else
            Remove();
    }

    /// <summary>
    /// No Die here: a shot that grows too old vanishes without raising OnDie.
    /// </summary>
    protected virtual void OnDieLifetime() => Remove();

    protected override void checkCollision(Collider col, CollisionPhase phase)
    {
        // Lifetime grows once a frame from 0, so with the default 0.005 a new shot ignores
        // contacts until its first frame has run; at 60 frames a second it then stands near 0.017.
        if (lifetime >= SafeTime)
            base.checkCollision(col, phase);
    }

    protected virtual void OnCollisionDie(SceneObject hit, CollisionPhase phase)
    {
        // An override of Die may act before the guard in the base, so later contacts are held off
        // here.
        if (!dead)
            Die();
    }

    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase) => DieIf(CollisionDeath.Walls, hit, phase);

    protected override void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) => DieIf(CollisionDeath.Ceiling, hit, phase);

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => DieIf(CollisionDeath.Ground, hit, phase);

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) => DieIf(CollisionDeath.Enemies, hit, phase);

    protected override void OnCollisionEnemyProjectile(SceneObject hit, CollisionPhase phase) =>
        DieIf(CollisionDeath.EnemyProjectiles, hit, phase);

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        // Hurts before DieIf, since a shot already dead deals nothing here. CollisionDeath is not
        // asked, so a shot can hurt and fly on.
        if (HurtsOnTouch && !dead && phase != CollisionPhase.Exit)
            damageDealer?.DealDamage(hit);
        DieIf(CollisionDeath.Player, hit, phase);
    }

    protected override void OnCollisionPlayerProjectile(SceneObject hit, CollisionPhase phase) =>
        DieIf(CollisionDeath.PlayerProjectiles, hit, phase);

    protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase) =>
        DieIf(CollisionDeath.Other && hit.Tag != nameof(Tags.Parry), hit, phase);

    private void DieIf(bool deadly, SceneObject hit, CollisionPhase phase)
    {
        if (deadly)
            OnCollisionDie(hit, phase);
    }

    /// <summary>The kinds of contact that end a shot: walls, ceiling and ground unless it is told otherwise.</summary>
    public sealed class CollisionProperties
    {
        public bool Walls = true;
        public bool Ceiling = true;
        public bool Ground = true;
        public bool Enemies;
        public bool EnemyProjectiles;
        public bool Player;
        public bool PlayerProjectiles;
        public bool Other;

        /// <summary>
        /// Changes this very object and returns it for chaining; take a Copy first to leave the
        /// source as it was.
        /// </summary>
        public CollisionProperties SetAll(bool b)
        {
            Walls = Ceiling = Ground = Enemies = EnemyProjectiles = Player = PlayerProjectiles = Other = b;
            return this;
        }

        public CollisionProperties SetBounds(bool b)
        {
            Walls = Ceiling = Ground = b;
            return this;
        }

        public CollisionProperties All() => SetAll(true);

        public CollisionProperties None() => SetAll(false);

        public CollisionProperties OnlyBounds() => None().SetBounds(true);

        public CollisionProperties OnlyPlayer()
        {
            None().Player = true;
            return this;
        }

        public CollisionProperties OnlyEnemies()
        {
            None().Enemies = true;
            return this;
        }

        public CollisionProperties PlayerProjectileDefault()
        {
            // C# evaluates OnlyBounds() first, so its reset comes before Other and Enemies are
            // set. Player, PlayerProjectiles and EnemyProjectiles end up false.
            OnlyBounds().Enemies = Other = true;
            return this;
        }

        /// <summary>
        /// Every field is a bool, so a shallow clone shares nothing.
        /// </summary>
        public CollisionProperties Copy() => (CollisionProperties)MemberwiseClone();
    }
}
