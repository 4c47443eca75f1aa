/*
 * Runs the beetles of the trunk and the spawner that sends them out. The spawner draws a beetle
 * and calls Activate, which puts it at the start of its path. From then on EachFrame settles
 * whether it is seen and heard, until Die hides it early or EndPath frees it for another flight.
 */
namespace Game;

/// <summary>Zigzags down the hollow trunk, with a stop at every turn. Shot or through, it waits to be sent again.</summary>
public sealed class TreePlatformingLevelBeetle : PlatformingLevelPathMovementEnemy
{
    private const float ViewMargin = 50;
    private const string Buzz = "level_platform_beetle_idle_loop";

    public Effect? explosion;

    public bool isActivated { get; private set; }

    private bool onCamera
    {
        get;
        set
        {
            // Set in each frame, so it acts on a change alone; otherwise the buzz would be started
            // over and over.
            if (value && !field)
                PlayLoopHere(Buzz);
            else if (field && !value)
                StopLoop(Buzz);
            field = value;
        }
    }

    public void Activate()
    {
        (isActivated, pathIndex, startPosition) = (true, 1, 0);
        transform.Face(right: false);
        StartFromCustom();
    }

    public void Flip() => transform.Face(right: transform.LocalScale.X > 0);

    protected override void EndPath()
    {
        Vanish();
        // Cleared here and not in Die: a beetle that was shot can't be sent again until its path
        // is done.
        isActivated = false;
        ResetStartingCondition();
    }

    /// <summary>It flies on unseen to its next stop.</summary>
    protected override void Die()
    {
        if (hasStarted)
            explosion?.Create(transform.Position);
        if (onCamera)
            PlayHere("level_platform_beetle_death");
        Vanish();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Vanish();
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        var (y, view) = (transform.Position.Y, Lookout.View);
        // The &= can clear the flag but not set it, so a beetle once lost below the view doesn't
        // reappear when the view sinks.
        hasStarted &= y > view.MinY - ViewMargin;
        spriteRenderer!.Enabled = hasStarted;
        onCamera = hasStarted && y < view.MaxY + ViewMargin;
    }

    private void Vanish() => IsSolid = spriteRenderer!.Enabled = hasStarted = onCamera = false;
}

public sealed class TreePlatformingLevelBeetleSpawner : PlatformingLevelEnemySpawner
{
    public TreePlatformingLevelBeetle[] beetles = [];

    protected override void Spawn()
    {
        // One draw to a call: if the beetle drawn is still on its way, this turn passes without
        // one.
        if (beetles.GetRandom() is { isActivated: false } beetle)
            beetle.Activate();
    }
}
