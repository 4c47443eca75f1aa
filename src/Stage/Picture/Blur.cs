using System.Numerics;

namespace Stage;

/// <summary>Puts the camera's picture out of focus.</summary>
public sealed class Blur : ImageEffect
{
    // In pixels: how far the blur spreads on the design's picture, and how far nine samples can spread without leaving gaps.
    private const float SpreadOnDesign = 5, MostSpread = 3;

    // Skia's own blur has a program for every few widths, and a fade would stop for each while the graphics driver compiles it.
    // This one serves all widths, and is warmed up with the other materials.
    private static readonly Material Smear = new(
        "Smear",
        """
        uniform shader picture;
        uniform float2 spread;
        half4 pair(float2 at, float far) { return picture.eval(at - far * spread) + picture.eval(at + far * spread); }
        half4 main(float2 at) {
            return 0.24 * picture.eval(at) + 0.2 * pair(at, 0.6) + 0.117 * pair(at, 1.2) + 0.048 * pair(at, 1.8) + 0.015 * pair(at, 2.4);
        }
        """);

    public float blurSize = 1;

    // The material has to be there when the first camera is made, not when it first blurs.
    static Blur() { }

    protected internal override void Draw(RenderSurface source, RenderSurface destination)
    {
        if (blurSize > 0)
            Spread(source, destination, blurSize * SpreadOnDesign * source.Height / Window.DesignHeight);
        else
            source.CopyTo(destination);
    }

    private static void Spread(RenderSurface source, RenderSurface destination, float spread)
    {
        var shrink = spread > MostSpread ? 2 : 1;
        var (width, height) = (Math.Max(source.Width / shrink, 1), Math.Max(source.Height / shrink, 1));
        using RenderSurface first = RenderSurface.Take(width, height), second = RenderSurface.Take(width, height);
        if (shrink > 1)
        {
            source.CopyTo(first);
            Spread(first, second, spread / shrink);
        }
        else
        {
            Smear.Set("spread", new Vector2(spread, 0));
            source.DrawTo(first, Smear);
            Smear.Set("spread", new Vector2(0, spread));
            first.DrawTo(second, Smear);
        }
        second.CopyTo(destination);
    }
}
