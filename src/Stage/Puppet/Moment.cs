namespace Stage;

/// <summary>How a puppet gets from the pose before into the next.</summary>
internal enum Way
{
    /// <summary>Softly away and softly in.</summary>
    Glide,

    /// <summary>Quickly away, and then ever slower.</summary>
    Gather,

    /// <summary>Ever faster, and beyond the pose before it rests in it.</summary>
    Strike,

    /// <summary>Quickly away, softly in and a little beyond.</summary>
    Relax,

    /// <summary>Not at all: one drawing shows this pose, the one before still the other.</summary>
    Cut,
}

/// <summary>A pose at a moment of a clip; without one the puppet is still in that of the moment before.</summary>
internal sealed class Moment(double seconds, Way way, Gesture? pose) : Act
{
    public float Seconds { get; } = (float)seconds;
    public Way Way { get; } = way;
    public Gesture? Pose { get; } = pose;
}

/// <summary>Gestures and motions that have only a part of the clip.</summary>
internal sealed class Passage(double from, double to, Act[] acts) : Act
{
    public float From { get; } = (float)from;
    public float To { get; } = (float)to;
    public Act[] Acts { get; } = acts;
}
