/*
 * Compiles a shader program once, on first use, and fills it with a material's numbers and
 * textures to make an SKShader. Fill goes by what the compiled program declares, asking Has before
 * it sets a number.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>A program in SkSL, compiled when it is first used. One that can't be shows the plain picture.</summary>
internal sealed class ShaderCode(string name, string code)
{
    /// <summary>
    /// A failure is kept as null too, so it is logged once and not compiled again.
    /// </summary>
    private readonly Lazy<SKRuntimeEffect?> program = new(() =>
    {
        var effect = SKRuntimeEffect.CreateShader(code, out var errors);
        if (effect is null)
            Log.Error($"The material {name} can't be compiled: {errors}");
        return effect;
    });

    public bool Has(string uniform) => program.Value?.Uniforms.Contains(uniform) == true;

    public SKShader Fill(Dictionary<string, float[]> values, Dictionary<string, Sprite> textures, SKShader picture, Vector4 area)
    {
        if (program.Value is not { } effect)
            return picture.WithLocalMatrix(SKMatrix.Identity);
        using var uniforms = new SKRuntimeEffectUniforms(effect);
        using var children = new SKRuntimeEffectChildren(effect);
        if (Has("area"))
            uniforms["area"] = new[] { area.X, area.Y, area.Z, area.W };
        // A single number goes in as a float, several as an array. Names unknown to the program
        // are only logged.
        foreach (var (uniform, value) in values)
            if (Has(uniform))
                uniforms[uniform] = value.Length == 1 ? value[0] : value;
            else
                Log.Once(LogLevel.Warning, $"The material {name} has no value {uniform}");
        // Textures are looked up by the program's names, so surplus ones are ignored.
        foreach (var child in effect.Children)
            if (child == "picture")
                children[child] = picture;
            else if (textures.TryGetValue(child, out var texture))
                children[child] = Atlas.Find(texture).Page.UnitShader;
        return effect.ToShader(uniforms, children);
    }
}
