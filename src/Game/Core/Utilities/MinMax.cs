namespace Game;

/// <summary>A range in tuning data. Read as a number it is a new random one within the range each time.</summary>
public readonly record struct MinMax(float min, float max)
{
    public float RandomFloat() => Chance.Float(min, max);

    /// <summary>Never the maximum: 5..8 gives 5, 6 or 7.</summary>
    public int RandomInt() => Chance.Int((int)min, (int)max);

    public float GetFloatAt(float i) => min + (max - min) * Math.Clamp(i, 0, 1);

    public float GetIntAt(float i) => (int)GetFloatAt(i);

    public static implicit operator float(MinMax range) => range.RandomFloat();

    // Explicit, so that "range * 2" stays a sum of floats.
    public static explicit operator int(MinMax range) => range.RandomInt();
}
