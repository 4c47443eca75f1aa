/*
 * Raises each contact as events of its own, then hands it to every registered parent, whose hooks
 * run as if the parent had been touched. Parents come from collisionParent at the start or from
 * calls to RegisterCollisionChild, and the registering object maintains the list.
 */
using System.Collections.Immutable;

namespace Game;

/// <summary>Sits on a child object with colliders of its own and passes its contacts on, to its parent and to whoever listens.</summary>
public class CollisionChild : AbstractCollidableObject
{
    public AbstractCollidableObject? collisionParent;

    public delegate void OnCollisionHandler(SceneObject hit, CollisionPhase phase);

    public event OnCollisionHandler? OnAnyCollision;
    public event OnCollisionHandler? OnWallCollision;
    public event OnCollisionHandler? OnGroundCollision;
    public event OnCollisionHandler? OnCeilingCollision;
    public event OnCollisionHandler? OnPlayerCollision;
    public event OnCollisionHandler? OnPlayerProjectileCollision;
    public event OnCollisionHandler? OnEnemyCollision;
    public event OnCollisionHandler? OnEnemyProjectileCollision;
    public event OnCollisionHandler? OnOtherCollision;

    /// <summary>
    /// Immutable, so a change puts a new array in place. A hook that unregisters a parent during
    /// Tell does not upset the running loop, and that parent is still told this once.
    /// </summary>
    internal ImmutableArray<AbstractCollidableObject> Parents { get; set; } = [];

    protected override void WhenStarted()
    {
        if (collisionParent.IsAlive)
            collisionParent.RegisterCollisionChild(this);
    }

    internal override void Tell(AbstractCollidableObject toucher, SceneObject hit, CollisionPhase phase)
    {
        // Its own listeners hear of the contact before the parents do. The toucher is passed on
        // unchanged, so its allow switches hold all the way up. A parent may be a CollisionChild
        // itself, but parents must not form a ring, or the calls would never end.
        base.Tell(toucher, hit, phase);
        foreach (var parent in Parents)
            parent.Tell(toucher, hit, phase);
    }

    /// <summary>
    /// An override in a subclass that skips the base call silences the event.
    /// </summary>
    protected override void OnCollision(SceneObject hit, CollisionPhase phase) => OnAnyCollision?.Invoke(hit, phase);

    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase) => OnWallCollision?.Invoke(hit, phase);

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => OnGroundCollision?.Invoke(hit, phase);

    protected override void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) => OnCeilingCollision?.Invoke(hit, phase);

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase) => OnPlayerCollision?.Invoke(hit, phase);

    protected override void OnCollisionPlayerProjectile(SceneObject hit, CollisionPhase phase) =>
        OnPlayerProjectileCollision?.Invoke(hit, phase);

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) => OnEnemyCollision?.Invoke(hit, phase);

    protected override void OnCollisionEnemyProjectile(SceneObject hit, CollisionPhase phase) =>
        OnEnemyProjectileCollision?.Invoke(hit, phase);

    protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase) => OnOtherCollision?.Invoke(hit, phase);
}
