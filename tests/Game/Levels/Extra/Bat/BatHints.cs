/*
 * Warns the test player of places in the bat fight that are about to become dangerous, judged by
 * the animation each thing is in, and lets pink cores tempt it besides what the base class allows.
 */
namespace Game.Tests;

public sealed class BatHints() : Hints(Scenes.scene_level_bat)
{
    public override IEnumerable<Rect> Announced() =>
    [
        .. InState<BatLevelLightning>("Gather", "Warn").Select(static cloud => Around(cloud, 20, -370, 0)),
        .. InState<BatLevelHomingSoul>("Warning").Select(static soul => Around(soul, 95, -95, 95)),
        .. InState<BatLevelPentagram>("Slide").Select(static star => Around(star, 40, 0, 50)),
    ];

    public override bool Tempts(Component pink) => pink is BatLevelPinkCore || base.Tempts(pink);

    /// <summary>
    /// The bounds are offsets from the thing's place. A cloud at (100, 300) with 20, -370 and 0
    /// covers 80 to 120 across and -70 to 300 in height.
    /// </summary>
    private static Rect Around(Component thing, float reach, float low, float high)
    {
        var place = thing.Transform.Position;
        return new(place.X - reach, place.Y + low, place.X + reach, place.Y + high);
    }
}
