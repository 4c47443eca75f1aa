namespace Game;

/// <summary>The key or button that a player presses for something, as wide as its name.</summary>
public sealed class BrimbleGlyph : Component
{
    private const float Height = 40, Rim = 16;

    private static readonly Color BrimbleKey = Color.Hex("#c9e07a"), TolvarKey = Color.Hex("#ffb36b");

    public int inputPlayerId;
    public BrimbleButton button;

    /// <summary>For an axis, the end that is meant: -1 or 1.</summary>
    public int pull;
    public Text glyphText = null!;
    public float paddingText = 26;

    /// <summary>Both players are heard: as two, each key is in its player's colour, and one that both share shows once.</summary>
    public bool isShared;

    public float preferredWidth => MathF.Max(Height, glyphText.PreferredWidth + paddingText);

    public static SceneObject Template(BrimbleButton button, PlayerId player = PlayerId.PlayerOne, int pull = 0)
    {
        var text = new Text { Size = 19, Color = PaperWord.Ink };
        return new("Key", new RectTransform(0, 0, Height, Height))
        {
            new BrimbleGlyph { inputPlayerId = (int)player, button = button, pull = pull, glyphText = text },
            new LayoutElement { PreferredHeight = Height },
            new Image(new("FrontEnd/Art/key.svg"), Rim),
            new SceneObject("Name", new RectTransform(0, 2.5f)) { text },
        };
    }

    /// <summary>The keys of both players, where either may press.</summary>
    public static SceneObject[] ForAll(params BrimbleButton[] buttons)
    {
        SceneObject[] keys = [.. from player in PlayerManager.ids from button in buttons select Template(button, player)];
        foreach (var key in keys)
            key.Get<BrimbleGlyph>()!.isShared = true;
        return keys;
    }

    /// <summary>The key, and what it does.</summary>
    public static SceneObject Hint(BrimbleButton button, string textKey, PlayerId player = PlayerId.PlayerOne, Color? color = null) =>
        Hint([Template(button, player)], textKey, color);

    /// <summary>The same where any player may press.</summary>
    public static SceneObject HintForAll(BrimbleButton button, string textKey) => Hint(ForAll(button), textKey);

    public static SceneObject Hint(SceneObject[] keys, string textKey, Color? color = null) => new(textKey, new RectTransform())
    {
        new HorizontalLayoutGroup { Spacing = 12, FitsContent = true },
        keys,
        LocalizationHelper.Label(textKey, size: 24, color: color ?? PaperWord.Cream),
    };

    /// <summary>A row of one player's keys, under something of his.</summary>
    public static SceneObject Hints(PlayerId player, float y, params (BrimbleButton Button, string TextKey)[] keys) =>
        new("Keys", new RectTransform(0, y))
        {
            new HorizontalLayoutGroup { Spacing = 32, FitsContent = true }, keys.Select(key => Hint(key.Button, key.TextKey, player)),
        };

    /// <summary>A band of hints along the foot of the picture.</summary>
    public static SceneObject Strip(params SceneObject[] hints) => new("Hints", new RectTransform(0, -326))
    {
        new Puppet("FrontEnd/Art/hints.svg"),
        new SceneObject("Row", new RectTransform())
        {
            new HorizontalLayoutGroup { Spacing = 44, FitsContent = true, MostWidth = 840 }, hints,
        },
    };

    public void Init()
    {
        glyphText.Value = BrimbleInput.InputDisplayForButton(button, inputPlayerId, pull);
        Get<LayoutElement>()?.PreferredWidth = preferredWidth;
        (Transform as RectTransform)?.SizeDelta = new(preferredWidth, Height);
        if (isShared)
            Share();
    }

    private void Share()
    {
        var (isFirst, other) = (inputPlayerId == 0, BrimbleInput.InputDisplayForButton(button, 1 - inputPlayerId, pull));

        // Whoever has lost his gamepad has none.
        var areTwo = PlayerManager.Multiplayer && glyphText.Value != "" && other != "" && other != glyphText.Value;
        SceneObject.Active = isFirst || areTwo;
        Get<Image>()!.Color = !areTwo ? Color.White : isFirst ? BrimbleKey : TolvarKey;
    }

    /// <summary>Its first picture comes before its start. One that hides for want of a friend never starts, but has to hear of him.</summary>
    protected override void WhenCreated()
    {
        Init();
        PlayerManager.OnControlsChanged += Init;
    }

    /// <summary>In the very first scene the players may get their keys after it was created.</summary>
    protected override void WhenStarted() => Init();

    protected override void WhenDestroyed() => PlayerManager.OnControlsChanged -= Init;
}
