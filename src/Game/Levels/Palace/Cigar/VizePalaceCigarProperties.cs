/*
 * Holds the tuning of the cigar fight. GetMode builds a new object for a difficulty, with hit
 * points, goal times and a list of states, and each state bundles one group for the boss, one for
 * his smoke rings and one for the ghosts. The rings and ghosts are handed their own group when
 * they are set up, so a number changed here reaches them without a change to their code.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceCigar(int hp, Level.GoalTimes goalTimes, VizePalaceCigar.State[] states)
        : AbstractLevelProperties<VizePalaceCigar.State>(hp, goalTimes, states)
    {
        /// <summary>
        /// Shared by Normal and Hard, so an edit here moves the ghosts in both.
        /// </summary>
        private const string GhostPlaces = "0,50,-50,0,25,-25";

        /// <param name="warningDelay">Before he leaves, and again before he arrives.</param>
        public record Cigar(float warningDelay, float platformWidthMultiplier, float platformHeight) : AbstractLevelPropertyGroup;

        /// <param name="circleSpeed">In radians a second.</param>
        /// <param name="attackCount">Each volley has one shot more.</param>
        /// <param name="spiralSmokeCircleSize">The radius of a shot's loops.</param>
        public record SpiralSmoke(
            float horizontalSpeed, float circleSpeed, string rotationDirectionString, float attackDelay, string attackCount,
            float spiralSmokeCircleSize, float hesitateBeforeAttackDelay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// A ghost's own climb reads only verticalSpeed.
        /// </summary>
        public record CigaretteGhost(
            float verticalSpeed, float horizontalSpeed, string attackDelayString, float horizontalSpacing, string spawnPositionString)
            : AbstractLevelPropertyGroup;

        public record State(Cigar cigar, SpiralSmoke spiralSmoke, CigaretteGhost cigaretteGhost) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceCigar>;

        /// <summary>
        /// A ring's path follows from two numbers together. On Normal a loop takes 2π / 2.8, about
        /// 2.2 seconds, in which its centre drifts 145 × 2.2, some 325 units. On Hard it takes
        /// about 1.75 seconds and drifts almost as far, so the loops are wider and quicker but no
        /// further apart. An unlisted mode gets no hit points and an empty list of states.
        /// </summary>
        public static VizePalaceCigar GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [new(new(0, 0, 0), new(0, 0, "", 0, "", 0, 0), new(0, 0, "", 0, ""))]),
            Level.Mode.Normal => new(700, new(60, 60, 60),
            [
                new(
                    new(warningDelay: 1.4f, platformWidthMultiplier: 1, platformHeight: 150),
                    new(horizontalSpeed: 145, circleSpeed: 2.8f, "1,1,2,1,1,2,2,2", attackDelay: 3.3f, attackCount: "0,1,0,1,1,2,0,1",
                        spiralSmokeCircleSize: 160, hesitateBeforeAttackDelay: 1),
                    new(verticalSpeed: 220, horizontalSpeed: 3.1f, "2,2.5,2.6,2.2,2.7,2.1,2,2.5", horizontalSpacing: 130, GhostPlaces)),
            ]),
            Level.Mode.Hard => new(850, new(60, 60, 60),
            [
                new(
                    new(warningDelay: 0.55f, platformWidthMultiplier: 1, platformHeight: 150),
                    new(horizontalSpeed: 185, circleSpeed: 3.6f, "2,2,1,2,2,1,1,1", attackDelay: 1.4f, attackCount: "1,0,2,1,2,0,2,2,1",
                        spiralSmokeCircleSize: 205, hesitateBeforeAttackDelay: 0.5f),
                    new(verticalSpeed: 220, horizontalSpeed: 2, "1.8,2.1,1.7,1.9,2.3,1.7,1.7,2.4,1.5,1.9,2.2",
                        horizontalSpacing: 90, GhostPlaces)),
            ]),
            _ => new(0, default, []),
        };
    }
}
