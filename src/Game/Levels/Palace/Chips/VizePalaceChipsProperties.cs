/*
 * Holds the tuning of the tiddlywinks fight, one set for each difficulty, with the crossing
 * patterns as text. VizePalaceChipsLevelChips reads it through CurrentState and steps through the
 * rows, one to a cycle.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceChips(int hp, Level.GoalTimes goalTimes, VizePalaceChips.State[] states)
        : AbstractLevelProperties<VizePalaceChips.State>(hp, goalTimes, states)
    {
        /// <summary>
        /// A comma parts the groups and a dash the chips within one: in "1-8,2-7,3-4-5-6" the head
        /// and the lowest wink go first. Each row names all eight chips once. A chip left out would
        /// stay behind while the rest of the column crossed.
        /// </summary>
        private static readonly string[] NormalRows =
        [
            "1-2-3-4,5-6-7-8", "1-8,2-7,3-4-5-6", "3-4-5,1-2-6-7-8", "5-6-7-8,1-2-3-4", "5-6-7,1-2-8,3-4",
            "1-2-3-4-5-6,7-8", "1-2-8,7-6,3-4-5", "2-3-4-5,1-6-7-8", "8-5,2-3-4,1-6-7", "1-8,2-3-4-5,6-7",
            "3-4-5,1-6-7,2-8", "6-7-8,3-4-5,1-2", "5-6-7,1-8,2-3-4", "1-2-7-8,3-4-5-6",
        ];

        private static readonly string[] HardRows =
        [
            "1-2-8,3-4-5,6-7", "1-2,3-8,4-5-6-7", "1-2-3-4,5-6-7-8", "2-4-6-1,3-8,5-7", "1-7-8,2-3,4-5-6",
            "2-3-8,1-5-6,4-7", "3-4-5-6,1-2-7-8", "4-5-6-7,1-2-3-8", "5-6-7-8,1-2-3-4", "2-3-8-1,4-5-6-7",
            "3-4-5,1-2-6-7-8", "1-8,3-4-5,2-6-7", "4-5-6,1-2-3-7-8", "5-6-7-8,1-2-3-4", "2-3-4,1-5-6-7-8",
            "3-4-5-6,1-8,2-7", "1-2-3-8,4-5-6-7",
        ];

        /// <param name="chipSpeedMultiplier">Crossings a second.</param>
        /// <param name="chipAttackString">A row is one cycle: groups of chips, counted from the top, that cross together.</param>
        public record Chips(
            float initialAttackDelay, float chipSpeedMultiplier, string[] chipAttackString, float chipAttackDelay, MinMax attackCycleDelay,
            float chipSpacing) : AbstractLevelPropertyGroup;

        public record State(Chips chips) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceChips>;

        /// <summary>
        /// Hard crosses no faster than Normal. It has more health, its own rows and shorter pauses:
        /// groups follow after 0.8 seconds instead of 1, while a crossing lasts 1.25, so more of
        /// them overlap.
        /// </summary>
        public static VizePalaceChips GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [new(new Chips(0, 0, [], 0, new(0, 1), 0))]),
            Level.Mode.Normal => new(450, new(60, 60, 60),
                [new(new Chips(3, 0.8f, NormalRows, chipAttackDelay: 1, attackCycleDelay: new(2, 3), chipSpacing: 1.2f))]),
            Level.Mode.Hard => new(575, new(60, 60, 60),
                [new(new Chips(3, 0.8f, HardRows, chipAttackDelay: 0.8f, attackCycleDelay: new(1.5f, 2.5f), chipSpacing: 1.2f))]),
            _ => new(0, default, []),
        };
    }
}
