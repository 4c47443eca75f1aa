/*
 * Sends icebergs in from the right at delays taken from a pattern, and breaks one when an octopus
 * projectile touches it. The projectile is destroyed along with it.
 */
namespace Game;

/// <summary>Lies in the ferry's way until his knot or his nose breaks it.</summary>
public sealed class HarbourPlatformingLevelIceberg : BasicDamageDealingObject
{
    public Effect explosion = null!;
    public SpriteDeathParts[] deathParts = [];

    /// <summary>Of its picture.</summary>
    public float width;

    /// <summary>
    /// Makes only the sound, the explosion and the pieces; the caller removes the iceberg itself.
    /// </summary>
    public void DeathParts()
    {
        PlayHere("harbour_iceberg_smash");
        explosion.Create(transform.Position);
        foreach (var part in deathParts)
            part.CreatePart(transform.Position);
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Enter || hit.Get<HarbourPlatformingLevelOctoProjectile>() is null)
            return;
        hit.Destroy();
        DeathParts();
        SceneObject.Destroy();
    }
}

public sealed class HarbourPlatformingLevelIcebergSpawner : PlatformingLevelEnemySpawner
{
    private const float BelowMiddle = 100;

    public HarbourPlatformingLevelIceberg[] icebergTemplates = [];
    public string spawnDelayString = "5.5,7.0";

    private PatternCursor delays = null!;

    protected override void StartSpawning() => delays = PatternCursor.AtRandom(spawnDelayString);

    protected override void Spawn()
    {
        SpawnAgainIn(delays.Next().Number);
        var iceberg = icebergTemplates.GetRandom();
        // With a view 1000 wide and a width of 200, it starts 500 + 300 = 800 right of the middle,
        // clear of the edge.
        iceberg.CopyAt(Lookout.View.Center + new Vector2(BrimbleLevelCamera.Current!.Width / 2 + 1.5f * iceberg.width, -BelowMiddle));
    }
}
