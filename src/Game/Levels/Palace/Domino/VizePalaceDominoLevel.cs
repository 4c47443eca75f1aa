using static Game.LevelProperties.VizePalaceDomino;

namespace Game;

/// <summary>A domino whose halves quarrel, on a swing above a belt that runs into a saw.</summary>
public sealed class VizePalaceDominoLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceDomino>(VizePalaceLevels.VizePalaceDomino, GetMode)
{
    public VizePalaceDominoLevelDomino domino = null!;

    protected override Taunt[] Taunts { get; } = [new(States.Main, VizePalaceDominoScene.Art + "portrait.svg", "VizePalaceDominoQuote")];

    protected override void OnLevelStart() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.Boomerang => WhenIdle(IsIdle, domino.OnBoomerang),
        Pattern.BouncyBall => WhenIdle(IsIdle, domino.OnBouncyBall),
        _ => null,
    });

    private bool IsIdle() => domino.state == VizePalaceDominoLevelDomino.State.Idle;
}
