/*
 * Maps each sound name of the fight to a noise built up from simple parts. The scene hands the
 * table over, and the puppet's script and the ghost ask for sounds by these names.
 */
namespace Game;

/// <summary>Paper that smoulders, a great deal of breath, and a town crier with his bell.</summary>
internal static class VizePalaceCigarSounds
{
    /// <summary>
    /// A key must match the string at the place that plays it, as the compiler can't check it. Some
    /// offsets are timed to the animation: the attack sound starts at 0.05 and its pop comes 0.62
    /// later, at 0.67, just before SpitAttack at 0.68.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "cigar_vox_intro", Ring().With(Noise.Mumble("oh yay, oh yay!", 115, .9f, .8f).Softer(3), .1f).Softer(2) },
        { "cigar_vox_pre_teleport", Noise.Mumble("awl iz wel!", 125, .55f).Softer(4).Variety(3) },
        { "cigar_vox_warning", Ring().With(Noise.Mumble("heer heer!", 135, .5f, .9f).Softer(5)).Louder(4).Variety(3) },
        { "cigar_vox_death", Noise.Mumble("noh mohh nooz", 120, 1.3f, 1).Softer(2) },

        { "vize_palace_cigar_intro_start_loop", Noise.Whoosh(500, .3f, .2f).With(Noise.Pop(260).Softer(4), .3f).Loop(.7f, 3).Softer(9) },
        {
            "vize_palace_cigar_attack",
            Noise.Whoosh(1300, .55f, .2f).Softer(5).With(Noise.Kazoo(110, .5f, 190).Softer(7)).With(Noise.Pop(240, 1), .62f).Softer(1)
        },
        { "vize_palace_cigar_teleport", Noise.Whoosh(600, .4f, 1).With(Noise.SlideWhistle(1100, 280, .35f).Softer(5)).Softer(3) },
        { "vize_palace_cigar_teleport_warning_loop", Noise.Rattle(.2f, 3, 4200).Loop(.2f).Softer(9) },
        { "vize_palace_cigar_teleport_end", Noise.SlideWhistle(280, 1100, .25f).Then(Noise.Cymbal(.6f), -.05f).Softer(3) },
        { "vize_palace_cigar_ghost", Noise.Mumble("oo-ooh", 430, .7f, .2f).Softer(12).Late(.4f) },
        { "vize_palace_cigar_death", Noise.Explosion(80, .7f).With(Noise.Scratch(.4f).Softer(6)).Softer(2) },
        { "vize_palace_cigar_death_end", Noise.Thud(80, .3f).With(Noise.Whoosh(3000, .8f, .2f).Softer(5)).Softer(2) },
    };

    /// <summary>
    /// The bell that opens both the intro cry and the warning, so they sound alike.
    /// </summary>
    private static Noise Ring() => Noise.Bell(1568, .35f, .7f).Echo(.14f, 2, 1);
}
