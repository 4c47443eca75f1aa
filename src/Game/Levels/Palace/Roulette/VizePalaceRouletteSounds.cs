/*
 * Defines the roulette level's sounds as noises put together in code, keyed by cue name. The scene
 * passes the whole table on when it builds its objects, and nothing here plays a sound.
 */
namespace Game;

/// <summary>A paper windmill in a gale, glass on baize, and a soprano.</summary>
internal static class VizePalaceRouletteSounds
{
    /// <summary>
    /// Filled once, when the class is first used. The initializer adds entry by entry, so a key
    /// entered twice throws there and makes the whole class unusable. Mind the brackets in a chain:
    /// Softer inside With or Then acts on that part alone, while Softer after the closing bracket
    /// acts on everything before it.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "vize_palace_roulette_intro", Noise.Mumble("ooh lah-lah!", 430, .9f, .6f).With(Noise.Ratchet(.7f, 2400).Softer(10)).Softer(3) },
        {
            "vize_palace_roulette_wind_up",
            Noise.Ratchet(.9f, 1500, .9f).Softer(4).Then(Noise.SlideWhistle(600, 1600, .2f).Softer(6)).Louder(4)
        },
        { "vize_palace_roulette_travel", Noise.Whoosh(1100, .4f).With(Noise.Ratchet(.4f, 2600).Softer(9)).Softer(8).Variety(3) },
        { "vize_palace_roulette_attack_start", Noise.Mumble("ah-lay, hup!", 460, .7f).With(Noise.Snap(1700).Softer(3), .6f).Louder(2) },
        { "vize_palace_roulette_attack_loop", Noise.Snap(2800, .2f).Loop(.09f, 16).Softer(16) },
        { "vize_palace_roulette_attack_end", Noise.SlideWhistle(1200, 600, .3f).Softer(9).Then(Noise.Bell(1760, .4f).Softer(9)) },
        { "vize_palace_roulette_balls_start", Noise.Rattle(.5f, 5, 2600).Softer(5) },
        { "vize_palace_roulette_balls_shoot_loop", Noise.Pop(760).Loop(.25f).Softer(10) },
        { "vize_palace_roulette_balls_end", Noise.Cork(380).Softer(6) },
        { "vize_palace_roulette_balls_splat", Noise.Bell(2800, .14f).With(Noise.Crack(2400, .1f).Softer(3)).Softer(12).Variety(3) },
        { "vize_palace_roulette_platform_flip", Noise.WoodBlock(820).Echo(.06f, 2).Softer(6) },
        { "vize_palace_roulette_death", Noise.Mumble("aah-ee-ooh", 480, 1.3f, 1).With(Noise.Thud(110, .25f), .2f).Softer(2) },
    };
}
