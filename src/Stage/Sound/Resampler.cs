using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Stage;

/// <summary>
/// Reads samples between samples, with a windowed sinc. The faster a sound is played, the longer the kernel that keeps its treble from
/// folding down into noise. Positions and steps are fractions of 1/2^32 samples.
/// </summary>
internal sealed class Resampler
{
    public const long One = 1L << 32;
    public const int MostTaps = Width * 8;
    private const int Width = 16;
    private const int StepsPerOctave = 4;

    private static readonly Resampler[] BySpeed = [.. Enumerable.Range(0, 3 * StepsPerOctave + 1).Select(index => new Resampler(index))];

    private readonly int phaseBits;
    private readonly float[] weights;

    private Resampler(int index)
    {
        var speed = Math.Pow(2, (double)index / StepsPerOctave);
        Taps = (int)(Width * speed + 7) / 8 * 8;
        phaseBits = 9 - index / StepsPerOctave;
        weights = new float[Taps << phaseBits];
        for (var phase = 0; phase < 1 << phaseBits; phase++)
        {
            var row = weights.AsSpan(phase * Taps, Taps);
            var sum = 0f;
            for (var tap = 0; tap < Taps; tap++)
                sum += row[tap] = (float)Weight((tap - Before - (phase + 0.5) / (1 << phaseBits)) / speed);
            foreach (ref var weight in row)
                weight /= sum;
        }
    }

    public int Taps { get; }

    /// <summary>How many samples it looks back.</summary>
    public int Before => Taps / 2 - 1;

    public static Resampler For(long step) =>
        BySpeed[step <= One ? 0 : Math.Min((int)MathF.Ceiling(MathF.Log2((float)step / One) * StepsPerOctave), BySpeed.Length - 1)];

    /// <summary><paramref name="from"/> begins <see cref="Before"/> samples before the position's whole part.</summary>
    public void Read(ReadOnlySpan<float> from, Span<float> to, long position, long step)
    {
        ref var source = ref MemoryMarshal.GetReference(from);
        ref var kernel = ref MemoryMarshal.GetArrayDataReference(weights);
        position &= One - 1;
        for (var i = 0; i < to.Length; i++)
        {
            var at = (nuint)(position >> 32);
            var row = (nuint)((uint)position >> (32 - phaseBits)) * (nuint)Taps;
            var sum = Vector256<float>.Zero;
            for (nuint tap = 0; tap < (nuint)Taps; tap += 8)
                sum = Vector256.MultiplyAddEstimate(
                    Vector256.LoadUnsafe(ref source, at + tap), Vector256.LoadUnsafe(ref kernel, row + tap), sum);
            to[i] = Vector256.Sum(sum);
            position += step;
        }
    }

    /// <summary>A sinc that ends softly after half the width (Kaiser's window).</summary>
    private static double Weight(double x)
    {
        const double sharpness = 6.5;
        var edge = x / (Width / 2);
        if (Math.Abs(edge) >= 1)
            return 0;
        var sinc = Math.Abs(x) < 1e-9 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x);
        return sinc * Bessel(sharpness * Math.Sqrt(1 - edge * edge));
    }

    private static double Bessel(double x)
    {
        double sum = 1, term = 1;
        for (var k = 1; k < 25; k++)
            sum += term *= x * x / (4.0 * k * k);
        return sum;
    }
}
