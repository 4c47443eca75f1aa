using static Game.LevelProperties.VizePalaceRabbit;

namespace Game;

/// <summary>A conjuring rabbit, the shadow of two gloves: rings that close round a player, and rows of suits that sweep the room.</summary>
public sealed class VizePalaceRabbitLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceRabbit>(VizePalaceLevels.VizePalaceRabbit, GetMode)
{
    public VizePalaceRabbitLevelRabbit rabbit = null!;

    protected override Taunt[] Taunts { get; } = [new(States.Main, VizePalaceRabbitScene.Art + "portrait.svg", "VizePalaceRabbitQuote")];

    protected override void OnLevelStart() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.MagicWand => WhenIdle(IsIdle, rabbit.OnMagicWand),
        Pattern.MagicParry => WhenIdle(IsIdle, rabbit.OnMagicParry),
        _ => null,
    });

    private bool IsIdle() => rabbit.state == VizePalaceRabbitLevelRabbit.State.Idle;
}
