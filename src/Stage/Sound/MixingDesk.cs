using System.Collections;

namespace Stage;

/// <summary>Sounds that are made louder and softer together, and the groups below it. Levels are in dB; -80 is silence.</summary>
public sealed class MixerGroup : Asset, IEnumerable<MixerGroup>
{
    private readonly List<MixerGroup> children = [];

    public MixerGroup(string name, string? fader = null) => (Name, Fader) = (name, fader);

    /// <summary>The name under which the players' settings turn it up and down.</summary>
    public string? Fader { get; }

    /// <summary>Where it stands in every snapshot that doesn't say otherwise.</summary>
    public float Level { get; init; }

    internal float FaderLevel { get; set; }

    /// <summary>The factor for all that sounds in it.</summary>
    public float Gain { get; internal set; } = 1;

    public void Add(MixerGroup child) => children.Add(child);

    public IEnumerator<MixerGroup> GetEnumerator() => children.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>A stored mix: the levels of the groups that stand elsewhere than usual.</summary>
public sealed class MixerSnapshot : Asset, IEnumerable<KeyValuePair<MixerGroup, float>>
{
    private readonly Dictionary<MixerGroup, float> levels = [];

    public MixerSnapshot(string name) => Name = name;

    public float this[MixerGroup group] => levels.TryGetValue(group, out var level) ? level : group.Level;

    public void Add(MixerGroup group, float level) => levels.Add(group, level);

    public IEnumerator<KeyValuePair<MixerGroup, float>> GetEnumerator() => levels.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>The tree of groups, the faders in the players' hands, and the stored mixes between which the game blends.</summary>
public sealed class MixingDesk : Asset
{
    private readonly record struct Strip(MixerGroup Group, int Parent);

    private readonly List<Strip> strips = [];
    private readonly Dictionary<string, MixerGroup> faders = [];
    private readonly MixerSnapshot[] snapshots;
    private readonly float[] from;
    private readonly float[] levels;
    private readonly float[] to;
    private float blendTime;
    private float blendSeconds;

    public MixingDesk(MixerGroup master, params MixerSnapshot[] snapshots)
    {
        this.snapshots = snapshots;
        Add(master, -1);
        levels = [.. strips.Select(strip => ToGain(strip.Group.Level))];
        from = [.. levels];
        to = [.. levels];
        Step(0);
    }

    /// <summary>A fader's level in dB, given back exactly as it was set. One that the desk lacks stands at 0.</summary>
    public float this[string fader]
    {
        get => faders.TryGetValue(fader, out var group) ? group.FaderLevel : 0;
        set
        {
            if (faders.TryGetValue(fader, out var group))
                group.FaderLevel = value;
        }
    }

    public MixerSnapshot? Find(string snapshot) => Array.Find(snapshots, candidate => candidate.Name == snapshot);

    /// <summary>Moves all groups to a mix of snapshots. Asked for the same again, it goes on with what it is doing.</summary>
    public void Blend(ReadOnlySpan<MixerSnapshot> mixes, ReadOnlySpan<float> weights, float seconds)
    {
        var count = Math.Min(mixes.Length, weights.Length);
        var sum = 0f;
        foreach (var weight in weights[..count])
            sum += weight;
        if (sum <= 0)
            return;

        var isNew = seconds != blendSeconds;
        for (var i = 0; i < to.Length; i++)
        {
            var level = 0f;
            for (var mix = 0; mix < count; mix++)
                level += ToGain(mixes[mix][strips[i].Group]) * weights[mix] / sum;
            isNew |= level != to[i];
            to[i] = level;
        }
        if (!isNew)
            return;
        levels.CopyTo(from, 0);
        (blendTime, blendSeconds) = (0, seconds);
    }

    internal void ResetFaders()
    {
        foreach (var group in faders.Values)
            group.FaderLevel = 0;
    }

    internal void Step(float seconds)
    {
        blendTime += seconds;
        var progress = blendTime < blendSeconds ? blendTime / blendSeconds : 1;
        for (var i = 0; i < levels.Length; i++)
        {
            var (group, parent) = strips[i];
            levels[i] = from[i] + (to[i] - from[i]) * progress;
            group.Gain = levels[i] * ToGain(group.FaderLevel) * (parent < 0 ? 1 : strips[parent].Group.Gain);
        }
    }

    private static float ToGain(float decibels) => decibels <= -80 ? 0 : MathF.Pow(10, decibels / 20);

    private void Add(MixerGroup group, int parent)
    {
        var own = strips.Count;
        strips.Add(new(group, parent));
        if (group.Fader != null)
            faders.Add(group.Fader, group);
        foreach (var child in group)
            Add(child, own);
    }
}
