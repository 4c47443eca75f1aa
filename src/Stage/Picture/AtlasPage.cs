using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>One big picture that many sprites lie on, so that they can be drawn together.</summary>
internal sealed class AtlasPage : IDisposable
{
    private static readonly SKSamplingOptions Exactly = new(SKFilterMode.Nearest);

    // The one with a graphics card, the other without.
    private readonly Texture? texture;
    private readonly SKSurface? surface;
    private readonly List<SKPointI> skyline;
    private SKImage? image;
    private SKShader? shader, unitShader;
    private readonly Dictionary<Material, (int Version, Vector4 Area, SKShader Shader)> shaded = [];

    public AtlasPage(GRContext? context, int width, int height, bool smooth, bool repeats)
    {
        (Width, Height, Smooth, Repeats) = (width, height, smooth, repeats);
        if (context is null)
            surface = SKSurface.Create(new SKImageInfo(width, height));
        else
            texture = new(context, width, height);
        skyline = [new(0, 0), new(width, int.MaxValue)];
    }

    public int Width { get; }
    public int Height { get; }
    public bool Smooth { get; }
    public bool Repeats { get; }
    public long Bytes => 4L * Width * Height;

    /// <summary>The sprites that still lie here; the page goes with the last of them.</summary>
    public HashSet<Sprite> Sprites { get; } = [];

    /// <summary>The number of the scene that it was begun for; later ones put nothing on it.</summary>
    public int Scene { get; init; }

    /// <summary>The page as it is, in pixels.</summary>
    public SKShader Shader
    {
        get
        {
            var edge = Repeats ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
            var filter = Smooth ? SKFilterMode.Linear : SKFilterMode.Nearest;
            return shader ??= SKShader.CreateImage(Image, edge, edge, new SKSamplingOptions(filter));
        }
    }

    /// <summary>The whole page within (0, 0) and (1, 1).</summary>
    public SKShader UnitShader => unitShader ??= Shader.WithLocalMatrix(SKMatrix.CreateScale(1f / Width, 1f / Height));

    private SKImage Image => texture?.Image ?? (image ??= surface!.Snapshot());

    /// <summary>The page as a material shows it; made anew only when the material's values change.</summary>
    public SKShader ShaderOf(Material material, Vector4 area)
    {
        if (!material.HasCode)
            return Shader;
        if (shaded.TryGetValue(material, out var known))
        {
            if (known.Version == material.Version && known.Area == area)
                return known.Shader;
            known.Shader.Dispose();
        }
        var made = material.Shade(Shader, area);
        shaded[material] = (material.Version, area, made);
        return made;
    }

    /// <summary>A page may outlast many scenes, and must not hold on to their materials.</summary>
    public void ForgetMaterials()
    {
        foreach (var (_, _, made) in shaded.Values)
            made.Dispose();
        shaded.Clear();
    }

    /// <summary>How much of the page is covered by sprites of that kind.</summary>
    public float ShareOf(Func<Sprite, bool> kind)
    {
        return Sprites.Where(kind).Sum(static sprite => Pixels(sprite.Slot!.Box) + Pixels(sprite.Slot.ShadowBox)) / (Width * Height);

        static float Pixels(SKRectI box) => box.Width * box.Height;
    }

    /// <summary>Finds the lowest free place under the skyline that the sprites here have grown so far.</summary>
    public bool TryPlace(int width, int height, out SKPointI place)
    {
        place = new(0, int.MaxValue);
        var first = -1;
        for (var i = 0; i < skyline.Count - 1 && skyline[i].X + width <= Width; i++)
        {
            var top = 0;
            for (var j = i; skyline[j].X < skyline[i].X + width; j++)
                top = Math.Max(top, skyline[j].Y);
            if (top < place.Y)
                (place, first) = (new(skyline[i].X, top), i);
        }
        if (first < 0 || place.Y + height > Height)
            return false;
        var after = first;
        while (skyline[after].X < place.X + width)
            after++;
        var last = skyline[after - 1];
        skyline.RemoveRange(first, after - first);
        skyline.Insert(first, new(place.X, place.Y + height));
        if (skyline[first + 1].X > place.X + width)
            skyline.Insert(first + 1, new(place.X + width, last.Y));
        return true;
    }

    public void Put(SKBitmap picture, SKPointI place)
    {
        ForgetImage();
        using var pixels = picture.PeekPixels();
        using var shown = surface is null ? null : SKImage.FromPixels(pixels);
        texture?.Put(pixels, place);
        surface?.Canvas.DrawImage(shown, place.X, place.Y, Exactly);
    }

    public void Put(AtlasPage other, SKRectI part, SKPointI place)
    {
        ForgetImage();
        texture?.Put(other.texture!, part, place);
        surface?.Canvas.DrawImage(other.Image, part, SKRectI.Create(place, part.Size), Exactly);
    }

    public void Dispose()
    {
        ForgetImage();
        texture?.Dispose();
        surface?.Dispose();
    }

    private void ForgetImage()
    {
        ForgetMaterials();
        unitShader?.Dispose();
        shader?.Dispose();
        image?.Dispose();
        (shader, unitShader, image) = (null, null, null);
    }
}
