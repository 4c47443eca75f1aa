/*
 * Holds the numbers of the Baroness fight for each difficulty. GetMode builds a fresh set with its
 * health, goal times and a single State, and that State bundles one record for each part of the
 * fight. The servants, the platform and the other actors read their own record, so a change here
 * alters play without touching their code. Several numbers are durations although they are named
 * speed, and there a larger value means slower. Lists in strings are comma separated, and an array
 * of them offers several patterns.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>Its health is the castle's, on Easy her own. The servants have theirs in their groups.</summary>
    public sealed class Baroness(int hp, Level.GoalTimes goalTimes, Baroness.State[] states)
        : AbstractLevelProperties<Baroness.State, Baroness.States>(hp, goalTimes, states)
    {
        /// <summary>
        /// Each State below passes Main to its base, so the mode tables hold no entry of their own
        /// for Generic or Chase.
        /// </summary>
        public enum States { Main, Generic, Chase }

        /// <summary>
        /// All three modes give HP 0 here. In finalProjectileHeadToss the marks are read in order:
        /// "H,H,D:2" is two heads, then a wait of 2. The factories name every argument, which
        /// matters with so many neighbours of the same type, where a swap would still compile.
        /// </summary>
        public record BaronessLady(
            int HP, // What she stands before she ducks early.
            float miniBossStart, // She shoots from this servant on.
            string[] timeString, // Seconds in hiding.
            MinMax attackDelay, MinMax attackCount, int projectileHP, int projectileSpeed,
            float finalProjectileSpeed, float finalProjectileMoveDuration,
            float finalProjectileRedirectDelay, float finalProjectileRedirectCount,
            MinMax finalProjectileAttackDelayRange, float finalProjectileInitialDelay,
            string finalProjectileHeadToss) : AbstractLevelPropertyGroup; // H a head, D: a wait.

        /// <summary>
        /// Each string is one order of servants by number, without repeats. It must hold at least
        /// miniBossAmount entries to fill the fight: three are asked for, and the lists have four
        /// or five.
        /// </summary>
        public record Open(int miniBossAmount, string[] miniBossString) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The modes share health, jump speed and jump height, and differ in types, delays and
        /// starting point, with a slightly faster run on Hard.
        /// </summary>
        public record Jellybeans(
            int HP, float movementSpeed, float heightDefault, float jumpSpeed, MinMax jumpHeight,
            string[] typeArray, // R green, P pink.
            MinMax spawnDelay,
            float startingPoint, // They run from this servant on.
            float spawnDelayChangePercentage) : AbstractLevelPropertyGroup;

        /// <summary>
        /// As gumballMovementSpeed is a time, the sweep gets faster from Easy's 3.7 to Hard's 1.85.
        /// The off range is the pause between attacks and the on range their length.
        /// </summary>
        public record Gumball(
            int HP,
            float gumballMovementSpeed, // Seconds for a sweep.
            float gumballDeathSpeed, MinMax gumballAttackDurationOffRange, MinMax gumballAttackDurationOnRange,
            float gravity, MinMax velocityX, float rateOfFire, MinMax velocityY,
            MinMax offsetX) : AbstractLevelPropertyGroup; // It turns so far from the left edge and from the right.

        /// <summary>
        /// With four pieces in a group, an explodeSpeed of 3 takes 0.75 seconds. The return uses
        /// only half its value before the pieces are set home, so 4 takes 0.5 seconds.
        /// movementSpeed also sets how fast she flies in, and pivotPointMoveAmount counts to each
        /// side of the middle, so the whole drift is twice as wide.
        /// </summary>
        public record Waffle(
            int HP,
            float movementSpeed, // Radians a second.
            float anticipation, MinMax attackDelayRange,
            float explodeSpeed, // Seconds, shared among the pieces of a group; so is the return.
            float explodeTwoDuration, float explodeDistance, float explodeReturnSpeed,
            float XAxisSpeed, float pivotPointMoveAmount) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Each letter in changeLevelString answers one pass of the centre, so "Y,N" changes track
        /// on the first pass and runs on at the second. spawnMinis is the switch for the small
        /// corn, whatever the delay says.
        /// </summary>
        public record CandyCorn(
            int HP, float movementSpeed,
            string[] changeLevelString, // At the centre: Y changes track, N runs on.
            float centerPosition, float deathMoveSpeed, float deathAcceleration,
            MinMax miniCornSpawnDelay, int miniCornHP, float miniCornMovementSpeed, bool spawnMinis) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Some speeds have a blank after the comma, so whatever splits the list has to bear it.
        /// </summary>
        public record Cupcake(
            int HP,
            string[] XSpeedString, // Only the first is played.
            float hold, float splashOriginalOffset, float splashOffset, bool projectileOn) : AbstractLevelPropertyGroup;

        /// <summary>
        /// jawbreakerMinis rises from 0 on Easy to 1 and 2, so code that reads it has to manage
        /// with none at all.
        /// </summary>
        public record Jawbreaker(
            int jawbreakerMinis, float jawbreakerMiniSpace, float jawbreakerHomeDuration,
            int jawbreakerHomingHP, float jawbreakerHomingSpeed, float jawbreakerHomingRotation) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The speed is in units a second towards a fixed left end. From the middle of the stage,
        /// 330 covers the 860 units in about 2.6 seconds.
        /// </summary>
        public record Peppermint(float peppermintSpeed, MinMax peppermintSpawnDurationRange) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Both offsets count inward. On the left, 180 is added to -640 and the platform turns at
        /// -460; on the right, 400 is taken from the level's edge. YPosition is also the height it
        /// sags from.
        /// </summary>
        public record Platform(float LeftBoundaryOffset, float RightBoundaryOffset, float YPosition) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The groups are passed by position, but each has a type of its own, so a wrong order does
        /// not compile. A new group has to be added here and in all three factories.
        /// </summary>
        public record State(
            BaronessLady baronessLady, Open open, Jellybeans jellybeans, Gumball gumball, Waffle waffle, CandyCorn candyCorn,
            Cupcake cupcake, Jawbreaker jawbreaker, Peppermint peppermint, Platform platform) : AbstractLevelState<States>(10, States.Main);

        public abstract class Entity : AbstractLevelEntity<Baroness>;

        /// <summary>
        /// Any other mode yields no health and an empty array of states, so nobody may ask that
        /// result for a first state.
        /// </summary>
        public static Baroness GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(400, new(120, 120, 120), [Easy()]),
            Level.Mode.Normal => new(430, new(120, 120, 120), [Normal()]),
            Level.Mode.Hard => new(530, new(120, 120, 120), [Hard()]),
            _ => new(0, default, []),
        };

        /// <summary>
        /// Easy shuts attacks off by delays nobody will wait out: the waffle circles for at least
        /// 9000 seconds, two and a half hours, before her first attack, and the gumball's pause is
        /// as long. miniBossStart 5 lies beyond the three servants of the fight, so she does not
        /// shoot during it. Servant 4 is in neither order.
        /// </summary>
        private static State Easy() => new(
            new BaronessLady(
                HP: 0, miniBossStart: 5, timeString: ["4,6,8,4,9"],
                attackDelay: new(2.4f, 3.7f), attackCount: new(1, 1), projectileHP: 3, projectileSpeed: 480,
                finalProjectileSpeed: 650, finalProjectileMoveDuration: 0.7f,
                finalProjectileRedirectDelay: 0.5f, finalProjectileRedirectCount: 5,
                finalProjectileAttackDelayRange: new(4.5f, 7.5f), finalProjectileInitialDelay: 1.5f,
                finalProjectileHeadToss: "H,H,D:2,H,H,D:2.5,H,H,D:1.5"),
            new Open(miniBossAmount: 3, miniBossString: ["2,5,1,3", "5,1,3,2"]),
            new Jellybeans(
                HP: 7, movementSpeed: 300, heightDefault: 60, jumpSpeed: 550, jumpHeight: new(-101, -100),
                typeArray: ["P,P,P,R,P,P,P,P,R"],
                spawnDelay: new(4.6f, 6.4f), startingPoint: 2, spawnDelayChangePercentage: 5),
            new Gumball(
                HP: 270, gumballMovementSpeed: 3.7f, gumballDeathSpeed: 600,
                gumballAttackDurationOffRange: new(9000, 9005), gumballAttackDurationOnRange: new(0, 0),
                gravity: 850, velocityX: new(-290, 290), rateOfFire: 0.5f, velocityY: new(-150, 150), offsetX: new(0, 205)),
            new Waffle(
                HP: 250, movementSpeed: 1.8f, anticipation: 1, attackDelayRange: new(9000, 9005),
                explodeSpeed: 3, explodeTwoDuration: 0, explodeDistance: 400, explodeReturnSpeed: 4,
                XAxisSpeed: 150, pivotPointMoveAmount: 430),
            new CandyCorn(
                HP: 225, movementSpeed: 505, changeLevelString: ["Y,Y,N,Y,Y,N,Y,N,Y,N", "N,Y,N,N,Y,Y,Y,Y,N"],
                centerPosition: -150, deathMoveSpeed: 600, deathAcceleration: 2,
                miniCornSpawnDelay: new(2000, 2002), miniCornHP: 10, miniCornMovementSpeed: 70, spawnMinis: false),
            new Cupcake(
                HP: 185, XSpeedString: ["1000, 1200, 1500, 1300,1100,1050,1400"],
                hold: 0.7f, splashOriginalOffset: 200, splashOffset: 75, projectileOn: false),
            new Jawbreaker(
                jawbreakerMinis: 0, jawbreakerMiniSpace: 235, jawbreakerHomeDuration: 5,
                jawbreakerHomingHP: 180, jawbreakerHomingSpeed: 300, jawbreakerHomingRotation: 1.9f),
            new Peppermint(peppermintSpeed: 330, peppermintSpawnDurationRange: new(4, 7.7f)),
            new Platform(LeftBoundaryOffset: 180, RightBoundaryOffset: 400, YPosition: -15));

        /// <summary>
        /// Here the waffle does attack, after 2 to 5 seconds. An explodeTwoDuration of 0.001 sends
        /// both groups out practically together, so which one goes first can hardly be seen.
        /// </summary>
        private static State Normal() => new(
            new BaronessLady(
                HP: 0, miniBossStart: 3, timeString: ["6,5,7,5.5,7.5,6,6,5", "5,8,5.5,7,5,6,8"],
                attackDelay: new(4, 6.5f), attackCount: new(1, 1), projectileHP: 3, projectileSpeed: 250,
                finalProjectileSpeed: 565, finalProjectileMoveDuration: 0.7f,
                finalProjectileRedirectDelay: 0.5f, finalProjectileRedirectCount: 5,
                finalProjectileAttackDelayRange: new(7.5f, 8.1f), finalProjectileInitialDelay: 0.2f,
                finalProjectileHeadToss: "H,H,D:2,H,H,D:2.5,H,H,D:1.5"),
            new Open(miniBossAmount: 3, miniBossString: ["1,2,3,4,5", "1,3,5,2,4", "5,4,2,3,1"]),
            new Jellybeans(
                HP: 7, movementSpeed: 300, heightDefault: 60, jumpSpeed: 550, jumpHeight: new(-101, -100),
                typeArray: ["R,R,P,R,P,R,P,P", "P,R,P,R,R,P,R,P"],
                spawnDelay: new(4.8f, 6.6f), startingPoint: 2, spawnDelayChangePercentage: 5),
            new Gumball(
                HP: 270, gumballMovementSpeed: 2.3f, gumballDeathSpeed: 500,
                gumballAttackDurationOffRange: new(2, 3.5f), gumballAttackDurationOnRange: new(3.5f, 5),
                gravity: 950, velocityX: new(-255, 450), rateOfFire: 0.23f, velocityY: new(600, 800), offsetX: new(330, 600)),
            new Waffle(
                HP: 250, movementSpeed: 1.8f, anticipation: 1, attackDelayRange: new(2, 5),
                explodeSpeed: 3, explodeTwoDuration: 0.001f, explodeDistance: 425, explodeReturnSpeed: 4,
                XAxisSpeed: 110, pivotPointMoveAmount: 380),
            new CandyCorn(
                HP: 225, movementSpeed: 465, changeLevelString: ["Y,N,Y,Y,N,Y,N,Y,Y,N,N,Y,N,Y,Y"],
                centerPosition: -150, deathMoveSpeed: 600, deathAcceleration: 2,
                miniCornSpawnDelay: new(1.5f, 2.3f), miniCornHP: 10, miniCornMovementSpeed: 80, spawnMinis: true),
            new Cupcake(
                HP: 185, XSpeedString: ["1000, 1200, 1500, 1300,1100,1050,1400", "1150,1400,1300,1000,1200,1100"],
                hold: 1.25f, splashOriginalOffset: 200, splashOffset: 75, projectileOn: true),
            new Jawbreaker(
                jawbreakerMinis: 1, jawbreakerMiniSpace: 245, jawbreakerHomeDuration: 5,
                jawbreakerHomingHP: 180, jawbreakerHomingSpeed: 265, jawbreakerHomingRotation: 2.1f),
            new Peppermint(peppermintSpeed: 325, peppermintSpawnDurationRange: new(4, 7.7f)),
            new Platform(LeftBoundaryOffset: 180, RightBoundaryOffset: 400, YPosition: -15));

        /// <summary>
        /// An explodeTwoDuration of 1 makes the waffle's groups overlap: the first is out and back
        /// in about 1.25 seconds, so the second leaves while it is still returning. The waffle, the
        /// gumball, the candy corn, the cupcake and the homing jawbreaker also stand more damage
        /// than on the other modes.
        /// </summary>
        private static State Hard() => new(
            new BaronessLady(
                HP: 0, miniBossStart: 3, timeString: ["5,7,9,7,8,6,7"],
                attackDelay: new(2, 3.2f), attackCount: new(1, 1), projectileHP: 3, projectileSpeed: 300,
                finalProjectileSpeed: 620, finalProjectileMoveDuration: 0.61f,
                finalProjectileRedirectDelay: 0.45f, finalProjectileRedirectCount: 6,
                finalProjectileAttackDelayRange: new(4.3f, 6.7f), finalProjectileInitialDelay: 1.5f,
                finalProjectileHeadToss: "H,H,D:2.4,H,H,D:2.7,H,H,D:3"),
            new Open(miniBossAmount: 3, miniBossString: ["1,2,3,4,5"]),
            new Jellybeans(
                HP: 7, movementSpeed: 315, heightDefault: 60, jumpSpeed: 550, jumpHeight: new(-101, -100),
                typeArray: ["R,R,P,R,P,P,R,R,P", "R,P,R,P,R,R,P", "P,P,R,R,P,R,R,P"],
                spawnDelay: new(5, 6.8f), startingPoint: 1, spawnDelayChangePercentage: 5),
            new Gumball(
                HP: 320, gumballMovementSpeed: 1.85f, gumballDeathSpeed: 500,
                gumballAttackDurationOffRange: new(2, 3.5f), gumballAttackDurationOnRange: new(4.3f, 5.7f),
                gravity: 950, velocityX: new(-260, 450), rateOfFire: 0.16f, velocityY: new(600, 850), offsetX: new(330, 600)),
            new Waffle(
                HP: 305, movementSpeed: 1.8f, anticipation: 1, attackDelayRange: new(2, 5),
                explodeSpeed: 3, explodeTwoDuration: 1, explodeDistance: 450, explodeReturnSpeed: 4,
                XAxisSpeed: 130, pivotPointMoveAmount: 380),
            new CandyCorn(
                HP: 250, movementSpeed: 535, changeLevelString: ["Y,N,Y,Y,N,N,Y,Y,Y,N,Y,N,N", "Y,Y,Y,N,Y,N,N,Y,N,N,Y,Y,Y"],
                centerPosition: -150, deathMoveSpeed: 600, deathAcceleration: 2,
                miniCornSpawnDelay: new(1.3f, 2), miniCornHP: 10, miniCornMovementSpeed: 80, spawnMinis: true),
            new Cupcake(
                HP: 235, XSpeedString: ["1000, 1200, 1500, 1300,1100,1050,1400", "950,1150,1400,1300,1000,1000,1500"],
                hold: 0.85f, splashOriginalOffset: 200, splashOffset: 75, projectileOn: true),
            new Jawbreaker(
                jawbreakerMinis: 2, jawbreakerMiniSpace: 230, jawbreakerHomeDuration: 5,
                jawbreakerHomingHP: 220, jawbreakerHomingSpeed: 265, jawbreakerHomingRotation: 1.8f),
            new Peppermint(peppermintSpeed: 340, peppermintSpawnDurationRange: new(3.5f, 6.7f)),
            new Platform(LeftBoundaryOffset: 180, RightBoundaryOffset: 400, YPosition: -15));
    }
}
