/*
 * Defines the sounds of the slime fight, for the small slime, the big one and the tombstone, as
 * noises put together in code. SlimeScene gives the table to its AudioManagerComponent, where a
 * sound is known by its key. Stretch is shared by both punches and builds the rubbery pull that
 * comes before the blow.
 */
namespace Game;

/// <summary>Jelly: rubber, wet sponges, and a voice with its mouth full.</summary>
internal static class SlimeSounds
{
    /// <summary>
    /// Filled on first use of the class; a key entered twice would throw there and leave the fight
    /// without its table. Stretch can be called this early because it works from its arguments
    /// alone. With 300, 900 and .5 it lays a whistle from 600 to 1800 over a kazoo from 300 to 900,
    /// an octave apart all the way, and adds a ratchet at 1200.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "slime_small_intro_anim", Noise.Splat(500, .25f, .2f).Then(Noise.Boing(150, .5f, .8f), -.1f).Then(Noise.Mumble("bluh-bluh", 250, .4f, 1), -.1f) },
        { "slime_tiphat", Noise.Cork(520).Then(Noise.Mumble("hellow?", 270, .45f), .05f).Softer(2) },
        { "slime_blink", Noise.WoodBlock(1250, .1f).With(Noise.WoodBlock(1480, .1f), .11f).Softer(9) },
        { "slime_small_jump", Noise.Boing(170, .34f, .7f).With(Noise.Splat(700, .12f, .2f).Softer(7)).Softer(3) },
        { "slime_small_land", Noise.Splat(480, .24f, .5f).Softer(3) },
        { "slime_small_stretch_punch", Stretch(300, 900, .5f).Then(Noise.Boing(140, .4f, 1)) },
        { "slime_small_transform", Noise.Kazoo(140, .9f, 420, 1).With(Noise.Boing(90, 1, 1)).Then(Noise.Cork(240, 1), -.12f).Then(Noise.Splat(260, .4f, 1)).Louder(2) },

        { "slime_big_jump", Noise.Boing(84, .5f, .6f).With(Noise.Splat(330, .2f).Softer(5)) },
        { "slime_big_land", Noise.Thud(70, .35f, .4f).With(Noise.Splat(260, .4f, .8f)).Louder(2) },
        { "slime_big_punch", Stretch(160, 520, .6f).Then(Noise.Whoosh(500, .25f, 1)).Louder(1) },
        { "slime_big_punch_voice", Noise.Mumble("hrrruh!", 105, .8f, 1) },
        { "slime_big_death", Noise.Splat(300, .3f, 1).Then(Noise.SlideWhistle(700, 170, .9f, 1).Softer(3), -.1f).Then(Noise.Splat(200, .5f)) },
        { "slime_big_death_voice", Noise.Mumble("ooh-nooouh", 130, 1.1f, 1) },

        { "slime_tombstone_drop_onto_slime", Noise.Whoosh(500, .17f, .1f).Then(Noise.Thud(55, .6f, 1), -.02f).With(Noise.Splat(220, .6f, 1), .15f).Louder(3) },
        { "slime_tombstone_slide", Noise.Scrape(260, 1.1f, .8f).Softer(4) },
        { "slime_tombstone_splat_start", Noise.Whoosh(650, .24f, .1f) },
        { "slime_tombstone_splat", Noise.Thud(60, .5f, 1).With(Noise.Crack(500, .3f, .6f).Softer(5)).Louder(3) },
        { "slime_tombstone_taunts", Noise.Mumble("hoh hoh hoh", 82, .9f) },
        { "slime_tombstone_death", Noise.Crack(420, .9f, 1).With(Noise.Scrape(200, 1, 1).Softer(5), .1f).Then(Noise.Thud(55, .5f, 1), -.3f).Louder(3) },
    };

    // Rubber pulled long: creaks and climbs.
    private static Noise Stretch(float from, float to, float length) =>
        Noise.Kazoo(from, length, to, 1).Softer(4).With(Noise.SlideWhistle(from * 2, to * 2, length, 1).Softer(8)).With(Noise.Ratchet(length, from * 4, 1).Softer(12));
}
