/*
 * Holds the tuning of the patience room: speeds, the suits and sizes of the pieces dealt, the pace
 * of the deal and the measures of the rack. GetMode builds it, and VizePalaceCardLevel passes the
 * blocks of the current state to its game manager before the first frame.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceCard(int hp, Level.GoalTimes goalTimes, VizePalaceCard.State[] states)
        : AbstractLevelProperties<VizePalaceCard.State>(hp, goalTimes, states)
    {
        /// <param name="cardTypeString">Suits by their first letters.</param>
        /// <param name="cardAmountString">How many blocks each piece has.</param>
        /// <param name="attackDelayRange">Seconds from one piece to the next.</param>
        public record Blocks(
            float blockSpeed, float blockDropSpeed, string[] cardTypeString, string[] cardAmountString, float attackDelayRange,
            int gridWidth, int gridHeight, float blockSize) : AbstractLevelPropertyGroup;

        public record State(Blocks blocks) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceCard>;

        /// <summary>
        /// Normal alone carries real values, in step with IsTunedFor in the level. The blockSize of
        /// 70 equals Tile in VizePalaceCardScene, which sizes the colliders, so change both
        /// together.
        /// </summary>
        public static VizePalaceCard GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy or Level.Mode.Hard => Tuned(new(0, 0, [], [], 0, 0, 0, 0)),
            Level.Mode.Normal => Tuned(new(
                blockSpeed: 550, blockDropSpeed: 400, ["H,H,S,S,C,H,S,H,C,S"], ["3,3"], attackDelayRange: 2.5f,
                gridWidth: 8, gridHeight: 7, blockSize: 70)),
            _ => new(0, default, []),
        };

        private static VizePalaceCard Tuned(Blocks blocks) => new(100, new(120, 120, 120), [new(blocks)]);
    }
}
