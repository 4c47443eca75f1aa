/*
 * Describes as tables how the moon and her lampshades are animated: each state has a clip, its
 * sounds and the arrows to other states. The moon goes from Unspawned through three Morph states
 * to Moon_Idle, then circles through anticipation, attack and back, until Death takes her from any
 * state to Beaten. The names in the constructor's string are set from outside, as
 * FlyingBlimpLevelUFO does with StartBeam, Continue and End, so a new name must be changed on both
 * sides. The lower-case "end" is another thing: it follows when a Once clip has run out.
 */
using static Game.Cues;
using static Game.FlyingBlimpLadyPuppet;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the moon acts. She has a double of the aunt with her, from whom she is wound.</summary>
internal static class FlyingBlimpMoonPuppet
{
    /// <summary>
    /// Risen hides the winding form and belongs to each state from Morph_End on. Small holds the
    /// moon at 0.45 of her size with no mask. Static fields are filled from top to bottom, so these
    /// gestures must stay above Script, which reads them.
    /// </summary>
    private static readonly Gesture Risen = Hide("form"), Small = Pose(Scale("moon", 0.45), Move("moon", -70), Scale("mask", 0));
    /// <summary>
    /// Used up to Morph_B. The hidden moon is already small, and Morph_End cuts to Small at 0, so
    /// she swells from that size when she comes into view.
    /// </summary>
    private static readonly Gesture Rising = Pose(Hide("moon"), Small);
    /// <summary>
    /// The attack reaches this pose at 0.45 and its loop holds it, so the mask does not jump
    /// between the two states.
    /// </summary>
    private static readonly Gesture FaceOff = Pose(Move("mask", -165, -15), Turn("mask", 5));

    /// <summary>
    /// Morph_B plays once but has no "end" arrow, so it waits for End from outside. Its 2.3 seconds
    /// equal crazyBHold in the level's properties, as the 0.4 of Morph_A equals crazyAHold.
    /// Moon_Attack_Loop likewise goes round until End is set, while Moon_Attack_To_Idle finds its
    /// own way back to Moon_Idle.
    /// </summary>
    public static readonly AnimatorScript Script = new("Moon", "To_A To_B End To_ATK Continue Death")
    {
        { "Unspawned", Loop(1, Rising), On("To_A", "Morph_A") },
        {
            "Morph_A",
            Loop(0.4,
                Rising, Face("wide", "laugh"), Show("ravel"), Shiver("aunt-body", 5), Sway("aunt-body ravel", 10),
                Dizzy("left right", 22), Screw(3)),
            On("To_B", "Morph_B")
        },
        {
            "Morph_B",
            Once(2.3,
                Rising, Show("skein"), Face("dizzy", "blow"), Show("ravel"),
                Cut(0, Scale("skein", 0.15)),
                Pose(1.1, Scale("skein", 0.75), Scale("form", 0.85)),
                Pose(2.3, Scale("skein", 1.2), Move("skein", 70), Scale("form", 0.2)),
                Spin("skein", -5), Spin("form", 3)).Briskly(),
            SoundAt(0, "level_flying_blimp_moon_winding"),
            On("End", "Morph_End")
        },
        {
            "Morph_End",
            Once(1.3,
                Risen,
                Cut(0, Small, Hide("works neck")),
                Lunge(0.3, Scale("mask", 0), Hide("works neck")),
                Lunge(0.55, Mood("blink", "prim")),
                Lunge(0.8, Mood("wide", "laugh"), Scale("mask", 1.08)),
                Settle(1.3, Mood("open", "laugh"))),
            SoundAt(0.2f, "level_flying_blimp_moon_risen"), ShakeAt(0.3f, 14, 0.6f),
            On("end", "Moon_Idle")
        },
        {
            "Moon_Idle", Loop(1.6, Risen, Sway("orb", 1.5), Bob("mask", 8), Sway("fringe", 2), Blink("moon-eyes")),
            On("To_ATK", "Moon_Anticipation")
        },
        {
            "Moon_Anticipation",
            Loop(0.3, Risen, Mood("cross", "puffed"), Move("mask", 14), Scale("mask", 0.92, 1.04), Shiver("mask", 4), Shiver("orb", 2)),
            At<FlyingBlimpLevelMoonLady>(0, moon => moon.SmokeEffect()),
            On("Continue", "Moon_Attack")
        },
        {
            "Moon_Attack",
            Once(0.6, Risen, Mood("wide", "blow"), Pose(0.45, FaceOff), Spin("big-wheel"), Spin("small-wheel", -1)).Briskly(),
            On("end", "Moon_Attack_Loop")
        },
        {
            "Moon_Attack_Loop",
            Loop(1.2,
                Risen, FaceOff, Mood("cross", "laugh"), Bob("mask", 14, times: 2), Sway("mask", 3), Bob("moon-mouth", 6, times: 4),
                Spin("big-wheel", 0.5), Spin("small-wheel", -0.75)),
            On("End", "Moon_Attack_To_Idle")
        },
        {
            "Moon_Attack_To_Idle", Once(0.7, Risen, Mood("blink", "prim"), Lunge(0.35, Scale("mask", 0.88, 1.05)), Settle(0.7)),
            On("end", "Moon_Idle")
        },
        {
            "Beaten",
            Loop(0.9,
                Risen, Mood("dizzy", "woe"), Move("mask", -110, -110), Turn("mask", 22), Move("fringe", 20, 24), Sway("mask fringe", 8),
                Shiver("orb big-wheel small-wheel", 3))
        },
        { "any", On("Death", "Beaten") },
    };

    /// <summary>Its cord is tugged before it shines. The ribbon is there, and hurts, only while it does.</summary>
    public static readonly AnimatorScript Lampshade = new("Lampshade", "StartBeam Continue End")
    {
        { "Fly", Loop(0.8, Sway("lamp", 6), Sway("cord", 16), Bob("bulb", 2, times: 2)), On("StartBeam", "Warning") },
        {
            "Warning",
            Loop(0.17,
                Show("sparks"), Swap("bulb", "on"), Move("cord", 0, -16),
                Bob("cord", 8), Shiver("lamp", 2), Drift("sparks", 0, -80)).Briskly(),
            SoundAt(0, "level_flying_blimp_moon_UFO_warning"), On("Continue", "Beam")
        },
        {
            "Beam",
            Loop(0.25,
                Show("ribbon"), Swap("bulb", "on"), Swap("shade", "lit"),
                Sway("cord", 24), Drift("gleam", 0, -60), Shiver("lamp", 1)).Briskly(),
            On("End", "Fly")
        },
    };

    /// <summary>
    /// Changes eyes and mouth in one gesture, so that no moment shows half of one mood and half of
    /// another.
    /// </summary>
    private static Gesture Mood(string eyes, string mouth) => Pose(Swap("moon-eyes", eyes), Swap("moon-mouth", mouth));
}
