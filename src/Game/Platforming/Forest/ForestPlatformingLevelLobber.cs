namespace Game;

/// <summary>A poppy head that lobs its seeds at the players.</summary>
public sealed class ForestPlatformingLevelLobber : PlatformingLevelShootingEnemy
{
    protected override void WhenCreated()
    {
        base.WhenCreated();
        animator!.Play("Idle", 0, Chance.Value);
    }
}

/// <summary>Bursts where it comes down on something firm. What players can drop through, it drops through too.</summary>
public sealed class ForestPlatformingLevelLobberProjectile : BasicProjectile
{
    public ForestPlatformingLevelLobberProjectileExplosion explosionTemplate = null!;

    protected override bool DestroyedAfterLeavingScreen => false;

    private bool IsFalling => _accumulativeGravity > transform.Right.Y * Speed;

    protected override void WhenDead() => SceneObject.Destroy();

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        var isFirm = hit.Get<LevelPlatform>() is { } platform ? !platform.canFallThrough && IsFalling : hit.Tag == nameof(Tags.Ground);
        if (dead || !isFirm)
            return;
        explosionTemplate.Create(transform.Position);
        Die();
    }
}

/// <summary>It hurts for as long as it is seen.</summary>
public sealed class ForestPlatformingLevelLobberProjectileExplosion : Effect
{
    protected override void WhenStarted() => PlayHere("level_lobber_projectile_explosion");
}
