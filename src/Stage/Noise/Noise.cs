namespace Stage;

/// <summary>
/// A sound effect told in a few words, as a theatre's effects man would make it:
/// <c>Noise.Cork().Then(Noise.SlideWhistle(900, 300)).Higher(3)</c>.
/// Made once on first use and kept as long as somebody holds it; each take differs slightly, so that repeats don't tire.
/// </summary>
public sealed partial class Noise(Action<Take> play)
{
    public const int Rate = 48000;

    private const float Target = -17, Ceiling = .9f;

    private readonly Action<Take> play = play;
    private readonly WeakReference<Task<float[][]>?> kept = new(null);
    private float decibels, seconds;
    private int variety = 3;

    public bool Loops => seconds > 0;

    /// <summary>All its variations, mono at <see cref="Rate"/>. The first call starts the work in the background.</summary>
    public Task<float[][]> Takes()
    {
        lock (kept)
        {
            if (!kept.TryGetTarget(out var takes))
                kept.SetTarget(takes = Task.WhenAll(Enumerable.Range(0, variety).Select(i => Task.Run(() => Render(new Take((uint)i))))));
            return takes;
        }
    }

    public Noise With(Noise other, float after = 0) => new(take =>
    {
        take.Add(0, this);
        take.Add(after, other);
    });

    public Noise Then(Noise other, float pause = 0) => new(take =>
    {
        take.Add(0, this);
        take.Add(MathF.Max(0, take.Length + pause), other);
    });

    /// <summary>Noises come out equally loud; this sets one apart, in decibels.</summary>
    public Noise Louder(float decibels) => Like(noise => noise.decibels += decibels);

    public Noise Softer(float decibels) => Louder(-decibels);

    public Noise Higher(float semitones) => Like(noise => { }, take => take.Higher *= MathF.Pow(2, semitones / 12));

    public Noise Lower(float semitones) => Higher(-semitones);

    /// <summary>How many different takes there are.</summary>
    public Noise Variety(int takes) => Like(noise => noise.variety = takes);

    /// <summary>Comes back from the far wall, duller each time.</summary>
    public Noise Echo(float every = .09f, int times = 3, float fall = 8) => new(take =>
    {
        var dry = Render(take);
        take.Add(0, dry);
        for (var i = 1; i <= times; i++)
        {
            var wall = new Sweep();
            dry = [.. dry.Select(x => wall.Low(x, 2600))];
            take.Add(i * every, dry, MathF.Pow(10, -fall * i / 20));
        }
    });

    /// <summary>Repeats without a seam: so many, one every so many seconds, no two quite alike.</summary>
    public Noise Loop(float every, int times = 8) => new(take =>
    {
        for (var i = 0; i < times; i++)
            take.Add(i * every, this);
    }) { seconds = every * times, variety = 1 };

    private Noise Like(Action<Noise> change, Action<Take>? before = null)
    {
        var noise = new Noise(before is null ? play : take => { before(take); play(take); })
        {
            decibels = decibels, seconds = seconds, variety = variety,
        };
        change(noise);
        return noise;
    }

    /// <summary>One take: played, cut to what can be heard, and brought to the common loudness.</summary>
    internal float[] Render(Take take)
    {
        take = new Take(take);
        play(take);
        var samples = take.Finish((int)MathF.Round(seconds * Rate));
        var loudness = Loudness.Loudest(samples, Loops);
        var peak = samples.Length == 0 ? 0 : samples.Max(MathF.Abs);
        if (peak > 0)
        {
            // What is too short to be loud may bite into the ceiling a little, like a drum on an old record.
            var gain = MathF.Min(MathF.Pow(10, (Target - loudness) / 20), Ceiling * 1.4f / peak);
            var level = MathF.Pow(10, decibels / 20);
            for (var i = 0; i < samples.Length; i++)
                samples[i] = Soften(samples[i] * gain * MathF.Max(1, level)) * MathF.Min(1, level);
        }
        return samples;
    }

    private static float Soften(float x)
    {
        const float knee = .6f;
        var over = MathF.Abs(x) - knee;
        return over <= 0 ? x : MathF.CopySign(knee + (Ceiling - knee) * MathF.Tanh(over / (Ceiling - knee)), x);
    }
}
