/*
 * Holds the tuning of the clam fight as nested records, one for each kind of action, gathered in a
 * State. GetMode builds the set for a difficulty, and the clam reads her groups through the
 * current state. The comma-separated strings are lists that she steps through with pattern
 * cursors, starting at random places.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class AirshipClam(int hp, Level.GoalTimes goalTimes, AirshipClam.State[] states)
        : AbstractLevelProperties<AirshipClam.State, AirshipClam.Pattern, AirshipClam.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        /// <summary>
        /// The level starts nothing for Uninitialized.
        /// </summary>
        public enum Pattern { Spit, Barnacles, Uninitialized }

        public record Spit(
            float movementSpeedScale, // Of her sway, whether she spits or not.
            float bulletSpeed, float preShotDelay, string attackDelayString, float initialShotDelay) : AbstractLevelPropertyGroup;

        /// <summary>The gravities are added in every step; a plain barnacle has that of a parried one.</summary>
        public record Barnacles(
            float initialArcMovementX, float initialArcMovementY, float initialGravity,
            float parryArcMovementX, float parryArcMovementY, float parryGravity,
            float rollingSpeed,
            string typeString, // R regular, P pink.
            string attackDelayString,
            float barnacleScale,
            MinMax attackDuration) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The shot string gives the number of pearls in each burst. Both preShotDelay and
        /// bulletRepeatDelay include the clam's aiming time, so neither should be under 0.4.
        /// </summary>
        public record ClamOut(float bulletSpeed, float bulletRepeatDelay, string shotString, float bulletMainDelay, float preShotDelay)
            : AbstractLevelPropertyGroup;

        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName, Spit spit, Barnacles barnacles, ClamOut clamOut)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        public abstract class Entity : AbstractLevelEntity<AirshipClam>;

        /// <summary>
        /// Only Normal has a real fight, and the level forces that mode.
        /// </summary>
        public static AirshipClam GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Normal => new(200, new(120, 120, 120), [Fight()]),
            Level.Mode.Easy or Level.Mode.Hard => new(100, new(120, 120, 120), [Dummy()]),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Barnacles is the only pattern in the order, yet the spit group still matters: her sway
        /// takes its speed from there. An unparried pink barnacle starts at 650 and loses 24 a
        /// step, so it begins to fall after 28 steps; a parried one starts at 850, loses 20 and
        /// takes 43.
        /// </summary>
        private static State Fight() => new(10, [[Pattern.Barnacles]], States.Main,
            new(movementSpeedScale: 1.3f, bulletSpeed: 450, preShotDelay: 1, attackDelayString: "10,5,8,7,15", initialShotDelay: 2),
            new(initialArcMovementX: 140, initialArcMovementY: 650, initialGravity: -24,
                parryArcMovementX: 130, parryArcMovementY: 850, parryGravity: -20,
                rollingSpeed: 300, typeString: "R,P,R,P,P,R,R,P", attackDelayString: "3.5,3.8,3.7,4.2,3.7", barnacleScale: 2,
                attackDuration: new(3, 4)),
            new(bulletSpeed: 800, bulletRepeatDelay: 1, shotString: "4,3,5,4,3,4,2", bulletMainDelay: 1.5f, preShotDelay: 0.5f));

        /// <summary>
        /// Its pattern order is empty, so it gives the level no attack to start.
        /// </summary>
        private static State Dummy() =>
            new(10, [[]], States.Main, new(0, 0, 0, "", 0), new(0, 0, 0, 0, 0, 0, 0, "", "", 0, new(0, 1)), new(0, 0, "", 0, 0));
    }
}
