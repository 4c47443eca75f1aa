/*
 * Fades a dark sprite in and out on a sine of the level's clock, one full turn in each
 * SHADE_PERIOD.
 */
namespace Game;

/// <summary>Sun and shade take turns over the dunes.</summary>
public sealed class FlyingGenieLevelBackgroundShade : AbstractPausableComponent
{
    private const float fullSunOpacity = 0, fullShadeOpactity = 0.2f;

    public FlyingGenieLevel level = null!;
    public Renderer darkSprite = null!;

    protected override void EachFrame()
    {
        // Moves the sine from -1..1 to 0..1. The clock starts at 9.25 of 12, where shade is about
        // 0.004, so the level opens in nearly full sun; full shade follows 5.75 seconds later.
        var shade = (MathF.Sin(level.mainTimer * MathF.Tau / FlyingGenieLevel.SHADE_PERIOD) + 1) / 2;
        darkSprite.SetOpacity(float.Lerp(fullSunOpacity, fullShadeOpactity, shade));
    }
}
