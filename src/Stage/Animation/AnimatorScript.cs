using System.Collections;
using System.Globalization;

namespace Stage;

internal enum ParameterKind
{
    Trigger,
    Bool,
    Int,
    Float,
}

internal readonly record struct Parameter(string Name, ParameterKind Kind, float Default);

/// <summary>
/// The cue sheet of an animator, a line a state: its clip, the operations it calls on the way and how it is left. The first
/// state is the one it begins in; the state "any" holds the exits that every state has. Parameters are listed by name, with
/// "=" before a value they begin with. A name that leads nowhere is reported as soon as an animator gets the script.
/// </summary>
public sealed class AnimatorScript : Asset, IEnumerable<AnimatorLayer>
{
    private readonly List<AnimatorLayer> layers = [];
    private bool isReady;

    public AnimatorScript(string name, string triggers = "", string bools = "", string ints = "", string floats = "", string layer = "Base")
    {
        Name = name;
        layers.Add(new AnimatorLayer(layer));
        Declare(triggers, ParameterKind.Trigger);
        Declare(bools, ParameterKind.Bool);
        Declare(ints, ParameterKind.Int);
        Declare(floats, ParameterKind.Float);
    }

    internal List<Parameter> Parameters { get; } = [];
    internal IReadOnlyList<AnimatorLayer> Layers => layers;

    public void Add(string state, Clip? clip, params StateNote[] notes) => layers[0].Add(state, clip, notes);

    public void Add(string state, params StateNote[] notes) => layers[0].Add(state, notes);

    public void Add(AnimatorLayer layer) => layers.Add(layer);

    public IEnumerator<AnimatorLayer> GetEnumerator() => layers.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal bool IsRehearsed { get; private set; }

    public bool Declares(string parameter) => IndexOf(parameter) >= 0;

    internal int IndexOf(string parameter)
    {
        for (var i = 0; i < Parameters.Count; i++)
            if (Parameters[i].Name == parameter)
                return i;
        return -1;
    }

    /// <summary>Joins names to what they mean, once.</summary>
    internal void Prepare()
    {
        lock (layers)
        {
            if (isReady)
                return;
            isReady = true;
            foreach (var layer in layers)
                layer.Prepare(this);
        }
    }

    /// <summary>Reports parts that the clips name and the animator's puppets don't have.</summary>
    internal void Rehearse(Animator animator)
    {
        IsRehearsed = true;
        var puppets = animator.GetAllInChildren<Puppet>(inactiveToo: true);
        if (puppets.Count == 0)
            return;
        foreach (var state in layers.SelectMany(static layer => layer.States))
            if (state.Clip is { } clip)
            {
                var unknown = puppets.ConvertAll(puppet => clip.RoleOf(puppet.Cutout).Unknown);
                foreach (var (part, instead) in unknown[0])
                    if (unknown.TrueForAll(names => names.ContainsKey(part)))
                        Log.Error($"{Name}: {state.Name} asks for {part}, but {instead}");
            }
    }

    private void Declare(string list, ParameterKind kind)
    {
        foreach (var item in list.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = item.Split('=');
            var start = parts.Length < 2 || parts[1] == "false" ? 0
                : parts[1] == "true" ? 1
                : float.Parse(parts[1], CultureInfo.InvariantCulture);
            Parameters.Add(new(parts[0], kind, start));
        }
    }
}
