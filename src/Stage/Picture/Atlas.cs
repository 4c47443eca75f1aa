using System.Collections.Concurrent;
using System.Diagnostics;
using SkiaSharp;

namespace Stage;

/// <summary>
/// The pages on which all sprites lie. They are filled on the main thread with what other threads have made, and kept for the run.
/// </summary>
public static class Atlas
{
    private const int PageSize = 2048, PixelPageSize = 256;
    private const double MostMillisecondsPerFrame = 4;

    private static readonly List<Page> Pages = [];
    private static readonly ConcurrentQueue<Sprite> Finished = new();
    private static GRRecordingContext? context;
    private static float scale;
    private static int frame;
    private static bool hasLeftovers;

    static Atlas() => Memory.GiveBackLargePieces();

    /// <summary>Pixels per unit; 0 while nobody looks, and then no picture is made ahead.</summary>
    public static float Scale => scale;

    public static long Bytes => Pages.Sum(page => page.Bytes);

    /// <summary>To be called with the screen's lines when the window opens, so that pictures are ready before they are drawn.</summary>
    public static void Fit(float lines)
    {
        var needed = MathF.Max(0.5f, MathF.Ceiling(lines / 720 * 2 - 0.05f) / 2);
        if (needed == scale)
            return;
        scale = needed;
        foreach (var page in Pages)
            foreach (var sprite in page.Sprites)
                if (!sprite.Sketch.IsPixels)
                    Request(sprite, again: true);
    }

    /// <summary>Forgets the pages that nobody wanted for longest until the others fit; what is needed again is made again.</summary>
    public static void ReleaseUnused(long mostBytes = 0)
    {
        foreach (var page in Pages.OrderBy(page => page.LastWanted).ToArray())
            if (Bytes > mostBytes && page.LastWanted < frame)
                Release(page);
    }

    /// <summary>Begins a picture's pixels if anybody looks.</summary>
    internal static void Announce(Sprite sprite)
    {
        if (scale > 0)
            Request(sprite);
    }

    /// <summary>Before anything is drawn: a page belongs to the device that draws it.</summary>
    internal static void BeginFrame(GRRecordingContext? device)
    {
        frame++;
        if (device?.Handle != context?.Handle)
        {
            foreach (var page in Pages.ToArray())
                Release(page);
            context = device;
        }
        if (hasLeftovers)
        {
            // Every picture reached its page by way of the graphics card's own copy.
            Window.Context?.PurgeUnlockedResources(false);
            hasLeftovers = false;
        }
        var began = Stopwatch.GetTimestamp();
        while (Finished.TryPeek(out var sprite) && sprite.Raster is not { IsCompleted: false })
        {
            Finished.TryDequeue(out _);
            Place(sprite);
            if (Stopwatch.GetElapsedTime(began).TotalMilliseconds > MostMillisecondsPerFrame)
                break;
        }
    }

    /// <summary>Where the sprite lies; one that nobody asked for in time is worth a pause.</summary>
    internal static Slot Find(Sprite sprite)
    {
        sprite = sprite.Original;
        if (sprite.Slot is null)
        {
            Request(sprite);
            Place(sprite);
        }
        sprite.Slot!.Page.LastWanted = frame;
        return sprite.Slot;
    }

    private static void Request(Sprite sprite, bool again = false)
    {
        var sharpness = scale > 0 ? scale : 1;
        // The coming scene may name a picture that the present one just asked for.
        lock (sprite)
            if (sprite.Slot is { } slot && !again)
                slot.Page.LastWanted = frame;
            else if (sprite.Raster is null)
                sprite.Raster = Background.Run(() =>
                {
                    var raster = sprite.Rasterise(sharpness);
                    Finished.Enqueue(sprite);
                    return raster;
                });
    }

    private static void Place(Sprite sprite)
    {
        if (sprite.Raster?.Result is not { } raster)
            return;
        sprite.Raster = null;
        Leave(sprite);
        var (picture, shadow) = (raster.Picture, raster.Shadow);
        var size = sprite.Sketch.IsPixels ? PixelPageSize : PageSize;
        var isAlone = sprite.Sketch.Repeats || picture.Width > size || picture.Height > size / 2
            || picture.Width * picture.Height > size * size / 16;
        SKPointI at = default, shadowAt = default;
        var page = isAlone ? null : Pages.Find(page => page.Smooth != sprite.Sketch.IsPixels && Fits(page));
        if (page is null)
        {
            page = isAlone
                ? NewPage(Math.Max(picture.Width, shadow?.Width ?? 0), picture.Height + (shadow?.Height ?? 0))
                : NewPage(size, size / 2);
            Pages.Add(page);
            Fits(page);
        }
        hasLeftovers = true;
        page.Put(picture, at);
        if (shadow is not null)
            page.Put(shadow, shadowAt);
        page.Sprites.Add(sprite);
        page.LastWanted = frame;
        sprite.Slot = new(page, raster.Patch.MovedBy(at), shadow is null ? null : raster.ShadowPatch.MovedBy(shadowAt));
        picture.Dispose();
        shadow?.Dispose();
        if (raster.Scale != scale && scale > 0 && !sprite.Sketch.IsPixels)
            Request(sprite, again: true);

        Page NewPage(int width, int height) => new(context, width, height, !sprite.Sketch.IsPixels, sprite.Sketch.Repeats);

        bool Fits(Page page) => page.TryPlace(picture.Width, picture.Height, out at)
            && (shadow is null || page.TryPlace(shadow.Width, shadow.Height, out shadowAt));
    }

    private static void Leave(Sprite sprite)
    {
        if (sprite.Slot?.Page is not { } page)
            return;
        page.Sprites.Remove(sprite);
        if (page.Sprites.Count == 0)
            Release(page);
    }

    private static void Release(Page page)
    {
        foreach (var sprite in page.Sprites)
            sprite.Slot = null;
        Pages.Remove(page);
        page.Dispose();
    }
}
