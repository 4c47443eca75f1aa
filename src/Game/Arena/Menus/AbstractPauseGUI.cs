namespace Game;

/// <summary>A menu that holds the game while it is open. It lives on engine time, and either player may work it.</summary>
public abstract class AbstractPauseGUI : AbstractSceneComponent
{
    private const float SnapshotInTime = 0.15f, SnapshotOutTime = 0.1f;

    public bool isWorldMap;

    public enum State
    {
        Unpaused,
        Paused,

        /// <summary>Opening, closing, or on the way to another scene.</summary>
        Animating,
    }

    public enum InputActionSet
    {
        LevelInput,
        UIInput,
    }

    public State state { get; protected set; }

    protected CanvasGroup canvasGroup { get; private set; } = null!;

    protected BrimbleInput.AnyPlayerInput input { get; private set; } = null!;

    protected virtual BrimbleButton LevelInputButton => BrimbleButton.Pause;

    protected virtual BrimbleButton UIInputButton => BrimbleButton.EquipMenu;

    /// <summary>Which of the two buttons opens it.</summary>
    protected virtual InputActionSet CheckedActionSet => InputActionSet.LevelInput;

    protected abstract bool CanPause { get; }

    /// <summary>The button that opens it closes it too.</summary>
    protected virtual bool CanUnpause => false;

    protected virtual float InTime => 0.15f;

    protected virtual float OutTime => 0.15f;

    /// <param name="checkIfDead">Whether a dead player has no say.</param>
    public virtual void Init(bool checkIfDead) => input = new(checkIfDead);

    public void Pause()
    {
        if (state == State.Unpaused && PauseManager.state == PauseManager.State.Unpaused)
            StartRoutine(pause_cr());
    }

    public void Unpause()
    {
        if (state == State.Paused)
            StartRoutine(unpause_cr());
    }

    /// <summary>A parry may have begun in this very frame, and its end must not let the game go on behind the menu.</summary>
    protected virtual void OnPause()
    {
        AudioManager.HandleSnapshot(nameof(AudioManager.Snapshots.Paused), SnapshotInTime);
        PauseManager.Hold(this, inSilence: true);
    }

    protected virtual void OnPauseComplete() { }

    protected virtual void OnUnpause()
    {
        var scene = isWorldMap ? PlayerData.Data.CurrentMap : Level.Current!.CurrentScene;
        AudioManager.SnapshotReset(scene.ToString(), SnapshotOutTime);
        OnUnpauseSound();
    }

    protected virtual void OnUnpauseComplete() { }

    protected virtual void OnUnpauseSound() => AudioManager.UnpauseAllSFX();

    protected virtual void HideImmediate() => Show(0);

    protected virtual void ShowImmediate() => Show(1);

    /// <param name="i">From 0 to 1 while it opens.</param>
    protected virtual void InAnimation(float i) { }

    protected virtual void OutAnimation(float i) { }

    protected bool GetButtonDown(BrimbleButton button)
    {
        if (!input.GetButtonDown(button))
            return false;
        MenuSelectSound();
        return true;
    }

    protected bool GetButton(BrimbleButton button) => input.GetButton(button);

    protected void MenuSelectSound() => AudioManager.Play("level_menu_select");

    protected void SetInteractable(bool interactable) => canvasGroup.Interactable = canvasGroup.BlocksRaycasts = interactable;

    protected override void WhenCreated()
    {
        (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);
        canvasGroup = Get<CanvasGroup>()!;
        HideImmediate();
    }

    protected override void WhenDestroyed() => PauseManager.LetGo(this);

    protected override void EachFrame()
    {
        if (CanPause && GetButtonDown(CheckedActionSet == InputActionSet.LevelInput ? LevelInputButton : UIInputButton))
            StartRoutine(ShowPauseMenu());
    }

    /// <summary>The cards on the map are read first, and by then somebody may be talking.</summary>
    private IEnumerator<Wait> ShowPauseMenu()
    {
        while (MapEventNotification.Current is { showing: true } or { EventQueue.Count: > 0 })
            yield return Wait.Frame;
        if (state == State.Paused && CanUnpause)
            Unpause();
        else if (CanPause)
            Pause();
    }

    private void Show(float alpha)
    {
        canvasGroup.Alpha = alpha;
        SetInteractable(alpha > 0);
    }

    private IEnumerator<Wait> pause_cr()
    {
        OnPause();
        SetInteractable(true);
        yield return StartRoutine(animate_cr(InTime, InAnimation, 0, 1));
        state = State.Paused;
        OnPauseComplete();
    }

    /// <summary>The game goes on once nothing of the menu is left to see.</summary>
    private IEnumerator<Wait> unpause_cr()
    {
        OnUnpause();
        yield return StartRoutine(animate_cr(OutTime, OutAnimation, 1, 0));
        state = State.Unpaused;
        SetInteractable(false);
        PauseManager.LetGo(this);
        OnUnpauseComplete();
    }

    private IEnumerator<Wait> animate_cr(float time, Action<float> animation, float start, float end)
    {
        state = State.Animating;
        for (var t = 0f; t < time; t += Clock.Delta)
        {
            canvasGroup.Alpha = float.Lerp(start, end, t / time);
            animation(t / time);
            yield return Wait.Frame;
        }
        canvasGroup.Alpha = end;
        animation(1);
    }
}
