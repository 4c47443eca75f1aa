/*
 * Opens both players' trunks over the paused map and sees them in and out. The base class calls
 * the steps: OnPause sets the cards at their far places and sends them in, OnPauseComplete lets
 * them turn, OnUnpause sends them out and saves, and OnUnpauseComplete switches them off. A card
 * asks to end it through Close. areTwo, taken at the opening, decides the places and whether one
 * player has to wait for the other.
 */
namespace Game;

/// <summary>Holds the map while each player packs his trunk.</summary>
public sealed class MapEquipUI : AbstractPauseGUI
{
    public MapEquipUICard playerOne = null!;
    public MapEquipUICard playerTwo = null!;

    private bool areTwo;

    public new enum State { Inactive, Active }

    public static MapEquipUI? Current { get => field.IsAlive ? field : null; private set; }

    /// <summary>Active from the start of the opening to the end of the closing.</summary>
    public State CurrentState { get; private set; }

    protected override InputActionSet CheckedActionSet => InputActionSet.UIInput;

    protected override bool CanPause => Map.Current is { CurrentState: Map.State.Ready } && !AbstractMapSceneStartUI.IsAnyOpen
        && PauseManager.state == PauseManager.State.Unpaused && !SpeechBubble.IsUp && !SceneLoader.CurrentlyLoading;

    internal static SceneObject Template(MapEquipUI menu)
    {
        menu.isWorldMap = true;
        (menu.playerOne, menu.playerTwo) = (MapEquipUICard.Template(PlayerId.PlayerOne), MapEquipUICard.Template(PlayerId.PlayerTwo));
        return new("Equipment", RectTransform.Fill())
        {
            menu, new CanvasGroup { Alpha = 0 }, MapUI.Shade(), menu.playerTwo.SceneObject, menu.playerOne.SceneObject,
        };
    }

    public override void Init(bool checkIfDead)
    {
        base.Init(checkIfDead);
        playerOne.Init(PlayerId.PlayerOne, this);
        playerTwo.Init(PlayerId.PlayerTwo, this);
        PutAway();
    }

    /// <summary>Of two players, the first who is done has to wait.</summary>
    public bool Close()
    {
        // The one who asks has his lid up, so a waiting player can only be the partner. The first
        // to ask gets false and turns to wait; when the second asks, the first is waiting and the
        // menu closes.
        if (areTwo && !playerOne.ReadyAndWaiting && !playerTwo.ReadyAndWaiting)
            return false;
        Unpause();
        return true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
        PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // The event is static, and would go on calling a destroyed menu.
        PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;
    }

    /// <summary>Whoever closes the window instead of the trunk keeps what is in it, too.</summary>
    protected override void WhenQuitting()
    {
        if (CurrentState == State.Active)
            PlayerData.SaveCurrentFile();
    }

    protected override void OnPause()
    {
        base.OnPause();
        (CurrentState, areTwo) = (State.Active, PlayerManager.Multiplayer);
        playerOne.CanRotate = playerTwo.CanRotate = false;
        AudioManager.Play("menu_cardup");
        playerOne.SetActive(true);
        playerTwo.SetActive(areTwo);
        // Needs areTwo. Puts the cards at their way out at once, so that the glide in starts there
        // and not where they last stood.
        SendOut(instant: true);
        if (areTwo)
        {
            playerOne.SetMultiplayerIn();
            playerTwo.SetMultiplayerIn();
        }
        else
            playerOne.SetSinglePlayerIn();

        // Nobody may join as player two until OnUnpauseComplete, as the cards are placed for the
        // number at the opening.
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);
        BrimbleMapCamera.Current?.StartBlur();
        PlayerData.Data.ResetHasNewPurchase(PlayerId.Any);
    }

    protected override void OnPauseComplete() => playerOne.CanRotate = playerTwo.CanRotate = true;

    protected override void OnUnpause()
    {
        base.OnUnpause();
        playerOne.CanRotate = playerTwo.CanRotate = false;
        AudioManager.Play("menu_carddown");
        SendOut(instant: false);
        BrimbleMapCamera.Current?.EndBlur();
        PlayerData.SaveCurrentFile();
    }

    protected override void OnUnpauseComplete()
    {
        // Only now may the cards be switched off; before, they were still sliding.
        CurrentState = State.Inactive;
        PutAway();
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, true);
    }

    private void SendOut(bool instant)
    {
        playerTwo.SetMultiplayerOut(instant);
        if (areTwo)
            playerOne.SetMultiplayerOut(instant);
        else
            playerOne.SetSinglePlayerOut(instant);
    }

    private void PutAway()
    {
        playerOne.SetActive(false);
        playerTwo.SetActive(false);
    }

    private void OnPlayerLeave(PlayerId player)
    {
        if (player != PlayerId.PlayerTwo || CurrentState == State.Inactive)
            return;
        (areTwo, playerTwo.inputEnabled) = (false, false);
        // A turn that ran to its end would switch his input on again.
        playerTwo.StopRotation();
        playerTwo.SetMultiplayerOut(instant: false);
        // Also turns player one back to his lid and ends his waiting, or he would wait for a
        // partner who is gone.
        playerOne.SetSinglePlayerIn();
    }
}
