namespace Game;

/// <summary>What the slime has to say to those who lost.</summary>
public sealed partial class SlimeLevel
{
    private static readonly Sprite[] Portraits =
    [
        new("Levels/Slime/portrait-small.svg"),
        new("Levels/Slime/portrait-big.svg"),
        new("Levels/Slime/portrait-tombstone.svg"),
    ];

    private static readonly string[] Quotes = ["SlimeQuoteSmall", "SlimeQuoteBig", "SlimeQuoteTombstone"];
}
