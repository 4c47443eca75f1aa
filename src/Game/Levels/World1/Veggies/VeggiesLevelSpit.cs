namespace Game;

/// <summary>A clod, or the pink worm.</summary>
public sealed class VeggiesLevelSpit : BasicProjectile
{
    public override void Die()
    {
        if (CanParry)
            AudioManager.Play("level_veggies_potato_worm_explode");
        base.Die();
    }
}
