using static Stage.Clip;

namespace Game;

/// <summary>How Zozo Dire acts. He faces left and is 530 tall; his head is a folded fortune-teller of four flaps.</summary>
internal static class ZozoPuppet
{
    public const string Drawing = "Story/Art/zozo.svg";

    public const string Brows = "brow-left brow-right", Peaks = "peak-left peak-right";

    /// <summary>Open from side to side, all teeth, with a heart for a tongue.</summary>
    public static readonly Gesture Flatter = Pose(Move("flap-left flap-right", 0, 10), Move("jaw-left jaw-right", 0, -28), Crown(-8));

    /// <summary>Open from top to bottom, with fangs.</summary>
    public static readonly Gesture Threaten = Pose(
        Swap("inside", "fangs"), Move("flap-left", -36), Move("flap-right", 36), Move("jaw-left", -36, 22), Move("jaw-right", 36, 22),
        Eyes("cross"), Turn("brow-left", -24), Turn("brow-right", 24), Move(Brows, 0, -4), Crown(18));

    /// <summary>Open all four ways.</summary>
    public static readonly Gesture Swallow = Pose(
        Swap("inside", "maw"), Move("flap-left", -44, 44), Move("flap-right", 44, 44), Move("jaw-left", -44, -44),
        Move("jaw-right", 44, -44), Eyes("cross"), Move("head", 0, 24));

    public static readonly Gesture Point = Pose(Swap("hand-front", "point"), Move("hand-front", -14, 24));

    public static readonly Act[] Alive =
        [Breathe("body", 0.015), Sway("head", 2), Sway("hem", 3, late: 0.2), Sway(Peaks, 4, late: 0.15)];

    public static readonly Clip Flattering = Loop(2.4,
    [
        .. Alive, Blink("eye-left"), Blink("eye-right"), Turn("body", 4), Sway("hand-front", 10, times: 2),
        Pose(0.2, Flatter), Pose(0.4), Pose(0.6, Flatter, Move(Brows, 0, 5)), Pose(0.8),
        Pose(1.1, Flatter, Eyes("happy"), Turn("head", 8), Move("hand-front", -10, 26)), Hold(2), Settle(2.4),
    ]);

    public static readonly Clip Threatening = Loop(2,
    [
        .. Alive, Point, Turn("body", 7), Bob("hand-front", 10, times: 4),
        Lunge(0.2, Threaten), Hold(0.7), Pose(0.9, Eyes("cross")), Lunge(1.1, Threaten, Scale("head", 1.08)), Hold(2),
        During(1.1, 1.7, Shiver("head", 2)),
    ]);

    /// <summary>His two upper corners fold back by as many degrees, like ears.</summary>
    public static Gesture Crown(float angle) => Pose(Turn("peak-left", angle), Turn("peak-right", -angle));

    /// <param name="look">open, blink, happy, cross or wide.</param>
    public static Gesture Eyes(string look) => Pose(Swap("eye-left", look), Swap("eye-right", look));
}
