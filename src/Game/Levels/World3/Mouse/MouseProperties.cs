/*
 * Holds the numbers of the mouse fight for each difficulty. GetMode picks a builder, which writes
 * down health, phases and one group of settings per attack; Dash, Catapult, Flame and Paw fill in
 * what the difficulties share. Fight then gives every phase the same groups, so phases differ in
 * name, health trigger and order of attacks. The fighters read their group from the current state
 * when they begin, as the ghost does in Spawn and the saws in Begin.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Mouse(int hp, Level.GoalTimes goalTimes, Mouse.State[] states)
        : AbstractLevelProperties<Mouse.State, Mouse.Pattern, Mouse.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic, BrokenCan, Cat }

        public enum Pattern
        {
            /// <summary>
            /// The first ten stand in the order of the letters "MDBCRSFLXG" that Fight passes to
            /// Spell, so L is LeftClaw and X is RightClaw. A new attack needs its letter at the
            /// same place; Uninitialized has none.
            /// </summary>
            Move, Dash, CherryBomb, Catapult, RomanCandle, SawBlades, Flame, LeftClaw, RightClaw, GhostMouse, Uninitialized,
        }

        /// <summary>
        /// All three difficulties leave out the last two values, so the defaults of 0 and 1 hold
        /// for each.
        /// </summary>
        public record CanMove(float speed, MinMax maxXPositionRange, float stopTime = 0, float initialHesitate = 1)
            : AbstractLevelPropertyGroup;

        /// <summary>A velocity for each spring.</summary>
        public record CanDash(float time, float hesitate, MinMax[] springVelocityX, MinMax[] springVelocityY, float springGravity)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// In "D:1,P:3" it waits for 1 and then throws 3. Each string is one whole sequence.
        /// </summary>
        public record CanCherryBomb(
            string[] patterns, // P throws so many, D waits.
            float delay, MinMax xVelocity, MinMax yVelocity, float gravity, int childSpeed, float hesitate) : AbstractLevelPropertyGroup;

        public record CanCatapult(
            string[] patterns, // Bolt, nut, gem, pinion, coin. Gems are pink.
            float timeIn, float timeOut, float pumpDelay, float repeatDelay, int projectileSpeed, float angleOffset, float spreadAngle,
            int count, int hesitate) : AbstractLevelPropertyGroup;

        public record CanRomanCandle(
            MinMax count, float repeatDelay, float speed, float rotationSpeed, float timeBeforeHoming, float hesitate)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each string orders the saws of a wall, counted from 1, and one is drawn for both walls.
        /// fullAttackTime is the manager's wait before a full attack, and speed sets the time of a
        /// strike and its return.
        /// </summary>
        public record BrokenCanSawBlades(
            string[] patternString, float entrySpeed, float delayBeforeAttack, float delayBeforeNextSaw, float speed, MinMax fullAttackTime)
            : AbstractLevelPropertyGroup;

        public record BrokenCanFlame(
            string[] attackString, // F is a flame, BF two bullets before it.
            float delayBeforeShot, float delayAfterShot, float shotSpeed, float chargeTime, float loopTime) : AbstractLevelPropertyGroup;

        public record BrokenCanMove(float speed, MinMax maxXPositionRange, float stopTime = 0.25f) : AbstractLevelPropertyGroup;

        /// <summary>
        /// holdGroundTime is spent after each of the three blows, so 0.083 adds about 0.25 seconds
        /// to a strike. The strings hold distances from the left end of the debris row, not places
        /// in the level.
        /// </summary>
        public record Claw(
            float attackDelay, float moveSpeed, float holdGroundTime, float leaveSpeed, string[] fallingObjectStrings,
            float objectStartingFallSpeed, float objectGravity, float objectSpawnDelay, float hesitateAfterAttack)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// hp is given afresh at each spawn. attackAnticipation is the pause before the throw goes
        /// on, ballSpeed the bell's flight and splitSpeed the roll of its halves.
        /// </summary>
        public record GhostMouse(
            bool fourMice, float hp, float jailDuration, MinMax attackDelayRange, float attackAnticipation, float ballSpeed,
            float splitSpeed, MinMax pinkBallRange, float hesitateAfterAttack) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each phase carries every group, even for attacks its row never calls, so readers can
        /// take any group without a null check.
        /// </summary>
        public record State(
            Pattern[][] patternOrders, States stateName, CanMove canMove, CanDash canDash, CanCherryBomb canCherryBomb,
            CanCatapult canCatapult, CanRomanCandle canRomanCandle, float healthTrigger, BrokenCanSawBlades brokenCanSawBlades,
            BrokenCanFlame brokenCanFlame, BrokenCanMove brokenCanMove, Claw claw, GhostMouse ghostMouse)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Mouse>;

        /// <summary>
        /// Builds a new set at every call. An unknown mode does not throw but yields a fight with
        /// no health and no phases.
        /// </summary>
        public static Mouse GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        /// <summary>
        /// There is no cat phase here, so the paw and ghost groups are mere zeros. Adding one needs
        /// real values first, as the paw divides by leaveSpeed. The full attack of the saws waits
        /// at least 10000 seconds, far beyond the goal time of 120.
        /// </summary>
        private static Mouse Easy() => Fight(
            1500, [(States.Main, 10, "DCBDBCDC"), (States.BrokenCan, 0.5f, "F")],
            new(speed: 230, new(250, 400)),
            Dash(time: 1.35f, hesitate: 1),
            new(["D:1,P:3", "D:1,P:2,D:0.5,P:1", "D:0.5,P:1,D:0.5,P:2"],
                delay: 1.2f, new(-210, -400), new(400, 650), gravity: 1000, childSpeed: 800, hesitate: 1),
            Catapult(["CGGGN", "GGGNC", "CGGNG", "BGGCG"], speed: 640, spread: 90),
            new(count: new(1, 1), repeatDelay: 1, speed: 550, rotationSpeed: 4, timeBeforeHoming: 1, hesitate: 1),
            new([], entrySpeed: 50, delayBeforeAttack: 1, delayBeforeNextSaw: 1, speed: 300, fullAttackTime: new(10000, 10005)),
            Flame(chargeTime: 1),
            new(speed: 235, new(300, 400)),
            new(0, 0, 0, 0, [], 0, 0, 0, 0),
            new(false, 0, 0, new(0, 1), 0, 0, 0, new(0, 1), 0));

        /// <summary>
        /// With triggers as shares of 2000, the wreck takes over at 1460 and the cat at 740. A saw
        /// is busy for 2.2 seconds of warning and two ways of 330 / 280, about 4.6 in all, while
        /// the next starts after 2.6, so two can be out at once. Every order names each of the six
        /// saws once, which gives a saw 15.6 seconds before its next turn.
        /// </summary>
        private static Mouse Normal() => Fight(
            2000, [(States.Main, 10, "BDCDBCDBCBDBCD"), (States.BrokenCan, 0.73f, "F"), (States.Cat, 0.37f, "LXGXLGLXG")],
            new(speed: 280, new(230, 425)),
            Dash(time: 1.1f, hesitate: 0.5f),
            new(["D:0.4, P:2,D:1.3,P:2,D:0.6,P:2", "D:0.5,P:3,D:0.7,P:2", "D:0.4, P:2,D:0.6,P:2,D:1.3,P:2", "D:0.5,P:2,D:0.7,P:3"],
                delay: 0.8f, new(-150, -450), new(400, 700), gravity: 1000, childSpeed: 850, hesitate: 1),
            Catapult(["BNGCG", "CGPGC", "PGGCN", "BPGGN"], speed: 670, spread: 75),
            new(count: new(2, 4), repeatDelay: 1, speed: 600, rotationSpeed: 4, timeBeforeHoming: 1, hesitate: 1),
            new(["1,6,3,2,4,5", "1,2,5,3,6,4", "3,5,1,4,6,2", "5,1,3,6,4,2", "6,3,1,5,2,4"],
                entrySpeed: 45, delayBeforeAttack: 2.2f, delayBeforeNextSaw: 2.6f, speed: 280, fullAttackTime: new(10, 15)),
            Flame(chargeTime: 1.3f),
            new(speed: 100, new(20, 50)),
            Paw(attackDelay: 1, gravity: 740, spawnDelay: 0.65f),
            new(fourMice: false, hp: 34, jailDuration: 2, attackDelayRange: new(2.5f, 4), attackAnticipation: 0.5f, ballSpeed: 630,
                splitSpeed: 800, pinkBallRange: new(1, 2), hesitateAfterAttack: 1));

        /// <summary>
        /// Here a strike lasts about 1.7 + 2 * 1.1 = 3.9 seconds and a new one starts every 1.8, so
        /// three saws of a wall can overlap. Each still has 10.8 seconds between turns; orders that
        /// repeat a saw too soon would lose strikes, because a busy saw ignores them.
        /// </summary>
        private static Mouse Hard() => Fight(
            2100, [(States.Main, 10, "BCDBDCDCBD"), (States.BrokenCan, 0.73f, "F"), (States.Cat, 0.37f, "XLGLXGXLG")],
            new(speed: 300, new(250, 450)),
            Dash(time: 0.95f, hesitate: 0.5f),
            new(
                [
                    "D:0.4, P:3,D:1.3,P:3", "D:0.4,P:4,D:1,P:2", "D:0.4,P:2,D:0.7,P:2,D:0.4,P:2", "D:0.4,P:3,D:1.5,P:3",
                    "D:0.4,P:2,D:1,P:4", "D:0.4,P:2,D:0.4,P:2,D0.7,P:2",
                ],
                delay: 0.7f, new(-200, -450), new(430, 700), gravity: 1150, childSpeed: 1000, hesitate: 0.7f),
            Catapult(["BNGCG", "CBGGN", "NGGCB", "CGBGN", "NBGGC"], speed: 770, spread: 65),
            new(count: new(2, 4), repeatDelay: 1, speed: 640, rotationSpeed: 4, timeBeforeHoming: 0.8f, hesitate: 1),
            new(["1,6,3,5,2,4", "3,1,4,6,2,5", "1,2,5,3,6,4", "2,5,3,6,1,4", "6,2,5,1,4,3", "6,1,3,5,2,4"],
                entrySpeed: 50, delayBeforeAttack: 1.7f, delayBeforeNextSaw: 1.8f, speed: 300, fullAttackTime: new(7, 11)),
            Flame(chargeTime: 1.3f),
            new(speed: 100, new(20, 50)),
            Paw(attackDelay: 0.65f, gravity: 800, spawnDelay: 0.6f),
            new(fourMice: true, hp: 30, jailDuration: 2, attackDelayRange: new(2, 3.5f), attackAnticipation: 0.5f, ballSpeed: 720,
                splitSpeed: 1000, pinkBallRange: new(2, 2), hesitateAfterAttack: 1));

        /// <summary>
        /// The two arrays belong together by index, one entry per spring, so they must stay equally
        /// long. Under a gravity of 900 a spring sent up at 600 rises 600 * 600 / 1800 = 200 units.
        /// </summary>
        private static CanDash Dash(float time, float hesitate) =>
            new(time, hesitate, [new(-280, -330), new(-400, -440)], [new(600, 650), new(750, 790)], springGravity: 900);

        /// <summary>
        /// Speed and spread are passed by position among named arguments, so they must keep their
        /// places in the record's order.
        /// </summary>
        private static CanCatapult Catapult(string[] patterns, int speed, float spread) =>
            new(patterns, timeIn: 0.7f, timeOut: 0.7f, pumpDelay: 1, repeatDelay: 1, speed, angleOffset: 15, spread, count: 2, hesitate: 1);

        /// <summary>
        /// Every difficulty shares the single "F", a flame with no bullets before it; a "BF" would
        /// be added here for all of them.
        /// </summary>
        private static BrokenCanFlame Flame(float chargeTime) =>
            new(["F"], delayBeforeShot: 1, delayAfterShot: 1.5f, shotSpeed: 400, chargeTime, loopTime: 0.75f);

        /// <summary>
        /// Measured from -600, the first row drops its pieces from -550 to 650, left to right, and
        /// the second from 600 to -600, right to left. The rows are 50 apart, so the gaps of one do
        /// not match those of the other.
        /// </summary>
        private static Claw Paw(float attackDelay, float gravity, float spawnDelay) => new(
            attackDelay, moveSpeed: 1500, holdGroundTime: 0.083f, leaveSpeed: 500,
            ["50,250,450,650,850,1050,1250", "1200,1000,800,600,400,200,0"], objectStartingFallSpeed: 30, gravity, spawnDelay,
            hesitateAfterAttack: 1);

        // Only the order of attacks changes from phase to phase.
        private static Mouse Fight(
            int hp, (States Name, float Trigger, string Row)[] phases, CanMove move, CanDash dash, CanCherryBomb bomb, CanCatapult catapult,
            CanRomanCandle candle, BrokenCanSawBlades saws, BrokenCanFlame flame, BrokenCanMove cart, Claw claw, GhostMouse ghost) =>
            new(hp, new(120, 120, 120), Array.ConvertAll(phases, phase => new State(
                Spell("MDBCRSFLXG", phase.Row), phase.Name,
                move, dash, bomb, catapult, candle, phase.Trigger, saws, flame, cart, claw, ghost)));
    }
}
