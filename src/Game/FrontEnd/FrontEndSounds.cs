namespace Game;

/// <summary>The sounds of the title, the menus before a fight and the sums after it.</summary>
internal static class FrontEndSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "ui_playerconfirm",
            Noise.Coconut(560)
                .With(Noise.Coconut(750), .07f).With(Noise.Bell(1500, .6f, .6f).Softer(4), .07f).Softer(4)
        },
        { "level_select", Noise.Whoosh(700, .5f, .3f).With(Noise.Thud(120, .2f, .5f), .4f).Softer(5) },

        { "win_time_ticker_loop", Noise.WoodBlock(1500, .1f).With(Noise.WoodBlock(1250, .1f), .06f).Loop(.12f).Softer(12) },
        { "win_time_ticker_loop_end", Noise.Bell(1180, .6f, .7f).Softer(6) },
        { "win_score_tick", Noise.WoodBlock(1350, .2f).Softer(11) },
        { "win_skill_lvl", Noise.Cork(520).With(Noise.Bell(1400, .6f, .6f), .03f).Softer(4) },
        {
            "win_grade_chalk",
            Noise.Scrape(2400, .2f, .2f)
                .Then(Noise.Scrape(2000, .14f, .2f), .05f).Softer(6).Then(Noise.Tune("FrontEnd/grade.ogg"))
        },
    };
}
