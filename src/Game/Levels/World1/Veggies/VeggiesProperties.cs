/*
 * Holds the numbers for the vegetables' fight in three modes. GetMode builds the block for a mode,
 * with a single State that carries one group of values for each vegetable. The potato, onion and
 * peas receive their group through LevelInitWithGroup, while the carrot reads his from the current
 * state. Entity is their common base: Live gives health to a vegetable, passes on the damage it
 * takes and calls its Die at the end.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>Each vegetable has health of its own; the block's is never touched.</summary>
    public sealed class Veggies(int hp, Level.GoalTimes goalTimes, Veggies.State[] states)
        : AbstractLevelProperties<Veggies.State, Veggies.Pattern, Veggies.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// Fills the beet's place in Easy and Hard, because State wants a group for every
        /// vegetable.
        /// </summary>
        private static readonly Beet NoBeet = new(0, 0, [], 0, 0, 0, 0, 0, new(0, 1));

        public enum States { Main, Generic }

        public enum Pattern { Potato, Onion, Beet, Peas, Carrot, Uninitialized }

        /// <summary>
        /// The worm is counted in bulletCount: 4 means three clods and a worm. The pause between
        /// series is seriesDelay plus the potato's own 0.6 seconds, and idleTime follows the last
        /// series instead.
        /// </summary>
        public record Potato(
            int hp, float idleTime, int seriesCount, float seriesDelay, int bulletCount,
            MinMax bulletDelay, // The first series has the longest, the last the shortest.
            float bulletSpeed) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Places are distances, mirrored for the left side: 280 falls at 280 and at -280. The
        /// loops in cryLoops count from the second bout on, as the first has a fixed number.
        /// </summary>
        public record Onion(
            int hp, float happyTime, MinMax cryLoops,
            string[] tearPatterns, // How far from the middle each tear falls.
            float tearAnticipate, float tearCommaDelay, float tearTime,
            MinMax pinkTearRange, // Every so many is pink.
            float heartMaxSpeed, float heartAcceleration, int heartHP) : AbstractLevelPropertyGroup;

        public record Beet(
            int hp, float idleTime,
            string[] babyPatterns, // The sizes of a volley's groups.
            float babySpeedUp, int babySpeedSpread, float babySpreadAngle, float babyDelay, float babyGroupDelay,
            MinMax alternateRate) : AbstractLevelPropertyGroup;

        public record Peas(int hp) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Here bulletCount counts beams, each of five rings, and bulletDelay is split in two
        /// halves around the start of the Focus clip. A pupil climbs from -360 to 720, so at a
        /// homingBgSpeed of 550 he dives about two seconds after he is called.
        /// </summary>
        public record Carrot(
            int hp, float startIdleTime, MinMax idleRange,
            int bulletCount, float bulletDelay, float bulletSpeed,
            float homingSpeed, float homingRotation, int homingHP, float homingDelay,
            float homingBgSpeed, MinMax homingNumOfCarrots) : AbstractLevelPropertyGroup;

        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName,
            Potato potato, Onion onion, Beet beet, Peas peas, Carrot carrot)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>One of the row.</summary>
        public abstract class Entity : AbstractLevelEntity<Veggies>
        {
            /// <summary>With the damage, of every hit that counts.</summary>
            public event Action<float>? OnDamageTakenEvent;

            /// <summary>Hits count from now on.</summary>
            protected void Live(int hp) => GiveHealth(hp, Die).OnDamaged += damage => OnDamageTakenEvent?.Invoke(damage);

            /// <summary>
            /// Runs when the health given in Live is used up. Each vegetable ends in its own way.
            /// </summary>
            protected abstract void Die();
        }

        /// <summary>
        /// An unknown mode gives a block with no health and no states instead of an exception.
        /// </summary>
        public static Veggies GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        private static Veggies Easy()
        {
            // Added to the 0.375 seconds before a spit leaves, these delays put about 1.08, 0.93
            // and 0.78 seconds between clods in the three series.
            var potato = new Potato(
                hp: 450, idleTime: 3, seriesCount: 3, seriesDelay: 1.2f, bulletCount: 3, bulletDelay: new(0.4f, 0.7f), bulletSpeed: -600);
            // A blank, so that State gets an onion here too.
            var noOnion = new Onion(0, 0, new(0, 1), [], 0, 0, 0, new(0, 1), 0, 0, 0);
            var carrot = new Carrot(
                hp: 450, startIdleTime: 0, idleRange: new(6, 7),
                bulletCount: 2, bulletDelay: 2, bulletSpeed: 700,
                homingSpeed: 200, homingRotation: 2.2f, homingHP: 4, homingDelay: 1.5f,
                homingBgSpeed: 550, homingNumOfCarrots: new(3, 5));

            return new(100, new(120, 120, 120), [new(10, [[]], States.Main, potato, noOnion, NoBeet, new(0), carrot)]);
        }

        private static Veggies Normal()
        {
            // The gaps between clods come to about 0.98, 0.78 and 0.58 seconds.
            var potato = new Potato(
                hp: 360, idleTime: 3, seriesCount: 3, seriesDelay: 1, bulletCount: 4, bulletDelay: new(0.2f, 0.6f), bulletSpeed: -700);
            // At three passes a second, 38 loops make a bout of nearly 13 seconds. No place is
            // below 280, so the tears leave a strip 560 wide around the middle dry.
            var onion = new Onion(
                hp: 400, happyTime: 5, cryLoops: new(38, 38),
                tearPatterns:
                [
                    "280,630,400,500,335,450,280,635,535,280,525", "450,280,350,630,280,560,460,335,630,510,360",
                    "630,280,470,550,320,400,280,630,505,360,280", "450,550,350,630,280,400,300,500,280,630,315",
                    "330,630,415,280,520,630,280,450,500,280,570", "450,630,400,280,330,570,450,350,280,630,500",
                    "630,400,280,550,630,350,280,450,500,280,400",
                ],
                tearAnticipate: 0.2f, tearCommaDelay: 0.2f, tearTime: 1.1f, pinkTearRange: new(4, 6),
                heartMaxSpeed: 750, heartAcceleration: 1000, heartHP: 250);
            var beet = new Beet(
                hp: 5, idleTime: 2, babyPatterns: ["2,4,2"],
                babySpeedUp: 800, babySpeedSpread: 800, babySpreadAngle: 45, babyDelay: 1, babyGroupDelay: 2, alternateRate: new(4, 7));
            // If six pupils are drawn, the last is called after 6 seconds, still within the
            // shortest idle time of 6.8. He may yet come down while the beams burn.
            var carrot = new Carrot(
                hp: 475, startIdleTime: 0, idleRange: new(6.8f, 8),
                bulletCount: 3, bulletDelay: 1.5f, bulletSpeed: 800,
                homingSpeed: 250, homingRotation: 2.3f, homingHP: 4, homingDelay: 1.2f,
                homingBgSpeed: 550, homingNumOfCarrots: new(4, 6));

            return new(1000, new(120, 120, 120),
                [new(10, [[Pattern.Potato, Pattern.Onion, Pattern.Carrot]], States.Main, potato, onion, beet, new(5), carrot)]);
        }

        private static Veggies Hard()
        {
            // The gaps shrink to about 0.78, 0.63 and 0.48 seconds.
            var potato = new Potato(
                hp: 400, idleTime: 2.5f, seriesCount: 3, seriesDelay: 1, bulletCount: 4, bulletDelay: new(0.1f, 0.4f), bulletSpeed: -1000);
            // With almost no tearCommaDelay, each side drops a tear every 0.3 to 0.7 seconds,
            // against 0.5 to 0.9 in Normal. The dry strip is as wide as there.
            var onion = new Onion(
                hp: 425, happyTime: 5, cryLoops: new(38, 38),
                tearPatterns:
                [
                    "280,500,330,630,280,400,350,550,280,630,300", "630,280,400,500,320,450,280,630,505,330,630",
                    "280,630,350,550,405,460,280,635,535,280,600", "330,480,630,280,520,630,280,350,450,280,570",
                    "450,630,350,280,400,560,460,325,630,280,420", "630,450,280,330,550,415,630,580,280,500,330",
                    "330,280,505,630,450,630,280,580,330,400,550",
                ],
                tearAnticipate: 0.1f, tearCommaDelay: 0.005f, tearTime: 0.9f, pinkTearRange: new(5, 7),
                heartMaxSpeed: 800, heartAcceleration: 1000, heartHP: 250);
            // Pupils and beams can overlap here: if seven are drawn, the last is called after 1.5
            // + 6 × 0.8 = 6.3 seconds, when the idle time of 5 to 6 is already over.
            var carrot = new Carrot(
                hp: 475, startIdleTime: 1.5f, idleRange: new(5, 6),
                bulletCount: 2, bulletDelay: 1.5f, bulletSpeed: 850,
                homingSpeed: 260, homingRotation: 2.3f, homingHP: 4, homingDelay: 0.8f,
                homingBgSpeed: 550, homingNumOfCarrots: new(5, 7));

            return new(100, new(120, 120, 120), [new(10, [[]], States.Main, potato, onion, NoBeet, new(0), carrot)]);
        }
    }
}
