/*
 * Builds the animation tables for the boss's second form: the genie's double, the clerk on strings
 * and the giant, plus a small one for the giant's hands. One picture holds clerk and giant, and
 * the "form" swap picks between them, so each clip has to state its form. Head roll leads to Morph
 * on Continue, the clerk alternates between walking and attacking, and the giant cycles through
 * idle, warning and attack. Clips call back into FlyingGenieLevelGenieTransform at set times.
 */
using static Game.Cues;
using static Game.FlyingGeniePuppet;
using static Stage.Clip;
using static Stage.StateNote;
using Actor = Game.FlyingGenieLevelGenieTransform;

namespace Game;

/// <summary>How clerk and giant act. A double of the genie goes with them, who flies up to work the strings.</summary>
internal static class FlyingGenieTransformPuppet
{
    /// <summary>
    /// Clears clerk and giant but leaves the double visible, so Off has to hide "genie" as well to
    /// show nothing.
    /// </summary>
    private static readonly Gesture Double = Swap("form", "none");
    private static readonly Gesture Clerk = Pose(Hide("genie"), Swap("form", "clerk")), Giant = Pose(Hide("genie"), Swap("form", "giant"));
    /// <summary>
    /// Includes Clerk, so the attack and spark clips need not name the form.
    /// Marionette_Attack_Start still does, because this pose only arrives with its lunge at 0.7.
    /// </summary>
    private static readonly Gesture Aiming = Pose(Clerk, Move("pen", -26, 62), Turn("pen", -48), Turn("shin-front", -22));

    /// <summary>
    /// Nothing here leads into Marionette_Intro or Giant_Intro, so the change of form is decided
    /// outside the table. IsAttacking has to hold for the length of an attack, as the clerk walks
    /// again once it no longer does. Giant_Warning loops until OnGiantAttack, so the table sets no
    /// length for it; its sound plays on entry, where a timed one would restart every 0.25.
    /// Giant_Attack sounds and calls OnRing together at 0.35, just before the lunge at 0.4. Both
    /// deaths sit under "any" and can interrupt whatever is playing.
    /// </summary>
    public static readonly AnimatorScript Script = new(
        "Transformed genie", "Continue MarionetteDeath Death OnGiantWarning OnGiantAttack", "IsAttacking")
    {
        { "Off", Loop(1, Double, Hide("genie")) },
        {
            "Genie_Head_Roll",
            Loop(0.5, Double, Raised, Face("dizzy", "grin"), Dizzy("head", 10, times: 1), Shiver("hand-front hand-back", 4)),
            On("Continue", "Morph")
        },
        {
            "Morph",
            Once(0.9,
                Double, Face("wide", "laugh"), WindUp(0.55, Folded, Squash("genie", 0.25)),
                Pose(0.8, Raised, Stretch("genie", 0.5), Move("genie", 0, 260))).Briskly(),
            SoundAt(0, "genie_voice_excited"), At<Actor>(0.1f, genie => genie.EndFX()), At<Actor>(0.6f, genie => genie.MoveUp())
        },
        {
            "Marionette_Intro",
            Once(1.7,
                Clerk,
                Cut(0, Move("rig", 0, 620), Mood("shut", "prim")),
                Pose(0.9, Move("rig", 0, -25), Mood("shut", "prim"), Turn("pate", 28)),
                Hold(1.1),
                Lunge(1.3, Mood("open", "gape"), Move("pen cuff", 0, 70)),
                Settle(1.7), Sway("shin-front shin-back", 14, times: 3)),
            SoundAt(0, "genie_puppet_hand_enter"), At<Actor>(0.8f, genie => genie.SpawnTurban()), On("end", "Marionette_Walk")
        },
        {
            "Marionette_Walk",
            Loop(0.7,
                Clerk, Sway("shin-front", 24), Sway("shin-back", 24, late: 0.5), Bob("doll", 12, times: 2), Swing("pen cuff", 16),
                Sway("pate", 7), Sway("cross", 7), Sway("stopper", 5, times: 2), Blink("clerk-eyes", "shut")),
            SoundAt(0, "genie_puppet_run"), On("IsAttacking", "Marionette_Attack_Start")
        },
        {
            "Marionette_Attack_Start",
            Once(0.8,
                Clerk, Mood("cross", "prim"), WindUp(0.45, Move("pen", 20, 150), Turn("pen", -130), Turn("doll cross", -10)),
                Lunge(0.7, Aiming), During(0.2, 0.5, Shiver("pen", 4))),
            SoundAt(0, "genie_puppet_dip"), On("end", "Marionette_Attack")
        },
        {
            "Marionette_Attack",
            Loop(0.33, Aiming, Mood("cross", "prim"), Shiver("pen", 2), Sway("shin-back shin-front", 7), Sway("cross cuff", 4)),
            On("!IsAttacking", "Marionette_Walk")
        },
        {
            "Marionette_Spark", Once(0.3, Aiming, Mood("cross", "gape"), Recoil("pen doll", 16, -5), Recoil("pate", 4, -14)).Briskly(),
            On("end", "Marionette_Attack")
        },
        {
            "Marionette_Death",
            Loop(0.5,
                Clerk, Mood("out", "gape"), Turn("pate", 38), Move("pate", -14, 16), Turn("doll", -14), Move("cuff", 0, 130),
                Turn("shin-front", -60), Turn("shin-back", 50), Turn("cross", 18),
                Sway("shin-front shin-back pen pate", 14), Shiver("doll", 3)),
            SoundAt(0, "genie_puppet_clatter")
        },
        {
            "Giant_Intro",
            Once(2.2,
                Giant, Face("cross", "laugh"), Cut(0, Move("bust", 260)), Pose(1, Turn("big-head", -8)), Hold(1.8), Settle(2.2),
                Bob("big-head tape", 10, times: 8)),
            SoundAt(0.2f, "genie_voice_phase3_intro"), ShakeAt(0.9f, 12, 0.8f), At<Actor>(1, genie => genie.IntroHands()),
            On("end", "Giant_Idle")
        },
        {
            "Giant_Idle",
            Loop(2,
                Giant, Swap("eyes", "sly"), Blink("eyes"), Breathe("bust", 0.012), Sway("big-head", 2), Sway("tape", 7, times: 2),
                Sway("roll", 5)),
            On("OnGiantWarning", "Giant_Warning")
        },
        {
            "Giant_Warning",
            Loop(0.25,
                Giant, Face("blink", "woe"), Turn("big-head", -5), Show("blaze"), Breathe("roll", 0.12), Spin("roll"),
                Spin("blaze", 0.1)).Briskly(),
            SoundOnEntry("genie_phase3_mind_gather"), On("OnGiantAttack", "Giant_Attack")
        },
        {
            "Giant_Attack",
            Once(0.9,
                Giant, WindUp(0.25, Face("blink", "oh"), Turn("big-head", -9), Show("blaze"), Scale("roll", 1.3)),
                Lunge(0.4, Face("wide", "laugh"), Turn("big-head", 5), Turn("tape", -14)), Settle(0.9, Face("cross", "grin"))).Briskly(),
            SoundAt(0.35f, "genie_phase3_mind_shoot"), At<Actor>(0.35f, genie => genie.OnRing()), On("end", "Giant_Idle")
        },
        {
            "Giant_Death",
            Loop(0.8,
                Giant, Face("dizzy", "woe"), Show("runs"), Turn("big-head", -10), Turn("nib", 32), Turn("tape", -45),
                Sway("big-head nib", 4), Shiver("bust", 3), Bob("runs", -14)),
            At<Actor>(0.15f, genie => genie.SpawnPuff())
        },
        { "any", On("MarionetteDeath", "Marionette_Death"), On("Death", "Giant_Death") },
    };

    /// <summary>
    /// A separate script because the hands are their own object with their own animator. Their 0.9
    /// loop has no transitions, so it runs on whatever the giant is doing.
    /// </summary>
    public static readonly AnimatorScript Hands = new("Giant's hands")
    {
        { "Giant_Hands", Loop(0.9, Dizzy("palm-front", 12, times: 1), Sway("palm-back", 10), Bob("palm-back", 22)) },
    };

    /// <summary>
    /// The clerk's counterpart to Face: his eyes and jaw are pieces with their own names, so both
    /// are swapped here, and Face is left to the genie and the giant.
    /// </summary>
    private static Gesture Mood(string eyes, string mouth) => Pose(Swap("clerk-eyes", eyes), Swap("jaw", mouth));
}
