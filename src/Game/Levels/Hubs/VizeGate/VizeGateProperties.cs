namespace Game;

public static partial class LevelProperties
{
    public sealed class VizeGate(int hp, Level.GoalTimes goalTimes, VizeGate.State[] states)
        : AbstractLevelProperties<VizeGate.State, VizeGate.Pattern, VizeGate.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        public enum Pattern { Default, Uninitialized }

        public record State(float healthTrigger, Pattern[][] patternOrders, States stateName)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        public static VizeGate GetMode(Level.Mode mode) => Enum.IsDefined(mode)
            ? new(100, new(120, 120, 120), [new(10, [[Pattern.Default]], States.Main)])
            : new(0, default, []);

        public static Pattern GetPatternByID(string id) => PatternByLetter("D", id);
    }
}
