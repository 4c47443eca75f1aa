/*
 * Ties each seat to a user of the platform, for joining, switching profiles and signing out.
 * Requests go out from MustSignIn and LetPlayersSwitch, and the answer comes back later through
 * OnUserSignedIn, which finds out from the slots' states whom it concerns. So a slot must be in
 * the right state before the platform is asked.
 */
using static Game.PlayerManager.PlayerSlot;

namespace Game;

/// <summary>Players who are users of the platform, with accounts, profiles and controllers of their own.</summary>
public static partial class PlayerManager
{
    /// <summary>True if the platform asks for a user first; the join is completed when it answers.</summary>
    private static bool MustSignIn(PlayerId player, Joystick? controller)
    {
        if (Online.SupportsMultipleUsers)
        {
            var controllerId = controller?.SystemId ?? 0;
            var user = Online.GetUserForController(controllerId);
            // A user who is known and free sits down at once, and LetPlayersJoin completes the
            // join itself.
            if (CanPlayAs(player, user))
                Online.SetUser(player, user);
            else
                Online.SignInUser(false, player, controllerId);
            return !CanPlayAs(player, user);
        }
        // With a single user for the whole game, only player one signs in; player two joins
        // without.
        if (!Online.SupportsUserSignIn || player != PlayerId.PlayerOne)
            return false;
        Online.SignInUser(false, player, 0);
        return true;
    }

    /// <summary>There is a user, and it is not the other player's.</summary>
    private static bool CanPlayAs(PlayerId player, OnlineUser? user) =>
        user is not null && !user.Equals(player == PlayerId.PlayerOne ? Online.SecondaryUser : Online.MainUser);

    private static void LetPlayersSwitch()
    {
        if (!Online.SupportsUserSignIn)
            return;
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot is not { canSwitch: true, joinState: JoinState.Joined }
                || (player == PlayerId.PlayerTwo && !Online.SupportsMultipleUsers)
                || !GetPlayerInput(player).GetButtonDown(BrimbleButton.NextPage))
                continue;
            Log.Info("Switch requested");
            // At most one slot waits for a switch, so the answer can't be taken for the other
            // player's.
            foreach (var any in playerSlots)
                any.requestedSwitch = any == slot;
            Online.SwitchUser(player, GetPlayerInput(player).Joysticks.FirstOrDefault()?.SystemId ?? 0);
        }
    }

    private static void OnUserSignedIn(OnlineUser? user)
    {
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot is { canJoin: true, joinState: JoinState.JoinRequested })
                JoinAs(player, user);
            else if (slot is { canSwitch: true, requestedSwitch: true, joinState: JoinState.Joined })
                SwitchTo(player, user);
        }
    }

    private static void JoinAs(PlayerId player, OnlineUser? user)
    {
        var slot = SlotOf(player);
        Online.UpdateControllerMapping();
        // Without a usable user the seat is free again, and the player has to press anew.
        if (!CanPlayAs(player, user))
        {
            slot.joinState = JoinState.NotJoining;
            return;
        }
        Online.SetUser(player, user);
        // Use noted the controller when the button was pressed; AssignControllers hands it over,
        // as the join was cut short before that.
        slot.shouldAssignController |= slot.controllerState == ControllerState.UsingController;
        Join(player);
    }

    private static void SwitchTo(PlayerId player, OnlineUser? user)
    {
        Online.UpdateControllerMapping();
        // Cleared whatever the answer is, or a later sign-out would be ignored.
        SlotOf(player).requestedSwitch = false;
        // Refuses both the player's own present user and the partner's.
        if (user is null || user.Equals(Online.MainUser) || user.Equals(Online.SecondaryUser))
            return;
        Online.SetUser(player, user);
        Log.Info($"{player}switched profiles");
        shouldGoToSlotSelect |= player == PlayerId.PlayerOne;
    }

    /// <summary>
    /// A sign-out under constraint is left to CheckForPairingsChanges, and one during a requested
    /// switch belongs to the switch.
    /// </summary>
    private static void OnUserSignedOut(PlayerId player, string name)
    {
        if (!PlmManager.Instance.Interface.IsConstrained() && !SlotOf(player).requestedSwitch)
            PlayerLeave(player);
    }
}
