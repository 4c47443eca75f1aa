using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>A sprite's pixels on the way to a page, with its soft shadow if it throws one.</summary>
internal sealed record Raster(float Scale, SKBitmap Picture, Patch Patch, SKBitmap? Shadow, Patch ShadowPatch);

/// <summary>A piece of a page: the area it fills around the sprite's pivot (y up), and how places there turn into pixels.</summary>
internal readonly record struct Patch(Rect Area, Vector2 Origin, Vector2 Density)
{
    public static Patch Around(SKRect pixels, Vector2 origin, Vector2 density) => new(
        new((pixels.Left - origin.X) / density.X, (origin.Y - pixels.Bottom) / density.Y,
            (pixels.Right - origin.X) / density.X, (origin.Y - pixels.Top) / density.Y),
        origin,
        density);

    /// <summary>Left, top, width and height on the page.</summary>
    public Vector4 Pixels => new(PixelAt(new(Area.MinX, Area.MaxY)), Area.Width * Density.X, Area.Height * Density.Y);

    public Vector2 PixelAt(Vector2 place) => new(Origin.X + place.X * Density.X, Origin.Y - place.Y * Density.Y);

    public Vector2 PlaceOf(Vector2 pixel) => new((pixel.X - Origin.X) / Density.X, (Origin.Y - pixel.Y) / Density.Y);

    public Patch MovedBy(SKPointI place) => this with { Origin = Origin + new Vector2(place.X, place.Y) };
}

/// <summary>Where a sprite lies now.</summary>
/// <param name="Box">All of the picture's pixels there, with those around its edge.</param>
internal sealed record Slot(AtlasPage Page, Patch Picture, Patch? Shadow, SKRectI Box, SKRectI ShadowBox);
