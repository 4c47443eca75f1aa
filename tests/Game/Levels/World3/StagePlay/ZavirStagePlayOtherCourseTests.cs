namespace Game.Tests;

/// <summary>The same play, once the chandelier has fallen.</summary>
public sealed class ZavirStagePlayOtherCourseTests : LevelTests<ZavirStagePlayOtherCourseHints>
{
    protected override void AfterVictory(Performance play) => Assert.True(ZavirStagePlayLevelBackgroundHandler.HUSBAND_GONE);
}
