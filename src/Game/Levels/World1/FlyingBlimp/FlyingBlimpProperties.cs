/*
 * Holds the numbers of the blimp fight for three difficulties. GetMode builds a fresh set for the
 * mode asked for: health, goal times and a list of states in falling order of health. Each mode
 * writes its main state in full, and Then derives the later phases from it, changing only the
 * trigger, the name, the attacks and the planes. The other groups are the same objects in all
 * phases of a mode, so a change to one of them in main reaches the whole fight.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>
    /// The constructor only passes its values on to the base class. The three type arguments tie
    /// this level to its own State, Pattern and States.
    /// </summary>
    public sealed class FlyingBlimp(int hp, Level.GoalTimes goalTimes, FlyingBlimp.State[] states)
        : AbstractLevelProperties<FlyingBlimp.State, FlyingBlimp.Pattern, FlyingBlimp.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// One set of goals for the three modes, which differ in health but not in these times.
        /// </summary>
        private static readonly Level.GoalTimes Goals = new(120, 120, 120);

        /// <summary>
        /// Main opens each mode and Generic comes back between the special phases. Easy uses Taurus
        /// and Gemini, Normal uses Taurus, SagOrGem and Moon, and Hard uses Gemini, Sagittarius and
        /// Moon.
        /// </summary>
        public enum States { Main, Generic, Moon, Sagittarius, Taurus, Gemini, SagOrGem }

        /// <summary>
        /// Row spells the first three with the letters D, T and S, in this same order. Keep the two
        /// in step if a pattern is added or moved. Uninitialized has no letter.
        /// </summary>
        public enum Pattern { Dash, Tornado, Shoot, Uninitialized }

        /// <param name="pathSpeed">Radians a second, as all speeds on her loop.</param>
        public record Move(float pathSpeed, MinMax initalAttackDelayRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// A comma parts the steps. The one string in use, "D0.5,1", is a wait of 0.5 and then a
        /// dash.
        /// </summary>
        public record DashSummon(
            string[] patternString, // D and a number: a wait. Anything else: a dash.
            float hold, float dashSpeed, float reeentryDelay, float summonSpeed, float summonHesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// In spawnString a comma parts the turns and a hyphen joins planes that share one:
        /// "50-250,450" is two planes and then one. The lists need not be equally long: Normal
        /// starts with ten heights and three types. numBullets and spreadAngle describe the fan, so
        /// they matter to B planes.
        /// </summary>
        public record Enemy(
            bool active, int hp, float speed, float shotDelay, MinMax stopDistance, float stringDelay,
            string[] spawnString, // How far below the top each plane comes.
            string[] typeString, // A shoots once, B a fan.
            MinMax spreadAngle, int numBullets, float ASpeed, float BSpeed,
            MinMax APinkOccurance) : AbstractLevelPropertyGroup; // Plain A planes between two with a pink shot.

        /// <param name="homingSpeed">The share of the height to its target that it makes up in a second.</param>
        public record Tornado(float moveSpeed, float homingSpeed, float loopDuration, float hesitateAfterAttack)
            : AbstractLevelPropertyGroup;

        /// <param name="accelerationTime">Speed gained in a second.</param>
        public record Shoot(float speedMin, float speedMax, float accelerationTime, MinMax hesitateAfterAttackRange)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// These holds equal the lengths of the clips Morph_A (0.4) and Morph_B (2.3) in the moon's
        /// script. Change them together, or the winding is cut short or stands still at its end.
        /// </summary>
        public record Morph(float crazyAHold, float crazyBHold) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each star takes one speed out of speedX when it is created and keeps it. A speedY of 5
        /// makes one wave last about 1.26 seconds, which is two pi divided by 5. sineSize is added
        /// once a step and not scaled by time, so the height of the wave also depends on the length
        /// of a step.
        /// </summary>
        public record Stars(
            MinMax speedX,
            float speedY, // Of the wave, in radians a second.
            float sineSize, // The most that a star rises in one step.
            float delay,
            string[] typeString, // Three looks, and P for pink.
            string[] positionString) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Two kinds of speed stand side by side here. movementSpeed belongs to her loop and is an
        /// angle, 3 radians a second, while the arrow and homing speeds are distances, such as 705
        /// and 447 in Normal.
        /// </summary>
        public record Sagittarius(
            int arrowHP, int movementSpeed, MinMax attackDelayRange, float arrowInitialSpeed, float arrowWarning, MinMax homingSpreadAngle,
            float homingDelay, float homingSpeed, float homingRotation, MinMax homingDurationRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Her speed on the loop in this phase, in place of pathSpeed: in Normal 4 against 5, so
        /// she circles more slowly as the bull.
        /// </summary>
        public record Taurus(MinMax attackDelayRange, float movementSpeed) : AbstractLevelPropertyGroup;

        /// <summary>
        /// A rotationSpeed of 0.22 is a full turn in about 4.5 seconds, and Hard's 0.3 takes about
        /// 3.3. bulletDelay counts steps and not seconds, unlike the delays in the other groups.
        /// </summary>
        public record Gemini(
            MinMax spawnerDelay,
            float spawnerSpeed, // Seconds from the throw until the cushion is there.
            float bulletDelay, // Steps between two pins.
            float rotationSpeed, // Turns a second.
            float bulletSpeed) : AbstractLevelPropertyGroup;

        /// <summary>
        /// typeB on a lampshade chooses between the two proximities, which are sideways distances
        /// to a player. The beam follows its warning, so in Normal a player has 0.3 seconds between
        /// the first spark and the light, which then lasts 0.5. The three moonATK and moonWait
        /// values time the moon herself and not the lampshades.
        /// </summary>
        public record UFO(
            float UFOHP, float UFOSpeed, float UFOProximityA, float UFOProximityB, float beamDuration, float UFODelay, string[] UFOString,
            float UFOWarningBeamDuration, float UFOInitialDelay, float moonATKAnticipation, float moonATKDuration, float moonWaitForNextATK,
            bool invincibility) : AbstractLevelPropertyGroup; // She can be beaten only while she rests.

        /// <summary>
        /// The modes differ only in bounceHeight: 1000 in Easy and 1100 in the others.
        /// </summary>
        public record Gear(int parryCount, float bounceSpeed, float bounceHeight) : AbstractLevelPropertyGroup;

        /// <summary>
        /// healthTrigger is a share of the full health: 0.85 of Easy's 2200 is 1870. Main has 10,
        /// far above a whole, so it holds from the start. No group has a default, so each mode must
        /// give all of them, even those for phases it does not reach.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName, Move move, DashSummon dashSummon, Enemy enemy,
            Tornado tornado, Shoot shoot, Morph morph, Stars stars, Sagittarius sagittarius, Taurus taurus, Gemini gemini, UFO uFO,
            Gear gear)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName)
        {
            /// <summary>Phases differ only in their attacks, a letter each, and in their planes.</summary>
            internal State Then(float trigger, States name, string attacks, Enemy planes) => new(
                trigger, Row(attacks), name,
                move, dashSummon, planes, tornado, shoot, morph, stars, sagittarius, taurus, gemini, uFO, gear);
        }

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<FlyingBlimp>;

        /// <summary>
        /// Builds a new record at each reading. All modes take their dash from here, so a change
        /// touches the three of them.
        /// </summary>
        private static DashSummon Dashing =>
            new(["D0.5,1"], hold: 1, dashSpeed: 2700, reeentryDelay: 0.1f, summonSpeed: 780, summonHesitate: 3);

        /// <summary>
        /// Shared by the modes as well, since the clips it has to match are the same in each.
        /// </summary>
        private static Morph Winding => new(crazyAHold: 0.4f, crazyBHold: 2.3f);

        /// <summary>
        /// A mode outside these three gets a level with no health and no states instead of an
        /// exception, so a caller has to expect an empty list.
        /// </summary>
        public static FlyingBlimp GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Turns letters into one row of patterns: "TSS" is a tornado and then two shots.
        /// </summary>
        private static Pattern[][] Row(string attacks) => Spell("DTS", attacks);

        // Archer and moon never come here.
        private static FlyingBlimp Easy()
        {
            // The planes of the first phase, and the base for the later ones. Both letters are A,
            // so no fan comes until the Taurus phase brings "A,A,B".
            var planes = new Enemy(
                active: true, hp: 10, speed: 700, shotDelay: 0.4f, stopDistance: new(10, 80), stringDelay: 4.6f,
                spawnString: ["50,250,450,150,550,100,300,500,200,600"], typeString: ["A,A"],
                spreadAngle: new(0, 90), numBullets: 3, ASpeed: 425, BSpeed: 475, APinkOccurance: new(1, 1));
            // A with expression copies the record and changes only what is named, so planes stays
            // as it was for main. Here the pause shrinks from 4.6 to 4.4 and the pink shots grow
            // less regular.
            var later = planes with { stringDelay = 4.4f, APinkOccurance = new(1, 2) };
            // Stars, Sagittarius and UFO are filled in only because State asks for them. Easy has
            // no phase that would use them, so their numbers are no guide to balance.
            var main = new State(10, Row("S"), States.Main,
                new Move(pathSpeed: 4.2f, initalAttackDelayRange: new(1.5f, 4)),
                Dashing,
                planes,
                new Tornado(moveSpeed: 600, homingSpeed: 0.75f, loopDuration: 1, hesitateAfterAttack: 3.4f),
                new Shoot(speedMin: 400, speedMax: 1600, accelerationTime: 1300, hesitateAfterAttackRange: new(1.5f, 2)),
                Winding,
                new Stars(speedX: new(1, 1), speedY: 1, sineSize: 1, delay: 1, typeString: ["A,B,C"], positionString: ["1,100"]),
                new Sagittarius(
                    arrowHP: 8, movementSpeed: 3, attackDelayRange: new(3, 6), arrowInitialSpeed: 450, arrowWarning: 0.5f,
                    homingSpreadAngle: new(0, 90), homingDelay: 1.5f, homingSpeed: 470, homingRotation: 2.3f,
                    homingDurationRange: new(0, 1)),
                new Taurus(attackDelayRange: new(3.5f, 6), movementSpeed: 3.4f),
                new Gemini(spawnerDelay: new(2, 4), spawnerSpeed: 1, bulletDelay: 5, rotationSpeed: 0.18f, bulletSpeed: 300),
                new UFO(1, 1, 1, 1, beamDuration: 11, 1, ["A,B"], 1, 1, 1, 1, 1, invincibility: false),
                new Gear(parryCount: 2, bounceSpeed: -255, bounceHeight: 1000));

            // With 2200 health the phases begin at 1870, 1364, 1012 and 506. Keep the triggers
            // falling from line to line. The last phase makes up for its plain A planes with more
            // speed, 900 against 700, and a pause of only 2.5.
            return new(2200, Goals,
            [
                main,
                main.Then(0.85f, States.Taurus, "", later with { typeString = ["A,A,B"] }),
                main.Then(0.62f, States.Generic, "TSS", later with { typeString = ["A"] }),
                main.Then(0.46f, States.Gemini, "", later with { stopDistance = new(0, -20), stringDelay = 4.2f }),
                main.Then(0.23f, States.Generic, "SSTSSST",
                    later with { speed = 900, stringDelay = 2.5f, typeString = ["A"], APinkOccurance = new(2, 3) }),
            ]);
        }

        /// <summary>
        /// The first mode here with the moon. It alone uses SagOrGem, where the other two name
        /// their sign outright.
        /// </summary>
        private static FlyingBlimp Normal()
        {
            // Unlike Easy, it sends a fan from the start, as one plane in three.
            var planes = new Enemy(
                active: true, hp: 10, speed: 750, shotDelay: 0.4f, stopDistance: new(10, 80), stringDelay: 4.2f,
                spawnString: ["50,250,450,150,550,100,300,500,200,600"], typeString: ["A,A,B"],
                spreadAngle: new(0, 90), numBullets: 4, ASpeed: 525, BSpeed: 475, APinkOccurance: new(1, 1));
            // Drops the fans again, so a phase that wants B planes has to name its own typeString,
            // as the second Generic one does not and the first does.
            var later = planes with { stopDistance = new(10, 70), stringDelay = 4, typeString = ["A"], APinkOccurance = new(1, 2) };
            // Five pairs and a single plane make eleven planes in six turns. The pause grows from
            // 4 to 5.6, yet two planes in 5.6 are still more than one in 4. They also shoot
            // sooner, after 0.3.
            var pairs = later with { shotDelay = 0.3f, stringDelay = 5.6f, spawnString = ["50-250,450-150,550-100,300-500,200-600,450"] };
            // Yarn goes from 400 to 1600 at 1300 a second, so it needs about 0.92 seconds to reach
            // full speed. A tornado 200 below its target climbs at 180 a second, and more slowly
            // as the gap closes. Each list of star types has one P among seventeen letters.
            var main = new State(10, Row("S"), States.Main,
                new Move(pathSpeed: 5, initalAttackDelayRange: new(1.3f, 3)),
                Dashing,
                planes,
                new Tornado(moveSpeed: 600, homingSpeed: 0.9f, loopDuration: 1, hesitateAfterAttack: 3.3f),
                new Shoot(speedMin: 400, speedMax: 1600, accelerationTime: 1300, hesitateAfterAttackRange: new(1.5f, 1.8f)),
                Winding,
                new Stars(
                    speedX: new(300, 800), speedY: 5, sineSize: 5, delay: 1.35f,
                    typeString: ["A,B,C,A,C,A,A,B,C,C,P,A,B,C,B,A,A", "C,B,A,C,A,A,B,C,A,B,A,P,C,C,B,A,A"],
                    positionString: ["100,300,400,500,600,200,350,550,50,600", "200,400,600,50,300,550"]),
                new Sagittarius(
                    arrowHP: 10, movementSpeed: 3, attackDelayRange: new(3, 6), arrowInitialSpeed: 705, arrowWarning: 0.5f,
                    homingSpreadAngle: new(0, 90), homingDelay: 1, homingSpeed: 447, homingRotation: 2.3f, homingDurationRange: new(3, 5)),
                new Taurus(attackDelayRange: new(2.6f, 5.5f), movementSpeed: 4),
                new Gemini(spawnerDelay: new(2, 3.5f), spawnerSpeed: 1, bulletDelay: 5, rotationSpeed: 0.22f, bulletSpeed: 300),
                new UFO(
                    UFOHP: 9999, UFOSpeed: 330, UFOProximityA: 115, UFOProximityB: 385, beamDuration: 0.5f, UFODelay: 2,
                    UFOString: ["A,B,A,A,B,B,A", "A,A,B,A,A,B,A", "B,A,B,A,A,A,B", "A,B,B,A,A,B,A", "B,A,A,B,A,A,B"],
                    UFOWarningBeamDuration: 0.3f, UFOInitialDelay: 0.5f,
                    moonATKAnticipation: 1.5f, moonATKDuration: 9, moonWaitForNextATK: 2, invincibility: false),
                new Gear(parryCount: 2, bounceSpeed: -255, bounceHeight: 1100));

            // With 2600 health the phases begin at 2470, 2002, 1664, 1196 and 884. The last two
            // share pairs, so the planes do not change when the moon takes over.
            return new(2600, Goals,
            [
                main,
                main.Then(0.95f, States.Taurus, "", later with { numBullets = 3 }),
                main.Then(0.77f, States.Generic, "TSSSTSS",
                    later with { stringDelay = 3.8f, typeString = ["A,B,A,A,B,B,A,A,A,B,A,A,B,A,B"] }),
                main.Then(0.64f, States.SagOrGem, "", later with { stopDistance = new(70, 100), typeString = ["A,A"] }),
                main.Then(0.46f, States.Generic, "STSST", pairs),
                main.Then(0.34f, States.Moon, "", pairs),
            ]);
        }

        private static FlyingBlimp Hard()
        {
            // The ten heights of the other modes in another order, with faster planes and shorter
            // pauses. A fan has five shots here, against four in Normal and three in Easy.
            var planes = new Enemy(
                active: true, hp: 10, speed: 805, shotDelay: 0.4f, stopDistance: new(10, 80), stringDelay: 3.6f,
                spawnString: ["600,200,500,300,100,550,150,450,250,50"], typeString: ["A,B,A"],
                spreadAngle: new(0, 90), numBullets: 5, ASpeed: 575, BSpeed: 525, APinkOccurance: new(1, 1));
            // Only the pink range changes, so the mix "A,B,A" carries over to each phase that does
            // not name its own.
            var later = planes with { APinkOccurance = new(1, 2) };
            // Six pairs, so twelve planes in a round of the list, and one type in four is a fan.
            var pairs = later with
            {
                stringDelay = 3.2f, spawnString = ["600-200,500-300,600-400,100-550,150-450,250-50"], typeString = ["A,A,A,B"],
            };
            // The first phase has three shots in its row where the other modes have one. Yarn
            // needs about 0.93 seconds from 450 to 1800, nearly the same as in Normal, but ends
            // faster.
            var main = new State(10, Row("SSS"), States.Main,
                new Move(pathSpeed: 5.1f, initalAttackDelayRange: new(1.3f, 2.8f)),
                Dashing,
                planes,
                new Tornado(moveSpeed: 600, homingSpeed: 1.05f, loopDuration: 1, hesitateAfterAttack: 2.6f),
                new Shoot(speedMin: 450, speedMax: 1800, accelerationTime: 1450, hesitateAfterAttackRange: new(1.2f, 1.5f)),
                Winding,
                new Stars(
                    speedX: new(350, 800), speedY: 5, sineSize: 5, delay: 0.9f,
                    typeString: ["A,B,C,A,C,A,A,B,C,C,A,B,C,B,A,A,P", "B,C,A,A,C,B,A,B,B,C,A,B,C,C,B,A,P"],
                    positionString: ["100,300,400,500,600,200,350,550,50,600", "300,600,400,50,200,500,50,550,450,150"]),
                new Sagittarius(
                    arrowHP: 10, movementSpeed: 3, attackDelayRange: new(3, 5.1f), arrowInitialSpeed: 755, arrowWarning: 0.5f,
                    homingSpreadAngle: new(0, 90), homingDelay: 1.45f, homingSpeed: 495, homingRotation: 2.5f,
                    homingDurationRange: new(5, 8)),
                new Taurus(attackDelayRange: new(1.7f, 3.9f), movementSpeed: 4),
                new Gemini(spawnerDelay: new(1.5f, 3), spawnerSpeed: 1, bulletDelay: 5, rotationSpeed: 0.3f, bulletSpeed: 300),
                new UFO(
                    UFOHP: 9999, UFOSpeed: 325, UFOProximityA: 140, UFOProximityB: 340, beamDuration: 0.65f, UFODelay: 1.6f,
                    UFOString: ["A,B,A,A,B,B,A", "B,A,B,B,A,A,B", "A,A,B,A,A,B,B", "B,B,A,B,A,A,A", "A,B,A,B,A,A,B", "B,A,A,B,A,A,B"],
                    UFOWarningBeamDuration: 0.3f, UFOInitialDelay: 0.5f,
                    moonATKAnticipation: 1.5f, moonATKDuration: 8, moonWaitForNextATK: 2, invincibility: false),
                new Gear(parryCount: 2, bounceSpeed: -255, bounceHeight: 1100));

            // With 3000 health the phases begin at 2850, 2400, 2010, 1530 and 1170. The first
            // Generic phase sends only B planes, so each of them brings a fan.
            return new(3000, Goals,
            [
                main,
                main.Then(0.95f, States.Gemini, "", later with { stopDistance = new(60, 100), typeString = ["A,A,B"] }),
                main.Then(0.8f, States.Generic, "STSST",
                    later with { stopDistance = new(50, 100), stringDelay = 3.2f, typeString = ["B"] }),
                main.Then(0.67f, States.Sagittarius, "", later with { stringDelay = 3 }),
                main.Then(0.51f, States.Generic, "SSTSSST", pairs),
                main.Then(0.39f, States.Moon, "", pairs),
            ]);
        }
    }
}
