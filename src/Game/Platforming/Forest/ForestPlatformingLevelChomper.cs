/*
 * Makes the chompers leap, and wakes them in rows. The spawner waits for a player in its trigger
 * and calls StartAttacking on those still alive; main_cr then repeats a wait, a rise, a short
 * freeze and a fall without end. The height comes from move_cr, while Peek and Bite are timed
 * beside it to match the puppet's clips.
 */
namespace Game;

/// <summary>A pea pod that leaps out of its pit again and again, and snaps at the top.</summary>
public sealed class ForestPlatformingLevelChomper : AbstractPlatformingLevelEnemy
{
    /// <summary>So long before a leap it comes up for a look.</summary>
    internal const float PeekTime = 0.7f;

    /// <summary>So long before the top the bite begins.</summary>
    private const float BiteBeforeApex = 0.5f;
    private const float FREEZE_TIME = 1 / 24f;

    public float speed = 1000;
    public float gravityUp = 1600, gravityDown = 2400;
    public MinMax initialDelay = new(0, 0.5f), mainDelay = new(1, 3);

    private float startY;

    /// <summary>
    /// Call it once, after WhenStarted has taken startY; each call starts another endless loop.
    /// </summary>
    public void StartAttacking() => StartRoutine(main_cr());

    protected override void WhenStarted()
    {
        base.WhenStarted();
        startY = transform.Position.Y;
    }

    private IEnumerator<Wait> main_cr()
    {
        var timeToApex = speed / gravityUp;
        // The range becomes one number here, so the peek and the leap count from the same delay.
        // By default the first is at most 0.5, shorter than PeekTime, and brings no peek; a delay
        // of 2 brings one at 1.3.
        for (float delay = initialDelay; ; delay = mainDelay)
        {
            if (delay > PeekTime)
                DoAfter(delay - PeekTime, Peek);
            yield return WaitFor(delay);
            PlayIfNear("level_chomper_up");
            animator!.Play("Up");
            // At a speed of 1300 the top comes after 1300 / 1600, about 0.81 seconds, so the bite
            // starts at about 0.31. With this gravity, speed must stay above 800 to keep the wait
            // positive.
            DoAfter(timeToApex - BiteBeforeApex, Bite);
            yield return StartRoutine(move_cr(startY, speed, gravityUp, timeToApex));
            yield return WaitFor(FREEZE_TIME);
            // The fall lasts as long as the rise but pulls harder, so it ends below the start:
            // about 528 up and 792 down. The next peek or rise sets the height from startY again.
            yield return StartRoutine(move_cr(transform.Position.Y, 0, gravityDown, timeToApex));
        }
    }

    private void Peek()
    {
        transform.SetPosition(y: startY);
        PlayIfNear("level_chomper_peek");
        animator!.Play("Peek");
    }

    private void Bite()
    {
        PlayIfNear("level_chomper_bite");
        animator!.SetTrigger("Bite");
    }

    private IEnumerator<Wait> move_cr(float from, float launch, float gravity, float seconds)
    {
        // The height is worked out from the whole time, not added up step by step, so rounding
        // does not pile up over the leap. The last step may run slightly past the given seconds.
        for (var t = 0f; t < seconds;)
        {
            yield return Wait.Step;
            t += BrimbleTime.FixedDelta;
            transform.SetPosition(y: from + launch * t - gravity * t * t / 2);
        }
    }
}

/// <summary>Wakes a row of chompers, once.</summary>
public sealed class ForestPlatformingLevelChomperSpawner : AbstractPausableComponent
{
    public TriggerProperties startTrigger = new(-200);

    /// <summary>Widens or narrows the trigger by chance.</summary>
    public float xVariation;
    public ForestPlatformingLevelChomper[] chompers = [];

    protected override void WhenStarted() => StartRoutine(start_cr());

    private IEnumerator<Wait> start_cr()
    {
        // The with expression makes a copy, so startTrigger keeps its own size. A variation of 100
        // changes the width by -100 to 100, and the default of 0 leaves it alone.
        var trigger = startTrigger with { Size = startTrigger.Size + new Vector2(Chance.Float(-xVariation, xVariation), 0) };
        yield return WaitUntil(() => Lookout.PlayerIn(trigger.Around(transform)));
        foreach (var chomper in chompers)
            if (chomper.IsAlive)
                chomper.StartAttacking();
    }
}
