/*
 * Holds the numbers that tune the fight, grouped by glass and chosen by difficulty. GetMode builds
 * a set of health, goal times and states, and the glasses read their own group through
 * CurrentState. The comma-separated strings are patterns for PatternCursor, so the compiler can't
 * check their entries.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceBooze(int hp, Level.GoalTimes goalTimes, VizePalaceBooze.State[] states)
        : AbstractLevelProperties<VizePalaceBooze.State>(hp, goalTimes, states)
    {
        /// <summary>
        /// Normal and Hard share these two, so an edit here changes both.
        /// </summary>
        private const string DecanterDelays = "2.9,3.5,4.2,3.4,2.8,4.2,3,3.4", OliveMoves = "3,5,4,3,3,4";

        public record Decanter(float decanterHP, float beamDropSpeed, string attackDelayString, MinMax beamAppearDelayRange)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// Hard shortens two entries of beamDelayString, 5.4 to 4.4 and 5.8 to 5.1, so that its
        /// seven waits add up to 34.3 instead of 36.
        /// </summary>
        public record Tumbler(float tumblerHP, string beamDelayString, float beamDuration, float beamWarningDuration)
            : AbstractLevelPropertyGroup;

        /// <param name="moveString">Flights before a shot.</param>
        /// <param name="olivePositionStringX">A row for each olive.</param>
        /// <param name="pinkString">Of so many shots one is pink.</param>
        public record Martini(
            float martiniHP, int oliveHP, float oliveSpawnDelay, string moveString, float oliveSpeed, float oliveStopDuration,
            string[] olivePositionStringY, string[] olivePositionStringX, float bulletSpeed, string pinkString,
            float oliveHesitateAfterShooting) : AbstractLevelPropertyGroup;

        /// <param name="delaySubstractAmount">What each death takes off the waits of the others.</param>
        public record Main(float delaySubstractAmount) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Easy, Normal and Hard have a single state each, so their groups stay the same for the
        /// whole fight.
        /// </summary>
        public record State(Decanter decanter, Tumbler tumbler, Martini martini, Main main) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceBooze>;

        /// <summary>
        /// The martini makes one olive for each row of olivePositionStringX: two in Normal, three
        /// in Hard, none in Easy, where the arrays are empty. It picks rows from both arrays by the
        /// X count, so add a Y row with each new X row. A named argument that stands before a
        /// positional one must be in its declared place, or the compiler refuses it. A mode not
        /// listed gets no states.
        /// </summary>
        public static VizePalaceBooze GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120),
                [new(new(0, 0, "", new(0, 1)), new(0, "", 0, 0), new(0, 0, 0, "", 0, 0, [], [], 0, "", 0), new(0))]),
            Level.Mode.Normal => new(500, new(60, 60, 60),
            [
                new(
                    new(decanterHP: 215, beamDropSpeed: 730, DecanterDelays, beamAppearDelayRange: new(0.9f, 1.2f)),
                    new(tumblerHP: 215, "4.6,5,5.4,5.8,4.1,5.5,5.6", beamDuration: 0.5f, beamWarningDuration: 0.75f),
                    new(martiniHP: 215, oliveHP: 8, oliveSpawnDelay: 3.6f, OliveMoves, oliveSpeed: 500, oliveStopDuration: 1,
                        ["400,650,375,500", "600,475,550,450"],
                        ["0,500,700,300,725,150,500", "100,400,600,250,450"],
                        bulletSpeed: 350, pinkString: "1,2", oliveHesitateAfterShooting: 1),
                    new(delaySubstractAmount: 0.3f)),
            ]),
            Level.Mode.Hard => new(500, new(60, 60, 60),
            [
                new(
                    new(decanterHP: 265, beamDropSpeed: 730, DecanterDelays, beamAppearDelayRange: new(0.8f, 1.3f)),
                    new(tumblerHP: 265, "4.6,5,4.4,5.1,4.1,5.5,5.6", beamDuration: 0.5f, beamWarningDuration: 0.75f),
                    new(martiniHP: 265, oliveHP: 8, oliveSpawnDelay: 3.6f, OliveMoves, oliveSpeed: 530, oliveStopDuration: 1,
                        ["400,650,375,525", "425,500,625", "600,475,550,450"],
                        ["0,500,700,300,725,150,500", "550,200,650,50", "100,400,600,250,450"],
                        bulletSpeed: 350, pinkString: "1,2", oliveHesitateAfterShooting: 1),
                    new(delaySubstractAmount: 0.3f)),
            ]),
            _ => new(0, default, []),
        };
    }
}
