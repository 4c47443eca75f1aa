using static Game.LevelProperties.VizePalaceCigar;

namespace Game;

/// <summary>A cigar between two ashtrays. He runs his own show.</summary>
public sealed class VizePalaceCigarLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceCigar>(VizePalaceLevels.VizePalaceCigar, GetMode)
{
    protected override Taunt[] Taunts { get; } = [new(VizePalaceCigarScene.Art + "portrait.svg", "VizePalaceCigarQuote")];
}
