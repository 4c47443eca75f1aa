namespace Game;

public static partial class LevelProperties
{
    public sealed class AirshipJelly(int hp, Level.GoalTimes goalTimes, AirshipJelly.State[] states)
        : AbstractLevelProperties<AirshipJelly.State>(hp, goalTimes, states)
    {
        public record Main(
            float orbDelay, // From the end of a hurt until the knob is back.
            float hurtDelay,
            float parryDamage,
            MinMax speed) // At full health, and what has been added to that when none is left.
            : AbstractLevelPropertyGroup;

        public record State(Main main) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<AirshipJelly>;

        public static AirshipJelly GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Normal => new(2000, new(120, 120, 120),
                [new(new(orbDelay: 3, hurtDelay: 2, parryDamage: 380, speed: new(400, 860)))]),
            Level.Mode.Easy or Level.Mode.Hard => new(100, new(120, 120, 120), [new(new(0, 0, 0, new(0, 1)))]),
            _ => new(0, default, []),
        };
    }
}
