namespace Game;

/// <summary>A message that holds the game until something outside it is put right. Scenes allow it once they are ready for it.</summary>
public abstract class InterruptingPrompt : AbstractSceneComponent
{
    // The press that puts it right does nothing else.
    private const int FRAMES_UNTIL_DISMISSED = 2;

    public bool Visible => SceneObject.Active;

    public static void SetCanInterrupt(bool canInterrupt) => ControllerDisconnectedPrompt.Instance?.allowedToShow = canInterrupt;

    public static bool IsInterrupting() =>
        ControllerDisconnectedPrompt.Instance is { Visible: true } || MovesPrompt.Current is { Visible: true };

    public static bool CanInterrupt() => ControllerDisconnectedPrompt.Instance is { allowedToShow: true };

    public void Show()
    {
        SceneObject.Active = true;
        PauseManager.Hold(this, inSilence: true);
    }

    /// <summary>A game that was paused before stays paused.</summary>
    public void Dismiss()
    {
        SceneObject.Active = false;
        PauseManager.LetGo(this);
    }

    /// <summary>Requests that are still waiting when it hides end with it, so it is dismissed once.</summary>
    protected void DismissSoon() => FrameDelayedCallback(Dismiss, FRAMES_UNTIL_DISMISSED);

    protected override void WhenCreated() => SceneObject.Active = false;
}
