using System.Globalization;
using System.Text.RegularExpressions;

namespace Band;

/// <summary>
/// A tune as it is written down. Every line is a part, every bar is shared evenly by its signs:
/// <c>C5 D E F</c> are four quarters, <c>C5 - E .</c> a half note, a quarter and a rest, <c>(C5 D E)</c> three in the time of one.
/// A bar names the octave of its first note; from there each note is the nearest one. % repeats a bar, = takes it from the section that
/// this one is like, with a number for several. A word instead of notes leaves the bars to the player.
/// </summary>
internal sealed partial class Tune
{
    private readonly Dictionary<string, Section> sections = [];

    public string Name { get; }
    public double Tempo { get; private set; } = 120;
    /// <summary>In a bar.</summary>
    public int Beats { get; private set; } = 4;
    /// <summary>How long the first of two eighths is.</summary>
    public double Swing { get; private set; } = .6;
    /// <summary>Semitones from how it is written to how it is played.</summary>
    public int Higher { get; private set; }
    /// <summary>Played once; all others run in a ring.</summary>
    public bool IsJingle { get; private set; }
    public List<Section> Order { get; } = [];

    public int Bars => Order.Sum(section => section.Chords.Count);
    public double Seconds => Bars * Beats * 60 / Tempo;

    public Tune(string file)
    {
        Name = Path.GetFileNameWithoutExtension(file);
        var order = "";
        Section? section = null;
        foreach (var (line, number) in File.ReadLines(file).Select((line, i) => (Comment().Replace(line, "").Trim(), i + 1)))
        {
            if (line == "")
                continue;
            try
            {
                var word = line.Split(' ')[0];
                var rest = line[word.Length..].Trim();
                if (word[0] == '[')
                    section = Begin(line.Trim('[', ']').Split(" like "));
                else if (section != null)
                    section.Write(word, rest);
                else if (word == "tempo")
                    Tempo = double.Parse(rest, CultureInfo.InvariantCulture);
                else if (word == "beats")
                    Beats = int.Parse(rest, CultureInfo.InvariantCulture);
                else if (word == "swing")
                    Swing = double.Parse(rest, CultureInfo.InvariantCulture);
                else if (word == "jingle")
                    IsJingle = true;
                else if (word == "higher")
                    Higher = int.Parse(rest, CultureInfo.InvariantCulture);
                else if (word == "play")
                    order += rest + " ";
                else
                    throw new FormatException($"what is {word}?");
            }
            catch (FormatException fault)
            {
                throw new FormatException($"{file}:{number}: {fault.Message}");
            }
        }
        foreach (var name in order.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Order.Add(sections.TryGetValue(name, out var found) ? found : throw new FormatException($"{file}: there is no section {name}"));
    }

    private Section Begin(string[] names) => sections[names[0]] = new(names[0], names.Length > 1 ? sections[names[1]] : null);

    [GeneratedRegex(";.*")]
    private static partial Regex Comment();
}
