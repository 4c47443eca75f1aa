/*
 * Holds the tuning of the three difficulties. GetMode picks one, and InWaves joins its ghost
 * tunings with three Main records into three states, which the level plays in turn as waves. In
 * the lists a comma parts one step from the next, a hyphen joins ghosts of one step, and a number
 * after a letter repeats that ghost. The lists of kinds, places and delays are walked separately,
 * so their lengths need not match.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>Its health stands for the three waves. The difficulties are the three cupboards, world by world.</summary>
    public sealed class Mausoleum(int hp, Level.GoalTimes goalTimes, Mausoleum.State[] states)
        : AbstractLevelProperties<Mausoleum.State, Mausoleum.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic, WaveTwo, WaveThree }

        /// <summary>
        /// Delays are seconds, taken once for each step, while a place is taken for each ghost or
        /// run of repeats: R-R uses two, R2 one. A 5 must not appear among the places, as it would
        /// land on the same position as a 6.
        /// </summary>
        public record Main(
            string[] delayString,
            string[] spawnString, // The places of a telephone's keys, with the lamp on the 5.
            int ghostCount,
            string[] ghostTypeString) : AbstractLevelPropertyGroup; // Regular, Sine, Big, Circle, Delay; "R2" in a row, "R-R" at once.

        /// <summary>
        /// multiDelay is waited after each repeat, mainAddDelay is added to the pause after the
        /// step.
        /// </summary>
        public record RegularGhost(float speed, float multiDelay, float mainAddDelay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// circleSpeed is how fast the distance to the urn shrinks; circleRate is in turns per
        /// second.
        /// </summary>
        public record CircleGhost(float circleSpeed, float circleRate) : AbstractLevelPropertyGroup;

        public record BigGhost(float speed, float littleGhostSpeed, float multiDelay, float mainAddDelay) : AbstractLevelPropertyGroup;

        public record DelayGhost(float dashDelay, float speed) : AbstractLevelPropertyGroup;

        /// <summary>
        /// waveSpeed is in radians per second, so 6 makes a full swing in about 1.05 seconds.
        /// </summary>
        public record SineGhost(float multiDelay, float mainAddDelay, float ghostSpeed, float waveSpeed, float waveAmount)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// A healthTrigger is a share of the whole health, so states must be listed from high to
        /// low.
        /// </summary>
        public record State(
            float healthTrigger, States stateName, Main main,
            RegularGhost regularGhost, CircleGhost circleGhost, BigGhost bigGhost, DelayGhost delayGhost, SineGhost sineGhost)
            : AbstractLevelState<States>(healthTrigger, stateName);

        /// <summary>
        /// Built anew at each read. The first entry is eight places repeated nine times, 72 in all;
        /// nine steps of three ghosts would take 27.
        /// </summary>
        private static string[] Around =>
            [Times("1,3,4,6,7,9,4,6", 9), Times("1,9,3,7,4,6", 18), Times("1,4,7,3,6,9", 19), Times("7,4,1,9,6,3", 18)];

        private static string[] Pairs => ["1,9", "7,3", "4,6", "1,3", "7,9", "4,6"];

        private static string[] Across =>
            [Times("4,6,1,9,3,7", 17), Times("6,4,3,7,1,9", 18), Times("9,6,3,1,4,7", 19), Times("7,4,1,3,6,9", 24)];

        private static string[] Opposites => [Times("1,9,3,7,4,6", 18)];

        /// <summary>
        /// Any other mode gets no health and no states, so it has no wave to play.
        /// </summary>
        public static Mausoleum GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Circle, big and delay ghosts are left at zero because the lists here name only R and S,
        /// and no place is 2 or 8. Give them speeds before adding them: a circle ghost at zero
        /// would never close in, and would hold up the wave until parried.
        /// </summary>
        private static Mausoleum Easy() => InWaves(
            new(speed: 160, multiDelay: 0.8f, mainAddDelay: 0.9f),
            new(circleSpeed: 0, circleRate: 0),
            new(speed: 0, littleGhostSpeed: 0, multiDelay: 0, mainAddDelay: 0),
            new(dashDelay: 0, speed: 0),
            new(multiDelay: 0.6f, mainAddDelay: 1, ghostSpeed: 240, waveSpeed: 6, waveAmount: 3),
            new(["1,1,1.5,1,1,2", "1,1.5,1,1,1,2", "1,1,1,1.5,1,2"], Around, 7, ["R,R"]),
            new(["1.5,1.4,2", "1.4,1.5,2", "1.5,1.5,1.9"], Pairs, 7, ["R-R,R,R-R,R,R"]),
            new(["1.3,1.3,1.7,1.4,1.4,1.6,1.2,1.2,1.7", "1.3,1.2,1.7,1.4,1.3,1.6,1.2,1.4,1.7", "1.4,1.2,1.7,1.4,1.3,1.7,1.2,1.3,1.6"],
                Across, 7, ["R,R,S,R,R,S,R,S", "S,R,R,R,S,R,S,R", "R,S,R,R,S,S,R,R"]));

        /// <summary>
        /// C adds nothing to the pause, so a listed 1.2 stays 1.2, where a plain R makes it 2.
        /// </summary>
        private static Mausoleum Normal() => InWaves(
            new(speed: 170, multiDelay: 0.8f, mainAddDelay: 0.8f),
            new(circleSpeed: 85, circleRate: 0.3f),
            new(speed: 120, littleGhostSpeed: 200, multiDelay: 0, mainAddDelay: 2),
            new(dashDelay: 3, speed: 500),
            new(multiDelay: 0.6f, mainAddDelay: 1, ghostSpeed: 250, waveSpeed: 6, waveAmount: 3),
            new(["1,0.8,1.3,1,0.8,1.7", "0.8,1.3,0.8,1,1,1.7", "1,1,0.8,1.3,0.8,1.7"],
                Around, 8, ["R,R,S,R,R2,S,R,S", "R,S,R,S,R2,R,S,R", "S,R,R,S,R,R,S,R2"]),
            new(["1.6,1.8,2.2", "1.8,1.6,2.2"],
                Pairs, 8, ["R-R,S,R,C,R,S,R2,C,R-R", "R,S,R-R,C,R,R2,S,R-R,C", "R,C,S,R,R2,C,R-R,S,R-R"]),
            new(["1.3,1.3,1.7,1.4,1.4,1.7,1.2,1.2,1.7"],
                Across, 8, ["C-C,R,R,C,S,R2,S,C,R,R2,C,S,R2,R", "R,C,R,S,C-C,R,R2,C,R2,S,R,C,R2,S"]));

        /// <summary>
        /// R-R-R lengthens its pause by three times 0.4, or 1.2 seconds, but counts as one of the
        /// nine, while S2 counts as two. The delay ghost is zero, as neither its letter nor place 2
        /// or 8 occurs.
        /// </summary>
        private static Mausoleum Hard() => InWaves(
            new(speed: 190, multiDelay: 0.7f, mainAddDelay: 0.4f),
            new(circleSpeed: 85, circleRate: 0.3f),
            new(speed: 125, littleGhostSpeed: 170, multiDelay: 0, mainAddDelay: 0.1f),
            new(dashDelay: 0, speed: 0),
            new(multiDelay: 0.6f, mainAddDelay: 0.6f, ghostSpeed: 250, waveSpeed: 6, waveAmount: 3),
            new(["1,1,1.5,1,0.8,1.6,0.8,1,1.7", "1,1.2,1.2,1,0.8,1.5,0.8,1.2,1.3", "1,1,1.4,0.9,0.9,1.6,1.1,1.1,1.4"],
                Around, 9,
                ["R,S,R2,S,R-R-R,R2,S,R,S,R,S-S,R,R,S2", "R-S,R,S,S-S,R2,S,R,R,S2,R-R-R,S,R,S2", "R-R,S,R2,S-S,S,R,S2,R2,S,R-R-R,S2"]),
            new(["1.5,1.8,2,1.2,1.5,1.8", "1.6,1.7,2,1.3,1.4,1.9", "2,1.6,1.9,1.7,1.8,1.9", "1.6,1.9,1.5,2,1.6,1.8"],
                Opposites, 9, ["C-C,R,B,S,R-R,B,C,R2,R,B,C,S", "C,B,R2,S,B,C-C,R,R-R,B,C,S", "R2,B,S,R,R,B,C,S,R-R,B,C-C,R"]),
            new(
                [
                    "2,1.8,1.6,2,1.8,1.9,1.8,2,1.6,2,1.7", "1.8,1.9,2,1.7,2,1.8,1.7,2,1.6,1.9,2",
                    "1.7,1.7,1.9,1.6,2,1.8,1.8,1.7,2,1.9", "1.9,1.6,2,1.6,2,1.8,1.7,1.8,1.9,2",
                ],
                Across, 9, ["B,C,B,R-R,S,B,S2,R2,B,S-S,C", "B,S,C,B,S-S,B,R2,B,R-R,S2,C", "B,S-S,C,B,S2,R,S,B,C-C,S,R2"]));

        /// <summary>
        /// With 100 health the later waves begin at 67 and 34. The five ghost tunings go into each
        /// state, so a change to one reaches all three waves; only Main differs.
        /// </summary>
        private static Mausoleum InWaves(
            RegularGhost regular, CircleGhost circle, BigGhost big, DelayGhost delay, SineGhost sine, Main one, Main two, Main three) =>
            new(100, new(120, 120, 120),
            [
                new(1, States.Main, one, regular, circle, big, delay, sine),
                new(0.67f, States.WaveTwo, two, regular, circle, big, delay, sine),
                new(0.34f, States.WaveThree, three, regular, circle, big, delay, sine),
            ]);

        /// <summary>
        /// Joins with commas and leaves none at the end: "4,6" three times gives "4,6,4,6,4,6".
        /// </summary>
        private static string Times(string group, int times) => string.Join(',', Enumerable.Repeat(group, times));
    }
}
