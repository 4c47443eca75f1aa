/*
 * Lays out the onion's clips, their sounds and the moments at which they call VeggiesLevelOnion.
 * Control runs both ways: that class sets SadStart, ContinueCrying and Veils, the clips choose
 * their successor by them, and calls from the clips change them again. She goes from Rise to Happy
 * and Sad_Start, then round Sob, Cry and Sniff until no veil is left, and out through Bashful.
 * Stream is a separate, smaller script for the jets of tears. Clip and parameter names are plain
 * strings and must match those used in the classes.
 */
using static Game.Cues;
using static Game.VeggiesActing;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the onion acts: for the back row. She never grows wider than she stands, for there is little room beside her.</summary>
internal static class VeggiesOnionPuppet
{
    /// <summary>
    /// The depth from which she rises and to which she sinks in both of her exits.
    /// </summary>
    private const double Gone = 530;

    /// <summary>
    /// Dabbing, Howling, Hiding and Swooning all build on this, so a change here reaches each of
    /// them.
    /// </summary>
    private static readonly Gesture Woe = Swap("brows", "woe");
    private static readonly Gesture Dabbing = Pose(Woe, Reach("hand-right", 86, 150), Turn("hand-right", 50));
    private static readonly Gesture Howling = Pose(Woe, Face("shut", "wail"), Move("face", 0, 12), Hands(190, 215));
    /// <summary>
    /// The signs are the reverse of those in Hands: the left hand moves to the right and the right
    /// hand to the left, so they go inwards.
    /// </summary>
    private static readonly Gesture Hiding =
        Pose(Woe, Show("blush"), Face("shut", "pout"), Move("hand-left", 56, 140), Move("hand-right", -56, 140));

    private static readonly Gesture Swooning = Pose(Woe, Move("hand-right", -64, 212), Turn("hand-right", 80), Turn("shoots", -35));

    /// <summary>
    /// Veils starts at 4 and Sob sheds one each time, so there are four rounds before Bashful. In
    /// Sniff both exits hold once Veils is 0, which is why the narrower one stands before the plain
    /// "end"; another Sob would ask for a veil at index -1. ContinueCrying must start true, or the
    /// first Cry would leave at once. Sniff calls StopCrying at its very start, so jets and tears
    /// end as the crying does. No clip leads to Sad_Die: Die plays it by name, whatever she is
    /// doing.
    /// </summary>
    public static readonly AnimatorScript Script = new("Onion", "SadStart", bools: "ContinueCrying=true", ints: "Veils=4")
    {
        // The ground heaves as wide as she is, long enough for anybody to walk off it.
        {
            "Rise",
            Once(2.3,
                Cut(0, Buried(Gone), Levelled),
                Lunge(0.15, Buried(Gone), Scale("mound", 1, 2)),
                Pose(0.5, Buried(385), Scale("mound", 1, 2.5)),
                Hold(1.15),
                Pose(1.6, Scale("body", 0.94, 1.07), Face("blink", "smile")),
                Lunge(1.85, Face("happy", "smile"), Hands(205, 240)),
                Settle(2.3, Face("happy", "smile")),
                During(0, 1.6, Shiver("mound", 4)),
                Sway("shoots", 14, times: 5)),
            SoundAt(0, "level_veggies_onion_rise"), ShakeAt(0, 5, 1.2f),
            On("end", "Happy")
        },
        {
            "Happy",
            Loop(1.4,
                Pose(0.7, Face("lofty", "smile"), Reach("hand-right", 190, 210), Look("face", 5)),
                Pose(1.4, Face("happy", "smile"), Reach("hand-right", 160, 225), Look("face", -5)),
                Sway("hanky", 25, times: 3), Sway("shoots tag", 6), Breathe("body", 0.015)),
            On("SadStart", "Sad_Start")
        },
        {
            "Sad_Start",
            Once(0.6, Lunge(0.1, Face("shocked", "gasp"), Scale("body", 0.97, 1.05), Hands(100, 120)), Hold(0.35), Pose(0.6, Dabbing)),
            SoundAt(0, "level_veggies_onion_gasp"),
            On("end", "Sob")
        },
        {
            "Sob",
            Once(0.9,
                Lunge(0.15, Dabbing, Face("sad", "pout"), Scale("body", 0.98, 1.04)),
                Pose(0.3, Dabbing, Face("sad", "pout")),
                Lunge(0.45, Dabbing, Face("sad", "gasp"), Scale("body", 0.95, 1.09)),
                WindUp(0.75, Woe, Face("shut", "pout"), Scale("body", 1, 0.88), Hands(60, 130)),
                Lunge(0.9, Howling, Scale("body", 0.96, 1.08))),
            SoundAt(0.05f, "level_veggies_onion_sob"), SoundAt(0.8f, "level_veggies_onion_veil"),
            At<VeggiesLevelOnion>(0.82f, static onion => onion.ShedVeil()),
            AtEnd<VeggiesLevelOnion>(static onion => onion.StartCrying()),
            On("end", "Cry")
        },
        {
            "Cry",
            Loop(1 / 3.0,
                Howling, Breathe("body", 0.015), Breathe("mouth", 0.1), Bob("hand-left hand-right", 22), Sway("shoots hanky", 12)),
            At<VeggiesLevelOnion>(0.3f, static onion => onion.CryLoop()),
            On("!ContinueCrying", "Sniff")
        },
        {
            "Sniff",
            Once(1.3,
                Pose(0.25, Dabbing, Face("blink", "pout"), Scale("body", 1, 0.95)),
                Lunge(0.5, Woe, Face("shut", "pout"), Reach("hand-right", -24, 120), Scale("hanky", 1.3), Scale("body", 1, 0.92)),
                Hold(0.85),
                Settle(1.3, Dabbing, Face("sad", "pout")),
                During(0.5, 0.85, Shiver("hanky face", 3))),
            At<VeggiesLevelOnion>(0, static onion => onion.StopCrying()),
            SoundAt(0.45f, "level_veggies_onion_blow"),
            On("end, Veils = 0", "Bashful"),
            On("end", "Sob")
        },
        {
            "Bashful",
            Once(2.6,
                Pose(0.3, Face("lofty", "pout"), Move("face", 0, -16)),
                Hold(0.6),
                Lunge(0.7, Face("shocked", "gasp"), Show("blush"), Scale("body", 0.94, 1.1), Hands(200, 230)),
                Lunge(1.1, Hiding),
                Hold(1.5),
                Pose(2.3, Hiding, Buried(Gone)),
                Pose(2.5, Buried(Gone), Levelled),
                During(1.1, 2.3, Shiver("body", 2))),
            SoundAt(0.6f, "level_veggies_onion_bashful"), SoundAt(1.5f, "level_veggies_sink"),
            AtEnd<VeggiesLevelOnion>(static onion => onion.BashfulAnimComplete())
        },
        {
            "Sad_Die",
            Once(3,
                Cut(0, Face("shocked", "gasp"), Stretch("body", 0.1), Hands(210, 250)),
                Pose(0.6, Swooning, Face("dizzy", "wail"), Lean("body", 9)),
                Pose(1.2, Swooning, Face("dizzy", "wail"), Lean("body", -9)),
                Pose(1.6, Swooning, Face("lofty", "smile"), Lean("body", 3)),
                Lunge(1.9, Swooning, Face("blink", "gasp"), Lean("body", -14)),
                Pose(2.75, Swooning, Face("blink", "gasp"), Lean("body", -14), Buried(Gone)),
                Pose(2.95, Buried(Gone), Levelled),
                Sway("hanky", 25, times: 6)),
            SoundAt(0, "level_veggies_onion_die"), SoundAt(1.9f, "level_veggies_sink"),
            AtEnd<VeggiesLevelOnion>(static onion => onion.OnDeathAnimComplete())
        },
    };

    /// <summary>
    /// Pour shows three drawings, jet-1 to jet-3, each for a twelfth of a second, which fills its
    /// loop of 0.25. Ending is a flag that stays set, so if End comes during In, the jet still
    /// passes through Pour and leaves from there. GoneAtEnd clears the jet away, as
    /// VeggiesLevelOnionTearsStream has no removal of its own.
    /// </summary>
    public static readonly AnimatorScript Stream = new("Tears", bools: "Ending")
    {
        { "In", Once(0.2, Pop("jet", 0.5)).Briskly(), On("end", "Pour") },
        {
            "Pour",
            Loop(0.25, [.. Enumerable.Range(0, 3).Select(static i => Cut(i / 12.0, Swap("jet", $"jet-{i + 1}")))]),
            On("Ending", "Out")
        },
        { "Out", Once(0.25, Drift("jet", 230, 400), Vanish("jet")).Briskly(), GoneAtEnd() },
    };

    /// <summary>
    /// Mirrors both hands about her middle: Hands(190, 215) puts the left at -190 and the right at
    /// 190, both at height 215.
    /// </summary>
    private static Gesture Hands(double apart, double height) =>
        Pose(Reach("hand-left", -apart, height), Reach("hand-right", apart, height));
}
