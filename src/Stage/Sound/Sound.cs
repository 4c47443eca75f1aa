using System.Collections.Concurrent;

namespace Stage;

/// <summary>
/// A noise or a tune: an OGG file, or samples that code makes. It is loaded once, beside the game if there is time. One that can't be had
/// is replaced by a soft knock.
/// </summary>
public sealed class Sound : Asset
{
    private static readonly ConcurrentQueue<Sound> Wanted = [];
    private static Task making = Task.CompletedTask;

    private readonly Lazy<Recording> recording;
    private bool isWanted;

    /// <param name="file">An OGG file; a relative path starts at the game's own folder.</param>
    public Sound(string file)
        : this(file, () => Recording.Open(file))
    {
    }

    /// <param name="make">Gives samples from -1 to 1 at <see cref="Mixer.Rate"/>, for stereo left and right in turn.</param>
    public Sound(string name, Func<float[]> make, int channels = 1)
        : this(name, () => new Recording(make(), channels))
    {
    }

    internal Sound(string name, Func<Recording> load)
    {
        Name = name;
        recording = new(() =>
        {
            try
            {
                return load();
            }
            catch (Exception fault)
            {
                Log.Error($"Sound {name} can't be played, a knock stands in: {fault.Message}");
                return new(Knock(), 1);
            }
        });
        // Where nobody listens, few are ever needed.
        if (AudioDevice.IsOpen)
            Wanted.Enqueue(this);
    }

    /// <summary>Seconds.</summary>
    public float Length => (float)Recording.Frames / Recording.Rate;

    internal Recording Recording => recording.Value;

    /// <summary>To be heard at once. If it isn't, it will be soon.</summary>
    internal bool IsReady
    {
        get
        {
            if (!recording.IsValueCreated && !isWanted)
                Task.Run(() => recording.Value);
            isWanted = true;
            return recording.IsValueCreated;
        }
    }

    /// <summary>Once a frame: sounds are made one by one beside the play, as no scene waits for them and none should stutter.</summary>
    internal static void MakeWanted()
    {
        if (making.IsCompleted && !Wanted.IsEmpty)
            making = Task.Run(static () =>
            {
                while (Wanted.TryDequeue(out var next))
                    _ = next.Recording;
            });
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
