namespace Game;

/// <summary>An exclamation that loops along the pier: it circles a point that travels left.</summary>
public sealed class PirateLevelBoatProjectile : AbstractProjectile
{
    private const float EndX = -1280;

    /// <summary>From the middle of its circle to where it begins. At its lowest it brushes the planks.</summary>
    private static readonly Vector2 FirstSpoke = new(14, 84);

    private Vector2 hub;
    private float speed, rotationSpeed, age;

    public void Init(float speed, float rotationSpeed)
    {
        (hub, this.speed, this.rotationSpeed) = (transform.Position2D - FirstSpoke, speed, rotationSpeed);
        EveryStep(seconds =>
        {
            transform.Position2D = PlaceIn(seconds);
            age += seconds;
            if (hub.X - speed * age < EndX)
                Remove();
        });
    }

    public Vector2 PlaceIn(float seconds)
    {
        var time = age + seconds;
        var turn = System.Numerics.Matrix3x2.CreateRotation(float.DegreesToRadians(-rotationSpeed * time));
        return hub - new Vector2(speed * time, 0) + Vector2.Transform(FirstSpoke, turn);
    }
}
