/*
 * Runs the booth's attack in turns. shoot_cr waits for the view, raises IsAttacking and then holds
 * until isAttacking falls. Shoot, called from outside while the flag is up, sends the bundle up
 * and starts the row of darts, and the end of that row clears the flag for the next turn. Without
 * a call to Shoot the loop stays where it is.
 */
namespace Game;

/// <summary>A shooting booth that has turned on its customers: a bundle of darts goes up, and comes down as a marching row.</summary>
public sealed class CircusPlatformingLevelArcade : AbstractPlatformingLevelEnemy
{
    private const float ColumnWidth = 100, AboveView = 50;

    /// <summary>Where the rows begin that march to the right, and to the left.</summary>
    public Transform bulletSpawnA = null!, bulletSpawnB = null!;
    public Transform muzzle = null!;
    public SceneObject introBullet = null!;
    public BasicProjectile bullet = null!;
    public Effect effect = null!;
    public float offset = 50;

    private bool isAttacking, goingRight;
    private SceneObject? introBulletInstance;

    private static CircusEnemies.ArcadeRow Row => CircusEnemies.Arcade;

    /// <summary>
    /// The side changes with each attack; only the first is left to chance, in WhenStarted.
    /// </summary>
    public void Shoot()
    {
        if (Dead)
            return;
        goingRight = !goingRight;
        animator!.SetBool("IsAttacking", false);
        StartRoutine(shoot_intro_cr());
        StartRoutine(drop_cr());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        goingRight = Rand.Bool();
        StartRoutine(shoot_cr());
    }

    /// <summary>Its wreck stays.</summary>
    protected override void Die()
    {
        if (Dead)
            return;
        (Dead, IsSolid) = (true, false);
        // This also stops the routine that would have removed the rising bundle, so the bundle has
        // to be destroyed here or it would hang in the air.
        StopAllRoutines();
        if (introBulletInstance.IsAlive)
            introBulletInstance.Destroy();
        animator!.Play("Death");
        // Out of earshot the booth still falls to pieces, but without sound, debris or bursts.
        if (!Lookout.Hears(transform.Position2D))
            return;
        PlayHere("circus_arcade_death");
        effect.Create(transform.Position);
        Get<LevelBossDeathExploder>()!.ExplodeFor(CircusEnemies.WreckSeconds);
    }

    private IEnumerator<Wait> shoot_cr()
    {
        yield return WaitUntil(() => transform.Position.X <= Lookout.View.MaxX + offset);
        // Only the first round uses the short delay of at most 0.1 seconds; later ones wait 0.7 to
        // 1.1.
        for (var delay = Row.arcadeAttackDelayInit; ; delay = Row.arcadeAttackDelay)
        {
            yield return WaitFor(delay);
            yield return WaitUntilInView(offset);
            animator!.SetBool("IsAttacking", isAttacking = true);
            yield return WaitUntil(() => !isAttacking);
        }
    }

    private IEnumerator<Wait> shoot_intro_cr()
    {
        var bundle = introBulletInstance = introBullet.Copy(muzzle.Position);
        bundle.Transform.SetParent(transform);
        while (bundle.Transform.Position.Y < Lookout.View.MaxY + SCREEN_PADDING)
        {
            bundle.Transform.AddPosition(y: Row.arcadeBulletSpeed * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        bundle.Destroy();
    }

    private IEnumerator<Wait> drop_cr()
    {
        // Counted from the shot, not from the bundle's leaving the view, as both routines start
        // together.
        yield return WaitFor(Row.arcadeBulletReturnDelay);
        // Both rows use the same sum, first + i × step, and the sign of the step gives the
        // direction. The spots are read when the row begins.
        var (first, step) = goingRight ? (bulletSpawnA.Position.X, ColumnWidth) : (bulletSpawnB.Position.X, -ColumnWidth);
        for (var i = 0; i < Row.arcadeBulletCount; i++)
        {
            bullet.Create(new(first + i * step, Lookout.View.MaxY + AboveView), -90, Row.arcadeBulletSpeed);
            yield return WaitFor(Row.arcadeBulletIndividualDelay);
        }
        isAttacking = false;
    }
}
