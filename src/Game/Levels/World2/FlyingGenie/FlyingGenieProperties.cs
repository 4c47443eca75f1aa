/*
 * Holds the numbers of the genie fight for three difficulties. GetMode is the way in: it has
 * FirstState fill the property groups through the local By, which picks the value for the mode,
 * and then derives the later phases with Then, which changes only trigger and name. The records
 * are plain data for the level and its props to read. Many patterns are text with commas between
 * entries, and a string array holds rows of them. A new group has to be added to State, to Then
 * and to FirstState.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>
    /// The states are listed in the order the fight takes them, with falling triggers; nothing here
    /// sorts or checks them.
    /// </summary>
    public sealed class FlyingGenie(int hp, Level.GoalTimes goalTimes, FlyingGenie.State[] states)
        : AbstractLevelProperties<FlyingGenie.State, FlyingGenie.States>(hp, goalTimes, states)
    {
        private static readonly Level.GoalTimes Goals = new(120, 120, 120);

        /// <summary>
        /// The order here is not that of the fight, which runs Main, Disappear, Marionette and,
        /// except on Easy, Giant. GetMode sets it.
        /// </summary>
        public enum States { Main, Generic, Giant, Marionette, Disappear }

        public record Main(float introHesitate) : AbstractLevelPropertyGroup;

        public record Skull(MinMax skullDelayRange, float skullSpeed, int skullCount) : AbstractLevelPropertyGroup;

        /// <summary>Places are "x-y" from the top left corner. In every pink string a P can be parried.</summary>
        public record Swords(
            float swordSpeed, float appearDelay, float spawnDelay, float attackDelay, string[] patternPositionStrings, float repeatDelay,
            float hesitate, string swordPinkString) : AbstractLevelPropertyGroup;

        /// <summary>An aim offset is how far below the player a gem is aimed.</summary>
        public record Gems(
            float gemSmallSpeed, float gemBigSpeed, MinMax gemSmallDelayRange, MinMax gemBigDelayRange, string[] gemSmallAimOffset,
            string[] gemBigAimOffset, float gemSmallAttackDuration, float gemBigAttackDuration, float hesitate, float repeatDelay,
            string gemPinkString) : AbstractLevelPropertyGroup;

        /// <summary>The spawn number counts the cats of both halves together.</summary>
        public record Sphinx(
            float sphinxSpeed, float sphinxSplitSpeed, string[] sphinxCount, float splitDelay, float miniSpawnDelay,
            float sphinxMainDelay, string[] sphinxAimX, string[] sphinxAimY, float sphinxSpawnNum, float miniHP,
            MinMax miniHomingDurationRange, float hesitate, bool dieOnCollisionPlayer, float repeatDelay, float homingSpeed,
            float homingRotation, string scarabPinkString) : AbstractLevelPropertyGroup;

        /// <summary>Mummies: A is the classic one, B the chomper, C the grabby one.</summary>
        public record Coffin(
            float heartMovement, MinMax heartShotDelayRange, float attackDuration, float heartShotXSpeed, float heartShotYSpeed,
            float heartLoopYSize, float hesitate, float mummyGenieDelay, float mummyGenieHP, string[] mummyAppearString,
            string[] mummyGenieDirection, string[] mummyTypeString, float mummyASpeed, float mummyBSpeed, float mummyCSpeed,
            bool mummyASinWave, bool mummyCSlowdown) : AbstractLevelPropertyGroup;

        /// <summary>The rows that have a head count from 1 at the top; "1-4" are two.</summary>
        public record Obelisk(
            float obeliskMovementSpeed, int obeliskCount, float obeliskAppearDelay, string[] obeliskGeniePos, float obeliskGenieHP,
            float obeliskShootDelay, float obeliskShootSpeed, string[] obeliskShotDirection, string[] obeliskPinkString,
            float bouncerSpeed, string[] bouncerPinkString, string[] bouncerAngleString, bool bounceShotOn, bool normalShotOn,
            float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>Their speed is in radians a second; "1-3" fire together.</summary>
        public record Pyramids(
            float speedRotation, float warningDuration, float beamDuration, string[] attackDelayString, string[] pyramidAttackString,
            float pyramidLoopSize) : AbstractLevelPropertyGroup;

        public record GemStone(
            float bulletSpeed, float warningDuration, string[] attackDelayString, int ringAmount, string pinkString)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// FlyingGenieLevelProjectile waits for bulletWarningDuration, aims once and starts at
        /// bulletSpeedMin. It speeds up only while below bulletSpeedMax, but the last gain is not
        /// cut down: from 100, with a maximum of 110 and an acceleration of 300, a step of 0.05 s
        /// gives 115, and there it stays.
        /// </summary>
        public record Scan(
            float scanDuration, float bulletSpeedMin, float bulletSpeedMax, string[] appearCoordinates, float bulletAcceleration,
            string[] bulletAppearDelay, string bulletPinkString, float bulletWarningDuration, bool usingBulletATK)
            : AbstractLevelPropertyGroup;

        /// <summary>"R:200-400" is a regular bomb and its place; D is diagonal, P a plus.</summary>
        public record Bomb(
            float bombSpeed, float bombDelay, float bombRegularSize, float bombPlusSize, float bombDiagonalSize,
            string[] bombPlacementString, float hesitate) : AbstractLevelPropertyGroup;

        /// <summary>The marionette and its hat, the spawner. A shot count is the bursts of one salvo.</summary>
        public record Bullets(
            float shotSpeed, string[] shotCount, float shotDelay, float spawnerSpeed, float spawnerRotateSpeed, int spawnerCount,
            float spawnerShotDelay, float spawnerDistance, MinMax spawnerMoveCountRange, float spawnerHesitate, int spawnerShotCount,
            float spawnerMoveDelay, float childSpeed, MinMax hesitateRange, string pinkString, float marionetteMoveSpeed,
            float marionetteReturnSpeed) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each group has its own type, so groups passed in the wrong order do not compile. Phases
        /// made by Then share the same group objects and their arrays, so a changed array entry
        /// would show in all of them.
        /// </summary>
        public record State(
            float healthTrigger, States stateName, Pyramids pyramids, GemStone gemStone, Swords swords,
            Gems gems, Sphinx sphinx, Coffin coffin, Obelisk obelisk, Scan scan, Bomb bomb, Main main, Skull skull, Bullets bullets)
            : AbstractLevelState<States>(healthTrigger, stateName)
        {
            /// <summary>All phases have the same numbers.</summary>
            internal State Then(float trigger, States name) =>
                new(trigger, name, pyramids, gemStone, swords, gems, sphinx, coffin, obelisk, scan, bomb, main, skull, bullets);
        }

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<FlyingGenie>;

        public static FlyingGenie GetMode(Level.Mode mode)
        {
            // An unknown mode gets no health and no states instead of an exception, so a caller
            // must not count on a first state. This also keeps By's last case for Hard alone.
            if (mode is not (Level.Mode.Easy or Level.Mode.Normal or Level.Mode.Hard))
                return new(0, default, []);
            var main = FirstState(mode);
            // Easy has three phases and does not reach Giant. With triggers taken as shares of
            // health, Easy changes at 1760 and 880 of 2200, Normal at 2210, 1560 and 650 of 2600,
            // and Hard at 2550, 1800 and 750 of 3000.
            return mode == Level.Mode.Easy
                ? new(2200, Goals, [main, main.Then(0.8f, States.Disappear), main.Then(0.4f, States.Marionette)])
                : new(mode == Level.Mode.Normal ? 2600 : 3000, Goals,
                    [main, main.Then(0.85f, States.Disappear), main.Then(0.6f, States.Marionette), main.Then(0.25f, States.Giant)]);
        }

        /// <summary>
        /// By takes its three values as arguments, so the arrays for all three modes are built on
        /// each call and two of them dropped.
        /// </summary>
        private static State FirstState(Level.Mode mode)
        {
            var main = new Main(
                introHesitate: By(0, 1, 0));
            // MinMax is given as the type argument because a bare new(3, 5.4f) has no type for By
            // to infer.
            var skull = new Skull(
                skullDelayRange: By<MinMax>(new(3, 5.4f), new(1, 2), new(2.5f, 5.4f)), skullSpeed: 575, skullCount: By(0, 1, 2));
            // A knife turns for attackDelay at its place and then whirls for 0.55 s, so on Normal
            // it flies 2.55 s after arriving, at the same swordSpeed it came with. A place such as
            // 650-50 is 650 from the left and 50 from the top. The pink string is a list of its
            // own: on Normal it has 11 entries and a row of places 4, so a P is not tied to a
            // place.
            var swords = new Swords(
                swordSpeed: By(550, 600, 600), appearDelay: 1, spawnDelay: By(0.9f, 1, 0.9f), attackDelay: By(2.3f, 2, 2.4f),
                patternPositionStrings: By<string[]>(
                    [
                        "650-650,350-650,50-650,50-500,50-300,50-50,350-50,650-50",
                        "650-50,350-50,50-50,50-300,50-500,50-650,350-650,650-650",
                    ],
                    [
                        "50-50,250-50,450-50,650-50", "50-650,50-500,50-300,50-50", "50-650,250-650,450-650,650-650",
                        "50-50,50-300,50-500,50-650", "650-50,450-50,250-50,50-50", "50-650,50-500,50-300,50-50",
                        "650-650,450-650,250-650,50-650", "50-50,50-300,50-500,50-650",
                    ],
                    [
                        "650-50,650-650,350-50,350-650,50-50,50-650,50-300,50-500",
                        "650-650,650-50,350-650-350-50,50-650,50-50,50-500,50-300",
                    ]),
                repeatDelay: By(3, 2.4f, 2.5f), hesitate: 0,
                swordPinkString: By("P,R,R,R,R,P,R,R,R,R,R", "P,R,R,R,R,P,R,R,R,R,R", "P,R,R,R,R,P,R,R,R,R,R,R"));
            // An offset of 200 aims below the player, -150 above. In the rows joined from two
            // strings the first has to end in its comma; without it -400 and 0 would run together
            // as -4000.
            var gems = new Gems(
                gemSmallSpeed: By(550, 550, 600), gemBigSpeed: By(350, 350, 400),
                gemSmallDelayRange: By<MinMax>(new(0.25f, 0.4f), new(0.17f, 0.3f), new(0.11f, 0.25f)),
                gemBigDelayRange: By<MinMax>(new(2.5f, 3.5f), new(1.8f, 2.7f), new(1.5f, 2.5f)),
                gemSmallAimOffset: By<string[]>(
                    [
                        "0,200,-150,400,-200,0,145,60,-400,0,350,-275,45,-60,0,375,-400,15,450,105,-80,0,-450,80,250,-225,-68",
                        "50,250,-300,0,300,0,-350,-50,15,100,430,0,-250,250,0,-400,175,0,-45,0,300,-75,15,-50,-200,30,350",
                    ],
                    [
                        "50,150,-100,0,300,0,-300,-50,15,100,400,0,-200,250,0,-400,175,0,-45,0,300,-75,15,50,-200,30,350",
                        "0,200,-100,400,-100,0,45,100,-400,0,250,-175,45,-60,0,225,-100,15,450,165,-40,0,-450,80,150,-225,-68",
                        "0,200,-150,25,300,45,400,0,100,-350,-150,25,200,-200,0,400,-50,-400,"
                            + "0,50,-100,15,300,-300,0,-100,0,-400,25,-100,-250,0,50,-400,150,0,350",
                    ],
                    [
                        "0,200,-150,25,300,45,400,0,100,-350,-150,25,200,-200,0,400,-50,-400,"
                            + "0,50,-100,15,300,-300,0,-100,0,-400,25,-100,-250,0,50,-400,150,0,350",
                        "50,150,-100,0,300,0,-300,-50,15,100,400,0,-200,250,0,-400,175,0,-45,0,300,-75,15,50,-200,30,350",
                        "0,200,-100,400,-100,0,45,100,-400,0,250,-175,45,-60,0,225,-100,15,450,165,-40,0,-450,80,150,-225,-68",
                    ]),
                gemBigAimOffset: By<string[]>(
                    ["0,50,25,-75,40,0,50,-50,100", "50,0,-50,200,150,-100,0,-150"],
                    ["0,100,25,125,-40,0,50,-50,150", "50,0,-50,200,150,-100,0,-150"],
                    ["0,100,25,125,-40,0,50,-50,150", "50,0,-50,200,150,-100,0,-150"]),
                gemSmallAttackDuration: 8, gemBigAttackDuration: 7, hesitate: 0, repeatDelay: By(3, 3, 2.5f),
                gemPinkString: By("P,R,R,R,R,R,R,R,R,R,R,R", "P,R,R,R,R,R,R,R,R,R,R,R,R", "P,R,R,R,R,R,R,R,R,R,R,R,R"));
            // The two pieces share sphinxSpawnNum: 4 gives two cats each, 6 gives three. A piece
            // drops its first cat at once, so on Hard they come at 0, 0.6 and 1.2 s. The X rows
            // have 6 entries and the Y rows 4, so the aims are separate lists and not pairs by
            // column.
            var sphinx = new Sphinx(
                sphinxSpeed: 400, sphinxSplitSpeed: By(300, 330, 300),
                sphinxCount: By<string[]>(["2,3,3,2,3"], ["2,3,3,2,4"], ["3,3,2,4,3,4"]), splitDelay: 1,
                miniSpawnDelay: By(0.75f, 0.65f, 0.6f), sphinxMainDelay: By(3.6f, 3.3f, 3.3f),
                sphinxAimX: ["0,255,145,160,360,200", "400,50,300,188,340,110"],
                sphinxAimY: ["100,600,350,477", "75,550,255,435", "400,300,500,125", "325,525,115,425"], sphinxSpawnNum: By(4, 4, 6),
                miniHP: 20, miniHomingDurationRange: By<MinMax>(new(0.7f, 1.4f), new(2.5f, 3.4f), new(2.5f, 3.4f)), hesitate: 0,
                dieOnCollisionPlayer: false, repeatDelay: By(4.5f, 4.3f, 4.3f), homingSpeed: 200, homingRotation: 2.4f,
                scarabPinkString: "P,R,R,R,R,R,P,R,R,R,R,R,R,R");
            // The mummy lists differ in length, 16 places against 11 types in the first rows on
            // Normal, so no type is tied to a place. In each mode B is the fastest and A the
            // slowest.
            var coffin = new Coffin(
                heartMovement: By(100, 200, 200), heartShotDelayRange: By<MinMax>(new(1.5f, 2.5f), new(1.3f, 2.3f), new(0.6f, 1.3f)),
                attackDuration: 8.3f, heartShotXSpeed: 300, heartShotYSpeed: By(15, 4.5f, 5.5f), heartLoopYSize: 30, hesitate: 1,
                mummyGenieDelay: By(1.75f, 1.25f, 0.8f), mummyGenieHP: 16,
                mummyAppearString: By<string[]>(
                    [
                        "100,250,-100,200,-200,50,250,-150,0,250,50,-150,250,-250",
                        "0,-250,100,250,50,-150,0,250,-150,250,50,200,0,-100,250,-250,50,-200,100,250,0,-150",
                    ],
                    [
                        "0,100,250,-100,250,200,-200,250,50,-150,0,250,50,-150,250,-250",
                        "0,-250,100,250,50,-150,0,250,-150,250,50,200,0,-100,250,-250,50,-200,100,250,0,-150",
                    ],
                    [
                        "250,0,100,250,-100,200,-200,250,50,-150,0,250,50,-150,250,-250,-50",
                        "0,-250,250,100,200,50,250,-150,0,250,-150,50,200,0,250,-100,-250,50,250,-200,100,250,0,-150",
                    ]),
                mummyGenieDirection:
                    ["0,3,0,5,3,-4,0,-4,1,0,0,-5,2,-2,0,-4,3,-3", "1,3,-3,0,2,0,-5,4,-1,2,-2,-5,0,1,2,-1,3,-4,2,-3,0,1,-1"],
                mummyTypeString: ["A,B,C,A,C,B,C,A,B,C,B", "A,B,C,B,A,B,C,A,B,C,A,C", "A,B,A,B,C,A,B,C,B,A,C"],
                mummyASpeed: By(350, 400, 430), mummyBSpeed: By(550, 600, 630), mummyCSpeed: By(450, 500, 530), mummyASinWave: true,
                mummyCSlowdown: false);
            // Speed times appear delay gives the gap between pillars, about 731 on Easy, 782 on
            // Normal and 698 on Hard, so weigh the two together. obeliskShotDirection has no rows
            // on Easy and Hard; normalShotOn is false in each mode, and turning it on calls for
            // rows there first.
            var obelisk = new Obelisk(
                obeliskMovementSpeed: By(325, 265, 285), obeliskCount: By(8, 6, 8), obeliskAppearDelay: By(2.25f, 2.95f, 2.45f),
                obeliskGeniePos: ["1,4,2,5,1-4,5,1,3,2-5", "3,1,2-5,4,2,3,1-4,2,5", "4,1,2,1-4,3,5,1,3,2-5"], obeliskGenieHP: 20,
                obeliskShootDelay: 3, obeliskShootSpeed: 300, obeliskShotDirection: By<string[]>([], ["40,300"], []),
                obeliskPinkString: By<string[]>(["R,P,R,R,P"], ["R,R,P,R,R,R,P"], []), bouncerSpeed: By(475, 435, 485),
                bouncerPinkString: ["R,P,R,R,P"], bouncerAngleString: ["45,300,40,290,50,310", "295,40,310,50,305,45"],
                bounceShotOn: By(false, true, true), normalShotOn: false, hesitate: 5);
            // At 0.9 radians a second a round takes 2 pi / 0.9, about 7 s, and on a circle of 320
            // that is 288 units a second. The attack rows name only 1 to 3, so a fourth square
            // would need entries of its own.
            var pyramids = new Pyramids(
                speedRotation: 0.9f, warningDuration: 1, beamDuration: By(1, 0.85f, 1.05f),
                attackDelayString: By<string[]>(
                    ["3,4,2.5,4.3,3,2,3.4"],
                    ["3,4,2.5,4.3,3,2,3.4", "3.2,2.6,4,2,3,4.5,2.8"],
                    ["3,3.4,2.5,4,2.8,2,3.4", "3.2,2.6,3.5,2.3,3,2.7,2"]),
                pyramidAttackString: By<string[]>(
                    ["2,3,1,2,1,3,1,2,3"],
                    ["2,3,1,2,1,3,1,2,3", "1,2,3,2,1,3,2,3,1,3"],
                    ["2,3,1,2,1,3,1,2,3", "1,2,3,2,1,3,2,3,1,3"]),
                pyramidLoopSize: 320);
            // Delays lie from 1 to 3 on Easy, 4 to 5.8 on Normal and 2.5 to 4.1 on Hard. On Normal
            // and Hard the pink string is a single R, so it gives no parry.
            var gemStone = new GemStone(
                bulletSpeed: 350, warningDuration: 1,
                attackDelayString: By<string[]>(
                    ["1,3,2,2,1,1.5,3,1,3,1.5"],
                    ["5.5,4.8,4.6,5.2,4.9,4,5.5,4.7,5.2,5.8,4.4"],
                    ["2.7,3,2.5,3.5,2.6,4,3.3,2.5,3.1,4.1,2.7,3.6,2.8"]),
                ringAmount: 1, pinkString: By("", "R", "R"));
            // With both speeds at 0 a blot turns to the player but stays where it is. Raising
            // bulletAcceleration alone changes nothing, since the speed grows only while below
            // bulletSpeedMax.
            var scan = new Scan(
                scanDuration: 1, bulletSpeedMin: 0, bulletSpeedMax: 0, appearCoordinates: ["9999-9999"], bulletAcceleration: 0,
                bulletAppearDelay: ["1"],
                bulletPinkString: By("R,R,R,P,R,R,R,P,R,R,R,R,P", "R,R,R,P,R,R,R,R,P,R,R,R,R,R,P", "R,R,R,R,P,R,R,R,R,R,P"),
                bulletWarningDuration: 1, usingBulletATK: true);
            // Only Normal has bombs to place. Easy and Hard have zeros and no rows, so a reader
            // must not expect a first row there.
            var bomb = new Bomb(
                bombSpeed: By(0, 200, 0), bombDelay: By(0, 1, 0), bombRegularSize: By(0, 1, 0), bombPlusSize: By(0, 1.5f, 0),
                bombDiagonalSize: By(0, 1.2f, 0),
                bombPlacementString: By<string[]>([], ["R:200-400,D:400-550,P:100-300", "R:600-600,R:200-350,R:300-500"], []),
                hesitate: By(0, 5, 0));
            // On Easy the hat would need 9999 hops, each with a 1 s wait, to come to a volley, and
            // with spawnerShotCount 0 that volley is empty, so in practice it only chases. On
            // Normal it fires three bursts 0.75 s apart and rests 1.75 s. A spawnerCount of 4 fits
            // the four angles of the spawner's cross. Keep spawnerShotDelay above 0.4, when the
            // hat's clip fires and counts the burst; a shorter one would set Attack again before
            // the count has risen.
            var bullets = new Bullets(
                shotSpeed: By(555, 590, 635),
                shotCount: By<string[]>(
                    ["3", "4", "3", "5", "2", "3", "5"],
                    ["3,5", "4,4", "5,3", "4,4", "3,5", "5,3"],
                    ["5,4,4", "3,4,6", "4,3,6", "4,5,4", "3,6,4"]),
                shotDelay: By(0.8f, 0.7f, 0.55f), spawnerSpeed: By(300, 275, 325), spawnerRotateSpeed: By(45, 44, 44), spawnerCount: 4,
                spawnerShotDelay: By(0.6f, 0.75f, 0.65f), spawnerDistance: By(275, 300, 335),
                spawnerMoveCountRange: By<MinMax>(new(9999, 9999), new(4, 6), new(4, 6)), spawnerHesitate: By(2, 1.75f, 1.75f),
                spawnerShotCount: By(0, 3, 4), spawnerMoveDelay: By(1, 0.8f, 0.6f), childSpeed: By(200, 200, 225),
                hesitateRange: new(2.75f, 2.75f), pinkString: By("R,R,P", "R,R,R,P", "R,R,R,P"), marionetteMoveSpeed: By(125, 125, 145),
                marionetteReturnSpeed: 100);

            // A trigger of 10 lies above any share of health, so this phase holds from the start
            // until the next one's 0.85 or 0.8.
            return new(
                10, States.Main,
                pyramids, gemStone, swords, gems, sphinx, coffin, obelisk, scan, bomb, main, skull, bullets);

            // Hard is the fallback, which holds only because GetMode lets no other mode through.
            // By(0, 1, 2) gives 1 on Normal.
            T By<T>(T easy, T normal, T hard) => mode == Level.Mode.Easy ? easy : mode == Level.Mode.Normal ? normal : hard;
        }
    }
}
