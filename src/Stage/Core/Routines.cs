/*
 * Start runs a routine's first segment at once, Run resumes those due at a given moment and then
 * drops the ended ones, which stay listed until then.
 */
namespace Stage;

/// <summary>All running routines, in the order they were started.</summary>
internal static class Routines
{
    private static readonly List<Routine> All = [];

    public static IEnumerable<Routine> Running => All.Where(static routine => !routine.HasEnded);

    public static Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        SceneLoad.KeepOut();
        if (!owner.IsAlive || !owner.SceneObject.ActiveInHierarchy)
        {
            Log.Warning($"No routine can start on {owner}: its object is hidden or gone");
            return new Routine(owner, null);
        }
        var routine = new Routine(owner, steps);
        // Counted and listed before the first segment runs, since that may already end the
        // routine, which lowers the count.
        owner.RoutineCount++;
        All.Add(routine);
        routine.Resume();
        return routine;
    }

    public static void StopAll(Component owner)
    {
        for (var i = 0; i < All.Count && owner.RoutineCount > 0; i++)
            if (All[i].Owner == owner)
                All[i].Stop();
    }

    public static void Run(Wait.Until moment)
    {
        // The list's length is read anew each turn, as a resumed routine may start others; removal
        // waits so that indexes hold.
        for (var i = 0; i < All.Count; i++)
            if (All[i].IsDue(moment))
                All[i].Resume();
        All.RemoveAll(static routine => routine.HasEnded);
    }

    public static void Clear() => All.Clear();
}
