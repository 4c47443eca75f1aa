using System.Numerics;

namespace Stage;

/// <summary>How far a part of a puppet is from its rest, about its joint.</summary>
public struct Stance
{
    public static readonly Stance Rest = new() { Scale = Vector2.One };

    public Vector2 Move;
    public Vector2 Scale;

    /// <summary>Degrees, against the clock.</summary>
    public float Turn;

    /// <summary>Degrees by which the upper end leaves the lower one behind, in the same sense.</summary>
    public float Lean;

    /// <summary>The point of the puppet's space that its joint reaches for, and how firmly, from 0 to 1.</summary>
    internal Vector2 Goal;
    internal float Grip;

    /// <summary>Counted from 1; 0 is what the drawing shows.</summary>
    internal byte Choice;
    internal Sight Sight;

    internal static Stance Between(in Stance from, in Stance to, float share) => to with
    {
        Move = Vector2.Lerp(from.Move, to.Move, share),
        Scale = Vector2.Lerp(from.Scale, to.Scale, share),
        Turn = float.Lerp(from.Turn, to.Turn, share),
        Lean = float.Lerp(from.Lean, to.Lean, share),
        Goal = from.Grip == 0 ? to.Goal : to.Grip == 0 ? from.Goal : Vector2.Lerp(from.Goal, to.Goal, share),
        Grip = Math.Clamp(float.Lerp(from.Grip, to.Grip, share), 0, 1),
    };

    internal void Add(in Stance other)
    {
        Move += other.Move;
        Scale *= other.Scale;
        Turn += other.Turn;
        Lean += other.Lean;
        if (other.Grip > 0)
            (Goal, Grip) = (other.Goal, other.Grip);
        if (other.Choice > 0)
            Choice = other.Choice;
        if (other.Sight != Sight.AsDrawn)
            Sight = other.Sight;
    }
}

internal enum Sight : byte
{
    AsDrawn,
    Shown,
    Hidden,
}
