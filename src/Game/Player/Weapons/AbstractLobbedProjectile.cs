namespace Game;

/// <summary>A shot that is thrown and comes down on the floor. As an EX shot it hurts nobody, but blows up when it dies.</summary>
public abstract class AbstractLobbedProjectile : AbstractProjectile
{
    /// <summary>Only an EX shot has one.</summary>
    public WeaponArcProjectileExplosion? exExplosion;

    private float gravity;

    protected bool isEx => exExplosion is not null;

    protected Vector2 velocity { get; set; }

    protected override float DestroyLifetime => 1000;

    protected abstract string ExplosionSound { get; }

    public void Launch(float angle, float speed, float gravity)
    {
        this.StandUpright();
        (velocity, this.gravity) = (MathUtils.AngleToDirection(angle) * speed, gravity);
    }

    protected override void WhenDead()
    {
        if (exExplosion is null)
            return;
        exExplosion.Create(this, new(MeterScoreTracker.Type.Ex));
        PlayHere(ExplosionSound);
        SceneObject.Destroy();
    }

    /// <summary>It has met a floor that carries it.</summary>
    protected abstract void HitGround(SceneObject hit);

    protected void UpdateInAir()
    {
        velocity -= new Vector2(0, gravity * BrimbleTime.FixedDelta);
        transform.Position += new Vector3(velocity * BrimbleTime.FixedDelta, 0);
    }

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase)
    {
        if (!dead && (hit.Get<LevelPlatform>() is null || LandsOn(hit)))
            HitGround(hit);
    }

    protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase)
    {
        if (!dead && LandsOn(hit))
            HitGround(hit);
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        if (!isEx && !dead)
        {
            damageDealer?.SetDamage(Damage);
            damageDealer?.DealDamage(hit);
            AudioManager.Play("player_shoot_hit_brimble");
        }
        base.OnCollisionEnemy(hit, phase);
    }

    // What goes up comes down again.
    protected override void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) { }

    private bool LandsOn(SceneObject hit) => velocity.Y < 0 && hit.Get<LevelPlatform>() is { canFallThrough: false };
}
