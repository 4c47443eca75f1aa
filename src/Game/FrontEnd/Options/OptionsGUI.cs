namespace Game;

/// <summary>The stage manager's clipboard, and the boards for light, sound and strings. Every change acts and is kept at once.</summary>
public sealed partial class OptionsGUI : AbstractSceneComponent
{
    private const float SnapshotTime = 0.2f;

    /// <summary>Shade and hints, which all pages share.</summary>
    public SceneObject backdrop = null!;
    public Page mainObject = null!;
    public Page visualObject = null!;
    public Page audioObject = null!;
    public ControlsPage controlsObject = null!;
    public SceneObject hints = null!;
    public SceneObject chooseHint = null!;
    public SceneObject changeHint = null!;
    public SceneObject clearHint = null!;

    private readonly MenuSteps steps = new();
    private BrimbleInput.AnyPlayerInput input = null!;
    private (int Opened, int Closed) frame = (-1, -1);

    public enum State { MainOptions, Visual, Audio, Controls }

    public State state { get; private set; }

    public bool optionMenuOpen { get; private set; }

    /// <summary>The press that closed it is not meant for the menu behind.</summary>
    public bool justClosed => frame.Closed == Clock.Frame;

    /// <summary>Nor is the press that opened it meant for this one.</summary>
    public bool inputEnabled => optionMenuOpen && frame.Opened != Clock.Frame;

    private static ControlMapper Mapper => Brimble.Current!.controlMappingScreen;

    private static bool isConsole => OnlineManager.Instance.Interface.SupportsMultipleUsers;

    private Page CurrentPage => state switch { State.Visual => visualObject, State.Audio => audioObject, _ => mainObject };

    /// <param name="checkIfDead">Whether a dead player has no say.</param>
    public void Init(bool checkIfDead) => input = new(checkIfDead);

    public void ShowMainOptionMenu()
    {
        (optionMenuOpen, backdrop.Active, frame.Opened) = (true, true, Clock.Frame);
        SetupButtons();
        ToMainOptions();
    }

    public void HideMainOptionMenu()
    {
        (optionMenuOpen, backdrop.Active, frame.Closed) = (false, false, Clock.Frame);
        ToMainOptions();
    }

    public void ToMainOptions() => ToggleSubMenu(State.MainOptions);

    public void ToVisual() => ToggleSubMenu(State.Visual);

    public void ToAudio() => ToggleSubMenu(State.Audio);

    public void ToControls() => ToggleSubMenu(State.Controls);

    protected override void EachFrame()
    {
        if (!inputEnabled)
            return;
        if (state == State.Controls)
        {
            controlsObject.Work(input);
            if (!Mapper.IsOpen)
                ToMainOptions();
        }
        else if (GetButtonDown(BrimbleButton.Pause) || GetButtonDown(BrimbleButton.Cancel))
            (state == State.MainOptions ? HideMainOptionMenu : (Action)ToMainOptions)();
        else if (CurrentPage.Chosen.accept is { } accept && GetButtonDown(BrimbleButton.Accept))
            accept();
        else
            Move(CurrentPage);
        if (state == State.Visual)
            ShowWindow();
        // While a key is asked for, none does what they say.
        hints.Active = !Mapper.IsListening;
        changeHint.Active = state != State.Controls && CurrentPage.Chosen.options.Length > 0;
        chooseHint.Active = !changeHint.Active;
        clearHint.Active = state == State.Controls && controlsObject.CanClear;
    }

    protected override void WhenDestroyed() => Brimble.Current?.controlMappingScreen.Close();

    /// <summary>A pause muffles the band, but whoever sets the sound must hear it as in play.</summary>
    private static void Audition(bool isOn)
    {
        if (PauseManager.state != PauseManager.State.Paused)
            return;
        if (isOn)
            AudioManager.SnapshotReset(Scene.Active, SnapshotTime);
        else
            AudioManager.HandleSnapshot(nameof(AudioManager.Snapshots.Paused), SnapshotTime);
    }

    private static void MenuSelectSound() => AudioManager.Play("level_menu_select");

    private void ToggleSubMenu(State next)
    {
        if (state == State.Audio || next == State.Audio)
            Audition(next == State.Audio);
        state = next;
        steps.LetGo();
        foreach (var page in (Page[])[mainObject, visualObject, audioObject])
            page.Show(optionMenuOpen && state != State.Controls && page == CurrentPage);
        controlsObject.SceneObject.Active = state == State.Controls;
        if (state != State.Controls)
            return;
        (Mapper.showsPlayers, Mapper.showsKeyboard) = (PlayerManager.Multiplayer, !isConsole);
        controlsObject.Open(Mapper);
    }

    private void Move(Page page)
    {
        var (right, down, isRepeat) = steps.Read(input);
        if (down != 0)
        {
            MenuSelectSound();
            page.Step(down);
        }
        // A held key would throw the window in and out of full screen.
        else if (right != 0 && !(isRepeat && page.Chosen.wrap) && page.Chosen.Turn(right))
            SettingsData.Save();
    }

    private bool GetButtonDown(BrimbleButton button)
    {
        if (!input.GetButtonDown(button))
            return false;
        MenuSelectSound();
        return true;
    }
}
