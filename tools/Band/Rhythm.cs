/*
 * Makes notes from a word and a bar's chords. Play picks a method for the word; bass and chord
 * words work out pitches themselves, while drum words hand a text pattern to a Reader. The last
 * bass note, the last voicings and the dice are kept between calls, so each bar builds on the one
 * before and the order of calls changes the result. Most methods are iterators, which move this
 * state only while their notes are being read.
 */
namespace Band;

/// <summary>What the rhythm section plays when it only gets the chords and a word.</summary>
internal sealed class Rhythm(Tune tune)
{
    /// <summary>
    /// The number of signs sets the pace. In four beats, eight signs are half beats that swing,
    /// while six are two thirds of a beat each and stay even.
    /// </summary>
    private static readonly string[] Fills =
    [
        "r . s . s? s s s", "r . s . (s s? s?) S", "r s? s . S . S s?", "s s? S s s? S s s?", "r . w . W w W .",
    ];
    private static readonly string[] LongFills =
    [
        "S (s s? s?) S (s s? s?)", "s s s? S . t T .", "S . s? s? (s s s) (t t T)", "w W w W (s s s) S+b>",
    ];

    /// <summary>
    /// Seeded with the tune's length, so the same tune draws the same choices on each run. One draw
    /// more or less shifts all that follow.
    /// </summary>
    private readonly Random dice = new(tune.Bars);
    private int[] left = [];
    private int[] right = [];
    /// <summary>
    /// The last bass pitch, shared by stride and the bass words, even when different players ask
    /// for them.
    /// </summary>
    private int low = 40;
    private int guide = 54;

    /// <summary>
    /// Beats in the patterns count from 0 and look up the chord of that beat, so a word needs a bar
    /// long enough: "chop" four beats, "pah" three, "skip" seven.
    /// </summary>
    public IEnumerable<Note> Play(string word, Bar bar) => word switch
    {
        "stride" => Stride(bar),
        "chop" => Hits(bar, "1 3", .35, 53, 70),
        "pah" => Hits(bar, "1 2", .45, 53, 70),
        "oom" => Oom(bar),
        "lilt" => [.. Oom(bar), .. Hits(bar, "1 2", .45, 53, 70)],
        "waltz" => Brushes(bar, bar.Closes(4) ? "b+r (s s?) (s S)" : "b+r s+h s?", fills: false),
        "limp" => Limp(bar),
        "skip" => Hits(bar, "1 3 5 6", .6, 53, 70),
        "seven" => Brushes(bar, bar.Closes(4) ? "b+T s? t s? (s s) t T" : "b+r s? s+h s? b+r s? s", fills: false),
        "comp" => Comp(bar),
        "stabs" => Hits(bar, bar.Index % 2 == 0 ? "0 1.5" : "1.5 2.5", .3, 62, 80),
        "stops" => Hits(bar, "0", .3, 55, 74),
        "marcato" => Hits(bar, bar.Index % 2 == 0 ? "0 1 2 3" : "0 1.5 2 3", .3, 55, 72),
        "habanera" => Habanera(bar),
        "two" => Two(bar),
        "walk" => Walk(bar),
        "ones" => [new(bar.At, .6, low = Pitch.Near(bar.Chords[0].Bass, 35), .85f)],
        "pads" => Pads(bar),
        "swing" => Brushes(bar, "b+r . s+h s? r . s+h s?"),
        "train" => Brushes(bar, "b+s s? S+h s? b+s s? S+h s?"),
        "hats" => Brushes(bar, "b+d . d+h d? d . d+h d?"),
        "march" => Brushes(bar, "b . s s? b . s ."),
        "hits" => Brushes(bar, "b+S . . .", fills: false),
        "clop" => Brushes(bar, bar.Index % 4 < 3 ? "W . w . W . w W?" : "W . w W? . w W .", fills: false),
        _ => throw new FormatException($"nobody knows how to play {word}"),
    };

    /// <summary>Bass and chord in turn; the end of a phrase climbs through the chord, in octaves.</summary>
    private IEnumerable<Note> Stride(Bar bar)
    {
        // Climbs only if one chord fills the bar. Beats 1 and 2 then aim 3 and 6 semitones above
        // the low note, which itself stays where it is.
        var climbs = bar.Closes(4) && bar.Chords.Distinct().Count() == 1;
        for (var beat = 0; beat < bar.Chords.Length; beat++)
        {
            var chord = bar.Chords[beat];
            if (climbs && beat is 1 or 2)
            {
                var step = Pitch.Near(beat == 1 ? chord.Tones[0] : chord.Fifth, low + 3 * beat);
                yield return new(bar.At + beat, .8, step, .65f);
                yield return new(bar.At + beat, .8, step + 12, .55f);
            }
            else if (beat % 2 == 0)
            {
                // Beat 0 always counts as a change, so a bar opens on the chord's bass near 41. In
                // a four-beat bar on one chord, beat 2 then takes the fifth.
                low = Pitch.Near(bar.Changes(beat) ? chord.Bass : chord.Fifth, beat == 0 ? 41 : low);
                yield return new(bar.At + beat, .8, low, .75f);
                if (beat == 0)
                    yield return new(bar.At, .8, low + 12, .5f);
            }
            else
            {
                // The last voicing is handed back in, with the range the new one is meant for.
                left = chord.Voice(left, 50, 67);
                foreach (var note in left)
                    yield return new(bar.At + beat, .4, note, .55f);
            }
        }
    }

    private IEnumerable<Note> Comp(Bar bar) =>
        Hits(bar, ((string[])["0 1.5", "1.5 3", "0.5 2", "1 2.5", "0 1.5 3.5"])[dice.Next(5)], .5, 60, 77);

    private IEnumerable<Note> Hits(Bar bar, string beats, double length, int lowest, int highest)
    {
        // Read with the invariant culture, or "1.5" would mean something else where the comma
        // parts the decimals.
        foreach (var beat in beats.Split(' ').Select(text => double.Parse(text, System.Globalization.CultureInfo.InvariantCulture)))
        {
            right = bar.Chords[(int)beat].Voice(right, lowest, highest);
            // Any fraction stands for the off-beat: with a swing of .6, "1.5" sounds at 1.6.
            var at = bar.At + (int)beat + (beat % 1 > 0 ? tune.Swing : 0);
            foreach (var note in right)
                yield return new(at, length, note, .5f);
        }
    }

    private IEnumerable<Note> Two(Bar bar)
    {
        for (var beat = 0; beat < bar.Chords.Length; beat += 2)
        {
            var chord = bar.Chords[beat];
            // Later notes aim just below the last one, so the line tends downwards; below 28 it is
            // lifted an octave.
            low = Pitch.Near(bar.Changes(beat) ? chord.Bass : chord.Fifth, beat == 0 ? 36 : low - 1);
            low = low < 28 ? low + 12 : low;
            // Two times in three, a new root in the next bar gets a leading note on beat 3, and
            // the note on beat 2 is shortened to make room. The dice are thrown only if the root
            // does change.
            var leads = beat == 2 && bar.Next.Root != chord.Root && dice.Next(3) > 0;
            yield return new(bar.At + beat, leads ? .95 : 1.7, low, .8f);
            if (leads)
                yield return new(bar.At + 3, .9, Lead(chord, bar.Next.Bass), .65f);
        }
    }

    /// <summary>One note a bar: the root, and the fifth in every second bar of a chord that stays.</summary>
    private IEnumerable<Note> Oom(Bar bar)
    {
        var chord = bar.Chords[0];
        // The fifth comes only if the last low note was this chord's bass. After a change of chord
        // an odd bar therefore starts on the bass as well.
        var stays = bar.Index % 2 == 1 && low % 12 == chord.Bass % 12;
        yield return new(bar.At, 1.3, low = Pitch.Near(stays ? chord.Fifth : chord.Bass, 36), .85f);
    }

    /// <summary>Seven as two, two and three: short, short, long.</summary>
    private static IEnumerable<Note> Limp(Bar bar)
    {
        var root = Pitch.Near(bar.Chords[0].Bass, 36);
        yield return new(bar.At, 1.6, root, .85f);
        yield return new(bar.At + 2, 1.4, Pitch.Near(bar.Chords[2].Fifth, root + 7), .65f);
        // Every second bar aims an octave higher here.
        yield return new(bar.At + 4, 2.5, Pitch.Near(bar.Chords[4].Bass, root + bar.Index % 2 * 12), .8f);
    }

    /// <summary>Long, short, and two even steps.</summary>
    private static IEnumerable<Note> Habanera(Bar bar)
    {
        var root = Pitch.Near(bar.Chords[0].Bass, 36);
        yield return new(bar.At, 1.3, root, .85f);
        // Placed without the tune's swing, so this note stays exactly halfway between the beats.
        yield return new(bar.At + 1.5, .4, Pitch.Near(bar.Chords[1].Fifth, root + 7), .65f);
        yield return new(bar.At + 2, .6, Pitch.Near(bar.Chords[2].Bass, root + 10), .8f);
        yield return new(bar.At + 3, .6, Pitch.Near(bar.Chords[3].Fifth, root + 7), .7f);
    }

    private IEnumerable<Note> Walk(Bar bar)
    {
        for (var beat = 0; beat < bar.Chords.Length; beat++)
        {
            var chord = bar.Chords[beat];
            // A new chord gets its bass, sought halfway between the last note and 37 but not
            // around less than 34: from 45 the target is 41. The beat before a new root leads into
            // it. Other beats take a random chord tone, upwards from below 38 and downwards
            // otherwise, never the same note twice.
            if (bar.Changes(beat))
                low = Pitch.Near(chord.Bass, Math.Max(34, (low + 37) / 2));
            else if (bar.After(beat).Root != chord.Root)
                low = Lead(chord, bar.After(beat).Bass);
            else
                low = chord.Tones.Select(tone => Pitch.Near(tone, low + (low < 38 ? 4 : -4)))
                    .Where(note => note != low && note >= 28).MinBy(_ => dice.Next());
            yield return new(bar.At + beat, .92, low, beat % 2 == 0 ? .8f : .7f);
        }
    }

    // From a step above or below, or from its fifth, as long as that doesn't grind against the chord.
    private int Lead(Chord chord, int tone)
    {
        var to = Pitch.Near(tone, Math.Max(low, 33));
        // The candidates lie a semitone, a whole tone or a fifth away, the fifth being taken from
        // below if the target is above 35. If none passes, the target itself is played.
        int[] ways = [to - 1, to + 1, to > 35 ? to - 5 : to + 7, to - 2, to + 2];
        return ways.Where(way => way >= 28 && !Grinds(way)).DefaultIfEmpty(to).MinBy(_ => dice.Next());

        // True for a note outside the chord that is a semitone from one of its tones. Adding 13
        // turns one below into 0 and one above into 2: for 37 against tone 0, 50 % 12 = 2.
        bool Grinds(int way) => !chord.Tones.Contains(way % 12) && chord.Tones.Any(tone => (way - tone + 13) % 12 is 0 or 2);
    }

    /// <summary>Long notes that tell the chord, and move as little as they can; a phrase ends with a breath.</summary>
    private IEnumerable<Note> Pads(Bar bar)
    {
        for (var beat = 0; beat < bar.Chords.Length; beat++)
        {
            if (!bar.Changes(beat))
                continue;
            var length = 1;
            while (beat + length < bar.Chords.Length && !bar.Changes(beat + length))
                length++;
            // Of the chord's first two tones, the one nearer to the last pad note is played.
            guide = bar.Chords[beat].Tones.Take(2).Select(tone => Pitch.Near(tone, 55)).MinBy(note => Math.Abs(note - guide));
            // A chord of four beats sounds for 3.85, but for only 2 at the end of a phrase.
            var breath = bar.Closes(4) && beat + length == bar.Chords.Length ? length / 2d : .15;
            yield return new(bar.At + beat, length - breath, guide, .55f);
        }
    }

    private List<Note> Brushes(Bar bar, string pattern, bool fills = true)
    {
        // Eight is asked first, because each eighth bar is also a fourth. A fill replaces the
        // whole pattern; the first bar of eight only gets a "c" on top.
        if (fills && bar.Closes(8))
            pattern = LongFills[dice.Next(LongFills.Length)];
        else if (fills && bar.Closes(4))
            pattern = Fills[dice.Next(Fills.Length)];
        else if (fills && bar.Index % 8 == 0)
            pattern = "c+" + pattern;
        var reader = new Reader(tune.Swing, ofDrums: true);
        reader.Read(pattern, bar.At, tune.Beats);
        return reader.Notes;
    }
}
