/*
 * Runs the blob and puts a melt in place of its death. Die marks it melted, silent and not solid
 * and plays Melt; melt_cr then sends the two Continue triggers the puppet needs to get up, and
 * restores everything at the end. While melted, EachStep skips the base movement and Die returns
 * at once.
 */
namespace Game;

/// <summary>A heap of leaves on the run. Shot, it only falls apart, and after a while sweeps itself together again.</summary>
public sealed class ForestPlatformingLevelBlobRunner : PlatformingLevelGroundMovementEnemy
{
    private const string Mutter = "level_blobrunner";

    private bool melted;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(idle_audio_delayer_cr(Mutter, 2, 4));
    }

    protected override void EachStep()
    {
        if (!melted)
            base.EachStep();
    }

    /// <summary>
    /// Does not call base.Die, so a shot blob stays in the scene. Once the level is over melt_cr is
    /// not started, and it remains a heap.
    /// </summary>
    protected override void Die()
    {
        if (melted)
            return;
        (melted, IdleSounds, IsSolid) = (true, false, false);
        BreakOffTurn();
        AudioManager.Stop(Mutter);
        if (IsInView(CAMERA_DEATH_PADDING))
            PlayHere("level_frogs_tall_firefly_death");
        animator!.Play("Melt");
        if (!IsLevelOver)
            StartRoutine(melt_cr());
    }

    /// <summary>
    /// The waits keep the triggers apart: the second Continue is meant for Stir, which the first
    /// has to reach. Health is refilled only after Unmelt, together with solidity.
    /// </summary>
    private IEnumerator<Wait> melt_cr()
    {
        yield return WaitForEndOf("Melt");
        yield return WaitFor(ForestEnemies.Blob.BlobRunnerMeltDelay);
        animator!.SetTrigger("Continue");
        PlayIfNear("level_blobrunner_reform");
        yield return WaitFor(ForestEnemies.Blob.BlobRunnerUnmeltLoopTime);
        animator.SetTrigger("Continue");
        yield return WaitForEndOf("Unmelt");
        (melted, IdleSounds, IsSolid, Health) = (false, true, true, Properties.Health);
    }
}
