/*
 * Runs the roulette fight by giving the counters their settings and turning each pattern into an
 * attack by the dancer, begun through WhenIdle. Her state is what paces the fight: it returns to
 * Idle when an attack routine finishes.
 */
using static Game.LevelProperties.VizePalaceRoulette;

namespace Game;

/// <summary>Whirla Vane twirls across the floor and makes it rain marbles, turn and turn about.</summary>
public sealed class VizePalaceRouletteLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceRoulette>(VizePalaceLevels.VizePalaceRoulette, GetMode)
{
    public VizePalaceRouletteLevelRoulette roulette = null!;
    public VizePalaceRouletteLevelPlatform[] platforms = [];

    protected override Taunt[] Taunts { get; } =
        [new(States.Main, VizePalaceRouletteScene.Art + "portrait.svg", "VizePalaceRouletteQuote")];

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // A counter reads its open duration from these settings when parried, so they must arrive
        // before play.
        foreach (var platform in platforms)
            platform.Init(properties.CurrentState.platform);
    }

    protected override void OnLevelStart() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.Twirl => WhenIdle(IsIdle, roulette.StartTwirl),
        Pattern.Marble => WhenIdle(IsIdle, roulette.StartMarbleDrop),
        _ => null,
    });

    private bool IsIdle() => roulette.state == VizePalaceRouletteLevelRoulette.State.Idle;
}
