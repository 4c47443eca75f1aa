/*
 * Fires rings of four short-lived sparks from an enemy that moves on a path. Once in view,
 * shoot_cr waits, raises isShooting and holds until ShootStraight or ShootDiag has run Volley,
 * which sets justShot. The routine clears that flag, allows a recovery and lowers isShooting for
 * the next round. Each spark dies by its own timer and leaves an effect.
 */
namespace Game;

/// <summary>A star with a popgun in each of four points. It fires straight, turns by an eighth, and fires askew.</summary>
public sealed class FunhousePlatformingLevelStarCannon : PlatformingLevelPathMovementEnemy
{
    private const float Recovery = 0.7f;

    /// <summary>From its middle to a muzzle.</summary>
    private const float Barrel = 84;

    public FunhousePlatformingLevelCannonProjectile projectile = null!;
    public Effect straightFX = null!, diagFX = null!;

    /// <summary>Shots do nothing to it.</summary>
    public bool isArmoured;
    public float offset = 50;

    private bool justShot;

    private static FunhouseEnemies.CannonRow Row => FunhouseEnemies.StarCannon;

    public void ShootStraight() => Volley(0, straightFX);

    public void ShootDiag() => Volley(45, diagFX);

    public void SoundCannonRotate() => PlayIfNear("funhouse_starcannon_rotation");

    protected override void WhenStarted()
    {
        base.WhenStarted();
        TakesHits = !isArmoured;
        animator!.SetBool("IsA", Rand.Bool());
        animator.SetBool("Armoured", isArmoured);
        StartRoutine(shoot_cr());
    }

    private void Volley(float first, Effect flash)
    {
        justShot = true;
        PlayHere("funhouse_starcannon_shoot");
        flash.Create(transform.Position);
        // From 0 the shots go at 0, 90, 180 and 270 degrees; from 45, at 45, 135, 225 and 315. At
        // 45 the muzzle lies about 59 right and 59 up of the middle.
        foreach (var angle in MathUtils.Ring(4, first))
            projectile.Create(transform.Position2D + MathUtils.AngleToDirection(angle) * Barrel, angle, Row.cannonSpeed);
    }

    private IEnumerator<Wait> shoot_cr()
    {
        yield return WaitUntilInView(offset);
        OnStart();
        while (true)
        {
            yield return WaitUntilInView(offset);
            yield return WaitFor(Row.cannonShotDelay);
            animator!.SetBool("isShooting", true);
            yield return WaitUntil(() => justShot);
            // Must be cleared, or the next round would pass its wait before any volley.
            justShot = false;
            yield return WaitFor(Recovery);
            animator.SetBool("isShooting", false);
        }
    }
}

/// <summary>A spark that bursts before long.</summary>
public sealed class FunhousePlatformingLevelCannonProjectile : BasicProjectile
{
    public Effect deathFx = null!;

    protected override void WhenDead()
    {
        deathFx.Create(transform.Position);
        SceneObject.Destroy();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // A random starting point keeps the four sparks of a volley from flickering in step.
        animator!.Play("Fly", 0, Chance.Value);
        DoAfter(FunhouseEnemies.StarCannon.bulletDeathTime, Die);
    }
}
