using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>Whatever can be destroyed while others still hold it: scene objects, their components and transforms.</summary>
public abstract class Mortal
{
    private static int lastId;

    /// <summary>Never given out twice in a run, so that tables keyed by it need no cleaning.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Destroyed in this frame, and gone when it ends.</summary>
    internal bool IsDoomed { get; set; }

    internal bool Gone { get; private set; }

    /// <summary>The very end. What nobody else can hold is left to the next ones.</summary>
    internal virtual void Vanish() => Gone = true;
}

public static class MortalExtensions
{
    extension([NotNullWhen(true)] Mortal? mortal)
    {
        /// <summary>False for null and for what was destroyed. Ask this, never "!= null".</summary>
        public bool IsAlive => mortal is { Gone: false };
    }
}
