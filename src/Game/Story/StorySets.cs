/*
 * Makes what stands behind and around the figures: backdrops from a drawing each, plants by file
 * name, and props picked by part name out of one common drawing. Each use builds a new PopUp,
 * which a scene may alter with Mirrored or ByNight. A backdrop belongs first on its page, since
 * later pieces are drawn over it.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The backdrops, scenery and props that several chapters have in common.</summary>
internal static class StorySets
{
    private const string Art = "Story/Art/", Garden = "Map/World1/Art/";
    /// <summary>
    /// Backdrops are hinged here, 85 above the Floor of -205 on which most figures stand, so that
    /// these seem to be nearer.
    /// </summary>
    private const float Back = -120;

    public static PopUp Day => Backdrop(Art + "day.svg", Loop(6, Spin("sun", 1 / 7f), Sway("cloud-1 cloud-2", 5)));

    public static PopUp Night => Backdrop(Art + "night.svg", Loop(4, Sway("moon star-1 star-2 star-3", 6)));

    public static PopUp Hall => Backdrop(Art + "hall.svg", Loop(3.5, Sway("lustre-1 lustre-2", 4)));

    public static PopUp RivalHouse => Backdrop(Art + "rival.svg", Loop(3, Sway("bag-1 bag-2 bag-3", 7)));

    public static PopUp Fair => Backdrop(Art + "fair.svg", Loop(3, Spin("wheel", 0.1), Breathe("flags", 0.02)));

    public static PopUp Harbour => Backdrop(Art + "harbour.svg",
        Loop(3, Sway("ship", 5), Bob("ship", 8, times: 2), Swing("wave-1 wave-2", 9), Bob("gulls", 12, times: 2)));

    /// <summary>
    /// Hinged a little below the Floor, and without a clip, so it stands still. Scenes list it
    /// after the crowd to cover their feet.
    /// </summary>
    public static PopUp Hedge => new(Art + "hedge.svg", 0, -222);

    public static PopUp Confetti => new(Art + "confetti.svg", 0, 150, Acting: Fluttering);

    /// <summary>For a drawing of three showers.</summary>
    public static Clip Fluttering => Loop(2.4, Swing("fall-1 fall-2 fall-3", 22), Bob("fall-1", 26), Bob("fall-2", 34, late: 0.2),
        Bob("fall-3", 20, times: 2), Sway("fall-1 fall-2 fall-3", 2));

    public static PopUp Backdrop(string drawing, Clip? acting = null) => new(drawing, 0, Back, Acting: acting);

    /// <summary>
    /// One drawing serves both states: chained, it shows the parts "shut" and "chains" and sets the
    /// star askew; free, it leaves those alone and stirs the curtains.
    /// </summary>
    public static PopUp Playhouse(float x, float y, float scale, bool isChained = false) => new(Art + "theatre.svg", x, y, scale, isChained
        ? Loop(2, Show("shut chains"), Sway("padlock", 9), Turn("star", 24), Move("star", 8, -10))
        : Loop(3, Sway("curtain-left curtain-right", 1), Sway("star", 10)));

    public static PopUp Palace(float x, float y, float scale) => new(Art + "palace.svg", x, y, scale, Loop(4, Sway("beam-1 beam-2", 14)));

    /// <summary>Something off the first map.</summary>
    public static PopUp Plant(string name, float x, float y, float scale = 1.3f) =>
        new($"{Garden}{name}.svg", x, y, scale, Loop(3 + MathF.Abs(x) % 7 / 5, Sway("all", 1.2)));

    /// <summary>
    /// The name must be a part of props.svg, as only that part is drawn. Without a clip, PopUp.Look
    /// gives it a still one.
    /// </summary>
    public static PopUp Thing(string name, float x, float y, float scale = 1, Clip? acting = null) =>
        new(Art + "props.svg", x, y, scale, acting) { Only = name };

    public static PopUp Fire(float x, float y, float scale) => Thing("fire", x, y, scale,
        Loop(0.9, Sway("flame-1 flame-2 flame-3", 7), Breathe("flame-1 flame-3", 0.14, times: 2), Breathe("flame-2", 0.1, times: 3)));

    /// <summary>
    /// The remainder of x by 3, over 8, lengthens the loop: 500 leaves 2 and gives 0.85 s, while
    /// multiples of 3, such as 510, keep 0.6 s.
    /// </summary>
    public static PopUp Imp(float x, float y, float scale = 1) =>
        Thing("imp", x, y, scale, Loop(0.6 + MathF.Abs(x) % 3 / 8, Bob("imp", 16), Breathe("imp", 0.1), Sway("imp", 6)));

    /// <summary>
    /// Mirrored sends the puffs the other way, for walkers who go to the right.
    /// </summary>
    public static PopUp Dust(float x, float y) =>
        Thing("dust", x, y, 1, Loop(1, Drift("puff-1 puff-2 puff-3", 36, 26, 0.6), Vanish("puff-1 puff-2 puff-3")));

    public static PopUp Sparks(float x, float y) =>
        Thing("sparks", x, y, 1, Loop(1.2, Swing("spark-1 spark-2 spark-3", 26), Spin("spark-1 spark-2 spark-3", 0.4)));
}
