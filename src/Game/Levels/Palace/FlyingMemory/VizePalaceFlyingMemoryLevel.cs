using static Game.LevelProperties.VizePalaceFlyingMemory;

namespace Game;

/// <summary>A game of pairs against a pincushion owl. The cards lead the fight: each pair opens him for a sixth of his health.</summary>
public sealed class VizePalaceFlyingMemoryLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceFlyingMemory>(VizePalaceLevels.VizePalaceFlyingMemory, GetMode)
{
    public VizePalaceFlyingMemoryLevelGameManager gameManager = null!;
    public VizePalaceFlyingMemoryLevelStuffedToy stuffedToy = null!;

    protected override Taunt[] Taunts { get; } = [new(VizePalaceFlyingMemoryScene.Art + "portrait.svg", "VizePalaceFlyingMemoryQuote")];

    protected override IEnumerable<Entity> Parts => [gameManager, stuffedToy];
}
