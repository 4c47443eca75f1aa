namespace Game;

public static partial class LevelProperties
{
    public sealed class VizePalaceFlyingMemory(int hp, Level.GoalTimes goalTimes, VizePalaceFlyingMemory.State[] states)
        : AbstractLevelProperties<VizePalaceFlyingMemory.State>(
            hp, goalTimes, states)
    {
        public record Bots(
            float botsSpeed, float botsScale, float botsHP, float bulletWarningDuration, float bulletSpeed,
            string[] spawnOrder, // The edge (Up, Down, Left, Right), and which corner along it.
            float spawnDelay,
            string[] movementString, // Corners to a leg.
            string[] directionString, // P minds a player, N doesn't.
            float bulletDelay, bool botsOn) : AbstractLevelPropertyGroup;

        /// <param name="patternOrder">Deals, from the top left card on.</param>
        public record FlippyCard(string[] patternOrder, float initialRevealTime) : AbstractLevelPropertyGroup;

        public record StuffedToy(
            string[] angleString, string[] bounceCount, float bounceSpeed, float punishSpeed, float punishTime,
            float directionChangeDelay, float attackAnti, MinMax shotDelayRange,
            string[] shotType, // 1 is aimed, 2 a ring, 3 a spiral.
            float incrementSpeedBy, // In one frame.
            string[] angleAdditionString, float regularSpeed, float spreadSpeed, MinMax spreadAngle, int spreadBullets,
            float spiralSpeed, float spiralMovementRate, float musicDeathTimer) : AbstractLevelPropertyGroup;

        public record State(Bots bots, FlippyCard flippyCard, StuffedToy stuffedToy) : AbstractLevelState;

        public abstract class Entity : AbstractLevelEntity<VizePalaceFlyingMemory>;

        public static VizePalaceFlyingMemory GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => new(100, new(120, 120, 120), [Blank()]),
            Level.Mode.Normal => new(800, new(60, 60, 60), [Normal()]),
            Level.Mode.Hard => new(1000, new(60, 60, 60), [Hard(Normal())]),
            _ => new(0, default, []),
        };

        private static State Blank() => new(
            new(0, 0, 0, 0, 0, [], 0, [], [], 0, false),
            new([], 0),
            new([], [], 0, 0, 0, 0, 0, new(0, 1), [], 0, [], 0, 0, new(0, 1), 0, 0, 0, 0));

        private static State Normal() => new(
            new(botsSpeed: 200, botsScale: 1, botsHP: 10, bulletWarningDuration: 1, bulletSpeed: 200,
                spawnOrder: ["U:2,D:4,L:1,R:3,U:4,L:3"], spawnDelay: 9999, movementString: ["2,4,1,3"],
                directionString: ["N,N,N,P,N,N,N,N,N,P"], bulletDelay: 5, botsOn: false),
            new(patternOrder:
                [
                    "1A,3B,2B,3B,1B,3A,1B,2A,1A,2A,3A,2B", "3B,1B,2B,1B,2A,3A,1A,3B,2B,2A,1A,3A", "2B,2A,1A,1A,3B,3A,2B,1B,1B,3B,2A,3A",
                    "3B,2B,1B,1A,2B,3A,1B,2A,1A,2A,3A,3B", "3A,2A,3A,1A,1A,2B,3B,2A,2B,3B,1B,1B", "1B,1A,3B,1B,3A,2A,2B,1A,2B,2A,3A,3B",
                    "2A,3B,1A,1A,2B,3A,3B,1B,1B,3A,2A,2B", "1A,2B,3B,3A,3B,1A,1B,2A,2A,2B,3A,1B", "3A,2A,1A,2B,1A,3B,1B,2A,2B,1B,3B,3A",
                    "2A,1A,1B,3B,1B,3A,2A,2B,1A,3B,2B,3A", "1B,3A,3A,3B,2A,2B,1B,1A,3B,1A,2B,2A", "2B,3A,3B,2A,2A,2B,1A,1A,1B,3B,3A,1B",
                ],
                initialRevealTime: 2.1f),
            new(angleString:
                [
                    "220,45,125,325,37,140,305,55,135,235,40,140",
                    "215,40,120,320,36,135,300,50,130,230,35,135",
                    "225,50,130,330,42,145,310,60,140,240,44,145",
                ],
                bounceCount: ["2,4"], bounceSpeed: 530, punishSpeed: 730, punishTime: 6, directionChangeDelay: 1.3f, attackAnti: 0.5f,
                shotDelayRange: new(1.8f, 3.3f), shotType: ["2"], incrementSpeedBy: 5, angleAdditionString: ["0"], regularSpeed: 500,
                spreadSpeed: 500, spreadAngle: new(0, 300), spreadBullets: 6, spiralSpeed: 100, spiralMovementRate: 0.6f,
                musicDeathTimer: 0.4f));

        private static State Hard(State normal) => new(
            normal.bots with { botsSpeed = 1, botsHP = 1, bulletSpeed = 1, spawnDelay = 99999, bulletDelay = 9999 },
            normal.flippyCard with { patternOrder = [.. Enumerable.Reverse(normal.flippyCard.patternOrder)] },
            normal.stuffedToy with
            {
                angleString = normal.stuffedToy.angleString[..1],
                bounceSpeed = 600,
                punishSpeed = 900,
                attackAnti = 1,
                shotDelayRange = new(1.4f, 2.8f),
                angleAdditionString = ["5,-3,8,-6,7,-4,8,-6,1,-5,-5"],
                spiralSpeed = 500,
                spiralMovementRate = 1,
            });
    }
}
