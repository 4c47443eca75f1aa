using static Game.LevelProperties.VizePalaceLight;

namespace Game;

/// <summary>A room that no space leads to: a lamp whose rays chase the players round and round it.</summary>
public sealed class VizePalaceLightLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceLight>(VizePalaceLevels.VizePalaceLight, GetMode)
{
    internal const float PictureBottom = -360;

    public VizePalaceLightLevelLight lamp = null!;

    protected override Taunt[] Taunts { get; } = [new(VizePalaceLightScene.Art + "portrait.svg", "VizePalaceLightQuote")];

    protected override bool IsTunedFor(Mode mode) => mode == Mode.Normal;

    // The first frame may be drawn before the level starts.
    protected override void WhenCreated()
    {
        base.WhenCreated();
        lamp.Hang(properties.CurrentState.general);
    }
}
