using static Game.LevelProperties.VizePalaceCard;

namespace Game;

/// <summary>A room that no space leads to: a game of patience that sinks onto its players as it grows. It can only be lost.</summary>
public sealed class VizePalaceCardLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceCard>(VizePalaceLevels.VizePalaceCard, GetMode)
{
    public VizePalaceCardGameManager gameManager = null!;

    protected override Taunt[] Taunts { get; } = [new(VizePalaceCardScene.Art + "portrait.svg", "VizePalaceCardQuote")];

    protected override bool IsTunedFor(Mode mode) => mode == Mode.Normal;

    // The first frame may be drawn before the level starts.
    protected override void WhenCreated()
    {
        base.WhenCreated();
        gameManager.GameSetup(properties.CurrentState.blocks);
    }

    protected override void OnLevelStart() => gameManager.StartGame();
}
