/*
 * Supplies the peaceful house with level properties: a defined mode gets 100 hp and one empty
 * state, any other value zero hp and no state.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class House(int hp, Level.GoalTimes goalTimes, House.State[] states)
        : AbstractLevelProperties<House.State>(hp, goalTimes, states)
    {
        public record State() : AbstractLevelState;

        public static House GetMode(Level.Mode mode) =>
            Enum.IsDefined(mode) ? new(100, new(120, 120, 120), [new()]) : new(0, default, []);
    }
}
