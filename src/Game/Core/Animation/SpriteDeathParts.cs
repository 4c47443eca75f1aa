/*
 * Each piece draws its own launch speed when it is created, then moves by that speed, the drift
 * and a growing fall until it destroys itself below the bottom edge.
 */
namespace Game;

/// <summary>A piece of something that broke: it flies up, drifts left and falls out of the picture.</summary>
public class SpriteDeathParts : AbstractCollidableObject
{
    private const float Drift = -300;

    public float bottomOffset = 100;
    public float VelocityXMin = -500, VelocityXMax = 500;
    public float VelocityYMin = 500, VelocityYMax = 1000;
    public float GRAVITY = -100;

    private Vector2 velocity;
    private float accumulatedGravity;

    public SpriteDeathParts CreatePart(Vector3 position)
    {
        var part = InstantiateTemplate<SpriteDeathParts>()!;
        part.transform.Position = position;
        return part;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        velocity = new(Chance.Float(VelocityXMin, VelocityXMax), Chance.Float(VelocityYMin, VelocityYMax));
    }

    protected override void EachFrame()
    {
        // Drift shifts the drawn sideways range: by default -500 to 500 becomes -800 to 200.
        transform.Position += new Vector3(velocity.X + Drift, velocity.Y + accumulatedGravity, 0) * Clock.Delta;
        // Grows by a fixed step per frame: launched at 1000, a piece stops rising after 10 frames.
        accumulatedGravity += GRAVITY;
        if (transform.Position.Y < BrimbleStatics.BOTTOM - bottomOffset)
            SceneObject.Destroy();
    }
}
