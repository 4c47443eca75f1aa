namespace Game;

/// <summary>Flies straight out from where it was let go, while that line turns.</summary>
public class SpiralProjectile : BasicProjectile
{
    private Vector2 pivot;
    private float radius, heading, degreesASecond;

    protected virtual bool FacesOutwards => true;

    /// <param name="rotationSpeed">Turns a second, against the clock.</param>
    /// <param name="direction">1 turns it with the clock instead.</param>
    public SpiralProjectile Create(Vector2 position, float rotation, float speed, float rotationSpeed, int direction = 0)
    {
        var shot = (SpiralProjectile)Create(position, rotation, speed);
        (shot.pivot, shot.radius, shot.heading) = (position, 0, rotation);
        shot.degreesASecond = rotationSpeed * (direction == 1 ? -360 : 360);
        return shot;
    }

    protected override void Move()
    {
        radius += Speed * BrimbleTime.FixedDelta;
        heading += degreesASecond * BrimbleTime.FixedDelta;
        transform.Position2D = pivot + radius * MathUtils.AngleToDirection(heading);
        if (FacesOutwards)
            transform.Angle = heading;
    }
}
