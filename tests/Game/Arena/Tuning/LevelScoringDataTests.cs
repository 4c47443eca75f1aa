/*
 * Tests how a finished fight is turned into a grade. The first tests use the default grading
 * settings and whole fights; EveryScoreRunsFromNothingToFull takes one score at a time and finds
 * its points by moving a grade limit around them. CalculateGrade returns only a grade, so points
 * are never read directly.
 */
using static Game.LevelScoringData;

namespace Game.Tests;

public class LevelScoringDataTests
{
    /// <summary>
    /// Time equal to the goal, no hits, three parries and six of super: the baseline that other
    /// tests spoil.
    /// </summary>
    private static LevelScoringData Perfect(Level.Mode mode) =>
        new() { time = 120, goalTime = 120, numParries = 3, superMeterUsed = 6, difficulty = mode };

    [Theory]
    [InlineData(Level.Mode.Easy, Grade.APlus)]
    [InlineData(Level.Mode.Normal, Grade.APlus)]
    [InlineData(Level.Mode.Hard, Grade.S)]
    public void APerfectFightGetsTheBestGradeOfItsDifficulty(Level.Mode mode, Grade expected) =>
        Assert.Equal(expected, Perfect(mode).CalculateGrade(new()));

    [Fact]
    public void NothingMakesUpForAHit()
    {
        // Far more parries, super and speed than needed still leave the fight below the S that it
        // gets without the hit.
        var fight = Perfect(Level.Mode.Hard);
        (fight.numTimesHit, fight.numParries, fight.superMeterUsed, fight.time) = (1, 99, 99, 1);
        Assert.Equal(Grade.APlus, fight.CalculateGrade(new()));
    }

    /// <summary>
    /// The flag alone decides here, as the other fields keep their defaults.
    /// </summary>
    [Fact]
    public void NoKillsInAStageGradeOnTheirOwn() =>
        Assert.Equal(Grade.P, new LevelScoringData { pacifistRun = true }.CalculateGrade(new()));

    // Each score alone, on a curve whose limits are the points themselves.
    [Theory]
    [InlineData("time", 120, 100)]
    [InlineData("time", 180, 50)]
    [InlineData("time", 999, 0)]
    [InlineData("hits", 1, 75)]
    [InlineData("hits", 9, 0)]
    [InlineData("parries", 1, 50)]
    [InlineData("parries", 9, 150)]
    [InlineData("super", 2, 25)]
    [InlineData("coins", 5, 100)]
    public void EveryScoreRunsFromNothingToFull(string score, int value, int points)
    {
        // Only the field under test is set. One hit of the four that bring nothing leaves 75, two
        // super of eight give 25, and 180 seconds against a goal of 120 give 50. Nine hits stop at
        // 0, while nine parries of two are capped at 150.
        var fight = new LevelScoringData
        {
            time = score == "time" ? value : 0,
            goalTime = 120,
            numTimesHit = score == "hits" ? value : 0,
            numParries = score == "parries" ? value : 0,
            superMeterUsed = score == "super" ? value : 0,
            coinsCollected = score == "coins" ? value : 0,
            useCoinsInsteadOfSuperMeter = score == "coins",
        };
        // The weight of 1 goes to the score under test and 0 to the others, so the total is that
        // score alone. Coins share the super meter's weight because they take its place. The
        // difficulty keeps its default, for which the easy curve is used.
        bool Beats(float limit) => Grade.S == fight.CalculateGrade(new()
        {
            hitsForNoScore = 4,
            parriesForHighestGrade = 2,
            superMeterUsageForHighestGrade = 8,
            timeWeight = score == "time" ? 1 : 0,
            hitsWeight = score == "hits" ? 1 : 0,
            parriesWeight = score == "parries" ? 1 : 0,
            superMeterUsageWeight = score is "super" or "coins" ? 1 : 0,
            easyGradingCurve = [new(Grade.D, limit), new(Grade.S, float.MaxValue)],
        });

        // Passing at the limit and failing 0.1 above it pins the score down to that narrow gap.
        Assert.True(Beats(points), "points equal to a limit pass it");
        Assert.False(Beats(points + 0.1f));
    }

    /// <summary>
    /// With no entry to pick from, the method must still return a grade and not fail.
    /// </summary>
    [Fact]
    public void AnEmptyCurveGivesTheLowestGrade() =>
        Assert.Equal(Grade.DMinus, new LevelScoringData { goalTime = 120 }.CalculateGrade(new() { easyGradingCurve = [] }));
}
