/*
 * Turns the text of a bar into notes with times in beats. Read starts a bar, Share divides its
 * time evenly among the signs and calls itself for groups in brackets, and Add and Hold write to
 * the list. The list lasts as long as the reader, so bars must be read in order.
 */
using System.Text.RegularExpressions;

namespace Band;

/// <summary>Reads one part's bars off the page.</summary>
internal sealed partial class Reader(double swing, bool ofDrums, int higher = 0)
{
    // Sticks and brushes, by the letter that asks for them.
    private static readonly Dictionary<char, int> Drums = new()
    {
        { 'b', 36 }, { 's', 38 }, { 'S', 39 }, { 'r', 40 }, { 'h', 44 }, { 'c', 55 }, { 'C', 49 }, { 'd', 51 }, { 't', 48 }, { 'T', 45 },
        { 'w', 77 }, { 'W', 76 }, { 'k', 31 }, { 'o', 56 }, { 'i', 80 }, { 'x', 85 },
    };

    private readonly List<Note> notes = [];
    private int last;

    /// <summary>
    /// This is the live list: the ensemble adds the rhythm's notes to it between bars, and a "-"
    /// can prolong those too.
    /// </summary>
    public List<Note> Notes => notes;

    public void Read(string bar, double at, double length)
    {
        // Forgets the octave, so the first tone of each bar must name its own.
        last = 0;
        Share(bar, at, length);
    }

    private void Share(string text, double at, double length)
    {
        // A group ends at the first closing bracket, so groups can't be nested.
        var signs = Sign().Matches(text).Select(sign => sign.Value).ToArray();
        var each = length / signs.Length;
        // Three in the time of two are even, two in the time of one are not.
        Func<double, double> time = signs.Length % 3 == 0 ? beat => beat : Swung;
        for (var i = 0; i < signs.Length; i++)
        {
            // Eight signs in four beats fall on half beats. With a swing of .6 the second starts
            // at .6, not at .5.
            var (from, to) = (time(at + i * each), time(at + (i + 1) * each));
            if (signs[i][0] == '(')
                Share(signs[i][1..^1], from, to - from);
            else if (signs[i] == "-")
                Hold(from, to);
            else if (signs[i] != ".")
                Add(signs[i], from, to);
        }
    }

    private void Add(string sign, double from, double to)
    {
        var parts = Tone().Match(sign);
        if (!parts.Success)
            throw new FormatException($"{sign} is no note");
        var marks = parts.Groups[2].Value;
        var force = marks.Contains('>') ? .95f : marks.Contains('?') ? .45f : .7f;
        foreach (var name in parts.Groups[1].Value.Split('+'))
        {
            // The shift comes after Find, so octaves are sought among the written pitches.
            var pitch = ofDrums ? Drums[name[0]] : Find(name) + higher;
            notes.Add(new(from, to - from, pitch, force, marks));
        }
    }

    // All notes that have lasted until now last on.
    private void Hold(double from, double to)
    {
        // Goes back from the newest note and stops at the first that ended earlier. After a rest
        // nothing is prolonged.
        for (var i = notes.Count - 1; i >= 0 && notes[i].End > from - .001; i--)
            notes[i] = notes[i] with { Length = to - notes[i].At };
    }

    private int Find(string name)
    {
        // A tone of 9 in octave 4 gives 12 * 5 + 9 = 69. Without a digit the tone goes near the
        // one before.
        var tone = Pitch.Class(name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7'));
        if (char.IsDigit(name[^1]))
            return last = 12 * (name[^1] - '0' + 1) + tone;
        return last > 0 ? last = Pitch.Near(tone, last) : throw new FormatException($"{name}: in which octave?");
    }

    private double Swung(double beat)
    {
        // The small addition keeps a beat of 1.99999 from counting as the end of beat 1. The first
        // half of a beat is stretched to the swing and the second gets the rest: at .6, .25
        // becomes .3 and .75 becomes .8.
        var (whole, part) = (Math.Floor(beat + .0001), beat - Math.Floor(beat + .0001));
        return whole + (part < .5 ? part * 2 * swing : swing + (part - .5) * 2 * (1 - swing));
    }

    [GeneratedRegex(@"\([^)]*\)|\S+")]
    private static partial Regex Sign();

    [GeneratedRegex(@"^([A-G][#b]?[0-7]?(?:\+[A-G][#b]?[0-7]?)*|[a-zA-Z](?:\+[a-zA-Z])*)([>?!/\\_~]*)$")]
    private static partial Regex Tone();
}
