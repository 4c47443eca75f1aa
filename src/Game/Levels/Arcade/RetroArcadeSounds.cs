/*
 * Defines the arcade level's sounds as Noise values put together in code, keyed by the names under
 * which they are played. RetroArcadeScene hands the table to Set, and calls such as
 * PlayHere("arcade_saucer_enter") or AudioManager.Play("arcade_robots_enter") use the keys. The
 * link is a plain string that the compiler does not check, so a key and its callers must be
 * renamed together. Chime builds the entries that ring several bells in a row.
 */
namespace Game;

/// <summary>A machine without a spark in it: ratchets, little bells, corks and a whistle.</summary>
internal static class RetroArcadeSounds
{
    /// <summary>
    /// Built once for the class. The initialiser adds its pairs one by one, so a repeated key
    /// throws instead of replacing the earlier sound, and the class then fails to initialise. Mind
    /// the brackets when changing a chain: a Softer inside With or Then applies to the added noise,
    /// one at the end to the whole. In player_intro_brimble the ratchet is softened by 6, the
    /// mumble is laid in at .35, and the mix is softened by 3.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_button_a", Noise.WoodBlock(1300, .2f).Softer(15) },
        { "level_button_b", Noise.WoodBlock(1000, .2f).Softer(14) },
        { "level_button_c", Noise.WoodBlock(780, .2f).Softer(14) },
        { "player_intro_brimble", Noise.Ratchet(.3f, 1700).Softer(6).With(Noise.Mumble("hup!", 430, .2f), .35f).Softer(3) },
        { "player_intro_tolvar", Noise.SlideWhistle(700, 1300, .2f).Softer(6).With(Noise.Mumble("hoy!", 340, .22f), .45f).Softer(3) },
        { "arcade_pea", Noise.Pop(760).With(Noise.SlideWhistle(900, 1700, .09f).Softer(9)).Softer(6).Variety(4) },

        { "arcade_unpicked", Noise.Snap(1500, .8f).With(Noise.Boing(330, .16f, .8f).Softer(5)).Softer(4).Variety(5) },
        { "arcade_color_bonus", Chime(.06f, 1568, 2093).Softer(9) },
        { "arcade_wave_cleared", Chime(.1f, 1047, 1319, 1568, 2093).With(Noise.Ratchet(.4f, 1500).Softer(8), .5f).Softer(3) },
        {
            "arcade_ship_death",
            Noise.Crack(600, .4f).With(Noise.SlideWhistle(1400, 250, .6f).Softer(4)).With(Noise.Rattle(), .2f).Softer(2)
        },
        { "arcade_bonus_enter", Noise.SlideWhistle(1100, 1500, .16f).Then(Noise.SlideWhistle(1100, 1700, .22f), .03f).Softer(9) },
        { "arcade_pin_dropped", Noise.Bell(2600, .15f, .2f).With(Noise.SlideWhistle(1500, 800, .16f)).Softer(9) },
        { "arcade_pin_thrown", Noise.Whoosh(1900, .14f, 1).With(Noise.Bell(2300, .15f).Softer(5)).Softer(5) },

        { "arcade_aliens_enter", Noise.Ratchet(.35f, 900).Then(Noise.Coconut(420)).Softer(4) },
        { "arcade_aliens_turn", Noise.Coconut(440).With(Noise.Coconut(330), .09f).Softer(6) },
        { "arcade_caterpillar_enter", Noise.Rattle(.7f, 6, 2600).With(Noise.Mumble("nom nom", 380, .45f).Softer(3)).Softer(4) },
        { "arcade_caterpillar_plunge", Noise.SlideWhistle(1300, 320, .6f, .8f).Softer(4) },
        { "arcade_spider_enter", Noise.Ratchet(.8f, 2400, 1).Softer(8) },
        { "arcade_robots_enter", Noise.Ratchet(1.1f, 650, .3f).With(Noise.Kazoo(190, .9f, 130).Softer(7)).Softer(4) },
        { "arcade_robot_wind_up", Noise.Ratchet(.35f, 1200, 1).Softer(7) },
        { "arcade_robot_spit", Noise.Cork(380, .8f).With(Noise.Bell(700, .2f).Softer(8)).Softer(4) },

        { "arcade_paddle_ship_enter", Noise.Whoosh(3200, .7f, .3f).With(Noise.Kazoo(150, .6f, 200).Softer(3)).Softer(2) },
        { "arcade_paddle_drop", Noise.Ratchet(.6f, 800).Softer(5) },
        { "arcade_paddle_ship_bounce", Noise.Bell(480, .2f, .8f).With(Noise.Whoosh(3400, .18f).Softer(4)).Softer(8) },
        { "arcade_saucer_enter", Noise.SlideWhistle(1500, 500, .8f, 1).With(Noise.Cymbal(.9f, 500, .1f).Softer(9)).Softer(3) },
        { "arcade_saucer_volley", Noise.Cork(520).With(Noise.Cork(620), .03f).With(Noise.Cork(440), .06f).Softer(7) },
        { "arcade_pilot_hop", Noise.Mumble("eek!", 620, .16f, 1).With(Noise.Boing(280, .2f).Softer(4)).Softer(3) },
        { "arcade_mole_warning", Noise.Mumble("aha!", 210, .3f).Then(Noise.Scrape(500, .5f, 1).Softer(5), .15f).Louder(2) },
        { "arcade_mole_pop_up", Noise.Cork(240, 1).With(Noise.Rattle(.2f, 2, 1500).Softer(5)).Softer(2) },
        { "arcade_queen_enter", Noise.Kazoo(260, .18f).Then(Noise.Kazoo(390, .45f)).Then(Noise.Mumble("ho ho!", 280, .45f)).Softer(2) },
        { "arcade_queen_spread", Noise.WoodBlock(620).With(Noise.Mumble("tut!", 320, .15f, 1)).With(Noise.Whoosh(2000, .2f, 1)).Softer(3) },
        { "arcade_tentacle_warning", Noise.Kazoo(200, .6f, 420, 1).Softer(7) },
        { "arcade_tentacle", Noise.Scrape(650, .45f, .8f).Softer(7) },

        { "arcade_car", Noise.Kazoo(330, .1f).Then(Noise.Kazoo(330, .16f), .05f).Softer(9) },
        { "arcade_missile", Noise.Cork(300).With(Noise.SlideWhistle(500, 1800, .4f)).Softer(4) },
        { "arcade_worm_enter", Noise.Scrape(200, 1.6f).With(Noise.Ratchet(1.6f, 600).Softer(4)).Softer(4) },
        { "arcade_rocket_chipped", Noise.Crack(1300, .15f).Softer(5) },
    };

    /// <summary>
    /// Pairs the pitches with offsets of 0, every, 2 * every and so on, then folds the bells into
    /// one Noise. Chime(.1f, 1047, 1319, 1568, 2093) lays the last three over the first at .1, .2
    /// and .3. The fold has no seed: the first bell is the base, and the 0 in the running pair is a
    /// filler that nothing reads. One pitch gives a plain bell; none makes Aggregate throw.
    /// </summary>
    private static Noise Chime(float every, params float[] pitches) => pitches
        .Select((pitch, i) => (Bell: Noise.Bell(pitch, .45f, .7f), At: i * every))
        .Aggregate(static (all, next) => (all.Bell.With(next.Bell, next.At), 0)).Bell;
}
