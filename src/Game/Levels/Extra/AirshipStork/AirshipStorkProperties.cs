/*
 * Holds the numbers of the stork's fight: a record for each group, a State that gathers them, and
 * GetMode, which builds the set for a difficulty. The stork passes the groups of the current State
 * to her routines. The string lists are comma-separated patterns that a PatternCursor walks
 * through.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class AirshipStork(int hp, Level.GoalTimes goalTimes, AirshipStork.State[] states)
        : AbstractLevelProperties<AirshipStork.State, AirshipStork.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        /// <summary>
        /// leftMovementTime is in seconds and becomes a distance through movementSpeed, so a faster
        /// stork also flies further out.
        /// </summary>
        public record Main(float parryDamage, float movementSpeed, string[] leftMovementTime, float headHeight, float pinkDurationOff)
            : AbstractLevelPropertyGroup;

        public record SpiralShot(
            float movementSpeed, // Outwards.
            float spiralRate, // Turns a second.
            string[] pinkString, // R regular, P pink.
            string[] shotDelayString,
            string[] spiralDirection) // 1 with the clock, 2 against it.
            : AbstractLevelPropertyGroup;

        public record Babies(
            float HP,
            string[] babyDelayString,
            float highVerticalSpeed, float highHorizontalSpeed, float highGravity,
            float lowVerticalSpeed, float lowHorizontalSpeed, float lowGravity,
            string[] patternString) // HJ high, LJ low, D and a number: the wait before every hop from then on.
            : AbstractLevelPropertyGroup;

        public record State(float healthTrigger, States stateName, Main main, SpiralShot spiralShot, Babies babies)
            : AbstractLevelState<States>(healthTrigger, stateName);

        public abstract class Entity : AbstractLevelEntity<AirshipStork>;

        /// <summary>
        /// The empty lists of Dummy give the stork's cursors a Count of 0, so her loops end before
        /// they ask for a first entry.
        /// </summary>
        public static AirshipStork GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Normal => new(2000, new(120, 120, 120), [Fight()]),
            Level.Mode.Easy or Level.Mode.Hard => new(100, new(120, 120, 120), [Dummy()]),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Five parries of 400 use up the 2000 health. The lists for kind, delay and direction have
        /// 11, 7 and 8 entries, which share no divisor, so the same combination comes round only
        /// after 616 shots. At 0.36 turns a second a pinwheel needs 2.8 s for a circle and gets 264
        /// further out meanwhile.
        /// </summary>
        private static State Fight() => new(10, States.Main,
            new(parryDamage: 400, movementSpeed: 180, leftMovementTime: [".5,.4,.6,.7"], headHeight: 65, pinkDurationOff: 3),
            new(movementSpeed: 95, spiralRate: 0.36f,
                pinkString: ["P,P,R,R,R,P,P,P,R,P,P"], shotDelayString: ["3.4,4,3,5,4,3,2.5"], spiralDirection: ["1,1,2,1,2,2,1,2"]),
            new(HP: 12, babyDelayString: ["3,4,5,4"],
                highVerticalSpeed: 3400, highHorizontalSpeed: 600, highGravity: 7000,
                lowVerticalSpeed: 2600, lowHorizontalSpeed: 450, lowGravity: 7000,
                patternString: ["HJ,HJ,LJ,D0.5,LJ"]));

        private static State Dummy() => new(10, States.Main, new(0, 0, [], 0, 0), new(0, 0, [], [], []), new(0, [], 0, 0, 0, 0, 0, 0, []));
    }
}
