namespace Game;

/// <summary>Pink means parry, throughout the game.</summary>
public static class ParryPaint
{
    private static readonly List<Renderer> Found = [];

    /// <summary>Paints an object and its children, but not those that answer to a touch for themselves, nor lights and shadows.</summary>
    public static void Show(SceneObject thing, bool pink)
    {
        Collect(thing, Found);
        foreach (var renderer in Found)
            renderer.Material = pink ? Material.Pink : Material.Normal;
        Found.Clear();
    }

    internal static void Collect(SceneObject thing, List<Renderer> found)
    {
        foreach (var renderer in thing.GetAll<Renderer>())
            if (renderer.Material == Material.Normal || renderer.Material == Material.Pink
                || renderer.Material == Material.Lit || renderer.Material == Material.LitPink)
                found.Add(renderer);
        foreach (var child in thing.Transform.Children)
            if (child.SceneObject.Get<AbstractCollidableObject>() is null or CollisionChild)
                Collect(child.SceneObject, found);
    }
}
