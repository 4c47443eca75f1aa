using static Game.EaseUtils;

namespace Game;

/// <summary>Tossed straight up, it comes down on whoever flies below.</summary>
public sealed class FlyingBirdLevelEnemyProjectile : AbstractProjectile
{
    private const float GoneY = -460;

    /// <param name="time">Of the rise, and of the fall back to where it began.</param>
    public FlyingBirdLevelEnemyProjectile Create(float time, float height, Vector2 pos)
    {
        var shot = (FlyingBirdLevelEnemyProjectile)Create(pos, 0);
        shot.DamagesType.OnlyPlayer();
        shot.CollisionDeath.OnlyPlayer();
        shot.HurtsOnTouch = true;
        shot.StartRoutine(shot.go_cr(time, height));
        return shot;
    }

    private IEnumerator<Wait> go_cr(float time, float height)
    {
        var start = transform.Position.Y;
        yield return TweenPositionY(start, start + height, time, EaseType.easeOutSine);
        yield return TweenPositionY(start + height, start, time, EaseType.easeInSine);

        // On at the speed with which that curve ends
        yield return MoveTo(transform.Position2D.Set(y: GoneY), MathF.PI / 2 * height / time);
        SceneObject.Destroy();
    }
}
