using System.Collections.Concurrent;

namespace Stage;

/// <summary>Hands everybody who asks by the same name the same thing, for as long as anybody holds on to it.</summary>
internal sealed class Shelf<T>
    where T : class
{
    // A place is a few bytes and stays; there are only so many names.
    private readonly ConcurrentDictionary<string, WeakReference<T?>> places = [];

    public T Get(string name, Func<string, T> make)
    {
        var place = places.GetOrAdd(name, static _ => new(null));
        lock (place)
        {
            if (!place.TryGetTarget(out var thing))
                place.SetTarget(thing = make(name));
            return thing;
        }
    }
}
