/*
 * Gives any defined mode the same 100 hit points and one state without data, and any other value
 * no hit points and no states.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class ShmupTutorial(int hp, Level.GoalTimes goalTimes, ShmupTutorial.State[] states)
        : AbstractLevelProperties<ShmupTutorial.State>(hp, goalTimes, states)
    {
        public record State() : AbstractLevelState;

        public static ShmupTutorial GetMode(Level.Mode mode) =>
            Enum.IsDefined(mode) ? new(100, new(120, 120, 120), [new()]) : new(0, default, []);
    }
}
