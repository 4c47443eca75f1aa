/*
 * Runs the two seats at the screen: each has a PlayerSlot whose joinState moves from a press, by
 * way of an optional prompt and sign-in, to Joined, and from Leaving back to NotJoining. Awake
 * clears the state, Init hooks up the events and Update then drives all steps once a frame. Event
 * handlers and PlayerLeave mostly just mark slots or set flags, which the steps in Update act on.
 * Other code learns of changes through the static events.
 */
using static Game.PlayerManager.PlayerSlot;

namespace Game;

/// <summary>Who sits at the screen and with which controller, who comes and goes, and where they are in the running level.</summary>
public static partial class PlayerManager
{
    internal static readonly PlayerId[] ids = [PlayerId.PlayerOne, PlayerId.PlayerTwo];
    private static readonly PlayerSlot[] playerSlots = [new(), new()];
    /// <summary>
    /// Set by SwitchTo and acted on in ChangeScreen, so that the scene changes from Update and not
    /// inside the platform's event.
    /// </summary>
    private static bool shouldGoToSlotSelect;
    private static bool shouldGoToStartScreen;

    public delegate void PlayerChangedDelegate(PlayerId player);

    public static event PlayerChangedDelegate? OnPlayerJoinedEvent;
    public static event PlayerChangedDelegate? OnPlayerLeaveEvent;

    /// <summary>Player one has gone, and whoever played the second, who leaves next, goes on as the first.</summary>
    public static event Action? OnPlayerMovesUpEvent;

    /// <summary>Someone came, left, or changed to another controller or other keys, so prompts must show other buttons.</summary>
    public static event Action? OnControlsChanged;

    /// <summary>Player two is there.</summary>
    public static bool Multiplayer { get; set; }

    public static int player1DisconnectedControllerId { get; private set; }

    public static bool ShouldShowJoinPrompt => SlotOf(PlayerId.PlayerTwo).joinState == JoinState.JoinPromptDisplayed;

    private static OnlineInterface Online => OnlineManager.Instance.Interface;

    public static void Awake()
    {
        Multiplayer = false;
        ClearPlayers();
        EmptySlots();
    }

    /// <summary>
    /// To be called once, since a second call would hook up each handler twice.
    /// </summary>
    public static void Init()
    {
        Online.OnUserSignedIn += OnUserSignedIn;
        Online.OnUserSignedOut += OnUserSignedOut;
        Input.ControllerDisconnected += OnControllerDisconnected;
        Input.ControlsChanged += ControlsChanged;
        var platform = PlmManager.Instance.Interface;
        platform.OnUnconstrained += OnUnconstrained;
        platform.OnResume += OnResume;
        platform.OnSuspend += OnSuspend;
    }

    /// <summary>Once a frame.</summary>
    public static void Update()
    {
        // While the prompt is up nobody joins or leaves, so a leave that Reconnect asks for waits
        // until it is gone.
        if (ControllerDisconnectedPrompt.Instance is { Visible: true })
            Reconnect();
        else
        {
            // Before joining, so that a press by someone who lost a controller gives it back and
            // isn't taken as player two's wish to join.
            HandOverControllers();
            LetPlayersJoin();
            LetPlayersSwitch();
            LetPlayersLeave();
            // After the steps for joining, so a controller marked for handing over by a sign-in
            // during them is given in the same frame.
            AssignControllers();
            AskForLostController();
            PauseWhileConstrained();
            // Last, as LetPlayersLeave may have asked for the start screen in this very frame.
            ChangeScreen();
        }

        DefaultControls.DealKeyboard(IsAtTheKeyboard(PlayerId.PlayerOne), IsAtTheKeyboard(PlayerId.PlayerTwo));
    }

    public static InputPlayer GetPlayerInput(PlayerId player) => Input.Players[IndexOf(player)];

    public static void SetPlayerCanJoin(PlayerId player, bool canJoin, bool promptBeforeJoin)
    {
        var slot = SlotOf(player);
        (slot.canJoin, slot.promptBeforeJoin) = (canJoin, promptBeforeJoin);
        // A prompt left up would invite to a join that is no longer possible.
        if (!canJoin)
            ClearJoinPrompt(slot);
    }

    public static void ClearJoinPrompt() => Array.ForEach(playerSlots, ClearJoinPrompt);

    public static void SetPlayerCanSwitch(PlayerId player, bool canSwitch)
    {
        Log.Info($"Setting {player} can switch: {canSwitch}");
        var slot = SlotOf(player);
        (slot.canSwitch, slot.requestedSwitch) = (canSwitch, false);
    }

    /// <summary>For a scene that is started by itself: so many players are there already, and the first controllers are theirs.</summary>
    public static void Seat(int count)
    {
        Brimble.Init();
        // Takes 0 to 2; the range throws for more. With 2, Join also sets Multiplayer.
        foreach (var player in ids[..count])
        {
            // Until AssignControllers finds a controller, the fresh slot's NoController leaves the
            // player at the keyboard.
            SlotOf(player).takesFirstController = true;
            Join(player);
        }
    }

    private static void Join(PlayerId player)
    {
        Log.Info($"{player} joined");
        // Set before the events below, so listeners already find the player joined.
        SlotOf(player).joinState = JoinState.Joined;
        // Player two makes it true, and player one joining later leaves it as it is.
        Multiplayer |= player == PlayerId.PlayerTwo;
        ControlsChanged();
        OnPlayerJoinedEvent?.Invoke(player);
    }

    /// <summary>Acted on by the next step outside a scene load.</summary>
    public static void PlayerLeave(PlayerId player) => SlotOf(player).joinState = JoinState.Leaving;

    public static void ControlsChanged() => OnControlsChanged?.Invoke();

    public static void ResetPlayers()
    {
        // New slots allow neither joining nor switching, so a screen that wants them must call
        // SetPlayerCanJoin and SetPlayerCanSwitch afterwards.
        EmptySlots();
        foreach (var player in ids)
            GetPlayerInput(player).RemoveAllJoysticks();
        Multiplayer = false;
        if (!Online.SupportsMultipleUsers)
            return;
        foreach (var player in ids)
            Online.SetUser(player, null);
    }

    /// <summary>
    /// Anything but PlayerOne gives 1, even Any and None; the registry checks with IsConfigured
    /// first.
    /// </summary>
    internal static int IndexOf(PlayerId player) => player == PlayerId.PlayerOne ? 0 : 1;

    private static PlayerSlot SlotOf(PlayerId player) => playerSlots[IndexOf(player)];

    /// <summary>
    /// The slots are replaced and not cleared, so fetch them with SlotOf each time: one kept from
    /// before would no longer count.
    /// </summary>
    private static void EmptySlots() => (playerSlots[0], playerSlots[1]) = (new(), new());

    private static void ClearJoinPrompt(PlayerSlot slot)
    {
        if (slot.joinState == JoinState.JoinPromptDisplayed)
            slot.joinState = JoinState.NotJoining;
    }

    private static void LetPlayersJoin()
    {
        foreach (var player in ids)
        {
            // Whoever is on the way out goes first, or the leave would be forgotten.
            var slot = SlotOf(player);
            if (!slot.canJoin || slot.joinState is JoinState.Joined or JoinState.Leaving)
                continue;
            // Asked again for each player, as player one may just have taken the controller.
            var controller = BrimbleInput.CheckForUnconnectedControllerPress();
            if (controller is null && !Knocks(player))
                continue;
            Use(slot, controller);
            // With a prompt, the first press leads from NotJoining to JoinPromptDisplayed and the
            // second gets past this to JoinRequested. Without one, the first press is enough.
            if (slot is { joinState: JoinState.NotJoining, promptBeforeJoin: true })
            {
                slot.joinState = JoinState.JoinPromptDisplayed;
                continue;
            }
            // Must come before MustSignIn, because OnUserSignedIn passes over slots that haven't
            // requested to join.
            slot.joinState = JoinState.JoinRequested;
            if (MustSignIn(player, controller))
                continue;
            if (controller is not null)
                GiveController(player, controller.Id);
            Join(player);
            AudioManager.Play("player_spawn");
        }
    }

    private static void LetPlayersLeave()
    {
        // Slots stay in Leaving during a load, and the leave is carried out in the first step
        // after it.
        if (SceneLoader.CurrentlyLoading)
            return;
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot.joinState != JoinState.Leaving)
                continue;
            GetPlayerInput(player).RemoveAllJoysticks();
            slot.joinState = JoinState.NotJoining;
            Online.SetRichPresenceActive(player, false);
            Online.SetUser(player, null);
            if (player == PlayerId.PlayerOne)
            {
                // Without player one there is no game to go on with, so ChangeScreen resets
                // everything and the leave event isn't raised.
                shouldGoToStartScreen = true;
                continue;
            }
            Multiplayer = false;
            // GoOnWithout has by now given player one's seat the controller of the second, so
            // listeners hear of the move before they hear that player two left.
            if (slot.movesUp)
                OnPlayerMovesUpEvent?.Invoke();
            (slot.movesUp, slot.takesFirstController, slot.controllerId) = (false, false, 0);
            ControlsChanged();
            if (OnPlayerLeaveEvent is not { } tell)
                continue;
            tell(player);
            AudioManager.Play("player_despawn");
        }
    }

    private static void ChangeScreen()
    {
        if (shouldGoToSlotSelect)
            GoToSlotSelect();
        if (shouldGoToStartScreen)
            GoToStartScreen();
        shouldGoToSlotSelect = shouldGoToStartScreen = false;
    }

    /// <summary>Another user took player one's place, and has other saves.</summary>
    private static void GoToSlotSelect()
    {
        // Player one stays joined with the new user; only the permissions go, until a screen
        // grants them again.
        var one = playerSlots[0];
        one.canSwitch = one.requestedSwitch = one.canJoin = false;
        GetPlayerInput(PlayerId.PlayerTwo).RemoveAllJoysticks();
        playerSlots[1] = new();
        Multiplayer = false;
        Online.SetUser(PlayerId.PlayerTwo, null);
        // The loaded data belongs to the user who was here before.
        PlayerData.Unload();
        SceneLoader.LoadScene(Scenes.scene_slot_select, SceneLoader.Transition.Iris, SceneLoader.Transition.Iris);
    }

    private static void GoToStartScreen()
    {
        // Before the load, so the title screen begins with two empty seats.
        ResetPlayers();
        SceneLoader.LoadScene(Scenes.scene_title, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade);
    }
}
