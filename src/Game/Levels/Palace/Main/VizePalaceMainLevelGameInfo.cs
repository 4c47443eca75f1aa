namespace Game;

/// <summary>What a run through the dice palace carries from room to room. It is never saved.</summary>
public static class VizePalaceMainLevelGameInfo
{
    public static int TURN_COUNTER { get; set; }

    // Only while a run is under way.
    public static PlayerStats? PLAYER_ONE_STATS { get; set; }
    public static PlayerStats? PLAYER_TWO_STATS { get; set; }

    /// <summary>The players enter the next room as they leave this one.</summary>
    public static void KeepPlayers()
    {
        Keep(PlayerId.PlayerOne, PLAYER_ONE_STATS ??= new());
        if (PlayerManager.Multiplayer)
            Keep(PlayerId.PlayerTwo, PLAYER_TWO_STATS ??= new());

        static void Keep(PlayerId id, PlayerStats kept)
        {
            if (PlayerManager.GetPlayer(id) is { stats: var stats })
                (kept.HP, kept.Super) = (stats.Health, stats.SuperMeter);
        }
    }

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
