namespace Stage;

/// <summary>
/// Plays all sound of the game. The main thread says what it wants, once a frame and all at once, so that what begins together stays
/// together; the sound device's thread makes it heard.
/// </summary>
public static class Mixer
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48000;
    public const int MostVoices = 64;
    /// <summary>Voices that were stopped take a moment to fade.</summary>
    private const int Slots = MostVoices + 32;
    private const int FrameSamples = Rate / 60;

    // They get their place with the next step; where nobody listens, they only take their time.
    private static readonly List<Voice> Unheard = [];
    private static readonly Voice?[] Voices = new Voice?[Slots];
    private static readonly VoiceOrder[] Orders = new VoiceOrder[Slots];
    private static readonly Handover<VoiceOrder[]> Sheets = new(() => new VoiceOrder[Slots]);
    private static readonly SoundRenderer Renderer = new(Sheets, Slots);
    private static int lastId;
    private static float[] recorded = [];

    public static MixingDesk Desk { get; set; } = new(new("master"));

    /// <summary>Holds every voice that doesn't ignore it.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>Where there is no device, this hears every step in its place: left and right in turn.</summary>
    public static Action<ReadOnlySpan<float>>? Recorder { get; set; }

    /// <summary>Whether what sounds matters to anybody.</summary>
    public static bool IsHeard => AudioDevice.IsOpen || Recorder != null;

    /// <summary>Once a frame, with the time that passed.</summary>
    public static void Step(float seconds)
    {
        if (AudioDevice.IsOpen)
        {
            Sound.MakeWanted();
            Publish(seconds);
        }
        else if (Recorder != null)
        {
            var length = 2 * (int)MathF.Round(seconds * Rate);
            if (recorded.Length < length)
                recorded = new float[length];
            Render(recorded.AsSpan(0, length));
            Recorder(recorded.AsSpan(0, length));
        }
        else
        {
            Desk.Step(seconds);
            for (var i = Unheard.Count - 1; i >= 0; i--)
                Unheard[i].Pass(seconds);
        }
    }

    /// <summary>Lets time pass and gives what is heard in it: left and right in turn.</summary>
    public static void Render(Span<float> samples)
    {
        while (samples.Length > 0)
        {
            var part = samples[..Math.Min(samples.Length, 2 * FrameSamples)];
            Publish(part.Length / 2f / Rate);
            foreach (ref var order in Orders.AsSpan())
                order.Recording?.Reel?.Wind(wait: true);
            Renderer.Render(part);
            samples = samples[part.Length..];
        }
    }

    /// <summary>Back to silence, as at the start of the process.</summary>
    internal static void Reset()
    {
        foreach (var voice in Voices)
            voice?.Stop();
        foreach (var voice in Unheard.ToArray())
            voice.Stop();
        (IsPaused, Recorder) = (false, null);
        Desk.ResetFaders();
    }

    /// <summary>For the device's thread.</summary>
    internal static void Pull(Span<float> samples) => Renderer.Render(samples);

    internal static void Start(Voice voice)
    {
        Unheard.Add(voice);
        voice.IsUnheard = true;
    }

    internal static void Stop(Voice voice)
    {
        if (voice.IsUnheard)
            Unheard.Remove(voice);
        voice.IsUnheard = false;
        if (voice.Slot < 0)
            return;
        Orders[voice.Slot].State = VoiceState.Stopped;
        Voices[voice.Slot] = null;
        voice.Slot = -1;
    }

    internal static bool HasEnded(int slot) => Renderer[slot].Ended == Orders[slot].Id;

    /// <summary>Among too many, the sound that is nearest to its end is missed least.</summary>
    private static bool MakeRoom()
    {
        var playing = 0;
        var remaining = float.PositiveInfinity;
        Voice? last = null;
        foreach (var voice in Voices)
        {
            if (voice == null)
                continue;
            playing++;
            if (Renderer[voice.Slot].Remaining < remaining)
                (remaining, last) = (Renderer[voice.Slot].Remaining, voice);
        }
        if (playing < MostVoices)
            return true;
        last?.Stop();
        return last != null;
    }

    private static void Seat(Voice voice)
    {
        if (Array.FindIndex(Orders, static order => order.Recording == null) is var slot && slot < 0 || !MakeRoom())
            return;
        Voices[slot] = voice;
        Orders[slot] = new() { Id = ++lastId, Recording = voice.Sound!.Recording.PutOn() };
        Renderer[slot].Remaining = voice.Sound.Length;
        voice.Slot = slot;
    }

    private static void Publish(float seconds)
    {
        Desk.Step(seconds);
        for (var i = 0; i < Unheard.Count; i++)
            // A sound that is still being made is late, or the whole game would be.
            if (!AudioDevice.IsOpen || Unheard[i].Sound!.IsReady)
            {
                Seat(Unheard[i]);
                Unheard[i].IsUnheard = false;
            }
        Unheard.RemoveAll(static voice => !voice.IsUnheard);
        for (var slot = 0; slot < Slots; slot++)
            if (Orders[slot].Recording != null)
                Renew(slot);
        Orders.CopyTo(Sheets.Next, 0);
        Sheets.Publish();
    }

    private static void Renew(int slot)
    {
        ref var order = ref Orders[slot];
        if (HasEnded(slot))
        {
            order.Recording!.Reel?.Dispose();
            order = default;
            if (Voices[slot] is { } ended)
                ended.Slot = -1;
            Voices[slot] = null;
        }
        else if (Voices[slot] is { } voice)
        {
            voice.Tell(ref order);
            order.Recording!.Reel?.Wind(wait: false);
        }
    }
}
