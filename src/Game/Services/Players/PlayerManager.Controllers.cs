using static Game.PlayerManager.PlayerSlot;

namespace Game;

public static partial class PlayerManager
{
    /// <summary>
    /// A free controller that is pressed is player two's who wants to join, if there can be one now. This tells also of the moments
    /// before and after a fight, in which a friend presses too early.
    /// </summary>
    private static bool IsPlayerTwoAwaited => SlotOf(PlayerId.PlayerTwo) is { joinState: not JoinState.Joined } two
        && (two.canJoin || (PlayerData.inGame && SceneLoader.CurrentlyLoading) || Level.Current is { Started: false } or { Ending: true }
            || Map.Current is { CurrentState: Map.State.Starting });

    /// <summary>Each has one half of it.</summary>
    public static bool ShareTheKeyboard => Array.TrueForAll(ids, IsAtTheKeyboard);

    /// <summary>A player's controller was lost, and the player has taken up no other.</summary>
    public static bool IsControllerDisconnected(PlayerId player) => SlotOf(player) is
        { joinState: JoinState.Joined, controllerState: ControllerState.Disconnected or ControllerState.ReconnectPromptDisplayed };

    public static void OnDisconnectPromptDisplayed(PlayerId player) =>
        SlotOf(player).controllerState = ControllerState.ReconnectPromptDisplayed;

    public static void ControllerRemapped(PlayerId player, bool usingController, int controllerId)
    {
        var slot = SlotOf(player);
        slot.controllerState = usingController ? ControllerState.UsingController : ControllerState.NoController;
        slot.controllerId = controllerId;
    }

    /// <summary>The other one still has something to play with, and needn't wait.</summary>
    internal static bool CanGoOnWithout(PlayerId lost) => Multiplayer && !IsControllerDisconnected(PartnerOf(lost));

    internal static PlayerId PartnerOf(PlayerId player) => player == PlayerId.PlayerOne ? PlayerId.PlayerTwo : PlayerId.PlayerOne;

    private static void OnControllerDisconnected(int controllerId)
    {
        if (PlmManager.Instance.Interface.IsConstrained())
            return;
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot.controllerId != controllerId
                || slot is not { joinState: JoinState.Joined, controllerState: ControllerState.UsingController })
                continue;
            GetPlayerInput(player).RemoveJoystick(controllerId);
            slot.controllerState = ControllerState.Disconnected;
            if (player == PlayerId.PlayerOne)
                player1DisconnectedControllerId = controllerId;
            Log.Info($"{player} controller disconnected");
        }
    }

    private static void AskForLostController()
    {
        if (ControllerDisconnectedPrompt.Instance is not { allowedToShow: true, Visible: false } prompt)
            return;
        foreach (var player in ids)
            if (IsControllerDisconnected(player))
            {
                prompt.Show(player);
                return;
            }
    }

    /// <summary>The next press tells with what the player goes on, or that the other one won't wait.</summary>
    private static void Reconnect()
    {
        var prompt = ControllerDisconnectedPrompt.Instance!;
        var player = prompt.currentPlayer;
        if (!IsControllerDisconnected(player))
            return;
        if (BrimbleInput.CheckForUnconnectedControllerPress() is { } controller)
        {
            GoOnWith(controller, LoserOf(controller) ?? player);
            Log.Info("Player controller reconnected!");
        }
        else if (CanGoOnWithout(player) && PressedPause(PartnerOf(player)))
            GoOnWithout(player);
        else if (prompt.HearsKeys && PressedAnyKey())
        {
            GoOnWith(null, player);
            Log.Info("Player switch to keyboard");
            if (ShareTheKeyboard)
                MovesPrompt.Current?.Show();
        }
    }

    /// <summary>
    /// A press on a free controller gives it to the player who once lost it, to one who just lost another and wasn't asked yet, or, where no
    /// player two can join, to one at the keyboard.
    /// </summary>
    private static void HandOverControllers()
    {
        if (Online.SupportsMultipleUsers || BrimbleInput.CheckForUnconnectedControllerPress() is not { } controller)
            return;
        var taker = LoserOf(controller) ?? FirstWithoutController(static slot => slot.controllerState == ControllerState.Disconnected);
        if (taker is null && !IsPlayerTwoAwaited)
            taker = FirstWithoutController(static _ => true);
        if (taker is { } player)
            GoOnWith(controller, player, isInPlay: true);
    }

    private static PlayerId? LoserOf(Joystick controller) => FirstWithoutController(slot => slot.controllerId == controller.Id);

    private static PlayerId? FirstWithoutController(Predicate<PlayerSlot> isMeant)
    {
        foreach (var player in ids)
            if (SlotOf(player) is { joinState: JoinState.Joined } slot && isMeant(slot) && GetPlayerInput(player).Joysticks.IsEmpty)
                return player;
        return null;
    }

    /// <param name="controller">None is the keyboard.</param>
    /// <param name="player">Whose it is now.</param>
    /// <param name="isInPlay">The press that asked for it does what it does in play.</param>
    private static void GoOnWith(Joystick? controller, PlayerId player, bool isInPlay = false)
    {
        var slot = SlotOf(player);
        Use(slot, controller);
        slot.controllerDisconnectFromPlm = slot.takesFirstController = false;
        if (controller is not null)
            GetPlayerInput(player).AddJoystick(controller.Id, isInPlay);
        ControlsChanged();
    }

    /// <summary>There is no play without player one, so whoever is left takes that place.</summary>
    private static void GoOnWithout(PlayerId lost)
    {
        if (lost == PlayerId.PlayerOne)
        {
            // Whoever comes back with the lost gamepad is a friend who may join.
            var (one, two) = (SlotOf(PlayerId.PlayerOne), SlotOf(PlayerId.PlayerTwo));
            (one.controllerId, two.movesUp) = (two.controllerId, true);
            GoOnWith(GetPlayerInput(PlayerId.PlayerTwo).Joysticks.FirstOrDefault(), PlayerId.PlayerOne);
        }
        PlayerLeave(PlayerId.PlayerTwo);
    }

    private static void AssignControllers()
    {
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot.shouldAssignController)
                GiveController(player, slot.controllerId);
            slot.shouldAssignController = false;

            if (!slot.takesFirstController)
                continue;
            if (BrimbleInput.AutoAssignController(IndexOf(player)))
                GoOnWith(GetPlayerInput(player).Joysticks[0], player);
            slot.takesFirstController &= !PressedAnyKey();
        }
    }

    /// <summary>It leaves whoever had it, and comes with the buttons that this player once chose for it.</summary>
    private static void GiveController(PlayerId player, int controllerId) => GetPlayerInput(player).AddJoystick(controllerId);

    private static void Use(PlayerSlot slot, Joystick? controller)
    {
        slot.controllerState = controller is null ? ControllerState.NoController : ControllerState.UsingController;
        slot.controllerId = controller?.Id ?? slot.controllerId;
    }

    /// <summary>Whoever leaves during a load is on stage until it is over.</summary>
    private static bool IsAtTheKeyboard(PlayerId player) => GetPlayerInput(player).Joysticks.IsEmpty
        && SlotOf(player) is { joinState: JoinState.Joined or JoinState.Leaving, controllerState: ControllerState.NoController };

    /// <summary>Player one may begin with any key, player two only with one that player one has no use for.</summary>
    private static bool Knocks(PlayerId player) => player == PlayerId.PlayerOne
        ? PressedAnyKey()
        : !Online.SupportsMultipleUsers && GetPlayerInput(player).GetAnyButtonDown();

    /// <summary>
    /// Not of the mouse, which nobody plays with. Where each player is a user of the platform, a controller tells who it is and the
    /// keyboard does not.
    /// </summary>
    private static bool PressedAnyKey() => !Online.SupportsMultipleUsers && !Input.IsMuted && Input.Keyboard.GetAnyButtonDown();

    /// <summary>With a gamepad in hand, only there: the keyboard is for the other one.</summary>
    private static bool PressedPause(PlayerId player) => GetPlayerInput(player) is var hands && hands.GetButtonDown(BrimbleButton.Pause)
        && (hands.Joysticks.IsEmpty || !Input.Keyboard.GetAnyButtonDown());
}
