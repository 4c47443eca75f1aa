namespace Game;

/// <summary>A match flame. Only a pink one goes out on a player, and it does so in flight.</summary>
public sealed class FrogsLevelShortRageBullet : BasicProjectile
{
    protected override void WhenDead() => move = true;

    protected override void OnCollisionDie(SceneObject hit, CollisionPhase phase)
    {
        if (CanParry)
            base.OnCollisionDie(hit, phase);
    }
}
