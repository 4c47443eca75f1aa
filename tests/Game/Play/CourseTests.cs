namespace Game.Tests;

/// <summary>What every run-and-shoot stage must stand besides: its five coins can be had, and it can be walked without a kill.</summary>
public abstract class CourseTests<THints> : LevelTests<THints>
    where THints : CourseHints, new()
{
    private const int Coins = 5;

    [Fact]
    public void CanBeFinishedWithoutAKill()
    {
        using var play = Begin(Casting with { Hints = static () => new THints { IsPeaceful = true } });
        Finish(play);
        Assert.Equal(LevelScoringData.Grade.P, Level.Grade);
    }

    protected override void AfterVictory(Performance play)
    {
        var stage = PlatformingLevel.Current!;
        Assert.Equal(Coins, stage.LevelCoinsIDs.DistinctBy(static coin => coin.CoinID).Count());
        PlayerData.Unload();
        Assert.All(stage.LevelCoinsIDs, static coin => Assert.True(PlayerData.Data.GetCoinCollected(coin.CoinID), "Left behind"));
        Assert.Equal((Coins, Coins), (PlayerData.Data.GetNumCoinsCollectedInLevel(stage.CurrentLevel), Level.ScoringData!.coinsCollected));
    }
}
