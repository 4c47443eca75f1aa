using System.Buffers;
using System.Runtime.Intrinsics;
using NVorbis;

namespace Stage;

/// <summary>The samples of a sound. Noises are kept whole; of a tune only the first second is, and the rest comes from a reel.</summary>
internal sealed class Recording
{
    public const int DecodedAtOnce = 4096;
    private const int TuneSeconds = 10;

    private readonly short[][] samples;
    private string file = "";

    public Recording(float[] samples, int channels)
        : this(Mixer.Rate, samples.Length / channels, channels, samples.Length / channels) => Store(samples, channels, this.samples, 0);

    private Recording(int rate, long frames, int channels, long kept)
    {
        if (frames is 0 or > int.MaxValue)
            throw new InvalidDataException($"it has {frames} samples");
        (Rate, Frames) = (rate, (int)frames);
        samples = [.. Enumerable.Range(0, Math.Min(channels, 2)).Select(_ => new short[kept])];
    }

    public int Rate { get; }
    public int Frames { get; }
    public bool IsStereo => samples.Length > 1;

    /// <summary>Only a tune that is being played has one.</summary>
    public Reel? Reel { get; private set; }

    /// <param name="file">A relative path starts at the game's own folder.</param>
    /// <param name="whole">However long it is.</param>
    public static Recording Open(string file, bool whole = false)
    {
        file = Path.Combine(AppContext.BaseDirectory, file);
        using var reader = new VorbisReader(file);
        var (rate, frames) = (reader.SampleRate, reader.TotalSamples);
        var recording = new Recording(rate, frames, reader.Channels, whole || frames < TuneSeconds * rate ? frames : rate) { file = file };
        Decode(reader, recording.samples, 0, recording.samples[0].Length);
        return recording;
    }

    /// <summary>The reader's next frames; silence where the file has fewer than it says.</summary>
    public static void Decode(VorbisReader reader, short[][] target, int at, int count)
    {
        var channels = reader.Channels;
        var buffer = ArrayPool<float>.Shared.Rent(DecodedAtOnce * channels);
        for (var end = at + count; at < end; at += DecodedAtOnce)
        {
            var part = buffer.AsSpan(0, Math.Min(DecodedAtOnce, end - at) * channels);
            var rest = part;
            while (rest.Length > 0 && reader.ReadSamples(rest) is > 0 and var read)
                rest = rest[read..];
            rest.Clear();
            Store(part, channels, target, at);
        }
        ArrayPool<float>.Shared.Return(buffer);
    }

    /// <summary>For one voice, from the beginning.</summary>
    public Recording PutOn()
    {
        if (samples[0].Length == Frames)
            return this;
        var playing = (Recording)MemberwiseClone();
        playing.Reel = new(file, Frames, samples);
        return playing;
    }

    public float[] ToMono()
    {
        var (left, right) = (new float[Frames], new float[Frames]);
        Read(0, 0, left, loop: false);
        Read(IsStereo ? 1 : 0, 0, right, loop: false);
        return [.. left.Zip(right, static (one, other) => (one + other) / 2)];
    }

    /// <summary>Copies samples of a channel. A loop is read as if it went on for ever; before and behind the sound is silence.</summary>
    public void Read(int channel, long from, Span<float> to, bool loop)
    {
        while (to.Length > 0)
        {
            var at = loop ? Rewind(from, false) : from;
            var run = (int)Math.Min(at < 0 ? -at : Frames - at, to.Length);
            if (at < 0)
            {
                to[..run].Clear();
            }
            else if (at < Frames && (Reel is null ? samples[channel].AsSpan((int)at) : Reel.From(channel, (int)at)) is [_, ..] ready)
            {
                run = Math.Min(run, ready.Length);
                ToFloats(ready[..run], to);
            }
            else
            {
                to.Clear();
                return;
            }
            to = to[run..];
            from += run;
        }
    }

    /// <summary>
    /// The same place in an earlier round of the loop: the first, or the second, which has a round before it to look back on.
    /// </summary>
    public long Rewind(long at, bool toSecond) => at < Frames ? at : (toSecond ? Frames : 0) + at % Frames;

    private static void ToFloats(ReadOnlySpan<short> from, Span<float> to)
    {
        const float scale = 1f / short.MaxValue;
        var i = 0;
        for (; i <= from.Length - 8; i += 8)
        {
            var (low, high) = Vector128.Widen(Vector128.Create(from[i..]));
            (Vector256.ConvertToSingle(Vector256.Create(low, high)) * scale).CopyTo(to[i..]);
        }
        for (; i < from.Length; i++)
            to[i] = from[i] * scale;
    }

    private static void Store(ReadOnlySpan<float> interleaved, int channels, short[][] target, int at)
    {
        for (var channel = 0; channel < target.Length; channel++)
            for (var i = channel; i < interleaved.Length; i += channels)
                target[channel][at + i / channels] = (short)MathF.Round(Math.Clamp(interleaved[i], -1, 1) * short.MaxValue);
    }
}
