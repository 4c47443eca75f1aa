/*
 * Fires one gem attack as a series of rings. InitFinalStage sets two jobs going that share the
 * rotation field: rotate_cr turns it frame by frame, and Shoot reads it whenever a ring is due.
 * OnAttackEnd stops them, and has to come before the next attack, or two sets would run at once.
 */
namespace Game;

/// <summary>The point in the moth's prism from which rings of splinters fly.</summary>
public sealed class RobotLevelGem : AbstractPausableComponent
{
    private const int PoolSize = 200;

    public RobotLevelGemProjectile bulletTemplate = null!;

    private float rotation;

    public void InitFinalStage(LevelProperties.Robot.Gem tuning, bool isBlue)
    {
        rotation = 0;
        StartRoutine(rotate_cr(tuning));
        Every(tuning.bulletSpawnDelay, () => Shoot(tuning, isBlue), atOnce: true);
    }

    public void OnAttackEnd() => StopAllRoutines();

    // Behind the curtain, where nobody sees the frame that it takes.
    protected override void WhenStarted() => Pool.Prepare(bulletTemplate.SceneObject, PoolSize);

    private IEnumerator<Wait> rotate_cr(LevelProperties.Robot.Gem tuning)
    {
        for (var step = tuning.robotRotationSpeed; ;)
        {
            if (LocalDeltaTime > 0)
            {
                // Degrees between the rotation and straight up, folded into 0 to 180: at 350 the
                // difference of 260 becomes -100, so 100. Outside the range the step changes sign
                // before it is applied.
                var fromUp = MathF.Abs(MathF.IEEERemainder(rotation - 90, 360));
                if (tuning.gemWaveRotation && (fromUp > tuning.gemRotationRange.max || fromUp < tuning.gemRotationRange.min))
                    step = -step;
                // The step is added once per running frame, not scaled by time; a paused frame
                // adds nothing.
                rotation = (rotation + step) % 360;
            }
            yield return Wait.Frame;
        }
    }

    private void Shoot(LevelProperties.Robot.Gem tuning, bool isBlue)
    {
        foreach (var angle in MathUtils.Ring(tuning.numberOfSpawnPoints, rotation))
            bulletTemplate.CopyAt(transform.Position2D).Init(angle, tuning, isBlue);
    }
}
