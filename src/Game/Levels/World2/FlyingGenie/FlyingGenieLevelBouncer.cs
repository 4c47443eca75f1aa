using System.Numerics;

namespace Game;

/// <summary>A tracing wheel, shut in between two pillars. It travels with the one on its right.</summary>
public sealed class FlyingGenieLevelBouncer : AbstractProjectile
{
    public const float Radius = 34;

    public void Init(float gap, Vector2 velocity)
    {
        // Its pillar hangs from the top of the picture.
        const float Clear = FlyingGenieLevelObelisk.HalfWidth + Radius;
        var (min, max) = (new Vector2(Clear - gap, Radius - 2 * FlyingGenieLevel.Edge.Y), new Vector2(-Clear, -Radius));
        EveryStep(seconds =>
        {
            var next = transform.LocalPosition.AsVector2() + velocity * seconds;
            var inside = Vector2.Clamp(next, min, max);
            velocity *= new Vector2(inside.X == next.X ? 1 : -1, inside.Y == next.Y ? 1 : -1);
            transform.SetLocalPosition(inside.X, inside.Y);
        });
    }
}
