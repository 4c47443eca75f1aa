/*
 * Fills one table, from a cue's name to the Noise played for it, when the class is initialised.
 * The entries are put together from small sounds: With lays another over the first, after a delay
 * if one is given, and Then puts one behind it. Needles, Gasp and Chime build the parts that are
 * used more than once.
 */
namespace Game;

/// <summary>An aunt's parlour: needles, a spinning wheel, the clockwork of the moon, and her voice above it all.</summary>
internal static class FlyingBlimpSounds
{
    /// <summary>
    /// The base pitch of her voice, scaled per line: the intro's first cry is at 390 * 1.2 = 468,
    /// the risen moon's laugh at 390 / 2 = 195. Cries with a pitch of their own, such as the 150 of
    /// taurus_attack, don't follow a change here.
    /// </summary>
    private const float Aunt = 390;

    /// <summary>
    /// Entries go in through Add, so a key given twice throws while the class is initialised, and
    /// no cue can be read. The place of Softer or Louder decides what it changes: in
    /// level_flying_blimp_death, Softer(6) stands inside With and touches the kazoo alone, while
    /// the closing Softer(2) takes voice and kazoo together.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "level_flying_blimp_intro",
            Noise.Mumble("ooh!", Aunt * 1.2f, .3f, .8f).Then(Noise.Mumble("tuh tuh tuh", Aunt, .55f), .15f).Late(.9f)
        },
        { "level_flying_blimp_pedal_loop", Needles.Loop(.333f).Softer(17) },
        {
            "level_flying_blimp_fire",
            Noise.Mumble("hmm?", Aunt, .5f).Softer(3).With(Noise.Cork(300, 1), .55f).With(Noise.Whoosh(700, .6f), .62f)
        },
        {
            "level_flying_blimp_tornado",
            Noise.Ratchet(.8f, 900, 1).Softer(5).With(Noise.SlideWhistle(300, 900, .9f, 1).Softer(6)).With(Noise.Whoosh(450, 1.6f, 1), .7f)
        },
        { "level_flying_blimp_inhale", Gasp(500).Then(Gasp(700)).Then(Noise.Kazoo(300, 1, 760, .8f).Softer(3)).Louder(4) },
        {
            "level_flying_blimp_exhale",
            Noise.Pop(380, 1).With(Noise.Kazoo(520, .9f, 90, 1), .1f).With(Noise.Whoosh(600, .7f, 1), .2f).Louder(1)
        },
        {
            "level_flying_blimp_death",
            Noise.Mumble("ooh-mai-wooool", Aunt, 1.3f, 1).With(Noise.Kazoo(420, 1.6f, 70, 1).Softer(6), .3f).Softer(2)
        },

        // The signs
        { "level_flying_blimp_lady_constellation_loop", Chime(.16f, 1047, 1319, 1568, 1760, 2093).Echo(.24f).Softer(7) },
        { "level_flying_blimp_lady_constellation_transform", Noise.SlideWhistle(420, 1500, 2, 1).Softer(10) },
        { "level_flying_blimp_lady_constellation_transform_end", Chime(.08f, 2093, 1760, 1397, 1047).Softer(5) },
        {
            "level_flying_blimp_big_cloud",
            Noise.Thud(120, .3f, .1f).With(Noise.Whoosh(400, .5f, .2f)).With(Noise.Cymbal(.8f, 600, 0).Softer(9))
        },
        {
            "level_flying_blimp_taurus_idle",
            Noise.Coconut(420).With(Noise.Coconut(520), .14f).With(Noise.Coconut(380), .27f).Softer(14).Variety(4)
        },
        {
            "level_flying_blimp_taurus_attack",
            Noise.Mumble("mmooooh!", 150, .8f, 1).With(Noise.Scrape(350, .5f).Softer(8), .4f)
                .With(Noise.Whoosh(420, .35f, 1), .92f).With(Noise.Thud(75, .3f), 1.25f).Louder(2)
        },
        {
            "level_flying_blimp_sagittarius_anticipation",
            Noise.Ratchet(.55f, 1700, 1).With(Noise.Kazoo(330, .55f, 620).Softer(6)).Louder(2)
        },
        { "level_flying_blimp_sagittarius_attack", Noise.Boing(196, .5f, 1).With(Chime(.06f, 1760, 2093, 2637).Softer(7), .05f) },
        { "level_flying_blimp_gemini_attack", Noise.Mumble("hee hee", 520, .4f).Then(Noise.Mumble("hee hup!", 620, .45f, .9f)) },
        { "level_flying_blimp_gemini_sphere_reappear", Noise.Pop(700).With(Noise.Bell(1760, .5f).Softer(8)).Softer(4) },
        { "level_flying_blimp_wheel_start", Noise.Pop(480, 1).Softer(4).With(Noise.Ratchet(.9f, 2100, 1), .1f).Louder(4) },
        { "level_flying_blimp_gemini_sphere_attack", Noise.Bell(3100, .09f, .8f).Loop(.1f).Softer(13) },
        { "level_flying_blimp_wheel_end", Noise.Ratchet(.35f, 1000, 0).Softer(6) },
        { "level_flying_blimp_gemini_sphere_leave", Noise.Pop(900).Softer(6) },

        // The moon
        { "level_flying_blimp_transform_moon", Noise.Mumble("hoo hoo hoo hoo haah!", Aunt * 1.15f, 1.8f, 1) },
        { "level_flying_blimp_moon_pedal", Needles.Loop(.17f).Softer(9) },
        { "level_flying_blimp_moon_winding", Noise.Ratchet(2.3f, 800, 1).With(Noise.SlideWhistle(260, 1300, 2.3f, 1).Softer(4)) },
        {
            "level_flying_blimp_moon_risen",
            Noise.Bell(220, 2.2f, .7f).With(Noise.Mumble("hoh hoh hoh", Aunt / 2, .9f, .8f), .55f).Louder(2)
        },
        {
            "level_flying_blimp_moon_anticipation",
            Noise.SlideWhistle(900, 2100, 1.5f, 1).Softer(7).With(Noise.Rattle(1.5f, 12, 2400).Softer(6)).Louder(4)
        },
        { "level_flying_blimp_moon_face_extend", Noise.Cork(200, 1).With(Noise.Boing(75, .8f, 1), .1f) },
        { "level_flying_blimp_moon_gears", Noise.Ratchet(.25f, 700, .2f).With(Noise.WoodBlock(380), .3f).Loop(.6f, 4).Softer(20) },
        { "level_flying_blimp_moon_gears_idle", Noise.Ratchet(.35f, 800, 0).Then(Noise.Thud(110, .25f)).Softer(3) },

        // At every tug of its cord
        { "level_flying_blimp_moon_UFO_warning", Noise.Snap(1900, 1).With(Noise.Bell(1760, .3f).Softer(3), .03f).Softer(4) },
        {
            "level_flying_blimp_moon_UFO_fire_laser",
            Noise.Snap(1700, 1).With(Noise.Whoosh(1500, .6f, .4f).Softer(3)).With(Noise.Bell(1320, .6f)).Softer(2)
        },

        // The moths
        { "level_flying_blimp_cannon_ship_fire", Noise.SlideWhistle(900, 1400, .3f).Softer(9).With(Noise.Cork(640, .8f), .34f).Softer(4) },
        {
            "level_flying_blimp_cannon_ship_death",
            Noise.Crack(1300, .25f).With(Noise.Mumble("eep!", 800, .2f, 1).Softer(5), .08f).Softer(3)
        },
        { "level_flying_blimp_gear_caught", Chime(.07f, 1397, 1760, 2093, 2794) },
    };

    /// <summary>
    /// Two snaps, .11 apart, so a loop of them must be longer than that: at .333 they fall at 0,
    /// .11, .333 and .443. This has to stay a property or move above All, because static fields are
    /// set in the order of the text and one down here would still be null when All is filled.
    /// </summary>
    private static Noise Needles => Noise.Snap(3000, .2f).With(Noise.Snap(3600, .1f).Softer(4), .11f);

    /// <summary>
    /// One breath; level_flying_blimp_inhale chains two, at 500 and then 700, so that the intake
    /// rises.
    /// </summary>
    private static Noise Gasp(float pitch) => Noise.Whoosh(pitch, .28f, .2f);

    /// <summary>
    /// Lays each further bell over the first at a multiple of the interval, counted from the start:
    /// Chime(.07f, 1397, 1760, 2093, 2794) rings at 0, .07, .14 and .21. One pitch gives a lone
    /// bell; with none, pitches[0] throws.
    /// </summary>
    private static Noise Chime(float every, params float[] pitches) => pitches.Skip(1).Index()
        .Aggregate(Noise.Bell(pitches[0], .6f), (chime, next) => chime.With(Noise.Bell(next.Item, .6f), every * (next.Index + 1)));
}
