namespace Game;

/// <summary>The sums after a fight.</summary>
internal static class ResultsSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "win_time_ticker_loop", Noise.WoodBlock(1500, .1f).With(Noise.WoodBlock(1250, .1f), .06f).Loop(.12f).Softer(12) },
        { "win_time_ticker_loop_end", Noise.Bell(1180, .6f, .7f).Softer(6) },
        { "win_score_tick", Noise.WoodBlock(1350, .2f).Softer(11) },
        { "win_skill_lvl", Noise.Cork(520).With(Noise.Bell(1400, .6f, .6f), .03f).Softer(4) },
        {
            "win_grade_chalk",
            Noise.Scrape(2400, .2f, .2f)
                .Then(Noise.Scrape(2000, .14f, .2f), .05f).Softer(6).Then(Noise.Tune("FrontEnd/Results/grade.ogg"))
        },
        { "win_banner", Noise.Whoosh(1500, .12f).With(Noise.Cymbal(1.4f, 460, .6f).Softer(6), .08f).With(Noise.Snap(1300, .5f), .1f).Softer(4) },
    };
}
