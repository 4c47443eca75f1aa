using System.Numerics;

namespace Game;

/// <summary>A circle in which something appears: the blimp's shooters, the mausoleum's small moths.</summary>
public sealed class FlyingBlimpLevelSpawnRadius : AbstractSceneComponent
{
    public float radius = 100;

    /// <summary>More often near the middle.</summary>
    public Vector2 RandomPoint() => transform.Position2D + MathUtils.AngleToDirection(Chance.Float(0, 360)) * (radius * Chance.Value);
}
