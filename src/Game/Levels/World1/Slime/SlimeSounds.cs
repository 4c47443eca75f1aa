/*
 * Defines the fight's sounds in code instead of loading recordings: each entry layers and chains
 * small generated noises under a name. The scene passes the whole table to the level, and
 * animation cues ask for entries by that name, as the tombstone's script does with
 * "slime_tombstone_taunts". A renamed key therefore has to be changed wherever it is played.
 */
namespace Game;

/// <summary>Jelly: rubber, wet sponges, and a voice with its mouth full.</summary>
internal static class SlimeSounds
{
    /// <summary>
    /// With lays a noise over what is there, at a given offset, and Then continues after it.
    /// Offsets are tuned to the lengths beside them: in "slime_small_transform" the kazoo lasts 1.4
    /// seconds, so the cork at 1.42 and the splat at 1.5 come just after it; changing one length
    /// means moving the others. Both punches share DrawnFist, which derives its voices from one
    /// pitch: 160 gives the kazoo 160 and 480, the whistle 320 and 960, and the ratchet 640.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "slime_small_intro_anim",
            Noise.Splat(500, .2f, .2f).With(Noise.Boing(150, .45f, .8f), .15f).With(Noise.Mumble("bluh!", 250, .3f, 1), .2f)
        },
        { "slime_tiphat", Noise.Cork(520).Then(Noise.Mumble("hellow?", 270, .45f), .03f).Softer(2).Late(.6f) },
        { "slime_blink", Noise.WoodBlock(1250, .1f).With(Noise.WoodBlock(1480, .1f), .11f).Softer(9) },
        { "slime_small_jump", Noise.Splat(700, .12f, .2f).Softer(7).With(Noise.Boing(170, .34f, .7f), .14f).Softer(3) },
        { "slime_small_land", Noise.Splat(480, .24f, .5f).Softer(3) },
        { "slime_small_stretch_punch", DrawnFist(300).Then(Noise.Boing(140, .4f, 1), -.02f).Louder(4) },
        {
            "slime_small_transform",
            Noise.Kazoo(140, 1.4f, 420, 1)
                .With(Noise.Boing(90, 1.3f, 1)).With(Noise.Cork(240, 1), 1.42f).With(Noise.Splat(260, .4f, 1), 1.5f).Louder(2)
        },

        { "slime_big_jump", Noise.Splat(330, .2f).Softer(5).With(Noise.Boing(84, .5f, .6f), .18f).Softer(3) },
        { "slime_big_land", Noise.Thud(70, .35f, .4f).With(Noise.Splat(260, .4f, .8f)) },
        { "slime_big_boast", Noise.Mumble("hoh hohh!", 120, .5f, .8f).With(Noise.Kazoo(120, .3f, 260).Softer(8), .1f).Softer(2) },
        { "slime_big_punch", DrawnFist(160).Then(Noise.Whoosh(500, .25f, 1), -.04f).Louder(3) },
        { "slime_big_punch_voice", Noise.Mumble("hrrrruuh!", 105, 1.05f, 1).Softer(2) },
        {
            "slime_big_death",
            Noise.Splat(300, .3f, 1)
                .Then(Noise.SlideWhistle(700, 170, .9f, 1).Softer(3), -.1f).Then(Noise.Splat(200, .5f)).Softer(2)
        },
        { "slime_big_death_voice", Noise.Mumble("ooh-nooouh", 130, 1.1f, 1).Softer(2) },

        {
            "slime_tombstone_falls",
            Noise.SlideWhistle(1500, 380, 1.25f, .2f).Softer(6).With(Noise.Mumble("uh-oh!", 130, .5f, .8f), .45f).Louder(4)
        },
        {
            "slime_tombstone_drop_onto_slime",
            Noise.Whoosh(500, .17f, .1f)
                .Then(Noise.Thud(55, .6f, 1), -.02f).With(Noise.Splat(220, .6f, 1), .15f).Louder(3)
        },
        { "slime_tombstone_slide", Noise.Scrape(260, 1.1f, .8f).Softer(4) },
        { "slime_tombstone_splat_start", Noise.Scrape(420, .3f, .6f).Softer(5).Then(Noise.Whoosh(650, .18f, .1f), -.04f).Louder(4) },
        { "slime_tombstone_splat", Noise.Thud(60, .5f, 1).With(Noise.Crack(500, .3f, .6f).Softer(5)).Louder(3).Late(.43f) },
        { "slime_tombstone_taunts", Noise.Mumble("hoh hoh hoh", 82, .8f).Softer(5).Variety(4) },
        {
            "slime_tombstone_death",
            Noise.Crack(420, .9f, 1)
                .With(Noise.Scrape(200, 1, 1).Softer(5), .1f).Then(Noise.Thud(55, .5f, 1), -.3f).Softer(2)
        },
    };

    // Rubber pulled long creaks and climbs until the fist flies.
    private static Noise DrawnFist(float pitch) =>
        Noise.Kazoo(pitch, .9f, pitch * 3, 1).Softer(4)
            .With(Noise.SlideWhistle(pitch * 2, pitch * 6, .9f, 1).Softer(8)).With(Noise.Ratchet(.9f, pitch * 4, 1).Softer(12));
}
