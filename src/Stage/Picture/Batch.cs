using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

/// <summary>
/// Collects textured, tinted triangles and hands them to the canvas in as few calls as pages and materials allow.
/// It goes past the managed drawing calls, which would leave an object behind with each of them.
/// </summary>
public sealed unsafe partial class Batch : IDisposable
{
    /// <summary>How far a shadow reaches beyond its sprite, for those who bend one.</summary>
    public const float ShadowMargin = Paper.ShadowMargin;

    private const int MostPoints = 32_768, MostCorners = MostPoints * 3;

    // Where the processor plays the graphics card, a larger picture that is turned and reaches beyond the screen breaks into columns.
    private const float LargestTurned = 900;
    private const int MostCuts = 8;

    internal static readonly ushort[] QuadCorners = [0, 1, 2, 0, 2, 3];

    private readonly Vector2* places = (Vector2*)NativeMemory.Alloc(MostPoints, (nuint)sizeof(Vector2));
    private readonly Vector2* pixels = (Vector2*)NativeMemory.Alloc(MostPoints, (nuint)sizeof(Vector2));
    private readonly uint* colours = (uint*)NativeMemory.Alloc(MostPoints, sizeof(uint));
    private readonly ushort* corners = (ushort*)NativeMemory.Alloc(MostCorners, sizeof(ushort));
    private int pointCount, cornerCount;
    private SKCanvas canvas = null!;
    private AtlasPage? page;
    private Material material = Material.Normal;
    private Vector4 area;
    private float pixelsPerUnit;

    ~Batch() => Free();

    /// <summary>From now on everything lands on this canvas, whose matrix says where the world's units are.</summary>
    public void Begin(SKCanvas target)
    {
        canvas = target;
        var matrix = target.TotalMatrix;
        pixelsPerUnit = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
    }

    /// <param name="placement">From the space around the sprite's pivot, y up, to the canvas.</param>
    public void Draw(Sprite sprite, in Matrix3x2 placement, Color color, Material? material = null)
    {
        material ??= Material.Normal;
        var slot = Atlas.Find(sprite);
        Draw(slot.Page, slot.Picture, placement, color, material);
    }

    /// <summary>The soft shadow that the sprite throws down right on whatever was drawn before it.</summary>
    public void DrawShadow(Sprite sprite, in Matrix3x2 placement, float strength = 1, Material? material = null)
    {
        if (Atlas.Find(sprite) is not { Shadow: { } shadow, Page: var page })
            return;
        var fallen = placement;
        fallen.Translation += Paper.ShadowFall * MathF.Sqrt(MathF.Abs(placement.GetDeterminant()));
        Draw(page, shadow, fallen, Paper.ShadowColor with { A = Paper.ShadowColor.A * strength }, material ?? Material.Normal);
    }

    /// <summary>A bent or torn picture: triangles whose points lie at some place of the sprite and are shown at another.</summary>
    /// <param name="from">Places around the sprite's pivot.</param>
    /// <param name="to">Where the canvas shows them.</param>
    /// <param name="triangles">Three indices each.</param>
    public void Draw(
        Sprite sprite,
        ReadOnlySpan<Vector2> from,
        ReadOnlySpan<Vector2> to,
        ReadOnlySpan<ushort> triangles,
        Color color,
        Material? material = null)
    {
        material ??= Material.Normal;
        var slot = Atlas.Find(sprite);
        Draw(slot.Page, slot.Picture, from, to, triangles, color, material);
    }

    /// <param name="scale">Of the picture: the larger it is, the farther its shadow falls.</param>
    public void DrawShadow(
        Sprite sprite,
        ReadOnlySpan<Vector2> from,
        ReadOnlySpan<Vector2> to,
        ReadOnlySpan<ushort> triangles,
        float strength = 1,
        float scale = 1,
        Material? material = null)
    {
        if (Atlas.Find(sprite) is not { Shadow: { } shadow, Page: var page })
            return;
        Draw(page, shadow, from, to, triangles, Paper.ShadowColor with { A = Paper.ShadowColor.A * strength }, material ?? Material.Normal);
        for (var i = pointCount - to.Length; i < pointCount; i++)
            places[i] += Paper.ShadowFall * scale;
    }

    public void Flush()
    {
        if (cornerCount == 0)
            return;
        var paint = material.PaintWith(page!.ShaderOf(material, area));
        var vertices = MakeVertices(SKVertexMode.Triangles, pointCount, places, pixels, colours, cornerCount, corners);
        DrawVertices(canvas.Handle, vertices, BlendOf(material.Tint), paint.Handle);
        ReleaseVertices(vertices);
        // A page that anybody holds on to would be copied before the next sprite is put on it.
        paint.Shader = null;
        pointCount = cornerCount = 0;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Draw(AtlasPage page, in Patch patch, in Matrix3x2 placement, Color color, Material material)
    {
        var area = patch.Area;
        if (placement.M12 != 0 && CutsFor(area, placement) is > 1 and var cuts)
        {
            DrawInPieces(page, patch, placement, color, material, cuts);
            return;
        }
        Span<Vector2> from = [new(area.MinX, area.MaxY), new(area.MaxX, area.MaxY), new(area.MaxX, area.MinY), new(area.MinX, area.MinY)];
        Span<Vector2> to = stackalloc Vector2[4];
        for (var i = 0; i < 4; i++)
            to[i] = Vector2.Transform(from[i], placement);
        Draw(page, patch, from, to, QuadCorners, color, material);
    }

    private int CutsFor(Rect area, in Matrix3x2 placement)
    {
        var pixels = MathF.Max(area.Width, area.Height) * MathF.Sqrt(MathF.Abs(placement.GetDeterminant())) * pixelsPerUnit;
        return (int)MathF.Min(MathF.Ceiling(pixels / LargestTurned), MostCuts);
    }

    /// <param name="cuts">So many rows, and as many columns.</param>
    private void DrawInPieces(AtlasPage page, in Patch patch, in Matrix3x2 placement, Color color, Material material, int cuts)
    {
        const int MostInRow = MostCuts + 1;
        Span<Vector2> from = stackalloc Vector2[MostInRow * MostInRow], to = stackalloc Vector2[MostInRow * MostInRow];
        Span<ushort> triangles = stackalloc ushort[MostCuts * MostCuts * QuadCorners.Length];
        var area = patch.Area;
        var (points, count) = (0, 0);
        for (var row = 0; row <= cuts; row++)
            for (var column = 0; column <= cuts; column++, points++)
            {
                from[points] = new(
                    float.Lerp(area.MinX, area.MaxX, (float)column / cuts), float.Lerp(area.MaxY, area.MinY, (float)row / cuts));
                to[points] = Vector2.Transform(from[points], placement);
                if (row == cuts || column == cuts)
                    continue;
                ReadOnlySpan<int> piece = [points, points + 1, points + cuts + 2, points + cuts + 1];
                foreach (var corner in QuadCorners)
                    triangles[count++] = (ushort)piece[corner];
            }
        Draw(page, patch, from[..points], to[..points], triangles[..count], color, material);
    }

    private void Draw(
        AtlasPage page,
        in Patch patch,
        ReadOnlySpan<Vector2> from,
        ReadOnlySpan<Vector2> to,
        ReadOnlySpan<ushort> triangles,
        Color color,
        Material material)
    {
        var area = material.WantsArea ? patch.Pixels : Vector4.Zero;
        if (page != this.page || material != this.material || area != this.area
            || pointCount + to.Length > MostPoints || cornerCount + triangles.Length > MostCorners)
        {
            Flush();
            (this.page, this.material, this.area) = (page, material, area);
        }

        var first = pointCount;
        var colour = (uint)((material.Dye?.Invoke(color) ?? color) * material.Color).ToSkia();
        for (var i = 0; i < to.Length; i++)
        {
            places[pointCount] = to[i];
            pixels[pointCount] = patch.PixelAt(from[i]);
            colours[pointCount++] = colour;
        }
        foreach (var corner in triangles)
            corners[cornerCount++] = (ushort)(first + corner);
    }

    /// <summary>Skia takes the colour for what lies below and the picture for what comes over it.</summary>
    private static SKBlendMode BlendOf(Tint tint) => tint switch
    {
        Tint.Cover => SKBlendMode.DstATop,
        Tint.Fill => SKBlendMode.DstIn,
        _ => SKBlendMode.Modulate,
    };

    private void Free()
    {
        NativeMemory.Free(places);
        NativeMemory.Free(pixels);
        NativeMemory.Free(colours);
        NativeMemory.Free(corners);
    }

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_make_copy")]
    private static partial nint MakeVertices(
        SKVertexMode mode, int pointCount, Vector2* places, Vector2* pixels, uint* colours, int cornerCount, ushort* corners);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_canvas_draw_vertices")]
    private static partial void DrawVertices(nint canvas, nint vertices, SKBlendMode blend, nint paint);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_unref")]
    private static partial void ReleaseVertices(nint vertices);
}
