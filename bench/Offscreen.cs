using SDL;

namespace Bench;

/// <summary>
/// A window that needs no display, and speakers that need no sound card. Where the processor has to draw, its driver takes every call and
/// leaves the pixels out.
/// </summary>
internal static class Offscreen
{
    public static void Open()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL3.SDL_setenv_unsafe("LP_NO_RAST", "1", 1);
        Window.Open("Bench");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        AudioDevice.Open();
        AudioDevice.Suspend(true);
    }

    public static void Close()
    {
        AudioDevice.Close();
        Window.Close();
    }

    /// <summary>A frame's worth of sound. The device itself would go by the clock, and the benchmark is far ahead of that.</summary>
    public static void Listen() => Mixer.Pull(stackalloc float[2 * Mixer.Rate / Visit.Second]);

    /// <summary>
    /// As the window does it, but waiting for the driver alone: on a busy machine it would pile up pictures and their memory.
    /// </summary>
    public static unsafe void Present()
    {
        Window.Context!.Flush(submit: true, synchronous: true);
        SDL3.SDL_GL_SwapWindow(SDL3.SDL_GL_GetCurrentWindow());
    }
}
