using Servant = Game.BaronessLevelCastle.BossPossibility;
using States = Game.LevelProperties.Baroness.States;

namespace Game;

/// <summary>
/// The Marzipan Baroness sends three of her five servants out of her chocolate box, drawn by lot. Then, on Normal and Hard, the box itself
/// comes crawling; on Easy she stands her ground alone. The castle conducts all of it.
/// </summary>
public sealed class BaronessLevel() : BossLevel<LevelProperties.Baroness>(Levels.Baroness, LevelProperties.Baroness.GetMode)
{
    public BaronessLevelCastle castle = null!;

    /// <summary>In the order of their coming.</summary>
    public List<Servant> PICKED_BOSSES { get; } = [];

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Chase, BaronessScene.Art + "portrait.svg", "BaronessQuoteChase"),
        new(Servant.Gumball, BaronessScene.Art + "portrait-gumball.svg", "BaronessQuoteGumball"),
        new(Servant.Waffle, BaronessScene.Art + "portrait-waffle.svg", "BaronessQuoteWaffle"),
        new(Servant.CandyCorn, BaronessScene.Art + "portrait-corn.svg", "BaronessQuoteCandyCorn"),
        new(Servant.Cupcake, BaronessScene.Art + "portrait-cupcake.svg", "BaronessQuoteCupcake"),
        new(Servant.Jawbreaker, BaronessScene.Art + "portrait-jawbreaker.svg", "BaronessQuoteJawbreaker"),
    ];

    protected override Enum TauntPhase => castle.CURRENT_MINI_BOSS is { } servant ? servant.bossId : States.Chase;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        PickMiniBosses();
        SetUpTimeline();
        castle.StartIntro(PICKED_BOSSES);
    }

    private void PickMiniBosses()
    {
        var open = properties.CurrentState.open;
        var pool = PatternCursor.AtFirst(open.miniBossString).Steps.Select(static id => (Servant)id.Int).ToList();
        pool.Shuffle();
        PICKED_BOSSES.AddRange(pool.Take(open.miniBossAmount));
    }

    private void SetUpTimeline()
    {
        var row = PICKED_BOSSES.ConvertAll(id => (Name: id.ToString("D"), Health: castle.HealthOf(id)));
        if (mode != Mode.Easy)
            row.Add(("Chasing", (int)properties.CurrentHealth));
        timeline = new() { health = row.Sum(static share => share.Health) };
        foreach (var (name, health) in row)
            timeline.AddEventAtHealth(name, timeline.GetHealthOfLastEvent() + health);
        if (mode != Mode.Easy)
            properties.OnBossDamaged += timeline.DealDamage;
    }
}
