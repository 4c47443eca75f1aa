/*
 * Reduces directions to signs and converts them to and from plain numbers, so that input and
 * movement can be mixed freely. Trilean2 applies the float conversion of Trilean to each axis by
 * itself.
 */
using System.Globalization;

namespace Game;

/// <summary>A direction: -1, 0 or 1.</summary>
public readonly record struct Trilean(int value)
{
    public static implicit operator Trilean(int value) => new(value);
    /// <summary>
    /// Only the sign survives: 0.2 becomes 1 and -7 becomes -1, while 0 and NaN become 0.
    /// </summary>
    public static implicit operator Trilean(float value) => new(value > 0 ? 1 : value < 0 ? -1 : 0);
    public static implicit operator Trilean(bool forward) => new(forward ? 1 : -1);

    public static implicit operator int(Trilean direction) => direction.value;
    public static implicit operator float(Trilean direction) => direction.value;

    /// <summary>Standing still counts as forward.</summary>
    public static explicit operator bool(Trilean direction) => direction.value >= 0;

    public override string ToString() => value.ToString(CultureInfo.InvariantCulture);
}

/// <summary>Where someone looks, moves or points a stick.</summary>
public record struct Trilean2(Trilean x, Trilean y)
{
    /// <summary>
    /// Length is lost: (0.3, -2) becomes (1, -1), which converts back to a vector about 1.41 long.
    /// </summary>
    public static implicit operator Trilean2(Vector2 direction) => new(direction.X, direction.Y);
    public static implicit operator Vector2(Trilean2 direction) => new(direction.x, direction.y);

    public override readonly string ToString() => $"Trilean2(x:{x}, y:{y})";
}
