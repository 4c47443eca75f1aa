/*
 * Fills a table that leads from a sound's name to a Noise, each put together in code from a few
 * basic noises. The chained calls work from left to right: a Softer inside the brackets of With
 * quietens only the added layer, while one after the brackets quietens the whole mix so far.
 * Splash and Snip hold the mixtures that are used more than once, so a change to either is heard
 * wherever it is mixed in.
 */
namespace Game;

/// <summary>A basin of water, a hand bell, scissors, and a trunk dragged over boards.</summary>
internal static class HarbourSounds
{
    /// <summary>
    /// Each pair goes through Dictionary.Add while the class is initialised. A name given twice
    /// would throw there and make the whole class unusable, not just that entry.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "harbour_tag_tear", Noise.Scrape(1500, .14f, 1).Softer(3).With(Noise.Pop(480, 1)).Softer(4).Variety(3) },

        { "harbour_urchin_walk", Noise.WoodBlock(1500).Loop(.25f).Softer(21) },
        { "harbour_urchin_turn", Noise.Rattle(.2f, 2, 4400).With(Noise.Mumble("hm!", 420, .15f).Softer(3)).Softer(12) },
        { "harmour_urchin_death", Noise.Boing(330, .3f).With(Noise.Rattle(.35f, 4, 5000).Softer(4)).With(Noise.Pop(520, 1)).Softer(5) },

        { "harbour_crab_walk", Noise.Coconut(240).Loop(.15f).Softer(17) },
        { "harbour_crab_turn", Noise.Thud(70, .3f, 1).With(Noise.Scrape(160, .35f).Softer(6), .08f).Softer(5) },

        { "harbour_barnacle_attack", Noise.Mumble("mmmuh", 170, .45f).Softer(7).With(Noise.Cork(380, 1), .55f).Softer(3) },
        { "harbour_flying_fish_idle", Noise.Whoosh(2200, .09f).Softer(18).Variety(3) },
        { "harbour_shrimp_jump", Splash(900).With(Noise.SlideWhistle(800, 1900, .25f).Softer(4)).Softer(8).Variety(3) },

        { "harbour_buoy_idle", Noise.Bell(587, 1.8f, .2f).Softer(17) },
        { "harbour_buoy_parry", Noise.Bell(880, 1.2f, 1).With(Noise.Bell(1175, 1).Softer(3), .12f).Softer(4) },

        { "harbour_lobster_emerge", Splash(300).With(Noise.Mumble("ah-hah!", 140, .5f, 1), .2f).Louder(2) },
        { "harbour_lobster_sink", Noise.Mumble("blub blub", 130, .6f).With(Splash(260), .45f).Softer(3) },
        { "harbour_lobster_idle", Noise.Snap(2600).Loop(.25f).Softer(16) },
        { "harbour_lobster_warning", Noise.Scrape(1900, .4f, .8f).Then(Noise.Scrape(2400, .4f, 1), .08f).Softer(5) },
        { "harbour_lobster_attack", Noise.Whoosh(1100, .2f, 1).With(Snip, .28f).With(Snip, .52f).Softer(1) },

        { "harbour_clam_attack", Noise.SlideWhistle(420, 980, .42f).Softer(6).With(Noise.Coconut(820, 1), .5f).Softer(4) },

        { "harbour_octopus_ride_start", Noise.Kazoo(110, .25f).Then(Noise.Kazoo(147, .7f), .06f).Softer(2) },
        { "harbour_octopus_shoot", Noise.Cork(190, 1).With(Noise.Whoosh(600, .3f).Softer(4)).Softer(3) },
        {
            "harbour_octopus_head_squish",
            Noise.Thud(150, .16f, .3f).With(Noise.Scrape(420, .3f, .2f).Softer(5)).With(Noise.Mumble("oof", 115, .3f).Softer(2)).Softer(4)
        },
        { "harbour_octopus_idle_tentacles", Splash(420).Loop(.6f, 4).Softer(17) },
        { "harbour_octopus_move_loop", Noise.Pop(240).Loop(.17f).Softer(16) },
        {
            "harbour_iceberg_smash",
            Noise.Crack(800, .45f, 1).With(Noise.Bell(2600, .5f).Softer(8), .06f).With(Splash(320).Softer(4), .25f).Softer(1)
        },
    };

    /// <summary>
    /// A property, because static fields are set in the order they are written: a field down here
    /// would still be empty while All is being filled.
    /// </summary>
    private static Noise Snip => Noise.Snap(2900, 1).With(Noise.Bell(3300, .15f).Softer(8));

    /// <summary>
    /// One number moves both layers, as the whoosh lies three times as high as the splat:
    /// Splash(260) puts 780 over 260.
    /// </summary>
    private static Noise Splash(float pitch) => Noise.Splat(pitch, .3f).With(Noise.Whoosh(3 * pitch, .4f).Softer(5));
}
