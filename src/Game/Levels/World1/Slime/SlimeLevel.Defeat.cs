namespace Game;

/// <summary>What the slime has to say to those who lost.</summary>
public sealed partial class SlimeLevel
{
    private static readonly Sprite[] Portraits =
    [
        new("Levels/World1/Slime/Art/portrait-small.svg"),
        new("Levels/World1/Slime/Art/portrait-big.svg"),
        new("Levels/World1/Slime/Art/portrait-tombstone.svg"),
    ];

    private static readonly string[] Quotes = ["SlimeQuoteSmall", "SlimeQuoteBig", "SlimeQuoteTombstone"];
}
