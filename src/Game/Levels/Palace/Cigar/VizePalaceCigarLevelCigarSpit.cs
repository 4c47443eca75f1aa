using System.Numerics;

namespace Game;

/// <summary>A smoke ring that loops round a point, while the point drifts away from the cigar.</summary>
public sealed class VizePalaceCigarLevelCigarSpit : AbstractProjectile
{
    public Effect bulletFX = null!;

    /// <param name="onRight">It starts on the right of its loop, and drifts to the left.</param>
    public void InitProjectile(LevelProperties.VizePalaceCigar.SpiralSmoke tuning, bool clockwise, bool onRight)
    {
        var (centerPoint, time) = (transform.Position2D, 0f);
        var (side, circleSpeed) = (onRight ? 1 : -1, clockwise ? tuning.circleSpeed : -tuning.circleSpeed);
        Place();
        EveryStep(seconds =>
        {
            centerPoint.X -= side * tuning.horizontalSpeed * seconds;
            Place();
            time += seconds;
        });
        StartRoutine(bullet_trail_cr());

        void Place()
        {
            var (sin, cos) = MathF.SinCos(time * circleSpeed);
            transform.Position2D = centerPoint + new Vector2(side * cos, sin) * tuning.spiralSmokeCircleSize;
        }
    }

    private IEnumerator<Wait> bullet_trail_cr()
    {
        while (true)
        {
            yield return WaitFor(Chance.Float(0.16f, 0.2f));
            bulletFX.Create(transform.Position);
            yield return Wait.Frame;
        }
    }
}
