/*
 * Throws a gem that first rises out, then flies straight until it leaves the picture, and dies.
 * Init picks its look, size and direction once; the gem does not follow the player afterwards.
 */
using System.Numerics;

namespace Game;

/// <summary>A cut-glass stopper, thrown at a player or past one.</summary>
public sealed class FlyingGenieLevelGem : FlyingGenieLevelTreasure
{
    public const int VariationsTotal = 10;

    private const int BigVariations = 3, PinkVariation = VariationsTotal - 1;
    private const float SmallSize = 0.5f;

    protected override bool DestroyedAfterLeavingScreen => true;

    /// <summary>
    /// The right edge is not tested, only left, top and bottom.
    /// </summary>
    private bool IsOut => transform.Position.X <= -FlyingGenieLevel.Edge.X || MathF.Abs(transform.Position.Y) >= FlyingGenieLevel.Edge.Y;

    public void Init(PlayerTarget player, float offsetY, float speed, bool isBig)
    {
        var variation = isBig ? Chance.Int(0, BigVariations) : Chance.Int(BigVariations - 1, PinkVariation);
        animator!.SetInt("Variation", CanParry ? PinkVariation : variation);
        if (!isBig)
            transform.SetScale(SmallSize, SmallSize);
        // The offset shifts the point aimed from, not the gem. With gem and player level and an
        // offset of 100, the gem heads downwards and passes 100 below the player.
        transform.Angle = (transform.Position2D + new Vector2(0, offsetY)).AngleTo(player.Position);
        StartRoutine(check_gem_cr(speed));
    }

    private IEnumerator<Wait> check_gem_cr(float speed)
    {
        yield return StartRoutine(rise_cr());
        yield return FlyAhead(speed, until: () => IsOut);
        Die();
    }
}
