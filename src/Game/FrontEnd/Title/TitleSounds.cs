/*
 * Mixes the title's sound effects from Noise pieces, keyed by name; TitleScene gives them to its
 * AudioManagerComponent, and TitleSign plays "title_lands" by its key.
 */
namespace Game;

internal static class TitleSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "ferrow_logo_sting",
            Noise.Ratchet(.8f, 900, .3f).Softer(6).With(Noise.Cork(420), 1)
                .With(Noise.Bell(1047, 1.4f, .7f).Softer(5), 1.05f).With(Noise.Bell(1319, 1.2f, .6f).Softer(8), 1.17f).Softer(4)
        },
        { "title_lands", Noise.Rattle(.5f, 5, 1400, .3f).With(Noise.Thud(130, .2f, .6f)).With(Noise.WoodBlock(700, .4f), .22f).Softer(6) },
    };
}
