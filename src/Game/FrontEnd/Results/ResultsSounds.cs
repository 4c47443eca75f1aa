/*
 * Mixes the sounds of the results scene from layered noises, in a table that ResultsScene hands to
 * its AudioManagerComponent.
 */
namespace Game;

/// <summary>A drummer keeps the sums in suspense.</summary>
internal static class ResultsSounds
{
    /// <summary>
    /// Must stay above All, which uses it while static fields are being set in written order.
    /// </summary>
    private static readonly Noise Tap = Noise.Snare(195, .12f, .4f);

    /// <summary>
    /// The keys are the strings that WinScreenTicker and WinScreenGradeDisplay play, loop or stop,
    /// so a renamed key must be changed there too.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "win_time_ticker_loop", Tap.Softer(5).With(Tap.Softer(8), .06f).Loop(.12f).Softer(11) },
        { "win_time_ticker_loop_end", Noise.Snare(180, .22f, .9f).With(Noise.Bell(1180, .6f, .7f).Softer(6)).Softer(4) },
        { "win_score_tick", Tap.Softer(7).Variety(4) },
        { "win_skill_lvl", Noise.Cork(520).With(Noise.Bell(1400, .6f, .6f), .03f).Softer(4) },

        // The stamp comes down, the chalk goes round it, and the band agrees.
        {
            "win_grade_chalk",
            Noise.Thud(72, .35f, .9f).Louder(3).With(Noise.Snare(160, .3f, 1), .01f)
                .With(Noise.Scrape(2400, .2f, .2f).Then(Noise.Scrape(2000, .14f, .2f), .05f).Softer(6), .08f)
                .With(Noise.Tune("FrontEnd/Results/Music/grade.ogg"), .3f)
        },
        {
            "win_banner",
            Noise.Whoosh(1500, .12f).With(Noise.Cymbal(1.4f, 460, .6f).Softer(6), .08f).With(Noise.Snap(1300, .5f), .1f).Softer(4)
        },
    };
}
