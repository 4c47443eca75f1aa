/*
 * Holds the numbers that balance the funhouse enemies, one row for each kind, joined to the
 * objects built in FunhouseCast by EnemyID. Kinds that need more than the common properties have a
 * row class of their own below, whose defaults apply unless a row sets another value. A new enemy
 * needs both a row here and the same ID on its template.
 */
namespace Game;

[EnemyRows]
internal static class FunhouseEnemies
{
    public static readonly WallRow CarWall = new() { ID = EnemyID.funhousewall, Health = 260 };

    /// <summary>
    /// Compared with the defaults that CarWall keeps, this wall shoots more often, with slower
    /// projectiles (330 against 380), and holds its mouth open for 1.2 seconds in place of 1.7.
    /// </summary>
    public static readonly WallRow TongueWall = new()
    {
        ID = EnemyID.funwall2, Health = 220, funWallProjectileSpeed = 330, funWallMouthOpenTime = 1.2f,
        funWallTopDelayRange = new(1.8f, 2.8f), funWallBottomDelayRange = new(2.2f, 3.2f),
    };

    /// <summary>
    /// Ducks and ducklings share the speed 230 so that a row keeps its spacing; change both
    /// together.
    /// </summary>
    public static readonly EnemyProperties Duck = new() { ID = EnemyID.duck, Health = 24, MoveSpeed = 230 };

    public static readonly EnemyProperties Duckling = new() { ID = EnemyID.miniduck, Health = 4, MoveSpeed = 230 };

    public static readonly EnemyProperties Rocket = new() { ID = EnemyID.rocket, Health = 8, MoveSpeed = 240 };

    public static readonly JackRow Jack = new() { ID = EnemyID.jack, Health = 4 };

    public static readonly BoxRow JackinBox = new() { ID = EnemyID.jackinbox, Health = 12, ProjectileSpeed = 520 };

    /// <summary>Its speed is the seconds for a move up or down.</summary>
    public static readonly TubaRow Tuba = new() { ID = EnemyID.tuba, Health = 70, MoveSpeed = 1.5f, ProjectileSpeed = 400 };

    public static readonly CannonRow StarCannon = new() { ID = EnemyID.starcannon, Health = 40, MoveSpeed = 130 };

    /// <summary>
    /// Only members with init can differ between the two walls; the car and tongue values are fixed
    /// for both.
    /// </summary>
    internal sealed class WallRow : EnemyProperties
    {
        public MinMax funWallTopDelayRange { get; init; } = new(2.2f, 3.4f);
        public MinMax funWallBottomDelayRange { get; init; } = new(2.8f, 4);
        public float funWallProjectileSpeed { get; init; } = 380;
        public float funWallMouthOpenTime { get; init; } = 1.7f;
        public MinMax funWallCarDelayRange { get; } = new(0.5f, 1);
        public float funWallCarSpeed { get; } = 560;
        public MinMax funWallTongueDelayRange { get; } = new(0.6f, 1.1f);
        public float funWallTongueLoopTime { get; } = 1.3f;
    }

    internal sealed class JackRow : EnemyProperties
    {
        public float jackLaunchVelocity { get; } = 420;
        public float jackHomingMoveSpeed { get; } = 220;
        public float jackRotationSpeed { get; } = 2.6f;
        public float jacktimeBeforeHoming { get; } = 0.7f;
        public float jackEaseTime { get; } = 0.8f;
        public float jacktimeBeforeDeath { get; } = 3;
    }

    internal sealed class BoxRow : EnemyProperties
    {
        /// <summary>
        /// Of the eight entries L comes three times and R once, so the sides are not equally
        /// frequent.
        /// </summary>
        public string jackinDirectionString { get; } = "U,L,D,L,R,D,U,L";
        public MinMax jackinAppearDelay { get; } = new(0.9f, 1.3f);
        public MinMax jackinDeathAppearDelay { get; } = new(2.5f, 3);
        public float jackinShootDelay { get; } = 0.3f;
    }

    internal sealed class TubaRow : EnemyProperties
    {
        public float tubaInitialDelay { get; } = 0.1f;
        public MinMax tubaMainDelayRange { get; } = new(0.4f, 0.9f);
        public int tubaACount { get; } = 4;
    }

    internal sealed class CannonRow : EnemyProperties
    {
        public float cannonShotDelay { get; } = 0.6f;
        public float cannonSpeed { get; } = 380;
        public float bulletDeathTime { get; } = 1.2f;
    }
}
