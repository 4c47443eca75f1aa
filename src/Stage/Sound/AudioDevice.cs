using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Stage;

/// <summary>The speakers, or silence where there are none.</summary>
public static unsafe class AudioDevice
{
    /// <summary>Samples that the device asks for at a time: 10 ms, the least that common drivers play without gaps.</summary>
    private const string BufferSamples = "480";

    private static SDL_AudioStream* stream;

    public static bool IsOpen => stream != null;

    public static void Open()
    {
        HushAlsa();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, BufferSamples);
        var format = new SDL_AudioSpec { format = SDL3.SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL3.SDL_OpenAudioDeviceStream(SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (IsOpen)
            SDL3.SDL_ResumeAudioStreamDevice(stream);
        else
            Log.Warning($"No sound device, the game plays on in silence: {SDL3.SDL_GetError()}");
    }

    public static void Close()
    {
        if (!IsOpen)
            return;
        SDL3.SDL_DestroyAudioStream(stream);
        stream = null;
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Everything stops where it is and goes on from there.</summary>
    public static void Suspend(bool suspended)
    {
        if (!IsOpen)
            return;
        if (suspended)
            SDL3.SDL_PauseAudioStreamDevice(stream);
        else
            SDL3.SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Linux's sound library fills the terminal with complaints when there is no device; the game's one line is enough.</summary>
    private static void HushAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint _, SDL_AudioStream* target, int needed, int total)
    {
        const int most = 512;
        var samples = stackalloc float[most];
        for (var left = (needed + sizeof(float) - 1) / sizeof(float); left > 0; left -= most)
        {
            var count = Math.Min(left, most);
            Pull(new(samples, count));
            SDL3.SDL_PutAudioStreamData(target, (nint)samples, count * sizeof(float));
        }
    }

    /// <summary>An exception must not leave it, as the caller isn't managed code.</summary>
    private static void Pull(Span<float> samples)
    {
        try
        {
            Mixer.Pull(samples);
        }
        catch (Exception fault)
        {
            samples.Clear();
            Log.Once(LogLevel.Error, $"The sound breaks off: {fault}");
        }
    }
}
