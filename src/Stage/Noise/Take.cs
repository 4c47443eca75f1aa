using System.Runtime.InteropServices;

namespace Stage;

/// <summary>One performance of a noise: the tape it is played on, and the dice that make it differ from the last one.</summary>
public sealed unsafe class Take
{
    private const int Rate = Noise.Rate;

    // Noises are made during play, of hundreds of takes. Left to the collector, their tapes would pile up to 50 MB.
    private float* spool;
    private int room, end;
    private uint dice;

    internal Take(uint seed) => dice = (seed + 1) * 2654435769;

    internal Take(Take whole, float higher)
    {
        whole.Hiss();
        dice = whole.dice ^ 0x5bd1e995;
        Higher = whole.Higher * higher;
    }

    internal float Higher { get; } = 1;

    /// <summary>Seconds played so far.</summary>
    public float Length => (float)end / Rate;

    private Span<float> Tape => new(spool, end);

    /// <summary>White noise, from -1 to 1.</summary>
    public float Hiss()
    {
        dice ^= dice << 13;
        dice ^= dice >> 17;
        dice ^= dice << 5;
        return (int)dice * (1f / int.MaxValue);
    }

    public float Between(float low, float high) => low + (high - low) * (Hiss() * .5f + .5f);

    public float Near(float value, float spread = .05f) => value * (1 + Hiss() * spread);

    /// <summary>The pitch to play for a written one: transposed, and never hit exactly.</summary>
    public float Pitch(float hz, float spread = .025f) => Near(hz, spread) * Higher;

    /// <summary>Adds what the function gives for each moment, in seconds since it began.</summary>
    public void Play(float at, float length, Func<float, float> sample)
    {
        var (start, count) = Reserve(at, length);
        for (var i = 0; i < count; i++)
            Tape[start + i] += sample((float)i / Rate);
    }

    /// <summary>A tone that may glide.</summary>
    public void Tone(float at, float length, Func<float, float> hz, Func<float, float> gain)
    {
        var phase = 0f;
        Play(at, length, t =>
        {
            phase += hz(t) / Rate;
            phase -= MathF.Floor(phase);
            return MathF.Sin(MathF.Tau * phase) * gain(t);
        });
    }

    /// <summary>One way in which a struck thing rings. <paramref name="fade"/>: seconds until it can't be heard.</summary>
    public void Ring(float at, float hz, float fade, float gain = 1)
    {
        if (hz > Rate * .42f)
            return;
        var (start, count) = Reserve(at, fade);
        var shrink = MathF.Exp(-6.9f / (fade * Rate));
        var (sin, cos) = MathF.SinCos(MathF.Tau * hz / Rate);
        float before = 0, now = gain * sin * shrink, swing = 2 * shrink * cos, loss = shrink * shrink;
        for (var i = 1; i < count; i++)
        {
            Tape[start + i] += now;
            (before, now) = (now, swing * now - loss * before);
        }
    }

    /// <summary>A short knock of noise round a pitch: the touch of the stick, the slap of the hand.</summary>
    public void Knock(float at, float fade, float hz, float gain = 1, float q = .8f)
    {
        var sound = new Resonance();
        var level = gain;
        var shrink = MathF.Exp(-6.9f / (fade * Rate));
        Play(at, fade, _ => sound.Band(Hiss(), hz, q) * (level *= shrink));
    }

    public void Add(float at, Noise noise, float gain = 1) => Add(at, noise.Render(this), gain * noise.Volume);

    internal void Add(float at, float[] samples, float gain = 1)
    {
        var (start, count) = Reserve(at, (float)samples.Length / Rate);
        for (var i = 0; i < Math.Min(count, samples.Length); i++)
            Tape[start + i] += samples[i] * gain;
    }

    /// <summary>What was played, without silence round it; or a ring of the given length in which every end runs on at the start.</summary>
    internal float[] Finish(int ring)
    {
        var samples = ring > 0 ? Round(ring) : Trimmed();
        NativeMemory.Free(spool);
        spool = null;
        room = end = 0;
        return samples;
    }

    private float[] Round(int length)
    {
        var loop = new float[length];
        for (var i = 0; i < end; i++)
            loop[i % length] += Tape[i];
        return loop;
    }

    private float[] Trimmed()
    {
        var samples = Tape;
        float x = 0, y = 0, dull = 0, peak = 0;
        foreach (ref var sample in samples)
        {
            // A small theatre: nothing rumbles below the piano's left hand, and the stalls hear no sharp edges.
            (x, y) = (sample, sample - x + .991f * y);
            dull += (y - dull) * .72f;
            sample = dull;
            peak = MathF.Max(peak, MathF.Abs(dull));
        }
        var first = 0;
        while (first < end && MathF.Abs(samples[first]) < peak * .01f)
            first++;
        while (end > first && MathF.Abs(samples[end - 1]) < peak * .002f)
            end--;
        samples = samples[Math.Max(0, first - 16)..end];
        for (var i = 0; i < 16 && i < samples.Length; i++)
            samples[i] *= i / 16f;
        var fade = Math.Min(samples.Length, Rate / 150);
        for (var i = 0; i < fade; i++)
            samples[^(i + 1)] *= (float)i / fade;
        return samples.ToArray();
    }

    private (int Start, int Count) Reserve(float at, float length)
    {
        var (start, count) = ((int)(at * Rate), (int)(length * Rate));
        if (start + count > room)
        {
            room = Math.Max(start + count, 2 * room);
            spool = (float*)NativeMemory.Realloc(spool, (nuint)room * sizeof(float));
        }
        if (start + count > end)
        {
            new Span<float>(spool + end, start + count - end).Clear();
            end = start + count;
        }
        return (start, count);
    }
}
