using Game;
using Game.Tests;

namespace Tools;

/// <summary>What a scene builds, as it is before it comes to life.</summary>
internal static class Figures
{
    private static readonly Dictionary<string, List<Component>> Built = [];

    /// <summary>Who is drawn there: the classes of actors, and what else is posed by a script.</summary>
    public static IEnumerable<string> NamesIn(string scene) => In(scene)
        .Where(static component => component is AbstractCollidableObject or Animator && IsDrawn(component.SceneObject))
        .Select(static component => component is Animator ? component.SceneObject.Name : component.GetType().Name)
        .Distinct().Order(StringComparer.Ordinal);

    /// <exception cref="FormatException">There is none; the message says what there is.</exception>
    public static SceneObject Make(string word)
    {
        var (scene, name) = word.Split('/', 2) is [var first, var second] ? (first, second) : (word, "");
        var figure = In(scene).Where(component => component.GetType().Name == name).Select(static component => component.SceneObject)
            .Concat(In(scene).SelectMany(static component => WithThoseAbove(component.SceneObject)).Where(one => one.Name == name))
            .FirstOrDefault(IsDrawn)
            ?? throw new FormatException($"Nothing that is drawn in {scene} is called '{name}', only {string.Join(", ", NamesIn(scene))}.");

        // What it hangs on isn't there, nobody wakes it, and maps measure in larger units.
        figure.Transform.SetParent(null);
        figure.Active = true;
        if (Playbill.Find(scene).StartsWith("scene_map", StringComparison.Ordinal))
            figure.Transform.LocalScale /= Map.Unit;
        return figure;
    }

    private static IEnumerable<SceneObject> WithThoseAbove(SceneObject one)
    {
        for (var above = one.Transform; above is not null; above = above.Parent)
            yield return above.SceneObject;
    }

    private static bool IsDrawn(SceneObject one) => one.GetInChildren<Renderer>(inactiveToo: true) is not null;

    private static List<Component> In(string scene)
    {
        if (Built.Count == 0)
            Playbill.Post();
        var name = Playbill.Find(scene);
        if (!Built.TryGetValue(name, out var cast))
            Built[name] = cast = Wardrobe.Of(Scene.Find(name)!.Objects().SelectMany(static one => one.GetAllInChildren<Component>(true)));
        return cast;
    }
}
