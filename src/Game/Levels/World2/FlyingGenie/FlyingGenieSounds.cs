/*
 * Holds the level's sounds in one table, each put together from synthesised noises instead of a
 * recording. The scene passes All to the level, and the animation tables ask for entries by name,
 * so a key and its callers must be changed together. Most entries layer a few noises with With,
 * whose second argument delays the added one, and then set the level of the result. Laugh and
 * Clink supply the voice and the glassy ring that recur.
 */
namespace Game;

/// <summary>A writing desk: corks, nibs, glass, a sliding lid, paste, and a voice that comes out of a bottle.</summary>
internal static class FlyingGenieSounds
{
    /// <summary>
    /// Base pitches for the three voices. Entries scale Genie to change his mood while keeping him
    /// recognisable: the lure at 1.15 is about 155, the excited cry at 1.3 about 176, the echoing
    /// laugh at .85 about 115. Changing the base moves them together.
    /// </summary>
    private const float Genie = 135, Giant = 80, Paste = 210;

    /// <summary>
    /// Softer and Louder act on what stands before them, so their place matters: in
    /// genie_sarcophagus_enter the whistle alone is softened, the thud joins at .98, just after the
    /// whistle's .95 has run out, and Louder then lifts both. Some delays follow the animation, as
    /// with the cork at .85 in genie_voice_meditate, close to the cut to the bottle at 0.9. Many
    /// pitches are octaves of one note, such as 73.4, 147, 294, 1175 and 2349, which keeps
    /// overlapping effects in tune. Keys must be unique, since a second Add of the same one throws
    /// when the class is first used.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "genie_entrance",
            Noise.Cork(260, 1).With(Noise.SlideWhistle(240, 1100, .9f, 1).Softer(6), .1f).With(Noise.Cymbal(1, 500, 0).Softer(9))
        },
        { "genie_voice_intro_intake", Noise.Mumble("aaah?", Genie, .6f) },
        { "genie_voice_laugh", Laugh(Genie).Softer(2) },
        { "genie_voice_laugh_reverb", Laugh(Genie * .85f).Echo(.17f).Softer(4) },
        { "genie_voice_lure", Noise.Mumble("oo-la-la?", Genie * 1.15f, .6f).Louder(4) },
        { "genie_voice_effort", Noise.Mumble("hup!", Genie, .2f, 1) },
        {
            "genie_voice_meditate",
            Noise.Mumble("ohmm", Genie, .8f, .2f).With(Noise.SlideWhistle(900, 250, .5f).Softer(7), .35f).With(Noise.Cork(300), .85f)
        },

        // The writing box
        { "genie_chest_attack_open", Noise.Snap(1500).With(Noise.Scrape(620, .3f, .2f).Softer(4), .04f).Louder(4) },
        { "genie_chest_shut", Noise.WoodBlock(380, 1).With(Noise.Thud(130, .15f)) },
        { "genie_chest_jewel_escape", Clink(1760).With(Clink(2217), .08f).With(Clink(2349), .16f).With(Clink(2794), .24f).Softer(4) },
        { "genie_chest_magic_loop", Clink(2349).With(Clink(3520).Softer(4), .13f).Loop(.294f).Softer(16) },
        { "genie_chest_magic_loop_end", Clink(2349).With(Clink(1760), .1f).With(Clink(1175), .2f).Softer(7) },
        { "genie_chest_magic_loop_nojingle", Noise.Drone(73.4f, 1, .7f).Softer(17) },
        { "genie_chest_magic_loop_nojingle_end", Noise.Kazoo(147, .4f, 73).Softer(10) },
        { "genie_chest_sword_spawn", Noise.Scrape(2200, .22f, .1f).With(Clink(3100).Softer(6), .18f).Softer(6) },
        { "genie_chest_sword_attack", Noise.Rattle(.5f, 5, 1700).Softer(5).With(Noise.Whoosh(1000, .25f, 1), .52f).Softer(2) },
        { "genie_sword_attack", Clink(1900).With(Noise.SlideWhistle(1700, 500, .7f).Softer(3)) },
        { "genie_scarab_release", Noise.Crack(800, .2f).With(Noise.Mumble("mee-ow", 620, .4f).Softer(2), .08f) },
        { "genie_skull_release", Noise.Splat(260, .25f, .2f).Late(.2f) },
        { "genie_skull_release_projectile", Noise.Whoosh(600, .35f, 1).With(Noise.Splat(520, .15f).Softer(4)) },

        // Pillars and pencil case
        { "genie_pillar_main_loop", Noise.Scrape(120, .7f, .8f).Loop(.515f).Softer(16) },
        { "genie_pillar_destructable_loop", Noise.Snap(1300, .3f).Loop(.294f).Softer(21) },
        {
            "genie_pillar_destruction",
            Noise.Crack(1500, .3f, 1).With(Noise.Splat(340)).With(Noise.Mumble("ow!", Genie * 1.5f, .2f, 1).Softer(4), .05f)
        },
        { "genie_sarcophagus_enter", Noise.SlideWhistle(1300, 260, .95f).Softer(5).With(Noise.Thud(65, .5f, 1), .98f).Louder(4) },
        { "genie_sarcophagus_open", Noise.Scrape(330, .65f).Late(.5f).Softer(3) },
        { "genie_sarcophagus_exit", Noise.Scrape(290, .4f).Softer(4).With(Noise.WoodBlock(300, 1), .42f).Late(.6f) },
        { "genie_sarcophagus_eye_plop", Noise.Pop(420).With(Noise.Pop(560), .06f) },
        { "genie_goop_voice_enter", Noise.Splat(220, .4f).With(Noise.Mumble("bloo-bloop?", Paste, .55f), .15f) },
        { "genie_goop_voice_exit", Noise.Mumble("waaa-oh", Paste, .6f, 1).With(Noise.Boing(90, .5f), .5f) },
        { "genie_goop_attack_pre", Noise.Mumble("mmm?", Paste, .45f).Softer(4) },
        { "gene_goop_voice_attack", Noise.Mumble("ptoo!", Paste, .2f, 1).Softer(3) },
        { "genie_mummy_voice_attack", Noise.Mumble("mm-wooo", 300, .5f, .2f).Softer(10) },
        { "genie_mummy_voice_die", Noise.Ratchet(.18f, 2600, 1).With(Noise.Pop(700), .15f).Softer(4) },

        // Clerk and giant
        { "genie_return", Noise.Kazoo(147, 1, 294, 1).Softer(4).With(Noise.Cymbal(1.1f, 420, 0).Softer(6)) },
        { "genie_voice_excited", Noise.Mumble("a-ha!", Genie * 1.3f, .45f, 1).With(Noise.Whoosh(700, .4f, 1), .55f).Softer(2) },
        { "genie_puppet_hand_enter", Noise.Ratchet(.9f, 900, .2f).Softer(3).With(Noise.Bell(1760, .6f), 1.2f).Louder(4) },
        { "genie_puppet_run", Noise.WoodBlock(760).With(Noise.WoodBlock(620), .35f).Softer(11) },
        { "genie_puppet_dip", Noise.Mumble("a-hem!", 420, .35f).With(Clink(2000).Softer(4), .4f) },
        { "genie_puppet_shoot", Noise.Snap(2300, 1).With(Noise.Boing(330, .18f).Softer(4)).Softer(2) },
        { "genie_puppet_clatter", Noise.Rattle(.45f, 4, 900, 1).Softer(6) },
        { "genie_puppet_exit", Noise.Boing(140, .7f, 1).With(Noise.SlideWhistle(350, 1600, 1.1f).Softer(5), 1) },
        { "genie_hat_squirt", Noise.SlideWhistle(600, 900, .3f).Softer(7).With(Noise.Splat(760, .14f), .38f).Softer(3) },
        { "genie_voice_phase3_intro", Noise.Mumble("ho-ho-ho-haa!", Giant, 1.5f, 1).Echo(.2f).Louder(2) },
        { "genie_phase3_mind_gather", Noise.Mumble("hmmmm?", Giant, 1.1f).Louder(2) },
        { "genie_phase3_mind_shoot", Noise.Thud(110, .2f, 1).With(Noise.Bell(294, .7f)).Echo(.233f, 4, 5) },
        { "genie_pyramid_attack", Clink(1175).With(Noise.SlideWhistle(440, 1320, 1.4f, .1f).Softer(6), .2f).Softer(2) },
        { "genie_pyramid_rule", Noise.Scrape(1400, .85f, .9f).With(Noise.Kazoo(220, .85f).Softer(5)) },
    };

    /// <summary>
    /// Fixes words and length and leaves only the pitch open, so the plain laugh and the echoing
    /// one stay the same laugh; callers add loudness and echo.
    /// </summary>
    private static Noise Laugh(float pitch) => Noise.Mumble("ho-ha-ha-ha!", pitch, .8f, .8f);

    /// <summary>
    /// Rings for .3, longer than the .08 steps in genie_chest_jewel_escape, so its four notes,
    /// starting at 0, .08, .16 and .24, overlap into a chord.
    /// </summary>
    private static Noise Clink(float pitch) => Noise.Bell(pitch, .3f, .8f);
}
