/*
 * Builds the frogs' sounds from simple noises and keeps them in one table under the names that
 * animation cues ask for. With lays one noise over another, Then puts one after another, and
 * Softer, Louder and Loop act on whatever has been put together so far. Croak, Folding and Till
 * hold the mixtures that several entries share, so a change to one of them is heard in all its
 * entries.
 */
namespace Game;

/// <summary>Paper, matches, a tin till, and two croaks an octave apart.</summary>
internal static class FrogsSounds
{
    /// <summary>
    /// Base pitches of the two voices. Entries scale them, as in Puddock * 1.3f = 123.5 for the
    /// death cry, and Croak derives its rattle from them too, so a new value here retunes a frog
    /// throughout.
    /// </summary>
    private const float Reed = 190, Puddock = 95;

    /// <summary>
    /// The keys must match the cue strings letter for letter, as the compiler does not compare
    /// them. A key written twice throws while the table is filled, and the class then fails to
    /// initialise. Brackets decide what Softer applies to: inside With it quiets one layer, at the
    /// end of the chain the whole mixture. Some offsets follow a clip: the thud at .93 in
    /// "level_frogs_short_rolling_end" comes just before the landing at 0.95 in Puddock's "Return",
    /// which starts the sound at 0.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_frogs_unfold", Folding(0.6f) },
        { "level_frogs_demon_trigger", Noise.Pop(700).Then(Noise.Mumble("heh heh heh", 420, .6f, 1)).Louder(2) },

        { "level_frogs_tall_intro_full", Noise.Mumble("hm-hmm", Reed, .7f).Softer(3).Then(Croak(Reed, .5f), .5f) },
        { "level_frogs_tall_gulp", Noise.SlideWhistle(400, 1100, .6f).Then(Noise.Cork(460, .8f), .05f).Louder(4) },
        { "level_frogs_tall_spit_shoot", Noise.Pop(380, 1).With(Noise.Kazoo(520, .25f, 760).Softer(7), .04f).Softer(2) },
        { "level_frogs_tall_firefly_death", Noise.Snap(2400).With(Noise.Kazoo(800, .2f, 330).Softer(4)).Softer(4) },
        { "level_frogs_tall_fan_start", Noise.Whoosh(500, 2, .3f).With(Noise.Ratchet(2, 900, .8f).Softer(9)).Louder(2) },
        {
            "level_frogs_tall_fan_attack_loop",
            Noise.Whoosh(650, .6f, .3f).With(Noise.Rattle(.25f, 4, 1900).Softer(8)).Loop(.25f).Softer(9)
        },
        { "level_frogs_tall_fan_end", Noise.Ratchet(.7f, 700, .1f).With(Noise.Mumble("hoooh", Reed, .6f, .2f), .1f).Softer(5) },
        {
            "level_frogs_tall_morph_end",
            Folding(1.1f).With(Noise.SlideWhistle(300, 1200, 1.2f).Softer(5)).Then(Noise.Thud(55, .6f, 1)).Louder(2)
        },
        {
            "level_frogs_tall_death",
            Croak(Reed * 1.3f, .3f).Then(Noise.SlideWhistle(900, 220, .8f).Softer(4)).With(Folding(.7f), .3f).Softer(2)
        },

        { "level_frogs_short_intro_loop", Croak(Puddock, .16f).Loop(.2f, 4).Softer(6) },
        { "level_frogs_short_intro_start", Noise.Thud(80, .3f).With(Croak(Puddock, .45f), .03f) },
        {
            "level_frogs_short_strike",
            Noise.Scrape(1500, .18f, .8f).Then(Noise.Whoosh(700, .4f, .8f), -.03f).With(Croak(Puddock, .5f), .4f)
        },
        { "level_frogs_short_ragefist_attack_loop", Noise.Crackle(2, 1).Softer(10) },
        { "level_frogs_short_fireball", Noise.Snap(1500).Softer(4).With(Noise.Whoosh(800, .28f, .9f)).Softer(2) },
        { "level_frogs_short_inhale", Noise.Mumble("huuup?", Puddock * 1.2f, .5f).Louder(2) },
        { "level_frogs_short_clap_shock", Noise.Snare(260, .14f, 1).With(Noise.Pop(300, 1)) },
        { "level_frogs_short_clap_bounce", Noise.Coconut(640).With(Noise.Boing(240, .18f).Softer(6)).Softer(7) },
        { "level_frogs_short_rolling_start", Noise.Boing(100, .4f, 1).With(Noise.Whoosh(450, .7f)).Louder(4) },
        { "level_frogs_short_rolling_loop", Noise.Thud(120, .1f).With(Noise.Rattle(.08f, 1, 2200).Softer(5)).Loop(.1f).Softer(4) },
        {
            "level_frogs_short_rolling_crash",
            Noise.Thud(60, .5f, 1).With(Noise.Splat(280, .5f, 1)).With(Noise.Cymbal(.8f, 420, 1).Softer(8))
        },
        { "level_frogs_short_rolling_end", Folding(.3f).With(Croak(Puddock, .5f), .1f).With(Noise.Thud(80, .3f), .93f) },
        { "level_frogs_short_death", Noise.Mumble("bwaaauh", Puddock * 1.3f, .8f, 1).With(Folding(.5f), .3f).Softer(2) },
        { "level_frogs_short_death_loop", Croak(Puddock * .8f, .35f).Loop(1, 3).Softer(8) },

        { "level_frogs_morphed_open", Noise.Ratchet(.3f, 1100, .8f).Then(Till(1568)) },
        { "level_frogs_morphed_mouth", Noise.Cork(300).With(Noise.Bell(2600, .3f, .9f).Softer(4), .03f).Louder(2) },
        { "level_frogs_morphed_arm_down", Noise.Ratchet(.2f, 800, 1).Then(Noise.Boing(190, .4f)).Louder(4) },
        { "level_frogs_morphed_pull", Noise.Thud(140, .15f, 1).Then(Noise.Ratchet(.3f, 1500, 1)) },
        { "level_frogs_morphed_spin_loop", Noise.WoodBlock(1500, .3f).Loop(.06f, 12).Softer(9) },
        { "level_frogs_morphed_spin", Noise.Coconut(380, 1).With(Noise.Bell(1175, .4f).Softer(5)).Softer(2) },
        { "level_frogs_morphed_flash", Noise.Bell(2093, .25f).Softer(11) },
        { "level_frogs_morphed_attack", Till(1319).With(Croak(Reed, .5f), .1f).With(Croak(Puddock, .5f), .1f) },
        { "level_frogs_morphed_death_loop", Noise.Bell(1900, .3f, 1).With(Noise.Rattle(.2f, 2, 4200), .1f).Loop(.3f).Softer(7) },
        { "level_frogs_platform_loop", Noise.Thud(130, .12f).With(Noise.Rattle(.16f, 3, 2800).Softer(3), .12f).Loop(.35f).Softer(9) },
        { "level_frogs_ball_platform_ball_launch", Noise.Boing(260, .2f).Softer(10) },
        { "level_frogs_flame_platform_fire_burst", Noise.Whoosh(380, .45f, 1).Softer(3) },
        { "level_frogs_flame_platform_fire_loop", Noise.Crackle(2, .8f).Softer(11) },
    };

    /// <summary>
    /// The ratchet lasts four fifths as long as the voice and sits at five times its pitch, so it
    /// follows whichever frog croaks: at pitch 95 and length .5 it is .4 long at 475.
    /// </summary>
    private static Noise Croak(float pitch, float length) =>
        Noise.Mumble("brrop", pitch, length, 1).With(Noise.Ratchet(length * .8f, pitch * 5, 1).Softer(6));

    /// <summary>
    /// The number of rattles grows with the length and is cut to a whole number: .6 gives 4.8, so
    /// 4, and 1.1 gives 8.8, so 8. A length under .125 would give 0. The snap is offset by the full
    /// length, so it closes the fold and sounds a little beyond it.
    /// </summary>
    private static Noise Folding(float length) =>
        Noise.Rattle(length, (int)(length * 8), 1700, .8f).With(Noise.Snap(1300).Softer(4), length);

    /// <summary>
    /// The second bell is a fifth higher, starts .09 later and rings longer, so it is the one left
    /// sounding: 1568 is answered by 2352.
    /// </summary>
    private static Noise Till(float pitch) => Noise.Bell(pitch, .6f, .8f).With(Noise.Bell(pitch * 1.5f, .8f, .8f), .09f);
}
