namespace Band;

/// <summary>One of the band: the instrument, where its player sits, and where the fader stands, in decibels.
/// Early is how many seconds ahead the player begins, as the tone takes a moment to speak.</summary>
internal sealed record Musician(
    string Name, int Program, float Pan, float Level, int Lowest, int Highest, float LowCut = 40, float HighCut = 12000, float Early = 0)
{
    public static readonly Musician[] All =
    [
        new("clarinet", 71, .3f, 0, 50, 91, 180, Early: .02f),
        new("trumpet", 59, -.3f, 4, 54, 84, 220, Early: .008f),
        new("trombone", 57, .3f, 2, 40, 72, 90, 7000, Early: .04f),
        new("piano", 1, -.1f, 5, 48, 100, 200, 9000),
        new("left", 1, -.1f, -3, 26, 72, 70, 6000),
        new("bass", 32, 0, 1.5f, 28, 55, 35, 5000),
        new("brushes", 40, .15f, 7.5f, 0, 127, 60),
        new("blocks", 40, -.25f, 1, 0, 127, 200),
    ];

    public bool IsDrummer => Program == 40;
    public bool IsPianist => Program == 1;
    public bool IsHorn => Program is 71 or 59 or 57;
}

/// <summary>A message to the synthesizer: when, in seconds, and its bytes without the channel.</summary>
internal readonly record struct Order(double Time, int Command, int First, int Second);
