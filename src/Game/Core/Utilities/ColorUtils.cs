using System.Globalization;

namespace Game;

public static class ColorUtils
{
    /// <summary>From "RRGGBB", always opaque.</summary>
    public static Color HexToColor(string hex) => Color.Hex(hex).WithAlpha(1);

    /// <summary>"RRGGBB", or "RRGGBBAA" with alpha.</summary>
    public static string ToHex(this Color color, bool alpha = false)
    {
        var rgb = Byte(color.R) + Byte(color.G) + Byte(color.B);
        return alpha ? rgb + Byte(color.A) : rgb;

        static string Byte(float channel) => $"{(int)MathF.Round(Math.Clamp(channel, 0, 1) * 255):X2}";
    }

    public static string ToNiceString(this Color color) =>
        string.Create(CultureInfo.InvariantCulture, $"R:{color.R:G7} G:{color.G:G7} B:{color.B:G7} A:{color.A:G7}");

    /// <summary>The mean of every colour, or of every second, third... one, without their alpha.</summary>
    public static Color GetAverageColor(Color[] colors, int quality = 1)
    {
        var (r, g, b, count) = (0f, 0f, 0f, 0);
        for (var i = 0; i < colors.Length; i += quality, count++)
            (r, g, b) = (r + colors[i].R, g + colors[i].G, b + colors[i].B);
        return new(r / count, g / count, b / count);
    }
}
