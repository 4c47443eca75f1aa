using Castle = Game.BaronessLevelCastle;

namespace Game.Tests;

public sealed class BaronessHints() : Hints(Scenes.scene_level_baroness)
{
    private string phase = "Intro";

    public override string? Phase => World.Find<Castle>() switch
    {
        { state: Castle.State.ChaseIntro or Castle.State.Chase } => phase = "Chase",
        { state: Castle.State.EasyFinal } => phase = "EasyFinal",
        { CURRENT_MINI_BOSS: { } servant, state: not Castle.State.Dead } => phase = servant.bossId.ToString(),
        _ => phase,
    };

    public override IEnumerable<string> PhasesOf(Level.Mode mode) =>
    [
        .. ((BaronessLevel)Level.Current!).PICKED_BOSSES.Select(static id => id.ToString()),
        mode == Level.Mode.Easy ? "EasyFinal" : "Chase",
    ];

    public override IEnumerable<Rect> Announced()
    {
        if (World.Find<Castle>() is { state: Castle.State.Intro or Castle.State.Open or Castle.State.ChaseIntro })
            yield return new(300, -240, 640, 150);
        foreach (var cook in InState<BaronessLevelCupcake>("Slam_Curl"))
            yield return Rect.Around(new(cook.transform.Position.X, -100), new(190, 300));
        foreach (var cook in InState<BaronessLevelCupcake>("Slam_Start"))
            yield return Rect.Around(new(cook.transform.Position.X - 130 * cook.transform.LocalScale.X, 0), new(300, 300));
        foreach (var cream in World.FindAll<BasicDamageDealingObject>().Where(static hazard => hazard.animator?.StateName() == "Bubble"))
            yield return Rect.Around(cream.transform.Position2D, new(60, 280));
    }

    // She is worth it only when she is the last one left.
    public override int Worth(DamageReceiver target) =>
        target.Get<BaronessLevelMiniBossBase>() is not null ? 2
        : target.Get<BaronessLevelBaroness>() is { isEasyFinal: false } ? 0
        : base.Worth(target);
}
