/*
 * Keeps the numbers of the fight for three difficulties. GetMode calls Easy, Normal or Hard; each
 * builds a record per attack and passes them through its local Phase, which adds what differs
 * between phases and returns a State. The States go to the base class together with the health and
 * the goal times, and those who take part read the current one through Entity.tuning. The phases
 * of a difficulty share most of their records, so a change to one shows in each phase that holds
 * it.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Bee(int hp, Level.GoalTimes goalTimes, Bee.State[] states)
        : AbstractLevelProperties<Bee.State, Bee.Pattern, Bee.States>(hp, goalTimes, states)
    {
        private const Pattern C = Pattern.Chain, T = Pattern.Triangle, F = Pattern.Follower;
        private const Pattern S = Pattern.SecurityGuard, W = Pattern.Wing, U = Pattern.Turbine;

        public enum States { Main, Generic, Airplane }

        public enum Pattern { BlackHole, Chain, Triangle, Follower, SecurityGuard, Wing, Turbine, Uninitialized }

        /// <summary>Only that of the first phase counts.</summary>
        public record Movement(bool moving, float speed, int missingPlatforms) : AbstractLevelPropertyGroup;

        public record Grunts(
            bool active, // Asked once, when the fight starts.
            int health, string[] entrancePoints, float speed, float delay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The crown lets go a pair of pins every childDelay, so speed times childDelay is the gap
        /// between pairs: 450 * 0.1 = 45 on Easy, 200 * 0.8 = 160 on Normal and Hard. The sign of
        /// the speed comes from the side where it starts.
        /// </summary>
        public record BlackHole(
            string[] patterns, // The places where they come out, a cast for each.
            float chargeTime, float attackTime, float speed, float health, float hesitate,
            float childDelay, int childSpeed, float childHealth, bool damageable) : AbstractLevelPropertyGroup;

        /// <summary>
        /// introTime covers both fades, half of it each. childCount is the number of rounds, not of
        /// buttons, as a round fires one from each root. damageable picks the kind of button, and
        /// childHealth is used only when it is true.
        /// </summary>
        public record Triangle(
            int count, float chargeTime, float attackTime, float introTime, float speed, float rotationSpeed, float health, float hesitate,
            float childSpeed, float childDelay, float childHealth, int childCount, bool damageable) : AbstractLevelPropertyGroup;

        /// <summary>
        /// homingRotation times the length of a step is the share of the remaining angle turned in
        /// that step: 1.5 at a sixtieth of a second closes 0.025 of it. homingTime begins after the
        /// 2 seconds of run-up.
        /// </summary>
        public record Follower(
            int count, float chargeTime, float attackTime, float introTime, float homingSpeed, float homingRotation, float homingTime,
            float health, float hesitate, float childDelay, float childHealth, bool damageable, bool parryable)
            : AbstractLevelPropertyGroup;

        public record Chain(
            int count, float delay,
            float timeX, float timeY, // Seconds that a needle flies sideways, and up.
            float speed, float hesitate, bool chainForever) : AbstractLevelPropertyGroup;

        public record SecurityGuard(float speed, MinMax attackDelay, float idleTime, float warningTime, float childSpeed, int childCount)
            : AbstractLevelPropertyGroup;

        public record General(
            float screenScrollSpeed, float movementSpeed,
            float movementOffset) : AbstractLevelPropertyGroup; // Like the distances of the swipe, from the picture's edge.

        public record WingSwipe(
            float movementSpeed, string[] attackCount, float attackDuration, float maxDistance,
            float warningDuration, float warningMovementSpeed, float warningMaxDistance, MinMax hesitateRange) : AbstractLevelPropertyGroup;

        public record TurbineBlasters(
            float bulletSpeed,
            float bulletCircleTime, // Radians a second.
            string[] attackDirectionString, // Left, right or both; anything else is a rest.
            float repeatDealy, MinMax hesitateRange) : AbstractLevelPropertyGroup;

        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName, Movement movement, Grunts grunts, BlackHole blackHole,
            Triangle triangle, Follower follower, Chain chain, SecurityGuard securityGuard, General general, WingSwipe wingSwipe,
            TurbineBlasters turbineBlasters) : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Bee>
        {
            /// <summary>
            /// Asked anew at each use, so it follows the phase. Whoever must keep to the numbers of
            /// one phase has to store them, as the guard does in p.
            /// </summary>
            protected State tuning => properties.CurrentState;
        }

        /// <summary>
        /// Each call builds a new fight. A mode that is none of the three gets one with no health
        /// and no phases.
        /// </summary>
        public static Bee GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Easy has no airplane phase and ends on needles alone. Its phases differ in trigger,
        /// name, pattern row, movement speed and grunts, and share the rest.
        /// </summary>
        private static Bee Easy()
        {
            var blackHole = new BlackHole(
                ["2,0", "0,2"], chargeTime: 3, attackTime: 1.5f, speed: 450, health: 1000000, hesitate: 3,
                childDelay: 0.1f, childSpeed: 500, childHealth: 1, damageable: true);
            // With 100000 health against the 1000 of the whole fight, the hat is not shot down in
            // practice. It fires 2 rounds, 1.8 seconds apart.
            var triangle = new Triangle(
                count: 1, chargeTime: 2.7f, attackTime: 1.5f, introTime: 1, speed: 160, rotationSpeed: 50, health: 100000, hesitate: 3.5f,
                childSpeed: 480, childDelay: 1.8f, childHealth: 1, childCount: 2, damageable: false);
            // Steers for 2 + 3 = 5 seconds after the unfolding, the longest of the three
            // difficulties, but with the weakest turning: 1.4 against 1.5 and 2.5.
            var follower = new Follower(
                count: 1, chargeTime: 2.7f, attackTime: 1.5f, introTime: 1, homingSpeed: 270, homingRotation: 1.4f, homingTime: 3,
                health: 10000, hesitate: 3.5f, childDelay: 0, childHealth: 0, damageable: false, parryable: true);
            // The last phase has no other pattern to go over to, hence chainForever and a count of
            // 100000.
            var chain = new Chain(count: 100000, delay: 2.2f, timeX: 0.74f, timeY: 0.06f, speed: 560, hesitate: 1, chainForever: true);
            var guard = new SecurityGuard(
                speed: 330, attackDelay: new(1.5f, 3.3f), idleTime: 1, warningTime: 2, childSpeed: 360, childCount: 8);
            var general = new General(screenScrollSpeed: 25, movementSpeed: 100, movementOffset: 500);
            // The rows of Easy hold neither W nor U, so this record and the next only fill the
            // places that State asks for.
            var noWing = new WingSwipe(0, [], 0, 0, 0, 0, 0, new(0, 0));
            var noTurbines = new TurbineBlasters(0, 0, [], 0, new(0, 0));

            return new(1000, new(120, 120, 120),
            [
                Phase(10, [S], States.Main, 25, new(active: true, health: 8, ["0,1,2,3,2,1"], speed: 290, delay: 4)),
                Phase(0.75f, [F, T, F, T, T, F, T, F, T, F, F], States.Generic, 50, new(false, 1, ["1,2,3,0"], 300, 5)),
                Phase(0.45f, [C], States.Generic, 200, new(false, 1, ["0,1,2,3"], 400, 9999)),
            ]);

            State Phase(float trigger, Pattern[] row, States name, float speed, Grunts grunts) => new(
                trigger, [row], name, new(moving: true, speed, missingPlatforms: 0), grunts, blackHole, triangle, follower, chain, guard,
                general, noWing, noTurbines);
        }

        private static Bee Normal()
        {
            var movement = new Movement(moving: true, speed: 100, missingPlatforms: 1);
            var grunts = new Grunts(active: true, health: 8, ["0,1,2,3,2,1"], speed: 320, delay: 4);
            // Copies grunts and changes three values; entrances and speed stay. As active is asked
            // only when the fight starts, it is the delay, up from 4 to 10000, that thins the bees
            // out in the later phases.
            var lastGrunt = grunts with { active = false, health = 2, delay = 10000 };
            var blackHole = new BlackHole(
                ["2,0", "0,2"], chargeTime: 4, attackTime: 1, speed: 200, health: 10000, hesitate: 3,
                childDelay: 0.8f, childSpeed: 550, childHealth: 1, damageable: true);
            var triangle = new Triangle(
                count: 2, chargeTime: 2.7f, attackTime: 1.5f, introTime: 1, speed: 160, rotationSpeed: 50, health: 10000, hesitate: 3.5f,
                childSpeed: 550, childDelay: 1.4f, childHealth: 1, childCount: 3, damageable: false);
            var follower = new Follower(
                count: 2, chargeTime: 2.7f, attackTime: 1.5f, introTime: 1, homingSpeed: 250, homingRotation: 1.5f, homingTime: 2.6f,
                health: 10000, hesitate: 3, childDelay: 1, childHealth: 2, damageable: false, parryable: true);
            // A needle runs 620 * 0.6 = 372 sideways between turns. It climbs 620 * 0.06 = 37 in
            // the straight and about 59 in each quarter turn of 0.15 seconds, so its rows lie
            // about 156 apart.
            var chain = new Chain(count: 6, delay: 1.5f, timeX: 0.6f, timeY: 0.06f, speed: 620, hesitate: 1, chainForever: false);
            // From one turning point to the other is 980, about 3.3 seconds of flight at 300. The
            // longest delay is 3, so he attacks at least once on each full crossing.
            var guard = new SecurityGuard(
                speed: 300, attackDelay: new(1.8f, 3), idleTime: 1, warningTime: 2, childSpeed: 450, childCount: 6);
            var general = new General(screenScrollSpeed: 150, movementSpeed: 100, movementOffset: 500);
            var wing = new WingSwipe(
                movementSpeed: 435, attackCount: ["1,2,1,1,2,1,1,2,1,1,1,2,1,1,2"], attackDuration: 0.5f, maxDistance: 300,
                warningDuration: 0.9f, warningMovementSpeed: 345, warningMaxDistance: 400, hesitateRange: new(1.5f, 3.5f));
            // The ellipse runs from -90 to 350 degrees, 440 in all or about 7.7 radians, so at 1.5
            // radians a second a boater takes about 5.1 seconds for it.
            var turbines = new TurbineBlasters(
                bulletSpeed: 500, bulletCircleTime: 1.5f, ["L,R,L", "R,L,R,L", "L,R", "L,R,L,R", "R,L,R", "R,L"],
                repeatDealy: 3.3f, hesitateRange: new(1, 2));

            return new(1200, new(120, 120, 120),
            [
                Phase(10, [S], States.Main, grunts),
                Phase(0.78f, [F, T, C], States.Generic, lastGrunt),
                Phase(0.42f, [W, U], States.Airplane, lastGrunt),
            ]);

            State Phase(float trigger, Pattern[] row, States name, Grunts grunts) =>
                new(trigger, [row], name, movement, grunts, blackHole, triangle, follower, chain, guard, general, wing, turbines);
        }

        private static Bee Hard()
        {
            var movement = new Movement(moving: true, speed: 135, missingPlatforms: 1);
            var grunts = new Grunts(active: true, health: 8, ["0,1,2,3,2,1"], speed: 320, delay: 3.5f);
            // Written out in full instead of copied from grunts, so it does not follow changes
            // made there. Health stays at 8, while entrances, speed and delay differ.
            var lastGrunt = new Grunts(active: false, health: 8, ["0,1,2,3"], speed: 300, delay: 40000);
            var blackHole = new BlackHole(
                ["2,0", "0,2"], chargeTime: 4, attackTime: 1, speed: 200, health: 1000000, hesitate: 3,
                childDelay: 0.8f, childSpeed: 550, childHealth: 1, damageable: true);
            var triangle = new Triangle(
                count: 1, chargeTime: 2, attackTime: 1.5f, introTime: 1, speed: 180, rotationSpeed: 60, health: 100000, hesitate: 2.5f,
                childSpeed: 550, childDelay: 1, childHealth: 1, childCount: 3, damageable: false);
            var follower = new Follower(
                count: 1, chargeTime: 2, attackTime: 1.5f, introTime: 1, homingSpeed: 330, homingRotation: 2.5f, homingTime: 2.5f,
                health: 10000, hesitate: 2.5f, childDelay: 0, childHealth: 0, damageable: false, parryable: true);
            var chain = new Chain(count: 4, delay: 1.4f, timeX: 0.55f, timeY: 0.05f, speed: 700, hesitate: 1, chainForever: false);
            var guard = new SecurityGuard(
                speed: 325, attackDelay: new(1.4f, 2.7f), idleTime: 1, warningTime: 2, childSpeed: 450, childCount: 8);
            var general = new General(screenScrollSpeed: 180, movementSpeed: 120, movementOffset: 500);
            var wing = new WingSwipe(
                movementSpeed: 480, attackCount: ["1,2,1,1,2,1,1,2,1,1,1,2"], attackDuration: 0.1f, maxDistance: 225,
                warningDuration: 0.9f, warningMovementSpeed: 370, warningMaxDistance: 400, hesitateRange: new(1.5f, 3.5f));
            // D:0.1 names neither a side nor both, so by the rule on the record it is a rest.
            var turbines = new TurbineBlasters(
                bulletSpeed: 550, bulletCircleTime: 1.6f, ["L,R,D:0.1,B", "R,L,R", "R,L,D:0.1,B", "L,R,L"],
                repeatDealy: 3.1f, hesitateRange: new(1, 2));

            return new(1400, new(120, 120, 120),
            [
                Phase(10, [S], States.Main, grunts),
                Phase(0.76f, [F, C, T, C], States.Generic, lastGrunt),
                Phase(0.41f, [W, U], States.Airplane, lastGrunt),
            ]);

            State Phase(float trigger, Pattern[] row, States name, Grunts grunts) =>
                new(trigger, [row], name, movement, grunts, blackHole, triangle, follower, chain, guard, general, wing, turbines);
        }
    }
}
