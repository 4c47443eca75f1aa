namespace Stage;

/// <summary>Chance that changes smoothly from place to place: shaking hands, flickering lights, drifting dust.</summary>
public static class GradientNoise
{
    /// <summary>From 0 to 1, exactly a half at whole numbers.</summary>
    public static float At(float x, float y)
    {
        var (left, bottom) = (MathF.Floor(x), MathF.Floor(y));
        var (column, row) = ((int)left, (int)bottom);
        (x, y) = (x - left, y - bottom);
        var (u, v) = (Ease(x), Ease(y));
        var below = float.Lerp(Slope(column, row, x, y), Slope(column + 1, row, x - 1, y), u);
        var above = float.Lerp(Slope(column, row + 1, x, y - 1), Slope(column + 1, row + 1, x - 1, y - 1), u);
        return Math.Clamp(0.5f + float.Lerp(below, above, v) / MathF.Sqrt(2), 0, 1);
    }

    private static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>How high the slope that belongs to a grid point has risen at this distance from it.</summary>
    private static float Slope(int column, int row, float x, float y)
    {
        var hash = (uint)column * 0x9e3779b1 ^ (uint)row * 0x85ebca77;
        hash = (hash ^ (hash >> 15)) * 0x2c1b3c6d;
        hash ^= hash >> 12;
        var (sin, cos) = MathF.SinCos(hash * (MathF.Tau / 4294967296f));
        return cos * x + sin * y;
    }
}
