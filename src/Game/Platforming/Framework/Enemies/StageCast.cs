namespace Game;

/// <summary>What the casts of all stages are fitted with.</summary>
public static class StageCast
{
    /// <summary>For <see cref="AbstractPlatformingLevelEnemy.explosionTemplates"/>; 1 hides something as tall as a player.</summary>
    public static PlatformingLevelGenericExplosion[] Bursts(float size = 1) => [PlatformingLevelGenericExplosion.Template(size)];

    /// <summary>The shape of one whose object is at its feet.</summary>
    public static BoxCollider Standing(float width, float height) => new() { Size = new(width, height), Offset = new(0, height / 2) };

    /// <summary>For the end of a set piece. Smaller than a boss's bursts: the play goes on behind them.</summary>
    public static LevelBossDeathExploder Wreckage(float up, float radius, float aside = 0) =>
        new() { offset = new(aside, up), radius = radius, ExplosionTemplateOverride = Effects.Explosion(0.8f) };
}
