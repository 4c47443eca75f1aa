namespace Game;

/// <summary>Falls from the roof and grows where it lands: A a venus, B a chomper, C, which is pink, a mini flower.</summary>
public sealed class FlowerLevelEnemySeed : AbstractProjectile
{
    /// <summary>In the order of the puppet's "Type".</summary>
    private const string Types = "BAC";

    public FlowerLevelPlant homingVenusFlyTrapSpawn = null!, chomperSpawn = null!, miniFlowerSpawn = null!;

    /// <summary>In the bud at the end of its stalk.</summary>
    public Transform spawnPoint = null!;

    private FlowerLevelFlower parent = null!;
    private int fallingSpeed;
    private char type;

    /// <summary>If not, it grows nothing; a C grows a venus.</summary>
    private bool isActive;

    private FlowerLevelPlant plant => type switch { 'B' => chomperSpawn, 'C' => miniFlowerSpawn, _ => homingVenusFlyTrapSpawn };

    public void OnSeedSpawn(FlowerLevelFlower parent, char type, bool isActive)
    {
        (this.parent, this.type, this.isActive) = (parent, type, isActive);
        fallingSpeed = parent.tuning.enemyPlants.fallingSeedSpeed;
        transform.SetScale(x: Rand.PosOrNeg());
        animator!.SetInt("Type", Types.IndexOf(type, StringComparison.Ordinal));
        SetParryable(type == 'C');
        EndWithBoss(Die);
    }

    public void OnSpawnPlant()
    {
        if (isActive)
            plant.CopyAt(type == 'B' ? transform.Position2D : spawnPoint.Position2D).Sprout(parent, transform.LocalScale.X);
        isActive = false;
    }

    public override void Die()
    {
        fallingSpeed = 0;
        parent.OnMiniFlowerDeath();
        base.Die();
    }

    protected override void EachStep()
    {
        transform.AddPosition(y: -fallingSpeed * BrimbleTime.FixedDelta);
        base.EachStep();
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (hit.Get<FlowerLevelFlowerDamageRegion>() is not null)
        {
            // The mini flower that was to grow from it must not keep the next one waiting.
            if (isActive && type == 'C')
                parent.OnMiniFlowerDeath();
            Remove();
        }
        else if (fallingSpeed > 0 && hit.Get<FlowerLevelPlant>()?.GetType() == plant.GetType())
            isActive = false;
    }

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase)
    {
        if (fallingSpeed == 0)
            return;
        fallingSpeed = 0;
        transform.SetPosition(y: Level.Current!.Ground);
        SetParryable(false);
        if (!isActive && type == 'C')
            (type, isActive) = ('A', true);
        animator!.SetTrigger(isActive ? "Landed" : "OnDeath");
    }
}
