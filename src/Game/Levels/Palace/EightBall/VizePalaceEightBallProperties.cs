/*
 * Holds the numbers of the eight ball fight for each difficulty. GetMode builds one State for a
 * known mode and none for any other. The place of an entry in jumps also picks the colour of the
 * pool ball, so reordering the list changes which colour jumps how.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceEightBall(int hp, Level.GoalTimes goalTimes, VizePalaceEightBall.State[] states)
        : AbstractLevelProperties<VizePalaceEightBall.State>(hp, goalTimes, states)
    {
        public record General(
            float shootSpeed,
            string[] shootString, // R is plain, P pink.
            float shootDelay, int idleLoopAmount, float attackDuration) : AbstractLevelPropertyGroup;

        /// <summary>How one kind of pool ball jumps.</summary>
        public readonly record struct Jump(float groundDelay, float verticalSpeed, float horizontalSpeed, float gravity = 7000);

        public record PoolBalls(string[] sideString, float spawnDelay, Jump[] jumps) : AbstractLevelPropertyGroup;

        public record State(General general, PoolBalls poolBalls) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceEightBall>;

        /// <summary>
        /// The elements of new Jump[5] are zero throughout, gravity included, since the default of
        /// 7000 applies only where the constructor is called.
        /// </summary>
        public static VizePalaceEightBall GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [new(new(0, [], 0, 0, 0), new([], 0, new Jump[5]))]),
            Level.Mode.Normal => Fight(hp: 600, spawnDelay: 3.8f,
                [new(0.5f, 2000, 580), new(0.7f, 2200, 780), new(0.6f, 2100, 680), new(0.4f, 2200, 400), new(0.6f, 2100, 800)]),
            Level.Mode.Hard => Fight(hp: 750, spawnDelay: 2.35f,
                [new(0.1f, 2000, 600), new(0.7f, 2300, 800), new(0.5f, 1900, 900), new(0.4f, 2200, 400), new(0.6f, 2100, 800)]),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Normal and Hard differ only in what is passed in here. The one shoot pattern holds only
        /// R, so neither mode fires a pink shot, and L,R sends the balls from the two corners in
        /// turn.
        /// </summary>
        private static VizePalaceEightBall Fight(int hp, float spawnDelay, Jump[] jumps)
        {
            var general = new General(shootSpeed: 550, ["R,R"], shootDelay: 3.3f, idleLoopAmount: 2, attackDuration: 2);
            return new(hp, new(60, 60, 60), [new(general, new(["L,R"], spawnDelay, jumps))]);
        }
    }
}
