using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// Shows an entry of the table of texts. Names in braces are filled in: with what the code gives for them, or with another text of the
/// table.
/// </summary>
public sealed partial class LocalizationHelper : Component
{
    // A replacement may bring placeholders of its own, but not for ever.
    private const int MostPasses = 10;

    public TranslationElement? translationElement;
    public LocalizationSubtext[] subTranslations = [];

    // Without any of them, the text beside it.
    public Text? textComponent;
    public Image? imageComponent;
    public SpriteRenderer? spriteRendererComponent;

    // The text's own face, while the table's stands in for it.
    private Font? ownFont;

    public LocalizationHelper()
    {
    }

    public LocalizationHelper(string key) => translationElement = Localization.Find(key);

    /// <summary>A text of the table on an object of its own; its colour is that of ink.</summary>
    public static SceneObject Label(string key, float x = 0, float y = 0, float size = 28, Color? color = null, Vector2? align = null) =>
        new(key, new RectTransform(x, y))
        {
            new Text { Size = size, Color = color ?? PaperWord.Ink, Align = align ?? Anchor.Center },
            new LocalizationHelper(key),
        };

    public void ApplyTranslation(TranslationElement? translationElement, params LocalizationSubtext[] subTranslations)
    {
        (this.translationElement, this.subTranslations) = (translationElement, subTranslations);
        ApplyTranslation();
    }

    public void ApplyTranslation()
    {
        if (translationElement is null)
            return;
        var translation = translationElement.translation;
        if (textComponent is { } text)
        {
            text.Value = Fill(translation.SanitizedText());
            text.Enabled = text.Value != "";
            if (Localization.FontOf(translationElement) is { } font)
                (ownFont, text.Font) = (ownFont ?? text.Font ?? Font.Standard, font);
            else
                (text.Font, ownFont) = (ownFont ?? text.Font, null);
        }
        if (imageComponent is { } image)
        {
            image.Sprite = translation.image;
            image.Enabled = image.Sprite is not null;
        }
        if (spriteRendererComponent is { } renderer)
        {
            renderer.Sprite = translation.image;
            renderer.Enabled = renderer.Sprite is not null;
        }
    }

    protected override void WhenCreated()
    {
        if (imageComponent is null && spriteRendererComponent is null)
            textComponent ??= Get<Text>();
    }

    protected override void WhenEnabled() => ApplyTranslation();

    [GeneratedRegex("{([^{}]+)}")]
    private static partial Regex Placeholder();

    private static string Translate(string key, string otherwise) =>
        Localization.Translate(key).SanitizedText() is { Length: > 0 } text ? text : otherwise;

    private string Fill(string text)
    {
        for (var pass = 0; pass < MostPasses && Array.Exists(subTranslations, subtext => text.Contains(subtext.Placeholder)); pass++)
            foreach (var subtext in subTranslations)
                text = text.Replace(subtext.Placeholder, subtext.Text);
        return Placeholder().Replace(text, found => Translate(found.Groups[1].Value, otherwise: found.Value));
    }

    /// <summary>What to write for "{key}": the value itself, or the text that has it for its key.</summary>
    public readonly record struct LocalizationSubtext(string key, string value, bool dontTranslate = false)
    {
        internal string Placeholder => $"{{{key}}}";
        internal string Text => dontTranslate ? value : Translate(value, otherwise: value);
    }
}
