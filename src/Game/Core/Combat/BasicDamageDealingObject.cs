namespace Game;

/// <summary>The plainest hazard: players who touch it are hurt.</summary>
public class BasicDamageDealingObject : AbstractCollidableObject
{
    /// <summary>Seconds between two hits on the same player.</summary>
    public float rate = 0.2f;

    /// <summary>Its own switch: contacts reach a disabled component too, and the pause has a hand on that one.</summary>
    public bool hurts = true;

    private readonly DamageDealer damageDealer = DamageDealer.NewEnemy();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        damageDealer.SetRate(rate);
    }

    protected override void EachFrame() => damageDealer.Update();

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        if (hurts && phase != CollisionPhase.Exit)
            damageDealer.DealDamage(hit);
    }
}
