/*
 * Holds the numbers of the domino fight for each difficulty. GetMode builds hit points, goal times
 * and a single State, whose three groups tune the swing and loose tiles, the bouncing ball and the
 * bird. An unknown mode yields no hit points and no states. Patterns are comma-separated strings,
 * which the compiler cannot check.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceDomino(int hp, Level.GoalTimes goalTimes, VizePalaceDomino.State[] states)
        : AbstractLevelProperties<VizePalaceDomino.State, VizePalaceDomino.Pattern, VizePalaceDomino.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// S is the bouncing ball. The aliases keep the attack row in State to one line.
        /// </summary>
        private const Pattern B = Pattern.Boomerang, S = Pattern.BouncyBall;

        public enum States { Main, Generic }

        public enum Pattern { Boomerang, BouncyBall, Uninitialized }

        public record Domino(
            float swingSpeed, float swingDistance, float swingPosY,
            float floorSpeed) : AbstractLevelPropertyGroup; // Of loose tiles only; the belt has its own.

        public record BouncyBall(
            float bulletSpeed, string angleString, string upDownString, MinMax attackDelayRange,
            string projectileTypeString, // P is pink.
            float initialAttackDelay) : AbstractLevelPropertyGroup;

        public record Boomerang(
            float boomerangSpeed, MinMax attackDelayRange,
            string boomerangTypeString, // All but R are pink.
            float initialAttackDelay, float health) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Easy, Normal and Hard share this attack row: five balls to two birds in each seven.
        /// </summary>
        public record State(Domino domino, BouncyBall bouncyBall, Boomerang boomerang)
            : AbstractLevelState<Pattern, States>(10, [[S, S, B, S, S, S, B]], States.Main);

        public abstract class Entity : AbstractLevelEntity<VizePalaceDomino>;

        public static VizePalaceDomino GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [Blank()]),
            Level.Mode.Normal => new(600, new(60, 60, 60), [Normal()]),
            Level.Mode.Hard => new(750, new(60, 60, 60), [Hard()]),
            _ => new(0, default, []),
        };

        /// <summary>
        /// All is given by position, so a parameter added to one of the three records, or moved
        /// within it, must be followed here by counting.
        /// </summary>
        private static State Blank() => new(new(0, 0, 0, 0), new(0, "", "", new(0, 1), "R,R,R,P,R,R,R,P", 0), new(0, new(0, 1), "", 0, 0));

        /// <summary>
        /// The 11 angles and 15 letters of U or D have no common factor, so stepping through both
        /// once a ball repeats a pair only after 165 balls. Three of the eight types are P.
        /// </summary>
        private static State Normal() => new(
            new(swingSpeed: 1.3f, swingDistance: 80, swingPosY: 440, floorSpeed: 270),
            new(bulletSpeed: 575, "70,72,68,66,68,65,70,67,65,69,66", "U,U,D,U,D,D,D,U,D,U,U,D,U,D,D",
                attackDelayRange: new(1, 1.5f), "R,R,P,R,P,R,R,P", initialAttackDelay: 2),
            new(boomerangSpeed: 350, attackDelayRange: new(1, 1.5f), "R", initialAttackDelay: 2, health: 20));

        /// <summary>
        /// Attack delays fall from between 1 and 1.5 seconds to between 0.1 and 0.5. The lists of
        /// 11 and 13 entries meet again after 143 steps, and two of the seven types are P. The
        /// bird's list holds only R, as in Normal.
        /// </summary>
        private static State Hard() => new(
            new(swingSpeed: 1.3f, swingDistance: 80, swingPosY: 440, floorSpeed: 345),
            new(bulletSpeed: 650, "71,76,72,70,75,76,73,75,72,74,69", "D,U,U,U,D,D,U,D,U,D,D,U,U",
                attackDelayRange: new(0.1f, 0.5f), "R,R,R,P,R,R,P", initialAttackDelay: 1),
            new(boomerangSpeed: 400, attackDelayRange: new(0.1f, 0.5f), "R", initialAttackDelay: 1, health: 20));
    }
}
