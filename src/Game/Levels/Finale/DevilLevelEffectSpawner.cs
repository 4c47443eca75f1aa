/*
 * Puffs smoke in an endless loop that waits for one puff to end, and then a pause, before the
 * next. KillSmoke ends the loop for good.
 */
namespace Game;

/// <summary>A smoke pot: one puff after another.</summary>
public sealed class DevilLevelEffectSpawner : AbstractPausableComponent
{
    /// <summary>Its last puff fades instead of playing out.</summary>
    public bool isSmoke3;
    public MinMax waitTime;
    public Effect effectTemplate = null!;

    private Effect? effect;

    public void KillSmoke()
    {
        StopAllRoutines();
        if (isSmoke3 && effect.IsAlive)
            FadeTo(0, 0.5f, effect.GetInChildren<Renderer>()!);
    }

    protected override void WhenStarted() => StartRoutine(main_cr());

    private IEnumerator<Wait> main_cr()
    {
        // The first wait may be anything from nothing to the maximum, so that several pots don't
        // puff in step.
        yield return WaitFor(Chance.Float(0, waitTime.max));
        while (true)
        {
            effect = effectTemplate.Create(transform.Position);
            effect.transform.SetParent(transform);
            yield return WaitUntil(() => !effect.IsAlive);
            yield return WaitFor(waitTime);
        }
    }
}
