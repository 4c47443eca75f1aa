/*
 * Puts the number of missing contracts into the book's lines, plays the chain of pages that fits,
 * and then leads on to the palace or back to the map.
 */
namespace Game;

/// <summary>At the palace door the host counts the contracts. Only a win on Normal or Hard brings one.</summary>
public sealed class ZozoDireCutscene : PagedCutscene
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Without dontTranslate, Localization would take a number such as 3 for an id and show
        // that entry instead. Inactive lines are included, so pages not yet shown get the number
        // too.
        foreach (var line in book.GetAllInChildren<LocalizationHelper>(inactiveToo: true))
            line.subTranslations = [new("MISSING", $"{PlayerData.Data.MissingContracts}", dontTranslate: true)];
    }

    protected override IEnumerator<Wait> main_cr()
    {
        var isLetIn = PlayerData.Data.MissingContracts == 0;
        animator!.Play(isLetIn ? "All_Contracts" : "Missing_Contracts");
        yield return WaitFor(0.25f);
        // As many as ContractsScene has pages in each chain.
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
