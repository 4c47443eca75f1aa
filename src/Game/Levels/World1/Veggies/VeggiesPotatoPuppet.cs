/*
 * Lays out the potato's clips and the moments at which they call VeggiesLevelPotato and the
 * exploder. Intro leads to Idle, and the Shoot trigger starts a spit from either of them or from a
 * spit under way. Each spit calls Shoot once, which lets the potato's routine ask for the next.
 * Dead leads to Death from any clip, and its end calls OnDeathAnimComplete.
 */
using static Game.Cues;
using static Game.VeggiesActing;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the potato acts: stiff as a parade, under a helmet that is always a moment late.</summary>
internal static class VeggiesPotatoPuppet
{
    /// <summary>It adds to every gap in a row, and is long enough to land between any two clods.</summary>
    private const float SpitAt = 0.375f;

    /// <summary>
    /// Moves the salute and the face only, while Dented moves the helmet, the whiskers and the
    /// hand. Death can therefore hold both at once without one undoing the other.
    /// </summary>
    private static readonly Gesture Saluting = Pose(Move("salute", 4, 150), Turn("salute", 150), Face("angry", "bark"));
    private static readonly Gesture Dented = Pose(Move("helmet", -6, -26), Turn("helmet", 13), Whiskers(-38), Turn("hand", -70));

    /// <summary>
    /// Shoot may follow itself, so a quick row need not wait out the 0.8 seconds of the clip. With
    /// a delay of 0.2 the next trigger comes 0.575 seconds in and cuts the settling short; with 0.6
    /// the clip ends first and the next spit starts from Idle. The call to Shoot at SpitAt must
    /// stay in this clip, since the routine waits for it. In Death the explosions run from the
    /// start to 1.3 seconds, just before he salutes and sinks.
    /// </summary>
    public static readonly AnimatorScript Script = new("Potato", "Shoot Dead")
    {
        {
            "Intro",
            Once(1.9,
                Cut(0, Buried(520), Levelled),
                Pose(0.2, Buried(290)),
                Pose(0.4, Buried(175), Face("open", "grim"), Turn("helmet", 5)),
                WindUp(0.65, Buried(230), Face("shut", "grim")),
                Lunge(0.8, Stretch("body", 0.1), Move("helmet", 0, 70), Turn("helmet", -10), Whiskers(-25), Face("shocked", "grim")),
                Lunge(1, Squash("body", 0.05), Move("helmet", 0, -22), Whiskers(15), Face("shut", "grim")),
                Lunge(1.2, Saluting, Stretch("body", 0.04), Whiskers(12)),
                Hold(1.6),
                Settle(1.9),
                During(0, 0.8, Shiver("mound", 3)),
                Sway("plume", 16, times: 4)),
            SoundAt(0, "level_veggies_potato_ground"), ShakeAt(0.75f, 8, 0.4f), SoundAt(0.95f, "level_veggies_potato_salute"),
            On("Shoot", "Shoot"),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.03,
                Breathe("body", 0.02, times: 2), Blink("eyes"), Bob("helmet", 6, times: 2), Bob("hand salute", 14, times: 2),
                Sway("whisker-left whisker-right", 6), Sway("plume", 12), Sway("hand", 7)),
            On("Shoot", "Shoot")
        },
        {
            "Shoot",
            Once(0.8,
                WindUp(0.29,
                    Lean("body", -7), Stretch("body", 0.05), Face("shut", "full"), Whiskers(22), Move("helmet", 0, 10),
                    Move("hand", 30, 70), Turn("hand", -25)),
                Lunge(SpitAt,
                    Lean("body", 5), Squash("body", 0.04), Face("angry", "spit"), Whiskers(-10), Move("helmet", 8, 26), Turn("helmet", -7),
                    Move("hand", -10, 10), Turn("hand", 40), Turn("plume", -30)),
                Hold(0.5),
                Settle(0.8, Face("angry", "grim"))),
            SoundAt(0, "level_veggies_potato_hawk"),
            At<VeggiesLevelPotato>(SpitAt, static potato => potato.Shoot()),
            On("Shoot", "Shoot"),
            On("end", "Idle")
        },

        // He goes down with his bed, saluting.
        {
            "Death",
            Once(2.6,
                Cut(0, Stretch("body", 0.08), Move("helmet", 0, 90), Turn("helmet", -20), Whiskers(35), Face("shocked", "bark")),
                Lunge(0.35, Dented, Squash("body", 0.08), Face("shut", "wail")),
                Pose(0.7, Dented, Lean("body", 7), Face("dizzy", "wail")),
                Pose(1.1, Dented, Lean("body", -7), Face("dizzy", "wail")),
                Lunge(1.4, Dented, Saluting, Face("blink", "grim")),
                Pose(2.35, Dented, Saluting, Face("blink", "grim"), Buried(530)),
                Pose(2.55, Buried(530), Levelled),
                During(1.4, 2.4, Shiver("body mound", 2))),
            SoundAt(0, "level_veggies_potato_die"), SoundAt(1.4f, "level_veggies_sink"),
            At<LevelBossDeathExploder>(0, static bursts => bursts.StartExplosion()),
            At<LevelBossDeathExploder>(1.3f, static bursts => bursts.StopExplosions()),
            AtEnd<VeggiesLevelPotato>(static potato => potato.OnDeathAnimComplete())
        },
        { "any", On("Dead", "Death") },
    };

    /// <summary>
    /// The two turns are opposite, so the whiskers stay mirror images: Whiskers(22) turns the left
    /// by -22 and the right by 22. A negative value moves both the other way.
    /// </summary>
    private static Gesture Whiskers(double up) => Pose(Turn("whisker-left", -up), Turn("whisker-right", up));
}
