namespace Game;

/// <summary>A message that holds the game until something outside it is put right. Scenes allow it once they are ready for it.</summary>
public abstract class InterruptingPrompt : AbstractSceneComponent
{
    public bool Visible => SceneObject.Active;

    public static void SetCanInterrupt(bool canInterrupt) => ControllerDisconnectedPrompt.Instance?.allowedToShow = canInterrupt;

    public static bool IsInterrupting() => ControllerDisconnectedPrompt.Instance is { Visible: true };

    public static bool CanInterrupt() => ControllerDisconnectedPrompt.Instance is { allowedToShow: true };

    public void Show()
    {
        SceneObject.Active = true;
        PauseManager.Hold(this);
    }

    /// <summary>A game that was paused before stays paused.</summary>
    public void Dismiss()
    {
        SceneObject.Active = false;
        PauseManager.LetGo(this);
    }

    protected override void WhenCreated() => SceneObject.Active = false;
}
