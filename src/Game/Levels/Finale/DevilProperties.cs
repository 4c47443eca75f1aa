/*
 * Holds the tuning of the Devil fight: one record of numbers for each attack or phase, gathered in
 * a State, with one State for each phase. GetMode builds the fight for a difficulty. Normal writes
 * out the full set, Easy and Hard copy it and replace only what differs, and Fight derives the
 * three later phases from the first through Then, so that all four share the same groups.
 * Behaviour code reads the numbers through Entity.tuning, which follows the current phase.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Devil(int hp, Level.GoalTimes goalTimes, Devil.State[] states)
        : AbstractLevelProperties<Devil.State, Devil.Pattern, Devil.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// Hard continues this list of eleven angles with eleven more. The added text begins with
        /// its own comma, so this one must not end in one. Easy and Normal use the list as it
        /// stands, so a change here reaches all three difficulties.
        /// </summary>
        private const string BouncerAngles = "55, 30, 35, 60, 40, 70, 20, 35, 50, 100, 200";

        /// <summary>
        /// Static fields are set in textual order, so this range has to stand above the two groups
        /// that take it. Below them, they would be built from a MinMax that is not set yet.
        /// </summary>
        private static readonly MinMax Unused = new(0, 1);
        /// <summary>
        /// Easy and Hard put this group and NoJumper in place of Normal's attacks with two and
        /// three flames. That holds together because their pitchfork strings name only 4, 5 and 6;
        /// a 2 or a 3 in those strings needs a group with real values first.
        /// </summary>
        private static readonly PitchforkTwoFlameWheel NoWheel = new("", 0, 0, Unused, Unused, 0);
        private static readonly PitchforkThreeFlameJumper NoJumper = new("", Unused, Unused, 0, Unused, 0, 0, 0);

        public enum States { Main, Generic, Split, GiantHead, Hands, Tears }

        public enum Pattern
        {
            /// <summary>
            /// The first eight stand in the same order as the letters of the key in Row, from D for
            /// Default to S for SkullEye. A pattern put in between needs its letter at the same
            /// place in that key.
            /// </summary>
            Default, SplitDevilProjectileAttack, SplitDevilWallAttack, Clap, Head, Pitchfork, BombEye, SkullEye, Uninitialized,
        }

        /// <summary>
        /// Hard's range of speeds starts at 315, where Normal's ends, so no wall on Hard is slower
        /// than one on Normal.
        /// </summary>
        public record SplitDevilWall(MinMax xRange, MinMax speed, MinMax hesitateAfterAttack) : AbstractLevelPropertyGroup;

        public record SplitDevilProjectiles(
            MinMax numProjectiles, MinMax delayBetweenProjectiles, float projectileSpeed, MinMax hesitateAfterAttack)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// The hit points may be fractions: they go from 3.5 on Easy over 4.5 on Normal to 5 on
        /// Hard, which also cuts the delay from 4.5 to 3.5.
        /// </summary>
        public record Demons(float hp, float speed, float delay) : AbstractLevelPropertyGroup;

        /// <param name="speed">The seconds that an arm takes for its way.</param>
        public record Clap(MinMax delay, float speed, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The offsets are a comma list of signed numbers. Normal's has twenty, from -300 to 300,
        /// and Hard keeps it because it replaces only the two speeds. How deep the spider drops is
        /// not tuned here: the scene sets 720 on the head itself.
        /// </summary>
        public record Spider(
            float downSpeed, float upSpeed, string positionOffset, MinMax numAttacks, MinMax entranceDelay, float hesitate)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// A difficulty can change only the pause of this attack. The serpent's speed is set in the
        /// scene, and the moments when it stops and turns back are set in the Morph layer of the
        /// puppet script.
        /// </summary>
        public record Dragon(float hesitate) : AbstractLevelPropertyGroup;

        /// <param name="patternString">How many flames come, which tells what they do.</param>
        public record Pitchfork(string[] patternString, float spawnCenterY, float spawnRadius, float dormantDuration)
            : AbstractLevelPropertyGroup;

        public record PitchforkTwoFlameWheel(
            string angleOffset, float rotationSpeed, float movementSpeed, MinMax initialtAttackDelay, MinMax secondAttackDelay,
            float hesitate) : AbstractLevelPropertyGroup;

        public record PitchforkThreeFlameJumper(
            string angleOffset, MinMax launchAngle, MinMax launchSpeed, float gravity, MinMax initialAttackDelay, float jumpDelay,
            int numJumps, float hesitate) : AbstractLevelPropertyGroup;

        public record PitchforkFourFlameBouncer(string angleOffset, MinMax initialAttackDelay, float speed, int numBounces, float hesitate)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// The top speed and the acceleration work together: at 350 a second it takes about 0.8
        /// seconds to reach 275, and at Hard's 415 about 0.66. Raising the top speed alone
        /// therefore also makes the flames take longer to get there.
        /// </summary>
        public record PitchforkFiveFlameSpinner(
            string angleOffset, float rotationSpeed, float maxSpeed, float acceleration, float attackDuration, float hesitate)
            : AbstractLevelPropertyGroup;

        public record PitchforkSixFlameRing(string angleOffset, MinMax initialAttackDelay, float attackDelay, float speed, float hesitate)
            : AbstractLevelPropertyGroup;

        /// <param name="riseString">Platforms, counted from 1.</param>
        public record GiantHeadPlatforms(
            float exitSpeed, float riseSpeed, string riseString, float maxHeight, float holdDelay, MinMax riseDelayRange,
            bool riseDuringTearPhase = false) : AbstractLevelPropertyGroup;

        public record Fireballs(float initialDelay, float fallSpeed, float fallAcceleration, float spawnDelay, float size)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each axis has its own sine, so the path is a woven figure and not a circle. With speeds
        /// of 2 and 5 the bomb swings up and down five times for every two swings sideways.
        /// </summary>
        public record BombEye(float xSinHeight, float ySinHeight, float xSinSpeed, float ySinSpeed, float explodeDelay, MinMax hesitate)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// The first leg covers duration times speed, on Normal 0.75 * 315 = 236 units, before the
        /// swirl begins. The shape of the swirl depends on the outward speed against the rotation:
        /// 165 to 198 and Hard's 180 to 216 are the same ratio, so Hard draws the same spiral, only
        /// faster. Change both together to keep it.
        /// </summary>
        public record SkullEye(
            float initialMoveDuration, float initialMoveSpeed, float swirlMoveOutwardSpeed, float swirlRotationSpeed, MinMax hesitate)
            : AbstractLevelPropertyGroup;

        /// <param name="pinkString">Read sign by sign: a comma is a plain shot too.</param>
        public record Hands(
            float HP, MinMax yRange, float speed, MinMax shotDelay, float bulletSpeed, MinMax initialSpawnDelay, MinMax spawnDelayRange,
            string pinkString) : AbstractLevelPropertyGroup;

        /// <param name="gravity">Upwards.</param>
        public record Swoopers(
            string positions, MinMax spawnCount, int maxCount, float hp, MinMax attackDelay, MinMax launchAngle, MinMax launchSpeed,
            float gravity, MinMax initialSpawnDelay, MinMax spawnDelay, MinMax yIdlePos) : AbstractLevelPropertyGroup;

        public record Tears(float speed, float delay) : AbstractLevelPropertyGroup;

        public record Firewall(float firewallSpeed) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Normal and Then fill these groups by position, and Normal leaves some type names out, so
        /// that the compiler takes them from the order here. A new group needs a parameter here, a
        /// value in Normal and a place in Then; without the last two the code does not compile.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName,
            SplitDevilWall splitDevilWall, SplitDevilProjectiles splitDevilProjectiles, Demons demons, Clap clap, Spider spider,
            Dragon dragon, Pitchfork pitchfork, PitchforkTwoFlameWheel pitchforkTwoFlameWheel,
            PitchforkThreeFlameJumper pitchforkThreeFlameJumper, PitchforkFourFlameBouncer pitchforkFourFlameBouncer,
            PitchforkFiveFlameSpinner pitchforkFiveFlameSpinner, PitchforkSixFlameRing pitchforkSixFlameRing,
            GiantHeadPlatforms giantHeadPlatforms, Fireballs fireballs, BombEye bombEye, SkullEye skullEye, Hands hands, Swoopers swoopers,
            Tears tears, Firewall firewall)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Devil>
        {
            /// <summary>
            /// Looked up anew at each use, so a value read after a change of phase comes from the
            /// new state. Code that keeps the State in a local goes on with the old one.
            /// </summary>
            protected State tuning => properties.CurrentState;
        }

        /// <summary>
        /// Builds a new fight at each call. Normal() is the base of every difficulty, so a number
        /// changed there also reaches Easy and Hard unless they replace it. The string of B and S
        /// gives the order of the eye attacks in the giant head's phase. An unknown mode yields no
        /// hit points and no states instead of an exception, so the caller has to allow for an
        /// empty list.
        /// </summary>
        public static Devil GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(1250, new(120, 120, 120), [Easy(Normal())]),
            Level.Mode.Normal => Fight(1900, Normal(), "BSBSBSSBSSSBSBSBSS"),
            Level.Mode.Hard => Fight(2100, Hard(Normal()), "BSBBSBSSBSBBSBSBSS"),
            _ => new(0, default, []),
        };

        /// <summary>
        /// The first phase, and the only complete set of numbers. "HCFCHCF" reads Head, Clap,
        /// Pitchfork, Clap, Head, Clap, Pitchfork. The riseString names lifts 1 to 5, all of which
        /// the scene has to provide. In the hands' "R,R,P" the commas count, so it is five shots
        /// long and one of the five is pink.
        /// </summary>
        private static State Normal() => new(
            1, Row("HCFCHCF"), States.Main,
            new(xRange: new(-350, 350), speed: new(275, 315), hesitateAfterAttack: new(2, 2.5f)),
            new(numProjectiles: new(3, 6), new(0.55f, 0.65f), projectileSpeed: 586, hesitateAfterAttack: new(0.5f, 1.5f)),
            new Demons(hp: 4.5f, speed: 550, delay: 4.5f),
            new Clap(delay: new(0.1f, 0.5f), speed: 0.2f, hesitate: 1.5f),
            new Spider(
                downSpeed: 805, upSpeed: 1050,
                "-150, 50, -50, 300, -200, 50, 150, -300, 0, 100, -50, 200, 50, 0, 100, -150, 50, -250, 200, 0",
                numAttacks: new(3, 6), entranceDelay: new(0.3f, 0.7f), hesitate: 1.5f),
            new Dragon(hesitate: 1.5f),
            new Pitchfork(["4, 6, 5", "5, 4, 6, 4", "4, 5, 6"], spawnCenterY: 50, spawnRadius: 300, dormantDuration: 1),
            new("90, 100, 80", rotationSpeed: 360, movementSpeed: 600, new(1, 1.5f), secondAttackDelay: new(1.5f, 2.5f), hesitate: 1.5f),
            new(
                "0, 10, -10, 50, -50, 100, -100, 75, -75", launchAngle: new(45, 90), launchSpeed: new(1200, 1250), gravity: 1500,
                initialAttackDelay: new(1, 1.5f), jumpDelay: 0.8f, numJumps: 3, hesitate: 1.5f),
            new(BouncerAngles, initialAttackDelay: new(1, 1.5f), speed: 725, numBounces: 6, hesitate: 1.5f),
            new(
                "0, 10, -10, 0, 5, -5, -20, 20, 0, 30, -30", rotationSpeed: 85, maxSpeed: 275, acceleration: 350, attackDuration: 5,
                hesitate: 1.5f),
            new("0, 10, -10, 25, 5, 30, -25, 15, 35, 20, -20", new(1, 1.5f), attackDelay: 0.7f, speed: 565, hesitate: 1.5f),
            new(exitSpeed: 185, riseSpeed: 115, "1,3,2,5,4,1,5,4,2,3,1,3,5,4,2", maxHeight: 165, holdDelay: 1, new(2, 3.5f)),
            new Fireballs(initialDelay: 2, fallSpeed: 215, fallAcceleration: 515, spawnDelay: 3.5f, size: 220),
            new BombEye(xSinHeight: 200, ySinHeight: 100, xSinSpeed: 2, ySinSpeed: 5, explodeDelay: 2.2f, hesitate: new(6.5f, 8)),
            new SkullEye(0.75f, initialMoveSpeed: 315, swirlMoveOutwardSpeed: 165, swirlRotationSpeed: 198, hesitate: new(5, 6.5f)),
            new Hands(
                HP: 42, yRange: new(-180, 100), speed: 175, shotDelay: new(2.75f, 4.25f), bulletSpeed: 415, initialSpawnDelay: new(1, 2),
                spawnDelayRange: new(6.5f, 7.8f), "R,R,P"),
            new Swoopers(
                "0,300,600,200,800,1000,500,1100,100,900,400,700,1200", spawnCount: new(3, 4), maxCount: 5, hp: 3.5f,
                attackDelay: new(1.8f, 2.9f), launchAngle: new(45, 90), launchSpeed: new(1200, 800), gravity: 1000,
                initialSpawnDelay: new(2, 3), spawnDelay: new(6, 8), yIdlePos: new(220, 300)),
            new Tears(speed: 465, delay: 1),
            new Firewall(firewallSpeed: 300));

        // It ends on the stage, and never asks for what lies below.
        private static State Easy(State normal) => normal with
        {
            demons = normal.demons with { hp = 3.5f },
            pitchforkTwoFlameWheel = NoWheel,
            pitchforkThreeFlameJumper = NoJumper,
            pitchforkFourFlameBouncer = normal.pitchforkFourFlameBouncer with { speed = 850 },
            pitchforkSixFlameRing = normal.pitchforkSixFlameRing with { speed = 600 },
        };

        /// <summary>
        /// What is not named here stays as in Normal: the clap, the dragon, the firewall and the
        /// order of attacks. The same goes inside a group changed by "with", so the spider keeps
        /// its offsets and its number of attacks. Groups written with "new" take nothing over and
        /// must list every value.
        /// </summary>
        private static State Hard(State normal) => normal with
        {
            splitDevilWall = normal.splitDevilWall with { speed = new(315, 345), hesitateAfterAttack = new(1.8f, 2.2f) },
            splitDevilProjectiles = normal.splitDevilProjectiles with
            {
                numProjectiles = new(3, 7), delayBetweenProjectiles = new(0.4f, 0.5f), projectileSpeed = 606,
            },
            demons = new(hp: 5, speed: 575, delay: 3.5f),
            spider = normal.spider with { downSpeed = 950, upSpeed = 1150 },
            pitchfork = normal.pitchfork with { patternString = ["4, 5, 6", "6, 5, 4, 5", "4, 6, 5"] },
            pitchforkTwoFlameWheel = NoWheel,
            pitchforkThreeFlameJumper = NoJumper,
            pitchforkFourFlameBouncer = normal.pitchforkFourFlameBouncer with
            {
                angleOffset = BouncerAngles + ", 35, 60, 35, 55, 100, 70, 20, 30, 50, 40, 200", speed = 885,
            },
            pitchforkFiveFlameSpinner =
                normal.pitchforkFiveFlameSpinner with { rotationSpeed = 115, acceleration = 415, attackDuration = 5.5f },
            pitchforkSixFlameRing = normal.pitchforkSixFlameRing with { attackDelay = 0.55f, speed = 635 },
            giantHeadPlatforms = normal.giantHeadPlatforms with { riseSpeed = 125, maxHeight = 150, riseDelayRange = new(1.5f, 2.8f) },
            fireballs = normal.fireballs with { fallSpeed = 240, fallAcceleration = 550, spawnDelay = 2.8f },
            bombEye = normal.bombEye with { explodeDelay = 1.6f, hesitate = new(6, 7.5f) },
            skullEye = new(0.75f, initialMoveSpeed: 335, swirlMoveOutwardSpeed: 180, swirlRotationSpeed: 216, hesitate: new(4.8f, 6)),
            hands = normal.hands with { HP = 50, shotDelay = new(2.5f, 3.8f), bulletSpeed = 435, spawnDelayRange = new(6, 7.3f) },
            swoopers = normal.swoopers with { maxCount = 7, spawnDelay = new(4.5f, 6) },
            tears = new(speed: 485, delay: 0.4f),
        };

        /// <summary>
        /// Turns one row of letters into patterns. The key follows the order of the Pattern enum,
        /// so C, the fourth letter, stands for the fourth member, Clap. Use only letters that are
        /// in the key.
        /// </summary>
        private static Pattern[][] Row(string letters) => Spell("DPWCHFBS", letters);

        /// <summary>
        /// The later phases begin at 0.65, 0.35 and 0.1, which must keep falling. As shares of
        /// Normal's 1900 hit points these are 1235, 665 and 190; of Hard's 2100 they are 1365, 735
        /// and 210. The phases come from the main state as it is passed in, so Hard's changes have
        /// to be made before this call.
        /// </summary>
        private static Devil Fight(int hp, State main, string eyes) => new(
            hp, new(180, 180, 180),
            [main, Then(main, 0.65f, eyes, States.GiantHead), Then(main, 0.35f, "", States.Hands), Then(main, 0.1f, "", States.Tears)]);

        /// <summary>Only the order of attacks changes from phase to phase.</summary>
        public static State Then(State main, float trigger, string letters, States name) => new(
            trigger, Row(letters), name, main.splitDevilWall, main.splitDevilProjectiles, main.demons, main.clap, main.spider,
            main.dragon, main.pitchfork, main.pitchforkTwoFlameWheel, main.pitchforkThreeFlameJumper, main.pitchforkFourFlameBouncer,
            main.pitchforkFiveFlameSpinner, main.pitchforkSixFlameRing, main.giantHeadPlatforms, main.fireballs, main.bombEye,
            main.skullEye, main.hands, main.swoopers, main.tears, main.firewall);
    }
}
