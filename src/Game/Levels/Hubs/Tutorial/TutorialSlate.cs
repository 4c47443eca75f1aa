namespace Game;

/// <summary>A lesson in chalk, on a hanging slate: what to do, each player's own keys for it, and a word of advice.</summary>
internal static class TutorialSlate
{
    private const string Art = TutorialScene.Art + "slate.svg";
    private const float Height = 164, Frame = 22, Strings = 520;
    private const int Order = 20;

    private static readonly Color Chalk = Color.Hex("#fff8e6"), YellowChalk = Color.Hex("#f3d98a"), Twine = Color.Hex("#8a6a48");

    /// <param name="name">Its texts are "Lesson" + name, and that + "Hint".</param>
    /// <param name="keys">Buttons, and the signs between them: "Down + Jump". The four directions stand for the keys that move.</param>
    public static TutorialLesson Lesson(string name, string keys, float x, float y, float width = 340)
    {
        var words = keys.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var (one, two) = (Keys(words, PlayerId.PlayerOne, "brimble"), Keys(words, PlayerId.PlayerTwo, "tolvar"));
        var tick = new SceneObject("Tick", new RectTransform(width / 2 - 8, Height / 2 - 8), active: false) { new Image(new(Art, "tick")) };
        var slate = new SceneObject("Slate", new RectTransform(0, angle: name.Length % 3 - 1))
        {
            new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.Background), Order = Order },
            String(-width / 3),
            String(width / 3),
            new SceneObject("Board", new RectTransform(0, 0, width, Height)) { new Image(new(Art, "slate"), Frame) },
            LocalizationHelper.Label($"Lesson{name}", 0, 46, 29, Chalk),
            new SceneObject("Keys", new RectTransform(0, 1))
            {
                new HorizontalLayoutGroup { Spacing = 18, FitsContent = true },
                new TutorialSlateRow { widest = width - 2 * Frame },
                one,
                two,
            },
            LocalizationHelper.Label($"Lesson{name}Hint", 0, -45, 19, YellowChalk),
            tick,
        };
        var lesson = new TutorialLesson { slate = slate, tick = tick, forTwo = [two, one.Transform.Children[0].SceneObject] };
        return new SceneObject(name, x, y) { lesson, slate }.Get<TutorialLesson>()!;

        static SceneObject String(float x) => new("String", new RectTransform(x, Strings / 2, 3, Strings)) { new Image { Color = Twine } };
    }

    /// <summary>For what hangs on a string, which must not cross the writing.</summary>
    public static SceneObject Behind(string drawing) => Prop.On(SpriteLayer.Background, TutorialScene.Art + drawing, order: Order - 1);

    private static SceneObject Keys(string[] words, PlayerId player, string hat) => new(hat, new RectTransform())
    {
        new HorizontalLayoutGroup { Spacing = 6, FitsContent = true },
        new SceneObject("Hat", new RectTransform(0, 0, 32, 28))
        {
            new Image(new(Art, hat)), new LayoutElement { PreferredWidth = 32, PreferredHeight = 28 },
        },
        words.Select(word => word switch
        {
            "Left" => BrimbleGlyph.Template(BrimbleButton.MoveHorizontal, player, pull: -1),
            "Right" => BrimbleGlyph.Template(BrimbleButton.MoveHorizontal, player, pull: 1),
            "Down" => BrimbleGlyph.Template(BrimbleButton.MoveVertical, player, pull: -1),
            "Up" => BrimbleGlyph.Template(BrimbleButton.MoveVertical, player, pull: 1),
            "then" => LocalizationHelper.Label("LessonThen", size: 20, color: Chalk),
            _ when Enum.TryParse<BrimbleButton>(word, out var button) => BrimbleGlyph.Template(button, player),
            _ => new SceneObject(word, new RectTransform()) { new Text(word, 26) { Color = Chalk } },
        }),
    };
}

/// <summary>Keys may have long names, and two players twice as many: the row shrinks until the slate holds it.</summary>
public sealed class TutorialSlateRow : Component
{
    public float widest;

    protected override void EachFrameLate()
    {
        var scale = MathF.Min(1, widest / MathF.Max(1, ((RectTransform)Transform).SizeDelta.X));
        Transform.SetScale(scale, scale);
    }
}
