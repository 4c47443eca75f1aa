namespace Game;

/// <summary>Angles are in degrees: 0 points along x, 90 along y.</summary>
public static class MathUtils
{
    public static Vector2 AngleToDirection(float angle)
    {
        var (y, x) = MathF.SinCos(angle * MathF.PI / 180);
        return new(x, y);
    }

    public static float DirectionToAngle(Vector2 direction) => MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI;

    public static float GetPercentage(float min, float max, float t) => (t - min) / (max - min);

    public static bool CircleContains(Vector2 center, float radius, Vector2 point) =>
        Vector2.DistanceSquared(center, point) < radius * radius;

    public static bool RandomBool() => Chance.Value > 0.5f;

    public static int PlusOrMinus() => RandomBool() ? 1 : -1;

    /// <summary>Waits of chance that last the mean on average, as between drops of rain.</summary>
    public static float ExpRandom(float mean) => -MathF.Log(Chance.Float(1e-6f, 1)) * mean; // The logarithm of 0 would wait for ever.

    public static Vector2 RandomPointInUnitCircle() => Chance.PointInDisc();
}

public static class Rand
{
    public static bool Bool() => Chance.Int(0, 2) == 1;

    public static int PosOrNeg() => Bool() ? 1 : -1;
}
