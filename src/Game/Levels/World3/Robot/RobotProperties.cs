/*
 * Keeps the numbers of the whole fight for three difficulties. GetMode is the way in: it takes a
 * State from Easy, Normal or Hard and wraps it with health and goal times into a Robot. Easy stays
 * with its one state, while AndTheHead turns each of the others into three that share the same
 * groups. The robot's parts read their values from the current state, and the pattern strings are
 * taken apart there by PatternCursor, not here.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>
    /// States go in from the first phase to the last, with triggers 10, 0.9 and 0.8; a new one has
    /// to keep that falling order.
    /// </summary>
    public sealed class Robot(int hp, Level.GoalTimes goalTimes, Robot.State[] states)
        : AbstractLevelProperties<Robot.State, Robot.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// Climbs from 250 to 450 and back down to 300 by steps of 50, so going from the last entry
        /// to the first is one more such step. The three modes share it.
        /// </summary>
        private const string Heights = "250,300,350,400,450,400,350,300";

        private static readonly Level.GoalTimes Goals = new(120, 120, 120);

        public enum States { Main, Generic, HeliHead, Inventor }

        /// <param name="aimAngleParameter">Degrees from straight up, to the left.</param>
        public record Hose(
            int health, float warningDuration, int beamDuration, MinMax attackDelayRange, MinMax aimAngleParameter, float delayMinus)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// hatchGateHealth belongs to the hatch, not to the bots. initialSpawnDelay is drawn once
        /// for the first wave, shotbotWaveDelay anew for each later one, and shotbotSpawnDelayMinus
        /// is taken off when a part breaks. A wave of 4 bots with a shotbotDelay of 1 takes 4
        /// seconds, as the last bot is waited for too, before the closing delay begins.
        /// </summary>
        public record ShotBot(
            int hatchGateHealth,
            int shotbotHealth, // Hits, however hard.
            int bulletSpeed, int shotbotFlightSpeed, MinMax pinkBulletCount, int shotbotCount, float shotbotDelay, MinMax initialSpawnDelay,
            MinMax shotbotWaveDelay, float shotbotShootDelay, float shotbotSpawnDelayMinus) : AbstractLevelPropertyGroup;

        /// <summary>
        /// A group needs an S entry, an N entry and one pair of angles with no letter, since
        /// CannonSpreadShot looks for all three. The numbers in shootString must lie between 1 and
        /// the number of groups: with six groups, S6 reads the last one and S7 would be out of
        /// range. attackDelay parts two fans, and attackDelayRange takes its place when the rows
        /// start over.
        /// </summary>
        public record Cannon(
            float attackDelay,
            string[] spreadVariableGroups, // Speed, number and angles of a fan.
            string[] shootString, // The fans by their numbers, from 1.
            MinMax attackDelayRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// orbShieldIsActive chooses the kind of orb: true makes one that opens its lasers and gets
        /// orbHP only after a parry, false one that has orbHP at once and does not open. The two
        /// opening delays add up: on Normal 1 + 1.2 = 2.2 seconds, in which the orb at speed 125
        /// drifts 275 to the left.
        /// </summary>
        public record Orb(
            int chestHP, int orbHP, int orbMovementSpeed, float orbInitialLaserDelay, MinMax orbInitialSpawnDelay, float orbSpawnDelay,
            float orbSpawnDelayMinus, bool orbShieldIsActive, float orbInitalOpenDelay) : AbstractLevelPropertyGroup;

        /// <param name="attackString">T for the twisty arms, M for the magnet.</param>
        public record Arms(MinMax attackDelayRange, string attackString) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The time before the pull adds to that in RobotLevelSecondaryArms: on Normal 1 second to
        /// appear, 1 to charge and 1.8 to swing in, then magnetStayDelay of pulling. A negative
        /// magnetForce draws players to the magnet; a positive one would push them off.
        /// </summary>
        public record MagnetArms(float magnetStartDelay, float magnetStayDelay, float magnetForce) : AbstractLevelPropertyGroup;

        /// <summary>
        /// warningArmsMoveAmount is part of the full reach of 825, not added to it, so above that
        /// the second slide would go backwards. On Normal the arms come in by 210, wait 1.3 seconds
        /// and cover the other 615 at speed 350 in about 1.8 seconds. Each number in
        /// twistyPositionString is a height above the ground.
        /// </summary>
        public record TwistyArms(
            float warningArmsMoveAmount, float warningDuration, float twistyMoveSpeed, float twistyArmsStayDuration,
            string twistyPositionString, float bulletSpeed, bool shootTwicePerCycle) : AbstractLevelPropertyGroup;

        /// <summary>
        /// bombDelay runs from one launch to the next and has to be above the hatch's 0.4 seconds
        /// of load time. The hatch draws bombInitialMovementDuration afresh for each bomb and
        /// passes the whole group on with it.
        /// </summary>
        public record BombBot(
            int bombHP, int initialBombMovementSpeed, float bombDelay, MinMax bombInitialMovementDuration, int bombBossDamage,
            int bombHomingSpeed, float bombRotationSpeed, int bombLifeTime) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The percentage is of health left, not of damage done: with 500 health and 35, the heart
        /// shows its damage from 175 down.
        /// </summary>
        public record Heart(int heartHP, int heartDamageChangePercentage) : AbstractLevelPropertyGroup;

        public record HeliHead(int heliheadMovementSpeed, float offScreenDelay, float attackDelay, string onScreenHeight)
            : AbstractLevelPropertyGroup;

        /// <summary>Of either colour. Its turn and its bullets' acceleration are those of one frame.</summary>
        public record Gem(
            float robotRotationSpeed, MinMax bulletSpeed, int bulletSpeedAcceleration,
            float bulletSpawnDelay, int bulletSineWaveStrength, float bulletWaveSpeedMultiplier, float bulletLifeTime,
            int numberOfSpawnPoints, bool gemWaveRotation, MinMax gemRotationRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// attackDuration and attackDelay are ranges, while the blockade values are fixed for a
        /// mode. gemColourString is a comma list: Easy names R three times in five, the others list
        /// R and B once each.
        /// </summary>
        public record Inventor(
            float inventorIdleSpeedMultiplier, float initialAttackDelay, MinMax attackDuration, MinMax attackDelay, string gemColourString,
            int blockadeHorizontalSpeed, int blockadeVerticalSpeed, float blockadeGroupDelay,
            float blockadeIndividualDelay, int blockadeGroupSize) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each phase carries all the groups, so a new group has to be added here, in Then and in
        /// the three mode builders. blueGem and redGem have the same type, so the compiler would
        /// not notice them swapped in Then.
        /// </summary>
        public record State(
            float healthTrigger, States stateName, Hose hose, ShotBot shotBot, Cannon cannon, Orb orb, Arms arms, MagnetArms magnetArms,
            TwistyArms twistyArms, BombBot bombBot, Heart heart, HeliHead heliHead, Gem blueGem, Gem redGem, Inventor inventor)
            : AbstractLevelState<States>(healthTrigger, stateName)
        {
            /// <summary>Phases differ only in who is on stage.</summary>
            internal State[] AndTheHead() => [this, Then(0.9f, States.HeliHead), Then(0.8f, States.Inventor)];

            private State Then(float trigger, States name) => new(
                trigger, name, hose, shotBot, cannon, orb, arms, magnetArms, twistyArms, bombBot, heart, heliHead, blueGem, redGem,
                inventor);
        }

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Robot>;

        /// <summary>
        /// An unknown mode gives a fight with no health and no states instead of an exception.
        /// </summary>
        public static Robot GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(500, Goals, [Easy()]),
            Level.Mode.Normal => new(1400, Goals, Normal().AndTheHead()),
            Level.Mode.Hard => new(1800, Goals, Hard().AndTheHead()),
            _ => new(0, default, []),
        };

        /// <summary>
        /// The attack string holds only M, so the chest sends just the magnet. The three parts have
        /// 250 health each, more than in the other modes, but orbs come 8 seconds apart instead of
        /// 6.5 or 4.5.
        /// </summary>
        private static State Easy() => new(
            10, States.Main,
            new Hose(
                health: 250, warningDuration: 2, beamDuration: 2, attackDelayRange: new(4, 7), aimAngleParameter: new(90, 170),
                delayMinus: 1),
            new ShotBot(
                hatchGateHealth: 250, shotbotHealth: 7, bulletSpeed: 200, shotbotFlightSpeed: 380, pinkBulletCount: new(0, 2),
                shotbotCount: 2, shotbotDelay: 1.5f, initialSpawnDelay: new(1, 2), shotbotWaveDelay: new(2.5f, 5), shotbotShootDelay: 100,
                shotbotSpawnDelayMinus: 0.3f),
            new Cannon(
                attackDelay: 2.5f, spreadVariableGroups: ["S300,N4,120-240", "S300,N5,134-226", "S300,N4,125-245", "S300,N5,139-259"],
                shootString: ["S1,S2,S1,S2", "S4,S3,S4,S3"], attackDelayRange: new(3, 5.5f)),
            new Orb(
                chestHP: 250, orbHP: 9999, orbMovementSpeed: 100, orbInitialLaserDelay: 1.2f, orbInitialSpawnDelay: new(3, 6),
                orbSpawnDelay: 8, orbSpawnDelayMinus: 0.5f, orbShieldIsActive: true, orbInitalOpenDelay: 1),
            new Arms(attackDelayRange: new(3, 5), attackString: "M"),
            new MagnetArms(magnetStartDelay: 2, magnetStayDelay: 4, magnetForce: -850),
            new TwistyArms(
                warningArmsMoveAmount: 210, warningDuration: 1.3f, twistyMoveSpeed: 550, twistyArmsStayDuration: 1,
                twistyPositionString: "100,300,500,200,400", bulletSpeed: 200, shootTwicePerCycle: false),
            new BombBot(
                bombHP: 20, initialBombMovementSpeed: 200, bombDelay: 8, bombInitialMovementDuration: new(1, 3), bombBossDamage: 25,
                bombHomingSpeed: 275, bombRotationSpeed: 2, bombLifeTime: 2000),
            new Heart(heartHP: 500, heartDamageChangePercentage: 35),
            new HeliHead(heliheadMovementSpeed: 700, offScreenDelay: 0.05f, attackDelay: 0.1f, onScreenHeight: Heights),
            blueGem: new(
                robotRotationSpeed: 5, bulletSpeed: new(100, 300), bulletSpeedAcceleration: 30,
                bulletSpawnDelay: 1, bulletSineWaveStrength: 100, bulletWaveSpeedMultiplier: 2, bulletLifeTime: 5, numberOfSpawnPoints: 3,
                gemWaveRotation: false, gemRotationRange: new(10, 350)),
            redGem: new(
                robotRotationSpeed: 5, bulletSpeed: new(100, 300), bulletSpeedAcceleration: 30,
                bulletSpawnDelay: 1, bulletSineWaveStrength: 100, bulletWaveSpeedMultiplier: 2, bulletLifeTime: 5, numberOfSpawnPoints: 3,
                gemWaveRotation: false, gemRotationRange: new(10, 350)),
            new Inventor(
                inventorIdleSpeedMultiplier: 2, initialAttackDelay: 5, attackDuration: new(10, 15), attackDelay: new(1, 1.1f),
                gemColourString: "R,B,R,R,B", blockadeHorizontalSpeed: 200, blockadeVerticalSpeed: 100,
                blockadeGroupDelay: 5, blockadeIndividualDelay: 1.5f, blockadeGroupSize: 2));

        /// <summary>
        /// The nose starts with a delay of only about 0.01 seconds, so the two waits of
        /// warningDuration make up the gap between beams: 1.5 + 1.5 = 3 seconds, then 2 of burning.
        /// T,M makes the arms alternate, with either one first, as the start is random.
        /// </summary>
        private static State Normal() => new(
            10, States.Main,
            new Hose(
                health: 150, warningDuration: 1.5f, beamDuration: 2, attackDelayRange: new(0.01f, 0.011f),
                aimAngleParameter: new(90, 170), delayMinus: 1),
            new ShotBot(
                hatchGateHealth: 150, shotbotHealth: 7, bulletSpeed: 200, shotbotFlightSpeed: 380, pinkBulletCount: new(0, 2),
                shotbotCount: 4, shotbotDelay: 1, initialSpawnDelay: new(1, 2.5f), shotbotWaveDelay: new(3, 5.5f), shotbotShootDelay: 100,
                shotbotSpawnDelayMinus: 0.4f),
            new Cannon(
                attackDelay: 2.2f, spreadVariableGroups:
                ["S300,N6,120-240", "S300,N5,134-226", "S300,N7,120-240", "S300,N6,125-245", "S300,N5,139-259", "S300,N7,125-245"],
                shootString: ["S1,S2,S1", "S4,S5,S4", "S1,S2,S3", "S2,S1,S2", "S5,S4,S5", "S4,S5,S6"], attackDelayRange: new(3, 5.5f)),
            new Orb(
                chestHP: 150, orbHP: 9999, orbMovementSpeed: 125, orbInitialLaserDelay: 1.2f, orbInitialSpawnDelay: new(2, 4),
                orbSpawnDelay: 6.5f, orbSpawnDelayMinus: 1, orbShieldIsActive: true, orbInitalOpenDelay: 1),
            new Arms(attackDelayRange: new(3, 5), attackString: "T,M"),
            new MagnetArms(magnetStartDelay: 1, magnetStayDelay: 3, magnetForce: -1050),
            new TwistyArms(
                warningArmsMoveAmount: 210, warningDuration: 1.3f, twistyMoveSpeed: 350, twistyArmsStayDuration: 0.5f,
                twistyPositionString: "350,355,345", bulletSpeed: 200, shootTwicePerCycle: false),
            new BombBot(
                bombHP: 16, initialBombMovementSpeed: 250, bombDelay: 6.5f, bombInitialMovementDuration: new(1, 2), bombBossDamage: 25,
                bombHomingSpeed: 325, bombRotationSpeed: 2.3f, bombLifeTime: 2000),
            new Heart(heartHP: 225, heartDamageChangePercentage: 35),
            new HeliHead(heliheadMovementSpeed: 800, offScreenDelay: 0.5f, attackDelay: 0.1f, onScreenHeight: Heights),
            blueGem: new(
                robotRotationSpeed: 656, bulletSpeed: new(150, 500), bulletSpeedAcceleration: 30,
                bulletSpawnDelay: 0.4f, bulletSineWaveStrength: 0, bulletWaveSpeedMultiplier: 0.1f, bulletLifeTime: 2.5f,
                numberOfSpawnPoints: 6, gemWaveRotation: false, gemRotationRange: new(0, 359)),
            redGem: new(
                robotRotationSpeed: 1214, bulletSpeed: new(100, 450), bulletSpeedAcceleration: 40,
                bulletSpawnDelay: 0.45f, bulletSineWaveStrength: 0, bulletWaveSpeedMultiplier: 0, bulletLifeTime: 2.5f,
                numberOfSpawnPoints: 8, gemWaveRotation: true, gemRotationRange: new(0, 359)),
            new Inventor(
                inventorIdleSpeedMultiplier: 0.5f, initialAttackDelay: 1, attackDuration: new(8, 12), attackDelay: new(1, 2),
                gemColourString: "R,B", blockadeHorizontalSpeed: 250, blockadeVerticalSpeed: 100,
                blockadeGroupDelay: 5, blockadeIndividualDelay: 4, blockadeGroupSize: 3));

        /// <summary>
        /// T and M alternate here too; their order in the string decides nothing, as the start is
        /// random. While all parts are whole the beam comes round every 6 to 9 seconds: 2 to 5 of
        /// delay, twice 1.5 of warning and 1 of fire. Fans differ in speed as well as in width,
        /// from 360 to 380.
        /// </summary>
        private static State Hard() => new(
            10, States.Main,
            new Hose(
                health: 180, warningDuration: 1.5f, beamDuration: 1, attackDelayRange: new(2, 5), aimAngleParameter: new(90, 170),
                delayMinus: 0.8f),
            new ShotBot(
                hatchGateHealth: 180, shotbotHealth: 7, bulletSpeed: 200, shotbotFlightSpeed: 430, pinkBulletCount: new(0, 2),
                shotbotCount: 4, shotbotDelay: 1, initialSpawnDelay: new(1, 2), shotbotWaveDelay: new(3, 5.5f), shotbotShootDelay: 100,
                shotbotSpawnDelayMinus: 0.5f),
            new Cannon(
                attackDelay: 1.8f, spreadVariableGroups:
                ["S360,N6,120-240", "S360,N5,134-226", "S370,N7,120-240", "S370,N6,125-245", "S380,N5,139-259", "S380,N7,125-245"],
                shootString: ["S4,S5,S6", "S5,S4,S5", "S2,S1,S2", "S1,S2,S3", "S4,S5,S4", "S4,S5,S6"], attackDelayRange: new(2.5f, 4.5f)),
            new Orb(
                chestHP: 180, orbHP: 9999, orbMovementSpeed: 150, orbInitialLaserDelay: 1.1f, orbInitialSpawnDelay: new(2, 3.5f),
                orbSpawnDelay: 4.5f, orbSpawnDelayMinus: 1, orbShieldIsActive: true, orbInitalOpenDelay: 0.5f),
            new Arms(attackDelayRange: new(2, 4), attackString: "M,T"),
            new MagnetArms(magnetStartDelay: 1, magnetStayDelay: 3, magnetForce: -1200),
            new TwistyArms(
                warningArmsMoveAmount: 210, warningDuration: 1, twistyMoveSpeed: 380, twistyArmsStayDuration: 0.5f,
                twistyPositionString: "350,355,345", bulletSpeed: 200, shootTwicePerCycle: false),
            new BombBot(
                bombHP: 16, initialBombMovementSpeed: 290, bombDelay: 6, bombInitialMovementDuration: new(1, 2), bombBossDamage: 25,
                bombHomingSpeed: 375, bombRotationSpeed: 2.5f, bombLifeTime: 2000),
            new Heart(heartHP: 300, heartDamageChangePercentage: 35),
            new HeliHead(heliheadMovementSpeed: 900, offScreenDelay: 0.5f, attackDelay: 0.1f, onScreenHeight: Heights),
            blueGem: new(
                robotRotationSpeed: 865, bulletSpeed: new(150, 525), bulletSpeedAcceleration: 30,
                bulletSpawnDelay: 0.3f, bulletSineWaveStrength: 0, bulletWaveSpeedMultiplier: 0.1f, bulletLifeTime: 7,
                numberOfSpawnPoints: 5, gemWaveRotation: false, gemRotationRange: new(0, 270)),
            redGem: new(
                robotRotationSpeed: 212, bulletSpeed: new(100, 450), bulletSpeedAcceleration: 35,
                bulletSpawnDelay: 0.42f, bulletSineWaveStrength: 0, bulletWaveSpeedMultiplier: 0, bulletLifeTime: 7,
                numberOfSpawnPoints: 8, gemWaveRotation: true, gemRotationRange: new(0, 359)),
            new Inventor(
                inventorIdleSpeedMultiplier: 0.5f, initialAttackDelay: 1, attackDuration: new(8, 12), attackDelay: new(1, 2),
                gemColourString: "R,B", blockadeHorizontalSpeed: 250, blockadeVerticalSpeed: 110,
                blockadeGroupDelay: 4.5f, blockadeIndividualDelay: 3.5f, blockadeGroupSize: 3));
    }
}
