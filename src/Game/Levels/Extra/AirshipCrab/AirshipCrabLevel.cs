namespace Game;

/// <summary>The crab sits on his candle and can't be hurt until his bouncing gems are parried: one at first, then up to four.</summary>
public sealed class AirshipCrabLevel() : BossLevel<LevelProperties.AirshipCrab>(Levels.AirshipCrab, LevelProperties.AirshipCrab.GetMode)
{
    protected override Taunt[] Taunts { get; } =
        [new(LevelProperties.AirshipCrab.States.Main, AirshipCrabScene.Art + "portrait.svg", "AirshipCrabQuote")];

    /// <summary>On the others he has no gems, and would never open.</summary>
    protected override Mode? OverrideDifficulty => Mode.Normal;
}
