/*
 * Brings a turret in sideways to its post while it already bobs, then has it shoot at intervals.
 * Init starts two routines, one per axis, so neither overwrites the other's movement; the shooting
 * waits until the post is reached.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A stamp that takes up a post, bobs there and shoots. No difficulty sends for it at present.</summary>
public sealed class FlyingBirdLevelTurret : AbstractCollidableObject
{
    public BasicProjectile childTemplate = null!;

    public void Init(LevelProperties.FlyingBird.Turrets properties, float x)
    {
        EndWithBoss();
        StartRoutine(go_cr(properties, x));
        StartRoutine(y_cr(properties, transform.Position.Y));
    }

    private IEnumerator<Wait> go_cr(LevelProperties.FlyingBird.Turrets properties, float x)
    {
        yield return TweenPositionX(transform.Position.X, x, properties.inTime, EaseType.easeOutSine);
        while (true)
        {
            yield return WaitFor(properties.bulletDelay);
            // With no player to aim at, the shot is dropped and a whole delay passes again.
            if (PlayerManager.GetNext() is { } target)
                childTemplate.Create(
                    transform.Position2D, transform.Position2D.AngleTo(target.transform.Position2D), properties.bulletSpeed);
        }
    }

    private IEnumerator<Wait> y_cr(LevelProperties.FlyingBird.Turrets properties, float middle)
    {
        // A range of 100 swings 50 either side of the middle; flipping the sign starts each leg
        // where the last ended.
        for (var reach = properties.floatRange / 2; ; reach = -reach)
            yield return TweenPositionY(middle + reach, middle - reach, properties.floatTime, EaseType.easeInOutSine);
    }
}
