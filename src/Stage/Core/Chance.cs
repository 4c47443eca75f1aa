using System.Numerics;

namespace Stage;

/// <summary>All luck in the game. Seeded alike, a fight with the same input runs alike.</summary>
public static class Chance
{
    private const int Grain = 1 << 24;

    private static Random luck = new(), whims = new();

    public static void Seed(int seed) => (luck, whims) = (new(seed), new(~seed));

    private static Random Luck
    {
        get
        {
            SceneLoad.KeepOut();
            return luck;
        }
    }

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => Luck.Next(Grain + 1) / (float)Grain;

    /// <summary>From a to b, both included, in either order.</summary>
    public static float Float(float a, float b) => a + (b - a) * Value;

    /// <summary>From a on, never b, unless both are the same.</summary>
    public static int Int(int a, int b) => a + Math.Sign(b - a) * Luck.Next(Math.Abs(b - a));

    /// <summary>One of so many, from 0 on, for what only meets the eye: a new look must not change how a seeded fight runs.</summary>
    public static int Whim(int count) => whims.Next(count);

    /// <summary>Anywhere in a disc of radius 1, evenly spread.</summary>
    public static Vector2 PointInDisc()
    {
        var (y, x) = MathF.SinCos(Value * MathF.Tau);
        return new Vector2(x, y) * MathF.Sqrt(Value);
    }
}
