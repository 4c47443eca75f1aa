namespace Game;

/// <summary>
/// What the script of a fight is written in. All of it runs by the game's clock and on the component's own routines: yield it to wait for
/// its end, or leave it to itself.
/// </summary>
public abstract partial class AbstractPausableComponent
{
    /// <summary>All colliders of its own object: without them it neither hurts nor stops shots.</summary>
    public bool IsSolid
    {
        get => Get<Collider>() is { Enabled: true };
        set
        {
            foreach (var collider in GetAll<Collider>())
                collider.Enabled = value;
        }
    }

    /// <summary>0 while a super art's hit holds its object, else 1.</summary>
    protected float hitPauseCoefficient => Get<DamageReceiver>() is { IsHitPaused: true } ? 0 : 1;

    /// <param name="end">Without it, its object is destroyed.</param>
    public void EndWith(AbstractLevelEntity owner, Action? end = null) => owner.Followers.Add(this, end ?? (() => SceneObject.Destroy()));

    /// <summary>At the knockout.</summary>
    /// <inheritdoc cref="EndWith"/>
    public void EndWithBoss(Action? end = null) => Level.Current?.BossFollowers.Add(this, end ?? (() => SceneObject.Destroy()));

    /// <summary>Not for what carries a platform: its riders are its children too.</summary>
    public void SetSolidWithChildren(bool solid) =>
        GetAllInChildren<Collider>(inactiveToo: true).ForEach(collider => collider.Enabled = solid);

    protected static void ShakeCamera(float amount, float time) => BrimbleLevelCamera.Current?.Shake(amount, time);

    protected Routine WaitFor(float seconds) => BrimbleTime.WaitForSeconds(this, seconds, timeLayer);

    protected Routine WaitUntil(Func<bool> isSo) => StartRoutine(waitUntil_cr(isSo));

    /// <summary>Until its animator is in the state.</summary>
    protected Routine WaitForState(string state, int layer = 0) => animator!.WaitForAnimationToStart(this, state, layer);

    /// <summary>Until the state has come and gone.</summary>
    protected Routine WaitForEndOf(string state, int layer = 0) => animator!.WaitForAnimationToEnd(this, state, layer);

    /// <summary>Plays a state that leads on by itself, and waits until it has.</summary>
    protected Routine PlayThrough(string state, int layer = 0)
    {
        animator!.Play(state, layer);
        return WaitForEndOf(state, layer);
    }

    /// <summary>Waits until somebody is free, gives the order, and waits until it has been carried out.</summary>
    protected Routine WhenIdle(Func<bool> isIdle, Action start) => StartRoutine(whenIdle_cr(isIdle, start));

    protected Routine DoAfter(float seconds, Action action) => StartRoutine(doAfter_cr(seconds, action));

    /// <summary>Waits and acts, for ever; each wait is drawn anew.</summary>
    /// <param name="atOnce">It acts before its first wait too.</param>
    protected Routine Every(MinMax delay, Action act, bool atOnce = false) => StartRoutine(every_cr(() => delay, act, atOnce));

    /// <inheritdoc cref="Every(MinMax, Action, bool)"/>
    protected Routine Every(float delay, Action act, bool atOnce = false) => StartRoutine(every_cr(() => delay, act, atOnce));

    /// <summary>For what moves in jerks, 12 or 24 a second. The beat keeps time, however the frames fall.</summary>
    /// <param name="tick">Gets the seconds from one tick to the next.</param>
    /// <param name="until">Without it, for ever.</param>
    protected Routine EveryTick(float perSecond, Action<float> tick, Func<bool>? until = null) =>
        StartRoutine(everyTick_cr(1 / perSecond, tick, until));

    /// <summary>A move in jerks.</summary>
    /// <param name="show">Gets how far it has gone, up to 1.</param>
    protected Routine TweenInTicks(float perSecond, float time, EaseUtils.EaseType ease, Action<float> show)
    {
        var t = 0f;
        return EveryTick(perSecond, seconds => show(EaseUtils.Ease(ease, 0, 1, MathF.Min(1, (t += seconds) / time))), () => t >= time);
    }

    /// <summary>For a flight of its own: with every step of the physics, but not with those that go by in a pause.</summary>
    /// <param name="step">Gets the step's seconds.</param>
    /// <param name="until">Without it, for ever.</param>
    protected Routine EveryStep(Action<float> step, Func<bool>? until = null) => StartRoutine(everyStep_cr(step, until));

    /// <summary>Acts at once and then again and again, while the delay glides from its first value to its second.</summary>
    /// <param name="act">Gets how far the seconds have gone, from 0 to 1.</param>
    /// <param name="endless">After the seconds it goes on at its last pace.</param>
    protected Routine Quicken(MinMax delay, float seconds, Action<float> act, bool endless = false) =>
        StartRoutine(quicken_cr(delay, seconds, act, endless));

    /// <summary>Wave after wave, for ever: "50,250-450,D2" sends one, then two together, and then waits two seconds more.</summary>
    /// <param name="delay">After each wave.</param>
    protected Routine SendWaves(PatternCursor waves, float delay, Action<PatternStep> send) => StartRoutine(waves_cr(waves, delay, send));

    /// <summary>In a straight line and exactly there.</summary>
    protected Routine MoveTo(Vector2 goal, float speed) => StartRoutine(moveTo_cr(goal, speed));

    /// <summary>Straight on, step by step; a super art's hit does not hold it.</summary>
    /// <param name="until">Without it, for ever.</param>
    protected Routine FlyOn(Vector2 velocity, Func<bool>? until = null) =>
        EveryStep(seconds => transform.Position2D += velocity * seconds, until);

    /// <summary>Flies until it comes down at the height, and stands exactly there.</summary>
    protected Routine FlyInArc(Arc arc, float groundY) => StartRoutine(flyInArc_cr(arc, groundY));

    /// <param name="renderers">Without any, all on its object and below.</param>
    protected Routine FadeTo(float alpha, float seconds, params Renderer[] renderers) =>
        StartRoutine(fadeTo_cr(alpha, seconds, renderers.Length > 0 ? renderers : [.. GetAllInChildren<Renderer>(inactiveToo: true)]));

    private static IEnumerator<Wait> waitUntil_cr(Func<bool> isSo)
    {
        while (!isSo())
            yield return Wait.Frame;
    }

    private static IEnumerator<Wait> everyStep_cr(Action<float> step, Func<bool>? until)
    {
        while (until?.Invoke() != true)
        {
            yield return Wait.Step;
            if (BrimbleTime.FixedDelta > 0)
                step(BrimbleTime.FixedDelta);
        }
    }

    private IEnumerator<Wait> whenIdle_cr(Func<bool> isIdle, Action start)
    {
        yield return WaitUntil(isIdle);
        start();
        yield return WaitUntil(isIdle);
    }

    private IEnumerator<Wait> doAfter_cr(float seconds, Action action)
    {
        yield return WaitFor(seconds);
        action();
    }

    private IEnumerator<Wait> every_cr(Func<float> delay, Action act, bool atOnce)
    {
        if (atOnce)
            act();
        while (true)
        {
            // A delay of nothing must not hang the game.
            yield return WaitFor(MathF.Max(Clock.Delta, delay()));
            act();
        }
    }

    private IEnumerator<Wait> everyTick_cr(float length, Action<float> tick, Func<bool>? until)
    {
        // Five sixtieths are a twelfth, whatever floats say.
        const float Rounding = 1e-5f;
        var time = 0f;
        while (until?.Invoke() != true)
        {
            if (time + Rounding < length)
            {
                yield return Wait.Frame;
                time += LocalDeltaTime;
                continue;
            }
            time -= length;
            tick(length);
        }
    }

    private IEnumerator<Wait> quicken_cr(MinMax delay, float seconds, Action<float> act, bool endless)
    {
        for (float t = 0, last = float.NegativeInfinity; endless || t < seconds; t += LocalDeltaTime)
        {
            var progress = t < seconds ? t / seconds : 1;
            if (t - last >= delay.GetFloatAt(progress))
            {
                last = t;
                act(progress);
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> waves_cr(PatternCursor waves, float delay, Action<PatternStep> send)
    {
        while (true)
        {
            var wave = waves.Next();
            if (!wave.IsWait)
                Array.ForEach(wave.Group, send);

            // A text that never waits must not hang the game.
            yield return WaitFor(MathF.Max(Clock.Delta, wave.IsWait ? wave.Number : delay));
        }
    }

    private IEnumerator<Wait> moveTo_cr(Vector2 goal, float speed)
    {
        while (!transform.MoveTowards(goal, speed * LocalDeltaTime * hitPauseCoefficient))
            yield return Wait.Frame;
    }

    private IEnumerator<Wait> flyInArc_cr(Arc arc, float groundY)
    {
        while (arc.velocity.Y > 0 || transform.Position.Y > groundY)
        {
            yield return Wait.Step;
            transform.Position2D += arc.Step(BrimbleTime.FixedDelta * hitPauseCoefficient);
        }
        transform.SetPosition(y: groundY);
    }

    private IEnumerator<Wait> fadeTo_cr(float alpha, float seconds, Renderer[] renderers)
    {
        var starts = Array.ConvertAll(renderers, static renderer => renderer.Color.A);
        for (var t = 0f; t < seconds; t += LocalDeltaTime)
        {
            Show(t / seconds);
            yield return Wait.Frame;
        }
        Show(1);

        void Show(float share)
        {
            for (var i = 0; i < renderers.Length; i++)
                renderers[i].Color = renderers[i].Color.WithAlpha(float.Lerp(starts[i], alpha, share));
        }
    }
}
