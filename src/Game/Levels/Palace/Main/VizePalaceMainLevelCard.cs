/*
 * Moves a card across the board at a steady speed. Create is called on a template, which stays as
 * it is: the copy gets the speed, suit and drawing order.
 */
using System.Numerics;

namespace Game;

/// <summary>A playing card on the march. A pink one is a stepping stone: it outlives its parry.</summary>
public sealed class VizePalaceMainLevelCard : AbstractProjectile
{
    private float speed;

    public override float ParryMeterMultiplier => 0.25f;

    protected override bool DestroyedAfterLeavingScreen => true;

    public void Create(Vector2 position, LevelProperties.VizePalaceMain.Cards properties, bool onLeft, int suitIndex, int order)
    {
        // A card from the left gets 1 and moves right; one from the right gets -1, which also
        // mirrors it.
        var (card, way) = (this.CopyAt(position), onLeft ? 1 : -1);
        card.speed = way * properties.cardSpeed;
        card.transform.SetScale(x: way);
        card.animator!.SetInt("PickSuit", suitIndex);
        card.GetInChildren<Renderer>()!.Order = order;
    }

    public override void OnParry(AbstractPlayerController player) { }

    protected override void EachStep()
    {
        base.EachStep();
        transform.Position2D += new Vector2(speed * BrimbleTime.FixedDelta, 0);
    }
}
