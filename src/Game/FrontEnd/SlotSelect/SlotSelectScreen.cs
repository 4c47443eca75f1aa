/*
 * Runs the menu as a state machine. WhenStarted begins intro_cr, which opens the main menu after a
 * short wait; from then on EachFrame calls the Update method of the current state. The state is
 * changed only through SetState, which also shows the panels and hints that belong to it. Move and
 * GetButtonDown are the common way to the input of all players. The public fields have to be
 * filled before WhenCreated, as SlotSelectScene does.
 */
namespace Game;

/// <summary>The box office: start or leave, and with which of the three tickets.</summary>
public sealed partial class SlotSelectScreen : AbstractSceneComponent
{
    /// <summary>
    /// Longer than the 0.32 seconds in which the menu card drops, so it hangs still before it
    /// listens.
    /// </summary>
    private const float IntroTime = 0.75f;
    /// <summary>
    /// Counts the first try too, so there are at most four repeats.
    /// </summary>
    private const int MostStorageAttempts = 5;
    /// <summary>
    /// Seconds between two attempts of TakesOver to get the data folder.
    /// </summary>
    private const float BetweenLooks = 0.5f;

    // The punch shall be seen before the lights go out
    private const float PunchTime = 0.65f;

    // The view drifts as if one stood on the stage
    private const float ShakeAmount = 8, ShakePeriod = 3;
    private const int ShakeOctaves = 2;

    public SceneObject LoadingChild = null!;
    public SceneObject mainMenuChild = null!;
    public SceneObject slotSelectChild = null!;
    public SceneObject confirmDeleteChild = null!;
    public SceneObject prompts = null!;
    public SceneObject confirmPrompt = null!;
    public SceneObject backPrompt = null!;
    public SceneObject deletePrompt = null!;

    public OptionsGUI options = null!;
    public Text[] mainMenuItems = [];
    public MenuPointer mainMenuPointer = null!;
    public SlotSelectScreenSlot[] slots = [];
    public Text confirmDeleteSlotText = null!;
    public Text[] confirmDeleteItems = [];
    public MenuPointer confirmDeletePointer = null!;

    /// <summary>Look at the chosen row, and cheer when it is settled.</summary>
    public Animator[] audience = [];

    private BrimbleInput.AnyPlayerInput input = null!;
    /// <summary>
    /// The selections outlive a change of state, so whoever comes back from the options or the
    /// tickets finds the pointer where it was.
    /// </summary>
    private int mainMenuSelection;
    private int slotSelection;
    private int confirmDeleteSelection;
    /// <summary>
    /// Failures since the last finished reading; OnPlayerDataInitialized sets it back to 0.
    /// </summary>
    private int storageAttempts;
    private float untilLook;
    /// <summary>
    /// True once the storage has been read successfully; until then Start leads to the loading
    /// state.
    /// </summary>
    private bool alreadyInitializedStorage;

    /// <summary>
    /// Intro comes first and is therefore the default, in which EachFrame does nothing before
    /// WhenStarted has run.
    /// </summary>
    public enum State { Intro, InitializeStorage, MainMenu, OptionsMenu, SlotSelect, ConfirmDelete }

    /// <summary>
    /// The values are indexes into mainMenuItems, so their order is that of the labels on the card.
    /// </summary>
    public enum MainMenuItem { Start, Options, Exit }

    public enum ConfirmDeleteItem { Yes, No }

    public State state { get; private set; }

    /// <summary>Each state has its panels and its hints.</summary>
    public void SetState(State state)
    {
        // Everything below follows from the new state alone, never from the one before, so this
        // may be called from any state.
        this.state = state;
        LoadingChild.Active = state == State.InitializeStorage;
        mainMenuChild.Active = state is State.Intro or State.MainMenu;
        slotSelectChild.Active = state is State.SlotSelect or State.ConfirmDelete;
        confirmDeleteChild.Active = state == State.ConfirmDelete;
        // The options bring their own, and before the menu listens there is nothing to press.
        prompts.Active = state is not (State.OptionsMenu or State.Intro or State.InitializeStorage);
        backPrompt.Active = state is State.SlotSelect or State.ConfirmDelete;
        // Only a first answer: MarkSelected has to follow, to hide it for an empty slot.
        deletePrompt.Active = state == State.SlotSelect;
        PlayerManager.SetPlayerCanSwitch(PlayerId.PlayerOne, state is State.MainMenu or State.SlotSelect);
    }

    protected override void WhenCreated()
    {
        Brimble.Init();
        input = new();
        PlayerData.inGame = false;
        options.Init(checkIfDead: false);
        // There is no Exit where the platform supports multiple users.
        mainMenuItems[(int)MainMenuItem.Exit].SceneObject.Active = !OnlineManager.Instance.Interface.SupportsMultipleUsers;
    }

    protected override void WhenStarted()
    {
        // Without the title there is no music yet, and it waits for the curtain.
        var isSilent = StartScreenAudio.Create();
        // While the curtain is still closed the music waits for the loader's event. Once loading
        // is over there is no such event to wait for, so it begins at once.
        if (isSilent && SceneLoader.CurrentlyLoading)
            SceneLoader.OnLoaderCompleteEvent += PlayMusic;
        else if (isSilent)
            PlayMusic();
        BrimbleLevelCamera.Current!.StartSmoothShake(ShakeAmount, ShakePeriod, ShakeOctaves);
        StartRoutine(intro_cr());
    }

    protected override void EachFrame()
    {
        // Intro and InitializeStorage have no case: a routine ends the one and the storage
        // callback the other, and no input is read meanwhile.
        switch (state)
        {
            case State.MainMenu:
                UpdateMainMenu();
                break;
            case State.OptionsMenu when !options.optionMenuOpen:
                SetState(State.MainMenu);
                break;
            case State.SlotSelect:
                UpdateSlotSelect();
                break;
            case State.ConfirmDelete:
                UpdateConfirmDelete();
                break;
        }
    }

    /// <summary>
    /// The event is static and outlives this scene. Removing a handler that was never added does
    /// nothing, so no check is needed.
    /// </summary>
    protected override void WhenDestroyed() => SceneLoader.OnLoaderCompleteEvent -= PlayMusic;

    private static void PlayMusic() => AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: true);

    private IEnumerator<Wait> intro_cr()
    {
        SetState(State.Intro);
        // At once, because there is no earlier place from which the pointer should travel.
        mainMenuPointer.PointAt(mainMenuItems, mainMenuSelection, atOnce: true);
        yield return Wait.Seconds(IntroTime);
        InterruptingPrompt.SetCanInterrupt(true);
        SetState(State.MainMenu);
    }

    private bool GetButtonDown(BrimbleButton button)
    {
        // A hit also makes the sound, so ask only for a button that will be acted on, and test
        // other conditions first. UpdateSlotSelect does so with IsEmpty, which keeps the delete
        // button silent on an empty slot.
        if (!input.GetButtonDown(button))
            return false;
        AudioManager.Play("level_menu_select");
        return true;
    }

    private int Move(int selection, IReadOnlyList<Component> items, bool areSideBySide = false)
    {
        // Left and right count only for items side by side. Down and up are tested one after the
        // other, so both in one frame give a step forward and a step back.
        if (GetButtonDown(BrimbleButton.MenuDown) || (areSideBySide && GetButtonDown(BrimbleButton.MenuRight)))
            selection = MenuPointer.Next(items, selection, 1);
        if (GetButtonDown(BrimbleButton.MenuUp) || (areSideBySide && GetButtonDown(BrimbleButton.MenuLeft)))
            selection = MenuPointer.Next(items, selection, -1);
        return selection;
    }
}
