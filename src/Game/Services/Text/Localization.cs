using System.Globalization;

namespace Game;

/// <summary>
/// All texts that players read, by key. They stand in files named texts.csv, each beside the code that shows them and built into the
/// program: whoever adds a screen or a boss adds a line there. A language is one more column, and what it leaves out is shown in English.
/// </summary>
public static partial class Localization
{
    // Rows whose keys begin so name each language's face for their category, or without one for all.
    private const string FontKey = "Font_";

    private static readonly Dictionary<string, Font> faces = [];

    public static event Action? languageChanged;

    public enum Languages
    {
        English,
        French,
        Italian,
        German,
        Spanish,
        Japanese,
        Mandarin,
        Russian,
    }

    public static Languages language
    {
        get;
        set
        {
            field = value;
            languageChanged?.Invoke();
        }
    }

    internal static IReadOnlyList<TranslationElement> All => translationElements;

    private static List<TranslationElement> translationElements => field ??= Load();

    /// <param name="key">Or a number, which is taken as an id.</param>
    /// <returns>An empty one if there is none.</returns>
    public static Translation Translate(string key) =>
        int.TryParse(key, CultureInfo.InvariantCulture, out var id) ? Translate(id) : Translate(element => element.key == key);

    public static Translation Translate(int id) => Translate(element => element.id == id);

    public static TranslationElement? Find(string key) =>
        translationElements.Find(element => element.key == key) ?? Missing($"Localization Key not found : {key}");

    public static TranslationElement? Find(int id) =>
        translationElements.Find(element => element.id == id) ?? Missing($"Localization ID not found : {id}");

    /// <summary>The face that the table wants for a text in the present language; none leaves it to whoever shows it.</summary>
    public static Font? FontOf(TranslationElement element)
    {
        var file = element.translation.fontFile;
        if (file == "" && (DefaultFont(element.category) ?? DefaultFont(Categories.NoCategory)) is { } shared)
            file = shared;
        if (file == "")
            return null;
        return faces.TryGetValue(file, out var face) ? face : faces[file] = new(file);
    }

    private static string? DefaultFont(Categories category) => translationElements
        .Where(row => row.category == category && row.key.StartsWith(FontKey, StringComparison.Ordinal))
        .Select(static row => row.translations[(int)language].fontFile)
        .FirstOrDefault(static file => file != "");

    private static Translation Translate(Predicate<TranslationElement> isWanted) =>
        translationElements.FindLast(isWanted)?.translation ?? new();

    private static TranslationElement? Missing(string message)
    {
        Log.Warning(message);
        return null;
    }

    private static List<TranslationElement> Load()
    {
        var elements = new List<TranslationElement>();
        var game = typeof(Localization).Assembly;
        foreach (var name in game.GetManifestResourceNames().Where(static name => name.EndsWith("texts.csv")).Order(StringComparer.Ordinal))
            Read(name, game.GetManifestResourceStream(name)!, elements);
        return elements;
    }
}
