/*
 * Builds the tutorial's six sounds as a table from name to Noise, each composed in code from
 * generated noises rather than taken from a recording.
 */
namespace Game;

/// <summary>Chalk, cardboard and a desk bell.</summary>
internal static class TutorialSounds
{
    /// <summary>
    /// The entries go in through Add, so a repeated name throws while the table is being built
    /// instead of replacing the earlier sound.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "tutorial_passed",
            Noise.Scrape(2400, .05f).Then(Noise.Scrape(3100, .1f), .02f).Softer(8)
                .With(Noise.Bell(1568, .5f), .16f).With(Noise.Bell(2349, .8f), .26f).Softer(6).Variety(1)
        },
        { "tutorial_target", Noise.WoodBlock(760, .8f).With(Noise.Ratchet(.4f, 1700).Softer(8), .03f).Softer(3) },
        { "tutorial_hoop", Noise.SlideWhistle(700, 1500, .16f).Then(Noise.Pop(900), -.02f).Softer(5) },
        { "tutorial_curtain", Noise.Ratchet(.7f, 900).Softer(5).With(Noise.Whoosh(600, .7f)).Softer(4) },
        { "tutorial_door", Noise.Snap(900).Then(Noise.Scrape(520, .4f, .3f).Softer(5), .05f).Softer(4) },
        { "sfx_object_explode", Noise.Crack(700, .3f, .8f).With(Noise.Explosion(110, .45f, .5f)).Softer(1) },
    };
}
