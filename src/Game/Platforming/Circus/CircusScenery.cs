using static Game.CircusScene;
using static Stage.Clip;

namespace Game;

/// <summary>Tents and wagons before a sky that is only the last bill pasted on the hoarding.</summary>
internal static class CircusScenery
{
    /// <summary>A far layer shows more than its stretch; so much shorter, two of them meet without growing through each other.</summary>
    private const float Overlap = 800;

    private static readonly AnimatorScript Fluttering = new("Bunting")
    {
        { "Breeze", Loop(2.4, Play("flags-1 flags-2", static (ref flags, beat) => flags.Lean += 5 * beat.Wave(1, beat.Turn))) },
    };

    /// <summary>From the ticket offices past the wagons to the big tops, and from noon to night.</summary>
    public static SceneObject Fairground((float Left, float Right) span, float backLot, float bigTops)
    {
        var (sky, clouds) = (Scenery.Tiles([Art + "sky-1.svg", Art + "sky-2.svg"], 0, span, distance: 0.9f), Clouds(span.Right));
        SceneObject[] tents =
        [
            Scenery.Scatter(Art + "far.svg", "top wheel peak slide", 2, span, 300, (-215, -200), distance: 0.72f),
            Row("kiosk hoarding gold rust", span.Left, backLot),
            Row("wagon hoarding teal", backLot, bigTops),
            Row("rust teal gold", bigTops, span.Right + 2 * Overlap),
            Scenery.Tiles([Art + "sawdust.svg"], 4, span, y: -205, distance: 0.4f),
        ];
        var bulbs = StageScenery.Along(span, 700, distance: 0.4f, Bulbs);
        return new("Fairground")
        {
            new CircusEvening { sky = [sky, clouds], tents = tents, bulbs = [bulbs], end = span.Right - 2 * Overlap },
            sky,
            clouds,
            tents,
            bulbs,
            StageScenery.Along(span, 700, distance: 0.3f, Bunting),
            Scenery.Scatter(Art + "front.svg", "peg coil crowd", 0, span, 1000, (-450, -435), distance: -0.3f),
            Scenery.Vignette(),
        };
    }

    /// <summary>The inside of a tent, from the floor at its way in.</summary>
    public static SceneObject Marquee(float length)
    {
        var wayOut = Curtain(length);
        wayOut.Transform.SetScale(x: -1);
        return new("Marquee") { Scenery.Tiles([Art + "marquee.svg"], 20, (0, length), y: 465), Curtain(0), wayOut };

        static SceneObject Curtain(float x) => new("Curtain", x, 460) { Prop.Still(SpriteLayer.Background, Art + "curtain.svg", 30) };
    }

    public static SceneObject WayOut() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "turnstile.svg", order: 40),
        new("Way out") { { "Flutter", Loop(1.6, Sway("sign", 2), Sway("flag-1 flag-2", 7, 2)) } });

    public static SceneObject Pole(string which) => new("Pole")
    {
        new SpriteRenderer
        {
            Sprite = new(Art + "poles.svg", which, pivot: new(0.5f, 0)), SortingLayer = nameof(SpriteLayer.Background), Order = 40,
        },
    };

    private static SceneObject Row(string pieces, float from, float to) =>
        Scenery.Scatter(Art + "tents.svg", pieces, 3, (from, to - 2 * Overlap), 470, (-215, -200), distance: 0.45f, smallest: 0.85f);

    private static SceneObject Bunting(float x) =>
        Cast.Acting(Prop.On(SpriteLayer.Background, Art + "bunting.svg", x, 395, order: 5), Fluttering);

    private static SceneObject Bulbs(float x) =>
        new("Bulbs", x + 350, 250) { Prop.Still(SpriteLayer.Background, Art + "bulbs.svg", 5, paper: false) };

    /// <summary>They go along with the camera, so their own haste is all that shows of the way.</summary>
    private static SceneObject Clouds(float end)
    {
        var (high, low) = (Strip("clouds-1.svg", y: 150, speed: 10), Strip("clouds-2.svg", y: 270, speed: 18));
        return new("Clouds")
        {
            new PlatformingLevelParallax { _layer = 19, _sortingOrderOffset = 2001, overrideYSpeed = 0 },
            new CircusPlatformingLevelClouds { cloudPieces = [new(high.Transform, 290, end, 7), new(low.Transform, 130, end * 0.8f, 6)] },
            high,
            low,
        };

        static SceneObject Strip(string picture, float y, float speed) =>
            new("Cloud", y: y) { new SpriteRenderer { Sprite = new(Art + picture) }, new ScrollingSprite { speed = speed } };
    }
}
