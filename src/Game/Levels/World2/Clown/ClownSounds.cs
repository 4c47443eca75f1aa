/*
 * Holds the level's sounds, each mixed in code from simple noises and found by its cue name;
 * ClownScene hands the whole table to the level. The entries are made once, when the class is
 * first used, and the helpers at the end supply the motifs that recur: a tug on the strings, a
 * honk, a whinny and a clatter. In a chain, a final Softer or Louder acts on the whole mix so far,
 * while one inside With acts on that layer only.
 */
namespace Game;

/// <summary>Wooden joints, a bulb horn, rubber and tin.</summary>
internal static class ClownSounds
{
    /// <summary>
    /// The pitch his voice starts from, which the stages scale: doubled to 500 on helium, 325 when
    /// he loses the horse, halved to 125 as the swing tower. Changing it shifts them together; the
    /// dog's yap and the whinny have pitches of their own.
    /// </summary>
    private const float Jack = 250;

    /// <summary>
    /// The keys are the contract with whoever plays a sound, so they can't be renamed here alone.
    /// Entries go in through Add, which throws on a repeated key, and in a static initialiser that
    /// makes the whole class unusable. A number after a layer in With is its delay: in the first
    /// entry a second tug follows at .35 and the voice at .45.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "clown_intro_continue", Tug().With(Tug(), .35f).With(Noise.Mumble("ta-daa!", Jack, .6f, .9f), .45f) },
        { "clown_bumper_move", Noise.Thud(130, .14f).With(Noise.Boing(170, .2f).Softer(5)).Softer(5) },
        { "clown_dash_start", Tug().With(Honk(330), .1f).With(Honk(330), .3f).With(Noise.Ratchet(.7f, 700, 1).Softer(5), .2f).Louder(4) },
        { "clown_dash_end", Noise.Scrape(1300, .25f, 1).Softer(5).With(Noise.Thud(80, .3f, 1)).With(Noise.Boing(120, .4f).Softer(4)) },
        {
            "clown_bumper_death",
            Noise.Crack(700, .3f, 1).With(Honk(220)).With(Noise.SlideWhistle(1300, 250, .9f).Softer(3), .1f).Softer(2)
        },
        { "clown_regular_duck_spin", Noise.Bell(2200, .35f, .9f).With(Noise.Kazoo(560, .16f, 420, 1).Softer(2), .04f).Softer(4) },
        { "clown_bulb_fall", Noise.SlideWhistle(1900, 1000, .6f).Softer(9) },
        {
            "clown_bulb_explosion",
            Noise.Pop(420, 1).With(Noise.Rattle(.35f, 4, 5200, 1).Softer(3)).With(Noise.Crack(1900, .15f)).Softer(2)
        },

        { "clown_helium_intro_continue", Tug().With(Noise.Mumble("hee hee hee", Jack * 2, .8f, 1), .4f) },
        { "clown_helium_extend_pipes", Noise.Kazoo(240, .6f, 480, 1).With(Noise.Rattle(.5f, 6, 2400).Softer(6)).Louder(2) },
        { "clown_helium_tanks", Tug().Softer(5).With(Noise.Whoosh(2600, .4f)).Softer(7) },
        { "clown_helium_whizz", Noise.Kazoo(150, 1.1f, 800, 1).Softer(2) },
        { "clown_dog_balloon_regular_intro", Noise.Scrape(1700, .12f, .9f).Softer(4).Then(Noise.SlideWhistle(500, 1100, .3f)).Softer(8) },
        { "clown_dog_balloon_regular_chomp", Noise.Mumble("yap", 520, .12f, 1).Softer(11) },
        { "clown_dog_balloon_regular_death", Noise.Snap(1300, 1).With(Noise.Pop(620, 1)).Softer(3) },

        { "clown_horse_clown", Tug().With(Whinny(.55f), .08f).Softer(1) },
        { "clown_horse_head_spit", Noise.Cork(260, 1).With(Noise.Bell(1250, .4f, 1).Softer(5), .04f) },
        { "clown_horseshoe_drop", Noise.SlideWhistle(1500, 700, .3f).Softer(12) },
        { "clown_horseshoe_land", Noise.Bell(900, .3f, 1).With(Noise.Coconut(420)).Softer(7) },
        {
            "clown_horse_death",
            Noise.Coconut(480).With(Noise.Coconut(600), .11f).With(Whinny(.3f).Softer(6), .12f).Loop(.45f, 4).Softer(7)
        },
        { "clown_horse_death_slide", Noise.Boing(110, .5f, 1).Softer(2) },
        { "clown_horse_death_end", Noise.Mumble("waaaah", Jack * 1.3f, .7f, 1).Then(Clatter(.4f)).Softer(2) },

        { "clown_swing_face_intro", Noise.Ratchet(4.5f, 600, .6f).Softer(8).With(Noise.Mumble("ho ho hooo", Jack / 2, 1.3f, .8f), 3) },
        { "clown_swing_open", Noise.Cymbal(1, 420).Softer(6).With(Noise.Bell(1175, .7f)).With(Noise.Bell(1568, .9f), .13f).Softer(2) },
        {
            "clown_swing_face_attack_intro",
            Clatter(.45f).Softer(3).Then(Tug()).With(Noise.Mumble("ha-haa", Jack / 2, .6f, 1), .55f).Louder(2)
        },
        { "clown_swing_face_attack_outro", Noise.WoodBlock(380, 1).With(Noise.Thud(110, .15f)).Softer(3) },
        {
            "clown_swing_death",
            Noise.Snap(900, 1).With(Noise.Mumble("ohhh nooo", Jack / 2, 1.3f, .7f), .1f).With(Clatter(.8f), .5f).Softer(2)
        },
        { "clown_penguin_roll_start", Noise.Cork(380).With(Noise.Ratchet(.6f, 1700).Softer(5), .3f).Louder(1) },
        { "clown_penguin_roll_end", Noise.Boing(300, .22f).Softer(6) },
        { "clown_penguin_wind", Noise.Ratchet(.4f, 2100, .8f).Softer(9) },
        { "clown_penguin_clap", Noise.Cymbal(.35f, 700, 1).Softer(5) },
        { "clown_penguin_death", Noise.Boing(420, .3f, 1).With(Noise.Rattle(.25f, 3, 4200)).Softer(4) },

        { "sfx_clown_coaster_distant_by", Noise.WoodBlock(620, .2f).With(Noise.WoodBlock(520, .2f), .07f).Loop(.22f).Softer(17) },
        { "sfx_clown_coaster_ratchet_loop", Noise.Thud(100, .1f).With(Noise.Ratchet(.12f, 1000).Softer(2), .06f).Loop(.2f).Softer(8) },
        { "clown_coaster_main", Noise.WoodBlock(300, 1).With(Noise.Snap(1100).Softer(3)).Softer(4) },
        { "clown_warning_lights_loop", Noise.Bell(1760, .25f).Loop(.34f, 4).Softer(15) },
    };

    /// <summary>The string zips, and his limbs clack.</summary>
    private static Noise Tug() => Noise.Whoosh(2200, .09f, 1).Softer(4).With(Noise.WoodBlock(950), .07f).With(Noise.WoodBlock(1250), .11f);

    /// <summary>
    /// The second pitch is a tenth above the first, so 330 goes with 363 and 220 with 242.
    /// </summary>
    private static Noise Honk(float pitch) => Noise.Kazoo(pitch, .16f, pitch * 1.1f, 1);

    /// <summary>
    /// Only the length varies: .55 when he mounts the horse, .3 inside the looped gallop of its
    /// death.
    /// </summary>
    private static Noise Whinny(float length) => Noise.Mumble("hihihihi", 560, length, 1);

    /// <summary>
    /// The length is used twice, so the coconut knocks just as the ratchet stops. In
    /// "clown_swing_death" the clatter starts at .5 and lasts .8, which puts the knock at 1.3.
    /// </summary>
    private static Noise Clatter(float length) => Noise.Ratchet(length, 650, 1).With(Noise.Coconut(440), length);
}
