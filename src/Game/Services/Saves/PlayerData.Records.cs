/*
 * Holds the parts of one save slot as plain classes: loadouts, inventories, coins, maps, level
 * results and statistics. Json stores their fields by name, and the initializers serve both as a
 * new slot's state and as the fallback for what a text lacks. What is kept per player goes through
 * PerPlayer. A few rules sit next to the data: KeepWhatFits mends a loadout after reading, Buy
 * guards the money, and SetCoinValue records a coin by its ID and by its place in the level.
 */
namespace Game;

public sealed partial class PlayerData
{
    // An id that a newer game wrote becomes this one, which nobody asks for.
    private const Levels UnknownLevel = (Levels)(-1);

    /// <summary>One record for each player.</summary>
    public abstract class PerPlayer<T>
        where T : class, new()
    {
        public T playerOne = new();
        public T playerTwo = new();

        public T? GetPlayer(PlayerId player)
        {
            // Any falls through to the warning and null, so callers who mean both players use Of.
            if (player == PlayerId.PlayerOne)
                return playerOne;
            if (player == PlayerId.PlayerTwo)
                return playerTwo;
            Log.Warning($"Player '{player}' not yet configured!");
            return null;
        }

        /// <summary>Of one player, or of both if it may be any.</summary>
        public T[] Of(PlayerId player) =>
            player == PlayerId.Any ? [playerOne, playerTwo] : GetPlayer(player) is { } one ? [one] : [];
    }

    public sealed class PlayerLoadouts : PerPlayer<PlayerLoadouts.PlayerLoadout>
    {
        /// <summary>
        /// For anything but one of the two players this is a new loadout that belongs to no slot,
        /// so changes to it are not stored.
        /// </summary>
        public PlayerLoadout GetPlayerLoadout(PlayerId player) => GetPlayer(player) ?? new();

        public sealed class PlayerLoadout
        {
            public Weapon primaryWeapon = Weapon.level_weapon_peashot;
            public Weapon secondaryWeapon = Weapon.None;
            public Super super = Super.None;
            public Charm charm = Charm.None;

            /// <summary>
            /// Unlike the fields above, these properties are not stored, as Json skips their
            /// private backing fields. After loading they are false.
            /// </summary>
            public bool HasEquippedSecondaryRegularWeapon { get; set; }
            public bool HasEquippedSecondarySHMUPWeapon { get; set; }
            public bool MustNotifySwitchRegularWeapon { get; set; }
            public bool MustNotifySwitchSHMUPWeapon { get; set; }

            /// <summary>A file may name what isn't owned, what only an aeroplane can use, one weapon twice, or none at all.</summary>
            internal void KeepWhatFits(PlayerInventory owned)
            {
                // Comes first because the peashot is the fallback for an empty hand and must then
                // be owned.
                if (!owned._weapons.Contains(Weapon.level_weapon_peashot))
                    owned._weapons.Add(Weapon.level_weapon_peashot);
                // Intersect keeps the order, drops what isn't owned and lists a weapon once. With
                // a plane weapon first and an owned foot weapon second, one hand is left: the
                // second moves up to primary and secondary becomes None. The peashot in both hands
                // likewise ends as peashot and None.
                var hands = new[] { primaryWeapon, secondaryWeapon }.Intersect(owned._weapons).Where(IsForFoot).ToArray();
                primaryWeapon = hands is [var first, ..] ? first : Weapon.level_weapon_peashot;
                secondaryWeapon = hands is [_, var second] ? second : Weapon.None;
                super = owned._supers.Contains(super) && IsForFoot(super) ? super : Super.None;
                charm = owned._charms.Contains(charm) ? charm : Charm.None;

                // Goes by the enum member's name: level_weapon_peashot passes,
                // plane_weapon_peashot and None do not, nor does an undefined value, which prints
                // as a number.
                static bool IsForFoot<T>(T item) => $"{item}".StartsWith("level_", StringComparison.Ordinal);
            }
        }
    }

    public sealed class PlayerInventories : PerPlayer<PlayerInventory>
    {
        public int dummy;
    }

    public sealed class PlayerInventory
    {
        public int money;
        public bool newPurchase;
        public List<Weapon> _weapons = [Weapon.level_weapon_peashot, Weapon.plane_weapon_peashot];
        public List<Super> _supers = [];
        public List<Charm> _charms = [];

        public bool Buy(Weapon weapon) => Buy(_weapons, weapon);
        public bool Buy(Super super) => Buy(_supers, super);
        public bool Buy(Charm charm) => Buy(_charms, charm);

        private bool Buy<T>(List<T> owned, T item)
            where T : struct, Enum
        {
            // The checks come before any change, so a refusal leaves money and list alone. Money
            // equal to the price is enough: 3 for a price of 3 leaves 0.
            var price = WeaponProperties.GetValue(item);
            if (owned.Contains(item) || money < price)
                return false;
            money -= price;
            owned.Add(item);
            newPurchase = true;
            return true;
        }
    }

    public sealed class PlayerCoinManager
    {
        public int dummy;
        public List<PlayerCoinProperties> coins = [];
        public List<LevelAndCoins> LevelsAndCoins = [.. Enum.GetValues<Levels>().Select(level => new LevelAndCoins { level = level })];

        public int NumCoinsCollected => coins.Count(coin => coin.collected);

        public bool GetCoinCollected(string coinID) => coins.Find(coin => coin.coinID == coinID) is { collected: true };

        public void SetCoinValue(string coinID, bool collected, PlayerId player)
        {
            // A known coin just changes its values. A place is ticked and the achievements are
            // looked at when the ID is new to this manager.
            var coin = coins.Find(coin => coin.coinID == coinID);
            if (coin is not null)
            {
                (coin.collected, coin.player) = (collected, player);
                return;
            }
            coins.Add(new() { coinID = coinID, collected = collected, player = player });
            RegisterCoin(coinID);
        }

        /// <summary>Ticks the coin off by its place among those of the running stage or map.</summary>
        private void RegisterCoin(string coinID)
        {
            // FindIndex counts from 0 and gives -1 for an unknown coin, so adding 1 makes the
            // third coin place 3 and an unknown one place 0, which Tick ignores, as it does places
            // above 5. Without a keeper in the world no place is ticked, so a coin must be set
            // while its stage or map is there.
            if (World.Find<ICoinKeeper>() is { } keeper)
                LevelsAndCoins.FindLast(entry => entry.level == keeper.CurrentLevel)
                    ?.Tick(keeper.LevelCoinsIDs.FindIndex(coin => coin.CoinID == coinID) + 1);

            // Both checks ask the slot in play, not this manager, so coins of a level still being
            // played don't count yet.
            var store = OnlineManager.Instance.Interface;
            if (Level.platformingLevels.All(static level => Data.GetNumCoinsCollectedInLevel(level) >= LevelAndCoins.Places))
                store.UnlockAchievement(PlayerId.Any, "FoundAllLevelMoney");
            if (Data.NumCoinsCollected >= LevelCoin.NUM_COINS)
                store.UnlockAchievement(PlayerId.Any, "FoundAllMoney");
        }

        /// <summary>Which of a level's first five coins were found.</summary>
        public sealed class LevelAndCoins
        {
            public const int Places = 5;

            /// <summary>
            /// Stays when the stored level is unknown here; a plain 0 could pass for a real level.
            /// </summary>
            public Levels level = UnknownLevel;
            public bool Coin1Collected;
            public bool Coin2Collected;
            public bool Coin3Collected;
            public bool Coin4Collected;
            public bool Coin5Collected;

            public int Count =>
                new[] { Coin1Collected, Coin2Collected, Coin3Collected, Coin4Collected, Coin5Collected }.Count(collected => collected);

            internal void Tick(int place)
            {
                Coin1Collected |= place == 1;
                Coin2Collected |= place == 2;
                Coin3Collected |= place == 3;
                Coin4Collected |= place == 4;
                Coin5Collected |= place == 5;
            }
        }
    }

    public sealed class PlayerCoinProperties
    {
        public string coinID = "";
        public bool collected;
        public PlayerId player = PlayerId.None;
    }

    public sealed class MapDataManager
    {
        public Scenes currentMap = Scenes.scene_map_world_1;
        public List<MapData> mapData = [];
    }

    public sealed class MapData
    {
        public Scenes mapId;
        public bool sessionStarted;
        public bool hasVisitedDieHouse;
        public bool hasZozoDireDisappeared;
        public Vector3 playerOnePosition;
        public Vector3 playerTwoPosition;
    }

    public sealed class PlayerLevelDataManager
    {
        public int dummy;
        /// <summary>
        /// A stored list replaces this full one and may lack levels, which GetLevelData then adds.
        /// </summary>
        public List<PlayerLevelDataObject> levelObjects =
            [.. Enum.GetValues<Levels>().Select(level => new PlayerLevelDataObject { levelID = level })];
    }

    public sealed class PlayerLevelDataObject
    {
        public Levels levelID = UnknownLevel;
        public bool completed;
        public bool played;
        public LevelScoringData.Grade grade;
        public Level.Mode difficultyBeaten;
        /// <summary>
        /// The largest finite float. Finite matters, because Json would write infinity as 0, which
        /// reads back as an unbeatable time.
        /// </summary>
        public float bestTime = float.MaxValue;
        public int bgmPlayListCurrent;
    }

    public sealed class PlayerStats : PerPlayer<PlayerStat>
    {
        public int dummy;
    }

    public sealed class PlayerStat
    {
        public int numDeaths;
        public int numParriesInRow;
    }
}
