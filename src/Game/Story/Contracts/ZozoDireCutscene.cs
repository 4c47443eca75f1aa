namespace Game;

/// <summary>At the palace door the host counts the contracts. Only a win on Normal or Hard brings one.</summary>
public sealed class ZozoDireCutscene : PagedCutscene
{
    private static bool HasAllContracts => PlayerData.Data.CheckLevelsHaveMinDifficulty(
        [.. Level.world1BossLevels, .. Level.world2BossLevels, .. Level.world3BossLevels], Level.Mode.Normal);

    protected override IEnumerator<Wait> main_cr()
    {
        var isLetIn = HasAllContracts;
        animator!.Play(isLetIn ? "All_Contracts" : "Missing_Contracts");
        yield return WaitFor(0.25f);
        for (var pagesLeft = isLetIn ? 2 : 3; pagesLeft > 0; pagesLeft--)
        {
            yield return Read(1.25f);
            TurnPage();
            AudioManager.Play("ui_confirm_generic");
        }
        if (isLetIn)
            GoOn(Levels.VizePalaceMain, SceneLoader.Transition.Fade);
        else
            SceneLoader.LoadLastMap();
    }
}
