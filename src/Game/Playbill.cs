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

        SceneLoader.Prepare();

        SoundCheck.Watch();
        Scene.Add(
            new StartScene(),
            new SplashScene(),
            new TitleScene(),
            new SlimeScene());
    }
}
