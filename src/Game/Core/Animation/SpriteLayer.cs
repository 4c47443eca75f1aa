namespace Game;

/// <summary>The layers on which pictures lie, from back to front; renderers name them.</summary>
public enum SpriteLayer
{
    Background,
    Default,
    Enemies,
    Player,
    Map,
    Projectiles,
    Effects,
    Foreground,
    UI,
    Loader,
    Top,
}

public static class SpriteLayerExtensions
{
    /// <param name="order">Without it, it keeps its own.</param>
    public static void PutOn(this Renderer look, SpriteLayer layer, int? order = null) =>
        (look.SortingLayer, look.Order) = (layer.ToString(), order ?? look.Order);
}
