namespace Game;

/// <summary>A bundle of rockets. Shot to pieces, it lets them go the ways they point.</summary>
public sealed class DragonLevelPotion : AbstractProjectile
{
    public PotionType type;
    public BasicProjectile bulletTemplate = null!;

    private LevelProperties.Dragon.Potions properties = null!;
    private Vector2 velocity;

    public enum PotionType { Horizontal, Vertical, Both }

    /// <param name="rotation">Of its flight. The bundle stays upright, so that its rockets can be trusted.</param>
    public void Init(float rotation, LevelProperties.Dragon.Potions tuning)
    {
        (properties, velocity) = (tuning, MathUtils.AngleToDirection(rotation) * tuning.potionSpeed);
        transform.SetScale(tuning.potionScale, tuning.potionScale);
        GiveHealth(tuning.potionHP, Burst, survivesZero: true);
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        transform.Position2D += velocity * BrimbleTime.Delta;
    }

    private void Burst()
    {
        float[] angles = type switch
        {
            PotionType.Horizontal => [0, 180],
            PotionType.Vertical => [90, -90],
            _ => [0, 180, 90, -90],
        };
        foreach (var angle in angles)
            bulletTemplate.Create(transform.Position2D, angle, new Vector2(properties.explosionBulletScale), properties.spitBulletSpeed);
        PlayHere("level_dragon_potion_burst");
        Die();
    }
}
