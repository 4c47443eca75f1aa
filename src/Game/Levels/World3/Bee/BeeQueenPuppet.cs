/*
 * Defines the queen's animation script: poses kept as reusable gestures, and the states that
 * string them together. The base layer runs the intro, the spells and the change into the
 * airplane, while the Head layer runs the spitting head beside it. The parameters are set from
 * outside, and at fixed moments the states call back into BeeLevelQueen, so the clips set the time
 * for effects and shots. Between spells she is hidden, and the Flat pose bridges the gap.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How Queen Honeycomb acts. She comes and goes as her tissue does: flat, and then fanned out.</summary>
internal static class BeeQueenPuppet
{
    /// <summary>
    /// Wings names two parts at once. AttackLoop is started in Spell_Attack_Start and stopped in
    /// Spell_Attack_End, which must both name the same sound.
    /// </summary>
    private const string Wings = "wing far-wing", AttackLoop = "bee_queen_attack_loop";

    /// <summary>
    /// Almost no width is left. Intro and Spell_End close on this pose, and Spell_Start and
    /// Morph_Antic open on it, so the step to or from a hidden queen does not show as a jump.
    /// </summary>
    private static readonly Gesture Flat = Scale("queen", 0.03, 1.05);
    /// <summary>
    /// Held in Charge_Wand, the charge for Attack = 2, and wound up to in the intro.
    /// </summary>
    private static readonly Gesture Conjuring = Pose(Move("hand", 0, 70), Turn("hand", -14), Turn("body", -5), Face("blink", "pins"));
    /// <summary>
    /// Held in Charge_Shears, the charge for any other Attack, and struck first in the intro. The
    /// clips that use it add the swaying blade themselves.
    /// </summary>
    private static readonly Gesture Snipping =
        Pose(Move("far-hand", 24, 80), Turn("head", 7), Face("angry", "pins"), Move("hand", 20, -20));
    /// <summary>
    /// Spell_Attack_Start ends on this pose and Spell_Attack loops in it, so the two join without a
    /// break.
    /// </summary>
    private static readonly Gesture Pointing =
        Pose(Move("hand", -30, 56), Turn("hand", 26), Turn("body", 9), Turn("bustle", 9), Move("far-hand", 10, 40), Face("angry", "grin"));

    // She ends high up, and her face is to be seen.
    private static readonly Gesture Low = Move("queen", 0, -150);
    /// <summary>
    /// Held at the end of Morph_Fly and again in Morph_Dive, there turned by 180 degrees so that
    /// she comes down head first. The wings take opposite angles and are therefore turned one by
    /// one instead of through Wings.
    /// </summary>
    private static readonly Gesture Dart = Pose(Scale("queen", 0.6, 1.15), Turn("wing", -50), Turn("far-wing", 50), Face("angry", "grin"));
    /// <summary>
    /// Spit_Start settles into this, and Spit_Idle keeps it until Continue lets the spit begin.
    /// </summary>
    private static readonly Gesture Loaded = Pose(Swap("bob-eyes", "angry"), Swap("bob-mouth", "pins"));

    /// <summary>
    /// Continue is needed to leave the waiting states: Intro_Wait, the two charges, Spell_Attack,
    /// Morph_Antic and, in the Head layer, Spit_Idle. Repeat sends Spell_Attack_End back to
    /// Spell_Charge and Spit_Attack back to Spit_Idle; its condition stands before the plain end,
    /// which holds then too. No transition leads into Warning, Warning_Trans, Chain_Idle, Death,
    /// Spit_Start or Head_Beaten, so they have to be played by name. Callback times belong to their
    /// clips: FireChainProjectile at 0.47 falls within the lunge from 0.4 to 0.5, and SnapPosition
    /// at 1.2 comes just before Morph_Fly ends at 1.25.
    /// </summary>
    public static readonly AnimatorScript Script = new("Queen Honeycomb", "Continue", bools: "Repeat", ints: "Attack")
    {
        { "Intro_Wait", Loop(1, [Blink("eyes"), .. Hovering(1)]), On("Continue", "Intro") },

        // Two snips at the players, and a snap for the doorman.
        {
            "Intro",
            Once(2.2,
            [
                Pose(0.3, Snipping), Hold(0.9), During(0.3, 0.9, Sway("blade", 24, times: 2)),
                WindUp(1.2, Conjuring), Lunge(1.35, Pointing, Move("hat", 0, 20)), Hold(1.8), Pose(2.2, Flat), .. Hovering(2),
            ]),
            SoundAt(0.3f, "bee_queen_intro_cutlery"), SoundAt(1.3f, "bee_queen_intro_finger_click"),
            On("end", "Idle")
        },
        { "Idle", Loop(1, Hide("queen")) },

        { "Warning", CuttingPattern(), SoundAt(0, "bee_queen_warning"), On("end", "Spell_Start") },
        {
            "Spell_Start",
            Once(0.6, Cut(0, Flat), Lunge(0.35, Scale("queen", 1.08, 0.97), Face("wide", "grin"), Move("hat", 0, 24)), Settle(0.6)),
            At<BeeLevelQueen>(0, queen => queen.MagicEffect()),
            On("end", "Spell_Charge")
        },
        { "Spell_Charge", Once(0.1), On("Attack = 2", "Charge_Wand"), On("Attack != 2", "Charge_Shears") },
        {
            "Charge_Wand",
            Loop(1, [Conjuring, Dizzy("hand", 12), Breathe("gem", 0.3, times: 2), .. Hovering(1)]),
            On("Continue", "Spell_Charge_End")
        },
        { "Charge_Shears", Loop(1, [Snipping, Sway("blade", 24, times: 3), .. Hovering(1)]), On("Continue", "Spell_Charge_End") },
        {
            "Spell_Charge_End",
            Once(0.45,
                WindUp(0.45, Move("hand", 70, 110), Turn("hand", -50), Turn("body", -12), Squash("bustle", 0.2), Scale("gem", 1.7),
                    Face("wide", "oh"))),
            SoundAt(0, "bee_queen_spell_toss"),
            On("end", "Spell_Attack_Start")
        },
        {
            "Spell_Attack_Start",
            Once(0.25, Lunge(0.15, Pointing, Move("hat", 0, 18)), Hold(0.25)),
            SoundAt(0, "bee_queen_spell_cast"), SoundAt(0.2f, "bee_queen_attack_start"), LoopAt(0.2f, AttackLoop),
            On("end", "Spell_Attack")
        },
        {
            "Spell_Attack",
            Loop(1, [Pointing, Show("sparks"), Spin("sparks"), Shiver("hand", 3), Bob("head", 5, times: 4), .. Hovering(1)]),
            On("Continue", "Spell_Attack_End")
        },
        {
            "Spell_Attack_End",
            Once(0.25, Settle(0.25, Face("blink", "prim"))),
            StopLoopAt(0, AttackLoop), SoundAt(0, "bee_queen_attack_end"),
            On("end, Repeat", "Spell_Charge"), On("end", "Spell_End")
        },
        {
            "Spell_End",
            Once(0.7, Pose(0.3, Turn("body", 14), Squash("bustle", 0.15), Face("wink", "grin")), Pose(0.7, Flat)),
            On("end", "Idle")
        },

        { "Chain_Idle", Loop(1, Hide("queen"), Swing("hauler far-hauler", 9), Sway("hanging", 2)) },

        { "Warning_Trans", CuttingPattern(), SoundAt(0, "bee_queen_warning"), On("end", "Morph_Antic") },
        {
            "Morph_Antic",
            Once(2.6,
            [
                Cut(0, Flat), Lunge(0.35, Face("angry", "wail")), Pose(2.4, Low, Face("angry", "grin"), Move("hand far-hand", 0, 70)),
                Shiver("body", 4), Sway("blade", 24, times: 8), .. Hovering(3),
            ]),
            At<BeeLevelQueen>(1, queen => queen.MoveHoney()),
            On("Continue", "Morph_Morph")
        },
        {
            "Morph_Morph",
            Once(1.2,
                WindUp(0.4, Low, Squash("bustle", 0.5), Move("hat", 0, -14), Face("blink", "pins")),
                Lunge(0.6, Low, Scale("bustle", 2.4, 0.6), Scale(Wings, 1.6), Move("hat", 0, 40), Face("wide", "oh")),
                Pose(1.2, Low, Scale("bustle", 2.1, 0.7), Scale(Wings, 1.5), Face("angry", "grin"))),
            At<BeeLevelQueen>(0.5f, queen => queen.MagicEffect()), SoundAt(0.45f, "bee_queen_unfold"),
            On("end", "Morph_Fly")
        },
        {
            "Morph_Fly",
            Once(1.25, WindUp(0.5, Move("queen", 0, -200), Squash("queen", 0.2), Face("angry", "grin")), Lunge(0.7, Dart), Hold(1.25)),
            At<BeeLevelQueen>(1.2f, queen => queen.SnapPosition()), SoundAt(1.1f, "bee_airplane_fly_down"),
            On("end", "Morph_Dive")
        },
        { "Morph_Dive", Loop(1, Cut(0, Dart, Turn("queen", 180))) },

        {
            "Death",
            Loop(1,
                Face("dizzy", "wail"), Turn("hat", 24), Move("hat", -20, 20), Scale("bustle", 0.6, 1), Turn("wing", -40),
                Turn("far-wing", 40), Move("hand far-hand", 0, -40), Dizzy("head"), Sway("bustle", 8))
        },

        new AnimatorLayer("Head")
        {
            { "Head_Closed_Idle", Loop(1, Sway("bob", 2), Sway("bob-plume", 10, times: 2), Blink("bob-eyes")) },
            {
                "Spit_Start",
                Once(0.6, Pose(0.25, Swap("bob-eyes", "wide"), Swap("bob-mouth", "grin"), Move("bob-hat", 0, 14)), Settle(0.6, Loaded)),
                On("end", "Spit_Idle")
            },
            { "Spit_Idle", Loop(1, Loaded, Sway("bob", 2), Sway("bob-plume", 10, times: 2)), On("Continue", "Spit_Attack") },
            {
                "Spit_Attack",
                Once(0.85,
                    WindUp(0.4, Turn("bob", -9), Scale("bob-skull", 1.15, 1), Swap("bob-eyes", "blink"), Swap("bob-mouth", "pins")),
                    Lunge(0.5, Turn("bob", 8), Swap("bob-eyes", "wide"), Swap("bob-mouth", "oh"), Move("bob-mouth", 22)),
                    Hold(0.65),
                    Pose(0.85, Scale("bob", 0.3, 1))),
                SoundAt(0, "bee_queen_chain_head_spit_start"),
                At<BeeLevelQueen>(0.47f, queen => queen.FireChainProjectile()), At<BeeLevelQueen>(0.82f, queen => queen.ChainFlip()),
                On("end, Repeat", "Spit_Idle"), On("end", "Spit_Attack_End")
            },
            {
                "Spit_Attack_End",
                Once(0.4, Settle(0.4, Swap("bob-eyes", "wink"), Swap("bob-mouth", "grin"))),
                On("end", "Head_Closed_Idle")
            },
            { "Head_Beaten", Loop(1, Swap("bob-eyes", "dizzy"), Swap("bob-mouth", "wail"), Turn("bob-hat", 14), Sway("bob", 12)) },
        },
    };

    /// <summary>Her outline, dashed as on a cutting table, shows where she is about to unfold.</summary>
    private static Clip CuttingPattern() =>
        Once(1.2, Hide("queen"), Show("pattern"), During(0, 0.3, Pop("pattern")), Breathe("pattern", 0.03, times: 4));

    /// <summary>
    /// The counts grow with the length, so the rhythm stays at about one bob and four wing beats a
    /// second. Morph_Antic, 2.6 long, asks for 3 and gets 3 bobs and 12 beats. As the counts are
    /// whole, a looping clip ends where it began.
    /// </summary>
    private static Act[] Hovering(int seconds) =>
    [
        Bob("queen", 10, seconds), Sway(Wings, 11, seconds * 4), Sway("bustle", 4, seconds), Sway("plume tape", 9, seconds),
        Breathe("skirt", 0.04, seconds),
    ];
}
