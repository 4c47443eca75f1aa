namespace Game;

/// <summary>A clod, or the pink worm.</summary>
public sealed class VeggiesLevelSpit : BasicProjectile
{
    protected override void WhenDead()
    {
        if (CanParry)
            AudioManager.Play("level_veggies_potato_worm_explode");
    }
}
