namespace Game;

/// <summary>Capitals and small letters. Nothing in the game asks for it yet.</summary>
public static class StringExtensions
{
    public static string UpperFirst(this string? str) => string.IsNullOrEmpty(str) ? "" : char.ToUpperInvariant(str[0]) + str[1..];

    public static string LowerFirst(this string? str) => string.IsNullOrEmpty(str) ? "" : char.ToLowerInvariant(str[0]) + str[1..];

    /// <summary>Words begin at the start and after a space, "/" or "_".</summary>
    public static string UppercaseWords(this string str) => string.Create(str.Length, str, (words, text) =>
    {
        for (var i = 0; i < text.Length; i++)
            words[i] = i == 0 || text[i - 1] is ' ' or '/' or '_' ? char.ToUpperInvariant(text[i]) : text[i];
    });
}
