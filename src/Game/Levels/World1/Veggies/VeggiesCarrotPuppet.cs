/*
 * Scripts the carrot's acting, from rising out of the ground to wilting. After the intro he
 * lectures in a loop until AttackStart, lifts the glass, peers through it until AttackEnd, and
 * returns to the lecture. The intro also reports back to VeggiesLevelCarrot when it is over. No
 * step here leads to Focus or Burn, so they have to be played by name from outside; Dead cuts in
 * from any state.
 */
using static Game.Cues;
using static Game.VeggiesActing;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the carrot acts: he lectures with the pointer and examines with the glass.</summary>
internal static class VeggiesCarrotPuppet
{
    private const string Greens = "greens-left greens-right";

    /// <summary>
    /// Attack_Start ends in this pose, and Attack, Focus and Burn all hold it, so the hand with the
    /// glass stays in place when one gives way to another. Moving the hand in only one of those
    /// states would make it jump.
    /// </summary>
    private static readonly Gesture Peering =
        Pose(Reach("hand-left", -116, 247), Turn("hand-left", -40), Swap("lens", "eye"), Brows(-14), Move("hand-right", -30, -50));

    private static readonly Gesture Pointing = Pose(Reach("hand-right", 215, 300), Turn("hand-right", 12), Brows(10));

    /// <summary>
    /// Death ends in this pose and Death_Loop sways around it, which makes the change between the
    /// two seamless.
    /// </summary>
    private static readonly Gesture Wilted = Pose(
        Swap("lens", "cracked"), Face("dizzy", "wail"), Turn("greens-left", 50), Turn("greens-right", -50), Brows(20),
        Turn("board", 17), Move("board", -14, -10), Turn("spectacles", -16), Move("spectacles", 0, -16), Turn("label", 30),
        Move("hand-left hand-right", 0, -90), Turn("hand-left", 50), Turn("hand-right", -70));

    /// <summary>
    /// The intro starts 560 deep with the mound levelled, then bursts up by 0.9 seconds; the
    /// mound's shiver ends at that same moment. OnInAnimComplete is called at the intro's end,
    /// before the lecture takes over. Burn falls back to Attack by itself, while Focus waits for
    /// AttackEnd, so leaving Focus is up to the code that started it.
    /// </summary>
    public static readonly AnimatorScript Script = new("Carrot", "AttackStart AttackEnd Dead")
    {
        {
            "Intro",
            Once(2,
                Cut(0, Buried(560), Levelled),
                Pose(0.35, Buried(400)),
                Hold(0.6),
                Lunge(0.9, Stretch("body", 0.08), Move("board", 0, 40), Face("blink", "prim"), Move("hand-left hand-right", 0, -70)),
                Settle(1.2, Face("shut", "talk"), Reach("hand-right", 40, 225), Turn("hand-right", -60)),
                Hold(1.55),
                Lunge(1.75, Pointing, Face("angry", "talk")),
                Settle(2),
                During(0, 0.9, Shiver("mound", 3)),
                Sway("tassel", 30, times: 4)),
            SoundAt(0, "level_veggies_carrot_rise"), ShakeAt(0.8f, 8, 0.4f),
            AtEnd<VeggiesLevelCarrot>(static carrot => carrot.OnInAnimComplete()),
            On("end", "Lecture")
        },
        {
            "Lecture",
            Loop(2.07,
                WindUp(0.3, Lean("body", 3), Turn("hand-right", -40), Face("lofty", "prim"), Look("face", -8)),
                Lunge(0.45, Pointing, Lean("body", -3), Face("blink", "talk"), Look("face", 8, 6)),
                Pose(0.7, Pointing, Face("lofty", "prim"), Look("face", 8)),
                Lunge(0.95, Pointing, Turn("hand-right", 25), Face("lofty", "talk")),
                Pose(1.3, Face("lofty", "prim"), Lean("body", 2)),
                Lunge(1.5, Face("angry", "talk"), Brows(-10), Look("face", -10), Move("hand-left", -14, 40), Lean("body", 4)),
                Settle(2.07, Face("lofty", "prim")),
                Sway(Greens, 5, times: 2), Sway("tassel", 20, times: 2), Breathe("body", 0.012, times: 2)),
            On("AttackStart", "Attack_Start")
        },
        {
            "Attack_Start",
            Once(0.7,
                WindUp(0.35, Reach("hand-left", -215, 350), Turn("hand-left", 14), Face("shocked", "grin"), Brows(16)),
                Lunge(0.55, Peering, Face("angry", "grin"))),
            SoundAt(0.1f, "level_veggies_carrot_glass"),
            On("end", "Attack")
        },
        {
            "Attack",
            Loop(0.8, Peering, Face("angry", "grin"), Sway(Greens, 4), Sway("tassel", 14), Breathe("lens", 0.03)),
            On("AttackEnd", "Attack_End")
        },
        {
            "Focus",
            Once(1, Peering, Face("shut", "grin"), Swap("lens", "blaze"), Shiver("hand-left board", 2), Sway(Greens, 7, times: 3)),
            SoundAt(0, "level_veggies_carrot_focus"),
            On("AttackEnd", "Attack_End")
        },
        {
            "Burn",
            Once(0.5,
                Peering, Face("shut", "talk"), Swap("lens", "blaze"), Move("board", 0, 24), Turn("greens-left", -18),
                Turn("greens-right", 18), Shiver("body", 2), Spin("label", 2)),
            On("end", "Attack")
        },
        { "Attack_End", Once(0.4, Settle(0.4, Face("blink", "grin"))), On("end", "Lecture") },
        {
            "Death",
            Once(0.6,
                Cut(0, Stretch("body", 0.06), Swap("lens", "cracked"), Face("shocked", "wail"), Brows(22), Move("board", 20, 46),
                    Turn("board", -14), Move("hand-left hand-right", 0, 90)),
                Hold(0.3),
                Lunge(0.6, Wilted)),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.4, Wilted, Sway("body", 5), Dizzy("face", 3), Sway("tassel", 25)) },
        { "any", On("Dead", "Death") },
    };

    /// <summary>
    /// Turns the brows in opposite directions, so one number moves both sides alike, and shifts
    /// both by half of it. Brows(-14) turns the left by -14 and the right by 14 and moves both by
    /// -7; Brows(10) turns them 10 and -10 and moves them by 5.
    /// </summary>
    private static Gesture Brows(double up) =>
        Pose(Turn("brow-left", up), Turn("brow-right", -up), Move("brow-left brow-right", 0, up / 2));
}
