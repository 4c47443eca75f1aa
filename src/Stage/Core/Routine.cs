namespace Stage;

/// <summary>
/// A timed sequence, written as an iterator and resumed by the world when its wait is over.
/// It belongs to the component it was started on and ends with it.
/// </summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait>? steps;
    private List<Routine>? waiters;
    private bool running;
    private Wait.Until waitsFor;
    private int notBefore;
    private double dueAt;

    internal Routine(Component owner, IEnumerator<Wait>? steps)
    {
        Owner = owner;
        this.steps = steps;
        HasEnded = steps is null;
    }

    public bool HasEnded { get; private set; }

    internal Component Owner { get; }

    /// <summary>For whoever looks into a hang: all that have not ended, and the iterator of each.</summary>
    public static IEnumerable<(Component Owner, IEnumerator<Wait> Steps)> Running =>
        Routines.Running.Select(static routine => (routine.Owner, routine.steps!));

    /// <summary>Ends it where it stands. A segment that is running finishes; whoever awaits this routine waits for ever.</summary>
    public void Stop()
    {
        if (HasEnded)
            return;
        ListPool<Routine>.Return(ref waiters);
        End();
    }

    /// <summary>Ends it, and the routine of the same component that it waits for, and so on down.</summary>
    public void StopNested()
    {
        var inner = !HasEnded && waitsFor == Wait.Until.RoutineEnds ? steps!.Current.Routine : null;
        Stop();
        if (inner?.Owner == Owner)
            inner.StopNested();
    }

    internal bool IsDue(Wait.Until moment) =>
        !HasEnded && waitsFor == moment && notBefore <= Clock.Frame && Clock.HasCome(dueAt);

    /// <summary>Runs up to the next wait, through waits that are over already.</summary>
    internal void Resume()
    {
        running = true;
        var finished = false;
        try
        {
            while (!HasEnded && !finished)
            {
                if (!steps!.MoveNext())
                    finished = true;
                else if (!HasEnded && Rest(steps.Current))
                    break;
            }
        }
        catch (Exception fault)
        {
            finished = true;
            Fault.Report(Owner, "a routine", fault);
        }
        running = false;

        if (HasEnded)
            Leave();
        else if (finished)
            Finish();
    }

    private bool Rest(Wait wait)
    {
        waitsFor = wait.Kind;
        notBefore = wait.Kind == Wait.Until.EndOfFrame && !World.FrameIsEnding ? Clock.Frame : Clock.Frame + 1;
        dueAt = Clock.Now + wait.Duration;
        if (wait.Kind != Wait.Until.RoutineEnds)
            return true;
        if (wait.Routine is not { HasEnded: false } awaited)
            return false;
        (awaited.waiters ??= ListPool<Routine>.Rent()).Add(this);
        return true;
    }

    private void Finish()
    {
        End();
        if (waiters is null)
            return;
        foreach (var waiter in waiters)
            if (!waiter.HasEnded)
                waiter.Resume();
        ListPool<Routine>.Return(ref waiters);
    }

    private void End()
    {
        HasEnded = true;
        Owner.RoutineCount--;
        if (!running)
            Leave();
    }

    private void Leave()
    {
        try
        {
            steps!.Dispose();
        }
        catch (Exception fault)
        {
            Fault.Report(Owner, "the end of a routine", fault);
        }
    }
}
