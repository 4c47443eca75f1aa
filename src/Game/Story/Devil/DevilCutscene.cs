using static Game.SceneLoader;

namespace Game;

/// <summary>
/// The Devil's offer. A no leads to the last fight, a yes to the bad ending. Once he is beaten he has neither key nor contracts left and
/// greets challengers, whose answers lead to the same places.
/// </summary>
public sealed class DevilCutscene : PagedCutscene
{
    /// <summary>His pages' names begin with it.</summary>
    public const string FirstVisit = "Devil", Rematch = "Rematch";

    private const float OfferTime = 1.5f, PageTime = 1.25f, LastPageTime = 10;
    private const int Lights = 1;

    public DevilCutsceneOptionSelector optionSelector = null!;

    /// <summary>He of the last page.</summary>
    public Animator devil = null!;

    public void RefuseDevil()
    {
        ConfirmSFX();
        StartRoutine(refuse_devil_cr());
    }

    public void JoinDevil()
    {
        ConfirmSFX();
        StartRoutine(join_devil_cr());
    }

    protected override IEnumerator<Wait> main_cr()
    {
        animator!.Play($"{(PlayerData.Data.CheckLevelCompleted(Levels.Devil) ? Rematch : FirstVisit)}Offer");
        yield return Read(OfferTime);
        TurnPage();
        yield return WaitFor(PageTime);
        optionSelector.Show();
    }

    private static void ConfirmSFX() => AudioManager.Play("ui_confirm");

    private static void KillSFX() => AudioManager.FadeSFXVolume("sfx_hell_fire", 0, 4);

    private IEnumerator<Wait> refuse_devil_cr()
    {
        animator!.SetTrigger("refusedDevil");
        AudioManager.PlayLoop("sfx_hell_fire");
        yield return Read(PageTime);
        KillSFX();
        GoOn(Levels.Devil, Transition.Iris);
    }

    private IEnumerator<Wait> join_devil_cr()
    {
        AudioManager.FadeBGMVolume(0, 0.5f, fadeOut: true);
        AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: false);
        animator!.SetTrigger("joinedDevil");
        yield return Read(PageTime);

        animator.SetTrigger("fadeOut");
        yield return animator.WaitForAnimationToEnd(this, "Fade_Out", Lights);
        TurnPage();
        animator.SetTrigger("fadeIn");
        AudioManager.PlayLoop("sfx_hell_fire");
        AudioManager.Play("devil_laugh");
        StartRoutine(blink_cr());
        yield return WaitFor(LastPageTime);

        KillSFX();
        CreditsScreen.goodEnding = false;
        Load(Scenes.scene_title, Scenes.scene_cutscene_credits, Transition.Iris, Transition.Fade, Icon.None);
    }

    private IEnumerator<Wait> blink_cr()
    {
        while (true)
        {
            yield return WaitFor(new MinMax(3, 5));
            devil.SetTrigger("Blink");
        }
    }
}
