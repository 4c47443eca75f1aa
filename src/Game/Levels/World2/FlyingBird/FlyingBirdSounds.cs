/*
 * Makes the level's sounds out of synthesized noises and keeps them in one table, which the scene
 * passes on when it is built. Each entry starts from one noise and lays others over it through
 * With, whose second number is the delay before the added noise. Softer or Louder inside a With
 * touches that layer; at the end of the chain it touches the whole mix. Horn, Morse and Heartbeat
 * build the motifs that the entries reuse.
 */
namespace Game;

/// <summary>A sorting office: rubber stamps, a tin flap, the telegraph key, a post horn, and a magpie's chatter over it all.</summary>
internal static class FlyingBirdSounds
{
    /// <summary>
    /// Base pitches for the two voices. Many cries are multiples of them, such as 230 * 1.3 = 299
    /// for the second intro and 880 * 0.8 = 704 for the chick's death cry, so a change here retunes
    /// those together. Cries with a pitch of their own stay put.
    /// </summary>
    private const float Magpie = 230, Chick = 880;

    /// <summary>
    /// The keys are looked up as text and are spelt both "flying_bird" and "flyingbird", so copy
    /// them exactly. The initializer calls Add, which throws on a duplicate key, and as this is a
    /// static field the failure would surface at the first use of the class.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        // In the box
        { "level_flying_bird_intro_a", Noise.Bell(1900, .6f, 1).With(Noise.Mumble("huh?", Magpie, .3f), .12f).Softer(2) },
        { "level_flying_bird_intro_b", Noise.Mumble("tak tak taah!", Magpie * 1.3f, .7f, 1).With(Noise.Ratchet(.6f, 1500, 1).Softer(7)) },
        { "level_flying_bird_spit_throaty", Noise.Mumble("gug gug", Magpie * .7f, .42f, .8f).Louder(2) },
        { "level_flying_bird_spit", Noise.Cork(260, 1).With(Noise.Whoosh(600, .35f).Softer(5), .05f) },
        { "level_flying_bird_egg_explode", Noise.Splat(520, .3f, .8f).Softer(3) },
        { "level_flying_bird_egg_break", Noise.Crack(1700, .3f, .8f).Softer(2) },
        {
            "level_flyingbird_bird_lasers",
            Morse(0, .09f, .18f, .42f, .66f, .75f, .84f).With(Noise.Whoosh(500, .7f, .2f).Softer(5), .3f)
        },
        { "level_flyingbird_bird_laser_fire", Horn(349, .45f).With(Horn(440, .45f)).With(Horn(523, .45f)).With(Noise.Snap(2600, 1)) },
        {
            "level_flying_bird_whistle",
            Noise.Whoosh(600, .4f, .2f).Softer(6).With(Noise.SlideWhistle(1450, 1600, 1, 1), .5f)
                .With(Noise.Rattle(1, 22, 1800).Softer(6), .5f).Louder(2)
        },
        { "level_flyingbird_feathers_start", Noise.Kazoo(170, .95f, 480, 1).With(Noise.Rattle(.95f, 9, 1800).Softer(4)).Louder(4) },
        { "level_flyingbird_feathers_loop", Noise.Whoosh(1500, .16f, .9f).With(Noise.Snare(260, .07f, .1f)).Loop(.125f).Softer(9) },
        { "level_flyingbird_feathers_hesitate", Noise.Mumble("hah", Magpie, .25f, .1f).Loop(.5f, 4).Softer(10) },
        {
            "level_flyingbird_box_burst",
            Noise.Explosion(70, .9f).With(Noise.Cymbal(1, 300, 1).Softer(4)).With(Noise.SlideWhistle(1400, 260, 1).Softer(5), .2f)
        },
        { "level_flying_bird_smallbird_death", Noise.Scrape(1900, .13f, .2f).With(Noise.Mumble("pip!", 1100, .12f, 1), .06f).Softer(6) },

        // The chick
        { "level_flyingbird_small_bird_hatch", Noise.Crack(1500, .2f).With(Noise.Mumble("peep peep!", Chick, .4f, 1), .1f) },
        { "level_flyingbird_small_bird_rotating_eggs_loop", Noise.Whoosh(800, .35f, .2f).Loop(.4f, 6).Softer(17) },
        { "level_flyingbird_small_bird_shoot", Noise.SlideWhistle(700, 1500, .55f).Softer(6).With(Noise.Cork(700, 1), .64f) },
        { "level_flyingbird_small_bird_death_cry", Noise.Mumble("waah-haah-haaah", Chick * .8f, 1.5f, 1).Softer(2) },

        // On the stretcher
        { "level_flyingbird_stretcher_garbage_start", Noise.Mumble("ulp ulp oooh", Magpie * .75f, .85f, .8f).Louder(4) },
        { "level_flyingbird_stretcher_garbage", Noise.Pop(300, 1).With(Noise.Mumble("bah!", Magpie, .18f, 1).Softer(3)).Variety(4) },
        { "level_flyingbird_stretcher_regurgitate_start", Heartbeat.Echo(.28f, 2, 0).With(Noise.Cork(220, 1), .95f).Louder(4) },
        { "level_flyingbird_stretcher_regurgitate_projectile", Noise.Splat(760, .25f, 1).With(Noise.Whoosh(2400, .35f).Softer(6)) },
        { "level_flyingbird_stretcher_regurgitate_end", Noise.Thud(130, .2f, 1).With(Noise.Mumble("oof", Magpie, .3f).Softer(3), .1f) },
        { "level_flyingbird_stretcher_death", Noise.Mumble("ooh-woh", Magpie, .9f, .7f).Loop(1.2f, 3).Softer(4) },
        { "nurse_attack", Noise.Mumble("croo-roo", 330, .45f, .2f).With(Noise.Pop(720, .8f), .56f).Softer(3) },
        { "level_flyingbird_pill_split", Noise.Pop(1000, 1).With(Noise.Rattle(.2f, 2, 4200).Softer(5)).Softer(3) },
    };

    /// <summary>
    /// Two thuds, the higher one 0.11 after the lower. The regurgitation sound echoes the pair.
    /// </summary>
    private static Noise Heartbeat => Noise.Thud(85, .14f).With(Noise.Thud(110, .12f), .11f);

    /// <summary>
    /// One temper for all horns keeps the telegraph and the laser alike. The laser stacks 349, 440
    /// and 523, roughly 4:5:6, a major chord.
    /// </summary>
    private static Noise Horn(float pitch, float length) => Noise.Kazoo(pitch, length, temper: .2f);

    /// <summary>
    /// The first beep is the seed of the fold and sounds at once, so the first tap is skipped and
    /// should be 0. The others are laid over it at their own times: 0, .09, .18 gives three beeps
    /// of .05 with gaps of .04. With no taps, one beep still sounds.
    /// </summary>
    private static Noise Morse(params float[] taps) =>
        taps.Skip(1).Aggregate(Horn(990, .05f), static (sent, at) => sent.With(Horn(990, .05f), at)).Softer(5);
}
