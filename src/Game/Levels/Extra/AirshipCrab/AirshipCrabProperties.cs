/*
 * Holds the numbers of the crab fight as records, grouped by what they drive, and builds the set
 * for each mode. On Normal there are four states that share their main, barnacle and bubble groups
 * and differ only in the gems. The crab reads the groups through his current state, but keeps the
 * barnacle group he had at the start, so a change to it in a later state would have no effect.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class AirshipCrab(int hp, Level.GoalTimes goalTimes, AirshipCrab.State[] states)
        : AbstractLevelProperties<AirshipCrab.State, AirshipCrab.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic }

        public record Main(float openCrabOffsetY) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The puppet has flicks for indices 0 to 3 only, so barnicleAmount must not exceed 4, and
        /// its claw climbs in steps of 90 that have to match barnicleOffsetY.
        /// </summary>
        public record Barnicles(
            float bulletSpeed, float shotDelay, float hesitate, float barnicleAmount, float barnicleOffsetX, float barnicleOffsetY)
            : AbstractLevelPropertyGroup;

        /// <summary>The gems are made once: of a later state only the delays, the number that attack and the hold count.</summary>
        public record Gems(
            float bulletSpeed,
            string[] angleString, // 0 is to the left, 90 up.
            string[] gemReleaseDelay,
            float gemAmount,
            float gemATKAmount,
            float gemOffsetX,
            float gemOffsetY,
            float gemHoldDuration) // From one parry to the next, or they all fly again.
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// openTimer includes the 0.9 s of tottering at its end, so it must be longer than that.
        /// </summary>
        public record Bubbles(
            float bubbleSpeed, string[] bubbleCount, float bubbleRepeatDelay, float bubbleMainDelay, float openTimer, float sinWaveStrength)
            : AbstractLevelPropertyGroup;

        public record State(
            float healthTrigger, States stateName, Main main, Barnicles barnicles, Gems gems, Bubbles bubbles)
            : AbstractLevelState<States>(healthTrigger, stateName);

        public abstract class Entity : AbstractLevelEntity<AirshipCrab>;

        public static AirshipCrab GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Normal => Normal(),
            Level.Mode.Easy or Level.Mode.Hard => new(100, new(120, 120, 120), [Dummy()]),
            _ => new(0, default, []),
        };

        private static AirshipCrab Normal()
        {
            // Must equal the puppet's Lift, or he would seem to jump whenever he opens or closes.
            var main = new Main(openCrabOffsetY: 120);
            var barnicles = new Barnicles(
                bulletSpeed: 400, shotDelay: 1.2f, hesitate: 2.2f, barnicleAmount: 4, barnicleOffsetX: 50, barnicleOffsetY: 90);
            // With a single attacker its parry ends the phase at once, so gemHoldDuration first
            // matters when two attack.
            var gems = new Gems(
                bulletSpeed: 600,
                angleString: ["50,205,315,64,235,185", "190,35,300,60,190,215", "55,245,145,155,335,35", "240,35,115,300,55,330"],
                gemReleaseDelay: ["1.2"], gemAmount: 4, gemATKAmount: 1, gemOffsetX: 0, gemOffsetY: 100, gemHoldDuration: 3.8f);
            var bubbles = new Bubbles(
                bubbleSpeed: 320, bubbleCount: ["2,1,2,3,2,3,1", "1,2,1,3,2,2", "2,1,3,2,1", "3,1,1,2,2"],
                bubbleRepeatDelay: 1, bubbleMainDelay: 1.8f, openTimer: 10, sinWaveStrength: 0.35f);
            return new(800, new(120, 120, 120),
            [
                new(10, States.Main, main, barnicles, gems, bubbles),
                Later(0.83f, attacking: 2, delay: "1", hold: 4),
                Later(0.63f, attacking: 3, delay: "0.8", hold: 4.2f),
                Later(0.38f, attacking: 4, delay: "0.6", hold: 4.2f),
            ]);

            // Copies the first gem group except for three values. With four attacking at 0.6 s,
            // the last gem leaves after 1.8 s and the crab begins to check for parries at 2.4 s.
            State Later(float health, int attacking, string delay, float hold) => new(
                health, States.Generic, main, barnicles,
                gems with { gemATKAmount = attacking, gemReleaseDelay = [delay], gemHoldDuration = hold }, bubbles);
        }

        /// <summary>
        /// Zero amounts end both of the crab's routines after the intro: no volley starts, and
        /// without gems he never opens, so the bubble group is not read.
        /// </summary>
        private static State Dummy() =>
            new(10, States.Main, new(0), new(0, 0, 0, 0, 0, 0), new(0, [], [], 0, 0, 0, 0, 0), new(0, [], 0, 0, 0, 0));
    }
}
