/*
 * Turns six pages, waits on the last picture, fades the music and loads the credits, with the
 * title to follow them. A skip goes to the credits by the same method.
 */
using static Game.SceneLoader;

namespace Game;

/// <summary>How the theatre was won back. The credits follow.</summary>
public sealed class OutroCutscene : PagedCutscene
{
    private const int Pages = 6;
    private const float PageTime = 1.75f, LastPictureTime = 6.25f, MusicFadeTime = 3;

    protected override float ArrowStrength => 0.35f;

    protected override IEnumerator<Wait> main_cr()
    {
        // Set before a skip is possible, so both ways out reach the credits of the good ending.
        CreditsScreen.goodEnding = true;
        SkipWith(RollCredits);
        yield return WaitFor(0.33f);
        for (var page = 0; page < Pages; page++)
        {
            yield return Read(PageTime);
            TurnPage();
            if (page < Pages - 1)
                NextPageSFX(page);
        }
        yield return WaitFor(LastPictureTime);
        AudioManager.FadeBGMVolume(0, MusicFadeTime, fadeOut: true);
        yield return WaitFor(MusicFadeTime);
        RollCredits();
    }

    private static void RollCredits()
    {
        // Load would overwrite the stored goal and transitions without a check of its own, so a
        // second call during loading must stop here.
        if (!CurrentlyLoading)
            Load(Scenes.scene_title, Scenes.scene_cutscene_credits, Transition.Fade, Transition.Fade, Icon.None);
    }

    private static void NextPageSFX(int turned)
    {
        AudioManager.Play("ui_confirm");
        AudioManager.Play("ui_pageturn");
        if (turned switch { 0 => "firewhoosh", 4 => "cheering", _ => null } is { } sound)
            AudioManager.Play(sound);
    }
}
