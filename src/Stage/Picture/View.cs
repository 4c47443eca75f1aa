/*
 * Keeps the lists of renderers, canvases, cameras and window effects, and draws them as one
 * picture. Draw first sets what the present picture is made for (device, moment, size), then fits
 * the atlas, places and sorts the renderers, and lets each camera draw the world in turn, with
 * overlay canvases on top. Effects of a camera or of the whole window work on spare surfaces,
 * passed from one to the next until the last writes to its destination. EndFrame records where
 * things stand, which drawings between two frames rely on, and ForgetTheGone and Clear empty the
 * lists.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>What the cameras make of the world.</summary>
public static class View
{
    public const string DefaultLayer = "Default";

    /// <summary>
    /// Drawings of an unchanged size, after its first, until the atlas is fitted to it; warming up
    /// begins only after that.
    /// </summary>
    private const int DrawingsUntilSettled = 20;

    /// <summary>
    /// The Id settles equal depths, because List.Sort is not stable and such renderers could
    /// otherwise swap places from one sort to the next.
    /// </summary>
    private static readonly Comparison<Renderer> BackToFront = static (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Id.CompareTo(b.Id);

    private static readonly Comparison<Camera> InTurn = static (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Id.CompareTo(b.Id);

    private static readonly List<Renderer> Renderers = [];
    private static readonly List<Canvas> Canvases = [];
    /// <summary>
    /// Held as components so that DrawThrough can take this list as well as the components of a
    /// camera's object.
    /// </summary>
    private static readonly List<Component> WindowEffects = [];
    internal static readonly Batch Batch = new();
    private static int drawingsOfThatSize;
    /// <summary>
    /// Set by the first drawing with a share below 1 and kept until Clear; up to then EndFrame
    /// saves itself the recording.
    /// </summary>
    private static bool showsInBetween;

    /// <summary>The layers on which pictures lie, from back to front; set once by the game.</summary>
    public static string[] SortingLayers { get; set; } = [DefaultLayer];

    internal static List<Camera> Cameras { get; } = [];

    /// <summary>The number of the present picture.</summary>
    public static int Drawing { get; private set; }

    /// <summary>The moment that it shows.</summary>
    internal static float Share { get; private set; } = 1;

    /// <summary>That of its main camera.</summary>
    internal static float Unit { get; private set; } = 1;

    /// <summary>What draws the present picture; null for the processor.</summary>
    internal static GRRecordingContext? Device { get; private set; }

    /// <summary>Of the screen, in pixels.</summary>
    internal static Vector2 Size { get; private set; }

    /// <summary>Spare pictures lie ready for whatever fades or blurs first.</summary>
    internal static bool HasSpares { get; set; }

    /// <param name="share">The moment to show: 1 is the newest frame, 0 the one before.</param>
    public static void Draw(SKSurface surface, float share = 1)
    {
        var canvas = surface.Canvas;
        var screen = canvas.DeviceClipBounds;
        Device = canvas.Context;
        Share = share;
        Unit = Camera.Main?.Unit ?? 1;
        showsInBetween |= share < 1;
        Fit(new(screen.Width, screen.Height));
        Atlas.Use(Device is null ? null : Window.Context);
        Atlas.BeginFrame();
        // The very first pictures are in a hurry.
        if (Device is not null && drawingsOfThatSize > DrawingsUntilSettled)
            WarmUp(surface);
        // Only now, since warming up draws into a corner of this same surface.
        canvas.Clear(SKColors.Black);

        Drawing++;
        foreach (var carrier in Canvases)
        {
            carrier.Fit();
            carrier.Gather();
        }
        var unsorted = false;
        // By index, as a foreach would throw if placing one renderer added another to the list.
        for (var i = 0; i < Renderers.Count; i++)
        {
            if (Renderers[i].IsActiveAndEnabled)
                Life.Call(Renderers[i], "drawing", static renderer => ((Renderer)renderer).Place());
            // Both neighbours have been placed by now, so their depths are up to date. The list
            // stays sorted from picture to picture, and one pair out of order is enough to sort it
            // again.
            unsorted |= i > 0 && BackToFront(Renderers[i - 1], Renderers[i]) > 0;
        }
        if (unsorted)
            Renderers.Sort(BackToFront);
        Cameras.Sort(InTurn);
        // Window effects need the finished picture as their source, so everything, overlays
        // included, goes to a spare surface first.
        if (WindowEffects.Exists(IsEffectAtWork))
        {
            var picture = RenderSurface.Take(screen.Width, screen.Height);
            picture.Canvas.Clear(SKColors.Black);
            DrawAll(picture.Surface);
            DrawThrough(WindowEffects, picture, RenderSurface.Of(surface, screen));
        }
        else
        {
            DrawAll(surface);
        }
    }

    /// <summary>
    /// A canvas goes into both lists: it is drawn in order like other renderers, but also has to be
    /// fitted and gathered before they are placed.
    /// </summary>
    internal static void Add(Renderer renderer)
    {
        Renderers.Add(renderer);
        if (renderer is Canvas canvas)
            Canvases.Add(canvas);
    }

    internal static void Add(Camera camera) => Cameras.Add(camera);

    internal static void Add(ImageEffect effect) => WindowEffects.Add(effect);

    /// <summary>
    /// True if at least one active camera sees it; which part of the screen that camera fills plays
    /// no role.
    /// </summary>
    internal static bool Sees(Renderer renderer)
    {
        foreach (var camera in Cameras)
            if (camera.IsActiveAndEnabled && camera.Sees(renderer.Bounds, renderer.SceneObject.Layer))
                return true;
        return false;
    }

    /// <summary>
    /// An unknown name falls back to the default layer, or to index 0 if the game's list has no
    /// default, so the result is never negative.
    /// </summary>
    internal static int IndexOfLayer(string name)
    {
        var index = Array.IndexOf(SortingLayers, name);
        if (index >= 0)
            return index;
        Log.Once(LogLevel.Warning, $"There is no sorting layer {name}");
        return Math.Max(0, Array.IndexOf(SortingLayers, DefaultLayer));
    }

    /// <summary>
    /// Sounds come from where they are seen, and displays that ask for pictures between two frames need to know where things stood.
    /// </summary>
    internal static void EndFrame()
    {
        foreach (var canvas in Canvases)
            canvas.Fit();
        if (Camera.Main is { } main)
            AudioSource.View = main.Bounds;
        if (!showsInBetween)
            return;
        foreach (var renderer in Renderers)
            if (renderer.IsActiveAndEnabled)
                renderer.Record();
        foreach (var camera in Cameras)
            camera.Record();
    }

    internal static void ForgetTheGone()
    {
        // RemoveAll keeps the order of those that stay, so no new sorting is needed.
        Renderers.RemoveAll(static renderer => renderer.Gone);
        Canvases.RemoveAll(static canvas => canvas.Gone);
        Cameras.RemoveAll(static camera => camera.Gone);
        WindowEffects.RemoveAll(static effect => effect.Gone);
    }

    /// <summary>While the graphics card is still there to take back what lies on it.</summary>
    internal static void ForgetDevice()
    {
        Device = null;
        Atlas.Use(null);
        RenderSurface.ForgetAll();
    }

    internal static void Clear()
    {
        Renderers.Clear();
        Canvases.Clear();
        Cameras.Clear();
        WindowEffects.Clear();
        showsInBetween = false;
    }

    /// <summary>Pictures are made for the screen's size, but not for every size that a window passes through while it is dragged.</summary>
    private static void Fit(Vector2 screen)
    {
        // The first drawing of a new size counts 0, so the count reaches 20 at the twenty-first,
        // and the atlas is fitted just once for it. Each change of size starts the count anew.
        drawingsOfThatSize = screen == Size ? drawingsOfThatSize + 1 : 0;
        Size = screen;
        // A scale of 0 can't wait for the size to settle. The atlas is given the height of the
        // largest picture of the camera's aspect that fits: at an aspect of 2, a screen of 1000 by
        // 1000 gives 500.
        if (Atlas.Scale == 0 || drawingsOfThatSize == DrawingsUntilSettled)
            Atlas.Fit(MathF.Min(screen.Y, screen.X / Camera.Aspect));
    }

    private static void WarmUp(SKSurface screen)
    {
        // No power of two, as no screen and no page is: some drivers compile apart for those.
        var corner = RenderSurface.Of(screen, new(0, 0, 20, 20));
        // One material per picture, to spread the work over many.
        if (Material.IsAnyCold)
            Material.WarmUpOne(Batch, corner);
        if (HasSpares)
            return;
        Blur.WarmUp(Size, corner);
        HasSpares = true;
    }

    private static bool IsEffectAtWork(Component component) => component is ImageEffect { IsAtWork: true };

    /// <summary>
    /// Later cameras draw over earlier ones. Overlays come after them all, so effects of a camera
    /// don't touch them, while effects of the window do.
    /// </summary>
    private static void DrawAll(SKSurface surface)
    {
        foreach (var camera in Cameras)
            if (camera.IsActiveAndEnabled)
                Draw(camera, surface);
        DrawOverlays(surface.Canvas);
    }

    private static void Draw(Camera camera, SKSurface surface)
    {
        var place = camera.PixelsOn(Size);
        // Whole pixels, so that the clip and a spare surface cover exactly the same area.
        var part = SKRectI.Round(new(place.MinX, place.MinY, place.MaxX, place.MaxY));
        if (part.Width <= 0 || part.Height <= 0)
            return;
        var effects = camera.SceneObject.Components;
        if (!effects.Exists(IsEffectAtWork))
        {
            surface.Canvas.Save();
            surface.Canvas.ClipRect(part);
            // DrawWorld counts pixels from the corner of the camera's part, not of the screen.
            surface.Canvas.Translate(part.Left, part.Top);
            DrawWorld(camera, surface.Canvas, part.Size);
            surface.Canvas.Restore();
            return;
        }

        var picture = RenderSurface.Take(part.Width, part.Height);
        var canvas = picture.Canvas;
        canvas.Save();
        // A camera without a background shows what earlier cameras drew behind it. That is copied
        // in first, shifted so that the part's corner lies at 0, 0, and so goes through the
        // effects as well.
        if (camera.Background is null)
            canvas.DrawSurface(surface, -part.Left, -part.Top);
        DrawWorld(camera, canvas, part.Size);
        canvas.Restore();
        DrawThrough(effects, picture, RenderSurface.Of(surface, part));
    }

    /// <param name="picture">Is given back.</param>
    private static void DrawThrough(List<Component> effects, RenderSurface picture, RenderSurface destination)
    {
        // At least one effect must be at work, as both callers check; otherwise the picture would
        // neither reach the destination nor be given back. With effects A and B at work, A draws
        // from the picture to a spare surface and B from there to the destination. Each source is
        // given back as soon as it has been read.
        var last = effects.FindLastIndex(IsEffectAtWork);
        for (var i = 0; i <= last; i++)
        {
            if (effects[i] is not ImageEffect { IsAtWork: true } effect)
                continue;
            var next = i == last ? destination : RenderSurface.Take(picture.Width, picture.Height);
            Draw(effect, picture, next);
            picture.Dispose();
            picture = next;
        }
    }

    private static void Draw(ImageEffect effect, RenderSurface source, RenderSurface destination)
    {
        try
        {
            effect.Draw(source, destination);
        }
        catch (Exception fault)
        {
            // A failing effect is reported and passed over: its source goes on unchanged, so the
            // next effect or the screen still gets a picture.
            Fault.Report(effect, "drawing", fault);
            source.CopyTo(destination);
        }
    }

    /// <summary>
    /// Changes the canvas's matrix without putting it back, so callers must save before and restore
    /// after.
    /// </summary>
    private static void DrawWorld(Camera camera, SKCanvas canvas, SKSizeI pixels)
    {
        // Src replaces what is there instead of blending, so a translucent background is stored
        // with its own alpha.
        if (camera.Background is { } background)
            canvas.DrawColor(background.ToSkia(), SKBlendMode.Src);
        var toPixels = camera.WorldToPixels(new(pixels.Width, pixels.Height));
        // Matrix3x2 multiplies a row vector and SKMatrix a column vector, so the numbers are
        // transposed: x becomes x * M11 + y * M21 + M31.
        canvas.Concat(new SKMatrix(toPixels.M11, toPixels.M21, toPixels.M31, toPixels.M12, toPixels.M22, toPixels.M32, 0, 0, 1));
        Batch.Begin(canvas);
        foreach (var renderer in Renderers)
            if (renderer.IsActiveAndEnabled && renderer.IsShownBy(camera))
                renderer.DrawOn(Batch);
        Batch.Flush();
    }

    /// <summary>Over everything that cameras show.</summary>
    private static void DrawOverlays(SKCanvas screen)
    {
        foreach (var renderer in Renderers)
        {
            // A canvas that lies on another is passed over here.
            if (renderer is not Canvas { IsActiveAndEnabled: true, IsOverlay: true, IsOnCanvas: false } canvas)
                continue;
            screen.Save();
            // Overlays have their 0, 0 in the middle of the screen and y up, hence the negative
            // scale. The height alone sets the scale: a canvas 720 high on a screen of 1080 is
            // drawn at 1.5.
            screen.Translate(Size.X / 2, Size.Y / 2);
            var scale = Size.Y / canvas.LocalBounds.Height;
            screen.Scale(scale, -scale);
            Batch.Begin(screen);
            canvas.DrawOn(Batch);
            Batch.Flush();
            screen.Restore();
        }
    }
}
