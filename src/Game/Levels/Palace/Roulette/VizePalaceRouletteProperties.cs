/*
 * Holds the numbers for the roulette fight and builds them for a difficulty. GetMode chooses the
 * health and the attack values, and Tuned wraps those of Normal and Hard into a single State that
 * alternates twirl and marble rain. The rains are strings that the dancer's drop routine reads
 * entry by entry, a dash joining marbles that fall together. Their gaps are where a player can
 * stand, so editing a string changes how wide and where the way through is.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceRoulette(int hp, Level.GoalTimes goalTimes, VizePalaceRoulette.State[] states)
        : AbstractLevelProperties<VizePalaceRoulette.State, VizePalaceRoulette.Pattern, VizePalaceRoulette.States>(hp, goalTimes, states)
    {
        /// <summary>Every rain closes in from both ends alike; they differ in the marbles that are missing near the middle.</summary>
        private const string Outer = "25-1050,100-1000,150-950,200-900,250-850,";

        private const string LongTwirls = "5,6,3,6,4,5,6,3,4,7,4,3";

        /// <summary>
        /// Each rain leaves out two neighbouring places. The first lacks 400 and 450, so nothing
        /// falls between 350 and 500, a gap of 150. Outer ends in a comma, so what follows joins on
        /// directly.
        /// </summary>
        private static readonly string[] NormalRains =
        [
            Outer + "300-800,350-750,700,650,500-600,550",
            Outer + "300-800,350-750,400,450,500-600,550",
            Outer + "300-800,350,400,450-650,500-600,550",
            Outer + "300-800,350-750,400-700,650,600,550",
            Outer + "300-800,350-750,400-700,450-650,500",
            Outer + "300-800,750,700,450-650,500-600,550",
            Outer + "300-800,350,400,450-650,500-600,550",
            Outer + "300-800,350-750,700,650,500-600,550",
            Outer + "300-800,350-750,400,450,500-600,550",
            Outer + "300-800,350,400,450-650,500-600,550",
            Outer + "300-800,350-750,700,650,500-600,550",
            Outer + "300-800,350-750,400-700,450,500,550",
        ];

        /// <summary>
        /// Each rain leaves out a single place, so the gap is narrower than in Normal. The second
        /// lacks 400, which leaves 100 between 350 and 450.
        /// </summary>
        private static readonly string[] HardRains =
        [
            Outer + "300,350-750,400-700,450-650,500-600,550",
            Outer + "300-800,350-750,700,450-650,500-600,550",
            Outer + "300-800,750,400-700,450-650,500-600,550",
            Outer + "300-800,350-750,400,450-650,500-600,550",
            Outer + "300-800,350-750,400-700,450-650,600,550",
            Outer + "800,350-750,400-700,450-650,500-600,550",
            Outer + "300-800,350-750,400-700,450,500-600,550",
            Outer + "300-800,350-750,400-700,650,500-600,550",
            Outer + "300-800,350-750,400-700,450,500-600,550",
            Outer + "300,350-750,400-700,450-650,500-600,550",
            Outer + "300-800,750,400-700,450-650,500-600,550",
            Outer + "300-800,750,400-700,450-650,500-600,550",
            Outer + "300-800,350,400-700,450-650,500-600,550",
            Outer + "300-800,350-750,700,450-650,500-600,550",
            Outer + "300-800,350-750,400-700,650,500-600,550",
            Outer + "300-800,350,400-700,450-650,500-600,550",
        ];

        public enum States { Main, Generic }

        /// <summary>
        /// The level answers Twirl and Marble with an attack and the other two with null. Easy
        /// lists just Default, so the dancer is given nothing to do there.
        /// </summary>
        public enum Pattern { Default, Twirl, Marble, Uninitialized }

        /// <summary>
        /// How long a parried counter stays flat before it rises and can be parried again. Hard
        /// allows 1.8 against Normal's 2.2, which leaves less time to sit out a twirl.
        /// </summary>
        public record Platform(float platformOpenDuration) : AbstractLevelPropertyGroup;

        /// <param name="twirlAmount">The first number of one of them is how often she crosses.</param>
        public record Twirl(float movementSpeed, string[] twirlAmount) : AbstractLevelPropertyGroup;

        /// <param name="marblePositionStrings">Counted from the end of the stage where she is not.</param>
        public record MarbleDrop(
            float marbleSpeed, string[] marblePositionStrings, float marbleDelay, float marbleInitalDelay, float hesitate)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// The base takes several rows of patterns, so the one row given here is wrapped in an
        /// array.
        /// </summary>
        public record State(Pattern[] row, Platform platform, Twirl twirl, MarbleDrop marbleDrop)
            : AbstractLevelState<Pattern, States>(10, [row], States.Main);

        public abstract class Entity : AbstractLevelEntity<VizePalaceRoulette>;

        /// <summary>
        /// Modes not named here get zero health and no State.
        /// </summary>
        public static VizePalaceRoulette GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [new([Pattern.Default], new(0), new(0, [LongTwirls]), new(0, [], 0, 0, 0))]),
            Level.Mode.Normal => Tuned(
                650, new(2.2f), new(800, ["4,5,3,6,4,5,4,3,4,6,4,3", "5,3,4,4,3,5,4,3,6,4,3,3"]),
                new(990, NormalRains, marbleDelay: 0.27f, marbleInitalDelay: 1.3f, hesitate: 2)),
            Level.Mode.Hard => Tuned(
                800, new(1.8f), new(950, [LongTwirls]), new(1200, HardRains, marbleDelay: 0.24f, marbleInitalDelay: 1, hesitate: 1.6f)),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Normal and Hard share the goal times and the order of attacks, so a change to either
        /// belongs here.
        /// </summary>
        private static VizePalaceRoulette Tuned(int hp, Platform platform, Twirl twirl, MarbleDrop marbleDrop) =>
            new(hp, new(60, 60, 60), [new([Pattern.Twirl, Pattern.Marble], platform, twirl, marbleDrop)]);
    }
}
