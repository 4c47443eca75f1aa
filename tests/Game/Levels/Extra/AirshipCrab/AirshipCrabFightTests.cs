/*
 * Checks the crab's gems: how long parried ones stay away, when he opens and shuts, and that the
 * gems keep to the deck. Both tests start from WithAllGems, which wounds him until four gems fly.
 */
namespace Game.Tests;

public sealed class AirshipCrabFightTests : FairFightTests<AirshipCrabHints>
{
    private static AirshipCrabLevelCrab Crab => World.Find<AirshipCrabLevelCrab>()!;

    private static List<AirshipCrabLevelGems> Flying => World.FindAll<AirshipCrabLevelGems>().FindAll(static gem => gem.moving);

    [Fact]
    public void HeOpensOnlyIfNoParryComesTooLate()
    {
        using var play = WithAllGems();
        Flying.Take(3).ToList().ForEach(Parry);
        // Gems parried short of the full set come back between 4 and 4.4 seconds later, and he
        // stays closed.
        play.Play(4);
        Assert.Single(Flying);
        play.Play(0.4f);
        Assert.Equal((4, AirshipCrabLevelCrab.State.Closed), (Flying.Count, Crab.state));

        // Flying is read once here, so the loop keeps its four gems as they are parried. The gaps
        // of 3.5 seconds stay under the limit, though the first and last parry lie 10.5 seconds
        // apart: each parry starts the wait anew.
        foreach (var gem in Flying)
        {
            play.Play(3.5f);
            Assert.False(Crab.crabHitBox.IsActiveAndEnabled);
            Parry(gem);
        }
        // He is open 9.9 seconds after the last parry and shut, with a gem out again, at 10.2.
        play.Play(9.9f);
        Assert.Equal((true, -80, 0), (Crab.crabHitBox.IsActiveAndEnabled, Crab.transform.Position.Y, Flying.Count));
        play.Play(0.3f);
        Assert.Equal((false, -200, 1), (Crab.crabHitBox.IsActiveAndEnabled, Crab.transform.Position.Y, Flying.Count));
    }

    [Fact]
    public void NoGemLeavesTheDeck()
    {
        using var play = WithAllGems();
        Assert.False(play.PlayUntil(() => Flying.Exists(IsOverboard), 30));

        static bool IsOverboard(AirshipCrabLevelGems gem) => gem.transform.Position is { X: < -640 or > 640 } or { Y: < -200 or > 360 };
    }

    private static Performance WithAllGems()
    {
        var play = Begin(Casting with { IsIdle = true });
        Level.Current!.Tuning!.DealDamage(560);
        Assert.True(play.PlayUntil(() => Flying.Count == 4, 5));
        play.Play(1);
        return play;
    }

    private static void Parry(AirshipCrabLevelGems gem) => gem.OnParryPostPause(PlayerManager.GetPlayer(PlayerId.PlayerOne)!);
}
