namespace Stage;

/// <summary>Work beside the game for which a new scene waits: pictures, sounds.</summary>
public static class Background
{
    private static int running;

    public static bool IsIdle => Volatile.Read(ref running) == 0;

    public static Task<T> Run<T>(Func<T> work)
    {
        Interlocked.Increment(ref running);
        return Task.Run(() =>
        {
            try
            {
                return work();
            }
            finally
            {
                Interlocked.Decrement(ref running);
            }
        });
    }
}
