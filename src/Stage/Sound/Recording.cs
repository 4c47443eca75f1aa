using System.Runtime.Intrinsics;
using NVorbis;

namespace Stage;

/// <summary>
/// The samples of a sound. Noises are kept; a tune is decoded while it already plays, and forgotten when another one needs the room.
/// </summary>
internal sealed class Recording
{
    private const int TuneSeconds = 10;
    private const int DecodedAtOnce = 4096;
    private static readonly List<Recording> DecodedTunes = [];

    private readonly string file = "";
    private readonly int channels;
    private short[][]? samples;
    private Task decoding = Task.CompletedTask;
    private int loopStart;
    private int loopEnd;

    public Recording(float[] samples, int channels)
        : this(Mixer.Rate, samples.Length / channels, channels) => Store(samples, this.samples = Allocate(), 0);

    private Recording(int rate, long frames, int channels)
    {
        if (frames is 0 or > int.MaxValue)
            throw new InvalidDataException($"it has {frames} samples");
        (Rate, Frames, this.channels, loopEnd) = (rate, (int)frames, channels, (int)frames);
    }

    private Recording(string file, VorbisReader reader)
        : this(reader.SampleRate, reader.TotalSamples, reader.Channels) => this.file = file;

    public int Rate { get; }
    public int Frames { get; }
    public bool IsStereo => channels > 1;

    /// <summary>How many voices play it now.</summary>
    public int Listeners { get; set; }

    /// <param name="file">A relative path starts at the game's own folder.</param>
    public static Recording Open(string file)
    {
        file = Path.Combine(AppContext.BaseDirectory, file);
        using var reader = new VorbisReader(file);
        var recording = new Recording(file, reader);
        if (recording.Frames < TuneSeconds * recording.Rate)
            recording.Decode(reader, recording.samples = recording.Allocate(), recording.Frames);
        return recording;
    }

    public void SetLoop(double start, double end)
    {
        var (from, to) = (Math.Round(Math.Max(0, start) * Rate), Math.Min(Frames, Math.Round(end * Rate)));
        if (to > from)
            (loopStart, loopEnd) = ((int)from, (int)to);
    }

    /// <summary>Has the samples ready; those of a tune that lie further on follow long before they are reached.</summary>
    public void Decode(bool whole = false)
    {
        if (samples == null)
            DecodeTune();
        if (whole && !decoding.IsCompleted)
            decoding.Wait();
    }

    public float[] ToMono()
    {
        Decode(whole: true);
        var (left, right) = (new float[Frames], new float[Frames]);
        Read(0, 0, left, loop: false);
        Read(IsStereo ? 1 : 0, 0, right, loop: false);
        return [.. left.Zip(right, static (one, other) => (one + other) / 2)];
    }

    /// <summary>Copies samples of a channel. A loop is read as if it went on for ever; before and behind the sound is silence.</summary>
    public void Read(int channel, long from, Span<float> to, bool loop)
    {
        var end = loop ? loopEnd : Frames;
        while (to.Length > 0)
        {
            var at = loop ? Rewind(from, false) : from;
            if (samples == null || at >= end)
            {
                to.Clear();
                return;
            }
            var run = (int)Math.Min(at < 0 ? -at : end - at, to.Length);
            if (at < 0)
                to[..run].Clear();
            else
                ToFloats(samples[channel].AsSpan((int)at, run), to);
            to = to[run..];
            from += run;
        }
    }

    /// <summary>
    /// The same place in an earlier round of the loop: the first, or the second, which has a round before it to look back on.
    /// </summary>
    public long Rewind(long at, bool toSecond) =>
        at < loopEnd ? at : (toSecond ? loopEnd : loopStart) + (at - loopEnd) % (loopEnd - loopStart);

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

    private short[][] Allocate() => [.. Enumerable.Range(0, Math.Min(channels, 2)).Select(_ => new short[Frames])];

    private void DecodeTune()
    {
        foreach (var tune in DecodedTunes)
            if (tune.Listeners == 0)
                tune.samples = null;
        DecodedTunes.RemoveAll(tune => tune.samples == null);
        DecodedTunes.Add(this);

        var target = samples = Allocate();
        VorbisReader reader;
        try
        {
            reader = new(file);
        }
        catch (Exception fault)
        {
            // It was there when the scene loaded. The disk it was on may not be.
            Log.Error($"Sound {file} is silent: {fault.Message}");
            return;
        }
        Decode(reader, target, Rate / 4);
        decoding = Task.Run(() =>
        {
            using (reader)
                Decode(reader, target, Frames);
        });
    }

    private void Decode(VorbisReader reader, short[][] target, int until)
    {
        try
        {
            var buffer = new float[DecodedAtOnce * channels];
            while (reader.SamplePosition < until && target == samples)
            {
                var at = (int)reader.SamplePosition;
                var count = reader.ReadSamples(buffer.AsSpan(0, Math.Min(DecodedAtOnce, Frames - at) * channels));
                if (count == 0)
                    return;
                Store(buffer.AsSpan(0, count), target, at);
            }
        }
        catch (Exception fault)
        {
            Log.Error($"Sound {file} breaks off: {fault.Message}");
        }
    }

    private void Store(ReadOnlySpan<float> interleaved, short[][] target, int at)
    {
        for (var channel = 0; channel < target.Length; channel++)
            for (var i = channel; i < interleaved.Length; i += channels)
                target[channel][at + i / channels] = (short)MathF.Round(Math.Clamp(interleaved[i], -1, 1) * short.MaxValue);
    }
}
