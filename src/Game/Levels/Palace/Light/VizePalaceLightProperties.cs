namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceLight(int hp, Level.GoalTimes goalTimes, VizePalaceLight.State[] states)
        : AbstractLevelProperties<VizePalaceLight.State>(hp, goalTimes, states)
    {
        /// <summary>The platforms' heights count from the bottom of the picture, the lamp's from its middle.</summary>
        public record General(float platformOnePosition, float platformTwoPosition, float bossPosition) : AbstractLevelPropertyGroup;

        /// <param name="rotationSpeedRange">Degrees a second: the first at full health, and both added up at none.</param>
        /// <param name="directionAttackString">1 turns the first group against the clock, 2 the second.</param>
        public record SixWayLaser(
            MinMax rotationSpeedRange, MinMax attackOffDurationRange, float warningDuration, MinMax attackOnDurationRange,
            string[] directionAttackString, float directionTime) : AbstractLevelPropertyGroup;

        /// <param name="objectStartHeight">From the bottom of the picture.</param>
        public record Objects(float objectSpeed, float objectStartHeight) : AbstractLevelPropertyGroup;

        public record State(General general, SixWayLaser sixWayLaser, Objects objects) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceLight>;

        public static VizePalaceLight GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy or Level.Mode.Hard =>
                new(100, new(120, 120, 120), [new(new(0, 0, 0), new(new(0, 1), new(0, 1), 0, new(0, 1), [], 0), new(0, 0))]),
            Level.Mode.Normal => new(500, new(120, 120, 120),
            [
                new(
                    new(platformOnePosition: 250, platformTwoPosition: 500, bossPosition: 10),
                    new(new(25, 85), new(3, 5.5f), warningDuration: 1.7f, new(2, 3.2f), ["1,1,2,1,2,2"], directionTime: 9000),
                    new(objectSpeed: 200, objectStartHeight: 400)),
            ]),
            _ => new(0, default, []),
        };
    }
}
