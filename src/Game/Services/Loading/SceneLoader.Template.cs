using static Stage.StateNote;

namespace Game;

public sealed partial class SceneLoader
{
    private static readonly AnimatorScript FaderScript = new("Fader", triggers: "Black Iris_In Iris_Out")
    {
        { "Black", Clip.Once(0, Act.On<Iris>(static (iris, _) => iris.Opening = 0)) },
        { "Iris_In", Clip.Once(IRIS_TIME, Act.On<Iris>(static (iris, time) => iris.Opening = Opening(IRIS_TIME - time))) },
        { "Iris_Out", Clip.Once(IRIS_TIME, Act.On<Iris>(static (iris, time) => iris.Opening = Opening(time))) },
        { "any", On("Black", "Black"), On("Iris_In", "Iris_In"), On("Iris_Out", "Iris_Out") },
    };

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
                Hourglass(icon),
            },
        };
    }

    /// <summary>A peep at the players first, then the whole stage.</summary>
    private static float Opening(float time) => time < IRIS_TIME / 2
        ? EaseUtils.EaseOutBack(0, 1, time / IRIS_TIME * 2)
        : EaseUtils.EaseInOutSine(1, 2, time / IRIS_TIME * 2 - 1);

    /// <summary>A small slime is the sand.</summary>
    private static SceneObject Hourglass(CanvasGroup group)
    {
        const float phase = 0.25f, run = 4 * phase, turn = 0.4f;
        Sprite[] jelly = [.. Enumerable.Range(1, 4).Select(static i => Cut($"jelly-{i}"))];
        var script = new AnimatorScript("Loading icon", triggers: string.Join(' ', Enum.GetNames<Icon>()))
        {
            {
                "Hourglass",
                Clip.Loop(
                    run + turn,
                    Act.On<SpriteRenderer>("Jelly", (renderer, time) => Put(renderer, jelly[Math.Min(3, (int)(time / phase))])),
                    Glide.Tilt(time => EaseUtils.EaseInOutBack(0, 180, Math.Clamp((time - run) / turn, 0, 1))))
            },
            { "any", On(nameof(Icon.Hourglass), "Hourglass") },
        };
        return new("Icon", new RectTransform(-120, 120, anchor: Anchor.BottomRight, pivot: Anchor.Center))
        {
            group,
            new Animator(script),
            Layer("Glass", Cut("glass")),
            Layer("Jelly", jelly[0]),
            Layer("Shine", Cut("shine")),
            Layer("Frame", Cut("frame")),
        };

        static Sprite Cut(string piece) => new("Services/Loading/Art/hourglass.svg", piece);

        static SceneObject Layer(string name, Sprite sprite)
        {
            var renderer = new SpriteRenderer();
            var layer = new SceneObject(name) { renderer };
            Put(renderer, sprite);
            return layer;
        }

        static void Put(SpriteRenderer renderer, Sprite sprite)
        {
            renderer.Sprite = sprite;
            renderer.Transform.LocalPosition = new(sprite.Origin, 0);
        }
    }
}
