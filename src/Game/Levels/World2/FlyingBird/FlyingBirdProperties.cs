/*
 * Holds the numbers of the flying bird's fight for each difficulty. GetMode builds a FlyingBird
 * with its health, goal times and list of phases. Each builder makes one full main phase, and Then
 * derives the later ones from it, so a phase names only what differs. Entities read the running
 * phase through tuning, while nurses and turrets are handed their own record.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class FlyingBird(int hp, Level.GoalTimes goalTimes, FlyingBird.State[] states)
        : AbstractLevelProperties<FlyingBird.State, FlyingBird.Pattern, FlyingBird.States>(hp, goalTimes, states)
    {
        private static readonly Level.GoalTimes Goals = new(120, 120, 120);

        public enum States { Main, Generic, HouseDeath, Whistle, BirdRevival }

        /// <summary>
        /// Row's letters follow this order, F for Feathers to D for Default, so a new member needs
        /// its letter in the same place. Uninitialized has none.
        /// </summary>
        public enum Pattern { Feathers, Eggs, Lasers, SmallBird, Garbage, Heart, Default, Uninitialized }

        /// <param name="time">From top to bottom; the stretcher takes as long to come in.</param>
        public record Floating(float time, float top, float bottom, MinMax attackInitialDelayRange) : AbstractLevelPropertyGroup;

        public record Feathers(
            string[] pattern, // P: so many rings. D: a wait.
            int count, float speed,
            float offset, // Degrees from one ring to the next.
            float shotDelay, float initalShotDelay, float hesitate) : AbstractLevelPropertyGroup;

        public record Eggs(string[] pattern, float speed, float shotDelay, float hesitate) : AbstractLevelPropertyGroup;

        public record Enemies(
            bool active, int count, float delay, int health, float speed, float groupDelay,
            float initalGroupDelay, // After the first row, not before it.
            bool aim) : AbstractLevelPropertyGroup; // At a player's height; otherwise high and low in turn.

        public record Lasers(float speed, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// inTime is the trip to the post, floatRange the whole height of the bobbing and floatTime
        /// the seconds for one way of it.
        /// </summary>
        public record Turrets(
            bool active, float inTime, float bulletSpeed, float bulletDelay, float respawnDelay, float floatRange, float floatTime)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// timeX and timeY are seconds for one sweep and for one rise or fall. minX is the left end
        /// of a sweep; the right end is fixed in the chick's code. eggRange holds the ring's
        /// smallest and largest radius, eggMoveTime the seconds for one breath in or out, and
        /// eggRotationSpeed is in degrees a second.
        /// </summary>
        public record SmallBird(
            float timeX, float timeY, float minX, int eggCount, MinMax eggRange, float eggRotationSpeed, float eggMoveTime,
            float shotDelay, float shotSpeed, float leaveTime) : AbstractLevelPropertyGroup;

        /// <param name="speedXTime">Seconds for the stretcher to cross.</param>
        public record BigBird(float speedXTime) : AbstractLevelPropertyGroup;

        /// <summary>
        /// attackCount lists the pills per volley; attackRepeatDelay passes between two of them and
        /// attackMainDelay after the last. In pinkString a P marks a pill that can be parried, two
        /// in nine for Normal.
        /// </summary>
        public record Nurses(
            float bulletSpeed, float pillSpeed,
            float pillMaxHeight, // Here it begins to slow down, and its fuse to burn.
            float pillExplodeDelay, string pinkString, float attackRepeatDelay, string attackCount, float attackMainDelay)
            : AbstractLevelPropertyGroup;

        public record Garbage(
            float maxHeight, float speedY, float speedX, float speedXIncreaser, string shotCount, float shotDelay, float shotSize,
            MinMax hesitate,
            string[] garbageTypeString) : AbstractLevelPropertyGroup; // Boot, Pink boot, Fish, Apple.

        /// <summary>
        /// Where the heart has real numbers, each string in shootString and numOfProjectiles holds
        /// shotCount entries, one in Normal and two in Hard. Change the three together.
        /// </summary>
        public record Heart(
            float movementSpeed, int shotCount, MinMax hesitate, MinMax spreadAngle, float projectileSpeed, float heartHeight,
            string[] shootString, // Seconds before each fan.
            string[] numOfProjectiles) : AbstractLevelPropertyGroup;

        /// <summary>
        /// healthTrigger is the share of full health at which a phase begins; the 10 of a main
        /// phase lies above any share, so it holds from the start. Then takes each group it is not
        /// given from the state it is called on. The builders call it on main, not on the phase
        /// before, so a change such as the lower floating has to be passed again each time.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName, Floating floating, Feathers feathers, Eggs eggs,
            Enemies enemies, Lasers lasers, Turrets turrets, SmallBird smallBird, BigBird bigBird, Nurses nurses, Garbage garbage,
            Heart heart)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName)
        {
            /// <summary>Phases differ in their attacks, a letter each, and in little else.</summary>
            internal State Then(float trigger, States name, string attacks, Enemies rows, Floating? sway = null, Eggs? spat = null) => new(
                trigger, Row(attacks), name,
                sway ?? floating, feathers, spat ?? eggs, rows, lasers, turrets, smallBird, bigBird, nurses, garbage, heart);
        }

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<FlyingBird>
        {
            /// <summary>
            /// Looked up on each use, so a read after a phase change gives the new phase's value.
            /// Numbers already copied, such as the range in the chick's eggs_cr, stay as they were.
            /// </summary>
            protected FlyingBird.State tuning => properties.CurrentState;
        }

        /// <summary>
        /// The zeros only fill the places and are no usable timings; active is what turns the rows
        /// off.
        /// </summary>
        private static Enemies NoRows => new(active: false, 0, 0, 0, 0, 0, 0, aim: false);

        private static Turrets NoTurrets => new(active: false, 0, 0, 0, 0, 0, 0);

        /// <summary>
        /// An unknown mode gives a fight with no health and no phases instead of an exception.
        /// </summary>
        public static FlyingBird GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        /// <summary>
        /// One letter is one attack: "ELEEL" spells eggs, lasers, eggs, eggs, lasers.
        /// </summary>
        private static Pattern[][] Row(string attacks) => Spell("FELSGHD", attacks);

        // The stretcher never comes here.
        private static FlyingBird Easy()
        {
            // The main phase takes the same 2.8 seconds for 480 units that later ones take for
            // 370, so the bird floats more slowly once its top drops to 250.
            var lower = new Floating(time: 2.8f, top: 250, bottom: -120, attackInitialDelayRange: new(0.2f, 2.2f));
            // The zeros from BigBird to Heart can stand because the phases end at HouseDeath and
            // no row has a G or an H. A revival added here would need real numbers first.
            var main = new State(10, Row("ELEEL"), States.Main,
                lower with { top = 360, attackInitialDelayRange = new(0.5f, 2.2f) },
                new Feathers(["P:10"], count: 8, speed: 680, offset: 29, shotDelay: 0.33f, initalShotDelay: 0.33f, hesitate: 1.7f),
                new Eggs(
                    ["P:1,D:1,P:2", "D:0.5,P:2", "P:1,D:0.1,P:1", "P:2,D:1,P:1", "D:0.7,P:2"],
                    speed: 470, shotDelay: 1.35f, hesitate: 1.4f),
                NoRows,
                new Lasers(speed: 750, hesitate: 1.5f),
                NoTurrets,
                new SmallBird(
                    timeX: 3.45f, timeY: 2.07f, minX: -300, eggCount: 4, eggRange: new(100, 470), eggRotationSpeed: 70, eggMoveTime: 8,
                    shotDelay: 8, shotSpeed: 700, leaveTime: 2),
                new BigBird(0),
                new Nurses(0, 0, 0, 0, "", 0, "", 0),
                new Garbage(0, 0, 0, 0, "", 0, 0, new(0, 1), []),
                new Heart(0, 0, new(0, 1), new(0, 1), 0, 0, [], []));

            // The triggers fall from phase to phase: of 2000 health they are 1700, 1000 and 500.
            return new(2000, Goals,
            [
                main,
                main.Then(0.85f, States.Generic, "EEELEEEEL",
                    new(active: true, count: 3, delay: 0.8f, health: 8, speed: 400, groupDelay: 3.3f, initalGroupDelay: 1.5f, aim: true)),
                main.Then(0.5f, States.Whistle, "F", NoRows, lower),
                main.Then(0.25f, States.HouseDeath, "", NoRows, lower),
            ]);
        }

        private static FlyingBird Normal()
        {
            var lower = new Floating(time: 2.6f, top: 250, bottom: -120, attackInitialDelayRange: new(1.2f, 2.2f));
            // Generic uses these rows as they are; Whistle slows them to 270 and waits 4 seconds
            // after the first.
            var rows = new Enemies(
                active: true, count: 4, delay: 0.8f, health: 8, speed: 300, groupDelay: 4.5f, initalGroupDelay: 1.5f, aim: false);
            // Replaces main's eggs in each later phase. Generic keeps the speed and hesitate but
            // takes its own patterns and a shorter delay.
            var eggs = new Eggs(["P:1", "D:0.5,P:1"], speed: 540, shotDelay: 1.5f, hesitate: 1);
            // The turrets have full numbers here but are kept off by active.
            var main = new State(10, Row("EL"), States.Main,
                new Floating(time: 2.4f, top: 360, bottom: -120, attackInitialDelayRange: new(0.5f, 1.5f)),
                new Feathers(["P:30"], count: 9, speed: 750, offset: 23, shotDelay: 0.25f, initalShotDelay: 0.25f, hesitate: 3.4f),
                new Eggs(
                    ["D:1,P:1,D:1,P:2,D:1,P:1", "P:1,D:1,P:1,D:1,P:2", "D:1,P:2,D:1,P:1,D:1,P:1"],
                    speed: 540, shotDelay: 1.2f, hesitate: 3),
                NoRows,
                new Lasers(speed: 900, hesitate: 1),
                new Turrets(active: false, inTime: 3, bulletSpeed: 800, bulletDelay: 3, respawnDelay: 6, floatRange: 100, floatTime: 2),
                new SmallBird(
                    timeX: 4.5f, timeY: 2.3f, minX: -300, eggCount: 5, eggRange: new(100, 470), eggRotationSpeed: 80, eggMoveTime: 3.7f,
                    shotDelay: 7, shotSpeed: 700, leaveTime: 2),
                new BigBird(speedXTime: 7.4f),
                new Nurses(
                    bulletSpeed: 500, pillSpeed: 450, pillMaxHeight: 150, pillExplodeDelay: 0.8f, pinkString: "R,R,R,P,R,R,R,R,P",
                    attackRepeatDelay: 3, attackCount: "6,2,4,2,4,2", attackMainDelay: 4),
                new Garbage(
                    maxHeight: 210, speedY: 1020, speedX: 160, speedXIncreaser: 200, shotCount: "4,5", shotDelay: 0.5f, shotSize: 1,
                    hesitate: new(1.5f, 3.3f), garbageTypeString: ["F,B,P,F,A,B", "P,F,B,A,A,F", "B,F,A,P,F,A", "F,P,B,F,A,B"]),
                new Heart(
                    movementSpeed: 425, shotCount: 1, hesitate: new(1.8f, 3.4f), spreadAngle: new(0, 60), projectileSpeed: 450,
                    heartHeight: 500, shootString: ["0.6", "1.1", "0.5", "1.5", "0.7", "1.6", "0.8", "1.4"], numOfProjectiles: ["3"]));

            // Of 2400 health the triggers are 2160, 1800, 1248 and 696. The last phase lists
            // garbage before the heart, where Hard has them the other way round.
            return new(2400, Goals,
            [
                main,
                main.Then(0.9f, States.Generic, "EEELEEEEL", rows,
                    spat: eggs with { pattern = ["D:0.1,P:1", "D:0.6,P:2", "D:0.5,P:1", "D:0.2,P:2"], shotDelay = 1.3f }),
                main.Then(0.75f, States.Whistle, "F", rows with { delay = 1, speed = 270, initalGroupDelay = 4 }, lower, eggs),
                main.Then(0.52f, States.HouseDeath, "", NoRows, lower, eggs),
                main.Then(0.29f, States.BirdRevival, "GH", NoRows, lower, eggs),
            ]);
        }

        private static FlyingBird Hard()
        {
            var lower = new Floating(time: 2.4f, top: 250, bottom: -120, attackInitialDelayRange: new(1.3f, 2.2f));
            // Rows come from the first phase on, and Whistle takes them over unchanged. The
            // stretcher crosses in 3.7 seconds, half of Normal's 7.4.
            var main = new State(10, Row("EEELEELEEELEELEEEEL"), States.Main,
                lower with { top = 360, attackInitialDelayRange = new(0.5f, 2.2f) },
                new Feathers(
                    ["P:15", "P:20", "P:25", "P:20"],
                    count: 10, speed: 850, offset: 22, shotDelay: 0.23f, initalShotDelay: 0.23f, hesitate: 1.4f),
                new Eggs(["P:3", "P:1", "P:2", "P:2", "P:1"], speed: 500, shotDelay: 1.2f, hesitate: 1),
                new Enemies(active: true, count: 4, delay: 0.7f, health: 8, speed: 350, groupDelay: 4.1f, initalGroupDelay: 2, aim: true),
                new Lasers(speed: 1050, hesitate: 0.7f),
                NoTurrets,
                new SmallBird(
                    timeX: 3.2f, timeY: 1.4f, minX: -245, eggCount: 6, eggRange: new(100, 545), eggRotationSpeed: 110, eggMoveTime: 5,
                    shotDelay: 6.5f, shotSpeed: 700, leaveTime: 2),
                new BigBird(speedXTime: 3.7f),
                new Nurses(
                    bulletSpeed: 550, pillSpeed: 450, pillMaxHeight: 130, pillExplodeDelay: 0.8f, pinkString: "R,R,R,R,P,R,R,R,R,R,P",
                    attackRepeatDelay: 2, attackCount: "6,2,4,2", attackMainDelay: 4),
                new Garbage(
                    maxHeight: 210, speedY: 1020, speedX: 160, speedXIncreaser: 150, shotCount: "5,6", shotDelay: 0.2f, shotSize: 1,
                    hesitate: new(1.5f, 3.3f), garbageTypeString: ["P,F,B,A,B,F", "B,F,A,P,A,B", "A,B,F,P,A,F", "A,P,F,B,F,A"]),
                new Heart(
                    movementSpeed: 425, shotCount: 2, hesitate: new(1.8f, 3.4f), spreadAngle: new(0, 60), projectileSpeed: 500,
                    heartHeight: 500,
                    shootString:
                    [
                        "0.6,0.8", "0.8,0.8", "0.5,0.5", "0.7,0.5", "0.6,0.9", "0.9,0.7", "0.7,0.7", "0.6,0.9", "0.8,0.5", "0.7,0.8",
                        "0.5,0.6", "0.9,0.7", "0.5,0.9",
                    ],
                    numOfProjectiles: ["3,3"]));

            // Of 2800 health the triggers are 2100, 1400 and 868. No phase passes eggs of its own,
            // so main's hold throughout.
            return new(2800, Goals,
            [
                main,
                main.Then(0.75f, States.Whistle, "F", main.enemies, lower),
                main.Then(0.5f, States.HouseDeath, "", NoRows, lower),
                main.Then(0.31f, States.BirdRevival, "HG", NoRows, lower),
            ]);
        }
    }
}
