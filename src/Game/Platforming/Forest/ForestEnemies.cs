/*
 * Keeps the figures for the forest's enemies, one shared row to an enemy, matched by ID to the _id
 * set in ForestCast. The blob and the acorn need values of their own, so they have row types
 * derived from EnemyProperties. Their code reads those extra values straight from the static
 * fields here, which is why the fields carry the derived types.
 */
using static Game.EnemyProperties;

namespace Game;

[EnemyRows]
internal static class ForestEnemies
{
    public static readonly BlobRow Blob = new() { ID = EnemyID.blob_runner, Health = 8, MoveSpeed = 210 };

    public static readonly EnemyProperties Grunt = new()
    {
        ID = EnemyID.flower_grunt, Health = 4, MoveSpeed = 260, floatSpeed = 230,
        canJump = true, gravity = 2000, jumpHeight = 150, jumpLength = 340,
    };

    /// <summary>
    /// With a gravity of 0 the spore flies straight along its aim.
    /// </summary>
    public static readonly EnemyProperties Mushroom = new()
    {
        ID = EnemyID.mushroom, Health = 28,
        ProjectileAimMode = AimMode.AimedAtPlayer, ProjectileSpeed = 400, ProjectileGravity = 0, ProjectileDelay = new(1.3f, 1.5f),
    };

    // The further, the flatter and harder.
    public static readonly EnemyProperties Lobber = new()
    {
        ID = EnemyID.lobber, Health = 36,
        ProjectileAimMode = AimMode.ArcAimedAtPlayer, ProjectileGravity = 1500, ProjectileDelay = new(1.7f, 2),
        ArcProjectileMinAngle = 86, ProjectileAngle = 60, ArcProjectileMinSpeed = 950, ProjectileSpeed = 1180,
    };

    /// <summary>
    /// The speed of the leap is not kept here but in the chomper component's own field, which
    /// ForestCast sets.
    /// </summary>
    public static readonly EnemyProperties Chomper = new() { ID = EnemyID.chomper, Health = 60 };

    public static readonly EnemyProperties Spiker = new() { ID = EnemyID.spiker, Health = 40, CanParry = true, MoveSpeed = 170 };

    public static readonly AcornRow Acorn = new() { ID = EnemyID.acorn, Health = 4 };

    /// <summary>
    /// The delay paces the mill; the acorns it sends take their health and speeds from the row
    /// above.
    /// </summary>
    public static readonly EnemyProperties AcornMaker = new() { ID = EnemyID.acornmaker, Health = 250, ProjectileDelay = new(1.1f, 1.3f) };

    /// <summary>Two who walk, and wait for a part.</summary>
    public static readonly EnemyProperties BlueGoblin = new() { ID = EnemyID.blue_goblin }, PinkGoblin = new() { ID = EnemyID.pink_goblin };

    /// <summary>
    /// The whole time down adds up from these values and the puppet's clips: 0.42 to melt, 2 to 3
    /// lying, 0.5 stirring and 0.45 to rise, so about 3.4 to 4.4 seconds.
    /// </summary>
    internal sealed class BlobRow : EnemyProperties
    {
        public MinMax BlobRunnerMeltDelay { get; } = new(2, 3);
        public float BlobRunnerUnmeltLoopTime { get; } = 0.5f;
    }

    internal sealed class AcornRow : EnemyProperties
    {
        /// <summary>
        /// Serves both the rise out of a chimney and the level flight.
        /// </summary>
        public float AcornFlySpeed { get; } = 500;
        public float AcornDropSpeed { get; } = 500;
        public float AcornPropellerSpeed { get; } = 300;
    }
}
