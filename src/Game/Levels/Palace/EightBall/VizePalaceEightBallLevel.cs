using static Game.LevelProperties.VizePalaceEightBall;

namespace Game;

/// <summary>An eight ball rolls along the cushion above the players, while the rest of the rack hops across the table.</summary>
public sealed class VizePalaceEightBallLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceEightBall>(VizePalaceLevels.VizePalaceEightBall, GetMode)
{
    protected override Taunt[] Taunts { get; } = [new(VizePalaceEightBallScene.Art + "portrait.svg", "VizePalaceEightBallQuote")];
}
