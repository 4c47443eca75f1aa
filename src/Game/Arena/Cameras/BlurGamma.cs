namespace Game;

/// <summary>Brightness, and the colours and soft lens of the two old films.</summary>
public sealed class BlurGamma : ImageEffect
{
    private const float FullGamma = 1.4f;
    private const float SofterInBW = 1.35f;

    private const string Lens = """
        (picture.eval(at + _Parameter.xx).rgb + picture.eval(at - _Parameter.xx).rgb
            + picture.eval(at + _Parameter.xy).rgb + picture.eval(at - _Parameter.xy).rgb) / 4
        """;

    public float blurSize = 0.7f;

    // Save files hold these numbers.
    public enum Filter { None, TwoStrip, BW }

    protected override bool IsNeutral => SettingsData.Data.filter == Filter.None && MathF.Abs(SettingsData.Data.Brightness) < 0.001f;

    // One pass for each filter. Two strips of film know only orange and sea green, but gold must not pass for pink.
    private static Material blurMaterial => field ??= new(
        "BlurGamma",
        Pass("picture.eval(at).rgb", "c"),
        Pass(Lens, "mix(c * half3(1, 0.87, 0.82), half3(0.9 * c.r, half2(mix(c.g, c.b, 0.4))), saturate(5 * (max(c.g, c.b) - c.r) + 0.1))"),
        Pass(Lens, "half3(mix(light, smoothstep(0, 1, light), 0.4))"));

    protected override void Draw(RenderSurface source, RenderSurface destination)
    {
        var filter = SettingsData.Data.filter;
        var blur = blurSize * BrimbleRenderer.ScaleOf(source) * (filter == Filter.BW ? SofterInBW : 1);
        blurMaterial.Set("_Parameter", new Vector4(blur, -blur, MathF.Pow(FullGamma, -SettingsData.Data.Brightness), 0));
        source.DrawTo(destination, blurMaterial, Enum.IsDefined(filter) ? (int)filter : 0);
    }

    private static string Pass(string seen, string dyed) => $$"""
        uniform shader picture;
        uniform float4 _Parameter;
        half4 main(float2 at) {
            half3 c = {{seen}};
            half light = dot(c, half3(0.36, 0.48, 0.16));
            return half4(pow({{dyed}}, half3(_Parameter.z)), 1);
        }
        """;
}
