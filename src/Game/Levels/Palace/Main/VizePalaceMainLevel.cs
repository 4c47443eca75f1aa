using static Game.LevelProperties.VizePalaceMain;

namespace Game;

/// <summary>The palace's board, to which every won room returns. Past its last space the host himself plays.</summary>
public sealed class VizePalaceMainLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceMain>(VizePalaceLevels.VizePalaceMain, GetMode)
{
    protected override Taunt[] Taunts { get; } = [new(VizePalaceMainScene.Art + "portrait.svg", "VizePalaceMainQuote")];

    protected override void CheckIfVizePalace()
    {
        base.CheckIfVizePalace();
        IsVizePalaceMain = true;
    }
}
