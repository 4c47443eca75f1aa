/*
 * Flies a splinter along a straight line at a growing speed and shows it to one side of that line
 * by a sine wave. Init must come before the first frame, since movement and lifetime both read the
 * tuning it stores; it also resets speed and time, so a copy taken from the pool starts afresh.
 */
namespace Game;

/// <summary>A splinter of light. It gathers speed, and may weave about its line.</summary>
public sealed class RobotLevelGemProjectile : AbstractProjectile
{
    private const float SpeedVariation = 0.08f;

    private LevelProperties.Robot.Gem tuning = null!;
    private Vector2 originalPosition, heading;
    private float speed, maxSpeed, time;

    protected override float DestroyLifetime => tuning.bulletLifeTime;

    protected override bool DestroyedAfterLeavingScreen => true;

    public void Init(float angle, LevelProperties.Robot.Gem tuning, bool isBlue)
    {
        // One draw scales both speeds, so their ratio holds: 1.05 turns 100 and 300 into 105 and
        // 315.
        var share = 1 + Chance.Float(-SpeedVariation, SpeedVariation);
        (speed, maxSpeed, time) = (share * tuning.bulletSpeed.min, share * tuning.bulletSpeed.max, 0);
        (this.tuning, originalPosition, heading) = (tuning, transform.Position2D, MathUtils.AngleToDirection(angle));
        transform.Angle = angle;
        animator!.Play(isBlue ? "Blue" : "Fly", 0, Chance.Value);
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (dead || LocalDeltaTime == 0)
            return;
        // Added once per frame, so the last step can end slightly above maxSpeed.
        if (speed < maxSpeed)
            speed += tuning.bulletSpeedAcceleration;
        originalPosition += heading * (speed * LocalDeltaTime);
        // The offset is worked out from the straight line, not from the last position, so it
        // doesn't add up. At time 0 the sine is 0 and the splinter starts on its line.
        var wave = MathF.Sin(time * tuning.bulletWaveSpeedMultiplier) * tuning.bulletSineWaveStrength;
        transform.Position2D = originalPosition + new Vector2(heading.Y, -heading.X) * wave;
        time += LocalDeltaTime;
    }
}
