/*
 * Counts whole UTC seconds since 1 January 1970, 08:00, not midnight.
 */
namespace Game;

public static class TimeUtils
{
    private static readonly DateTime Beginning = new(1970, 1, 1, 8, 0, 0, DateTimeKind.Utc);

    public static int GetCurrentSecond() => (int)(DateTime.UtcNow - Beginning).TotalSeconds;
}
