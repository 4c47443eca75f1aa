namespace Game;

/// <summary>A few pages on the way to wherever the players were going.</summary>
public sealed class GenericCutscene : PagedCutscene
{
    public int numScreens;

    protected override bool PauseTurnsPages => false;

    protected override IEnumerator<Wait> main_cr()
    {
        SkipWith(Skip);
        yield return WaitFor(0.25f);
        for (var page = 0; page < numScreens; page++)
        {
            yield return Read(1.25f);
            TurnPage();
            AudioManager.Play("ui_confirm_generic");
        }
        yield return WaitFor(1);
        Skip();
    }
}
