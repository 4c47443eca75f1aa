namespace Game;

/// <summary>What a run through the dice palace carries from room to room. It is never saved.</summary>
public static class VizePalaceMainLevelGameInfo
{
    public static int TURN_COUNTER { get; set; }

    // Only while a run is under way.
    public static PlayerStats? PLAYER_ONE_STATS { get; set; }
    public static PlayerStats? PLAYER_TWO_STATS { get; set; }

    public static void CleanUpRetry()
    {
        TURN_COUNTER = 0;
        PLAYER_ONE_STATS = PLAYER_TWO_STATS = null;
    }

    public sealed class PlayerStats
    {
        public int HP { get; set; }
        public int BonusHP { get; set; }
        public float Super { get; set; }

        public void LoseBonusHP() => BonusHP = Math.Max(0, BonusHP - 1);
    }
}
