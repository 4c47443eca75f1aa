namespace Game;

/// <summary>The flight of something thrown.</summary>
/// <param name="gravity">Downwards.</param>
public sealed class Arc(Vector2 velocity, float gravity)
{
    public Vector2 velocity = velocity;
    public float gravity = gravity;

    /// <summary>The throw that comes down on a point.</summary>
    /// <param name="height">Of its top, above the higher end.</param>
    public static Arc Between(Vector2 from, Vector2 to, float height, float gravity)
    {
        var top = MathF.Max(from.Y, to.Y) + MathF.Max(1, height);
        var (rising, falling) = (MathF.Sqrt(2 * (top - from.Y) / gravity), MathF.Sqrt(2 * (top - to.Y) / gravity));

        // Gravity pulls before each step, and so half a step too early.
        return new(new((to.X - from.X) / (rising + falling), gravity * (rising + 0.5f / BrimbleStatics.FPS)), gravity);
    }

    /// <returns>How far it gets in that time.</returns>
    public Vector2 Step(float seconds)
    {
        velocity.Y -= gravity * seconds;
        return velocity * seconds;
    }
}
