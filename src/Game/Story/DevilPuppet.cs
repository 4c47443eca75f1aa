using static Stage.Clip;

namespace Game;

/// <summary>
/// How the Devil acts. He faces left and is 610 tall; a glove puppet, he has no legs and leans from his cuff.
/// His eyes are open, blink, happy, cross or dizzy; his nose, a party blower, is rolled, half, out or limp.
/// </summary>
internal static class DevilPuppet
{
    public const string Drawing = "Story/Art/devil.svg";

    public static readonly Gesture Gape = Turn("jaw", 15);

    public static readonly Gesture Cross = Pose(Swap("eyes", "cross"), Move("brows", 0, -7));

    public static readonly Gesture Dazed = Pose(Swap("eyes", "dizzy"), Swap("nose", "limp"), Gape, Hide("toast"));

    public static readonly Act[] Alive =
        [Breathe("body", 0.015), Sway("cape-left cape-right", 3, late: 0.2), Sway("nose", 2, late: 0.1), Sway("toast", 4, times: 2)];

    public static readonly Clip Coaxing = Loop(2.4,
    [
        .. Alive, Blink("eyes"), Lean("body", 4), Sway("head", 3), Sway("hand-front", 14, times: 2), Bob("hand-front", 12, times: 2),
        Pose(0.2, Gape), Pose(0.4), Pose(0.6, Gape), Pose(0.8), Pose(1.1, Move("brows", 0, 9)), Pose(1.3), Pose(1.5, Move("brows", 0, 9)),
        Settle(2.4),
    ]);

    public static readonly Clip Laughing = Loop(1.5,
    [
        .. Alive, Swap("eyes", "happy"), Lean("body", -4), Turn("head", -16), Gape, Sway("jaw", 7, times: 4), Bob("head", 9, times: 4),
        Move("hand-front", 6, 30), Bob("hand-front hand-back", 14, times: 4), Tooting(0, 1.5, times: 2),
    ]);

    public static readonly Clip Raging = Loop(1,
    [
        .. Alive, Cross, Hide("toast"), Lean("body", 7), Turn("head", 4), Gape, Sway("jaw", 8, times: 3), Shiver("head", 2),
        Turn("cape-left", -16), Turn("cape-right", 22), Turn("hand-back", -10), Bob("hand-back", 26, times: 2), Bob("hand-front", 40, 3),
    ]);

    /// <summary>He laughs so hard that his nose rolls out, and back again.</summary>
    public static Act Tooting(double from, double to, int times)
    {
        var toot = (to - from) / times;
        return During(from, to,
        [
            Swap("nose", "half"),
            .. Enumerable.Range(0, times).Select(i => During((i + 0.15) * toot, (i + 0.8) * toot, Swap("nose", "out"))),
        ]);
    }
}
