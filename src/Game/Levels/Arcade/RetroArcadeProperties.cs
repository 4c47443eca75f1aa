/*
 * Defines the shape of the arcade fight's tuning: one record of values for each kind of wave, and
 * a State that bundles them with a name and a health trigger. GetMode picks the builder for the
 * difficulty, and the resulting states go to the base class. RetroArcadeLevel reads the name of
 * the current state to start a wave, and entities derived from Entity work against the same
 * properties.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>No shot touches this health: each wave that is cleared takes it down to the next.</summary>
    public sealed partial class RetroArcade(int hp, Level.GoalTimes goalTimes, RetroArcade.State[] states)
        : AbstractLevelProperties<RetroArcade.State, RetroArcade.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// RetroArcadeLevel.StartStateRoutine maps these names to waves. A new name needs an arm
        /// there too, or the switch gives null and no wave starts, as with Generic.
        /// </summary>
        public enum States { Main, Generic, Caterpillar, Robots, PaddleShip, QShip, UFO, Toad, Worm, Aliens }

        /// <summary>
        /// The numbers in shotColumnPattern depend on numColumns, so change the two together.
        /// </summary>
        public record Aliens(
            float hp,
            float moveTime, float moveTimeDecrease, // From turn to turn, and less for each that has died.
            int numColumns,
            MinMax shotRate, float shotRateDecrease, float randomShotAverageTime,
            string[] shotColumnPattern, // Columns from 1.
            float bulletSpeed,
            MinMax bonusAppearTime, int bonusAppearCount, float bonusMoveSpeed,
            float pointsGained, float pointsBonus) : AbstractLevelPropertyGroup;

        /// <summary>
        /// There is no separate count of segments: the length of bodyParts gives it.
        /// </summary>
        public record Caterpillar(
            float hp, float moveTime, float moveTimeDecrease,
            int[] bodyParts, // The kinds behind the head.
            float shotSpeed, int dropCount,
            int spiderCount, float spiderSpeed, MinMax spiderPathY, int spiderNumZigZags,
            float pointsGained, float pointsBonus) : AbstractLevelPropertyGroup;

        /// <summary>
        /// robotWaves and robotColorPattern run in parallel, one text per phase. Within a phase
        /// commas part the robots and dashes the three orbiters of one robot, so "1-2-2,2-2-1"
        /// suits the phase "1,3".
        /// </summary>
        public record Robots(
            float mainRobotHp,
            string mainRobotShootString, // Each robot keeps one of these waits.
            float mainRobotShootSpeed, bool mainRobotShotBounce, float mainRobotMoveSpeed, MinMax mainRobotY,
            float smallRobotHp, MinMax smallRobotAttackDelay, float smallRobotShootSpeed,
            float smallRobotRotationSpeed, float smallRobotRotationDistance,
            MinMax bonusDelay, int bonusCount, float bonusMoveSpeed, float bonusHp,
            float pointsGained, float pointsBonus,
            string[] robotWaves, // Places from 1, a text for each phase.
            float[] robotsXPositions,
            string[] robotColorPattern) : AbstractLevelPropertyGroup; // Three kinds of orbiter for each robot of a phase.

        public record PaddleShip(float hp, MinMax ySpeed, float xSpeed, float pointsGained, float pointsBonus) : AbstractLevelPropertyGroup;

        public record QShip(
            float moveSpeed, int numSpinningTiles, MinMax tileRotationSpeed, float tileRotationDistance,
            float shotSpreadAngle, float shotSpeed, float maxXPos, float yPos, float hp,
            float tentacleWarningDuration, MinMax tentacleSpawnRange, float tentacleSpeed,
            float pointsGained, float pointsBonus) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Ranges such as shotRate may have a first value greater than the second, so do not sort
        /// them.
        /// </summary>
        public record UFO(
            float projectileSpeed, // The turrets travel by it too.
            MinMax shotRate, int turretCount, float hp,
            float moleSpeed, float moleWarningDelay, float moleAttackSpeed,
            float pointsGained, float pointsBonus,
            float initialPositionX, float[] cyclePositionX, int alienYPosition) : AbstractLevelPropertyGroup;

        public record Toad(
            float hp, MinMax initialAttackDelay, float attackDelay, float attackDelayDecrease, float shotSpeed,
            float carSpeed,
            string carTypes, // R plain, M with a missile.
            float carDelay, float missileSpeed) : AbstractLevelPropertyGroup;

        public record Worm(
            MinMax moveSpeed, float rocketSpeed, float rocketSpawnDelay, float rocketBrokenPieceSpeed, float hp, float tongueRotateSpeed,
            float pointsGained) : AbstractLevelPropertyGroup;

        /// <summary>
        /// RetroArcadeLevel copies this once, from the state current when the level starts. A
        /// different value in a later state would not reach ACCURACY_BONUS.
        /// </summary>
        public record General(float accuracyBonus) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Rounds fills this by position, so a new group must go into the same place there. Each
        /// state holds a full set of groups, which lets an actor read its own without asking which
        /// wave is on.
        /// </summary>
        public record State(
            float healthTrigger, States stateName, Aliens aliens, Caterpillar caterpillar, Robots robots,
            PaddleShip paddleShip, QShip qShip, UFO uFO, Toad toad, Worm worm, General general)
            : AbstractLevelState<States>(healthTrigger, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<RetroArcade>;

        /// <summary>
        /// Builds new properties at each call, so no two fights share a health count. A mode
        /// without a builder gets no health and no states instead of an exception.
        /// </summary>
        public static RetroArcade GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };
    }
}
