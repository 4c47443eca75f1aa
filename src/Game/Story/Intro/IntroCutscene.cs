/*
 * Plays the cover and eleven pages, then starts the House level; a skip goes there by the same
 * method.
 */
namespace Game;

/// <summary>How the theatre was lost. A new game begins with it.</summary>
public sealed class IntroCutscene : PagedCutscene
{
    /// <summary>
    /// Must equal the number of pages that IntroScene yields.
    /// </summary>
    private const int Pages = 11;
    private const float CoverTime = 6, PageTime = 1.75f;

    protected override float ArrowStrength => 0.35f;

    protected override bool PauseTurnsPages => false;

    protected override IEnumerator<Wait> main_cr()
    {
        SkipWith(WakeInTheHouse);
        yield return WaitFor(CoverTime);
        for (var page = 0; page < Pages; page++)
        {
            yield return Read(PageTime);
            TurnPage();
            // The last turn only leaves the story, so it makes no sound.
            if (page < Pages - 1)
                NextPageSFX(page);
        }
        WakeInTheHouse();
    }

    private static void WakeInTheHouse() => GoOn(Levels.House, SceneLoader.Transition.Fade);

    private static void NextPageSFX(int turned)
    {
        AudioManager.Play("ui_confirm");
        AudioManager.Play("ui_pageturn");
        // The number is the page just left, counted from 0: leaving 4, IntroStake, opens IntroRoll
        // with its rattle.
        if (turned switch { 2 => "devil_laugh", 4 => "vize_roll", 5 => "devil_slam", 8 => "devil_kick", _ => null } is { } sound)
            AudioManager.Play(sound);
    }
}
