/*
 * Sends acorns up the chimney and dies in two stages. The puppet's cue calls Shoot, which spawns
 * an acorn toward the side its target is on. Die only starts the Death animation; the real end,
 * base.Die, comes when the puppet calls OnDeathAnimationEnd.
 */
namespace Game;

/// <summary>An old stump that a fir cone cranks like a mill: each turn sends an acorn up the chimney.</summary>
public sealed class ForestPlatformingLevelAcornMaker : PlatformingLevelShootingEnemy
{
    public ForestPlatformingLevelAcorn acornTemplate = null!;
    public Transform spawnRoot = null!;

    // The end of the worker
    public Effect explosion = null!;
    public Transform gruntRoot = null!;

    private bool isDying;

    /// <summary>
    /// Holds only acorns in their first 0.2 seconds, as each is taken off again after that.
    /// </summary>
    public event Action? killAcorns;

    public override void Shoot()
    {
        if (isDying)
            return;
        var isLeft = TargetCenter.X < transform.Position.X;
        acornTemplate.Spawn(
            spawnRoot.Position2D, isLeft ? ForestPlatformingLevelAcorn.Direction.Left : ForestPlatformingLevelAcorn.Direction.Right, this);
    }

    public void PlayGruntSFX() => PlayIfNear("level_acorn_maker_grunt");

    public void PlayIdleSFX() => PlayIfNear("level_acorn_maker_idle");

    public void PlayDeathSFX() => PlayIfNear("level_acorn_maker_death");

    public void OnDeathAnimationEnd() => base.Die();

    /// <summary>
    /// Further calls during the Death animation stop at isDying, so the acorns, the explosion and
    /// the trigger are dealt with once.
    /// </summary>
    protected override void Die()
    {
        if (isDying)
            return;
        isDying = true;
        StopAllRoutines();
        killAcorns?.Invoke();
        explosion.Create(gruntRoot.Position);
        IsSolid = false;
        animator!.SetTrigger("Death");
    }
}
