/*
 * Checks when a coin taken in a level turns into money and into a tick in the save. Both tests
 * walk the same path: a coin is put near the player, frames pass until it is taken, and
 * LevelCoin.OnLevelComplete settles what was gathered. The save slot is static state that outlasts
 * a test, so the constructor and Dispose both clear it.
 */
namespace Game.Tests;

public sealed class LevelCoinTests : ArenaTest
{
    private const Levels Forest = Levels.Platforming_Level_1_1;

    public LevelCoinTests() => PlayerData.ClearSlot(PlayerData.CurrentSaveFileIndex);

    public override void Dispose()
    {
        PlayerData.ClearSlot(PlayerData.CurrentSaveFileIndex);
        base.Dispose();
    }

    private static int Money => PlayerData.Data.GetCurrency(PlayerId.PlayerTwo);

    [Fact]
    public void ACoinCountsOnlyOnceAndOnlyInALevelThatIsWon()
    {
        // OnLevelStart throws away what was taken before it, so completing the level right
        // afterwards pays nothing.
        Take();
        LevelCoin.OnLevelStart();
        LevelCoin.OnLevelComplete();
        Assert.Equal(0, Money);

        Take();
        LevelCoin.OnLevelComplete();
        Assert.Equal(1, Money);

        // The third coin bears the name of the one already paid for, so the balance stays at 1.
        Take();
        LevelCoin.OnLevelComplete();
        Assert.Equal(1, Money);

        static void Take()
        {
            // 99 units is still within reach of the player, while the 101 used in the other test
            // is not.
            var coin = Coin("Coin", away: 99);
            Until(() => !coin.IsAlive, 40);
        }
    }

    /// <summary>
    /// The sixth coin pays 1 like the others but gets no tick, hence a count of 0.
    /// </summary>
    [Theory]
    [InlineData(1, true, false, 1)]
    [InlineData(5, false, true, 1)]
    [InlineData(6, false, false, 0)]
    public void TheSaveTicksACoinOffByItsPlace(int taken, bool first, bool fifth, int count)
    {
        Place(new Keeper());
        for (var place = 1; place <= 6; place++)
            Coin($"Coin {place}", away: place == taken ? 0 : 101);
        Frames(2);
        // Touching the coin leaves the save as it was; the tick is written on completion.
        Assert.Equal(0, PlayerData.Data.GetNumCoinsCollectedInLevel(Forest));

        LevelCoin.OnLevelComplete();
        var ticks = PlayerData.Data.coinManager.LevelsAndCoins.Single(entry => entry.level == Forest);
        Assert.Equal((first, fifth, count, 1), (ticks.Coin1Collected, ticks.Coin5Collected, ticks.Count, Money));
    }

    private static SceneObject Coin(string name, float away) => World.Add(LevelCoin.At(name, One.center.X + away, One.center.Y));

    private sealed class Keeper : Component, ICoinKeeper
    {
        public Levels CurrentLevel => Forest;

        public List<CoinPositionAndID> LevelCoinsIDs { get; } = [];
    }
}
