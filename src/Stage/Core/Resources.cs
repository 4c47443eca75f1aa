namespace Stage;

/// <summary>
/// Templates and other things that play asks for by path, made when first wanted and kept for the run. Scenes ask for them too while they
/// are built beside the game.
/// </summary>
public static class Resources
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, Func<object>> Makers = [];
    private static readonly Dictionary<string, object> Made = [];

    public static void Add(string path, Func<object> make)
    {
        lock (Gate)
        {
            Makers[path] = make;
            Made.Remove(path);
        }
    }

    public static T? Load<T>(string path)
        where T : class
    {
        lock (Gate)
        {
            if (!Made.TryGetValue(path, out var resource))
            {
                if (!Makers.TryGetValue(path, out var make))
                {
                    Log.Once(LogLevel.Error, $"There is no resource {path}");
                    return null;
                }
                Made.Add(path, resource = make());
            }
            return resource as T;
        }
    }
}
