/*
 * Holds a colour as four floats and computes new ones channel by channel, without clamping, so
 * products and blends can leave the range from 0 to 1.
 */
using System.Globalization;

namespace Stage;

/// <summary>A colour with alpha, each channel from 0 to 1 and not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From "#rrggbb" or "#rrggbbaa", the way palettes are written.</summary>
    public static Color Hex(string hex)
    {
        var text = hex.AsSpan().TrimStart('#');
        // "#ff8000" gives 1, 128/255 and 0 with alpha 1. Fewer than six digits, or a letter beyond
        // f, throws.
        return new(Channel(text, 0), Channel(text, 2), Channel(text, 4), text.Length >= 8 ? Channel(text, 6) : 1);

        static float Channel(ReadOnlySpan<char> text, int at) =>
            byte.Parse(text.Slice(at, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f;
    }

    /// <summary>
    /// A t of 0 gives a and 1 gives b; one outside that range goes on past them.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };
}
