namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceTest(int hp, Level.GoalTimes goalTimes, VizePalaceTest.State[] states)
        : AbstractLevelProperties<VizePalaceTest.State, VizePalaceTest.Pattern, VizePalaceTest.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        public enum Pattern { Default, Uninitialized }

        public record State() : AbstractLevelState<Pattern, States>(10, [[Pattern.Default]], States.Main);

        public abstract class Entity : AbstractLevelEntity<VizePalaceTest>;

        public static VizePalaceTest GetMode(Level.Mode mode) =>
            Enum.IsDefined(mode) ? new(100, new(120, 120, 120), [new()]) : new(0, default, []);

        public static Pattern GetPatternByID(string id) => PatternByLetter("D", id);
    }
}
