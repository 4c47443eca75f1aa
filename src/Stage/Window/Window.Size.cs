using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Stage;

/// <content>
/// How large the picture is. The display keeps its own mode, which spares the desktop a shuffle: a smaller picture is enlarged for it.
/// </content>
public static unsafe partial class Window
{
    // Some displays name no size but their own.
    private static readonly int[] UsualHeights = [540, 720, 900, 1080, 1440, 2160];

    private static (int Width, int Height) size = (DesignWidth, DesignHeight);
    private static (int Width, int Height) fullScreenSize;
    private static GRBackendRenderTarget? target;
    private static SKSurface? glassSurface;
    private static SKSurface? surface;

    /// <summary>What was asked for. The window and the full screen each have their own.</summary>
    public static DisplayMode Mode => ModeOf(!fullScreen ? size : IsEnlarged ? fullScreenSize : DisplaySize);

    /// <summary>The sizes that the display can show, each once, smallest first.</summary>
    public static IReadOnlyList<DisplayMode> Modes
    {
        get
        {
            var display = DisplaySize;
            List<(int Width, int Height)> found = [display, .. from high in UsualHeights select (high * DesignWidth / DesignHeight, high)];
            using var modes = IsOpen ? SDL_GetFullscreenDisplayModes(SDL_GetDisplayForWindow(window)) : null;
            for (var i = 0; i < (modes?.Count ?? 0); i++)
                found.Add((modes![i].w, modes[i].h));
            return [.. found.Where(mode => Fits(mode, display)).Distinct().Order().Select(ModeOf)];
        }
    }

    /// <summary>All of the window, in pixels.</summary>
    internal static Vector2 Glass { get; private set; } = new(DesignWidth, DesignHeight);

    private static bool IsEnlarged => fullScreen && fullScreenSize != default && Fits(fullScreenSize, DisplaySize);

    private static float Enlargement => MathF.Min(Glass.X / Width, Glass.Y / Height);

    private static Vector2 PictureCorner => (Glass - new Vector2(Width, Height) * Enlargement) / 2;

    private static (int Width, int Height) DisplaySize
    {
        get
        {
            var hasVideo = SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0;
            var mode = hasVideo ? SDL_GetDesktopDisplayMode(IsOpen ? SDL_GetDisplayForWindow(window) : SDL_GetPrimaryDisplay()) : null;
            return mode is null ? (DesignWidth, DesignHeight) : (mode->w, mode->h);
        }
    }

    /// <summary>Sets the size of the window or, in full screen, of the picture that fills it.</summary>
    public static void Resize(int width, int height)
    {
        if (fullScreen)
            fullScreenSize = (width, height) == DisplaySize ? default : (width, height);
        else
        {
            size = (width, height);
            Reshape();
        }
        KeepHabits();
    }

    internal static Vector2 ToPicture(Vector2 onGlass) => IsOpen ? (onGlass - PictureCorner) / Enlargement : onGlass;

    private static DisplayMode ModeOf((int Width, int Height) size) => new(size.Width, size.Height, UsualRefreshRate);

    private static bool Fits((int Width, int Height) size, (int Width, int Height) room) =>
        size.Width <= room.Width && size.Height <= room.Height;

    /// <summary>
    /// A picture that is to fill the glass takes its shape: one of another shape would leave black on two sides, and the game, which is
    /// wide, on the other two as well. What is played keeps the size that it has in the one that was asked for.
    /// </summary>
    private static (int Width, int Height) SizeToEnlarge(float glassWidth, float glassHeight)
    {
        const float usual = (float)DesignWidth / DesignHeight;
        var (shape, width) = (glassWidth / glassHeight, MathF.Min(fullScreenSize.Width, fullScreenSize.Height * usual));
        var height = MathF.Max(width / usual, width / shape);
        return ((int)MathF.Round(height * shape), (int)MathF.Round(height));
    }

    private static void Reshape()
    {
        if (!IsOpen)
            return;
        var middle = (int)(SDL_WINDOWPOS_CENTERED_MASK | (uint)SDL_GetDisplayForWindow(window));
        SDL_RestoreWindow(window);
        SDL_SetWindowSize(window, size.Width, size.Height);
        SDL_SetWindowPosition(window, middle, middle);
    }

    private static void FitSurface()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var glass = new Vector2(width, height);
        // A minimised window may have no size at all, and nothing fits into that.
        if (width == 0 || height == 0)
            return;
        var picture = (width, height);
        if (IsEnlarged && SizeToEnlarge(width, height) is var size)
            picture = ((int)(size.Width * PixelDensity), (int)(size.Height * PixelDensity));
        if (surface is not null && glass == Glass && picture == (Width, Height))
            return;
        DropSurface();
        (Glass, (Width, Height)) = (glass, picture);
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        glassSurface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        surface = picture == (width, height) ? glassSurface : SKSurface.Create(context, false, new(Width, Height, SKColorType.Rgba8888));
        context!.SetResourceCacheLimit(MostLayers * 4L * width * height);
    }

    private static void Enlarge()
    {
        if (surface is null || glassSurface is null || surface == glassSurface)
            return;
        using var picture = surface.Snapshot();
        var place = SKRect.Create(PictureCorner.X, PictureCorner.Y, Width * Enlargement, Height * Enlargement);
        glassSurface.Canvas.Clear(SKColors.Black);
        glassSurface.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear));
    }

    private static void DropSurface()
    {
        surface?.Dispose();
        glassSurface?.Dispose();
        target?.Dispose();
        (surface, glassSurface, target) = (null, null, null);
    }
}
