using static Game.LevelProperties.VizePalaceTest;

namespace Game;

/// <summary>A room that no space leads to, for trying out what a run carries along. It can only be lost.</summary>
public sealed class VizePalaceTestLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceTest>(VizePalaceLevels.VizePalaceTest, GetMode)
{
    public VizePalaceTestLevelTest test = null!;

    protected override Taunt[] Taunts { get; } = [new(VizePalaceTestScene.Art + "portrait.svg", "VizePalaceTestQuote")];

    protected override bool IsTunedFor(Mode mode) => true;

    protected override void OnLevelStart() => test.OpenFire();
}
