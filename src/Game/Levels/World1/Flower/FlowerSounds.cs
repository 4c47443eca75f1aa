/*
 * Holds the flower fight's sounds, each built in code from simple noises and filed under the name
 * it is played by. Entries layer noises using With, which takes an optional delay, or chain them
 * using Then, and set their loudness by Softer and Louder. Four small helpers make the figures
 * that recur, so that related sounds stay related. FlowerScene hands the whole table to OnFoot.
 */
namespace Game;

/// <summary>A contralto with castanets, a peal of small bells, and a good deal of dry seed.</summary>
internal static class FlowerSounds
{
    /// <summary>
    /// Built once, when the class is first used, and shared from then on. Each entry goes in
    /// through Add, so a name listed twice throws there and then and the class can't be used at
    /// all. Where Softer stands matters: inside a With it quiets that one layer, at the end of the
    /// chain it quiets the whole mix. A negative gap in Then, such as -.05f, starts the second
    /// noise before the first is over.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "flower_intro_yell", Castanets().With(Noise.Mumble("oh-laaay!", 370, .8f, .8f), .1f).With(Peal(1175).Softer(8), .15f) },
        {
            "flower_top_laser_attack_start",
            Noise.Whoosh(600, .5f, .2f).Softer(4).With(Noise.Mumble("mi mi mi miii?", 440, 1, .5f), .3f).Louder(4)
        },
        { "flower_top_laser_attack_hold", Noise.Drone(294, 1, .5f).Softer(3) },
        { "flower_top_laser_attack_end", Noise.Mumble("aah", 440, .3f).With(Noise.Bell(1175, .6f).Softer(5), .1f).Softer(2) },

        { "flower_pod_hands_start", Castanets().Then(Noise.Rattle(.6f, 5).Softer(2), -.05f).Louder(4) },
        { "flower_pod_hands_open", Noise.Cork(480, .8f).With(Noise.Mumble("ha!", 400, .2f, .9f).Softer(3), .04f) },
        { "flower_pod_hands_end", Castanets().Softer(4) },
        { "flower_boomerang_1", Noise.Whoosh(1100, .15f).Loop(.165f).Softer(7) },
        { "flower_boomerang_2", Noise.Whoosh(620, .15f).Loop(.165f).Softer(4) },
        { "flower_bullet_seed_launch", Noise.Snap(1500).With(Noise.SlideWhistle(700, 1500, .2f).Softer(7)).Softer(3) },
        { "flower_bullet_seed_poof", Noise.Snare(240, .12f, .1f).Softer(6) },

        { "flower_gattling_gun_start", Noise.Ratchet(.5f, 1100, .9f).With(Noise.Mumble("hmmm?", 300, .5f).Softer(3)).Louder(4) },
        { "flower_gattling_gun_loop", Noise.Pop(620).With(Noise.Rattle(.15f, 1).Softer(5)).Loop(.165f).Softer(7) },
        { "flower_gattling_gun_end", Noise.Mumble("ptoo!", 380, .25f).Softer(3) },
        { "flower_ground_pop", Noise.Thud(140, .15f).Then(Noise.Cork(300), .35f).Softer(5) },
        { "flower_vine_groundburst_start", Noise.Thud(160, .12f).With(Noise.Scrape(520, .35f, .2f).Softer(4), .08f).Softer(6) },
        { "flower_venus_vine_grow_small", Sprouting(700) },
        { "flower_venus_vine_grow_medium", Sprouting(900) },
        { "flower_venus_vine_grow_large", Sprouting(1200) },
        { "flower_venus_a_chomp", Noise.Pop(700).With(Noise.WoodBlock(1300, 1).With(Noise.Boing(420, .15f).Softer(6)), .3f).Softer(5) },
        { "flower_plants_chomper", Noise.Snap(1100, 1).With(Noise.Rattle(.12f, 2, 2400).Softer(9), .02f).Softer(12).Variety(3) },
        { "flower_mini_flower_open", Noise.Bell(1760, .4f).With(Noise.SlideWhistle(900, 1400, .7f).Softer(6), .15f).Softer(5) },
        { "flower_mini_flower_shoot", Noise.Cork(760).Softer(3) },
        { "flower_minion_simple_deathpop", Plucked(560).Softer(2) },
        { "flower_minion_simple_deathpop_low", Plucked(380).Softer(2) },
        { "flower_minion_simple_deathpop_high", Plucked(840).Softer(2) },

        {
            "flower_phase1_2_transition",
            Noise.Mumble("how daaare yoo!", 290, 1.05f, 1).With(Peal(587).Softer(5), .6f).With(Noise.Thud(60, .5f, 1), 1.1f).Louder(2)
        },
        { "flower_main_vine_creep", Noise.Scrape(220, 1.4f, .7f).With(Noise.Rattle(1.4f, 12, 2400).Softer(5)).Louder(2) },
        { "flower_main_vine_spring", Noise.Crack(700, .4f, .9f).With(Noise.Boing(95, .4f).Softer(4)) },
        { "flower_vinehand_grow", Noise.Crack(520, .2f).Then(Noise.Ratchet(.6f, 800, .8f).Softer(3)).Louder(1) },
        { "flower_vinehand_grow_continue", Noise.Whoosh(700, .28f, .9f).Then(Noise.Snap(1300, .9f), -.02f) },
        { "flower_vinehand_grow_retract", Noise.SlideWhistle(700, 260, .4f).Softer(8) },
        { "flower_spit_start", Noise.Mumble("ah aah?", 310, .55f, .7f).Louder(1) },
        { "flower_spit_hold", Noise.Mumble("mh", 330, .14f).Softer(11) },
        { "flower_phase2_spit_projectile", Noise.Mumble("choo!", 360, .28f, 1).With(Noise.Whoosh(1500, .25f).Softer(5)) },

        { "flower_phase1_death_scream", Noise.Mumble("ay-ay-aaay", 480, 1.2f, 1).With(Peal(1175).Softer(5)).Softer(2) },
        { "flower_phase2_death_scream", Noise.Mumble("nooo-ooh", 350, 1.3f, 1).With(Peal(587).Softer(4)).Softer(2) },
        { "flower_phase1_death_loop", Noise.Mumble("oh", 330, .35f).Loop(.7f, 4).Softer(9) },
    };

    /// <summary>
    /// Four strikes at 0, .05, .1 and .2: three quick ones, then a wait twice as long before the
    /// lowest and loudest. The intro yell and the start and end of the pod hands all use it, so a
    /// change here is heard in three places.
    /// </summary>
    private static Noise Castanets() =>
        Noise.WoodBlock(1900, .8f).With(Noise.WoodBlock(2100, .6f), .05f).With(Noise.WoodBlock(1900, .6f), .1f)
            .With(Noise.WoodBlock(1600, 1), .2f);

    // Down the minor chord of her tango.
    private static Noise Peal(float pitch) =>
        Noise.Bell(pitch * 1.5f, .6f).With(Noise.Bell(pitch * 1.19f, .6f), .11f).With(Noise.Bell(pitch, .9f), .22f);

    /// <summary>
    /// Every size starts from 350 and lasts .5, so only the top note tells them apart: small ends
    /// at 700, an octave up, medium at 900 and large at 1200. A value of 350 would not rise, and a
    /// lower one would slide down.
    /// </summary>
    private static Noise Sprouting(float to) => Noise.SlideWhistle(350, to, .5f).Softer(9);

    /// <summary>
    /// The pitch moves the pop alone; the rattle is the same for each caller. It is softened by 7
    /// by itself and then by 3 with the pop, and the callers' Softer(2) comes on top of that. The
    /// three death pops differ only in pitch: 380, 560 and 840.
    /// </summary>
    private static Noise Plucked(float pitch) => Noise.Pop(pitch, .8f).With(Noise.Rattle(.18f, 1).Softer(7)).Softer(3);
}
