namespace Stage;

/// <summary>
/// Turns the sound down for as long as it would be too loud for the speakers. It holds every block back until it knows the next one, so
/// that it can be down in time.
/// </summary>
internal sealed class Limiter
{
    private const float Ceiling = 0.97f;
    private const float Recovery = 0.15f;

    private float[] heldLeft = new float[SoundRenderer.Block];
    private float[] heldRight = new float[SoundRenderer.Block];
    private float allowed = 1;
    private float gain = 1;

    /// <summary>Takes a block and gives the one before it, left and right in turn.</summary>
    public void Pass(ref float[] left, ref float[] right, Span<float> output)
    {
        var peak = Ceiling;
        for (var i = 0; i < left.Length; i++)
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(left[i]), MathF.Abs(right[i])));
        var next = Ceiling / peak;

        var recovered = gain + (1 - gain) * SoundRenderer.Block / (Recovery * Mixer.Rate);
        var step = (MathF.Min(recovered, MathF.Min(allowed, next)) - gain) / left.Length;
        for (var i = 0; i < left.Length; i++)
        {
            gain += step;
            output[2 * i] = heldLeft[i] * gain;
            output[2 * i + 1] = heldRight[i] * gain;
        }
        allowed = next;
        (heldLeft, left) = (left, heldLeft);
        (heldRight, right) = (right, heldRight);
    }
}
