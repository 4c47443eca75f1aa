namespace Game;

/// <summary>A cocktail umbrella that flutters out of the coffin's foot.</summary>
public sealed class BatLevelMiniBat : BasicSineProjectile
{
    /// <param name="way">-1 mirrors its path to the left.</param>
    public void Init(LevelProperties.Bat.MiniBats properties, float angle, int way)
    {
        Init(way * angle, way * properties.speedX, properties.speedY, properties.yMinMax);
        transform.SetScale(x: -way);
        GiveHealth(properties.HP, Die, survivesZero: true);
        EndWithBoss(Die);
    }
}
