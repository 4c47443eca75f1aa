/*
 * Holds the numbers that tune the clown fight and builds them for each difficulty. GetMode picks
 * Easy, Normal or Hard; each of these fills one record per ride or hazard and passes them to
 * Fight, which lays them out as an opening state and the later phases with their health triggers.
 * Normal supplies the base for the horse and the swing, and the other modes change copies of it.
 * Patterns are kept as strings: commas part the entries, dashes join several places within one
 * entry, and an array offers several such patterns.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Clown(int hp, Level.GoalTimes goalTimes, Clown.State[] states)
        : AbstractLevelProperties<Clown.State, Clown.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// Moves has eight F and eight B, so a full round brings the car back to where it began.
        /// Counting F as 1 and B as -1, the running sum never goes above 2 or below -1, which
        /// bounds how far it strays; check this sum after any change.
        /// </summary>
        private const string Moves = "F,F,B,B,F,B,F,B,B,F,B,F,F,B,F,B", Horses = "W,D,D,W,D,W,W,D", Dogs = "R,R,R,R,P,R,R,R,R,R,P";

        public enum States { Main, Generic, HeliumTank, CarouselHorse, Swing }

        /// <summary>
        /// movementDuration is 0.6 in all three modes, the same moment at which the drive clips in
        /// ClownPuppets call StopMove. Change one and the braking pose no longer fits the timing
        /// given here.
        /// </summary>
        public record BumperCar(
            float movementSpeed, float dashSpeed, string[] attackDelayString, float movementDuration,
            string[] movementStrings, // F drives forward, B backs.
            float bumperDashWarning, float movementDelay) : AbstractLevelPropertyGroup;

        public record Duck(
            MinMax duckYHeightRange, string[] duckYStartPercentString, float duckXMovementSpeed, float duckYMovementSpeed,
            string[] duckTypeString, // Regular, pink, or with a bomb.
            float duckDelay, float spinDuration, float bombSpeed) : AbstractLevelPropertyGroup;

        /// <summary>
        /// No mode passes the last three values, so the defaults serve them all. Pipes are numbered
        /// 1 to 6, matching the six pipes of the gas bottle puppet; "1-3,4-6" is two entries of two
        /// pipes each.
        /// </summary>
        public record HeliumClown(
            bool coasterOn, float dogHP, float dogSpeed, string[] dogDelayString, string[] dogTypeString,
            string[] dogSpawnOrder, // Pipes, from the left.
            float heliumMoveSpeed = 200, float heliumAcceleration = 15, bool dogDieOnGround = true) : AbstractLevelPropertyGroup;

        /// <summary>Heights count from the top of the picture, the places of drops from the edge on the horse's side.</summary>
        public record Horse(
            bool coasterOn, float HorseSpeed, string[] HorseString, float HorseXPosOffset,
            int WaveBulletCount, float WaveBulletSpeed, float WaveBulletAmount, float WaveBulletWaveSpeed, float WaveBulletDelay,
            float WaveATKDelay, float WaveATKRepeat, string[] WavePosString, string[] WavePinkString, float WaveHesitate,
            float DropBulletInitalSpeed, float DropBulletDelay, MinMax DropBulletOneDelay, MinMax DropBulletTwoDelay,
            float DropBulletSpeedDown, float DropATKDelay, string[] DropHorsePositionString, string[] DropBulletPositionString,
            float DropHesitate, float DropATKRepeat) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each pattern used here has nine letters, one for each car. Normal fills two of the nine,
        /// Hard three, and the swing phase five in both.
        /// </summary>
        public record Coaster(
            MinMax initialDelay, float coasterSpeed, MinMax mainLoopDelay,
            string[] coasterTypeString, // A letter a car: F is full.
            float coasterBackToFrontDelay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// A seat adds its own width of 170 to swingSpacing, so 200 sets the seats 370 apart, and a
        /// seat that reaches the end is sent back six such steps, 2220. swingDropOn decides whether
        /// a seat with a platform starts its drop routine, which is what reads the two drop
        /// durations.
        /// </summary>
        public record Swing(
            float swingSpeed, float swingSpacing, float swingDropWarningDuration, float swingfullDropDuration, bool swingDropOn,
            float bulletSpeed, MinMax attackDelayRange, float HP, float movementSpeed,
            string[] positionString, // The penguins' places, from the left edge.
            float spawnDelay, float initialAttackDelay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// A state carries the settings of every ride, not just its own, so a reader can take any
        /// group from whichever state is current.
        /// </summary>
        public record State(
            float healthTrigger, States stateName,
            BumperCar bumperCar, Duck duck, HeliumClown heliumClown, Horse horse, Coaster coaster, Swing swing)
            : AbstractLevelState<States>(healthTrigger, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Clown>;

        /// <summary>
        /// An unknown mode gives a fight with no health and an empty list of states instead of an
        /// exception, so a new mode needs its own arm here.
        /// </summary>
        public static Clown GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        private static Clown Easy()
        {
            // The unnamed arrays are matched by position, and the named values around them must
            // also keep the record's order. Where two string arrays stand side by side, swapping
            // them still compiles but mixes up their meanings.
            var car = new BumperCar(
                movementSpeed: 475, dashSpeed: 1200, ["3.3,1.8,3.5,3,1.5,2.7,3,2,1.5"], movementDuration: 0.6f, [Moves],
                bumperDashWarning: 1, movementDelay: 0.3f);
            var duck = new Duck(
                new(90, 140), ["0,10,20,30,40,50"], duckXMovementSpeed: 210, duckYMovementSpeed: 420, ["R,R,P,R,R,R,R,P"],
                duckDelay: 3, spinDuration: 10, bombSpeed: 350);
            var helium = new HeliumClown(
                coasterOn: false, dogHP: 10, dogSpeed: 430, ["1,1.3,1,1.5,0.8,0.9,1.6,1.8,1.5,1,1.7,1.8"], [Dogs],
                ["6,4,3,1,5,2", "1,3,4,6,2,5", "1,2,3,4,5,6", "1,3,2,5,3,4", "3,4,5,2,6,1", "6,5,4,3,2,1"]);
            // The with expression changes a copy, and whatever is not named keeps Normal's value.
            // One wave bullet goes with one letter in each pink entry. A gap of 2 starting at 600
            // leaves out 600 and 700, giving "400-500-800-900-1000-1100-1200-1300": eight
            // horseshoes, where a gap of 3 leaves seven.
            var horse = NormalHorse() with
            {
                coasterOn = false, HorseSpeed = 450,
                WaveBulletCount = 1, WaveBulletSpeed = 350, WaveBulletWaveSpeed = 4.6f, WaveATKDelay = 1.4f, WaveATKRepeat = 3,
                WavePosString = ["205"], WavePinkString = ["P", "R", "R", "P", "R"],
                DropBulletInitalSpeed = 1200, DropBulletDelay = 1, DropBulletSpeedDown = 800, DropATKDelay = 2, DropHesitate = 0.5f,
                DropHorsePositionString = ["235"], DropBulletPositionString = Volleys(gap: 2, 600, 1000, 500, 800, 700, 1100, 600, 900),
            };
            // Every state must carry a coaster record, so this empty one fills the place; the
            // helium and horse settings above also have coasterOn false.
            var noCoaster = new Coaster(new(0, 1), 0, new(0, 1), [], 0);
            var noSwing = new Swing(0, 0, 0, 0, false, 0, new(0, 1), 0, 0, [], 0, 0);
            // Easy has no Swing phase: the horse comes in at 0.35 and is the last ride, which is
            // why the swing settings are all blank.
            return Fight(
                1200, car, duck, helium, horse, noSwing, (States.HeliumTank, 0.7f, noCoaster), (States.CarouselHorse, 0.35f, noCoaster));
        }

        private static Clown Normal()
        {
            // The first two later phases share this train, and only the last has its own.
            string[] cars = ["E,E,F,E,E,E,F,E,E"];
            var car = new BumperCar(
                movementSpeed: 500, dashSpeed: 1300, ["3.3,2.4,3.5,3,1.5,3.5,3,3.8,2,1.5"], movementDuration: 0.6f, [Moves],
                bumperDashWarning: 1, movementDelay: 0.3f);
            var duck = new Duck(
                new(110, 160), ["0,10,20,30,40,50"], duckXMovementSpeed: 210, duckYMovementSpeed: 420,
                ["R,B,R,R,R,B,R,P", "R,R,B,P,R,R,B,R"], duckDelay: 2.8f, spinDuration: 12, bombSpeed: 350);
            var helium = new HeliumClown(
                coasterOn: true, dogHP: 5.3f, dogSpeed: 300, ["0.7,1,0.9,2,1.4,0.8,1.3,1.5,0.9,1.4,1.2"], [Dogs],
                ["1,3,5,6,4,3,1,6,2,4,1,5,6,2,1,3,6,1,4,2,6,4,3,5,2", "1,2,4,3,5,6,3,4,1,3,2,5,6,1,3,4,2,1,3,5,2,6"]);
            // Fight uses the first later phase's coaster for the opening state too, so the 425
            // speed holds from the start until the horse. Triggers must be listed in falling
            // order, as the phases are kept in the order given. The last coaster runs at 1050,
            // more than twice as fast, with longer waits between trains.
            return Fight(
                1550, car, duck, helium, NormalHorse(), NormalSwing(),
                (States.HeliumTank, 0.83f, new(new(4, 6), 425, new(1, 2), cars, 1)),
                (States.CarouselHorse, 0.63f, new(new(1.5f, 3), 475, new(1, 2), cars, 0.8f)),
                (States.Swing, 0.45f, new(new(0.01f, 0.1f), 1050, new(6, 8), ["F,E,F,E,F,E,F,E,F"], 0.3f)));
        }

        private static Clown Hard()
        {
            string[] cars = ["E,F,E,E,F,E,E,F,E"];
            var car = new BumperCar(
                movementSpeed: 525, dashSpeed: 1400, ["3.3,3.6,2.2,3.5,3,1.5,3.5,2,3.8,2,1.5"], movementDuration: 0.6f, [Moves],
                bumperDashWarning: 0.8f, movementDelay: 0.3f);
            var duck = new Duck(
                new(120, 160), ["0,10,20,30,40"], duckXMovementSpeed: 210, duckYMovementSpeed: 420,
                ["R,B,R,R,B,R,P,B", "R,R,B,P,R,B,R,B"], duckDelay: 2.6f, spinDuration: 12, bombSpeed: 350);
            var helium = new HeliumClown(
                coasterOn: true, dogHP: 7, dogSpeed: 300, ["2.5,2.5,2.8,2.5,2.5,2.5,2.8", "2.5,2.5,2.6,2.7,2.5,2.5,2.8"],
                ["R,R,R,R,P,R,R,R,R,R,P,R,R,R,P", "R,R,R,R,P,R,R,R,R,P,R,R,R,R,R,P", "R,R,R,R,R,R,P,R,R,R,R,P,R,R,R,R,R,P"],
                [
                    "1-2-3,3-4,4-5-6,1-3,3-4,4-6", "2-3,4-5,3-4,1-2,5-6,2-3,4-5,3-4,1-2,5-6,1-3-4-6",
                    "1-2,5-6,2-3,4-5,3-4,1-2,5-6,2-3,4-5,3-4,1-3-4-6", "3-6,4-1,2-5,3-6,4-1,2-5,1-3-4-6",
                    "4-1,3-6,5-2,4-1,3-6,5-2,1-3-4-6", "1-6,2-5,3-4,1-6,2-5,3-4,1-3-4-6", "3-4,2-5,1-6,3-4,2-5,1-6,1-3-4-6",
                ]);
            // Three wave bullets need three letters in each pink entry, as "P,R,R" has; Normal has
            // two of each. WavePosString is not set here, so Normal's heights stay in use.
            var horse = NormalHorse() with
            {
                HorseSpeed = 400, WaveBulletCount = 3, WavePinkString = ["P,R,R", "R,R,R", "R,R,P", "R,R,R"], DropBulletDelay = 0.9f,
                DropBulletPositionString = Volleys(gap: 3, 500, 1000, 900, 600, 800, 500, 900, 1000, 500, 700),
            };
            // An entry such as "100-500-1100" names three places at once, while "0,200,1000,1200"
            // names four one after another, so the choice between comma and dash changes how the
            // penguins arrive.
            var swing = NormalSwing() with
            {
                swingSpeed = 360, attackDelayRange = new(1.5f, 3.5f), movementSpeed = 800, initialAttackDelay = 0,
                positionString =
                [
                    "0,200,1000,1200", "100-500-1100", "1200,800,400,0", "0,150,1050,1200", "50,500,700,1150", "1100-700-100",
                    "1150-775-375-50", "0,400,800,1200", "0,150,1050,1200",
                ],
            };
            // The triggers equal Normal's, so the extra health stretches the phases in proportion:
            // the opening takes 0.17 of 1850, about 315, against about 264 in Normal.
            return Fight(
                1850, car, duck, helium, horse, swing,
                (States.HeliumTank, 0.83f, new(new(2, 3), 450, new(0.8f, 1.6f), cars, 1)),
                (States.CarouselHorse, 0.63f, new(new(1.5f, 2.5f), 500, new(1, 1.6f), cars, 0.8f)),
                (States.Swing, 0.45f, new(new(0.01f, 0.01f), 1200, new(6, 8), ["F,E,F,E,F,E,F,E,F"], 0.3f)));
        }

        /// <summary>
        /// Easy and Hard both start from this record, so a change here reaches them wherever they
        /// don't set the value themselves. With a gap of 3, a start above 1100 would run past 1300
        /// and leave a narrower hole: 1200 drops only two horseshoes.
        /// </summary>
        private static Horse NormalHorse() => new(
            coasterOn: true, HorseSpeed: 375, [Horses], HorseXPosOffset: 200,
            WaveBulletCount: 2, WaveBulletSpeed: 320, WaveBulletAmount: 30, WaveBulletWaveSpeed: 4, WaveBulletDelay: 0.3f,
            WaveATKDelay: 3, WaveATKRepeat: 2, ["105,115,110", "100,110,105"], ["P,R", "R,R", "R,P", "R,R"], WaveHesitate: 1,
            DropBulletInitalSpeed: 1600, DropBulletDelay: 1.1f, DropBulletOneDelay: new(0.1f, 0.2f), DropBulletTwoDelay: new(0.1f, 0.2f),
            DropBulletSpeedDown: 1000, DropATKDelay: 2.5f, ["75"], Volleys(gap: 3, 500, 900, 700, 1000, 600, 800, 1000, 500, 800),
            DropHesitate: 1, DropATKRepeat: 1);

        /// <summary>
        /// Hard starts from this record too and keeps the spacing, drop settings, bullet speed, HP
        /// and spawn delay. Places run from 0 to 1200, and each pattern has three or four of them.
        /// </summary>
        private static Swing NormalSwing() => new(
            swingSpeed: 300, swingSpacing: 200, swingDropWarningDuration: 0.5f, swingfullDropDuration: 0.7f, swingDropOn: false,
            bulletSpeed: 500, attackDelayRange: new(2.4f, 4.8f), HP: 13, movementSpeed: 700,
            [
                "0,400,800,1200", "1150-775-375-50", "100-500-1100", "0,150,1050,1200", "50,500,700,1150", "1200,800,400,0",
                "1100-700-100", "0,200,1000,1200",
            ],
            spawnDelay: 0.8f, initialAttackDelay: 0.01f);

        /// <summary>A horseshoe every 100 from 400 to 1300, but for a gap of so many that begins at each volley's own place.</summary>
        private static string[] Volleys(int gap, params int[] starts) => Array.ConvertAll(starts, start =>
            string.Join('-', Enumerable.Range(4, 10).Select(static i => i * 100).Where(x => x < start || x >= start + gap * 100)));

        // Only the coaster changes from phase to phase.
        private static Clown Fight(
            int hp, BumperCar car, Duck duck, HeliumClown helium, Horse horse, Swing swing,
            params (States Name, float Trigger, Coaster Coaster)[] later) => new(hp, new(120, 120, 120),
        [
            new(1, States.Main, car, duck, helium, horse, later[0].Coaster, swing),
            .. later.Select(phase => new State(phase.Trigger, phase.Name, car, duck, helium, horse, phase.Coaster, swing)),
        ]);
    }
}
