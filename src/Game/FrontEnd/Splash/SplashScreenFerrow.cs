/*
 * Times the splash and moves on to the title. go_cr waits, starts the sting and then the "Logo"
 * clip; its end and a press in EachFrame both lead to BeginFadeOut, where the first to come sets
 * fading and the rest are turned away.
 */
namespace Game;

/// <summary>Who made this. Either player may cut it short.</summary>
public sealed class SplashScreenFerrow : AbstractSceneComponent
{
    private const float WAIT = 3;

    public SpriteRenderer fader = null!;

    private BrimbleInput.AnyPlayerInput input = null!;
    private bool fading;

    protected override void WhenCreated()
    {
        Brimble.Init();
        input = new();
        fader.Color = Color.Black;
    }

    protected override void WhenStarted() => StartRoutine(go_cr());

    protected override void EachFrame()
    {
        // Nobody has sat down yet, so a gamepad is nobody's.
        if (input.GetButtonDown(BrimbleButton.Accept) || BrimbleInput.CheckForUnconnectedControllerPress() is not null)
            BeginFadeOut();
    }

    private IEnumerator<Wait> go_cr()
    {
        // 3 - 1 = 2 seconds, the length of "Cut", so the sting sets in as "Wait" begins and "Logo"
        // follows at 3.
        yield return BrimbleTime.WaitForSeconds(this, WAIT - FerrowLogo.StingLead);
        AudioManager.Play("ferrow_logo_sting");
        yield return BrimbleTime.WaitForSeconds(this, FerrowLogo.StingLead);
        animator!.Play("Logo");
        yield return animator.WaitForAnimationToEnd(this, "Logo");
        BeginFadeOut();
    }

    private void BeginFadeOut()
    {
        if (fading)
            return;
        fading = true;
        SceneLoader.LoadScene(Scenes.scene_title, SceneLoader.Transition.Fade, SceneLoader.Transition.Iris);
    }
}
