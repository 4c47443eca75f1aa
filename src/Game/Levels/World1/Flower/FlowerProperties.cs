/*
 * Holds the numbers of the flower fight, one set for each difficulty. GetMode builds a new Flower
 * on each call, made of total health and a list of states. Each state carries a full set of
 * property groups, though most differ from the one before only in trigger, name and attack order;
 * Then and with expressions make those copies. The lists of attacks and seeds are kept as
 * comma-separated strings, so a slip in one is not caught by the compiler.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class Flower(int hp, Level.GoalTimes goalTimes, Flower.State[] states)
        : AbstractLevelProperties<Flower.State, Flower.Pattern, Flower.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// Main opens each difficulty and Generic covers the steps after it. PhaseTwo stands last
        /// in Normal and Hard and does not occur in Easy.
        /// </summary>
        public enum States { Main, Generic, PhaseTwo }

        /// <summary>
        /// These are the names the states put in their orders. PollenSpit has a property group but
        /// no value here, so an order cannot ask for it.
        /// </summary>
        public enum Pattern { Laser, PodHands, GattlingGun, VineHands, Nothing, Uninitialized }

        /// <summary>
        /// The attackType string is a sequence, not a set of odds: "T,B,B" has two low notes for
        /// each high one, in that order.
        /// </summary>
        public record Laser(
            float anticHold,
            float attackHold,
            string attackType, // T over the pots, B under them.
            float hesitateAfterAttack) : AbstractLevelPropertyGroup; // Here and below it comes before the attack.

        /// <summary>
        /// attackAmount and attacktype are separate lists and need not be equally long. In Normal's
        /// first state they have 18 and 13 entries, so an amount has no fixed partner among the
        /// types.
        /// </summary>
        public record PodHands(
            float attackDelay, // The hold before each further throw,
            float attackHold, // and before the first.
            float hesitateAfterAttack,
            string attackAmount,
            string attacktype) : AbstractLevelPropertyGroup; // B boomerang, S seed bullets, R cloud bomb.

        public record Boomerang(int speed, float offScreenDelay, float holdDelay, float initialMovementDelay) : AbstractLevelPropertyGroup;

        public record Bullets(float delayNextShot, MinMax speedMinMax, float acceleration, int holdDelay, int numberOfProjectiles)
            : AbstractLevelPropertyGroup;

        public record PuffUp(int speed, float delayExplosion, int holdDelay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each string is one shower, and each entry a letter followed at once by its offset:
        /// "C400" is a mini flower at 400. The offsets in use run from 0 to 700.
        /// </summary>
        public record GattlingGun(
            float loopDuration,
            float initialSeedDelay,
            float hesitateAfterAttack,
            float fallingSeedDelay,
            string[] seedSpawnString) : AbstractLevelPropertyGroup; // A venus, B chomper, C mini flower, and how far from the left.

        /// <summary>
        /// venusTurningSpeed is in radians a second, unlike the angles in FlowerLevelVenusSpawn,
        /// which converts it. Movement speed divided by it gives the radius of the curve a venus
        /// flies: 120 / 4 is 30 units in Normal, but 140 / 2 is 70 in Hard, so the faster plant
        /// also swings much wider. As the turning speed is an int, it can only be tuned in whole
        /// radians.
        /// </summary>
        public record EnemyPlants(
            int chomperPlantHP, int venusPlantHP, int fallingSeedSpeed,
            int venusTurningSpeed, float venusTurningDelay, int venusMovmentSpeed,
            int miniFlowerPlantHP, int miniFlowerMovmentSpeed, MinMax miniFlowerShootDelay,
            int miniFlowerProjectileSpeed, int miniFlowerFriendHP, int miniFlowerProjectileDamage) : AbstractLevelPropertyGroup;

        public record VineHands(
            float firstPositionHold,
            float secondPositionHold,
            MinMax attackDelay,
            string handAttackString) : AbstractLevelPropertyGroup; // Pots, counted from the left; "1-3" for two at once.

        /// <summary>
        /// Read by the rule for D, "1,2,D0.5,1,1" means a volley of one, a volley of two, a wait of
        /// 0.5 and two more, and then two volleys of one.
        /// </summary>
        public record PollenSpit(
            string pollenAttackCount, // Shots in a volley; D and a number: a wait, then as many as before.
            float consecutiveAttackHold,
            string pollenType, // R plain, P pink.
            float pollenCommaDelay,
            int pollenSpeed,
            float pollenUpDownStrength) : AbstractLevelPropertyGroup;

        /// <summary>
        /// healthTrigger is a share of full health, apart from the 10 of each opening state, which
        /// lies above any share and so holds from the start. patternOrders is a list of orders,
        /// each a list of patterns, hence the double brackets in the sets below.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName,
            Laser laser, PodHands podHands, Boomerang boomerang, Bullets bullets, PuffUp puffUp,
            GattlingGun gattlingGun, EnemyPlants enemyPlants, VineHands vineHands, PollenSpit pollenSpit)
            : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName)
        {
            /// <summary>A later phase with the same numbers.</summary>
            internal State Then(float healthTrigger, States stateName, params Pattern[] order) => new(
                healthTrigger, [order], stateName,
                laser, podHands, boomerang, bullets, puffUp, gattlingGun, enemyPlants, vineHands, pollenSpit);
        }

        /// <summary>
        /// Saves the flower's own objects from spelling out the generic base each time.
        /// </summary>
        public abstract class Entity : AbstractLevelEntity<Flower>;

        /// <summary>
        /// A mode outside the three gives a level with no health and no states instead of an
        /// exception, so a caller cannot count on there being a first state.
        /// </summary>
        public static Flower GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Easy(),
            Level.Mode.Normal => Normal(),
            Level.Mode.Hard => Hard(),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Of 1000 health, the triggers 0.9, 0.65 and 0.4 come to 900, 650 and 400. She only sings
        /// at first; seeds come with the second state and pod hands with the third. No order here
        /// names VineHands.
        /// </summary>
        private static Flower Easy()
        {
            // The showers here are three chompers each, with no venus and no mini flower, so the
            // seeds of the second state are the gentlest in the fight.
            var main = new State(10, [[Pattern.Laser]], States.Main,
                new Laser(anticHold: 1.3f, attackHold: 1.2f, attackType: "T,B,T,B,T,T,B,T,T,B,T,B,B,T,B", hesitateAfterAttack: 0.5f),
                new PodHands(
                    attackDelay: 1, attackHold: 1, hesitateAfterAttack: 2,
                    attackAmount: "1,2,1,2,1,2,2",
                    attacktype: "B,S,S,B,S,B,B,S,B,S,S,B,S,S,B"),
                new Boomerang(speed: 660, offScreenDelay: 0.7f, holdDelay: 1.5f, initialMovementDelay: 0.4f),
                new Bullets(delayNextShot: 0.8f, speedMinMax: new(200, 600), acceleration: 2, holdDelay: 0, numberOfProjectiles: 3),
                new PuffUp(speed: 400, delayExplosion: 1, holdDelay: 5),
                new GattlingGun(
                    loopDuration: 1.8f, initialSeedDelay: 0.5f, hesitateAfterAttack: 0.5f, fallingSeedDelay: 0.9f,
                    ["B100,B300,B650", "B250,B550,B0", "B700,B150,B500", "B350,B50,B450", "B600,B400,B200"]),
                new EnemyPlants(
                    chomperPlantHP: 5, venusPlantHP: 4, fallingSeedSpeed: 320,
                    venusTurningSpeed: 4, venusTurningDelay: 0.9f, venusMovmentSpeed: 110,
                    miniFlowerPlantHP: 3, miniFlowerMovmentSpeed: 4, miniFlowerShootDelay: new(5, 7),
                    miniFlowerProjectileSpeed: 300, miniFlowerFriendHP: 1, miniFlowerProjectileDamage: 25),
                new VineHands(0, 0, new(0, 1), ""),
                new PollenSpit("", 0, "", 0, 0, 0));
            // Copies the group and replaces three values; the delays of 0.5 and 0.9 stay as in
            // main. Each shower grows from three seeds to five, four of them venuses and one a
            // mini flower.
            var lastRain = main.gattlingGun with
            {
                loopDuration = 3.5f,
                hesitateAfterAttack = 2.5f,
                seedSpawnString =
                [
                    "A0,A100,C700,A600,A400", "A300,C500,A400,A0,A700", "A600,A500,A700,A400,C550",
                    "C0,A700,A600,A150,A250", "A300,A550,A0,A700,C200", "A0,C650,A550,A100,A250",
                ],
            };

            // The triggers must go on falling down the list. In the last entry Then makes the
            // state first, and the with after it changes only the seeds, so the other groups are
            // still the very objects main holds. The same goes for the arrays inside them: writing
            // to one would change it in each state that shares it.
            return new(1000, new(120, 120, 120),
            [
                main,
                main.Then(0.9f, States.Generic, Pattern.GattlingGun, Pattern.Laser),
                main.Then(0.65f, States.Generic, Pattern.PodHands),
                main.Then(0.4f, States.Generic, Pattern.GattlingGun) with { gattlingGun = lastRain },
            ]);
        }

        /// <summary>
        /// Of 1300 health, the triggers 0.89, 0.68 and 0.46 come to 1157, 884 and 598. The last
        /// state is PhaseTwo, with the vine hands as its only pattern.
        /// </summary>
        private static Flower Normal()
        {
            // Each shower has five seeds with exactly one mini flower among them, and one or two
            // chompers; the rest are venuses. An edited string should keep to that if the load is
            // to stay even.
            var main = new State(10, [[Pattern.Laser, Pattern.GattlingGun]], States.Main,
                new Laser(anticHold: 1, attackHold: 1, attackType: "T,B,B,T,B,B,T,B,B", hesitateAfterAttack: 2),
                new PodHands(
                    attackDelay: 1, attackHold: 1, hesitateAfterAttack: 3,
                    attackAmount: "3,2,3,2,2,2,3,3,2,3,2,2,2,2,3,3,3,2",
                    attacktype: "B,S,S,B,S,B,S,S,S,B,S,B,S"),
                new Boomerang(speed: 720, offScreenDelay: 0.7f, holdDelay: 1.5f, initialMovementDelay: 0.4f),
                new Bullets(delayNextShot: 0.4f, speedMinMax: new(100, 680), acceleration: 2, holdDelay: 0, numberOfProjectiles: 3),
                new PuffUp(speed: 400, delayExplosion: 1, holdDelay: 5),
                new GattlingGun(
                    loopDuration: 4.5f, initialSeedDelay: 0.5f, hesitateAfterAttack: 3, fallingSeedDelay: 0.9f,
                    [
                        "A0,B300,A500,C400,A700", "B50,C650,A450,A150,A550", "A700,A300,C600,B400,A0", "B700,A0,A600,C350,B500",
                        "A550,A150,C650,B100,A0", "A0,B250,A400,A650,C100", "B350,B650,A0,C200,A700", "A100,A200,C700,B200,A350",
                        "A500,A200,A700,B600,C0", "A550,B150,A0,C300,A700",
                    ]),
                new EnemyPlants(
                    chomperPlantHP: 5, venusPlantHP: 4, fallingSeedSpeed: 320,
                    venusTurningSpeed: 4, venusTurningDelay: 0.9f, venusMovmentSpeed: 120,
                    miniFlowerPlantHP: 4, miniFlowerMovmentSpeed: 4, miniFlowerShootDelay: new(5, 7),
                    miniFlowerProjectileSpeed: 400, miniFlowerFriendHP: 1, miniFlowerProjectileDamage: 25),
                new VineHands(
                    firstPositionHold: 0.75f, secondPositionHold: 0.2f, attackDelay: new(3.9f, 6.3f), handAttackString: "1,2,3,2,1,3"),
                new PollenSpit(
                    pollenAttackCount: "1,2,D0.5,1,1", consecutiveAttackHold: 2.1f, pollenType: "R,R,P,R,P",
                    pollenCommaDelay: 3.3f, pollenSpeed: 360, pollenUpDownStrength: 40));
            // Differs from main only in the two pod hand lists. Then copies from the state it is
            // called on, so the last two entries must start from later; with main.Then they would
            // silently go back to the old lists.
            var later = main with
            {
                podHands = main.podHands with
                {
                    attackAmount = "3,2,3,2,2,2,3,2,3,2,2,2,3,3,2",
                    attacktype = "B,S,S,B,B,S,B,S,S,B,B,S,B,S",
                },
            };

            return new(1300, new(120, 120, 120),
            [
                main,
                main.Then(0.89f, States.Generic, Pattern.Laser, Pattern.PodHands),
                later.Then(0.68f, States.Generic, Pattern.PodHands, Pattern.GattlingGun),
                later.Then(0.46f, States.PhaseTwo, Pattern.VineHands),
            ]);
        }

        /// <summary>
        /// Of 1500 health, the triggers 0.73 and 0.46 come to 1095 and 690, which makes three
        /// states where the others have four. The last Then is given no pattern, and params turns
        /// that into one empty order, not a null one.
        /// </summary>
        private static Flower Hard()
        {
            // The showers have no chompers: each is three or four venuses and one mini flower, 0.7
            // apart where the other sets have 0.9. A venus has 10 health here against 4 in the
            // others.
            var main = new State(10, [[Pattern.GattlingGun]], States.Main,
                new Laser(anticHold: 1, attackHold: 1.5f, attackType: "T,B,B,B,T,B,B,T,B", hesitateAfterAttack: 1),
                new PodHands(
                    attackDelay: 1, attackHold: 1, hesitateAfterAttack: 2.5f,
                    attackAmount: "3,2,3,2,2,2,3,3,2,3,2,2,2,2,3,3,3,2",
                    attacktype: "B,S,S,B,B,S,B,S,S,S,B,B,S,B,S"),
                new Boomerang(speed: 820, offScreenDelay: 0.6f, holdDelay: 1.5f, initialMovementDelay: 0.4f),
                new Bullets(delayNextShot: 0.3f, speedMinMax: new(100, 700), acceleration: 1.8f, holdDelay: 0, numberOfProjectiles: 4),
                new PuffUp(speed: 400, delayExplosion: 1, holdDelay: 5),
                new GattlingGun(
                    loopDuration: 3, initialSeedDelay: 0.5f, hesitateAfterAttack: 1, fallingSeedDelay: 0.7f,
                    [
                        "A50,A350,C600,A100,A700", "A250,A150,A500,C650", "A700,A450,A550,A200,C50", "A100,A250,A150,C600",
                        "A650,A500,A700,C150,A50", "C300,A450,A250,A400,A550", "A700,A500,C300,A100", "A450,A650,C150,A550,A350",
                    ]),
                new EnemyPlants(
                    chomperPlantHP: 8, venusPlantHP: 10, fallingSeedSpeed: 350,
                    venusTurningSpeed: 2, venusTurningDelay: 0.9f, venusMovmentSpeed: 140,
                    miniFlowerPlantHP: 4, miniFlowerMovmentSpeed: 4, miniFlowerShootDelay: new(4, 7),
                    miniFlowerProjectileSpeed: 400, miniFlowerFriendHP: 1, miniFlowerProjectileDamage: 25),
                new VineHands(
                    firstPositionHold: 0.6f, secondPositionHold: 0.2f, attackDelay: new(3.3f, 5.7f), handAttackString: "1,2,3,2,1,3"),
                new PollenSpit(
                    pollenAttackCount: "1,2,D0.5,1,1", consecutiveAttackHold: 1.5f, pollenType: "R,R,P,R,R,R,P",
                    pollenCommaDelay: 2.3f, pollenSpeed: 330, pollenUpDownStrength: 50));

            return new(1500, new(120, 120, 120),
                [main, main.Then(0.73f, States.Generic, Pattern.PodHands, Pattern.Laser), main.Then(0.46f, States.PhaseTwo)]);
        }
    }
}
