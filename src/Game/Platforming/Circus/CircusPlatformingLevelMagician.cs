namespace Game;

/// <summary>A conjuror on his own poster: it unrolls overhead, he casts one star, watches it to its end and rolls up again.</summary>
public sealed class CircusPlatformingLevelMagician : AbstractPlatformingLevelEnemy
{
    /// <summary>In the world: he comes while his player is between these.</summary>
    public float startPos, endPos;
    public Vector2[] spawnPoints = [];
    public CircusPlatformingLevelMagicianBullet projectile = null!;

    private CircusPlatformingLevelMagicianBullet? projectileInstance;
    private bool attackTrigger, disappearTrigger;

    private static MinMax AppearDelay => CircusEnemies.Magician.magicianAppearDelayRange;

    protected override bool ComesLater => true;

    public void Attack() => attackTrigger = true;

    public void Disappear() => disappearTrigger = true;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(appear_cr());
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        projectileInstance?.OnProjectileDeath -= OnProjectileDeath;
    }

    private IEnumerator<Wait> appear_cr()
    {
        yield return WaitFor(0.2f);
        var player = new PlayerTarget();
        yield return WaitUntil(() => player.Position.X >= startPos);
        player.PickNext();
        yield return WaitFor(AppearDelay);
        while (true)
        {
            // Appear
            yield return WaitUntil(() => Enabled && player.Position.X >= startPos && player.Position.X <= endPos);
            (transform.Position2D, IsThere) = (spawnPoints.GetRandom(), true);
            animator!.Play("Appear");

            // Cast, but never from the wings
            yield return WaitUntil(() => attackTrigger && Lookout.IsAbreast(transform.Position2D));
            player = new(PlayerManager.GetFirst());
            var aim = transform.Position2D.AngleTo(player.Center);
            projectileInstance = projectile.CopyAt(transform.Position2D);
            (projectileInstance.transform.Angle, projectileInstance.Speed) = (aim, Properties.ProjectileSpeed);
            projectileInstance.OnProjectileDeath += OnProjectileDeath;

            // Vanish. The limit is drawn anew each frame, so long waits are rare.
            yield return WaitUntil(() => disappearTrigger);
            attackTrigger = disappearTrigger = IsThere = false;
            for (var t = 0f; t < AppearDelay.RandomFloat(); t += BrimbleTime.Delta)
                yield return Wait.Frame;
        }
    }

    private void OnProjectileDeath() => animator!.SetTrigger("EndAttack");
}

/// <summary>It ends only where it hits something or leaves the picture.</summary>
public sealed class CircusPlatformingLevelMagicianBullet : BasicProjectile
{
    public Transform puffs = null!;

    public event Action? OnProjectileDeath;

    protected override float DestroyLifetime => 0;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DestroyDistance = 0;
        PlayLoopHere("circus_magician_magic_loop");
        puffs.SetScale(Rand.PosOrNeg(), Rand.PosOrNeg());
    }

    protected override void WhenDestroyed()
    {
        OnProjectileDeath?.Invoke();
        base.WhenDestroyed();
    }
}
