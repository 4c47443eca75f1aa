/*
 * Holds the numbers and attack orders of the mermaid fight for each difficulty. GetMode builds a
 * FlyingMermaid with its hit points, goal times and states; a state joins a health trigger and a
 * row of attacks to the settings of the attacks and creatures. Each mode writes out its main state
 * in full and makes the later phases from it with Then, so they share those settings. In the
 * pattern strings commas part the steps, dashes join the numbers of one step, and D with a number
 * is a wait.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class FlyingMermaid(int hp, Level.GoalTimes goalTimes, FlyingMermaid.State[] states)
        : AbstractLevelProperties<FlyingMermaid.State, FlyingMermaid.Pattern, FlyingMermaid.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// The angles of one turtle burst. Eight is not an even ring: its steps are 45, except for
        /// 55 from 125 to 180 and 35 from 225 to 260. It has a shot straight left, at 180, but none
        /// at 90 or 270.
        /// </summary>
        private const string Four = "0-90-180-270", Eight = "350-35-80-125-180-225-260-305";

        private static readonly Level.GoalTimes Goals = new(120, 120, 120);

        public enum States { Main, Generic, Gorgon, Head }

        /// <summary>
        /// The first eight stand in the same order as the letters in Row, so a value added or moved
        /// here has to be matched there. Uninitialized has no letter.
        /// </summary>
        public enum Pattern { Yell, Summon, Fish, Zap, Eel, Bubble, HeadBlast, BubbleHeadBlast, Uninitialized }

        /// <summary>
        /// Y1,D0.6,Y1,D0.8,Y1 is three single yells, with waits of 0.6 and 0.8 between them.
        /// </summary>
        public record Yell(
            string[] patternString, // Y and a number: so many yells. D: the wait before the next.
            float anticipateInitialHold, float mouthHold, MinMax spreadAngle, int numBullets, float bulletSpeed, float anticipateHold,
            float hesitateAfterAttack) : AbstractLevelPropertyGroup;

        public record Summon(float holdBeforeCreature, float holdAfterCreature, float hesitateAfterAttack) : AbstractLevelPropertyGroup;

        /// <summary>
        /// waterForce is the upward push on a plane in the spout. homingDuration is the longest
        /// that the chase lasts, in seconds, counted from the end of Spit_Start.
        /// </summary>
        public record Seahorse(float hp, float maxSpeed, float acceleration, float bounceRatio, float waterForce, float homingDuration)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// 50-850-450,250-700 is a step with three places and then one with two. The fish itself
        /// reads only hp and floatSpeed.
        /// </summary>
        public record Pufferfish(
            float hp, float floatSpeed, float delay, float spawnDuration,
            string[] spawnString, // How far from the left edge each comes up.
            MinMax pinkPufferSpawnRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// bulletTimeToExplode is no fuse: the ball multiplies it by bulletSpeed to get the height
        /// of its burst, so raising either lifts the burst. At 850, 0.3 to 0.55 gives 255 to 467.5.
        /// timeUntilShoot comes before the first shot only; later waits are in the string.
        /// </summary>
        public record Turtle(
            float hp, MinMax appearPosition, float speed, float bulletSpeed, MinMax timeUntilShoot, MinMax bulletTimeToExplode,
            float spreadshotBulletSpeed,
            string[] explodeSpreadshotString, // Each ball is the angles that it bursts into.
            float spiralRate) : AbstractLevelPropertyGroup;

        public record Fish(
            float delayBeforeFirstAttack, float delayBeforeFly, float flyingSpeed, float flyingUpSpeed, float flyingGravity,
            float hesitateAfterAttack) : AbstractLevelPropertyGroup;

        /// <summary>
        /// S500,N5,100-220 is five shots at speed 500, which lie 30 degrees apart if spread evenly
        /// from end to end. shootString names the groups by their place, so putting one in or
        /// taking one out shifts the numbers of those after it.
        /// </summary>
        public record SpreadshotFish(
            float attackDelay,
            string[] spreadVariableGroups, // Fans: speed, number, and from which angle to which.
            string[] shootString) : AbstractLevelPropertyGroup; // Those fans, counted from 1.

        public record SpinnerFish(float bulletSpeed, float timeBeforeTails, float rotationSpeed, float attackDelay, string[] shootString)
            : AbstractLevelPropertyGroup;

        public record HomerFish(
            float initSpeed, float timeBeforeHoming, float bulletSpeed, float rotationSpeed, float timeBeforeDeath, float attackDelay,
            string[] shootString) : AbstractLevelPropertyGroup;

        /// <summary>
        /// As attackAmount leaves out the first fan, 0 to 0 still means one fan.
        /// </summary>
        public record Eel(
            float hp,
            MinMax attackAmount, // Fans after the first.
            MinMax idleTime, MinMax appearDelay, MinMax spreadAngle, float numBullets, float bulletSpeed,
            string bulletPinkString) : AbstractLevelPropertyGroup;

        public record Zap(MinMax hesitateAfterAttack, float stoneTime) : AbstractLevelPropertyGroup;

        public record Bubbles(float movementSpeed, float waveSpeed, float waveAmount, MinMax attackDelayRange) : AbstractLevelPropertyGroup;

        public record HeadBlast(float movementSpeed, MinMax attackDelayRange) : AbstractLevelPropertyGroup;

        public record Coral(
            float coralMoveSpeed,
            string[] yellowDotPosString, // Columns: the heights of their pieces, from the head's.
            MinMax yellowSpawnDelayRange, MinMax bubbleEyewaveSpawnDelayRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// A state carries settings even for attacks that its own row lacks, because Then passes
        /// them on. Easy's main row has no F, but its Fish values serve the next phase. A new group
        /// has to go into Then's list as well.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName, Yell yell, Summon summon, Seahorse seahorse,
            Pufferfish pufferfish, Turtle turtle, Fish fish, SpreadshotFish spreadshotFish, SpinnerFish spinnerFish, HomerFish homerFish,
            Eel eel, Zap zap, Bubbles bubbles, HeadBlast headBlast, Coral coral)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName)
        {
            /// <summary>Phases differ only in their attacks, a letter each.</summary>
            internal State Then(float trigger, States name, string attacks) => new(
                trigger, Row(attacks), name,
                yell, summon, seahorse, pufferfish, turtle, fish, spreadshotFish, spinnerFish, homerFish, eel, zap, bubbles, headBlast,
                coral);
        }

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<FlyingMermaid>;

        /// <summary>
        /// Shared by the three modes, so a change here reaches each of them.
        /// </summary>
        private static Summon Calling => new(holdBeforeCreature: 0.25f, holdAfterCreature: 1, hesitateAfterAttack: 0);

        /// <summary>
        /// 0,60,120 is a column of three pieces: one level with the head, one 60 above it and one
        /// 120 above. -60,-120 is two pieces below. Each use makes a new array, so Normal and Hard
        /// don't share one.
        /// </summary>
        private static string[] Columns => ["0,60,120", "-60,-120", "0,60", "60,120", "0,-60,-120", "0,-60", "-60,-120"];

        /// <summary>
        /// Each call builds the whole set again. A mode other than these three gets 0 hit points
        /// and no states, so a caller can't count on a first state.
        /// </summary>
        public static FlyingMermaid GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, Goals, []),
        };

        /// <summary>
        /// Y is Yell, S Summon, F Fish, Z Zap, E Eel, B Bubble, H HeadBlast and D BubbleHeadBlast,
        /// so EZ is Eel and then Zap. This D is not the D that means a wait in the pattern strings.
        /// </summary>
        private static Pattern[][] Row(string attacks) => Spell("YSFZEBHD", attacks);

        /// <summary>
        /// The same burst three times, with no wait after the last. Four with D0.5 and D0.6 gives
        /// 0-90-180-270,D0.5,0-90-180-270,D0.6,0-90-180-270, which is three balls and twelve shots.
        /// </summary>
        private static string Salvo(string burst, string firstWait, string secondWait) =>
            string.Join(',', burst, firstWait, burst, secondWait, burst);

        /// <summary>
        /// Easy goes from Main to Generic to Gorgon and has no Head phase. Its rows spell no B, H
        /// or D; before one is added, Bubbles and HeadBlast need a movementSpeed above 0.
        /// </summary>
        private static FlyingMermaid Easy()
        {
            var main = new State(
                1, Row("YS"), States.Main,
                new Yell(
                    patternString: ["Y1,D0.6,Y1,D0.8,Y1", "Y1,D0.8,Y1,D0.6,Y1"], anticipateInitialHold: 0.7f, mouthHold: 0.7f,
                    spreadAngle: new(140, 240), numBullets: 3, bulletSpeed: 1100, anticipateHold: 0.25f, hesitateAfterAttack: 0),
                Calling,
                new Seahorse(hp: 80, maxSpeed: 550, acceleration: 1000, bounceRatio: 1.2f, waterForce: 390, homingDuration: 6.2f),
                new Pufferfish(
                    hp: 10, floatSpeed: 300, delay: 1.25f, spawnDuration: 6.4f,
                    spawnString:
                    [
                        "50-850-450,250-700", "50,200,350,500,650,800,650,500,350,200", "100-800,300-600,450,300-600",
                        "850,700,550,400,250,100,250,400,550,700",
                    ],
                    pinkPufferSpawnRange: new(5, 7)),
                new Turtle(
                    hp: 140, appearPosition: new(950, 1150), speed: 210, bulletSpeed: 850, timeUntilShoot: new(0.9f, 1.7f),
                    bulletTimeToExplode: new(0.3f, 0.55f), spreadshotBulletSpeed: 400,
                    explodeSpreadshotString: [Salvo(Four, "D0.5", "D0.6"), Salvo(Four, "D0.6", "D0.7"), Salvo(Four, "D0.7", "D0.7")],
                    spiralRate: 0),
                new Fish(
                    delayBeforeFirstAttack: 1, delayBeforeFly: 2.3f, flyingSpeed: 900, flyingUpSpeed: 300, flyingGravity: 3200,
                    hesitateAfterAttack: 0),
                new SpreadshotFish(
                    attackDelay: 0.5f,
                    spreadVariableGroups:
                    [
                        "S500,N5,100-220", "S500,N4,130-190", "S500,N5,90-210", "S500,N4,120-180", "S500,N5,80-200", "S500,N4,110-170",
                    ],
                    shootString: ["S1,S2", "S3,S4", "S2,S1", "S5,S6", "S4,S3", "S6,S5"]),
                new SpinnerFish(bulletSpeed: 300, timeBeforeTails: 0.3f, rotationSpeed: 150, attackDelay: 1.8f, shootString: ["S,S"]),
                new HomerFish(
                    initSpeed: 750, timeBeforeHoming: 0.75f, bulletSpeed: 385, rotationSpeed: 2.8f, timeBeforeDeath: 4.4f,
                    attackDelay: 0.4f, shootString: ["S"]),
                new Eel(
                    hp: 40, attackAmount: new(0, 0), idleTime: new(1.2f, 2.3f), appearDelay: new(3, 7), spreadAngle: new(110, 195),
                    numBullets: 4, bulletSpeed: 460, bulletPinkString: "R"),
                new Zap(hesitateAfterAttack: new(5, 9), stoneTime: 2.5f),
                new Bubbles(movementSpeed: 0, waveSpeed: 0, waveAmount: 0, attackDelayRange: new(0, 1)),
                new HeadBlast(movementSpeed: 0, attackDelayRange: new(0, 1)),
                new Coral(
                    coralMoveSpeed: 0, yellowDotPosString: [], yellowSpawnDelayRange: new(0, 1), bubbleEyewaveSpawnDelayRange: new(0, 1)));

            // As shares of 1900 hit points, the triggers 0.75 and 0.35 are 1425 and 665. The
            // states stand from the highest trigger to the lowest.
            return new(1900, Goals, [main, main.Then(0.75f, States.Generic, "FS"), main.Then(0.35f, States.Gorgon, "EZ")]);
        }

        /// <summary>
        /// Normal has no Generic phase, as the fish come in its main row already. The turtle fires
        /// Eight in place of Four, so a salvo is 24 shots to Easy's 12.
        /// </summary>
        private static FlyingMermaid Normal()
        {
            var main = new State(
                1, Row("YSFS"), States.Main,
                new Yell(
                    patternString: ["Y1,D0.6,Y1,D0.6,Y1"], anticipateInitialHold: 0.5f, mouthHold: 0.5f, spreadAngle: new(140, 240),
                    numBullets: 3, bulletSpeed: 1300, anticipateHold: 0.25f, hesitateAfterAttack: 0),
                Calling,
                new Seahorse(hp: 90, maxSpeed: 700, acceleration: 1100, bounceRatio: 0.7f, waterForce: 435, homingDuration: 6.2f),
                new Pufferfish(
                    hp: 10, floatSpeed: 300, delay: 1, spawnDuration: 8,
                    spawnString:
                    [
                        "50-400-750,150-500-850,100-450-800", "50-750,150-650,250-550,350-450,250-550,150-650",
                        "50-750-400,250-600,100-800-450,250-600",
                    ],
                    pinkPufferSpawnRange: new(6, 8)),
                new Turtle(
                    hp: 150, appearPosition: new(925, 1100), speed: 200, bulletSpeed: 850, timeUntilShoot: new(0.9f, 1.7f),
                    bulletTimeToExplode: new(0.3f, 0.55f), spreadshotBulletSpeed: 415,
                    explodeSpreadshotString: [Salvo(Eight, "D0.6", "D0.6"), Salvo(Eight, "D0.7", "D0.6"), Salvo(Eight, "D0.6", "D0.5")],
                    spiralRate: 0),
                new Fish(
                    delayBeforeFirstAttack: 1, delayBeforeFly: 2.1f, flyingSpeed: 1000, flyingUpSpeed: 300, flyingGravity: 3200,
                    hesitateAfterAttack: 0),
                new SpreadshotFish(
                    attackDelay: 0.4f,
                    spreadVariableGroups:
                    [
                        "S600,N6,100-210", "S600,N6,110-220", "S600,N6,120-230", "S550,N6,90-200", "S550,N6,100-210", "S550,N6,110-220",
                    ],
                    shootString: ["S1,S2,S3", "S4,S5,S6", "S3,S2,S1", "S6,S5,S4"]),
                new SpinnerFish(
                    bulletSpeed: 330, timeBeforeTails: 0.3f, rotationSpeed: 185, attackDelay: 1,
                    shootString: ["S,S,D1.5,S", "S,D1.5,S,S"]),
                new HomerFish(
                    initSpeed: 900, timeBeforeHoming: 0.78f, bulletSpeed: 440, rotationSpeed: 3.1f, timeBeforeDeath: 5.2f,
                    attackDelay: 0.4f, shootString: ["S"]),
                new Eel(
                    hp: 45, attackAmount: new(0, 0), idleTime: new(1.2f, 2.7f), appearDelay: new(3, 8), spreadAngle: new(110, 215),
                    numBullets: 5, bulletSpeed: 500, bulletPinkString: "R"),
                new Zap(hesitateAfterAttack: new(4, 8), stoneTime: 2.3f),
                new Bubbles(movementSpeed: 205, waveSpeed: 3, waveAmount: 5, attackDelayRange: new(1.5f, 2.3f)),
                new HeadBlast(movementSpeed: 745, attackDelayRange: new(3.9f, 4.5f)),
                new Coral(
                    coralMoveSpeed: 335, yellowDotPosString: Columns, yellowSpawnDelayRange: new(3, 4.5f),
                    bubbleEyewaveSpawnDelayRange: new(4, 5)));

            // The triggers come to 1375 and 750 of 2500. The Head row has seven bubbles, four
            // bubbles with a blast and a single blast alone.
            return new(2500, Goals, [main, main.Then(0.55f, States.Gorgon, "EZ"), main.Then(0.3f, States.Head, "BHBDBBDBDBBD")]);
        }

        private static FlyingMermaid Hard()
        {
            // The spreadshot fans fit together in pairs. Spread evenly, S1 goes to 100, 124, 148,
            // 172, 196 and 220, and S2 to 112, 136, 160, 184 and 208, halfway between. S3 with S4
            // and S5 with S6 do the same, 10 and 20 degrees lower, so move both of a pair by the
            // same angle.
            var main = new State(
                1, Row("FSYS"), States.Main,
                new Yell(
                    patternString: ["Y1,D0.5,Y1,D0.5,Y1"], anticipateInitialHold: 0.5f, mouthHold: 0.5f, spreadAngle: new(140, 240),
                    numBullets: 3, bulletSpeed: 1600, anticipateHold: 0.25f, hesitateAfterAttack: 0),
                Calling,
                new Seahorse(hp: 100, maxSpeed: 800, acceleration: 1300, bounceRatio: 1, waterForce: 480, homingDuration: 6.2f),
                new Pufferfish(
                    hp: 10, floatSpeed: 320, delay: 1.1f, spawnDuration: 8,
                    spawnString:
                    [
                        "50-300-550-800,175-425-675,275-525,175-425-675", "50-200-350,450-600-750,150-300-450,550-700-850",
                        "50-850-450,150-300,50-850-450,550-700",
                    ],
                    pinkPufferSpawnRange: new(7, 10)),
                new Turtle(
                    hp: 180, appearPosition: new(900, 1050), speed: 200, bulletSpeed: 900, timeUntilShoot: new(1, 1.8f),
                    bulletTimeToExplode: new(0.4f, 0.65f), spreadshotBulletSpeed: 445,
                    explodeSpreadshotString: [Salvo(Eight, "D0.6", "D0.6"), Salvo(Eight, "D0.7", "D0.6"), Salvo(Eight, "D0.5", "D0.5")],
                    spiralRate: 0),
                new Fish(
                    delayBeforeFirstAttack: 1, delayBeforeFly: 1.9f, flyingSpeed: 1150, flyingUpSpeed: 300, flyingGravity: 3200,
                    hesitateAfterAttack: 0),
                new SpreadshotFish(
                    attackDelay: 0.1f,
                    spreadVariableGroups:
                    [
                        "S600,N6,100-220", "S700,N5,112-208", "S600,N6,90-210", "S700,N5,102-198", "S600,N6,80-200", "S700,N5,92-188",
                    ],
                    shootString: ["S1,S2,S1,S2", "S3,S4,S3,S4", "S5,S6,S5,S6"]),
                new SpinnerFish(
                    bulletSpeed: 320, timeBeforeTails: 0.3f, rotationSpeed: 215, attackDelay: 0.9f,
                    shootString: ["S,S,D1.5,S", "S,D1.4,S,S", "S,S,D1.3,S", "S,D1.6,S,S"]),
                new HomerFish(
                    initSpeed: 1000, timeBeforeHoming: 0.78f, bulletSpeed: 475, rotationSpeed: 3.3f, timeBeforeDeath: 2.6f,
                    attackDelay: 1.5f, shootString: ["S,S"]),
                new Eel(
                    hp: 45, attackAmount: new(0, 1), idleTime: new(1.2f, 2.7f), appearDelay: new(3, 7), spreadAngle: new(105, 225),
                    numBullets: 5, bulletSpeed: 540, bulletPinkString: "R"),
                new Zap(hesitateAfterAttack: new(3.5f, 7), stoneTime: 2.3f),
                new Bubbles(movementSpeed: 205, waveSpeed: 3, waveAmount: 5, attackDelayRange: new(1, 2)),
                new HeadBlast(movementSpeed: 745, attackDelayRange: new(3, 4.1f)),
                new Coral(
                    coralMoveSpeed: 415, yellowDotPosString: Columns, yellowSpawnDelayRange: new(2.5f, 3.8f),
                    bubbleEyewaveSpawnDelayRange: new(3, 4.1f)));

            // The triggers come to 1800 and 900 of 3000. This Head row has no H, so a blast comes
            // only together with bubbles.
            return new(3000, Goals, [main, main.Then(0.6f, States.Gorgon, "EZ"), main.Then(0.3f, States.Head, "DBDBBDBBDBDBD")]);
        }
    }
}
