namespace Stage;

/// <summary>
/// Turns orders into samples. All of it runs on the thread that needs the samples, without locks and without allocations.
/// </summary>
internal sealed class SoundRenderer(Handover<VoiceOrder[]> orders, int voices)
{
    /// <summary>Samples between two looks at the orders.</summary>
    public const int Block = 128;

    private readonly VoiceRenderer[] voices = [.. Enumerable.Range(0, voices).Select(_ => new VoiceRenderer())];
    private readonly Limiter limiter = new();
    private readonly float[] output = new float[2 * Block];
    private float[] left = new float[Block];
    private float[] right = new float[Block];
    private int used = 2 * Block;

    public VoiceRenderer this[int voice] => voices[voice];

    /// <summary>Left and right in turn.</summary>
    public void Render(Span<float> samples)
    {
        while (samples.Length > 0)
        {
            if (used == output.Length)
            {
                RenderBlock();
                used = 0;
            }
            var count = Math.Min(samples.Length, output.Length - used);
            output.AsSpan(used, count).CopyTo(samples);
            samples = samples[count..];
            used += count;
        }
    }

    private void RenderBlock()
    {
        Array.Clear(left);
        Array.Clear(right);
        var latest = orders.Latest();
        for (var i = 0; i < latest.Length; i++)
            if (latest[i].Recording != null)
                voices[i].Render(latest[i], left, right);
        limiter.Pass(ref left, ref right, output);
    }
}
