/*
 * Turns one musician's notes into timed synthesizer messages. Play puts the notes in order, sends
 * each to Blow for horns or to Strike for the others, and sorts what they added to the shared list
 * of orders. That list is never emptied, so an instance is good for one call of Play. The small
 * irregularities come from the note itself, so the same tune sounds the same each time.
 */
namespace Band;

/// <summary>How a player plays what is on the page: early or late, short or long, with breath, slides and a shaking lip.</summary>
internal sealed class Performance(Musician musician, double tempo)
{
    /// <summary>How far a bend reaches, in semitones.</summary>
    public const int Reach = 12;

    /// <summary>
    /// The bend is sent as a share of Reach, so the synthesizer must be set to the same range or
    /// slides miss their pitch.
    /// </summary>
    private const int NoteOff = 0x80, NoteOn = 0x90, Control = 0xB0, Bend = 0xE0, Expression = 11;

    private readonly List<Order> orders = [];
    private readonly double beat = 60 / tempo;

    public List<Order> Play(List<Note> notes)
    {
        // Two players may want the same key; one finger strikes it.
        notes = [.. notes.OrderBy(note => note.At).ThenBy(note => note.Pitch).DistinctBy(note => (Math.Round(note.At, 3), note.Pitch))];
        for (var i = 0; i < notes.Count; i++)
            if (musician.IsHorn)
                Blow(notes[i], i > 0 ? notes[i - 1] : null, i + 1 < notes.Count ? notes[i + 1] : null);
            else
                Strike(notes[i]);
        return [.. orders.OrderBy(order => order.Time)];
    }

    private void Strike(Note note)
    {
        var dice = Dice(note);
        // Beats become seconds here. At tempo 120 a beat is .5 s, so a note of one beat is
        // released after .488 s, just before the same key may be struck again.
        var time = note.At * beat + Spread(dice, .003);
        var length = note.Has('!') ? .3 : note.Length;
        orders.Add(new(time, NoteOn, note.Pitch, Velocity(note.Force + Spread(dice, .06))));
        orders.Add(new(time + Math.Max(.03, length * beat - .012), NoteOff, note.Pitch, 0));
    }

    private void Blow(Note note, Note? before, Note? after)
    {
        var dice = Dice(note);
        // Notes less than .05 beats apart count as one phrase.
        var follows = before != null && note.At - before.End < .05;
        var leads = after != null && after.At - note.End < .05;
        var isLong = note.Length >= 1.4;
        // A note before a rest is cut short, unless it is a long one; within a phrase the tongue hardly parts them.
        var length = note.Length * beat * (note.Has('!') ? .4 : leads ? after!.Pitch == note.Pitch ? .85 : 1.02 : isLong ? .92 : .68);
        // Off the beat and on top of a phrase it is blown harder.
        var force = note.Force + (note.At % 1 is > .3 and < .8 && !leads ? .1 : 0) + (note.Pitch > before?.Pitch + 4 ? .06 : 0);
        // Never below .003, so that the reset .002 s earlier still has a time above zero.
        var time = Math.Max(.003, note.At * beat - musician.Early + Spread(dice, .005));
        if (!follows)
            Set(time - .002, 0, 1);
        orders.Add(new(time, NoteOn, note.Pitch, Velocity(force + Spread(dice, .05))));
        orders.Add(new(time + length, NoteOff, note.Pitch, 0));

        // The bend starts this many semitones off and shrinks to nothing. Sliding from 60 to 62
        // starts at -2 and arrives after .11 s.
        var slide = note.Has('_') && before != null ? before.Pitch - note.Pitch : note.Has('/') ? -1.6 : follows ? 0 : -.25;
        var slides = note.Has('_') ? .11 : .06;
        var wobble = Spread(dice, .5) + 5.6;
        for (var t = 0d; t < length; t += .008)
        {
            var left = length - t;
            var bend = slide * Math.Pow(Math.Max(0, 1 - t / slides), 1.5);
            var breath = 1d;
            if (note.Has('~'))
                bend += (musician.Name == "clarinet" ? 2 : 1.2) * Math.Max(0, Math.Sin(Math.Tau * 6.5 * t)) * Math.Min(1, t * 8);
            else if (isLong)
                bend += .22 * Math.Sin(Math.Tau * wobble * t) * Math.Clamp((t - .2) * 3, 0, 1);
            // A long note starts at full breath, drops to .72 after .09 s and swells again.
            if (isLong)
                breath = t < .09 ? 1 : .72 + .28 * Math.Clamp((t - .09) / length, 0, 1);
            // A fall takes the second half of the note: up to 5 semitones down, with the breath
            // sinking towards .3.
            if (note.Has('\\') && left < length * .5)
                (bend, breath) = (bend - 5 * Math.Pow(1 - left / (length * .5), 2), breath * (.3 + .7 * left / (length * .5)));
            Set(time + t, bend, breath);
        }
        // Bend and breath outlast the note on the channel, so they are put back.
        if (note.Marks != "" || isLong)
            Set(time + length + .001, 0, 1);
    }

    private void Set(double time, double bend, double breath)
    {
        // The middle, 8192, is no bend. Two semitones up give 9557, sent as the low seven bits,
        // 85, and the high seven, 74.
        var value = (int)Math.Clamp(8192 + bend / Reach * 8192, 0, 16383);
        orders.Add(new(time, Bend, value & 127, value >> 7));
        orders.Add(new(time, Control, Expression, (int)(127 * breath)));
    }

    private static int Velocity(double force) => (int)Math.Clamp(127 * force, 20, 127);

    private static double Spread(Random dice, double width) => (dice.NextDouble() * 2 - 1) * width;

    /// <summary>
    /// The seed is made of time and pitch alone, so changing one note leaves the chance in the
    /// others as it was.
    /// </summary>
    private static Random Dice(Note note) => new((int)(note.At * 97) * 131 + note.Pitch);
}
