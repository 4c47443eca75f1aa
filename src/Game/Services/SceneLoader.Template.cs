/*
 * Registers how to make the loader's object, once, before the class is first used.
 */
namespace Game;

public sealed partial class SceneLoader
{
    static SceneLoader() => Resources.Add(SCENE_LOADER_PATH, static () => new SceneObject("Scene_Loader") { new SceneLoader() });
}
