/*
 * Supplies the level's tuning for each mode: health, goal times, and a state with the values for
 * the die and the cards. GetMode picks the set, and Tuned builds the Normal and Hard ones, which
 * differ only in health and marches. Both have a single state, so their values do not change as
 * health falls. The host reads the card strings and takes any letter but P for a regular card, and
 * any side but L for the right.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceMain(int hp, Level.GoalTimes goalTimes, VizePalaceMain.State[] states)
        : AbstractLevelProperties<VizePalaceMain.State>(hp, goalTimes, states)
    {
        /// <summary>
        /// Twelve cards a row, 3.6 s of dealing at 0.3 s a card. Each row begins with a regular
        /// card, never has two pink ones side by side, and has at most three regular ones running.
        /// </summary>
        private static readonly string[] NormalMarches =
        [
            "R,R,P,R,P,R,R,R,P,R,R,P",
            "R,R,R,P,R,P,R,R,P,R,R,P",
            "R,R,P,R,R,P,R,P,R,R,P,R",
            "R,R,R,P,R,R,P,R,R,P,R,P",
            "R,P,R,R,R,P,R,P,R,R,P,R",
            "R,R,P,R,R,R,P,R,P,R,R,P",
            "R,R,R,P,R,P,R,R,P,R,P,R",
            "R,P,R,R,P,R,P,R,R,P,R,R",
            "R,R,R,P,R,R,P,R,R,P,R,P",
            "R,P,R,R,R,P,R,P,R,R,P,R",
            "R,R,P,R,R,P,R,R,R,P,R,R",
        ];

        /// <summary>
        /// Sixteen cards a row, so 4.8 s of dealing, with up to four regular cards running.
        /// </summary>
        private static readonly string[] HardMarches =
        [
            "R,P,R,R,R,P,R,P,R,R,R,R,P,R,R,P",
            "R,R,P,R,R,R,R,P,R,P,R,R,R,P,R,R",
            "R,R,R,P,R,R,R,P,R,R,R,P,R,P,R,R",
            "R,R,P,R,R,P,R,P,R,R,R,R,P,R,R,P",
            "R,P,R,R,P,R,R,R,P,R,R,P,R,R,R,R",
            "R,R,R,P,R,P,R,R,R,P,R,R,R,P,R,R",
            "R,P,R,R,R,R,P,R,R,R,P,R,R,P,R,P",
            "R,R,P,R,P,R,R,R,P,R,R,R,R,P,R,R",
            "R,P,R,P,R,R,R,R,P,R,R,P,R,R,R,P",
            "R,R,R,P,R,P,R,R,P,R,P,R,R,P,R,R",
            "R,R,P,R,R,P,R,R,P,R,R,R,R,P,R,R",
            "R,R,P,R,P,R,R,R,P,R,R,R,R,P,R,P",
            "R,R,P,R,R,P,R,P,R,R,R,P,R,R,R,R",
        ];

        /// <param name="movementSpeed">Of the die's drift, in radians a second.</param>
        /// <param name="pauseWhenRolled">After the marker was sent back to the start.</param>
        public record Vize(float movementSpeed, float pauseWhenRolled, float revealDelay) : AbstractLevelPropertyGroup;

        /// <param name="cardString">Marches: R is a regular card, P a pink one.</param>
        /// <param name="hesitate">After each march.</param>
        public record Cards(float cardSpeed, string[] cardString, string[] cardSideOrder, float hesitate, float cardDelay)
            : AbstractLevelPropertyGroup;

        public record State(Vize vize, Cards cards) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceMain>;

        public static VizePalaceMain GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [new(new(0, 0, 0), new(0, [], [], 0, 0))]),
            Level.Mode.Normal => Tuned(600, NormalMarches),
            Level.Mode.Hard => Tuned(750, HardMarches),
            _ => new(0, default, []),
        };

        /// <summary>
        /// At 1.5 radians a second the die goes round in about 4.2 s. The side order has six of
        /// each, and even where it wraps from R to L no side comes more than twice running.
        /// </summary>
        private static VizePalaceMain Tuned(int hp, string[] marches) => new(hp, new(60, 60, 60),
        [
            new(
                new(movementSpeed: 1.5f, pauseWhenRolled: 1, revealDelay: 2),
                new(cardSpeed: 410, marches, ["L,R,L,R,L,L,R,L,R,L,R,R"], hesitate: 3, cardDelay: 0.3f)),
        ]);
    }
}
