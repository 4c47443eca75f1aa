/*
 * Flies a shot along three joined paths in move_cr: up at a steady speed, round an ellipse, then
 * sideways until it reaches GoneAt. The sign in way mirrors the whole course for a start on the
 * right. Init also sets off the trail.
 */
namespace Game;

/// <summary>A boater, thrown like a boomerang: straight up, once round the shop and out along the ceiling.</summary>
public sealed class BeeLevelTurbineBullet : AbstractProjectile
{
    private const float Ceiling = 360, GoneAt = 740, LastAngle = 350 * MathF.PI / 180;

    public Effect trailTemplate = null!;
    public float loopSizeX = 500, loopSizeY = 200;

    public void Init(bool onRight, LevelProperties.Bee.TurbineBlasters tuning)
    {
        transform.SetScale(onRight ? -1 : 1, 1);
        StartRoutine(move_cr(onRight ? -1 : 1, tuning));
        EveryTick(4, _ => trailTemplate.Create(transform.Position));
    }

    private IEnumerator<Wait> move_cr(float way, LevelProperties.Bee.TurbineBlasters tuning)
    {
        yield return FlyOn(new(0, tuning.bulletSpeed), until: () => transform.Position.Y >= Ceiling - loopSizeY);

        // At -90 degrees the sine is -1 and the cosine 0, so the ellipse begins just where the
        // climb ended, without a jump. Its top is loopSizeY higher, at about Ceiling.
        var (pivotPoint, circleAngle) = (transform.Position2D + new Vector2(way * loopSizeX, 0), -MathF.PI / 2);
        yield return EveryStep(Circle, () => circleAngle >= LastAngle);
        yield return FlyOn(new(way * tuning.bulletSpeed, 0), until: () => transform.Position.X * way >= GoneAt);
        Die();

        void Circle(float seconds)
        {
            circleAngle += tuning.bulletCircleTime * seconds;
            transform.Position2D = pivotPoint + new Vector2(way * MathF.Sin(circleAngle) * loopSizeX, MathF.Cos(circleAngle) * loopSizeY);
        }
    }
}
