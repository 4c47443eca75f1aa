/*
 * Circles the queen and passes hits on to her: the DamageReceiver's event calls her
 * ShootProjectile whatever the damage was, and no health is counted here.
 */
namespace Game;

/// <summary>A patch that nothing gets through.</summary>
public sealed class RetroArcadeQShipOrbitingTile : AbstractCollidableObject
{
    private RetroArcadeQShip parent = null!;
    private float angle;
    private float distance;

    public void Init(RetroArcadeQShip parent, float angle, float distance)
    {
        (this.parent, this.angle, this.distance) = (parent, angle, distance);
        transform.SetParent(parent.transform);
        Get<DamageReceiver>()!.OnDamageTaken += _ => parent.ShootProjectile();
        Circle(0);
    }

    protected override void EachStep() => Circle(BrimbleTime.FixedDelta);

    private void Circle(float seconds)
    {
        // Adds to the angle instead of deriving it from time, so a change of speed does not make
        // the tile jump.
        angle += seconds * parent.TileRotationSpeed;
        (transform.Position2D, transform.Angle) = (parent.transform.Position2D + MathUtils.AngleToDirection(angle) * distance, angle);
    }
}
