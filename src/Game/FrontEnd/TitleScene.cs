/*
 * Yields the title as three plain objects: a camera tagged as the main one, the stage picture in
 * the Background layer, and the title picture.
 */
namespace Game;

/// <summary>The title hangs on strings over the stage.</summary>
public sealed class TitleScene() : Scene(nameof(Scenes.scene_title))
{
    protected override IEnumerable<SceneObject> Objects()
    {
        yield return new("Camera", tag: nameof(Tags.MainCamera)) { new Camera() };
        yield return new("Stage") { new SpriteRenderer { Sprite = new("FrontEnd/stage.svg"), SortingLayer = "Background" } };
        yield return new("Title") { new SpriteRenderer { Sprite = new("FrontEnd/title.svg") } };
    }
}
