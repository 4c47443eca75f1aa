/*
 * Pairs each follower with a callback and runs the callbacks when End is called; from then on Add
 * runs a newcomer's at once. Followers that are inactive by then are dropped without their
 * callback.
 */
namespace Game;

/// <summary>Those who end when somebody else does.</summary>
internal sealed class Followers
{
    private readonly List<(Component Follower, Action End)> all = [];
    private bool hasEnded;

    /// <summary>Who comes too late ends at once.</summary>
    public void Add(Component follower, Action end)
    {
        all.RemoveAll(known => !known.Follower.IsAlive || known.Follower == follower);
        all.Add((follower, end));
        if (hasEnded)
            End();
    }

    public void End()
    {
        hasEnded = true;
        // Copied and cleared first, so that a callback may itself call Add or End without
        // disturbing this loop.
        var ending = all.ToArray();
        all.Clear();
        foreach (var (follower, end) in ending)
            if (follower.IsAlive && follower.SceneObject.ActiveInHierarchy && follower is not AbstractProjectile { dead: true })
                end();
    }
}
