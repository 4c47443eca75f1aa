/*
 * Builds the sounds of the supers by layering and chaining simple synthesised noises, and keeps
 * them in one table under the names by which they are played. The supers ask for a sound by its
 * string, so renaming a key means changing the calls that use it too.
 */
namespace Game;

/// <summary>The super arts, each announced like a turn.</summary>
internal static class SuperSounds
{
    /// <summary>
    /// Built once, when the class is first used. Entries go in through Add, so a repeated key
    /// throws and makes the whole table unusable rather than replacing the earlier sound.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        // A roll of the drum, and the curtain rings
        {
            "player_super_beam_start",
            Noise.Ratchet(.55f, 700, 1).With(Noise.Snare(200, .5f, .1f)).With(Noise.SlideWhistle(400, 1500, .3f), .5f).Softer(2)
        },
        {
            "player_superbeam_burst",
            Noise.Cymbal(1.1f, 400, 1).With(Noise.Cork(170, 1)).With(Noise.Explosion(70, .5f).Softer(3)).Softer(2)
        },
        { "player_superbeam_firing_loop", Noise.Kazoo(294, .2f, 311, 1).With(Noise.Rattle(.16f, 2, 2600, 1)).Loop(1 / 6f, 6).Softer(5) },
        { "player_super_beam_end_ground", Noise.SlideWhistle(1100, 300, .3f).Then(Noise.Pop(420), -.04f).Softer(3) },

        {
            "player_super_ghost",
            Noise.Crack(700, .15f).With(Noise.SlideWhistle(260, 1250, .75f, 1), .1f).With(Noise.Cymbal(.9f, 380, 0)).Softer(2)
        },
        { "player_super_beam", Noise.Whoosh(650, .5f, .8f).With(Noise.Bell(988, .9f, .2f).Softer(5)) },
        { "player_super_ghost_voice", Noise.Mumble("woo-oo-oo!", 400, 1, .8f).Echo(.13f).Softer(3) },

        // Ta-daa
        {
            "player_super_invincibility",
            Noise.Snap(900, 1).With(Noise.Kazoo(392, .12f), .25f).With(Noise.Kazoo(523, .55f), .42f).With(Noise.Cymbal(1.1f, 420, 1), .42f)
                .With(Noise.Bell(2093, 1).Softer(5), .42f)
        },
    };
}
