namespace Game;

/// <summary>The stork hovers among her pinwheels while her babies hop down the deck. Shots beat her, or five parries.</summary>
public sealed class AirshipStorkLevel() : BossLevel<LevelProperties.AirshipStork>(Levels.AirshipStork, LevelProperties.AirshipStork.GetMode)
{
    protected override Taunt[] Taunts { get; } =
        [new(LevelProperties.AirshipStork.States.Main, AirshipStorkScene.Art + "portrait.svg", "AirshipStorkQuote")];

    /// <summary>On the others she would send nothing.</summary>
    protected override Mode? OverrideDifficulty => Mode.Normal;
}
