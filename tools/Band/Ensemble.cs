/*
 * Turns a tune into a list of notes for each musician and one chord for each beat. The constructor
 * does the whole job in a fixed order: part names are checked, the chords of the sections are laid
 * end to end, then the musicians play in the order of Musician.All. Play needs the finished
 * chords, and Under reads the notes of the musician before, so neither can come earlier. A written
 * bar goes to Under, to the one Rhythm that the players share, or to the player's own Reader.
 */
namespace Band;

/// <summary>Gives every player the whole tune: what is written, and what a word leaves to them.</summary>
internal sealed class Ensemble
{
    private readonly Tune tune;
    private readonly Rhythm rhythm;

    public Dictionary<Musician, List<Note>> Notes { get; } = [];

    /// <summary>The chord on every beat.</summary>
    public List<Chord> Chords { get; } = [];

    public Ensemble(Tune tune)
    {
        (this.tune, rhythm) = (tune, new(tune));
        var known = Musician.All.Select(musician => musician.Name).Append("chords");
        foreach (var section in tune.Order)
            if (section.Parts.Except(known).FirstOrDefault() is { } stranger)
                throw new FormatException($"{section.Name}: nobody in the band plays {stranger}");
        foreach (var bar in tune.Order.SelectMany(section => section.Chords))
            Chords.AddRange(Read(bar));
        foreach (var musician in Musician.All)
            Notes[musician] = Play(musician);
    }

    /// <summary>A note held over the beat belongs to the chord that comes with it.</summary>
    public Chord ChordOf(Note note) => Chords[(int)(note.At + note.Length / 2) % Chords.Count];

    private IEnumerable<Chord> Read(string bar)
    {
        // The signs share the bar evenly: in 4 beats two signs last 2 beats each, while three are
        // refused. A "-" goes on with the chord before it in the bar.
        var signs = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (tune.Beats % signs.Length != 0)
            throw new FormatException($"{bar}: {signs.Length} chords can't share {tune.Beats} beats");
        Chord? last = null;
        foreach (var sign in signs)
        {
            last = sign == "-" ? last : Chord.Read(sign, tune.Higher);
            for (var beat = 0; beat < tune.Beats / signs.Length; beat++)
                yield return last!;
        }
    }

    private List<Note> Play(Musician musician)
    {
        // One reader serves the whole tune, so a note can be held over a bar line or into the next
        // section.
        var reader = new Reader(tune.Swing, musician.IsDrummer, tune.Higher);
        var at = 0;
        foreach (var section in tune.Order)
        {
            var bars = section[musician.Name];
            var end = at + bars.Count * tune.Beats;
            for (var i = 0; i < bars.Count; i++, at += tune.Beats)
            {
                // After the last bar the count wraps to 0, so the band can lead back into the
                // opening chord.
                var next = Chords[(at + tune.Beats) % Chords.Count];
                var bar = new Bar(at, [.. Chords.GetRange(at, tune.Beats)], next, i);
                try
                {
                    // AddRange runs the lazy iterators here, inside the try, so that their faults
                    // also get section, player and bar.
                    if (bars[i] == "under")
                        reader.Notes.AddRange(Under(musician, bar, end));
                    else if (Section.IsWord(bars[i]))
                        reader.Notes.AddRange(rhythm.Play(bars[i], bar));
                    else
                        reader.Read(bars[i], at, tune.Beats);
                }
                catch (FormatException fault)
                {
                    throw new FormatException($"{section.Name}, {musician.Name}, bar {i + 1}: {fault.Message}");
                }
            }
        }
        return reader.Notes;
    }

    /// <summary>The same line as the player before, a chord tone or two lower, or an octave more where that is too high.</summary>
    private IEnumerable<Note> Under(Musician musician, Bar bar, double end)
    {
        var leader = Musician.All[Array.IndexOf(Musician.All, musician) - 1];
        // The top is sought in the whole section, so that its bars drop by the same octaves. If
        // the leader reaches 90 and the limit is 84, 87 - 84 + 11 = 14, and 14 / 12 gives one
        // octave.
        var highest = Notes[leader].Where(note => note.At >= bar.At - bar.Index * tune.Beats && note.At < end).Max(note => note.Pitch) - 3;
        var octaves = Math.Max(0, (highest - musician.Highest + 11) / 12);
        var below = 4;
        foreach (var note in Notes[leader].Where(note => note.At >= bar.At && note.At < bar.End))
        {
            var chord = ChordOf(note);
            // Notes that only pass by are followed at the same distance.
            if (chord.Tones.Contains(note.Pitch % 12))
                below = chord.Tones.Select(tone => note.Pitch - Pitch.Near(tone, note.Pitch - 5)).Where(distance => distance >= 3).Min();
            yield return note with { Pitch = note.Pitch - below - 12 * octaves, Force = note.Force * .9f };
        }
    }
}
