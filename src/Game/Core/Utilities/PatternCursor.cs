using System.Globalization;

namespace Game;

/// <summary>
/// Goes round and round a pattern text of the tuning, such as "560,D0.2,1-2-3,P". An empty text gives empty steps.
/// </summary>
public sealed class PatternCursor
{
    private PatternStep[] steps = [];
    private string? text;

    /// <summary>At the first step.</summary>
    public PatternCursor(string text = "") => Use(text);

    /// <summary>Of the step that <see cref="Next"/> gives.</summary>
    public int Index { get; set => field = Count == 0 ? 0 : (value % Count + Count) % Count; }

    public int Count => steps.Length;

    /// <summary>For going through it once.</summary>
    public IReadOnlyList<PatternStep> Steps => steps;

    /// <summary>What <see cref="Next"/> will give.</summary>
    public PatternStep Current => Count == 0 ? default : steps[Index];

    /// <summary>One of the texts by chance, at its first step.</summary>
    public static PatternCursor AtFirst(params string[] texts) => new(texts switch { [] => "", [var only] => only, _ => texts.GetRandom() });

    /// <summary>One of the texts by chance, at any of its steps.</summary>
    public static PatternCursor AtRandom(params string[] texts)
    {
        var cursor = AtFirst(texts);
        cursor.Index = Chance.Int(0, cursor.Count);
        return cursor;
    }

    /// <summary>As <see cref="AtRandom"/>, but at the end of a text it goes on with the next.</summary>
    public static PatternCursor ThroughAll(params string[] texts)
    {
        var first = Chance.Int(0, texts.Length);
        return new(string.Join(',', [.. texts[first..], .. texts[..first]])) { Index = AtRandom(texts[first..].Take(1).ToArray()).Index };
    }

    /// <summary>At any of the steps that begin with the letter; without one, at the first.</summary>
    public static PatternCursor AtRandomLetter(string text, char letter)
    {
        var cursor = new PatternCursor(text);
        int[] places = [.. Enumerable.Range(0, cursor.Count).Where(place => cursor.steps[place].Letter == letter)];
        cursor.Index = places.Length > 0 ? places.GetRandom() : 0;
        return cursor;
    }

    /// <summary>Goes on at the same place in the text of another phase; if that is too short, at its start.</summary>
    public PatternCursor Use(string text)
    {
        if (text == this.text)
            return this;
        this.text = text;
        var items = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        steps = Array.ConvertAll(items, static item => new PatternStep(item));
        Index = Index < Count ? Index : 0;
        return this;
    }

    /// <summary>Gives the current step and moves on.</summary>
    public PatternStep Next()
    {
        var step = Current;
        Index++;
        return step;
    }

    /// <summary>Moves past the waits that come now, once round at most.</summary>
    /// <returns>Their seconds together; none if no wait came.</returns>
    public float? TakeWaits()
    {
        float? seconds = null;
        for (var i = 0; i < Count && Current.IsWait; i++)
            seconds = (seconds ?? 0) + Next().Number;
        return seconds;
    }

    /// <summary>For texts that are settings: 'N' finds 5 in "S500,N5,100-220".</summary>
    public float NumberOf(char letter) => Array.Find(steps, step => step.Letter == letter).Number;
}

/// <summary>What stands between two commas: letters, a number, both ("A700", "D:0.5"), or a group of these ("1-2-3").</summary>
public readonly record struct PatternStep(string Text)
{
    public string Text { get => field ?? ""; } = Text;

    /// <summary>The first, as a capital; '\0' if it begins with none.</summary>
    public char Letter => Text is [var first, ..] && char.IsLetter(first) ? char.ToUpperInvariant(first) : '\0';

    /// <summary>What follows the letters; 0 if that is no number.</summary>
    public float Number => Value ?? 0;

    public int Int => (int)Number;

    public bool HasNumber => Value is not null;

    /// <summary>"D" and seconds. A "D" alone is a letter like any other.</summary>
    public bool IsWait => Letter == 'D' && HasNumber && !char.IsLetter(Text[1]);

    /// <summary>What "-" joins, or the step alone. The sign of a negative number joins nothing.</summary>
    public PatternStep[] Group
    {
        get
        {
            var group = new List<PatternStep>();
            for (int start = 0, i = 1; i <= Text.Length; i++)
                if (i == Text.Length || (Text[i] == '-' && i > start))
                {
                    group.Add(new(Text[start..i].Trim()));
                    start = i + 1;
                }
            return [.. group];
        }
    }

    private float? Value
    {
        get
        {
            var start = 0;
            while (start < Text.Length && (char.IsLetter(Text[start]) || Text[start] == ':'))
                start++;
            return float.TryParse(Text.AsSpan(start), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : null;
        }
    }

    public override string ToString() => Text;
}
