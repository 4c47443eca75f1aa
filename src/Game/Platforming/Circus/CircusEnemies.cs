/*
 * Keeps the health, speeds and delays of the circus enemies, one row for each EnemyID used here.
 * Plain enemies use EnemyProperties as it is, and their components read it through Properties, as
 * the sausage stand does. Those with numbers of their own have a derived row, which components
 * such as the booth and the balloon read straight from the typed field. The rows have no setters
 * for these extra numbers, so they are shared by all enemies of a kind.
 */
namespace Game;

[EnemyRows]
internal static class CircusEnemies
{
    /// <summary>So long a beaten booth or stand goes on bursting.</summary>
    public const float WreckSeconds = 2.5f;

    public static readonly BalloonRow Balloon = new() { ID = EnemyID.balloon, Health = 4 };
    public static readonly PoleBotRow PoleBot = new() { ID = EnemyID.polebot, Health = 20 };
    public static readonly EnemyProperties BallRunner = new() { ID = EnemyID.ballrunner, Health = 12, MoveSpeed = 220 };
    public static readonly EnemyProperties Bell = new() { ID = EnemyID.wind, CanParry = true, MoveSpeed = 50 };
    public static readonly MagicianRow Magician = new() { ID = EnemyID.magician, Health = 48, ProjectileSpeed = 380 };
    public static readonly ArcadeRow Arcade = new() { ID = EnemyID.arcade, Health = 110 };
    public static readonly EnemyProperties Pretzel = new() { ID = EnemyID.pretzel, Health = 16 };
    public static readonly EnemyProperties Hotdog = new() { ID = EnemyID.hotdog, Health = 250, ProjectileSpeed = 420 };

    internal sealed class BalloonRow : EnemyProperties
    {
        public float flyingFishVelocity { get; } = 210;
        /// <summary>
        /// In radians per second, so one full bob takes 2π / 3, about 2.1 seconds.
        /// </summary>
        public float flyingFishSinVelocity { get; } = 3;
        public float flyingFishSinSize { get; } = 2;
    }

    internal sealed class PoleBotRow : EnemyProperties
    {
        public float poleSpeedMovement { get; } = 520;
    }

    internal sealed class MagicianRow : EnemyProperties
    {
        public MinMax magicianAppearDelayRange { get; } = new(0.3f, 0.8f);
    }

    internal sealed class ArcadeRow : EnemyProperties
    {
        public MinMax arcadeAttackDelayInit { get; } = new(0, 0.1f);
        public MinMax arcadeAttackDelay { get; } = new(0.7f, 1.1f);
        public MinMax arcadeBulletReturnDelay { get; } = new(0.45f, 0.6f);
        public int arcadeBulletCount { get; } = 6;
        /// <summary>
        /// Waited after the last dart as well, so a row of six keeps the booth busy for 6 × 0.24 =
        /// 1.44 seconds.
        /// </summary>
        public float arcadeBulletIndividualDelay { get; } = 0.24f;
        public float arcadeBulletSpeed { get; } = 680;
    }
}
