/*
 * Holds the numbers of the frogs' fight for each difficulty. GetMode builds a new set on each
 * call: total health, goal times and a list of states, each with its pattern orders and a record
 * for each attack. The frogs read their tuning through the current state, as FrogsLevelTall does
 * with tallFan and tallFireflies. States of one difficulty share their records, and a state that
 * needs other values gets a copy made with "with".
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Frogs(int hp, Level.GoalTimes goalTimes, Frogs.State[] states)
        : AbstractLevelProperties<Frogs.State, Frogs.Pattern, Frogs.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic, Roll, Morph }

        public enum Pattern { TallFan, ShortRage, TallFireflies, ShortClap, Morph, RagePlusFireflies, Uninitialized }

        /// <summary>
        /// The push rises from 0 to power over accelerationTime. The three difficulties use 2
        /// seconds, equal to the frog's FAN_START_TIME, so full power comes just as the loop sound
        /// starts. The duration is a range to draw from, and fan_cr draws twice: 3 to 4 gives 6 to
        /// 8 seconds.
        /// </summary>
        public record TallFan(float power, int accelerationTime, MinMax duration, int hesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The speed is that of the flight from the mouth, and it also divides the firefly's
        /// coasting distance of 400: 1000 gives 0.4 seconds, and it must be above zero. After that
        /// the firefly waits followDelay, then covers followDistance in followTime, over and over.
        /// For invincibleDuration its collider is off.
        /// </summary>
        public record TallFireflies(
            string[] patterns, // S spits so many, D waits.
            float speed, float followTime, float followDelay, float followDistance,
            int hp, float hesitate, float invincibleDuration) : AbstractLevelPropertyGroup;

        public record ShortRage(
            float anticipationDelay, float shotSpeed, float shotDelay, int shotCount,
            string[] parryPatterns, // A letter a shot: P is pink.
            float hesitate) : AbstractLevelPropertyGroup;

        public record ShortRoll(float delay, float time, float returnDelay, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The lists of patterns and angles have lengths of their own, 5 and 7 in Easy, so an index
        /// into one does not fit the other.
        /// </summary>
        public record ShortClap(
            string[] patterns, // S claps so often, D waits.
            float[] angles, float bulletSpeed, float shotDelay, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>Every range goes from its first value to its second as the attack wears on.</summary>
        public record Morph(
            float armDownDelay,
            float slotSelectionDurationPercentage, // The beat of the reels, in seconds.
            MinMax coinSpeed, MinMax coinDelay, float coinMinMaxTime,
            MinMax snakeSpeed, MinMax snakeDelay, float snakeDuration,
            MinMax bisonSpeed, MinMax bisonDelay, float bisonBigX, int bisonDuration,
            float tigerSpeed, MinMax tigerDelay, float tigerDuration) : AbstractLevelPropertyGroup;

        public record Demon(
            float demonFlameHeight, float demonParryHeight, MinMax demonSpeed, MinMax demonDelay, float demonMaxTime,
            string[] demonString) : AbstractLevelPropertyGroup; // Snake, tiger, bison and oni by their first letters.

        /// <summary>
        /// A state carries a record for each attack, even those its patternOrders leave out, so
        /// code may read any group without first asking which attacks the state allows.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName,
            TallFan tallFan, TallFireflies tallFireflies, ShortRage shortRage, ShortRoll shortRoll, ShortClap shortClap,
            Morph morph, Demon demon) : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Frogs>;

        /// <summary>
        /// A mode not listed gets no health and an empty list of states, not an exception, so a
        /// caller must not count on a first state.
        /// </summary>
        public static Frogs GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        private static Frogs Easy()
        {
            var fan = new TallFan(power: -225, accelerationTime: 2, duration: new(3.5f, 4.5f), hesitate: 2);
            var fireflies = new TallFireflies(
                ["D:1, S:2, D:1.5, S:1, D:1, S:1", "D:1.5, S:1, D:1.5, S:1, D:1, S:2", "D:0.5, S:2, D:1, S:1, D:0.5, S:1"],
                speed: 1000, followTime: 0.5f, followDelay: 1.5f, followDistance: 180, hp: 4, hesitate: 2, invincibleDuration: 0.15f);
            var rage = new ShortRage(
                anticipationDelay: 1, shotSpeed: 800, shotDelay: 0.8f, shotCount: 5, ["PRPPR", "RPPRP", "PRPRP"], hesitate: 1);
            // A copy with shorter rows: 3 shots where rage has 5, so the patterns are cut to three
            // letters too. The anticipation and the speed stay as in rage, which is itself
            // unchanged.
            var laterRage = rage with { shotDelay = 1, shotCount = 3, parryPatterns = ["PRR", "RPR", "PRR", "RRP", "PRR"], hesitate = 2 };
            var roll = new ShortRoll(delay: 3, time: 2, returnDelay: 0.8f, hesitate: 0.1f);
            var clap = new ShortClap(
                ["S:1, D:2.8, S:1", "S:1, D:2, S:1", "S:1", "S:1, D:1.8, S:1", "S:1, D:2.5, S:1"],
                angles: [65, 68, 66, 69, 67, 67, 69], bulletSpeed: 850, shotDelay: 1.5f, hesitate: 2);
            // Easy ends with the Roll state and has no Morph, so the morph and demon records only
            // fill the places that State demands.
            var none = new MinMax(0, 1);
            var morph = new Morph(0, 0, none, none, 0, none, none, 0, none, none, 0, 0, 0, none, 0);
            var demon = new Demon(0, 0, none, none, 0, []);

            // States stand in falling order of healthTrigger, and the first, at 10, lies far above
            // the rest. The outer brackets hold the orders, the inner ones the patterns of one
            // order; here each state has a single order.
            return new(1400, new(120, 120, 120),
            [
                new(10, [[Pattern.TallFireflies, Pattern.ShortRage]], States.Main, fan, fireflies, rage, roll, clap, morph, demon),
                new(0.61f, [[Pattern.ShortClap, Pattern.ShortRage]], States.Roll, fan, fireflies, laterRage, roll, clap, morph, demon),
            ]);
        }

        private static Frogs Normal()
        {
            var fan = new TallFan(power: -300, accelerationTime: 2, duration: new(3, 4), hesitate: 1);
            // The first pattern waits 1 second four times and spits 2 + 2 + 1 + 2 = 7 fireflies,
            // one after another, before the 2 seconds of hesitate begin.
            var fireflies = new TallFireflies(
                [
                    "D:1, S:2, D:1, S:2, D:1, S:1, D:1, S:2", "D:1, S:2, D:1, S:2, D:1, S:2",
                    "D:1, S:2, D:1, S:1, D:1, S:2, D:1, S:2", "D:1, S:2, D:1, S:2, D:1, S:1",
                ],
                speed: 1000, followTime: 0.4f, followDelay: 1.3f, followDistance: 210, hp: 4, hesitate: 2, invincibleDuration: 0.15f);
            // Nine shots against patterns of three letters: shotCount is three times their length
            // here, while in Easy and Hard the two are equal.
            var rage = new ShortRage(
                anticipationDelay: 1, shotSpeed: 900, shotDelay: 0.65f, shotCount: 9, ["RRP", "PRR", "RPR"], hesitate: 1);
            var roll = new ShortRoll(delay: 2, time: 1.7f, returnDelay: 0.8f, hesitate: 0.1f);
            var clap = new ShortClap(
                ["S:1, D:1.5, S:1, D:1.7, S:1", "S:1, D:1.7, S:1, D:1.5, S:1", "S:1, D:1.6, S:1, D:1.6, S:1"],
                angles: [72, 68, 70, 69, 66, 71, 68, 70, 67], bulletSpeed: 950, shotDelay: 0.8f, hesitate: 2);
            // In these pairs the order carries meaning: the speeds rise, but coinDelay falls from
            // 1.3 to 0.9, so a pair must not be sorted into lower and upper.
            var morph = new Morph(
                armDownDelay: 3, slotSelectionDurationPercentage: 0.7f,
                coinSpeed: new(700, 950), coinDelay: new(1.3f, 0.9f), coinMinMaxTime: 7,
                snakeSpeed: new(600, 900), snakeDelay: new(0.6f, 0.3f), snakeDuration: 10,
                bisonSpeed: new(500, 700), bisonDelay: new(1.2f, 0.8f), bisonBigX: 300, bisonDuration: 10,
                tigerSpeed: 478, tigerDelay: new(1.3f, 0.8f), tigerDuration: 10);
            var demon = new Demon(
                demonFlameHeight: 8, demonParryHeight: 15, demonSpeed: new(480, 620), demonDelay: new(1.4f, 0.85f), demonMaxTime: 13,
                [
                    "S,S,T,S,B,B,S,S,O,S,S,T", "S,S,O,S,T,B,S,S,B,B,S,O", "S,T,B,S,S,T,S,B,T,S,S,O",
                    "S,B,B,S,S,S,T,O,S,S,B,S", "S,T,S,O,S,S,S,B,B,B,S,T", "S,S,T,S,B,B,S,S,O,S,B,S",
                ]);

            return new(1700, new(120, 120, 120),
            [
                new(10, [[Pattern.ShortRage, Pattern.TallFireflies]], States.Main, fan, fireflies, rage, roll, clap, morph, demon),
                new(0.76f, [[Pattern.ShortClap]], States.Roll, fan, fireflies, rage, roll, clap, morph, demon),
                new(0.34f, [[Pattern.Morph]], States.Morph, fan, fireflies, rage, roll, clap, morph, demon),
            ]);
        }

        private static Frogs Hard()
        {
            var fan = new TallFan(power: -410, accelerationTime: 2, duration: new(2.5f, 3.5f), hesitate: 1);
            var fireflies = new TallFireflies(
                [
                    "D:1, S:2, D:2.5, S:2, D:1.5, S:1", "D:0.5, S:1, D:2, S:1, D:1.5, S:2", "D:1, S:2, D:2.2, S:2",
                    "D:1, S:2, D:2, S:1, D:1, S:1", "D:0.5, S:1, D:2.5, S:2, D:2.1, S:2", "D:1.4, S:2, D:2.4, S:2",
                    "D:1, S:1, D:1.8, S:2, D:1.5, S:1",
                ],
                speed: 1000, followTime: 0.4f, followDelay: 1, followDistance: 180, hp: 4, hesitate: 2, invincibleDuration: 0.15f);
            var rage = new ShortRage(
                anticipationDelay: 1, shotSpeed: 900, shotDelay: 0.5f, shotCount: 5, ["RRPRP", "RPRPR", "PRRRP"], hesitate: 2);
            var laterRage = rage with { shotSpeed = 850, shotDelay = 0.6f, shotCount = 3, parryPatterns = ["RRP", "PRR", "RPR", "PRR"] };
            var roll = new ShortRoll(delay: 1.5f, time: 1.5f, returnDelay: 0.8f, hesitate: 0.1f);
            var clap = new ShortClap(
                [
                    "S:1, D:1.5, S:1, D:1.8, S:1", "S:1, D:1.7, S:1", "S:1, D:1.6, S:1, D:1.7, S:1",
                    "S:1, D:2, S:1", "S:1, D:1.4, S:1, D:1.9, S:1", "S:1, D:2, S:1",
                ],
                angles: [73, 68, 70, 75, 76, 69, 74, 70, 67, 77, 72, 67], bulletSpeed: 1030, shotDelay: 0.8f, hesitate: 1);
            var morph = new Morph(
                armDownDelay: 3, slotSelectionDurationPercentage: 0.7f,
                coinSpeed: new(800, 1000), coinDelay: new(0.7f, 0.5f), coinMinMaxTime: 5,
                snakeSpeed: new(700, 1150), snakeDelay: new(0.7f, 0.3f), snakeDuration: 10,
                bisonSpeed: new(600, 920), bisonDelay: new(1, 0.65f), bisonBigX: 300, bisonDuration: 10,
                tigerSpeed: 488, tigerDelay: new(1.2f, 0.7f), tigerDuration: 10);
            // The rows are not of one length: the fourth has 13 letters and the others 12, so a
            // reader has to go by each row's own length.
            var demon = new Demon(
                demonFlameHeight: 8, demonParryHeight: 15, demonSpeed: new(530, 690), demonDelay: new(1.2f, 0.7f), demonMaxTime: 13,
                [
                    "S,S,T,S,B,S,S,S,O,S,S,T", "S,T,B,S,S,O,S,B,T,S,S,B", "S,S,O,S,T,B,S,S,B,T,S,O", "S,S,B,S,B,S,S,T,S,O,S,S,B",
                    "S,S,T,B,S,S,B,S,O,S,S,B", "S,S,T,S,B,O,S,S,B,S,S,T", "S,S,T,S,T,S,S,B,O,S,B,S", "S,S,O,S,T,S,S,B,B,S,S,O",
                ]);
            // Rage and clap take turns four times and a fifth clap closes the row, so two claps
            // stand together at its end.
            var (rages, claps) = (Pattern.ShortRage, Pattern.ShortClap);
            Pattern[] mixed = [rages, claps, rages, claps, rages, claps, rages, claps, claps];

            // The Morph state has one order with nothing in it, where Normal names Pattern.Morph.
            // What marks it out is its stateName, and the first entry of an order cannot be taken
            // for granted.
            return new(1900, new(120, 120, 120),
            [
                new(10, [[Pattern.RagePlusFireflies]], States.Main, fan, fireflies, rage, roll, clap, morph, demon),
                new(0.74f, [mixed], States.Roll, fan, fireflies, laterRage, roll, clap, morph, demon),
                new(0.35f, [[]], States.Morph, fan, fireflies, laterRage, roll, clap, morph, demon),
            ]);
        }
    }
}
