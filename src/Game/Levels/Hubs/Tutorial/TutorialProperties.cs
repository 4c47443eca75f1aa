/*
 * Gives Normal 5000 hit points and Easy and Hard 100, each with one state without data, and any
 * other value no hit points and no states.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Tutorial(int hp, Level.GoalTimes goalTimes, Tutorial.State[] states)
        : AbstractLevelProperties<Tutorial.State>(hp, goalTimes, states)
    {
        public record State() : AbstractLevelState;

        public static Tutorial GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Normal => new(5000, new(120, 120, 120), [new()]),
            Level.Mode.Easy or Level.Mode.Hard => new(100, new(120, 120, 120), [new()]),
            _ => new(0, default, []),
        };
    }
}
