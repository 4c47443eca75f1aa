namespace Stage;

/// <summary>What stands beside a state in an animator's script: a <see cref="Cue"/> or an <see cref="Exit"/>.</summary>
public abstract record StateNote
{
    /// <summary>Calls an operation of a component on the animator's object, so many seconds into the state.</summary>
    public static Cue At<T>(float seconds, Action<T> operation)
        where T : class => new Cue<T>(seconds, operation);

    /// <summary>The same for an operation that is a routine: it is started on its component.</summary>
    public static Cue At<T>(float seconds, Func<T, IEnumerator<Wait>> routine)
        where T : Component => new Cue<T>(seconds, component => component.StartRoutine(routine(component)));

    /// <summary>On the last frame of the clip.</summary>
    public static Cue AtEnd<T>(Action<T> operation)
        where T : class => new Cue<T>(float.PositiveInfinity, operation);

    /// <summary>
    /// Leaves the state when all conditions hold: "Jump" (a trigger that is set or a bool that is true), "!Grounded",
    /// "MoveX != 0", "end" (of the clip), joined by commas. Triggers it used are reset, and those it is told to clear.
    /// </summary>
    public static Exit On(string conditions, string nextState, string clears = "") => new(conditions, nextState, clears);
}

public abstract record Cue(float Seconds) : StateNote
{
    internal abstract void Call(SceneObject target);
}

internal sealed record Cue<T>(float Seconds, Action<T> Operation) : Cue(Seconds)
    where T : class
{
    internal override void Call(SceneObject target)
    {
        if (target.Get<T>() is not { } receiver)
        {
            Log.Once(LogLevel.Error, $"An animation event finds no {typeof(T).Name}", target);
            return;
        }
        try
        {
            Operation(receiver);
        }
        catch (Exception fault)
        {
            Fault.Report(target, "an animation event", fault);
        }
    }
}

public sealed record Exit(string Conditions, string NextState, string Clears) : StateNote;
