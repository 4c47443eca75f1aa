/*
 * Builds the mermaid boss's animation state machine from a set of shared gestures. From Idle, a
 * trigger or flag leads into a yell, a summoning or a fishing sequence, and those three find their
 * own way back to Idle; Transform instead ends in Shed, where the empty shell goes on swaying. The
 * states also drive the fight, since cues at set times call back into the mermaid to splash, spit,
 * launch a fish or bring on the gorgon. Static fields are set in the order they are written, so
 * the gestures must stay above Script.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Mermaid = Game.FlyingMermaidLevelMermaid;

namespace Game;

/// <summary>How the Figurehead acts: chin up and chest out, as if there were still a ship behind her.</summary>
internal static class FlyingMermaidPuppet
{
    /// <summary>
    /// One string that names the four locks, so that a single Turn or Sway moves them together. It
    /// must stay above the gestures, which would otherwise be built with null.
    /// </summary>
    private static readonly string Locks = Several("lock", 4);

    /// <summary>
    /// The resting stance under the Intro loop, held until Continue arrives.
    /// </summary>
    private static readonly Gesture Lookout = Pose(Turn("torso", 5), Move("far-hand", 62, 270), Turn("far-hand", 25));

    /// <summary>
    /// The full breath. Yell_Start and Yell_Back both wind up to it and Yell_Anticipation loops on
    /// it, so the three join without a jump; change it here and not in one state.
    /// </summary>
    private static readonly Gesture Inhaled = Pose(
        Face("cross", "puffed"), Turn("torso", -9), Scale("bodice", 1.14, 1.03), Turn("head", -9), Turn(Locks, -16),
        Move("far-hand", 95, 120), Turn("far-hand", -50));

    /// <summary>
    /// Yell_Anticipation_End lunges into this within 0.13 seconds and Yell then loops on it, so the
    /// last frame of the one matches the base of the other.
    /// </summary>
    private static readonly Gesture Hailing = Pose(
        Face("wide", "hail"), Turn("torso", 8), Turn("head", -8), Turn(Locks, 16), Move("far-hand", 5, 140), Turn("far-hand", -70));

    /// <summary>
    /// Shows the trumpet and brings both hands to it. Summon_Start ends here and Summon_Loop adds
    /// the notes.
    /// </summary>
    private static readonly Gesture Piping = Pose(
        Face("blink", "oh"), Show("trumpet"), Turn("head", -10), Move("far-hand", 25, 145), Turn("far-hand", -35),
        Move("near-hand", 45, 250), Turn("near-hand", -150));

    /// <summary>
    /// Her reach under the water, where Tuckdown_Start ends and Tuckdown_Loop waits for Continue.
    /// </summary>
    private static readonly Gesture Diving = Pose(Face("blink", "puffed"), Move("far-hand", 70, 165), Turn("far-hand", -110));

    /// <summary>
    /// Shows the fish in her hands. Each fishing state that should still have it must include this
    /// gesture, and Fish_Launch drops it after its wind-up, just as the thrown fish takes over.
    /// </summary>
    private static readonly Gesture Grip = Pose(
        Show("fish"), Move("far-hand", -35, -15), Move("near-hand", -245, 105), Turn("near-hand", -50));

    /// <summary>
    /// The split shell left behind. Transform ends on it, Shed loops on it and Beaten cuts straight
    /// to it.
    /// </summary>
    private static readonly Gesture Peeled = Pose(
        Face("dizzy", "woe"), Show("split"), Turn("head", 14), Turn(Locks, -30), Move("far-hand", 30, -110), Turn("far-hand", 80));

    /// <summary>
    /// Times inside a clip count from its start, so in Fish_Launch the wind-up ends at 0.45 and
    /// LaunchFish runs at 0.46. Where two transitions share a trigger, as "Continue, Repeat" and
    /// "Continue" do, the narrower stands first because the wider would match as well. Fish_Attack
    /// returns to Fish_Idle while Repeat is set and otherwise goes to Fish_Empty. Transform turns
    /// her colliders off before it spawns the gorgon, both at 1.85, ahead of its end at 1.9. The
    /// fish kinds in the last entry keep the order of the scene's fishTemplates.
    /// </summary>
    public static readonly AnimatorScript Script = new(
        "Figurehead", "Continue StartYell StartFish Transform Death", "Repeat Summon", "Fish")
    {
        {
            "Intro", Loop(1.6, Lookout, Face("open", "oh"), Sway("head", 4), Sway(Locks, 8), Sway("knot", 12, times: 2), Sway("tail", 6)),
            On("Continue", "Intro_End")
        },
        {
            "Intro_End",
            Once(1,
                Lunge(0.2, Face("wide", "laugh"), Turn("torso", 7), Move("far-hand", -50, 90), Turn("tail", 16)),
                Pose(0.6, Face("blink", "laugh"), Turn("head", -12), Turn(Locks, 18), Turn("tail", -20)),
                Settle(1)),
            SoundAt(0, "level_mermaid_intro"), At<Mermaid>(0.6f, her => her.Splash()), AtEnd<Mermaid>(her => her.OnIntroAnimComplete()),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.8,
                Sway("torso", 2), Sway("head", 3, late: 0.2), Sway(Locks, 7), Sway("knot", 12), Sway("tail", 7), Bob("far-hand", 14),
                Blink("eyes")),
            On("StartYell", "Yell_Start"), On("Summon", "Summon_Start"), On("StartFish", "Tuckdown_Start"), On("Transform", "Transform")
        },

        // She hails the winds
        {
            "Yell_Start", Once(0.6, Pose(0.2, Face("wide", "oh"), Turn("torso", 3)), WindUp(0.6, Inhaled)),
            SoundAt(0, "level_mermaid_yell_start"), On("end", "Yell_Anticipation")
        },
        { "Yell_Anticipation", Loop(0.3, Inhaled, Shiver("head", 2), Sway("knot", 8)), On("Continue", "Yell_Anticipation_End") },
        { "Yell_Anticipation_End", Once(0.13, Lunge(0.13, Hailing)), SoundAt(0, "level_mermaid_yell_attack"), On("end", "Yell") },
        {
            "Yell", Loop(0.25, Hailing, Shiver("mouth", 2), Sway(Locks, 7), Sway("knot", 20)).Briskly(),
            On("Continue, Repeat", "Yell_Back"), On("Continue", "Yell_End")
        },
        { "Yell_Back", Once(0.25, WindUp(0.25, Inhaled)), On("end", "Yell_Anticipation") },
        { "Yell_End", Once(0.7, Pose(0.3, Face("blink", "smile"), Turn("head", -8)), Settle(0.7)), On("end", "Idle") },

        // She pipes up her creatures
        {
            "Summon_Start", Once(0.7, WindUp(0.3, Face("open", "laugh"), Move("far-hand", 0, -100)), Lunge(0.6, Piping), Hold(0.7)),
            On("end", "Summon_Loop")
        },
        {
            "Summon_Loop",
            Loop(0.6, Piping, Show("notes"), Drift("notes", -30, 30, 0.2), Sway("near-hand", 25), Breathe("bodice"), Sway("tail", 14)),
            On("!Summon", "Summon_End")
        },
        {
            "Summon_End", Once(0.9, Lunge(0.3, Face("cross", "laugh"), Move("far-hand", -50, 20), Turn("tail", -20)), Settle(0.9)),
            At<Mermaid>(0.3f, her => her.Splash()), On("end", "Idle")
        },

        // She goes fishing
        {
            "Tuckdown_Start",
            Once(0.8, Pose(0.3, Face("blink", "laugh"), Turn("head", -10)), WindUp(0.8, Diving, Move("figure", 0, 30), Turn("tail", 15))),
            SoundAt(0, "level_mermaid_tuckdown_laugh"), On("end", "Tuckdown_Loop")
        },
        { "Tuckdown_Loop", Loop(0.5, Diving, Sway("knot", 16), Sway(Locks, 6)), On("Continue", "Fish_Idle") },
        {
            "Fish_Idle", Loop(0.5, Grip, Face("cross", "smile"), Sway("fish", 5), Sway(Locks, 5), Sway("knot", 8)),
            On("Continue", "Fish_Attack_Start")
        },
        {
            "Fish_Attack_Start", Once(0.3, WindUp(0.3, Grip, Face("cross", "puffed"), Scale("fish", 0.8, 1.35), Turn("torso", -4))),
            On("end", "Fish_Attack")
        },
        {
            "Fish_Attack", Once(0.2, Lunge(0.08, Grip, Face("wide", "laugh"), Scale("fish", 1.15, 0.7), Turn("torso", 3)), Hold(0.2)),
            At<Mermaid>(0, her => her.OnFishSpitFx()), On("end, Repeat", "Fish_Attack_Repeat"), On("end", "Fish_Empty")
        },
        { "Fish_Attack_Repeat", Once(0.15, Settle(0.15, Grip, Face("cross", "laugh"))), On("end", "Fish_Idle") },
        {
            "Fish_Empty", Loop(0.7, Grip, Face("open", "woe"), Turn("head", 7), Scale("fish", 1, 0.8), Sway("fish", 10, times: 2)),
            On("Continue", "Fish_Launch")
        },
        {
            "Fish_Launch",
            Once(1,
                WindUp(0.45, Grip, Face("cross", "puffed"), Move("fish far-hand near-hand", 70, 60), Turn("fish", -20), Turn("torso", -8)),
                Lunge(0.55, Face("blink", "laugh"), Turn("torso", 7), Move("far-hand", -60, 40), Move("near-hand", -220, 120)),
                Settle(1)),
            SoundAt(0.1f, "level_mermaid_fish_launch"), At<Mermaid>(0.46f, her => her.LaunchFish()), On("end", "Idle")
        },

        // The damp has got under her paint
        {
            "Transform",
            Once(1.9,
                Lunge(0.25, Face("wide", "oh"), Move("far-hand", 80, 170), Turn("far-hand", -80), Turn(Locks, 25)),
                Pose(0.9, Face("wide", "woe"), Show("split"), Move("far-hand", 80, 200), Turn("far-hand", -90), Turn("head", -12)),
                Lunge(1.3, Face("cross", "hail"), Show("split"), Move("far-hand", 0, 220), Move("near-hand", 50, 260), Turn(Locks, 40)),
                Pose(1.9, Peeled),
                During(0.4, 1.7, Shiver("torso head", 4), Sway("knot", 30, times: 4))),
            ShakeAt(1.3f, 10, 0.6f), At<Mermaid>(1.85f, her => her.DisableColliders()), At<Mermaid>(1.85f, her => her.SpawnGorgon()),
            On("end", "Shed")
        },
        { "Shed", Loop(0.9, Peeled, Sway("torso", 4), Sway(Locks, 12)) },
        { "Beaten", Once(0.1, Cut(0, Peeled)), SoundAt(0, "level_mermaid_death"), On("end", "Shed") },
        { "any", On("Death", "Beaten") },

        FlyingMermaidCreaturePuppets.Looks("catch", "Fish", "gurnard sunfish angler"),
    };
}
