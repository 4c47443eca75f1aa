/*
 * Holds the numbers of the test fight for each difficulty, and the types through which its
 * entities read them. GetMode builds a fresh set at each call. Entities take their tempo from the
 * Moving of the current state.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Test(int hp, Level.GoalTimes goalTimes, Test.State[] states)
        : AbstractLevelProperties<Test.State, Test.Pattern, Test.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic, Test, SecondTest }

        public enum Pattern { Main, Uninitialized }

        /// <summary>Seconds for one sweep, one bob and one pulse: from full health to none.</summary>
        public record Moving(MinMax timeX, MinMax timeY, MinMax timeScale) : AbstractLevelPropertyGroup;

        public record State(float healthTrigger, Pattern[][] patternOrders, States stateName, Moving moving)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        public abstract class Entity : AbstractLevelEntity<Test>;

        /// <summary>
        /// An unlisted mode gets no hit points and no states.
        /// </summary>
        public static Test GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Steady(1001, new(20, 5)),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Steady(100, new(1, 0.1f)),
            _ => new(0, default, []),
        };

        /// <summary>
        /// One state for the whole fight, with one range for sweep, bob and swell alike: on Easy
        /// each leg goes from 20 seconds down to 5.
        /// </summary>
        private static Test Steady(int hp, MinMax time) =>
            new(hp, new(120, 120, 120), [new(10, [[Pattern.Main]], States.Main, new(time, time, time))]);

        private static Test Normal()
        {
            // Shared by all four states, so a change of state alters name and patterns but never
            // the tempo.
            var moving = new Moving(timeX: new(7, 2), timeY: new(3, 0.2f), timeScale: new(1, 0.3f));
            return new(100, new(120, 120, 120),
            [
                new(10, [[Pattern.Main, Pattern.Main, Pattern.Main]], States.Main, moving),
                new(0.5f, [[Pattern.Main]], States.Test, moving),
                new(0.1f, [[Pattern.Main]], States.SecondTest, moving),
                new(0.05f, [[Pattern.Main]], States.Generic, moving),
            ]);
        }
    }
}
