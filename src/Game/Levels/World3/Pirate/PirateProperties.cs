/*
 * Holds the numbers that set the pirate fight's difficulty, as immutable records grouped by
 * attacker. GetMode builds the whole set for one mode: total health, goal times and a list of
 * states, each with its own health trigger, pattern rows and one record for every attacker. Within
 * a mode, phases share the same records, and a later phase that differs gets a copy made by a with
 * expression. What such a copy does not name follows the record it came from, so changing an early
 * record can change later phases too.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Pirate(int hp, Level.GoalTimes goalTimes, Pirate.State[] states)
        : AbstractLevelProperties<Pirate.State, Pirate.Pattern, Pirate.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic, Boat }

        public enum Pattern { Shark, Squid, DogFish, Peashot, Boat, Uninitialized }

        /// <summary>
        /// Ink builds up by opacityAdd a hit: with 0.4 the goal is 0.4, then 0.8, then capped at 1,
        /// so the third hit in quick succession blacks out the picture. The overlay then needs
        /// opacityAddTime, darkHoldTime and darkFadeTime one after another to clear, and a new hit
        /// starts that sequence over.
        /// </summary>
        public record Squid(
            float startDelay, int endDelay, MinMax hp, float maxTime, MinMax xPos,
            float opacityAdd, float opacityAddTime, float darkHoldTime, float darkFadeTime,
            float blobDelay, float blobGravity, MinMax blobVelX, MinMax blobVelY) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The bite starts finTime plus attackDelay after the shark is set up. shotExitSpeed
        /// replaces exitSpeed for a moment after each hit, so it has to be the larger for shots to
        /// drive the shark off.
        /// </summary>
        public record Shark(
            float startDelay, float endDelay, float finTime, float exitSpeed, float shotExitSpeed, float attackDelay, float x)
            : AbstractLevelPropertyGroup;

        public record DogFish(
            float startDelay, float endDelay, float startSpeed, float endSpeed, float speedFalloffTime,
            int hp, int count, MinMax nextFishDelay, float deathSpeed) : AbstractLevelPropertyGroup;

        public record Peashot(
            float startDelay, int endDelay,
            string[] patterns, // P fires so many, D waits; what is not "letter:number" is passed over.
            float speed, float shotDelay,
            string shotType) : AbstractLevelPropertyGroup; // A letter a shot: P is pink.

        public record Barrel(float damage, float moveTime, float fallTime, float riseTime, float safeTime, float groundHold)
            : AbstractLevelPropertyGroup;

        public record Cannon(bool firing, float speed, MinMax delayRange) : AbstractLevelPropertyGroup;

        public record Boat(
            float pirateFallDelay, float pirateFallTime, float winceDuration,
            float attackDelay, float bulletSpeed, float bulletRotationSpeed, int bulletCount, float bulletPostWait,
            float beamDelay, float beamDuration, float beamPostWait) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The mode tables pass most of these by position, so a new or moved member must be matched
        /// in each of their calls.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName,
            Squid squid, Shark shark, DogFish dogFish, Peashot peashot, Barrel barrel, Cannon cannon, Boat boat)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Pirate>;

        /// <summary>
        /// Easy and Normal use this as it stands, while Hard copies it with changes, so an edit
        /// here reaches all three modes.
        /// </summary>
        private static Boat UsualBoat => new(
            pirateFallDelay: 3, pirateFallTime: 0.7f, winceDuration: 2,
            attackDelay: 2, bulletSpeed: 300, bulletRotationSpeed: 360, bulletCount: 3, bulletPostWait: 2,
            beamDelay: 1, beamDuration: 3, beamPostWait: 2);

        /// <summary>
        /// Builds a new set at each call. A mode without a table gets no health and no states, so a
        /// caller must not count on a first state being there.
        /// </summary>
        public static Pirate GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Turns each string into one row of patterns, a letter a pattern. The letters stand in the
        /// order of the Pattern members, so "SP" is Shark, then Peashot; moving a member of that
        /// enum means moving its letter here.
        /// </summary>
        private static Pattern[][] Rows(params string[] rows) => Spell("SQFPB", rows);

        private static Pirate Easy()
        {
            // At one drop each 0.21 seconds, the first at once, a squid left alone for 7.5 seconds
            // spouts 36 drops. One hit by ink takes 0.4 + 2.8 + 5 = 8.2 seconds to clear.
            var squid = new Squid(
                startDelay: 2, endDelay: 2, hp: new(41, 61), maxTime: 7.5f, xPos: new(-30, -120),
                opacityAdd: 0.4f, opacityAddTime: 0.4f, darkHoldTime: 2.8f, darkFadeTime: 5,
                blobDelay: 0.21f, blobGravity: 900, blobVelX: new(-330, 330), blobVelY: new(550, 700));
            var shark = new Shark(startDelay: 1, endDelay: 2, finTime: 2, exitSpeed: 210, shotExitSpeed: 300, attackDelay: 1.5f, x: -50);
            var fish = new DogFish(
                startDelay: 1, endDelay: 2, startSpeed: 650, endSpeed: 550, speedFalloffTime: 2,
                hp: 3, count: 2, nextFishDelay: new(0.3f, 0.5f), deathSpeed: 400);
            // Two shots in three are pink. The row "D:1,P:3" waits for 1 and then fires three.
            var gun = new Peashot(
                startDelay: 1, endDelay: 3, ["D:0.5, P:1, D:1, P:2", "D:1.5,P:2,D:1,P:1", "D:1,P:3"], speed: 490, shotDelay: 0.9f, "P,P,R");
            // Keeps the delays and speed of the first gun and changes only the rows and the mix of
            // shots, now half pink.
            var laterGun = gun with
            {
                patterns = ["D:1,P1,D:0.5,P:1", "D:0.5,P:1,D:1,P:1", "D:1,P:2", "D:0.5,P:1,D:1.5,P:1", "D:0.5,P:1,D:0.5,P:1", "D:1,P:2"],
                shotType = "P,R",
            };
            var lastGun = gun with
            {
                patterns =
                [
                    "P:2,D:1.5,P:1,D:1.5,P:2", "P:2,D:2,P:2,D:1.5,P:1", "D:1,P:3", "P:1,D:1,P:2,D:2,P:2", "D:0.5,P:1,D:2,P:3",
                    "P:2,D:2,P:2,D:1.5,P:1", "P:2,D:1,P:1,D:2,P:2", "D:1.5,P:4",
                ],
                speed = 500,
                shotType = "P,P,P,R",
            };
            var barrel = new Barrel(damage: 1, moveTime: 3.4f, fallTime: 1.2f, riseTime: 1.3f, safeTime: 3.5f, groundHold: 1.2f);
            var cannon = new Cannon(firing: true, speed: 725, delayRange: new(1.8f, 2.6f));
            var silent = new Cannon(firing: false, speed: 0, delayRange: new(0, 1));

            // The triggers fall from phase to phase as shares of the full health: 0.82 of 1000 is
            // 820. The first, 10, lies above any share, so that phase holds from the start. The
            // first two phases name no pattern and leave the cannon to fire alone. No row contains
            // a B, so the boat's own pattern does not come up in this mode.
            return new(1000, new(120, 120, 120),
            [
                Phase(10, "", gun, cannon, States.Main),
                Phase(0.99f, "", gun, cannon),
                Phase(0.82f, "P", gun, silent),
                Phase(0.68f, "SP", laterGun, silent),
                Phase(0.52f, "F", laterGun, silent),
                Phase(0.38f, "Q", laterGun, cannon with { speed = 735, delayRange = new(2.8f, 4.3f) }),
                Phase(0.22f, "PPPSPPSPPSPPPS", lastGun, cannon with { speed = 745, delayRange = new(3.8f, 4.8f) }),
            ]);

            // Fills in what stays the same through all phases of this mode: squid, shark, fish,
            // barrel and boat. Only the first phase passes a name.
            State Phase(float health, string row, Peashot peashot, Cannon ship, States name = States.Generic) =>
                new(health, Rows(row), name, squid, shark, fish, peashot, barrel, ship, UsualBoat);
        }

        private static Pirate Normal()
        {
            // Spouts faster than on Easy: 5.5 seconds at 0.12 apart make 46 drops. A hit clears
            // after 0.4 + 3.3 + 5 = 8.7 seconds.
            var squid = new Squid(
                startDelay: 2, endDelay: 1, hp: new(31, 61), maxTime: 5.5f, xPos: new(-200, -60),
                opacityAdd: 0.4f, opacityAddTime: 0.4f, darkHoldTime: 3.3f, darkFadeTime: 5,
                blobDelay: 0.12f, blobGravity: 1000, blobVelX: new(-300, 300), blobVelY: new(500, 800));
            var shark = new Shark(startDelay: 1, endDelay: 1, finTime: 2, exitSpeed: 240, shotExitSpeed: 310, attackDelay: 1.5f, x: 50);
            var fish = new DogFish(
                startDelay: 2, endDelay: 1, startSpeed: 700, endSpeed: 500, speedFalloffTime: 2,
                hp: 3, count: 4, nextFishDelay: new(1.3f, 2), deathSpeed: 400);
            // Only the two speeds rise, by 100 each; number, health and spacing stay those of the
            // first fish.
            var laterFish = fish with { startSpeed = 800, endSpeed = 600 };
            var gun = new Peashot(
                startDelay: 2, endDelay: 3, ["D:1, P:3, D:1, P:1", "D:1, P:2, D:1.5, P:2", "D:1, P:1, D:1, P:3"],
                speed: 550, shotDelay: 0.65f, "P,P,P,R");
            var laterGun = gun with { startDelay = 1, patterns = ["D:1, P:1, D:.5, P:1, D:2, P:2", "D:1. P:2. D:2, P:1, D:.5, P:1"] };
            var lastGun = laterGun with { patterns = ["D:1, P:2, D:1, P:1", "D:1, P:1, D:1, P:2"], shotType = "P,P,R" };
            var barrel = new Barrel(damage: 1, moveTime: 3.6f, fallTime: 0.9f, riseTime: 1, safeTime: 3, groundHold: 0.8f);
            // The speed matters even though this cannon does not fire, because the firing one
            // below is copied from it.
            var silent = new Cannon(firing: false, speed: 850, delayRange: new(3.4f, 4));
            var cannon = silent with { firing = true, delayRange = new(3.4f, 4.5f) };

            // Of 1200 health, the triggers come at 1044, 612 and 264. The cannon joins in at the
            // third phase, and the last has the boat as its only pattern.
            return new(1200, new(120, 120, 120),
            [
                new(10, Rows("P"), States.Main, squid, shark, fish, gun, barrel, silent, UsualBoat),
                new(0.87f, Rows("PSPQPF", "QPSPFP"), States.Generic, squid, shark, fish, laterGun, barrel, silent, UsualBoat),
                new(0.51f, Rows("PSPQPF", "FPQPSP"), States.Generic, squid, shark, laterFish, lastGun, barrel, cannon, UsualBoat),
                new(0.22f, Rows("B"), States.Boat, squid, shark, laterFish, lastGun, barrel, cannon, UsualBoat),
            ]);
        }

        private static Pirate Hard()
        {
            var squid = new Squid(
                startDelay: 1, endDelay: 1, hp: new(45, 71), maxTime: 5.5f, xPos: new(-150, -60),
                opacityAdd: 0.4f, opacityAddTime: 0.4f, darkHoldTime: 4, darkFadeTime: 5,
                blobDelay: 0.12f, blobGravity: 1000, blobVelX: new(-260, 330), blobVelY: new(550, 850));
            // Fin and wait take 2.8 seconds together, against 3.5 in the other modes. A hit adds
            // only 50 to the exit speed, where Easy adds 90, so shooting helps less here.
            var shark = new Shark(startDelay: 1, endDelay: 1, finTime: 1.8f, exitSpeed: 290, shotExitSpeed: 340, attackDelay: 1, x: 150);
            var fish = new DogFish(
                startDelay: 1, endDelay: 1, startSpeed: 800, endSpeed: 600, speedFalloffTime: 1.5f,
                hp: 3, count: 4, nextFishDelay: new(0.9f, 1.3f), deathSpeed: 400);
            var gun = new Peashot(
                startDelay: 2, endDelay: 3,
                ["D:0.5,P:2,D:1,P3", "D:0.5,P:2,D:0.5,P:3", "D:1,P:3,D:1,P:2", "D:0.5,P:3,D:1.5,P:2", "D:1,P:4"],
                speed: 650, shotDelay: 0.55f, "P,P,R,P,R");
            var laterGun = new Peashot(
                startDelay: 2, endDelay: 1, ["P:3,D:0.5,P:1", "P:4", "P:2,D:1,P:2", "P:1,D:0.5,P:3", "P:4"],
                speed: 660, shotDelay: 0.5f, "P,R");
            // The rows hold bursts only, with no waits inside them, and half of them are bursts of
            // two. Both end delays and the mix of shots come from the gun before.
            var lastGun = laterGun with
            {
                patterns = ["P:2", "P:2", "P:4", "P:3", "P:2", "P:4", "P:2", "P:3"], speed = 670, shotDelay = 0.45f,
            };
            var barrel = new Barrel(damage: 1, moveTime: 2.7f, fallTime: 0.9f, riseTime: 1, safeTime: 2.3f, groundHold: 0.8f);
            var silent = new Cannon(firing: false, speed: 850, delayRange: new(3, 4));
            var cannon = new Cannon(firing: true, speed: 900, delayRange: new(2.5f, 3.9f));
            // Names only what differs; the fall, the wince and the delays before each attack stay
            // as usual.
            var boat = UsualBoat with
            {
                bulletSpeed = 355, bulletRotationSpeed = 460, bulletCount = 2, bulletPostWait = 1.5f, beamDuration = 2.4f, beamPostWait = 1,
            };
            var mixed = Rows("PQPSPF", "SPQPFP");

            return new(1400, new(120, 120, 120),
            [
                new(10, Rows("P"), States.Main, squid, shark, fish, gun, barrel, silent, boat),
                new(0.92f, mixed, States.Generic, squid, shark, fish, laterGun, barrel, silent, boat),
                new(0.77f, mixed, States.Generic, squid, shark, fish, lastGun, barrel, cannon, boat),
                new(0.32f, Rows("B"), States.Boat, squid, shark, fish, lastGun, barrel, cannon, boat),
            ]);
        }
    }
}
