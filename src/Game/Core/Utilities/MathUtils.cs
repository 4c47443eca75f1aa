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

    /// <summary>A step nearer, and exactly on the goal where the step would pass it.</summary>
    public static float MoveTowards(float value, float goal, float step) =>
        MathF.Abs(goal - value) <= step ? goal : value + MathF.Sign(goal - value) * step;

    /// <summary>The short way round from one angle to another, between -180 and 180.</summary>
    public static float DeltaAngle(float from, float to) => Angles.Wrap(to - from) is var turn && turn > 180 ? turn - 360 : turn;

    /// <summary>Some degrees nearer, the short way round, and never past the goal.</summary>
    public static float TurnTowards(float angle, float goal, float degrees) =>
        DeltaAngle(angle, goal) is var turn && MathF.Abs(turn) <= degrees ? goal : angle + MathF.Sign(turn) * degrees;

    /// <summary>A share of the short way round.</summary>
    public static float LerpAngle(float angle, float goal, float share) => angle + DeltaAngle(angle, goal) * Math.Clamp(share, 0, 1);

    /// <summary>Evenly spread, both ends included; a single one is in the middle.</summary>
    public static IEnumerable<float> Fan(float min, float max, int count)
    {
        for (var i = 0; i < count; i++)
            yield return float.Lerp(min, max, count == 1 ? 0.5f : i / (count - 1f));
    }

    /// <summary>Angles evenly spread all the way round.</summary>
    public static IEnumerable<float> Ring(int count, float first = 0) => Fan(first, first + 360 - 360f / count, count);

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
