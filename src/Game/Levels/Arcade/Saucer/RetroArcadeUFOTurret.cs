/*
 * Carries a turret along its curve as a child of the saucer. Run advances t from 0 to 1 and
 * derives both place and angle from it; the saucer calls Shoot, which fires the way the turret
 * points.
 */
namespace Game;

/// <summary>Runs along half an ellipse below the saucer, from right to left, and always points outwards.</summary>
public sealed class RetroArcadeUFOTurret : AbstractCollidableObject
{
    private const float WIDTH = 600, HEIGHT = 300, ANGLE_OFFSET = -90;

    public BasicProjectile projectileTemplate = null!;
    public Transform projectileRoot = null!;

    private float projectileSpeed;
    private float t;

    public RetroArcadeUFOTurret Init(RetroArcadeUFO parent, LevelProperties.RetroArcade.UFO p, float t)
    {
        (projectileSpeed, this.t) = (p.projectileSpeed, t);
        transform.SetParent(parent.transform);
        Run(0);
        return this;
    }

    public void Shoot()
    {
        animator!.Play("Shoot");
        // Takes the offset back out of the angle, which leaves the outward direction.
        projectileTemplate.Create(projectileRoot.Position2D, transform.Angle - ANGLE_OFFSET, projectileSpeed);
    }

    protected override void EachStep() => Run(BrimbleTime.FixedDelta);

    private void Run(float seconds)
    {
        // At a projectileSpeed of 300 a run takes 600 / 300 = 2 seconds, then starts over at the
        // right.
        t = (t + seconds * projectileSpeed / WIDTH) % 1;
        var (sin, cos) = MathF.SinCos(t * MathF.PI);
        transform.SetLocalPosition(cos * WIDTH / 2, -sin * HEIGHT / 2);
        // The normal of the ellipse, not the line from its centre, hence the swapped width and
        // height: at t = .5 it is (0, -600), straight down.
        transform.Angle = MathUtils.DirectionToAngle(new(cos * HEIGHT, -sin * WIDTH)) + ANGLE_OFFSET;
    }
}
