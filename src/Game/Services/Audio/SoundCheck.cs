using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using System.Reflection.Emit;

namespace Game;

/// <summary>
/// Tells a developer of sounds that nobody will hear: it looks for the keys that the classes on stage play, and for the sounds that the
/// stage holds.
/// </summary>
internal static class SoundCheck
{
    private const BindingFlags All =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<(Module, int), ParameterInfo?> Parameters = [];

    [Conditional("DEBUG")]
    public static void Watch() => Scene.Loaded += static scene =>
    {
        foreach (var (type, key) in FindMissing(World.FindAll<Component>()))
            Log.Warning($"{type.Name} plays {key}, but no sound in {scene} has that key");
    };

    /// <summary>Of these components, and of the templates that they hold.</summary>
    public static IEnumerable<(Type Type, string Key)> FindMissing(IEnumerable<Component> cast)
    {
        var known = WithTemplates(cast);
        var held = known.OfType<AudioManagerComponent>().SelectMany(static player => player.sounds)
            .Select(static group => group.key.ToLowerInvariant()).ToHashSet();
        return known.Select(static component => component.GetType()).Distinct()
            .SelectMany(static type => KeysPlayedBy(type).Distinct().Select(key => (type, key)))
            .Where(played => !held.Contains(played.key));
    }

    public static List<Component> WithTemplates(IEnumerable<Component> cast)
    {
        var known = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var component in cast)
            Visit(component, known);
        return [.. known.OfType<Component>()];
    }

    /// <summary>The keys that stand in the code of a class, its bases and its routines.</summary>
    public static IEnumerable<string> KeysPlayedBy(Type? type)
    {
        if (type is null || type.Assembly == typeof(object).Assembly || type.Assembly == typeof(Component).Assembly)
            return [];
        return type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All)).SelectMany(KeysPlayedBy)
            .Concat(type.GetNestedTypes(All).SelectMany(KeysPlayedBy))
            .Concat(KeysPlayedBy(type.BaseType));
    }

    // A text or a number that is handed straight to a method called Play or so, as its key or its Sfx.
    private static IEnumerable<string> KeysPlayedBy(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var i = 5; i < code.Length - 4; i++)
        {
            if ((code[i] != OpCodes.Call.Value && code[i] != OpCodes.Callvirt.Value) || code[i + 4] is not (0x06 or 0x0a))
                continue;
            var parameter = Parameters.GetOrAdd((method.Module, BitConverter.ToInt32(code, i + 1)), Find);
            if (parameter?.ParameterType == typeof(Sfx) && Number(code, i) is { } number)
                yield return ((Sfx)number).ToString().ToLowerInvariant();
            else if (parameter is { Name: "key" } && code[i - 5] == OpCodes.Ldstr.Value && code[i - 1] == 0x70)
                yield return method.Module.ResolveString(BitConverter.ToInt32(code, i - 4)).ToLowerInvariant();
        }
    }

    // The token of a call just before may begin like a long number.
    private static int? Number(byte[] code, int end) =>
        code[end - 5] == OpCodes.Ldc_I4.Value && BitConverter.ToInt32(code, end - 4) is var large && Enum.IsDefined((Sfx)large) ? large
        : code[end - 2] == OpCodes.Ldc_I4_S.Value ? code[end - 1]
        : code[end - 1] - OpCodes.Ldc_I4_0.Value is >= 0 and <= 8 and var small ? small
        : null;

    // The bytes may only look like a call.
    private static ParameterInfo? Find((Module Module, int Token) method)
    {
        try
        {
            var called = method.Module.ResolveMethod(method.Token);
            var plays = called?.Name.StartsWith("Play", StringComparison.Ordinal) == true || called?.DeclaringType == typeof(Cues);
            return plays ? called!.GetParameters().LastOrDefault() : null;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    private static void Visit(object? value, HashSet<object> known)
    {
        switch (value)
        {
            case SceneObject sceneObject when known.Add(sceneObject):
                foreach (var component in sceneObject.GetAllInChildren<Component>(inactiveToo: true))
                    Visit(component, known);
                break;
            case Component component when known.Add(component):
                Visit(component.SceneObject, known);
                for (var type = component.GetType(); type != typeof(Component); type = type.BaseType!)
                    foreach (var field in type.GetFields(All).Where(static field => !field.IsStatic && !field.FieldType.IsPrimitive))
                        Visit(field.GetValue(component), known);
                break;
            case IEnumerable items and (Array or IList):
                foreach (var item in items)
                    Visit(item, known);
                break;
        }
    }
}
