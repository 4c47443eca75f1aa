/*
 * Checks a player's progress in memory, apart from any save file. One half fixes the stored JSON
 * form: its names and order, the round trip, and what becomes of values that make no sense. The
 * other half covers the rules for buying, coins, statistics and the completion percentage. xUnit
 * makes a new instance for each case, so each begins with fresh data.
 */
using System.Text.Json;

namespace Game.Tests;

public class PlayerDataTests
{
    /// <summary>
    /// Order and spelling are both part of the stored form. A key renamed here and in PlayerData
    /// would no longer find what existing saves hold under the old name.
    /// </summary>
    private const string Keys =
        "hasMadeFirstPurchase,hasBeatenAnyBossOnEasy,hasUnlockedFirstSuper,shouldShowShopkeepTooltip,shouldShowTurtleTooltip,"
        + "shouldShowCanteenTooltip,shouldShowForkTooltip,shouldShowKineVizeTooltip,shouldShowMausoleumTooltip,dummy,loadouts,"
        + "_isHardModeAvailable,_isTutorialCompleted,_isFlyingTutorialCompleted,inventories,dialogueState,coinManager,"
        + "unlockedBlackAndWhite,unlocked2Strip,vintageAudioEnabled,pianoAudioEnabled,filter,mapDataManager,levelDataManager,statictics";

    private readonly PlayerData data = new();

    [Fact]
    public void TheStoredFormKeepsItsNamesAndOrder()
    {
        // A fraction, a negative number and a zero, to show how each is written: -2 gets no
        // decimals.
        data.GetMapData(Scenes.scene_map_world_2).playerTwoPosition = new(1.5f, -2, 0);
        var text = Json.Write(data);
        using var stored = JsonDocument.Parse(text);

        Assert.Equal(Keys, NamesIn(stored.RootElement));
        Assert.Equal("dummy,playerOne,playerTwo", NamesIn(stored.RootElement.GetProperty("inventories")));
        Assert.Contains("""{"primaryWeapon":1456773641,"secondaryWeapon":2147483647,"super":2147483647,"charm":2147483647}""", text);
        Assert.Contains(""""playerTwoPosition":{"x":1.5,"y":-2,"z":0}"""", text);
        Assert.Contains(""""_weapons":[1456773641,1457006169],"_supers":[],"_charms":[]"""", text);
        Assert.Contains(""""levelObjects":[{"levelID":0,"completed":false,"played":false,"grade":0,"""", text);
        Assert.Contains(""""bestTime":3.4028235E+38,"bgmPlayListCurrent":0},{"levelID":1,"""", text);
        // Reading and writing again must give the same text, so nothing is lost or reordered on
        // the way.
        Assert.Equal(text, Json.Write(Json.Read<PlayerData>(text)!));

        static string NamesIn(JsonElement record) => string.Join(',', record.EnumerateObject().Select(entry => entry.Name));
    }

    /// <summary>
    /// The rows go from missing entries through nulls, unknown numbers and wrong types to numbers
    /// out of range. One bad value must neither throw nor spoil the values beside it.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"loadouts":null,"inventories":{"playerOne":null},"coinManager":{"coins":null},"dialogueState":null}""")]
    [InlineData("""{"loadouts":{"playerOne":{"primaryWeapon":5}},"inventories":{"playerOne":{"_weapons":[1456773641,5,1457006169]}}}""")]
    [InlineData("""{"loadouts":3,"inventories":{"playerOne":{"money":0.5,"_charms":{}}},"coinManager":[],"dialogueState":{}}""")]
    [InlineData("""{"mapDataManager":{"currentMap":48},"levelDataManager":{"levelObjects":[null,{"levelID":4}]},"new":[1]}""")]
    public void WhatMakesNoSenseKeepsItsDefault(string text)
    {
        var read = Json.Read<PlayerData>(text)!;
        // Must get past the null entry that the last row puts among the levels.
        read.GetLevelData(Levels.Tutorial);

        var loadout = read.Loadouts.GetPlayerLoadout(PlayerId.PlayerOne);
        Assert.Equal((Weapon.level_weapon_peashot, Charm.None), (loadout.primaryWeapon, loadout.charm));
        // From the stored list 1456773641, 5, 1457006169 the unknown 5 is dropped, which leaves
        // two, as many as a fresh player has.
        Assert.Equal(2, read.NumWeapons(PlayerId.PlayerOne));
        Assert.Equal(Scenes.scene_map_world_1, read.CurrentMap);
        Assert.Equal(0, read.GetCompletionPercentage());
        Assert.Equal(0, read.NumCoinsCollected);
        Assert.Equal("", read.dialogueState);
    }

    [Fact]
    public void OneBadNumberDoesNotStopASave()
    {
        // JSON has no number for NaN. It is stored as 0, and the 2 beside it survives.
        data.CurrentMapData.playerOnePosition = new(float.NaN, 2, 0);
        Assert.Equal(new(0, 2, 0), Json.Read<PlayerData>(Json.Write(data))!.CurrentMapData.playerOnePosition);
    }

    [Fact]
    public void BuyingTakesMoneyOnce()
    {
        data.AddCurrency(PlayerId.PlayerOne, 7);

        // Refused although there is money enough, because a fresh player owns this weapon already.
        Assert.False(data.Buy(PlayerId.PlayerOne, Weapon.level_weapon_peashot));
        Assert.True(data.Buy(PlayerId.PlayerOne, Weapon.level_weapon_homing));
        // Too dear for what the first purchase has left. The charm then takes the rest, so the two
        // together cost exactly 7.
        Assert.False(data.Buy(PlayerId.PlayerOne, Weapon.level_weapon_charge));
        Assert.True(data.Buy(PlayerId.PlayerOne, Charm.charm_smoke_dash));

        Assert.Equal(0, data.GetCurrency(PlayerId.PlayerOne));
        // Any asks whether at least one of the two owns it, and player one does.
        Assert.True(data.IsUnlocked(PlayerId.Any, Weapon.level_weapon_homing));
        Assert.False(data.IsUnlocked(PlayerId.PlayerTwo, Weapon.level_weapon_homing));
        Assert.True(data.HasNewPurchase(PlayerId.Any));
    }

    [Fact]
    public void CoinsCountOnceTheLevelIsWon()
    {
        // Collected in an attempt that is then reset, so this coin must not count later.
        data.SetLevelCoinCollected("lost", true, PlayerId.PlayerOne);
        data.ResetLevelCoinManager();
        data.SetLevelCoinCollected("found", true, PlayerId.PlayerTwo);
        data.SetLevelCoinCollected("seen", false, PlayerId.None);
        Assert.False(data.GetCoinCollected("found"));

        data.ApplyLevelCoins();

        // One coin counts, "found": it was neither reset nor marked as not collected. Player two
        // picked it up, yet both players are paid 1.
        Assert.Equal((1, 1, 1), (data.NumCoinsCollected, data.GetCurrency(PlayerId.PlayerOne), data.GetCurrency(PlayerId.PlayerTwo)));
    }

    [Fact]
    public void StatisticsOfAnyPlayerCombineBoth()
    {
        using var log = new LogListener();
        data.Die(PlayerId.PlayerOne);
        data.Die(PlayerId.PlayerTwo);
        data.SetNumParriesInRow(PlayerId.PlayerTwo, 4);
        // Deaths add up, 1 + 1 = 2, while player two's row of 4 counts though player one has none.
        Assert.Equal((2, 4), (data.DeathCount(PlayerId.Any), data.GetNumParriesInRow(PlayerId.Any)));

        // Any can be asked about but not written to: the death is dropped with a warning, and the
        // sum stays 2.
        data.Die(PlayerId.Any);
        Assert.Equal(2, data.DeathCount(PlayerId.Any));
        Assert.Equal(["Warning: Player 'Any' not yet configured!"], log.Lines);
    }

    [Theory]
    [InlineData(Level.Mode.Normal, 100)]
    [InlineData(Level.Mode.Hard, 200)]
    public void EverythingDoneIsAFullCard(Level.Mode mode, float expected)
    {
        // The values are set on what GetLevelData returns, so it has to hand out the stored record
        // itself.
        foreach (var level in Enum.GetValues<Levels>())
            (data.GetLevelData(level).completed, data.GetLevelData(level).difficultyBeaten) = (true, mode);
        // Forty different ids, "0" to "39", because the coins are told apart by id.
        for (var coin = 0; coin < 40; coin++)
            data.coinManager.SetCoinValue($"{coin}", true, PlayerId.PlayerOne);
        foreach (var super in new[] { Super.level_super_beam, Super.level_super_ghost, Super.level_super_invincible })
            data.Gift(PlayerId.PlayerOne, super);

        Assert.Equal(expected, data.GetCompletionPercentage());
    }
}
