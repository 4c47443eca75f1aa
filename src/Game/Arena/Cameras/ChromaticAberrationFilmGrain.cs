namespace Game;

/// <summary>
/// Colour fringes as of a print whose plates have slipped a little, and the dancing grain of the old films.
/// </summary>
public sealed class ChromaticAberrationFilmGrain : ImageEffect
{
    private const float FRAME_TIME = 0.025f;
    private const int GrainFrames = 102;

    /// <summary>Of the grain.</summary>
    public float intensity = 1;

    public bool animated = true;

    // How far each plate slips, in a picture of 1080 lines. More would blur what is small.
    public Vector2 r = new(1.5f, 0.5f);
    public Vector2 g;
    public Vector2 b = new(-1.5f, -0.5f);

    private float time;

    private static Material material => field ??= new(
        "ChromaticAberrationFilmGrain",
        """
        uniform shader picture;
        uniform float2 _Red, _Green, _Blue;
        uniform float _Intensity, _Frame, _Speck;
        half4 main(float2 at) {
            half3 c = half3(picture.eval(at - _Red).r, picture.eval(at - _Green).g, picture.eval(at - _Blue).b);
            float3 p = fract(float3(floor(at / _Speck), _Frame) * float3(0.1379, 0.1193, 0.2713));
            p += dot(p, p.yzx + 27.61);
            half grain = fract((p.x + p.y) * p.z) - 0.5;
            return half4(saturate(c + 0.3 * _Intensity * grain * c * (1 - c)), 1);
        }
        """);

    // Paper has its own grain, which stands still.
    private float Grain => SettingsData.Data.filter == BlurGamma.Filter.None ? 0 : intensity;

    protected override void EachFrame()
    {
        if (animated)
            time = (time + Clock.Delta) % (GrainFrames * FRAME_TIME);
    }

    protected override void Draw(RenderSurface source, RenderSurface destination)
    {
        var scale = BrimbleRenderer.ScaleOf(source);
        var slip = scale * SettingsData.Data.chromaticAberration;
        var green = SettingsData.Data.filter == BlurGamma.Filter.TwoStrip ? 0.4f * b + 0.6f * g : g;
        material.Set("_Red", r * slip);
        material.Set("_Green", green * slip);
        material.Set("_Blue", b * slip);
        material["_Intensity"] = Grain;
        material["_Frame"] = (int)(time / FRAME_TIME);
        material["_Speck"] = MathF.Max(1, 2 * scale);
        source.DrawTo(destination, material);
    }
}
