using System.Numerics;

namespace Band;

/// <summary>How strong each pitch is in a stretch of sound.</summary>
internal static class Spectrum
{
    /// <summary>Strength per bin, which is the sample rate divided by the length wide. The length must be a power of two.</summary>
    public static float[] Of(ReadOnlySpan<float> samples, int length)
    {
        var bins = new Complex[length];
        for (var i = 0; i < Math.Min(length, samples.Length); i++)
            bins[i] = samples[i] * (.5 - .5 * Math.Cos(Math.Tau * i / length));
        Transform(bins);
        return [.. bins.Take(length / 2).Select(bin => (float)(bin.Magnitude * 4 / length))];
    }

    private static void Transform(Complex[] bins)
    {
        for (int i = 1, j = 0; i < bins.Length; i++)
        {
            var bit = bins.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (bins[i], bins[j]) = (bins[j], bins[i]);
        }
        for (var span = 2; span <= bins.Length; span <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.Tau / span);
            for (var start = 0; start < bins.Length; start += span)
            {
                var angle = Complex.One;
                for (var i = start; i < start + span / 2; i++, angle *= turn)
                {
                    var other = bins[i + span / 2] * angle;
                    (bins[i], bins[i + span / 2]) = (bins[i] + other, bins[i] - other);
                }
            }
        }
    }
}
