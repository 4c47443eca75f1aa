/*
 * Defines the animation states of the train specter and ties her shots to moments in her clips.
 * Intro ends in Idle; Attack_Start runs into Attack_Loop, which repeats both throws until
 * "Continue" sends it to Attack_End and back to Idle. No transition here leads to Hidden, Intro,
 * Attack_Start or Death, so those states have to be entered by name. Fired and Flung share the
 * same x values, which keeps the pose of each throw beside its shot. The clip of Death closes by
 * telling the level component that it is over.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the dress pattern acts: she looks through the rings of her scissors, and flings her beads like small change.</summary>
internal static class TrainSpecterPuppet
{
    /// <summary>Where her beads leave her hand, in turn: one before her gown, and one behind it.</summary>
    private const float Aside = -175, BehindHer = 190;

    /// <summary>
    /// Attack_Start ends in this pose and Attack_Loop both begins and ends in it, so neither the
    /// join nor the repeat jumps. It must stay above Script, whose initializer reads it: static
    /// fields are set in the order they are written.
    /// </summary>
    private static readonly Gesture Raised = Pose(
        Move("hand", -10, 300), Turn("hand", -110), Swap("hand", "holding"),
        Lean("body", -5), Turn("head", -9), Face("angry", "pursed"));

    /// <summary>
    /// Spread into each state but Hidden and Death, so the cloth keeps moving through a change of
    /// pose. Script reads this too when it is built, so it has to be declared first.
    /// </summary>
    private static readonly Act[] Wafting =
        [Sway("hem-1 hem-2 hem-3", 9), Sway("plume veil", 7), Swing("tracing", 7), Sway("beads", 3), Bob("body", 8)];

    public static readonly AnimatorScript Script = new("Specter", "Continue")
    {
        { "Hidden", Loop(1, Hide("body")) },
        {
            "Intro",
            Once(1.9,
            [
                Cut(0, Scale("body", 0.03, 0.3), Face("blink", "pursed")),
                Pose(0.4, Scale("body", 0.12, 1.1), Face("blink", "pursed")),
                Lunge(0.6, Scale("body", 1.08, 0.96), Face("blink", "shriek"), Move("hand", -30, 170)),
                Pose(1.1, Turn("head", 8), Lean("body", 5), Face("open", "pursed")),
                Lunge(1.3, Move("glass", 20, -70), Turn("head", -10), Face("shocked", "shriek")),
                Settle(1.9), .. Wafting,
            ]),
            SoundAt(0.2f, "level_train_palespecter_intro"), On("end", "Idle")
        },
        { "Idle", Loop(1.5, [Blink("eyes"), Sway("head", 3), Swing("hand glass", 7), .. Wafting]) },
        {
            "Attack_Start",
            Once(0.5, [Pose(0.2, Move("hand", 120, 110), Turn("head", 8), Face("blink", "pursed")), WindUp(0.5, Raised), .. Wafting]),
            SoundAt(0.1f, "train_palespector_pluck"), On("end", "Attack_Loop")
        },
        {
            "Attack_Loop",
            Loop(1.6,
            [
                Cut(0, Raised), Hold(0.1), Lunge(0.25, Flung(Aside)), Hold(0.4), WindUp(0.8, Raised),
                Hold(0.9), Lunge(1.05, Flung(BehindHer)), Hold(1.2), WindUp(1.6, Raised), .. Wafting,
            ]),
            Fired(0.25f, Aside), Fired(1.05f, BehindHer), On("Continue", "Attack_End")
        },
        {
            "Attack_End",
            Once(0.8, [Cut(0, Flung(BehindHer)), Hold(0.2), Pose(0.55, Turn("head", -8), Face("blink", "smirk")), Settle(0.8), .. Wafting]),
            On("end", "Idle")
        },
        {
            "Death",
            Once(2,
                Face("shocked", "shriek"),
                Lunge(0.15, Turn("head", -18), Move("hat", 10, 40), Move("hand", -20, 260), Move("glass", 60, 120)),
                Pose(1.2, Turn("head", -26), Move("hat", 30, 70), Turn("hat", -30), Move("hand", 70, 270), Move("tracing", 60, 20)),
                Pose(1.5, Scale("body", 0.15, 1), Move("tracing", 200, 20)),
                Pose(2, Scale("body", 0.02, 0.4), Move("body", -120, 520), Turn("body", 50)),
                During(0, 1.3, Shiver("body", 5)), Sway("hem-1 hem-2 hem-3", 16, times: 7)),
            AtEnd<TrainLevelPaleSpecter>(static specter => specter.OnDeathAnimComplete())
        },
    };

    /// <summary>
    /// The time must match a Lunge in Attack_Loop: 0.25 goes with Flung(Aside) and 1.05 with
    /// Flung(BehindHer). Move one without the other and the shot parts from the hand.
    /// </summary>
    private static Cue Fired(float time, float x) => At<TrainLevelPaleSpecter>(time, specter =>
    {
        specter.eyeRoot.SetLocalPosition(x: x);
        specter.FireEyeball();
    });

    /// <summary>
    /// The hand goes 170 beyond the given x: to -5 for Aside and to 360 for BehindHer.
    /// </summary>
    private static Gesture Flung(float x) => Pose(
        Move("hand", x + 170, -120), Turn("hand", 40), Lean("body", 6), Move("body", 0, -24), Turn("head", 12),
        Face("angry", "shriek"));
}
