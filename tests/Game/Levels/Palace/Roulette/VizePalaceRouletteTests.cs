/*
 * Checks the dancer of the roulette room: where her twirl begins and ends, how far it reaches, and
 * how long a parried counter carries the player. The tests wait for her states or for the
 * counters, and compare positions and times with fixed numbers.
 */
using static Game.VizePalaceRouletteLevelRoulette;

namespace Game.Tests;

public sealed class VizePalaceRouletteTests : RoomTests<VizePalaceRouletteHints>
{
    [Fact]
    public void FiveCrossingsEndOnTheLeftAndTheRainIsMirroredThere()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Hard, IsIdle = true });
        var dancer = World.Find<VizePalaceRouletteLevelRoulette>()!;
        Assert.True(play.PlayUntil(() => dancer.state == State.Twirl, 20));
        // Expects false: for a whole second she must not leave 490. From there an odd number of
        // crossings ends on the other side, at -630.
        Assert.False(play.PlayUntil(() => dancer.transform.Position.X != 490, 1));
        Assert.True(play.PlayUntil(() => dancer.state == State.Marble, 20));
        Assert.Equal(-630, dancer.transform.Position.X);

        Assert.True(play.PlayUntil(static () => World.Find<VizePalaceRouletteLevelMarble>() is not null, 5));
        var columns = World.FindAll<VizePalaceRouletteLevelMarble>().Select(static marble => MathF.Round(marble.transform.Position.X));
        // These are the mirror images of 410 and -615. Sorting them makes the order of creation
        // irrelevant.
        Assert.Equal([-410, 615], columns.Order());
        Assert.True(play.PlayUntil(() => dancer.state == State.Twirl, 10));
        Assert.Empty(World.FindAll<VizePalaceRouletteLevelMarble>());
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void TwirlReachesWhoeverDucksInACorner(int side)
    {
        using var play = Begin(Casting with { IsIdle = true });
        var dancer = World.Find<VizePalaceRouletteLevelRoulette>()!;
        var corner = side * (Level.Current!.Right - 25);
        // Half the width of her feet: the largest X among the points at height 0, while all other
        // points count as 0.
        var feet = dancer.Get<PolygonCollider>()!.Points.Max(static point => point.Y == 0 ? point.X : 0);
        // 25 is half the width of the ducking player, so this distance means that her feet touch
        // him.
        Assert.True(play.PlayUntil(() => MathF.Abs(dancer.Get<Collider>()!.Bounds.Center.X - corner) < 25 + feet, 20));
        Assert.Equal(dancer.figure.Position.X, dancer.Get<Collider>()!.Bounds.Center.X, 0.1f);
    }

    [Fact]
    public void CounterCarriesAboveTheDancerForItsTimeAndNoLonger()
    {
        using var play = Begin(Casting);
        var player = PlayerManager.GetPlayer(PlayerId.PlayerOne)!;
        var counters = World.FindAll<VizePalaceRouletteLevelPlatform>();
        Assert.True(play.PlayUntil(() => counters.Any(static counter => !counter.IsUp), 30));
        // Single also proves that only one counter is flat. The time is taken here, when it turns.
        var (flat, since) = (counters.Single(static counter => !counter.IsUp), Level.Current!.LevelTime);
        Assert.True(play.PlayUntil(() => player.transform.Parent == flat.platform.Transform, 1.5f));
        Assert.True(player.transform.Position.Y > World.Find<VizePalaceRouletteLevelRoulette>()!.Get<Collider>()!.Bounds.MaxY);

        play.Troupe.IsIdle = true;
        // A second parry on the flat counter must not prolong its time: it still rises 2.2 seconds
        // after it first turned, and the player drops.
        flat.FinishParry(player);
        Assert.True(play.PlayUntil(() => flat.IsUp, 3));
        Assert.Equal(2.2f, Level.Current.LevelTime - since, 0.1f);
        Assert.True(play.PlayUntil(() => player.transform.Position.Y < -100, 1));
    }
}
