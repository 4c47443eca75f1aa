/*
 * Runs a load as a chain of routines on a loader that outlives scenes. Load starts loop_cr, which
 * covers the screen, starts the scene load behind it, shows the icon until doneLoadingSceneAsync
 * is set, tidies memory and uncovers the screen; In and Out run only the first or the last part.
 * Each transition picks fade or iris from the static properties and raises its start and end
 * events. SceneName must be set before Load, since MusicGoesOn and load_cr read it.
 */
namespace Game;

/// <summary>What happens during a load, step by step.</summary>
public sealed partial class SceneLoader
{
    private const float RETURN_TO_MIX_TIME = 0.15f;
    private const float LOADSCREEN_MIX_TIME = 5;
    private const int FramesToSettle = 6;

    public Iris? fader;
    public CanvasGroup? icon;

    private bool doneLoadingSceneAsync;
    private Routine? fadingBGM;
    // Decibels: what the players chose, while a load has its hands on it.
    private (float Bgm, float Sfx)? volumesBefore;

    // The title's music plays on while its players choose a slot.
    private static bool MusicGoesOn => SceneName == nameof(Scenes.scene_slot_select);

    public void Load()
    {
        if (!MusicGoesOn)
            AudioManager.HandleSnapshot(nameof(AudioManager.Snapshots.Loadscreen), LOADSCREEN_MIX_TIME);
        StartRoutine(loop_cr());
    }

    /// <summary>Covers the screen alone.</summary>
    public void In() => StartRoutine(in_cr());

    public void Out()
    {
        // Without an active object no routine is started, so the end event is raised at once and
        // whoever waits for it goes on.
        if (SceneObject.ActiveInHierarchy)
            StartRoutine(out_cr());
        else
            OnFadeOutEndEvent?.Invoke();
    }

    protected override void WhenCreated()
    {
        _instance = this;
        SceneObject.KeepAcrossScenes();
    }

    protected override void WhenDestroyed()
    {
        ResetBgmVolume();
        // Statics outlive the instance: left true, currentlyLoading would make LoadScene refuse
        // the next load.
        currentlyLoading = IsInIrisTransition = false;
        OnLoaderCompleteEvent = null;
        properties.Reset();
    }

    private IEnumerator<Wait> loop_cr()
    {
        currentlyLoading = true;
        yield return StartRoutine(in_cr());
        // Not waited for, so the icon fades in while the scene loads.
        StartRoutine(load_cr());
        yield return StartRoutine(iconFadeIn_cr());
        while (!doneLoadingSceneAsync)
            yield return Wait.Frame;
        if (!MusicGoesOn)
            AudioManager.SnapshotReset(SceneName, RETURN_TO_MIX_TIME);
        // Runs beside the icon's fade, and out_cr waits for both, so the cleanup stays behind the
        // cover.
        var tidying = StartRoutine(tidy_cr());
        yield return StartRoutine(iconFadeOut_cr());
        yield return tidying;
        yield return StartRoutine(out_cr());
        // Only now, because out_cr still reads transitionEnd and its time.
        properties.Reset();
        currentlyLoading = false;
    }

    /// <summary>While the icon goes, and once the new scene has shown what it keeps of the old one's pictures.</summary>
    private static IEnumerator<Wait> tidy_cr()
    {
        for (var frame = 0; frame < FramesToSettle; frame++)
            yield return Wait.Frame;
        Atlas.ReleaseUnused();
        Memory.Tidy();
    }

    private IEnumerator<Wait> load_cr()
    {
        // Still true from the load before.
        doneLoadingSceneAsync = false;
        GC.Collect();
        var load = Scene.LoadInBackground(SceneName);
        while (!load.IsDone)
            yield return Wait.Frame;

        // A black screen for ever would be worse than a walk back to the title.
        if (load.HasFailed && SceneName != nameof(Scenes.scene_title))
        {
            // The flag stays false, so loop_cr waits on through the second load and then resets
            // the sound for the title. If the title fails too, the flag is set all the same, which
            // ends the retries.
            SceneName = nameof(Scenes.scene_title);
            StartRoutine(load_cr());
            yield break;
        }
        doneLoadingSceneAsync = true;
    }

    private IEnumerator<Wait> in_cr()
    {
        var isFade = properties.transitionStart == Transition.Fade;
        if (!MusicGoesOn)
            FadeOutBGM(isFade ? properties.transitionEndTime : IRIS_TIME);
        yield return StartRoutine(isFade ? faderFadeIn_cr() : irisIn_cr());
    }

    private IEnumerator<Wait> out_cr()
    {
        yield return Wait.Frame;
        yield return StartRoutine(properties.transitionEnd == Transition.Fade ? faderFadeOut_cr() : irisOut_cr());
        if (!MusicGoesOn)
            ResetBgmVolume();
        // Cleared before the call, so what a handler subscribes is kept for the next load. In a
        // full load currentlyLoading is still true here, and a LoadScene from a handler is
        // refused.
        var whenComplete = OnLoaderCompleteEvent;
        OnLoaderCompleteEvent = null;
        whenComplete?.Invoke();
    }

    private IEnumerator<Wait> faderFadeIn_cr()
    {
        // Transparent first: Black shuts the iris at once, and only the fade should bring the
        // cover in.
        SetFaderAlpha(0);
        fader?.Get<Animator>()?.SetTrigger("Black");
        OnFadeInStartEvent?.Invoke(properties.transitionStartTime);
        yield return StartRoutine(imageFade_cr(SetFaderAlpha, properties.transitionStartTime, 0, 1));
        OnFadeInEndEvent?.Invoke();
    }

    private IEnumerator<Wait> faderFadeOut_cr()
    {
        OnFadeOutStartEvent?.Invoke(properties.transitionEndTime);
        yield return StartRoutine(imageFade_cr(SetFaderAlpha, properties.transitionEndTime, 1, 0));
        OnFadeOutEndEvent?.Invoke();
    }

    private IEnumerator<Wait> irisIn_cr()
    {
        IsInIrisTransition = true;
        fader?.Get<Animator>()?.SetTrigger("Iris_In");
        SetFaderAlpha(1);
        OnFadeInStartEvent?.Invoke(IRIS_TIME);
        yield return Wait.Seconds(IRIS_TIME);
        OnFadeInEndEvent?.Invoke();
    }

    private IEnumerator<Wait> irisOut_cr()
    {
        fader?.Get<Animator>()?.SetTrigger("Iris_Out");
        SetFaderAlpha(1);
        OnFadeOutStartEvent?.Invoke(IRIS_TIME);
        yield return Wait.Seconds(IRIS_TIME);
        OnFadeOutEndEvent?.Invoke();
        IsInIrisTransition = false;
    }
}
