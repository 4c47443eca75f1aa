using static Game.LevelProperties.VizePalaceLight;

namespace Game;

/// <summary>A room that no space leads to: a lamp whose rays chase the players round and round it.</summary>
public sealed class VizePalaceLightLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceLight>(VizePalaceLevels.VizePalaceLight, GetMode)
{
    internal const float PictureBottom = -360;

    protected override Taunt[] Taunts { get; } = [new(States.Main, VizePalaceLightScene.Art + "portrait.svg", "VizePalaceLightQuote")];

    protected override bool IsTunedFor(Mode mode) => mode == Mode.Normal;
}
