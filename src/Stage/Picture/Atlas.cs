using System.Collections.Concurrent;
using System.Diagnostics;
using SkiaSharp;

namespace Stage;

/// <summary>
/// The pages on which all sprites lie, filled on the main thread with what other threads have made. A picture belongs to the last scene
/// that named or drew it, and stays as long as that is on, seen or not.
/// </summary>
public static class Atlas
{
    private const int PageSize = 2048, PixelPageSize = 256;
    private const double MostMillisecondsPerFrame = 4;
    private const int EveryScene = int.MaxValue;

    // Beyond it, what is kept in case it is wanted again would fill a graphics card.
    private const float MostScaleOfLimit = 2;

    private static readonly List<Page> Pages = [];
    private static readonly ConcurrentQueue<Sprite> Finished = new();
    private static GRRecordingContext? context;
    private static float scale;
    private static bool hasLeftovers;

    // Scenes are counted as they are asked for. The old one is still drawn while the coming one names its pictures.
    private static int presentScene, newestScene;

    [ThreadStatic]
    private static bool namesForEveryScene;

    static Atlas() => Memory.GiveBackLargePieces();

    /// <summary>A picture has been cut and put on its page. In play that costs a part of a frame, or several.</summary>
    public static event Action<Sprite>? Placed;

    /// <summary>Pixels per unit; 0 while nobody looks, and then no picture is made ahead.</summary>
    public static float Scale => scale;

    public static long Bytes => Pages.Sum(page => page.Bytes);

    /// <summary>Without the pages that only scenes before this one needed.</summary>
    public static long BytesOfScene => Pages.Where(page => page.Sprites.Any(IsWanted)).Sum(page => page.Bytes);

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

    /// <summary>
    /// For the moment before the curtain rises: all that is cut gets its place, and pages of earlier scenes go until the rest fits.
    /// </summary>
    /// <param name="mostBytes">At 720 lines; sharper pictures get more room. What the scene needs stays in any case.</param>
    public static void ReleaseUnused(long mostBytes = 0)
    {
        PlaceFinished(double.PositiveInfinity);
        var limit = mostBytes * MathF.Pow(Math.Clamp(scale, 1, MostScaleOfLimit), 2);
        var spare = Pages.Where(page => page.Scene < presentScene && page.ShareOf(IsWanted) < 0.5f);
        var moving = new List<Sprite>();
        foreach (var page in spare.OrderBy(page => page.Sprites.Max(sprite => sprite.Scene)).ToArray())
        {
            if (Bytes <= limit)
                break;

            // Or every scene would leave a page behind for the sake of one picture that the next has too.
            moving.AddRange(page.Sprites.Where(IsWanted));
            Release(page);
        }
        moving.ForEach(sprite => Request(sprite));
        moving.ForEach(Place);
        Pages.ForEach(page => page.ForgetMaterials());
        Memory.GiveBackWhatIsFree();
    }

    /// <summary>What is named from now on belongs to a new scene, and gets fresh pages.</summary>
    internal static void ExpectScene() => newestScene++;

    internal static void ChangeScene() => presentScene = newestScene;

    /// <summary>For what is made once and shown in any scene, without being named again.</summary>
    internal static T ForEveryScene<T>(Func<T> make)
    {
        var before = namesForEveryScene;
        namesForEveryScene = true;
        try
        {
            return make();
        }
        finally
        {
            namesForEveryScene = before;
        }
    }

    /// <summary>Claims a picture for the newest scene, and begins its pixels if anybody looks.</summary>
    internal static void Announce(Sprite sprite)
    {
        sprite.Scene = namesForEveryScene ? EveryScene : Math.Max(sprite.Scene, newestScene);
        if (scale > 0 && sprite.Slot is null)
            Request(sprite);
    }

    /// <summary>Before anything is drawn: a page belongs to the device that draws it.</summary>
    internal static void BeginFrame(GRRecordingContext? device)
    {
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
        PlaceFinished(MostMillisecondsPerFrame);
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
        if (sprite.Scene < presentScene)
            sprite.Scene = presentScene;
        return sprite.Slot!;
    }

    private static bool IsWanted(Sprite sprite) => sprite.Scene >= presentScene;

    private static void PlaceFinished(double mostMilliseconds)
    {
        var began = Stopwatch.GetTimestamp();

        // No peeking: a queue that was peeked into holds on to all that has passed through it.
        while (Finished.TryDequeue(out var sprite))
        {
            Place(sprite);
            if (Stopwatch.GetElapsedTime(began).TotalMilliseconds > mostMilliseconds)
                break;
        }
    }

    private static void Request(Sprite sprite, bool again = false)
    {
        var sharpness = scale > 0 ? scale : 1;
        // The coming scene may name a picture that the present one just asked for.
        lock (sprite)
            if (sprite.Raster is null && (again || sprite.Slot is null))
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
        var page = isAlone ? null : Pages.Find(page => page.Scene == newestScene && page.Smooth != sprite.Sketch.IsPixels && Fits(page));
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
        sprite.Slot = new(page, raster.Patch.MovedBy(at), shadow is null ? null : raster.ShadowPatch.MovedBy(shadowAt));
        picture.Dispose();
        shadow?.Dispose();
        Placed?.Invoke(sprite);
        if (raster.Scale != scale && scale > 0 && !sprite.Sketch.IsPixels)
            Request(sprite, again: true);

        Page NewPage(int width, int height) =>
            new(context, width, height, !sprite.Sketch.IsPixels, sprite.Sketch.Repeats) { Scene = newestScene };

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
