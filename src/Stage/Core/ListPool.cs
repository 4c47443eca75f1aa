namespace Stage;

/// <summary>
/// Lists for what comes and goes all the time, like shots and sparks. Only for lists that nobody else holds: the next owner gets the
/// same one.
/// </summary>
internal static class ListPool<T>
{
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
        (idle ??= []).Push(list);
        list = null;
    }
}
