/*
 * Holds the numbers for the rabbit fight and builds them for a difficulty. GetMode returns a new
 * set with health, goal times and at most one State, which bundles the order of attacks with a
 * group of values for each attack and the platform positions. Hard is derived from Normal, so a
 * change to Normal reaches Hard wherever Hard does not override it.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceRabbit(int hp, Level.GoalTimes goalTimes, VizePalaceRabbit.State[] states)
        : AbstractLevelProperties<VizePalaceRabbit.State, VizePalaceRabbit.Pattern, VizePalaceRabbit.States>(hp, goalTimes, states)
    {
        private const Pattern W = Pattern.MagicWand, P = Pattern.MagicParry;

        public enum States { Main, Generic }

        public enum Pattern { MagicWand, MagicParry, Uninitialized }

        public record MagicWand(
            float spinningSpeed, float bulletSpeed, MinMax attackDelayRange, float circleDiameter, float hesitate,
            string safeZoneString, // Where the gap ends up, as on a keypad.
            float initialAttackDelay) : AbstractLevelPropertyGroup;

        public record MagicParry(
            MinMax attackDelayRange, float speed, float hesitate,
            string pinkString, // Places in the row, from 1.
            float initialAttackDelay,
            string magicPositions, // From the left edge.
            float yOffset) : AbstractLevelPropertyGroup;

        public record General(Vector2 platformOnePosition, Vector2 platformTwoPosition) : AbstractLevelPropertyGroup;

        public record State(Pattern[][] patternOrders, MagicWand magicWand, MagicParry magicParry, General general)
            : AbstractLevelState<Pattern, States>(10, patternOrders, States.Main);

        public abstract class Entity : AbstractLevelEntity<VizePalaceRabbit>;

        /// <summary>
        /// Any mode not named here gets zero health and an empty list of states, so its result has
        /// no State to read.
        /// </summary>
        public static VizePalaceRabbit GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [Blank()]),
            Level.Mode.Normal => new(700, new(60, 60, 60), [Normal()]),
            Level.Mode.Hard => new(850, new(60, 60, 60), [Hard(Normal())]),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Fills each group with zeros and empty strings, and gives a single empty row of patterns,
        /// so Easy has a State but no attack listed in it.
        /// </summary>
        private static State Blank() =>
            new([[]], new(0, 0, new(0, 1), 0, 0, "", 0), new(new(0, 1), 0, 0, "", 0, "", 0), new(default, default));

        /// <summary>
        /// The row holds 22 attacks, 14 wands and 8 parries, with no two parries side by side, even
        /// where its end meets its start. The nine magicPositions lie 110 apart, from 25 to 905,
        /// and pinkString names places 1 to 9 among them: "1-6" means those at 25 and 575.
        /// </summary>
        private static State Normal() => new(
            [[W, P, W, W, P, W, W, P, W, P, W, P, W, W, P, W, W, W, P, W, W, P]],
            new(spinningSpeed: 500, bulletSpeed: 175, attackDelayRange: new(1.5f, 2.5f), circleDiameter: 530, hesitate: 1,
                "1,4,7,8,9,6,3,2,4,6,7,2,9,3,8,1,8,7,3,4,2,8,6,1,9,4,3,8,2,1,9,6,8", initialAttackDelay: 2),
            new(attackDelayRange: new(2, 2.8f), speed: 405, hesitate: 0,
                "1-6,5-9,4-7,4-8,2-8,1-5,3-9,2-9,1-5,3-7,4-8,5-9,2-6,4-6,1-7,3-9,2-7,1-5,6-9,2-8,1-4,5-9,1-9,3-7,2-6,1-5,2-8",
                initialAttackDelay: 1, "25-135-245-355-465-575-685-795-905", yOffset: 100),
            new(platformOnePosition: new(-200, -50), platformTwoPosition: new(1000, 1000)));

        /// <summary>
        /// Copies the records through with, leaving Normal's own untouched. Here an entry of
        /// pinkString names one place, where Normal's names two.
        /// </summary>
        private static State Hard(State normal) => normal with
        {
            magicWand = normal.magicWand with { bulletSpeed = 245, attackDelayRange = new(1.3f, 2.4f), hesitate = 0.4f },
            magicParry = normal.magicParry with
            {
                attackDelayRange = new(1.5f, 2),
                speed = 465,
                pinkString = "1,8,7,2,9,3,6,1,8,2,9,4,7,2,7,3,9,1,4,1,8,2,6,3,1,7,2,9,4,9,1,7,1,8,3,7,9,4,9,2,8,3,9,1,6,2,8,3,1,7,9,1,6",
            },
        };
    }
}
