namespace Game;

/// <summary>What grows from her seeds. It has health of its own, ends with her, and drops two petals as it goes.</summary>
public abstract class FlowerLevelPlant : AbstractLevelEntity
{
    private const float PetalScatter = 10, SecondPetalBelow = 50;

    public FlowerLevelPetal petalA = null!, petalB = null!;
    public float petalHeight = 70;

    protected FlowerLevelFlower parent { get; private set; } = null!;

    protected LevelProperties.Flower.EnemyPlants properties { get; private set; } = null!;

    protected abstract int Health { get; }

    /// <param name="side">1 if it looks to the left first, -1 to the right.</param>
    public void Sprout(FlowerLevelFlower parent, float side)
    {
        (this.parent, properties) = (parent, parent.tuning.enemyPlants);
        Live(side);
        EndWithBoss(GiveHealth(Health, Die).Kill);
    }

    public void SpawnPetals()
    {
        var place = transform.Position + Vector3.UnitY * (petalHeight + Chance.Float(-PetalScatter, PetalScatter));
        petalA.Create(place);
        petalB.Create(place - Vector3.UnitY * SecondPetalBelow);
    }

    protected abstract void Live(float side);

    protected virtual void Die()
    {
        StopAllRoutines();
        IsSolid = false;
        animator!.Play("Death");
    }
}

/// <summary>Sits on the floor and snaps.</summary>
public sealed class FlowerLevelChomperSeed : FlowerLevelPlant
{
    protected override int Health => properties.chomperPlantHP;

    protected override void Live(float side) => transform.SetScale(x: side);

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (hit.Get<FlowerLevelFlowerDamageRegion>() is not null)
            ownHealth?.Hit(1);
    }
}
