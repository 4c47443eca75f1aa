/*
 * Runs one drawer as a state machine that EachFrame feeds with input. OnStart leads through in_cr
 * to Selecting, where Browse moves the choice, buys or leaves. A purchase goes through Purchasing,
 * scaleCoin_cr and addNewItem_cr back to Selecting; leaving goes through Exiting and out_cr to
 * Exited, from which in_cr can open the drawer again. The list of items holds what is on the
 * shelf, index points into it, and UpdateSelection must follow a change to either so that the
 * goods and the slate agree.
 */
namespace Game;

/// <summary>One player's drawer: a shelf of what he doesn't own yet and a slate that praises it, behind a sliding door.</summary>
public sealed class ShopScenePlayer : AbstractSceneComponent
{
    private const float DOOR_TIME = 1, FirstDelay = 1.1f, SecondDelay = 1.4f, doorPositionClosed = 0;

    // The purse swells after a purchase: by so much in a frame, to so many times its size
    private const float currencyCanvasScaleValue = 0.04f, currencyCanvasMultiplier = 1.3f;

    public PlayerId player;

    /// <summary>The scene puts it where it stands open.</summary>
    public Transform door = null!;

    /// <summary>What kind of thing stands where on the shelf.</summary>
    public (ItemType Type, Vector2 Place)[] slots = [];

    /// <summary>All that is ever sold here, hidden, each kind in the order in which it comes out.</summary>
    public ShopSceneItem[] stock = [];
    public Text displayNameText = null!, subText = null!, descriptionText = null!, priceText = null!, currencyText = null!;
    public SceneObject chalkCoin = null!;
    public Transform currencyCanvas = null!;
    public SceneObject openKeys = null!, soldOutKeys = null!, shutKeys = null!;

    private readonly List<ShopSceneItem> items = [];
    private float doorPositionOpen;
    /// <summary>
    /// The purse starts at -1 so that even a balance of 0 is written in the first frame.
    /// </summary>
    private int index, shownCurrency = -1;
    private bool exitingShop, playerLeft;

    public event Action? OnPurchaseEvent, OnExitEvent;

    public enum State { Init, Selecting, Purchasing = 3, Exiting, Exited }

    public State state { get; private set; }

    public ShopSceneItem? CurrentItem => items.ElementAtOrDefault(index);

    /// <summary>
    /// Init counts as in use, so a door that is still waiting to open keeps the shop from closing.
    /// </summary>
    public bool IsInUse => SceneObject.Active && state is not (State.Exiting or State.Exited);

    private bool IsFirst => player == PlayerId.PlayerOne;

    public void OnStart()
    {
        if (SceneObject.Active)
            StartRoutine(in_cr(IsFirst ? FirstDelay : SecondDelay));
    }

    /// <summary>The whole shop closes.</summary>
    public void OnExit() => exitingShop = true;

    protected override void WhenCreated()
    {
        // The open place must be read before the next line overwrites it.
        doorPositionOpen = door.LocalPosition.X;
        door.SetLocalPosition(x: doorPositionClosed);
        PlayerManager.OnPlayerLeaveEvent += OnPlayerLeft;
        PlayerManager.OnPlayerMovesUpEvent += OnPlayerMovesUp;
    }

    protected override void WhenStarted()
    {
        SceneObject.Active = IsFirst || PlayerManager.Multiplayer;
        // Each find is added at once, because BringOut passes over what is already in the list;
        // otherwise both weapon places would get the same ware. A place for which nothing is left
        // gets no entry.
        foreach (var (type, place) in slots)
            if (BringOut(type, new(place, 0)) is { } item)
                items.Add(item);
    }

    protected override void WhenDestroyed()
    {
        PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeft;
        PlayerManager.OnPlayerMovesUpEvent -= OnPlayerMovesUp;
    }

    protected override void EachFrame()
    {
        if (PlayerData.Data.GetCurrency(player) is var money && money != shownCurrency)
            (shownCurrency, currencyText.Value) = (money, $"{money}");
        var isOpen = state is State.Selecting or State.Purchasing;
        (openKeys.Active, soldOutKeys.Active) = (isOpen && items.Count > 0, isOpen && items.Count == 0);
        // Offered only while the shop stays open for the other player. The key hints are set
        // before the check for an interrupting prompt, so they stay up to date while input is
        // ignored.
        shutKeys.Active = state == State.Exited && !exitingShop && !playerLeft;
        if (InterruptingPrompt.IsInterrupting())
            return;

        if (state == State.Selecting)
            Browse();
        else if (shutKeys.Active && Pressed(BrimbleButton.Accept))
            StartRoutine(in_cr(0));
    }

    private bool Pressed(BrimbleButton button) => PlayerManager.GetPlayerInput(player).GetButtonDown(button);

    private void OnPlayerLeft(PlayerId who)
    {
        // Only noted here: Browse acts on it once the state is Selecting, so leaving during a
        // purchase or while the door opens doesn't cut those routines short.
        playerLeft |= who == player;
        currencyCanvas.SceneObject.Active = !playerLeft;
    }

    /// <summary>Who still chooses at the other drawer has this one now, even if it was shut.</summary>
    private void OnPlayerMovesUp()
    {
        if (IsFirst && state == State.Exited && !exitingShop)
            StartRoutine(in_cr(0));
    }

    private void Browse()
    {
        var step = Pressed(BrimbleButton.MenuLeft) ? -1 : Pressed(BrimbleButton.MenuRight) ? 1 : 0;
        if (step != 0 && items.Count > 1)
        {
            AudioManager.Play("shop_selection_change");
            // This may step outside the list; UpdateSelection pulls it back. With five items, a
            // step right from 4 gives 5 and ends at 4 again.
            index += step;
            UpdateSelection();
        }
        else if (Pressed(BrimbleButton.Accept) && CurrentItem is { } item)
            Buy(item);
        else if (Pressed(BrimbleButton.Cancel) || playerLeft)
            Exit();
    }

    private void Buy(ShopSceneItem item)
    {
        if (!item.Purchase())
        {
            AudioManager.Play("shop_cantpurchase");
            item.Refuse();
            return;
        }

        // The stock is asked, not the shelf, as it also holds wares that have not come out yet.
        if (stock.All(static ware => ware.Purchased))
        {
            Log.Info("BoughtAllItems");
            OnlineManager.Instance.Interface.UnlockAchievement(player, "BoughtAllItems");
        }

        AudioManager.Play("shop_purchase");
        // The sold item is still at index, so the slate says that it was purchased and shows no
        // price until addNewItem_cr is done.
        UpdateSelection();
        state = State.Purchasing;
        StartRoutine(scaleCoin_cr());
        OnPurchaseEvent?.Invoke();
    }

    private void Exit()
    {
        // The state must change before the event, because ShopScene.OnExit reads IsInUse.
        state = State.Exiting;
        StartRoutine(out_cr());
        OnExitEvent?.Invoke();
    }

    private ShopSceneItem? BringOut(ItemType type, Vector3 place)
    {
        // Takes the first ware of that kind, in stock order, that is neither owned nor on the
        // shelf, and gives null when there is none.
        var next = Array.Find(stock, ware => ware.itemType == type && !ware.Purchased && !items.Contains(ware));
        next?.transform.LocalPosition = place;
        next?.SceneObject.Active = true;
        return next;
    }

    private void UpdateSelection()
    {
        // For an empty list Count - 1 is -1 and Max brings index back to 0, where CurrentItem is
        // null.
        index = Math.Max(0, Math.Min(index, items.Count - 1));
        // Everything is lowered first; for the chosen item, Select then stops that movement and
        // raises it again.
        items.ForEach(static item => item.Deselect());
        CurrentItem?.Select();

        var offer = CurrentItem is { Purchased: false } ? CurrentItem.item : null;
        // The start of three translation keys, such as out_of_stock_name, out_of_stock_subtext and
        // out_of_stock_description for an empty shelf.
        var about = offer?.ToString() ?? (CurrentItem is null ? "out_of_stock" : "item_purchased");
        displayNameText.Value = Localization.Translate($"{about}_name").text.ToUpperInvariant();
        subText.Value = Localization.Translate($"{about}_subtext").text;
        descriptionText.Value = Localization.Translate($"{about}_description").text;
        priceText.Value = offer is null ? "" : $"{WeaponProperties.GetValue(offer)}";
        chalkCoin.Active = offer is not null;
    }

    private Routine Slide(float from, float to) =>
        TweenValue(from, to, DOOR_TIME, EaseUtils.EaseType.easeOutBounce, x => door.SetLocalPosition(x: x));

    private IEnumerator<Wait> in_cr(float delay)
    {
        state = State.Init;
        yield return Wait.Seconds(delay);
        // The slate is filled while the door still hides it, and Selecting comes only after the
        // slide, so no input counts before the drawer is open.
        UpdateSelection();
        AudioManager.Play(IsFirst ? "shop_slide_open_brimble" : "shop_slide_open_tolvar");
        yield return Slide(doorPositionClosed, doorPositionOpen);
        state = State.Selecting;
    }

    private IEnumerator<Wait> out_cr()
    {
        AudioManager.Play(IsFirst ? "shop_slide_close_brimble" : "shop_slide_close_tolvar");
        items.ForEach(static item => item.Deselect());
        yield return Slide(doorPositionOpen, doorPositionClosed);
        state = State.Exited;
    }

    private IEnumerator<Wait> scaleCoin_cr()
    {
        var size = 1f;
        // Growing takes seven steps of 0.04 to 1.28 and an eighth to 1.3, and shrinking takes
        // eight more. The test for inequality ends only because MoveTowards lands on the end
        // itself.
        foreach (var end in new[] { currencyCanvasMultiplier, 1 })
            while (size != end)
            {
                size = MathUtils.MoveTowards(size, end, currencyCanvasScaleValue);
                currencyCanvas.SetScale(size, size);
                yield return Wait.Frame;
            }

        StartRoutine(addNewItem_cr());
    }

    private IEnumerator<Wait> addNewItem_cr()
    {
        // Index still points at the sold item, since Browse doesn't run while the state is
        // Purchasing.
        var sold = items[index];
        if (BringOut(sold.itemType, sold.transform.LocalPosition) is { } next)
        {
            items[index] = next;
            yield return next.Drop();
        }
        else
            items.RemoveAt(index);
        UpdateSelection();
        state = State.Selecting;
    }
}
