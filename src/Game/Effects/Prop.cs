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

    /// <summary>A picture without joints, or one piece of it, for an object of one's own.</summary>
    public static SpriteRenderer Still(
        SpriteLayer layer, string picture, int order, string? piece = null, bool paper = true, float alpha = 1) => new()
    {
        Sprite = new(picture, piece, paper: paper), SortingLayer = layer.ToString(), Order = order, Color = Color.White.WithAlpha(alpha),
    };

    /// <summary>A puppet's shadow on what is behind it. As its child it acts along, and needs no pictures of its own.</summary>
    public static SceneObject Silhouette(SpriteLayer layer, string drawing, float x, float y, int order, string without = "") =>
        new("Shadow", x, y)
        {
            new Puppet(drawing, without: without)
            {
                SortingLayer = layer.ToString(), Order = order, Color = Color.Black.WithAlpha(0.3f), Shadow = 0,
            },
        };

    /// <summary>For what leaves the ground. Its owner keeps it down there.</summary>
    public static SceneObject Shadow(float size) =>
        new("Shadow", scale: size) { Still(SpriteLayer.Background, "Player/Shared/Art/shadow.svg", 100) };
}
