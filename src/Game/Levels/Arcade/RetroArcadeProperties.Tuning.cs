/*
 * Builds the tuning of the arcade fight for each difficulty: twelve waves in order of play, each
 * with a health trigger and the values its actors read. Static records hold the Easy values, and
 * Normal and Hard are made mostly of with copies of them. Each mode hands Rounds one list of
 * values per repeated wave and a single record per ship. Rounds pairs Waves with the triggers by
 * index and picks the list entry that belongs to the round. A change to an Easy record therefore
 * reaches the other modes wherever they do not override it.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>Normal grows from round to round. Easy and Hard play the same round three times, and have tougher ships.</summary>
    public sealed partial class RetroArcade
    {
        /// <summary>
        /// Aliens, caterpillar, robots and a ship take places 0 to 3 of each round of four, and
        /// Rounds counts on these places when it picks values. Main is the first alien wave:
        /// RetroArcadeLevel starts the same manager for Main and Aliens. The level sews a portrait
        /// for each wave beaten, so the number of entries must agree with the twelve portraits of
        /// RetroArcadePuppets.Sampler.
        /// </summary>
        private static readonly States[] Waves =
        [
            States.Main, States.Caterpillar, States.Robots, States.PaddleShip,
            States.Aliens, States.Caterpillar, States.Robots, States.UFO,
            States.Aliens, States.Caterpillar, States.Robots, States.QShip,
        ];

        /// <summary>
        /// One entry for each of Waves, falling from 1 at full health, since a cleared wave lowers
        /// the health to the next entry. A shorter array would make Rounds throw, and the tail of a
        /// longer one would go unread.
        /// </summary>
        private static readonly float[] NormalTriggers = [1, 0.92f, 0.84f, 0.76f, 0.68f, 0.6f, 0.52f, 0.44f, 0.35f, 0.26f, 0.17f, 0.08f];
        /// <summary>
        /// Easy and Hard share these, under the same rules of length and order.
        /// </summary>
        private static readonly float[] OtherTriggers = [1, 0.92f, 0.83f, 0.75f, 0.63f, 0.58f, 0.5f, 0.41f, 0.33f, 0.25f, 0.16f, 0.08f];

        /// <summary>
        /// The numbers in shotColumnPattern must stay within 1 to numColumns, so a copy that
        /// changes the columns brings its own patterns. Health and shotRateDecrease are overridden
        /// nowhere and hold in all three modes.
        /// </summary>
        private static readonly Aliens EasyAliens = new(
            hp: 1, moveTime: 5.6f, moveTimeDecrease: 0.2f, numColumns: 6,
            shotRate: new(2, 2.5f), shotRateDecrease: 0.05f, randomShotAverageTime: 8,
            shotColumnPattern: ["1,2,5,6,4,3,6", "5,3,4,1,6,2,4", "3,6,1,2,4,5,2"], bulletSpeed: 225,
            bonusAppearTime: new(6, 8), bonusAppearCount: 1, bonusMoveSpeed: 200, pointsGained: 1, pointsBonus: 5);

        /// <summary>
        /// The length of bodyParts is the number of segments, six here. A with copy is shallow: a
        /// copy that names no new array shares this one, so nothing may write into it.
        /// </summary>
        private static readonly Caterpillar EasyCaterpillar = new(
            hp: 1, moveTime: 1.5f, moveTimeDecrease: 0.05f, bodyParts: [1, 1, 1, 2, 2, 2], shotSpeed: 400, dropCount: 1,
            spiderCount: 1, spiderSpeed: 400, spiderPathY: new(125, 250), spiderNumZigZags: 6, pointsGained: 1, pointsBonus: 5);

        /// <summary>
        /// The entries of robotWaves and robotColorPattern belong together by index. In the second
        /// phase "1,3" brings two robots, and "1-2-2,2-2-1" therefore holds two groups of three
        /// orbiters, one group for each robot. A new phase needs an entry in both arrays.
        /// </summary>
        private static readonly Robots EasyRobots = new(
            mainRobotHp: 15, mainRobotShootString: "3.6,2.5,3,2.5,2,3.8,3.2,3,3.3,2.2,3,2.4,3.2",
            mainRobotShootSpeed: 250, mainRobotShotBounce: false, mainRobotMoveSpeed: 100, mainRobotY: new(100, 200),
            smallRobotHp: 1, smallRobotAttackDelay: new(9998, 9999), smallRobotShootSpeed: 150,
            smallRobotRotationSpeed: 150, smallRobotRotationDistance: 80,
            bonusDelay: new(6, 9), bonusCount: 1, bonusMoveSpeed: 150, bonusHp: 1, pointsGained: 1, pointsBonus: 5,
            robotWaves: ["2", "1,3", "1,2,3"], robotsXPositions: [-213, 0, 213],
            robotColorPattern: ["1-1-1", "1-2-2,2-2-1", "1-2-3,1-2-3,1-2-3"]);

        private static readonly PaddleShip EasyPaddleShip = new(
            hp: 40, ySpeed: new(100, 150), xSpeed: 2.75f, pointsGained: 1, pointsBonus: 5);

        private static readonly QShip EasyQShip = new(
            moveSpeed: 100, numSpinningTiles: 3, tileRotationSpeed: new(80, 220), tileRotationDistance: 120,
            shotSpreadAngle: 60, shotSpeed: 250, maxXPos: 200, yPos: 140, hp: 180,
            tentacleWarningDuration: 1, tentacleSpawnRange: new(1, 2), tentacleSpeed: 350, pointsGained: 1, pointsBonus: 5);

        /// <summary>
        /// The range of shotRate runs downwards on purpose of its order: ByHealth takes the first
        /// value at full health and the second at none. By that formula 3 to 2 gives about 2.45 at
        /// half health. The first value must not be 0, as ByHealth divides by it.
        /// </summary>
        private static readonly UFO EasyUFO = new(
            projectileSpeed: 225, shotRate: new(3, 2), turretCount: 8, hp: 20, moleSpeed: 200, moleWarningDelay: 0.5f, moleAttackSpeed: 150,
            pointsGained: 1, pointsBonus: 5, initialPositionX: 0, cyclePositionX: [250, -250], alienYPosition: -7);

        private static readonly Toad EasyToad = new(
            hp: 12, initialAttackDelay: new(1, 3), attackDelay: 2, attackDelayDecrease: 0.2f, shotSpeed: 150,
            carSpeed: 200, carTypes: "M,R,M", carDelay: 1.5f, missileSpeed: 500);

        private static readonly Worm EveryWorm = new(
            moveSpeed: new(100, 400), rocketSpeed: 300, rocketSpawnDelay: 0.75f, rocketBrokenPieceSpeed: 500, hp: 6,
            tongueRotateSpeed: 200, pointsGained: 1);

        /// <summary>
        /// Lists of one entry make Rounds give the same values in all three rounds. Each call
        /// builds new properties, but the records inside are the shared static ones.
        /// </summary>
        private static RetroArcade Easy() =>
            Rounds(OtherTriggers, [EasyAliens], [EasyCaterpillar], [EasyRobots], EasyPaddleShip, EasyQShip, EasyUFO, EasyToad);

        /// <summary>
        /// Lists of three entries, one for each round, make the waves grow. Ships come once each,
        /// so they need no list.
        /// </summary>
        private static RetroArcade Normal()
        {
            // What the three Normal rounds have in common. The copies below start from this one,
            // not from EasyAliens, so a value set here reaches each round that does not name it
            // again.
            var aliens = EasyAliens with { randomShotAverageTime = 9999, bulletSpeed = 300, pointsGained = 25, pointsBonus = 100 };
            var caterpillar = EasyCaterpillar with { dropCount = 2, spiderNumZigZags = 7, pointsGained = 25, pointsBonus = 100 };
            var robots = EasyRobots with
            {
                mainRobotShootSpeed = 260, mainRobotMoveSpeed = 125, smallRobotShootSpeed = 9999, pointsGained = 25, pointsBonus = 100,
            };
            // The order within each list is the order of the rounds. Aliens go from 3 to 6 to 9
            // columns, the second taking its 6 from EasyAliens, and the caterpillar from 6 to 9 to
            // 12 segments. Robots have a single phase per round, with one, two and then three of
            // them, where Easy runs through all three phases in every robot wave.
            return Rounds(
                NormalTriggers,
                [
                    aliens with
                    {
                        moveTime = 3.7f, moveTimeDecrease = 0.25f, numColumns = 3, bonusAppearTime = new(2.5f, 3.5f), bonusMoveSpeed = 250,
                        shotColumnPattern = ["2,1,3", "3,2,1", "2,3,1", "3,1,2", "1,2,3"],
                    },
                    aliens with
                    {
                        moveTime = 4.5f, bonusAppearTime = new(4, 6), bonusMoveSpeed = 300,
                        shotColumnPattern = ["1,5,2,6,4,3", "5,1,4,2,6,3", "2,6,4,3,5,1", "4,6,1,3,5,2"],
                    },
                    aliens with
                    {
                        moveTime = 5.9f, numColumns = 9, bonusAppearCount = 2, bonusMoveSpeed = 350,
                        shotColumnPattern = ["3,5,2,6,1,7,4,8,9", "7,5,2,4,9,3,8,6,1", "8,5,9,1,6,2,7,3,4", "2,8,6,1,3,9,7,5,4"],
                    },
                ],
                [
                    caterpillar with { moveTime = 1.55f },
                    caterpillar with
                    {
                        moveTime = 1.7f, moveTimeDecrease = 0.08f, bodyParts = [1, 1, 1, 2, 2, 2, 3, 3, 3], spiderSpeed = 450,
                    },
                    caterpillar with
                    {
                        moveTime = 1.65f, bodyParts = [1, 1, 1, 2, 2, 2, 3, 3, 3, 1, 1, 1], spiderCount = 2, spiderSpeed = 500,
                    },
                ],
                [
                    robots with
                    {
                        mainRobotShootString = "1,1.8,1.6,1.3,1.9,1.4,1.4,1.9,1.6,1.7",
                        bonusDelay = new(3, 4), bonusMoveSpeed = 200, robotWaves = ["2"], robotColorPattern = ["1-1-1"],
                    },
                    robots with
                    {
                        mainRobotShootString = "2,3.1,2.5,2.8,2.5,2,3,2.7,2,3,3.3,2.2,2.65,2.4,3.2,1.5,2.8,2,3",
                        smallRobotRotationSpeed = 160,
                        bonusDelay = new(5, 7), bonusMoveSpeed = 225, robotWaves = ["1,3"], robotColorPattern = ["1-2-2,2-1-1"],
                    },
                    robots with
                    {
                        mainRobotShootString = "2,3.6,2.5,3,2.5,2,3,3.2,2,4,3.3,2.2,3,2.4,3.2,1.5,2.8,2,3", smallRobotRotationSpeed = 170,
                        bonusDelay = new(6, 7), bonusCount = 2, bonusMoveSpeed = 250,
                        robotWaves = ["1,2,3"], robotsXPositions = [213, 0, -213], robotColorPattern = ["1-2-3,1-2-3,1-2-3"],
                    },
                ],
                new(hp: 16, ySpeed: new(450, 500), xSpeed: 315, pointsGained: 100, pointsBonus: 0),
                EasyQShip with
                {
                    tileRotationSpeed = new(100, 250), tileRotationDistance = 100, shotSpeed = 400, yPos = 160, hp = 60,
                    tentacleSpeed = 335, pointsGained = 55, pointsBonus = 0,
                },
                EasyUFO with
                {
                    shotRate = new(1, 0.8f), hp = 12, moleSpeed = 0, moleWarningDelay = 9999, moleAttackSpeed = 0,
                    pointsGained = 125, pointsBonus = 0, cyclePositionX = [225, -225], alienYPosition = -3,
                },
                EasyToad with { attackDelay = 2.2f });
        }

        /// <summary>
        /// Copies straight from the Easy records, so points stay at Easy's 1 and 5 and the robots
        /// keep their three phases. The nine columns need the longer patterns given with them.
        /// </summary>
        private static RetroArcade Hard() => Rounds(
            OtherTriggers,
            [
                EasyAliens with
                {
                    moveTime = 5.9f, numColumns = 9, shotRate = new(1.8f, 2.3f), randomShotAverageTime = 7, bonusAppearCount = 2,
                    shotColumnPattern = ["3,5,2,6,9,1,7,4,8", "2,8,5,1,6,9,3,5,4", "5,6,1,9,7,8,3,2,4"],
                },
            ],
            [
                EasyCaterpillar with
                {
                    moveTime = 1.9f, bodyParts = [1, 2, 3, 1, 2, 3, 1, 2, 3, 1, 1, 1], dropCount = 2, spiderCount = 2, spiderNumZigZags = 7,
                },
            ],
            [
                EasyRobots with
                {
                    mainRobotShootString = "2,2.5,3,2.5,2,3.2,2,3,3.3,2.2,3,2.4,3.5,1.5,2.8,2,3", bonusDelay = new(6, 8), bonusCount = 2,
                },
            ],
            EasyPaddleShip with { hp = 57, ySpeed = new(100, 175), xSpeed = 350 },
            EasyQShip with { tileRotationSpeed = new(100, 300), hp = 230, tentacleSpeed = 400 },
            EasyUFO with { shotRate = new(2, 1), hp = 24 },
            EasyToad with { carSpeed = 240, carDelay = 1.25f });

        /// <summary>A wave takes its next values when it comes again, if it has any.</summary>
        private static RetroArcade Rounds(
            float[] triggers, Aliens[] aliens, Caterpillar[] caterpillars, Robots[] robots,
            PaddleShip paddleShip, QShip qShip, UFO ufo, Toad toad)
        {
            // Must match the spacing of a repeated wave in Waves: aliens stand at 0, 4 and 8.
            const int WavesPerRound = 4;
            // Full health is 100, and the triggers are shares of it. Every state gets all the
            // groups, also those its own wave has no use for, and the ship records are the same
            // objects in all twelve.
            return new(100, new(120, 120, 120),
            [
                .. Waves.Select((wave, i) => new State(
                    triggers[i], wave, Of(aliens, i), Of(caterpillars, i - 1), Of(robots, i - 2),
                    paddleShip, qShip, ufo, toad, EveryWorm, new(accuracyBonus: 2))),
            ]);

            // The caller takes off the place of the wave's first coming, so robots at index 6 give
            // (6 - 2) / 4 = 1, the second entry. The clamp repeats the last entry when a list is
            // shorter than the rounds, and keeps states before the first coming at entry 0. An
            // empty list throws, because the upper bound would be -1.
            static T Of<T>(T[] rounds, int wavesSinceFirst) => rounds[Math.Clamp(wavesSinceFirst / WavesPerRound, 0, rounds.Length - 1)];
        }
    }
}
