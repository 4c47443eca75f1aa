/*
 * Animates the stone lion and, through its cues, switches its gale. MountainPlatformingLevelFan
 * sets IsFan and WindOn; in return the end of Intro calls FanOn and the start of Roar_End calls
 * FanOff, so the push on players keeps time with the drawing. The body and the gusts run in
 * separate layers, each with its own bool.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The wind from the corner of an old map: a stone lion with a compass rose for a mane.</summary>
internal static class MountainLionPuppet
{
    /// <summary>
    /// Blowing both ends Intro and fills Roar, and Beaten both ends Death and fills Dead, so each
    /// pair must share one pose or the drawing jumps at the change.
    /// </summary>
    private static readonly Gesture Full = Pose(Swap("mouth", "full"), Swap("eyes", "wide"), Move("head", 18, 12), Scale("head", 1.18)),
        Blowing = Pose(Swap("mouth", "blow"), Swap("eyes", "blink"), Move("head", -12, -4), Lean("body", 6), Turn("tail", -25)),
        Beaten = Pose(Swap("mouth", "pant"), Swap("eyes", "out"), Move("head", -22, -44), Turn("head", 22), Scale("mane", 0.85),
            Turn("tail", -70), Squash("body", 0.2));

    /// <summary>
    /// The fan's routine waits for the ends of Intro and Roar_End by name, so renaming either
    /// stalls its cycle. Death can interrupt any state of the first layer, but the Wind layer
    /// leaves Gale on !WindOn alone, which is why Die clears that bool as well.
    /// </summary>
    public static readonly AnimatorScript Script = new("Lion", "Death", bools: "IsFan WindOn")
    {
        { "Idle", Loop(2, Breathe("body"), Sway("tail", 10), Sway("mane", 5), Blink("eyes")), On("IsFan", "Intro") },
        {
            "Intro",
            Once(0.9, WindUp(0.6, Full, Stretch("body", 0.08)), Hold(0.78), Lunge(0.9, Blowing), During(0.5, 0.8, Shiver("head"))),
            SoundAt(0, "castle_rock_lion_breath"),
            AtEnd<MountainPlatformingLevelFan>(static lion => lion.FanOn()),
            On("end", "Roar")
        },
        {
            "Roar",
            Loop(0.5, Blowing, Spin("mane", 0.5), Shiver("head", 1.5), Sway("tail", 10, times: 2)).Briskly(),
            On("!IsFan", "Roar_End")
        },
        {
            "Roar_End",
            Once(1.4,
                Cut(0, Move("head", -12, -4)), Pose(0.4, Move("head", -6, -14)), Settle(1.4),
                Swap("mouth", "pant"), Breathe("body", 0.06, 4)),
            At<MountainPlatformingLevelFan>(0, static lion => lion.FanOff()),
            On("end", "Idle")
        },
        { "Death", Once(0.5, Lunge(0.15, Full, Stretch("body", 0.15)), Lunge(0.5, Beaten)), On("end", "Dead") },
        { "Dead", Loop(3, Beaten, Sway("mane", 4), Breathe("body", 0.02)) },
        { "any", On("Death", "Death") },
        new AnimatorLayer("Wind")
        {
            { "Calm", On("WindOn", "Gale") },
            {
                "Gale",
                Loop(0.5, Show("gust-1 gust-2 gust-3 gust-4"), Play("gust-1 gust-2 gust-3 gust-4", Gust)).Briskly(),
                On("!WindOn", "Calm")
            },
        },
    };

    /// <summary>Out of the mouth, wider all the way, and thinning out at the end of the gale.</summary>
    private static void Gust(ref Stance gust, Beat beat)
    {
        // The remainder wraps the phase, so a gust that leaves at the far end starts again at the
        // mouth. Share 0.75 with Turn 0.5 gives 0.25: the gust is moved by (-107.5, 5) and scaled
        // by (0.575, 0.55).
        var way = (beat.Share + beat.Turn) % 1;
        gust.Move += new Vector2(-430 * way, 20 * way);
        gust.Scale *= new Vector2(0.4f + 0.7f * way, 0.3f + way);
    }
}
