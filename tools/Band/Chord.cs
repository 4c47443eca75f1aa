using System.Text.RegularExpressions;

namespace Band;

/// <summary>A chord by its usual sign: "Bb6", "G7", "Cm7/G", "F#dim".</summary>
internal sealed record Chord(string Sign, int Root, int Bass, int[] Tones)
{
    // Steps above the root: the notes that the sign asks for, the most telling ones first.
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        { "", [4, 7, 0] }, { "6", [4, 9, 7, 0] }, { "maj7", [4, 11, 7, 0] }, { "7", [4, 10, 7, 0] }, { "9", [4, 10, 2, 7, 0] },
        { "13", [4, 10, 9, 0] }, { "7b9", [4, 10, 1, 7, 0] }, { "7+", [4, 10, 8, 0] }, { "+", [4, 8, 0] }, { "sus", [5, 10, 7, 0] },
        { "m", [3, 7, 0] }, { "m6", [3, 9, 7, 0] }, { "m7", [3, 10, 7, 0] }, { "m7b5", [3, 10, 6, 0] }, { "mmaj7", [3, 11, 7, 0] },
        { "dim", [3, 6, 9, 0] },
    };

    /// <summary>Where the bass goes on the third beat.</summary>
    public int Fifth => Tones.OrderBy(tone => Math.Abs((tone - Root + 12) % 12 - 7)).First();

    /// <param name="higher">Semitones.</param>
    public static Chord Read(string sign, int higher)
    {
        var parts = Regex.Match(sign, "^([A-G][#b]?)([^/]*)(/([A-G][#b]?))?$");
        if (!parts.Success || !Kinds.TryGetValue(parts.Groups[2].Value, out var steps))
            throw new FormatException($"{sign} is no chord");
        var root = Note(parts.Groups[1].Value);
        var bass = parts.Groups[4].Success ? Note(parts.Groups[4].Value) : root;
        return new(sign, root, bass, [.. steps.Select(step => (root + step) % 12)]);

        int Note(string name) => (Pitch.Class(name) + higher + 12) % 12;
    }

    /// <summary>The three most telling notes, each as near to the last voicing as it can be.</summary>
    public int[] Voice(int[] last, int low, int high)
    {
        var middle = last.Length > 0 ? last.Average() : (low + high) / 2f;
        var tones = Tones.Take(3).ToArray();
        var inversions =
            from start in Enumerable.Range(low, 12)
            where tones.Contains(start % 12)
            select tones.Select(tone => start + (tone - start % 12 + 12) % 12).Order().ToArray();
        return inversions
            .SelectMany(voicing => (int[][])[voicing, [.. voicing.Select(note => note + 12)]])
            .Where(voicing => voicing[^1] <= high)
            .MinBy(voicing => Math.Abs(voicing.Average() - middle))!;
    }
}

/// <summary>Notes as numbers: 60 is the C in the middle of the piano.</summary>
internal static class Pitch
{
    private static readonly string[] Names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    public static int Class(string name) =>
        ("C D EF G A B".IndexOf(name[0]) + (name.Length > 1 ? name[1] == '#' ? 1 : 11 : 0)) % 12;

    public static string Name(int pitch) => $"{Names[pitch % 12]}{pitch / 12 - 1}";

    /// <summary>The note of that name that lies nearest.</summary>
    public static int Near(int tone, double pitch) => tone + 12 * (int)Math.Round((pitch - tone) / 12);
}
