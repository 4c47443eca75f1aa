namespace Game;

/// <summary>Weaves along its way.</summary>
public class BasicSineProjectile : BasicProjectile
{
    /// <summary>On a template the point that the weave lies square to; in flight the way ahead.</summary>
    public Vector2 direction;

    private Vector2 normalized;
    private float velocity;
    private float sinVelocity;
    private float sinSize;
    private float rotation;
    private float angle;

    /// <param name="sinVelocity">In radians per second.</param>
    /// <param name="sinSize">The widest sideways step.</param>
    public BasicSineProjectile Create(Vector2 position, float rotation, float velocity, float sinVelocity, float sinSize)
    {
        var copy = (BasicSineProjectile)Create(position);
        copy.Init(rotation, velocity, sinVelocity, sinSize);
        return copy;
    }

    public void Init(float rotation, float velocity, float sinVelocity, float sinSize) =>
        (this.rotation, this.velocity, this.sinVelocity, this.sinSize) = (rotation, velocity, sinVelocity, sinSize);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        var way = direction - transform.Position.AsVector2();
        normalized = way.Y == 0 ? Vector2.UnitY : Vector2.Normalize(new(1, -way.X / way.Y));
    }

    protected override void Move()
    {
        direction = MathUtils.AngleToDirection(rotation);
        float seconds = BrimbleTime.Delta;
        angle += sinVelocity * seconds;
        var position = transform.Position.AsVector2();
        transform.Position = new(position + normalized * (MathF.Sin(angle) * sinSize) + direction * (velocity * seconds), 0);
    }
}
