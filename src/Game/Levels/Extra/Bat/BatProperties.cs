/*
 * Supplies the numbers of the bat fight for each mode. GetMode builds a Bat whose states carry a
 * name, a health trigger, attack orders and one record of settings for each kind of attack; the
 * spawned objects are handed their record in Init. Normal runs through three states, while Easy
 * and Hard share OnlyOrbs, which has one state and puts zeros and empty lists where an attack is
 * left out. Values that change from one use to the next are written as strings with commas, as
 * floatUpDuration is, which a PatternCursor steps through.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Bat(int hp, Level.GoalTimes goalTimes, Bat.State[] states)
        : AbstractLevelProperties<Bat.State, Bat.Pattern, Bat.States>(hp, goalTimes, states)
    {
        private static readonly Level.GoalTimes Goals = new(120, 120, 120);

        public enum States { Main, Generic, Coffin, Wolf }

        public enum Pattern { Bouncer, Lightning, Uninitialized }

        public record Movement(float movementSpeed, float startPosY) : AbstractLevelPropertyGroup;

        public record BatBouncer(
            float mainBounceSpeed,
            float breakCounter, // Bounces until only the pink core is left.
            float stopDelay,
            string[] bounceAngleString, // Where it comes from: 45 goes down to the left.
            float hesitate) : AbstractLevelPropertyGroup;

        public record Goblins(
            bool Enabled, float HP, float runSpeed,
            string[] appearDelayString,
            string[] entranceString, // R from the right, L from the left.
            MinMax shooterOccuranceRange, // One in so many shoots.
            float timeBeforeShoot, float initalShotDelay, float bulletSpeed, float shooterHold) : AbstractLevelPropertyGroup;

        /// <summary>
        /// BatLevelLightning reads the two durations, one after the other: with a warning of 1 and
        /// a bolt of 2 the cloud is gone after 3 seconds.
        /// </summary>
        public record BatLightning(
            float cloudCount, float cloudDistance, string[] centerOffset,
            float cloudWarning, float lightningOnDuration, float cloudHeight, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// yMinMax is a single float despite its name, and goes with speedY to the sine path. Angle
        /// and speedX are mirrored for the left: 20 and 200 become -20 and -200.
        /// </summary>
        public record MiniBats(
            float HP, float speedX,
            float speedY, float yMinMax, // Pace and size of the flutter.
            string[] batAngleString, float delay) : AbstractLevelPropertyGroup;

        public record Pentagrams(float xSpeed, float ySpeed, string[] pentagramDelayString, float pentagramSize)
            : AbstractLevelPropertyGroup;

        public record CrossToss(float projectileSpeed, string[] attackCount, string[] crossDelayString) : AbstractLevelPropertyGroup;

        public record WolfFire(float bulletSpeed, float bulletDelay, float bulletAimCount) : AbstractLevelPropertyGroup;

        /// <summary>
        /// homingRotation is a rate, not degrees. Times the seconds of a step it is the share of
        /// the remaining angle that is closed: at 1.6, a step of 1/60 second closes about 2.7
        /// percent.
        /// </summary>
        public record WolfSoul(
            float attackDuration, string[] floatUpDuration, float floatSpeed, float floatWarningDuration,
            float homingSpeed, float homingRotation) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The first three values go on to the base state; the groups after them stay here, and
        /// each state holds a full set, whether or not its attacks use them.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName,
            Movement movement, BatBouncer batBouncer, Goblins goblins, BatLightning batLightning,
            MiniBats miniBats, Pentagrams pentagrams, CrossToss crossToss, WolfFire wolfFire, WolfSoul wolfSoul)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        public abstract class Entity : AbstractLevelEntity<Bat>;

        /// <summary>
        /// Builds new objects at every call. A mode outside the three gets no health, default goal
        /// times and no states instead of an exception.
        /// </summary>
        public static Bat GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => OnlyOrbs(new(0, 0), new(0, 0, 0, [], 0), new(false, 0, 0, [], [], new(0, 1), 0, 0, 0, 0)),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => OnlyOrbs(
                new(movementSpeed: 300, startPosY: 0),
                new(mainBounceSpeed: 400, breakCounter: 6, stopDelay: 1, bounceAngleString: ["45,53,37,42"], hesitate: 5),
                new(
                    Enabled: true, HP: 20, runSpeed: 200, appearDelayString: ["4,3,5,6,4"], entranceString: ["R,R,L,R,L"],
                    shooterOccuranceRange: new(6, 10), timeBeforeShoot: 2, initalShotDelay: 1, bulletSpeed: 100, shooterHold: 1)),
            _ => new(0, default, []),
        };

        private static Bat Normal()
        {
            var first = new Goblins(
                Enabled: true, HP: 10, runSpeed: 300, appearDelayString: ["6,5,6,7,6,7,5,7"], entranceString: ["R,R,L,R,L"],
                shooterOccuranceRange: new(1, 1), timeBeforeShoot: 2, initalShotDelay: 1, bulletSpeed: 300, shooterHold: 1);
            // A copy, so first keeps its own values. What is not named here carries over: enabled,
            // runSpeed 300, initalShotDelay 1, bulletSpeed 300 and shooterHold 1.
            var later = first with
            {
                HP = 1, appearDelayString = ["1000,9000"], entranceString = ["R,R,R,R,R,R,L"],
                shooterOccuranceRange = new(1, 5), timeBeforeShoot = 1,
            };
            return new(800, Goals,
            [
                Phase(10, [Pattern.Bouncer, Pattern.Lightning, Pattern.Bouncer], States.Main, first),
                Phase(0.53f, [], States.Coffin, later),
                Phase(0.2f, [], States.Wolf, later),
            ]);

            // Holds what the three phases have in common, so a change here reaches all of them.
            // The groups are built with a bare new, and their place alone decides their type: keep
            // them in the order of State's parameters. Empty attacks still give one order, with
            // nothing in it.
            static State Phase(float trigger, Pattern[] attacks, States name, Goblins goblins) => new(
                trigger, [attacks], name,
                new(movementSpeed: 300, startPosY: 160),
                new(mainBounceSpeed: 500, breakCounter: 6, stopDelay: 1, bounceAngleString: ["240,228,215,230,236"], hesitate: 5),
                goblins,
                new(
                    cloudCount: 4, cloudDistance: 330, centerOffset: ["50,0,100,-70"],
                    cloudWarning: 1, lightningOnDuration: 2, cloudHeight: 170, hesitate: 2),
                new(HP: 7, speedX: 200, speedY: 15, yMinMax: 1.5f, batAngleString: ["0,20,35,5,0,50,350"], delay: 1.3f),
                new(xSpeed: 200, ySpeed: 300, pentagramDelayString: ["4,6,5,4.3,5.5,6.4"], pentagramSize: 0.5f),
                new(projectileSpeed: 400, attackCount: ["2,3,2"], crossDelayString: ["5,7,6,8"]),
                new(bulletSpeed: 330, bulletDelay: 0.8f, bulletAimCount: 5),
                new(
                    attackDuration: 1, floatUpDuration: ["3,5,6,7"], floatSpeed: 100, floatWarningDuration: 1,
                    homingSpeed: 230, homingRotation: 1.6f));
        }

        /// <summary>Only Normal is the whole fight.</summary>
        private static Bat OnlyOrbs(Movement movement, BatBouncer bouncer, Goblins goblins) => new(100, Goals,
        [
            new(
                10, [[Pattern.Bouncer]], States.Main, movement, bouncer, goblins,
                new(0, 0, [], 0, 0, 0, 0), new(0, 0, 0, 0, [], 0), new(0, 0, [], 0), new(0, [], []), new(0, 0, 0), new(0, [], 0, 0, 0, 0)),
        ]);
    }
}
