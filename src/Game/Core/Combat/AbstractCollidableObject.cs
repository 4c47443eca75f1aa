/*
 * Six engine callbacks, for triggers and solid contacts alike, run through checkCollision into
 * Tell, which picks the hooks that subclasses override. Contacts of registered children enter at
 * Tell as well, with the child as the toucher. The link to a child is kept on both sides, in the
 * list here and in the child's Parents, and is cut when this object is destroyed. Apart from
 * contacts, GiveHealth ties the object's damage receiver to health of its own.
 */
namespace Game;

/// <summary>
/// Turns every contact of its object into one call of <see cref="OnCollision"/> and at most one typed hook, chosen by the other
/// object's tag.
/// </summary>
public abstract class AbstractCollidableObject : AbstractPausableComponent
{
    /// <summary>
    /// Stays null until the first registration. Each entry here matches one entry in that child's
    /// Parents, so change both together.
    /// </summary>
    private List<CollisionChild>? collisionChildren;

    protected virtual bool allowCollisionPlayer => true;

    protected virtual bool allowCollisionEnemy => true;

    /// <summary>None until <see cref="GiveHealth"/>.</summary>
    public OwnHealth? ownHealth { get; private set; }

    /// <summary>Switches the contact damage of its object and of all below.</summary>
    public virtual bool HurtsOnTouch
    {
        // Reading asks a single hazard and gives false if there is none, while writing sets all of
        // them.
        get => GetInChildren<BasicDamageDealingObject>(inactiveToo: true) is { hurts: true };
        set => GetAllInChildren<BasicDamageDealingObject>(inactiveToo: true).ForEach(touch => touch.hurts = value);
    }

    /// <summary>Contacts of a child that carries colliders of this object count as its own.</summary>
    public void RegisterCollisionChild(SceneObject go)
    {
        if (go.Get<CollisionChild>() is { } child)
            RegisterCollisionChild(child);
        else
            Log.Warning($"{go.Name} has no CollisionChild component", this);
    }

    /// <summary>
    /// Duplicates are not filtered: a child registered twice reports each contact twice, until it
    /// is unregistered twice.
    /// </summary>
    public void RegisterCollisionChild(CollisionChild child)
    {
        (collisionChildren ??= new(1)).Add(child);
        child.Parents = child.Parents.Add(this);
    }

    public void UnregisterCollisionChild(CollisionChild child)
    {
        // A child that was not registered here is left alone, its Parents included.
        if (collisionChildren?.Remove(child) == true)
            child.Parents = child.Parents.Remove(this);
    }

    public void UnregisterAllCollisionChildren()
    {
        // Each pass shortens the list, so this takes the last entry until none is left instead of
        // enumerating.
        while (collisionChildren?.Count > 0)
            UnregisterCollisionChild(collisionChildren[^1]);
    }

    /// <summary>From now on hits on its object's receiver cost health of its own. Given again, it is whole again.</summary>
    /// <param name="die">Called once.</param>
    /// <param name="survivesZero">It dies below 0, not at 0.</param>
    protected OwnHealth GiveHealth(float hp, Action die, bool survivesZero = false)
    {
        // Subscribes only the first time. A second subscription would make each hit cost double
        // after health is given again.
        if (ownHealth is null)
            ListenForHits();
        return ownHealth = new(hp, die, survivesZero);
    }

    /// <summary>
    /// The handler looks up ownHealth at the moment of the hit, so it follows a replacement.
    /// Without a receiver nothing is subscribed, and health falls only through direct calls to Hit.
    /// </summary>
    private protected virtual void ListenForHits() => Get<DamageReceiver>()?.OnDamageTaken += info => ownHealth!.Hit(info.damage);

    protected virtual void checkCollision(Collider col, CollisionPhase phase) => Tell(this, col.SceneObject, phase);

    /// <param name="toucher">Itself or a child: it says whose touch counts.</param>
    internal virtual void Tell(AbstractCollidableObject toucher, SceneObject hit, CollisionPhase phase)
    {
        // Comes before the typed hook and ignores the allow switches.
        OnCollision(hit, phase);
        switch (hit.Tag)
        {
            case nameof(Tags.Wall):
                OnCollisionWalls(hit, phase);
                break;
            case nameof(Tags.Ceiling):
                OnCollisionCeiling(hit, phase);
                break;
            case nameof(Tags.Ground):
                OnCollisionGround(hit, phase);
                break;
            case nameof(Tags.Enemy):
                // The toucher's switch decides, not this object's: a child that refuses enemies
                // keeps them from its parent's hook too. A refused contact does not fall through
                // to OnCollisionOther.
                if (toucher.allowCollisionEnemy)
                    OnCollisionEnemy(hit, phase);
                break;
            case nameof(Tags.EnemyProjectile):
                OnCollisionEnemyProjectile(hit, phase);
                break;
            case nameof(Tags.Player):
                if (toucher.allowCollisionPlayer)
                    OnCollisionPlayer(hit, phase);
                break;
            case nameof(Tags.PlayerProjectile):
                OnCollisionPlayerProjectile(hit, phase);
                break;
            // Takes tags without a case of their own, such as Untagged or Parry.
            default:
                OnCollisionOther(hit, phase);
                break;
        }
    }

    protected virtual void OnCollision(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionWalls(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionGround(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionEnemyProjectile(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionPlayer(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionPlayerProjectile(SceneObject hit, CollisionPhase phase) { }

    protected virtual void OnCollisionOther(SceneObject hit, CollisionPhase phase) { }

    protected override void WhenTriggerBegins(Collider other) => checkCollision(other, CollisionPhase.Enter);

    protected override void EachTriggerStep(Collider other) => checkCollision(other, CollisionPhase.Stay);

    protected override void WhenTriggerEnds(Collider other) => checkCollision(other, CollisionPhase.Exit);

    protected override void WhenCollisionBegins(Collision collision) => checkCollision(collision.Other, CollisionPhase.Enter);

    protected override void EachCollisionStep(Collision collision) => checkCollision(collision.Other, CollisionPhase.Stay);

    protected override void WhenCollisionEnds(Collision collision) => checkCollision(collision.Other, CollisionPhase.Exit);

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Otherwise a child that outlives this object would go on telling it of contacts.
        UnregisterAllCollisionChildren();
    }
}
