namespace Stage;

/// <summary>One layer of a playing animator.</summary>
internal sealed class AnimatorTrack(Animator animator, AnimatorLayer layer)
{
    private Dictionary<Clip, Action<float>[]>? bound;
    private AnimatorState? current;
    private AnimatorState? asked;
    private float askedTime;

    public AnimatorLayer Layer { get; } = layer;

    /// <summary>Counts the states entered so far.</summary>
    public int Visits { get; private set; }

    /// <summary>Seconds since the state was entered.</summary>
    public float Time { get; private set; }

    /// <summary>The current one, or the one that it will begin in.</summary>
    public AnimatorState? State => current ?? (Layer.States.Count > 0 ? Layer.States[0] : null);

    public Clip? Clip => State?.Clip;

    public float Weight { get; set; } = layer.Weight;

    public StateInfo Info => State is { } state
        ? new(state.Hash, state.Seconds, state.Seconds > 0 ? Time / state.Seconds : Time > 0 ? 1 : 0)
        : default;

    public void Ask(AnimatorState state, float normalisedTime) => (asked, askedTime) = (state, normalisedTime);

    /// <summary>
    /// At most one change of state a step, so that whoever looks once a frame sees every state that was passed through.
    /// </summary>
    public void Step(float seconds)
    {
        if (asked is { } next)
        {
            asked = null;
            Enter(next, askedTime * next.Seconds);
            return;
        }
        if (current is null)
        {
            if (State is { } first)
                Enter(first, 0);
            return;
        }

        var visit = Visits;
        Advance(current, seconds);
        if (visit != Visits || asked is not null || animator.Speed <= 0 || animator.Gone || !animator.SceneObject.ActiveInHierarchy)
            return;
        if ((FindExit(Layer.AnyExits) ?? FindExit(current.Exits)) is not { } exit)
            return;
        animator.Use(exit);
        Enter(exit.Next, 0);
    }

    /// <summary>Puts a state on without playing it.</summary>
    public void Hold(AnimatorState state, float at) => (current, Time) = (state, at);

    public void Pose()
    {
        if (Weight <= 0 || current?.Clip is not { ComponentActs.Length: > 0 } clip)
            return;
        bound ??= [];
        if (!bound.TryGetValue(clip, out var acts))
            bound.Add(clip, acts = [.. clip.ComponentActs.Select(act => act.Bind(animator.SceneObject)).OfType<Action<float>>()]);
        var at = clip.Loops && clip.Seconds > 0 ? Time % clip.Seconds : Math.Min(Time, clip.Seconds);
        foreach (var act in acts)
            act(at);
    }

    private void Enter(AnimatorState state, float at)
    {
        current = state;
        Time = at;
        Visits++;
        if (at == 0)
            Fire(state, -1, 0);
    }

    private void Advance(AnimatorState state, float seconds)
    {
        if (seconds <= 0)
            return;
        var (from, to, length) = (Time, Time + seconds, state.Seconds);
        Time = to;
        if (state.Cues.Length == 0)
            return;
        if (state.Clip is not { Loops: true } || length <= 0)
        {
            Fire(state, from, to);
            return;
        }

        // However far the step goes, each loop in it plays its cues.
        var start = MathF.Floor(from / length) * length;
        for (var visit = Visits; start <= to && visit == Visits; start += length)
            Fire(state, from - start, to - start);
    }

    /// <summary>Cues after one moment and up to another; a cue may change the state, hide the object or destroy it.</summary>
    private void Fire(AnimatorState state, float after, float upTo)
    {
        var visit = Visits;
        foreach (var cue in state.Cues)
        {
            if (cue.Seconds <= after || cue.Seconds > upTo)
                continue;
            cue.Call(animator.SceneObject);
            if (visit != Visits || animator.Gone || !animator.SceneObject.ActiveInHierarchy)
                return;
        }
    }

    private StateExit? FindExit(List<StateExit> exits)
    {
        foreach (var exit in exits)
            if (Holds(exit) && (exit.Next != current || exit.UsesTrigger || exits != Layer.AnyExits))
                return exit;
        return null;
    }

    private bool Holds(StateExit exit)
    {
        foreach (var (parameter, sign, value) in exit.Conditions)
        {
            if (parameter == Condition.ClipEnd)
            {
                if (Time < current!.Seconds)
                    return false;
                continue;
            }
            var present = animator.ValueOf(parameter);
            var holds = sign switch
            {
                "!=" => present != value,
                "=" => present == value,
                "<" => present < value,
                ">" => present > value,
                "<=" => present <= value,
                _ => present >= value,
            };
            if (!holds)
                return false;
        }
        return true;
    }
}
