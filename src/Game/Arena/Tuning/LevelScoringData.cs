/*
 * Turns what was counted in a level into a grade: time, hits, parries and super meter or coins
 * give points, which are weighted, summed and looked up in the difficulty's curve. A pacifist run
 * skips this and gets P.
 */
namespace Game;

/// <summary>How the players did in a level, and the grade for it.</summary>
public sealed class LevelScoringData
{
    // Save files hold these numbers.
    public enum Grade
    {
        DMinus, D, DPlus,
        CMinus, C, CPlus,
        BMinus, B, BPlus,
        AMinus, A, APlus,
        S,
        P,
    }

    public float time;
    public float goalTime;
    public int numTimesHit;
    public int numParries;
    public int superMeterUsed;
    public int coinsCollected;
    public Level.Mode difficulty;
    public bool pacifistRun;
    public bool useCoinsInsteadOfSuperMeter;

    public Grade CalculateGrade(ScoringEditorData scoring)
    {
        if (pacifistRun)
            return Grade.P;

        // 0 at the goal time, 1 where the points run out: with a goal of 120 and a multiplier of
        // 2, 180 seconds give 0.5, so 50 points.
        var overtime = (time - goalTime) / (goalTime * (scoring.bestTimeMultiplierForNoScore - 1));
        var total = scoring.timeWeight * Math.Clamp(100 - 100 * overtime, 0, 100)
            + scoring.hitsWeight * Math.Clamp(100 - 100 * numTimesHit / scoring.hitsForNoScore, 0, 100)
            + scoring.parriesWeight * WithBonus(numParries, scoring.parriesForHighestGrade, scoring.bonusParries)
            + scoring.superMeterUsageWeight * (useCoinsInsteadOfSuperMeter
                ? 100 * coinsCollected / 5f
                : WithBonus(superMeterUsed, scoring.superMeterUsageForHighestGrade, scoring.bonusSuperMeterUsage));

        var curve = difficulty switch
        {
            Level.Mode.Easy => scoring.easyGradingCurve,
            Level.Mode.Normal => scoring.mediumGradingCurve,
            _ => scoring.hardGradingCurve,
        };
        // The limits must rise, as the first one above the total wins; a total equal to a limit
        // goes on to the next entry.
        foreach (var (grade, upperLimit) in curve)
            if (total < upperLimit)
                return grade;
        return curve is [.., var top] ? top.grade : Grade.DMinus;
    }

    /// <summary>
    /// With 3 enough and a bonus of 1, four or more give 133 points.
    /// </summary>
    private static float WithBonus(int count, float enough, float bonus) => 100 * MathF.Min(count, enough + bonus) / enough;
}
