/*
 * Maps the sound names of one stage fight to effects built from primitive Noise calls. Each entry
 * is a single fluent chain: a first noise, more noises layered on by With, then changes of
 * loudness or repetition. The four helpers at the end build the mixtures that a chain starts from,
 * and callers finish them with layers and levels of their own. The whole table is built in one go
 * when the static field is initialised, and code that wants a sound finds it by its name in All.
 */
namespace Game;

/// <summary>A soprano, and a prompt corner full of ropes, tin and dried peas.</summary>
internal static class ZavirStagePlaySounds
{
    /// <summary>
    /// Base pitches of the two singers, which the entries scale to suit the mood. The soprano runs
    /// from 282 (470 * .6, the pain growl) to 658 (470 * 1.4, the death cry), the tenor from 147
    /// (210 * .7) to 252 (210 * 1.2), so the two ranges don't overlap. A change here shifts a
    /// singer's whole part, while the babies and the nun have literal pitches and stay where they
    /// are.
    /// </summary>
    private const float Soprano = 470, Tenor = 210;

    /// <summary>
    /// Names are matched exactly, case and spelling included, so renaming a key means changing its
    /// callers too. The initialiser calls Add for each entry, so a duplicate name throws while the
    /// class is being set up and leaves no sound usable. Place in a chain matters: Softer within
    /// With's brackets acts on that layer alone, Softer after them on the mixture so far. In
    /// zavir_zavir_land the thud is softened by 4 and then again by 3 with the rest, while the two
    /// coconuts get just the 3.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "zavir_zavir_intro_phase1", Noise.Mumble("la la laaa!", Soprano, .9f, .9f).With(Noise.Bell(1760, .6f).Softer(8), .5f) },
        { "zavir_zavir_intro_phase2", Noise.Scrape(900, .6f).Softer(8).With(Noise.Mumble("yoo hooo", Soprano, .7f, .9f), .4f) },
        { "zavir_vox_attack_mmm_yoh", Noise.Mumble("mmm hop", Soprano * .8f, .42f, .8f).Louder(2) },
        { "zavir_vox_attack_quick", Noise.Mumble("ha!", Soprano * 1.2f, .16f, 1).Softer(4) },
        { "zavir_vox_laugh_small", Noise.Mumble("hi hi", Soprano * 1.2f, .3f, .7f).Softer(7) },
        { "zavir_vox_laugh_big", Noise.Mumble("oh ho ho", Soprano, .5f, .9f).Softer(3) },
        { "zavir_vox_maniacal", Noise.Mumble("ah ha ha ha haaa", Soprano * .9f, 1.3f, 1).Echo(.14f).Softer(2) },
        { "zavir_vox_frustrated", Noise.Mumble("hmph!", Soprano * .7f, .3f, 1).Softer(2) },
        { "zavir_vox_death_cry", Noise.Mumble("aaaah!", Soprano * 1.4f, .6f, 1).Softer(2) },
        { "zavir_vox_pain_growl", Noise.Mumble("ooh woe", Soprano * .6f, .7f, .8f).Softer(2) },
        { "zavir_vox_operatic_death", Noise.Mumble("laaaa", Soprano * 1.3f, .9f, .5f).Softer(4) },
        { "zavir_divekick_loop", Noise.Whoosh(1300, .6f, .9f).Softer(4) },
        { "zavir_double_jump_roll_loop", Noise.Whoosh(1800, .15f).Loop(.17f).Softer(9) },
        { "zavir_zavir_land", Noise.Coconut(620).With(Noise.Coconut(540), .06f).With(Noise.Thud(120, .12f).Softer(4)).Softer(3) },
        { "zavir_zavir_kiss", Noise.Mumble("mmmwah", Soprano, .55f, .7f).With(Noise.Pop(900, 1), .5f).Softer(2) },
        { "zavir_zavir_teleport_out", Noise.Rattle(.25f, 4, 3000).Softer(5).With(Noise.SlideWhistle(600, 1900, .45f)).Softer(3) },
        { "zavir_zavir_teleport_end", Noise.SlideWhistle(2000, 500, .6f, .9f).Softer(2) },
        { "zavir_fan_shoot", Noise.Ratchet(.14f, 1500, 1).With(Noise.Whoosh(1300, .2f), .08f).Softer(2) },
        { "zavir_fan_shoot_loop", Noise.Whoosh(2600, .1f).Loop(.12f).Softer(12) },
        { "zavir_fan_stick", Noise.WoodBlock(700, 1).With(Noise.Boing(330, .35f).Softer(4)).Softer(3) },
        { "zavir_fan_dissappear", Noise.Ratchet(.2f, 2600).Softer(8) },
        { "zavir_zavir_umbrella_intro", Noise.Snap(1500).With(Noise.Whoosh(500, .25f, 1), .08f).Louder(4) },
        { "zavir_umbrella_spin", Noise.Ratchet(.6f, 1500, .8f).Softer(5) },
        { "zavir_umbrella_spin_shoot", Noise.Cork(380).With(Noise.Cork(480), .07f).Softer(1) },
        { "zavir_umbrella_spin_end", Noise.Snap(1700).Softer(7) },
        { "zavir_umbrella_drop", Noise.SlideWhistle(1200, 900, .3f).Softer(13) },

        { "zavir_baby_girl", Noise.Mumble("wah wah", 820, .6f, .9f).Softer(6) },
        { "zavir_baby_boy", Noise.Mumble("da da", 660, .5f, .9f).Softer(6) },
        { "zavir_baby_bawl", Noise.Mumble("waaaaah", 780, 1.1f, 1).Softer(5) },
        { "zavir_nun_tut", Noise.Mumble("tut tut", 300, .35f).With(Noise.WoodBlock(1300), .55f).Softer(4) },
        { "zavir_bottle_smash", Noise.Crack(2600, .15f).With(Noise.Splat(600, .2f)).Softer(5) },
        { "zavir_fiance_ring", Noise.Mumble("my dear", Tenor, .4f).With(Noise.Bell(2600, .4f), .45f).Softer(4) },

        { "zavir_angel_idle", Noise.Mumble("lo-haa", Soprano, .55f, .8f).Echo(.12f, 2).Softer(3) },
        { "zavir_angel_death", Noise.Mumble("oh oh", Soprano * 1.2f, .5f, 1).Softer(6) },
        { "zavir_p4_angel_death_vox", Noise.Mumble("adieuuuu", Soprano * 1.1f, 1.5f, .6f).Echo(.16f).Softer(2) },
        { "zavir_thunder", Noise.Cymbal(.8f, 110, 1).With(Noise.Thud(55, .6f)).Softer(3) },
        { "zavir_thunder_impact", Noise.Crack(1500, .2f, 1).With(Noise.Bell(700, .25f).Softer(6)).Softer(4) },
        { "zavir_thunder_end", Noise.Cymbal(1.3f, 90, .3f).Softer(9) },
        { "zavir_zavir_lightning_move_loop", Noise.Rattle(.2f, 4, 5200).Loop(.2f).Softer(15) },
        { "zavir_meteor_ascend_decend", Pulley(1).Softer(3) },
        { "zavir_meteor_open", Noise.Crack(500, .3f, 1).With(Noise.Bell(1568, .7f), .1f).With(Noise.Bell(2093, .7f), .2f).Softer(2) },
        { "zavir_wave", Noise.Thud(120, .1f).With(Noise.Thud(100, .1f), .2f).With(Noise.Rattle(.35f, 1, 2600).Softer(4)).Softer(6) },
        { "zavir_wave_sweet", Noise.Whoosh(500, 1.2f, 1).With(Noise.Mumble("whoooosh", Tenor * .7f, 1, .8f).Softer(3)) },
        { "zavir_umbrella_fall", Noise.Whoosh(800, .5f, .2f).Loop(.62f, 4).Softer(10) },
        { "zavir_umbrella_spin_loop", Noise.Scrape(1100, .2f, .3f).Loop(.18f).Softer(15) },
        { "zavir_umbrella_change_direction", Noise.Scrape(2100, .16f, 1).Softer(8) },
        { "zavir_rose_toss", Noise.Mumble("brava!", Tenor, .45f, 1).With(Noise.Whoosh(1600, .3f)).Softer(6) },

        // He draws breath before he may cry out again.
        {
            "zavir_bg_church_fiance_ohno",
            Noise.Mumble("oh no", Tenor, .45f, .7f).With(Noise.Whoosh(700, .4f, .1f).Softer(22), 3).Softer(10)
        },
        { "zavir_bg_church_fiance_yay", Noise.Mumble("hooray", Tenor * 1.2f, .6f, 1).Softer(6) },
        { "zavir_bg_cupid_strain", Noise.Scrape(700, .2f, .3f).With(Noise.Whoosh(900, .2f, .3f), .1f).Softer(15).Variety(3) },
        { "zavir_bg_cupid_down", Noise.WoodBlock(420).With(Noise.Thud(130, .15f)).With(Noise.Bell(1319, .5f).Softer(9), .1f).Softer(3) },
        { "zavir_bg_chandelier_shakes", Noise.Rattle(1.1f, 16, 4200, .2f).With(Noise.Bell(2350, .5f).Softer(5), .2f).Softer(7) },
        { "zavir_bg_chandelier", Noise.Crack(900, .25f, 1).With(Noise.Rattle(.8f, 7, 4200).Softer(4), .04f).Softer(2) },
        { "zavir_ph1_bg_car_enter", Peal().With(Noise.Ratchet(1, 600).Softer(8)).Softer(3) },
        { "zavir_ph1_bg_car_exit", Noise.Kazoo(390, .2f, 440).With(Noise.Rattle(1.2f, 9, 2200).Softer(3), .5f).Softer(3) },
        { "zavir_bg_stage_curtain_raise", Pulley(1).With(Noise.Whoosh(420, .9f)).Softer(5) },
        { "zavir_bg_stage_curtain_lower", Noise.Whoosh(380, .7f).With(Noise.Thud(70, .3f), .65f).Softer(4) },
        { "zavir_bg_stage_reset_phase1", Hammering(520).Late(.9f) },
        { "zavir_bg_stage_reset_phase2", Hammering(430).With(Noise.Cymbal(.9f, 110).Softer(10), .6f).Late(.9f) },
        { "zavir_bg_stage_reset_phase3", Hammering(600).With(Noise.Mumble("ow!", Tenor, .25f, 1).Softer(8), .7f).Late(.9f) },
        { "zavir_audience_applause", Clap().Echo(.19f, 7, 1.5f).Softer(10) },
        { "zavir_audience_applause_ph4_loop", Clap().Loop(.23f, 12).Softer(14) },
    };

    /// <summary>
    /// Length reaches the ratchet alone; the scrape keeps its own .3 and its .2 offset whatever is
    /// passed. Both the meteor and the rising curtain ask for 1 and set their own loudness
    /// afterwards.
    /// </summary>
    private static Noise Pulley(float length) => Noise.Ratchet(length, 800, .4f).With(Noise.Scrape(1500, .3f).Softer(8), .2f);

    /// <summary>
    /// Three bells falling in pitch, 1047, 880 and 698, at even offsets of 0, .25 and .5. The last
    /// is given 1 where the others have .8, so that the peal dies away on its lowest note.
    /// </summary>
    private static Noise Peal() => Noise.Bell(1047, .8f).With(Noise.Bell(880, .8f), .25f).With(Noise.Bell(698, 1), .5f);

    /// <summary>
    /// Pitch tells the three stage resets apart (520, 430 and 600) and changes the wood block only;
    /// the scrape stays at 260. The closing Softer covers both. Callers add their extra layers
    /// first and Late(.9f) last, so that the delay moves hammering and extras together.
    /// </summary>
    private static Noise Hammering(float pitch) => Noise.WoodBlock(pitch).Echo(.2f, 3, 1).With(Noise.Scrape(260, .6f), .8f).Softer(8);

    /// <summary>
    /// Four snaps at uneven offsets, 0, .05, .11 and .15, with pitches out of order, so that they
    /// pass for several pairs of hands and not for a roll. The repeat steps of the two applause
    /// entries, .19 and .23, are both longer than .15, so the fourth snap starts before the next
    /// round does.
    /// </summary>
    private static Noise Clap() => Noise.Snap(1200).With(Noise.Snap(1500), .05f).With(Noise.Snap(950), .11f).With(Noise.Snap(1750), .15f);
}
