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
        var delayTime = 0;
        for (var share = 0f; share <= 1; share += properties.rotationSpeed * BrimbleTime.FixedDelta)
        {
            transform.Angle = start + turn * share;

            // Steps go by in a pause too.
            if (BrimbleTime.FixedDelta > 0 && ++delayTime > properties.bulletDelay)
            {
                projectileTemplate.Create(projectileRoot.Position2D, transform.Angle, properties.bulletSpeed);
                delayTime = 0;
            }
            yield return Wait.Step;
        }
        sparkles.Stop();
        animator.SetTrigger("Leave");
        StopLoops();
        PlayHere("level_flying_blimp_wheel_end");
    }
}
