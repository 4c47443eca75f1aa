using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>What a run through the dice palace carries from room to room. It is never saved.</summary>
public static class VizePalaceMainLevelGameInfo
{
    /// <summary>In place of a heart's space, once it is collected.</summary>
    public const int NoSpace = -1;

    /// <summary>Rolls of the die.</summary>
    public static int TURN_COUNTER { get; set; }

    /// <summary>Where the marker stands: 0 on the start, 1 on the first space.</summary>
    public static int PLAYER_SPACES_MOVED { get; set; }

    /// <summary>The spaces that are cleared; here the first is 0.</summary>
    public static List<int> SAFE_INDEXES { get; } = [];

    /// <summary>The spaces with a heart, counted in the same way. Every run draws its own.</summary>
    [AllowNull]
    public static int[] HEART_INDEXES { get => field ??= ChooseHearts(); private set; }

    public static bool PLAYED_INTRO_SFX { get; set; }

    // Only while a run is under way.
    public static PlayerStats? PLAYER_ONE_STATS { get; set; }
    public static PlayerStats? PLAYER_TWO_STATS { get; set; }

    /// <summary>The players enter the next room as they leave this one.</summary>
    public static void KeepPlayers()
    {
        foreach (var (stats, kept) in Party())
            (kept.HP, kept.Super) = (stats.Health, stats.SuperMeter);
    }

    /// <summary>One more for each who is alive, beyond what they could otherwise hold.</summary>
    public static void GiveHeart()
    {
        foreach (var (stats, kept) in Party().Where(static player => player.Stats.Health > 0))
        {
            kept.BonusHP++;
            stats.SetHealth(stats.Health + 1);
        }
        KeepPlayers();
    }

    /// <summary>The last shot may win a room for the dead, or the survivor may leave. With nobody alive the next could never end.</summary>
    public static void KeepSomebodyAlive()
    {
        if (PLAYER_ONE_STATS is { HP: <= 0 } first && (!PlayerManager.Multiplayer || PLAYER_TWO_STATS is { HP: <= 0 }))
            first.HP = 1;
    }

    /// <summary>Player two goes on as player one.</summary>
    public static void MoveUp() => (PLAYER_ONE_STATS, PLAYER_TWO_STATS) = (PLAYER_TWO_STATS, null);

    /// <summary>Ends the run.</summary>
    public static void CleanUpRetry()
    {
        SAFE_INDEXES.Clear();
        TURN_COUNTER = PLAYER_SPACES_MOVED = 0;
        HEART_INDEXES = null;
        PLAYER_ONE_STATS = PLAYER_TWO_STATS = null;
        PLAYED_INTRO_SFX = false;
    }

    // One in each group of three rooms.
    private static int[] ChooseHearts() => [Chance.Int(0, 3), Chance.Int(4, 7), Chance.Int(8, 11)];

    private static IEnumerable<(PlayerStatsManager Stats, PlayerStats Kept)> Party()
    {
        if (PlayerManager.GetPlayer(PlayerId.PlayerOne) is { } one)
            yield return (one.stats, PLAYER_ONE_STATS ??= new());
        if (PlayerManager.Multiplayer && PlayerManager.GetPlayer(PlayerId.PlayerTwo) is { } two)
            yield return (two.stats, PLAYER_TWO_STATS ??= new());
    }

    public sealed class PlayerStats
    {
        public int HP { get; set; }
        public int BonusHP { get; set; }
        public float Super { get; set; }

        public void LoseBonusHP() => BonusHP = Math.Max(0, BonusHP - 1);
    }
}
