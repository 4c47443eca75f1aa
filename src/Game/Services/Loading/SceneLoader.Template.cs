/*
 * Builds the loader's scene object in code: a canvas with the iris that covers the screen and the
 * waiting icon. The static constructor registers Template under SCENE_LOADER_PATH, where instance
 * and Prepare load it. The routines then set triggers on the Fader animator, whose clips move the
 * iris through Opening.
 */
using static Stage.StateNote;

namespace Game;

public sealed partial class SceneLoader
{
    /// <summary>
    /// Iris_In runs the curve of Iris_Out backwards. With an IRIS_TIME of 0.6, Iris_Out goes from 0
    /// through 1 at 0.3 s to 2 at 0.6 s, and Iris_In at 0.1 s shows Opening(0.5).
    /// </summary>
    private static readonly AnimatorScript FaderScript = new("Fader", triggers: "Black Iris_In Iris_Out")
    {
        // The first iris is called in the frame that makes it, and a clip here would be seen before it.
        { "Rest" },
        { "Black", Clip.Once(0, Act.On<Iris>(static (iris, _) => iris.Opening = 0)) },
        { "Iris_In", Clip.Once(IRIS_TIME, Act.On<Iris>(static (iris, time) => iris.Opening = Opening(IRIS_TIME - time))) },
        { "Iris_Out", Clip.Once(IRIS_TIME, Act.On<Iris>(static (iris, time) => iris.Opening = Opening(time))) },
        { "any", On("Black", "Black"), On("Iris_In", "Iris_In"), On("Iris_Out", "Iris_Out") },
    };

    /// <summary>
    /// Runs before the first use of a static member, so the path is known when instance asks for
    /// it.
    /// </summary>
    static SceneLoader() => Resources.Add(SCENE_LOADER_PATH, Template);

    private static SceneObject Template()
    {
        var fader = new Iris { Enabled = false };
        var icon = new CanvasGroup { Alpha = 0 };
        return new("Scene_Loader")
        {
            new SceneLoader { fader = fader, icon = icon },
            new SceneObject("Canvas", new RectTransform())
            {
                new Canvas { SortingLayer = nameof(SpriteLayer.Loader) },
                new SceneObject("Fader", RectTransform.Fill()) { fader, new Animator(FaderScript) },
                new SceneObject("Icon", new RectTransform(-120, 120, anchor: Anchor.BottomRight, pivot: Anchor.Center))
                {
                    icon, LoadingIcons.Make(Icon.Hourglass),
                },
            },
        };
    }

    /// <summary>A peep at the players first, then the whole stage.</summary>
    private static float Opening(float time) => time < IRIS_TIME / 2
        ? EaseUtils.EaseOutBack(0, 1, time / IRIS_TIME * 2)
        : EaseUtils.EaseInOutSine(1, 2, time / IRIS_TIME * 2 - 1);
}
