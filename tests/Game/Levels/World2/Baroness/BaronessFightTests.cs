using Castle = Game.BaronessLevelCastle;
using Servant = Game.BaronessLevelCastle.BossPossibility;

namespace Game.Tests;

public sealed class BaronessFightTests : LevelTests<BaronessHints>
{
    private static BaronessLevel Fight => (BaronessLevel)Level.Current!;

    private static Castle Box => Fight.castle;

    public static TheoryData<Servant, Level.Mode> Lots
    {
        get
        {
            var lots = new TheoryData<Servant, Level.Mode>();
            foreach (var servant in Enum.GetValues<Servant>())
                foreach (var mode in Enum.GetValues<Level.Mode>().Where(mode => (servant, mode) != (Servant.Cupcake, Level.Mode.Easy)))
                    lots.Add(servant, mode);
            return lots;
        }
    }

    [Theory]
    [MemberData(nameof(Lots))]
    public void EveryServantIsBeatenAndLeavesNothingBehind(Servant servant, Level.Mode mode)
    {
        using var play = Meet(servant, Casting with { Mode = mode });
        var first = Box.CURRENT_MINI_BOSS!;
        Assert.True(play.PlayUntil(() => !first.IsAlive, 120), play.Report);
        Assert.InRange(Fight.timeline!.damage, Box.HealthOf(servant), Box.HealthOf(servant) + 40);
        play.Play(4);
        Assert.Null(World.Find<BaronessLevelJawbreakerMini>());
        Assert.Empty(play.Complaints);
    }

    [Theory]
    [InlineData(Servant.Gumball)]
    [InlineData(Servant.Waffle)]
    [InlineData(Servant.CandyCorn)]
    [InlineData(Servant.Cupcake)]
    [InlineData(Servant.Jawbreaker)]
    public void NeitherCornerIsSafe(Servant servant)
    {
        foreach (var side in new[] { -1, 1 })
        {
            using var play = Meet(servant, Casting with { IsIdle = true });
            play.Play(4);
            var (hits, x) = (HitsOf(play), side < 0 ? Fight.Left : Fight.Right);
            PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.SetPosition(x: x);
            Assert.True(play.PlayUntil(() => HitsOf(play) >= hits + 3, 120), $"Too little reaches {x}");
        }
    }

    [Fact]
    public void AFootmanIsSeenBeforeHeReachesWhoeverWaitsAtTheGate()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Box.StopAllRoutines();
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.SetPosition(x: Fight.Right);
        play.Play(3);
        Box.greenJellyTemplate.CopyAt(Box.emergePoint.Position2D).Init(Fight.properties.CurrentState.jellybeans);
        Assert.False(play.PlayUntil(() => HitsOf(play) > 0, 0.4f));
        Assert.True(play.PlayUntil(() => HitsOf(play) > 0, 0.5f));
    }

    [Fact]
    public void EasyDrawsThreeWithoutTheCookAndEndsEvenIfTheLastFallsInTheGate()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Easy, IsIdle = true });
        Assert.Equal(3, Fight.PICKED_BOSSES.Except([Servant.Cupcake]).Count());
        Fight.PICKED_BOSSES[2] = Servant.Jawbreaker;
        StrikeServantsUntil(play, Castle.State.EasyFinal);
        Assert.Null(Box.CURRENT_MINI_BOSS);
        Hit(Box.baronessPhase1, 400);
        Assert.True(Level.Won);
    }

    [Fact]
    public void TheCastleMovesTheBarAndMayFallBeforeItCrawls()
    {
        using var play = Begin(Casting with { IsIdle = true });
        StrikeServantsUntil(play, Castle.State.ChaseIntro);
        play.Play(1.1f);
        var before = Fight.timeline!.damage;
        Hit(Box, 430);
        play.Play(3);
        Assert.Equal((true, before + 430), (Level.Won, Fight.timeline.damage));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void TheClothDragsAnIdlePlayerIntoTheCastleAndItsSweetsDoNotPileUp()
    {
        using var play = Begin(Casting with { IsIdle = true });
        StrikeServantsUntil(play, Castle.State.Chase);
        (Box.baronessPhase1.baronessFollowProjectile.HurtsOnTouch, Box.peppermintTemplate.HurtsOnTouch) = (false, false);
        Assert.True(play.PlayUntil(() => PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.Position.X > 300, 12));
        var hits = HitsOf(play);
        Assert.True(play.PlayUntil(() => HitsOf(play) > hits, 3));
        play.Play(60);
        Assert.InRange(World.Find<BaronessLevelForegroundChange>()!.transform.Children.Count, 1, 6);
    }

    [Fact]
    public void TheWaffleDiesOnlyWhenSheIsWhole()
    {
        using var play = Meet(Servant.Waffle, Casting with { IsIdle = true });
        var maid = (BaronessLevelWaffle)Box.CURRENT_MINI_BOSS!;
        Assert.True(play.PlayUntil(() => maid.straightPieces[0].Distance > 400, 12));
        Hit(maid, 1000);
        Assert.True(play.PlayUntil(() => maid.state == BaronessLevelWaffle.State.Move, 3));
        Assert.False(maid.isDying);
        Hit(maid, 1);
        Assert.True(maid.isDying);
    }

    [Fact]
    public void AThrownHeadGivesUpAndLeaves()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Box.StopAllRoutines();
        Box.baronessPhase1.FireFinalProjectile();
        var head = World.Find<BaronessLevelFollowingProjectile>()!;
        Assert.False(play.PlayUntil(() => !head.IsAlive, 6));
        Assert.True(play.PlayUntil(() => !head.IsAlive || head.transform.Position2D.Length() > 900, 4));
    }

    private static Performance Meet(Servant servant, Casting casting)
    {
        var play = Begin(casting);
        Fight.PICKED_BOSSES[0] = servant;
        Fight.PICKED_BOSSES[1] = Servant.CandyCorn;
        play.PlayUntil(() => Box.CURRENT_MINI_BOSS is not null, 10);
        return play;
    }

    private static void StrikeServantsUntil(Performance play, Castle.State state) => Assert.True(play.PlayUntil(() =>
    {
        if (Box.CURRENT_MINI_BOSS is { } servant)
            Hit(servant, 100);
        return Box.state == state;
    }, 90));

    private static int HitsOf(Performance play) => play.Hits.Values.Sum();

    private static void Hit(Component target, float damage) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
}
