/*
 * Builds the snip and the sting of the maker's sign out of layered noises. The sting starts
 * FerrowLogo.StingLead before the "Logo" clip, so its flaps at 1.42 and 1.64 meet the unfolding at
 * 0.42 and 0.64, and its letters from 1.9 meet those popping up from 0.9.
 */
namespace Game;

internal static class FerrowSounds
{
    /// <summary>
    /// It has to stand above All, which reads it: static fields are set in the order they are
    /// written.
    /// </summary>
    private static readonly Noise Snip = Noise.Scrape(2600, .09f, .2f).Softer(6).Then(Noise.Snap(2900, .8f), -.03f);

    public static readonly Dictionary<string, Noise> All = new()
    {
        { "ferrow_snip", Snip.Softer(6).Variety(4) },

        // The paper gathers itself, unfolds twice, and drops six letters; a last snip makes the point.
        {
            "ferrow_logo_sting",
            Noise.Ratchet(.9f, 900, .3f).Softer(10)
                .With(Noise.SlideWhistle(260, 780, .95f).Softer(5), .1f)
                .With(Noise.Whoosh(1200, .3f, 1), 1.1f)
                .With(Noise.Cork(420), 1.4f)
                .With(Flap(500), 1.42f).With(Flap(650), 1.64f)
                .With(Letter(523), 1.9f).With(Letter(587), 1.98f).With(Letter(659), 2.06f)
                .With(Letter(784), 2.14f).With(Letter(880), 2.22f).With(Letter(1047), 2.3f)
                .With(Snip.Softer(3), 2.73f)
                .With(Noise.Bell(1047, 1.6f, .7f).Softer(5), 2.8f).With(Noise.Bell(1319, 1.4f, .6f).Softer(8), 2.8f)
        },
    };

    private static Noise Flap(float pitch) =>
        Noise.Whoosh(1900, .16f, .8f).With(Noise.Pop(pitch), .08f).With(Noise.Pop(pitch * 1.12f), .12f);

    private static Noise Letter(float pitch) => Noise.WoodBlock(pitch, .4f).With(Noise.Bell(pitch, .5f, .4f).Softer(6)).Softer(2);
}
