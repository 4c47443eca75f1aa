namespace Stage;

/// <summary>The last few hundred measurements of something that happens every frame, in seconds.</summary>
internal sealed class FrameTimes
{
    private readonly float[] times = new float[600];
    private long added;

    public void Add(double seconds) => times[added++ % times.Length] = (float)seconds;

    public void Clear() => added = 0;

    /// <summary>The time that this share of the measurements stays within: 0.5 is the usual one, 1 the worst.</summary>
    public float Within(float share)
    {
        var sorted = times.AsSpan(0, (int)Math.Min(added, times.Length)).ToArray();
        Array.Sort(sorted);
        return sorted.Length == 0 ? 0 : sorted[(int)MathF.Ceiling(share * (sorted.Length - 1))];
    }

    public override string ToString()
    {
        var (usual, most, worst) = (Within(0.5f) * 1000, Within(0.99f) * 1000, Within(1) * 1000);
        return FormattableString.Invariant($"usual {usual:0.00} ms, 99% within {most:0.00} ms, worst {worst:0.00} ms");
    }
}
