namespace Stage;

/// <summary>
/// Hands whole sheets from one thread to another. Neither ever waits: the writer always has a sheet to fill, and the reader gets the
/// newest that is complete.
/// </summary>
internal sealed class Handover<T>(Func<T> make)
{
    private const int Fresh = 4;

    private readonly T[] sheets = [make(), make(), make()];
    private int writing;
    private int waiting = 1;
    private int reading = 2;

    /// <summary>The writer's sheet; what it holds is old.</summary>
    public T Next => sheets[writing];

    public void Publish() => writing = Interlocked.Exchange(ref waiting, writing | Fresh) & ~Fresh;

    public T Latest()
    {
        if ((Volatile.Read(ref waiting) & Fresh) != 0)
            reading = Interlocked.Exchange(ref waiting, reading) & ~Fresh;
        return sheets[reading];
    }
}
