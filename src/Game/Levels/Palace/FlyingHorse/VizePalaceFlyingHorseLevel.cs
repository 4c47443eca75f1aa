using static Game.LevelProperties.VizePalaceFlyingHorse;

namespace Game;

/// <summary>A day at the races with a hobby horse: presents burst in the air, and the field gallops by below.</summary>
public sealed class VizePalaceFlyingHorseLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceFlyingHorse>(VizePalaceLevels.VizePalaceFlyingHorse, GetMode)
{
    public VizePalaceFlyingHorseLevelHorse horse = null!;

    protected override Taunt[] Taunts { get; } = [new(VizePalaceFlyingHorseScene.Art + "portrait.svg", "VizePalaceFlyingHorseQuote")];

    protected override void OnLevelStart() => horse.StartAttacks();
}
