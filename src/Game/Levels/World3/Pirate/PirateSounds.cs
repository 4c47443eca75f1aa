/*
 * Builds the pirate level's sound effects out of synthesised noises and stores them under the
 * names by which they are played, such as the "level_pirate_ship_cannon_chew" that
 * PirateShipPuppet asks for. An entry starts from a basic Noise, lays others over it using With,
 * or strings them together using Then. Rustle, Water and Snip supply the mixtures that recur. The
 * table is a static field, so the whole set is built together when the class is initialised.
 */
namespace Game;

/// <summary>Newspaper, corks, a bucket of water and a boatswain's call.</summary>
internal static class PirateSounds
{
    /// <summary>
    /// Base pitches for Mumble, which entries scale to change the mood but keep the voice: the
    /// captain falls at 150 * 1.3 = 195, and the dog yips at 330 * 1.8 = 594. Changing one shifts
    /// that character's lines together.
    /// </summary>
    private const float Captain = 150, Ship = 68, Dog = 330;

    /// <summary>
    /// Keys must be unique, because the initialiser calls Add, which throws on a duplicate and
    /// would make the class unusable. The number after a noise in With is when that layer starts:
    /// in the transformation, the crack at 2.2 and the roar at 2.25 follow the long groan. In Then
    /// it is a gap, and a negative one makes the two overlap. The place of Softer matters too:
    /// inside With's brackets it quiets that layer, at the end of the chain the whole mixture.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "levels_pirate_laugh", Noise.Mumble("har har har haar!", Captain, 1.2f, .9f).Softer(2) },
        { "level_pirate_pirate_foot", Noise.WoodBlock(420, 1).With(Noise.Thud(110, .15f)).Softer(2) },
        {
            "levels_pirate_whistle",
            Noise.SlideWhistle(1300, 2100, .3f, .8f).Then(Noise.SlideWhistle(2100, 1500, .5f, .8f), -.04f).Louder(2)
        },
        { "level_pirate_gun_start", Rustle(.3f).Then(Noise.Ratchet(.16f, 1500)).With(Noise.Mumble("aha!", Captain, .35f), .1f).Louder(2) },
        { "level_pirate_gun_shoot", Noise.Cork(360, 1).With(Noise.Snare(240, .08f).Softer(6)).Softer(1) },
        { "level_pirate_gun_end", Noise.Whoosh(1300, .2f, .2f).Then(Rustle(.2f)).Softer(8) },
        { "level_pirate_fall_death", Noise.Mumble("ow-ooooh", Captain * 1.3f, .9f, 1).With(Rustle(.6f), .4f).Softer(2) },
        { "level_pirate_fall_far", Noise.SlideWhistle(1700, 600, .5f).Then(Water(520, .4f), -.03f).Softer(7) },

        { "level_pirate_ship_cannon_chew", Noise.Mumble("nom nom nom", Ship * 1.3f, .6f).With(Rustle(.6f).Softer(5)).Louder(2) },
        { "level_pirate_ship_cannon_fire", Noise.Cork(150, 1).With(Noise.Explosion(75, .45f).Softer(2)) },
        {
            "level_pirate_boat_transform",
            Noise.Scrape(170, 2, .9f).With(Noise.Mumble("grrrmmm", Ship, 1.8f, .8f)).With(Noise.Crack(700, .4f, 1), 2.2f)
                .With(Noise.Mumble("raaah!", Ship * 1.2f, .9f, 1), 2.25f).With(Noise.SlideWhistle(500, 2000, .7f).Softer(4), 2.25f)
        },
        { "level_pirate_ship_uvula_swing", Noise.SlideWhistle(380, 720, .4f, .3f).Softer(8) },
        { "level_pirate_ship_uvula_shoot", Noise.Bell(1900, .5f, .9f).With(Noise.Pop(330, 1)).Softer(3) },
        { "level_pirate_ship_beam_breath", Noise.Whoosh(420, 1.9f, .4f).With(Noise.SlideWhistle(220, 900, 1.9f).Softer(3)) },
        { "level_pirate_ship_beam_fire", Noise.Kazoo(116, 2.5f, 104, 1).With(Noise.Ratchet(2.5f, 1100, 1).Softer(5)) },
        { "level_pirate_ship_death", Noise.Mumble("ohhh nooo", Ship * 1.2f, 1.3f).With(Water(200, .9f), .8f).Softer(2) },

        { "level_pirate_barrel_drop_attack", Noise.Ratchet(.7f, 950, 1).With(Noise.SlideWhistle(1200, 420, .6f).Softer(5), .3f).Softer(3) },
        { "level_pirate_barrel_smash", Noise.Thud(70, .35f, 1).With(Noise.Coconut(210, 1)).With(Noise.Crack(800, .2f).Softer(5)) },

        {
            "level_pirate_shark_warning",
            Snip().Then(Snip(), .35f).Then(Snip(), .25f).Then(Snip(), .12f).With(Noise.Whoosh(350, 1.8f).Softer(5)).Louder(4)
        },
        {
            "levels_pirate_shark_attack",
            Water(240, .6f).With(Noise.Whoosh(500, .5f, 1), .7f).With(Snip().With(Noise.Thud(70, .3f, 1)), 1.15f)
        },
        { "level_pirate_shark_exit_normal_loop", Noise.Scrape(260, .3f, .3f).Loop(.5f, 4).Softer(11) },

        { "level_pirate_periscope_warning", Noise.SlideWhistle(500, 1000, .2f).Then(Noise.Bell(1150, .6f).Echo(.25f, 2)).Softer(4) },
        { "level_pirate_dogfish_jump", Water(560, .25f).With(Noise.Mumble("wuf wuf!", Dog, .35f, 1), .12f).Softer(2) },
        { "level_pirate_dogfish_slide", Noise.Splat(380, .15f).With(Noise.Whoosh(1500, .7f, .3f).Softer(4)).Softer(5) },
        { "level_pirate_dogfish_death_poof", Noise.Pop(480, 1).With(Noise.Mumble("yip!", Dog * 1.8f, .18f)).Softer(3) },
        { "level_pirate_dogfish_death_flap", Noise.Rattle(.8f, 7, 1400, .3f).Softer(11) },

        { "level_pirate_squid_splash", Water(280, .6f).Softer(3) },
        { "level_pirate_squid_enter", Noise.Mumble("blub blub?", 190, .6f).Late(.25f).Softer(3) },
        { "level_pirate_squid_attack_pop", Noise.Cork(480, 1) },
        { "level_pirate_squid_attack_loop", Noise.Pop(310, .3f).With(Noise.Splat(700, .1f).Softer(7)).Loop(.16f).Softer(10) },
        { "level_pirate_squid_exit", Noise.SlideWhistle(700, 260, .4f).Then(Water(300, .4f), -.1f).Softer(5) },
        { "level_pirate_squid_death", Noise.Bell(2300, .25f, 1).With(Noise.Mumble("glub glub glub", 170, .9f), .1f).Softer(2) },
        { "level_pirate_squid_blackout_screen", Noise.Splat(230, .5f, 1).With(Noise.Splat(420, .2f), .12f) },
    };

    /// <summary>
    /// The count grows with the length, at eight a second cut down to a whole number, plus one so
    /// that a very short rustle still has a rattle: .2 gives 2, .3 gives 3 and .6 gives 5.
    /// </summary>
    private static Noise Rustle(float seconds) => Noise.Rattle(seconds, 1 + (int)(seconds * 8), 2800, .4f);

    /// <summary>
    /// The hiss lies at four times the splat's pitch and lasts as long, so one pitch moves both:
    /// 240 brings a whoosh at 960.
    /// </summary>
    private static Noise Water(float pitch, float seconds) =>
        Noise.Splat(pitch, seconds, .8f).With(Noise.Whoosh(pitch * 4, seconds).Softer(5));

    /// <summary>
    /// The snap begins .02 before the scrape is over, so that the two are heard as one cut. The
    /// shark's warning plays four of these at gaps of .35, .25 and .12, closing in as the shark
    /// does.
    /// </summary>
    private static Noise Snip() => Noise.Scrape(2400, .1f, .3f).Then(Noise.Snap(2800, 1), -.02f);
}
