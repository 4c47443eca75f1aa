/*
 * Makes the figures that scenes put on their pages, each a PopUp that joins a drawing, a place, a
 * size and a looping clip. The moods are static clips, built once and handed to whichever figure
 * is to act them. Their order in the class matters: C# runs static initialisers from top to
 * bottom, so Alive and ArmsOut must stay above the clips that use them, or those would be built
 * from null. Acts address parts of a drawing by name, so a mood suits only drawings that have
 * those parts.
 */
using static Stage.Clip;

namespace Game;

/// <summary>Who appears in the book, and the moods that come back. The heroes face right, all others left.</summary>
internal static class StoryCast
{
    public static readonly Act[] Alive = [Breathe("body", 0.03), Sway("cap-tip", 7, late: 0.2), Sway("ear", 4)];

    /// <summary>Wide, so that no arm crosses the face.</summary>
    public static readonly Gesture ArmsOut = Pose(Reach("hand-back", -132, 140), Reach("hand-front", 138, 140));

    public static readonly Clip Standing = Loop(2, HeroPuppet.Waiting);

    public static readonly Clip Pointing = Loop(1.4,
    [
        .. Alive, Reach("hand-back", -74, 60), Reach("hand-front", 136, 134), Swap("fingers", "point"), Swap("mouth", "grin"),
        Turn("head", 8), Turn("fingers", -62), Sway("hand-front", 12, times: 2), Blink("eyes"),
    ]);

    /// <summary>
    /// The poses at 0 and 1 are the same, so the loop closes without a jump. The stroke out takes
    /// 0.4 s and the way back 0.6 s.
    /// </summary>
    public static readonly Clip Sweeping = Loop(1,
    [
        .. Alive, Reach("hand-back", -40, 70), Blink("eyes"), Turn("head", -5),
        Pose(0, Reach("hand-front", 84, 100), Turn("hand-front", -8)),
        Pose(0.4, Reach("hand-front", 112, 100), Turn("hand-front", 24), Turn("body", -7)),
        Pose(1, Reach("hand-front", 84, 100), Turn("hand-front", -8)),
    ]);

    /// <summary>
    /// The sine makes one leap a loop: height 0 at the start, 30 at 0.35 s and 0 again at 0.7 s.
    /// Its 0.7 must stay equal to the loop's length, or the figure would jerk at each restart.
    /// </summary>
    public static readonly Clip Cheering = Loop(0.7,
    [
        .. Alive, ArmsOut, Face("happy", "shout"), Sway("head", 5), Bob("hand-front hand-back", 20),
        Glide.Y(static time => 30 * MathF.Sin(time / 0.7f * MathF.PI)),
    ]);

    /// <summary>
    /// Nothing here moves the figure along the page: it walks on the spot, at the x its scene gives
    /// it.
    /// </summary>
    public static readonly Clip Walking = Loop(0.6,
    [
        .. Alive, HeroPuppet.Stand, Step("foot-front foot-back", 46, 20), Bob("body", 7, times: 2), Turn("body", -5), Swap("mouth", "grin"),
    ]);

    public static readonly Clip Aghast = Loop(0.8,
    [
        .. Alive, Face("wide", "oh"), Reach("hand-back", -84, 128), Reach("hand-front", 92, 130), Turn("body", 7), Move("cap", 0, 12),
        Shiver("body", 1.5),
    ]);

    public static readonly Clip Glum = Loop(2.6,
        [.. Alive, Face("sad", "frown"), Reach("hand-back", -52, 44), Reach("hand-front", 56, 44), Turn("head", -9), Sway("head", 2)]);

    public static readonly Clip Defiant = Loop(0.9,
    [
        .. Alive, Face("cross", "frown"), Reach("hand-back", -62, 76), Reach("hand-front", 116, 122), Turn("body", -7),
        Move("foot-back", -14), Move("foot-front", 12), Bob("hand-front", 14, times: 2),
    ]);

    /// <summary>Holds out what is in the near hand.</summary>
    public static readonly Clip Offering = Loop(1.8,
        [.. Alive, Reach("hand-back", -74, 60), Reach("hand-front", 122, 126), Sway("hand-front", 7), Turn("head", 5), Blink("eyes")]);

    public static PopUp Brimble(float x, float y, float scale, Clip acting, string? holds = null) =>
        Holding(new("FrontEnd/Art/brimble.svg", x, y, scale, acting) { Without = "bouquet" }, holds, 122, 126);

    public static PopUp Tolvar(float x, float y, float scale, Clip acting, string? holds = null) =>
        Holding(new("FrontEnd/Art/tolvar.svg", x, y, scale, acting) { Without = "can" }, holds, 108, 176);

    public static PopUp Zozo(float x, float y, float scale, Clip acting, string? holds = null) =>
        Holding(new(ZozoPuppet.Drawing, x, y, scale, acting), holds, -180, 240);

    public static PopUp Devil(float x, float y, float scale, Clip acting, string? holds = null) =>
        Holding(new(DevilPuppet.Drawing, x, y, scale, acting), holds, -192, 240);

    /// <summary>
    /// The eyes keep one look for the whole loop, while the mouth is set at 0.2 and again at 1,
    /// with an empty pose between, so that he seems to speak.
    /// </summary>
    public static PopUp Zeduv(float x, float y, float scale, string eyes = "open", string mouth = "oh") => new(
        HouseZeduvPuppet.Drawing, x, y, scale,
        Loop(1.6, Swap("eyes", eyes), Pose(0.2, Swap("mouth", mouth)), Pose(0.8), Pose(1, Swap("mouth", mouth)), Settle(1.6),
            Breathe("body", 0.02), Sway("head", 3), Sway("tail", 10, times: 2), Sway("hand-front", 14, times: 2), Bob("brows", 4, 2)));

    /// <summary>One of the Devil's runaways, as on the card at the booth.</summary>
    public static PopUp Player(Levels level, float x, float y, float scale, Clip? acting = null) =>
        new(Localization.Translate($"{level}Selection").picture, x, y, scale, acting);

    /// <summary>The livery of the rival house.</summary>
    public static PopUp Horned(this PopUp hero) => hero.With("cap", StorySets.Thing("horns", 4, 226));

    /// <summary>
    /// Pins the thing to the near hand, so it follows that hand through any mood. The x and y are
    /// in the drawing's own measure, with the hand at rest, and are negative for Zozo and the
    /// Devil, who face left. Mirrored turns figure and prop together, so no caller has to adjust
    /// them. With null the figure comes back as it was.
    /// </summary>
    private static PopUp Holding(PopUp figure, string? thing, float x, float y) =>
        thing is null ? figure : figure.With("hand-front", StorySets.Thing(thing, x, y));
}
