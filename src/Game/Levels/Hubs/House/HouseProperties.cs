namespace Game;

public static partial class LevelProperties
{
    public sealed class House(int hp, Level.GoalTimes goalTimes, House.State[] states)
        : AbstractLevelProperties<House.State, House.Pattern, House.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        public enum Pattern { Default, Uninitialized }

        public record State(float healthTrigger, Pattern[][] patternOrders, States stateName)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        public static House GetMode(Level.Mode mode) => Enum.IsDefined(mode)
            ? new(100, new(120, 120, 120), [new(10, [[Pattern.Default]], States.Main)])
            : new(0, default, []);

        public static Pattern GetPatternByID(string id) => PatternByLetter("D", id);
    }
}
