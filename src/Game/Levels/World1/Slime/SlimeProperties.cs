/*
 * Holds the numbers of the slime fight. GetMode builds a Slime for the difficulty, with its hit
 * points and a list of states, each of which bundles a Jump, a Punch and a Tombstone record. The
 * slime and the tombstone read them through the state they are in, so a new state changes their
 * behaviour without new code. The slime's coroutines fetch their record once, at the start, so new
 * numbers count from its next round of jumps or next punch.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Slime(int hp, Level.GoalTimes goalTimes, Slime.State[] states)
        : AbstractLevelProperties<Slime.State, Slime.Pattern, Slime.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic, BigSlime, Tombstone }

        public enum Pattern { Jump, Uninitialized }

        /// <summary>
        /// A jump rises to about v² / 2g and lasts 2v / g. With 2300 up, 700 along and gravity 6500
        /// that is 407 high, 0.71 seconds and 495 far. A D entry replaces groundDelay for one jump
        /// and is not added to it. bigSlimeInitialJumpPunchCount is read once, in LevelInit, from
        /// the state current then; it must be at least 1, as it is counted down to exactly 0.
        /// </summary>
        public record Jump(
            float groundDelay,
            float highJumpVerticalSpeed, float highJumpHorizontalSpeed, float highJumpGravity,
            float lowJumpVerticalSpeed, float lowJumpHorizontalSpeed, float lowJumpGravity,
            MinMax numJumps, // Before it tries a punch.
            string patternString, // HJ high, LJ low, RJ either, D and a number: the next wait on the ground.
            int bigSlimeInitialJumpPunchCount) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Both are waits in looping animations, so any length fits. The player's warning is the
        /// 0.25 seconds of drawing back plus preHold: 0.9 seconds at 0.65.
        /// </summary>
        public record Punch(float preHold, float mainHold) : AbstractLevelPropertyGroup;

        /// <summary>
        /// moveSpeed is the mean speed of a slide: distance divided by it gives the time, and the
        /// easing makes the middle of the slide about 1.57 times as fast. attackDelay is a range,
        /// drawn afresh after each smash.
        /// </summary>
        public record Tombstone(
            float moveSpeed,
            MinMax attackDelay,
            float anticipationHold,
            string attackOffsetString, // Where each drop lands, measured from the player.
            float tinyMeltDelay,
            float tinyRunTime,
            float tinyHealth,
            float tinyTimeUntilUnmelt) : AbstractLevelPropertyGroup;

        public record State(float healthTrigger, Pattern[][] patternOrders, States stateName, Jump jump, Punch punch, Tombstone tombstone)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Slime>;

        public static Slime GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        private static Slime Easy()
        {
            var first = new Jump(
                groundDelay: 0.35f,
                highJumpVerticalSpeed: 2300, highJumpHorizontalSpeed: 700, highJumpGravity: 6500,
                lowJumpVerticalSpeed: 2200, lowJumpHorizontalSpeed: 670, lowJumpGravity: 6500,
                numJumps: new(5, 8),
                patternString: "LJ,LJ,HJ,LJ,RJ,HJ,LJ,HJ,LJ,HJ",
                bigSlimeInitialJumpPunchCount: 4);
            // Keeps the ground delay, the gravity, the low jump's height and numJumps of the first
            // state; its high jump goes about 542 far instead of 495.
            var second = first with
            {
                highJumpVerticalSpeed = 2350, highJumpHorizontalSpeed = 750,
                lowJumpHorizontalSpeed = 700,
                patternString = "HJ,HJ,LJ,HJ,LJ,RJ,HJ,LJ,LJ,HJ,LJ",
                bigSlimeInitialJumpPunchCount = 6,
            };
            var big = new Jump(
                groundDelay: 0.45f,
                highJumpVerticalSpeed: 2850, highJumpHorizontalSpeed: 820, highJumpGravity: 7500,
                lowJumpVerticalSpeed: 2320, lowJumpHorizontalSpeed: 785, lowJumpGravity: 7500,
                numJumps: new(5, 8),
                patternString: "LJ,HJ,RJ,LJ,HJ,RJ,LJ,LJ,HJ,HJ,LJ,HJ,LJ,HJ",
                bigSlimeInitialJumpPunchCount: 2);
            var punch = new Punch(preHold: 0.85f, mainHold: 0.4f);
            // Easy has no Tombstone state, so these zeros only fill the record. A state that
            // brings the tombstone needs real numbers, since its slide times are divided by
            // moveSpeed.
            var noTombstone = new Tombstone(0, new(0, 1), 0, "", 0, 0, 0, 0);

            return new(1000, new(120, 120, 120),
            [
                new(10, [[Pattern.Jump]], States.Main, first, punch, noTombstone),
                new(0.8f, [[Pattern.Jump]], States.Generic, second, punch, noTombstone),
                new(0.56f, [[Pattern.Jump]], States.BigSlime, big, punch with { preHold = 0.65f }, noTombstone),
            ]);
        }

        private static Slime Normal()
        {
            // High jumps reach about 425 and low ones 308, so a low one is harder to run under.
            // D.5 makes one wait 0.5 seconds instead of 0.2.
            var small = new Jump(
                groundDelay: 0.2f,
                highJumpVerticalSpeed: 2350, highJumpHorizontalSpeed: 840, highJumpGravity: 6500,
                lowJumpVerticalSpeed: 2000, lowJumpHorizontalSpeed: 780, lowJumpGravity: 6500,
                numJumps: new(5, 8),
                patternString: "HJ,LJ,HJ,LJ,D.5, LJ,RJ,HJ,LJ,HJ,LJ,LJ,HJ,RJ,LJ,LJ",
                bigSlimeInitialJumpPunchCount: 3);
            var big = new Jump(
                groundDelay: 0.3f,
                highJumpVerticalSpeed: 2850, highJumpHorizontalSpeed: 820, highJumpGravity: 7500,
                lowJumpVerticalSpeed: 2250, lowJumpHorizontalSpeed: 760, lowJumpGravity: 7500,
                numJumps: new(5, 8),
                patternString: "HJ,HJ,LJ,HJ,RJ,LJ,D.5, LJ,HL,LJ,RJ,HJ,LJ,LJ,HJ,LJ,LJ",
                bigSlimeInitialJumpPunchCount: 2);
            var punch = new Punch(preHold: 0.65f, mainHold: 0.4f);
            var tombstone = new Tombstone(
                moveSpeed: 950,
                attackDelay: new(2, 4),
                anticipationHold: 0.35f,
                attackOffsetString: "-130,70,0,130,-70,0",
                tinyMeltDelay: 0.2f,
                tinyRunTime: 3.1f,
                tinyHealth: 3.9f,
                tinyTimeUntilUnmelt: 3.4f);

            // The later states list no pattern: TurnBig starts the big slime's jumping, and the
            // tombstone keeps itself going. The Tombstone state still carries big, because the
            // slime may be in mid-jump when it begins.
            return new(1200, new(120, 120, 120),
            [
                new(10, [[Pattern.Jump]], States.Main, small, punch, tombstone),
                new(0.76f, [[]], States.BigSlime, big, punch, tombstone),
                new(0.31f, [[]], States.Tombstone, big, punch, tombstone),
            ]);
        }

        private static Slime Hard()
        {
            // Speeds upward and gravity are both 1.1 times those of Normal, so jumps last as long
            // and go as far, but rise a tenth higher. To keep landing spots when tuning, change
            // the two together.
            var small = new Jump(
                groundDelay: 0.001f,
                highJumpVerticalSpeed: 2585, highJumpHorizontalSpeed: 840, highJumpGravity: 7150,
                lowJumpVerticalSpeed: 2200, lowJumpHorizontalSpeed: 780, lowJumpGravity: 7150,
                numJumps: new(5, 8),
                patternString: "HJ,LJ,HJ,LJ,D.5, LJ,RJ,HJ,LJ,HJ,LJ,LJ,HJ,RJ,LJ,LJ",
                bigSlimeInitialJumpPunchCount: 3);
            var big = new Jump(
                groundDelay: 0.05f,
                highJumpVerticalSpeed: 2565, highJumpHorizontalSpeed: 738, highJumpGravity: 7200,
                lowJumpVerticalSpeed: 2025, lowJumpHorizontalSpeed: 685, lowJumpGravity: 7200,
                numJumps: new(5, 8),
                patternString: "HJ,LJ,HJ,RJ,LJ,LJ,D.5, LJ,RJ,HL,LJ,RJ,HJ,LJ,HJ,LJ,LJ",
                bigSlimeInitialJumpPunchCount: 2);
            var punch = new Punch(preHold: 0.65f, mainHold: 0.4f);
            var tombstone = new Tombstone(
                moveSpeed: 1050,
                attackDelay: new(1.5f, 4),
                anticipationHold: 0.35f,
                attackOffsetString: "-150,80,0,140,-80,0,-160,0,150,-90,0",
                tinyMeltDelay: 0.2f,
                tinyRunTime: 3.1f,
                tinyHealth: 3.9f,
                tinyTimeUntilUnmelt: 3);

            return new(1400, new(120, 120, 120),
            [
                new(10, [[Pattern.Jump]], States.Main, small, punch, tombstone),
                new(0.76f, [[]], States.BigSlime, big, punch, tombstone),
                new(0.36f, [[]], States.Tombstone, big, punch, tombstone),
            ]);
        }
    }
}
