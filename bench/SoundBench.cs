/*
 * Calls the mixer directly, without a device, to time a second of sound with 60 looping voices and
 * to find how late a new voice is heard. Both measurements reset the world first, so that no
 * voices are left from the one before.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>What the mixer costs, and how soon it is heard.</summary>
internal static class SoundBench
{
    private const int Voices = 60;

    /// <summary>
    /// So quiet that 60 voices in step add up to 0.6 at most.
    /// </summary>
    private static readonly Sound Tone =
        new("tone", () => [.. Enumerable.Range(0, 2 * Mixer.Rate).Select(i => 0.01f * MathF.Sin(MathF.Tau * 440 * i / Mixer.Rate))]);

    public static IEnumerable<(string What, double Value, string Unit)> Measure()
    {
        yield return ($"{Voices} voices, per second of sound", Play(1).Milliseconds, "ms");
        yield return ($"{Voices} voices at another pitch, per second of sound", Play(1.1f).Milliseconds, "ms");
        yield return ($"{Voices} voices, allocated per second of sound", Play(1).Bytes, "bytes");
        yield return ("from the frame that asks for a sound to the device's buffer", FirstSample() * 1000.0 / Mixer.Rate, "ms");
    }

    private static (double Milliseconds, long Bytes) Play(float pitch)
    {
        World.Reset();
        for (var i = 0; i < Voices; i++)
            new Voice { Sound = Tone, Loop = true, Pitch = pitch }.Play();

        // Two floats, left and right, for each moment of one second.
        var second = new float[2 * Mixer.Rate];
        var best = double.MaxValue;
        var bytes = 0L;
        // The first rounds are for the compiler.
        for (var round = 0; round < 60; round++)
        {
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            Mixer.Render(second);
            // The quickest round is kept, but the bytes of the last, when nothing is left to
            // compile.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            bytes = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        return (best, bytes);
    }

    private static int FirstSample()
    {
        World.Reset();
        // Two channels share these floats, so they hold half a second.
        var samples = new float[Mixer.Rate];
        // Rendered once before the voice starts, so that the second rendering shows the delay of a
        // mixer already running.
        Mixer.Render(samples);
        new Voice { Sound = Tone }.Play();
        Mixer.Render(samples);
        // Halved because left and right alternate: index 960 is moment 480, which at 48,000 a
        // second would be 10 ms. The tone itself starts with a zero, so it is found a moment after
        // its beginning.
        return Array.FindIndex(samples, static sample => sample != 0) / 2;
    }
}
