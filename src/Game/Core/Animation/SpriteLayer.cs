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
