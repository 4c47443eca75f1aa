/*
 * Holds the numbers that tune the dragon fight at its three difficulties. GetMode calls Easy,
 * Normal or Hard, which makes the attacks' records and bundles them through a local Phase into
 * states, ordered by falling health trigger. Entities read the values through tuning, which
 * follows the current state, so a change of phase swaps the numbers under them. Phases share
 * records, and variants are copied from one another using with, so one edit can reach several
 * phases.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Dragon(int hp, Level.GoalTimes goalTimes, Dragon.State[] states)
        : AbstractLevelProperties<Dragon.State, Dragon.Pattern, Dragon.States>(hp, goalTimes, states)
    {
        private const Pattern M = Pattern.Meteor, P = Pattern.Peashot;

        /// <summary>
        /// One order serves all three difficulties, so an edit here is felt in each. It holds
        /// eleven F and seven S, and no two S meet, even where the end joins the start.
        /// </summary>
        private static readonly FireAndSmoke Breath = new("F,S,F,F,S,F,S,F,F,F,S,F,S,F,S,F,F,S");

        public enum States { Main, Generic, ThreeHeads, FireMarchers }

        public enum Pattern { Meteor, Peashot, Uninitialized }

        /// <summary>
        /// The pattern is read sign by sign, so UDUD is four spits and DUD three.
        /// </summary>
        public record Meteor(
            string[] pattern, // A spit for each sign: B both ways, D down, F forward; any other goes up, a comma too.
            float speedX, float timeY, float shotDelay, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// With active false the other numbers must still be given, as the record has no defaults;
        /// Easy and Hard then use that idle tail as the base of the active one.
        /// </summary>
        public record Tail(bool active, float warningTime, float inTime, float outTime, float holdTime, MinMax attackDelay)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// 0.5,P,1.5,P is a wait of 0.5, a burst, a wait of 1.5 and another burst; with OBP a burst
        /// is three shots.
        /// </summary>
        public record Peashot(
            string[] patternString, // P is a burst, a number a wait.
            float shotDelay, float speed,
            string colorString, // The shots of a burst: orange, blue, pink.
            float hesitate) : AbstractLevelPropertyGroup;

        public record FireAndSmoke(string PatternString) : AbstractLevelPropertyGroup;

        public record FireMarchers(
            float moveSpeed, float spawnDelay, MinMax jumpDelay, float crouchTime, float gravity,
            MinMax jumpSpeed, MinMax jumpAngle,
            MinMax jumpX) : AbstractLevelPropertyGroup; // The stretch of the tongue from which they leap.

        /// <summary>
        /// In shotPositionString a comma parts the shots and a colon the two halves of one: T:A,B:C
        /// is top with A, then bottom with C.
        /// </summary>
        public record Potions(
            float potionSpeed, float spitBulletSpeed, float potionHP,
            string[] potionTypeString, // How it bursts: horizontally, vertically, or X for both.
            string[] shotPositionString, // Top or bottom, and which head.
            float potionScale, float explosionBulletScale,
            string[] attackCount, float repeatDelay, float attackMainDelay, float playerAimCount) : AbstractLevelPropertyGroup;

        public record Blowtorch(
            string[] attackDelayString,
            int warningDurationOne, int warningDurationTwo, // In drawings.
            float fireOnDuration, float repeatDelay, float fireSize) : AbstractLevelPropertyGroup;

        /// <summary>
        /// DragonLevelScrollingSprite reads movingRight once, when it starts. A state that turned
        /// the wind in mid-fight would leave the strips already running on their old course, so the
        /// phases of one difficulty keep to one direction.
        /// </summary>
        public record Clouds(
            string[] cloudPositions, // From the top of the picture; D and a number is a wait.
            float cloudSpeed, bool movingRight, float cloudDelay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Only the first three values go to the base. The rest are the attacks' records, and a
        /// state carries the full set whatever its phase is.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName, Meteor meteor, Tail tail, Peashot peashot,
            FireAndSmoke fireAndSmoke, FireMarchers fireMarchers, Potions potions, Blowtorch blowtorch, Clouds clouds)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Dragon>
        {
            /// <summary>
            /// Looked up anew at each use. A routine that reads it on both sides of a wait may get
            /// numbers from two phases; keep the record in a local where one attack must hold to
            /// one set.
            /// </summary>
            protected State tuning => properties.CurrentState;
        }

        /// <summary>
        /// Each call builds a new set. A mode outside the three gets no health and no states
        /// instead of an exception.
        /// </summary>
        public static Dragon GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        private static Dragon Easy()
        {
            var meteor = new Meteor(
                ["UD", "DUD", "UD", "UDU", "DD", "DUD", "UD", "UDU", "UU", "DUD"], speedX: 360, timeY: 1.2f, shotDelay: 2.3f, hesitate: 2);
            var noTail = new Tail(active: false, warningTime: 1, inTime: 0.15f, outTime: 2, holdTime: 1, attackDelay: new(2.5f, 4));
            // Takes warningTime 1 and holdTime 1 from noTail, so a change there reaches this tail
            // as well.
            var tail = noTail with { active = true, inTime = 0.5f, outTime = 1.4f, attackDelay = new(2.9f, 4.3f) };
            var peashot = new Peashot(
                ["0.5,P,1.5,P", "1,P,2,P", "0.5,P", "1,P,1,P", "1,P"], shotDelay: 0.25f, speed: 600, colorString: "OBP", hesitate: 2);
            // At a speed of 285 and a delay of 0.75 the marchers walk about 214 apart; raising the
            // speed alone widens the gaps.
            var marchers = new FireMarchers(
                moveSpeed: 285, spawnDelay: 0.75f, jumpDelay: new(1.5f, 2.5f), crouchTime: 0.5f, gravity: 2000,
                jumpSpeed: new(0, 1600), jumpAngle: new(45, 75), jumpX: new(150, 650));
            var potions = new Potions(
                potionSpeed: 500, spitBulletSpeed: 800, potionHP: 5, potionTypeString: ["H"], shotPositionString: ["T:A,B:C"],
                potionScale: 0.8f, explosionBulletScale: 0.6f,
                attackCount: ["4,6,5"], repeatDelay: 1.2f, attackMainDelay: 4, playerAimCount: 3);
            var torch = new Blowtorch(
                ["8,10,14,8,10"], warningDurationOne: 12, warningDurationTwo: 9, fireOnDuration: 2, repeatDelay: 2, fireSize: 0.8f);
            // In the first row a cloud comes at 205 and, after a wait of 0.2, one at 620.
            // Neighbours such as 235,580 have no wait written between them. Each row ends with a
            // wait, which parts its last cloud from the first of the row that follows. Heights
            // stay within 150 and 630.
            var clouds = new Clouds(
                [
                    "205,D0.2,620,D0.7,415,D0.4,235,580,D1,505,D0.6,345,D0.2,150,D0.5,565,D0.4,375,D0.8",
                    "560,D0.2,265,D0.8,405,D0.4,150,570,D0.9,250,540,D0.8,370,D0.8",
                    "445,D0.6,290,D0.6,565,D0.6,150,D1",
                    "226,D0.3,630,D0.5,374,D1,525,245,D0.5,394,D0.7,580,D0.1,285,D0.5,410,D0.9",
                    "500,205,D1,422,D0.9",
                    "180,520,D0.8,600,320,D0.8,220,D0.3,490,D0.6,350,D0.9",
                    "575,D0.3,228,D0.7,335,D1",
                ],
                cloudSpeed: 135, movingRight: false, cloudDelay: 0.71f);

            // The first trigger, 10, lies above any share of health, so Main holds from the start.
            // As shares of 1200, the next two are 900 and 540. There is no ThreeHeads phase, so
            // FireMarchers is the last.
            return new(1200, new(120, 120, 120),
            [
                Phase(10, [P, M, P, P, M, P, M, P, P, P, M], States.Main, noTail),
                Phase(0.75f, [P, M, P, P, M, P, M, P, P, M], States.Generic, tail),
                Phase(0.45f, [], States.FireMarchers, tail),
            ]);

            // Wraps the row in an array, so an empty row still gives one order, with nothing in
            // it. The parameter tail hides the local of that name; the other records are taken
            // from the method and are the same objects in each phase.
            State Phase(float trigger, Pattern[] row, States name, Tail tail) =>
                new(trigger, [row], name, meteor, tail, peashot, Breath, marchers, potions, torch, clouds);
        }

        private static Dragon Normal()
        {
            var early = (
                meteor: new Meteor(["UDUD", "DUD", "DUDU", "UDU"], speedX: 400, timeY: 1, shotDelay: 1.5f, hesitate: 2),
                tail: new Tail(active: false, warningTime: 1, inTime: 0.15f, outTime: 2, holdTime: 4, attackDelay: new(2.5f, 4)),
                peashot: new Peashot(
                    ["0.5,P,0.8,P,1,P", "0.5,P,1,P", "0.5,P,0.8,P"], shotDelay: 0.2f, speed: 650, colorString: "OBP", hesitate: 2));
            // The meteor keeps timeY 1, shotDelay 1.5 and hesitate 2 from early. These elements
            // have no names, so Phase takes them by place: meteor, tail, peashot.
            var late = (
                early.meteor with { pattern = ["UB", "BD", "DB", "BU"], speedX = 500 },
                new Tail(active: true, warningTime: 1.5f, inTime: 0.15f, outTime: 1, holdTime: 0.5f, attackDelay: new(3.5f, 5.5f)),
                new Peashot(["1,P,1,P", "1,P", "1,P"], shotDelay: 0.15f, speed: 750, colorString: "OBOP", hesitate: 1.5f));
            var marchers = new FireMarchers(
                moveSpeed: 350, spawnDelay: 0.5f, jumpDelay: new(1.3f, 2.4f), crouchTime: 0.5f, gravity: 2100,
                jumpSpeed: new(0, 1650), jumpAngle: new(45, 70), jumpX: new(150, 650));
            var potions = new Potions(
                potionSpeed: 400, spitBulletSpeed: 580, potionHP: 5, potionTypeString: ["X"],
                shotPositionString:
                    ["T:A,T:C,B:A,B:C,T:A,T:C", "T:A,B:A,T:C,B:C,T:A,B:A", "B:C,B:A,T:C,T:A,B:C,B:A", "B:A,T:A,B:C,T:C,B:A,T:A"],
                potionScale: 0.7f, explosionBulletScale: 0.6f,
                attackCount: ["6,8,8,6,10,8,6,6,8,10"], repeatDelay: 0, attackMainDelay: 1.8f, playerAimCount: 3);
            var torch = new Blowtorch(
                ["10,14,8,13,11,10,15,10,8,13,12,15"], warningDurationOne: 12, warningDurationTwo: 20,
                fireOnDuration: 1.5f, repeatDelay: 2, fireSize: 0.8f);
            var clouds = new Clouds(
                [
                    "500,205,D1,405,D0.8",
                    "180,520,D0.8,600,320,D0.8,220,D0.3,490,D0.6,350,D0.8",
                    "560,D0.2,265,D0.8,405,D0.4,190,570,D0.9,250,540,D0.8,370,D0.6",
                    "575,D0.3,228,D0.7,335,D0.9",
                    "205,D0.2,620,D0.7,415,D0.4,235,580,D1,505,D0.6,345,D0.2,160,D0.5,565,D0.4,375,D0.7",
                    "226,D0.3,630,D0.5,374,D1,525,245,D0.5,394,D0.7,580,D0.1,285,D0.5,410,D0.8",
                    "445,D0.6,290,D0.6,565,D0.6,150,D0.7,330,D0.7",
                ],
                cloudSpeed: 210, movingRight: false, cloudDelay: 0.37f);

            // As shares of 1700, the later phases begin at 1564, 1394, 1071 and 561. Two are
            // Generic: the first has the meteor alone with the early set, the second both attacks
            // with the late one. FireMarchers has the peashot in its row here, where Easy and Hard
            // leave the row empty.
            return new(1700, new(120, 120, 120),
            [
                Phase(10, [P], States.Main, early),
                Phase(0.92f, [M], States.Generic, early),
                Phase(0.82f, [M, P], States.Generic, late),
                Phase(0.63f, [P], States.FireMarchers, late),
                Phase(0.33f, [], States.ThreeHeads, late),
            ]);

            State Phase(float trigger, Pattern[] row, States name, (Meteor meteor, Tail tail, Peashot peashot) first) =>
                new(trigger, [row], name, first.meteor, first.tail, first.peashot, Breath, marchers, potions, torch, clouds);
        }

        private static Dragon Hard()
        {
            var early = new Meteor(["UD", "DUD", "DU", "UD", "UDU"], speedX: 350, timeY: 0.85f, shotDelay: 1.1f, hesitate: 2);
            // A comma goes up too, so U,D is three spits, up, up and down, and D,B is down, up and
            // both ways. speedX 350 and hesitate 2 come from early.
            var late = early with { pattern = ["U,D", "D,U", "D,B", "U,D", "D,U"], timeY = 0.9f, shotDelay = 1.2f };
            var noTail = new Tail(active: false, warningTime: 1, inTime: 0.25f, outTime: 1, holdTime: 0.5f, attackDelay: new(2.5f, 4));
            // inTime 0.25, outTime 1 and holdTime 0.5 come from noTail.
            var tail = noTail with { active = true, warningTime = 1.3f, attackDelay = new(3, 4.5f) };
            var peashot = new Peashot(
                ["0.4,P,0.7,P", "0.7,P,0.4,P", "0.4,P,0.7,P,0.6,P"], shotDelay: 0.18f, speed: 865, colorString: "OBP", hesitate: 2);
            var marchers = new FireMarchers(
                moveSpeed: 360, spawnDelay: 0.46f, jumpDelay: new(0.9f, 2), crouchTime: 0.5f, gravity: 2200,
                jumpSpeed: new(200, 1700), jumpAngle: new(45, 70), jumpX: new(150, 800));
            var potions = new Potions(
                potionSpeed: 460, spitBulletSpeed: 700, potionHP: 5, potionTypeString: ["X"],
                shotPositionString:
                    ["T:A,T:C,B:A,B:C,T:A,T:C", "B:A,T:A,T:C,B:A,T:A,T:C", "B:A,B:C,T:A,T:C,B:A,B:C", "T:C,B:C,B:A,T:C,B:C,B:A"],
                potionScale: 0.7f, explosionBulletScale: 0.6f,
                attackCount: ["12,6,8,10,6,10,12,8"], repeatDelay: 0, attackMainDelay: 1.5f, playerAimCount: 3);
            var torch = new Blowtorch(
                ["11,14,8,13,11,8,15,10,8,12,14"], warningDurationOne: 12, warningDurationTwo: 20,
                fireOnDuration: 1.5f, repeatDelay: 2, fireSize: 0.8f);
            var clouds = new Clouds(
                [
                    "445,D0.6,290,D0.6,565,D0.3,190,D0.5,330,D0.6",
                    "180,485,D0.8,560,310,D0.8,240,D0.3,570,D0.6,350,D0.7",
                    "505,D0.3,218,480,D0.7,305,D0.8",
                    "205,D0.2,580,D0.7,415,D0.4,235,560,D0.8,505,D0.6,345,D0.2,150,D0.5,565,D0.4,375,D0.7",
                    "560,D0.2,285,D0.8,425,D0.6,170,500,D0.9,250,530,D0.7,380,D0.8",
                    "495,235,D0.7,402,D0.6",
                    "246,D0.3,550,D0.6,394,D0.8,525,295,D0.6,394,D0.6,515,D0.1,265,D0.5,370,D0.7",
                ],
                cloudSpeed: 225, movingRight: true, cloudDelay: 0.36f);
            // Only the rows differ; speed, direction and delay come from clouds. Heights now
            // spread from 150 to 620, against 150 to 580 before.
            var stormClouds = clouds with
            {
                cloudPositions =
                [
                    "180,485,D0.8,560,310,D0.8,190,D0.3,570,D0.6,350,D0.6",
                    "585,D0.3,200,480,D0.7,305,D0.7",
                    "445,D0.6,250,D0.6,575,D0.3,180,D0.5,330,D0.6",
                    "195,D0.2,600,D0.7,415,D0.4,175,600,D0.8,475,D0.6,345,D0.2,150,D0.5,565,D0.4,375,D0.7",
                    "535,215,D0.7,402,D0.6",
                    "620,D0.2,285,D0.8,425,D0.6,170,550,D0.9,220,600,D0.7,380,D0.6",
                    "176,D0.3,550,D0.6,394,D0.8,575,295,D0.6,394,D0.6,515,D0.1,205,D0.5,370,D0.7",
                ],
            };

            // As shares of 1900, the later triggers are 1710, 1216 and 665. The wider spread of
            // clouds comes with the last phase alone.
            return new(1900, new(120, 120, 120),
            [
                Phase(10, [P, M], States.Main, early, noTail, clouds),
                Phase(0.9f, [M, P], States.Generic, late, tail, clouds),
                Phase(0.64f, [], States.FireMarchers, late, tail, clouds),
                Phase(0.35f, [], States.ThreeHeads, late, tail, stormClouds),
            ]);

            // The parameters tail and clouds hide the locals of the same names, so what counts is
            // what the call passes; peashot, marchers, potions and torch are taken from the
            // method.
            State Phase(float trigger, Pattern[] row, States name, Meteor meteor, Tail tail, Clouds clouds) =>
                new(trigger, [row], name, meteor, tail, peashot, Breath, marchers, potions, torch, clouds);
        }
    }
}
