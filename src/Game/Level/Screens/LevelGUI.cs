namespace Game;

/// <summary>The screens of a level: the pause menu and the death screen.</summary>
public sealed class LevelGUI : AbstractSceneComponent
{
    public static event Action? DebugOnDisableGuiEvent;
    public static void DebugDisableGUI() => DebugOnDisableGuiEvent?.Invoke();
    public void LevelInit() { }
}
