using System.Reflection;

namespace Game.Tests;

/// <summary>The road as two, whose fights are won by a shortcut: with the marks for which turtle and fork give their filters.</summary>
[PlaysLong]
public sealed class WholeRoadAsTwoTests : WholeRoad
{
    [Fact]
    public void LeadsFromAnEmptySlotToBothEndings()
    {
        Walk(players: 2);
        Assert.True(Slot is { unlockedBlackAndWhite: true, unlocked2Strip: true });
    }

    /// <summary>A fine fight, all coins found, over at once.</summary>
    protected override void Win(Levels id)
    {
        Until(() => Level.Current is { Started: true } level && level.CurrentLevel == id, Minute);
        for (var parry = 0; parry < 4; parry++)
            PlayerManager.GetPlayer(PlayerId.PlayerOne)!.stats.OnParry();
        foreach (var coin in World.FindAll<LevelCoin>(inactiveToo: true))
            coin.Collect(PlayerId.PlayerOne);
        Level.ScoringData!.superMeterUsed = 6;
        if (World.Find<PlatformingLevelExit>() is { } exit)
            exit.transform.SetPosition(x: -100_000);
        else
            typeof(Level).GetMethod("zHack_OnWin", BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(Level.Current, null);
    }
}
