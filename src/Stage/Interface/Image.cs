using System.Numerics;

namespace Stage;

/// <summary>
/// Fills its object's rectangle with a picture, or with plain colour. In a rectangle without a size the picture has its own.
/// </summary>
public sealed class Image : Renderer
{
    private static readonly Sprite Plain = new("plain", 1, 1, [Color.White]);
    private static readonly ushort[] Patches = NinePatches();

    public Sprite? Sprite;

    /// <summary>The frame of the picture, in its own units, that keeps its width when the rest is stretched.</summary>
    public float Border;

    /// <summary>How dark a shadow it throws, if its picture is cut from paper.</summary>
    public float Shadow = 1;

    public Image() => Atlas.Announce(Plain);

    public Image(Sprite sprite, float border = 0) => (Sprite, Border) = (sprite, border);

    protected internal override Rect LocalBounds
    {
        get
        {
            if (Transform is not RectTransform rectangle)
                return Sprite?.Bounds ?? default;
            if (rectangle.Rect is var frame && (Sprite is null || frame.Size != Vector2.Zero))
                return frame;
            return Rect.Around((Anchor.Center - rectangle.Pivot) * Sprite.Size, Sprite.Size);
        }
    }

    protected internal override void Draw(Batch batch, in Matrix3x2 placement)
    {
        var (sprite, frame) = (Sprite ?? Plain, LocalBounds);
        if (Border > 0)
        {
            DrawStretched(batch, sprite, frame, placement);
            return;
        }
        var own = sprite.Bounds;
        var stretch = frame.Size / own.Size;
        var fitted = Matrix3x2.CreateScale(stretch) * Matrix3x2.CreateTranslation(frame.Min - own.Min * stretch) * placement;
        if (Shadow > 0 && Material.ThrowsShadow)
            batch.DrawShadow(sprite, fitted, Shadow * Color.A);
        batch.Draw(sprite, fitted, Color, Material);
    }

    private void DrawStretched(Batch batch, Sprite sprite, Rect frame, in Matrix3x2 placement)
    {
        var border = MathF.Min(Border, MathF.Min(frame.Width, frame.Height) / 2);
        Span<Vector2> from = stackalloc Vector2[16], to = stackalloc Vector2[16];
        if (Shadow > 0 && Material.ThrowsShadow)
        {
            Spread(from, sprite.Bounds, Border, Batch.ShadowMargin, Matrix3x2.Identity);
            Spread(to, frame, border, Batch.ShadowMargin, placement);
            batch.DrawShadow(sprite, from, to, Patches, Shadow * Color.A, MathF.Sqrt(MathF.Abs(placement.GetDeterminant())));
        }
        Spread(from, sprite.Bounds, Border, 0, Matrix3x2.Identity);
        Spread(to, frame, border, 0, placement);
        batch.Draw(sprite, from, to, Patches, Color, Material);
    }

    /// <summary>Four by four points: the frame's inner and outer edges.</summary>
    private static void Spread(Span<Vector2> points, Rect frame, float border, float margin, in Matrix3x2 placement)
    {
        ReadOnlySpan<float> across = [frame.MinX - margin, frame.MinX + border, frame.MaxX - border, frame.MaxX + margin];
        ReadOnlySpan<float> up = [frame.MinY - margin, frame.MinY + border, frame.MaxY - border, frame.MaxY + margin];
        for (var i = 0; i < points.Length; i++)
            points[i] = Vector2.Transform(new(across[i % 4], up[i / 4]), placement);
    }

    private static ushort[] NinePatches()
    {
        var triangles = new List<ushort>();
        for (var i = 0; i < 11; i++)
            if (i % 4 < 3)
                triangles.AddRange([(ushort)i, (ushort)(i + 1), (ushort)(i + 5), (ushort)i, (ushort)(i + 5), (ushort)(i + 4)]);
        return [.. triangles];
    }
}
