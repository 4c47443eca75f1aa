/*
 * Scripts the boss's animation as named states, each with a clip, timed calls into the boss,
 * sounds, and the triggers that lead on. Intro_Loop waits for Continue, plays Intro and settles in
 * Idle. From there IsAttacking leads through Attack and back, while OnStateChange leads through
 * the three Teleport states, of which the middle one waits for Continue again. OnDeath cuts in
 * from any state and ends in Death_Loop. The ghost has a script of its own, with a single loop.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Bill = Game.VizePalaceCigarLevelCigar;

namespace Game;

/// <summary>
/// How Bill Panatella acts: he cries the news, with a bell. He turns round like a mirror image, so every word on him reads either way.
/// </summary>
internal static class VizePalaceCigarPuppet
{
    /// <summary>
    /// This and the three gestures below must stay above Script: static fields are set in the order
    /// they are written, and Script would otherwise read them as null.
    /// </summary>
    private static readonly string Coils = Several("coil", 6);

    /// <summary>
    /// Used by Intro, Teleport_Start, Teleport_End and Death, so a change shows in all four.
    /// </summary>
    private static readonly Gesture Flourish = Pose(
        Move("hand-front", -24, 70), Turn("bell", -30), Move("hand-back", 24, 110), Turn("news", 12), Turn("head", -6));

    /// <summary>
    /// He shrinks to this on leaving and starts from it on arriving, so the two halves of the
    /// teleport match.
    /// </summary>
    private static readonly Gesture Thin = Scale("body", 0.12, 1.12);

    /// <summary>
    /// Death ends in this pose and Death_Loop holds it, so there is no jump between them.
    /// </summary>
    private static readonly Gesture Stubbed = Pose(
        Scale("body", 1.15, 0.62), Turn("head", 24), Face("dizzy", "wobbly"), Move("ash", -14, -34), Turn("ash", 16), Hide("ember"),
        Move("hand-front", 10, -110), Turn("hand-front", 80));

    /// <summary>
    /// The timed calls are tied to the poses, so move both together. In Attack the lunge ends at
    /// 0.7 and SpitAttack comes at 0.68, as the head snaps forward. In Teleport_Start, Dissolve and
    /// the smoke come at 0.55, during the lunge into Thin. SwitchSides runs at 0 in
    /// Teleport_Warning, where the body is hidden, so the change of place isn't seen. That state
    /// has no "end" exit: however long its clip, he stays away until Continue.
    /// </summary>
    public static readonly AnimatorScript Script = new("Bill Panatella", "Continue IsAttacking OnStateChange OnDeath")
    {
        {
            "Intro_Loop",
            Loop(0.7, Face("blink", "puffed"), Turn("head", -5), Breathe("body", 0.04), Breathe("ember fume", 0.2)),
            On("Continue", "Intro")
        },
        {
            "Intro",
            Once(0.9, Lunge(0.2, Flourish, Face("wink", "grin")), Hold(0.6), Settle(0.9), During(0, 0.5, Sway("bell", 30, times: 3))),
            At<Bill>(0, static bill => bill.StopIntroLoop()), At<Bill>(0.1f, static bill => bill.SmokeB()), SoundAt(0, "cigar_vox_intro"),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.3, Breathe("body", 0.025), Sway("head ash news", 3.5), Sway("fume bell", 7), Breathe("ember", 0.08, 2),
                Bob("hand-front", 14), Blink("eyes")),
            On("IsAttacking", "Attack"), On("OnStateChange", "Teleport_Start")
        },
        {
            "Attack",
            Once(1.15,
                Pose(0.2, Face("wide", "oh"), Stretch("body", 0.05)),
                WindUp(0.6, Face("angry", "puffed"), Turn("head", -15), Scale("head", 1.16, 1), Scale("ember", 1.1, 1.7),
                    Move("ash", 0, 22), Move("hand-front", 50, 10)),
                Lunge(0.7, Face("shut", "oh"), Turn("head", 11), Turn("ash", -14), Turn("news", 18), Turn("bell", -40),
                    Move("hand-front", -20, 20)),
                Hold(0.85),
                Settle(1.15, Face("open", "grin")),
                During(0.35, 0.6, Shiver("head", 2))),
            At<Bill>(0, static bill => bill.Rotate()), SoundAt(0.05f, "vize_palace_cigar_attack"),
            At<Bill>(0.68f, static bill => bill.SpitAttack()), At<Bill>(1.1f, static bill => bill.CheckIfBackward()), On("end", "Idle")
        },
        {
            "Teleport_Start",
            Once(0.9,
                Pose(0.25, Flourish, Face("wink", "grin")),
                WindUp(0.5, Squash("body", 0.1), Face("shut", "puffed"), Scale("ember", 1.1, 1.7)),
                Lunge(0.62, Thin, Face("shut", "puffed")),
                Pose(0.85, Scale("body", 0.5, 0.05))),
            SoundAt(0, "cigar_vox_pre_teleport"), SoundAt(0.5f, "vize_palace_cigar_teleport"),
            At<Bill>(0.55f, static bill => bill.Dissolve()), At<Bill>(0.55f, static bill => bill.SmokeAB()), On("end", "Teleport_Warning")
        },
        {
            "Teleport_Warning",
            Once(1.6, Cut(0, Hide("body"), Show("whirl")), During(0, 0.25, Pop("whirl")), Swing(Coils, 14, 5), Sway(Coils, 9, 4)),
            At<Bill>(0, static bill => bill.SwitchSides()), On("Continue", "Teleport_End")
        },
        {
            "Teleport_End",
            Once(0.6,
                Cut(0, Thin, Face("blink", "grin")), Lunge(0.3, Flourish, Face("angry", "grin")), Settle(0.6),
                Sway("bell", 30, times: 4)),
            At<Bill>(0, static bill => bill.SmokeAB()), On("end", "Idle")
        },
        {
            "Death",
            Once(1.3,
                Cut(0, Face("wide", "oh"), Flourish, Move("ash", 10, 50), Scale("ember", 1.1, 2)),
                Pose(0.5, Face("shut", "oh"), Turn("head", -22), Move("hand-front", 70, 130), Turn("hand-front", -100)),
                WindUp(0.95, Face("dizzy", "oh"), Stretch("body", 0.1)),
                Lunge(1.1, Stubbed)),
            SoundAt(1.05f, "vize_palace_cigar_death_end"), At<Bill>(1.05f, static bill => bill.SmokeB()), On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.4, Stubbed, Sway("head", 4), Sway("fume", 14), Dizzy("face", 2)) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// Nothing here ends the loop; the climb and the death come from the ghost's own routines.
    /// </summary>
    public static readonly AnimatorScript Ghost = Shots.Flight(
        "Ghost",
        Loop(1, Sway("body", 6), Sway("tail", 22, late: 0.2), Sway(Several("sleeve", 2), 20, 2), Breathe("tip wail", 0.15, 2),
            Blink("eyes")));
}
