/*
 * Runs a scene change as a chain of routines. Load starts loop_cr, which runs in_cr, starts
 * load_cr, waits for doneLoadingSceneAsync, runs out_cr and resets properties, with
 * currentlyLoading true from start to end. in_cr and out_cr raise events and draw nothing
 * themselves.
 */
namespace Game;

/// <summary>What happens during a load, step by step.</summary>
public sealed partial class SceneLoader
{
    private const string TitleScene = nameof(Scenes.scene_title);

    private bool doneLoadingSceneAsync;

    public void Load() => StartRoutine(loop_cr());

    public void In() => StartRoutine(in_cr());

    public void Out()
    {
        // With the object inactive no routine is started; the end event goes out at once, so that
        // its listeners still hear it.
        if (SceneObject.ActiveInHierarchy)
            StartRoutine(out_cr());
        else
            OnFadeOutEndEvent?.Invoke();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _instance = this;
        SceneObject.KeepAcrossScenes();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        currentlyLoading = IsInIrisTransition = false;
        OnLoaderCompleteEvent = null;
        properties.Reset();
    }

    private IEnumerator<Wait> loop_cr()
    {
        currentlyLoading = true;
        yield return StartRoutine(in_cr());
        StartRoutine(load_cr());
        // Waits for the flag and not for the routine, since a failed load_cr ends after handing
        // over to a second one.
        while (!doneLoadingSceneAsync)
            yield return Wait.Frame;
        yield return StartRoutine(out_cr());
        properties.Reset();
        currentlyLoading = false;
    }

    private IEnumerator<Wait> load_cr()
    {
        doneLoadingSceneAsync = false;
        GC.Collect();
        var load = Scene.LoadInBackground(SceneName);
        while (!load.IsDone)
            yield return Wait.Frame;

        // A black screen for ever would be worse than a walk back to the title.
        if (load.HasFailed && SceneName != TitleScene)
        {
            SceneName = TitleScene;
            StartRoutine(load_cr());
            yield break;
        }
        // Reached too when the title itself fails, or loop_cr would wait for ever.
        doneLoadingSceneAsync = true;
    }

    private IEnumerator<Wait> in_cr()
    {
        OnFadeInStartEvent?.Invoke(0);
        OnFaderValue?.Invoke(1);
        OnFadeInEndEvent?.Invoke();
        yield break;
    }

    private IEnumerator<Wait> out_cr()
    {
        yield return Wait.Frame;
        OnFadeOutStartEvent?.Invoke(0);
        OnFadeOutEndEvent?.Invoke();
        // Cleared before the call, so a handler runs once and one added meanwhile is kept for the
        // next load.
        var whenComplete = OnLoaderCompleteEvent;
        OnLoaderCompleteEvent = null;
        whenComplete?.Invoke();
    }
}
