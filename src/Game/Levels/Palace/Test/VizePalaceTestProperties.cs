/*
 * Gives the test room its numbers, the same for each defined mode.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceTest(int hp, Level.GoalTimes goalTimes, VizePalaceTest.State[] states)
        : AbstractLevelProperties<VizePalaceTest.State>(hp, goalTimes, states)
    {
        public record State() : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceTest>;

        /// <summary>
        /// A value outside the enum gets no hit points and no states instead of an exception.
        /// </summary>
        public static VizePalaceTest GetMode(Level.Mode mode) =>
            Enum.IsDefined(mode) ? new(100, new(120, 120, 120), [new()]) : new(0, default, []);
    }
}
