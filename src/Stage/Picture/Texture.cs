/*
 * Owns one OpenGL texture, filled by direct GL calls and shown to Skia as an image. The functions
 * are looked up through SDL, so the GL context must be current on the calling thread whenever a
 * texture is made or written. Skia remembers GL's state by itself; after each binding changed here
 * it is told to forget what it remembers.
 */
using SDL;
using SkiaSharp;

namespace Stage;

/// <summary>
/// A picture on the graphics card that pixels are copied straight into. Skia would draw them there, each by way of a picture of its own,
/// and drivers hold on to those long after.
/// </summary>
internal sealed unsafe class Texture : IDisposable
{
    private const uint Flat = 0x0DE1, Rgba8 = 0x8058, Rgba = 0x1908, Bgra = 0x80E1, Bytes = 0x1401, RowLength = 0x0CF2;
    private const uint Source = 0x8CA8, Colours = 0x8CE0;

    /// <summary>
    /// The order in which pixels lie in memory on this platform. The texture itself is RGBA, and GL
    /// reorders on upload.
    /// </summary>
    private static readonly uint Order = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? Bgra : Rgba;
    /// <summary>
    /// Transparent pixels, shared by all textures for clearing.
    /// </summary>
    private static readonly uint[] Nothing = new uint[1 << 16];

    private readonly GRContext context;
    private readonly uint name;

    public Texture(GRContext context, int width, int height)
    {
        // Must come first, as Bind already uses it.
        this.context = context;
        fixed (uint* made = &name)
            ((delegate* unmanaged<int, uint*, void>)Find("glGenTextures"))(1, made);
        Bind();
        ((delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, nint, void>)Find("glTexImage2D"))(
            Flat, 0, Rgba8, width, height, 0, Order, Bytes, 0);
        // A texture made without data has undefined contents, so it is cleared in strips: at a
        // width of 2048, 32 rows at a time. The width must be between 1 and 65536, or there would
        // be no strip to step by.
        fixed (uint* nothing = Nothing)
            for (int top = 0, rows = Nothing.Length / width; top < height; top += rows)
                Put((nint)nothing, width, SKRectI.Create(0, top, width, Math.Min(rows, height - top)));
        using var texture = new GRBackendTexture(width, height, false, new GRGlTextureInfo(Flat, name, Rgba8));
        // The image adopts the texture and frees it when it is disposed; the GRBackendTexture only
        // describes it. Pixels put here must have their alpha multiplied in.
        Image = SKImage.FromAdoptedTexture(context, texture, GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    public SKImage Image { get; }

    /// <summary>
    /// Pixels must take four bytes each, in the platform's order. The row length comes from
    /// RowBytes rather than the width, so that a part of a larger pixmap can be copied too.
    /// </summary>
    public void Put(SKPixmap pixels, SKPointI place) =>
        Put(pixels.GetPixels(), pixels.RowBytes / sizeof(uint), SKRectI.Create(place, pixels.Info.Size));

    public void Put(Texture other, SKRectI part, SKPointI place)
    {
        // GL copies from a framebuffer, not from a texture, so the other one is attached to a
        // passing framebuffer for reading. The part keeps its size; the target is whatever texture
        // is bound, hence Bind before the copy.
        uint frame;
        ((delegate* unmanaged<int, uint*, void>)Find("glGenFramebuffers"))(1, &frame);
        ((delegate* unmanaged<uint, uint, void>)Find("glBindFramebuffer"))(Source, frame);
        ((delegate* unmanaged<uint, uint, uint, uint, int, void>)Find("glFramebufferTexture2D"))(Source, Colours, Flat, other.name, 0);
        Bind();
        ((delegate* unmanaged<uint, int, int, int, int, int, int, int, void>)Find("glCopyTexSubImage2D"))(
            Flat, 0, place.X, place.Y, part.Left, part.Top, part.Width, part.Height);
        ((delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers"))(1, &frame);
        // Deleting the bound framebuffer put GL back to its default one, which Skia doesn't know.
        context.ResetContext(GRGlBackendState.RenderTarget);
    }

    public void Dispose() => Image.Dispose();

    private static nint Find(string function) => SDL3.SDL_GL_GetProcAddress(function);

    private static void SetRowLength(int pixels) => ((delegate* unmanaged<uint, int, void>)Find("glPixelStorei"))(RowLength, pixels);

    private void Put(nint pixels, int rowLength, SKRectI box)
    {
        Bind();
        SetRowLength(rowLength);
        ((delegate* unmanaged<uint, int, int, int, int, int, uint, uint, nint, void>)Find("glTexSubImage2D"))(
            Flat, 0, box.Left, box.Top, box.Width, box.Height, Order, Bytes, pixels);
        // The setting belongs to the whole context; 0 is GL's default, and any other value would
        // skew later uploads that count on it.
        SetRowLength(0);
    }

    private void Bind()
    {
        ((delegate* unmanaged<uint, uint, void>)Find("glBindTexture"))(Flat, name);
        // Or Skia would believe that its own last one is still there.
        context.ResetContext(GRGlBackendState.TextureBinding);
    }
}
