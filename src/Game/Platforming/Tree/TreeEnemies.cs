/*
 * Holds the fixed numbers for the enemies of the tree as shared static rows, one object to an
 * enemy ID. An enemy that needs more than the common EnemyProperties has a nested row class, whose
 * get-only values are changed at their declaration and not in the initialisers above. The ladybug
 * and the dragonfly read their rows straight from these fields.
 */
using static Game.EnemyProperties;

namespace Game;

[EnemyRows]
internal static class TreeEnemies
{
    public static readonly LadybugRow Ladybug = new()
    {
        ID = EnemyID.ladybug, Health = 4, canJump = true, gravity = 1500, jumpHeight = 250,
    };

    public static readonly WoodpeckerRow Woodpecker = new() { ID = EnemyID.woodpecker, ProjectileDelay = new(2.9f, 2.9f) };

    public static readonly EnemyProperties Beetle = new()
    {
        ID = EnemyID.beetle, Health = 8, MoveLoopMode = LoopMode.DelayAtPoint, MoveSpeed = 330,
    };

    public static readonly EnemyProperties Log = new() { ID = EnemyID.log, ProjectileSpeed = 430 };

    public static readonly EnemyProperties Ember = new()
    {
        ID = EnemyID.dragonflyshot, Health = 4, MoveLoopMode = LoopMode.Once, MoveSpeed = 320,
    };

    public static readonly DragonflyRow Dragonfly = new() { ID = EnemyID.dragonfly, Health = 280, ProjectileDelay = new(0.8f, 0.8f) };

    internal sealed class LadybugRow : EnemyProperties
    {
        public float fastMovement { get; } = 400;
        public float slowMovement { get; } = 200;
    }

    internal sealed class WoodpeckerRow : EnemyProperties
    {
        public float WoodpeckermoveDownTime { get; } = 0.4f;
        public float WoodpeckerWarningDuration { get; } = 0.45f;
        public float WoodpeckerAttackDuration { get; } = 0.9f;
        public float WoodpeckermoveUpTime { get; } = 0.55f;
    }

    internal sealed class DragonflyRow : EnemyProperties
    {
        /// <summary>"R" at a mosquito, "P" at a player.</summary>
        public string dragonFlyAimString { get; } = "R,P,R,R,P,P,R";
        /// <summary>
        /// Seconds of rest, one entry to a volley, while the aims above are used up one to a shot.
        /// </summary>
        public string dragonFlyAtkDelayString { get; } = "1.2,1.8,0.9,1.5";
        public float dragonFlyWarningDuration { get; } = 0.3f;
        /// <summary>
        /// The volley counts up in steps of the projectile delay: 0, 0.7 and 1.4 lie below 2, which
        /// makes three shots. Above 2.1 there would be a fourth.
        /// </summary>
        public float dragonFlyAttackDuration { get; } = 2;
        public float dragonFlyProjectileSpeed { get; } = 470;
        public float dragonFlyProjectileDelay { get; } = 0.7f;
        public float dragonFlyLockDistOffset { get; } = 430;
        public float dragonFlyInitRiseTime { get; } = 0.9f;
    }
}
