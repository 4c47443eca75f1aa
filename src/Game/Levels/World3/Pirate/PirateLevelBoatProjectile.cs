namespace Game;

/// <summary>An exclamation that loops along the pier: it circles a point that travels left.</summary>
public sealed class PirateLevelBoatProjectile : AbstractProjectile
{
    private const float EndX = -1280;

    /// <summary>From the middle of its circle to where it begins. At its lowest it brushes the planks.</summary>
    private static readonly Vector2 FirstSpoke = new(14, 84);

    public Vector2 Hub { get; private set; }

    public void Init(float speed, float rotationSpeed)
    {
        var turned = 0f;
        Hub = transform.Position2D - FirstSpoke;
        EveryStep(seconds =>
        {
            Hub -= new Vector2(speed * seconds, 0);
            turned -= float.DegreesToRadians(rotationSpeed) * seconds;
            transform.Position2D = Hub + Vector2.Transform(FirstSpoke, System.Numerics.Matrix3x2.CreateRotation(turned));
            if (Hub.X < EndX)
                Remove();
        });
    }
}
