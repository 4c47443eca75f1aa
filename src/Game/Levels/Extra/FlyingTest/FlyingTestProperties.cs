/*
 * Sets up the practice level: 200 health and one Main attack on Normal, 100 and no attack on Easy
 * and Hard. A mode outside these gets no health and no states.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class FlyingTest(int hp, Level.GoalTimes goalTimes, FlyingTest.State[] states)
        : AbstractLevelProperties<FlyingTest.State, FlyingTest.Pattern, FlyingTest.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        public enum Pattern { Main, Uninitialized }

        public record State(float healthTrigger, Pattern[][] patternOrders, States stateName)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>
        /// The [[]] is one order with nothing in it, which is not the same as having no orders.
        /// </summary>
        public static FlyingTest GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy or Level.Mode.Hard => new(100, new(120, 120, 120), [new(10, [[]], States.Main)]),
            Level.Mode.Normal => new(200, new(120, 120, 120), [new(10, [[Pattern.Main]], States.Main)]),
            _ => new(0, default, []),
        };
    }
}
