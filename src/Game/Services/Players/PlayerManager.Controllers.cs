using static Game.PlayerManager.PlayerSlot;

namespace Game;

public static partial class PlayerManager
{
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

    /// <summary>The next button pressed on a free controller or on the keyboard tells with what the player goes on.</summary>
    private static void Reconnect()
    {
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot is not { joinState: JoinState.Joined, controllerState: ControllerState.ReconnectPromptDisplayed })
                continue;
            var controller = BrimbleInput.CheckForUnconnectedControllerPress();
            if (controller is null && !PressedOwnButton(player))
                continue;
            Use(slot, controller);
            slot.controllerDisconnectFromPlm = false;
            if (controller is not null)
                GiveController(player, controller.Id);
            ControlsChanged();
            Log.Info(controller is null ? "Player switch to keyboard" : "Player controller reconnected!");
        }
    }

    private static void AssignControllers()
    {
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot.shouldAssignController)
                GiveController(player, slot.controllerId);
            slot.shouldAssignController = false;
        }
    }

    /// <summary>It leaves whoever had it, and comes with the buttons that this player once chose for it.</summary>
    private static void GiveController(PlayerId player, int controllerId) => GetPlayerInput(player).AddJoystick(controllerId);

    private static void Use(PlayerSlot slot, Joystick? controller)
    {
        slot.controllerState = controller is null ? ControllerState.NoController : ControllerState.UsingController;
        slot.controllerId = controller?.Id ?? slot.controllerId;
    }

    private static bool PressedOwnButton(PlayerId player)
    {
        // Where each player is a user of the platform, a controller tells who it is and the keyboard does not.
        if (Online.SupportsMultipleUsers)
            return false;
        var isFirst = player == PlayerId.PlayerOne && SlotOf(player).joinState != JoinState.Joined;
        return GetPlayerInput(player).GetAnyButtonDown() || (isFirst && GetPlayerInput(PlayerId.PlayerTwo).GetAnyButtonDown());
    }
}
