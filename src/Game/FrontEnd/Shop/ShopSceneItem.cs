/*
 * Carries one ware through its life on the shelf: dropped in, raised when chosen, dipped when
 * refused, hidden when sold. All these movements go through Height, which moves the goods and
 * sizes the shadow to match. ShopScenePlayer decides when each happens and has to let Drop finish
 * before it selects, since Select, Deselect and Refuse stop whatever routine is running.
 */
namespace Game;

public enum ItemType { Weapon, Super, Charm }

/// <summary>Something for sale. Its object keeps its place on the shelf with the shadow; only the goods rise and fall.</summary>
public sealed class ShopSceneItem : AbstractSceneComponent
{
    private const float FLOAT_TIME = 0.3f, Raised = 40, RaisedShadow = 0.8f;
    private const float DropHeight = 800, DropTime = 0.5f, BounceHeight = 30, BounceTime = 0.1f, RestTime = 0.2f;

    // The dip of a refusal: its depth, and its step in a frame
    private const float cantPurchaseYMovementPosition = 24, cantPurchaseYMovementValue = 6, DipTime = 0.1f;

    public Enum item = Weapon.None;
    public PlayerId player;
    public Transform goods = null!;
    public Transform spriteShadowObject = null!;

    /// <summary>The rays behind it.</summary>
    public SceneObject spriteSelected = null!;
    public ShopSceneBuyAnimation buyAnimation = null!;
    public Effect poofTemplate = null!;

    public ItemType itemType => item switch { Weapon => ItemType.Weapon, Super => ItemType.Super, _ => ItemType.Charm };

    public bool Purchased => PlayerData.Data.IsUnlocked(player, item);

    /// <summary>
    /// The shadow shrinks as the goods rise, by two formulas that meet at Raised: height 0 gives 1,
    /// 20 gives 0.9, 40 gives 0.8, 420 gives 0.4 and 800 gives 0.
    /// </summary>
    private float Height
    {
        get => goods.LocalPosition.Y;
        set
        {
            goods.SetLocalPosition(y: value);
            var size = value <= Raised ? float.Lerp(1, RaisedShadow, value / Raised)
                : RaisedShadow * (DropHeight - value) / (DropHeight - Raised);
            spriteShadowObject.SetScale(size, size);
        }
    }

    public void Select() => Float(Raised);

    public void Deselect() => Float(0);

    /// <summary>Coins and goods change hands in one write, so the game may end at any moment.</summary>
    public bool Purchase()
    {
        var slot = PlayerData.Data;
        if (!slot.Buy(player, item))
            return false;
        Log.Info("SUCCESS PURCHASE");
        // This has to come before the next line, which sets the very flag that it reads.
        slot.shouldShowShopkeepTooltip |= !slot.hasMadeFirstPurchase;
        slot.hasMadeFirstPurchase = true;
        PlayerData.SaveCurrentFile();

        buyAnimation.InstantiateTemplate<ShopSceneBuyAnimation>()!.transform.Position = goods.Position;
        SceneObject.Active = false;
        return true;
    }

    public void Refuse()
    {
        StopAllRoutines();
        StartRoutine(cantBuy_cr());
    }

    /// <summary>From the loft onto the shelf.</summary>
    public Routine Drop() => StartRoutine(drop_cr());

    private void Float(float height)
    {
        // A sold item is inactive but stays in the counter's list until it is replaced, so it can
        // still be asked to float.
        if (!SceneObject.Active)
            return;
        spriteSelected.Active = height > 0;
        StopAllRoutines();
        // The time follows the distance left: 0.3 for the full 40, 0.15 for 20, nothing if it is
        // already there.
        Move(height, FLOAT_TIME * MathF.Abs(height - Height) / Raised, EaseUtils.EaseType.easeOutSine);
    }

    private Routine Move(float to, float time, EaseUtils.EaseType ease = EaseUtils.EaseType.linear) =>
        TweenValue(Height, to, time, ease, height => Height = height);

    private IEnumerator<Wait> cantBuy_cr()
    {
        // The goods go 40, 34, 28, 22, 16 on the way down and 16, 25, 34, 40 on the way back,
        // where Min cuts off the 43.
        for (Height = Raised; Height > Raised - cantPurchaseYMovementPosition; Height -= cantPurchaseYMovementValue)
            yield return Wait.Frame;
        yield return BrimbleTime.WaitForSeconds(this, DipTime);
        for (; Height < Raised; Height = MathF.Min(Raised, Height + 1.5f * cantPurchaseYMovementValue))
            yield return Wait.Frame;
    }

    private IEnumerator<Wait> drop_cr()
    {
        Height = DropHeight;
        yield return Move(0, DropTime);
        poofTemplate.Create(spriteShadowObject.Position);
        AudioManager.Play("item_drop");
        yield return Move(BounceHeight, BounceTime);
        yield return Move(0, BounceTime);
        yield return BrimbleTime.WaitForSeconds(this, RestTime);
    }
}
