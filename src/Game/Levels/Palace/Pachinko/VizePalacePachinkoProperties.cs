/*
 * Holds the numbers of the fight for each mode. GetMode picks a set, and Tuned wraps the balls and
 * the boss into a single State, so these settings stay the same for the whole fight. Components
 * that derive from Entity read them through properties.CurrentState, as the pipes do with balls.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalacePachinko(int hp, Level.GoalTimes goalTimes, VizePalacePachinko.State[] states)
        : AbstractLevelProperties<VizePalacePachinko.State>(hp, goalTimes, states)
    {
        /// <summary>
        /// Normal and Hard share both patterns. The ball understands only L and R as directions and
        /// keeps its speed on any other letter. Pipe numbers must lie from 1 to 3, since they index
        /// the three spawn points after 1 is taken off. No two neighbours among them are alike, so
        /// one pipe does not drop twice running within the list.
        /// </summary>
        private const string Directions = "L,L,R,P,R,P,L,R,R,P,R,L,R,P,R,P,L,L,R,P", Pipes = "1,2,3,2,1,2,3,1,3,2,1,2,3,2,3,1,2,3,1,3";

        /// <param name="directionString">Off a peg to the left, to the right, or (P) as it was going.</param>
        /// <param name="pinkString">How many plain balls come before a pink one.</param>
        public record Balls(
            float movementSpeed, string directionString, string spawnOrderString, string ballDelayString, string pinkString,
            float initialAttackDelay) : AbstractLevelPropertyGroup;

        /// <param name="movementSpeed">From full health to none.</param>
        /// <param name="leftBoundaryOffset">Inward from the edge of the picture to where it turns.</param>
        public record Boss(
            MinMax movementSpeed, MinMax attackDelay, float warningDuration, float beamDuration, float initialAttackDelay,
            float leftBoundaryOffset, float rightBoundaryOffset) : AbstractLevelPropertyGroup;

        public record State(Balls balls, Boss boss) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalacePachinko>;

        /// <summary>
        /// Hard differs from Normal in more health, faster balls and boss, and shorter attack
        /// delays. A mode that is not listed gets no health and no states, so CurrentState has
        /// nothing to offer there.
        /// </summary>
        public static VizePalacePachinko GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [new(new(0, "", "", "", "", 0), new(new(0, 1), new(0, 1), 0, 0, 0, 0, 0))]),
            Level.Mode.Normal => Tuned(
                550,
                new(365, Directions, Pipes, "2.5,2,2.6,2.4,2.1,2.7,2.3,2.8,2.6,2.1,3.1", "4,2,3,4,3,3,2,4,3", initialAttackDelay: 1),
                new(new(300, 650), attackDelay: new(2.8f, 4.8f), warningDuration: 0.75f, beamDuration: 0.9f, 2.4f, -65, -65)),
            Level.Mode.Hard => Tuned(
                700,
                new(415, Directions, Pipes, "2.2,2.4,2.6,2,2.5,2,2.7,2.3,2.3,2.9,2", "4,3,4,3,4,2,3", initialAttackDelay: 1),
                new(new(470, 730), attackDelay: new(2.5f, 4.1f), warningDuration: 0.75f, beamDuration: 1, 2.4f, -65, -65)),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Both tuned modes share the same goal times, so a change here affects the two together.
        /// </summary>
        private static VizePalacePachinko Tuned(int hp, Balls balls, Boss boss) => new(hp, new(60, 60, 60), [new(balls, boss)]);
    }
}
