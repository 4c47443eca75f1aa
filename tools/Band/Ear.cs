using Stage;

namespace Band;

/// <summary>What can be measured of a sound by those who can't hear it. Times in milliseconds, levels in decibels.</summary>
internal sealed record Ear(
    float Length, float Loudness, float Small, float Peak, float Attack, float Fade, float Brightness, string Pitch,
    float Offset, float Seam)
{
    private static readonly float[] Moments = [.12f, .4f, .7f];

    public static Ear Listen(float[] samples)
    {
        const int step = Noise.Rate / 500;
        var envelope = samples.Chunk(step).Select(chunk => MathF.Sqrt(chunk.Average(x => x * x))).ToArray();
        var most = envelope.Max();
        var spectrum = Spectrum.Of(samples.AsSpan(0, Math.Min(samples.Length, 1 << 16)), 1 << 16);
        var weight = spectrum.Sum(x => x * x);
        var moves = samples.Skip(1).Zip(samples, (b, a) => MathF.Abs(b - a)).Order().ToArray();
        return new(
            samples.Length * 1000f / Noise.Rate,
            Stage.Loudness.Loudest(samples),
            Stage.Loudness.Loudest(OnSmallSpeakers(samples)) - Stage.Loudness.Loudest(samples),
            Decibels(samples.Max(MathF.Abs)),
            2 * Array.FindIndex(envelope, x => x > most * .7f),
            2 * Array.FindLastIndex(envelope, x => x > most * .1f),
            spectrum.Select((x, i) => x * x * i * Noise.Rate / (1 << 16)).Sum() / weight,
            string.Join('>', Moments.Select(part => PitchAt(samples, (int)(part * samples.Length)))),
            samples.Average(),
            // How far the first sample is from the last, against the largest usual move.
            MathF.Abs(samples[0] - samples[^1]) / (moves[(int)(moves.Length * .99f)] + 1e-6f));
    }

    /// <summary>How loud a stereo recording is on average, its silences left out.</summary>
    public static float Average(float[] left, float[] right)
    {
        var blocks = Blocks(left, right);
        var gate = blocks.Max() * .001;
        gate = blocks.Where(block => block > gate).Average() * .1;
        return ToDecibels(blocks.Where(block => block > gate).Average());
    }

    public static float Loudest(float[] left, float[] right) => ToDecibels(Blocks(left, right, .1).Max());

    /// <summary>The power that the ear feels, stretch by stretch.</summary>
    public static double[] Blocks(float[] left, float[] right, double seconds = .4)
    {
        var blocks = new double[Math.Max(1, (int)(left.Length / (seconds * Noise.Rate)))];
        Stage.Loudness one = new(), other = new();
        for (var i = 0; i < left.Length; i++)
        {
            var (x, y) = (one.Weigh(left[i]), other.Weigh(right[i]));
            blocks[Math.Min(blocks.Length - 1, (int)(i / (seconds * Noise.Rate)))] += (x * x + y * y) / (seconds * Noise.Rate);
        }
        return blocks;
    }

    public static float Decibels(float x) => 20 * MathF.Log10(x + 1e-9f);

    public static float ToDecibels(double power) => (float)(10 * Math.Log10(power + 1e-12) - .691);

    public override string ToString() =>
        $"{Length,6:0} ms  {Loudness,6:0.0} dB  on small speakers {Small,5:0.0}  peak {Peak,5:0.0}  attack {Attack,4:0}  fade {Fade,5:0}"
        + $"  bright {Brightness,5:0} Hz  pitch {Pitch,-14}  offset {Offset,7:0.0000}  seam {Seam:0.0}";

    private static float[] OnSmallSpeakers(float[] samples)
    {
        var speaker = new Resonance();
        return [.. samples.Select(x => speaker.High(x, 250))];
    }

    // The shift at which a stretch of sound is most like itself; a dash where it is like itself nowhere.
    private static string PitchAt(float[] samples, int at)
    {
        var stretch = samples.AsSpan(at, Math.Min(2400, samples.Length - at));
        if (stretch.Length < 600)
            return "-";
        var alike = new float[stretch.Length / 2];
        var half = stretch.Length - alike.Length;
        for (var shift = 20; shift < alike.Length; shift++)
        {
            float product = 0, a = 0, b = 0;
            for (var i = 0; i < half; i++)
            {
                product += stretch[i] * stretch[i + shift];
                a += stretch[i] * stretch[i];
                b += stretch[i + shift] * stretch[i + shift];
            }
            alike[shift] = product / MathF.Sqrt(a * b + 1e-12f);
        }
        // Every sound is like itself at once; look behind the first dip.
        var dip = Array.FindIndex(alike, 20, x => x < .3f);
        if (dip < 0)
            return "-";
        var best = alike[dip..].Max();
        if (best < .5f)
            return "-";
        var first = Array.FindIndex(alike, dip, x => x > best * .93f);
        while (first + 1 < alike.Length && alike[first + 1] > alike[first])
            first++;
        return $"{Noise.Rate / (float)first:0}";
    }
}
