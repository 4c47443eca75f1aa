namespace Game;

/// <summary>The pause menu of every level: a small theatre with its curtain half drawn, and tea for the interval.</summary>
public partial class LevelPauseGUI : AbstractPauseGUI
{
    // Held directions step on at this pace, but not before it is clear that they are held.
    private const float _SELECTION_TIME = 0.15f, HoldTime = 0.2f;

    private const float DropTime = 0.32f, DropHeight = 150, DropTilt = 5;

    public Text[] menuItems = [];
    public MenuPointer pointer = null!;
    public SceneObject card = null!;
    public SceneObject tolvar = null!;

    private float _selectionTimer;
    private int _selection;

    public static event Action? OnPauseEvent;
    public static event Action? OnUnpauseEvent;

    /// <summary>What there is to choose, from top to bottom.</summary>
    public enum MenuItems
    {
        Unpause,
        Restart,
        Options,
        Player2Leave,
        ExitToMap,
        ExitToTitle,
        ExitToDesktop,
    }

    protected override bool CanPause =>
        Level.Current is { Started: true, Ending: false } && PauseManager.state == PauseManager.State.Unpaused && !SpeechBubble.IsUp;

    private static AbstractBrimbleGameCamera? GameCamera =>
        (AbstractBrimbleGameCamera?)BrimbleLevelCamera.Current ?? BrimbleMapCamera.Current;

    private int selection
    {
        get => _selection;
        set
        {
            (_selection, _selectionTimer) = (value, 0);
            pointer.PointAt(menuItems, value, atOnce: state == State.Unpaused);
        }
    }

    public override void Init(bool checkIfDead)
    {
        base.Init(checkIfDead);
        // There are none yet.
        Offer(MenuItems.Options, false);
        if (OnlineManager.Instance.Interface.SupportsMultipleUsers)
            Offer(MenuItems.ExitToDesktop, false);
    }

    protected override void OnPause()
    {
        base.OnPause();
        card.Active = true;
        GameCamera?.StartBlur();
        LetPlayersSwitch(true);
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);
        Offer(MenuItems.Player2Leave, tolvar.Active = PlayerManager.Multiplayer);
        Arrange();
        OnPauseEvent?.Invoke();
        selection = 0;
        AudioManager.Play("level_menu_card_up");
        card.Get<Animator>()?.Play("Open");
        TweenValue(1, 0, DropTime, EaseUtils.EaseType.easeOutBack, Drop);
    }

    protected override void OnUnpause()
    {
        base.OnUnpause();
        GameCamera?.EndBlur();
        LetPlayersSwitch(false);
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, true);
        OnUnpauseEvent?.Invoke();
        AudioManager.Play("level_menu_card_down");
    }

    protected override void OnUnpauseComplete() => card.Active = false;

    protected override void OutAnimation(float i) => card.Transform.SetLocalPosition(y: DropHeight * i * i);

    protected override void EachFrame()
    {
        base.EachFrame();
        if (state != State.Paused)
            return;
        if (GetButtonDown(BrimbleButton.Pause) || GetButtonDown(BrimbleButton.Cancel))
            Unpause();
        else if (GetButtonDown(BrimbleButton.Accept))
            Select();
        else
        {
            _selectionTimer += Clock.Delta;
            Move(BrimbleButton.MenuUp, -1);
            Move(BrimbleButton.MenuDown, 1);
        }
    }

    /// <summary>Whoever leaves the scene from here leaves no stopped clock behind.</summary>
    protected override void WhenDestroyed() => PauseManager.Unpause();

    private static void LetPlayersSwitch(bool canSwitch)
    {
        PlayerManager.SetPlayerCanSwitch(PlayerId.PlayerOne, canSwitch);
        PlayerManager.SetPlayerCanSwitch(PlayerId.PlayerTwo, canSwitch);
    }

    private static void EndPalaceRun()
    {
        if (Level.IsVizePalace || Level.IsVizePalaceMain)
            VizePalaceMainLevelGameInfo.CleanUpRetry();
    }

    private void Move(BrimbleButton button, int step)
    {
        var isPressed = input.GetButtonDown(button);
        if (!isPressed && !(GetButton(button) && _selectionTimer >= _SELECTION_TIME))
            return;
        MenuSelectSound();
        selection = MenuPointer.Next(menuItems, selection, step);
        if (isPressed)
            _selectionTimer = -HoldTime;
    }

    protected void Offer(MenuItems item, bool isOffered) => menuItems[(int)item].SceneObject.Active = isOffered;

    /// <param name="left">How much of the way.</param>
    private void Drop(float left)
    {
        card.Transform.SetLocalPosition(y: DropHeight * left);
        card.Transform.SetLocalEulerAngles(z: DropTilt * left);
    }

    private void Select()
    {
        pointer.Tap();
        switch ((MenuItems)selection)
        {
            case MenuItems.Unpause:
                Unpause();
                break;
            case MenuItems.Restart:
                Restart();
                break;
            case MenuItems.Player2Leave:
                PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
                tolvar.Active = false;
                Unpause();
                break;
            case MenuItems.ExitToMap:
                Exit();
                break;
            case MenuItems.ExitToTitle:
                ExitToTitle();
                break;
            case MenuItems.ExitToDesktop:
                MainLoop.Quit();
                break;
        }
    }

    private void Restart()
    {
        OnUnpauseSound();
        state = State.Animating;
        LetPlayersSwitch(false);
        SceneLoader.ReloadLevel();
        EndPalaceRun();
    }

    private void Exit()
    {
        state = State.Animating;
        LetPlayersSwitch(false);
        EndPalaceRun();
        SceneLoader.LoadLastMap();
    }

    private void ExitToTitle()
    {
        state = State.Animating;
        EndPalaceRun();
        PlayerManager.ResetPlayers();
        SceneLoader.LoadScene(Scenes.scene_title, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade);
    }
}
