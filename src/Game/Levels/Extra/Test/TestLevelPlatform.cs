namespace Game;

/// <summary>A painter's plank that is pulled from one wing to the other.</summary>
public sealed class TestLevelPlatform : LevelPlatform
{
    public const float X = 700;

    private const float TIME = 4;
    private const EaseUtils.EaseType EASE = EaseUtils.EaseType.easeInOutSine;

    protected override void WhenStarted() => StartRoutine(slide_cr());

    private IEnumerator<Wait> slide_cr()
    {
        for (var from = -X; ; from = -from)
            yield return TweenLocalPositionX(from, -from, TIME, EASE);
    }
}
