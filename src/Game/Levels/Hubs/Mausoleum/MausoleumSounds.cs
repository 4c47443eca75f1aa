/*
 * Maps the names of sound events to noises made in code, with no recordings. MausoleumScene passes
 * the table to OnFoot, and the moths' scripts name their entries by kind. Wings and Chimes are the
 * parts that several entries share, varied only in pitch.
 */
namespace Game;

/// <summary>Paper wings, glass and a voice like a wet finger on a rim. Each kind of moth is heard before it is seen.</summary>
internal static class MausoleumSounds
{
    /// <summary>
    /// The keys must match the names used by callers letter for letter. A name entered twice makes
    /// the initializer throw, and the class cannot be used then.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "mausoleum_regular_ghost_come", Wings(2600).With(Noise.Mumble("ooh?", 430, .3f, .3f).Softer(4), .1f).Softer(9) },
        { "mausoleum_sine_ghost_come", Wings(3000).With(Noise.Mumble("hee-hoo", 330, .45f, .9f), .05f).Softer(8) },
        { "mausoleum_circle_ghost_come", Noise.SlideWhistle(700, 1200, .25f).Then(Noise.SlideWhistle(1200, 650, .3f)).Softer(10) },
        { "mausoleum_big_ghost_come", Wings(1100).With(Noise.Kazoo(110, .6f, 130)).Softer(7) },
        { "mausoleum_delay_ghost_come", Noise.Mumble("hoh-wah", 260, .7f, .1f).Softer(9) },
        { "mausoleum_regular_ghost_1_death", Noise.Pop(720).With(Noise.Mumble("eep!", 620, .16f, 1), .03f).Softer(4) },
        { "mausoleum_circle_ghost_death", Noise.Pop(640).With(Noise.SlideWhistle(1700, 420, .4f, 1), .03f).Softer(5) },
        { "mausoleum_big_ghost_split", Noise.Cork(260, 1).With(Noise.Pop(700), .1f).With(Noise.Pop(880), .2f).Softer(3) },
        { "mausoleum_ghost_jar_shake", Noise.Rattle(.35f, 4, 4200).With(Noise.Bell(2100, .3f, .2f).Softer(5), .12f).Softer(14) },
        {
            "mausoleum_ghost_jar_burst",
            Noise.Crack(2400, .5f, 1).With(Noise.Bell(2900, .5f, 1).Softer(6), .06f).With(Noise.Whoosh(500, .5f).Softer(4), .15f)
        },
        { "mausoleum_lid_pop", Noise.Cork(480, 1).With(Noise.SlideWhistle(600, 1900, .45f).Softer(6), .08f) },
        { "mausoleum_ghost_jar_travel", Noise.Rattle(1.4f, 9, 2400, .2f).With(Noise.SlideWhistle(800, 1300, 1.2f).Softer(6)).Softer(8) },
        { "mausoleum_ghost_jar_queen_ghost_appear", Noise.Whoosh(700, .5f).With(Chimes(1175), .2f).Softer(3) },
        { "mausoleum_queen_ghost_speech", Noise.Mumble("loo-lah mee noh", 390, .95f, .35f).Echo(.12f, 2, 11).Softer(6) },
        { "player_power_up", Noise.Cymbal(1.1f, temper: 0).Softer(6).With(Chimes(1568), .25f).Softer(2) },
    };

    /// <summary>
    /// Pitch alone tells the moths apart: 1100 for the big one, 2600 for the regular one and 3000
    /// for the sine one.
    /// </summary>
    private static Noise Wings(float pitch) => Noise.Rattle(.5f, 6, pitch, .2f).Softer(3);

    /// <summary>
    /// A major chord with the octave on top, spread in steps of 0.09. From 1175 it climbs through
    /// 1468.75 and 1762.5 to 2350.
    /// </summary>
    private static Noise Chimes(float pitch) => Noise.Bell(pitch, .8f, .3f)
        .With(Noise.Bell(pitch * 1.25f, .8f, .3f), .09f).With(Noise.Bell(pitch * 1.5f, .9f, .3f), .18f).With(Noise.Bell(pitch * 2), .27f);
}
