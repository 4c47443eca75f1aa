/*
 * Builds the backdrop of the hall of mirrors as nested scene objects, along with two animated
 * props that stand apart from it. Hall stacks its layers from far to near, and each layer's height
 * is Axis times one minus its distance, so layers that scroll at different rates share a centre
 * line. Gallery, called only from Hall, lays out the mirrors and pillars bay by bay. They play the
 * two static scripts, whose part names must exist in the drawings.
 */
using static Game.FunhouseScene;
using static Stage.Clip;

namespace Game;

/// <summary>Archways without end, and mirrors in which the two never look like themselves. It is much the same upside down.</summary>
internal static class FunhouseScenery
{
    private const float Axis = Course.Floor + Middle;

    private static readonly AnimatorScript Mocking = new("Mirror")
    {
        { "Warp", Loop(3.5, Breathe("likeness", 0.07), Sway("likeness", 2, times: 2), Breathe("glint", 0.3, times: 3)) },
    };

    /// <summary>
    /// The lamps have a layer of their own so that their 1.2 chase, half odd and half even, runs
    /// free of the disc's 6.
    /// </summary>
    private static readonly AnimatorScript Turning = new("Pillar")
    {
        { "Turn", Loop(6, Spin("disc")).Briskly() },
        new AnimatorLayer("Lamps") { { "Chase", Loop(1.2, Cut(0, Swap("lamps", "odd")), Cut(0.6, Swap("lamps", "even"))) } },
    };

    /// <param name="gilded">Where the silver foil gives way to gold.</param>
    public static SceneObject Hall((float Left, float Right) span, float gilded) => new("Hall of mirrors")
    {
        Scenery.Tiles([.. Enumerable.Range(1, 5).Select(static panel => $"{Art}dazzle-{panel}.svg")], 0, span, Axis * 0.3f, distance: 0.7f),
        Gallery(span, gilded, distance: 0.45f),
        Scenery.Tiles([Art + "valance.svg"], 6, span, Axis * 0.8f, distance: 0.2f),
        Scenery.Vignette(),
    };

    /// <summary>They walk up the wall, for whoever has not met an hourglass yet.</summary>
    public static SceneObject Footprints() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "footprints.svg", order: 30),
        new("Footprints") { { "Walk", Loop(1.2, Step("step-1 step-2 step-3 step-4 step-5 step-6", 0, 7)) } });

    public static SceneObject WayOut() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "way-out.svg", order: 40),
        new("Way out") { { "Point", Loop(0.8, Swing("hand-top hand-bottom", 10)) } });

    private static SceneObject Gallery((float Left, float Right) span, float gilded, float distance)
    {
        const float Bay = 520;
        var (gallery, y) = (new SceneObject("Gallery") { Scenery.Far(distance) }, Axis * (1 - distance));
        // The right edge is scaled to the layer and two bays are added: with a span of 0 to 5000
        // and a distance of 0.45 the bound is 3790, which gives eight mirrors, at 120 to 3760.
        for (var (x, bay) = (span.Left + 120, 0); x < span.Right * (1 - distance) + 2 * Bay; x += Bay, bay++)
        {
            // The border is given in course units and scaled like the layer: 3000 becomes 1650, so
            // the mirrors at 120, 640 and 1160 are silver and the one at 1680 is gold.
            var foil = x < gilded * (1 - distance) ? "silver" : "gold";
            // Three drawings against a turn in each fourth bay repeat only after twelve bays: bay
            // 3 turns drawing 1, bay 7 drawing 2 and bay 11 drawing 3.
            var mirror = Prop.On(SpriteLayer.Background, $"{Art}{foil}-{bay % 3 + 1}.svg", x, y, bay % 4 == 3 ? 180 : 0, order: 2);
            gallery.Add(Cast.Acting(mirror, Mocking));
            // Odd bays are followed by a pillar halfway to the next mirror, so bay 1 at 640 has
            // one at 900.
            if (bay % 2 == 1)
                gallery.Add(Cast.Acting(Prop.On(SpriteLayer.Background, Art + "pillar.svg", x + Bay / 2, y, order: 3), Turning));
        }
        return gallery;
    }
}
