/*
 * Checks the host's fight on the board: the spacing of his marches, that an idle player loses
 * wherever he stands, and where his head can be hit. Each test gets its performance from
 * BeginTheFight, which lets the body roll the die and then leaves the player idle, and disposes of
 * it at the end.
 */
namespace Game.Tests;

public sealed class BoardTests : LevelTests<BoardHints>
{
    [Theory]
    [InlineData(Level.Mode.Normal, 12)]
    [InlineData(Level.Mode.Hard, 16)]
    public void MarchComesFromOneWingInStepAndPinkCardsOutliveAParry(Level.Mode mode, int count)
    {
        using var play = BeginTheFight(Casting with { Mode = mode });
        var march = new List<VizePalaceMainLevelCard>();
        play.PlayUntil(() =>
        {
            // Adds only cards not seen before, so the list keeps the order in which they appeared,
            // even for cards that are gone by the end.
            march.AddRange(World.FindAll<VizePalaceMainLevelCard>().Except(march).ToArray());
            return World.Find<VizePalaceMainLevelZozoDire>()!.animator!.IsIn("Deal_End");
        });
        Assert.Equal(count, march.Count);
        march.RemoveAll(static card => !card.IsAlive);
        // Multiplying by the scale makes the gap positive for either direction: with scale -1, a
        // first card at 0 and a second at 120 give 120. Cards that are gone were dropped first, as
        // they have no place in the row.
        Assert.All(march.Zip(march.Skip(1)), static pair => Assert.InRange(
            (pair.First.transform.Position.X - pair.Second.transform.Position.X) * pair.First.transform.LocalScale.X, 115, 138));

        var pink = march.FindLast(static card => card.CanParry)!;
        pink.OnParry(PlayerManager.GetPlayer(PlayerId.PlayerOne)!);
        play.Play(0.3f);
        Assert.True(pink is { IsAlive: true, dead: false, CanParry: true });
    }

    [Theory]
    [InlineData(-610)]
    [InlineData(0)]
    [InlineData(610)]
    public void NoPlaceOnTheTableIsSafe(float x)
    {
        // Mortality is switched on only after the roll, so the 40 seconds measure the fight alone.
        using var play = BeginTheFight(Casting);
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.SetPosition(x: x);
        play.Troupe.IsMortal = true;
        Assert.True(play.PlayUntil(() => play.IsLost, 40), play.Report);
        play.Play(3);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void HisHeadTakesHitsWhereverHeLeans()
    {
        using var play = BeginTheFight(Casting);
        var host = World.Find<VizePalaceMainLevelZozoDire>()!;
        // The side turns both leans into the same range: a head at -90 during Deal_Left counts as
        // 90. The 0.3 seconds let him get into the pose.
        foreach (var (state, side) in new[] { ("Deal_Left", -1), ("Deal_Right", 1) })
        {
            Assert.True(play.PlayUntil(() => host.animator!.IsIn(state), 30));
            play.Play(0.3f);
            var head = host.Get<Collider>()!.Bounds;
            Assert.InRange(head.Center.X * side, 30, 150);
            Assert.True(head.MinY > Level.Current!.Ground + 115);
        }
    }

    private static Performance BeginTheFight(Casting casting)
    {
        var play = Begin(casting);
        Assert.True(play.PlayUntil(static () => World.Find<VizePalaceMainLevelVize>() is null, 30), play.Report);
        Assert.Equal(1, play.Health);
        // Must come after the die has gone, since an idle player would never roll it and the fight
        // would not begin.
        play.Troupe.IsIdle = true;
        return play;
    }
}
