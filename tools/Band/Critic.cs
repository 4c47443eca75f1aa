/*
 * Reports on a tune in lines of text, from two sides. Read goes through the written notes musician
 * by musician, sums them up and names doubtful places, then has Clashes compare the leading voices
 * with each other. Listen measures the finished recording instead: its sections, its octaves and
 * the join between end and start. Both are iterators, so nothing is computed until the caller asks
 * for the lines.
 */
using Stage;

namespace Band;

/// <summary>Looks over the players' shoulders for what the ear would object to.</summary>
internal static class Critic
{
    public static IEnumerable<string> Read(Tune tune, Ensemble ensemble)
    {
        foreach (var musician in Musician.All.Where(musician => !musician.IsDrummer))
        {
            var notes = ensemble.Notes[musician];
            if (notes.Count == 0)
                continue;
            // Notes on the first and third beat of a bar: with four beats, a note at 6 gives 6 % 4
            // % 2 = 0 and counts, one at 5 gives 1 and doesn't.
            var strong = notes.Where(note => note.At % tune.Beats % 2 < .01).ToArray();
            var (lowest, highest) = (notes.Min(note => note.Pitch), notes.Max(note => note.Pitch));
            // Max keeps the division from being by zero when no note falls on a strong beat; the
            // share is then 0 %.
            yield return $"{musician.Name,-9} {notes.Count,5} notes  {Pitch.Name(lowest),3} to {Pitch.Name(highest),-3}"
                + $"  chord tones on strong beats {100f * strong.Count(note => Fits(note, ensemble)) / Math.Max(1, strong.Length):0} %"
                + (musician.IsHorn ? $"  moves by step {100f * notes.Zip(notes.Skip(1)).Count(IsStep) / notes.Count:0} %" : "");
            foreach (var note in notes.Where(note => note.Pitch < musician.Lowest || note.Pitch > musician.Highest))
                yield return $"  {Place(tune, note)}: {Pitch.Name(note.Pitch)} is out of reach";
            if (!musician.IsHorn)
                continue;
            foreach (var (note, next) in notes.Zip(notes.Skip(1)))
            {
                // A foreign note is excused if the next lies within two semitones and starts less
                // than half a beat after its end: an F held over C major may fall to E. The last
                // note has no successor and isn't judged.
                var resolves = Math.Abs(next.Pitch - note.Pitch) <= 2 && next.At - note.End < .5;
                if (note.Length >= .9 && !resolves && !Fits(note, ensemble))
                    yield return $"  {Place(tune, note)}: {Pitch.Name(note.Pitch)} hangs in the air over {ensemble.ChordOf(note).Sign}";
                // Up to an octave and a whole tone passes as a leap that can be played without
                // remark.
                if (Math.Abs(next.Pitch - note.Pitch) > 14)
                    yield return $"  {Place(tune, next)}: a leap from {Pitch.Name(note.Pitch)} to {Pitch.Name(next.Pitch)}";
            }
        }
        foreach (var clash in Clashes(tune, ensemble))
            yield return clash;
    }

    /// <summary>How loud each section is, how the sound is spread over the octaves, and whether the ring closes.</summary>
    public static IEnumerable<string> Listen(Tune tune, float[] left, float[] right)
    {
        // Samples in a bar: four beats at a tempo of 120 last two seconds.
        var bar = tune.Beats * 60 / tune.Tempo * Noise.Rate;
        var from = 0;
        yield return "sections  " + string.Join("  ", tune.Order.Select(section =>
        {
            // Counts bars and moves on while the end is worked out, after the start has used the
            // old value, so the sections must be visited once and in order. Min keeps the last one
            // inside the recording.
            var (start, end) = ((int)(from * bar), Math.Min(left.Length, (int)((from += section.Chords.Count) * bar)));
            return $"{section.Name} {Ear.Average(left[start..end], right[start..end]):0.0}";
        }));
        // Nine bands, each from hz to twice that, starting at 44 and ending with 11264. Each gets
        // filters of its own, so nothing carries over from the band before.
        yield return "octaves   " + string.Join("  ", Enumerable.Range(0, 9).Select(octave => 44 << octave).Select(hz =>
        {
            Resonance low = new(), high = new();
            return $"{hz} Hz {Ear.Decibels(MathF.Sqrt(left.Average(sample => MathF.Pow(high.Low(low.High(sample, hz), hz * 2), 2)))):0}";
        }));
        var seam = MathF.Abs(left[0] - left[^1]);
        // The step that 99 % of neighbouring samples stay within. Measured against it, a seam of 1
        // or less is no bigger than steps the tune makes anyway.
        var moves = left.Skip(1).Zip(left, (after, before) => MathF.Abs(after - before)).Order().ElementAt((int)(left.Length * .99f));
        var peak = Ear.Decibels(left.Concat(right).Max(MathF.Abs));
        yield return $"average {Ear.Average(left, right):0.0}  loudest {Ear.Loudest(left, right):0.0}  peak {peak:0.0} dB"
            + (tune.IsJingle ? "" : $"  seam {seam / moves:0.00} of a usual step");
    }

    // Two leading voices a semitone or its octaves apart, for long enough to hurt.
    private static IEnumerable<string> Clashes(Tune tune, Ensemble ensemble)
    {
        // Each pair is met once, as the second voice is taken from behind the first. A note from
        // beat 0 to 2 and one from 1 to 3 overlap by 1, which is over the .7 allowed; distances of
        // 1, 13 and 25 semitones are then reported.
        var leads = Musician.All.Where(musician => musician.IsHorn).ToArray();
        foreach (var (one, other) in leads.SelectMany((one, i) => leads[(i + 1)..].Select(other => (one, other))))
            foreach (var a in ensemble.Notes[one])
                foreach (var b in ensemble.Notes[other])
                    if (Math.Min(a.End, b.End) - Math.Max(a.At, b.At) > .7 && Math.Abs(a.Pitch - b.Pitch) is 1 or 13 or 25)
                        yield return $"{one.Name} and {other.Name} rub at {Place(tune, a)}: {Pitch.Name(a.Pitch)}, {Pitch.Name(b.Pitch)}";
    }

    // Leaps are hard to hum.
    private static bool IsStep((Note One, Note Other) move) => Math.Abs(move.One.Pitch - move.Other.Pitch) <= 2;

    /// <summary>
    /// A chord's tones lie between 0 and 11, so the octave is taken off the pitch first.
    /// </summary>
    private static bool Fits(Note note, Ensemble ensemble) => ensemble.ChordOf(note).Tones.Contains(note.Pitch % 12);

    private static string Place(Tune tune, Note note)
    {
        // The small addition keeps a note that rounding has put a hair before the bar line in the
        // bar it belongs to.
        var bar = (int)(note.At / tune.Beats + .001);
        foreach (var section in tune.Order)
        {
            if (bar < section.Chords.Count)
                return $"{section.Name} bar {bar + 1} beat {note.At % tune.Beats + 1:0.#}";
            // Each chord of a section stands for one bar: after a section of 8, bar index 9
            // becomes 1, the second bar of the next.
            bar -= section.Chords.Count;
        }
        // Reached by notes that start after the last section.
        return "?";
    }
}
