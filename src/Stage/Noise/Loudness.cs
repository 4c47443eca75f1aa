namespace Stage;

/// <summary>How loud something seems to the ear, which hears low notes weakly and bright ones strongly. In decibels.</summary>
public struct Loudness
{
    private double x1, x2, y1, y2, u1, u2, v1, v2;

    /// <summary>One sample as the ear weighs it (the K curve of broadcasting, at 48 kHz).</summary>
    public double Weigh(double x)
    {
        var y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2 + 1.69065929318241 * y1 - .73248077421585 * y2;
        (x2, x1, y2, y1) = (x1, x, y1, y);
        var v = y - 2 * u1 + u2 + 1.99004745483398 * v1 - .99007225036621 * v2;
        (u2, u1, v2, v1) = (u1, y, v1, v);
        return v;
    }

    /// <summary>The loudest tenth of a second, the span over which the ear gathers a short noise.</summary>
    public static float Loudest(ReadOnlySpan<float> samples, bool loops = false)
    {
        const float memory = 1 / (.1f * Noise.Rate);
        var ear = new Loudness();
        double heard = 0, most = 0;
        for (var round = loops ? 0 : 1; round < 2; round++)
            foreach (var sample in samples)
            {
                var x = ear.Weigh(sample);
                heard += (x * x - heard) * memory;
                most = Math.Max(most, heard);
            }
        return (float)(10 * Math.Log10(most + 1e-12));
    }
}
