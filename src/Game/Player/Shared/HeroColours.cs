namespace Game;

/// <summary>
/// Each hero has one colour on all that is theirs, so that two players never mix themselves up: Brimble's is teal to leaf green, Tolvar's
/// orange. What both have is drawn once, and dyed for whoever uses it.
/// </summary>
internal static class HeroColours
{
    // Ink, cream and white stay; of the other colours only how light they are.
    private static readonly Material Brimble = new(
        "Hero",
        """
        uniform shader picture;
        uniform float4 dark;
        uniform float4 light;
        half4 main(float2 at) {
            half4 c = picture.eval(at);
            half3 p = c.rgb / max(c.a, 0.004);
            half high = max(p.r, max(p.g, p.b));
            half low = min(p.r, min(p.g, p.b));
            half colour = smoothstep(0.11, 0.24, (high - low) / max(high, 0.01)) * smoothstep(0.26, 0.42, high);
            half3 dye = mix(half3(dark.rgb), half3(light.rgb), smoothstep(0.25, 0.85, dot(p, half3(0.3, 0.55, 0.15))));
            return half4(mix(p, dye, colour) * c.a, c.a);
        }
        """);

    private static readonly Material Tolvar = Brimble.Copy();

    static HeroColours()
    {
        Dip(Brimble, dark: Color.Hex("#2f8f6f"), light: Color.Hex("#c8f566"));
        Dip(Tolvar, dark: Color.Hex("#c24a12"), light: Color.Hex("#ffa63d"));
    }

    /// <summary>Has the dye mixed before the first shot.</summary>
    public static void Prepare() { }

    /// <summary>Dyes all that a thing shows.</summary>
    public static void DressFor(this SceneObject thing, PlayerId hero)
    {
        foreach (var look in thing.GetAllInChildren<Renderer>(inactiveToo: true))
            look.Material = hero == PlayerId.PlayerTwo ? Tolvar : Brimble;
    }

    private static void Dip(Material material, Color dark, Color light)
    {
        material.Set("dark", new Vector4(dark.R, dark.G, dark.B, 1));
        material.Set("light", new Vector4(light.R, light.G, light.B, 1));
    }
}
