namespace Stage;

/// <summary>
/// A sound effect told in a few words, as a theatre's effects man would make it:
/// <c>Noise.Cork().Then(Noise.SlideWhistle(900, 300)).Higher(3)</c>.
/// Made once on first use and kept as long as somebody holds it; each take differs slightly, so that repeats don't tire.
/// </summary>
public sealed partial class Noise(Action<Take> play)
{
    public const int Rate = Mixer.Rate;

    private const float Target = -17, Ceiling = .9f;

    private readonly Action<Take> play = play;
    private string? tune;
    private float decibels, semitones, seconds, late;
    private int variety = 3;
    private WeakReference<Sound>?[]? kept;

    /// <summary>Played by the band, not by the effects man: an OGG file of the game. A short one may be mixed with noises.</summary>
    public static Noise Tune(string file) =>
        new(take => take.Add(0, Recording.Open(file, whole: true).ToMono())) { tune = file, variety = 1 };

    public bool Loops => seconds > 0;

    public float Volume => MathF.Pow(10, decibels / 20);

    /// <summary>Its variations, to be played at its volume.</summary>
    /// <param name="name">Under which the log knows them.</param>
    public Sound[] Takes(string name)
    {
        kept ??= new WeakReference<Sound>[variety];
        var takes = new Sound[variety];
        for (var i = 0; i < variety; i++)
        {
            var take = i;
            if (kept[i]?.TryGetTarget(out takes[i]!) != true)
                kept[i] = new(takes[i] = tune is null ? new($"{name} {take + 1}", () => Record(take)) : new(tune));
        }
        return takes;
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
    public Noise Louder(float decibels) => But(noise => noise.decibels += decibels);

    public Noise Softer(float decibels) => Louder(-decibels);

    public Noise Higher(float semitones) => But(noise => noise.semitones += semitones);

    /// <summary>Waits before it begins, as a fist does that is drawn back first.</summary>
    public Noise Late(float seconds) => But(noise => noise.late = seconds);

    /// <summary>How many different takes there are.</summary>
    public Noise Variety(int takes) => But(noise => noise.variety = takes);

    /// <summary>Comes back from the far wall, duller each time.</summary>
    public Noise Echo(float every = .09f, int times = 3, float fall = 8) => new(take =>
    {
        var dry = Render(take);
        take.Add(0, dry);
        for (var i = 1; i <= times; i++)
        {
            var wall = new Resonance();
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

    /// <summary>The samples of one take.</summary>
    public float[] Record(int take) => Render(new Take((uint)take));

    /// <summary>One take: played, cut to what can be heard, and brought to the common loudness.</summary>
    internal float[] Render(Take take)
    {
        take = new Take(take, MathF.Pow(2, semitones / 12));
        play(take);
        var samples = take.Finish((int)MathF.Round(seconds * Rate));
        var loudness = Loudness.Loudest(samples, Loops);
        var peak = samples.Length == 0 ? 0 : samples.Max(MathF.Abs);
        if (peak > 0)
        {
            // What is too short to be loud may bite into the ceiling a little, like a drum on an old record.
            var gain = MathF.Min(MathF.Pow(10, (Target - loudness) / 20), Ceiling * 1.4f / peak);
            for (var i = 0; i < samples.Length; i++)
                samples[i] = Soften(samples[i] * gain);
        }
        return late > 0 ? [.. new float[(int)(late * Rate)], .. samples] : samples;
    }

    private Noise But(Action<Noise> change)
    {
        var noise = (Noise)MemberwiseClone();
        change(noise);
        noise.kept = null;
        return noise;
    }

    private static float Soften(float x)
    {
        const float knee = .6f;
        var over = MathF.Abs(x) - knee;
        return over <= 0 ? x : MathF.CopySign(knee + (Ceiling - knee) * MathF.Tanh(over / (Ceiling - knee)), x);
    }
}
