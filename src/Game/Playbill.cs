namespace Game;

/// <summary>All that the game can put on stage, and what holds in every scene.</summary>
public static class Playbill
{
    /// <summary>To be called on an empty stage, in a test as at the start of the game.</summary>
    public static void Post()
    {
        View.SortingLayers = Enum.GetNames<SpriteLayer>();

        int[] bounds = [(int)Layers.Bounds_Walls, (int)Layers.Bounds_Ceiling, (int)Layers.Bounds_Ground];
        foreach (var bound in bounds)
            LayerMatrix.Part(bound, [.. bounds, (int)Layers.ProjectileNoClip]);
        LayerMatrix.Part((int)Layers.Unshootable, (int)Layers.Projectile);

        Scene.Add([new StartScene(), new TitleScene(), .. OtherScenes()]);
    }

    /// <summary>The scene's full name: "slime" means scene_level_slime, and nothing the one that the game begins with.</summary>
    /// <exception cref="FormatException">There is none; the message says which there are.</exception>
    public static string Find(string? name) => name is null
        ? Scene.Names.First()
        : Scene.Names.FirstOrDefault(known => known == name || known == "scene_level_" + name)
            ?? Scene.Names.FirstOrDefault(known => known.EndsWith('_' + name, StringComparison.Ordinal))
            ?? throw new FormatException($"There is no scene {name}, only {string.Join(", ", Scene.Names)}.");

    /// <summary>A scene is on the bill by being there.</summary>
    private static IEnumerable<Scene> OtherScenes() => typeof(Playbill).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Scene)) && !type.IsAbstract && type.GetConstructor([]) is not null)
        .Except([typeof(StartScene), typeof(TitleScene)])
        .Select(static type => (Scene)Activator.CreateInstance(type)!)
        .OrderBy(static scene => scene.Name, StringComparer.Ordinal);
}
