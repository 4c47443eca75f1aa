/*
 * Holds the bars of one section as text, by part. Write takes in lines and spells out the repeats;
 * the indexer completes a part when it is read, from its own bars, from the section it is like, or
 * with silence. The chords set the length, so a section needs them, its own or borrowed.
 */
using System.Text.RegularExpressions;

namespace Band;

/// <summary>Some bars of a tune: their chords, and what each part does in them.</summary>
internal sealed partial class Section(string name, Section? like)
{
    private readonly Dictionary<string, List<string>> parts = [];

    public string Name { get; } = name;

    public List<string> Chords => this["chords"];

    public IEnumerable<string> Parts => parts.Keys.Concat(like?.Parts ?? []).Distinct();

    /// <summary>The bars of a part. What nobody wrote is silence; a player's word holds until the end.</summary>
    public List<string> this[string part]
    {
        get
        {
            if (!parts.TryGetValue(part, out var bars))
                return like?[part] ?? [.. Chords.Select(_ => ".")];
            // The chords go out uncounted, as counting them would ask for the chords again without
            // end.
            if (part == "chords")
                return bars;
            // The added bars stay in the list, so a part should be fully written before it is
            // first read.
            while (bars.Count < Chords.Count && IsWord(bars[^1]))
                bars.Add(bars[^1]);
            return bars.Count == Chords.Count ? bars : throw new FormatException($"{Name}: {part} has {bars.Count} bars of {Chords.Count}");
        }
    }

    /// <summary>
    /// Three or more small letters and nothing else, so notes, rests and single drum letters don't
    /// count.
    /// </summary>
    public static bool IsWord(string bar) => Word().IsMatch(bar);

    public void Write(string part, string line)
    {
        if (!parts.TryGetValue(part, out var bars))
            parts[part] = bars = [];
        foreach (var bar in line.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var repeat = Repeat().Match(bar);
            var times = repeat.Success && repeat.Groups[2].Value is { Length: > 0 } number ? int.Parse(number) : 1;
            // "%3" adds the last bar three times, ".3" three silent ones, and "=3" the bars at the
            // same places in the section this one is like.
            for (var i = 0; i < times; i++)
                bars.Add(repeat.Groups[1].Value switch { "%" => bars[^1], "=" => like![part][bars.Count], "." => ".", _ => bar });
        }
    }

    [GeneratedRegex("^([%=.])([0-9]*)$")]
    private static partial Regex Repeat();

    [GeneratedRegex("^[a-z]{3,}$")]
    private static partial Regex Word();
}
