using SkiaSharp;

namespace Stage;

/// <summary>What makes flat shapes look cut from coloured paper, with the light falling from the upper left.</summary>
internal static unsafe class Paper
{
    private const float EdgeShare = 0.035f, EdgeLeast = 0.7f, EdgeMost = 3;
    private const int GrainSize = 256, GrainStrength = 16;

    /// <summary>Shadows are soft, so half the sharpness is plenty.</summary>
    public const float ShadowScale = 0.5f;
    public const float ShadowBlur = 2.5f, ShadowMargin = 8;

    private static readonly SKColor Light = new(255, 250, 235, 90), Dark = new(29, 20, 32, 46);
    private static readonly sbyte[] Grain = MakeGrain();

    /// <summary>A light rim on the sides that face the light and a dark one opposite, inside the outline that will be drawn later.</summary>
    public static void DrawEdges(SKCanvas canvas, SKPath shape, float outline)
    {
        var placement = canvas.TotalMatrix;
        var scale = MathF.Sqrt(MathF.Abs(placement.ScaleX * placement.ScaleY - placement.SkewX * placement.SkewY));
        var width = MathF.Min(shape.Bounds.Width, shape.Bounds.Height) * EdgeShare;
        if (width < EdgeLeast)
            return;
        var shift = (outline / 2 + MathF.Min(width, EdgeMost)) * scale * 0.75f;
        DrawEdge(Light, shift);
        DrawEdge(Dark, -shift);

        void DrawEdge(SKColor edge, float shift)
        {
            var saved = canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            canvas.SetMatrix(placement.PostConcat(SKMatrix.CreateTranslation(shift, shift)));
            canvas.ClipPath(shape, SKClipOperation.Difference, antialias: true);
            canvas.DrawColor(edge, SKBlendMode.SrcOver);
            canvas.RestoreToCount(saved);
        }
    }

    /// <summary>Fine fibres on everything drawn so far, and nothing beside it.</summary>
    public static void AddGrain(SKBitmap picture, float scale)
    {
        var coarse = (int)MathF.Round(MathF.Sqrt(MathF.Max(scale, 1)) * 16);
        for (var y = 0; y < picture.Height; y++)
        {
            var row = (byte*)picture.GetAddress(0, y);
            var grain = (y * 16 / coarse % GrainSize) * GrainSize;
            for (var x = 0; x < picture.Width; x++, row += 4)
            {
                int alpha = row[3];
                if (alpha == 0)
                    continue;
                var fibre = Grain[grain + (x * 16 / coarse & (GrainSize - 1))] * alpha >> 8;
                row[0] = (byte)Math.Clamp(row[0] + fibre, 0, alpha);
                row[1] = (byte)Math.Clamp(row[1] + fibre, 0, alpha);
                row[2] = (byte)Math.Clamp(row[2] + fibre, 0, alpha);
            }
        }
    }

    private static sbyte[] MakeGrain()
    {
        var random = new Random(7);
        var grain = new sbyte[GrainSize * GrainSize];
        for (var i = 0; i < grain.Length; i++)
            grain[i] = (sbyte)((random.NextSingle() + random.NextSingle() + random.NextSingle() - 1.5f) * GrainStrength);
        return grain;
    }
}
