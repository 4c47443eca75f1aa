namespace Game;

public static partial class LevelProperties
{
    public sealed class Tutorial(int hp, Level.GoalTimes goalTimes, Tutorial.State[] states)
        : AbstractLevelProperties<Tutorial.State, Tutorial.Pattern, Tutorial.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        public enum Pattern { A, Uninitialized }

        public record State(float healthTrigger, Pattern[][] patternOrders, States stateName)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        public static Tutorial GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Normal => new(5000, new(120, 120, 120), [new(10, [[Pattern.A]], States.Main)]),
            Level.Mode.Easy or Level.Mode.Hard => new(100, new(120, 120, 120), [new(10, [[]], States.Main)]),
            _ => new(0, default, []),
        };

        public static Pattern GetPatternByID(string id) => PatternByLetter("A", id);
    }
}
