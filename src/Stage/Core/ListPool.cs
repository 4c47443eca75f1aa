namespace Stage;

/// <summary>
/// Lists for what comes and goes all the time, like shots and sparks. Only for lists that nobody else holds: the next owner gets the
/// same one.
/// </summary>
internal static class ListPool<T>
{
    // More than come and go within a scene. Those of whole scenes would pile up here, for each is built on a thread that has none idle.
    private const int MostIdle = 1000;

    // Scenes are also built beside the game.
    [ThreadStatic]
    private static Stack<List<T>>? idle;

    public static List<T> Rent() => idle is { Count: > 0 } ? idle.Pop() : [];

    /// <summary>Whoever gives one back forgets it, and rents another if it is needed after all.</summary>
    public static void Return(ref List<T>? list)
    {
        if (list is null)
            return;
        list.Clear();
        idle ??= [];
        if (idle.Count < MostIdle)
            idle.Push(list);
        list = null;
    }
}
