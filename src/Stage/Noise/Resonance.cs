namespace Stage;

/// <summary>A filter that may glide while it sounds: a mouth, a tube, a box.</summary>
public struct Resonance
{
    private float one, two, hz, g;

    public float Low(float x, float hz, float q = .7f) => Feed(x, hz, q).Low;

    public float High(float x, float hz, float q = .7f) => Feed(x, hz, q).High;

    /// <summary>As loud at its pitch as what goes in, whatever the width.</summary>
    public float Band(float x, float hz, float q = 1) => Feed(x, hz, q).Band / q;

    private (float Low, float Band, float High) Feed(float x, float pitch, float q)
    {
        if (pitch != hz)
        {
            hz = pitch;
            g = MathF.Tan(MathF.PI * Math.Clamp(pitch, 10, Noise.Rate * .45f) / Noise.Rate);
        }
        var high = (x - (1 / q + g) * one - two) / (1 + g * (g + 1 / q));
        var band = one + g * high;
        var low = two + g * band;
        one = band + g * high;
        two = low + g * band;
        return (low, band, high);
    }
}
