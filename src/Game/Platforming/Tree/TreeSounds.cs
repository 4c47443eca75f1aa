/*
 * Holds the recipes for the stage's sounds, each put together from generated noises and filed
 * under the key by which it is played. TreeScene hands the table to OnCourse along with the music.
 * The creatures and their animator scripts then ask by key alone, as the mosquito does in PlayHere
 * and the woodpecker's script in SoundAt, so a key changed here has to change there as well,
 * letter for letter.
 */
namespace Game;

/// <summary>The joiner's shop: knocks, creaks and rasps, and a comb and paper for all that has wings.</summary>
internal static class TreeSounds
{
    /// <summary>
    /// The initializer adds entry by entry, so a key given twice throws when the class is first
    /// used. In a chain, place matters: a Softer inside the brackets of With touches the added
    /// noise alone, one after them the whole mix. In the ladybug's bounce the wood block gets
    /// Softer(5) and then shares Softer(9) with the boing. The mosquito switches between its two
    /// loops, and the struggle is set higher and less soft than the hum, 560 and 17 against 420 and
    /// 23.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_platform_ladybug_ground_slow_loop", Noise.WoodBlock(1500, .2f).Loop(.22f).Softer(19) },
        { "level_platform_ladybug_ground_fast_loop", Noise.WoodBlock(1900, .3f).Loop(.1f).Softer(18) },
        { "level_platform_ladybug_bounce_slow_loop", Noise.Whoosh(1100, .25f, .2f).Loop(.4f, 4).Softer(20) },
        { "level_platform_ladybug_bounce_fast_loop", Noise.Whoosh(1700, .15f, .3f).Loop(.2f).Softer(19) },
        { "level_platform_ladybug_bounce", Noise.Boing(260, .25f).With(Noise.WoodBlock(800).Softer(5)).Softer(9).Variety(3) },
        { "level_platform_ladybug_death", Noise.Snap(2000).With(Noise.Mumble("eep!", 560, .2f, 1).Softer(3)).Softer(4).Variety(3) },

        { "level_platform_woodpecker_warning", Noise.Ratchet(.4f, 1500).With(Noise.Boing(330, .4f).Softer(3), .4f).Softer(7) },
        {
            "level_platform_woodpecker_attack_start",
            Noise.Whoosh(1300, .2f, 1).Softer(4).With(Noise.WoodBlock(620, 1).Echo(.08f, 10, .7f), .2f).Louder(2)
        },

        { "level_platform_beetle_idle_loop", Noise.Drone(125, 1, .7f).Softer(18) },
        { "level_platform_beetle_death", Noise.Crack(1400, .15f).With(Noise.Kazoo(220, .3f, 100).Softer(5)).Softer(4) },
        {
            TreePlatformingLevelAudioArea.Key,
            Noise.Whoosh(190, 2.4f, .1f).With(Noise.Pop(1300, .2f).Echo(.22f, 4).Softer(7), .5f)
                .With(Noise.Scrape(120, .7f, .2f).Softer(9), 1.3f).Loop(1.9f, 4).Softer(11)
        },

        {
            "level_platform_logface_attack",
            Noise.Scrape(260, .4f).Softer(6).With(Noise.Mumble("ptoo!", 140, .2f, 1), .45f).With(Noise.Cork(300, 1), .5f).Softer(3)
        },
        { "level_platform_logface_death", Noise.Crack(650, .35f, 1).With(Noise.Coconut(380).Echo(.11f, 3, 5), .1f).Softer(2).Variety(2) },

        { "level_platform_mosquito_loop", Noise.Drone(420, 1, .3f).Softer(23) },
        { "level_platform_mosquito_struggle_loop", Noise.Drone(560, .6f, 1).Softer(17) },
        { "level_platform_mosquito_step_on", Noise.WoodBlock(500).With(Noise.Mumble("oof!", 480, .2f, 1).Softer(2)).Softer(7).Variety(3) },
        { "level_platform_mosquito_death", Noise.Pop(800, 1).With(Noise.Kazoo(620, .8f, 170).Softer(3), .05f).Softer(4) },
        { "level_platform_pencil_launch", Noise.Cork(480, 1).With(Noise.SlideWhistle(450, 1600, .8f).Softer(4), .05f).Softer(5) },
        { "level_platform_ember_whistle", Noise.Whoosh(2400, .6f, .3f).Softer(14) },

        {
            "level_platform_dragonfly_attack_warning",
            Noise.Ratchet(.75f, 1500, .8f).With(Noise.Mumble("stand cleer!", 125, .65f, 1), .08f).Louder(2)
        },
        { "level_platform_dragonfly_attack_start", Noise.Scrape(900, .25f, .8f).Then(Noise.Whoosh(600, .35f, 1)).Softer(5) },
        { "level_platform_dragonfly_spit", Noise.Cork(240, 1).With(Noise.Whoosh(1800, .25f).Softer(4)).Softer(3).Variety(2) },
        {
            "level_platform_dragonfly_death",
            Noise.Crack(520, .5f, 1).With(Noise.Mumble("oh, splin-taaarz!", 135, 1.1f, 1), .2f)
                .With(Noise.SlideWhistle(1100, 220, 1.1f), 1.5f).Softer(2)
        },
    };
}
