using System.Numerics;

namespace Stage;

/// <summary>Puts the camera's picture out of focus.</summary>
public sealed class Blur : ImageEffect
{
    // In pixels: how far the blur spreads on the design's picture, and how far nine samples can spread without leaving gaps.
    private const float SpreadOnDesign = 5, MostSpread = 3;

    // What the game blurs behind a menu.
    private const float UsualSize = 2;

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

    /// <summary>
    /// Some drivers take longer than a frame lasts to make the pictures that it needs, and the first pause would stutter. So they are taken
    /// once while nobody looks, at every stage of going out of focus, and lie ready.
    /// </summary>
    internal static void WarmUp(Vector2 screen, RenderSurface corner)
    {
        using var source = RenderSurface.Take((int)screen.X, (int)screen.Y);
        source.Canvas.Clear();
        var spread = UsualSize * SpreadOnDesign * screen.Y / Window.DesignHeight;
        for (; spread > MostSpread; spread /= 2)
            Spread(source, corner, spread);
        Spread(source, corner, spread);
    }

    private static void Spread(RenderSurface source, RenderSurface destination, float spread)
    {
        if (spread <= MostSpread)
        {
            using var smeared = RenderSurface.Take(source.Width, source.Height);
            Smear.Set("spread", new Vector2(spread, 0));
            source.DrawTo(smeared, Smear);
            Smear.Set("spread", new Vector2(0, spread));
            smeared.DrawTo(destination, Smear);
            return;
        }
        var (width, height) = (Math.Max(source.Width / 2, 1), Math.Max(source.Height / 2, 1));
        using RenderSurface small = RenderSurface.Take(width, height), blurred = RenderSurface.Take(width, height);
        source.CopyTo(small);
        Spread(small, blurred, spread / 2);
        blurred.CopyTo(destination);
    }
}
