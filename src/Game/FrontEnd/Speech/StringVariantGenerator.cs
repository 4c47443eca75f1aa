/*
 * Swaps characters for their variants so that a repeated letter does not look the same each time.
 * Generate starts every CharacterGenerator at a random place, then walks the text and lets the one
 * for each character append its next variant, while tags pass unchanged. The generators are static
 * and keep their place, so two calls must not run at once.
 */
using System.Text;

namespace Game;

/// <summary>Sets a text as if by hand: each letter takes its cuts of <see cref="Fonts.Speech"/> in turn, and signs stand loosely.</summary>
public static class StringVariantGenerator
{
    private static readonly string[] Thin = ["["], Apart = ["[", "{", "[[", "{{"], Loose = ["[", "{", ""];

    private static readonly Dictionary<char, CharacterGenerator> characterGenerators = new(
        Fonts.LetterCuts.Select(static cuts => KeyValuePair.Create(cuts[0], new CharacterGenerator(cuts))))
    {
        ['-'] = new(":;", Thin, Thin),
        ['!'] = new("!1", Apart),
        ['~'] = new("~`", Apart),
        ['\''] = new("'\"", Loose, Loose),
        ['.'] = new(".>", Apart),
        [','] = new(",<", Loose, Loose),
        ['?'] = new("?/", Apart),
        [' '] = new("   ]  }"),
    };

    public static string Generate(string text)
    {
        foreach (var generator in characterGenerators.Values)
            generator.Shuffle();
        var set = new StringBuilder();
        var isInTag = false;
        foreach (var sign in text.Replace(" -", "-").Replace("- ", "-"))
        {
            // The walk reads the text and not the result, so a '<' appended as a variant of the
            // comma opens no tag.
            isInTag = (isInTag || sign == '<') && sign != '>';
            if (!isInTag && characterGenerators.TryGetValue(sign, out var generator))
                generator.AppendNext(set);
            else
                set.Append(sign);
        }
        return set.ToString();
    }

    private sealed class CharacterGenerator(string variants, string[]? randomPrefixes = null, string[]? randomSuffixes = null)
    {
        private int currentIndex;

        public void Shuffle() => currentIndex = Chance.Int(0, variants.Length);

        public void AppendNext(StringBuilder text)
        {
            // Stepping comes first, and the remainder keeps the index in range. From 0, "!1" gives
            // 1, then !, then 1 again.
            currentIndex = (currentIndex + 1) % variants.Length;
            text.Append(randomPrefixes?.RandomChoice()).Append(variants[currentIndex]).Append(randomSuffixes?.RandomChoice());
        }
    }
}
