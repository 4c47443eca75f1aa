namespace Stage;

/// <summary>
/// A noise or a tune: an OGG file, or samples that code makes. It is loaded when first needed; loading it earlier, from any thread,
/// spares the game that moment. One that can't be had is replaced by a soft knock.
/// </summary>
public sealed class Sound : Asset
{
    private readonly Lazy<Recording> recording;

    /// <param name="file">An OGG file; a relative path starts at the game's own folder.</param>
    public Sound(string file)
    {
        Name = file;
        recording = new(() => OrKnock(() => Recording.Open(Path.Combine(AppContext.BaseDirectory, file))));
    }

    /// <param name="make">Gives samples from -1 to 1 at <see cref="Mixer.Rate"/>, for stereo left and right in turn.</param>
    public Sound(string name, Func<float[]> make, int channels = 1)
    {
        Name = name;
        recording = new(() => OrKnock(() => new(make(), channels)));
    }

    /// <summary>Seconds. Played in a loop, it jumps from the end of the loop to its start.</summary>
    public double LoopStart { get; init; }
    public double LoopEnd { get; init; } = double.MaxValue;

    /// <summary>Seconds.</summary>
    public float Length => (float)Recording.Frames / Recording.Rate;

    public void Load() => _ = recording.Value;

    internal Recording Recording => recording.Value;

    private Recording OrKnock(Func<Recording> load)
    {
        Recording loaded;
        try
        {
            loaded = load();
        }
        catch (Exception fault)
        {
            Log.Error($"Sound {Name} can't be played, a knock stands in: {fault.Message}");
            return new(Knock(), 1);
        }
        loaded.SetLoop(LoopStart, LoopEnd);
        return loaded;
    }

    private static float[] Knock()
    {
        var samples = new float[Mixer.Rate / 10];
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Mixer.Rate;
            samples[i] = 0.2f * MathF.Sin(MathF.Tau * 160 * time) * MathF.Exp(-50 * time);
        }
        return samples;
    }
}
