using System.Globalization;

namespace Game;

/// <summary>A letter cut from paper, with the accent that is pinned to it. Its middle is at 0, and it stands on 0.</summary>
internal sealed class PaperLetter
{
    public const float Height = 100;

    private static readonly Lazy<Drawing> Alphabet = new(LoadAlphabet);
    private static readonly Lazy<Dictionary<char, (char Letter, Piece Accent)>> Accented = new(ReadAccents);

    // Written with other letters.
    private static readonly string[] Spellings =
        ["ßSS", "ẞSS", "ĲIJ", "ŉ'N", "ıI", "ſS", "ĸK", "ĿL·", "’'", "“\"", "”\"", "„\"", "–-", "—-", "…..."];

    private PaperLetter(Piece shape, Piece? accent = null)
    {
        var bounds = shape.Bounds();
        (Width, Svg) = (bounds.Width, Path(shape, -bounds.MidX, 0, 1));
        if (accent is null)
            return;

        // An accent above or below presses the letter together, so that a word keeps its height.
        var mark = accent.Bounds();
        var (top, bottom) = (mark.MidY < -0.9f * Height ? -mark.Bottom : Height, mark.MidY > -0.1f * Height ? mark.Top : 0);
        var aside = (float.Parse(accent["data-x"] ?? "0.5", CultureInfo.InvariantCulture) - 0.5f) * bounds.Width;
        Width = MathF.Max(Width, 2 * MathF.Max(mark.Right + aside, -mark.Left - aside));
        Svg = Path(shape, -bounds.MidX, bottom, (top + bottom) / Height) + Path(accent, aside, 0, 1);
    }

    public float Width { get; }

    public string Svg { get; }

    /// <summary>In capitals, and with the letters that there are.</summary>
    public static string Spell(string text)
    {
        text = text.ToUpperInvariant();
        foreach (var spelling in Spellings)
            text = text.Replace(spelling[..1], spelling[1..], StringComparison.Ordinal);
        return text;
    }

    public static PaperLetter Find(char letter)
    {
        if (Alphabet.Value.Find($"{letter}") is { } shape)
            return new(shape);
        if (Accented.Value.TryGetValue(letter, out var parts))
            return new(Alphabet.Value.Find($"{parts.Letter}")!, parts.Accent);
        Log.Once(LogLevel.Warning, $"No {letter} was cut from paper yet");
        return new(Alphabet.Value.Find("missing")!);
    }

    /// <summary>Without the file, words are rows of blank paper.</summary>
    private static Drawing LoadAlphabet()
    {
        try
        {
            return Drawing.Load("Lettering/letters.svg");
        }
        catch (Exception fault)
        {
            Log.Error($"The paper letters can't be shown: {fault.Message}");
            return Drawing.Parse("<svg><path id='missing' d='M0 -100 H56 V0 H0 Z'/></svg>");
        }
    }

    private static string Path(Piece piece, float x, float y, float height) =>
        FormattableString.Invariant($"<path transform='translate({x} {y}) scale(1 {height})' d='{piece["d"]}'/>");

    private static Dictionary<char, (char Letter, Piece Accent)> ReadAccents() =>
        Alphabet.Value.Root.Children
            .SelectMany(static accent => (accent["data-on"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(pair => (Pair: pair, Accent: accent)))
            .ToDictionary(static entry => entry.Pair[1], static entry => (entry.Pair[0], entry.Accent));
}
