using System.Numerics;

namespace Stage;

/// <summary>Between Euler degrees (turned about z first, then x, then y) and quaternions.</summary>
public static class Angles
{
    // The library's own way for all three at once is compiled at its first use, and a shot would wait for that.
    public static Quaternion ToQuaternion(Vector3 euler) =>
        About(Vector3.UnitY, euler.Y) * About(Vector3.UnitX, euler.X) * About(Vector3.UnitZ, euler.Z);

    public static Vector3 ToEuler(Quaternion q)
    {
        var sinX = 2 * (q.W * q.X - q.Y * q.Z);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // Looking straight up or down, turns about y and z are the same thing.
            x = MathF.CopySign(MathF.PI / 2, sinX);
            y = MathF.Atan2(2 * (q.W * q.Y - q.X * q.Z), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX);
            y = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return Wrap(new Vector3(Clean(x), Clean(y), Clean(z)));
    }

    /// <summary>Into [0, 360).</summary>
    public static float Wrap(float degrees)
    {
        if (degrees is >= 0 and < 360)
            return degrees;
        var wrapped = degrees % 360;
        if (wrapped < 0)
            wrapped += 360;
        return wrapped >= 360 ? 0 : wrapped;
    }

    public static Vector3 Wrap(Vector3 euler) => new(Wrap(euler.X), Wrap(euler.Y), Wrap(euler.Z));

    /// <summary>Turned about z alone.</summary>
    public static bool IsFlat(Vector3 euler) => euler.X == 0 && euler.Y == 0;

    /// <summary>A turn about z. Quarter turns come out exact, or a long floor would lean.</summary>
    internal static Matrix4x4 Flat(float degrees)
    {
        var (sin, cos) = degrees switch
        {
            90 => (1, 0),
            180 => (0, -1),
            270 => (-1, 0),
            _ => MathF.SinCos(float.DegreesToRadians(degrees)),
        };
        return Matrix4x4.Identity with { M11 = cos, M12 = sin, M21 = -sin, M22 = cos };
    }

    /// <summary>The inner turn seen from outside the outer one.</summary>
    internal static Vector3 Combine(Vector3 outer, Vector3 inner)
    {
        if (outer == Vector3.Zero)
            return inner;
        return IsFlat(outer) && IsFlat(inner) ? Wrap(outer + inner) : ToEuler(ToQuaternion(outer) * ToQuaternion(inner));
    }

    /// <summary>What is left of a turn inside the outer one.</summary>
    internal static Vector3 Remove(Vector3 outer, Vector3 turn)
    {
        if (outer == Vector3.Zero)
            return turn;
        return IsFlat(outer) && IsFlat(turn) ? Wrap(turn - outer) : ToEuler(Quaternion.Inverse(ToQuaternion(outer)) * ToQuaternion(turn));
    }

    /// <summary>How a turn looks in a space scaled like this: where it mirrors, the turn goes the other way.</summary>
    internal static Vector3 Mirror(Vector3 turn, Vector3 scale)
    {
        if (scale is { X: >= 0, Y: >= 0, Z: >= 0 } || turn == Vector3.Zero)
            return turn;
        var (x, y, z) = (Sign(scale.X), Sign(scale.Y), Sign(scale.Z));
        if (IsFlat(turn))
            return x * y < 0 ? Wrap(-turn) : turn;
        var q = ToQuaternion(turn);
        return ToEuler(new(q.X * y * z, q.Y * x * z, q.Z * x * y, q.W));

        static float Sign(float value) => value < 0 ? -1 : 1;
    }

    /// <summary>The scale left in a placement when its turn is taken out; negative where it mirrors.</summary>
    internal static Vector3 ScaleOf(Matrix4x4 placement, Quaternion turn)
    {
        placement.Translation = Vector3.Zero;
        var rest = placement * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(turn));
        return new(Tidy(rest.M11), Tidy(rest.M22), Tidy(rest.M33));

        static float Tidy(float value) => MathF.Abs(value - MathF.Round(value)) < 1e-5f ? MathF.Round(value) : value;
    }

    private static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));

    /// <summary>Radians to degrees; quarter turns come out exact, since play compares with them.</summary>
    private static float Clean(float radians)
    {
        var degrees = float.RadiansToDegrees(radians);
        var quarter = MathF.Round(degrees / 90) * 90;
        return MathF.Abs(degrees - quarter) < 0.001f ? quarter : degrees;
    }
}
