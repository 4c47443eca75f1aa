/*
 * Blends one picture of a run over the camera's image. EachFrame moves the time on, and Draw turns
 * it into a picture and picks the shader pass for the blend mode.
 */
namespace Game;

/// <summary>Lays a run of pictures over all that its camera shows. No scene has one yet.</summary>
public sealed class ScreenOverlayAnimated : ImageEffect
{
    private const float FRAME_TIME = 0.025f;

    public OverlayBlendMode blendMode = OverlayBlendMode.Overlay;
    public float intensity = 1;
    public bool animated = true;

    /// <summary>Sprites that repeat.</summary>
    public Sprite[] textures = [];

    private float time;

    /// <summary>
    /// The order must match that of the passes in overlayMaterial, as Draw uses the value as the
    /// pass index: Multiply is 2, the third pass.
    /// </summary>
    public enum OverlayBlendMode { Additive, ScreenBlend, Multiply, Overlay, AlphaBlend }

    protected override bool IsNeutral => intensity == 0 || textures.Length == 0;

    private static Material overlayMaterial => field ??= new(
        "ScreenOverlayAnimated",
        Pass("c + o"),
        Pass("1 - (1 - c) * (1 - o)"),
        Pass("c * o"),
        Pass("mix(2 * c * o, 1 - 2 * (1 - c) * (1 - o), step(0.5, c))"),
        Pass("o"));

    protected override void EachFrame()
    {
        // Without pictures the remainder by 0 would make the time NaN, and it would stay so.
        if (animated && !IsNeutral)
            time = (time + Clock.Delta) % (textures.Length * FRAME_TIME);
    }

    protected override void Draw(RenderSurface source, RenderSurface destination)
    {
        overlayMaterial["_Intensity"] = intensity;
        overlayMaterial.Set("_Screen", new Vector2(source.Width, source.Height));
        // A time of 0.06 gives 2.4, so picture 2. The remainder keeps the index in range if
        // rounding reaches the length.
        overlayMaterial.Set("_Overlay", textures[(int)(time / FRAME_TIME) % textures.Length]);
        source.DrawTo(destination, overlayMaterial, (int)blendMode);
    }

    private static string Pass(string blended) => $$"""
        uniform shader picture;
        uniform shader _Overlay;
        uniform float2 _Screen;
        uniform float _Intensity;
        half4 main(float2 at) {
            half4 over = _Overlay.eval(at / _Screen);
            half3 c = picture.eval(at).rgb, o = over.rgb / max(over.a, 0.004);
            return half4(saturate(mix(c, {{blended}}, over.a * _Intensity)), 1);
        }
        """;
}
