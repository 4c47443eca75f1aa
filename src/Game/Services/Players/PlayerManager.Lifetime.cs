/*
 * Keeps players, their controllers and the cloud storage in step with a platform that can
 * constrain, suspend and resume the game. The handlers are hooked up in Init, while
 * PauseWhileConstrained is polled from Update. Both resuming and the end of a constraint lead to
 * CheckForPairingsChanges, which goes over the joined players and lets them leave, follow a new
 * pairing or get their old controller back.
 */
using static Game.PlayerManager.PlayerSlot;

namespace Game;

/// <summary>What may have changed while the platform had other plans than this game.</summary>
public static partial class PlayerManager
{
    private const int MostStorageAttempts = 5;

    /// <summary>
    /// True only for a pause made here, so that a pause the player chose is not undone when the
    /// constraint ends.
    /// </summary>
    private static bool pausedDueToPlm;
    private static bool shouldReinitializeCloudStorage;
    private static int storageAttempts;

    private static void PauseWhileConstrained()
    {
        if (!PlmManager.Instance.Interface.IsConstrained())
        {
            if (pausedDueToPlm)
                PauseManager.Unpause();
            pausedDueToPlm = false;
        }
        else if (InterruptingPrompt.CanInterrupt() && PauseManager.state != PauseManager.State.Paused)
        {
            PauseManager.Pause();
            pausedDueToPlm = true;
        }
    }

    private static void OnSuspend()
    {
        if (!Online.CloudStorageInitialized)
            return;
        Log.Info("UNINITIALIZING CLOUD STORAGE");
        Online.UninitializeCloudStorage();
        // Remembered until OnResume, so storage that was never initialized isn't started there.
        shouldReinitializeCloudStorage = true;
    }

    private static void OnResume()
    {
        Log.Info("PLM: Resumed");
        // While still constrained, the check is left to OnUnconstrained.
        if (!PlmManager.Instance.Interface.IsConstrained())
            CheckForPairingsChanges();
        // The check above may just have marked player one as leaving, and then no storage is
        // opened.
        if (shouldReinitializeCloudStorage && SlotOf(PlayerId.PlayerOne).joinState == JoinState.Joined)
        {
            storageAttempts = 1;
            Online.InitializeCloudStorage(PlayerId.PlayerOne, OnCloudStorageInitialized);
        }
        shouldReinitializeCloudStorage = false;
    }

    private static void OnCloudStorageInitialized(bool success)
    {
        // The count starts at 1 with the call in OnResume. Failures at 1, 2, 3 and 4 each ask
        // again; the one at 5 ends it, so there are five attempts in all.
        if (!success && storageAttempts++ < MostStorageAttempts)
            Online.InitializeCloudStorage(PlayerId.PlayerOne, OnCloudStorageInitialized);
    }

    private static void OnUnconstrained()
    {
        Log.Info("PLM: Unconstrained");
        CheckForPairingsChanges();
    }

    private static void CheckForPairingsChanges()
    {
        var changed = Online.ControllerMappingChanged();
        foreach (var player in ids)
        {
            var slot = SlotOf(player);
            if (slot.joinState != JoinState.Joined)
                continue;
            // A lost user counts before any pairing. This only marks the slot; LetPlayersLeave
            // does the rest.
            if (Online.SupportsUserSignIn && !Online.IsUserSignedIn(player))
                PlayerLeave(player);
            else if (changed)
                FollowPairing(player, slot);
            else
            {
                Log.Info("PAIRINGS NOT CHANGED");
                if (slot.controllerState == ControllerState.UsingController && GetPlayerInput(player).Joysticks.IsEmpty)
                    GiveController(player, slot.controllerId);
            }
        }
    }

    private static void FollowPairing(PlayerId player, PlayerSlot slot)
    {
        Log.Info("PAIRINGS CHANGED");
        var input = GetPlayerInput(player);
        // Only a single controller can be followed; none, or two and more, count as lost.
        if (Online.GetControllersForUser(player) is not [var systemId])
        {
            input.RemoveAllJoysticks();
            slot.controllerState = ControllerState.Disconnected;
            slot.controllerDisconnectFromPlm = true;
            Log.Info($"{player} controller mapping not found");
            return;
        }
        Log.Info($"ControllerID for user: {systemId}");
        // If the paired controller isn't among the joysticks, the player keeps what is in hand.
        if (Input.Joysticks.FirstOrDefault(joystick => joystick.SystemId == systemId) is not { } paired)
            return;
        Log.Info("Controller found");
        if (input.Joysticks is [var present, ..])
            Log.Info($"Current controller id: {present.SystemId}");
        input.RemoveAllJoysticks();
        slot.controllerId = paired.Id;
        GiveController(player, paired.Id);
    }
}
