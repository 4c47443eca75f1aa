/*
 * Stands a column of enemies on a spot and lets it sink as they are shot. The handler copies its
 * template upward from its own place, then looks through its list each frame, drops those that are
 * dying and tells the ones above to slide. A bot counts the slides it owes and works them off in a
 * single routine. Death ends that routine and starts a flight, and the base class hears of the
 * death only once the flight is over.
 */
namespace Game;

/// <summary>A roll of tickets on a spindle. Shot, it spins away, and those above close the gap.</summary>
public sealed class CircusPlatformingLevelPoleBot : AbstractPlatformingLevelEnemy
{
    private const float Gravity = 1000;

    public float fallDelay = 0.25f, deadSpin = 540;

    /// <summary>Of the fling: to the left, and up.</summary>
    public MinMax minVelocity = new(120, 320), maxVelocity = new(300, 520);

    /// <summary>
    /// Lowered only after a slide is done, so it stays above zero while the routine runs. A second
    /// loss during a fall raises it from 1 to 2, and the same routine goes round again.
    /// </summary>
    private int slidesOwed;

    /// <summary>
    /// True from the fatal shot on, well before base.Die, so the gap closes while the body still
    /// flies.
    /// </summary>
    public bool isDying { get; private set; }

    /// <summary>From one place on the pole to the next.</summary>
    public float Spacing => 1.38f * Get<BoxCollider>()!.Size.Y;

    public void SlideDown()
    {
        if (!isDying && slidesOwed++ == 0)
            StartRoutine(slide_cr());
    }

    public void PoleBotIdleSFX()
    {
        if (!AudioManager.CheckIfPlaying("circus_pole_guy_idle"))
            PlayIfNear("circus_pole_guy_idle");
    }

    protected override void Die()
    {
        if (isDying || !SceneObject.ActiveInHierarchy)
            return;
        (isDying, IsSolid, TakesHits) = (true, false, false);
        // Must come before fly_cr starts, or it would stop the flight too. A slide left running
        // would pull against the arc.
        StopAllRoutines();
        PlayIfNear("circus_pole_guy_death");
        animator!.SetTrigger("Dead");
        StartRoutine(fly_cr());
    }

    private IEnumerator<Wait> slide_cr()
    {
        animator!.SetBool("Falling", true);
        for (; slidesOwed > 0; slidesOwed--)
        {
            yield return WaitFor(fallDelay);
            yield return MoveTo(transform.Position2D - new Vector2(0, Spacing), CircusEnemies.PoleBot.poleSpeedMovement);
        }
        animator.SetBool("Falling", false);
    }

    private IEnumerator<Wait> fly_cr()
    {
        var flight = new Arc(new(-minVelocity.RandomFloat(), maxVelocity.RandomFloat()), Gravity);
        yield return EveryStep(until: () => transform.Position.Y <= Lookout.View.MinY, step: seconds =>
        {
            transform.Position2D += flight.Step(seconds);
            transform.Angle += deadSpin * seconds;
        });
        base.Die();
    }
}

/// <summary>Threads the rolls on their pole, from its own place up, and keeps them packed.</summary>
public sealed class CircusPlatformingLevelPoleHandler : AbstractPausableComponent
{
    public int poleBotCount;
    public CircusPlatformingLevelPoleBot poleBot = null!;

    /// <summary>The lowest first.</summary>
    private readonly List<CircusPlatformingLevelPoleBot> poleBots = [];

    protected override void WhenStarted()
    {
        for (var i = 0; i < poleBotCount; i++)
        {
            var bot = poleBot.CopyAt(transform.Position2D + new Vector2(0, i * poleBot.Spacing));
            bot.transform.SetParent(transform);
            bot.Get<Renderer>()!.Order = i;
            bot.animator!.Play("Idle", 0, Chance.Value);
            poleBots.Add(bot);
            World.Add(new StageBarrier { owner = bot }.Built());
        }
    }

    protected override void EachFrame()
    {
        // From the top down, so a removal moves no entry still to be visited. If 1 and 3 of five
        // die together, 4 slides twice and 2 once.
        for (var i = poleBots.Count - 1; i >= 0; i--)
        {
            if (!poleBots[i].isDying)
                continue;
            poleBots.RemoveAt(i);
            for (var above = i; above < poleBots.Count; above++)
                poleBots[above].SlideDown();
        }
    }
}
