/*
 * Picks the page, the music and the achievement by CreditsScreen.goodEnding, which must be set
 * before this scene starts.
 */
namespace Game;

/// <summary>Sets the picture and the tune of the ending that was reached.</summary>
public sealed class CreditsCutscene : Cutscene
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        // CreditsScreen uses the Pause button to leave, so it must not open a pause here.
        CutsceneGUI.Current!.pause.pauseAllowed = false;
        animator!.Play(CreditsScreen.goodEnding ? "Good" : "Bad");
        StartRoutine(music_cr());
    }

    private IEnumerator<Wait> music_cr()
    {
        yield return WaitFor(1);
        if (CreditsScreen.goodEnding)
            AudioManager.PlayBGM();
        else
            AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: true);
        OnlineManager.Instance.Interface.UnlockAchievement(PlayerId.Any, CreditsScreen.goodEnding ? "GoodEnding" : "BadEnding");
    }
}
