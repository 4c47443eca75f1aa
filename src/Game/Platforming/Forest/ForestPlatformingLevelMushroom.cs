namespace Game;

/// <summary>Hides under its cap, and comes up to spit a spore at whoever is near.</summary>
public sealed class ForestPlatformingLevelMushroom : PlatformingLevelShootingEnemy
{
    public void EmergeFromGround() => setDirection(TargetCenter.X > transform.Position.X ? Direction.Right : Direction.Left);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        ForestPlatformingLevelMushroomProjectile.CountAnew();
    }
}

/// <summary>Every third or fourth is pink, whichever mushroom spat it.</summary>
public sealed class ForestPlatformingLevelMushroomProjectile : BasicProjectile
{
    private static int numUntilPink;

    public Effect trailTemplate = null!;
    public MinMax trailPeriod = new(0.08f, 0.14f);
    public float trailMaxOffset = 12;

    protected override float DestroyLifetime => -1;

    internal static void CountAnew() => numUntilPink = ForestEnemies.Mushroom.MushroomPinkNumber.RandomInt();

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DestroyDistance = -1;
        SetParryable(--numUntilPink == 0);
        if (CanParry)
            CountAnew();
        Every(trailPeriod, Trail);
    }

    private void Trail() =>
        trailTemplate.Create(transform.Position - 30 * transform.Right + new Vector3(trailMaxOffset * Chance.PointInDisc(), 0));
}
