namespace Game;

/// <summary>Pink means parry, throughout the game.</summary>
public static class ParryPaint
{
    /// <summary>Paints an object and its children, but not those that answer to a touch for themselves, nor lights and shadows.</summary>
    public static void Show(SceneObject thing, bool pink)
    {
        foreach (var renderer in LooksOf(thing))
            renderer.Material = pink ? Material.Pink : Material.Normal;
    }

    /// <summary>All that is painted so.</summary>
    internal static IEnumerable<Renderer> LooksOf(SceneObject thing)
    {
        foreach (var renderer in thing.GetAll<Renderer>())
            if (renderer.Material == Material.Normal || renderer.Material == Material.Pink
                || renderer.Material == Material.Lit || renderer.Material == Material.LitPink)
                yield return renderer;
        foreach (var child in thing.Transform.Children)
            if (child.SceneObject.Get<AbstractCollidableObject>() is null or CollisionChild)
                foreach (var renderer in LooksOf(child.SceneObject))
                    yield return renderer;
    }
}
