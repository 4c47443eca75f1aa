/*
 * Mixes the noises that IntroCutscene plays by name when it leaves pages 4, 5 and 8, so each key
 * must match a name there. IntroScene hands the whole table to its Band.
 */
namespace Game;

internal static class IntroSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "vize_roll",
            Noise.Rattle(.5f, 5, 2200)
                .With(Noise.WoodBlock(1250), .6f).With(Noise.WoodBlock(1500), .72f).With(Noise.WoodBlock(1300).Softer(3), .92f)
                .With(Noise.WoodBlock(1560).Softer(4), 1.02f).With(Noise.Ratchet(.5f, 1700, .2f).Softer(6), 1.12f).Softer(3).Late(.3f)
        },
        { "devil_slam", Noise.Thud(70, .5f, 1).With(Noise.Crack(800).Softer(4)).With(Noise.Cymbal(1.2f, 300, 1).Softer(7)).Late(.7f) },
        {
            "devil_kick",
            Noise.Thud(130, .2f, 1).With(Noise.Boing(95, .7f, 1)).With(Noise.SlideWhistle(420, 1900, 1.1f).Softer(4), .12f).Late(.5f)
        },
    };
}
