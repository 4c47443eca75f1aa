/*
 * Builds the fight's noises in code, keyed by the names that the scripts' sound cues, the horse
 * and the present ask for as strings. A key they use can't be changed here alone. Clop and Whinny
 * are shared recipes, made anew at each use.
 */
namespace Game;

/// <summary>Coconuts, a bugle of comb and paper, and crackers.</summary>
internal static class VizePalaceFlyingHorseSounds
{
    private const float Voice = 190;

    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "vize_palace_flying_horse_intro",
            Noise.Kazoo(294, .1f).Then(Noise.Kazoo(392, .1f)).Then(Noise.Kazoo(587, .22f)).Softer(3).With(Whinny(.8f), .5f)
        },
        { "vize_horse_trot", Clop.With(Clop, .5f).Softer(16).Variety(4) },
        { "vize_palace_flying_horse_attack", Noise.Rattle(.3f, 3, 2400).Softer(4).With(Noise.Whoosh(600, .35f, .9f), .42f) },
        { "vize_palace_horse_vox", Noise.Mumble("haw haw!", Voice, .4f, .8f).Softer(5).Variety(3) },
        { "vize_palace_flying_horse_present", Noise.SlideWhistle(600, 1500, .95f, .7f).With(Noise.Ratchet(.9f, 2000, 1)).Softer(11) },

        // Eight of these sound together.
        { "projectile_explo", Noise.Cork(360, 1).With(Noise.Crack(1500, .2f)).With(Noise.Bell(1900, .4f).Softer(8)).Softer(13).Variety(4) },
        { "vize_palace_flying_horse_spring", Noise.Ratchet(.16f, 1200, 1).With(Noise.Boing(150, .55f, 1), .18f).Softer(2) },
        { "vize_horse_death", Whinny(.7f).Then(Noise.Kazoo(330, .9f, 80, 1).Softer(4)).Softer(2) },
        { "vize_palace_flying_horse_death_loop", Clop.With(Noise.Scrape(700, .25f).Softer(6), .15f).Loop(.4f).Softer(9) },
    };

    /// <summary>
    /// Two knocks .12 apart make one clop. The trot adds a second clop at .5, so its knocks fall at
    /// 0, .12, .5 and .62.
    /// </summary>
    private static Noise Clop => Noise.Coconut(430).With(Noise.Coconut(560), .12f);

    /// <summary>
    /// Doubles the speaking pitch, 380 for 190, so the whinny sits above his laugh.
    /// </summary>
    private static Noise Whinny(float length) => Noise.Mumble("wee-hee-hee-hee-huh", Voice * 2, length, 1);
}
