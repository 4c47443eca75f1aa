using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>
/// Shows the part of the world around its object, always 16 to 9; what its piece of the screen has beyond that stays as it was.
/// </summary>
public sealed class Camera : Component
{
    public const float Aspect = 16f / 9;

    /// <summary>Half the height of what it shows, in units.</summary>
    public float OrthographicSize = 360;

    /// <summary>Its piece of the screen, from (0, 0) at the lower left to (1, 1).</summary>
    public Rect Viewport = new(0, 0, 1, 1);

    /// <summary>What the picture begins with; null lets the cameras before it show through.</summary>
    public Color? Background = Color.Black;

    /// <summary>Greater ones draw later.</summary>
    public float Depth;

    /// <summary>One bit for each layer of objects that it shows.</summary>
    public uint Layers = uint.MaxValue;

    private Trail trail;

    /// <summary>The first active one whose object has the tag "MainCamera".</summary>
    public static Camera? Main => View.Cameras.Find(static camera => camera.IsActiveAndEnabled && camera.SceneObject.Tag == "MainCamera");

    /// <summary>The part of the world that it shows.</summary>
    public Rect Bounds => Rect.Around(new(Transform.Position.X, Transform.Position.Y), new Vector2(Aspect, 1) * OrthographicSize * 2);

    /// <summary>How much of the world one of 720 lines shows: 1 on a stage, a hundredth on a map.</summary>
    internal float Unit => 2 * OrthographicSize / Window.DesignHeight;

    /// <summary>From pixels of the window, counted from its lower left.</summary>
    public Vector3 ScreenToWorld(Vector2 point)
    {
        var screen = PixelsOn(new(Window.Width, Window.Height));
        var place = (new Vector2(point.X, Window.Height - point.Y) - screen.Center) * (2 * OrthographicSize / screen.Height);
        return new(Transform.Position.X + place.X, Transform.Position.Y - place.Y, Transform.Position.Z);
    }

    protected internal override void WhenCreated() => View.Add(this);

    internal bool Sees(Rect area, int layer) => (Layers & (1u << layer)) != 0 && Bounds.Overlaps(area);

    internal void Record() => trail.Record(Placement);

    /// <summary>Its place on a screen of that size, in pixels from the top.</summary>
    internal Rect PixelsOn(Vector2 screen)
    {
        var piece = new Rect(
            Viewport.MinX * screen.X, (1 - Viewport.MaxY) * screen.Y, Viewport.MaxX * screen.X, (1 - Viewport.MinY) * screen.Y);
        var height = MathF.Min(piece.Height, piece.Width / Aspect);
        return Rect.Around(piece.Center, new(height * Aspect, height));
    }

    /// <summary>From the world to the pixels of a picture of that size.</summary>
    internal Matrix3x2 WorldToPixels(Vector2 size)
    {
        var placement = trail.Shown(Placement, Unit);
        var scale = size.Y / 2 / placement.M22;
        return Matrix3x2.CreateTranslation(-placement.Translation)
            * Matrix3x2.CreateScale(scale, -scale)
            * Matrix3x2.CreateTranslation(size / 2);
    }

    private Matrix3x2 Placement =>
        Matrix3x2.CreateScale(OrthographicSize) with { Translation = new(Transform.Position.X, Transform.Position.Y) };
}
