/*
 * Builds, once and at type initialization, a table from sound name to a Noise made in code, for
 * the Devil's fight from its intro to the mask's last cries. Each entry starts from a Noise
 * factory or from one of the private helpers, which fix the settings of a recurring sound, and
 * then chains calls that layer, repeat or soften it. Two laughing entries also borrow
 * StorySounds.Toots, which is read while the table is being built. Nothing is played here: a sound
 * is found by its key.
 */
namespace Game;

/// <summary>A showman's voice, an octave lower and with a cellar's echo once he is the mask; matches, ink, and machinery.</summary>
internal static class DevilSounds
{
    /// <summary>
    /// A call in a chain acts on what stands before it, so its place decides which layers it
    /// reaches. In devil_fire_wall, Softer(3) sits inside With and touches the crackle alone, while
    /// Loop and Softer(5) come after With and take in both layers. In devil_intro_laugh the Echo
    /// comes last, so the whoosh and the toots echo along with the voice. The initializer calls Add
    /// for each pair, so a key used twice throws and the class fails to load, and a misspelt key is
    /// not caught by the compiler.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        // The Devil
        { "devil_intro_pupils", Noise.Pop(700).With(Noise.Pop(880), .12f).Softer(5) },
        {
            "devil_intro_laugh",
            Voice("nyah hah hah hah haah!", 1.2f).With(Noise.Whoosh(600, .35f).Softer(4)).With(StorySounds.Toots)
                .Echo(.13f, 2, 11).Softer(2)
        },
        { "devil_ram_morph_start", Noise.Mumble("baa ha ha haa", 210, .7f, 1).With(Noise.Cymbal(.9f, 520, 0).Softer(5), .45f).Louder(3) },
        { "devil_cymbal_glint", Noise.Bell(1760, .6f, 1).With(Noise.Bell(2217, .6f, 1), .09f).Louder(4) },
        { "devil_ram_slap", Noise.Whoosh(1100, .2f, .9f) },
        { "devil_hand_clap", Noise.Cymbal(1.5f, 400, 1).With(Noise.Thud(70, .35f)).Louder(2) },
        { "devil_ram_morph_end", Noise.Cork(360).Softer(4) },
        { "devil_spider_head_intro", Noise.Ratchet(.5f, 1400).With(Noise.SlideWhistle(350, 1200, .45f), .65f) },
        { "devil_spider_fall", Noise.SlideWhistle(1700, 350, .75f).With(Noise.Ratchet(.7f, 1500).Softer(9)) },
        { "devil_spider_head_hit_floor", Noise.Thud(95).With(Noise.Boing(130, .4f).Softer(4)).Variety(2) },
        { "devil_spider_morph_end", Noise.Cork(240, .9f).Softer(2) },
        { "devil_dragon_start", Noise.Kazoo(147, .9f, 370, .9f).With(Noise.Rattle(.8f, 9, 4200), .9f).Louder(4) },
        { "devil_dragon_attack", Noise.Mumble("raaaah", 120, 1.3f, 1).With(Noise.Ratchet(1.6f, 600).Softer(6)) },
        { "devil_dragon_snap", Noise.Coconut(330, 1).With(Noise.Snap(1200)) },
        { "devil_dragon_morph_end", Noise.Whoosh(900, .2f).With(Noise.Boing(150, .6f), .15f).Softer(2) },
        { "devil_trident_start", Noise.Bell(880, 1.1f, .9f).Softer(3).With(Match(), .4f).Louder(4) },
        { "devil_trident_attack", Voice("hoo pa la, hoo pa lo!", 1.2f).Softer(3) },
        { "devil_trident_head", Noise.Bell(1245, .9f).With(Noise.Bell(1760, .9f), .08f).Softer(8) },
        { "devil_trident_end", Voice("heh heh heh", .6f).With(StorySounds.Toots, .08f).Softer(6) },
        { "devil_phase_1_death_start", Noise.Boing(90, .7f).With(Voice("oh?", .3f), .2f).With(Voice("enooough!", .95f), 1.1f).Softer(2) },

        // Flames and imps
        { "devil_generic_projectile_start", Noise.Crackle(1, .9f).With(Noise.Whoosh(420, .4f), .9f).Softer(4) },
        { "devil_generic_projectile_stop", Noise.Whoosh(1500, .3f, .1f).Softer(13) },
        { "devil_projectile_move", Noise.SlideWhistle(500, 1300, .25f).Softer(5) },
        { "devil_projectile_bounce", Noise.Cork(520).Softer(8).Variety(4) },
        { "devil_orbit_projectile", Noise.Whoosh(520, .5f, .3f).Loop(.45f).Softer(13) },
        { "devil_ring_projectile", Match().With(Noise.Whoosh(950, .3f)).Softer(4).Variety(3) },
        { "devil_small_flame_imp_first_spawn", Voice("oy!", .25f).With(Noise.Splat(600), .25f).Softer(3) },
        { "devil_small_flame_imp_spawn", Noise.Splat(640, .2f).Softer(9).Variety(3) },
        { "devil_imp_spawn", Noise.Mumble("hee hee", 640, .3f).Softer(7).Variety(3) },
        { "devil_imp_step", Noise.Splat(950, .08f).Softer(16).Variety(4) },
        { "devil_imp_death", Noise.Splat(380, .3f, .9f).With(Noise.Mumble("eep", 800, .14f).Softer(4)).Softer(3) },

        // The way down
        { "devil_trap_open", Noise.Crack(500, .4f, 1).With(Noise.Thud(60, .5f), .1f).With(Voice("ta ta!", .5f), .35f) },
        { "devil_sign", Noise.Bell(1568, .6f).With(Noise.Bell(1245, .8f), .2f).Softer(5) },
        { "devil_fire_wall", Noise.Whoosh(280, .9f, .9f).With(Noise.Crackle(.9f, 1).Softer(3)).Loop(.5f).Softer(5) },
        { "devil_trap_fall", Noise.SlideWhistle(2000, 220, 2.8f).With(Noise.Thud(80), 3).Softer(3) },
        { "transition_sting", Noise.Cymbal(2.2f, 150, .9f).With(Noise.Bell(131, 2.2f)).With(Noise.Bell(185, 2.2f)) },

        // The mask
        { "p3_intro_end", Mask("hah hah haaah!", 1.2f).Louder(1) },
        { "p3_bomb_attack", Noise.Kazoo(110, .75f, 262).Softer(2) },
        { "p3_bomb_appear", Noise.Cork(170, 1).With(Noise.Rattle(1.9f, 22, 6000).Softer(9), .15f).Louder(4) },
        { "bat_bomb_explo", Noise.Explosion(55, 1.1f, .9f) },
        { "p3_spiral_attack", Mask("hmmm", .7f).Softer(3).With(Noise.Bell(1047, .9f), .8f) },
        { "devil_skull_chatter", Noise.Coconut(900).Loop(.165f).Softer(14) },
        { "devil_fireball_fall", Noise.Boing(330, .25f).With(Noise.Whoosh(600, .9f).Softer(3), .2f).Softer(5) },
        { "devil_fireball_land", Noise.Crack(1700, .25f).Softer(6).Variety(2) },
        { "devil_platform_rise", Noise.Ratchet(1.2f, 800, .2f).Softer(11) },
        { "devil_platform_exit", Noise.Scrape(200, 1.5f).With(Noise.Ratchet(1.5f, 600, .9f)).Softer(4) },
        { "p3_hurt_trans_a", Noise.Crack(650, .45f, 1).With(Mask("my faaace!", .9f), 1.05f).Softer(2) },
        { "devil_mask_crack", Noise.Crack(480, .6f, 1).With(Noise.Scratch(.4f).Softer(5), .1f) },
        { "p3_cry_idle", Noise.Mumble("boo hoo hoo hoo", 118, 1.3f, .8f).Echo(.16f, 2, 10).Softer(5).Variety(3) },
        { "devil_tear_drop", Noise.Pop(980, .2f).Softer(9).Variety(4) },
        { "p3_dead_loop", Noise.Mumble("oh", 110, .4f, .9f).Loop(.45f, 4).Softer(3) },

        // Ink
        { "fat_bat_spawn", Noise.Scrape(700, .8f, .2f).With(Noise.Bell(2093, .4f), .8f).Softer(6) },
        { "p3_hand_release_start", Noise.Snap().With(Noise.Whoosh(1200, .35f), .25f).Softer(5) },
        { "fat_bat_attack", Noise.Mumble("mmm", 190, .5f).With(Noise.Cork(480, .9f), .58f).Softer(2) },
        { "fat_bat_die", Noise.Crack(2400).With(Noise.Splat(300)).With(Noise.SlideWhistle(900, 250, .7f).Softer(5), .1f).Softer(2) },
        { "mini_devil_spawn", Noise.Cork(760).Softer(6).Variety(3) },
        { "mini_devil_attack", Noise.Mumble("wheee!", 720, .45f).Softer(3).Variety(2) },
        { "mini_devil_die", Noise.Splat(560, .22f).Softer(4).Variety(3) },
        { "swooper_spin", Noise.Whoosh(1500, .14f).Loop(.15f).Softer(15) },
        { "swooper_spin_end", Noise.Rattle(.2f, 2, 1800).Softer(13) },
    };

    /// <summary>
    /// His speaking voice before the mask: pitch 150 and full strength, so that entries differ in
    /// words and length alone. Lines can be set one after another with the delay of With: in
    /// devil_phase_1_death_start "oh?" starts at .2 and lasts .3, and "enooough!" follows at 1.1,
    /// which leaves a pause of .6 between them.
    /// </summary>
    private static Noise Voice(string words, float length) => Noise.Mumble(words, 150, length, 1);

    /// <summary>
    /// Pitch 78 is just over half of Voice's 150. The echo is applied here, before the caller adds
    /// anything, so layers joined afterwards stay dry: the bell in p3_spiral_attack and the crack
    /// in p3_hurt_trans_a have none. The strength is fixed at 1, so the sobbing of p3_cry_idle,
    /// which needs .8 and its own echo, calls Mumble directly.
    /// </summary>
    private static Noise Mask(string words, float length) => Noise.Mumble(words, 78, length, 1).Echo(.17f, 3, 8);

    /// <summary>
    /// A match being struck: Then puts the flare after the scrape, where With would sound them
    /// together. The lengths add up to .14 + .25 = .39, so in devil_trident_start, where the match
    /// is delayed by .4, it is over at about .79, while the bell of 1.1 still rings.
    /// </summary>
    private static Noise Match() => Noise.Scrape(1900, .14f).Then(Noise.Whoosh(700, .25f));
}
