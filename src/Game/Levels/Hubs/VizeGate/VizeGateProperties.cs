/*
 * Gives the booth one blank state, 100 health and goal times of 120 in every defined mode, and an
 * empty tuning otherwise.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizeGate(int hp, Level.GoalTimes goalTimes, VizeGate.State[] states)
        : AbstractLevelProperties<VizeGate.State>(hp, goalTimes, states)
    {
        public record State() : AbstractLevelState;

        public static VizeGate GetMode(Level.Mode mode) =>
            Enum.IsDefined(mode) ? new(100, new(120, 120, 120), [new()]) : new(0, default, []);
    }
}
