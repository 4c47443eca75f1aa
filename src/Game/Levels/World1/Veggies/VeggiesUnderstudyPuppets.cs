/*
 * Defines the animator scripts of the beet, its babies and the peas, which VeggiesScene passes on
 * when it builds them. Beet and peas share the Rise and Sink clips, and report back to their
 * components when these end, through OnInAnimComplete and OnDeathAnimComplete.
 */
using static Game.Cues;
using static Game.VeggiesActing;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the beet, its babies and the peas act.</summary>
internal static class VeggiesUnderstudyPuppets
{
    /// <summary>
    /// Static fields are initialized from top to bottom, so Rise and Sink must stay above the
    /// scripts that use them.
    /// </summary>
    private static readonly Clip Rise = Once(1, Cut(0, Buried(400), Levelled), Lunge(0.7, Stretch("body", 0.1)), Settle(1));
    private static readonly Clip Sink = Once(1, Pose(0.8, Buried(400)), Pose(1, Buried(400), Levelled));

    /// <summary>
    /// Throw falls back to Strain by itself, so one Shoot_Start can be followed by several shots
    /// before Shoot_End. The trigger named Idle does not lead to the Idle state: it sends the beet
    /// to Beaten, from where Dead leads on to Death.
    /// </summary>
    public static readonly AnimatorScript Beet = new("Beet", "Shoot_Start Shoot_Regular Shoot_Fat Shoot_Pink Shoot_End Idle Dead")
    {
        { "Intro", Rise, AtEnd<VeggiesLevelBeet>(static beet => beet.OnInAnimComplete()), On("end", "Idle") },
        { "Idle", Loop(1, Breathe("body"), Blink("eyes"), Sway("leaves", 6)), On("Shoot_Start", "Strain") },
        {
            "Strain",
            Loop(0.5, Face("shut", "grim"), Scale("body", 1, 0.9), Shiver("body")),
            On("Shoot_Regular", "Throw"), On("Shoot_Fat", "Throw"), On("Shoot_Pink", "Throw"), On("Shoot_End", "Idle")
        },
        {
            "Throw",
            Once(0.3, Lunge(0.1, Face("angry", "bark"), Stretch("body", 0.12), Scale("leaves", 1.3, 0.8))),
            SoundAt(0, "level_veggies_beet_throw"),
            On("end", "Strain")
        },
        { "Beaten", Loop(1, Face("dizzy", "bark"), Dizzy("body", 3)), On("Dead", "Death") },
        { "Death", Sink, AtEnd<VeggiesLevelBeet>(static beet => beet.OnDeathAnimComplete()) },
        { "any", On("Idle", "Beaten") },
    };

    public static readonly AnimatorScript Baby = new("Beet baby", "Explode")
    {
        { "Regular", Loop(0.3, Breathe("shot", 0.08)) },
        { "Fat", Loop(0.3, Scale("shot", 1.4), Breathe("shot", 0.08)) },
        { "Pink", Loop(0.3, Sway("shot", 20)) },
        { "Explode", Once(0.25, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 1)), GoneAtEnd() },
        { "any", On("Explode", "Explode") },
    };

    /// <summary>
    /// Here too the Idle trigger means Beaten, but it is heeded only in the Idle state.
    /// </summary>
    public static readonly AnimatorScript Peas = new("Peas", "Idle Dead")
    {
        { "Intro", Rise, AtEnd<VeggiesLevelPeas>(static peas => peas.OnInAnimComplete()), On("end", "Idle") },
        { "Idle", Loop(1, Breathe("body"), Sway("pea-1 pea-2 pea-3", 14)), On("Idle", "Beaten") },
        { "Beaten", Loop(1, Dizzy("pea-1 pea-2 pea-3")), On("Dead", "Death") },
        { "Death", Sink, AtEnd<VeggiesLevelPeas>(static peas => peas.OnDeathAnimComplete()) },
    };
}
