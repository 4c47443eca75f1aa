namespace Game;

/// <summary>An object that only shows a drawing, for those that are put together from several.</summary>
internal static class Prop
{
    /// <param name="only">Parts to show, with what hangs on them.</param>
    /// <param name="without">Parts to leave out.</param>
    public static SceneObject On(
        SpriteLayer layer, string drawing, float x = 0, float y = 0, float angle = 0, float scale = 1, int order = 0,
        string only = "all", string without = "") =>
        new(Path.GetFileNameWithoutExtension(drawing), x, y, angle: angle, scale: scale)
        {
            new Puppet(drawing, only, without) { SortingLayer = layer.ToString(), Order = order },
        };
}
