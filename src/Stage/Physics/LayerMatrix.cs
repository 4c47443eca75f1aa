namespace Stage;

/// <summary>Which layers meet which. All do, until the game parts some.</summary>
public static class LayerMatrix
{
    private static readonly int[] Parted = new int[32];

    public static bool Meet(int one, int other) => (Parted[one] & 1 << other) == 0;

    public static void Part(int one, params ReadOnlySpan<int> others)
    {
        foreach (var other in others)
        {
            Parted[one] |= 1 << other;
            Parted[other] |= 1 << one;
        }
    }

    internal static void Reset() => Array.Clear(Parted);
}
