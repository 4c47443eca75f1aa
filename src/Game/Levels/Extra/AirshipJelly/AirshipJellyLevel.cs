namespace Game;

/// <summary>The jelly runs up and down the deck, the faster the more she is hurt. Shots wear her down; six parries do it at once.</summary>
public sealed class AirshipJellyLevel() : BossLevel<LevelProperties.AirshipJelly>(Levels.AirshipJelly, LevelProperties.AirshipJelly.GetMode)
{
    public AirshipJellyLevelJelly jelly = null!;

    protected override Taunt[] Taunts { get; } = [new(AirshipJellyScene.Art + "portrait.svg", "AirshipJellyQuote")];

    /// <summary>On the others she would stand still.</summary>
    protected override Mode? OverrideDifficulty => Mode.Normal;

    protected override void OnLevelStart() => jelly.OnLevelStart();
}
