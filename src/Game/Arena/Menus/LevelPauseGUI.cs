/*
 * Runs a level's pause menu on the opening and closing routines it inherits. Each frame the base
 * looks for the opening button, then a lost focus may pause, then an ending fight closes the menu,
 * and only a menu at rest in Paused reads its own buttons. OnPause changes blur, switching and
 * joining, and OnUnpause puts them back, joining only under conditions. Leaving for another scene
 * skips OnUnpause and sets Animating, and WhenDestroyed frees the clock. Init has to come before
 * the menu can open.
 */
namespace Game;

/// <summary>The pause menu of every level: a small theatre with its curtain half drawn, and tea for the interval.</summary>
public partial class LevelPauseGUI : AbstractPauseGUI
{
    private const float DropTime = 0.32f, DropHeight = 150, DropTilt = 5;

    public Text[] menuItems = [];
    public MenuPointer pointer = null!;
    public SceneObject card = null!;
    public SceneObject tolvar = null!;

    private readonly MenuSteps steps = new();
    private OptionsGUI options = null!;
    private int _selection;

    // Not before the fight has begun.
    private bool shallPause;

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
        Level.Current is { Started: true, Ending: false } && PauseManager.state == PauseManager.State.Unpaused && !SpeechBubble.IsUp
        && !SceneLoader.CurrentlyLoading;

    /// <summary>The death card doesn't wait.</summary>
    protected override float OutTime => IsOver ? 0 : base.OutTime;

    private static bool IsOver => Level.Current is { Ending: true };

    private static AbstractBrimbleGameCamera? GameCamera =>
        (AbstractBrimbleGameCamera?)BrimbleLevelCamera.Current ?? BrimbleMapCamera.Current;

    private int selection
    {
        get => _selection;
        set
        {
            _selection = value;
            // OnPause runs before the state turns to Animating, so the first placing is still at
            // once; later moves, made in Paused, are not.
            pointer.PointAt(menuItems, value, atOnce: state == State.Unpaused);
        }
    }

    public void Init(bool checkIfDead, OptionsGUI options)
    {
        this.options = options;
        options.Init(checkIfDead);
        Init(checkIfDead);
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
        NameRestart(menuItems[(int)MenuItems.Restart]);
        ShowWhoIsThere();
        OnPauseEvent?.Invoke();
        // Comes after ShowWhoIsThere has arranged the items, so that the pointer goes to the place
        // the first one has now.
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
        // Player two was shut out in OnPause and is let in again only if the fight isn't ending
        // and the level isn't being walked off.
        if (!IsOver && PlatformingLevel.Current is not { IsWalkingOff: true })
            PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, true);
        OnUnpauseEvent?.Invoke();
        AudioManager.Play("level_menu_card_down");
    }

    protected override void OnUnpauseComplete() => card.Active = false;

    /// <summary>
    /// Rises by the square: 37.5 at half time, 150 at the end. With an OutTime of 0 only the last
    /// call, with 1, is made.
    /// </summary>
    protected override void OutAnimation(float i) => card.Transform.SetLocalPosition(y: DropHeight * i * i);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // A level that loads behind another window asks for its pause from the start; EachFrame
        // grants it once CanPause holds.
        shallPause = Window.HasLostFocus;
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        PauseForWhoeverIsAway();
        // Stands before the options test, which would otherwise return while the options cover an
        // ending fight.
        if (state == State.Paused && IsOver)
            GiveWay();
        if (state != State.Paused || options.optionMenuOpen || options.justClosed)
            return;
        if (tolvar.Active != PlayerManager.Multiplayer)
            ShowWhoIsThere();
        if (GetButtonDown(BrimbleButton.Pause) || GetButtonDown(BrimbleButton.Cancel))
            Unpause();
        else if (GetButtonDown(BrimbleButton.Accept))
            Select();
        else if (steps.Read(input).Down is not 0 and var step)
        {
            MenuSelectSound();
            selection = MenuPointer.Next(menuItems, selection, step);
        }
    }

    /// <summary>At once, as a window that was minimised has no next frame. Whoever goes on all the same isn't stopped again.</summary>
    protected override void WhenFocusChanges(bool hasFocus)
    {
        shallPause = !hasFocus;
        PauseForWhoeverIsAway();
    }

    /// <summary>Whoever leaves the scene from here leaves no stopped clock behind.</summary>
    protected override void WhenDestroyed()
    {
        // Restart and the exits never close the menu, so the hold taken in OnPause ends here.
        base.WhenDestroyed();
        PauseManager.Unpause();
    }

    /// <summary>In the palace the whole run begins again, whichever of its rooms one is in.</summary>
    internal static void NameRestart(Text item)
    {
        if (Level.IsVizePalace)
            item.Get<LocalizationHelper>()!.ApplyTranslation(Localization.Find("MenuRestartPalace"));
    }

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

    protected void Offer(MenuItems item, bool isOffered) => menuItems[(int)item].SceneObject.Active = isOffered;

    /// <summary>Tolvar may be gone before anybody has him leave: his gamepad dies, or Brimble's.</summary>
    private void ShowWhoIsThere()
    {
        Offer(MenuItems.Player2Leave, tolvar.Active = PlayerManager.Multiplayer);
        Arrange();
        // Index 3 disappears with Tolvar; if the pointer was on it, it goes back to the top.
        if (!menuItems[selection].SceneObject.Active)
            selection = 0;
    }

    /// <summary>Nobody should lose a fight while busy elsewhere.</summary>
    private void PauseForWhoeverIsAway()
    {
        // Returns with shallPause untouched, so a request made before the fight starts is kept
        // until it can be met. It is cleared just before pausing, so that one loss of focus pauses
        // once.
        if (!shallPause || isWorldMap || !CanPause)
            return;
        shallPause = false;
        Pause();
    }

    /// <summary>The last who lived has left from here.</summary>
    private void GiveWay()
    {
        // Stopped first: in_options_cr would see the options close and show the card again, and
        // stopping after Unpause would end unpause_cr as well.
        StopAllRoutines();
        if (options.optionMenuOpen)
            options.HideMainOptionMenu();
        Unpause();
    }

    /// <param name="left">How much of the way.</param>
    private void Drop(float left)
    {
        // Starts 150 up and tilted by 5. The back easing carries left a little below 0, so the
        // card sinks past its place and leans the other way before it rests.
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
            case MenuItems.Options:
                StartRoutine(in_options_cr());
                break;
            case MenuItems.Player2Leave:
                PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
                // ShowWhoIsThere won't run again before the next opening once Unpause leaves
                // Paused, so he is taken off the card here.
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

    private IEnumerator<Wait> in_options_cr()
    {
        // Only hides; the state stays Paused, and optionMenuOpen is what keeps EachFrame from
        // reading buttons meanwhile.
        HideImmediate();
        options.ShowMainOptionMenu();
        LetPlayersSwitch(false);
        while (options.optionMenuOpen)
            yield return Wait.Frame;
        LetPlayersSwitch(true);
        selection = 0;
        ShowImmediate();
        TweenValue(1, 0, DropTime, EaseUtils.EaseType.easeOutBack, Drop);
    }

    private void Restart()
    {
        // OnUnpause is not called on this way out, so the sounds it would release are released
        // here.
        OnUnpauseSound();
        state = State.Animating;
        LetPlayersSwitch(false);
        SceneLoader.ReloadLevel();
        EndPalaceRun();
    }

    private void Exit()
    {
        // From Animating neither Pause nor Unpause starts, and EachFrame stops before the menu's
        // own buttons while the map loads.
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
