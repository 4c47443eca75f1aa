namespace Game;

/// <summary>The time of day. Nothing in the game asks for it yet.</summary>
public static class TimeUtils
{
    private static readonly DateTime Beginning = new(1970, 1, 1, 8, 0, 0, DateTimeKind.Utc);

    public static int GetCurrentSecond() => (int)(DateTime.UtcNow - Beginning).TotalSeconds;
}
