namespace Stage;

/// <summary>One layer of a playing animator.</summary>
internal sealed class AnimatorTrack(Animator animator, AnimatorLayer layer)
{
    // Sums of sixtieths miss the end of a clip by a hair. That must not cost a frame, nor a cue.
    private const double Hair = 1e-6;

    private Dictionary<Clip, Action<float>[]>? bound;
    private AnimatorState? current;
    private AnimatorState? asked;
    private float askedTime;
    private int round;
    private double time;

    public AnimatorLayer Layer { get; } = layer;

    /// <summary>Counts the states entered so far.</summary>
    public int Visits { get; private set; }

    /// <summary>Which round of a loop shows, and which drawing in there.</summary>
    public (int Round, int Drawing) Drawing => Clip is null ? default : (round, (int)(time * Clip.DrawingsPerSecond + 0.001));

    /// <summary>The current one, or the one that it will begin in.</summary>
    public AnimatorState? State => current ?? (Layer.States.Count > 0 ? Layer.States[0] : null);

    public Clip? Clip => State?.Clip;

    public float Weight { get; set; } = layer.Weight;

    public StateInfo Info => State is { } state
        ? new(state.Hash, state.Seconds, state.Seconds > 0 ? (float)(round + time / state.Seconds) : time > 0 ? 1 : 0)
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
        if (current is not { } state)
        {
            if (State is not { } first)
                return;
            Enter(state = first, 0);

            // One without a clip only asks for the way: nobody is to see the figure at rest meanwhile.
            if (state.Clip is not null || state.Cues.Length > 0)
                return;
        }

        var visit = Visits;
        Advance(state, seconds);
        if (visit != Visits || asked is not null || animator.Speed <= 0 || animator.Gone || !animator.SceneObject.ActiveInHierarchy)
            return;
        if (animator.StaysPut || (FindExit(Layer.AnyExits) ?? FindExit(state.Exits)) is not { } exit)
            return;
        animator.Use(exit);
        Enter(exit.Next, 0);
    }

    /// <summary>Puts a state on without playing it.</summary>
    public void Hold(AnimatorState state, float at)
    {
        current = state;
        (round, time) = Split(state, at);
    }

    public void Pose()
    {
        if (Weight <= 0 || current?.Clip is not { ComponentActs.Length: > 0 } clip)
            return;
        bound ??= [];
        if (!bound.TryGetValue(clip, out var acts))
            bound.Add(clip, acts = [.. clip.ComponentActs.Select(act => act.Bind(animator.SceneObject)).OfType<Action<float>>()]);
        var at = Math.Min((float)time, clip.Seconds);
        foreach (var act in acts)
            act(at);
    }

    private void Enter(AnimatorState state, float at)
    {
        Hold(state, at);
        Visits++;
        if (at == 0)
            Fire(state, -1, 0);
    }

    private void Advance(AnimatorState state, float seconds)
    {
        if (seconds <= 0)
            return;
        var from = time;
        var (rounds, rest) = Split(state, time + seconds);
        round += rounds;
        time = rest;

        // However far the step goes, each round in it plays its cues.
        for (; rounds > 0; rounds--, from = -1)
            if (!Fire(state, from, state.Seconds))
                return;
        Fire(state, from, rest);
    }

    /// <summary>The whole rounds in a time, and what is left of it.</summary>
    private static (int Rounds, double Left) Split(AnimatorState state, double time)
    {
        if (state is not { Clip.Loops: true, Seconds: > 0 })
            return (0, time);
        var rounds = (int)((time + Hair) / state.Seconds);
        return (rounds, Math.Max(0, time - rounds * (double)state.Seconds));
    }

    /// <summary>Cues after one moment and up to another, unless one of them changes the state, hides the object or destroys it.</summary>
    private bool Fire(AnimatorState state, double after, double upTo)
    {
        var visit = Visits;
        foreach (var cue in animator.StaysPut ? [] : state.Cues)
        {
            if (cue.Seconds <= after + Hair || cue.Seconds > upTo + Hair)
                continue;
            cue.Call(animator.SceneObject);
            if (visit != Visits || animator.Gone || !animator.SceneObject.ActiveInHierarchy)
                return false;
        }
        return true;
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
                if (round == 0 && time < current!.Seconds - Hair)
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
