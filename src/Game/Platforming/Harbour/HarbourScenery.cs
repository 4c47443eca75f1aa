/*
 * Builds the backdrop and the loose decor of the harbour. Seafront stacks its layers from the sky,
 * which keeps to the view at distance 1, to the nearest sea at distance 0, which stands still in
 * the world at WaterLine. Sea gives each of its strips a HarbourSwell, which keeps it turning.
 * Quay, Bunting and WayOut make single pieces for the course to place.
 */
using static Game.HarbourScene;
using static Stage.Clip;

namespace Game;

/// <summary>A page of the tide table for a sky, a town of tags stood on end, and a sea of five strips.</summary>
internal static class HarbourScenery
{
    /// <summary>Far layers show more than their stretch.</summary>
    private const float Overlap = 900;

    /// <summary>So that the ferry has open sea behind it.</summary>
    private const float TownsEnd = 11000;

    private static readonly AnimatorScript Breeze = new("Bunting")
    {
        { "Breeze", Loop(3, Sway("tag-1 tag-4 tag-2 tag-5 tag-3 tag-6", 9)) },
    };

    private static readonly AnimatorScript Gliding = new("Gull")
    {
        { "Glide", Loop(1.1, Sway("wing-left", 18), Sway("wing-right", -18)) },
    };

    public static SceneObject Seafront((float Left, float Right) span) => new("Seafront")
    {
        Scenery.Layer(Art + "sky.svg", 0, distance: 1),
        Gulls(),
        Sea(1, span, y: -130, distance: 0.9f),
        Town("street-1 crane street-2 light street-3", span.Left, TownsEnd),
        Town("light street-2", span.Right + Overlap, span.Right + Overlap),
        Sea(2, span, y: -350, distance: 0.74f),
        Scenery.Scatter(Art + "boats.svg", "smack packet", 7, span, 1100, (-545, -535), 0.58f, smallest: 0.6f),
        Sea(3, span, y: -600, distance: 0.52f),
        Sea(4, span, y: -940, distance: 0.23f),
        Sea(5, span, y: WaterLine, distance: 0),
        Scenery.Vignette(),
    };

    public static SceneObject Quay(string piece) => new(piece)
    {
        new SpriteRenderer
        {
            // The lamp is placed by a point near its left side and other pieces by their middle,
            // so an x given for a lamp is not its centre.
            Sprite = new(Art + "quay.svg", piece, pivot: new(piece == "lamp" ? 0.15f : 0.5f, 0.01f)),
            SortingLayer = nameof(SpriteLayer.Background), Order = 30,
        },
    };

    public static SceneObject Bunting() => Cast.Acting(Prop.On(SpriteLayer.Background, Art + "bunting.svg", order: 25), Breeze);

    public static SceneObject WayOut() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "sign.svg", order: 30),
        new("Way out") { { "Flutter", Loop(1.8, Sway("label", 6), Sway("ring", 4, late: 0.2)) } });

    /// <summary>
    /// Seafront calls this twice: once up to TownsEnd, and once with from equal to to, for the far
    /// shore alone.
    /// </summary>
    private static SceneObject Town(string pieces, float from, float to) =>
        Scenery.Scatter(Art + "town.svg", pieces, 4, (from, to), 470, (-312, -300), distance: 0.8f);

    /// <summary>The nearest strip is tissue, and lies before the players.</summary>
    private static SceneObject Sea(int strip, (float Left, float Right) span, float y, float distance)
    {
        // The further off a layer is, the less of it slides past, so the less it needs: with the
        // right end at 20000, distance 0.9 takes 2000 and the overlap, distance 0 the full 20000
        // and the overlap.
        var seen = (span.Left - Overlap, span.Right * (1 - distance) + Overlap);
        // The order comes to 2, 5, 8, 11 and 14, which leaves 4 free for the town behind strip 2
        // and 7 for the boats behind strip 3.
        var waves = Scenery.Tiles([$"{Art}sea-{strip}.svg"], 3 * strip - 1, seen, y);
        if (distance == 0)
            waves.GetAllInChildren<Renderer>(inactiveToo: true).ForEach(static wave => wave.PutOn(SpriteLayer.Foreground));
        // Near strips swing wider, from 5 up to 25, and each starts at another angle so that they
        // don't move as one. It goes on the waves and not on their parent, which has Scenery.Far,
        // because it overwrites the local position.
        waves.Add(new HarbourSwell { reach = 5 * strip, phase = 2.4f * strip });
        return new("Sea") { Scenery.Far(distance), waves };
    }

    private static SceneObject Gulls() => new("Gulls")
    {
        Scenery.Far(1),
        Enumerable.Range(0, 4).Select(static i =>
        {
            // Spread by arithmetic and not by chance, so they are the same each time: x is -520,
            // -210, 100 and 410, and the remainder makes the heights 130, 213, 146 and 229.
            var gull = Prop.On(SpriteLayer.Background, Art + "gull.svg", -520 + i * 310, 130 + i * 83 % 150, 0, 0.45f + i % 3 * 0.12f, 1);
            gull.Add(new Floating { speed = -16 - i * 6, height = 14, period = 5 + i });
            return Cast.Acting(gull, Gliding);
        }),
    };
}

/// <summary>A strip of sea goes round and round, as on a crank.</summary>
public sealed class HarbourSwell : AbstractPausableComponent
{
    private const float Pace = 1.5f, Flatness = 0.25f;

    public float reach, phase;

    protected override void EachFrame()
    {
        // A flat ellipse about the parent's origin: a reach of 20 gives 20 to each side and 5 up
        // and down. At 1.5 radians a second one round takes about 4.2 seconds. phase is the
        // starting angle and then keeps the running one.
        var (sin, cos) = MathF.SinCos(phase += Pace * BrimbleTime.Delta);
        transform.SetLocalPosition(reach * cos, reach * Flatness * sin);
    }
}
