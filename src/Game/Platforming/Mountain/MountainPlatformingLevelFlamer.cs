/*
 * Runs an enemy that waits at its post, lights up and then circles a pivot that drifts to one
 * side. OnStart puts it back at startPos and starts check_dist_cr, which goes through the whole
 * attack; Die stops that routine, silences crackle and, unless the level is over, calls OnStart
 * again after respawnRange. base.Die is not called, so the same object goes through one round
 * after another.
 */
namespace Game;

/// <summary>A beacon's flame that has left its post and goes round in circles. Put out, it soon flares up again.</summary>
public sealed class MountainPlatformingLevelFlamer : AbstractPlatformingLevelEnemy
{
    private const float PivotHeight = 200, Acceleration = 1;
    private const string Burning = "castle_flamer_loop";

    public float loopSize = PivotHeight;
    public MinMax startDelayRange, respawnRange;

    private readonly LoopWhileNear crackle = new();
    private Vector2 startPos;

    public void PlayFace() => animator!.Play("Flame_Face", 1);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        SceneObject.Add(crackle);
        startPos = transform.Position2D;
        OnStart();
    }

    protected override void OnStart()
    {
        StopAllRoutines();
        (transform.Position2D, IsSolid) = (startPos, false);
        StartRoutine(check_dist_cr());
    }

    protected override void Die()
    {
        StopAllRoutines();
        (crackle.key, IsSolid) = (null, false);
        animator!.Play("Flame_Appear_Loop", 0);
        animator.Play("Off", 1);
        if (!IsLevelOver)
            DoAfter(respawnRange, OnStart);
    }

    private IEnumerator<Wait> check_dist_cr()
    {
        yield return WaitFor(0.2f);
        // The side is chosen once a round: with the flame at 500 and the player at 300 the factor
        // is -1, and it stays so if the player then runs past.
        var moveSpeed = MountainEnemies.Flamer.flamerXSpeed * (transform.Position.X > PlayerTarget.NextCenter().X ? -1 : 1);
        crackle.key = Burning;
        animator!.SetTrigger("OnFlame");
        yield return WaitForEndOf("Flame_Appear");
        IsSolid = true;
        yield return WaitFor(startDelayRange);

        var pivotPoint = startPos + new Vector2(0, PivotHeight);
        // At MathF.PI the offset is (0, -loopSize), the circle's lowest point, which is startPos
        // while loopSize equals PivotHeight, so the flame leaves without a jump. Its speed grows
        // from 0 up to flamerCirSpeed.
        for (float angle = MathF.PI, speed = 0; ; angle += speed * BrimbleTime.FixedDelta)
        {
            transform.Position2D = pivotPoint + new Vector2(-MathF.Sin(angle), MathF.Cos(angle)) * loopSize;
            yield return Wait.Step;
            speed = MathF.Min(speed + Acceleration * BrimbleTime.FixedDelta, MountainEnemies.Flamer.flamerCirSpeed);
            pivotPoint.X += moveSpeed * BrimbleTime.FixedDelta;
        }
    }
}
