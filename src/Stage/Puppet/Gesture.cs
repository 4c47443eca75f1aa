using System.Numerics;

namespace Stage;

/// <summary>What parts of a puppet do in one pose. In a clip it lasts as long as the clip.</summary>
public sealed class Gesture : Act
{
    internal readonly record struct Word(string Part, Stance Stance, string? Choice = null);

    private Gesture(Word[] words) => Words = words;

    internal Gesture(string parts, Stance stance, string? choice = null)
        : this([.. parts.Split(' ').Select(part => new Word(part, stance, choice))])
    {
    }

    internal Gesture(IEnumerable<Gesture> gestures)
        : this([.. gestures.SelectMany(static gesture => gesture.Words)])
    {
    }

    internal Word[] Words { get; }
}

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

/// <summary>Acts that have only a part of the clip.</summary>
internal sealed class Passage(double from, double to, Act[] acts) : Act
{
    public float From { get; } = (float)from;
    public float To { get; } = (float)to;
    public Act[] Acts { get; } = acts;
}

/// <summary>The drawing that is being made.</summary>
/// <param name="Share">How much of the motion's time is over, from 0 to 1. Before and after, a motion stays as it is at 0 and at 1.</param>
/// <param name="Drawing">Counts the drawings since the state began.</param>
/// <param name="Round">Counts the rounds of a loop.</param>
/// <param name="Turn">For motions that parts make one after another: 0 for the first named, and evenly on to 1.</param>
public readonly record struct Beat(float Share, int Drawing, int Round, float Turn)
{
    /// <summary>From -1 to 1 and back, so many times.</summary>
    public float Wave(float times, float late = 0) => MathF.Sin(MathF.Tau * (Share * times - late));
}

/// <summary>Changes a part in one drawing; what other acts do to it comes on top.</summary>
public delegate void Motion(ref Stance part, Beat beat);

internal sealed class Play(string parts, Motion motion, string? choice = null) : Act
{
    public string[] Parts { get; } = parts.Split(' ');
    public Motion Motion { get; } = motion;

    /// <summary>What the motion may swap its part for.</summary>
    public string? Choice { get; } = choice;
}
