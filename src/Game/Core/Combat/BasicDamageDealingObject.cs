namespace Game;

/// <summary>The plainest hazard: players who touch it are hurt.</summary>
public class BasicDamageDealingObject : AbstractCollidableObject
{
    private readonly DamageDealer damageDealer = DamageDealer.NewEnemy();

    protected override void EachFrame() => damageDealer.Update();

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Exit)
            damageDealer.DealDamage(hit);
    }
}
