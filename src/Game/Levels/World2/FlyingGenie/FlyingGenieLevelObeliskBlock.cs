/*
 * Shows the picture that the pillar picks for this row and fires a plain or pink projectile when
 * the pillar calls Shoot.
 */
using System.Numerics;

namespace Game;

/// <summary>A row of a pillar that no shot will open.</summary>
public sealed class FlyingGenieLevelObeliskBlock : AbstractProjectile
{
    /// <summary>
    /// 76 to the right of the centre, 10 beyond the pillar's edge.
    /// </summary>
    private static readonly Vector2 rootPos = new(FlyingGenieLevelObelisk.HalfWidth + 10, 0);

    public BasicProjectile projectile = null!, pinkProjectile = null!;

    public FlyingGenieLevelObeliskBlock Init(int picture)
    {
        animator!.SetInt("PickBlock", picture);
        return this;
    }

    public void Shoot(float angle, float speed, bool isPink) =>
        (isPink ? pinkProjectile : projectile).Create(transform.Position2D + rootPos, angle, speed);
}
