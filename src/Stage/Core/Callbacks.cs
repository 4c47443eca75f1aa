/*
 * Compares, by reflection, where a component's class declares its stepped callbacks, and keeps the
 * answers by type. Threads may ask at the same time: two that meet at a new class may both build
 * an entry, but one is kept and returned to both.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>Which stepped callbacks a class overrides, found once per class, so that the others cost nothing.</summary>
internal sealed class Callbacks
{
    private static readonly ConcurrentDictionary<Type, Callbacks> Known = [];

    private readonly Type type;

    private Callbacks(Type type)
    {
        this.type = type;
        EachStep = Overrides(nameof(Component.EachStep));
        EachFrame = Overrides(nameof(Component.EachFrame));
        EachFrameLate = Overrides(nameof(Component.EachFrameLate));
        WhenSeen = Overrides(nameof(Component.WhenSeen));
    }

    public bool EachStep { get; }
    public bool EachFrame { get; }
    public bool EachFrameLate { get; }
    public bool WhenSeen { get; }

    public static Callbacks Of(Component component) => Known.GetOrAdd(component.GetType(), static type => new(type));

    /// <summary>
    /// GetMethod yields the most derived override, so one inherited from a class in between counts
    /// too.
    /// </summary>
    private bool Overrides(string method) => typeof(Component)
        != type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType;
}
