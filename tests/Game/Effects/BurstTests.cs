/*
 * Measures how much of the picture a boss's death burst lights up from one frame to the next. Each
 * frame is drawn small onto a surface in memory and turned into one brightness per pixel, and
 * neighbouring frames are compared. The test runs over a dark, a middling and a light background.
 */
using SkiaSharp;

namespace Game.Tests;

public sealed class BurstTests : StageTest
{
    private const int Width = 160, Height = 90;

    private readonly SKSurface screen = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888));

    public override void Dispose()
    {
        screen.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// They come more than three times a second: whatever they lie on, only little of the picture may brighten by a tenth of white at once.
    /// </summary>
    [Theory]
    [InlineData("#20303f")]
    [InlineData("#b06a63")]
    [InlineData("#f3d9a4")]
    public void BurstsRoundABeatenBossDoNotFlicker(string paper)
    {
        World.Add(new SceneObject("Camera") { new Camera { Background = Color.Hex(paper), OrthographicSize = 360 } });
        var burst = LevelResources.OnFoot().levelBossDeathExplosion!;
        // The picture before the burst comes first, so its sudden appearance counts as a step too.
        var pictures = new List<double[]> { Brightness() };
        burst.Create(Vector3.Zero);
        for (var frame = 0; frame < 30; frame++)
        {
            Frames(1);
            pictures.Add(Brightness());
        }

        var steps = pictures.Zip(pictures.Skip(1), static (before, after) => before.Zip(after, static (a, b) => b - a).ToArray()).ToArray();
        // Only brightening counts here. Of the 160 * 90 = 14400 pixels at most 432 may gain more
        // than 0.1 in any one step.
        Assert.InRange(steps.Max(static step => step.Count(static change => change > 0.1) / (double)step.Length), 0, 0.03);
        // A burst that drew nothing would pass the limit above, so at least one step has to change
        // more than 144 pixels visibly.
        Assert.Contains(steps, static step => step.Count(static change => Math.Abs(change) > 0.02) > 0.01 * step.Length);
    }

    private double[] Brightness()
    {
        View.Draw(screen);
        using var pixels = screen.PeekPixels();
        // Four bytes make a pixel and the fourth, alpha, is left out. The weights add up to 1, so
        // white is 1 and a tenth of white is 0.1.
        return [.. pixels.GetPixelSpan().ToArray().Chunk(4)
            .Select(static colour => 0.2126 * Linear(colour[0]) + 0.7152 * Linear(colour[1]) + 0.0722 * Linear(colour[2]))];

        // Undoes the sRGB curve, because light adds up only in linear values; the straight piece
        // near black reaches up to byte 10.
        static double Linear(byte part) => part <= 10 ? part / 255.0 / 12.92 : Math.Pow((part / 255.0 + 0.055) / 1.055, 2.4);
    }
}
