namespace Game;

/// <summary>The story between the fights.</summary>
public static class Cutscene
{
    /// <summary>Nothing has been told yet, so what follows the cutscene comes at once.</summary>
    public static void Load(
        Scenes scene, Scenes cutscene,
        SceneLoader.Transition transitionStart, SceneLoader.Transition transitionEnd, SceneLoader.Icon icon) =>
        SceneLoader.LoadScene(scene, transitionStart, transitionEnd, icon);
}
