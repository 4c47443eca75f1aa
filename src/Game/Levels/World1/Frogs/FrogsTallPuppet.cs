/*
 * Describes the animation of the tall frog as named states with clips, cues and successors. A gulp
 * leads to "Full", and each "Spit" shoots a firefly and returns there, until outside code chooses
 * "Spit_End". "Fan_Loop" and "Morph_Hold" wait for the triggers OnFanEnd and OnMorphContinue,
 * while OnDeath is heard from "any". Callbacks go to FrogsLevelTall, to shoot and to report that
 * the morph is over.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Reed is all neck and dignity.</summary>
internal static class FrogsTallPuppet
{
    /// <summary>
    /// Each of these poses closes one clip and carries the loop after it, which keeps the join
    /// smooth: Full for "Gulp" and "Spit", Blowing for "Fan", Limp for "Death". The body scale and
    /// head turn of the dead frog are not part of Limp, so "Death" and "Death_Loop" both spell them
    /// out and must agree. They stand above Script because static fields are initialised in written
    /// order and Script uses them at once.
    /// </summary>
    private static readonly Gesture Full = Pose(Swap("throat", "lit"), Scale("throat", 1.45), Turn("head", -12), Lean("body", -3)),
        Blowing = Pose(Show("wheel"), Reach("hand", -92, 205), Lean("body", 3), Scale("throat", 1.3), Face("angry", 7), Turn("hat", -14)),
        Limp = Pose(Face("dizzy", 16), Turn("ladder", -24), Turn("hat", -38), Scale("throat", 0.8));

    /// <summary>
    /// The second argument lists the triggers, parted by spaces, and each On that waits for
    /// something other than "end" must use one of them. In "Morph" the change from body to paper is
    /// hidden by narrowness: the body is squeezed to a quarter of its width by 0.7, and the sheet
    /// replaces it at 0.75 at 0.4 of its own width before it opens out. "Morph_End" names no
    /// successor; its last act is to call OnMorphAnimationComplete, so what follows is decided
    /// there. ShootFirefly at 0.2 goes with the spitting sound, just ahead of the Lunge key at
    /// 0.22.
    /// </summary>
    public static readonly AnimatorScript Script = new("Reed", "OnFanEnd OnMorphContinue OnDeath")
    {
        {
            "Idle",
            Loop(1.2,
                Swap("eyes", "smug"), Blink("eyes"), Breathe("body", 0.02), Breathe("throat", 0.12, times: 2),
                Sway("head hat", 2.5), Sway("lamp", 10), Bob("hand", 7))
        },
        {
            "Intro",
            Once(1.9,
                WindUp(0.3, Lean("body", -4), Reach("hand", 0, 440), Face("blink")),
                Pose(0.7, Lean("body", 9), Turn("head", 14), Reach("hand", -110, 450),
                    Move("hat", -32, 22), Turn("hat", 40), Face("blink")),
                Hold(1),
                Lunge(1.3, Stretch("body", 0.05), Turn("head", -10), Scale("throat", 1.5), Face("open", 16)),
                Settle(1.8, Face("smug")),
                Sway("lamp", 20, times: 3)),
            SoundAt(0, "level_frogs_tall_intro_full"),
            On("end", "Idle")
        },

        // He swallows the light of his own lamp, and it shows.
        {
            "Gulp",
            Once(1.8,
                WindUp(0.35, Turn("head", -26), Turn("ladder", 14), Face("open", 18)),
                Pose(0.8, Turn("head", -32), Turn("ladder", 20), Stretch("body", 0.05), Face("blink", 20)),
                Lunge(1, Turn("head", 8), Squash("body", 0.08), Swap("throat", "lit"), Face("blink")),
                Pose(1.3, Swap("throat", "lit"), Scale("throat", 1.2), Face("shocked")),
                Settle(1.8, Full, Face("angry")),
                Sway("lamp", 24, times: 4)),
            SoundAt(0.3f, "level_frogs_tall_gulp"),
            On("end", "Full")
        },
        { "Full", Loop(0.5, Full, Face("angry"), Shiver("throat", 2), Breathe("throat", 0.08), Sway("lamp", 10), Breathe("body", 0.015)) },
        {
            "Spit",
            Once(0.42,
                WindUp(0.14, Full, Scale("throat", 1.15), Turn("head", -10), Face("blink")),
                Lunge(0.22, Swap("throat", "lit"), Lean("body", 5), Move("head", -16), Turn("head", -12),
                    Face("shocked", 20), Move("hat", 0, 18)),
                Settle(0.42, Full, Face("angry"))),
            SoundAt(0.2f, "level_frogs_tall_spit_shoot"),
            At<FrogsLevelTall>(0.2f, frog => frog.ShootFirefly()),
            On("end", "Full")
        },
        {
            "Spit_End",
            Once(0.7, Pose(0.25, Scale("throat", 0.75), Reach("hand", -80, 335), Face("blink")), Hold(0.4), Settle(0.7, Face("smug"))),
            On("end", "Idle")
        },

        {
            "Fan",
            Once(1.2,
                Cut(0, Show("wheel"), Scale("wheel", 0.1), Face("smug")),
                WindUp(0.5, Show("wheel"), Reach("hand", -92, 205), Lean("body", -6),
                    Turn("head", -18), Scale("throat", 1.7), Face("blink")),
                Lunge(0.65, Blowing),
                During(0.5, 1.2, Spin("vanes", -0.75))),
            On("end", "Fan_Loop")
        },
        {
            "Fan_Loop",
            Loop(0.5, Blowing, Spin("vanes", -1.25), Shiver("hat wheel", 2), Breathe("throat", 0.1), Turn("lamp", 25), Sway("lamp", 9)),
            On("OnFanEnd", "Fan_End")
        },
        {
            "Fan_End",
            Once(0.5, Pose(0.3, Show("wheel"), Scale("wheel", 0.1), Scale("throat", 0.7), Face("blink", 12)), Settle(0.5, Face("smug"))),
            On("end", "Idle")
        },

        {
            "Morph",
            Once(1.2,
                WindUp(0.35, Squash("body", 0.2), Face("blink")),
                Lunge(0.5, Stretch("body", 0.1), Face("shocked", 18)),
                Pose(0.7, Scale("body", 0.25, 1), Face("shocked", 18)),
                Cut(0.75, Sheet("kite"), Scale("sheet", 0.4, 1)),
                Lunge(0.9, Sheet("kite")),
                Cut(1, Sheet("open"), Scale("sheet", 0.7, 1)),
                Settle(1.2, Sheet("open"))),
            SoundAt(0.5f, "level_frogs_unfold"),
            On("end", "Morph_Hold")
        },
        { "Morph_Hold", Loop(0.8, Sheet("open"), Sway("sheet", 1.5), Breathe("sheet")), On("OnMorphContinue", "Morph_End") },
        {
            "Morph_End",
            Once(1.3,
                Cut(0, Sheet("wrapped"), Lean("sheet", -14)),
                Settle(0.35, Sheet("wrapped"), Squash("sheet", 0.1)),
                Cut(0.45, Sheet("kite"), Turn("sheet", 7)),
                Cut(0.65, Sheet("wrapped"), Turn("sheet", -6)),
                Cut(0.85, Sheet("box"), Squash("sheet", 0.15)),
                WindUp(1.3, Sheet("box"), Stretch("sheet", 0.12), Move("sheet", 0, 50)),
                Shiver("sheet", 3)),
            SoundAt(0, "level_frogs_tall_morph_end"),
            AtEnd<FrogsLevelTall>(frog => frog.OnMorphAnimationComplete())
        },

        {
            "Death",
            Once(0.8,
                Lunge(0.1, Stretch("body", 0.08), Turn("head", -25), Move("hat", 10, 50), Face("shocked", 20)),
                Settle(0.8, Limp, Scale("body", 1.1, 0.72), Turn("head", 22))),
            SoundAt(0, "level_frogs_tall_death"),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.2, Limp, Scale("body", 1.1, 0.72), Turn("head", 22), Dizzy("head", 4), Sway("lamp", 14)) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// Gives eyes and jaw in one gesture. The jaw is set even when no angle is passed, so a face
    /// without one brings the mouth back to 0 after a wide one such as the 20 in "Spit".
    /// </summary>
    private static Gesture Face(string eyes, double jaw = 0) => Pose(Swap("eyes", eyes), Turn("jaw", jaw));

    /// <summary>
    /// Hides the body in the same gesture that shows the paper, so the two are not seen together.
    /// Every key from 0.75 in "Morph" to the end of "Morph_End" goes through here; one that left it
    /// out would not ask for the body to stay hidden.
    /// </summary>
    private static Gesture Sheet(string fold) => Pose(Hide("body"), Show("sheet"), Swap("sheet", fold));
}
