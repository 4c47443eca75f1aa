/*
 * Turns float colours into Skia's byte channels, clamping out-of-range values.
 */
using SkiaSharp;

namespace Stage;

public static class ColorConversions
{
    public static SKColor ToSkia(this Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    /// <summary>
    /// The cast truncates, so the half rounds: 0.5 gives 128.
    /// </summary>
    private static byte Byte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
