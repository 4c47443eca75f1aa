using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Stage;

/// <summary>What makes flat shapes look cut from coloured paper, with the light falling from the upper left.</summary>
internal static unsafe class Paper
{
    private const float EdgeShare = 0.035f, EdgeLeast = 0.7f, EdgeMost = 3;
    private const int GrainSize = 256, GrainStrength = 14;

    // Shadows are soft: half the sharpness is plenty, on any screen.
    private const float ShadowDensity = 0.5f;
    public const float ShadowMargin = 8;

    public static readonly Color ShadowColor = new(0.11f, 0.08f, 0.13f, 0.3f);
    public static readonly Vector2 ShadowFall = new(4, -5);

    /// <summary>How far a sprite's shadow may lie outside its bounds, in the units of its drawing, however it is turned.</summary>
    public const float ShadowReach = ShadowMargin + 7;

    private static readonly SKColor Light = new(255, 250, 235, 90), Dark = new(29, 20, 32, 46);
    private static readonly (byte[] Light, byte[] Dark) Fine = MakeGrain(1), Soft = MakeGrain(2);

    /// <summary>
    /// A light rim on the sides that face the light and a dark one opposite, inside the outline that will be drawn later.
    /// </summary>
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
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void AddGrain(SKBitmap picture, float scale)
    {
        var grain = scale < 1.75f ? Fine : Soft;
        // Not in the loops: after the start the runtime counts these calls, and all threads would wait for each other.
        var (width, height) = (picture.Width, picture.Height);
        fixed (byte* light = grain.Light, dark = grain.Dark)
            for (var y = 0; y < height; y++)
            {
                var pixel = (byte*)picture.GetAddress(0, y);
                var row = y % GrainSize * GrainSize * 4;
                var x = 0;
                for (; x <= width - 4; x += 4, pixel += 16)
                {
                    var at = row + x % GrainSize * 4;
                    Grained(Vector128.Load(pixel), Vector128.Load(light + at), Vector128.Load(dark + at)).Store(pixel);
                }
                for (; x < width; x++, pixel += 4)
                {
                    var at = row + x % GrainSize * 4;
                    *(uint*)pixel = Grained(Four(pixel), Four(light + at), Four(dark + at)).AsUInt32().ToScalar();
                }
            }

        static Vector128<byte> Four(byte* bytes) => Vector128.CreateScalar(*(uint*)bytes).AsByte();

        // Premultiplied colours must not grow beyond their alpha.
        static Vector128<byte> Grained(Vector128<byte> pixels, Vector128<byte> light, Vector128<byte> dark)
        {
            var alpha = Vector128.Shuffle(pixels, Vector128.Create((byte)3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15));
            return Vector128.SubtractSaturate(Vector128.Min(Vector128.AddSaturate(pixels, light), alpha), dark);
        }
    }

    /// <summary>The picture's white, blurred silhouette; whoever draws it gives the colour and the place.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static SKBitmap Shadow(SKBitmap picture, Vector2 density, Vector2 origin, out Patch patch)
    {
        const int Margin = (int)(ShadowMargin * ShadowDensity), Passes = 3;
        var shrink = new Vector2(ShadowDensity) / density;
        var (innerWidth, innerHeight) = ((int)(picture.Width * shrink.X), (int)(picture.Height * shrink.Y));
        var (width, height) = (innerWidth + 2 * Margin, innerHeight + 2 * Margin);
        var soft = new float[width * (height + 2)];
        for (var y = 0; y < innerHeight; y++)
        {
            var pixel = (byte*)picture.GetAddress(0, (int)((y + 0.5f) / shrink.Y));
            var row = soft.AsSpan((y + Margin + Passes) * width + Margin + Passes);
            for (var x = 0; x < innerWidth; x++)
                row[x] = pixel[4 * (int)((x + 0.5f) / shrink.X) + 3];
        }

        // Each pass mixes a place with the two after it, so the picture began that much too far down right.
        for (var pass = 0; pass < Passes; pass++)
        {
            for (var i = 0; i < width * height; i++)
                soft[i] = (soft[i] + soft[i + 1] + soft[i + 2]) * (1 / 3f);
            for (var i = 0; i < width * height; i++)
                soft[i] = (soft[i] + soft[i + width] + soft[i + 2 * width]) * (1 / 3f);
        }

        var shadow = new SKBitmap(new SKImageInfo(width, height));
        var pixels = new Span<uint>((void*)shadow.GetPixels(), width * height);
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = (uint)soft[i] * 0x01010101;

        // Its outermost pixels are clear. Drawn up to them, it would show a hairline of its neighbour on the page.
        patch = Patch.Around(new(1, 1, width - 1, height - 1), new Vector2(Margin) + origin * shrink, new(ShadowDensity));
        return shadow;
    }

    private static (byte[] Light, byte[] Dark) MakeGrain(int softness)
    {
        var random = new Random(7);
        var noise = new float[GrainSize * GrainSize];
        for (var i = 0; i < noise.Length; i++)
            noise[i] = (random.NextSingle() + random.NextSingle() + random.NextSingle() - 1.5f) * GrainStrength * softness;
        var (light, dark) = (new byte[noise.Length * 4], new byte[noise.Length * 4]);
        for (var i = 0; i < noise.Length; i++)
        {
            var fibre = 0f;
            for (var y = 0; y < softness; y++)
                for (var x = 0; x < softness; x++)
                    fibre += noise[(i + y * GrainSize + x) % noise.Length] / (softness * softness);
            (fibre > 0 ? light : dark).AsSpan(4 * i, 3).Fill((byte)MathF.Abs(fibre));
        }
        return (light, dark);
    }
}
