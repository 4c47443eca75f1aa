/*
 * Moves the pollen in two stages, told apart by target: while it is set, the ball follows the
 * mouth; once StartMoving clears it, the ball flies left on a sine wave.
 */
namespace Game;

/// <summary>A ball of pollen: it swells on her lips, then wavers across the pots and sheds petals.</summary>
public sealed class FlowerLevelPollenProjectile : BasicProjectile
{
    private const float WaveSpeed = 6, WaveGrowth = 2;

    private static readonly MinMax PetalDelay = new(0.2f, 1);

    public FlowerLevelPetal petal = null!, petalPink = null!;

    private LevelProperties.Flower.PollenSpit tuning = null!;

    /// <summary>Her mouth, until it lets go.</summary>
    private Transform? target;

    private float time = 0.7795515f;
    private float initPosY, pct;

    public void InitPollen(LevelProperties.Flower.PollenSpit tuning, bool pink, Transform mouth)
    {
        (this.tuning, target) = (tuning, mouth);
        SetParryable(pink);
        Every(PetalDelay, () => (pink ? petalPink : petal).Create(transform.Position), atOnce: true);
    }

    /// <summary>
    /// The height at release becomes the middle of the wave.
    /// </summary>
    public void StartMoving() => (target, Speed, initPosY) = (null, -tuning.pollenSpeed, transform.Position.Y);

    protected override void Move()
    {
        if (target is not null)
            transform.Position2D = target.Position2D;
        else
        {
            base.Move();
            // The share pct starts at 0 and grows by 2 a second, so the ball leaves the mouth
            // without a jump and wavers fully after half a second.
            transform.SetPosition(y: initPosY + MathF.Sin(time * WaveSpeed) * tuning.pollenUpDownStrength * pct);
            pct = MathF.Min(1, pct + WaveGrowth * BrimbleTime.FixedDelta);
        }
        time += BrimbleTime.FixedDelta;
    }
}
