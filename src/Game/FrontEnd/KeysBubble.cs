/*
 * Builds a picture with a row for each action, its keys on the left and the translated text on the
 * right, and a line on parrying below. The glyphs are made for the player given, so each sees his
 * own keys.
 */
namespace Game;

/// <summary>A hero tells the keys, which are others when two share the keyboard.</summary>
internal static class KeysBubble
{
    /// <summary>
    /// Six rows run from 124 down to -56, which keeps them above the last line at -104.
    /// </summary>
    private const float TopRow = 124, BetweenRows = 36, KeysEnd = 14, TextStart = 25;

    /// <summary>
    /// Text is both the row's object name and the key of its translation.
    /// </summary>
    private static readonly (string Text, BrimbleButton[] Buttons)[] Rows =
    [
        ("KeysMove", [BrimbleButton.MenuLeft, BrimbleButton.MenuRight]),
        ("KeysJump", [BrimbleButton.Jump]),
        ("KeysShoot", [BrimbleButton.Shoot]),
        ("KeysDash", [BrimbleButton.Dash]),
        ("KeysSuper", [BrimbleButton.Super]),
        ("KeysLock", [BrimbleButton.Lock]),
    ];

    public static SceneObject Template(PlayerId player, float x, float y) => new("Keys", new RectTransform(x, y))
    {
        new Image(new("FrontEnd/Art/keys.svg")),
        Rows.Select((row, i) => new SceneObject(row.Text, new RectTransform(0, TopRow - BetweenRows * i))
        {
            new SceneObject("Keys", new RectTransform(KeysEnd, pivot: Anchor.Right, scale: 0.8f))
            {
                // Pinned by its right end at 14, so more keys grow to the left and the texts stay
                // in line at 25.
                new HorizontalLayoutGroup { Spacing = 5, FitsContent = true },
                row.Buttons.Select(button => BrimbleGlyph.Template(button, player)),
            },
            LocalizationHelper.Label(row.Text, TextStart, size: 21, align: Anchor.Left),
        }),
        LocalizationHelper.Label("KeysParry", 0, -104, 22),
    };
}
