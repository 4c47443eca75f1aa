/*
 * Handles the states in which the players choose something, and the reading of the saves in
 * between. EachFrame calls the Update method of the current state, which asks Move and
 * GetButtonDown for input and passes on by SetState. The first Start goes through ReadSlots and
 * PlayerData.Init to OnPlayerDataInitialized, which fills the tickets and shows them; once that
 * has succeeded, Start shows them directly. Play ends it all by starting a scene load and
 * disabling the component.
 */
namespace Game;

/// <content>What the players can do in each state.</content>
public sealed partial class SlotSelectScreen
{
    /// <summary>A disk that stays silent must not keep them from playing.</summary>
    public void OnPlayerDataInitialized(bool success)
    {
        Log.Info("OnPlayerDataInitialized()");
        // Only failures are counted, as a success never reaches the increment. The first four lead
        // to another try; the fifth falls through and the menu goes on without the storage.
        if (!success && ++storageAttempts < MostStorageAttempts)
        {
            // A frame later, so that the next try does not start inside the callback of the last.
            FrameDelayedCallback(InitializeStorage, 1);
            return;
        }
        if (!success)
            Log.Error("The storage can't be opened, so progress may be lost");
        // After a failure too, because the tickets are shown either way and need their texts.
        for (var i = 0; i < slots.Length; i++)
            slots[i].Init(i);
        // Stays false when the tries are used up, so the next Start from the main menu reads
        // again, with five new tries.
        alreadyInitializedStorage = success;
        storageAttempts = 0;
        InterruptingPrompt.SetCanInterrupt(true);
        ShowSlots();
    }

    private void InitializeStorage() => PlayerData.Init(OnPlayerDataInitialized);

    private void UpdateMainMenu()
    {
        var selection = Move(mainMenuSelection, mainMenuItems);
        if (selection != mainMenuSelection)
            mainMenuPointer.PointAt(mainMenuItems, mainMenuSelection = selection);
        if (!GetButtonDown(BrimbleButton.Accept))
            return;
        mainMenuPointer.Tap();
        // The index is the enum value, see MainMenuItem.
        if ((MainMenuItem)mainMenuSelection == MainMenuItem.Exit)
            MainLoop.Quit();
        else if ((MainMenuItem)mainMenuSelection == MainMenuItem.Options)
        {
            // EachFrame goes back to the main menu as soon as it finds the options closed, so they
            // have to be opened in this same call.
            SetState(State.OptionsMenu);
            options.ShowMainOptionMenu();
        }
        else if (alreadyInitializedStorage)
            ShowSlots();
        else
            ReadSlots();
    }

    private void ReadSlots()
    {
        // Before the storage is asked: if the answer came at once, setting this state afterwards
        // would cover the tickets with the loading text.
        SetState(State.InitializeStorage);
        InterruptingPrompt.SetCanInterrupt(false);
        InitializeStorage();
    }

    private void ShowSlots()
    {
        // SetState comes first, because it turns the delete hint on for this state and
        // MarkSelected turns it off again for an empty slot.
        SetState(State.SlotSelect);
        MarkSelected();
    }

    /// <summary>Whoever reads here that the game is open twice closes the other one, and plays on in this.</summary>
    private bool TakesOver()
    {
        // Runs only while the tickets are shown. It starts at 0 and may fall below, so the first
        // look is immediate, and after that there is one every half second while the folder is
        // taken.
        untilLook -= Clock.Delta;
        if (!DataFolder.IsTaken || untilLook > 0)
            return false;
        untilLook = BetweenLooks;
        return PlayerData.TakeOver();
    }

    private void UpdateSlotSelect()
    {
        if (TakesOver())
        {
            // The saves are read anew, since the other game may have written to them. The rest of
            // the frame is skipped, so no button acts on the old tickets.
            ReadSlots();
            return;
        }
        slotSelection = Move(slotSelection, slots);
        MarkSelected();
        if (GetButtonDown(BrimbleButton.Accept))
            Play();
        else if (GetButtonDown(BrimbleButton.Cancel))
        {
            SetState(State.MainMenu);
            mainMenuPointer.PointAt(mainMenuItems, mainMenuSelection, atOnce: true);
        }
        else if (!slots[slotSelection].IsEmpty && GetButtonDown(BrimbleButton.EquipMenu))
        {
            SetState(State.ConfirmDelete);
            // No is chosen beforehand, so that a second hasty press deletes nothing.
            confirmDeleteSelection = (int)ConfirmDeleteItem.No;
            confirmDeletePointer.PointAt(confirmDeleteItems, confirmDeleteSelection, atOnce: true);
            confirmDeleteSlotText.Value = $"{slots[slotSelection].getSlotText()}?";
        }
    }

    private void MarkSelected()
    {
        // Exactly one ticket is marked. This runs every frame, so it also brings the animators up
        // to date after Init.
        for (var i = 0; i < slots.Length; i++)
            slots[i].SetSelected(i == slotSelection);
        deletePrompt.Active = !slots[slotSelection].IsEmpty;
        Array.ForEach(audience, hero => hero.SetInt("Row", slotSelection));
    }

    private void Play()
    {
        // The loader would refuse, and the slot would be another than the scene.
        if (SceneLoader.CurrentlyLoading)
            return;
        slots[slotSelection].Punch();
        Array.ForEach(audience, static hero => hero.SetTrigger("Cheer"));
        PlayerManager.SetPlayerCanSwitch(PlayerId.PlayerOne, false);
        // Has to be set before PlayerData.Data is read below, so that the map is that of the
        // chosen slot.
        PlayerData.CurrentSaveFileIndex = slotSelection;
        Level.ForgetPreviousLevel();
        SceneLoader.properties.transitionStartTime = PunchTime;
        // An empty slot begins with the intro and the house; any other goes on at the map it was
        // saved on.
        if (slots[slotSelection].IsEmpty)
            Cutscene.Load(
                Scenes.scene_level_house_zeduv_ovavev, Scenes.scene_cutscene_intro,
                SceneLoader.Transition.Fade, SceneLoader.Transition.Fade, SceneLoader.Icon.Hourglass);
        else
            SceneLoader.LoadScene(PlayerData.Data.CurrentMap, SceneLoader.Transition.Fade, SceneLoader.Transition.Iris);
        PlayerData.inGame = true;
        StartScreenAudio.Instance?.SceneObject.Destroy(PunchTime);
        // Stops EachFrame, so that no further press can punch again or leave during the
        // transition.
        Enabled = false;
    }

    private void UpdateConfirmDelete()
    {
        var selection = Move(confirmDeleteSelection, confirmDeleteItems, areSideBySide: true);
        if (selection != confirmDeleteSelection)
            confirmDeletePointer.PointAt(confirmDeleteItems, confirmDeleteSelection = selection);
        if (GetButtonDown(BrimbleButton.Accept))
        {
            if ((ConfirmDeleteItem)confirmDeleteSelection == ConfirmDeleteItem.Yes)
            {
                // The order matters: the falling scrap is a copy of the ticket and must be made
                // while it still shows the old save. Then the slot is cleared, and Init reads it
                // again as it is now.
                slots[slotSelection].CutUp();
                PlayerData.ClearSlot(slotSelection);
                slots[slotSelection].Init(slotSelection);
            }
            // Yes and No both end here, and MarkSelected hides the delete hint if the slot is now
            // empty.
            ShowSlots();
        }
        else if (GetButtonDown(BrimbleButton.Cancel))
            ShowSlots();
    }
}
