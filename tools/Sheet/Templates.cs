/*
 * Finds, by reflection, the game's static functions that can build a figure without arguments, and
 * calls them by name. The table is filled once, on first use of the class; Make looks a function
 * up there and returns the object it built.
 */
using System.Reflection;
using Stage;

namespace Tools;

/// <summary>Whatever static function of the game builds an object, or a component on one, and needs to be told nothing.</summary>
internal static class Templates
{
    /// <summary>
    /// Of overloads that qualify, only the first is kept, since they share one key. Lookup ignores
    /// case.
    /// </summary>
    private static readonly Dictionary<string, MethodInfo> Known = Assembly.Load("BrimbleAndTolvar").GetTypes()
        .SelectMany(static type => type.GetMethods(
            BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(static method => !method.IsSpecialName && !method.ContainsGenericParameters && !HandsOutWhatIsLive(method.Name)
            && (method.ReturnType == typeof(SceneObject) || method.ReturnType.IsAssignableTo(typeof(Component)))
            && method.GetParameters().All(static parameter => parameter.IsOptional))
        .DistinctBy(static method => $"{method.DeclaringType!.Name}.{method.Name}")
        .ToDictionary(static method => $"{method.DeclaringType!.Name}.{method.Name}", StringComparer.OrdinalIgnoreCase);

    /// <summary>Class.Function.</summary>
    public static IEnumerable<string> Names => Known.Keys.Order(StringComparer.Ordinal);

    /// <exception cref="FormatException">There is none.</exception>
    public static SceneObject Make(string name)
    {
        if (!Known.TryGetValue(name, out var function))
            throw new FormatException($"No static function {name} makes an object.");
        // Reflection doesn't fill in optional parameters by itself, so their defaults are passed
        // explicitly.
        var made = function.Invoke(null, [.. function.GetParameters().Select(static parameter => parameter.DefaultValue)]);
        // Three outcomes: the object itself, the object a returned component sits on, or a new
        // object around a component that has none.
        return made as SceneObject ?? ((Component)made!).SceneObject ?? new SceneObject(name) { (Component)made };
    }

    /// <summary>
    /// Goes by the name alone: CreateShot would be left out, MakeShot kept.
    /// </summary>
    private static bool HandsOutWhatIsLive(string name) =>
        name.StartsWith("Get", StringComparison.Ordinal) || name.StartsWith("Create", StringComparison.Ordinal);
}
