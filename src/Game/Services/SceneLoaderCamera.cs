namespace Game;

/// <summary>Shows the loader over everything else.</summary>
public sealed class SceneLoaderCamera : AbstractBrimbleCamera;
