using static Game.LevelScoringData;

namespace Game;

/// <summary>
/// What a grade takes. All at its best makes 100 points, and a little more by the bonuses, but never enough to make up for a hit.
/// </summary>
public sealed class ScoringEditorData
{
    /// <summary>The grade for fewer points than the limit, unless the entry before already has them.</summary>
    public readonly record struct GradingCurveEntry(Grade grade, float upperLimit);

    public float bestTimeMultiplierForNoScore = 2;
    public float hitsForNoScore = 3;
    public float parriesForHighestGrade = 3;
    public float bonusParries = 1;
    public float superMeterUsageForHighestGrade = 6;
    public float bonusSuperMeterUsage = 1;

    public float timeWeight = 0.25f;
    public float hitsWeight = 0.4f;
    public float parriesWeight = 0.15f;
    public float superMeterUsageWeight = 0.2f;

    public GradingCurveEntry[] easyGradingCurve = ToAPlus;
    public GradingCurveEntry[] mediumGradingCurve = ToAPlus;
    public GradingCurveEntry[] hardGradingCurve = [.. ToAPlus[..^1], new(Grade.APlus, 99), new(Grade.S, float.MaxValue)];

    private static readonly GradingCurveEntry[] ToAPlus =
    [
        new(Grade.DMinus, 8), new(Grade.D, 16), new(Grade.DPlus, 24),
        new(Grade.CMinus, 32), new(Grade.C, 40), new(Grade.CPlus, 48),
        new(Grade.BMinus, 56), new(Grade.B, 64), new(Grade.BPlus, 72),
        new(Grade.AMinus, 80), new(Grade.A, 90), new(Grade.APlus, float.MaxValue),
    ];
}
