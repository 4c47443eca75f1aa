/*
 * Holds a random up or down angle for a second, then makes one full turn either way while firing
 * along its own angle, and leaves.
 */
namespace Game;

/// <summary>The twins' pincushion. It points up or down, and then turns once round, shedding its pins. Only they hurt.</summary>
public sealed class FlyingBlimpLevelGeminiShoot : AbstractCollidableObject
{
    private const float Warning = 1;
    private const float SparklesPerSecond = 10, smallRadius = 70;

    public BasicProjectile projectileTemplate = null!;
    public Transform projectileRoot = null!;
    public Effect smallFX = null!;

    public void Init(LevelProperties.FlyingBlimp.Gemini properties) => StartRoutine(rotate_cr(properties));

    private IEnumerator<Wait> rotate_cr(LevelProperties.FlyingBlimp.Gemini properties)
    {
        var (start, turn) = (90 * Rand.PosOrNeg(), 360 * Rand.PosOrNeg());
        transform.Angle = start;
        PlayHere("level_flying_blimp_wheel_start");
        yield return WaitFor(Warning);

        animator!.SetBool("Attack", true);
        PlayLoopHere("level_flying_blimp_gemini_sphere_attack");
        var sparkles = EveryTick(SparklesPerSecond, _ => smallFX.Create(new(transform.Position2D + Chance.PointInDisc() * smallRadius, 0)));
        // share is the part of the turn already done, delayTime a count of steps since the last
        // pin.
        var (share, delayTime) = (0f, 0);
        yield return EveryStep(until: () => share > 1, step: seconds =>
        {
            transform.Angle = start + turn * share;
            // rotationSpeed is in turns per second: at 0.5 the round takes about two seconds.
            share += properties.rotationSpeed * seconds;
            // Counted in steps, not seconds: a bulletDelay of 4 skips four steps and fires on the
            // fifth.
            if (++delayTime <= properties.bulletDelay)
                return;
            projectileTemplate.Create(projectileRoot.Position2D, transform.Angle, properties.bulletSpeed);
            delayTime = 0;
        });
        sparkles.Stop();
        animator.SetTrigger("Leave");
        StopLoops();
        PlayHere("level_flying_blimp_wheel_end");
    }
}
