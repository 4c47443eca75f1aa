using System.Collections.Concurrent;

namespace Stage;

/// <summary>
/// Templates and other things that play asks for by path, made when first wanted and kept for the run. Scenes ask for them too while they
/// are built beside the game.
/// </summary>
public static class Resources
{
    private static readonly ConcurrentDictionary<string, Lazy<object>> Known = [];

    public static void Add(string path, Func<object> make) => Known[path] = new(() => Atlas.ForEveryScene(make));

    public static T? Load<T>(string path)
        where T : class
    {
        if (Known.TryGetValue(path, out var resource))
            return resource.Value as T;
        Log.Once(LogLevel.Error, $"There is no resource {path}");
        return null;
    }
}
