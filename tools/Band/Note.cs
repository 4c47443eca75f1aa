namespace Band;

/// <summary>One note, in beats. Marks: &gt; loud, ? soft, ! short, / scooped into, \ falls off, _ slid to, ~ shaken.</summary>
internal sealed record Note(double At, double Length, int Pitch, float Force = .7f, string Marks = "")
{
    public double End => At + Length;

    public bool Has(char mark) => Marks.Contains(mark);
}

/// <summary>A bar as the rhythm section sees it: the chord on each beat, the one that follows, and its number in the section.</summary>
internal sealed record Bar(double At, Chord[] Chords, Chord Next, int Index)
{
    public double End => At + Chords.Length;

    /// <summary>Every fourth bar rounds off a phrase, every eighth a longer one.</summary>
    public bool Closes(int bars) => (Index + 1) % bars == 0;

    public Chord After(int beat) => beat + 1 < Chords.Length ? Chords[beat + 1] : Next;

    public bool Changes(int beat) => beat == 0 || Chords[beat] != Chords[beat - 1];
}
