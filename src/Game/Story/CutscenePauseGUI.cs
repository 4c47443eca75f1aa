namespace Game;

/// <summary>Holds a cutscene, and offers to skip it. Stories that wait for their readers anyway switch it off.</summary>
public sealed class CutscenePauseGUI : AbstractPauseGUI
{
    private const float SnapshotOutTime = 0.1f;

    public bool pauseAllowed = true;

    public static event Action? OnPauseEvent;
    public static event Action? OnUnpauseEvent;

    protected override bool CanPause => pauseAllowed && PauseManager.state != PauseManager.State.Paused;

    protected override void OnPause()
    {
        base.OnPause();
        BrimbleCutsceneCamera.Current!.StartBlur();
        OnPauseEvent?.Invoke();
    }

    /// <summary>There is neither a level nor a map whose mix could come back.</summary>
    protected override void OnUnpause()
    {
        AudioManager.SnapshotReset(SceneLoader.SceneName, SnapshotOutTime);
        OnUnpauseSound();
        BrimbleCutsceneCamera.Current!.EndBlur();
        OnUnpauseEvent?.Invoke();
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (state != State.Paused)
            return;
        if (GetButtonDown(BrimbleButton.Pause) || GetButtonDown(BrimbleButton.Cancel))
            Unpause();
        else if (GetButtonDown(BrimbleButton.Accept))
            Cutscene.Current!.OnCutsceneOver();
    }
}
