using System.Reflection;

namespace Game;

/// <summary>A row of the enemy table: what any kind may need. A kind with numbers of its own derives its row from this one.</summary>
public class EnemyProperties : Asset
{
    public enum LoopMode
    {
        PingPong,
        Repeat,
        Once,
        DelayAtPoint,
    }

    public enum AimMode
    {
        AimedAtPlayer,
        ArcAimedAtPlayer,
        Straight,
        Spread,
        Arc,
    }

    public required EnemyID ID { get; init; }
    public float Health { get; init; } = 1;
    public bool CanParry { get; init; }

    // Moving
    public LoopMode MoveLoopMode { get; init; }
    public float MoveSpeed { get; init; } = 500;
    public bool canJump { get; init; }
    public float gravity { get; init; } = 1200;
    public float floatSpeed { get; init; } = 400;
    public float jumpHeight { get; init; } = 200;
    public float jumpLength { get; init; } = 500;

    // Shooting. Speed and angle are the upper ends of a lob's ranges.
    public AimMode ProjectileAimMode { get; init; } = AimMode.Straight;
    public bool ProjectileParryable { get; init; }
    public float ProjectileSpeed { get; init; } = 500;
    public float ArcProjectileMinSpeed { get; init; } = 250;
    public float ProjectileAngle { get; init; }
    public float ArcProjectileMinAngle { get; init; }
    public float ProjectileGravity { get; init; } = 15;
    public float ProjectileStoneTime { get; init; }
    public MinMax ProjectileDelay { get; init; } = new(1, 1);

    /// <summary>For shots of which every so many is pink.</summary>
    public MinMax MushroomPinkNumber { get; init; } = new(3, 5);
}

/// <summary>Marks the class whose public static fields are a stage's rows of the enemy table.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EnemyRowsAttribute : Attribute;

/// <summary>The enemy table, gathered from the folders of the stages.</summary>
public static class EnemyDatabase
{
    private static readonly EnemyProperties defaultProperties = new() { ID = EnemyID.Undefined };

    private static readonly Dictionary<EnemyID, EnemyProperties> enemyProperties = typeof(EnemyDatabase).Assembly.GetTypes()
        .Where(static type => type is { IsAbstract: true, IsSealed: true } && type.IsDefined(typeof(EnemyRowsAttribute)))
        .SelectMany(static rows => rows.GetFields(BindingFlags.Public | BindingFlags.Static))
        .Select(static row => row.GetValue(null))
        .OfType<EnemyProperties>()
        .ToDictionary(static row => row.ID);

    public static EnemyProperties? GetProperties(EnemyID id)
    {
        if (enemyProperties.TryGetValue(id, out var row))
            return row;
        var isUndefined = id == EnemyID.Undefined;
        Log.Warning(isUndefined ? "Enemy ID is Undefined. Set enemy type before continuing!" : $"Enemy ID '{id}' not setup!");
        return isUndefined ? null : defaultProperties;
    }
}
