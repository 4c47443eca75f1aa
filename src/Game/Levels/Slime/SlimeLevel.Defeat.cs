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

    private static readonly string[] Quotes =
    [
        "Thanks for dropping by. I do it all day!",
        "One lump or two? Today you got two.",
        "Rest in pieces, little sprouts. I know I do.",
    ];
}
