/*
 * Keeps the mask's swoopers and the row of places they hover in. StartSwoopers builds the row and
 * starts two endless routines: one fills the flock up in waves, the other sends idle swoopers
 * down. Both work on the same list and slots, which the swoopers also change through
 * PutSwooperInSlot and OnSwooperDeath. StartSwoopers must come first, since the places and the
 * tuning are set there.
 */
namespace Game;

/// <summary>The mask's swoopers: it coughs them up in waves, gives them places to hover, and sends them down one by one.</summary>
public sealed class DevilLevelFlock : AbstractPausableComponent
{
    private const float SlotsBeginAt = -600;

    public DevilLevelSwooper swooperTemplate = null!;
    public Transform[] spawnPoints = [];

    private readonly List<DevilLevelSwooper> swoopers = [];
    private LevelProperties.Devil.Swoopers properties = null!;
    private SwooperSlot[] swooperSlots = [];

    public void StartSwoopers(LevelProperties.Devil.Swoopers properties)
    {
        this.properties = properties;
        // Positions are distances from the left end: a step of 200 gives a place at x -400.
        swooperSlots = [.. new PatternCursor(properties.positions).Steps.Select(static x => new SwooperSlot(SlotsBeginAt + x.Number))];
        StartRoutine(swooper_spawn_cr());
        StartRoutine(swooper_swoop_cr());
    }

    public void Disband()
    {
        StopAllRoutines();
        // Relies on Die leading to OnSwooperDeath, which shortens the list; otherwise this would
        // never end. Taking the first each time avoids walking through a list that is changing.
        while (swoopers.Count > 0)
            swoopers[0].Die();
    }

    /// <returns>The x of the nearest free place, which is now its own.</returns>
    public float PutSwooperInSlot(DevilLevelSwooper swooper)
    {
        // If no place is free it takes over the first one, and the swooper entered there loses its
        // claim.
        var slot = swooperSlots.Where(static slot => slot.swooper is null)
            .MinBy(slot => MathF.Abs(slot.xPos - swooper.transform.Position.X)) ?? swooperSlots[0];
        slot.swooper = swooper;
        return slot.xPos;
    }

    public void OnSwooperDeath(DevilLevelSwooper swooper)
    {
        swoopers.Remove(swooper);
        RemoveSwooperFromSlot(swooper);
    }

    /// <summary>
    /// Does nothing for a swooper without a place, such as one that died after its swoop began.
    /// </summary>
    private void RemoveSwooperFromSlot(DevilLevelSwooper swooper) =>
        Array.Find(swooperSlots, slot => slot.swooper == swooper)?.swooper = null;

    private IEnumerator<Wait> swooper_spawn_cr()
    {
        var (place, mouth) = (Chance.Int(0, swooperSlots.Length), Chance.Int(0, spawnPoints.Length));
        yield return WaitFor(properties.initialSpawnDelay);
        while (true)
        {
            if (swoopers.Count < properties.maxCount)
            {
                animator!.SetBool("IsWhincing", true);
                // Nothing is coughed up until the mask has reached the pose for it.
                yield return WaitForState("Whince");
                for (var left = properties.spawnCount.RandomInt(); left > 0 && swoopers.Count < properties.maxCount; mouth++)
                {
                    // An occupied place is passed over, but it still costs 0.4 seconds and moves
                    // on to the next mouth. Only a real spawn counts towards the wave.
                    if (swooperSlots[++place % swooperSlots.Length] is { swooper: null } slot)
                    {
                        swoopers.Add(swooperTemplate.CopyAt(spawnPoints[mouth % spawnPoints.Length].Position2D));
                        swoopers[^1].Init(this, properties, slot.xPos);
                        left--;
                    }

                    yield return WaitFor(0.4f);
                }
            }

            yield return WaitFor(1.5f);
            animator!.SetBool("IsWhincing", false);
            yield return WaitFor(properties.spawnDelay);
        }
    }

    private IEnumerator<Wait> swooper_swoop_cr()
    {
        while (true)
        {
            yield return WaitUntil(() => swoopers.Count > 0);
            // A copy, because swoopers can die or arrive during the waits below, and shuffling
            // should leave the flock's own order alone.
            var series = swoopers.ToList();
            series.Shuffle();
            yield return WaitFor(properties.attackDelay);
            // The filter runs as each turn comes, so a swooper that is no longer idle by then is
            // skipped.
            foreach (var swooper in series.Where(static swooper => swooper.state == DevilLevelSwooper.State.Idle))
            {
                swooper.Swoop();
                // Frees the place at once, so that another can hover there during the swoop.
                RemoveSwooperFromSlot(swooper);
                // No wait after the last one, as the next round begins with the same delay.
                if (swooper != series[^1])
                    yield return WaitFor(properties.attackDelay);
            }
        }
    }

    private sealed class SwooperSlot(float xPos)
    {
        public readonly float xPos = xPos;
        public DevilLevelSwooper? swooper;
    }
}
