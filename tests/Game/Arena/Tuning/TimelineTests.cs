/*
 * Tests the timeline that sets marks along a fight's total health and notes how much damage had
 * been dealt when a player died. A mark is stored as the share of health that is left, so a later
 * one has a smaller number; this is why several expected values run backwards.
 */
namespace Game.Tests;

public class TimelineTests
{
    /// <summary>
    /// The smallest mark counts, whatever the order of adding: 1000 * (1 - 0.4) is 600. For 0.3335
    /// the result is about 666.5, given as 666, and without marks it is 0.
    /// </summary>
    [Theory]
    [InlineData(new float[0], 0)]
    [InlineData(new[] { 0.75f, 0.4f }, 600)]
    [InlineData(new[] { 0.4f, 0.75f }, 600)]
    [InlineData(new[] { 0.3335f }, 666)]
    public void AChainGoesOnFromItsFurthestMark(float[] marks, int expected)
    {
        var timeline = new Level.Timeline { health = 1000 };
        foreach (var mark in marks)
            timeline.AddEvent(new("", mark));
        Assert.Equal(expected, timeline.GetHealthOfLastEvent());
    }

    [Fact]
    public void AMarkStandsWhereThatMuchDamageIsDealt()
    {
        var timeline = new Level.Timeline { health = 1000 };
        // 250 of 1000 dealt leaves 0.75.
        timeline.AddEventAtHealth("Onion", 250);
        Assert.Equal([new("Onion", 0.75f)], timeline.events);
    }

    [Fact]
    public void ARowHasAMarkForEachWhoFollows()
    {
        // The health adds up to 1000. Second begins once First's 500 are gone, at 0.5, and Third
        // after 750, at 0.25. First opens the row and Absent has no health, so neither gets a
        // mark.
        var timeline = Level.Timeline.OfRow(("First", 500), ("Absent", 0), ("Second", 250), ("Third", 250));
        Assert.Equal(1000, timeline.health);
        Assert.Equal([new("Second", 0.5f), new("Third", 0.25f)], timeline.events);
    }

    [Fact]
    public void TheLastDeathCounts()
    {
        var timeline = new Level.Timeline { health = 100 };
        timeline.DealDamage(10);
        timeline.OnPlayerDeath(PlayerId.PlayerTwo);
        timeline.OnPlayerRevive(PlayerId.PlayerTwo);
        // -1 stands for no death, and a revival brings it back.
        Assert.Equal(-1, timeline.tolvar);

        timeline.DealDamage(120);
        timeline.OnPlayerDeath(PlayerId.PlayerTwo);
        // The damage adds up to 130 and is not cut off at the health of 100. PlayerTwo's death
        // leaves brimble alone.
        Assert.Equal((-1, 130), (timeline.brimble, timeline.tolvar));
    }
}
