namespace Game;

/// <summary>A stone lion that roars up a gale. Beaten, it stays, as the statue it was.</summary>
public sealed class MountainPlatformingLevelFan : AbstractPlatformingLevelEnemy
{
    /// <summary>How far beyond the view it still blows.</summary>
    public float offset = 50;

    public bool fanOn { get; private set; }

    public float GetSpeed() => MountainEnemies.Fan.fanVelocity * (transform.LocalScale.X > 0 ? -1 : 1);

    public void FanOn()
    {
        PlayHere("castle_rock_lion_roar");
        fanOn = true;
    }

    public void FanOff() => fanOn = false;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(fan_cr());
    }

    protected override void Die()
    {
        if (!collider!.Enabled)
            return;
        PlayIfNear("castle_rock_lion_death");
        StopAllRoutines();
        fanOn = IsSolid = false;
        animator!.SetBool("WindOn", false);
        animator.SetTrigger("Death");
    }

    private IEnumerator<Wait> fan_cr()
    {
        while (true)
        {
            yield return WaitUntilInView(offset);
            animator!.SetBool("IsFan", true);
            yield return WaitForEndOf("Intro");
            animator.SetBool("WindOn", true);
            yield return WaitFor(MountainEnemies.Fan.fanWaitTime);
            animator.SetBool("IsFan", false);
            animator.SetBool("WindOn", false);
            yield return WaitForEndOf("Roar_End");
        }
    }
}

/// <summary>Where a lion's gale is felt. It is no child of the lion, whose body would make it stop shots.</summary>
public sealed class MountainPlatformingLevelFanBlow : AbstractCollidableObject
{
    public MountainPlatformingLevelFan parent = null!;

    private readonly LevelPlayerMotor.VelocityManager.Force scrollForce = new();

    protected override void WhenStarted() => scrollForce.value = parent.GetSpeed();

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Exit && parent.fanOn)
            hit.Get<LevelPlayerMotor>()?.AddForce(scrollForce);
        else
            hit.Get<LevelPlayerMotor>()?.RemoveForce(scrollForce);
    }
}
