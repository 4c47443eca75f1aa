/*
 * Maps the names of the level's sounds to noises that are put together in code from simple parts.
 * The scene passes the whole table to OnFoot, and the animator scripts cue entries by name, such
 * as the pipe's drop and the ball's bounce. A name changed here must be changed at its cue as
 * well.
 */
namespace Game;

/// <summary>Castors, a spring drawn back, small bells, and an old soldier's bark.</summary>
internal static class VizePalacePachinkoSounds
{
    /// <summary>
    /// The initializer adds entry by entry, so a name listed twice throws when the class is first
    /// used.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "vize_palace_pachinko_intro", Noise.Mumble("hah-rum, hup!", 125, .8f, .9f).With(Noise.Bell(1568, .5f).Softer(5)).Softer(2) },
        { "vize_palace_pachinko_movement_loop", Noise.WoodBlock(330, .3f).With(Noise.Coconut(420).Softer(4), .12f).Loop(.25f).Softer(15) },
        {
            "vize_palace_pachinko_warning",
            Noise.Ratchet(1.2f, 1100, .8f).Softer(5).With(Noise.SlideWhistle(350, 1300, 1.3f).Softer(8)).Louder(2)
        },
        {
            "vize_palace_pachinko_warning_trans",
            Noise.Boing(150, .4f, 1).With(Noise.Whoosh(600, 1, 1)).With(Noise.Bell(2093, .12f).Echo(.08f, 9, 1).Softer(8)).Softer(2)
        },
        { "vize_palace_pachinko_trans_out", Noise.SlideWhistle(1100, 300, .4f).Softer(8).Then(Noise.Snap(1100).Softer(5)) },
        { "vize_palace_pachinko_ball_drop", Noise.Cork(300).Softer(5) },
        { "vize_palace_pachinko_ball_bounce", Noise.Bell(1760, .25f).With(Noise.WoodBlock(1200).Softer(4)).Softer(11).Variety(3) },
        {
            "vize_palace_pachinko_death",
            Noise.Boing(90, .8f, 1).With(Noise.Rattle(1, 7, 1900).Softer(4), .1f)
                .With(Noise.Mumble("oh-wah-ooh", 120, 1.1f, 1), .2f).Softer(2)
        },
    };
}
