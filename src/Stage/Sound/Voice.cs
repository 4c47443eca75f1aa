namespace Stage;

/// <summary>Plays a sound. Whatever is changed on it is heard from the next frame on.</summary>
public sealed class Voice
{
    private float unheard;

    public Sound? Sound;
    public MixerGroup? Group;
    public float Volume = 1;
    /// <summary>Speed and height of the sound, up to 8.</summary>
    public float Pitch = 1;
    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan;
    public bool Loop;
    /// <summary>Whether it sounds on while the mixer is paused.</summary>
    public bool IgnoresPause;

    public bool IsPaused { get; private set; }

    /// <summary>A pause of the whole mixer doesn't count.</summary>
    public bool IsPlaying => IsUnderway && !IsPaused;

    /// <summary>Its place in the mixer, while it has one.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>It has no place yet, or needs none.</summary>
    internal bool IsUnheard { get; set; }

    /// <summary>Playing or paused. How long an unheard sound is, nobody finds out before it is asked for.</summary>
    internal bool IsUnderway => IsUnheard ? Loop || Mixer.IsHeard || unheard < Sound!.Length : Slot >= 0 && !Mixer.HasEnded(Slot);

    /// <summary>From the beginning, even if it is playing.</summary>
    public void Play()
    {
        Stop();
        unheard = 0;
        if (Sound != null)
            Mixer.Start(this);
    }

    public void Stop()
    {
        Mixer.Stop(this);
        IsPaused = false;
    }

    public void Pause() => IsPaused = IsUnderway;

    public void Resume() => IsPaused = false;

    internal void Pass(float seconds)
    {
        VoiceOrder order = default;
        Tell(ref order);
        if (order.State == VoiceState.Playing)
            unheard += seconds * order.Pitch;
    }

    internal void Tell(ref VoiceOrder order)
    {
        var pan = Within(-1, Pan, 1);
        var level = Within(0, Volume, 4) * (Group?.Gain ?? 1);
        order.Left = level * MathF.Min(1, 1 - pan);
        order.Right = level * MathF.Min(1, 1 + pan);
        order.Pitch = Within(0, Pitch, 8);
        order.Loop = Loop;
        order.State = IsPaused || order.Pitch == 0 || Mixer.IsPaused && !IgnoresPause ? VoiceState.Held : VoiceState.Playing;
    }

    /// <summary>Takes "not a number" for the least, as one such sample would silence the mixer for good.</summary>
    private static float Within(float least, float value, float most) => value > least ? MathF.Min(value, most) : least;
}
