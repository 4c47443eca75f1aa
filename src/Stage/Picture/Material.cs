using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>How a picture meets what is behind it.</summary>
public enum Blend
{
    Normal,
    Additive,
}

/// <summary>What a renderer's colour does to its picture.</summary>
public enum Tint
{
    /// <summary>Colours it, as light through coloured glass.</summary>
    Multiply,

    /// <summary>Takes its place, the more the less transparent the colour is.</summary>
    Cover,

    /// <summary>Fills its outline.</summary>
    Fill,
}

/// <summary>
/// How pictures are painted. Renderers share materials and swap them whole; a copy has values of its own.
/// A material may bring SkSL: "half4 main(float2 at)" with "uniform shader picture", both in pixels. If it declares "uniform float4 area",
/// that is the sprite's place in there: left, top, width and height.
/// </summary>
public sealed class Material : Asset
{
    private const string Dyeing = """
        half3 dyed(half3 p) {
            half high = max(p.r, max(p.g, p.b));
            half low = min(p.r, min(p.g, p.b));
            half colour = smoothstep(0.12, 0.3, (high - low) / max(high, 0.01)) * smoothstep(0.26, 0.42, high);
            return mix(p, min(half3(0.949, 0.627, 0.741) * (0.62 + 0.5 * high), half3(1)), colour);
        }

        """;

    // Squares are near enough to what the eye adds up.
    private const string Lighting = """
        half3 lit(half3 p) {
            half3 weight = half3(0.21, 0.72, 0.07);
            half paper = smoothstep(0.14, 0.45, dot(p, half3(0.3, 0.55, 0.15)));
            half3 pale = mix(p, half3(1, 0.96, 0.84), 0.4 * paper);
            half3 more = pale * pale - p * p;
            return sqrt(p * p + more * min(1, 0.08 / max(dot(more, weight), 0.001)));
        }

        """;

    // First of all, because every material queues here.
    private static readonly ConcurrentQueue<Material> Cold = new();
    private static readonly Lazy<Sprite> Speck = new(
        static () => Atlas.ForEveryScene(static () => new Sprite(Drawing.Parse("<svg><circle r=\"4\"/></svg>").Root)));
    private static readonly Lazy<Sprite> Pixel = new(() => new("pixel", 1, 1, [Color.White]));

    public static readonly Material Normal = new("Normal");
    public static readonly Material Additive = new("Additive") { Blend = Blend.Additive };

    /// <summary>The renderer's colour lies over the picture as thickly as its alpha says.</summary>
    public static readonly Material Flash = new("Flash") { Tint = Tint.Cover };

    public static readonly Material Silhouette = new("Silhouette") { Tint = Tint.Fill, Color = Color.Black };

    /// <summary>The look of whatever can be parried: colours turn pink, ink and cream stay.</summary>
    public static readonly Material Pink = new("Pink", Dyeing + Program("dyed(p)")) { Dye = DyePink };

    /// <summary>
    /// Paper before a lamp: colours pale, ink stays. Something large may blink in it several times a second, so it never grows brighter by
    /// as much as harms people whom flicker makes ill: a tenth of white.
    /// </summary>
    public static readonly Material Lit = new("Lit", Lighting + Program("lit(p)"));

    public static readonly Material LitPink = new("LitPink", Dyeing + Lighting + Program("lit(dyed(p))")) { Dye = DyePink };

    /// <summary>Unprinted card: the shapes without their colours.</summary>
    public static readonly Material GreyCard = new(
        "GreyCard",
        """
        uniform shader picture;
        half4 main(float2 at) {
            half4 c = picture.eval(at);
            half light = dot(c.rgb, half3(0.3, 0.55, 0.15));
            return half4(half3(0.98, 0.96, 0.93) * (0.3 * c.a + 0.62 * light), c.a);
        }
        """);

    private readonly ShaderCode[] passes;
    private readonly Dictionary<string, float[]> values = [];
    private readonly Dictionary<string, Sprite> textures = [];
    private SKPaint? paint;

    /// <param name="passes">SkSL, as many programs as an image effect draws with; for pictures on the stage only the first counts.</param>
    public Material(string name, params string[] passes)
    {
        Name = name;
        this.passes = Array.ConvertAll(passes, code => new ShaderCode(name, code));
        Cold.Enqueue(this);
    }

    private Material(Material original)
    {
        (Name, passes) = (original.Name, original.passes);
        (Blend, Tint, Dye, Color) = (original.Blend, original.Tint, original.Dye, original.Color);
        (values, textures) = (new(original.values), new(original.textures));
    }

    public Blend Blend { get; init; }

    public Tint Tint { get; init; }

    /// <summary>What it makes of a renderer's own colour, where its program makes something of the picture's.</summary>
    public Func<Color, Color>? Dye { get; init; }

    /// <summary>Multiplies the colour of every renderer that uses the material.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>A number that the program knows by this name; 0 if it was never set.</summary>
    public float this[string name]
    {
        get => values.TryGetValue(name, out var value) ? value[0] : 0;
        set => Set(name, [value]);
    }

    internal static bool IsAnyCold => !Cold.IsEmpty;

    internal bool ThrowsShadow => Blend == Blend.Normal;

    internal int Version { get; private set; }

    internal bool HasCode => passes.Length > 0;

    internal bool WantsArea => HasCode && passes[0].Has("area");

    /// <summary>One of its own, with the values as they are now.</summary>
    public Material Copy() => new(this);

    public void Set(string name, Vector2 value) => Set(name, [value.X, value.Y]);

    public void Set(string name, Vector4 value) => Set(name, [value.X, value.Y, value.Z, value.W]);

    /// <summary>A repeating sprite as another <c>uniform shader</c>, from (0, 0) at its upper left to (1, 1).</summary>
    public void Set(string name, Sprite texture)
    {
        textures[name] = texture;
        Version++;
    }

    /// <summary>
    /// The first use of a material can take a tenth of a second, while the graphics driver compiles it. That comes soon after it was made,
    /// which is during a scene's loading, and for one material a picture.
    /// </summary>
    /// <param name="corner">Of the screen. Drivers compile apart for that and for pictures.</param>
    internal static void WarmUpOne(Batch batch, RenderSurface corner)
    {
        if (!Cold.TryDequeue(out var material))
            return;
        using RenderSurface source = RenderSurface.Take(corner.Width, corner.Height), scrap = RenderSurface.Take(corner.Width, corner.Height);
        foreach (var target in (ReadOnlySpan<RenderSurface>)[scrap, corner])
        {
            source.CopyTo(target);
            for (var pass = 0; pass < material.passes.Length; pass++)
                source.DrawTo(target, material, pass);
            // Upside down, as a camera has it.
            target.Canvas.Save();
            target.Canvas.Scale(1, -1, 0, 5);
            batch.Begin(target.Canvas);
            batch.Draw(Speck.Value, Matrix3x2.Identity, Color.White, material);
            if (material == Normal)
                batch.Draw(Pixel.Value, Matrix3x2.Identity, Color.White);
            batch.BeginLayer(new(1, 1, 9, 9), 0.5f);
            batch.End();
            target.Canvas.Restore();
            // Or Skia would drop what the next drawing covers.
            target.Surface.Flush();
        }
    }

    /// <summary>Makes something of each pixel's colour p.</summary>
    private static string Program(string colour) => $$"""
        uniform shader picture;
        half4 main(float2 at) {
            half4 c = picture.eval(at);
            half3 p = c.rgb / max(c.a, 0.004);
            return half4({{colour}} * c.a, c.a);
        }
        """;

    private static Color DyePink(Color tint)
    {
        var (high, low) = (MathF.Max(tint.R, MathF.Max(tint.G, tint.B)), MathF.Min(tint.R, MathF.Min(tint.G, tint.B)));
        var colour = Math.Clamp((high - low) / MathF.Max(high, 0.01f) * 4, 0, 1);
        var light = MathF.Min(0.62f + 0.5f * high, 1);
        return Color.Lerp(tint, new(0.949f * light, 0.627f * light, 0.741f * light, tint.A), colour);
    }

    internal SKShader Shade(SKShader picture, Vector4 area, int pass = 0) => passes[pass].Fill(values, textures, picture, area);

    internal SKPaint PaintWith(SKShader picture)
    {
        paint ??= new SKPaint { BlendMode = Blend == Blend.Additive ? SKBlendMode.Plus : SKBlendMode.SrcOver };
        paint.Shader = picture;
        return paint;
    }

    private void Set(string name, float[] value)
    {
        if (values.TryGetValue(name, out var present) && present.AsSpan().SequenceEqual(value))
            return;
        values[name] = value;
        Version++;
    }
}
