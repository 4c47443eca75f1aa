namespace Stage;

/// <summary>The drawing that is being made.</summary>
/// <param name="Share">How much of the motion's time is over, from 0 to 1. Before and after, a motion stays as it is at 0 and at 1.</param>
/// <param name="Drawing">Counts the drawings of the clip.</param>
/// <param name="Round">Counts the rounds of a loop.</param>
/// <param name="Turn">For motions that parts make one after another: 0 for the first named, and evenly on to 1.</param>
public readonly record struct Beat(float Share, int Drawing, int Round, float Turn)
{
    /// <summary>From -1 to 1 and back, so many times.</summary>
    public float Wave(float times, float late = 0) => MathF.Sin(MathF.Tau * (Share * times - late));
}

/// <summary>Changes a part in one drawing; what other acts do to it comes on top.</summary>
public delegate void Motion(ref Stance part, Beat beat);

internal sealed class MotionAct(string parts, Motion motion, string? choice = null) : Act
{
    public string[] Parts { get; } = parts.Split(' ');
    public Motion Motion { get; } = motion;

    /// <summary>What the motion may swap its part for.</summary>
    public string? Choice { get; } = choice;
}
