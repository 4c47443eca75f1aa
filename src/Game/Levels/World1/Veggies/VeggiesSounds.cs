/*
 * Holds the level's noises, each put together in code from Noise calls that are layered, chained
 * and made softer or louder. VeggiesScene passes the whole table to OnFoot, and the puppets name
 * an entry by its key, as the radish's intro does with "level_veggies_radish_rise". Digging makes
 * the sound of moving earth that the sinking and several of the entrances have in common.
 */
namespace Game;

/// <summary>Wet earth, flowerpots and crisp roots; a bark, a soprano and a dry cough.</summary>
internal static class VeggiesSounds
{
    /// <summary>
    /// A key has to match the string in SoundAt letter for letter, as the compiler does not compare
    /// them. The initializer adds entries one by one, so a repeated key throws, and as the field is
    /// static, the whole class then fails to initialize. Some layers are timed to a clip: the crack
    /// in "level_veggies_radish_die" is given .5f, the length of the radish's Death clip, at whose
    /// end it bursts.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_veggies_sink", Digging(0.9f).Softer(4).With(Noise.SlideWhistle(800, 220, .9f).Softer(7)).Softer(2) },

        { "level_veggies_potato_ground", Digging(.75f).With(Noise.Cork(200, 1), .72f) },
        { "level_veggies_potato_salute", Noise.Coconut(640, 1).With(Noise.Mumble("ten-hut!", 115, .55f, 1), .18f).Softer(2) },
        { "level_veggies_potato_hawk", Noise.Mumble("hrr", 95, .26f, 1).With(Noise.Snare(170, .2f, 0).Softer(8)).Softer(9) },
        { "levels_veggies_potato_spit", Noise.Cork(230, .2f).With(Noise.Splat(360, .16f).Softer(4)).Softer(2) },
        { "level_veggies_potato_spit_worm", Noise.Cork(330, .2f).With(Noise.Mumble("wee!", 620, .35f).Softer(3), .05f).Softer(2) },
        { "level_veggies_potato_worm_explode", Noise.Pop(820, 1).With(Noise.Splat(760, .15f).Softer(4)).Softer(3) },
        { "level_veggies_potato_die", Noise.Crack(900, .35f, 1).With(Noise.Mumble("ohh-ooh", 110, 1, 1), .15f).Softer(2) },

        { "level_veggies_onion_rise", Digging(1.5f).With(Noise.Mumble("la-laah!", 440, .7f).Softer(2), 1.55f) },
        { "level_veggies_onion_gasp", Noise.Mumble("oh!", 520, .3f, 1).Louder(4) },
        { "level_veggies_onion_sob", Noise.Mumble("huh huh huuh?", 400, .72f, .8f).Softer(2) },
        { "level_veggies_onion_veil", Noise.Rattle(.22f, 1, 2600, 1).With(Noise.Whoosh(1300, .4f)).Softer(4) },
        { "level_veggies_onion_crying", Noise.Mumble("waa-hoo", 390, .62f, 1).Loop(2 / 3f, 6).Softer(11) },
        { "level_veggies_onion_teardrop", Noise.Pop(950, 1).With(Noise.Splat(900, .14f, .1f).Softer(4)).Softer(9).Variety(4) },
        { "level_veggies_onion_blow", Noise.Kazoo(170, .42f, 210, 1).Softer(4) },
        {
            "level_veggies_onion_bashful",
            Noise.Mumble("eek!", 680, .4f, 1).Then(Noise.Mumble("oh-no-no", 470, .6f).Softer(3), .1f).Softer(2)
        },
        { "level_veggies_onion_die", Noise.Mumble("aah-hah-oooh", 500, 1.6f, 1).With(Noise.Cymbal(1.2f, 420, 0).Softer(10)).Softer(2) },
        { "level_veggies_radish_rise", Noise.Cork(560, 1).Then(Noise.Mumble("oi!", 430, .3f, 1)) },
        { "level_veggies_radish_die", Noise.SlideWhistle(600, 1700, .48f, 1).Softer(6).With(Noise.Crack(1500, .2f), .5f).Softer(2) },

        { "level_veggies_carrot_rise", Digging(.85f).With(Noise.Cork(300, 1), .82f).With(Noise.Mumble("a-hem!", 175, .45f), 1.15f) },
        { "level_veggies_mindmeld_start", Noise.Bell(1570, .5f, 1).Echo(.13f, 4, 2).Softer(8) },
        { "level_veggies_mindmeld_loop", Noise.Mumble("mum-nuh-muh", 165, .85f, .2f).Loop(1.03f, 4).Softer(19) },
        { "level_veggies_carrot_glass", Noise.Mumble("a-hah!", 190, .45f, .8f).With(Noise.Bell(2600, .5f).Softer(8), .42f).Louder(1) },
        { "level_veggies_carrot_focus", Noise.SlideWhistle(700, 2100, .72f, 1).With(Noise.Cymbal(.8f, 600, 0).Softer(6)).Softer(8) },
        { "level_veggies_carrot_beam", Noise.Bell(1050, .22f, 1).With(Noise.Whoosh(2400, .12f, 1)).Softer(6) },
        { "level_veggies_carrot_projectile_death", Noise.Snap(1500, 1).With(Noise.Crack(1300, .12f).Softer(4)).Softer(3) },
        { "level_veggies_carrot_die", Noise.Crack(2400, .5f, 1).With(Noise.Mumble("oh-deeear", 185, 1.1f, 1), .2f).Softer(2) },

        { "level_veggies_beet_throw", Noise.Cork(360).Softer(3) },
    };

    /// <summary>
    /// The scrape and the rattle last as long as the caller asks, while the thud keeps its .4f
    /// whether the length is .75f or 1.5f. The result has already been softened by 3, so a caller's
    /// own Softer comes on top of that, as with the 4 in "level_veggies_sink".
    /// </summary>
    private static Noise Digging(float length) =>
        Noise.Scrape(170, length, 1).With(Noise.Rattle(length, 5, 1400).Softer(7)).With(Noise.Thud(60, .4f).Softer(3)).Softer(3);
}
