/*
 * Gathers the states of one layer in the order they were added; a track begins in the first. Until
 * Prepare has run, "any" is an ordinary entry and no state has exits.
 */
using System.Collections;

namespace Stage;

/// <summary>States of which one is current. Where layers write the same thing, the later one wins.</summary>
public sealed class AnimatorLayer(string name, float weight = 1) : IEnumerable<string>
{
    private readonly List<AnimatorState> states = [];

    public string Name { get; } = name;

    internal float Weight { get; } = weight;
    internal List<StateExit> AnyExits { get; } = [];
    internal IReadOnlyList<AnimatorState> States => states;

    public void Add(string state, params StateNote[] notes) => Add(state, null, notes);

    public void Add(string state, Clip? clip, params StateNote[] notes) => states.Add(new(this, state, clip, notes));

    public IEnumerator<string> GetEnumerator() => states.Select(static state => state.Name).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Of two states with the same name, the one added first is found.
    /// </summary>
    internal AnimatorState? Find(string state)
    {
        foreach (var candidate in states)
            if (candidate.Name == state)
                return candidate;
        return null;
    }

    internal void Prepare(AnimatorScript script)
    {
        foreach (var state in states)
            state.Prepare(script);
        // Runs only once all exits are joined, so that Find still sees the whole list. FindAll
        // returns a list of its own, which lets Remove change states inside the loop.
        foreach (var any in states.FindAll(static state => state.Name == "any"))
        {
            AnyExits.AddRange(any.Exits);
            states.Remove(any);
        }
    }
}
