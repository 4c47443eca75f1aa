using System.Numerics;

namespace Game;

/// <summary>A pinwheel: it circles the place where it was let go, ever wider, until it leaves the picture above or below.</summary>
public sealed class AirshipStorkLevelProjectile : SpiralProjectile
{
    protected override bool FacesOutwards => false;

    protected override void Move()
    {
        base.Move();
        if (MathF.Abs(transform.Position.Y) > BrimbleStatics.TOP)
            Die();
    }
}
