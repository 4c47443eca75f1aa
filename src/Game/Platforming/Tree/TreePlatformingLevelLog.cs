namespace Game;

/// <summary>One storey of a tower. It spits when the tower says so, and breaks only when the tower says so.</summary>
public sealed class TreePlatformingLevelLog : AbstractPlatformingLevelEnemy
{
    public BasicProjectile projectile = null!;
    public Effect projectilePuff = null!;

    /// <summary>Its mouth.</summary>
    public Transform root = null!;
    public SpriteDeathParts[] parts = [];
    public bool canShoot;

    /// <summary>How long the tower rests after this one has spat.</summary>
    public float shootDelay;
    public string pinkString = "";

    private PatternCursor pinkPattern = null!;
    private bool facingRight;

    public Vector2 Size => Get<BoxCollider>()!.Size;

    public void SetDirection(bool isRight) => transform.Face(right: facingRight = isRight);

    public void OnShoot()
    {
        PlayIfNear("level_platform_logface_attack");
        animator!.SetTrigger("OnShoot");
    }

    public void Shoot()
    {
        var speed = Properties.ProjectileSpeed;
        projectile.Create(root.Position2D, 180, facingRight ? -speed : speed).SetParryable(pinkPattern.Next().Letter == 'P');
        projectilePuff.Create(root.Position);
    }

    /// <summary>Its own health breaks nothing, but whoever shoots it away has harmed somebody.</summary>
    public void Suffer(DamageDealer.DamageInfo info) => OnDamageTaken(info);

    public void KillLog()
    {
        PlayHere("level_platform_logface_death");
        foreach (var part in parts)
            part.CreatePart(transform.Position);
        base.Die();
    }

    protected override void Die() { }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        pinkPattern = PatternCursor.AtRandom(pinkString);
        animator!.Play("Idle", 0, Chance.Value);
    }
}
