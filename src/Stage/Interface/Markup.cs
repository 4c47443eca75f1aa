/*
 * Turns a tagged text into a flat list of letters, each with the style in force where it stands.
 * Read goes through the text once and offers what follows a '<' to Follow, which changes the style
 * by reference, adds a picture or has Close restore an earlier style. Open is shared by all calls
 * and emptied at each start, so two reads must not overlap.
 */
using System.Globalization;
using System.Text;

namespace Stage;

/// <summary>
/// Reads a text and the tags in it: color=#rrggbb, size=30, font="Name", b, line-height=40, and sprite=0 for a picture.
/// What is no tag of these is shown as it is written.
/// </summary>
internal static class Markup
{
    private static readonly Stack<(string Tag, LetterStyle Before)> Open = [];

    public static void Read(string text, LetterStyle style, List<Letter> letters)
    {
        letters.Clear();
        Open.Clear();
        for (var i = 0; i < text.Length;)
        {
            // If Follow refuses, only the '<' becomes a letter and reading goes on behind it:
            // "<<b>" shows one '<' and still turns bold.
            if (text[i] == '<' && text.IndexOf('>', i) is var end and > 0 && Follow(text[(i + 1)..end], ref style, letters))
            {
                i = end + 1;
                continue;
            }
            // Half a surrogate pair gives the replacement sign and a length of 1, so the loop
            // still moves on.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var sign, out var length);
            if (sign.Value != '\r')
                letters.Add(style.Font.Looks.GetValueOrDefault(sign.Value) is { } look
                    ? new(look.Letter, style) { Look = look }
                    : new(sign.Value, style));
            i += length;
        }
    }

    private static bool Follow(string tag, ref LetterStyle style, List<Letter> letters)
    {
        if (tag.StartsWith('/'))
            return Close(tag[1..], ref style);
        var equals = tag.IndexOf('=');
        var name = equals < 0 ? tag : tag[..equals];
        var value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"', '\'');
        var isNumber = float.TryParse(value, CultureInfo.InvariantCulture, out var number);
        // An unknown font keeps the current one but still counts as a tag, so its closing tag is
        // found.
        LetterStyle? next = name switch
        {
            "b" => style with { Font = style.Font.Bold ?? style.Font },
            "color" when value is ['#', .. var digits] && digits.Length is 6 or 8 && digits.All(char.IsAsciiHexDigit) =>
                style with { Color = Color.Hex(value) },
            "size" when isNumber => style with { Size = number },
            "line-height" when isNumber => style with { LineHeight = number },
            "font" => style with { Font = Font.Find(value) ?? style.Font },
            _ => null,
        };
        if (next is not null)
        {
            Open.Push((name, style));
            style = next.Value;
            return true;
        }
        if (name != "sprite" || !isNumber)
            return false;
        letters.Add(new(0xfffc, style, Text.SpriteOf((int)number)));
        return true;
    }

    /// <summary>Ends the innermost tag of that name, and with it all that began since.</summary>
    private static bool Close(string name, ref LetterStyle style)
    {
        // Without this check the loop below would pop an empty stack and throw.
        if (!Open.Any(open => open.Tag == name))
            return false;
        string ended;
        // In "<b><size=30>x</b>" this pops size, then b, and leaves the style from before b.
        do
            (ended, style) = Open.Pop();
        while (ended != name);
        return true;
    }
}
