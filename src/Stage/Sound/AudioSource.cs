namespace Stage;

/// <summary>Lets its object be heard, from where it is.</summary>
public sealed class AudioSource : Component
{
    /// <summary>How far to the side the edge of the view sounds; all the way would tire the ears.</summary>
    private const float Width = 0.5f;

    private readonly Voice main = new();
    private readonly List<Voice> overlapping = [];

    public Sound? Clip;
    public MixerGroup? Group;
    public float Volume = 1;
    /// <summary>Speed and height of the sound, up to 8.</summary>
    public float Pitch = 1;
    public bool Loop;
    /// <summary>Whether it sounds on while the mixer is paused.</summary>
    public bool IgnoresPause;
    /// <summary>Off, it is heard from the middle, wherever the object is.</summary>
    public bool HasPlace = true;

    /// <summary>What the audience sees of the world, and so where left and right are.</summary>
    public static Rect View { get; set; } = Rect.Around(default, new(1280, 720));

    public bool IsPlaying => main.IsPlaying || overlapping.Exists(static voice => voice.IsPlaying);

    /// <summary>From the beginning, even if it is playing.</summary>
    public void Play() => Play(main);

    /// <summary>Once, over whatever is playing.</summary>
    public void PlayOneShot()
    {
        // Where nobody listens, the last one ends for all.
        var voice = Mixer.IsHeard ? overlapping.Find(static voice => !voice.IsUnderway) : overlapping.FirstOrDefault();
        if (voice == null)
            overlapping.Add(voice = new());
        Play(voice);
    }

    public void Stop()
    {
        main.Stop();
        foreach (var voice in overlapping)
            voice.Stop();
    }

    public void Pause()
    {
        main.Pause();
        foreach (var voice in overlapping)
            voice.Pause();
    }

    public void Resume()
    {
        main.Resume();
        foreach (var voice in overlapping)
            voice.Resume();
    }

    protected internal override void EachFrameLate()
    {
        Tune(main);
        foreach (var voice in overlapping)
            Tune(voice);
    }

    protected internal override void WhenDisabled() => Stop();

    private void Play(Voice voice)
    {
        if (!IsActiveAndEnabled)
            return;
        voice.Sound = Clip;
        Tune(voice);
        voice.Play();
    }

    private void Tune(Voice voice)
    {
        var place = HasPlace ? Math.Clamp((Transform.Position.X - View.Center.X) * 2 / View.Width, -1, 1) : 0;
        voice.Pan = place * Width;
        (voice.Group, voice.Volume, voice.Pitch, voice.IgnoresPause) = (Group, Volume, Pitch, IgnoresPause);
        voice.Loop = Loop && voice == main;
    }
}
