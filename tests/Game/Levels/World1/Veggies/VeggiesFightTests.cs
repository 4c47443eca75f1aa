namespace Game.Tests;

public sealed class VeggiesFightTests() : FairFightTests<VeggiesHints>(mostTries: 4, everyCast: true)
{
    [Theory]
    [InlineData(Level.Mode.Easy, 900, new[] { 0.5f })]
    [InlineData(Level.Mode.Normal, 1235, new[] { 0.70850205f, 0.38542509f })]
    [InlineData(Level.Mode.Hard, 1300, new[] { 0.6923077f, 0.36615384f })]
    public void TheDeathScreenMeasuresTheWholeRow(Level.Mode mode, float health, float[] marks)
    {
        using var play = Begin(Casting with { Mode = mode });
        var level = Level.Current!;
        Assert.Equal(health, level.timeline!.health);
        Assert.Equal(marks, level.timeline.events.Select(mark => mark.percentage), (a, b) => MathF.Abs(a - b) < 1e-5f);
        Assert.Equal("VeggiesQuotePotato", level.BossQuote);
        Finish(play);
        Assert.InRange(level.timeline.damage, health, health + 90);
        Assert.Equal("VeggiesQuoteCarrot", level.BossQuote);
    }

    [Fact]
    public void IsWonThoughTheOnionIsSpared()
    {
        using var play = Begin(Casting);
        Assert.True(play.PlayUntil(() => World.Find<VeggiesLevelOnion>() is not null));
        play.Troupe.IsIdle = true;
        Assert.True(play.PlayUntil(() => World.Find<VeggiesLevelOnionHomingHeart>() is not null, 70));
        play.Troupe.IsIdle = false;
        Finish(play);
    }

    [Fact]
    public void TheUnderstudiesCanGoOn()
    {
        using var play = Begin(Casting);
        var level = (VeggiesLevel)Level.Current!;
        level.StopAllRoutines();
        World.Find<VeggiesLevelPotato>()!.SceneObject.Destroy();
        foreach (var part in new[] { level.beet_cr(VeggiesScene.Beet()), level.peas_cr(VeggiesScene.Peas()) })
        {
            var turn = level.StartRoutine(part);
            Assert.True(play.PlayUntil(() => turn.HasEnded, 20), play.Report);
        }
        Assert.InRange(level.timeline!.damage, 10, 60);
        Assert.Empty(play.Complaints);
    }
}
