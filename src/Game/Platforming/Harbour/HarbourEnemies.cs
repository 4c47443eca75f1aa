/*
 * Holds the tuning of the harbour's enemies, one shared static row for each EnemyID used here. An
 * enemy that needs values of its own gets a nested subclass with get-only defaults, and its
 * behaviour reads them straight from the row, as the clam does through HarbourEnemies.Clam.
 */
using static Game.EnemyProperties;

namespace Game;

[EnemyRows]
internal static class HarbourEnemies
{
    public static readonly EnemyProperties Urchin = new() { ID = EnemyID.urchin, Health = 16, MoveSpeed = 170 };

    public static readonly EnemyProperties Crab = new() { ID = EnemyID.crab, MoveSpeed = 170 };

    public static readonly EnemyProperties Barnacle = new()
    {
        ID = EnemyID.barnacle, Health = 32,
        ProjectileAimMode = AimMode.ArcAimedAtPlayer, ProjectileGravity = 1300, ProjectileDelay = new(1.8f, 2.2f),
        ArcProjectileMinAngle = 85, ProjectileAngle = 52, ArcProjectileMinSpeed = 720, ProjectileSpeed = 980,
    };

    public static readonly EnemyProperties Starfish = new() { ID = EnemyID.starfish, Health = 8 };

    public static readonly FishRow Fish = new() { ID = EnemyID.flyingfish, Health = 4 };

    public static readonly KrillRow Krill = new() { ID = EnemyID.krill, Health = 4 };

    public static readonly LobsterRow Lobster = new() { ID = EnemyID.lobster, Health = 130 };

    // The delay is also its time under water.
    public static readonly ClamRow Clam = new()
    {
        ID = EnemyID.clam, Health = 20,
        ProjectileAimMode = AimMode.AimedAtPlayer, ProjectileSpeed = 280, ProjectileGravity = 0, ProjectileDelay = new(1.6f, 2.2f),
    };

    internal sealed class FishRow : EnemyProperties
    {
        public float flyingFishVelocity { get; } = 280;
        /// <summary>
        /// Radians a second: at 4.5 a full wave takes 2π / 4.5, about 1.4 seconds.
        /// </summary>
        public float flyingFishSinVelocity { get; } = 4.5f;
        /// <summary>
        /// Scales the vertical speed, not the height, so a faster phase also makes the wave
        /// shallower.
        /// </summary>
        public float flyingFishSinSize { get; } = 2.6f;
    }

    internal sealed class KrillRow : EnemyProperties
    {
        /// <summary>
        /// Given as a size; the krill negates it to leap left.
        /// </summary>
        public MinMax krillVelocityX { get; } = new(220, 320);
        public MinMax krillVelocityY { get; } = new(1050, 1180);
        public float krillLaunchDelay { get; } = 0.5f;
        public float krillGravity { get; } = 1200;
    }

    internal sealed class LobsterRow : EnemyProperties
    {
        public float lobsterY { get; } = HarbourScene.LowPier;
        public float lobsterSpeed { get; } = 400;
        public float lobsterWarningTime { get; } = 0.7f;
        public float lobsterOffscreenTime { get; } = 0.8f;
        public float lobsterTuckTime { get; } = 4;
    }

    internal sealed class ClamRow : EnemyProperties
    {
        public float ClamTimeSpeedUp { get; } = 0.8f;
        public float ClamTimeSpeedDown { get; } = 1;
        /// <summary>
        /// Height at the top of the rise, read once for each rise.
        /// </summary>
        public MinMax ClamMaxPointRange { get; } = new(-740, -700);
        /// <summary>
        /// Shots allowed in one rise, since Hide sets the count back to zero.
        /// </summary>
        public int ClamShotCount { get; } = 1;
        /// <summary>
        /// Comes on top of ProjectileDelay: a clam shot down stays away for 5.1 to 7.2 seconds
        /// after its fall.
        /// </summary>
        public MinMax ClamDespawnDelayRange { get; } = new(3.5f, 5);
    }
}
