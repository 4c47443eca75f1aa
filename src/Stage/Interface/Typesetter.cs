/*
 * Sets text in three steps that share the lists letters and lines. Read fills letters and works
 * out each advance before scaling, a break call fills lines and gives each letter its x, and Place
 * turns both into characters. Place needs the scale of the last break call, since x and line
 * widths are already scaled. A line runs from Begin up to but not including End; the blank or
 * break at End belongs to no line.
 */
using System.Numerics;

namespace Stage;

/// <summary>Puts the letters of one text into lines.</summary>
internal sealed class Typesetter
{
    private readonly List<Letter> letters = [];
    private readonly List<(int Begin, int End, float Width)> lines = [];

    public int Count => letters.Count;

    /// <summary>
    /// True if the last of two or more lines holds no blank and came about by lack of width; a word
    /// alone after a hard break doesn't count.
    /// </summary>
    private bool EndsInLoneWord => lines is [.., _, var last] && !letters[last.Begin - 1].IsBreak
        && letters[last.Begin..last.End].TrueForAll(static letter => !letter.IsBlank);

    public void Read(string text, LetterStyle style)
    {
        Markup.Read(text, style, letters);
        for (var i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            var next = i + 1 < letters.Count ? letters[i + 1] : letter;
            // Neighbours in one font and size are measured as a pair; before a picture, a break or
            // another style the letter is measured against a blank.
            var isPair = next is { Picture: null, IsBreak: false }
                && (next.Style.Font, next.Style.Size) == (letter.Style.Font, letter.Style.Size);
            letter.Advance = letter switch
            {
                { IsBreak: true } => 0,
                { Picture: { } picture } => picture.Size.X * letter.PictureScale,
                _ => letter.Style.Font.Advance(letter.Sign, isPair ? next.Sign : ' ') * letter.Style.Size * (letter.Look?.Scale ?? 1),
            };
            letters[i] = letter;
        }
    }

    /// <summary>Breaks lines at the width, if there is a blank to break them at, and tells how much room they take.</summary>
    public Vector2 Break(float scale, float width, float spacing)
    {
        lines.Clear();
        var (begin, blank, x) = (0, -1, 0f);
        for (var i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            letter.X = x;
            letters[i] = letter;
            x += letter.Advance * scale;
            if (letter.IsBreak)
                End(i, letter.X);
            else if (letter.IsBlank)
                blank = i;
            else if (x > width && blank >= begin)
            {
                // Goes back to the blank and lays what follows anew from x = 0. With letters 10
                // wide and a width of 45, "ab cde" overflows at d, so the first line ends at the
                // blank, 20 wide, and c starts the next.
                i = blank;
                End(i, letters[i].X);
            }
        }
        End(letters.Count, x);

        var size = Vector2.Zero;
        foreach (var line in lines)
            size = new(MathF.Max(size.X, line.Width), size.Y + Measure(line.Begin, line.End).Height * scale * spacing);
        return size;

        void End(int end, float lineWidth)
        {
            lines.Add((begin, end, lineWidth));
            (begin, x) = (end + 1, 0);
        }
    }

    /// <summary>The same, but no word is left alone on the last line if the lines above can spare it another.</summary>
    public Vector2 BreakEvenly(float scale, float width, float spacing)
    {
        var taken = Break(scale, width, spacing);
        var count = lines.Count;
        // Narrows from the widest line, not from the width allowed: 200 is tried at 190, then 180.
        // It gives up once a try changes the number of lines.
        for (var share = 0.95f; EndsInLoneWord && lines.Count == count && share > 0.6f; share -= 0.05f)
            if (Break(scale, taken.X * share, spacing) is var even && !EndsInLoneWord && lines.Count == count)
                return even;
        // The tries have overwritten lines and each letter's x, so the full width must be laid out
        // again.
        return Break(scale, width, spacing);
    }

    /// <param name="top">Where the first line begins.</param>
    public void Place(Character[] characters, float scale, float spacing, float outline, Rect area, float alignment, float top)
    {
        foreach (var (begin, end, width) in lines)
        {
            var (height, ascent) = Measure(begin, end);
            // Alignment shares out the spare room: a line of 200 in an area of 300 starts 50 in at
            // .5, flush left at 0.
            var (left, baseline) = (area.MinX + (area.Width - width) * alignment, top - ascent * scale);
            top -= height * scale * spacing;
            for (var i = begin; i < end; i++)
                characters[i] = Place(letters[i], new(left + letters[i].X, baseline), scale, outline);
            if (end < letters.Count)
                characters[end] = new() { Baseline = baseline };
        }
    }

    private static Character Place(in Letter letter, Vector2 at, float scale, float outline)
    {
        var character = new Character { Baseline = at.Y, Color = letter.Style.Color };
        if (letter.IsBlank)
            return character;
        var size = letter.Style.Size * scale * (letter.Look?.Scale ?? 1);
        if (letter.Picture is { } picture)
        {
            scale *= letter.PictureScale;
            at += new Vector2(-picture.Bounds.MinX * scale, letter.PictureBottom - picture.Bounds.MinY * scale);
            (character.Picture, character.Color) = (picture, Color.White);
        }
        else
        {
            scale = size / Font.PictureSize(size);
            character.Picture = letter.Style.Font.PictureOf(letter.Sign, size, 0);
            // The picture is scaled when it is placed, so the outline is divided by that scale to
            // come out as thick as asked.
            character.Outline = outline > 0 ? letter.Style.Font.PictureOf(letter.Sign, size, outline / scale) : null;
        }
        var bounds = character.Picture.Bounds;
        character.Corners = Corners.Of(Rect.Around(at + bounds.Center * scale, bounds.Size * scale));
        if (letter.Look is { } look)
        {
            character.Turn(look.Angle, character.Center);
            character.Move(new(0, look.Rise * size));
        }
        return character;
    }

    /// <summary>A line is as high as its highest letter; one without any is as high as its end.</summary>
    private (float Height, float Ascent) Measure(int begin, int end)
    {
        if (letters.Count == 0)
            return default;
        var (height, ascent) = (0f, 0f);
        // An empty line still looks at the letter at begin, the one that ends it. After a final
        // break there is none, and the last letter of the text sets the height.
        for (var i = begin; i < Math.Max(end, begin + 1) && i < letters.Count; i++)
            (height, ascent) = (MathF.Max(height, letters[i].Height), MathF.Max(ascent, letters[i].Ascent));
        return height > 0 ? (height, ascent) : (letters[^1].Height, letters[^1].Ascent);
    }
}
