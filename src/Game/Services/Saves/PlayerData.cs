/*
 * Keeps the progress of one save slot and answers questions about it: what is owned, won and
 * collected. Json stores the fields that are public or marked JsonInclude; the properties and
 * methods work on them in memory, and saving is a separate step. Methods that go through Of accept
 * PlayerId.Any, while those that go through GetPlayer need one player and otherwise change nothing
 * or give 0 or false. Coins of a running level wait in levelCoinManager until ApplyLevelCoins
 * moves them into coinManager and pays the players.
 */
using System.Text.Json.Serialization;

namespace Game;

/// <summary>
/// All progress of one save slot. Its fields are the stored form, by name and in order; some are only carried along
/// for the files that have them.
/// </summary>
public sealed partial class PlayerData
{
    public bool hasMadeFirstPurchase;
    public bool hasBeatenAnyBossOnEasy;
    public bool hasUnlockedFirstSuper;
    public bool shouldShowShopkeepTooltip;
    public bool shouldShowTurtleTooltip;
    public bool shouldShowCanteenTooltip;
    public bool shouldShowForkTooltip;
    public bool shouldShowKineVizeTooltip;
    public bool shouldShowMausoleumTooltip;
    public int dummy;
    /// <summary>
    /// Without the mark Json would pass over this private field and the loadouts would be lost. The
    /// name is part of the stored form, as is the spelling of statictics below.
    /// </summary>
    [JsonInclude] private PlayerLoadouts loadouts = new();
    [JsonInclude] private bool _isHardModeAvailable;
    [JsonInclude] private bool _isTutorialCompleted;
    [JsonInclude] private bool _isFlyingTutorialCompleted;
    [JsonInclude] private PlayerInventories inventories = new();
    public string dialogueState = "";
    public PlayerCoinManager coinManager = new();
    public bool unlockedBlackAndWhite;
    public bool unlocked2Strip;
    public bool vintageAudioEnabled;
    public bool pianoAudioEnabled;
    public BlurGamma.Filter filter;
    [JsonInclude] private MapDataManager mapDataManager = new();
    [JsonInclude] private PlayerLevelDataManager levelDataManager = new();
    [JsonInclude] private PlayerStats statictics = new();

    // Coins of the level being played; they count once it is won.
    private PlayerCoinManager levelCoinManager = new();

    public PlayerLoadouts Loadouts => loadouts;

    public bool IsHardModeAvailable
    {
        get => _isHardModeAvailable;
        set => _isHardModeAvailable = value;
    }

    public bool IsTutorialCompleted
    {
        get => _isTutorialCompleted;
        set => _isTutorialCompleted = value;
    }

    public bool IsFlyingTutorialCompleted
    {
        get => _isFlyingTutorialCompleted;
        set => _isFlyingTutorialCompleted = value;
    }

    public Scenes CurrentMap
    {
        // A stored scene can be defined and still be no map, so anything outside this range reads
        // as the first world. The setter doesn't check. The range relies on the order of the
        // members in Scenes.
        get => mapDataManager.currentMap is >= Scenes.scene_map_world_1 and <= Scenes.scene_map_world_4
            ? mapDataManager.currentMap
            : Scenes.scene_map_world_1;
        set => mapDataManager.currentMap = value;
    }

    public MapData CurrentMapData => GetMapData(CurrentMap);

    /// <summary>
    /// With Any, it is enough that one of the two players owns the item.
    /// </summary>
    public bool IsUnlocked(PlayerId player, Weapon weapon) => inventories.Of(player).Any(inventory => inventory._weapons.Contains(weapon));
    public bool IsUnlocked(PlayerId player, Super super) => inventories.Of(player).Any(inventory => inventory._supers.Contains(super));
    public bool IsUnlocked(PlayerId player, Charm charm) => inventories.Of(player).Any(inventory => inventory._charms.Contains(charm));

    /// <summary>
    /// Picks the overload by the runtime type of the enum; an item of another enum type counts as
    /// not unlocked.
    /// </summary>
    public bool IsUnlocked(PlayerId player, Enum item) => item switch
    {
        Weapon weapon => IsUnlocked(player, weapon),
        Super super => IsUnlocked(player, super),
        _ => item is Charm charm && IsUnlocked(player, charm),
    };

    public bool Buy(PlayerId player, Enum item) => item switch
    {
        Weapon weapon => Buy(player, weapon),
        Super super => Buy(player, super),
        _ => item is Charm charm && Buy(player, charm),
    };

    /// <summary>
    /// False for Any too, since GetPlayer then gives null: a purchase belongs to one player.
    /// </summary>
    public bool Buy(PlayerId player, Weapon weapon) => inventories.GetPlayer(player)?.Buy(weapon) ?? false;
    public bool Buy(PlayerId player, Super super) => inventories.GetPlayer(player)?.Buy(super) ?? false;
    public bool Buy(PlayerId player, Charm charm) => inventories.GetPlayer(player)?.Buy(charm) ?? false;

    /// <summary>
    /// Takes no money, leaves newPurchase alone and, unlike Buy, doesn't look whether the item is
    /// owned already; that is up to the caller.
    /// </summary>
    public void Gift(PlayerId player, Weapon weapon) => inventories.GetPlayer(player)?._weapons.Add(weapon);
    public void Gift(PlayerId player, Super super) => inventories.GetPlayer(player)?._supers.Add(super);
    public void Gift(PlayerId player, Charm charm) => inventories.GetPlayer(player)?._charms.Add(charm);

    public int NumWeapons(PlayerId player) => inventories.GetPlayer(player)?._weapons.Count ?? 0;
    public int NumSupers(PlayerId player) => inventories.GetPlayer(player)?._supers.Count ?? 0;
    public int NumCharms(PlayerId player) => inventories.GetPlayer(player)?._charms.Count ?? 0;

    public int GetCurrency(PlayerId player) => inventories.GetPlayer(player)?.money ?? 0;
    /// <summary>
    /// Not bounded here. Money is clamped to the range 0 to 999 when a slot is read, so 1005 in
    /// memory comes back as 999.
    /// </summary>
    public void AddCurrency(PlayerId player, int value) => inventories.GetPlayer(player)?.money += value;

    public bool HasNewPurchase(PlayerId player) => inventories.Of(player).Any(inventory => inventory.newPurchase);

    public void ResetHasNewPurchase(PlayerId player)
    {
        foreach (var inventory in inventories.Of(player))
            inventory.newPurchase = false;
    }

    /// <summary>
    /// Any gives the sum, so 3 and 4 deaths make 7. Die needs one player and counts nothing for
    /// Any.
    /// </summary>
    public int DeathCount(PlayerId player) => statictics.Of(player).Sum(stat => stat.numDeaths);
    public void Die(PlayerId player) => statictics.GetPlayer(player)?.numDeaths += 1;

    /// <summary>
    /// Any gives the higher of the two. DefaultIfEmpty makes it 0 for a PlayerId that is neither
    /// player, where Max would throw on an empty sequence.
    /// </summary>
    public int GetNumParriesInRow(PlayerId player) => statictics.Of(player).Select(stat => stat.numParriesInRow).DefaultIfEmpty().Max();
    public void SetNumParriesInRow(PlayerId player, int parries) => statictics.GetPlayer(player)?.numParriesInRow = parries;

    public MapData GetMapData(Scenes map)
    {
        // Asking for a map not seen before adds it, so the caller gets a live entry that is saved
        // with the slot, never null.
        var data = mapDataManager.mapData.Find(data => data.mapId == map);
        if (data is null)
            mapDataManager.mapData.Add(data = new() { mapId = map });
        return data;
    }

    public PlayerLevelDataObject GetLevelData(Levels levelID)
    {
        // Adds a missing level, since a stored list may lack some. The checks below come through
        // here, so even a question can add an entry.
        var data = levelDataManager.levelObjects.Find(data => data.levelID == levelID);
        if (data is null)
            levelDataManager.levelObjects.Add(data = new() { levelID = levelID });
        return data;
    }

    public bool CheckLevelCompleted(Levels level) => GetLevelData(level).completed;

    public int CountLevelsCompleted(Levels[] levels) => levels.Count(CheckLevelCompleted);
    /// <summary>
    /// True for an empty array, while the count above is then 0.
    /// </summary>
    public bool CheckLevelsCompleted(Levels[] levels) => levels.All(CheckLevelCompleted);

    public int CountLevelsHaveMinGrade(Levels[] levels, LevelScoringData.Grade minGrade) =>
        levels.Count(level => HasGrade(level, minGrade));

    public bool CheckLevelsHaveMinGrade(Levels[] levels, LevelScoringData.Grade minGrade) =>
        levels.All(level => HasGrade(level, minGrade));

    public int CountLevelsHaveMinDifficulty(Levels[] levels, Level.Mode minDifficulty) =>
        levels.Count(level => IsBeaten(level, minDifficulty));

    public bool CheckLevelsHaveMinDifficulty(Levels[] levels, Level.Mode minDifficulty) =>
        levels.All(level => IsBeaten(level, minDifficulty));

    /// <summary>Each of the Devil's players signs one, but not after a win on Easy.</summary>
    public int MissingContracts => Level.companyLevels.Length - CountLevelsHaveMinDifficulty(Level.companyLevels, Level.Mode.Normal);

    public int NumCoinsCollected => coinManager.NumCoinsCollected;

    public int GetNumCoinsCollectedInLevel(Levels level) => coinManager.LevelsAndCoins.Find(coins => coins.level == level)?.Count ?? 0;

    public bool GetCoinCollected(string coinID) => coinManager.GetCoinCollected(coinID);

    /// <summary>
    /// levelCoinManager isn't marked for Json, so these coins are gone if the slot is unloaded
    /// before ApplyLevelCoins.
    /// </summary>
    public void SetLevelCoinCollected(string coinID, bool collected, PlayerId player) =>
        levelCoinManager.SetCoinValue(coinID, collected, player);

    public void ResetLevelCoinManager() => levelCoinManager = new();

    public void ApplyLevelCoins()
    {
        // Must run while the level is still in the world, since SetCoinValue looks up a new coin's
        // place there. Both players get 1 for each collected coin, whoever found it: 3 coins bring
        // 3 to each. The reset at the end keeps a second call from paying again.
        foreach (var coin in levelCoinManager.coins)
        {
            coinManager.SetCoinValue(coin.coinID, coin.collected, coin.player);
            if (coin.collected)
                foreach (var inventory in inventories.Of(PlayerId.Any))
                    inventory.money++;
        }
        ResetLevelCoinManager();
    }

    /// <summary>100 for everything on Normal, 200 for everything on Hard.</summary>
    public float GetCompletionPercentage()
    {
        // The terms add up per level: a boss won on Easy gives 1.5, on Normal 3.5 and on Hard 8.5.
        // Coins give half a point each, so 40 make 20, and supers count for player one alone.
        var bosses = Level.companyLevels;
        return 1.5f * CountLevelsCompleted(bosses)
            + 2 * CountLevelsHaveMinDifficulty(bosses, Level.Mode.Normal)
            + 5 * CountLevelsHaveMinDifficulty(bosses, Level.Mode.Hard)
            + 1.5f * CountLevelsCompleted(Level.platformingLevels)
            + 0.5f * NumCoinsCollected
            + 1.5f * NumSupers(PlayerId.PlayerOne)
            + Final(Levels.VizePalaceMain, 3, 7)
            + Final(Levels.Devil, 4, 8);

        // Both parts add up as well: the Devil gives 4, or 4 + 8 = 12 when beaten on Hard.
        float Final(Levels level, float won, float wonOnHard) =>
            (CheckLevelCompleted(level) ? won : 0) + (IsBeaten(level, Level.Mode.Hard) ? wonOnHard : 0);
    }

    /// <summary>
    /// A level not yet won holds the default grade, value 0, which would meet a minimum of that
    /// value, so completed is asked first.
    /// </summary>
    private bool HasGrade(Levels level, LevelScoringData.Grade grade) =>
        GetLevelData(level) is { completed: true } data && data.grade >= grade;

    /// <summary>
    /// Modes compare by their order in the enum, so a win on Hard also counts for Normal.
    /// </summary>
    private bool IsBeaten(Levels level, Level.Mode difficulty) =>
        GetLevelData(level) is { completed: true } data && data.difficultyBeaten >= difficulty;
}
