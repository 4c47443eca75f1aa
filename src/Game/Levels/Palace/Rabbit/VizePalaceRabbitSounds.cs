/*
 * Builds the rabbit's sounds out of simple noises, laid over one another with With or strung
 * together with Then, and files them by name. The animation script cues several by these same
 * names, so a key must be renamed in both places.
 */
namespace Game;

/// <summary>A conjuror's patter, little bells, and kid gloves.</summary>
internal static class VizePalaceRabbitSounds
{
    /// <summary>
    /// Shared by his spoken lines so that they sound like one speaker; the death cry passes 420
    /// instead.
    /// </summary>
    private const float Voice = 290;

    /// <summary>
    /// The two sounds that the script starts with LoopAt, stick_twirl and the attack loop, are the
    /// ones that carry Loop.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "intro_continue", Noise.Snap().With(Noise.Boing(190, .4f), .15f).With(Noise.Mumble("ta-daah!", Voice, .6f, .8f), .35f) },
        { "idle_rock", Noise.Scrape(760, .16f, .1f).Softer(18) },
        { "stick_twirl", Noise.Whoosh(1900, .16f, .2f).Loop(.4f, 4).Softer(20) },
        { "vize_palace_rabbit_idle_vox", Noise.Mumble("hee-hee-hm", Voice, .45f).Softer(8) },
        {
            "vize_palace_rabbit_attack_start",
            Noise.Mumble("alla-hoop!", Voice, .45f, .9f).With(Noise.Bell(2100, .6f).Softer(4), .35f).Louder(4)
        },
        {
            "vize_palace_rabbit_attack_loop",
            Noise.Bell(1760, .25f).With(Noise.Bell(2090, .25f), .12f).With(Noise.Bell(2640, .25f), .25f).Loop(.5f, 4).Softer(11)
        },
        { "vize_palace_rabbit_attack_end", Noise.Snap(2300, 1).With(Noise.Mumble("hup!", Voice, .2f, 1), .03f) },
        {
            "vize_palace_rabbit_death",
            Noise.Mumble("eek!", 420, .25f, 1).Then(Noise.SlideWhistle(1100, 220, 1, 1).Softer(3)).Then(Noise.Thud(110)).Softer(2)
        },
        { "projectile_explo", Noise.Pop(380, 1).With(Noise.Cymbal(.5f, 700, .8f).Softer(5)).Softer(2) },
        { "projectile_magic_start", Noise.Cymbal(1.4f, 800, 0).With(Noise.Rattle(.5f, 9, 2600).Softer(3)).Softer(12) },
        { "projectile_laser", Noise.Whoosh(1300, .5f, .8f).With(Noise.SlideWhistle(1500, 900, .35f).Softer(6)).Softer(9) },
    };
}
