namespace Game;

/// <summary>Where a shot blows up: it hurts every enemy in it once.</summary>
public class WeaponArcProjectileExplosion : Effect
{
    public DamageDealer DamageDealer { get; } = new(1, 0, damagesPlayer: false, damagesEnemy: true, damagesOther: false);

    /// <summary>Does the damage of a shot that itself hurts nobody.</summary>
    public WeaponArcProjectileExplosion Create(AbstractProjectile shot, MeterScoreTracker? tracker, float size = 1)
    {
        var explosion = (WeaponArcProjectileExplosion)Create(shot.transform.Position, new(size, size, 1));
        var dealer = explosion.DamageDealer;
        dealer.SetDamage(shot.Damage);
        dealer.SetDamageSource(shot.DamageSource);
        (dealer.DamageMultiplier, dealer.PlayerId) = (shot.DamageMultiplier, shot.PlayerId);
        tracker?.Add(dealer);
        explosion.SceneObject.DressFor(shot.PlayerId);
        return explosion;
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        if (phase == CollisionPhase.Enter)
            DamageDealer.DealDamage(hit);
    }
}
