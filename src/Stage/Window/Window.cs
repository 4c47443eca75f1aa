using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Stage;

/// <summary>
/// The game's one window, and the display it stands on. Without a window (tests, scripted runs) everything here can still be read and set.
/// </summary>
public static unsafe partial class Window
{
    public const int DesignWidth = 1280;
    public const int DesignHeight = 720;
    internal const int LeastWidth = DesignWidth / 4, LeastHeight = DesignHeight / 4;
    private const float UsualRefreshRate = 60;
    private const uint Rgba8 = 0x8058;

    // Fades and lenses need a few, as large as the window. Skia would also keep what it no longer needs.
    private const int MostLayers = 8;

    private static SDL_Window* window;
    private static SDL_GLContextState* gl;
    private static GRContext? context;
    private static bool fullScreen;
    private static bool cursorVisible = true;
    private static int vSyncCount = 1;
    private static bool hasHabits;
    private static readonly Metronome Metronome = new();

    public static bool IsOpen => window != null;

    /// <summary>In pixels, which on dense displays are more than the size asked for.</summary>
    public static int Width { get; private set; } = DesignWidth;
    public static int Height { get; private set; } = DesignHeight;

    /// <summary>How many pixels one of the window manager's units has.</summary>
    public static float PixelDensity => IsOpen ? SDL_GetWindowPixelDensity(window) : 1;

    public static bool IsFocused { get; private set; }

    /// <summary>Keys go elsewhere, and once came here. Displays without a window manager may never say whose they are.</summary>
    public static bool HasLostFocus { get; private set; }

    /// <summary>Not minimised and not hidden: somebody may see what is drawn.</summary>
    public static bool IsInSight { get; private set; }

    /// <summary>
    /// What the next <see cref="Present"/> shows; without a window, a picture in memory. It changes with the window's size, so fetch it
    /// anew for every picture.
    /// </summary>
    public static SKSurface Surface => surface ??= SKSurface.Create(new SKImageInfo(DesignWidth, DesignHeight));

    /// <summary>The graphics context behind <see cref="Surface"/>; a picture in memory has none.</summary>
    public static GRContext? Context => context;

    /// <summary>How many pictures a second the window's display shows.</summary>
    public static float RefreshRate { get; internal set; } = UsualRefreshRate;

    public static bool FullScreen
    {
        get => fullScreen;
        set
        {
            if (fullScreen == value)
                return;
            fullScreen = value;
            if (IsOpen)
                SDL_SetWindowFullscreen(window, value);
            KeepHabits();
        }
    }

    public static bool CursorVisible
    {
        get => cursorVisible;
        set
        {
            if (cursorVisible == value)
                return;
            cursorVisible = value;
            if (!IsOpen)
                return;
            if (value)
                SDL_ShowCursor();
            else
                SDL_HideCursor();
        }
    }

    /// <summary>Keys write, and the system helps with signs that no key has.</summary>
    public static bool TakesText
    {
        get => IsOpen && SDL_TextInputActive(window);
        set
        {
            if (!IsOpen)
                return;
            if (value)
                SDL_StartTextInput(window);
            else
                SDL_StopTextInput(window);
        }
    }

    /// <summary>How many refreshes of the display each picture stays: 1 waits for the display, 0 doesn't.</summary>
    public static int VSyncCount
    {
        get => vSyncCount;
        set
        {
            vSyncCount = value;
            if (IsOpen)
                SDL_GL_SetSwapInterval(value);
            Metronome.Reset();
            KeepHabits();
        }
    }

    /// <summary>Opens the way the player left it last time, and remembers how it is left this time.</summary>
    public static void FollowHabits()
    {
        hasHabits = true;
        (size, fullScreen, vSyncCount, fullScreenSize) = WindowHabit.Recall();
    }

    /// <exception cref="NoDisplayException">There is no display, or none that can draw.</exception>
    /// <param name="meanwhile">What can begin once <see cref="Height"/> is known, while the window is on its way.</param>
    public static void Open(string title, bool hidden = false, Action? meanwhile = null)
    {
        SDL_SetAppMetadata(title, null, null);
        // Where nobody is logged in, the library for the newer kind of display writes complaints of its own to the terminal.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null
            && SDL_GetHint(SDL_HINT_VIDEO_DRIVER) is null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoDisplayException($"no display was found ({SDL_GetError()})");

        // It may have been left on a larger display.
        if (hasHabits && !Fits(size, DisplaySize))
            size = (DesignWidth, DesignHeight);
        (Width, Height) = IsEnlarged ? SizeToEnlarge(DisplaySize.Width, DisplaySize.Height) : (Mode.Width, Mode.Height);
        meanwhile?.Invoke();

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        // Unasked, a Mac gives an OpenGL that is too old for what is drawn here.
        if (OperatingSystem.IsMacOS())
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        }
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (hidden)
            flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (fullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        window = SDL_CreateWindow(title, size.Width, size.Height, flags);
        gl = window == null ? null : SDL_GL_CreateContext(window);
        if (gl != null)
            context = CreateContext();
        if (context is null)
        {
            var reason = SDL_GetError();
            Close();
            throw new NoDisplayException($"the display's driver has no OpenGL to draw with ({reason})");
        }

        IsInSight = !hidden;
        VSyncCount = vSyncCount;
        SDL_SetWindowMinimumSize(window, LeastWidth, LeastHeight);
        if (!cursorVisible)
            SDL_HideCursor();
        MeetDisplay();
        DropSurface();
        FitSurface();
    }

    /// <summary>For the task bar and the like. On Windows they show the program's own, which has each of their sizes.</summary>
    public static void SetIcon(Stream picture)
    {
        using var codec = SKCodec.Create(picture);
        if (!IsOpen || OperatingSystem.IsWindows() || codec is null)
            return;
        using var icon = SKBitmap.Decode(codec, new(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>In a box of the system's own, which needs no window, and waits until it was read.</summary>
    public static void Tell(string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, SDL_GetAppMetadataProperty(SDL_PROP_APP_METADATA_NAME_STRING), message, window);

    public static void Close()
    {
        KeepHabits();
        DropSurface();
        if (context is not null)
            View.ForgetDevice();
        context?.Dispose();
        context = null;
        if (gl != null)
            SDL_GL_DestroyContext(gl);
        if (window != null)
            SDL_DestroyWindow(window);
        gl = null;
        window = null;
        (Width, Height, IsFocused, HasLostFocus, IsInSight) = (DesignWidth, DesignHeight, false, false, false);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Takes in what happened since the last call.</summary>
    public static void Poll()
    {
        if (!IsOpen)
            return;
        SDL_Event happening;
        while (SDL_PollEvent(&happening))
        {
            Follow(happening);
            Input.Handle(happening);
        }
        FitSurface();
    }

    /// <summary>Shows what was drawn on <see cref="Surface"/> and returns when the display is ready for the next picture.</summary>
    public static void Present()
    {
        if (!IsOpen)
            return;
        if (IsInSight)
        {
            Enlarge();
            context!.Flush();
            SDL_GL_SwapWindow(window);
        }
        Metronome.Wait(1 / RefreshRate, displayWaits: vSyncCount > 0 && IsInSight);
    }

    private static void Follow(in SDL_Event happening)
    {
        switch (happening.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                MainLoop.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                IsFocused = happening.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED;
                HasLostFocus = !IsFocused;
                World.TellFocus(IsFocused);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                IsInSight = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                IsInSight = true;
                MeetDisplay();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                if ((SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED)) == 0)
                    size = (happening.window.data1, happening.window.data2);
                break;
            // The window manager has its own ways in and out of full screen.
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                fullScreen = happening.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                MeetDisplay();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
            case SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                MeetDisplay();
                break;
        }
    }

    private static void KeepHabits()
    {
        if (hasHabits && gl != null)
            new WindowHabit(size, fullScreen, vSyncCount, fullScreenSize).Keep();
    }

    private static void MeetDisplay()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        RefreshRate = mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : UsualRefreshRate;
        Metronome.Reset();
    }

    private static GRContext? CreateContext()
    {
        // The loader offers EGL's own functions too, which crash when there is no EGL behind them.
        using var functions = GRGlInterface.Create(static name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        return functions is null ? null : GRContext.CreateGl(functions);
    }
}
