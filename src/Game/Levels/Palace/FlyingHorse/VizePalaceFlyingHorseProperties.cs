/*
 * Holds the fight's numbers by difficulty. GetMode picks the boss's health, goal times and list of
 * states, and the horse, his presents and his runners take their tuning from the two groups in a
 * state. Patterns are comma-separated strings, which the horse and the present step through with a
 * PatternCursor.
 */
namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceFlyingHorse(int hp, Level.GoalTimes goalTimes, VizePalaceFlyingHorse.State[] states)
        : AbstractLevelProperties<VizePalaceFlyingHorse.State>(
            hp, goalTimes, states)
    {
        /// <summary>
        /// The two position lists have the same type, with Y before X, so name them when building a
        /// group: swapped, they would still compile.
        /// </summary>
        public record GiftBombs(
            float initialSpeed, float explosionSpeed, float explosionTime,
            MinMax playerAimRange, // Gifts to listed places between two for a player.
            string[] giftPositionStringY, string[] giftPositionStringX, // From the picture's top left corner.
            string spreadCount, // The angles of a burst.
            float giftDelay) : AbstractLevelPropertyGroup;

        /// <summary>
        /// HP goes to the jockeys; the boss's own health is the hp given to the level's properties.
        /// </summary>
        public record MiniHorses(
            float HP, string[] delayString, MinMax miniSpeedRange,
            string[] miniTypeString, // 1 only runs, 2 shoots, 3 leaps.
            float miniTwoBulletSpeed, float miniThreeJockeySpeed, MinMax miniTwoShotDelayRange,
            string[] miniThreeProxString, // How far to the right of a player the leap begins.
            string[] miniTwoPinkString) : AbstractLevelPropertyGroup; // Plain shots between two pink ones.

        public record State(GiftBombs giftBombs, MiniHorses miniHorses) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceFlyingHorse>;

        /// <summary>
        /// A mode not listed here gets no health and no states rather than an error.
        /// </summary>
        public static VizePalaceFlyingHorse GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [Blank()]),
            Level.Mode.Normal => new(1000, new(60, 60, 60), [Normal()]),
            Level.Mode.Hard => new(1200, new(60, 60, 60), [Hard(Normal())]),
            _ => new(0, default, []),
        };

        private static State Blank() => new(new(0, 0, 0, new(0, 1), [], [], "", 0), new(0, [], new(0, 1), [], 0, 0, new(0, 1), [], []));

        /// <summary>
        /// The X list has 13 entries and the Y list 14, so as the cursors go round, the pairings
        /// shift, and the run of places repeats after 13 * 14 = 182 gifts.
        /// </summary>
        private static State Normal() => new(
            new(initialSpeed: 300, explosionSpeed: 200, explosionTime: 1, playerAimRange: new(2, 5),
                giftPositionStringY: ["100,360,245,160,360,200,100,345,150,275,360,100,255,180"],
                giftPositionStringX: ["100,600,350,477,100,285,600,100,550,300,100,480,600"],
                spreadCount: "0,45,90,135,180,225,270,315", giftDelay: 3),
            new(HP: 999,
                delayString: ["1,1.4,1.6,1,1.8,1.4,1,1,1.5,1.2,1,1.3,1.4", "1,1,1.5,1.5,1.2,1.3,1,1.8,1.6,1.4,1.6,1.3"],
                miniSpeedRange: new(270, 450),
                miniTypeString: ["1,2,1,3,1,2,1,2,3,1,2,2,1,3,1,2,1,2,1,3", "1,2,1,2,1,3,1,2,3,1,2,1,2,2,3,2,1,2,1,3"],
                miniTwoBulletSpeed: 400, miniThreeJockeySpeed: 600, miniTwoShotDelayRange: new(999, 999),
                miniThreeProxString: ["0,100,50,0,120,0,-50,0,80,-20,0,50"], miniTwoPinkString: ["1,1"]));

        /// <summary>
        /// Copies Normal and replaces the values named here; the rest, such as burst angles and
        /// runner speeds, follows Normal when that is edited. The delay of 0 in the second list
        /// sends two runners off nearly together, in different lanes.
        /// </summary>
        private static State Hard(State normal) => new(
            normal.giftBombs with { initialSpeed = 350, giftDelay = 1.5f },
            normal.miniHorses with
            {
                HP = 9999,
                delayString = ["1,1.3,1.4,1,1.5,1.2,1.2,1.3,1.7,1.4,1.3,1.6", "1,1.2,1.5,1,0,1.4,1.6,1,1.1,1.3,1.4,1.6,1.2,1"],
                miniTypeString =
                [
                    "1,2,1,3,1,2,1,1,3,1,2,3,1,2,3,1,2,2,3,2,2,1,1,3,1,1,2,1,3", "1,2,3,1,2,2,1,3,1,2,3,1,2,1,1,3,1,2,3,1,2,2,1,3,1,2,2,3",
                ],
            });
    }
}
