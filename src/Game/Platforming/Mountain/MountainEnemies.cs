/*
 * Holds the numbers of the mountain's enemies, one row for each EnemyID. The same IDs are set on
 * the templates in MountainCast, which is how a row and its creature belong together. Common
 * values are set on the rows themselves, while values that only one kind has lie in a class
 * derived from EnemyProperties.
 */
namespace Game;

[EnemyRows]
internal static class MountainEnemies
{
    public static readonly EnemyProperties Satyr = new()
    {
        ID = EnemyID.satyr, Health = 8, MoveSpeed = 270, canJump = true, gravity = 2000, jumpHeight = 400, jumpLength = 140,
    };

    /// <summary>
    /// The big one takes three times the damage of the small one, 24 against 8, but is slower.
    /// </summary>
    public static readonly EnemyProperties Mudman = new() { ID = EnemyID.mudman, Health = 24, MoveSpeed = 120 };
    public static readonly EnemyProperties SmallMudman = new() { ID = EnemyID.smallmudman, Health = 8, MoveSpeed = 170 };

    /// <summary>
    /// Declared as DragonRow, so that its own values can be read without a cast.
    /// </summary>
    public static readonly DragonRow Dragon = new()
    {
        ID = EnemyID.dragon, Health = 20, MushroomPinkNumber = new(2, 4),
        ProjectileAimMode = EnemyProperties.AimMode.AimedAtPlayer, ProjectileSpeed = 430, ProjectileGravity = 0,
    };

    /// <summary>
    /// Has a MoveSpeed of 0, so its movement has to come from floatSpeed and the times in MinerRow.
    /// </summary>
    public static readonly MinerRow Miner = new() { ID = EnemyID.miner, Health = 40, MoveSpeed = 0, floatSpeed = 620 };
    public static readonly FanRow Fan = new() { ID = EnemyID.fan, Health = 70 };
    public static readonly FlamerRow Flamer = new() { ID = EnemyID.flamer, Health = 36 };
    public static readonly WallRow Wall = new() { ID = EnemyID.wall, Health = 250 };

    /// <summary>
    /// These properties have no setter, so the row above cannot change them: a new value goes here,
    /// and holds for each DragonRow.
    /// </summary>
    internal sealed class DragonRow : EnemyProperties
    {
        public float dragonTimeIn { get; } = 1.1f;
        public float dragonTimeOut { get; } = 0.9f;
        public float dragonLeaveDelay { get; } = 0.8f;
    }

    internal sealed class MinerRow : EnemyProperties
    {
        public float minerShootSpeed { get; } = 480;
        public float minerDistance { get; } = 440;
        public float minerDescendTime { get; } = 0.8f;
        public float minerRopeAscendTime { get; } = 0.9f;
        public MinMax minerShotDelay { get; } = new(0.5f, 0.9f);
    }

    internal sealed class FanRow : EnemyProperties
    {
        public float fanVelocity { get; } = 250;

        /// <summary>The length of a blow.</summary>
        public MinMax fanWaitTime { get; } = new(2, 2.6f);
    }

    internal sealed class FlamerRow : EnemyProperties
    {
        public float flamerCirSpeed { get; } = 2.1f;
        public MinMax flamerXSpeed { get; } = new(18, 26);
    }

    /// <summary>
    /// The delay is a range and the rest are fixed, so only the pause between attacks can vary.
    /// </summary>
    internal sealed class WallRow : EnemyProperties
    {
        public float wallFaceTravelTime { get; } = 1.7f;
        public MinMax wallAttackDelay { get; } = new(1.4f, 1.9f);
        public float wallProjectileXSpeed { get; } = 300;
        public float wallProjectileYSpeed { get; } = 210;
        public float wallProjectileGravity { get; } = 1300;
    }
}
