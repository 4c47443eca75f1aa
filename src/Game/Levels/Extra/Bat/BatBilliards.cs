namespace Game;

/// <summary>A straight flight between floor, walls and ceiling.</summary>
/// <param name="angle">Where it comes from.</param>
internal sealed class BatBilliards(Transform ball, float radius, float angle)
{
    private Vector2 velocity = -MathUtils.AngleToDirection(angle);

    /// <summary>Flies on. Only a side that it moves towards turns it back: a core is born touching one.</summary>
    public bool Bounces(float distance)
    {
        var (level, place) = (Level.Current!, ball.Position2D += velocity * distance);
        if (velocity.X < 0 ? place.X - radius <= level.Left : place.X + radius >= level.Right)
            velocity.X = -velocity.X;
        else if (velocity.Y < 0 ? place.Y - radius <= level.Ground : place.Y + radius >= level.Ceiling)
            velocity.Y = -velocity.Y;
        else
            return false;
        return true;
    }
}
