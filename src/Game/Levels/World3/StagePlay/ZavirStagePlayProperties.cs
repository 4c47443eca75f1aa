/*
 * Holds the numbers of the Zavir fight, from her health to the speed, aim and timing of the
 * attacks. GetMode picks the health and the list of acts for a mode, and Play turns each act into
 * a State through Act, which fills a whole set of property groups. By, Or and WindowDelay inside
 * Act choose between the values for Easy, Normal and Hard. The records hold data alone, and
 * several carry an order of choices as text separated by commas. A change to a record's parameters
 * has to be matched in Act, where many values go by position.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class ZavirStagePlay(int hp, Level.GoalTimes goalTimes, ZavirStagePlay.State[] states)
        : AbstractLevelProperties<ZavirStagePlay.State, ZavirStagePlay.Pattern, ZavirStagePlay.States>(hp, goalTimes, states)
    {
        public enum States { Main, Generic, House, Angel, Final }

        /// <summary>
        /// The first four stand in the same order as the letters of the "JUKT" key in Act: J for
        /// Jump, U for Umbrella, K for Kiss, T for Teleport. Reorder one and the other must follow.
        /// </summary>
        public enum Pattern { Jump, Umbrella, Kiss, Teleport, Uninitialized }

        /// <summary>
        /// Both strings are lists, so "1,1,2" means two dive kicks and then a double jump. The main
        /// act and the later ones have lists of their own.
        /// </summary>
        public record Jump(
            string JumpAttackString, // 1 is a dive kick, 2 a double jump.
            string JumpAttackCountString, MinMax JumpHesitate, float JumpDelay) : AbstractLevelPropertyGroup;

        /// <param name="DiveAngleRange">In hundredths of a radian.</param>
        public record DiveKick(float DiveSpeed, MinMax DiveAngleRange, MinMax DiveAttackHeight) : AbstractLevelPropertyGroup;

        public record JumpRoll(
            float RollJumpVerticalMovement, MinMax RollJumpHorizontalMovement, MinMax JumpHeight,
            string JumpAttackTypeString, // B throws a fan, S two shuriken bombs.
            float JumpRollDuration, MinMax RollShotDelayRange) : AbstractLevelPropertyGroup;

        /// <summary>Gravity counts per frame.</summary>
        public record Shuriken(
            float InitialMovementSpeed, float ArcOneGravity, float ArcOneVerticalVelocity, float ArcOneHorizontalVelocity,
            float ArcTwoGravity, float ArcTwoVerticalVelocity, float ArcTwoHorizontalVelocity, int NumberOfChildSpawns)
            : AbstractLevelPropertyGroup;

        /// <summary>The fan.</summary>
        public record Projectile(float projectileSpeed, float groundDuration) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Two sets of values share the record: the object ones set the number, speed and spacing
        /// of the umbrellas, the homing ones a chase. homingMaxSpeed is 775 on Easy, 685 on Normal
        /// and 745 on Hard, so don't expect numbers to rise with the mode.
        /// </summary>
        public record Umbrella(
            float initialAttackDelay, float objectSpeed, float objectDropSpeed, int objectCount, float objectDelay, float hesitate,
            float homingMaxSpeed, float homingAcceleration, float homingBounceRatio, float homingUntilSwitchPlayer)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// Act passes "P,P" in every mode, so with these values no R heart comes up.
        /// </summary>
        public record Kiss(
            float heartSpeed,
            string heartType, // R cannot be parried.
            float sineWaveSpeed, float sineWaveStrength, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The offsets are signed and stay within 100 on Easy and within 200 on the other modes.
        /// </summary>
        public record Teleport(string appearOffsetString, MinMax fallingSpeed, float acceleration, float offScreenDelay)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// The strings are orders of window numbers from 1 to 9, matching the nine windowRoots of
        /// the house, where 1 to 5 are the upper row. The baby uses both rows in every mode.
        /// </summary>
        public record Baby(float bottleSpeed, int HP, MinMax reappearDelayRange, string[] appearPosition, float hesitate)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// On Easy the position lists hold 1 to 5, which keeps the nun in the upper row; from
        /// Normal on, 6 to 9 occur too. A number beyond the count of windowRoots would have no
        /// window to stand for.
        /// </summary>
        public record Nun(float rulerSpeed, float attackDelay, MinMax reappearDelayRange, string[] appearPosition, float hesitate)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// deityHP is 100 on Normal but 10 on Easy and Hard.
        /// </summary>
        public record Husband(float deityHP, MinMax shotDelayRange, float shotSpeed, float shotScale) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The letters L, M and T name the attacks in the order they come. Easy has "M,T,M,T" and
        /// so no lightning, though its Lightning group is filled in all the same.
        /// </summary>
        public record General(
            string[] attackString, // Lightning, meteor, tidal wave.
            MinMax attackDelayRange,
            float finalMovementSpeed, // The seconds of one crossing.
            float cupidDropMaxY, float cupidMoveSpeed) : AbstractLevelPropertyGroup;

        /// <summary>Here and below, places count from the left edge.</summary>
        public record Lightning(
            float lightningSpeed, string lightningAngleString, MinMax lightningDirectAimRange, string lightningShotCount,
            MinMax lightningDelayRange, string lightningSpawnString) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The scene puts the left edge at -640, so a spawn of 1000 lies at x = 360.
        /// </summary>
        public record Meteor(float meteorSpeed, int meteorHP, float hookMaxHeight, string meteorSpawnString) : AbstractLevelPropertyGroup;

        public record Tidal(float tidalSpeed, float tidalHesitate) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The spawn places run from 100 to 1100, which is x = -540 to 460 in the scene.
        /// </summary>
        public record Roses(
            MinMax fallSpeed, float fallAcceleration, float groundDuration, string[] spawnString, MinMax spawnDelayRange,
            MinMax playerAimRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The first three values go on to the base class, which keeps trigger, attack order and
        /// name; the rest are the groups the actors read during the act.
        /// </summary>
        public record State(
            float healthTrigger, Pattern[][] patternOrders, States stateName,
            Jump jump, DiveKick diveKick, JumpRoll jumpRoll, Shuriken shuriken, Projectile projectile, Umbrella umbrella, Kiss kiss,
            Teleport teleport, Baby baby, Nun nun, Husband husband, General general, Lightning lightning, Meteor meteor, Tidal tidal,
            Roses roses) : AbstractLevelState<Pattern, States>(healthTrigger, patternOrders, stateName);

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<ZavirStagePlay>;

        /// <summary>
        /// Triggers are shares of the full health. On Normal, 1400 points put House at 0.72 times
        /// 1400 = 1008, Angel at 602 and Final at 196; on Hard, 1700 points give 1224, 731 and 238.
        /// Easy ends with Angel, at 330 of 1100, and has no Final act. The acts are listed from the
        /// highest trigger down, starting at 1. A mode outside the three yields an object with no
        /// health and no states instead of an exception.
        /// </summary>
        public static ZavirStagePlay GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Play(1100, mode, (States.Main, 1, "JKTJKJTKJT"), (States.House, 0.65f, "UJUT"), (States.Angel, 0.3f, "")),
            Level.Mode.Normal or Level.Mode.Hard => Play(
                mode == Level.Mode.Hard ? 1700 : 1400, mode,
                (States.Main, 1, "JKTJKJT"), (States.House, 0.72f, "UJ"), (States.Angel, 0.43f, ""), (States.Final, 0.14f, "")),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Makes one State for each act and keeps the order given. The three goal times are 120
        /// whatever the mode.
        /// </summary>
        private static ZavirStagePlay Play(int hp, Level.Mode mode, params (States Name, float Trigger, string Attacks)[] acts) =>
            new(hp, new(120, 120, 120), [.. acts.Select(act => Act(mode, act.Name, act.Trigger, act.Attacks))]);

        /// <summary>
        /// Runs once per act and builds new groups each time, so one act's numbers can be changed
        /// without touching those of another.
        /// </summary>
        private static State Act(Level.Mode mode, States name, float trigger, string attacks)
        {
            // Beyond the mode, the groups depend on isFirst alone: House, Angel and Final get the
            // same numbers within one mode.
            var (isEasy, isFirst) = (mode == Level.Mode.Easy, name == States.Main);
            // Some picks traced: a dive angle of 25 to 35 is 0.25 to 0.35 radians, about 14 to 20
            // degrees. A shuriken's vertical velocity of 625 is used up by a gravity of 20 a frame
            // in about 31 frames. On Hard the fan's groundDuration is 7 in Main and 6 afterwards.
            // JumpHeight starts at 250 in Main on Easy and at 200 elsewhere. Where neighbouring
            // arguments have the same type and no name, swapping them still compiles.
            return new(
                trigger, Spell("JUKT", attacks), name,
                new Jump(
                    isFirst ? Or("1,1,2,1,1,1,2", "1,1,2,1,2,1,1,1,2") : Or("1,1", "1,1,2,1,1,2,1,1,1,2"),
                    isFirst ? Or("1,3,2,3,1,2,3,2,2", "1,3,2,3,1,2,3,2,2,3") : Or("3,2,2,1,2,2,3,1,2,3,2", "1,3,2,3,1,2,2,3,1,2,3,2"),
                    JumpHesitate: new(0, 0.5f), JumpDelay: 0.3f),
                new DiveKick(By(500, 600, 700), DiveAngleRange: new(25, 35), By<MinMax>(new(375, 415), new(360, 440), new(350, 430))),
                new JumpRoll(
                    RollJumpVerticalMovement: 100, RollJumpHorizontalMovement: new(50, 100),
                    JumpHeight: new(isEasy && isFirst ? 250 : 200, 300), isFirst ? "B" : By("B", "B,B", "B"),
                    JumpRollDuration: 0.3f, RollShotDelayRange: new(0, 0.3f)),
                new Shuriken(
                    InitialMovementSpeed: By(850, 800, 850),
                    ArcOneGravity: 20, ArcOneVerticalVelocity: By(625, 675, 625), ArcOneHorizontalVelocity: By(150, 175, 150),
                    ArcTwoGravity: 20, ArcTwoVerticalVelocity: 625, ArcTwoHorizontalVelocity: 125, NumberOfChildSpawns: By(2, 1, 2)),
                new Projectile(projectileSpeed: Or(650, 750), groundDuration: By(5, 6, isFirst ? 7 : 6)),
                new Umbrella(
                    initialAttackDelay: 0.5f, objectSpeed: Or(400, 430), objectDropSpeed: Or(450, 265), objectCount: Or(1, 2),
                    objectDelay: By(1, 1.35f, 1), hesitate: Or(1, 2), homingMaxSpeed: By(775, 685, 745),
                    homingAcceleration: By(1400, 1200, 1300), homingBounceRatio: By(0.55f, 0.6f, 0.5f), homingUntilSwitchPlayer: 10),
                new Kiss(
                    heartSpeed: By(150, 150, 170), "P,P", sineWaveSpeed: By(4.8f, 5, 5.6f), sineWaveStrength: Or(150, 175),
                    hesitate: By(1, 1, 0.5f)),
                new Teleport(
                    Or("0,100,-100,0,50,0,-50", "0,100,-100,0,200,-200,50,-200,0,150"),
                    fallingSpeed: By<MinMax>(new(200, 500), new(300, 600), new(300, 650)), acceleration: By(3, 5, 6.5f),
                    offScreenDelay: 0.2f),
                new Baby(
                    bottleSpeed: By(380, 380, 410), HP: 20, WindowDelay(),
                    [
                        "1,5,4,6,2,9,3,7,8,1,7,4,6,2,9,3,5,8", "3,9,7,1,4,2,5,8,6,3,2,7,1,4,9,5,8,6",
                        "5,6,9,3,1,7,4,2,8,5,6,9,3,8,7,4,2,1", "1,3,5,7,8,2,4,6,9,1,5,7,8,3,2,4,6,9",
                    ],
                    hesitate: 0.1f),
                new Nun(
                    rulerSpeed: Or(380, 410), attackDelay: 0.7f, WindowDelay(),
                    Or<string[]>(
                        ["1,5,4,2,3,1,4,2,3,5", "3,1,4,2,5,3,2,1,4,5", "5,3,1,4,2,5,3,4,2,1", "1,3,5,2,4,1,5,3,2,4"],
                        [
                            "1,5,4,2,9,3,8,1,7,4,6,2,3,5", "3,7,1,4,2,5,3,2,1,4,9,5,8,6", "5,6,9,3,1,7,4,2,8,5,3,4,2,1",
                            "1,3,5,7,8,2,4,6,9,1,5,7,8,3,2,4,6,9",
                        ]),
                    hesitate: 0.3f),
                new Husband(
                    deityHP: By(10, 100, 10), By<MinMax>(new(3, 5), new(3, 5), new(2, 4)), shotSpeed: By(450, 450, 475), shotScale: 1),
                new General(
                    Or<string[]>(["M,T,M,T"], ["L,L,M,L,T,L,M,T,L,L,M,T", "L,M,T,L,M,L,T,L,M,T,L,L,M,L,T"]),
                    attackDelayRange: By<MinMax>(new(1, 1.5f), new(1.3f, 2), new(0.5f, 1.2f)),
                    finalMovementSpeed: 3.5f, cupidDropMaxY: 400, cupidMoveSpeed: 80),
                new Lightning(
                    lightningSpeed: Or(550, 650), "140,190,165,150,130,180,145,165,140,175,155,160", Or<MinMax>(new(5, 8), new(4, 6)),
                    lightningShotCount: Or("3,2,2,2,3,3,2,3,2,3,3,3,2,3", "3,2,4,2,3,4,2,3,4,3,3,4,4,3"),
                    lightningDelayRange: Or<MinMax>(new(0.7f, 1.1f), new(0.5f, 0.9f)),
                    mode == Level.Mode.Hard
                        ? "1100,540,320,1170,655,827,344,916,626,1050,1200,360,710,1100,440,844,570,1150,377,687,954,515,905"
                        : "1000,560,320,450,605,877,344,966,606,1050,1200,350,750,1100,400,844,590"),
                new Meteor(
                    meteorSpeed: By(455, 405, 455), meteorHP: Or(26, 35), hookMaxHeight: 200,
                    Or("1000,750,950,800,1100,850,900,1200,950,1150", "1000,750,950,800,1100,850,750,900,1200,950,750,900,1150")),
                new Tidal(tidalSpeed: By(500, 400, 450), tidalHesitate: 0.1f),
                new Roses(
                    fallSpeed: new(300, 550), fallAcceleration: Or(3, 2), groundDuration: Or(7, 0),
                    ["100,500,200,1100,800,600,400,1000,700,100,900,300,600,1000"],
                    spawnDelayRange: By<MinMax>(new(2.5f, 4), new(3, 4.5f), new(2.5f, 3.5f)), playerAimRange: new(4, 7)));

            // Picks by mode, with Hard as the remaining case: By(380, 380, 410) gives 380 on
            // Normal and 410 on Hard. T has to be named for values written as new(...), which have
            // no type of their own.
            T By<T>(T easy, T normal, T hard) => isEasy ? easy : mode == Level.Mode.Normal ? normal : hard;

            // For values that Normal and Hard share: Or(650, 750) is 650 on Easy and 750 on both
            // others.
            T Or<T>(T easy, T otherwise) => By(easy, otherwise, otherwise);

            // Baby and Nun both take their reappearDelayRange from here, so a change reaches both.
            MinMax WindowDelay() => By<MinMax>(new(2.3f, 3.2f), new(2, 3), new(1.3f, 2.1f));
        }
    }
}
