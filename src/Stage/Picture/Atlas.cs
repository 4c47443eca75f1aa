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
    // No powers of two: some drivers compile each material apart for those, when it first meets one.
    private const int PageSize = 2040, PixelPageSize = 252;
    private const double MostMillisecondsPerFrame = 4;
    private const int EveryScene = int.MaxValue;

    // A page that a new scene has less use for isn't worth keeping.
    private const float LeastShareOfPage = 0.85f;

    private static readonly List<AtlasPage> Pages = [];
    private static readonly ConcurrentQueue<Sprite> Finished = new();
    private static GRContext? context;
    private static float scale;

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
    /// For the moment before the curtain rises: all that is cut gets its place, what the scene shares with earlier ones moves onto its own
    /// pages, and the rest goes.
    /// </summary>
    public static void ReleaseUnused()
    {
        PlaceFinished(double.PositiveInfinity);
        var spare = Pages.FindAll(page => page.Scene < presentScene && page.ShareOf(IsWanted) < LeastShareOfPage);
        var staying = spare.SelectMany(page => page.Sprites).Where(IsWanted).OrderByDescending(sprite => sprite.Slot!.Box.Height);
        staying.ToList().ForEach(Move);
        spare.Intersect(Pages).ToList().ForEach(Release);
        Pages.ForEach(page => page.ForgetMaterials());
        RenderSurface.ForgetAll();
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
    internal static void Use(GRContext? device)
    {
        if (device != context)
            Pages.ToList().ForEach(Release);
        context = device;
    }

    internal static void BeginFrame() => PlaceFinished(MostMillisecondsPerFrame);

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
        // One that was ready at once: whoever asked for it is still noting down that it is being made.
        Task<Raster>? making;
        lock (sprite)
            making = sprite.Raster;
        if (making?.Result is not { } raster)
            return;
        sprite.Raster = null;
        using SKBitmap? picture = raster.Picture, shadow = raster.Shadow;
        Leave(sprite);
        var (page, at, shadowAt) = FindRoom(sprite, picture.Info.Size, shadow?.Info.Size ?? default);
        page.Put(picture, at.Location);
        if (shadow is not null)
            page.Put(shadow, shadowAt.Location);
        sprite.Slot = new(
            page, raster.Patch.MovedBy(at.Location), shadow is null ? null : raster.ShadowPatch.MovedBy(shadowAt.Location), at, shadowAt);
        Placed?.Invoke(sprite);
        if (raster.Scale != scale && scale > 0 && !sprite.Sketch.IsPixels)
            Request(sprite, again: true);
    }

    /// <summary>From page to page, which is far quicker than cutting it again.</summary>
    private static void Move(Sprite sprite)
    {
        var (old, picture, shadow, from, shadowFrom) = sprite.Slot!;
        var (page, at, shadowAt) = FindRoom(sprite, from.Size, shadowFrom.Size);
        page.Put(old, from, at.Location);
        if (shadow is not null)
            page.Put(old, shadowFrom, shadowAt.Location);
        Leave(sprite);
        sprite.Slot = new(
            page, picture.MovedBy(at.Location - from.Location), shadow?.MovedBy(shadowAt.Location - shadowFrom.Location), at, shadowAt);
    }

    private static (AtlasPage Page, SKRectI Picture, SKRectI Shadow) FindRoom(Sprite sprite, SKSizeI picture, SKSizeI shadow)
    {
        var size = sprite.Sketch.IsPixels ? PixelPageSize : PageSize;
        var isAlone = sprite.Sketch.Repeats || picture.Width > size || picture.Height > size / 2
            || picture.Width * picture.Height > size * size / 16;
        SKPointI at = default, shadowAt = default;
        var page = isAlone ? null : Pages.Find(page => page.Scene == newestScene && page.Smooth != sprite.Sketch.IsPixels && Fits(page));
        if (page is null)
        {
            page = isAlone ? NewPage(Math.Max(picture.Width, shadow.Width), picture.Height + shadow.Height) : NewPage(size, size / 2);
            Pages.Add(page);
            Fits(page);
        }
        page.Sprites.Add(sprite);
        return (page, SKRectI.Create(at, picture), SKRectI.Create(shadowAt, shadow));

        AtlasPage NewPage(int width, int height) =>
            new(context, Odd(width), Odd(height), !sprite.Sketch.IsPixels, sprite.Sketch.Repeats) { Scene = newestScene };

        int Odd(int side) => int.IsPow2(side) && !sprite.Sketch.Repeats ? side + 1 : side;

        bool Fits(AtlasPage page) => page.TryPlace(picture.Width, picture.Height, out at)
            && (shadow.IsEmpty || page.TryPlace(shadow.Width, shadow.Height, out shadowAt));
    }

    private static void Leave(Sprite sprite)
    {
        if (sprite.Slot?.Page is not { } page)
            return;
        page.Sprites.Remove(sprite);
        if (page.Sprites.Count == 0)
            Release(page);
    }

    private static void Release(AtlasPage page)
    {
        foreach (var sprite in page.Sprites)
            sprite.Slot = null;
        Pages.Remove(page);
        page.Dispose();
    }
}
